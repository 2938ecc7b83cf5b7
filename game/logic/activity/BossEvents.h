#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/BossEvents.h"
#include "game/net/Map.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/Timer.h"

// News of all three events alike: a window that hears them looks at its own event.
inline constexpr Event<NoArgs> BOSS_EVENT_UPDATE{"BOSS_EVENT_UPDATE"}, BOSS_EVENT_RANKS{"BOSS_EVENT_RANKS"},
    FINAL_BOSS_TIP{"FINAL_BOSS_TIP"};

// What the player leaves to the client while he looks on.
struct AutoFight {
  bool on = false, restores = false, inspires = false, showsSkills = false;
};

// An event with a common enemy as the server has last told of it.
class BossBattle {
 public:
  explicit BossBattle(BossEvent which) : event(which) {}
  void ask(BossAsk what) const;
  bool isInside() const;
  int64_t downUntil() const;
  bool isDown() const;       // until the hero gets up again
  int inspired() const;      // his level, which the server may keep when its time is over
  int64_t fights() const;    // that he has made today
  bool isFoughtOut() const;  // he can make no more today
  int revivePrice() const;
  const BossEventRules& rules() const { return BOSS_EVENT_RULES[event]; }
  void findBoss() const;                         // the hero walks up to whoever can be fought
  void startAutoFight();                         // as its switch and its options stand
  void lookOn();                                 // from time to time, for what that switch has turned on
  void setFreezeUp(bool on) { isFrozen_ = on; }  // whether he stays where he is, as far as the client decides that

  const BossEvent event;
  std::optional<G2C_BOSS_EVENT> state;
  std::vector<BossRank> ranks;
  AutoFight automatic;

 private:
  void fightOn();
  const MapPerson* enemy() const;  // nothing while nobody can be fought
  TimerOwner next_;
  int64_t day_ = 0;
  bool isFrozen_ = false;
};

struct FinalBoss : Activity<FinalBoss>, BossBattle, ActivityTips {
  FinalBoss() : BossBattle(WORLD_BOSS) {}
  void refreshTipsContent(const std::string& text);
};
struct MonAggress : Activity<MonAggress>, BossBattle {
  MonAggress() : BossBattle(MONSTER_SIEGE) {}
};
struct CryptolaliaCondition : Activity<CryptolaliaCondition>, BossBattle {
  CryptolaliaCondition() : BossBattle(SECRET_LAND) {}
};

BossBattle& bossBattle(BossEvent event);
bool doBossFightsCastThemselves();  // the player has left the ultimates to the client, too
