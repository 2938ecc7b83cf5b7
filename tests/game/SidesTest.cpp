// For whom somebody fights is settled when it begins, whatever he leaves or joins before it ends.

#include "game/net/BraveTrials.h"
#include "game/net/Calendar.h"
#include "game/net/ChaosWorld.h"
#include "game/net/EliteFight.h"
#include "game/net/Fight.h"
#include "game/net/Legion.h"
#include "game/net/LegionCamp.h"
#include "game/net/LegionTroops.h"
#include "game/net/LegionWar.h"
#include "game/net/RelicMine.h"
#include "game/net/UnionWar.h"
#include "realm/eliteFight/EliteWar.h"
#include "realm/legion/LegionHall.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/pet/Company.h"
#include "realm/relicMine/Holders.h"
#include "realm/unionWar/UnionWar.h"
#include "rules/Calendar.h"
#include "rules/ChaosWorld.h"
#include "rules/LegionCamp.h"
#include "rules/LegionTroops.h"
#include "tests/game/Neighbours.h"

namespace {

struct Sides : TeamOfNeighbours {
  std::array<Neighbour*, 2> both() { return {&hazel, &linden}; }
  // Only the records change here; no time passes, so a test that needs the realm to act on the
  // force has to let some pass itself.
  static void strengthen(Neighbour& one, int force) {
    for (PetRecord& pet : one.session->part<realm::Company>().pets) pet.combateForce = force;
  }
  // Ends the battle at once and then leaves it, since a player who still looks at the result is
  // not back yet. The result stays readable through last().
  static void endBattle(Neighbour& one) {
    one.send(C2G_FIGHT_FAST_END{});
    one.send(C2G_FIGHT_LEAVE{});
  }
};

// At home, or across servers, where legion 1 comes with the last champions of this one.
struct SidesOfAlliances : Sides {
  using op = opUnionConfig;
  // The clock is set to the first stage before ally and enemy are read, because both come from the
  // sides of the live war: ally is another legion on the side of legion 1, enemy the first legion
  // of the side against it.
  SidesOfAlliances() {
    for (Neighbour* each : both()) each->send(C2G_FACTION_JOIN{1});
    war().live(realm);
    goTo(op::STAGE_ONE);
    ally = std::ranges::find_if(war().sideOf(1)->legions, [](int legion) { return legion != 1; })[0];
    enemy = war().opponentOf(*war().sideOf(1))->legions.front();
  }
  // The war at home has to end first, while global is still false and goTo() means that one. After
  // the switch the same calls reach the war abroad, which live() must bring up to date before its
  // start is read.
  void goAbroad() {
    goTo(op::STAGE_TWO_END);
    realm.common().part<realm::UnionWars>().home.champion = realm::legions().at(1).alliance;
    global = true;
    war().live(realm);
    goTo(op::STAGE_ONE);
  }
  realm::UnionWar& war() {
    auto& wars = realm.common().part<realm::UnionWars>();
    return global ? wars.abroad : wars.home;
  }
  // One second into the stage, so that it has surely begun. The clock is set and not advanced, so
  // it can go back as well.
  void goTo(op::Stage stage) {
    now = war().start + UnionWarPlan::of(global).until(stage) + 1;
    war().live(realm);
  }
  // Whether he is on the battlefield then.
  bool enter(Neighbour& one) const {
    one.send(C2G_UNION_WAR{global, UnionWarAsk::Lobby});
    one.send(C2G_UNION_WAR{global, UnionWarAsk::EnterMap});
    one.send(C2G_UNION_WAR{global, UnionWarAsk::Status});
    return one.last<G2C_UNION_WAR>().inside;
  }
  static void takeFlag(Neighbour& one) {
    for (const MapPerson& flag : one.last<G2C_MAP_PEOPLE>().people)
      if (flag.name == "Flag") return one.send(C2G_MAP_MEET{flag.id});
  }
  // Looks at the score of the whole side, so legion 1 and ally give the same number; whoever has
  // no row has earned 0.
  int earned(int legion, const Neighbour& by) {
    const auto scores = war().scoresOf(realm, *war().sideOf(legion));
    const WarScore* own = engine::findBy(scores, &WarScore::id, by.id());
    return own ? own->score : 0;
  }
  bool global = false;
  int ally = 0, enemy = 0;
};

TEST_F(SidesOfAlliances, PointsGoAlongWithinAnAllianceAndToNoOther) {
  ASSERT_TRUE(enter(hazel));
  takeFlag(hazel);
  ASSERT_EQ(earned(1, hazel), op::flag);
  // Her legion changes but not her side: the second flag adds to the first, from op::flag to 2 *
  // op::flag. With enemy she has to go, and the sum stays.
  hazel.send(C2G_FACTION_JOIN{ally});
  pass(1);
  takeFlag(hazel);
  EXPECT_EQ(earned(1, hazel), 2 * op::flag) << "she goes on for the same alliance";

  hazel.send(C2G_FACTION_JOIN{enemy});
  pass(1);
  EXPECT_EQ(result(hazel), RESULT_OTHER_LEGION);
  pass(60);
  EXPECT_FALSE(enter(hazel));
  EXPECT_EQ(result(hazel), RESULT_OTHER_LEGION);
  EXPECT_EQ(earned(1, hazel), 2 * op::flag);
  hazel.send(C2G_UNION_WAR{.ask = UnionWarAsk::Game});
  EXPECT_TRUE(hazel.last<G2C_UNION_WAR_BOUND>().bound) << "the way in looks shut to her";
  linden.send(C2G_FACTION_JOIN{enemy});
  EXPECT_TRUE(enter(linden)) << "he has fought for nobody yet";

  goTo(op::STAGE_TWO_END);
  // Either side may win, so the letters are checked against the outcome: one of the right kind and
  // none of the other, by the side for which she fought.
  const bool won = war().sideOf(1)->end == UNION_WON;
  EXPECT_EQ(hazel.letters(MAIL_UNION_WON).size(), won);
  EXPECT_EQ(hazel.letters(MAIL_UNION_LOST).size(), !won);
}

// She stands on the field until the next beat, and for longer while she looks at a result.
TEST_F(SidesOfAlliances, WhoeverHasGoneOverTakesNoPointsAlongByBeingAttacked) {
  for (Neighbour* each : both()) ASSERT_TRUE(enter(*each));
  takeFlag(hazel);
  ASSERT_EQ(earned(1, hazel), op::flag);
  // No pass() may stand between this and the attack: a beat would take her off the field, and the
  // attack would no longer meet her.
  hazel.send(C2G_FACTION_JOIN{enemy});
  linden.send(C2G_MAP_MEET{hazel.id()});
  EXPECT_EQ(earned(1, hazel), op::flag);
  EXPECT_EQ(earned(enemy, hazel), 0);
}

TEST_F(SidesOfAlliances, PointsStayAcrossServersToo) {
  goAbroad();
  ASSERT_TRUE(enter(hazel));
  takeFlag(hazel);
  hazel.send(C2G_FACTION_JOIN{ally});
  pass(1);
  takeFlag(hazel);
  EXPECT_EQ(earned(1, hazel), 2 * op::flag);
  hazel.send(C2G_FACTION_JOIN{enemy});  // of this server, and not in that war
  pass(60);
  EXPECT_FALSE(enter(hazel));
  // At home the same step gave RESULT_OTHER_LEGION; here the legion she has joined has no part in
  // the war at all, and that is what she is told.
  EXPECT_EQ(result(hazel), RESULT_UNION_OUT);
  EXPECT_EQ(earned(1, hazel), 2 * op::flag);
}

TEST_F(SidesOfAlliances, NobodyIsAChampionOfTwo) {
  ASSERT_TRUE(enter(hazel));
  takeFlag(hazel);
  hazel.send(C2G_FACTION_JOIN{enemy});
  linden.send(C2G_FACTION_JOIN{enemy});
  // Linden has to lead the enemy when he names its champions, and this force makes him leader. He
  // then tries both players at every place, so a place that happens to be taken cannot explain why
  // Hazel is missing.
  strengthen(linden, 1'000'000);
  goTo(op::STAGE_TWO_PREPARE);
  pass(5);
  ASSERT_TRUE(realm::isLeader(*linden.session));
  for (Neighbour* each : both())
    for (int place = 1; place <= op::places; ++place)
      linden.send(C2G_UNION_WAR{false, UnionWarAsk::SetMember, place, each->id()});
  for (Neighbour* each : both()) each->send(C2G_UNION_WAR{false, UnionWarAsk::Status});
  const auto isChampion = [&](int legion, const Neighbour& one) {
    return engine::findBy(war().sideOf(legion)->champions, &UnionChampion::id, one.id()) != nullptr;
  };
  EXPECT_TRUE(isChampion(enemy, linden));
  EXPECT_FALSE(isChampion(enemy, hazel));
  EXPECT_FALSE(isChampion(1, hazel)) << "she has left";
}

TEST_F(SidesOfAlliances, AChampionsBattleCountsWhoeverLeavesHisLegionMeanwhile) {
  // Once Hazel leaves during the battle, once Linden. Each round sets up legions, clock and
  // champions anew, since the one before has moved somebody.
  for (Neighbour* leaves : both()) {
    goTo(op::STAGE_ONE);
    hazel.send(C2G_FACTION_JOIN{1});
    linden.send(C2G_FACTION_JOIN{enemy});
    strengthen(hazel, 1'000'000);
    goTo(op::STAGE_TWO_PREPARE);
    war().sideOf(1)->champions = {{.pos = 1, .id = hazel.id()}};
    war().sideOf(enemy)->champions = {{.pos = 1, .id = linden.id()}};
    for (Neighbour* each : both()) {
      each->heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
      each->send(C2G_UNION_WAR{false, UnionWarAsk::Lobby});
      each->send(C2G_UNION_WAR{false, UnionWarAsk::SetStatus, 1});
    }
    goTo(op::STAGE_TWO);
    pass(1);
    for (Neighbour* each : both()) ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(*each));
    leaves->send(C2G_FACTION_JOIN{0});
    pass(6);
    // Naming the champions again in mid-battle is the moment at which somebody who has left could
    // fall off the list; Hazel must still be on it when her victory is counted.
    for (const int legion : {1, enemy}) war().nameChampions(realm, *war().sideOf(legion), true);
    endBattle(hazel);
    ASSERT_TRUE(hazel.last<G2C_FIGHT_RESULT>().won);
    const auto* champion = engine::findBy(war().sideOf(1)->champions, &UnionChampion::id, hazel.id());
    ASSERT_TRUE(champion) << leaves->account;
    EXPECT_EQ(champion->score, op::champion) << leaves->account;
    endBattle(linden);
  }
}

struct SidesInMines : Sides {
  // A small mine that only monsters guard.
  static RelicPlace take(Neighbour& one) {
    // Goes through the places until a small mine is neither held nor locked, attacks it and ends
    // the battle at once. The caller has to be strong enough to win; relicID 0 in the answer means
    // that no mine was taken.
    for (const RelicPlace& place : realm::relicPlaces()) {
      one.send(C2G_RELIC_MINE_INFO{place});
      const RelicMineRecord mine = one.last<G2C_RELIC_MINE_INFO>().mine;
      if (mine.relicType != opRelicMineType::Small || mine.isHeld() || mine.lockState) continue;
      one.send(C2G_RELIC_MINE_FIGHT{place, {0}, 1});
      endBattle(one);
      return one.last<G2C_RELIC_MINE_MY>().place;
    }
    return {};
  }
};

// Nobody else of that legion comes here, so the players' hours decide.
TEST_F(SidesInMines, HoursStayWithTheLegionForWhichAMineWasHeld) {
  constexpr int OF_ANOTHER_SERVER = 1502;
  for (Neighbour* each : both()) {
    strengthen(*each, 100'000);
    each->session->part<realm::Hero>().faction = OF_ANOTHER_SERVER;
    ASSERT_NE(take(*each).relicID, 0);
  }
  now += 600;
  hazel.send(C2G_RELIC_MINE_LEAVE{hazel.last<G2C_RELIC_MINE_MY>().place});
  auto& served = realm.common().part<realm::RelicMines>().served;
  ASSERT_FALSE(served.empty());
  // Leaving the mine has noted her time; it is raised to what the first prize needs. She changes
  // legions before the prize is given, so it has to go by the legion noted there.
  served.front().seconds = factionMinePrizes().front().needTime;
  hazel.send(C2G_FACTION_JOIN{1});
  pass(61);
  linden.send(C2G_RELIC_MINE_FACT_TIME_INFO{});
  const auto holders = linden.last<G2C_RELIC_MINE_FACT_TIME_INFO>().list;
  EXPECT_TRUE(engine::findBy(holders, &RelicHolder::id, hazel.id()));
  for (Neighbour* each : both()) EXPECT_EQ(each->letters(MAIL_RELIC_LEGION).size(), 1u) << each->account;
  take(hazel);
  // The same week and enough seconds again, this time for legion 1: a second letter would come if
  // each legion's week were rewarded apart.
  served.push_back({.who = hazel.id(), .week = served.front().week, .seconds = served.front().seconds, .legion = 1});
  served.push_back(
      {.who = 4711, .week = served.front().week, .legion = OF_ANOTHER_SERVER});  // the host has removed him
  pass(61);
  EXPECT_EQ(hazel.letters(MAIL_RELIC_LEGION).size(), 1u) << "one a week, whatever legion she helps since";
  EXPECT_FALSE(realm.common().has("mail")) << "nobody's letters";
}

TEST_F(SidesInMines, WhoeverHasNoLegionHoldsHisMineForTheFirstThatHeJoins) {
  strengthen(hazel, 100'000);
  hazel.send(C2G_FACTION_JOIN{0});
  const RelicPlace place = take(hazel);
  ASSERT_NE(place.relicID, 0);
  // 61 seconds in legion 1 and 61 in legion 2, with one mine held throughout: the first claims it,
  // and the second gets none of the time, not even its own minute.
  hazel.send(C2G_FACTION_JOIN{1});
  pass(61);
  hazel.send(C2G_FACTION_JOIN{2});
  pass(61);
  hazel.send(C2G_RELIC_MINE_LEAVE{place});
  for (const realm::RelicMines::Served& own : realm.common().part<realm::RelicMines>().served)
    EXPECT_EQ(own.legion, 1) << own.seconds;
}

// So far a realm has not noted for whom a hero held mines before: he takes those hours along, as he did then.
TEST_F(SidesInMines, HoursOfAnEarlierVersionAreThoseOfHisLegionNow) {
  constexpr int OF_ANOTHER_SERVER = 1502;
  engine::Value before = toValue(realm::RelicMines::Served{
      .who = hazel.id(), .week = realm::weekBegins(now), .seconds = factionMinePrizes().front().needTime});
  // Taking out the name makes the record look like one stored before the legion was noted; its
  // seconds already suffice for the first prize.
  before.names().erase("legion");
  fromValue(before, realm.common().part<realm::RelicMines>().served.emplace_back());
  hazel.session->part<realm::Hero>().faction = OF_ANOTHER_SERVER;
  pass(61);
  EXPECT_EQ(hazel.letters(MAIL_RELIC_LEGION).size(), 1u);
}

TEST_F(SidesInMines, WhoeverIsCalledForHelpInABattleKeepsTheMineThatHeWins) {
  const RelicPlace place{1, 2};
  const int64_t thief = realm::residents(realm).begin()->first;
  befriend();
  strengthen(linden, 100'000);
  realm::occupyRelic(realm, {.place = place, .who = thief, .since = now - 7200, .until = now + 3600});
  // Hazel is given a mine lost to the same holder at the same place, so that she can call for help
  // about it while Linden is already fighting there. His battle must stay his own.
  hazel.session->part<realm::Hero>().saveRecord.names()[RELIC_MINE_FAILED] =
      toValue(std::vector<LostRelic>{{.place = place, .roleId = thief, .name = "Thief", .end = now + 86400}});
  linden.send(C2G_RELIC_MINE_INFO{place});
  linden.send(C2G_RELIC_MINE_FIGHT{place, {0}, 1});
  ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(linden));
  hazel.send(C2G_RELIC_MINE_HELP{linden.id(), place});
  ASSERT_EQ(result(linden), RESULT_RELIC_CALLED);
  endBattle(linden);
  EXPECT_EQ(linden.last<G2C_RELIC_MINE_MY>().place, place);
}

TEST_F(Sides, AFriendWhoIsFasterAndLeavesTheTeamTakesNoVictoryAway) {
  join();
  for (Neighbour* each : both()) {
    each->session->part<realm::Hero>().level = 40;
    setMoney(each->bag(), STAMINA, 50);
    strengthen(*each, 1'000'000);
  }
  hazel.send(C2G_TEAM_SET_STATUS{ConfigTeamStatus::ACTIVITY_2});
  linden.send(C2G_TEAM_QUEUE{ConfigTeamQueue::READY});
  hazel.send(C2G_ROBBER_ENTER{50014, ROBBER_MATERIAL, 1});
  pass(8);
  const int before = linden.bag().count(CHAOS_TOKEN);
  hazel.send(C2G_MAP_MEET{CHAOS_BOSS});
  pass(2);
  ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(linden));
  // Both are in battle before either ends. Hazel wins first and leaves the team, yet Linden's own
  // victory must still bring him the two tokens.
  endBattle(hazel);
  hazel.send(C2G_TEAM_LEAVE{});
  endBattle(linden);
  EXPECT_EQ(linden.bag().count(CHAOS_TOKEN) - before, 2);
}

TEST_F(Sides, ABlowAgainstTheBossOfTheTrialsCountsForAFriendWhoseLineIsLost) {
  join();
  for (Neighbour* each : both()) {
    each->send(C2G_DRAGON_QUEST_TEAM_SELECT{1});
    // The last step is written into the saved account and loaded back instead of being played. The
    // keys have to be spelled as the account spells them, setp included.
    engine::Value stored = each->session->account->save();
    engine::Value& run = stored.names()["braveTrials"].names()["run"];
    run.names()["setp"] = BRAVE_LAST_STEP;
    run.names()["currentevent"] = BraveEvent::BOSS;
    each->session->account->load(std::move(stored));
  }
  hazel.session.reset();
  linden.send(C2G_DRAGON_QUEST_EVENT_BOSS{});
  endBattle(linden);
  const auto boss = linden.last<G2C_DRAGON_QUEST_BOSSHP>();
  ASSERT_LT(boss.durHp, boss.MaxHp);
  ASSERT_GT(boss.durHp, 1);
  hazel.comeBack();
  hazel.send(C2G_DRAGON_QUEST_TEAM_SELECT{1});
  EXPECT_EQ(hazel.last<G2C_DRAGON_QUEST_BOSSHP>().durHp, boss.durHp);
}

struct SidesOfLegions : Sides {
  static constexpr int FIRST = 1, OTHER = 2;
  SidesOfLegions() {
    for (Neighbour* each : both()) {
      strengthen(*each, 1'000'000);
      each->send(C2G_FACTION_JOIN{FIRST});
    }
  }
  // Needs a battle of Hazel's under way. If there is none, ASSERT leaves this function but not the
  // test that called it.
  void changeLegionInBattle() {  // our own client lets nobody do so
    ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(hazel));
    hazel.send(C2G_FACTION_JOIN{OTHER});
    pass(1);
    endBattle(hazel);
    EXPECT_TRUE(hazel.last<G2C_FIGHT_RESULT>().won);
  }
};

TEST_F(SidesOfLegions, WhoeverDefendsTheTroopsDefendsThoseOfOneLegion) {
  const auto begin = [&](int legion) {
    realm::bookOf(realm, realm::legions().at(legion)).level = 4;
    linden.send(C2G_FACTION_JOIN{legion});
    linden.send(C2G_UNION_PVE{UNION_CREATE});
  };
  for (const int legion : {FIRST, OTHER}) begin(legion);
  now += 1500;  // the routes are closed
  hazel.send(C2G_UNION_PVE{UNION_BOSS});
  changeLegionInBattle();
  // Linden is in OTHER, since begin() came to it last, so he sees the ranks of the legion she has
  // changed to; her blow must not appear there.
  linden.send(C2G_UNION_PVE{UNION_RANK});
  const auto ranks = linden.last<G2C_UNION_PVE_RANK>().list;
  EXPECT_FALSE(engine::findBy(ranks, &UnionPVERank::id, hazel.id()));
  // Past the rest after a battle, so the refusal can only be about the troops she has defended
  // before.
  now += opUnionPVE::rest + 1;
  hazel.send(C2G_UNION_PVE{UNION_BOSS});
  EXPECT_EQ(result(hazel), RESULT_TROOPS_ELSEWHERE);
  pass(1);
  now += 3600;
  pass(1);
  EXPECT_EQ(hazel.letters(MAIL_TROOPS_WON).size(), 1u);
}

TEST_F(SidesOfLegions, WhoeverLooksAtTheDefenceOfOthersIsNotRestedForHisOwn) {
  for (const int legion : {OTHER, FIRST}) {
    realm::bookOf(realm, realm::legions().at(legion)).level = 4;
    linden.send(C2G_FACTION_JOIN{legion});
    linden.send(C2G_UNION_PVE{UNION_CREATE});
    now += 10;
  }
  now += 1500;  // the routes are closed
  hazel.send(C2G_UNION_PVE{UNION_BOSS});
  endBattle(hazel);
  hazel.heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
  // A look at OTHER and back must not erase when she last fought: her rest still runs, and an
  // attack starts no battle until opUnionPVE::rest has gone by.
  for (const int legion : {OTHER, FIRST}) {
    hazel.send(C2G_FACTION_JOIN{legion});
    hazel.send(C2G_UNION_PVE{UNION_QUERY});
  }
  hazel.send(C2G_UNION_PVE{UNION_BOSS});
  EXPECT_FALSE(hears<G2C_FIGHT_BEGIN>(hazel));
  now += opUnionPVE::rest + 1;
  hazel.send(C2G_UNION_PVE{UNION_BOSS});
  EXPECT_TRUE(hears<G2C_FIGHT_BEGIN>(hazel));
}

TEST_F(SidesOfLegions, APlaceInTheEliteFightIsTakenFromNobodyByMistake) {
  auto& war = realm.common().part<realm::EliteWars>().home;
  war.live(realm);
  now = war.start - 60;
  pass(5);
  Neighbour &leader = realm::isLeader(*hazel.session) ? hazel : linden, &other = &leader == &hazel ? linden : hazel;
  ASSERT_TRUE(realm::isLeader(*leader.session));
  const auto placeOf = [&](const Neighbour& one) {
    const auto* fighter = engine::findBy(war.teamOf(realm, FIRST).fighters, &realm::EliteFighter::id, one.id());
    return fighter ? fighter->pos : 0;
  };
  // Says first whom the player saw at the place, then whom he wants there; 0 stands for nobody in
  // both. If somebody else stands there by now, the request rests on a mistake and drives nobody
  // out.
  const auto choose = [](Neighbour& by, int pos, int64_t id, int64_t seen) {
    by.send(C2G_ELITE_SEEN{false, pos, seen});
    by.send(C2G_ELITE_CHOOSE{false, pos, id});
    return by.last<G2C_ELITE_ANSWER>().answer == ELITE_CHOSEN;
  };
  const auto fillPlaceFive = [&] { return choose(other, 5, other.id(), 0); };
  ASSERT_TRUE(fillPlaceFive());
  EXPECT_FALSE(choose(leader, 5, leader.id(), 0)) << "nobody stood there when she looked, and no other place is free";
  EXPECT_EQ(result(leader), RESULT_ELITE_PLACE_TAKEN);
  const int64_t third = war.teamOf(realm, FIRST).at(3)->id;
  ASSERT_TRUE(choose(leader, 3, 0, third));
  // The same request that was refused above: place 3 has been cleared since, so she is put there
  // instead of driving the other out of 5.
  EXPECT_TRUE(choose(leader, 5, leader.id(), 0));
  EXPECT_EQ(placeOf(leader), 3) << "that one is free";
  EXPECT_EQ(placeOf(other), 5);
  EXPECT_FALSE(choose(leader, 5, 0, third)) << "she meant somebody else";
  EXPECT_EQ(placeOf(other), 5);

  ASSERT_TRUE(choose(leader, 3, 0, leader.id()));
  other.session.reset();
  // This time she names the one who is there, so he has to give way, and he learns of it when he
  // is back.
  EXPECT_TRUE(choose(leader, 5, leader.id(), other.id())) << "on purpose";
  EXPECT_EQ(placeOf(leader), 5);
  EXPECT_EQ(placeOf(other), 0);
  other.comeBack();
  pass(3);
  EXPECT_EQ(result(other), RESULT_ELITE_DISPLACED) << "though he was away";
}

TEST_F(SidesOfLegions, ABattleInTheDungeonIsWonForTheLegionForWhichItWasBegun) {
  while (realm.localTime().tm_hour != opFactionPVEConfig::opensAt) now += 3600;
  hazel.send(C2G_FACTION_PVE_CREATE_FIGHT{1});
  changeLegionInBattle();
  EXPECT_FALSE(hazel.last<G2C_FIGHT_RESULT>().param.commonList.itemList.empty());
  // Linden has stayed in FIRST, so the list he gets is that of the legion for which she began.
  linden.send(C2G_FACTION_PVE_DAMAGE_RANK{});
  const auto damages = linden.last<G2C_FACTION_PVE_DAMAGE_RANK>().list;
  EXPECT_TRUE(engine::findBy(damages, &CampDamage::id, hazel.id()));
}

TEST_F(SidesOfLegions, ABattleInTheirWarIsWonForTheLegionForWhichItWasBegun) {
  auto& war = realm.common().part<realm::LegionWars>().home;
  war.live(realm);
  now = war.start + opLegionWar::wait + 1;
  // Two battles, each begun for FIRST and ended in OTHER: the score must be opLegionWar::points
  // after the first and twice that after the second, so going over and back loses nothing.
  for (const int battle : {1, 2}) {
    hazel.send(C2G_FACTION_JOIN{FIRST});
    hazel.send(C2G_FACTIONWAR{false, WAR_ENTER});
    // Forgotten so that the loop below stops at the new battle; the old message would keep it from
    // attacking at all.
    hazel.heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    for (const MapPerson& enemy : hazel.last<G2C_MAP_PEOPLE>().people)
      if (enemy.level && enemy.waits && !hears<G2C_FIGHT_BEGIN>(hazel)) hazel.send(C2G_MAP_MEET{enemy.id});
    changeLegionInBattle();
    const auto scores = war.scoresOf(realm, FIRST);
    const WarScore* own = engine::findBy(scores, &WarScore::id, hazel.id());
    ASSERT_TRUE(own);
    EXPECT_EQ(own->score, battle * opLegionWar::points);
    pass(1);
    EXPECT_EQ(result(hazel), RESULT_OTHER_LEGION) << "the field is not hers any more";
  }
  pass(60);
  const auto isCalled = [](Neighbour& one) {
    const auto calls = one.last<G2C_ACTIVITY_CALLS>().calls;
    return engine::findBy(calls, &ActivityCall::index, calendarRow(opLegionWar::calendar).index)->waits;
  };
  EXPECT_FALSE(isCalled(hazel)) << "she could not fight for the others";
  EXPECT_TRUE(isCalled(linden));
}

TEST_F(SidesOfLegions, AnEliteFightIsWonForTheLegionForWhichItWasBegun) {
  auto& war = realm.common().part<realm::EliteWars>().home;
  war.live(realm);
  now = war.start - 60;
  // Chosen before the start and entered after it; the time for preparing and one second more bring
  // the battle on before she changes legions.
  hazel.send(C2G_ELITE_CHOOSE{false, 5, hazel.id()});
  now = war.start + 1;
  war.live(realm);
  hazel.send(C2G_ELITE_ASK{false, ELITE_ENTER});
  pass(opFacitonEliteWar::prepare + 1);
  changeLegionInBattle();
  EXPECT_EQ(war.teamOf(realm, FIRST).at(5)->record[0], 1);
}

}  // namespace
