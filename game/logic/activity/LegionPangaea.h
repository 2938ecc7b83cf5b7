#pragma once

#include "game/logic/activity/Activity.h"
#include "game/net/LegionCamp.h"
#include "launch/framework/EventManager.h"
#include "rules/LegionCamp.h"

inline constexpr Event<NoArgs> LEGION_PANGAEA_INFO{"LEGION_PANGAEA_INFO"}, LEGION_PANGAEA_DPS{"LEGION_PANGAEA_DPS"},
    LEGION_PANGAEA_RECORDS{"LEGION_PANGAEA_RECORDS"};

// The dungeon of the hero's legion as the server has last told of it.
struct LegionPangaea : Activity<LegionPangaea> {
  std::optional<G2C_FACTION_PVE_INFO> info;
  std::vector<CampDamage> dpsList;
  G2C_FACTION_PVE_FIGHT_RECORD recordRank;  // of the camp that was asked for last

  bool isClosed() const { return !info || info->flag == 1; }
  const char* refusal(int camp) const;  // what keeps the hero from fighting there; nothing: he may begin
  int stars() const;                    // of all camps
  bool isLordOpen() const { return !isClosed() && stars() >= opFactionPVEConfig::openBossStar; }
  bool mayFight() const;  // the hero, at a camp or against their lord
  CampStars starsOf(int camp) const {
    const CampStars* known = info ? findBy(info->starInfo, &CampStars::camp, camp) : nullptr;
    return known ? *known : CampStars{.camp = camp};
  }
};
