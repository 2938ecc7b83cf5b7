#include "realm/relicMine/RelicCalls.h"

#include <algorithm>

#include "realm/fight/Fight.h"
#include "realm/friend/Friends.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/relicMine/Holders.h"
#include "realm/relicMine/Raids.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

void chase(Realm& realm, const RelicMines::Call& call, const RelicHold& hold, const Person& helper) {
  BattleRecord battle = musterRaid(realm, hold, helper);
  battle.seed = uint32_t(realm.random());
  battle = fightOut(std::move(battle));
  const bool won = battle.winner() != FIGHT_LEFT;
  if (won && !hold.account.empty())
    robRelic(realm, hold, helper, {battle.right.power, battle.left.power}, hold.produceType, realm.now());
  if (won) occupyRelic(realm, {.place = call.place, .since = hold.since, .until = realm.now()});  // he does not stay
  tellHero(realm, call.who, won ? RESULT_RELIC_HELPED : RESULT_RELIC_HELP_BEATEN, {helper.roleName});
  tellAllOfRelic(realm, call.place);
}

// Another player is told where he is needed.
void tellCalled(Session& helper, const std::string& caller, const std::string& thief, const RelicPlace& place) {
  helper.result(RESULT_RELIC_CALLED, {caller, thief, std::to_string(place.relicAreaID), std::to_string(place.relicID)});
  tellRelicCallers(helper, place);  // he may be looking at it
}

// A call waits until the thief can be attacked, and for a player who has gone offline since. By then the one who has
// called may be offline himself.
void answerCall(Realm& realm, const RelicMines::Call& call) {
  const RelicHold hold = relicHoldAt(realm, call.place, realm.now());
  const auto caller = personOf(realm, call.who), helper = personOf(realm, call.helper);
  if (!caller || !helper || hold.who == call.who) return;
  const auto thief = hold.who == call.thief ? personOf(realm, call.thief) : std::nullopt;
  if (!thief) return tellHero(realm, call.who, RESULT_RELIC_HELP_GONE, {helper->roleName});
  Session* player = sessionOf(realm, call.helper);
  const bool isAway = !player && isPlayer(realm, call.helper);
  if (isAway || relicSafeUntil(hold.produceType, hold.since) > realm.now())
    return relicMines(realm).calls.push_back(call);
  player ? tellCalled(*player, caller->roleName, thief->roleName, call.place) : chase(realm, call, hold, *helper);
}

// Whoever lives here looks for the thief with the next beat, also when the hero has gone by then.
const Answer HELP(+[](Session& session, const C2G_RELIC_MINE_HELP& message) {
  Realm& realm = session.realm;
  const auto helper = personOf(realm, message.roleId);
  std::vector<LostRelic> losses = relicLossesOf(session);
  LostRelic* lost = findBy(losses, &LostRelic::place, message.place);
  if (!helper || !lost || !(isFriend(session, message.roleId) || isLegionMate(session, *helper))) return;
  if (lost->roleId == message.roleId || std::ranges::count(lost->called, message.roleId)) return;
  catchUpWithRelics(realm);
  Session* other = sessionOf(realm, message.roleId);
  if (!other && isPlayer(realm, message.roleId)) return session.result(RESULT_TEAM_OFFLINE, {helper->roleName});
  lost->called.push_back(message.roleId);
  keepRelicLosses(session, losses);
  sendHero(session);
  const RelicMines::Call call{message.place, heroId(session), message.roleId, lost->roleId};
  const RelicHold hold = relicHoldAt(realm, call.place, realm.now());
  const int64_t safeFor = relicSafeUntil(hold.produceType, hold.since) - realm.now();
  const bool isThere = hold.who == call.thief;  // else the hero hears with the next beat that nobody need come
  if (isThere && safeFor > 0)
    session.result(RESULT_RELIC_HELP_SAFE, {helper->roleName, std::to_string((safeFor + 59) / 60)});
  else if (isThere && other)
    return tellCalled(*other, session.part<Hero>().name, lost->name, call.place);
  relicMines(realm).calls.push_back(call);
});

}  // namespace

// Friends alone: a legion could be called as a whole, and nobody there would keep what he wins.
std::vector<int64_t> relicCallersOf(Session& helper, const RelicHold& thief) {
  std::vector<int64_t> callers;
  if (!thief.who) return callers;
  for (const auto& [name, account] : helper.realm.accounts()) {
    const int64_t id = heroIdOf(name);
    if (!isFriend(helper, id)) continue;
    visitHero(helper.realm, id, [&](Session& player) {
      const std::vector<LostRelic> losses = relicLossesOf(player);
      const LostRelic* lost = findBy(losses, &LostRelic::place, thief.place);
      if (lost && lost->roleId == thief.who && contains(lost->called, heroId(helper))) callers.push_back(id);
    });
  }
  return callers;
}

// Tells the player which thief his friends have called him to chase from that mine; 0: none.
void tellRelicCallers(Session& session, const RelicPlace& place) {
  const RelicHold hold = relicHoldAt(session.realm, place, session.realm.now());
  session.send(G2C_RELIC_MINE_CALLED{place, relicCallersOf(session, hold).empty() ? 0 : hold.who});
}

void tellRelicHelped(Realm& realm, int64_t caller, const std::string& helper) {
  const std::string account = accountOf(realm, caller);
  if (!sessionOf(realm, account)) return tellHero(realm, caller, RESULT_RELIC_HELPED, {helper});
  tellHolder(realm, account, [helper](Session& player) { player.result(RESULT_RELIC_HELPED, {helper}); });
}

void answerRelicCalls(Realm& realm) {
  for (const RelicMines::Call& call : std::exchange(relicMines(realm).calls, {})) answerCall(realm, call);
}

}  // namespace realm
