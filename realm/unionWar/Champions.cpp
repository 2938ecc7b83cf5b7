// The champions of the alliances: their leaders name them, and they fight one by one.

#include "realm/fight/FairMatch.h"
#include "realm/fight/Fight.h"
#include "realm/fight/League.h"
#include "realm/legion/LegionHall.h"
#include "realm/people/Heroes.h"
#include "realm/unionWar/Allies.h"

namespace realm {
namespace {

using op = opUnionConfig;

// Looked up afresh on each call, because entries move when champions are named or removed. Null if
// his alliance is not in this round or he holds no place.
UnionChampion* himself(Session& session, bool global) {
  UnionSide* side = unionSideOf(session, global);
  return side ? findBy(side->champions, &UnionChampion::id, heroId(session)) : nullptr;
}
bool prepares(Session& session, bool global) {
  return unionWarOf(session, global).state(session.realm).stage == op::STAGE_TWO_PREPARE;
}

// Runs once the fight is over, when the hero may have changed his legion, so the side comes from
// the legion he fought for. The points are given only if the same opponent still holds the facing
// place and neither of them has a score yet; a duel that was settled in the meantime is not
// counted a second time.
FightResult settleDuel(Session& session, const BattleRecord& fought, bool global) {
  UnionWar& war = unionWarOf(session, global);
  UnionSide* side = war.sideOf(foughtFor(session).legion->Id);
  UnionSide* enemy = side ? war.opponentOf(*side) : nullptr;
  UnionChampion* self = side ? findBy(side->champions, &UnionChampion::id, heroId(session)) : nullptr;
  UnionChampion* other = self && enemy ? findBy(enemy->champions, &UnionChampion::pos, self->pos) : nullptr;
  if (other && other->id == fought.right.roleId && !self->score && !other->score)
    (fought.winner() == FIGHT_LEFT ? self : other)->score = op::champion;
  // The flag is captured by value, since the callback outlives this call.
  afterFight(session).push_back([global](Session& player) { sendUnionWar(player, global); });
  return leagueResult(fought, op::champion, 0);
}

// Another player who leads the legion that names this champion. Those who live here leave it to whoever comes first.
std::optional<LegionMember> decidesOn(Session& session, const UnionSide& side, int place) {
  // The first of a legion's members is taken for its leader, here as in leaderOf().
  const LegionMember leader = membersOf(session, legions().at(side.legionAt(place))).front();
  const bool isOther = leader.roleId != heroId(session) && isPlayer(session.realm, leader.roleId);
  return isOther ? std::optional(leader) : std::nullopt;
}

}  // namespace

void setMember(Session& session, const C2G_UNION_WAR& message) {
  UnionSide* side = unionSideOf(session, message.global);
  const int pos = message.value;
  if (!side || !isLeader(session) || pos < 1 || pos > op::places) return;
  if (!prepares(session, message.global)) return session.result(RESULT_UNION_TOO_LATE);
  // A place belongs to one legion of the alliance, and a player who leads that legion decides on
  // it. If its leader lives here, the leader of an allied legion may fill it too, but only with a
  // member of his own legion.
  if (const auto other = decidesOn(session, *side, pos))
    return session.result(RESULT_UNION_NOT_LEADER, {other->roleName});
  const Legion& legion = *legionOf(session);
  const auto members = membersOf(session, legion);
  const LegionMember* member = findBy(members, &LegionMember::roleId, message.id);
  if (!member) return;
  // These refusals do not return: the state is sent below all the same, so the leader sees who
  // holds the place. A hero who already holds another place is passed over without a message, as
  // nobody may hold two.
  if (!member->isOnline)
    session.result(RESULT_TEAM_OFFLINE, {member->roleName});
  else if (findBy(side->champions, &UnionChampion::pos, pos))
    session.result(RESULT_UNION_FLAG_GONE);
  else if (unionWarOf(session, message.global).hasFoughtForAnother(accountOf(session.realm, message.id), legion.Id))
    session.result(RESULT_UNION_FOR_ANOTHER, {member->roleName});
  else if (!findBy(side->champions, &UnionChampion::id, message.id))
    side->champions.push_back({pos, member->roleId, member->roleName, member->body, member->level});
  if (Session* chosen = sessionOf(session.realm, message.id); chosen && chosen != &session)
    sendUnionWar(*chosen, message.global);
  sendUnionWar(session, message.global);
}

void setStatus(Session& session, bool global, bool ready) {
  UnionChampion* self = himself(session, global);
  // Readiness can be given and withdrawn as long as the preparation lasts; after that it is fixed
  // for the duels.
  if (!self || !prepares(session, global))
    session.result(RESULT_UNION_TOO_LATE);
  else
    self->status = ready;
  sendUnionWar(session, global);
}

void decline(Session& session, bool global) {
  if (!himself(session, global) || !prepares(session, global)) return;
  UnionSide& side = *unionSideOf(session, global);
  // nameChampions() passes over whoever is in this list. Without the entry, its next call could
  // put him back into the place he has just left.
  side.declined.push_back(heroId(session));
  std::erase_if(side.champions, [&](const UnionChampion& champion) { return champion.id == heroId(session); });
  sendUnionWar(session, global);
}

// A champion who waits in the lobby fights himself; two who both do watch one battle.
void fightAsChampion(Session& session, bool global) {
  Realm& realm = session.realm;
  UnionChampion* self = himself(session, global);
  UnionSide* enemy = unionEnemyOf(session, global);
  if (!self || self->status != 1 || self->score || !enemy || isFighting(session)) return;
  UnionWar& war = unionWarOf(session, global);
  // This can add entries to the enemy's list and move the ones already there, so the opponent is
  // looked up only afterwards. The pointer to himself stays valid, because it points into the list
  // of the other side.
  war.nameChampions(realm, *enemy, true);
  const UnionChampion* other = findBy(enemy->champions, &UnionChampion::pos, self->pos);
  if (!other || other->score || !war.isReady(realm, *other)) return;
  BattleRecord battle = musterPlayer(realm, self->id, BattleQueueType::Champion);
  if (!battle.left.power) return;
  opposeWarrior(realm, battle, other->id, BattleQueueType::Champion);
  battle.type = FIGHT_TYPE_LEAGUE;
  Session* rival = sessionOf(realm, other->id);
  // A rival outside the lobby is still fought; only his session is left out of the battle.
  if (rival && !waitsInLobby(*rival, global)) rival = nullptr;
  if (!beginFight(session, rival, std::move(battle), noting(&settleDuel, global), war.state(realm).next)) return;
  // An entry among the fighters, even one without points, is enough for reward() to write to him,
  // while a place without a score can be erased when he leaves the alliance. Only those who are
  // present at the battle are entered.
  for (Session* each : {&session, rival})  // his reward is sure, whatever becomes of his place
    if (each) war.fighter(realm, each->name, foughtFor(*each).legion->Id);
}

}  // namespace realm
