#pragma once

#include <array>

#include "game/logic/fight/FightShow.h"
#include "game/logic/ui/BaseWnd.h"

// What a blow does to a fighter, in numbers and words that pop up over him, hold, rise and vanish.
class CharacterFightFrame : public BaseWnd {
 public:
  void showCombatInfo(const CombatInfo& info, int dir);  // 1: he faces left, -1: right, 0: neither

 protected:
  void onLoad() override;
  void onUnLoad() override { heldUntil_ = {}; }

 private:
  void showCombatNumber(const std::string& imagePrefix, const std::string& point, const std::string& word, int dir);
  void showCombatText(const std::string& word, int dir);
  Control& createFrame(const std::string& word, const std::string& imagePrefix = {}, const std::string& point = {});
  void fly(Control& frame, Point from, float scale, int dir);
  Point takePlace(Control& frame);

  std::array<int64_t, 9> heldUntil_{};        // of the places side by side
  std::vector<Ref<Control>> numberFrameList;  // the numbers that took one
};
