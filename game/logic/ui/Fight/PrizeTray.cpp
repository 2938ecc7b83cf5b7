#include "game/logic/ui/Fight/PrizeTray.h"

#include <algorithm>

#include "game/logic/text/Localize.h"

namespace {

constexpr int SLOTS = 8, STARS = 3;
constexpr float SIDE = 84, ROW = 116, STAR = 30;

}  // namespace

PrizeTray::PrizeTray(std::string name) : Control(std::move(name)) {
  CreateElem(isSpecial() ? slotsBesideTheSpecial() : slotsInRows(), *this, elems_, this);
}

ElemTable PrizeTray::slotsInRows() const {
  ElemTable slots;
  for (int i = 0; i < SLOTS; ++i)
    slots.push_back(control<PrizeSlot>(name() + "_item_imb" + std::to_string(i + 1),
                                       {53 + 150 * float(i % 4), 6 + ROW * float(i / 4), SIDE, SIDE}));
  return slots;
}

ElemTable PrizeTray::slotsBesideTheSpecial() const {
  ElemTable slots{panel("special_bg", "tips", {482, 0, 150, 226}),
                  label("specItem_xingjijiangli", "ht_18_cc_stroke", {482, 8, 150, 26}).colour("gold")};
  for (int i = 0; i < SLOTS - 1; ++i)
    slots.push_back(control<PrizeSlot>(
        "specItem_item_imb" + std::to_string(i + 1),
        {i < 4 ? 22 + 116 * float(i) : 80 + 116 * float(i - 4), 6 + ROW * float(i / 4), SIDE, SIDE}));
  slots.push_back(control<PrizeSlot>("specItem_item_imb8", {515, 46, SIDE, SIDE}));
  for (int i = 1; i <= STARS; ++i)
    slots.push_back(picture("specItem_xing" + std::to_string(i), "xing_default", {0, 174, STAR, STAR}));
  return slots;
}

PrizeSlot& PrizeTray::slot(int number) const {
  return elems_.get<PrizeSlot>(name() + "_item_imb" + std::to_string(number));
}

int PrizeTray::specialOf(const FightResult& result) {
  const int chest = result.baoxiang.empty() ? 0 : result.baoxiang.front(), star = result.commonList.starItem;
  return result.fightType == FIGHT_TYPE_DAILY ? (chest ? chest : star) : (star ? star : chest);
}

void PrizeTray::take(const FightResult& result) {
  result_ = result;
  filled_.clear();
  const size_t room = isSpecial() ? SLOTS - 1 : SLOTS;
  for (size_t i = 1; i <= std::min(result.commonList.itemList.size(), room); ++i) filled_.push_back(int(i));
  if (isSpecial()) filled_.push_back(SLOTS);
  for (int i = 1; i <= SLOTS; ++i) {
    slot(i).empty();
    slot(i).setVisible(false);
  }
  if (!isSpecial()) return;
  slot(SLOTS).setVisible(true);
  const bool isChest = result.fightType == FIGHT_TYPE_DAILY;
  elems_.get("specItem_xingjijiangli")
      .setTitle(Localize_cns(isChest ? "FIGHT_PRIZE_BAOXIANGJIANGLI" : "FIGHT_PRIZE_XINGJIJIANGLI"));
  placeStars(result.fightType == FIGHT_TYPE_COMMON ? result.commonList.star : 0);
}

// In the middle below the special slot, however many there are.
void PrizeTray::placeStars(int stars) {
  for (int i = 1; i <= STARS; ++i) {
    Control& star = elems_.get("specItem_xing" + std::to_string(i));
    star.setVisible(i <= stars);
    star.setPos(557 + (STAR + 4) * (float(i) - float(stars + 1) / 2) - STAR / 2, star.y());
  }
}

void PrizeTray::drawPrizes() {
  for (const int number : filled_) {
    if (isSpecial() && number == SLOTS) {
      slot(number).hold(specialOf(result_));
      continue;
    }
    const FightResult::Item& item = result_.commonList.itemList[size_t(number - 1)];
    slot(number).hold(item.entry, item.count, item.quality);
  }
}

void PrizeTray::showAll() {
  drawPrizes();
  for (int i = 1; i <= SLOTS; ++i) {
    slot(i).setVisible(true);
    slot(i).glow(false);
    slot(i).showCount();
  }
}
