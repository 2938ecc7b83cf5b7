// The war of the alliances as the realm fights it.

#include <gtest/gtest.h>

#include "game/net/Fight.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "game/net/Map.h"
#include "realm/fight/Fight.h"
#include "realm/legion/LegionHall.h"
#include "realm/pet/Company.h"
#include "realm/unionWar/UnionWar.h"
#include "tests/game/RealmPlayer.h"

namespace {

using op = opUnionConfig;

// A second visitor in the same realm as the fixture, for tests in which two heroes must meet or
// name one another.
struct Second : Visitor {
  explicit Second(realm::Realm& there) : Visitor(there) {
    playSample("second");
    session->part<realm::Hero>().name = "Second";
  }
};

struct UnionWarTest : testing::Test, Player {
  UnionWarTest() {
    // The lambda reads the field at each call, so a test moves the realm's time just by assigning
    // to now. It has to be in place before live(), which draws the war by that time.
    realm.now = [this] { return now; };
    war().live(realm);
  }
  realm::UnionWar& war() { return realm.common().part<realm::UnionWars>().home; }

  // To so many seconds after the beginning of a stage of the war that comes.
  void goTo(op::Stage stage, int64_t seconds = 1) {
    // Reckons from the start the war has at this moment. After a war is over, live() or a Status
    // must come first, or the time is counted from the old start. At home STAGE_ONE begins at
    // 86400 + 5400, so the default lands on start + 91801.
    now = war().start + UnionWarPlan::of(false).until(stage) + seconds;
    ask(UnionWarAsk::Status);
  }
  // The Status after the request makes the answer show the state as it is then, even if the
  // request was refused. The result refers to seen, which the next ask overwrites, so copy what
  // has to last.
  const G2C_UNION_WAR& ask(UnionWarAsk what, int value = 0, int64_t id = 0) {
    send(C2G_UNION_WAR{false, what, value, id});
    send(C2G_UNION_WAR{false, UnionWarAsk::Status});
    return seen = last<G2C_UNION_WAR>();
  }
  // Reads the last list of people that was sent, so the hero must have entered the map before. The
  // ids are what C2G_MAP_MEET takes.
  std::vector<int64_t> flagsOnMap() {
    std::vector<int64_t> flags;
    for (const MapPerson& person : last<G2C_MAP_PEOPLE>().people)
      if (person.name == "Flag") flags.push_back(person.id);
    return flags;
  }
  void leadTheLegion() { lead(*this); }
  // Strong pets make him the first of his legion once sendPost has run. Without this the hero is
  // no leader and his SetMember has no effect.
  static void lead(Visitor& player) {
    for (PetRecord& pet : player.session->part<realm::Company>().pets) pet.combateForce = 20000;
    realm::sendPost(*player.session);
  }
  // Counts won and lost letters together, because a test cannot know which alliance wins but can
  // know that one letter is due.
  size_t rewards() { return letters(MAIL_UNION_WON).size() + letters(MAIL_UNION_LOST).size(); }
  // Zero when the hero belongs to no legion.
  int legion() { return session->part<realm::Hero>().faction; }
  int64_t self() { return realm::heroId(*session); }

  // Noon UTC in Unix seconds: 20781 whole days and 43200 seconds.
  int64_t now = 1'795'521'600;  // a Tuesday
  G2C_UNION_WAR seen;
};

TEST_F(UnionWarTest, EachStageHasItsHour) {
  // Most cases stand in pairs, the last second of one stage and the first of the next. The war
  // wraps around: before its start and from three days and 9000 seconds on, it is in the same
  // stage.
  const int64_t start = war().start, day = 86400;
  const struct {
    int64_t at;
    op::Stage stage;
  } CASES[] = {{-1, op::STAGE_APPLY_BEGIN},         {0, op::STAGE_APPLY_END},
               {day + 5399, op::STAGE_APPLY_END},   {day + 5400, op::STAGE_ONE},
               {day + 7199, op::STAGE_ONE},         {day + 7200, op::STAGE_TWO_PREPARE},
               {day + 7500, op::STAGE_TWO},         {day + 9000, op::STAGE_TWO_END},
               {3 * day + 8999, op::STAGE_TWO_END}, {3 * day + 9000, op::STAGE_APPLY_BEGIN}};
  for (const auto& [at, stage] : CASES) EXPECT_EQ(UnionWarState::at(false, start, start + at).stage, stage) << at;
  // The war abroad has rounds and no day of waiting before them. After 3900 seconds it is already
  // in STAGE_ONE of round 3, where the war at home would still be in STAGE_APPLY_END.
  const UnionWarState semifinal = UnionWarState::at(true, start, start + 2 * 1800 + 300);
  EXPECT_EQ(semifinal.stage, op::STAGE_ONE);
  EXPECT_EQ(semifinal.round, 3);
}

TEST_F(UnionWarTest, ALegionComesWhoeverIsThere) {
  leadTheLegion();
  // The realm lives through the last minute before the start and nobody applies for the legion,
  // yet it must be in the war afterwards.
  now = war().start - 60;
  realm.beat();
  goTo(op::STAGE_ONE);
  EXPECT_EQ(ask(UnionWarAsk::EnterMap).myUnion.size(), 2u);
  EXPECT_TRUE(last<G2C_UNION_WAR>().inside);
}

TEST_F(UnionWarTest, WhatWasFoughtWhileTheClockWasAheadIsFoughtInItsTime) {
  const int64_t before = now;
  goTo(op::STAGE_TWO_END);
  EXPECT_NE(ask(UnionWarAsk::Status).end, UNION_RUNS);
  // The clock goes back by more than a day, before the war. The result that was reached ahead of
  // time must not stand, so at STAGE_ONE the war has to be running again.
  now = before;
  waitForContests(realm, now);
  goTo(op::STAGE_ONE);
  EXPECT_EQ(ask(UnionWarAsk::Status).end, UNION_RUNS);
}

TEST_F(UnionWarTest, GoesOnWhileTheClockIsLateForAMoment) {
  goTo(op::STAGE_ONE, 300);
  EXPECT_TRUE(ask(UnionWarAsk::EnterMap).inside);
  // The hero has met nobody yet, so these are points that the others of his side have earned in
  // the first 300 seconds.
  const int points = seen.myUnionScore;
  EXPECT_GT(points, 0);
  // 300 seconds into STAGE_ONE less an hour is start + 86400 + 2100, which by the hours alone is
  // still STAGE_APPLY_END. The running war must neither put the hero out nor lose its points for
  // that.
  now -= 3600;
  realm.beat();
  EXPECT_TRUE(ask(UnionWarAsk::Status).inside);
  EXPECT_EQ(seen.myUnionScore, points);
}

// Also when nobody looks before the leader comes back in the middle of the war.
TEST_F(UnionWarTest, ALegionWhoseLeaderIsAwayComesAllTheSame) {
  leadTheLegion();
  realm.beat();
  session.reset();
  // The same time as goTo(STAGE_ONE), but set by hand: goTo would send a Status, and here there is
  // no session and nobody may look at the war before the leader is back.
  now = war().start + UnionWarPlan::of(false).until(op::STAGE_ONE) + 1;
  come();
  send(C2G_LOGIN{"rowan"});
  send(C2G_ENTER_GAME{});
  realm.beat();
  EXPECT_TRUE(war().sideOf(legion()));
}

TEST_F(UnionWarTest, AFlagIsTakenOnceAndNobodyEntersTwiceInARow) {
  goTo(op::STAGE_ONE);
  ask(UnionWarAsk::Lobby);
  ask(UnionWarAsk::EnterMap);
  const int64_t flag = flagsOnMap().front();
  send(C2G_MAP_MEET{flag});
  EXPECT_EQ(ask(UnionWarAsk::Status).myScore, op::flag);
  // The same id again: the score must stay at one flag's worth and not double.
  send(C2G_MAP_MEET{flag});
  EXPECT_EQ(ask(UnionWarAsk::Status).myScore, op::flag);
  EXPECT_FALSE(ask(UnionWarAsk::Leave).inside);
  // Leaving starts a wait. In the same second the way back is closed, and 30 seconds later it is
  // open.
  EXPECT_FALSE(ask(UnionWarAsk::EnterMap).inside);
  now += 30;
  EXPECT_TRUE(ask(UnionWarAsk::EnterMap).inside);
}

TEST_F(UnionWarTest, WhoeverFightsThereStandsThere) {
  goTo(op::STAGE_ONE);
  ask(UnionWarAsk::Lobby);
  EXPECT_TRUE(ask(UnionWarAsk::EnterMap).inside);
  // The list of warriors is longer than what the map shows: its first is there to be met, its last
  // is not. That is why the tests that need a battle take front().
  const std::vector<realm::Person> foes = war().warriors(realm, *war().opponentOf(*war().sideOf(legion())));
  send(C2G_MAP_MEET{foes.back().roleId});
  EXPECT_FALSE(realm::isFighting(*session)) << "nobody sees that one on the map";
  send(C2G_MAP_MEET{foes.front().roleId});
  ASSERT_TRUE(realm::isFighting(*session));
  EXPECT_TRUE(ask(UnionWarAsk::Leave).inside) << "nobody runs from a battle";
}

TEST_F(UnionWarTest, WhatHelpsIsUsedUpAndRests) {
  goTo(op::STAGE_ONE);
  ask(UnionWarAsk::Lobby);
  const int warCry = unionWarItems().front().item;
  realm::Bag& bag = session->part<realm::Bag>();
  bag.put(warCry, 1);
  EXPECT_EQ(ask(UnionWarAsk::UseItem, warCry).buff, 0) << "he is not there yet";
  ask(UnionWarAsk::EnterMap);  // the hero gets another one
  // One was in the bag and entering gave a second, so a count of 1 below means that exactly one
  // was used and the try during the rest cost nothing.
  EXPECT_EQ(ask(UnionWarAsk::UseItem, warCry).buff, 1);
  ask(UnionWarAsk::UseItem, warCry);
  EXPECT_EQ(bag.count(warCry), 1) << "it still rests";
  ask(UnionWarAsk::UseItem, op::revival);
  EXPECT_EQ(bag.count(op::revival), 1) << "he does not rest";

  // Sets the end of the wait directly instead of losing a battle. While it lies in the future a
  // flag gives no points, and the revival lifts it at once, without any change of the clock.
  session->part<realm::Hero>().saveRecord.names()[op::wait] = now + 60;  // somebody has beaten him
  send(C2G_MAP_MEET{flagsOnMap().front()});
  EXPECT_EQ(ask(UnionWarAsk::Status).myScore, 0);
  ask(UnionWarAsk::UseItem, op::revival);
  send(C2G_MAP_MEET{flagsOnMap().front()});
  EXPECT_EQ(ask(UnionWarAsk::Status).myScore, op::flag);
}

TEST_F(UnionWarTest, WhatHelpsRunsToItsOwnEndWhateverElseIsUsed) {
  constexpr int WAR_CRY = 90031, BANDAGE = 90033;
  goTo(op::STAGE_ONE);
  ask(UnionWarAsk::Lobby);
  ask(UnionWarAsk::EnterMap);
  for (const int item : {WAR_CRY, BANDAGE}) session->part<realm::Bag>().put(item, 1);
  const int bandage = ask(UnionWarAsk::UseItem, BANDAGE).buff;
  // Must be copied before the next ask, which overwrites seen with the end of the other item.
  const int64_t end = seen.buffEnd;
  EXPECT_NE(ask(UnionWarAsk::UseItem, WAR_CRY).buff, bandage);
  // Exactly at its end the war cry no longer counts. The bandage, which runs longer, shows again
  // with the end it had from the beginning, so the second item neither replaced nor prolonged it.
  now = seen.buffEnd;
  EXPECT_EQ(ask(UnionWarAsk::Status).buff, bandage);
  EXPECT_EQ(seen.buffEnd, end);
}

TEST_F(UnionWarTest, AbroadEachToolHelpsSoOften) {
  goTo(op::STAGE_TWO_END);
  realm::UnionWars& wars = realm.common().part<realm::UnionWars>();
  // Only set so that the hero's alliance has its place in the war abroad, whoever really won at
  // home.
  wars.home.champion = realm::legions().at(legion()).alliance;
  const auto askAbroad = [this](UnionWarAsk what, int value = 0) { send(C2G_UNION_WAR{true, what, value}); };
  // This look comes first so that the start of the war abroad is settled before the next line
  // reckons from it.
  askAbroad(UnionWarAsk::Status);
  now = wars.abroad.start + UnionWarPlan::of(true).until(op::STAGE_ONE) + 1;
  for (const auto what : {UnionWarAsk::Status, UnionWarAsk::Lobby, UnionWarAsk::EnterMap}) askAbroad(what);
  const UnionWarItemConfig& tool = unionWarItems().front();
  // Makes one try more than is allowed: with a useCount of 3, tries 0 to 2 are granted and try 3
  // is used up. The clock moves on by cdTime each time, so that the rest is never what stops him.
  for (int used = 0; used <= tool.useCount; ++used, now += tool.cdTime) {
    // What an earlier request has left is dropped here, so that the check below speaks of this use
    // alone. A granted use is told the same way, as RESULT_UNION_ITEM. Abroad the tool is named by
    // its index, not by its item as at home.
    refusal();
    askAbroad(UnionWarAsk::UseItem, tool.index);
    EXPECT_EQ(refusal(), used < tool.useCount ? RESULT_UNION_ITEM : RESULT_UNION_USED_UP);
  }
}

TEST_F(UnionWarTest, WhatHelpsOutlastsALostConnectionAndEndsWithTheVisit) {
  const auto enter = [this] {
    ask(UnionWarAsk::Lobby);
    ask(UnionWarAsk::EnterMap);
  };
  goTo(op::STAGE_ONE);
  enter();
  ask(UnionWarAsk::UseItem, unionWarItems().front().item);
  // The connection is lost without a Leave. What he used must still run after he has come back,
  // and only the Leave at the end takes it from him.
  session.reset();
  come();
  playSample("rowan");
  enter();
  EXPECT_EQ(seen.buff, unionWarItems().front().Id);
  EXPECT_GT(seen.buffEnd, now);
  EXPECT_EQ(ask(UnionWarAsk::Leave).buff, 0);
}

TEST_F(UnionWarTest, AChampionWhoIsNotReadyLoses) {
  leadTheLegion();
  goTo(op::STAGE_TWO_PREPARE);
  ask(UnionWarAsk::Status);
  EXPECT_FALSE(findBy(seen.champions, &UnionChampion::pos, 1)) << "the leader chooses";
  ask(UnionWarAsk::SetMember, 1, self());
  // He already has place 1, so this request changes nothing and place 3 stays free until the war
  // fills it itself.
  ask(UnionWarAsk::SetMember, 3, self());
  ASSERT_TRUE(findBy(seen.champions, &UnionChampion::pos, 1));
  EXPECT_FALSE(findBy(seen.champions, &UnionChampion::pos, 3)) << "nobody fights twice";
  // He never sends SetStatus, so he is not ready when the duels begin: he gets nothing and his
  // opponent gets the full points.
  goTo(op::STAGE_TWO_END);
  ask(UnionWarAsk::Status);
  EXPECT_EQ(findBy(seen.champions, &UnionChampion::id, self())->score, 0);
  EXPECT_EQ(findBy(seen.enemies, &UnionChampion::pos, 1)->score, op::champion);
  EXPECT_TRUE(findBy(seen.champions, &UnionChampion::pos, 3)) << "the next best has taken the free place";
}

// However far he has come: on the map, and as a champion, whether he comes to his duel or leaves it to his pets.
TEST_F(UnionWarTest, AHeroMeetsAMatch) {
  constexpr int WEEKS = 16;
  session->part<realm::Hero>().level = 70;
  realm::sendPost(*session);
  for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 13'000;
  // The foe must have more than four fifths of the hero's power: against 1000 he needs at least
  // 801. The message is then forgotten, so that the next call cannot pass on an old battle, and
  // the battle is left so that another can begin.
  const auto expectMatch = [this] {
    const BattleRecord& record = last<G2C_FIGHT_BEGIN>().record;
    EXPECT_GT(record.right.power, record.left.power * 4 / 5);
    heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
  };
  const auto isNamed = [this] {
    goTo(op::STAGE_TWO_PREPARE);
    ask(UnionWarAsk::SetMember, 1, self());
    ask(UnionWarAsk::SetStatus, 1);
  };
  goTo(op::STAGE_ONE);
  ask(UnionWarAsk::Lobby);
  ask(UnionWarAsk::EnterMap);
  send(C2G_MAP_MEET{war().warriors(realm, *war().opponentOf(*war().sideOf(legion()))).front().roleId});
  expectMatch();
  isNamed();
  // Being in the lobby when STAGE_TWO begins is what brings him to his duel in person. In the
  // weeks below he does not go there, and his pets fight for him.
  ask(UnionWarAsk::Lobby);
  goTo(op::STAGE_TWO);
  realm.beat();
  expectMatch();
  int won = 0;
  for (int week = 0; week < WEEKS; ++week) {
    now += realm::WEEK;
    // Moves the war on to the new week before isNamed reckons with its start.
    war().live(realm);
    isNamed();
    goTo(op::STAGE_TWO_END);
    won += findBy(seen.champions, &UnionChampion::id, self())->score > 0;
  }
  // Of 16 duels he has to win between 5 and 15, so the opponents are neither out of reach nor a
  // gift.
  EXPECT_GT(won, WEEKS / 4);
  EXPECT_LT(won, WEEKS);
}

TEST_F(UnionWarTest, TheBestOfALegionIsNamedAndMayStepBack) {
  goTo(op::STAGE_ONE);
  // The score is written into his record directly. It puts him among the best, so he is named at
  // STAGE_TWO_PREPARE without anybody choosing him.
  war().fighter(realm, session->name, legion()).score.score = 500;
  goTo(op::STAGE_TWO_PREPARE);
  ASSERT_TRUE(findBy(seen.champions, &UnionChampion::id, self()));
  ask(UnionWarAsk::SetMember, 2, self());  // he does not lead the legion
  EXPECT_EQ(seen.champions.size(), size_t(op::places));
  ask(UnionWarAsk::LeaveSuper);
  EXPECT_FALSE(findBy(seen.champions, &UnionChampion::id, self()));
  EXPECT_EQ(seen.champions.size(), size_t(op::places)) << "the next best has his place";
  // Whoever has stepped back must not be named again when the places are settled for the duels.
  goTo(op::STAGE_TWO);
  EXPECT_FALSE(findBy(seen.champions, &UnionChampion::id, self()));
}

TEST_F(UnionWarTest, WhoeverHasGoneHomeIsNamedNoChampion) {
  goTo(op::STAGE_ONE);
  war().fighter(realm, session->name, legion()).score.score = 500;
  const auto ally = legion();
  // Takes him out of the realm while the session object lives on, so self() still works. Time is
  // then set by hand, as goTo would send through that session.
  realm.players.erase(session.get());
  now = war().start + UnionWarPlan::of(false).until(op::STAGE_TWO_PREPARE) + 1;
  war().live(realm);
  realm::UnionSide& side = *war().sideOf(ally);
  war().nameChampions(realm, side, false);
  EXPECT_EQ(side.champions.size(), size_t(op::places));
  EXPECT_FALSE(findBy(side.champions, &UnionChampion::id, self()));
}

TEST_F(UnionWarTest, WhoIsNamedByHisLeaderHearsOfIt) {
  Second other(realm);
  realm::sendPost(*other.session);
  // The other is away but his id is known, so the leader can try to name him.
  realm.players.erase(other.session.get());
  const int64_t friendly = realm::heroId(*other.session);
  leadTheLegion();
  goTo(op::STAGE_TWO_PREPARE);
  send(C2G_FACTION_INFO{});
  ask(UnionWarAsk::SetMember, 1, friendly);
  EXPECT_FALSE(findBy(seen.champions, &UnionChampion::id, friendly)) << "he is not here";
  realm.players.insert(other.session.get());
  send(C2G_FACTION_INFO{});
  ask(UnionWarAsk::SetMember, 1, friendly);
  ASSERT_TRUE(findBy(seen.champions, &UnionChampion::id, friendly));
  // The other has asked nothing about the war in this test, so a message he holds was sent to him
  // because he was named.
  seen = other.last<G2C_UNION_WAR>();
  EXPECT_TRUE(findBy(seen.champions, &UnionChampion::id, friendly));
}

TEST_F(UnionWarTest, AChampionStaysWithHisAlliance) {
  goTo(op::STAGE_ONE);
  war().fighter(realm, session->name, legion()).score.score = 500;
  goTo(op::STAGE_TWO_PREPARE);
  ASSERT_TRUE(findBy(seen.champions, &UnionChampion::id, self()));
  // Kept because legion() gives the new legion once he has joined the opponents. His place stays
  // with the old alliance and goes to somebody else.
  const int before = legion();
  send(C2G_FACTION_JOIN{war().opponentOf(*war().sideOf(before))->legions.front()});
  goTo(op::STAGE_TWO_END);
  EXPECT_FALSE(findBy(war().sideOf(before)->champions, &UnionChampion::id, self()));
}

TEST_F(UnionWarTest, WithinThreeWeeksEachMeetsTheThreeWhoAreLikeHim) {
  // The opponents of each alliance. Its legions all add the same one, which the set keeps once, so
  // a size of 3 after three wars means that no opponent came twice. A 0 would be a war without an
  // opponent.
  std::map<int, std::set<int>> met;
  for (int week = 0; week < 3; ++week) {
    goTo(op::STAGE_ONE);
    for (const auto& [id, each] : realm::legions())
      if (const realm::UnionSide* side = war().sideOf(id)) met[side->alliance].insert(side->opponent);
    goTo(op::STAGE_TWO_END);
    EXPECT_FALSE(realm::alliances().at(war().champion).front()->server);
    // From a day and 9001 seconds after the start this leads to five days and 9001 seconds, past
    // the end of the war, so that the Status finds the next one.
    now += 4 * 86400;
    ask(UnionWarAsk::Status);
  }
  for (const auto& [alliance, others] : met) {
    EXPECT_EQ(others.size(), 3u) << alliance;
    EXPECT_FALSE(others.contains(0)) << alliance << " comes in vain";
  }
}

TEST_F(UnionWarTest, WhoeverLeavesHisLegionDuringABattleHasFoughtForIt) {
  goTo(op::STAGE_ONE);
  ask(UnionWarAsk::Lobby);
  ask(UnionWarAsk::EnterMap);
  send(C2G_MAP_MEET{war().warriors(realm, *war().opponentOf(*war().sideOf(legion()))).front().roleId});
  ASSERT_TRUE(realm::isFighting(*session));
  // Joining no legion means leaving his own. The battle began before that and is finished after
  // it, and it must still earn him the letter.
  send(C2G_FACTION_JOIN{});
  ASSERT_FALSE(legion());
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  goTo(op::STAGE_TWO_END);
  EXPECT_EQ(rewards(), 1u);
}

TEST_F(UnionWarTest, WhoeverHasFoughtGetsOneLetter) {
  goTo(op::STAGE_ONE);
  Second other(realm);
  for (PetRecord& pet : other.session->part<realm::Company>().pets) pet.combateForce = 1'000'000;
  other.send(C2G_FACTION_JOIN{war().opponentOf(*war().sideOf(legion()))->legions.front()});
  // The stronger one goes first, so that he already stands on the map when the hero comes. The
  // list's type is written out because the two pointers have different types.
  for (Visitor* each : std::initializer_list<Visitor*>{&other, this})
    for (const UnionWarAsk way : {UnionWarAsk::Lobby, UnionWarAsk::EnterMap}) each->send(C2G_UNION_WAR{false, way});
  send(C2G_MAP_MEET{realm::heroId(*other.session)});
  send(C2G_FIGHT_FAST_END{});
  ASSERT_FALSE(last<G2C_FIGHT_RESULT>().won) << "he only loses";
  send(C2G_FIGHT_LEAVE{});
  goTo(op::STAGE_TWO_END);
  EXPECT_EQ(rewards(), 1u);
  now += 7 * 86400;  // a war without him
  ask(UnionWarAsk::Status);
  EXPECT_EQ(rewards(), 1u);
}

// Each day others live here, and those who are there are stronger.
TEST_F(UnionWarTest, WhatARoundHasEndedWithStays) {
  // Gathers the points of both sides by name, with the totals, so that one comparison of maps
  // covers every entry that was told.
  const auto scores = [this] {
    std::map<std::string, int> earned;
    for (const int side : {1, 2}) {
      send(C2G_UNION_WAR{false, UnionWarAsk::Scores, side});
      const auto& told = last<G2C_UNION_WAR_SCORES>();
      earned["all"] = told.myTotalScore;
      earned["the others"] = told.enemyTotalScore;
      for (const WarScore& each : told.list) earned[each.name] = each.score;
    }
    return earned;
  };
  goTo(op::STAGE_TWO_END);
  realm.beat();
  const auto then = scores();
  EXPECT_GT(then.at("all"), 0);
  // One day later is two days and 9001 seconds after the start, still within STAGE_TWO_END. The
  // same war is looked at, and its points may not be worked out anew from those who live here
  // then.
  now += 86400;
  realm.beat();
  EXPECT_EQ(scores(), then);
}

// Or the same alliance would win whenever a hero comes, for his points would decide.
TEST_F(UnionWarTest, EachLegionHasItsDaysButNotInAWarThatWasDrawnBefore) {
  constexpr int WEEKS = 12;
  std::vector<double> days;  // how much better its fighters have done than by their own form
  // The points of the legion's fighters divided by what their own form would bring in the 1800
  // seconds of STAGE_ONE. 900 points where 750 are usual give 1.2, and 1 is a day like any other.
  // Ask after STAGE_ONE, when the points are complete.
  const auto dayOf = [this](int legion) {
    int64_t earned = 0, usual = 0;
    const realm::UnionSide& side = *war().sideOf(legion);
    for (const realm::Person& person : war().warriors(realm, side))
      if (person.faction == legion) usual += realm::victoriesOf(person, war().start / 3600, 1800) * op::victory;
    for (const WarScore& score : war().scoresOf(realm, side, legion)) earned += score.score;
    return double(earned) / double(usual);
  };
  for (int week = 0; week < WEEKS; ++week) {
    goTo(op::STAGE_TWO_PREPARE);
    days.push_back(dayOf(legion()));
    now += 4 * 86400;
    ask(UnionWarAsk::Status);
  }
  EXPECT_LT(std::ranges::min(days), 0.8);
  EXPECT_GT(std::ranges::max(days), 1.2);

  goTo(op::STAGE_ONE);
  // Makes a war as it would be read from a record that lacks this name. It is swapped in while
  // STAGE_ONE runs, and the points must then be exactly what the fighters' own form gives.
  engine::Value drawn = toValue(war());
  drawn.names().erase("legionsHaveForm");
  realm::UnionWar earlier;
  fromValue(drawn, earlier);
  war() = earlier;
  goTo(op::STAGE_TWO_PREPARE);
  EXPECT_EQ(dayOf(legion()), 1);
}

TEST_F(UnionWarTest, WhoeverHasHelpedInOneRoundHasHisPartInWhatHisAllianceWins) {
  realm::UnionWars& wars = realm.common().part<realm::UnionWars>();
  const auto lookAbroad = [&](int64_t time) {
    now = time;
    send(C2G_UNION_WAR{true, UnionWarAsk::Status});
  };
  goTo(op::STAGE_TWO_END);
  wars.home.champion = realm::legions().at(legion()).alliance;
  lookAbroad(now);
  // Kept as a copy, because the later looks reach far beyond this war and its start may have moved
  // by then.
  const int64_t start = wars.abroad.start, round = UnionWarPlan::of(true).round();
  ASSERT_GT(start, now);
  lookAbroad(start + 1);
  wars.abroad.fighter(realm, session->name, legion()).score.score = 1'000'000;  // nobody beats them while he is there
  // One look in each of the following rounds. The hero earns nothing more in them; his part rests
  // on the first round alone.
  for (int i = 1; i <= 3; ++i) lookAbroad(start + i * round + 1);
  // Looks once after four rounds and once 400 rounds later, by which time the letter must have
  // come and not come again. Either kind counts, whether his alliance fell out or won.
  for (int i = 0; i < 2; ++i) lookAbroad(start + (4 + i * 400) * round);
  EXPECT_EQ(letters(MAIL_UNION_OUT).size() + letters(MAIL_UNION_CHAMPION).size(), 1u);
}

}  // namespace
