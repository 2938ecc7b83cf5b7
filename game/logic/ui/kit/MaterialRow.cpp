/*
 * Shows the materials of a price as a centred row of cost tiles, which shrink when they would not
 * fit. makeCell adds a plate, a name and a hint to the tile of the base class; show then sets the
 * measures of the row and fills every tile from the row's public settings. Those settings
 * therefore have to be made before show is called.
 */
#include "game/logic/ui/kit/MaterialRow.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/NamePlate.h"

namespace {

constexpr Size CELL{100, 120};  // an icon with its count
constexpr float EDGES = 20, HINT = 20;
constexpr Rect NAME{0, 22, CELL.w, 50};  // on its plate, between the hint and the count

}  // namespace

MaterialRow::MaterialRow(std::string name) : IconRow(std::move(name)) {
  called = "need_item_wnd";
  centred = true;
}

Control& MaterialRow::makeCell(std::string name) {
  Control& tile = IconRow::makeCell(std::move(name));
  auto& plate = tile.add<Label>("plate");
  plate.addDraw(Draw::Kind::WidgetScaled);
  plate.setImage("suCaiDi_hui");
  tile.add<RichDisplayer>("name").setTouches(TOUCH_NONE);
  // The plate and the name were added after the count and would cover it.
  tile.child("item_count")->toFront();
  auto& hint = tile.add<Label>("buy_tips");
  hint.addDraw(Draw::Kind::Title);
  hint.setFont("ht_16_cc_stroke");
  hint.setTitle(Localize_cns("CLICK_FAST_GET"));
  return tile;
}

void MaterialRow::show(const std::vector<Prize>& materials) {
  constexpr float ABOVE = 28, BELOW = 6, ON_PLATE = 70;
  // With w() = 540 and six materials, room is min(126, 90) = 90, side 70 and gap 20. An empty list
  // counts as one, so that nothing is divided by zero.
  const float room = std::min(step, w() / float(std::max<size_t>(1, materials.size())));
  side = std::min(CELL.w, room) - EDGES;
  gap = room - side;
  IconRow::show(materials, [&](CostTile& tile, const Prize& material) {
    const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(material.entry);
    const bool isPlate = isNamed && item && item->type == ITEM_TYPE_MATERIAL;
    const bool isPacked = isPlate && hint == Hint::Above;  // hint and count lie on the plate, too
    // Negative for a side below 100: at 70 it is -15, which centres the plate of 100 on the icon.
    const float beside = (side - CELL.w) / 2;              // to the left of the icon
    tile.tells = tells;
    tile.leads = leads;
    tile.back = back;
    tile.slot = isPlate ? "" : slot;
    tile.isFramed = isFramed && !isPlate;
    tile.countFont = countFont;
    tile.enough = enough;
    tile.setCost(material.entry, material.count, material.quality);
    Control &plate = *tile.child("plate"), &count = *tile.child("item_count");
    plate.setPos(beside, beside);
    plate.setSize(CELL.w, CELL.w);
    auto& title = dynamic_cast<RichDisplayer&>(*tile.child("name"));
    title.setPos(beside + NAME.x, beside + NAME.y);
    title.setSize(NAME.w, NAME.h);
    // Called for other items too: the empty name hides the plate. It comes after the title has its
    // size, since the letters are chosen by that width.
    showPlate(tile, plate, title, isPlate ? item->name : "");
    count.setPos(count.x(), isPacked ? beside + ON_PLATE : isPlate ? beside + CELL.w : side + BELOW);
    Control& tips = *tile.child("buy_tips");
    // Half a gap to the left and as wide as the room, the hint is centred on the icon: with side
    // 70 and gap 20 it reaches from -10 to 80.
    tips.setPos(-gap / 2, isPacked ? beside + 3 : hint == Hint::Above ? -ABOVE : tile.bottom());
    tips.setSize(room, HINT);
    tips.setVisible(hint != Hint::None && !tile.isEnough());
  });
}

// The first short material in the order of the row gives the reason; with none short, or no
// materials, the answer is empty.
WhyNot MaterialRow::refusal() const {
  for (size_t i = 0; i < shown(); ++i)
    if (const WhyNot why = cell(i).refusal()) return why;
  return {};
}
