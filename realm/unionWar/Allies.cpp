// The heroes in the war of the alliances: they come, meet others and take flags.

#include "realm/unionWar/Allies.h"

#include <algorithm>
#include <ranges>
#include <set>

#include "realm/ByBeat.h"
#include "realm/Corrected.h"
#include "realm/Every.h"
#include "realm/Texts.h"
#include "realm/calendar/Calendar.h"
#include "realm/fight/Fight.h"
#include "realm/fight/League.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/legion/LegionHall.h"
#include "realm/lineup/Lineups.h"
#include "realm/map/Map.h"
#include "realm/people/Absence.h"
#include "realm/role/Hero.h"
#include "rules/Notices.h"

namespace realm {
namespace {

using op = opUnionConfig;
constexpr int NEWS_EVERY = 5, ENTER_AGAIN = 30, SHORT_REST = 20;  // seconds
constexpr int SHOWN = 4;                                          // of each side, on the map
constexpr int FLAG_ART = 941, GUARDED_FLAG_ART = 942;

// What is known of a hero in the war only while his player is connected.
struct Here {
  explicit Here(Session&) {}
  // Indexed by global: the war at home, then the one across servers. Set by whatever the client
  // asks about that war, and from then on keepUp sends it the news.
  bool watches[2] = {};
  bool global = false;   // where he is inside
  bool praises = false;  // as his client knows it
  // The state that keepUp saw last in each war. It is compared on each beat, so a change counts as
  // news once.
  UnionWarState told[2];
  // The part of the map where he stands, from 1 to op::rooms. It keeps its value after he has
  // left, so ask isIn before relying on it.
  int room = 1;
  int64_t flag = 0;  // for which he fights, or has fought last; 0: for none
};

void goHome(Session& session);
const Stay AT_WAR{.left = &goHome};
// Where the alliances wait for their battle, and the champions for theirs: at home, and across servers.
const Stay IN_LOBBY[]{{[](Session& session) { sendUnionWar(session, false); }},
                      {[](Session& session) { sendUnionWar(session, true); }}};

// The bounds are the latest times that goHome and a lost fight can write at this moment. Whoever
// lengthens one of those rests has to raise its bound here as well.
const Corrected RESTS(+[](Hero& hero, int64_t now) {
  noLater(hero.saveRecord, op::enterTime, now + ENTER_AGAIN);
  noLater(hero.saveRecord, op::wait, now + Battlefield::DEATH);
});
const Corrected FALLEN(+[](UnionWars& wars, int64_t now) {
  for (UnionWar* war : {&wars.home, &wars.abroad}) war->field.correct(now);
});

// --- what he is told

// Legions that no player leads name their champions as soon as somebody asks.
std::vector<UnionChampion> championsOf(Session& session, UnionWar& war, UnionSide& side) {
  const op::Stage stage = war.state(session.realm).stage;
  if (stage == op::STAGE_TWO_PREPARE || stage == op::STAGE_TWO)
    war.nameChampions(session.realm, side, stage == op::STAGE_TWO);
  // Copied after nameChampions, which may have changed the side's own list. The status is worked
  // out for the message and goes into the copy, not into the side.
  std::vector<UnionChampion> champions = side.champions;
  for (UnionChampion& champion : champions) champion.status = war.isReady(session.realm, champion);
  return champions;
}

// Runs as the stay on the battlefield ends, and starts the wait that enter checks: who leaves at
// second 1000 may come again at 1030. The war he was in is still read from Here, so nothing may
// change own.global before this has run.
void goHome(Session& session) {
  Here& own = session.kept<Here>();
  endHelp(session);
  warRecord(session, op::enterTime) = session.realm.now() + ENTER_AGAIN;
  sendHero(session);
  sendUnionWar(session, own.global);
}

// --- the battlefield

void earn(Session& session, const Legion& legion, int points) {
  UnionWar& war = unionWarOf(session, session.kept<Here>().global);
  war.fighter(session.realm, session.name, legion.Id).score.score += points;
}

// Takes a flag for that legion, and gives the points that it has brought; 0: somebody was quicker.
int take(Session& session, const Legion& legion, int64_t flag) {
  const Here& own = session.kept<Here>();
  UnionWar& war = unionWarOf(session, own.global);
  const UnionSide* side = war.sideOf(legion.Id);
  // The flag is taken in the part of the map where the hero stands, and the points are given after
  // that has worked. Callers read 0 as failure, so neither op::flag nor op::fightFlag may be 0.
  if (!side || !war.takeFlag(session.realm, *side, own.room, flag)) return 0;
  const int points = UnionWar::isGuarded(flag) ? op::fightFlag : op::flag;
  earn(session, legion, points);
  return points;
}

// A free flag hides something that helps.
void takeAtOnce(Session& session, int64_t flag) {
  // The legion is there: meet has found an enemy side before it comes here, and that needs a
  // legion of the hero's own.
  const int points = take(session, *legionOf(session), flag);
  if (!points) return session.result(RESULT_UNION_FLAG_GONE);
  session.result(RESULT_UNION_FLAG, {std::to_string(points)});
  // A helpful item comes with an unguarded flag in the war at home. A guarded flag taken without a
  // fight gives points alone, and so does any flag abroad.
  const auto& tools = unionWarItems();
  if (!UnionWar::isGuarded(flag) && !session.kept<Here>().global)
    award(session, {{tools[session.realm.random() % tools.size()].item, 1}});
  sendUnionWar(session, session.kept<Here>().global);
  sendPeople(session);
}

// The players of that side in a part of the map.
std::vector<Session*> playersIn(Realm& realm, bool global, int room, const UnionSide& side) {
  std::vector<Session*> there;
  for (Session* player : realm.players) {
    const Here& his = player->kept<Here>();
    // The stay is asked as well as Here, because global and room still hold their old values for a
    // player who has gone home.
    const bool isThere = isIn(*player, AT_WAR) && his.global == global && his.room == room;
    if (isThere && contains(side.legions, player->part<Hero>().faction)) there.push_back(player);
  }
  return there;
}

size_t heroesOf(Realm& realm, bool global, const UnionSide& side) {
  size_t heroes = 0;
  for (int room = 1; room <= op::rooms; ++room) heroes += playersIn(realm, global, room, side).size();
  return heroes;
}

// Called with the flag that meet has noted, or 0 when the fight was against a person. Points go to
// the legion in foughtFor, the same that meet has entered for him at the beginning.
FightResult settleUnionWarFight(Session& session, const BattleRecord& fought, int64_t flag) {
  const Here& own = session.kept<Here>();
  UnionWar& war = unionWarOf(session, own.global);
  const Legion& legion = *foughtFor(session).legion;
  int points = 0;
  const UnionSide* side = war.sideOf(legion.Id);
  // A hero who is no longer on the battlefield, or whose legion has no side any more, gets no
  // points, and nobody is marked as beaten or fallen.
  const bool inside = isIn(session, AT_WAR) && side;
  if (inside && fought.winner() == FIGHT_LEFT) {
    war.field.beat(session.realm, fought.right.roleId, heroesOf(session.realm, own.global, *side));
    // There are two ways to come out with 0 here: the fight was for no flag, or somebody else took
    // the flag meanwhile. Both give op::victory instead, so a winner gets the points of the flag
    // or of the victory, not of both.
    points = flag ? take(session, legion, flag) : 0;
    if (!points) earn(session, legion, points = op::victory);
  } else if (inside) {
    // The same rest is written twice: into the hero's record, where rests looks before his next
    // fight, and into the field, which keeps it for others who meet him.
    const int64_t rest = isHelpedBy(session, "jskf") ? SHORT_REST : Battlefield::DEATH;
    warRecord(session, op::wait) = session.realm.now() + rest;
    war.field.fall(session.realm, heroId(session), rest);
  }
  // Sent once the fight is over for the player. The war is read from Here again at that time
  // instead of being kept from now.
  afterFight(session).push_back([](Session& player) {
    sendUnionWar(player, player.kept<Here>().global);
    sendPeople(player);
  });
  return leagueResult(fought, points, 0);
}

// The people of a side in the hero's part of the map. Those who live here stand in all parts, and heroes come for them
// from everywhere.
Battlefield::Side partOf(Session& session, const UnionSide& side) {
  // Both what LIFE shows and whom meet can find come from here, so that a person whom the client
  // has picked is looked for among the same people. SHOWN limits those who live here, while
  // connected players are all in the list.
  const Here& own = session.kept<Here>();
  UnionWar& war = unionWarOf(session, own.global);
  const UnionSide* enemy = war.opponentOf(side);
  const size_t heroes = enemy ? heroesOf(session.realm, own.global, *enemy) : 0;
  return {war.field.comersOf(session.realm, war.warriors(session.realm, side, UnionWar::ALL), SHOWN, heroes),
          playersIn(session.realm, own.global, own.room, side), heroes};
}

// The flags around him for which somebody of either side fights.
std::set<int64_t> flagsFoughtFor(Session& session) {
  // Both sides are used without a test, so callers must have made sure of an enemy. The set may
  // hold 0, from players who fight a person; callers look up real flags only.
  const Here& own = session.kept<Here>();
  std::set<int64_t> flags;
  for (const UnionSide* side : {unionSideOf(session, own.global), unionEnemyOf(session, own.global)})
    for (Session* player : playersIn(session.realm, own.global, own.room, *side))
      if (isInBattle(*player)) flags.insert(player->kept<Here>().flag);
  return flags;
}

// Whoever guards a flag does nothing else meanwhile, unless all are busy.
int64_t guardOf(Session& session, int64_t flag, std::vector<Person> all) {
  const std::multiset<int64_t> fought = foughtHere(session);
  // The flag's number decides who comes first, and min takes the first of those with the fewest
  // fights. With five people, flag 7 begins at index 2; if that one is fighting and the next is
  // not, index 3 guards it. The list must not be empty, as its size divides.
  std::ranges::rotate(all, all.begin() + flag % std::ssize(all));
  return std::ranges::min(all, {}, [&](const Person& person) { return fought.count(person.roleId); }).roleId;
}

// The id is that of a flag or of a person. What speaks against a fight is checked first, then a
// flag may be taken at once; otherwise a battle is mustered against a guard or the person, and
// settleUnionWarFight gives the points when it ends.
void meet(Session& session, int64_t id) {
  const Here& own = session.kept<Here>();
  const UnionSide *side = unionSideOf(session, own.global), *enemy = unionEnemyOf(session, own.global);
  UnionWar& war = unionWarOf(session, own.global);
  const UnionWarState state = war.state(session.realm);
  // No enemy also covers a hero without a legion or a side, as unionEnemyOf gives nothing then.
  // The lines below rely on this when they use side.
  if (!enemy || isFighting(session) || state.stage != op::STAGE_ONE) return;
  if (hasFoughtForAnother(session, own.global)) return session.result(RESULT_OTHER_LEGION);
  if (rests(session)) return session.result(RESULT_UNION_DOWN);
  const int64_t flag = UnionWar::isFlag(id) ? id : 0;
  if (flag && !contains(war.flagsIn(session.realm, *side, own.room), id)) return session.result(RESULT_UNION_FLAG_GONE);
  if (flag && flagsFoughtFor(session).contains(id)) return session.result(RESULT_UNION_FLAG_BUSY);
  // This comes after the test for a busy flag, so not even the help "yinshen" takes a flag for
  // which somebody is fighting.
  if (flag && (!UnionWar::isGuarded(id) || isHelpedBy(session, "yinshen"))) return takeAtOnce(session, id);
  // For a flag the foes are all warriors of the other side and no players, so guardOf cannot pick
  // somebody who is connected. For a person they are those around the hero.
  const Battlefield::Side foes =
      flag ? Battlefield::Side{war.warriors(session.realm, *enemy), {}, heroesOf(session.realm, own.global, *side)}
           : partOf(session, *enemy);
  const int64_t foe = flag ? guardOf(session, flag, foes.warriors) : id;
  // A guard is mustered on an empty Battlefield, so what war.field has noted about beaten people
  // has no say there. A person is met on the war's own field.
  auto battle = (flag ? Battlefield() : war.field).muster(session, foes, foe, BattleQueueType::Champion);
  if (!battle) return;
  Session* rival = foes.player(foe);
  if (rival && hasFoughtForAnother(*rival, own.global)) return session.result(RESULT_WAR_GONE);  // he is about to go
  strengthen(session, *battle);
  if (rival) strengthen(*rival, *battle, FIGHT_RIGHT);
  // Set before the fight begins, because flagsFoughtFor reads it for everybody who is in a battle.
  // The rival is attacked and fights for no flag, so an old one of his must not look busy.
  session.kept<Here>().flag = flag;
  if (rival) rival->kept<Here>().flag = 0;
  if (!beginFight(session, rival, std::move(*battle), noting(&settleUnionWarFight, flag), state.next)) return;
  for (Session* each : {&session, rival})  // whoever fights gets his reward, though he may only lose
    if (each) earn(*each, *foughtFor(*each).legion, 0);
}

const MapLife LIFE(
    op::map,
    [](Session& session, std::vector<MapPerson>& there) {
      const Here& own = session.kept<Here>();
      const UnionSide *side = unionSideOf(session, own.global), *enemy = unionEnemyOf(session, own.global);
      if (!enemy) return;
      const UnionWar& war = unionWarOf(session, own.global);
      war.field.show(session, partOf(session, *side), false, there);
      war.field.show(session, partOf(session, *enemy), true, there);
      const std::set<int64_t> fought = flagsFoughtFor(session);
      for (const int64_t flag : war.flagsIn(session.realm, *side, own.room)) {
        const bool guarded = UnionWar::isGuarded(flag);
        // The place is worked out from the flag's number, so it stays the same each time the map
        // is sent. Flag 10 stands at x = 200 + 3310 % 880 = 870 and y = 560 + 1730 % 560 = 610.
        // The remainders keep x below 1080 and y below 1120.
        there.push_back({.id = flag,
                         .name = realmText(guarded ? "guardedFlag" : "flag"),
                         .art = guarded ? GUARDED_FLAG_ART : FLAG_ART,
                         .status = fought.contains(flag) ? STATUS_TYPE_FIGHT : 0,
                         .x = int32_t(200 + flag * 331 % 880),
                         .y = int32_t(560 + flag * 173 % 560),
                         .waits = true});
      }
    },
    &meet);

// Players of both sides meet on one field, unless it is full. The first goes where he is needed most.
int fieldFor(Session& session, bool global, const UnionSide& side) {
  constexpr size_t FULL = 10;
  const UnionWar& war = unionWarOf(session, global);
  const UnionSide& enemy = *unionEnemyOf(session, global);
  const auto worth = [&](int room) {
    const size_t there =
        playersIn(session.realm, global, room, side).size() + playersIn(session.realm, global, room, enemy).size();
    // Pairs compare the number of players first and the free flags second. With 12, 3 and 0
    // players the second field wins, as a full one counts like an empty one. If nobody is
    // anywhere, the field with the most flags is taken, and of equal ones the lowest.
    return std::pair(there < FULL ? there : 0, war.flagsIn(session.realm, side, room).size());
  };
  return std::ranges::max(std::views::iota(1, op::rooms + 1), {}, worth);
}

void enter(Session& session, bool global) {
  const UnionWar& war = unionWarOf(session, global);
  const UnionSide* side = unionSideOf(session, global);
  if (!side) return session.result(RESULT_UNION_OUT);
  if (war.state(session.realm).stage != op::STAGE_ONE || !unionEnemyOf(session, global))
    return session.result(RESULT_UNION_CLOSED);
  if (hasFoughtForAnother(session, global)) return session.result(RESULT_OTHER_LEGION);
  if (warRecord(session, op::enterTime).whole() > session.realm.now()) return session.result(RESULT_UNION_DOWN);
  // fieldFor uses the enemy side without a test, so it has to come after the check above that
  // there is one.
  const int field = fieldFor(session, global, *side);
  if (!enterStay(session, AT_WAR, op::map)) return;
  // Written after enterStay has worked, so a refused entry changes nothing. They must be set
  // before renewPeople and sendUnionWar, which show the map and the war by them.
  Here& own = session.kept<Here>();
  own.global = global;
  own.room = field;
  renewPeople(session);
  if (!global) supply(session, war);
  sendUnionWar(session, global);
}

// --- what helps there

void useItem(Session& session, int item) {
  if (!isIn(session, AT_WAR)) return session.result(RESULT_UNION_AT_WAR);
  useTool(session, session.kept<Here>().global, item);
}
const ItemAction TOOL("unionTool", [](Session& session, const ItemTemplate& item, int64_t, int) {
  // An item used from the bag works in the war at home alone. Abroad, help comes by the client's
  // own request, which goes to useItem directly.
  if (session.kept<Here>().global) return session.result(RESULT_UNION_AT_WAR);
  useItem(session, item.entry);
});

// --- what the client asks for

int refusal(Session& session, bool global) {
  // Gives the number of the result that tells why the hero may not come, or 0. The legion is
  // checked before the side, so that a hero without one hears the more exact reason.
  const op::Stage stage = unionWarOf(session, global).state(session.realm).stage;
  if (!legionOf(session)) return RESULT_UNION_NO_LEGION;
  if (stage == op::STAGE_APPLY_BEGIN) return global ? RESULT_UNION_CLOSED : RESULT_UNION_EARLY;
  if (!unionSideOf(session, global)) return global ? RESULT_UNION_AWAY : RESULT_UNION_OUT;
  const bool isOver = stage == op::STAGE_TWO_END;  // then anybody may look how it has ended
  return hasFoughtForAnother(session, global) && !isOver ? RESULT_OTHER_LEGION : 0;
}

void lobby(Session& session, bool global) {
  if (const int why = refusal(session, global)) return session.result(why);
  if (!enterStay(session, IN_LOBBY[global])) return;
  lendLineup(session, BattleQueueType::Champion);
  sendUnionWar(session, global);
}

// From the battlefield the hero comes back to his alliance.
void withdraw(Session& session) {
  const bool global = session.kept<Here>().global;
  // Nobody is taken out of a running fight. If the war has closed meanwhile, keepUp calls this
  // again on later beats until he is free to go.
  if (isFighting(session)) return;
  const int why = refusal(session, global);
  if (why) session.result(why);
  // Entering the lobby takes him from the battlefield. Where that is refused or fails he leaves
  // the battlefield all the same, or he would stay on a map whose war has closed.
  if (why || !enterStay(session, IN_LOBBY[global])) leaveStay(session, AT_WAR);
}

template <bool GLOBAL>
ActivityCall callTo(Session& session) {
  UnionWar& war = unionWarOf(session, GLOBAL);
  const UnionWarState state = war.state(session.realm);
  const Legion* legion = legionOf(session);
  if (!legion) return {};
  const bool mayFight = war.sideOf(legion->Id) && !hasFoughtForAnother(session, GLOBAL);
  return {.waits = state.stage == op::STAGE_ONE && mayFight, .round = state.round};
}
const Calls HOME(op::calendar, &callTo<false>);
const Calls ABROAD(op::globalCalendar, &callTo<true>);

const Answer ASK(+[](Session& session, const C2G_UNION_WAR& message) {
  const bool global = message.global;
  Here& own = session.kept<Here>();
  own.watches[global] = true;
  switch (message.ask) {
    using enum UnionWarAsk;
    case Status: return sendUnionWar(session, global);
    case Apply: return session.result(legionOf(session) ? RESULT_LEGION_COMES : RESULT_UNION_NO_LEGION);
    case Lobby: return lobby(session, global);
    case Stop: return leaveStay(session, IN_LOBBY[global]);
    case EnterMap: return enter(session, global);
    case Leave: return isIn(session, AT_WAR) ? withdraw(session) : sendUnionWar(session, global);
    case UseItem: return useItem(session, message.value);
    case Flags: return sendFlags(session, global);
    case OwnScores: return sendScores(session, global, false, message.value);
    case Scores: return sendScores(session, global, true, message.value);
    case SetMember: return setMember(session, message);
    case SetStatus: return setStatus(session, global, message.value == 1);
    case LeaveSuper: return decline(session, global);
    case Game: return sendGame(session);
    case Server:  // this realm plays host itself
      if (const int why = refusal(session, true)) return session.result(why);
      return session.send(G2C_UNION_WAR_SERVER{});
    case Tree: return sendTree(session);
    case Winner: return sendWinner(session);
    case Praise: return praise(session);
  }
});

// What is due by now is drawn first, as if this hero had not come yet.
const Welcome CATCH_UP(+[](Session& session) { unionWarOf(session, true); });

void keepUp(Session& session, bool global) {
  Here& own = session.kept<Here>();
  const UnionWarState state = unionWarOf(session, global).state(session.realm);
  const bool isInside = isIn(session, AT_WAR) && own.global == global, isOpen = state.stage == op::STAGE_ONE;
  // This also stores the new state, so it may run once per beat for each war: a second call would
  // find no change and the news would be lost.
  const bool hasChanged = becomes(own.told[global], state);
  const bool mayFight = unionSideOf(session, global) && !hasFoughtForAnother(session, global);
  if (isInside && (!isOpen || !mayFight)) withdraw(session);
  if (hasChanged && waitsInLobby(session, global) && !unionSideOf(session, global)) {
    session.result(RESULT_UNION_BEATEN);  // first: what follows takes him home from abroad
    leaveStay(session, IN_LOBBY[global]);
  }
  // Whoever may come, or be a champion.
  const bool isCalled = hasChanged && (isOpen || state.stage == op::STAGE_TWO_PREPARE) && mayFight;
  const bool isThere = isInside || waitsInLobby(session, global);
  const bool hasNews = hasChanged || (isThere && isTimeFor(session, NEWS_EVERY));
  // Whoever is called hears of it without having asked. Others need to have asked about this war,
  // and get it on a change or, while they are there, every NEWS_EVERY seconds.
  if (isCalled || (own.watches[global] && hasNews)) sendUnionWar(session, global);
  if (isCalled && isOpen && unionEnemyOf(session, global) && isNewTo(session, RESULT_UNION_BEGINS, global, state.next))
    session.result(RESULT_UNION_BEGINS, {std::to_string(global ? GLOBAL_UNION_BATTLE : UNION_BATTLE)});
  // That a champion waits for praise is also for whoever has not asked how far the war is.
  if (global && (becomes(own.praises, mayPraise(session)) || (hasChanged && own.watches[global]))) sendGame(session);
  if (waitsInLobby(session, global) && state.stage == op::STAGE_TWO) fightAsChampion(session, global);
}
const Beat LIVE(+[](Session& session) {
  for (const bool global : {false, true}) keepUp(session, global);
});

}  // namespace

// Brings the war up to date before handing it out, so callers should come through here instead of
// reading UnionWars themselves. The war at home goes first even when the one abroad is wanted.
UnionWar& unionWarOf(Session& session, bool global) {
  UnionWars& wars = session.realm.common().part<UnionWars>();
  wars.home.live(session.realm);  // who goes abroad is decided there
  if (global) wars.abroad.live(session.realm);
  return global ? wars.abroad : wars.home;
}

UnionSide* unionSideOf(Session& session, bool global) {
  const Legion* legion = legionOf(session);
  return legion ? unionWarOf(session, global).sideOf(legion->Id) : nullptr;
}
// Nothing in three cases: the hero has no legion, his legion is on no side, or his side has no
// opponent. One test of this result therefore covers all of them.
UnionSide* unionEnemyOf(Session& session, bool global) {
  const UnionSide* own = unionSideOf(session, global);
  return own ? unionWarOf(session, global).opponentOf(*own) : nullptr;
}
bool hasFoughtForAnother(Session& session, bool global) {
  const Legion* legion = legionOf(session);
  return legion && unionWarOf(session, global).hasFoughtForAnother(session.name, legion->Id);
}

std::vector<UnionBanner> bannersOf(const std::vector<int32_t>& ids) {
  std::vector<UnionBanner> banners;
  for (const int32_t id : ids) banners.push_back({id, legions().at(id).icon, legions().at(id).name});
  return banners;
}

const ByBeat<G2C_UNION_WAR> WAR(&G2C_UNION_WAR::global);

void sendUnionWar(Session& session, bool global) {
  UnionWar& war = unionWarOf(session, global);
  const Here& own = session.kept<Here>();
  G2C_UNION_WAR message{.global = global, .waits = waitsInLobby(session, global), .state = war.state(session.realm)};
  message.inside = isIn(session, AT_WAR) && own.global == global;
  message.comes = !global && legionOf(session);
  // Without a side the message still goes out, with the state and the stay but no scores or
  // champions, so that the client can show how far the war is.
  if (UnionSide* side = unionSideOf(session, global)) {
    message.end = side->end;
    message.myUnion = bannersOf(side->legions);
    message.myUnionScore = war.scoreOf(session.realm, *side);
    // Has to come before the test whether the hero is chosen, since championsOf may name the
    // champions only now.
    message.champions = championsOf(session, war, *side);
    const bool chosen =
        message.state.stage == op::STAGE_TWO_PREPARE && findBy(message.champions, &UnionChampion::id, heroId(session));
    if (chosen && isNewTo(session, RESULT_UNION_CHAMPION, global, message.state.next))
      session.result(RESULT_UNION_CHAMPION, {std::to_string(global ? GLOBAL_UNION_BATTLE : UNION_BATTLE)});
    const auto scores = war.scoresOf(session.realm, *side);
    if (const WarScore* self = findBy(scores, &WarScore::id, heroId(session))) message.myScore = self->score;
    if (const UnionSide* enemy = war.opponentOf(*side)) {
      message.enemyUnion = bannersOf(enemy->legions);
      message.enemyUnionScore = war.scoreOf(session.realm, *enemy);
      // The enemy's champions are held back until the last stage has ended; before that the client
      // gets the other side's legions and score.
      if (message.state.stage == op::STAGE_TWO_END) message.enemies = enemy->champions;
    }
  }
  message.room = own.room;
  tellTools(session, message);
  session.send(message);
}

// A reference into the hero's saved record, so goHome and settleUnionWarFight write through it and
// the times outlast the connection, unlike what is in Here.
engine::Value& warRecord(Session& session, const char* name) { return session.part<Hero>().saveRecord.names()[name]; }
bool rests(Session& session) { return warRecord(session, op::wait).whole() > session.realm.now(); }

bool waitsInLobby(Session& session, bool global) { return isIn(session, IN_LOBBY[global]); }

}  // namespace realm
