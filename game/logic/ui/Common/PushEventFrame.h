#pragma once

#include <map>
#include <string>

#include "game/logic/role/Hero.h"
#include "game/logic/ui/Common/MainMenuPushEventFrame.h"
#include "launch/framework/Timer.h"

struct PetPushEvent {
  int petEntry = 0;
  std::vector<int> eventData;  // the event's id and a second value
};

// Decides which offers and events stand at the right edge of the map. Each has one icon under a key.
class PushEventFrame : public Object {
 public:
  PushEventFrame();
  void onRecvPushEvent(const PetPushEvent& event);
  void onRecvBreakOutEvent(const PetPushEvent& event);
  void onRecvDeleteSuccess() { removeOnePush("pushEvent"); }
  void onClearBreakOutEvent() { removeOnePush("breakOutEvent"); }
  void updateEventProgress();  // a condition of the pet's event is met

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
  void onEnterGameCheck();
  void onRecvServerStartTime();
  void onRevRoleCreateTime();
  void onRevOpenNewPlayerAim();
  void updateByHeroInfo(const HeroInfoUpdate& update);
  void onRevPrecedureGame(const struct PrecedureEvent& event);
  void offerDailyRecharge(int64_t until, bool thenAims);

  std::map<std::string, int> pushLish;
  TimerOwner dailyRechargeTimer;
};
