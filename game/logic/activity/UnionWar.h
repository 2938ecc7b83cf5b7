#pragma once

#include <optional>

#include "game/logic/activity/Activity.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/UnionWar.h"
#include "launch/framework/EventManager.h"

// News of both wars alike: a window that hears them looks at its own war.
inline constexpr Event<NoArgs> UNION_WAR{"UNION_WAR"}, UNION_WAR_FLAGS{"UNION_WAR_FLAGS"},
    UNION_WAR_SCORES{"UNION_WAR_SCORES"}, UNION_WAR_GAME{"UNION_WAR_GAME"}, UNION_WAR_TREE{"UNION_WAR_TREE"},
    UNION_WAR_WINNER{"UNION_WAR_WINNER"};

// A war of the alliances as the server has last told of it.
struct AllianceWar {
  explicit AllianceWar(bool isGlobal) : global(isGlobal) {}
  void ask(UnionWarAsk what, int value = 0, int64_t id = 0) const { Send<C2G_UNION_WAR>({global, what, value, id}); }
  bool isInside() const;  // the hero is on its battlefield
  opUnionConfig::Stage getStatus() const { return war ? war->state.stage : opUnionConfig::STAGE_APPLY_BEGIN; }
  int64_t nextStage() const;                              // when it begins; 0: nobody knows
  int getCoolDown(const UnionWarItemConfig& item) const;  // seconds until it can be used again
  int64_t getWait() const;                                // until the hero gets up again

  const bool global;
  std::optional<G2C_UNION_WAR> war;
  std::vector<UnionFlags> flags;
  std::map<int, std::vector<WarScore>> ownScores;  // by tab
  std::map<int, G2C_UNION_WAR_SCORES> scores;
};

struct UnionWar : Activity<UnionWar>, AllianceWar {
  UnionWar() : AllianceWar(false) {}
  bool isBound = false;  // by what he has done for another alliance
};
struct GlobalUnionWar : Activity<GlobalUnionWar>, AllianceWar {
  GlobalUnionWar() : AllianceWar(true) {}
  std::optional<G2C_UNION_WAR_GAME> game;
  bool isOut = false;  // the hero's alliance
  std::vector<UnionPlace> tree;
  std::vector<UnionWinner> winner;
};
inline constexpr auto GLOBAL_UNION = "unionPVP";  // what the hero is on the cross-server for

inline constexpr auto UNION_WAR_TIPS = "legion_union legion_praise";  // the red dots
inline constexpr auto PRAISE_TIPS = "legion_praise";

AllianceWar& allianceWar(bool global);
