/*
 * Drives a realm with the messages a player would send and checks what buying and spending
 * diamonds brings: tiers that open, prizes claimed or mailed, refusals, contest places and the
 * saving of play money. The fixture is both the test and the connected player, and the realm reads
 * its time from the fixture's now. A test typically buys, moves now, lets the realm act through a
 * message or realm.beat(), then asks for the offers again and reads the newest reply. Moving now
 * does not make the realm act by itself, so a beat or a message has to come before an expectation
 * about a new day or an ended run.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Activity.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "game/net/Pay.h"
#include "game/net/Recharge.h"
#include "game/net/Welfare.h"
#include "realm/people/Heroes.h"
#include "realm/role/Hero.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t DAY = 86400;

struct RechargeTest : testing::Test, Player {
  RechargeTest() {
    // Captures this and not the value, so that a test moves the realm's clock just by assigning to
    // now. The member's initializer has already run when this body starts, though now is declared
    // last.
    realm.now = [this] { return now; };
    hero().createTime = now - 3 * DAY;
    // Starting from zero lets a test reckon exact balances and meet the refusal for missing
    // diamonds.
    setMoney(bag(), DIAMONDS, 0);
  }
  realm::Hero& hero() { return session->part<realm::Hero>(); }
  realm::Bag& bag() { return session->part<realm::Bag>(); }
  void buy(int diamonds) {
    // Offers are numbered from 1 in C2G_PAY, so the one at index 0 is bought as 1. The first offer
    // with this many diamonds is taken.
    for (int i = 0; i < int(std::size(PAY_OFFERS)); ++i)
      if (PAY_OFFERS[i].diamonds == diamonds) return send(C2G_PAY{i + 1});
    // FAIL returns from buy alone; the test that called it runs on and is marked as failed.
    FAIL() << "nobody sells " << diamonds;
  }
  RechargeOffer offer(const std::string& key) {
    send(C2G_RECHARGE_REBATE_QUERY{});
    // A copy that lives until the return, because findBy gives a pointer into this list.
    const auto offers = last<G2C_RECHARGE_OFFERS>().offers;
    const auto* found = findBy(offers, &RechargeOffer::key, key);
    return found ? *found : RechargeOffer{};
  }
  std::vector<int> column(const std::string& key, int32_t RechargeOffer::Tier::* member) {
    std::vector<int> values;
    for (const auto& tier : offer(key).tiers) values.push_back(tier.*member);
    return values;
  }
  std::vector<int> open(const std::string& key) { return column(key, &RechargeOffer::Tier::open); }
  std::vector<int> given(const std::string& key) { return column(key, &RechargeOffer::Tier::given); }
  // What the realm has refused it with; 0 when it has not.
  template <class M>
  int refusal(const M& message) {
    // Drops the code left by earlier messages, so that the one read after the send belongs to this
    // message.
    Visitor::refusal();
    send(message);
    const int code = Visitor::refusal();
    // RESULT_PRIZE is the answer to a claim that worked, so it counts as no refusal.
    return code == RESULT_PRIZE ? 0 : code;
  }
  size_t presents() {
    const auto mails =
        heard.contains(messageIdOf<G2C_EMAIL_LIST>) ? last<G2C_EMAIL_LIST>().mails : decltype(G2C_EMAIL_LIST::mails){};
    // Counts in the newest mail list, or in an empty one if none has been heard yet. Tests should
    // compare it with a count taken before.
    return size_t(std::ranges::count(mails, MAIL_PRESENTS, &MailRecord::title));
  }
  int64_t now = 100 * DAY + 3600;
};

using Numbers = std::vector<int>;

TEST_F(RechargeTest, EachOfferCountsAPurchaseInItsOwnWay) {
  buy(1500);
  // With 1500 diamonds, a tier that opens 4 times has a step of 301 to 375, and one that opens
  // twice a step of 501 to 750.
  EXPECT_EQ(open("activityRecharge"), Numbers({4, 2, 1, 0}));         // whenever so many have come again
  EXPECT_EQ(open("newActivityRecharge"), Numbers({0, 0, 1, 0}));      // the best for this purchase
  EXPECT_EQ(open("limitRechargActivity"), Numbers({1, 1, 0, 0, 0}));  // all that the sum has reached
  EXPECT_EQ(given("rechargeReturnDouble"), Numbers({0, 0, 0, 1}));
  EXPECT_EQ(given("dailyRecharge"), Numbers({0, 0, 0, 1, 0, 0, 0}));
  EXPECT_EQ(given("limitConsumeActivity"), Numbers({0, 0, 0, 0}));  // nothing was spent
  buy(1500);
  // The sum is now 3000, which opens the third tier as well. The first two stay at 1, since a sum
  // passes each mark once.
  EXPECT_EQ(open("limitRechargActivity"), Numbers({1, 1, 1, 0, 0}));
  // Still 1 after a second purchase of the same size: this prize is given once, and without a
  // claim.
  EXPECT_EQ(given("rechargeReturnDouble"), Numbers({0, 0, 0, 1}));
}

TEST_F(RechargeTest, APrizeThatWaitsIsTakenOnce) {
  const std::string run = offer("limitRechargActivity").actkey;
  // A claim names the run by its actkey and the tier by the sum it needs; 700 diamonds reach both
  // 600 and 100.
  const C2G_GIVE_RECHARGE_ACCUMULATIVE higher{run, 600}, lower{run, 100};
  EXPECT_EQ(refusal(lower), RESULT_OFFER_NOTHING);
  buy(700);
  const int64_t coins = bag().money(COINS);
  EXPECT_EQ(refusal(higher), 0);
  EXPECT_EQ(bag().money(COINS), coins + 30000);
  EXPECT_EQ(refusal(higher), RESULT_OFFER_NOTHING);
  EXPECT_EQ(refusal(lower), 0);  // the better one has not taken its place
  // 30000 from the higher tier and 8000 from the lower.
  EXPECT_EQ(bag().money(COINS), coins + 38000);
  EXPECT_EQ(refusal(C2G_GIVE_RECHARGE_ACCUMULATIVE{"another run", 600}), RESULT_OFFER_NOTHING);
}

TEST_F(RechargeTest, ADayBeginsAnewAndItsPrizesWait) {
  buy(60);
  EXPECT_FALSE(hero().saveRecord["dailyRecharge"].isNothing());
  EXPECT_EQ(offer("dailyAccRecharge").reached, 60);
  now += DAY;
  // The beat alone turns the day, before the player sends anything.
  realm.beat();
  EXPECT_TRUE(hero().saveRecord["dailyRecharge"].isNothing());
  EXPECT_EQ(offer("dailyAccRecharge").reached, 0);
  buy(60);
  // Yesterday's unclaimed prize and today's: the sum went back to 0, but the open prize was kept,
  // so 1 + 1 = 2.
  EXPECT_EQ(open("dailyAccRecharge"), Numbers({2, 0, 0}));
  EXPECT_EQ(given("dailyRecharge"), Numbers({0, 0, 0, 1, 1, 0, 0}));
  EXPECT_EQ(offer("dailyRechargeLimitTime").missions.at(0).given, 1);  // for two days
}

TEST_F(RechargeTest, WhatIsSpentBringsPresentsByMail) {
  setMoney(bag(), DIAMONDS, 100);
  const size_t before = presents();
  for (int i = 0; i < 3; ++i) send(C2G_BUY_WITH_DIAMONDS{1});
  EXPECT_EQ(offer("limitConsumeActivity").reached, 60);
  // The three trades spent 60 together and brought one mail, while the daily offer below keeps its
  // prize open for a claim.
  EXPECT_EQ(presents(), before + 1);
  EXPECT_EQ(open("dailyAccConsume"), Numbers({1, 0, 0}));
}

TEST_F(RechargeTest, APackIsRefusedToWhoeverMayNotHaveIt) {
  const std::string sale = offer("mallGift").actkey;
  const auto pack = [&](int id) { return C2G_ITEM_TRADE_DISCOUNT_BUY{sale, id}; };
  // Has to come before the diamonds are set, while the balance is still 0.
  EXPECT_EQ(refusal(pack(3)), RESULT_NO_DIAMONDS);
  setMoney(bag(), DIAMONDS, 10000);
  EXPECT_EQ(refusal(pack(5)), RESULT_OFFER_VIP);
  for (int i = 0; i < 2; ++i) send(pack(3));
  EXPECT_EQ(bag().money(DIAMONDS), 10000 - 2 * 280);
  // After two packs at 280 there are 9440 diamonds left, so it is the limit of two that refuses
  // the third.
  EXPECT_EQ(refusal(pack(3)), RESULT_OFFER_LIMIT);
  EXPECT_EQ(refusal(C2G_ITEM_TRADE_DISCOUNT_BUY{"last year's", 1}), RESULT_OFFER_OVER);
  EXPECT_EQ(bag().money(DIAMONDS), 10000 - 2 * 280);
}

TEST_F(RechargeTest, AfterTheEndPrizesCanStillBeTakenForADay) {
  buy(330);
  const RechargeOffer sum = offer("limitRechargActivity");
  // The end is exclusive: a purchase at etime itself no longer counts, so the sum stays at 330.
  // Claims are accepted from here until just before etime + DAY.
  now = sum.etime;
  buy(700);
  EXPECT_EQ(offer(sum.key).reached, 330);
  EXPECT_EQ(refusal(C2G_GIVE_RECHARGE_ACCUMULATIVE{sum.actkey, 100}), 0);
  now += DAY;
  EXPECT_EQ(refusal(C2G_GIVE_RECHARGE_ACCUMULATIVE{sum.actkey, 100}), RESULT_OFFER_OVER);
}

TEST_F(RechargeTest, WhatNobodyHasClaimedInTimeComesByMail) {
  buy(1500);
  const RechargeOffer sum = offer("limitRechargActivity");
  send(C2G_GIVE_RECHARGE_ACCUMULATIVE{sum.actkey, 100});
  const auto sent = [&](int entry) {
    const auto mails = last<G2C_EMAIL_LIST>().mails;
    return std::ranges::count_if(mails, [&](const MailRecord& mail) {
      // Matching the time leaves out mails from earlier moments. Both beats below happen at the
      // same now, so a prize mailed twice would count as 2.
      return mail.send_time == now && findBy(mail.item, &Prize::entry, entry);
    });
  };
  // The last second in which a claim is still possible, so nothing may be mailed yet.
  now = sum.etime + DAY - 1;
  realm.beat();
  EXPECT_EQ(sent(40202), 0);
  now += 20 * DAY;  // he has been away
  for (int i = 0; i < 2; ++i) realm.beat();
  EXPECT_EQ(sent(40202), 1);
  EXPECT_EQ(sent(40050), 0);  // he has had it
}

// Also to whoever was away on the evening when they reached it.
TEST_F(RechargeTest, WhatAllHaveReachedComesToEveryBuyerOnce) {
  buy(60);
  const RechargeOffer rebates = offer("activityRecharge");
  // No beat comes between day 10 and day 40, so what was reached meanwhile must be made up for.
  // Day 41 shows that nothing is sent again.
  for (const int64_t day : {10, 40, 41}) {
    now = rebates.stime + day * DAY;
    for (int i = 0; i < 2; ++i) realm.beat();
    const auto mails = letters(MAIL_PRESENTS, "Rebates");
    for (const auto& mission : rebates.missions) {
      const int32_t item = mission.prizes.back().entry;
      const auto sent =
          std::ranges::count_if(mails, [&](const auto& mail) { return findBy(mail.item, &Prize::entry, item); });
      // The bool compares as 0 or 1, so this demands exactly one mail, not at least one.
      EXPECT_EQ(sent, day > 10 || mission.need < 1500) << item << " on day " << day;
    }
  }
}

TEST_F(RechargeTest, WhatWasReachedInTopUpsIsNotLostWithItsEnd) {
  hero().createTime = now;
  buy(700);  // the first month has prizes for 60 and 700
  send(C2G_RECHARGE_PRIZE{"spring", 0});
  now += 15 * DAY;
  buy(330);  // and this week for 60 and 300
  EXPECT_TRUE(letters(MAIL_PRESENTS, "Spring of diamonds").empty());
  now += 200 * DAY;  // he has been away
  // The beats lie 28 days apart, so that later periods also get a chance to send the same prizes
  // again; one mail for each offer must remain.
  for (int i = 0; i < 3; ++i, now += 28 * DAY) realm.beat();
  const auto month = letters(MAIL_PRESENTS, "Spring of diamonds"), week = letters(MAIL_PRESENTS, "Week of the forge");
  ASSERT_EQ(std::pair(month.size(), week.size()), std::pair(size_t(1), size_t(1)));
  EXPECT_EQ(month[0].momey.at(0).amount, 50000);
  EXPECT_EQ(month[0].item.size(), 1u) << "he has had the other one";
  // Both tiers reached that week come joined in a single mail, with their coins added up.
  EXPECT_EQ(week[0].momey.at(0).amount, 2 * 10000);
  EXPECT_EQ(week[0].item.size(), 2u);
}

TEST_F(RechargeTest, PurchasesOfAllPlayersCountInTheirRunAndCanReachTheGoal) {
  const RechargeOffer first = offer("activityRecharge");
  now = first.etime - 1;
  EXPECT_GE(offer(first.key).missionCount, first.missions.back().need) << "also when nobody else plays here";
  const int before = offer(first.key).missionCount;
  for (int i = 0; i < 3; ++i) buy(60);
  // Counts purchases and not diamonds: three of 60 add 3, not 180.
  EXPECT_EQ(offer(first.key).missionCount, before + 3);
  now = first.stime + 28 * DAY;
  EXPECT_EQ(offer(first.key).missionCount, 0);
}

// Purchases cost nothing here, so somebody may buy on and on.
TEST_F(RechargeTest, WhoeverBuysVeryOftenFillsNoDisk) {
  const auto size = [&] { return engine::writeJson(session->account->save()).size(); };
  buy(60);
  const size_t before = size();
  // Makes 4999 purchases, 5000 with the one before. The last of them is still accepted and the
  // next is refused.
  for (int i = 1; i < 5000; ++i) buy(i % 2 ? 60 : 330);
  EXPECT_EQ(Visitor::refusal(), RESULT_PAID);
  buy(60);
  EXPECT_EQ(Visitor::refusal(), RESULT_PAID_TOO_OFTEN);
  // Leaves about 4 bytes for each purchase, too few to keep a record of every one.
  EXPECT_LT(size() - before, 20'000u);
}

TEST_F(RechargeTest, WhatWasReachedYearsAgoIsForgotten) {
  const auto runs = [&] { return session->account->save()["offers"]["reached"].items().size(); };
  const auto playFor = [&](int years) {
    // A purchase each week, 157 in three years. The end is fixed at the start, as the loop itself
    // moves now.
    for (const int64_t end = now + years * 365 * DAY; now < end; now += 7 * DAY) buy(60);
    return runs();
  };
  const size_t before = playFor(3);
  EXPECT_LE(playFor(3), before + 10);
}

TEST_F(RechargeTest, WhatWasReachedTodayOutlastsAClockThatIsYearsAheadForAMoment) {
  buy(700);
  EXPECT_EQ(refusal(C2G_GIVE_RECHARGE_ACCUMULATIVE{offer("limitRechargActivity").actkey, 600}), 0);
  now += 800 * DAY;
  // A purchase made 800 days ahead must not make the realm forget the present run, or the 600
  // prize could be taken a second time. It does not add to this run either: the sum stays at 700,
  // not 760.
  buy(60);
  now -= 800 * DAY;
  realm.beat();
  EXPECT_EQ(offer("limitRechargActivity").reached, 700);
  EXPECT_EQ(given("limitRechargActivity"), Numbers({0, 1, 0, 0, 0}));
}

TEST_F(RechargeTest, OfTwoWhoTieTheOneWhoWasThereFirstIsBetter) {
  now += 5 * DAY;
  Visitor alder(realm);
  alder.playSample("alder");
  buy(8500);
  ++now;
  // buy() sends as the fixture's own player, so the search for the offer is repeated here for
  // alder.
  for (int i = 0; i < int(std::size(PAY_OFFERS)); ++i)
    if (PAY_OFFERS[i].diamonds == 8500) alder.send(C2G_PAY{i + 1});
  const auto places = offer("rechargeRankInAllServer").places;
  EXPECT_EQ(places.at(0).roleId, realm::heroIdOf("rowan"));
  EXPECT_EQ(places.at(1).roleId, realm::heroIdOf("alder"));
}

// Also when its winner is away as it ends.
TEST_F(RechargeTest, AContestRewardsItsPlacesOnce) {
  now += 5 * DAY;
  const std::string contest = "rechargeRankInAllServer";
  // The list has its twenty places before either of these two has bought anything.
  EXPECT_EQ(offer(contest).places.size(), 20u);
  Visitor alder(realm);
  alder.playSample("alder");
  alder.send(C2G_PAY{1});
  buy(8500);
  const auto first = offer(contest).places.front();
  EXPECT_EQ(std::pair(first.name, first.amount), std::pair(hero().name, 8500));
  now += 40 * DAY;
  // The second beat would send the reward again if the realm did not remember having given it.
  for (int i = 0; i < 2; ++i) realm.beat();
  const auto mails = last<G2C_EMAIL_LIST>().mails;
  EXPECT_EQ(std::ranges::count_if(mails,
                                  [&](const MailRecord& mail) {
                                    return mail.context.find("contest") != mail.context.npos &&
                                           findBy(mail.item, &Prize::entry, 40204);
                                  }),
            1);
  EXPECT_EQ(offer(contest).reached, 0);  // the next one has begun
  EXPECT_TRUE(alder.letters(MAIL_PRESENTS, "contest").empty()) << "so few diamonds win nothing";
}

TEST_F(RechargeTest, PlayMoneyIsSavedUntilItIsEnough) {
  realm.playMoney = 3;
  now = realm::Realm::earliest + DAY / 2;
  const auto refused = [&](int offer) {
    Visitor::refusal();
    send(C2G_PAY{offer});
    const auto told = last<G2C_RESULT>();
    return told.code == RESULT_SAVE_UP ? told.arguments : std::vector<std::string>{};
  };
  const auto left = [&] {
    // Lets the realm add the money for the days gone by before the balance is read.
    realm.beat();
    return hero().saveRecord[PLAY_MONEY].text();
  };
  using Told = std::vector<std::string>;
  EXPECT_EQ(refused(MONTH_CARD), Told({"3.00", "1"}));
  // 33 more days of 3 make 102.00, so this offer costs more than 99 and at most 102.
  EXPECT_EQ(refused(6), Told({"3.00", "33"}));
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_WAR_HORN>)) << "the card has begun unpaid";
  now += DAY;
  EXPECT_EQ(refused(MONTH_CARD), Told()) << "the first thing of a new day";
  EXPECT_EQ(last<G2C_WAR_HORN>().index, MONTH_CARD);
  // Two days brought 6.00, and the card took 4.99 of it.
  EXPECT_EQ(left(), "1.01");
  now += 2 * DAY;
  EXPECT_EQ(left(), "7.01") << "he was away";
  now -= 2 * DAY;
  EXPECT_EQ(left(), "7.01") << "the clock was ahead";
  now += DAY;
  // Days are counted on from the date the clock went back to, so the next one adds 3 again.
  EXPECT_EQ(left(), "10.01");
  now += 1000 * DAY;
  // An absence of 1000 days adds 270, which is 90 days of 3.
  EXPECT_EQ(left(), "280.01");
  realm.playMoney = 0;
  EXPECT_EQ(left(), "");
  EXPECT_EQ(refused(6), Told());
  now += 5 * DAY;
  realm.playMoney = 3;
  // The earlier balance is back with one day's 3 added, not five, and the purchase made while
  // playMoney was 0 has taken nothing from it.
  EXPECT_EQ(left(), "283.01");
}

}  // namespace
