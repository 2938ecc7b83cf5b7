/*
 * Checks whether a hero or his team may enter the world of chaos, and opens the team windows
 * before the start. A check that fails speaks to the player itself, by a window, a hint or a
 * dialog, so callers need only act on the result. Both level checks rest on misfits, which names
 * the members outside a range.
 */
#include "game/logic/ui/ChaosWorld/ChaosEntry.h"

#include <limits>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/BrokenHistroyActivityListFrame.h"
#include "game/logic/ui/Team/TeamFrame.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"

bool isBanished() {
  // The record holds the server time at which the punishment ends; that very second still counts
  // as banished.
  if (getSaveRecord(ROBBER_PUNISHMENT).whole() < GetServerTime()) return false;
  openWindow("BrokenDieTiemFrame");
  return true;
}

void gatherForChaos() {
  if (!TeamSystem::getInstance().isHaveTeam()) return showTeamFrame(ConfigTeamStatus::ACTIVITY_2);
  // The activity's data is fetched when start is called, not when the window opens, so it is as
  // fresh as it can be.
  showTeamMemberFrame(TeamStep{
      .activity = ConfigTeamStatus::ACTIVITY_2,
      .queue = BattleQueueType::Campaign,
      .start = {[] { showBrokenHistroyActivityListFrame(GetActivity<BrokenHistory>().getActivityData(), true); }}});
}

bool hasTokens(const RobberChoice& choice) {
  if (BrokenHistory::isHaveKey(choice)) return true;
  showHowToGet(robberKey(choice.area, choice.kind).entry);
  tip("CHAOS_NO_TOKENS");
  return false;
}

namespace {

// The members of the hero's team whose level is not between these two. He may have no team yet.
std::string misfits(int lowest, int highest) {
  // A copy, so that a hero without a team can be added as its only member and judged by the same
  // loop.
  std::vector<TeamMember> team = TeamSystem::getInstance().getTeamInfo();
  if (team.empty()) team.push_back({.name = GetHeroProperty(HERO_NAME), .level = int32_t(GetHeroProperty(HERO_LEVEL))});
  std::string names;
  // Both bounds are allowed: for 30 to 40, a member of level 40 fits and one of 41 is named.
  for (const TeamMember& member : team)
    if (member.level < lowest || member.level > highest)
      names += (names.empty() ? "" : ", ") + XmlConverter::escape(member.name);
  return names;
}

}  // namespace

bool fitsTeam(int area) {
  const RobberConfig& row = robberArea(area);
  const std::string others = misfits(row.level, row.high);
  if (!others.empty()) tip("CHAOS_TEAM_LEVELS", rangeText(row.level, row.high), others);
  return others.empty();
}

bool hasLevel(int area) {
  const int needed = robberArea(area).level;
  // With the largest int as upper bound nobody is too strong, only too weak.
  const std::string others = misfits(needed, std::numeric_limits<int>::max());
  if (others.empty()) return true;
  MsgSystem::ConfirmDialog_YES(TeamSystem::getInstance().isHaveTeam() ? Localize_cns("HUNDUNSHIJIE16", needed, others)
                                                                      : Localize_cns("HUNDUNSHIJIE6", needed));
  return false;
}
