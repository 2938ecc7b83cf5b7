// The realm itself is cut off, and begins again with what it had written last.

#include <gtest/gtest.h>

#include <filesystem>

#include "Results.h"
#include "engine/files/Files.h"
#include "game/net/Arena.h"
#include "game/net/Campaign.h"
#include "game/net/ChaosWorld.h"
#include "game/net/Fight.h"
#include "game/net/Ladder.h"
#include "game/net/PetEvent.h"
#include "realm/chaosWorld/ChaosHero.h"
#include "rules/Ladder.h"
#include "tests/TestFolder.h"
#include "tests/game/Neighbours.h"

namespace {

// Stages a power cut without ending the first realm: what it would have on disk is written out and
// opened by a second one. Hazel's own session goes on untouched, so a test can cut the power
// several times and compare both realms.
struct PowerCut : TeamOfNeighbours {
  // What Hazel finds when the realm runs again.
  template <class Look>
  auto afterIt(int64_t seconds, Look look) {
    // Each call overwrites the same file with the state of this moment, battles that are still
    // being fought included.
    const std::string file = folder.path + "realm.json";
    engine::writeFile(file, engine::writeJson(realm.written()));
    realm::Realm next(file);
    // The second realm's clock has to be set before Hazel comes in, because what she is told on
    // coming in is reckoned by it. It runs ahead of the first by the seconds that the cut lasted.
    next.now = [this, seconds] { return now + seconds; };
    Neighbour again(next, hazel.account, "Hazel");
    // Both the realm and the neighbour end with this call, so look must return a plain value and
    // nothing that points into them.
    return look(again);
  }
  TestFolder folder;
};

// Each row begins one kind of battle and tells how to read what it costs. The reader is a plain
// function pointer and so can capture nothing: the same one has to serve Hazel here and Hazel in
// the second realm.
TEST_F(PowerCut, InTheMiddleOfABattleCostsNothing) {
  const struct {
    const char* name;
    std::function<void()> begin;
    int64_t (*left)(Neighbour&);
  } BATTLES[] = {
      {"campaign", [this] { hazel.send(C2G_FIGHT_ENTER_CAMPAIGN{1001}); },
       [](Neighbour& one) { return one.bag().money(STAMINA); }},
      {"arena",
       [this] {
         const ArenaPlayer enemy = hazel.last<G2C_FIGHT_CHAMPION_INFO>().enemyList.back();
         hazel.send(C2G_FIGHT_CHAMPION_BATTLE{enemy.rank, enemy.name, enemy.id});
       },
       [](Neighbour& one) {
         // The count is asked for anew before it is read, since the last message heard may be
         // older than the battle.
         one.send(C2G_FIGHT_CHAMPION_INFO{});
         return int64_t(one.last<G2C_FIGHT_CHAMPION_INFO>().fights.times);
       }},
      {"recruiting", [this] { hazel.send(C2G_PET_RECRUIT_CHALLENGE{}); },
       [](Neighbour& one) {
         one.send(C2G_ENTER_PET_RECRUIT_HOOP{});
         return int64_t(one.last<G2C_PET_ENTER_HOOP>().freeBattleCount);
       }},
      {"ladder",
       [this] {
         hazel.send(C2G_LEAGUE_SET_READY{});
         pass(10);
         hazel.send(C2G_LEAGUE_START_BATTLE{});
       },
       [](Neighbour& one) {
         one.send(C2G_LEAGUE_UPDATE_COUNT{});
         return int64_t(one.last<G2C_LEAGUE_COUNT>().count);
       }},
  };
  for (const auto& [name, begin, left] : BATTLES) {
    const int64_t before = left(hazel);
    // Forgets the beginning of the battle in the row before, so that the check below can be met by
    // this one alone.
    hazel.heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    begin();
    ASSERT_TRUE(hears<G2C_FIGHT_BEGIN>(hazel)) << name;
    const int64_t after = left(hazel);
    EXPECT_LT(after, before) << name;
    // The price is gone in the running realm, but a file written in mid-battle gives it back. If a
    // count falls from 5 to 4, Hazel reads 4 here and 5 after the cut.
    EXPECT_EQ(afterIt(20, left), before) << name;
    hazel.send(C2G_ENTER_GAME{});  // whoever plays already comes in no second time, and gets nothing back
    EXPECT_EQ(left(hazel), after) << name;
    hazel.comeBack();  // a lost connection is no power cut: the battle was fought
    EXPECT_EQ(left(hazel), after) << name;
    // Once the connection was lost the battle counts as fought, so the same cut that gave the
    // price back a moment ago now gives back nothing.
    EXPECT_EQ(afterIt(20, left), after) << name;
  }
}

TEST_F(PowerCut, GivesAChallengeThatWasBoughtBackForTheNextDay) {
  const auto left = [](Neighbour& one) {
    one.send(C2G_LEAGUE_UPDATE_COUNT{});
    return one.last<G2C_LEAGUE_COUNT>().count;
  };
  const auto begin = [this] {
    hazel.send(C2G_LEAGUE_SET_READY{});
    pass(10);
    hazel.send(C2G_LEAGUE_START_BATTLE{});
  };
  hazel.session->part<realm::Hero>().VIP_level = opLadder::buysFromVip;
  // Just enough for one purchase, which makes aDay + 1 challenges for this day.
  setMoney(hazel.bag(), DIAMONDS, opLadder::price);
  left(hazel);
  hazel.send(C2G_LEAGUE_BUY_COUNT{});
  // Fights as many as a day gives, each to its end, so that just the bought one is left for the
  // cut.
  for (int i = 0; i < opLadder::aDay; ++i) {
    begin();
    hazel.send(C2G_FIGHT_FAST_END{});
    hazel.send(C2G_FIGHT_LEAVE{});
  }
  ASSERT_EQ(left(hazel), 1);
  begin();
  ASSERT_EQ(left(hazel), 0);
  // The new day brings its own aDay, and the one given back comes on top of them. A refund that
  // the daily renewal swallowed would leave aDay.
  EXPECT_EQ(afterIt(realm::DAY, left), opLadder::aDay + 1);
}

TEST_F(PowerCut, StopsTheClockOfTheWorldOfChaos) {
  constexpr int64_t MINUTE = 60, HOUR = 60 * MINUTE;
  hazel.session->part<realm::Hero>().level = 40;
  hazel.send(C2G_ROBBER_ENTER{50014, ROBBER_MATERIAL, 1});
  const int64_t end = hazel.last<G2C_ROBBER_UPDATE_MSG>().Time;
  pass(2 * MINUTE);
  // The end of the hour moves on by the eight hours that the realm was off. It may gain up to a
  // minute, but must not fall short.
  const int64_t until = afterIt(8 * HOUR, [](Neighbour& again) { return again.last<G2C_ROBBER_UPDATE_MSG>().Time; });
  EXPECT_GE(until, end + 8 * HOUR);
  EXPECT_LE(until, end + 8 * HOUR + MINUTE);

  // The realm's sleep stops that clock, too, without giving anything back again and again.
  realm::ChaosHero& hero = hazel.session->part<realm::ChaosHero>();
  hero.potionUntil = now + 20 * MINUTE;
  hero.give("lieshazhe", 3 * MINUTE, now);
  // Five times the clock leaps eight hours between two beats. Each leap has to push all the ends
  // on by as much, or the hour would be long over after forty hours.
  for (int night = 0; night < 5; ++night) {
    now += 8 * HOUR;
    realm.beat();
  }
  const auto state = hazel.last<G2C_ROBBER_UPDATE_MSG>();
  // Two of the sixty minutes were played before the nights, so 58 are left. The potion and the
  // second buff were given after that and keep their full 20 and 3 minutes.
  EXPECT_NEAR(double(state.Time - now), 58 * MINUTE, 2);
  EXPECT_NEAR(double(state.doubleEnd - now), 20 * MINUTE, 2);
  ASSERT_EQ(state.buffs.size(), 2u);
  EXPECT_NEAR(double(state.buffs[0].end - now), 58 * MINUTE, 2) << "of a first visit";
  EXPECT_NEAR(double(state.buffs[1].end - now), 3 * MINUTE, 2);
}

TEST_F(PowerCut, NorDoClosedGamesMakeAnHourOfTheWorldOfChaosLonger) {
  constexpr int64_t MINUTE = 60, HOUR = 60 * MINUTE, SHORT = 50;
  const std::string file = folder.path + "realm.json";
  hazel.session->part<realm::Hero>().level = 40;
  hazel.send(C2G_ROBBER_ENTER{50014, ROBBER_MATERIAL, 1});
  hazel.session->end();
  engine::writeFile(file, engine::writeJson(realm.written()));
  int64_t left = 0;
  // Each realm ends with the round of the loop, and what it saves then is what the next evening
  // reads. Time that was not saved would come back every evening.
  for (int evening = 0; evening < 30; ++evening) {
    now += 8 * HOUR;
    realm::Realm next(file);
    next.now = [this] { return now; };
    Neighbour again(next, hazel.account, "Hazel");
    for (int second = 0; second < SHORT; ++second, ++now) next.beat();
    left = again.last<G2C_ROBBER_UPDATE_MSG>().Time - now;
  }
  // Thirty evenings of 50 seconds use up 1500 of the 3600 seconds, so 2100 are left, give or take
  // a second for each evening.
  EXPECT_NEAR(double(left), double(HOUR - 30 * SHORT), 30);
}

// Some computers believe in an old year until they have asked the network.
TEST_F(PowerCut, CostsNothingOfThatHourThoughTheClockIsWrongAtFirst) {
  constexpr int64_t HOUR = 3600;
  const std::string file = folder.path + "realm.json";
  hazel.session->part<realm::Hero>().level = 40;
  hazel.send(C2G_ROBBER_ENTER{50014, ROBBER_MATERIAL, 1});
  hazel.session->end();
  engine::writeFile(file, engine::writeJson(realm.written()));
  // One second before the earliest time that a realm believes. The clock below reads this variable
  // by reference, so that it can be put right while the realm runs.
  int64_t time = realm::Realm::earliest - 1;
  realm::Realm next(file);
  next.now = [&time] { return time; };
  Neighbour again(next, hazel.account, "Hazel");
  next.beat();
  time = now + 8 * HOUR;
  next.beat();
  // Hazel had entered just before the file was written, so the whole hour must be left although
  // the clock has leapt over years between two beats.
  EXPECT_NEAR(double(again.last<G2C_ROBBER_UPDATE_MSG>().Time - time), HOUR, 2);
}

// Somebody who finds his game slow to start ends it, and starts it again.
TEST_F(PowerCut, LosesNoHeroWhileADamagedFileGivesWayToItsEarlierCopy) {
  constexpr int LEVEL = 7;
  const std::string file = folder.path + "realm.json", inTheWay = file + ".new";
  hazel.session->part<realm::Hero>().level = LEVEL;
  const std::string heroes = engine::writeJson(realm.written());
  // Opens the file as a start of the game would and looks without letting anybody in, so that the
  // check itself changes no account.
  const auto expect = [&](int loss, int level, const std::string& when) {
    const realm::Realm next(file);
    EXPECT_EQ(next.loss, loss) << when;
    EXPECT_EQ(next.written()[hazel.account]["hero"]["level"].whole(), level) << when;
  };
  // The realm lives to the end of this one statement, so the higher level is saved, or fails to be
  // saved, before the next line runs.
  const auto rise = [&] { ++realm::Realm(file).account(hazel.account).part<realm::Hero>().level; };
  // The damage ranges from an empty file over JSON of the wrong shape to none at all; the last
  // entry is a sign for a file that is not there, not its text.
  for (const char* damaged : {"", "5", R"({"hazel@home": {"he)", "{}", "[]", "no file"}) {
    const std::string with = std::string(" with ") + damaged;
    const bool isThere = with != " with no file";
    std::filesystem::remove(file);
    if (isThere) engine::writeFile(file, damaged);
    engine::writeFile(file + ".earlier", heroes);
    // Two starts in a row show that a mere look does not use up the earlier copy or the warning.
    for (int start = 0; start < 2; ++start) expect(RESULT_EARLIER_ACCOUNTS, LEVEL, "nobody has come yet" + with);
    // A folder with something in it stands where the new file would be written, so saving fails
    // and the earlier copy must still hold the hero at level 7.
    std::filesystem::create_directories(inTheWay + "/for good");
    rise();
    expect(RESULT_EARLIER_ACCOUNTS, LEVEL, "cut off while it saves" + with);
    std::filesystem::remove_all(inTheWay);
    rise();
    // Now the save goes through: level 8 is read without any loss, and the damaged text lies
    // beside it under another name.
    expect(0, LEVEL + 1, "saved" + with);
    if (isThere) EXPECT_EQ(engine::readFile(file + ".damaged"), damaged);
    std::filesystem::remove(file);
    // Saving over a damaged file must not have replaced the earlier copy by that damage, so level
    // 7 is found there once more.
    expect(RESULT_EARLIER_ACCOUNTS, LEVEL, "damaged once more" + with);
  }
}

// Its player reads that, and sees to the files before he begins anew.
TEST_F(PowerCut, LeavesDamagedFilesAsTheyAreWhileSomebodyOnlyLooksAtTheLogin) {
  const std::string file = folder.path + "realm.json", damaged = R"({"hazel@home": {"he)";
  for (const char* each : {"", ".earlier"}) engine::writeFile(file + each, damaged);
  // Each round is a new start of the realm. Its end must write nothing either, or the next round
  // would find a healthy, empty file instead of the damaged one.
  for (const int64_t time : {now, now, int64_t(0)}) {  // its clock may have forgotten the year
    realm::Realm next(file);
    next.now = [time] { return time; };
    Visitor visitor(next);
    visitor.send(C2G_LOGIN{hazel.account});
    EXPECT_EQ(visitor.refusal(), RESULT_DAMAGED_ACCOUNTS);
  }
  for (const char* each : {"", ".earlier"}) EXPECT_EQ(engine::readFile(file + each), damaged);
}

TEST_F(PowerCut, FindsNothingLostWhereNobodyHasPlayedYet) {
  const std::string file = folder.path + "realm.json";
  {
    const realm::Realm unused(file);
  }
  // A realm that held no account writes no file when it ends, so the next start has nothing to
  // take for damage.
  EXPECT_FALSE(std::filesystem::exists(file));
  engine::writeFile(file, "[]");  // as earlier versions left it
  // The same empty list counts as damage where an earlier copy lies beside it; alone it means that
  // nobody has played.
  EXPECT_EQ(realm::Realm(file).loss, 0);
}

// Whoever closes the game while his hero fights on closes his own realm with it.
TEST_F(PowerCut, AHeroFightsOnInTheWorldOfChaosThough) {
  hazel.session->part<realm::Hero>().level = 40;
  hazel.send(C2G_ROBBER_ENTER{50014, ROBBER_MATERIAL, 1});
  // Marks the hero as away from now on, which lets him fight while Hazel is gone.
  hazel.session->part<realm::ChaosHero>().awaySince = now;
  setMoney(hazel.bag(), STAMINA, 100);
  const int kills = afterIt(1800, [](Neighbour& again) { return again.session->part<realm::ChaosHero>().kills; });
  // Half an hour must be enough to spend all the stamina: 100 divided by the price of a fight,
  // rounded down, is the least number of kills.
  EXPECT_GE(kills, 100 / configRobber::power);
}

}  // namespace
