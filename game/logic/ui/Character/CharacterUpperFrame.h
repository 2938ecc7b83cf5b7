#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"
#include "rules/battle/FightType.h"

// The plate over somebody's head. On the map: his level and name, the legion, an honour, and what he does. In a battle:
// the health for a moment after each blow, and what lasts on the fighter.
class CharacterUpperFrame : public BaseWnd {
 public:
  void onReset();  // nothing shows

  // How the next name is written: its colour, whether it stands on a grey plate, and its font.
  void setNameColor(const std::string& color, bool onPlate = false) { Namecolor = color, bottoming = onPlate; }
  void setNameFont(const std::string& font) { Namefont = font; }
  void setNameTitle(const std::string& name, const std::string& level = "");
  void setFactionNameTitle(const std::string& name);
  void setChengHaoTitle(int chengHaoId);     // an honour, 0 for none
  void setIconRd(const std::string& rdStr);  // a line of marked-up text; empty for none

  // What its player does, as bits of opStatusType: up to four icons, or one alone for somebody of the hero's own team.
  void setMoreIcon(bool visible, int status = 0);
  void setCaptainIconVisible(bool visible, int hero_status = 0);
  void setTeammateIconVisible(bool visible);
  void setCombatMaikVisible(bool visible) { elem("combat_mark").setVisible(visible); }  // for who has no such bits
  void setStateIcon(const std::string& image);                                          // empty for nothing

  void setTimeCountDown(bool visible, int64_t end = 0);  // in server seconds, where players fight on the map
  void resetTimer();

  void setHpSlot(float percent);  // 1: all of it
  void setHpSlotVisible(bool visible) { elem("hp_prgress").setVisible(visible); }
  void showCombatAutoHpSlot(float percent, fightSide side);  // hides by itself
  void showBuffs(const std::vector<std::string>& icons);     // the newest four

 protected:
  void onLoad() override;
  void onUnLoad() override;

 private:
  void write(const char* line, const std::string& text, const std::string& font, const std::string& colour);
  void put(const char* control, float y);
  void putIcons(float step);  // so much higher for a legion's name, and for a countdown
  void putTime(float aboveLegion);
  void updateIconRDPos();
  void farAwayChengHao(bool down);
  float getChengHaoOffsetY();
  int hasLegion();
  void showTeamIcon(bool visible, const std::string& image, bool ofCaptain);
  void _setHpSlot(float percent, const char* fill);
  void autoHideHp();
  void TimeRun();

  std::string Namecolor = "aquamarine", Namefont = "HT_18_cc_stroke_ublack";
  bool bottoming = false;
  Ref<Draw> hpFill_;
  TimerOwner autoHideHpTimer, timer;
  int64_t EndTime = 0;
  bool bShowHpSlotTimer = false;  // the bar was shown anew since the timer's last turn
};
