/*
 * Checks the weekly war of the two camps, from the calendar and the counting of points to entry,
 * matches, inspiration, pay and the colour of a price on the screen. Most tests play one hero by
 * messages on a clock of their own that starts five minutes into a war. They move the clock, let
 * the realm beat and read the last answer heard. A hero has to enter before he can wait for an
 * opponent, and a match has to begin before fight() can end it.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "engine/files/DataFolder.h"
#include "game/net/CampWar.h"
#include "game/net/Fight.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "realm/campWar/Camps.h"
#include "realm/lineup/Lineups.h"
#include "realm/people/People.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int MINUTE = 60, HOUR = 3600, DAY = 86400;

TEST(CampWarCalendar, TellsHowLongItIsUntilTheNextWar) {
  const auto rows = rowsBy(&CalendarRow::key, tableRows<CalendarRow>("Activity/calendar.csv"));
  constexpr int SUNDAY = 0, THURSDAY = 4, FRIDAY = 5, SATURDAY = 6;
  // The last number is the seconds until the next start, and 0 while the war is on, from Friday
  // 20:00:00 to 20:29:59. At 20:30:00 it jumps to a week less half an hour, 604800 - 1800 =
  // 603000.
  const struct {
    int day, hour, minute, second, left;
  } CASES[] = {
      {FRIDAY, 19, 59, 30, 30},
      {FRIDAY, 20, 0, 0, 0},
      {FRIDAY, 20, 29, 59, 0},
      {FRIDAY, 20, 30, 0, 7 * DAY - 30 * MINUTE},
      {SATURDAY, 10, 0, 0, 6 * DAY + 10 * HOUR},
      {SUNDAY, 20, 0, 0, 5 * DAY},
      {THURSDAY, 20, 0, 1, DAY - 1},
  };
  for (const auto& [day, hour, minute, second, left] : CASES) {
    // Only the weekday and the time of day are filled in, so until() has to do without a date.
    std::tm now{};
    now.tm_wday = day;
    now.tm_hour = hour;
    now.tm_min = minute;
    now.tm_sec = second;
    EXPECT_EQ(rows.at(CAMP_WAR).until(now), left) << day << " " << hour << ":" << minute << ":" << second;
  }
}

TEST(Camps, AStreakAndItsEndAreWorthPoints) {
  realm::Camps camps;
  camps.join({.id = 1, .name = "One", .side = NVWANG});
  camps.join({.id = 2, .name = "Two", .side = MONV});
  realm::Camps::Fighter &one = *camps.find(1), &two = *camps.find(2);
  // The first win brings 10 and the second, on a streak of one, 12. Then the loser strikes back
  // and gets 14 for ending a streak of two, which the record keeps as zhongjiels.
  EXPECT_EQ(camps.fight(one, two), 10);
  EXPECT_EQ(camps.fight(one, two), 12);
  EXPECT_EQ(camps.fight(two, one), 14);
  EXPECT_EQ(camps.records.back().zhongjiels, 2);
  EXPECT_EQ(one.winCount, 0);
  EXPECT_EQ(one.maxKill, 2);
  // The current streak of One is gone by now, so the best one has to come from maxKill, where One
  // has 2 and Two has 1.
  EXPECT_EQ(camps.bestStreak().name, "One");
  // A camp also gets CAMP_DEFEAT when its fighter loses, here for the third fight.
  EXPECT_EQ(camps.camp(NVWANG).point, 10 + 12 + realm::CAMP_DEFEAT);
}

struct CampWarTest : testing::Test, Player {
  CampWarTest() {
    realm.now = [this] { return now; };
    // The realm's clock has to be set before this line, as the way to the next war is reckoned
    // from it. Five minutes in, the war has 25 minutes left.
    now += calendarRow(CAMP_WAR).until(realm.localTime()) + 5 * MINUTE;
  }
  void enter() {
    // Forgetting what was heard makes isIn() speak of this attempt and not of an earlier one.
    heard.clear();
    send(C2G_ZHENXING_ENTER{});
  }
  bool isIn() { return heard.contains(messageIdOf<G2C_ZHENXING_ENTER>); }
  G2C_ZHENXING_UPDATE war() {
    send(C2G_ZHENXING_UPDATE{});
    return last<G2C_ZHENXING_UPDATE>();
  }
  // Waits for a match, where 0 means ready and 1 would withdraw. The clock moves on by 20 seconds
  // even if the match begins at once, so tests close to the end of the war must reckon with that.
  bool meetsSomebody() {
    heard.erase(messageIdOf<G2C_FIGHT_BEGIN>);
    send(C2G_ZHENXING_READY{0});
    for (int second = 0; second < 20; ++second) {
      ++now;
      realm.beat();
    }
    return heard.contains(messageIdOf<G2C_FIGHT_BEGIN>);
  }
  // Needs a battle that has begun. It is cut short and left, so that the hero is free for the next
  // match.
  FieldPk::CampGain fight() {
    send(C2G_FIGHT_FAST_END{});
    send(C2G_FIGHT_LEAVE{});
    return last<G2C_FIGHT_RESULT>().param.pk.ownCamp;
  }
  int purse() {
    send(C2G_ZHENXING_UPDATE_POINT{});
    return last<G2C_ZHENXING_UPDATE_POINT>().point;
  }
  realm::Hero& hero() { return session->part<realm::Hero>(); }
  realm::Bag& bag() { return session->part<realm::Bag>(); }
  // Counts in the last list of mails heard and does not ask for a new one.
  int letters(MailTitle title) {
    return int(std::ranges::count(last<G2C_EMAIL_LIST>().mails, int(title), &MailRecord::title));
  }
  int64_t now = 100 * DAY;
};

TEST_F(CampWarTest, TakesHeroesInItsTimeFromALevelOn) {
  hero().level = opCampWarConfig::levelLimit - 1;
  enter();
  EXPECT_EQ(refusal(), RESULT_CAMP_LEVEL);
  hero().level = opCampWarConfig::levelLimit;
  // An hour later it is 21:05, long after the end. Adding 7 * DAY - HOUR below leads to 20:05 a
  // week later, when the next war is on.
  now += HOUR;
  enter();
  EXPECT_EQ(refusal(), RESULT_CAMP_CLOSED);
  EXPECT_FALSE(isIn());
  now += 7 * DAY - HOUR;
  enter();
  EXPECT_TRUE(isIn());
  EXPECT_TRUE(isCamp(war().myInfo.mySide));
}

TEST_F(CampWarTest, AFightBringsPointsToTheHeroAndHisCamp) {
  enter();
  // The camp's points are noted before the match, because the hero's gain is added to what his
  // camp already has.
  const int before = war().myInfo.mySide == NVWANG ? war().nwInfo.point : war().mvInfo.point;
  ASSERT_TRUE(meetsSomebody());
  const int gained = fight().points;
  EXPECT_GT(gained, 0);
  EXPECT_EQ(war().myInfo.point, gained);
  EXPECT_EQ(war().myInfo.ready, 0);
  EXPECT_EQ(purse(), gained);
  // Others of his camp may win points in the same seconds, so the camp has gained at least what he
  // has.
  EXPECT_GE(war().myInfo.mySide == NVWANG ? war().nwInfo.point : war().mvInfo.point, before + gained);
  const auto news = last<G2C_ZHENXING_RECORD>().records;
  EXPECT_TRUE(std::ranges::any_of(news, [this](const CampWarRecord& record) {
    return record.winName == hero().name || record.lostName == hero().name;
  }));
}

TEST_F(CampWarTest, WhoeverWithdrawsLosesHisStreakAndIsLeftAlone) {
  enter();
  // A reference, so the tests below both set the streak and see what the realm does to it.
  int32_t& streak = realm.common().part<realm::Camps>().find(realm::heroId(*session))->winCount;
  streak = 3;
  send(C2G_ZHENXING_READY{1});
  EXPECT_EQ(streak, 3) << "he has not waited for anybody";
  send(C2G_ZHENXING_READY{0});
  // Now he was waiting, so withdrawing costs him the streak. Leaving the war while he waits does
  // the same below.
  send(C2G_ZHENXING_READY{1});
  EXPECT_EQ(streak, 0);
  streak = 3;
  send(C2G_ZHENXING_READY{0});
  send(C2G_ZHENXING_LEAVE{});
  EXPECT_EQ(streak, 0);
  now += MINUTE;
  realm.beat();
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_FIGHT_BEGIN>));
}

TEST_F(CampWarTest, NobodyIsTooWeakForAHeroWhoHasGrown) {
  for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = 30'000;
  enter();
  ASSERT_TRUE(meetsSomebody());
  const BattleRecord begun = last<G2C_FIGHT_BEGIN>().record;
  // The opponent has to have more than a third of the hero's power, though the pets were made far
  // stronger than usual.
  EXPECT_GT(begun.right.power, begun.left.power / 3);
}

TEST_F(CampWarTest, BarredPetsDoNotFight) {
  enter();
  ASSERT_FALSE(war().blackPetList.empty());
  // The lineup holds one barred pet and five empty places, so nobody is left who could fight.
  session->part<realm::Lineups>().of(BattleQueueType::Champion).pets = {war().blackPetList.front(), 0, 0, 0, 0, 0};
  realm.beat();  // tells him that the war is on
  EXPECT_FALSE(meetsSomebody());
  EXPECT_EQ(refusal(), RESULT_NO_LINEUP);

  // Nor do those pets count for how strong the opponents are.
  constexpr int FOX = 101;
  auto& pets = session->part<realm::Company>().pets;
  pets.push_back(*session->part<realm::Company>().find(FOX));
  // The copy keeps the strength of the fox and takes the number of a barred pet, so it would add
  // to the power if it counted.
  pets.back().entry = war().blackPetList.front();
  const auto power = [&](std::vector<int32_t> lineup) {
    session->part<realm::Lineups>().of(BattleQueueType::Champion).pets = std::move(lineup);
    EXPECT_TRUE(meetsSomebody());
    const int32_t told = last<G2C_FIGHT_BEGIN>().record.left.power;
    fight();
    return told;
  };
  EXPECT_EQ(power({FOX, pets.back().entry, 0, 0, 0, 0}), power({FOX, 0, 0, 0, 0, 0}));
}

TEST_F(CampWarTest, ArenaAndLadderKeepTheirLineupWhoeverFillsThePlacesThere) {
  const auto lineup = [this] { return session->part<realm::Lineups>().of(BattleQueueType::Champion).pets; };
  // There are two ways out of the war, leaving it and losing the connection. In the second the old
  // lineup has to be back once the hero has entered the game again.
  for (const bool isCutOff : {false, true}) {
    enter();
    const auto before = lineup();
    auto others = before;
    std::ranges::reverse(others);
    send(C2G_CAMPAIGN_ARRAY{BattleQueueType::Champion, others});
    ASSERT_EQ(lineup(), others);
    if (isCutOff) {
      session.reset();
      come();
      send(C2G_LOGIN{"rowan"});
      send(C2G_ENTER_GAME{});
    } else {
      send(C2G_ZHENXING_LEAVE{});
    }
    EXPECT_EQ(lineup(), before) << isCutOff;
  }
}

TEST_F(CampWarTest, WhoeverLeavesHisGoodPetsAtHomeMeetsNoBeginnersForIt) {
  constexpr int FOX = 101, MATCHES = 20;
  // The fox is a hundredth as strong as the others, so a lineup of the fox alone hides nearly the
  // whole strength of the hero.
  for (PetRecord& pet : session->part<realm::Company>().pets) pet.combateForce = pet.entry == FOX ? 100 : 10'000;
  enter();
  const auto levels = [&](const std::vector<int32_t>& lineup) {  // of the opponents, on average
    session->part<realm::Lineups>().of(BattleQueueType::Champion).pets = lineup;
    int sum = 0;
    for (int match = 0; match < MATCHES; ++match) {
      EXPECT_TRUE(meetsSomebody());
      fight();
      // The message of the beginning is still the one of this match, as fight() starts no other.
      sum += last<G2C_FIGHT_BEGIN>().record.right.level;
    }
    return sum / MATCHES;
  };
  const int usual = levels(session->part<realm::Lineups>().of(BattleQueueType::Campaign).pets);
  const int other = levels({FOX, 0, 0, 0, 0, 0});
  // Opponents may be weaker on average, but by less than ten levels.
  EXPECT_GT(other, usual - 10);
}

TEST_F(CampWarTest, InspirationCostsDiamondsAndEndsWithTheWar) {
  const auto level = [this] { return hero().saveRecord[CAMP_INSPIRE].whole(); };
  send(C2G_ZHENXING_INSPIRE{});
  EXPECT_EQ(level(), 0) << "he is not there";
  enter();
  // The money is enough for twelve, but two are refused at the limit and cost nothing, so the
  // price of two is left.
  setMoney(bag(), DIAMONDS, 12 * opCampWarConfig::inspireGold);
  for (int i = 0; i < 12; ++i) send(C2G_ZHENXING_INSPIRE{});
  EXPECT_EQ(level(), opCampWarConfig::inspireLimit);
  EXPECT_EQ(bag().money(DIAMONDS), 2 * opCampWarConfig::inspireGold);
  // Entering the same war again keeps the inspiration, while a week later it is gone.
  enter();
  EXPECT_EQ(level(), opCampWarConfig::inspireLimit);
  now += 7 * DAY;
  enter();
  EXPECT_EQ(level(), 0);
  now = war().endTime - 5;
  send(C2G_ZHENXING_INSPIRE{});
  EXPECT_EQ(level(), 0) << "no match begins any more";
}

TEST_F(CampWarTest, ABattleThatTheEndOfTheWarFindsUnderWayCountsInIt) {
  enter();
  const int64_t end = war().endTime;
  now = end - 30;
  // Waiting takes 20 of the 30 seconds, so the clock stands at end - 10, where the next loop
  // begins.
  ASSERT_TRUE(meetsSomebody());
  for (now = end - 10; now < end - 2; ++now) realm.beat();
  EXPECT_EQ(refusal(), RESULT_FIGHT_LAST_CALL);
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_FIGHT_RESULT>)) << "he hears first why it ends";
  // The first loop stopped with the clock at end - 2. This one also beats at the end itself, which
  // closes the battle and brings one letter, for a victory or a defeat.
  for (; now <= end; ++now) realm.beat();
  EXPECT_TRUE(heard.contains(messageIdOf<G2C_FIGHT_RESULT>));
  EXPECT_EQ(letters(MAIL_CAMP_WON) + letters(MAIL_CAMP_LOST), 1);
}

TEST_F(CampWarTest, EveryWarIsDecidedOnceAndPaidByMail) {
  enter();
  ASSERT_TRUE(meetsSomebody());
  fight();
  const int side = war().myInfo.mySide;
  now += HOUR;
  // One beat would do to decide the war. The others show that it is not decided or paid again.
  for (int i = 0; i < 3; ++i) realm.beat();
  send(C2G_ZHENXING_HISTORY{});
  const auto wars = last<G2C_ZHENXING_HISTORY>().wars;
  ASSERT_GE(wars.size(), 2u);
  EXPECT_EQ(wars[0].time - wars[1].time, 7 * DAY);
  EXPECT_FALSE(wars[0].rank3.empty());
  send(C2G_ZHENXING_QUERY_INFO{});
  EXPECT_FALSE(last<G2C_ZHENXING_QUERY_INFO>().open);
  EXPECT_EQ(last<G2C_ZHENXING_QUERY_INFO>().lastWin, wars[0].winSide);
  EXPECT_EQ(letters(wars[0].winSide == side ? MAIL_CAMP_WON : MAIL_CAMP_LOST), 1);
  // No beat comes in these three weeks, so the question itself has to make the realm catch up on
  // three wars.
  now += 21 * DAY;
  send(C2G_ZHENXING_HISTORY{});
  EXPECT_EQ(last<G2C_ZHENXING_HISTORY>().wars.size(), wars.size() + 3);
}

TEST(CampWarInspiration, ItsPriceIsRedForWhoeverCannotPayIt) {
  // The folder is declared before the player and so outlives him.
  TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.startGame();
  story::playLine(player, "open CampWarInspireFrame");
  const auto colourWith = [&](const std::string& diamonds) {
    story::playLine(player,
                    "server G2C_HERO_INFO {\"changed\": [{\"name\": \"gold\", \"value\": \"" + diamonds + "\"}]}");
    return player.control("CampWarInspireFrame/price").titleColour();
  };
  // The price is 30, so 29 is the highest sum that is too small and 30 the lowest that will do.
  EXPECT_EQ(colourWith("29"), engine::colourNamed("red"));
  EXPECT_NE(colourWith("30"), engine::colourNamed("red"));
}

}  // namespace
