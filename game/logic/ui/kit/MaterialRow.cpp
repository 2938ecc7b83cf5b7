#include "game/logic/ui/kit/MaterialRow.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/NamedIcon.h"

namespace {

constexpr Size CELL{100, 120};  // an icon with its count
constexpr float EDGES = 20;

}  // namespace

MaterialRow::MaterialRow(std::string name) : IconRow(std::move(name)) {
  called = "need_item_wnd";
  centred = true;
}

Control& MaterialRow::makeCell(std::string name) {
  Control& tile = IconRow::makeCell(std::move(name));
  auto& hint = tile.add<Label>("buy_tips");
  hint.addDraw(Draw::Kind::Title);
  hint.setFont("ht_16_cc_stroke");
  hint.setTitle(Localize_cns("CLICK_FAST_GET"));
  auto& title = tile.add<Label>("name");
  title.addDraw(Draw::Kind::Title);
  title.setTitleColour(colourNamed("navajowhite"));
  title.setTouches(TOUCH_NONE);
  return tile;
}

void MaterialRow::show(const std::vector<Prize>& materials) {
  constexpr float HINT = 20, ABOVE = 28, NAME = 22;
  const float room = std::min(step, w() / float(std::max<size_t>(1, materials.size())));
  side = std::min(CELL.w, room) - EDGES;
  gap = room - side;
  IconRow::show(materials, [&](CostTile& tile, const Prize& material) {
    tile.tells = tells;
    tile.leads = leads;
    tile.back = back;
    tile.slot = slot;
    tile.countFont = countFont;
    tile.enough = enough;
    tile.setCost(material.entry, material.count, material.quality);
    Control& tips = *tile.child("buy_tips");
    tips.setPos(-gap / 2, hint == Hint::Above ? -ABOVE : tile.bottom());
    tips.setSize(room, HINT);
    tips.setVisible(hint != Hint::None && !tile.isEnough());
    Control& title = *tile.child("name");
    title.setPos(0, side - NAME);
    title.setSize(side, NAME);
    title.setVisible(isNamed);
    if (isNamed) showMaterialName(title, material.entry);
  });
}

bool MaterialRow::isEnough() const {
  for (size_t i = 0; i < shown(); ++i)
    if (!cell(i).isEnough()) return false;
  return true;
}
