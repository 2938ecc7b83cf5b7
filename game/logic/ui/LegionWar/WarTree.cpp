/*
 * Draws the tree of a knockout: columns of boxes, each with half as many as the one before, joined
 * by lines down to the last. The first show builds the boxes; each show empties them and fills in
 * the places of the chosen rounds, and of one group if asked.
 */
#include "game/logic/ui/LegionWar/WarTree.h"

#include "game/logic/club/ClubSystem.h"
#include "game/logic/text/Localize.h"

namespace {

constexpr int GROUPS = 4;
constexpr float WIDTH = 600, HEIGHT = 640, BOX = 108, ROW = BOX / 2;
constexpr Colour LINE{150, 130, 80, 255};

std::string boxName(int column, int row) { return "place" + std::to_string(column) + "_" + std::to_string(row); }

// Place k of n meets place k + n/2, and the matches whose winners meet stand side by side: 1 3 2 4.
int rowOfPlace(int place, int places) {
  // The number of places must be a power of two. Place 3 of 4 is place 1 of 2 in the next round,
  // which has row 0; as 3 lies in the upper half, it gets 2 * 0 + 1 = row 1.
  if (places == 1) return 0;
  const int half = places / 2;
  return 2 * rowOfPlace((place - 1) % half + 1, half) + (place > half);
}

}  // namespace

void WarTree::build(int columns) {
  columns_ = columns;
  const float pitch = WIDTH / float(columns), width = pitch - 14;
  ElemTable table;
  for (int column = 0; column < columns; ++column) {
    const int places = 1 << (columns - 1 - column);
    const float high = HEIGHT / float(places);
    for (int row = 0; row < places; ++row) {
      const float x = pitch * float(column), middle = high * (float(row) + 0.5f);
      const std::string name = boxName(column, row);
      if (column) table.push_back(area(name + "_line", {x - 14, middle - 1, 14, 3}).filled(LINE));
      // From the middle of an even row down to the middle of the next, thus joining the two boxes
      // that meet.
      if (column + 1 < columns && row % 2 == 0)
        table.push_back(area(name + "_join", {x + width, middle, 3, high}).filled(LINE));
      table.push_back(panel(name, "black_bg1", {x, middle - ROW / 2 - 8, width, ROW + 16}));
      table.push_back(picture(name + "_icon", "", {6, 36, 26, 26}).in(name));
      table.push_back(label(name + "_name", "ht_16_lc", {6, 8, width - 8, 26}).in(name).colour("gold"));
      table.push_back(label(name + "_server", "ht_16_lc", {36, 37, width - 38, 24}).in(name).colour("navajowhite"));
    }
  }
  CreateElem(table, *this, elems_, this);
}

void WarTree::show(const std::vector<WarPlace>& places, int from, int to, std::optional<int> group) {
  // The first call fixes the columns, so later calls must span the same number of rounds.
  if (!columns_) build(from - to + 1);
  for (int column = 0; column < columns_; ++column)
    for (int row = 0; row < 1 << (columns_ - 1 - column); ++row)
      for (const char* part : {"_icon", "_name", "_server"}) {
        // Emptied first, or a place missing from the new list would keep its old legion.
        Control& control = elems_.get(boxName(column, row) + part);
        part == std::string_view("_icon") ? control.setImage("") : control.setTitle("");
      }
  for (const WarPlace& place : places) {
    if (place.deep > from || place.deep < to || !place.legionId) continue;
    if (group && (place.index - 1) % GROUPS != *group) continue;
    const int column = from - place.deep, all = 1 << (columns_ - 1 - column);
    // The groups take places in turn: index 6 is in group 5 % 4 = 1 and becomes its place 5 / 4 +
    // 1 = 2.
    const int own = group ? (place.index - 1) / GROUPS + 1 : place.index;
    // A place beyond this column has no box to write into.
    if (own > all) continue;
    const std::string name = boxName(column, rowOfPlace(own, all));
    elems_.get(name + "_icon").setImage(ClubSystem::getClubIconImageByType(place.legionIcon));
    elems_.get(name + "_name").setTitle(place.legionName);
    elems_.get(name + "_server").setTitle(place.sName);
  }
}
