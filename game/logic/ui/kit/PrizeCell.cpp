/*
 * Presents one prize either as a slot with picture, name and count or as a centred line of text
 * over the same area. show() chooses: coins and diamonds go to say() as a sum, while any other
 * entry calls say() first and only then makes the slot visible, because say() hides it.
 */
#include "game/logic/ui/kit/PrizeCell.h"

#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/Price.h"

PrizeCell::PrizeCell(std::string name)
    : Control(std::move(name)), item_(add<PrizeSlot>("item")), line_(add<RichDisplayer>("item_rd")) {
  item_.isPromised = true;
  line_.setCentred(true, true);
  line_.setTouches(TOUCH_NONE);
}

void PrizeCell::placed() {
  constexpr float ICON = 0.7f, LINE = 56, BESIDE = 10;
  item_.setPos(w() * (1 - ICON) / 2, 0);
  item_.setSize(w() * ICON, h() * ICON);
  Control& name = *item_.child("name");
  name.setFont(w() > 120 ? "ht_18_cc_stroke" : "ht_14_cc_stroke");
  // The name is a child of the slot, so the slot's own offset is taken back. In a cell 100 wide
  // the slot starts at 15 and the name at -20, which is 5 left of the cell.
  name.setPos(-item_.x() - GAP / 2, name.y());
  name.setSize(w() + GAP, name.h());
  line_.setPos(-BESIDE, (h() - LINE) / 2);
  line_.setSize(w() + 2 * BESIDE, LINE);
}

void PrizeCell::show(const Prize& prize) {
  if (prize.entry == COINS || prize.entry == DIAMONDS) return say(sumText(prize.entry, prize.count));
  say("");
  item_.setVisible(true);
  item_.hold(prize.entry, prize.count, prize.quality);
  item_.setCount(countText(prize.count));
  placeCount(item_, *item_.child("name"), 26);  // at the foot of the picture
}

void PrizeCell::say(const std::string& line) {
  item_.setVisible(false);
  AddRdContent(line_, line, {.defalut_font = lineFont, .default_color = lineColour});
}
