#pragma once

#include <array>

#include "game/logic/activity/PuzzlePalace.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "launch/framework/Timer.h"

// What the hero can do in the palace: his own skill, which needs its rest, and two that he has found. A long press
// tells what one does.
class PalaceSkillBar : public BaseCtrlWnd {
 public:
  using BaseCtrlWnd::BaseCtrlWnd;

 protected:
  void onLoad() override;
  void onHide() override;
  void refresh() override;

 private:
  struct Slot {
    const PalaceSkill* skill = nullptr;  // nothing: it is empty
    bool usable = false;
  };
  void fill(int slot, const PalaceSkill* skill, int64_t rest = 0);
  void showUsable();
  bool isIdle(int slot) const;          // it would do nothing now
  const char* refusal(int slot) const;  // else the server says why it does nothing
  void onSkill(const GuiArgs& args);
  void explain(int slot);
  void closeInfo();

  static constexpr int SLOTS = 3;
  std::array<Slot, SLOTS> slots_;
  std::array<Ref<Draw>, SLOTS> masks_;
  TimerOwner rest_;
};
