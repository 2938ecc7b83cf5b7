#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/LegionWar.h"
#include "launch/framework/EventManager.h"

// News of both wars alike: a window that hears them looks at its own war.
inline constexpr Event<G2C_FACTIONWAR_READY> LEGION_WARFARE_READY_INFO{"LEGION_WARFARE_READY_INFO"};
inline constexpr Event<NoArgs> LEGION_WARFARE_SCORES_LIST{"LEGION_WARFARE_SCORES_LIST"},
    LEGION_WARFARE_LEGION_SCORE_LIST{"LEGION_WARFARE_LEGION_SCORE_LIST"},
    LEGION_WARFARE_APPLY_LIST{"LEGION_WARFARE_APPLY_LIST"},
    LEGION_WARFARE_CHAMPION_INFO{"LEGION_WARFARE_CHAMPION_INFO"};

// A war of the legions as the server has last told of it.
struct LegionWar {
  explicit LegionWar(bool isGlobal) : global(isGlobal) {}

  void sendMsgToGetReady() const { ask(WAR_READY); }
  void sendMsgToApplyWar() const { ask(WAR_SIGN_UP); }
  void sendMsgToEnterMap() const { ask(WAR_ENTER); }
  void sendMsgToAwake() const { ask(WAR_REVIVE); }
  void sendMsgToGetScoresInfo() const { ask(WAR_SCORES); }
  void sendMsgToGetLegionScoreList() const { ask(WAR_LEGION_SCORES); }
  void sendMsgToGetApplyList() const { ask(WAR_LEGIONS); }
  void sendMsgToGetChampionInfo() const { ask(WAR_TREE); }
  void sendMsgToAddFlag() const { ask(WAR_FLAG); }

  bool isInside() const;              // the hero is on the map of the battle
  int64_t getPlayerOpStatus() const;  // seconds until the hero gets up again
  static void FindLeaveNpc();         // the hero walks off the map of the battle

  const bool global;
  std::optional<G2C_FACTIONWAR_READY> ready;
  G2C_FACTIONWAR_SCORES scores;
  std::vector<WarScore> legionScores;
  std::vector<WarApplicant> legions;
  std::vector<WarPlace> tree;

 private:
  void ask(LegionWarAsk what) const { Send<C2G_FACTIONWAR>({global, what}); }
};

struct LegionWarfare : Activity<LegionWarfare>, LegionWar {
  LegionWarfare() : LegionWar(false) {}
};
struct GlobalLegion : Activity<GlobalLegion>, LegionWar {
  GlobalLegion() : LegionWar(true) {}
};
inline constexpr auto LEGION_WAR_TIPS = "legion_war legion_flag";                 // the red dots
inline constexpr const char* FLAG_TIPS[] = {"legion_flag", "legion_flag_world"};  // at home, and on the cross-server
inline constexpr auto GLOBAL_LEGION = "warfare";  // what the hero is on the cross-server for

LegionWar& legionWar(bool global);
