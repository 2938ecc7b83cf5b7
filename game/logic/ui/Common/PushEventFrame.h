#pragma once

#include <map>
#include <string>

#include "game/logic/role/Hero.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "launch/framework/Timer.h"

// Decides which offers and events stand at the right edge of the map. Each has one icon under a key.
class PushEventFrame : public Object {
 public:
  PushEventFrame();
  void onPetEvents();  // the wish and the question of a pet

  void addFirstRechargePush();
  void addSecondRechargePush();
  void addDailyRechargePush();
  void addActivityRecharge();
  void showDayAimFrameBtn();
  void addSevenDayPush();
  bool has(const std::string& key) const { return pushLish.contains(key); }
  void removeOnePush(const std::string& key);
  void onClear();

 private:
  void addOnePush(const std::string& key, PushIcon icon);
  void onStateActive();
  void refreshIcons();
  void onPlayerReturn();
  void onEnterGameCheck();
  void onRecvServerStartTime();
  void onRevRoleCreateTime();
  void onRevOpenNewPlayerAim();
  void updateByHeroInfo(const HeroInfoUpdate& update);
  void onRevPrecedureGame(const struct PrecedureEvent& event);
  void offerDailyRecharge(int64_t until, bool thenAims);

  std::map<std::string, int> pushLish;
  int shownWish = 0, shownQuestion = 0;  // of the pets
  TimerOwner dailyRechargeTimer;
};
