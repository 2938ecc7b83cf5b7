#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/EliteFight.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/EventManager.h"

// News of both fights alike: a window that hears them looks at its own fight.
inline constexpr Event<NoArgs> LEGION_FIGHTS_INFO{"LEGION_FIGHTS_INFO"}, LEGION_STATETIME_INFO{"LEGION_STATETIME_INFO"},
    LEGION_TOFIGHT_LIST{"LEGION_TOFIGHT_LIST"}, LEGION_COMBAT_RESULT{"LEGION_COMBAT_RESULT"},
    LEGION_SCORE_INFO{"LEGION_SCORE_INFO"};
inline constexpr Event<G2C_ELITE_ANSWER> LEGION_ENTER_RESULT{"LEGION_ENTER_RESULT"},
    LEGION_CHOOSEPLAYER_RESULT{"LEGION_CHOOSEPLAYER_RESULT"};

// An elite fight as the server has last told of it.
struct EliteFight {
  explicit EliteFight(bool isGlobal) : global(isGlobal) {}

  void sendMsgToFighters() const { ask(ELITE_FIGHTERS); }
  void sendMsgGetState() const { ask(ELITE_STATE); }
  void sendMsgToApply() const { ask(ELITE_APPLY); }
  void sendMsgToEnter() const { ask(ELITE_ENTER); }
  void sendMsgToLeave() const;
  void sendMsgToHelp(int pos) const { ask(ELITE_CHEER, pos); }
  void sendMsgToQuery() const { ask(ELITE_DUELS); }
  void sendMsgTofightList() const { ask(ELITE_HIMSELF); }
  void sendMsgToSpyType(int count) const { ask(ELITE_SPY, count); }
  // 0: nobody. `seen` is who stood there when the player looked.
  void sendMsgToChoosePlayer(int pos, int64_t id, int64_t seen) const;
  void sendMsgToSetfightList(const std::vector<int32_t>& pets) const { Send<C2G_ELITE_PETS>({global, pets}); }
  void sendMsgToChoosePet(const std::vector<int32_t>& pets) const { Send<C2G_ELITE_LINEUP>({global, pets}); }
  void sendMsgSureLocation(const std::vector<int32_t>& pets) const { Send<C2G_ELITE_LINEUP>({global, pets, true}); }
  void sendMsgSureBuff(const std::vector<int32_t>& buffs);
  EliteStage stage() const;  // STAGE_APPLY also while the one across servers takes fighters
  bool takesPets() const { return global ? server && server->stageex == STAGEEX_APPLY : stage() == STAGE_APPLY; }

  bool isSettled() const { return (state || server) && !takesPets(); }  // who fights, and with which pets

  const bool global;
  std::vector<EliteFighterRecord> fighters;
  std::optional<EliteState> state;
  G2C_ELITE_DONE done;
  bool isOut = false;  // the hero's legion, of the fight that runs
  std::optional<G2C_ELITE_HIMSELF> himself;
  G2C_ELITE_DUELS duels;
  std::optional<G2C_FACELITESERVER_QUERY_STAGEEX> server;  // of the one across servers
  std::vector<EliteLegion> legions;                        // that take part in it
  int score = 0;                                           // the hero's points, which are the same for both

 private:
  void ask(EliteAsk what, int value = 0) const { Send<C2G_ELITE_ASK>({global, what, value}); }
};

struct LegionAbility : Activity<LegionAbility>, EliteFight {
  LegionAbility() : EliteFight(false) {}
};
struct GlobalLegionFight : Activity<GlobalLegionFight>, EliteFight {
  GlobalLegionFight() : EliteFight(true) {}
};
inline constexpr auto GLOBAL_LEGION_FIGHT = "legion";  // what the hero is on the cross-server for

EliteFight& eliteFight(bool global);
