#pragma once

#include "game/logic/activity/Activity.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/LegionTroops.h"
#include "launch/framework/EventManager.h"
#include "rules/LegionTroops.h"

inline constexpr Event<NoArgs> UNION_PVE_STATE{"UNION_PVE_STATE"}, UNION_PVE_ROUTE{"UNION_PVE_ROUTE"},
    UNION_PVE_MACHINE{"UNION_PVE_MACHINE"}, UNION_PVE_RANKS{"UNION_PVE_RANKS"};

// The troops defence of the hero's legion as the server has last told of it.
struct UnionPVE : Activity<UnionPVE> {
  static void sendMsgToQuery() { ask(UNION_QUERY); }  // the lord and the protector come with the answer
  static void sendMsgToQueryUnNotice() { ask(UNION_QUERY_UN_NOTICE); }
  static void sendMsgToCreate() { ask(UNION_CREATE); }
  static void sendMsgToBoss() { ask(UNION_BOSS); }
  static void sendMsgToTeacher() { ask(UNION_TEACHER); }
  static void sendMsgToQueryMix(int route) {
    GetActivity<UnionPVE>().asked = route;
    ask(UNION_MIX, route);
  }
  static void sendMsgToEnterMix(int route) { ask(UNION_ENTER, route); }
  static void sendMsgToLeaveMap() { ask(UNION_LEAVE); }
  static void sendMsgToQueryMachine() { ask(UNION_MACHINE); }
  static void sendMsgToQueryPromote(int level) { ask(UNION_PROMOTE, level); }
  static void sendMsgToQueryRank() { ask(UNION_RANK); }
  static void sendMsgToQueryUnionRank() { ask(UNION_UNION_RANK); }

  static bool isOnRoute();
  int64_t timeLeft() const;  // 0: it does not run
  int closedRoutes() const;

  G2C_UNION_PVE state;
  bool mayCreate = true;    // as far as is known
  int asked = 0;            // the route that he has last looked at
  G2C_UNION_PVE_MIX route;  // as the last answer tells of it
  std::optional<G2C_UNION_PVE_MACHINE> machine;
  std::vector<UnionPVERank> rank;
  std::vector<UnionPVEUnion> unionRank;

 private:
  static void ask(UnionPVEAsk what, int route = 0) { Send<C2G_UNION_PVE>({what, route}); }
};
