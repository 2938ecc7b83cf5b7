/*
 * Keeps the list of teams, the hero's own team and the applications to it, and answers questions
 * about them. Messages reach the `receive` overloads, which store them and fire an event. The red
 * dot for applications depends on two messages, members and applications, that can come in either
 * order, so both handlers check for it.
 */
#include "game/logic/bonds/CombatTeam.h"

#include <algorithm>
#include <numeric>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/GameNetDispatcher.h"

ON_SERVER_MESSAGE(G2C_COMBATTEAM_ALL, passTo<CombatTeam>);
ON_SERVER_MESSAGE(G2C_COMBATTEAM_MEMBERS, passTo<CombatTeam>);
ON_SERVER_MESSAGE(G2C_COMBATTEAM_APPLY_LIST, passTo<CombatTeam>);
// Carries nothing into the stored state; it is merely announced.
ON_SERVER_MESSAGE(G2C_COMBATTEAM_UPDATE, announce<VIP_TEAM_INFO_UPDATE>);

void onInvited(const G2C_COMBATTEAM_INVITED& from) {
  // The names are escaped because they are put into marked-up text. The team's id is copied into
  // the answer, which may be given long after the message is gone. Once the hero has a team, the
  // question counts as settled.
  MsgSystem::AddDialogMsgList(
      {.msg = Localize_cns("CORPS_INVITED", XmlConverter::escape(from.playerName), XmlConverter::escape(from.teamName)),
       .answer = {[team = from.teamId](bool yes) {
         yes ? Send<C2G_COMBATTEAM_JOIN>({team}) : Send<C2G_COMBATTEAM_DECLINE>({team});
       }},
       .outlastsBattle = true,
       .asker = from.playerName,
       .isSettled = [] { return GetHeroProperty(HERO_COMBAT_TEAM) != 0; }});
}
ON_SERVER_MESSAGE(G2C_COMBATTEAM_INVITED, onInvited);

bool CombatTeam::isLeader() const {
  // The leader is the member at position 1. With no members known there is none, and the answer is
  // false.
  const CombatTeamMember* leader = findBy(own_.memberList, &CombatTeamMember::playerTeamPos, 1);
  return leader && leader->roleId == GetHeroProperty(HERO_ID);
}

bool CombatTeam::takesIn() const {
  const size_t known = own_.memberList.size();  // 0: a server may not have told yet who is in it
  return !known || (isLeader() && known < opCombatTeam::members);
}

int CombatTeam::friendShip() const {
  return std::accumulate(own_.memberList.begin(), own_.memberList.end(), 0,
                         [](int sum, const CombatTeamMember& member) { return sum + member.jiban; });
}

const BondSkill* CombatTeam::vipSkill() const {
  // The bond needs a full team. The check also keeps an empty list away from `min`, which must not
  // be given one.
  if (own_.memberList.size() != opCombatTeam::members) return nullptr;
  // The weakest member decides: VIP levels 3, 5 and 2 look for the row with `fetter` 2. Without
  // such a row the result is null.
  const int lowest = std::ranges::min(own_.memberList, {}, &CombatTeamMember::VipLevel).VipLevel;
  return findBy(tableRows<BondSkill>(CombatTeamVipConfig), &BondSkill::fetter, lowest);
}

void CombatTeam::receive(const G2C_COMBATTEAM_ALL& message) {
  teams_ = message.teamList;
  FireEvent(QUERY_TEAM_LIST);
}

void CombatTeam::receive(const G2C_COMBATTEAM_MEMBERS& message) {
  // Must be read before `own_` is replaced, so that becoming leader can be told from having been
  // it.
  const bool led = isLeader();
  own_ = message;
  // Brings the leader to the front and leaves the others in the order the server sent.
  std::ranges::stable_partition(own_.memberList, [](const CombatTeamMember& one) { return one.playerTeamPos == 1; });
  // Applications may have come while he wasn't known as leader; the dot left out then is made up
  // for here.
  if (!led && isLeader() && !applies_.empty()) GuideSystem::getInstance().showBtnTips(COMBAT_TEAM_APPLY_TIPS);
  FireEvent(QUERY_MEMBER_LIST);
}

void CombatTeam::receive(const G2C_COMBATTEAM_APPLY_LIST& message) {
  // Compared before the old list is replaced. Growth from 2 to 3 shows the dot; a fall from 3 to 2
  // doesn't, and the dot is cleared only at 0.
  const bool more = message.applyList.size() > applies_.size();
  applies_ = message.applyList;
  if (more && isLeader()) GuideSystem::getInstance().showBtnTips(COMBAT_TEAM_APPLY_TIPS);
  if (applies_.empty()) GuideSystem::getInstance().clearBtnTips(COMBAT_TEAM_APPLY_TIPS);
  FireEvent(QUERY_APPLY_LIST);
}
