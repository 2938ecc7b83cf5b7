#pragma once

#include <array>

#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"

enum fightSide { FIGHT_LEFT = 1, FIGHT_RIGHT = 2 };

// The plate over the head of somebody on a map or in a battle. Who owns the actor owns it.
class CharacterUpperFrame : public BaseWnd {
 public:
  void onReset();  // nothing shows

  void setNameTitle(const std::string& name, const std::string& level = {});
  void setNameColor(const std::string& color, bool bottoming = false);  // for the next name; on a grey plate or not
  void setFactionNameTitle(const std::string& text, const std::string& color = "aquamarine");
  void setChengHaoTitle(int chengHaoId);  // an honour, 0 for none
  void setIconRd(const std::string& text);
  void setStateIcon(const std::string& image, bool visible);
  void setTimeCountDown(bool visible, int64_t endTime = 0);

  void setMoreIcon(bool visible, int status = 0);  // up to four of what somebody does
  void setCaptainIconVisible(bool visible, std::optional<int> status = {});
  void setTeammateIconVisible(bool visible);
  void setCombatMaikVisible(bool visible);

  void setHpSlotVisible(bool visible);
  void setHpSlot(double percent);                               // 0 to 1
  void showCombatAutoHpSlot(double percent, fightSide side);  // for about a second

 protected:
  void onLoad() override;
  void onUnLoad() override;

 private:
  void drawHp(double percent, const char* fill);
  void showText(const char* name, const std::string& text, const std::string& color);
  void showMark(bool visible, const std::string& image, bool enabled);
  void countDown();
  void arrange();  // the lines stand on one another

  std::string nameColor = "aquamarine";
  bool bottoming = false, hpRefreshed = false;
  int64_t endTime = 0;
  TimerOwner timer, autoHideHpTimer;
};
