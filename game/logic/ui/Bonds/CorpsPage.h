#pragma once

#include "game/logic/bonds/CombatTeam.h"
#include "game/logic/ui/Friend/SocialWindowBase.h"

// A page of the combat team's tab: some are for those who are in one, the others for those who look for one.
struct CorpsPage : PageOf<CorpsPage, SocialHub> {
  using PageOf::PageOf;
  static bool forMembers(SocialHub&) { return GetHeroProperty(HERO_COMBAT_TEAM) != 0; }
  static bool forOthers(SocialHub& hub) { return !forMembers(hub); }
};
