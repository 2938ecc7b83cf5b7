// Two players who meet in a war or a contest watch one battle, each from his own side, and it counts once.

#include "game/net/ChaosWorld.h"
#include "game/net/EliteFight.h"
#include "game/net/Fight.h"
#include "game/net/Ladder.h"
#include "game/net/Legion.h"
#include "game/net/LegionWar.h"
#include "game/net/LightTemple.h"
#include "game/net/Map.h"
#include "game/net/UnionWar.h"
#include "game/net/Warfare.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "realm/eliteFight/EliteWar.h"
#include "realm/legion/LegionHall.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/pet/Company.h"
#include "realm/unionWar/UnionWar.h"
#include "realm/warfare/Tournament.h"
#include "rules/Calendar.h"
#include "rules/ChaosWorld.h"
#include "rules/Ladder.h"
#include "tests/game/Neighbours.h"

namespace {

// The fixture for tests that need two players at once. It lays over the inherited neighbours what
// each war needs: both as a pair, the check of one shared battle, and the legion a player is in.
struct WarsOfPlayers : TeamOfNeighbours {
  // Hazel comes first here, and with her the order in which messages go out: in each loop over
  // both she acts before Linden. Tests that expect the first to get something and the second to be
  // refused lean on it.
  std::array<Neighbour*, 2> both() { return {&hazel, &linden}; }
  // Gives whoever has won the battle; nobody when either of them sees another one, or none.
  Neighbour* fightOneBattle() {
    // A second claim of victory wipes out the first. If Hazel reads won and Linden does not,
    // winner goes from null to Hazel and stays; if both read won, it goes to Hazel and back to
    // null. So null also stands for a battle that both have won or both have lost, and callers
    // must check it before they use it.
    Neighbour* winner = nullptr;
    for (Neighbour* each : both()) {
      const Neighbour& other = each == &hazel ? linden : hazel;
      if (!each->heard.contains(messageIdOf<G2C_FIGHT_BEGIN>)) return nullptr;
      const BattleRecord begun = each->last<G2C_FIGHT_BEGIN>().record;
      // Each is told of the battle with himself on the left and the other on the right, so one
      // fight gives two mirrored records. A wrong side fails the test but does not stop the loop,
      // so the battle is still ended and left for both.
      EXPECT_EQ(begun.left.roleId, each->id());
      EXPECT_EQ(begun.right.roleId, other.id());
      // The result is read between the request to end the battle and the request to leave it.
      each->send(C2G_FIGHT_FAST_END{});
      if (each->last<G2C_FIGHT_RESULT>().won) winner = winner ? nullptr : each;
      each->send(C2G_FIGHT_LEAVE{});
    }
    return winner;
  }
  // Read from the session at each call, so it follows every change of legion a test makes through
  // C2G_FACTION_JOIN.
  static int faction(Neighbour& one) { return one.session->part<realm::Hero>().faction; }
};

TEST_F(WarsOfPlayers, FightersOfTwoLegions) {
  using op = opFacitonEliteWar;
  auto& war = realm.common().part<realm::EliteWars>().home;
  hazel.send(C2G_FACTION_JOIN{1});
  war.live(realm);
  now = war.start - 60;
  now = war.start + 1;
  war.live(realm);
  // The opponent is used without a check, so this has to come after the war has lived past its
  // start with Hazel's legion in it. Linden then joins just that legion, or the two would not
  // meet.
  const int opponents = war.opponentOf(realm, 1)->legion;
  linden.send(C2G_FACTION_JOIN{opponents});
  for (Neighbour* each : both()) {
    realm::EliteFighter& fighter = *war.teamOf(realm, faction(*each)).at(2);
    // The whole fighter is replaced, which also empties his record and his used pets. The pets
    // must therefore be chosen after this line; set before it, they would be lost.
    fighter = {.pos = 2, .id = each->id(), .account = each->account};
    fighter.pets = realm::EliteWar::strongestOf(realm, each->account);
    each->send(C2G_ELITE_ASK{false, ELITE_ENTER});
  }
  pass(op::prepare + 1);
  const Neighbour* winner = fightOneBattle();
  ASSERT_TRUE(winner);
  for (Neighbour* each : both()) {
    const realm::EliteFighter& fighter = *war.teamOf(realm, faction(*each)).at(2);
    // Place 0 of the record is the first battle: 1 for won, 2 for lost. Both sides are read, so a
    // result written for one of them alone would be noticed.
    EXPECT_EQ(fighter.record[0], each == winner ? 1 : 2);
    // The first pet used is looked up in its own list and must be there once. If the battle were
    // booked once for each of its two watchers, the pet would stand there twice.
    EXPECT_EQ(std::ranges::count(fighter.used, fighter.used.at(0)), 1) << "each pet has fought once";
  }
  // Linden comes back while the next battle is fought without him, and sees how it ends.
  linden.session.reset();
  for (const int legion : {1, opponents}) war.teamOf(realm, legion).at(2)->used.clear();  // they have no other pets
  // Jumps to the end of the present state instead of waiting for it; the next line then lets the
  // preparation and one second more go by.
  now = war.state(realm).end;
  pass(op::prepare + 1);
  linden.comeBack();
  linden.send(C2G_ELITE_ASK{false, ELITE_ENTER});
  // His entry may already have brought him a list of duels. Forgetting it here makes sure that the
  // one found below has come from the end of Hazel's battle.
  linden.heard.clear();
  hazel.send(C2G_FIGHT_FAST_END{});
  ASSERT_TRUE(linden.heard.contains(messageIdOf<G2C_ELITE_DUELS>));
  const auto seen = linden.last<G2C_ELITE_DUELS>().left;
  // Place 1 is the second battle. Either outcome will do, since he was away when it began; 0 would
  // mean that he was not told how it ended.
  EXPECT_NE(engine::findBy(seen, &EliteDuelist::id, linden.id())->warRecord.at(1), 0);
}

TEST_F(WarsOfPlayers, ChampionsOfTwoAlliances) {
  using op = opUnionConfig;
  auto& war = realm.common().part<realm::UnionWars>().home;
  // Sets the clock one second past the moment at which the plan has the stage begin, counted from
  // the start of the war, and lets the war catch up. The stages must be asked for in their order,
  // or the clock would run backwards.
  const auto goTo = [&](op::Stage stage) {
    now = war.start + UnionWarPlan::of(false).until(stage) + 1;
    war.live(realm);
  };
  hazel.send(C2G_FACTION_JOIN{1});
  war.live(realm);
  goTo(op::STAGE_ONE);
  // Linden goes to the first legion of the alliance that faces Hazel's. That alliance is read
  // without a check, so the war must already have reached its first stage.
  linden.send(C2G_FACTION_JOIN{war.opponentOf(*war.sideOf(1))->legions.front()});
  goTo(op::STAGE_TWO_PREPARE);
  for (Neighbour* each : both()) {
    // Each side is left with a single champion in place 1, so these two are the ones who can meet
    // there. The list is written straight into the war; the messages that follow then act on it.
    war.sideOf(faction(*each))->champions = {{.pos = 1, .id = each->id()}};
    each->send(C2G_UNION_WAR{false, UnionWarAsk::Lobby});
    each->send(C2G_UNION_WAR{false, UnionWarAsk::SetStatus, 1});
  }
  goTo(op::STAGE_TWO);
  pass(1);
  const Neighbour* winner = fightOneBattle();
  ASSERT_TRUE(winner);
  // The winner's side has the points of one won battle and the loser's none. Points given once for
  // each watcher would show here as too many.
  for (Neighbour* each : both())
    EXPECT_EQ(war.sideOf(faction(*each))->champions.at(0).score, each == winner ? op::champion : 0);
  for (Neighbour* each : both()) each->send(C2G_FACTION_JOIN{0});  // they have done their part
  goTo(op::STAGE_TWO_END);
  // The two counts are added because the test does not know who has won: one letter of either kind
  // is right, while none, or one of each, fails. Both have left their legions before the end, so
  // the letter must not hang on who is a member by then.
  for (Neighbour* each : both())
    EXPECT_EQ(each->letters(MAIL_UNION_WON).size() + each->letters(MAIL_UNION_LOST).size(), 1u) << each->account;
}

// Whatever flags have been taken where the first of them stands. All hear how it has ended.
TEST_F(WarsOfPlayers, AllWhoGoForTheFlagsStandOnOneField) {
  using op = opUnionConfig;
  auto& war = realm.common().part<realm::UnionWars>().home;
  // The lobby is asked for before the map, in this order for each of the three players.
  const auto enter = [](Neighbour& one) {
    one.send(C2G_UNION_WAR{false, UnionWarAsk::Lobby});
    one.send(C2G_UNION_WAR{false, UnionWarAsk::EnterMap});
  };
  hazel.send(C2G_FACTION_JOIN{1});
  war.live(realm);
  now = war.start + UnionWarPlan::of(false).until(op::STAGE_ONE) + 1;
  war.live(realm);
  linden.send(C2G_FACTION_JOIN{war.opponentOf(*war.sideOf(1))->legions.front()});
  // A third player on Hazel's side. With her, the test can tell what an enemy is refused from what
  // a friend is refused, and later compare the outcome within one alliance.
  Neighbour maple{realm, "maple@home", "Maple"};
  openAllFeatures(*maple.session);
  maple.send(C2G_FACTION_JOIN{1});
  // Hazel goes in alone and meets the unguarded flags before the others arrive. Whether they still
  // find themselves on the same field as she does is what the check after the wait is about.
  enter(hazel);
  for (const MapPerson& flag : hazel.last<G2C_MAP_PEOPLE>().people)
    if (flag.name == "Flag") hazel.send(C2G_MAP_MEET{flag.id});
  enter(linden);
  enter(maple);
  pass(5);
  for (Neighbour* other : {&linden, &maple}) EXPECT_TRUE(seenBy(hazel, *other)) << other->account;

  // Looks in the last list of people this player was sent, so it is as old as that message. If the
  // flag is not in it, an empty MapPerson comes back.
  const auto guardedFlag = [](Neighbour& one) {
    for (const MapPerson& flag : one.last<G2C_MAP_PEOPLE>().people)
      if (flag.name == "Guarded flag") return flag;
    return MapPerson();
  };
  // The id is taken from Hazel's list and then used by all three. That works because they share
  // one field; on separate fields Linden and Maple would not run into her fight.
  const int64_t flag = guardedFlag(hazel).id;
  // So strong that the guard cannot hold her: the answer Maple gets later needs this battle to be
  // won.
  for (PetRecord& pet : hazel.session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  hazel.send(C2G_MAP_MEET{flag});
  pass(3);
  EXPECT_EQ(guardedFlag(linden).status, STATUS_TYPE_FIGHT);
  // Linden asks while Hazel's battle is still open and hears that the flag is busy. Maple asks
  // after it has been won and left and hears that it is gone. Moving either request across Hazel's
  // end of the battle would change its answer.
  linden.send(C2G_MAP_MEET{flag});
  EXPECT_EQ(result(linden), RESULT_UNION_FLAG_BUSY);
  hazel.send(C2G_FIGHT_FAST_END{});
  hazel.send(C2G_FIGHT_LEAVE{});
  maple.send(C2G_MAP_MEET{flag});
  EXPECT_EQ(result(maple), RESULT_UNION_FLAG_GONE);

  for (const op::Stage stage : {op::STAGE_TWO, op::STAGE_TWO_END}) {  // other news come before
    now = war.start + UnionWarPlan::of(false).until(stage) + 1;
    realm.beat();
  }
  // Hazel's news sets what the others must hear: Maple the same, Linden the opposite. If Hazel had
  // heard something else altogether, won would be false, and the scores below would still have to
  // agree with that.
  const bool won = result(hazel) == RESULT_UNION_WON;
  EXPECT_EQ(result(maple), won ? RESULT_UNION_WON : RESULT_UNION_LOST);
  EXPECT_EQ(result(linden), won ? RESULT_UNION_LOST : RESULT_UNION_WON);
  hazel.send(C2G_UNION_WAR{false, UnionWarAsk::Scores, 1});
  const auto scores = hazel.last<G2C_UNION_WAR_SCORES>();
  // Equal scores count as a victory for Hazel's side: with 5 against 5 the left part is true, so
  // she must have been told that she won.
  EXPECT_EQ(scores.myTotalScore >= scores.enemyTotalScore, won) << "the points tell the same";
}

// Else the first leader could take all places.
TEST_F(WarsOfPlayers, EachLeaderNamesTheChampionsOfHisLegion) {
  using op = opUnionConfig;
  auto& war = realm.common().part<realm::UnionWars>().home;
  war.live(realm);
  now = war.start - 60;
  const auto& alliance = realm::alliances().at(1);
  ASSERT_GT(alliance.size(), 1u);
  // Hazel gets the first legion of the alliance and Linden the second, so they stand on the same
  // side but lead different legions.
  for (size_t i = 0; i < 2; ++i) {
    Neighbour& leader = *both()[i];
    leader.send(C2G_FACTION_JOIN{alliance[i]->Id});
    for (PetRecord& pet : leader.session->part<realm::Company>().pets) pet.combateForce = 20'000;
    realm::sendPost(*leader.session);
  }
  now = war.start + UnionWarPlan::of(false).until(op::STAGE_TWO_PREPARE) + 1;
  war.live(realm);
  // A reference, not a copy: the champions looked up below are those the side has at that moment,
  // after each request.
  const realm::UnionSide& side = *war.sideOf(faction(hazel));
  const auto name = [&](Neighbour& leader, Neighbour& other) {  // a leader himself, for the other legion's place
    // Looks among places 1 and 2 for the one that belongs to the other's legion. If neither does,
    // nothing is sent, and the checks below fail for want of an answer.
    for (int place = 1; place <= 2; ++place)
      if (side.legionAt(place) == faction(other))
        leader.send(C2G_UNION_WAR{false, UnionWarAsk::SetMember, place, leader.id()});
  };
  name(hazel, linden);
  EXPECT_EQ(result(hazel), RESULT_UNION_NOT_LEADER);
  EXPECT_FALSE(engine::findBy(side.champions, &UnionChampion::id, hazel.id()));
  // The same request for a place of her own legion. Without this half, a war that refused
  // everybody would pass the test as well.
  name(linden, linden);
  EXPECT_TRUE(engine::findBy(side.champions, &UnionChampion::id, linden.id()));
}

// The others of the draw make room for a match between the two.
TEST_F(WarsOfPlayers, RivalsInATournament) {
  auto& tournament = realm.common().part<realm::Tournaments>().solo;
  tournament.live(realm);
  // Two closing times before the next tournament, which begins a week after this one, so there is
  // still time to sign up.
  now = tournament.begins() + realm::WEEK - 2 * ConfigWuDou::closing;
  for (Neighbour* each : both()) each->send(C2G_WUDOU_APPLY{});
  now = realm::tournamentOf(realm, WARFARE_SOLO).begins() + 1;
  // The draw is not in the test's hands. Whoever Hazel has been given is remembered here, to
  // change places with Linden in the stored draw.
  const int64_t met = realm::tournamentOf(realm, WARFARE_SOLO).opponentOf(hazel.id());
  engine::Value drawn = toValue(tournament);
  for (const char* where : {"matches", "bracket"}) {
    std::string text = engine::writeJson(drawn[where]);
    // Puts one text in place of another wherever it occurs. The search goes on behind what has
    // just been put in, so new text is not looked at again and the loop comes to an end.
    const auto exchange = [&](const std::string& from, const std::string& to) {
      for (size_t at = text.find(from); at != std::string::npos; at = text.find(from, at + to.size()))
        text.replace(at, from.size(), to);
    };
    // A swap needs a third name. With 7 for the one she met and 9 for Linden, "7, 9" becomes
    // "somebody, 9", then "somebody, 7", then "9, 7"; without it both would end up as the same id.
    // If Linden was drawn from the start, the text comes out as it went in.
    exchange(std::to_string(met), "somebody");
    exchange(std::to_string(linden.id()), std::to_string(met));
    exchange("somebody", std::to_string(linden.id()));
    drawn.names()[where] = *engine::readJson(text);
  }
  fromValue(drawn, tournament);
  // Checks the exchange by asking the tournament itself, before any waiting is built on it.
  ASSERT_EQ(tournament.opponentOf(hazel.id()), linden.id());
  for (Neighbour* each : both()) each->send(C2G_WUDOU_GET_PREPARE{});
  pass(ConfigWuDou::prepare + 2);
  const Neighbour* winner = fightOneBattle();
  ASSERT_TRUE(winner);
  pass(ConfigWuDou::game);
  for (Neighbour* each : both()) EXPECT_EQ(tournament.isIn(each->id()), each == winner) << each->account;
}

// Whatever has become of their team since.
TEST_F(WarsOfPlayers, WhoHasSignedUpForATournamentFightsInIt) {
  auto& tournament = realm.common().part<realm::Tournaments>().team;
  tournament.live(realm);
  now = tournament.begins() + realm::WEEK - 2 * ConfigWuDou::closing;
  // The last id invited. As the next must be greater, nobody is asked twice, and a second round
  // brings other people than the first.
  int64_t last = 0;
  const auto invite = [&] {  // somebody else each time
    for (const auto& [id, person] : realm::residents(realm))
      if (id > last && members(hazel) < TEAM_SIZE && person.isOnline) hazel.send(C2G_TEAM_INVITE{last = id});
  };
  join();
  invite();
  hazel.send(C2G_WUDOUTEAM_APPLY{});
  linden.send(C2G_WUDOUTEAM_CONSENT{hazel.id(), true});
  const auto* entry = tournament.entryOf(hazel.id());
  ASSERT_TRUE(entry);
  // A copy, made before the team changes, to be compared with those who fight. Being a set it
  // drops doubles, so the check of its size also proves that all the members are different people.
  const std::set<int64_t> signedUp(entry->members.begin(), entry->members.end());
  ASSERT_EQ(signedUp.size(), size_t(TEAM_SIZE));
  // Hazel leaves and fills a new team with others. From here on her present team and the one she
  // signed up with differ, and only the latter may turn up in the battle.
  hazel.send(C2G_TEAM_LEAVE{});
  invite();
  ASSERT_EQ(members(hazel), size_t(TEAM_SIZE));

  now = realm::tournamentOf(realm, WARFARE_TEAM).begins() + 1;
  hazel.send(C2G_WUDOUTEAM_GET_PREPARE{});
  pass(ConfigWuDou::prepare + 2);
  std::set<int64_t> fought;
  // Hazel's own side is the left one in what she is told; the fighters on the right belong to the
  // opponents and would spoil the comparison.
  for (const BattleFighter& fighter : hazel.last<G2C_FIGHT_BEGIN>().record.fighters)
    if (fighter.side == FIGHT_LEFT) fought.insert(fighter.roleId);
  EXPECT_EQ(fought, signedUp);
}

TEST_F(WarsOfPlayers, WhoeverLooksForAnOpponentInTheLeague) {
  for (Neighbour* each : both()) {
    each->send(C2G_LEAGUE_UPDATE_COUNT{});
    each->send(C2G_LEAGUE_SET_READY{});
  }
  pass(8);
  for (Neighbour* each : both()) ASSERT_EQ(each->last<G2C_LEAGUE_ROOM>().state, LADDER_MATCHED);
  for (Neighbour* each : both()) each->send(C2G_LEAGUE_START_BATTLE{});
  const Neighbour* winner = fightOneBattle();
  ASSERT_TRUE(winner);
  for (Neighbour* each : both()) {
    // One battle takes one from the day's count for each player; a battle counted for both
    // watchers would take two. The points must lie above the start for the winner, and at or below
    // it for the loser.
    EXPECT_EQ(each->last<G2C_LEAGUE_COUNT>().count, opLadder::aDay - 1);
    EXPECT_EQ(each->last<G2C_LEAGUE_ROOM>().self.point > opLadder::begins, each == winner);
    // Also the first to be done reads what the battle has brought to both.
    for (const auto& told : each->last<G2C_FIGHT_RESULT>().param.wudouList)
      EXPECT_EQ(told.points, opLadder::begins + (told.roleId == winner->id() ? opLadder::won : -opLadder::lost));
  }
}

// Whoever is beaten lies there for everybody, also for one who comes back.
TEST_F(WarsOfPlayers, ALegionsFieldIsOneForAll) {
  const auto enter = [](Neighbour& one) { one.send(C2G_FACTIONWAR{false, WAR_ENTER}); };
  // Those who still stand, from the last list this player was sent. It is no fresher than that
  // message, which is why the test lets a few seconds pass before it asks.
  const auto enemies = [](Neighbour& one) {
    std::set<int64_t> standing;
    for (const MapPerson& person : one.last<G2C_MAP_PEOPLE>().people)
      if (person.waits && person.level) standing.insert(person.id);
    return standing;
  };
  auto& war = realm.common().part<realm::LegionWars>().home;
  war.live(realm);
  now = war.start + realm::WEEK - 60;
  for (Neighbour* each : both()) each->send(C2G_FACTION_JOIN{1});
  war.live(realm);
  now = war.start + opLegionWar::wait + 1;
  for (PetRecord& pet : hazel.session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  for (Neighbour* each : both()) enter(*each);
  pass(5);
  EXPECT_TRUE(seenBy(hazel, linden));

  // Needs at least one enemy on the field; an empty set has no first.
  const int64_t victim = *enemies(hazel).begin();
  hazel.send(C2G_MAP_MEET{victim});
  hazel.send(C2G_FIGHT_FAST_END{});
  ASSERT_TRUE(hazel.last<G2C_FIGHT_RESULT>().won);
  hazel.send(C2G_FIGHT_LEAVE{});
  hazel.comeBack();
  enter(hazel);
  pass(5);
  for (Neighbour* each : both()) EXPECT_FALSE(enemies(*each).contains(victim)) << each->account;

  // Linden changes over to the enemy and enters anew. The check below then finds him among those
  // Hazel can attack, where a moment ago he was a companion.
  linden.send(C2G_FACTION_JOIN{war.opponentOf(1)});
  pass(1);
  enter(linden);
  pass(5);
  ASSERT_TRUE(enemies(hazel).contains(linden.id()));
  hazel.send(C2G_MAP_MEET{linden.id()});
  ASSERT_EQ(fightOneBattle(), &hazel);
  linden.send(C2G_FACTIONWAR{false, WAR_READY});
  EXPECT_GT(linden.last<G2C_FACTIONWAR_READY>().waitUntil, now);

  // Lets the rest from the first defeat run out, so that he can be attacked a second time.
  pass(realm::Battlefield::DEATH + 5);
  hazel.send(C2G_MAP_MEET{linden.id()});
  setMoney(linden.bag(), DIAMONDS, 100);
  // Linden ends his view of the battle, leaves and pays to get up while Hazel's view is still
  // open. Her end of it comes afterwards and must not lay him down again, which is what the second
  // look at waitUntil checks.
  linden.send(C2G_FIGHT_FAST_END{});
  linden.send(C2G_FIGHT_LEAVE{});
  linden.send(C2G_FACTIONWAR{false, WAR_REVIVE});
  EXPECT_LT(linden.bag().money(DIAMONDS), 100);
  hazel.send(C2G_FIGHT_FAST_END{});
  hazel.send(C2G_FIGHT_LEAVE{});
  linden.send(C2G_FACTIONWAR{false, WAR_READY});
  EXPECT_LE(linden.last<G2C_FACTIONWAR_READY>().waitUntil, now) << "he has paid to get up";
  // Beats at now, a day later and so on up to seven days later: eight beats, with the clock left
  // on the eighth day. One letter must have come in that time, however many battles he lost.
  for (int day = 0; day < 8; ++day, now += realm::DAY) realm.beat();
  EXPECT_EQ(linden.letters(MAIL_WAR_WON).size() + linden.letters(MAIL_WAR_LOST).size(), 1u) << "who only loses, too";
}

TEST_F(WarsOfPlayers, WhoeverIsDownIsSoonUpAgainThoughTheClockHasGoneBack) {
  auto& legions = realm.common().part<realm::LegionWars>();
  auto& alliances = realm.common().part<realm::UnionWars>();
  // Both wars, at home and abroad, have a field of their own, and each must notice by itself that
  // the clock has moved.
  const std::array fields{&legions.home.field, &legions.abroad.field, &alliances.home.field, &alliances.abroad.field};
  for (realm::Battlefield* field : fields) field->fall(realm, hazel.id());
  realm.beat();
  // Ten minutes back. Whoever fell at 1000 would rest until 1000 + DEATH, which from 400 is 600
  // seconds too long; after the beat it must be 400 + DEATH.
  now -= 600;
  realm.beat();
  for (const realm::Battlefield* field : fields)
    EXPECT_EQ(field->restsUntil(hazel.id()), now + realm::Battlefield::DEATH);
}

TEST_F(WarsOfPlayers, WhoeverIsBeatenByOneOfManyIsSoonUpAgain) {
  constexpr int64_t A_WHILE = 25;
  auto& war = realm.common().part<realm::LegionWars>().home;
  war.live(realm);
  now = war.start + realm::WEEK - 60;
  hazel.send(C2G_FACTION_JOIN{1});
  war.live(realm);
  now = war.start + opLegionWar::wait + 1;
  for (PetRecord& pet : hazel.session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  hazel.send(C2G_FACTIONWAR{false, WAR_ENTER});
  // Beats the first enemy who still stands and gives how long he has to lie there. No time passes
  // between the victory and the reading, so the difference is the whole rest. It needs somebody
  // standing, as the one found is used unchecked.
  const auto secondsDown = [&] {
    pass(5);
    const auto people = hazel.last<G2C_MAP_PEOPLE>().people;
    const int64_t foe =
        std::ranges::find_if(people, [](const MapPerson& each) { return each.waits && each.level; })->id;
    hazel.send(C2G_MAP_MEET{foe});
    hazel.send(C2G_FIGHT_FAST_END{});
    hazel.send(C2G_FIGHT_LEAVE{});
    return war.field.restsUntil(foe) - now;
  };
  EXPECT_EQ(secondsDown(), realm::Battlefield::DEATH);
  std::vector<std::unique_ptr<Neighbour>> crowd;
  // Twenty more players join Hazel's legion and enter, so her next victim is beaten by one of
  // many. They are held by pointer and stay where they are while the vector grows; dropping them
  // earlier would end the crowd before it is measured.
  for (int i = 0; i < 20; ++i) {
    crowd.push_back(std::make_unique<Neighbour>(realm, "crowd" + std::to_string(i), "Crow" + std::to_string(i)));
    openAllFeatures(*crowd.back()->session);
    crowd.back()->send(C2G_FACTION_JOIN{1});
    crowd.back()->send(C2G_FACTIONWAR{false, WAR_ENTER});
  }
  EXPECT_LT(secondsDown(), A_WHILE);
}

// Whose client shows nothing of a battle, and never leaves its result, keeps neither his foe nor his statues from
// others.
TEST_F(WarsOfPlayers, NobodyHidesInABattle) {
  now += calendarRow("SHENDIAN").until(realm.localTime()) + 5;
  for (PetRecord& pet : hazel.session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  hazel.send(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
  hazel.send(C2G_MAP_MEET{hazel.last<G2C_LIGHT_TEMPLE>().holders.front().id});
  constexpr int LONGEST = 180;  // seconds
  // Hazel asks for neither an end nor a way out; time alone has to bring the result. The loop
  // stops as soon as it is there, and gives up after three minutes.
  for (int second = 0; second < LONGEST && !hears<G2C_FIGHT_RESULT>(hazel); ++second) pass(1);
  EXPECT_TRUE(hears<G2C_FIGHT_RESULT>(hazel)) << "it is decided without her";
  pass(30);
  // Linden can only attack her if she is free again and now holds what she fought for, though she
  // has not left her result.
  linden.send(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
  linden.send(C2G_MAP_MEET{hazel.id()});
  ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(linden));
  EXPECT_EQ(linden.last<G2C_FIGHT_BEGIN>().record.right.roleId, hazel.id());
}

// Somebody may have called him away from the screen, or his line is slow.
TEST_F(WarsOfPlayers, PetsOfWhoeverDoesNotLookUseTheirUltimates) {
  now += calendarRow("SHENDIAN").until(realm.localTime()) + 5;
  hazel.send(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
  hazel.send(C2G_MAP_MEET{hazel.last<G2C_LIGHT_TEMPLE>().holders.front().id});
  const BattleRecord begun = hazel.last<G2C_FIGHT_BEGIN>().record;
  // Her side must be one that waits for commands; otherwise its ultimates would say nothing about
  // a player who gives none.
  ASSERT_TRUE(begun.left.commands);
  int ultimates = 0;
  for (int second = 0; second < 250 && !hears<G2C_FIGHT_RESULT>(hazel); ++second) {
    // Cleared before each second, so the events found after it are new ones and none is counted
    // twice. A result heard in that second is still there when the loop checks for it. The skills
    // are looked up in begun, a copy that outlives the clearing.
    hazel.heard.clear();
    pass(1);
    if (hears<G2C_FIGHT_EVENTS>(hazel))
      for (const BattleEvent& event : hazel.last<G2C_FIGHT_EVENTS>().events)
        ultimates += event.what == BattleMoment::Cast && event.value == FIGHT_LEFT && begun.skill(event.skill).ultimate;
  }
  EXPECT_GT(ultimates, 0);
}

TEST_F(WarsOfPlayers, AStatueIsTakenOnce) {
  now += calendarRow("SHENDIAN").until(realm.localTime()) + 5;
  for (Neighbour* each : both()) {
    for (PetRecord& pet : each->session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
    each->send(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
  }
  // Enters the temple again to be sent a fresh list, then adds up what the holder with this id
  // has. Whoever is not in the list holds nothing.
  const auto held = [](Neighbour& one, int64_t id) {
    one.send(C2G_LIGHT_TEMPLE{TEMPLE_ENTER});
    const auto holders = one.last<G2C_LIGHT_TEMPLE>().holders;
    const TempleHolder* holder = engine::findBy(holders, &TempleHolder::id, id);
    return holder ? holder->big + holder->small : 0;
  };
  // A copy from before the fights: rich keeps pointing into it and still tells what was there to
  // be won after the temple has changed.
  const auto holders = hazel.last<G2C_LIGHT_TEMPLE>().holders;
  const auto rich = std::ranges::find_if(holders, [](const TempleHolder& each) { return each.big + each.small > 1; });
  ASSERT_NE(rich, holders.end());
  hazel.send(C2G_MAP_MEET{rich->id});
  // Two refusals for one statue: busy while Hazel fights for it, robbed once she has won. Linden's
  // second request comes without a new list.
  linden.send(C2G_MAP_MEET{rich->id});
  EXPECT_EQ(result(linden), RESULT_CHAOS_BUSY);
  hazel.send(C2G_FIGHT_FAST_END{});
  hazel.send(C2G_FIGHT_LEAVE{});
  linden.send(C2G_MAP_MEET{rich->id});
  EXPECT_EQ(result(linden), RESULT_TEMPLE_ROBBED) << "his sign was a moment old";
  EXPECT_EQ(held(linden, rich->id), 0);

  const int spoils = held(linden, hazel.id());
  EXPECT_GE(spoils, rich->big + rich->small);
  for (PetRecord& pet : linden.session->part<realm::Company>().pets) pet.combateForce *= 3;
  linden.send(C2G_MAP_MEET{hazel.id()});
  // In Linden's view he is on the left, so place 1 adds up his pets and place 0 Hazel's. His have
  // three times her force, yet the two sums may differ by about a tenth at most.
  int64_t attack[2] = {};
  for (const BattleFighter& pet : linden.last<G2C_FIGHT_BEGIN>().record.fighters)
    attack[pet.side == FIGHT_LEFT] += pet.attack;
  EXPECT_NEAR(double(attack[0]) / double(attack[1]), 1, 0.1) << "whoever is stronger has no better chance";
  const Neighbour* winner = fightOneBattle();
  ASSERT_TRUE(winner);
  // This binds only if Linden has won, for otherwise anything from 0 up will do. The next line
  // covers both cases: Hazel is left with nothing exactly when he has won.
  EXPECT_GE(held(hazel, linden.id()), winner == &linden ? spoils : 0);
  EXPECT_EQ(held(linden, hazel.id()) == 0, winner == &linden);
}

TEST_F(WarsOfPlayers, ALeaderOfRobbersPaysOnce) {
  constexpr int HOLLOW = 50014, ROOM = 2;
  const auto tokens = [](Neighbour& one) { return one.bag().count(CHAOS_TOKEN); };
  for (Neighbour* each : both()) {
    each->session->part<realm::Hero>().level = 40;
    for (PetRecord& pet : each->session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
    each->send(C2G_ROBBER_ENTER{HOLLOW, ROBBER_MATERIAL, ROOM});
    setMoney(each->bag(), STAMINA, 50);
  }
  // Taken from Linden alone but compared with Hazel's tokens too, which relies on both having
  // started with the same number.
  const int before = tokens(linden);
  // Both battles against the leader are open before either is ended. Both are won, but Hazel ends
  // hers first, so she is paid and Linden hears that the leader is gone.
  for (Neighbour* each : both()) each->send(C2G_MAP_MEET{CHAOS_BOSS});
  for (Neighbour* each : both()) {
    each->send(C2G_FIGHT_FAST_END{});
    EXPECT_TRUE(each->last<G2C_FIGHT_RESULT>().won);
    each->send(C2G_FIGHT_LEAVE{});
  }
  EXPECT_GT(tokens(hazel), before);
  EXPECT_EQ(tokens(linden), before);
  EXPECT_EQ(result(linden), RESULT_CHAOS_GONE);
}

TEST_F(WarsOfPlayers, WhoeverLeavesTheWorldOfChaosKeepsWhatHeHas) {
  constexpr int HOLLOW = 50014, ROOM = 2;
  const auto wins = [&] {
    for (Neighbour* each : both()) {
      each->session->part<realm::Hero>().level = 40;
      each->session->part<realm::ChaosHero>().wasSpared = true;
      each->send(C2G_ROBBER_ENTER{HOLLOW, ROBBER_MATERIAL, ROOM});
      setMoney(each->bag(), STAMINA, 50);
    }
    // Linden walks to the gate while Hazel's battle against him is still open, and only then does
    // she end it. Ended before that, it would find him still there.
    hazel.send(C2G_MAP_MEET{linden.id()});
    linden.send(C2G_MAP_MEET{CHAOS_GATE});
    hazel.send(C2G_FIGHT_FAST_END{});
    hazel.send(C2G_FIGHT_LEAVE{});
    return hazel.last<G2C_FIGHT_RESULT>().won;
  };
  // Nobody has been made stronger here, so Hazel may lose. She tries until she wins; the count
  // starts at 1 and must stay below 50, so the test gives up after 49 lost battles.
  int battles = 1;
  while (!wins()) ASSERT_LT(++battles, 50);
  EXPECT_EQ(result(hazel), RESULT_CHAOS_ESCAPED);
}

}  // namespace
