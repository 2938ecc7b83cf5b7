#pragma once

#include "game/logic/activity/Activity.h"
#include "game/net/LegionTroops.h"
#include "launch/framework/EventManager.h"
#include "rules/LegionTroops.h"

inline constexpr Event<NoArgs> UNION_PVE_STATE{"UNION_PVE_STATE"}, UNION_PVE_ROUTE{"UNION_PVE_ROUTE"},
    UNION_PVE_MACHINE{"UNION_PVE_MACHINE"}, UNION_PVE_RANKS{"UNION_PVE_RANKS"};

// The troops defence of the hero's legion as the server has last told of it.
struct UnionPVE : Activity<UnionPVE> {
  static void ask(UnionPVEAsk what, int route = 0) { Send<C2G_UNION_PVE>({what, route}); }
  int64_t timeLeft() const;  // 0: it does not run
  int closedRoutes() const;

  G2C_UNION_PVE state;
  G2C_UNION_PVE_MIX route;  // that was asked for last
  std::optional<G2C_UNION_PVE_MACHINE> machine;
  std::vector<UnionPVERank> rank;
  std::vector<UnionPVEUnion> unionRank;
};
