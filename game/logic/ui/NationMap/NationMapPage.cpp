/*
 * Draws one page of the map on three layers: cells on the ground, shields on the buildings layer,
 * and marches on the lines layer. show lays out the cells and their owners, while showMarches
 * moves the marches and places the shields. Cells, marches and effects are made when first needed
 * and then kept, so later calls move, redraw or hide them. Rows and columns count from 1, whereas
 * the ends of a march are measured in cells from the page's corner. A touch on a cell ends in
 * onCell.
 */
#include "game/logic/ui/NationMap/NationMapPage.h"

#include <set>

#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/ui/ui_util.h"

namespace {

constexpr float CELL = 80, MARGIN = CELL, SIZE = PAGE_CELLS * CELL;
constexpr Colour GRID{128, 128, 128, 120}, GONE{255, 0, 0, 255};

// Index 0 has no picture, and 3 and 4 share one. drawCell falls back to no picture for an index
// outside the table.
constexpr const char* GROUNDS[] = {"", "gzxt_diTu_ziJi02", "gzxt_diTu_menYou02", "gzxt_diTu_diRen02",
                                   "gzxt_diTu_diRen02"};

const NationMapPage::Effect FIGHT{90114, "fire", 20}, STRONGHOLD{90117, "shield"};

// The head on a march, without the frame that other heads have: the march has one.
struct MarchHead final : UIPetIconBox {
  using UIPetIconBox::UIPetIconBox;
  void paint(std::vector<Sprite>& to) override { Button::paint(to); }
};

void fill(Control& cell, Rect area, Colour colour, bool hollow = false) {
  Draw& draw = cell.addDraw(Draw::Kind::Rectangle);
  draw.whole = false;
  draw.area = area;
  draw.colour = colour;
  draw.hollow = hollow;
}

void drawCell(Control& cell, const NationGrid& grid, const NationSides& sides) {
  constexpr float EDGE = 4;
  const float w = cell.w(), h = cell.h();
  // Cells are kept between calls to show, and each picture or strip adds a draw, so without this
  // the old ones would pile up.
  cell.removeDraws();
  fill(cell, {0, 0, w, h}, GRID, true);
  CreateNormalImagePtr(cell, entryOr(GROUNDS, sides.ground, ""));
  for (const std::string& image : grid.image) CreateNormalImagePtr(cell, image);
  // Left, top, right, bottom: one index reads both this table and sides.edges, so the two orders
  // must match. Edges that are neither own nor allied get no strip.
  const Rect strips[] = {{0, 0, EDGE, h}, {0, 0, w, EDGE}, {w - EDGE, 0, EDGE, h}, {0, h - EDGE, w, EDGE}};
  for (size_t i = 0; i < std::size(strips); ++i)
    if (sides.edges[i] == OWN || sides.edges[i] == ALLIED)
      fill(cell, strips[i], sides.edges[i] == OWN ? Colour{120, 230, 80, 255} : Colour{80, 170, 255, 255});
}

}  // namespace

// The layers are reference members, so they have to be made here, once the Scroll base exists.
NationMapPage::NationMapPage(std::string name)
    : Scroll(std::move(name)), ground_(layer("ground")), buildings_(layer("buildings")), lines_(layer("lines")) {
  setBothWays();
  setBar("");
  setContentSize(Size{SIZE + 2 * MARGIN, SIZE + 2 * MARGIN});
  for (const float edge : {0.f, MARGIN + SIZE}) {
    CreateNormalImagePtr(content(), "gzxt_wildnis01", Rect{0, edge, SIZE + 2 * MARGIN, MARGIN});
    CreateNormalImagePtr(content(), "gzxt_wildnis02", Rect{edge, MARGIN, MARGIN, SIZE});
  }
  CreateNormalImagePtr(ground_, "gzxt_wiese");
  // These two layers span the whole page; if they kept touches, the cells would get none.
  buildings_.setPassesTouches(true);
  lines_.setPassesTouches(true);
}

Control& NationMapPage::layer(const char* name) {
  Control& made = add<Control>(name);
  made.setPos(MARGIN, MARGIN);
  made.setSize(SIZE, SIZE);
  return made;
}

// Half of what the view leaves over gives its corner. With SIZE 800 and a view 600 wide, x is 80 +
// 100 = 180, and the view's middle, 480, is also the page's.
void NationMapPage::scrollToMiddle() { setCorner({MARGIN + (SIZE - w()) / 2, MARGIN + (SIZE - h()) / 2}); }

// The name is the key by which a cell is found again, so its handler is attached just once. Row 3,
// column 2 lies at x 80, y 160.
Control& NationMapPage::cellAt(int row, int column) {
  const std::string name = "cell" + std::to_string(row) + "_" + std::to_string(column);
  if (Control* there = ground_.child(name)) return *there;
  Control& cell = ground_.add<Control>(name);
  cell.setPos(float(column - 1) * CELL, float(row - 1) * CELL);
  cell.on(GuiEvent::MouseUp, {[this, row, column] { onCell({row, column}); }, this});
  return cell;
}

// A cell that a larger one covers shows nothing and takes no touch.
void NationMapPage::show(const NationPage& cells, const std::vector<int32_t>& sides) {
  std::set<std::pair<int, int>> covered;
  for (int row = 1; row <= int(cells.size()); ++row)
    for (int column = 1; column <= int(cells[size_t(row) - 1].size()); ++column) {
      const NationGrid& grid = nationGrid(cells[size_t(row) - 1][size_t(column) - 1]);
      // sides is one flat list with PAGE_CELLS entries to a row. If that were 10, row 2, column 3
      // would be entry 12. A place beyond the end of the list counts as 0.
      const size_t place = size_t((row - 1) * PAGE_CELLS + column - 1);
      Control& cell = cellAt(row, column);
      // Asked before the cell adds its own places, or it would find itself covered. A grid 2 by 2
      // at (1, 1) then hides (1, 2), (2, 1) and (2, 2), which the loops reach later.
      const bool isCovered = covered.contains({row, column});
      cell.setVisible(grid.type && !isCovered);
      for (int i = 0; !isCovered && i < grid.height() * grid.width(); ++i)
        covered.insert({row + i / grid.width(), column + i % grid.width()});
      // The size has to be set before drawCell, which takes the strips and the outline from it.
      cell.setSize(float(grid.width()) * CELL, float(grid.height()) * CELL);
      drawCell(cell, grid, NationSides::of(place < sides.size() ? sides[place] : 0));
    }
}

// --- what happens above

ActorViewer& NationMapPage::effectAt(Control& holder, const std::string& name, Point corner, const Effect& effect) {
  // The effect's id, look and height count only when the viewer is made; later calls with the same
  // name just move and show it. One name must therefore stay with one effect.
  auto* viewer = dynamic_cast<ActorViewer*>(holder.child(name));
  if (!viewer) {
    viewer = &holder.add<ActorViewer>(name);
    viewer->setSize(CELL, CELL);
    Actor& actor = viewer->add(effect.id, true);
    actor.scale = 0.4f;
    actor.at.y -= effect.above;
    actor.play(effect.look);
  }
  viewer->setPos(corner.x, corner.y);
  viewer->setVisible(true);
  return *viewer;
}

// Adds at most one march, so callers count up without gaps. The reference lasts only until the
// next one is added, for the vector may move its entries.
NationMapPage::March& NationMapPage::marchAt(size_t number) {
  constexpr float WIDTH = 3, FRAME = 58, HEAD = 38;
  if (number < marches_.size()) return marches_[number];
  March& march = marches_.emplace_back();
  Control& frame = lines_.add<Control>("march" + std::to_string(number + 1));
  frame.setSize(SIZE, SIZE);
  march.frame = &frame;
  march.gone = &CreateDrawLinePtr(frame, {}, {}, GONE, WIDTH);
  march.rest = &CreateDrawLinePtr(frame, {}, {}, GONE, WIDTH);
  Control& head = frame.add<Control>("head");
  head.setSize(FRAME, FRAME);
  CreateNormalImagePtr(head, "gzxt_touXiangKuang02");
  auto& pet = head.add<MarchHead>("pet");
  pet.setPos((FRAME - HEAD) / 2, (FRAME - HEAD) / 2);
  pet.setSize(HEAD, HEAD);
  return march;
}

void NationMapPage::showMarches(const std::vector<MarchLine>& marches,
                                const std::vector<NationStronghold>& strongholds) {
  // Runs to the longer of the two lists, so that frames left from an earlier, longer call are
  // hidden.
  for (size_t i = 0; i < std::max(marches.size(), marches_.size()); ++i) {
    March& march = marchAt(i);
    march.frame->setVisible(i < marches.size());
    if (i >= marches.size()) continue;
    const MarchLine& line = marches[i];
    const auto at = [](Point cell) { return Point{cell.x * CELL, cell.y * CELL}; };
    const Point from = at(line.from), to = at(line.to);
    const auto part = float(line.progress);
    // Here the two lines meet and the head is centred. From (1.5, 2.5) to (4.5, 2.5) at progress
    // 0.5 the ends are (120, 200) and (360, 200), and this is (240, 200).
    const Point here{std::lerp(from.x, to.x, part), std::lerp(from.y, to.y, part)};
    const auto draw = [](Draw& way, Point begin, Point end, Colour colour) {
      way.from = begin;
      way.to = end;
      way.colour = colour;
      way.changed();
    };
    draw(*march.gone, from, here, GONE);
    draw(*march.rest, here, to, line.rest);
    if (line.fights) effectAt(*march.frame, "fight", {to.x - CELL / 2, to.y - CELL / 2}, FIGHT);
    // The effect of an earlier fight stays in the frame, so it has to be switched off; a march
    // that never fought has no such child.
    if (Control* fight = march.frame->child("fight")) fight->setVisible(line.fights);
    Control& head = *march.frame->child("head");
    auto& pet = dynamic_cast<UIPetIconBox&>(*head.child("pet"));
    head.setPos(here.x - head.w() / 2, here.y - head.h() / 2);
    line.head ? pet.setPersonIcon(line.player, line.head) : pet.emptyIcon();
    head.toFront();
  }
  // Everything is hidden first and then reused by running number, so a viewer may serve another
  // stronghold at the next call. A value of 1 or less gets no shield.
  for (const Own<Control>& viewer : buildings_.children()) viewer->setVisible(false);
  int number = 0;
  for (const auto& [column, row, value] : strongholds)
    if (value > 1)
      effectAt(buildings_, "stronghold" + std::to_string(++number), {float(column - 1) * CELL, float(row - 1) * CELL},
               STRONGHOLD);
}
