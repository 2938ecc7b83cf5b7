/*
 * Plays one hero's aims of the day and goals of the first week by sending client messages and
 * reading back answers, refusals, letters and the save record. The fixture replaces the realm's
 * clock with its own `now`: a test reports deeds with tell, moves `now`, and calls realm.beat() so
 * that the realm acts on the new time. Prizes are claimed by message, and what is left when the
 * time is over comes by mail. The AimRules tests need no realm and check tables and arithmetic.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/logic/ui/Aims/ActivityChests.h"
#include "game/net/Aims.h"
#include "game/net/Campaign.h"
#include "game/net/Chat.h"
#include "game/net/ChatGroup.h"
#include "game/net/Deal.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "game/net/Voice.h"
#include "realm/aims/Deeds.h"
#include "realm/lineup/Lineups.h"
#include "realm/role/Hero.h"
#include "rules/Aims.h"
#include "rules/SpecialItems.h"
#include "rules/Tables.h"
#include "rules/Voice.h"
#include "rules/battle/CampaignConfig.h"
#include "tests/game/RealmPlayer.h"
#include "tests/game/TestGame.h"

namespace {

using realm::Deed;

constexpr int DAY = 86400;
constexpr int FIGHTS = 102, FIGHTS_NEEDED = 2;  // a daily aim: the arena

struct AimsTest : testing::Test, Player {
  AimsTest() {
    realm.now = [this] { return now; };
  }
  // Asks for the list anew, so the record shows the state of this moment. The aim must be in the
  // list, since what findBy returns is dereferenced at once.
  AimRecord daily(int aim) {
    send(C2G_OPERATE_INFO_LIST{});
    const auto aims = last<G2C_OPERATE_INFO_LIST>().aims;
    return *findBy(aims, &AimRecord::eventId, aim);
  }
  const engine::Value& records() { return session->part<realm::Hero>().saveRecord; }
  int64_t now = 100 * DAY;
};

TEST_F(AimsTest, AnAimOfTheDayGivesItsPrizeAndPointsOnceADay) {
  send(C2G_OPERATE_INFO_PRIZE{FIGHTS, 1});
  EXPECT_EQ(refusal(), RESULT_AIM_REFUSED);
  daily(FIGHTS);
  tell(*session, Deed::ArenaFight, FIGHTS_NEEDED);
  realm.beat();
  EXPECT_EQ(last<G2C_OPERATE_INFO>().aim, (AimRecord{FIGHTS, FIGHTS_NEEDED, {}})) << "told without being asked";
  send(C2G_OPERATE_INFO_PRIZE{FIGHTS, 1});
  EXPECT_EQ(records()["operateActiveValue"].whole(), 20);
  refusal();
  send(C2G_OPERATE_INFO_PRIZE{FIGHTS, 1});
  EXPECT_EQ(refusal(), RESULT_AIM_REFUSED);
  EXPECT_EQ(daily(FIGHTS).claimed, std::vector<int32_t>{1});

  const int64_t coins = session->part<realm::Bag>().money(COINS);
  for (int i = 0; i < 2; ++i) send(C2G_OPERATE_ACTIVE_PRIZE{1});
  EXPECT_EQ(session->part<realm::Bag>().money(COINS), coins + 5000);
  refusal();
  for (const int chest : {0, 2, 6}) {
    send(C2G_OPERATE_ACTIVE_PRIZE{chest});
    EXPECT_EQ(refusal(), RESULT_AIM_REFUSED) << chest;
  }

  now += DAY;
  realm.beat();
  EXPECT_EQ(daily(FIGHTS), (AimRecord{FIGHTS, 0, {}}));
  EXPECT_TRUE(records()["operateActiveValue"].isNothing());
  EXPECT_TRUE(records()["operateActivePrize"].isNothing());
}

TEST_F(AimsTest, EachChestOfTheDayHoldsWhatItsWindowShows) {
  const auto chests = tableRows<StartOperatePrizeConfig>("Activity/StartOperatePrizeConfig.csv");
  daily(FIGHTS);
  // Sets the points to the threshold of the last row, which opens all chests at once; this relies
  // on the rows rising by activeValue.
  session->part<realm::Hero>().saveRecord.names()[DAILY_POINTS] = chests.back().activeValue;
  for (int chest = 1; chest <= int(chests.size()); ++chest) {
    // The expected wealth is worked out before the chest is opened. Comparing the whole of it also
    // catches a gift that the table does not name.
    auto wealth = session->part<realm::Bag>().wealth();
    for (const Prize& prize : chests[size_t(chest) - 1].prize) wealth[prize.entry] += prize.count;
    send(C2G_OPERATE_ACTIVE_PRIZE{chest});
    EXPECT_EQ(session->part<realm::Bag>().wealth(), wealth) << chest;
  }
}

TEST_F(AimsTest, WhatTheDayHasLeftComesOnceByMail) {
  int64_t& born = session->part<realm::Hero>().createTime;
  const auto reach = [&] { tell(*session, Deed::ArenaFight, FIGHTS_NEEDED); };
  // Moves the clock, lets the realm act and counts the letters so far, not the new ones: the
  // counts below run 0, 1, 2, 2, 3, 3.
  const auto lettersAt = [&](int64_t time) {
    now = time;
    realm.beat();
    return letters(MAIL_PRESENTS, "your goals of the day").size();
  };
  born = now - 3 * DAY;
  lettersAt(now);
  reach();
  EXPECT_EQ(lettersAt(now + DAY), 0u) << "in his first week these goals have no window";

  born = now - 10 * DAY;
  // The clock stood at 101 * DAY, so this is the last second of that day, 102 * DAY - 1, and ++now
  // is midnight.
  now += DAY - 1;
  reach();
  ++now;
  amountOf(*session, "arena", true);  // whoever asks first lets the day's counts begin anew
  EXPECT_EQ(lettersAt(now), 1u) << "reached in the last second";
  const MailRecord letter = letters(MAIL_PRESENTS, "your goals of the day").front();
  EXPECT_EQ(letter.momey, (std::vector<Price>{{IN_DIAMONDS, 5}, {IN_COINS, 5000}})) << "with the chest that they open";

  // Thirty days pass with the goal reached on the first of them: one letter more, not thirty.
  // Going back to today then sends nothing and finds the count at 0, so the goal can be reached
  // anew.
  const int64_t today = now;
  reach();
  EXPECT_EQ(lettersAt(today + 30 * DAY), 2u);
  EXPECT_EQ(lettersAt(today), 2u) << "the clock was ahead";
  EXPECT_EQ(daily(FIGHTS), (AimRecord{FIGHTS, 0, {}}));
  reach();
  EXPECT_EQ(lettersAt(today + 9 * DAY), 3u) << "he has been away";
  EXPECT_EQ(lettersAt(today + 10 * DAY), 3u);
}

TEST_F(AimsTest, ADeedCountsInWhateverWayItIsDone) {
  constexpr int STAGE = 1005, NECTAR = 40126;
  openAllFeatures(*session);
  session->part<realm::Hero>().VIP_level = SWEEP_FREE_VIP;
  for (const int money : {STAMINA, COINS}) setMoney(session->part<realm::Bag>(), money, 1'000'000);
  // Two seconds of packets, to agree with the 2 that speak sends along with the clip's size.
  const std::string clip(2 * engine::VOICE_PACKET * engine::VOICE_PACKETS_A_SECOND, 'x');
  send(C2G_CHAT_GROUP_CREATE{});
  const int group = last<G2C_CHAT_GROUP_CREATE>().groupId;
  const auto speak = [&](channelType channel) {
    send(C2G_CHANNEL_VOICE{channel, "", clip, int32_t(clip.size()), 2, channel == GROUP ? group : 0});
  };
  const struct {
    const char *what, *deed;
    int times;
    std::function<void()> act;
  } CASES[] = {
      {"a sweep", "battle", 10, [&] { send(C2G_CHAMPION_WEAP{STAGE, 10}); }},
      {"a voice message", "talk", 1, [&] { speak(WORLD); }},
      {"a voice message to a group", "talk", 1, [&] { speak(GROUP); }},
      {"a line to a group", "talk", 1,
       [&] { send(C2G_CHANNEL_SEND{.channel = GROUP, .data = "Hello!", .groupId = group}); }},
      {"the black market", "purchase", 1, [&] { send(C2G_ITEM_BLACK_MARKET_SALE{NECTAR, 1}); }},
  };
  // The count is read before each act because three cases share the counter "talk", which grows
  // from one to the next. A sweep of 10 must add 10, not 1.
  for (const auto& [what, deed, times, act] : CASES) {
    const int before = amountOf(*session, deed);
    act();
    EXPECT_EQ(amountOf(*session, deed), before + times) << what;
  }
}

TEST_F(AimsTest, TheFirstWeekGivesItsPrizesOnceAndThenNoMore) {
  auto& hero = session->part<realm::Hero>();
  hero.createTime = now - DAY;
  session->part<realm::Lineups>().comeTo(1054);  // the workshop enhances from there on
  constexpr int LEVEL_20 = 23, ENHANCE_5 = 21, CRAFT = 2;
  // True when this one refusal does not come; the first refusal() clears what an earlier claim
  // left.
  const auto claim = [this](int getIndex, int prizeIndex, int day) {
    refusal();
    send(C2G_SEVEN_DAY_GET_PRIZE{getIndex, prizeIndex, day});
    return refusal() != RESULT_AIM_REFUSED;
  };
  EXPECT_FALSE(claim(0, ENHANCE_5, 0));
  EXPECT_TRUE(claim(0, LEVEL_20, 0));
  EXPECT_FALSE(claim(0, LEVEL_20, 0));
  EXPECT_TRUE(claim(CRAFT, 2, 0));  // the pets are the second aim
  EXPECT_FALSE(claim(CRAFT, 4, 0));
  EXPECT_FALSE(claim(2, CRAFT, 1)) << "all aims of the day are needed";
  tell(*session, Deed::Enhancement, 3);
  EXPECT_TRUE(claim(2, CRAFT, 1));
  send(C2G_SEVEN_DAY_PRIZE_INFO{1});
  EXPECT_EQ(last<G2C_SEVEN_DAY_PRIZE_INFO>().taken, (std::vector<WeekPrizeTaken>{{CRAFT, 0}}));
  // The hero was one day old, so he is now seven days old and his week is over.
  now += 6 * DAY;
  EXPECT_FALSE(claim(2, CRAFT, 2));
}

TEST_F(AimsTest, WhatTheFirstWeekHasLeftComesOnceByMail) {
  constexpr auto GOALS = "the goals of your first week";
  auto& hero = session->part<realm::Hero>();
  const auto come = [&](int64_t age) {
    now = hero.createTime + age;
    realm.beat();
  };
  hero.createTime = now - 30 * DAY;  // before there were such letters
  come(30 * DAY);
  EXPECT_TRUE(letters(MAIL_PRESENTS, GOALS).empty());

  hero.createTime = now;
  session->part<realm::Lineups>().comeTo(1054);
  come(DAY);
  send(C2G_SEVEN_DAY_GET_PRIZE{0, 23, 0});  // for level 20: a chest of choice less
  come(7 * DAY - 1);
  EXPECT_TRUE(letters(MAIL_PRESENTS, GOALS).empty());
  come(20 * DAY);  // he has been away
  const auto sent = letters(MAIL_PRESENTS, GOALS);
  EXPECT_GT(sent.size(), 1u) << "one letter cannot show it all";
  for (const MailRecord& letter : sent) EXPECT_LE(letter.item.size(), MAIL_ITEMS);
  // A day later the number of letters is the same, and a claim by hand is refused too: nothing
  // comes twice.
  come(21 * DAY);
  EXPECT_EQ(letters(MAIL_PRESENTS, GOALS).size(), sent.size());
  refusal();
  send(C2G_SEVEN_DAY_GET_PRIZE{2, 2, 0});
  EXPECT_EQ(refusal(), RESULT_AIM_REFUSED);
}

// What the first week gives in shards can be made into whole stones.
TEST(AimRules, NoShardOfTheFirstWeekIsLeftOver) {
  std::map<int, int> given;
  const auto add = [&](const std::vector<Prize>& prizes) {
    for (const Prize& prize : prizes) given[prize.entry] += prize.count;
  };
  for (const auto& aim : weekAims()) add(aim.prize);
  for (const auto& aim : weekPrizes()) add(aim.prize);
  // Below, effects[1] is taken as the number of shards for one stone: with 10, a total of 30 would
  // pass and 35 would leave 5.
  int shards = 0;
  for (const auto& [entry, count] : given)
    if (const auto* item = valueAt(realm::itemTemplates(), entry); item && item->action == "exchangeItem") {
      ++shards;
      EXPECT_EQ(count % item->effects[1].whole(), 0) << count << " of " << item->name;
    }
  // Without this the test would also pass if no item matched.
  EXPECT_EQ(shards, 2);
}

// Each day of the first week ends with its last second.
TEST(AimRules, TheDayOfTheWeek) {
  // A plain age / DAY + 1 would give 2 for 86400 seconds; here that second still belongs to day 1,
  // and 86401 begins day 2.
  EXPECT_EQ(dayOfAims(1), 1);
  EXPECT_EQ(dayOfAims(DAY), 1);
  EXPECT_EQ(dayOfAims(DAY + 1), 2);
  EXPECT_EQ(dayOfAims(7 * DAY - 1), 7);
}

TEST(AimRules, TheBarFillsFromChestToChest) {
  const std::vector<int> thresholds{20, 40, 60, 80, 100};
  // The first chest sits at 80 of 540 pixels, and the other 460 fit four even steps of 115. So 40
  // points stand at 195, 60 at 310, and 50 halfway between at 252.5; points beyond 100 leave the
  // bar at its full length.
  for (const auto& [points, pixels] : {std::pair{0, 0.}, {20, 80.}, {50, 252.5}, {100, 540.}, {130, 540.}})
    EXPECT_NEAR(chestProgress(thresholds, points) * 540, pixels, 0.01) << points;
}

}  // namespace
