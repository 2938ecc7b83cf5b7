#include "game/logic/ui/Fight/PrizeTray.h"

#include <algorithm>

#include "game/logic/text/Localize.h"

namespace {

constexpr size_t SLOTS = 8;
constexpr int STARS = 3;
constexpr float SIDE = 84, STAR = 30, NEVER_FILLED = 60;

}  // namespace

PrizeTray::PrizeTray(std::string name) : Control(std::move(name)) {
  const float room = isSpecial() ? 480 : 640;
  CreateElem({control<IconRow<PrizeSlot>>("items", {0, 6, room, 200})}, *this, elems_, this);
  if (isSpecial()) {
    CreateElem(
        {
            panel("special_bg", "tips", {482, 0, 150, 226}),
            label("special_title", "ht_18_cc_stroke", {482, 8, 150, 26}).colour("gold"),
            control<PrizeSlot>("special", {515, 46, SIDE, SIDE}),
            picture("star", "xing_default", {0, 174, STAR, STAR}).repeated(STARS, STARS, {}),
        },
        *this, elems_, this);
  }
  auto& items = elems_.get<IconRow<PrizeSlot>>("items");
  items.side = SIDE;
  items.gap = 32;
  items.centred = true;
}

PrizeSlot& PrizeTray::slot(size_t number) const {
  return isSpecial() && number == SLOTS ? elems_.get<PrizeSlot>("special")
                                        : elems_.get<IconRow<PrizeSlot>>("items").cell(number - 1);
}

int PrizeTray::specialOf(const FightResult& result) {
  const int chest = result.baoxiang.empty() ? 0 : result.baoxiang.front(), star = result.commonList.starItem;
  return result.fightType == FIGHT_TYPE_DAILY ? (chest ? chest : star) : (star ? star : chest);
}

void PrizeTray::take(const FightResult& result) {
  result_ = result;
  filled_.clear();
  const size_t room = isSpecial() ? SLOTS - 1 : SLOTS;
  for (size_t i = 1; i <= std::min(result.commonList.itemList.size(), room); ++i) filled_.push_back(i);
  if (isSpecial()) filled_.push_back(SLOTS);
  elems_.get<IconRow<PrizeSlot>>("items").show(std::vector<int>(room), [](PrizeSlot& slot, int) {
    slot.empty();
    slot.setVisible(false);
  });
  const float never = filled_.empty() ? 0 : NEVER_FILLED;
  for (size_t i = 1; i <= room; ++i) slot(i).setAlpha(contains(filled_, i) ? 255 : never);
  if (!isSpecial()) return;
  slot(SLOTS).empty();
  slot(SLOTS).setVisible(true);
  const bool isChest = result.fightType == FIGHT_TYPE_DAILY;
  elems_.get("special_title")
      .setTitle(Localize_cns(isChest ? "FIGHT_PRIZE_BAOXIANGJIANGLI" : "FIGHT_PRIZE_XINGJIJIANGLI"));
  placeStars(result.fightType == FIGHT_TYPE_COMMON ? result.commonList.star : 0);
}

// In the middle below the special slot, however many there are.
void PrizeTray::placeStars(int stars) {
  for (int i = 1; i <= STARS; ++i) {
    Control& star = elems_.get("star" + std::to_string(i));
    star.setVisible(i <= stars);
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
    slot(number).hold(item.entry, item.count, item.quality);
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
