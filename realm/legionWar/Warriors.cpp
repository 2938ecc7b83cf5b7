// The heroes in the war of the legions: they fight on the map of the battle, and raise the flag.

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/Every.h"
#include "realm/Texts.h"
#include "realm/calendar/Calendar.h"
#include "realm/fight/Fight.h"
#include "realm/fight/League.h"
#include "realm/item/Bag.h"
#include "realm/legion/LegionHall.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "rules/Notices.h"

namespace realm {
namespace {

using op = opLegionWar;
constexpr int NEWS_EVERY = 5;  // seconds
constexpr int FLAG_DIAMONDS = 50;
constexpr int GATEKEEPER = 916;

// What is known of a hero in the war only while his player is connected.
struct War {
  explicit War(Session&) {}
  bool watches[2] = {};
  // playersOf(), sideOf(), the fights and revive() go by this to find the right one of the two
  // wars.
  bool global = false;  // of the battle that he is in, or was last
  WarState told[2];
  int32_t member = 0;  // of which legion he was when the client last heard of its war
  bool flag[2] = {};   // whether he may raise one, as the client knows it
};

void sendReady(Session& session, bool global);
const Stay AT_WAR{.left = [](Session& session) { sendReady(session, session.kept<War>().global); }};

const Corrected FALLEN(+[](LegionWars& wars, int64_t now) {
  for (LegionWar* war : {&wars.home, &wars.abroad}) war->field.correct(now);
});

// During a round next is its end, so taking off the length of the battle gives the moment when the
// fighting began, after the wait. For any other state the result means nothing.
int64_t beganAt(const WarState& round) { return round.next - (op::round - op::wait); }
// For some time of each round victories count twice.
bool countsTwice(const Realm& realm, const WarState& round) {
  const int64_t passed = realm.contestTime() - beganAt(round);
  // The first second of the span counts twice, the one at seniorTo no longer does.
  return passed >= op::seniorFrom && passed < op::seniorTo;
}

// All code here gets a war through this function, so it is up to date before anybody reads it. The
// reference is to the one shared object: a later call may end the round and empty the field under
// whoever still holds it.
LegionWar& warOf(Session& session, bool global) {
  LegionWars& wars = session.realm.common().part<LegionWars>();
  LegionWar& war = global ? wars.abroad : wars.home;
  war.live(session.realm);
  return war;
}

WarLegion recordOf(Session& session, const LegionWar& war, int id) {
  const Legion* legion = valueAt(legions(), id);
  // An id of 0, as opponentOf() gives for nobody, or of a legion that is gone ends up as an empty
  // record with id 0.
  if (!legion) return {};
  return {.id = id,
          .icon = legion->icon,
          .memberCount = int32_t(countMembers(session, *legion)),
          .score = war.scoreOf(session.realm, id),
          .name = legion->name};
}

// Both are needed: he must still belong to the champion, and his name must still be on the list,
// from which raising the flag removes it.
bool mayRaiseFlag(const Session& session, const LegionWar& war, const Legion& legion) {
  return war.champion == legion.Id && contains(war.champions, session.name);
}

void sendReady(Session& session, bool global) {
  const LegionWar& war = warOf(session, global);
  const War& own = session.kept<War>();
  const Legion* legion = legionOf(session);
  G2C_FACTIONWAR_READY ready{.global = global, .state = war.state(session.realm), .start = war.start};
  ready.inside = isIn(session, AT_WAR) && own.global == global;
  if (legion) {
    const bool in = war.isIn(legion->Id);
    // isIn() is false until the draw, so while legions apply each of them is shown as joining.
    ready.joins = in || ready.state.status == WAR_APPLY;
    ready.flag = mayRaiseFlag(session, war, *legion);
    ready.flags = war.raised;
    ready.myLegionInfo = recordOf(session, war, legion->Id);
    ready.otherLegionInfo = recordOf(session, war, war.opponentOf(legion->Id));
    ready.myLegionInfo.winType = in && !ready.otherLegionInfo.id;  // nobody is there to fight
  }
  // Sent only while the double time runs; otherwise the field keeps its default.
  if (isWarRound(ready.state.status) && countsTwice(session.realm, ready.state))
    ready.seniorTime = beganAt(ready.state) + op::seniorTo;
  ready.waitUntil = war.field.restsUntil(heroId(session));
  session.send(ready);
}

void sendTree(Session& session, bool global) {
  G2C_FACTIONWAR_TREE tree{.global = global};
  // Places whose legion can't be found are left out.
  for (const Bracket::Place& place : warOf(session, global).tree().places)
    if (const Legion* legion = valueAt(legions(), int(place.id)))
      tree.places.push_back(
          {place.deep, place.index, legion->Id, legion->icon, legion->name, serverName(legion->server)});
  session.send(tree);
}

// --- the battle

std::vector<Session*> playersOf(Session& session, int legion) {
  std::vector<Session*> there;
  for (Session* player : session.realm.players) {
    // Being on the battle map is not enough, since both wars share it: he must also be in the same
    // war as the session that asks. That session counts itself if it belongs to the legion.
    const bool isThere = isIn(*player, AT_WAR) && player->kept<War>().global == session.kept<War>().global;
    if (isThere && player->part<Hero>().faction == legion) there.push_back(player);
  }
  return there;
}

// Whom a hero finds on the field of a legion.
Battlefield::Side sideOf(Session& session, int legion) {
  constexpr size_t SHOWN = 6;
  if (!legion) return {};
  const LegionWar& war = warOf(session, session.kept<War>().global);
  // This counts the players of the other legion, not of this one: they are the ones who come upon
  // this side.
  const size_t heroes = playersOf(session, war.opponentOf(legion)).size();
  return {war.field.comersOf(session.realm, residentsOnlineOf(session.realm, legion), SHOWN, heroes),
          playersOf(session, legion), heroes};
}
Battlefield::Side foesOf(Session& session, const Legion& legion) {
  return sideOf(session, warOf(session, session.kept<War>().global).opponentOf(legion.Id));
}

void fillField(Session& session, std::vector<MapPerson>& there) {
  const War& own = session.kept<War>();
  const Legion* legion = legionOf(session);
  if (!legion) return;
  const Battlefield& field = warOf(session, own.global).field;
  // The gatekeeper is the way out: meet() knows him by this id.
  there.push_back(
      {.id = op::gate, .name = realmText("gatekeeper"), .art = GATEKEEPER, .x = 780, .y = 1110, .waits = true});
  field.show(session, sideOf(session, legion->Id), false, there);
  field.show(session, foesOf(session, *legion), true, there);
}

// Runs when the fight is over, perhaps much later than meet() began it, so everything but worth is
// looked up again. A battle that doesn't count still gives a result, with 0 points.
FightResult settleLegionWarFight(Session& session, const BattleRecord& fought, int worth) {
  const War& own = session.kept<War>();
  LegionWar& war = warOf(session, own.global);
  const Legion* legion = foughtFor(session).legion;
  // The battle counts for nothing when the round has ended meanwhile, or the hero has fought for another legion before.
  const bool counts = isIn(session, AT_WAR) && legion && isWarRound(war.state(session.realm).status) &&
                      !war.hasFoughtForAnother(session.name, legion->Id);
  const bool won = fought.winner() == FIGHT_LEFT;
  const int points = counts && won ? worth : 0;  // whoever lives here earns his beside the battles
  if (counts) {                                  // whoever has lost is noted, too, and gets his reward
    const PersonRecord self = heroRecord(session);
    // counts has ruled out a hero who is noted for another legion, so this entry is either new or
    // of the right one.
    LegionWar::Fighter& hero = war.fighter(
        session.name, {.id = self.roleId, .name = self.roleName, .body = self.body, .level = self.level}, legion->Id);
    // now is for this battle and goes back to 0 after the round; score.score grows through the
    // whole war.
    hero.now += points;
    hero.score.score += points;
    won ? war.field.beat(session.realm, fought.right.roleId, playersOf(session, legion->Id).size())
        : war.field.fall(session.realm, heroId(session));
  }
  // The war is looked up again when this runs, since the session may have changed by then.
  afterFight(session).push_back([](Session& player) {
    sendReady(player, player.kept<War>().global);
    sendPeople(player);
  });
  return leagueResult(fought, points, 0);
}

void meet(Session& session, int64_t id) {
  const War& own = session.kept<War>();
  const Legion* legion = legionOf(session);
  if (!legion) return;
  // Comes before the check for rest, so that a fallen hero can still leave.
  if (id == op::gate) return leaveStay(session, AT_WAR);
  const LegionWar& war = warOf(session, own.global);
  const WarState state = war.state(session.realm);
  if (war.field.restsUntil(heroId(session)) > session.realm.now()) return session.result(RESULT_WAR_DOWN);
  if (!isWarRound(state.status)) return;
  const Battlefield::Side foes = foesOf(session, *legion);
  auto record = war.field.muster(session, foes, id, BattleQueueType::Campaign);
  if (!record) return;
  if (own.global) record->type = FIGHT_TYPE_GLOBAL_LEGION;
  // Fixed at the start of the fight: one begun in the double time brings 2 * op::points even if it
  // ends after it.
  const int worth = op::points * (countsTwice(session.realm, state) ? 2 : 1);
  // The end of the round goes along with the fight as its last argument.
  beginFight(session, foes.player(id), std::move(*record), noting(&settleLegionWarFight, worth), state.next);
}

const MapLife LIFE(op::map, &fillField, &meet);

// The champion's flag, once its members have raised it.
void fillTown(Session& session, std::vector<MapPerson>& there) {
  constexpr int FLAG = 941;
  constexpr int64_t ID = 850'000;
  for (const bool global : {false, true}) {
    const LegionWar& war = warOf(session, global);
    const Legion* champion = valueAt(legions(), war.champion);
    if (!champion || !war.raised) continue;
    // The two flags need different ids, 850000 at home and 850001 abroad, and stand 140 apart so
    // that both can be seen.
    there.push_back({.id = ID + global,
                     .name = champion->name,
                     .art = FLAG,
                     .x = global ? 560 : 700,
                     .y = 960,
                     .says = realmText("flagOfChampion", {war.raised})});
  }
}
const MapLife FLAG_OVER_TOWN(MapConfig::TOWN, &fillTown);

void enter(Session& session, bool global) {
  const Legion* legion = legionOf(session);
  const LegionWar& war = warOf(session, global);
  const int status = war.state(session.realm).status;
  if (!legion) return session.result(RESULT_ELITE_NO_LEGION);
  // Before the draw nobody is in, so these two checks would give a wrong reason; such a hero is
  // told below that the war is closed.
  if (status != WAR_APPLY) {
    if (!war.isIn(legion->Id)) return session.result(RESULT_WAR_OUT);
    if (war.hasFoughtForAnother(session.name, legion->Id)) return session.result(RESULT_OTHER_LEGION);
  }
  // A legion that is in but has no opponent in this round has no battle to enter either.
  if (!isWarRound(status) || !war.opponentOf(legion->Id)) return session.result(RESULT_WAR_CLOSED);
  War& own = session.kept<War>();
  if (!enterStay(session, AT_WAR, op::map)) return;
  // Set only after he has got in, so a failed attempt leaves the old war in place. It must come
  // before renewPeople(), because fillField() picks the field by it.
  own.global = global;
  renewPeople(session);
  sendReady(session, global);
}

void revive(Session& session) {
  // The war is the one he is in, whatever the message said.
  const bool global = session.kept<War>().global;
  LegionWar& war = warOf(session, global);
  if (!isIn(session, AT_WAR) || !isWarRound(war.state(session.realm).status)) return session.result(RESULT_WAR_OVER);
  Battlefield& field = war.field;
  // pay() stands last, so nobody is charged who isn't resting.
  if (field.restsUntil(heroId(session)) <= session.realm.now() || !pay(session, {.diamonds = op::revive})) return;
  field.rise(heroId(session));
  sendReady(session, global);
}

// Whoever may fight is told that his legion is about to, and that it does.
void call(Session& session, bool global, const WarState& state) {
  const LegionWar& war = warOf(session, global);
  const Legion* legion = legionOf(session);
  const bool fights = legion && war.opponentOf(legion->Id) && !war.hasFoughtForAnother(session.name, legion->Id);
  const int news = isWarRound(state.status) ? RESULT_WAR_BEGINS : RESULT_WAR_SOON;
  // state.next is part of the key, so the news of one round doesn't silence that of the next; war
  // and kind of news are told apart as well. isNewTo() is asked last, only when there is something
  // to tell.
  if (fights && state.calls(session.realm.now()) && isNewTo(session, news, global, state.next))
    session.result(news, {std::to_string(global ? GLOBAL_LEGION_WAR : LEGION_WAR)});
}

// What is due by now is drawn first, as if this hero had not come yet.
const Welcome CATCH_UP(+[](Session& session) {
  // The result is dropped on purpose: the call is made for live().
  for (const bool global : {false, true}) warOf(session, global);
});

// Runs on each beat for each war. It first sends out a hero who may no longer stay, then tells the
// news, and last sends the client what has changed.
void keepUp(Session& session, bool global) {
  War& own = session.kept<War>();
  const LegionWar& war = warOf(session, global);
  const WarState state = war.state(session.realm);
  const bool isInside = isIn(session, AT_WAR) && own.global == global;
  const bool hasChanged = becomes(own.told[global], state);
  const Legion* legion = legionOf(session);
  const bool foughtForAnother = legion && war.hasFoughtForAnother(session.name, legion->Id);
  const bool mayStay = isWarRound(state.status) && legion && war.isIn(legion->Id) && !foughtForAnother;
  // A hero in the middle of a fight is left alone; a later beat sends him out once it is over. If
  // his legion is no longer in, or he has none, he goes without a message.
  if (isInside && !mayStay && !isInBattle(session)) {
    if (!isWarRound(state.status))
      session.result(RESULT_WAR_OVER);
    else if (foughtForAnother)
      session.result(RESULT_OTHER_LEGION);
    leaveStay(session, AT_WAR);
  }
  call(session, global, state);
  // Kept apart from the condition below, so that the known value is renewed even when other news
  // would be enough to send.
  const bool isFlagNews = becomes(own.flag[global], legion && mayRaiseFlag(session, war, *legion));
  const bool hasNews = hasChanged || (mayStay && isTimeFor(session, NEWS_EVERY));
  // News of the flag goes also to a client that has never asked about this war; everything else
  // only to those who watch.
  if (isFlagNews || (own.watches[global] && hasNews))
    sendReady(session, global);  // the points grow, also for whoever waits outside
  if (own.watches[global] && hasChanged) sendTree(session, global);
}

const Beat LIVE(+[](Session& session) {
  War& own = session.kept<War>();
  const int32_t member = session.part<Hero>().faction;
  // member starts at 0, so this also happens on the first beat of whoever already has a legion,
  // and again when he changes or leaves it.
  if (becomes(own.member, member)) {  // who belongs to a legion hears of its war at home by himself
    own.watches[false] = true;
    sendReady(session, false);
  }
  for (const bool global : {false, true}) keepUp(session, global);
});

// --- what the client asks for

// Whether a round runs, or the legions gather for it.
template <bool GLOBAL>
bool isOn(Session& session) {
  const WarState state = warOf(session, GLOBAL).state(session.realm);
  return state.calls(session.realm.now());
}
template <bool GLOBAL>
ActivityCall callTo(Session& session) {
  const Legion* legion = legionOf(session);
  const LegionWar& war = warOf(session, GLOBAL);
  const WarState state = war.state(session.realm);
  if (!legion) return {};
  // isIn() is false before the draw, so nobody is called to a war while its legions still apply.
  const bool mayFight = war.isIn(legion->Id) && !war.hasFoughtForAnother(session.name, legion->Id);
  return {.waits = isOn<GLOBAL>(session) && mayFight, .round = roundOf(state.status)};
}
const Calls HOME(op::calendar, &callTo<false>);
const Calls ABROAD(op::globalCalendar, &callTo<true>, &isOn<true>);

void raiseFlag(Session& session, bool global) {
  LegionWar& war = warOf(session, global);
  const Legion* legion = legionOf(session);
  if (!legion || war.champion != legion->Id) return;
  // Taking the name off the list is what keeps the reward to one per account and war: a second try
  // removes nothing and ends here. live() fills the list anew when the next war is over.
  if (!std::erase(war.champions, session.name)) return session.result(RESULT_WAR_FLAG_UP);
  ++war.raised;
  session.part<Bag>().earn(DIAMONDS, FLAG_DIAMONDS);
  session.result(RESULT_WAR_FLAG, {std::to_string(FLAG_DIAMONDS)});
  sendHero(session);
  sendReady(session, global);
  // Whoever stands in the town has to see the new count in what the flag says.
  renewPeople(session);
}

void sendScores(Session& session, bool global) {
  const LegionWar& war = warOf(session, global);
  const Legion* legion = legionOf(session);
  if (!legion) return;
  G2C_FACTIONWAR_SCORES scores{.global = global, .myLegionScoresList = war.scoresOf(session.realm, legion->Id)};
  // Without an opponent the second list stays empty.
  if (const int other = war.opponentOf(legion->Id)) scores.otherLegionScoresList = war.scoresOf(session.realm, other);
  session.send(scores);
}

void sendTotals(Session& session, bool global) {
  const Legion* legion = legionOf(session);
  if (!legion) return;
  // Abroad 0 asks for the best of all legions, at home each hero sees only his own.
  session.send(
      G2C_FACTIONWAR_LEGION_SCORES{global, warOf(session, global).totals(session.realm, global ? 0 : legion->Id)});
}

void sendLegions(Session& session) {
  G2C_FACTIONWAR_LEGIONS answer;
  // Asks who would take part if the draw were now, which may differ from the legions in a war
  // already drawn. The order by level is replaced below by one by force.
  for (const int64_t id : warOf(session, false).entrants(session.realm)) {
    const Legion& legion = legions().at(int(id));
    answer.list.push_back({legion.name, legion.icon, recordOf(session, legion).force});
  }
  std::ranges::sort(answer.list, std::greater(), &WarApplicant::force);
  session.send(answer);
}

const Answer ASK(+[](Session& session, const C2G_FACTIONWAR& message) {
  const bool global = message.global;
  // Any question makes the client a watcher of that war, and keepUp() then sends it news unasked.
  session.kept<War>().watches[global] = true;
  switch (message.ask) {
    case WAR_READY: return sendReady(session, global);
    // Nothing is stored here: entrants() chooses the legions by itself, so signing up only gets an
    // answer.
    case WAR_SIGN_UP: return session.result(legionOf(session) ? RESULT_LEGION_COMES : RESULT_ELITE_NO_LEGION);
    case WAR_ENTER: return enter(session, global);
    case WAR_REVIVE: return revive(session);
    case WAR_SCORES: return sendScores(session, global);
    case WAR_LEGION_SCORES: return sendTotals(session, global);
    case WAR_LEGIONS: return sendLegions(session);
    case WAR_TREE: return sendTree(session, global);
    case WAR_FLAG: return raiseFlag(session, global);
  }
});

template <class M>
void tellReady(Session& session, const M&) {
  // Every message type but the one named here means the war abroad, so a new one for the war at
  // home must be added to this test.
  constexpr bool GLOBAL = !std::is_same_v<M, C2G_FACTIONWAR_QUEUE_READY>;
  session.kept<War>().watches[GLOBAL] = true;
  sendReady(session, GLOBAL);
}
const Answer QUEUE(&tellReady<C2G_FACTIONWAR_QUEUE_READY>);
const Answer GLOBAL_QUEUE(&tellReady<C2G_FACTIONWARSERVER_QUEUE_READY>);
const Answer GLOBAL_STAGE(&tellReady<C2G_FACTIONWARSERVER_QUERY_STAGEEX>);
const Answer GLOBAL_TREE(+[](Session& session, const C2G_FACTIONWARSERVER_MATCHTREE&) { sendTree(session, true); });

// This realm plays host itself.
const Answer SERVER(+[](Session& session, const C2G_FACTIONWARSERVER_SERVERINFO&) {
  const Legion* legion = legionOf(session);
  const LegionWar& war = warOf(session, true);
  if (!legion) return session.result(RESULT_ELITE_NO_LEGION);
  // Until the draw every legion may ask; afterwards only those still in the bracket get the
  // answer.
  if (war.state(session.realm).status != WAR_APPLY && !war.isIn(legion->Id)) return session.result(RESULT_WAR_OUT);
  session.send(G2C_FACTIONWAR_SERVER{});
});

}  // namespace
}  // namespace realm
