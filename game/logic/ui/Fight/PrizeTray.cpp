/*
 * Lays out eight prize slots in two rows and fills them from the result of a battle. The control's
 * name decides the layout: as the star tray it has seven common slots and a special one on a panel
 * of its own. take comes first, as it stores the result and the numbers of the slots in use, which
 * drawPrizes and showAll then work from.
 */
#include "game/logic/ui/Fight/PrizeTray.h"

#include <algorithm>

#include "game/logic/text/Localize.h"

namespace {

constexpr size_t SLOTS = 8, IN_A_ROW = 4;
constexpr int STARS = 3;
constexpr float SIDE = 84, STEP = 116, STAR = 30, ABOVE_NAME = 4;
constexpr auto EMPTY = "kuang04";

}  // namespace

PrizeTray::PrizeTray(std::string called) : Control(std::move(called)) {
  const float left = isSpecial() ? 24 : 104;
  const std::string slot = name() + "_item_imb";
  CreateElem({control<PrizeSlot>(slot, {left, 6, SIDE, SIDE}).repeated(int(SLOTS), int(IN_A_ROW), {STEP, STEP})}, *this,
             elems_, this);
  if (!isSpecial()) return;
  // Indices 4 to 6 move right by half a step, 58, from 24, 140 and 256 to 82, 198 and 314.
  for (size_t i = IN_A_ROW; i < SLOTS - 1; ++i)  // three stand in the middle below four
    elems_.get(slot, i).setPos(elems_.get(slot, i).x() + STEP / 2, 6 + STEP);
  elems_.get(slot, SLOTS - 1).setPos(515, 46);
  CreateElem(
      {
          panel("specItem_bg", "tips", {482, 0, 150, 226}),
          label("specItem_xingjijiangli", "ht_18_cc_stroke", {482, 8, 150, 26}).colour("gold"),
          picture("specItem_xing", "xing_default", {0, 174, STAR, STAR}).repeated(STARS, STARS, {}),
      },
      *this, elems_, this);
  // The slot was created before its panel and would otherwise lie beneath it.
  elems_.get(slot, SLOTS - 1).toFront();
}

// Slots are numbered from 1 for callers, while the element list counts from 0.
PrizeSlot& PrizeTray::slot(size_t number) const { return elems_.get<PrizeSlot>(name() + "_item_imb", number - 1); }

int PrizeTray::specialOf(const FightResult& result) {
  const int chest = result.baoxiang.empty() ? 0 : result.baoxiang.front(), star = result.commonList.starItem;
  // The daily battle prefers the chest and the others prefer the star item; each falls back on the
  // other if its own is 0.
  return result.fightType == FIGHT_TYPE_DAILY ? (chest ? chest : star) : (star ? star : chest);
}

void PrizeTray::take(const FightResult& result) {
  result_ = result;
  filled_.clear();
  const size_t room = isSpecial() ? SLOTS - 1 : SLOTS;
  // Prizes beyond the room are left out: nine items in the star tray fill slots 1 to 7. The
  // special slot is listed even if its prize is 0.
  for (size_t i = 1; i <= std::min(result.commonList.itemList.size(), room); ++i) filled_.push_back(i);
  if (isSpecial()) filled_.push_back(SLOTS);
  for (size_t i = 1; i <= SLOTS; ++i) {
    slot(i).empty();
    slot(i).clear({}, EMPTY);
    // Only the special slot is visible from the start; in the plain tray room is 8, so all are
    // hidden.
    slot(i).setVisible(i > room);
  }
  if (!isSpecial()) return;
  const bool isChest = result.fightType == FIGHT_TYPE_DAILY;
  elems_.get("specItem_xingjijiangli")
      .setTitle(Localize_cns(isChest ? "FIGHT_PRIZE_BAOXIANGJIANGLI" : "FIGHT_PRIZE_XINGJIJIANGLI"));
  placeStars(result.fightType == FIGHT_TYPE_COMMON ? result.commonList.star : 0);
}

// The stars stand in the middle below the special slot, however many there are.
void PrizeTray::placeStars(int stars) {
  stars = std::min(stars, STARS);
  for (int i = 1; i <= STARS; ++i) {
    Control& star = elems_.get("specItem_xing", i - 1);
    star.setVisible(i <= stars);
    // The row is centred on 557, the middle of the panel: two stars get x 525 and 559, and a
    // single one 542.
    star.setPos(557 + (STAR + 4) * (float(i) - float(stars + 1) / 2) - STAR / 2, star.y());
  }
}

void PrizeTray::drawPrizes() {
  for (const size_t number : filled_) {
    if (isSpecial() && number == SLOTS) {
      slot(number).hold(specialOf(result_));
      continue;
    }
    const Prize& item = result_.commonList.itemList[number - 1];
    const ItemTemplate* kind = ItemSystem::getInstance().getItemTemplateInfo(item.entry);
    // The item's own quality wins; 0 falls back on the template, and stays 0 when there is no
    // template.
    slot(number).hold(item.entry, item.count, item.quality || !kind ? item.quality : kind->quality);
  }
  // Runs after all slots are filled, because whether a name is there decides how high the count
  // stands.
  for (const size_t number : filled_) {  // a count stands clear of the name below it
    Control& count = *slot(number).child("count");
    count.setPos(count.x(), SIDE - count.h() - (slot(number).child("name")->title().empty() ? 0 : ABOVE_NAME));
  }
}

void PrizeTray::showAll() {
  drawPrizes();
  for (size_t i = 1; i <= SLOTS; ++i) {
    slot(i).setVisible(true);
    slot(i).glow(false);
    slot(i).showCount();
  }
}
