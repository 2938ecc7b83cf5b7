#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"
#include "rules/battle/FightType.h"

// The plate over somebody's head. On the map: the name, the legion, an honour, and what somebody does. In a battle: the
// health for a moment after each blow, and what lasts on the fighter.
class CharacterUpperFrame : public BaseWnd {
 public:
  void setNameColor(const std::string& color) { nameColor = color; }  // for the next name
  void setNameTitle(const std::string& name);
  void setFactionNameTitle(const std::string& name);
  void setChengHaoTitle(int chengHaoId);        // an honour, 0 for none
  void setMoreIcon(int status);                 // up to four of what somebody does
  void setStateIcon(const std::string& image);  // what he is about; empty for nothing
  void setTimeCountDown(int64_t end);           // in server seconds, away from the town alone; 0 for none

  void setHpSlot(float percent);  // 1: all of it
  void setHpSlotVisible(bool visible) { elem("hp_prgress").setVisible(visible); }
  void showCombatAutoHpSlot(float percent, fightSide side);  // hides by itself
  void showBuffs(const std::vector<std::string>& icons);     // the newest four

 protected:
  void onLoad() override;
  void onUnLoad() override {
    autoHideHpTimer.stop();
    timer.stop();
  }

 private:
  void showText(const char* line, const std::string& text, const std::string& color);
  void arrange();  // the lines stand on one another
  void _setHpSlot(float percent, const char* fill);
  void autoHideHp();
  void TimeRun();

  std::string nameColor = "aquamarine";
  Ref<Draw> hpFill_;
  TimerOwner autoHideHpTimer, timer;
  int64_t EndTime = 0;
  bool bShowHpSlotTimer = false;  // the bar was shown anew since the timer's last turn
};
