/*
 * Plays one hero through the gifts of the game: signing in, month cards, diamond days, funds,
 * cards, codes, invitations and shares. Each test sends the requests a client would send and then
 * reads the last answers, the refusals, the letters or the money in the bag. The realm takes its
 * time from the fixture's own clock, so days go by at once; what a new day brings is worked out
 * when the realm beats. Many requests are sent twice on purpose, since a gift must not be given
 * again.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "game/net/Invite.h"
#include "game/net/Login.h"
#include "game/net/Mail.h"
#include "game/net/Pay.h"
#include "game/net/Welfare.h"
#include "realm/people/People.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/Welfare.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int DAY = 86400;

struct WelfareTest : testing::Test, Player {
  // The clock is handed over first, as the beat at the end already reads it. The hero is made
  // today, has bought nothing and owns 10000 diamonds, the sum from which the tests reckon.
  WelfareTest() {
    realm.now = [this] { return now; };
    hero.createTime = now;
    setMoney(bag, DIAMONDS, 10000);
    hero.bought = hero.VIP_level = 0;
    realm.beat();
  }
  // However long the time, there is one beat, at its end. Tests that change now themselves let a
  // request arrive before the realm has noticed the new day.
  void live(int64_t seconds) {
    now += seconds;
    realm.beat();
  }
  // Noon of a day, 100 * 86400 + 43200 = 8683200, so a step of whole days lands at noon again, far
  // from midnight on either side.
  int64_t now = 100 * DAY + DAY / 2;
  realm::Hero& hero = session->part<realm::Hero>();
  realm::Bag& bag = session->part<realm::Bag>();
};

TEST_F(WelfareTest, EachDayGivesItsPrizeOnce) {
  // Goes one day past the last, so the count must run on to SIGN_IN_DAYS + 1 and not begin again
  // at 1.
  for (int day = 1; day <= SIGN_IN_DAYS + 1; ++day, live(DAY)) {
    EXPECT_EQ(last<G2C_QIANDAO>().times, day);
    EXPECT_EQ(last<G2C_QIANDAO>().isget, 1);
    send(C2G_QIANDAO_AWARD{});
    const int64_t coins = bag.money(COINS), diamonds = bag.money(DIAMONDS);
    send(C2G_QIANDAO_AWARD{});
    EXPECT_EQ(std::pair(bag.money(COINS), bag.money(DIAMONDS)), std::pair(coins, diamonds));
    EXPECT_EQ(last<G2C_QIANDAO>().times, day);  // it stays today until midnight
  }
}

TEST_F(WelfareTest, TheMonthEndsWithAPetAndTheCardDoublesSomeDays) {
  constexpr int CORAL_SIREN = 128;
  send(C2G_PAY{MONTH_CARD});
  // Read after the card has been paid for, so that the difference is the day's prize alone: 10000
  // coins, twice.
  const int64_t coins = bag.money(COINS);
  send(C2G_QIANDAO_AWARD{});
  EXPECT_EQ(bag.money(COINS), coins + 2 * 10000);
  live(DAY);
  const int potions = bag.count(STAMINA_POTION);
  send(C2G_QIANDAO_AWARD{});
  EXPECT_EQ(bag.count(STAMINA_POTION), potions + 3) << "a day without a horn";
  realm::Company& company = session->part<realm::Company>();
  // Days 1 and 2 are taken above. The pet is looked for before each new prize, the last one
  // included, so it must come with that one and no earlier.
  for (int day = 3; day <= SIGN_IN_DAYS; ++day) {
    EXPECT_FALSE(company.find(CORAL_SIREN));
    live(DAY);
    send(C2G_QIANDAO_AWARD{});
  }
  EXPECT_TRUE(company.find(CORAL_SIREN));
}

TEST_F(WelfareTest, AMonthCardPaysEachOfItsDays) {
  send(C2G_GET_WAR_HORN_REWARD{});
  EXPECT_EQ(bag.money(DIAMONDS), 10000);
  send(C2G_PAY{MONTH_CARD});
  int64_t diamonds = 10000 + warHorn(MONTH_CARD)->diamonds;
  EXPECT_EQ(bag.money(DIAMONDS), diamonds);
  // The day of purchase is the first to be paid. The second request of each day must add nothing,
  // as diamonds grows by a single day's share in each round.
  for (int day = 0; day < WAR_HORN_DAYS; ++day, live(DAY)) {
    for (int again = 0; again < 2; ++again) send(C2G_GET_WAR_HORN_REWARD{});
    EXPECT_EQ(bag.money(DIAMONDS), diamonds += warHorn(MONTH_CARD)->aDay);
  }
  send(C2G_GET_WAR_HORN_REWARD{});
  EXPECT_EQ(bag.money(DIAMONDS), diamonds);
  EXPECT_EQ(last<G2C_WAR_HORN>().index, 0);
}

TEST_F(WelfareTest, AMonthCardEndsAtItsHour) {
  send(C2G_PAY{MONTH_CARD});
  // One second before the end the card still counts; two seconds later, one past the end, it is
  // gone.
  live(WAR_HORN_DAYS * DAY - 1);
  EXPECT_EQ(last<G2C_WAR_HORN>().index, MONTH_CARD);
  live(2);
  EXPECT_EQ(last<G2C_WAR_HORN>().index, 0);
}

TEST_F(WelfareTest, ASecondMonthCardLastsLongerThanTheFirst) {
  for (const int cards : {1, 2}) {
    send(C2G_PAY{MONTH_CARD});
    EXPECT_EQ(last<G2C_WAR_HORN>().time, cards * WAR_HORN_DAYS * DAY);
  }
}

TEST_F(WelfareTest, ADiamondDayIsPaidOnThatDay) {
  // Gives the day reached, whether that day has come, and whether its prize can be taken now.
  // Unpaid, the first day reads 1, 1, 0; paid, 1, 1, 1; once taken, the index moves to 2 while the
  // second number is 0 until tomorrow.
  const auto progress = [&] {
    send(C2G_VIP_SING_IN_GET_DATA{});
    const auto told = last<G2C_VIP_SING_IN_DATA>();
    return std::tuple(told.curDayIndex, told.isGet, told.curCanGet);
  };
  EXPECT_EQ(progress(), std::tuple(1, 1, 0));
  send(C2G_VIP_SING_IN_GET_PRIZE{});
  EXPECT_EQ(progress(), std::tuple(1, 1, 0));
  send(C2G_PAY{1});
  EXPECT_EQ(progress(), std::tuple(1, 1, 1));
  send(C2G_VIP_SING_IN_GET_PRIZE{});
  EXPECT_EQ(std::get<0>(progress()), 2);
  EXPECT_EQ(std::get<1>(progress()), 0);  // from tomorrow on
  live(DAY);
  EXPECT_EQ(progress(), std::tuple(2, 1, 0));  // what was bought yesterday does not count
  send(C2G_PAY{6});
  send(C2G_VIP_SING_IN_GET_PRIZE{});
  // The clock moves without a beat, so the purchase itself is the first to meet the new day. It
  // must count for day 3, and the beat that follows must not wipe it out.
  now += DAY;
  send(C2G_PAY{6});  // the first thing of a new day, before anything else has noticed it
  live(1);
  EXPECT_EQ(progress(), std::tuple(3, 1, 1));
}

TEST_F(WelfareTest, ADiamondDayThatWasEarnedComesByMail) {
  const auto sent = [&] { return letters(MAIL_PRESENTS, "Diamond days").size(); };
  send(C2G_PAY{1});
  send(C2G_VIP_SING_IN_GET_PRIZE{});
  live(DAY);
  EXPECT_EQ(sent(), 0u) << "he has taken it";
  // Paid for but not taken. The purchase after the next midnight must not cover this up: one
  // letter comes for the day that was missed.
  send(C2G_PAY{6});
  now += DAY;
  send(C2G_PAY{6});  // the first thing of a new day
  live(1);
  EXPECT_EQ(sent(), 1u);
  send(C2G_VIP_SING_IN_GET_DATA{});
  EXPECT_EQ(last<G2C_VIP_SING_IN_DATA>().curDayIndex, 3);
  // The purchase of the third day was not taken either and comes as the second letter. The second
  // jump of 20 days adds none, and neither does a purchase made after that.
  for (int i = 0; i < 2; ++i) live(20 * DAY);  // away until long after the last of these days
  EXPECT_EQ(sent(), 2u);
  send(C2G_PAY{6});
  live(DAY);
  EXPECT_EQ(sent(), 2u);
}

TEST_F(WelfareTest, AFundComesBackLevelByLevel) {
  const C2G_ROLE_LEVEL_FUND buy{500};
  send(buy);
  EXPECT_EQ(refusal(), RESULT_FUND_VIP);
  hero.VIP_level = FUND_VIP_LEVEL;
  hero.level = 50;
  send(buy);
  send(buy);
  // Bought twice but paid once: 10000 - 500. At level 50 two parts are due, and together they
  // bring back 250, which makes 9750.
  EXPECT_EQ(bag.money(DIAMONDS), 9500);
  const auto due = [&] { return hero.saveRecord["levelFundReward"]["500"].items().size(); };
  EXPECT_EQ(due(), 2u);
  for (int again = 0; again < 2; ++again) send(C2G_ROLE_LEVEL_FUND_REWARD{500});
  EXPECT_EQ(bag.money(DIAMONDS), 9750);
  EXPECT_EQ(due(), 0u);
  hero.level = 60;
  live(FUND_SECONDS);
  EXPECT_EQ(due(), 1u);  // also when no more are sold
  send(C2G_ROLE_LEVEL_FUND{1000});
  refusal();
  send(C2G_ROLE_LEVEL_FUND{1000});
  EXPECT_EQ(refusal(), RESULT_FUND_OVER);
}

TEST_F(WelfareTest, CardsCostDiamondsAndEndWithTheDay) {
  send(C2G_DAYLOTTERY_CLICK{});
  EXPECT_EQ(refusal(), RESULT_CARDS_VIP);
  EXPECT_EQ(last<G2C_DAYLOTTERY_CARD>().card, 0);
  hero.VIP_level = 1;
  // One diamond short, so nothing may be taken from the bag.
  setMoney(bag, DIAMONDS, CARD_DRAW_PRICE - 1);
  send(C2G_DAYLOTTERY_CLICK{});
  EXPECT_EQ(bag.money(DIAMONDS), CARD_DRAW_PRICE - 1);
  setMoney(bag, DIAMONDS, 10000);
  send(C2G_DAYLOTTERY_SELECT{});
  // Draws until the day's count is used up; each draw must give a card and lower the count by one.
  for (int left = last<G2C_DAYLOTTERY>().count; left > 0; --left) {
    send(C2G_DAYLOTTERY_CLICK{});
    EXPECT_GT(last<G2C_DAYLOTTERY_CARD>().card, 0);
    EXPECT_EQ(last<G2C_DAYLOTTERY>().count, left - 1);
  }
  refusal();
  send(C2G_DAYLOTTERY_CLICK{});
  EXPECT_EQ(refusal(), RESULT_CARDS_OVER);
  live(DAY);
  send(C2G_DAYLOTTERY_CLICK{});
  EXPECT_GT(last<G2C_DAYLOTTERY_CARD>().card, 0);
}

TEST_F(WelfareTest, CodesAreGoodOnce) {
  const C2G_PLAT_FORM_CODE code{"LANTERNNIGHT2023"};
  send(C2G_PLAT_FORM_CODE{"NOBODYKNOWSTHIS1"});
  EXPECT_EQ(refusal(), RESULT_CODE_UNKNOWN);
  send(code);
  EXPECT_EQ(bag.money(DIAMONDS), 10100);
  refusal();
  // The second spelling differs only in its capitals and must be known as the same code.
  for (const char* typed : {"LANTERNNIGHT2023", "LanternNight2023"}) {
    send(C2G_PLAT_FORM_CODE{typed});
    EXPECT_EQ(refusal(), RESULT_CODE_USED) << typed;
  }

  // The comma sends the request first and then gives the refusal, so both fit into one check.
  EXPECT_EQ((send(C2G_AMBASSADOR_INVITEE{"1"}), refusal()), RESULT_INVITER_EARLY);
  hero.bought = 60;
  const auto thank = [&](int64_t whom) { send(C2G_AMBASSADOR_INVITEE{std::to_string(whom)}); };
  send(C2G_UPDATE_AMBASSADOR_COUNT{});
  thank(realm::heroId(*session));
  EXPECT_EQ(refusal(), RESULT_INVITER_UNKNOWN);  // nobody brings himself
  const int64_t friendly = realm::residentsAtFirst().begin()->first;
  thank(friendly);
  EXPECT_EQ(hero.invite_person, friendly);
  refusal();
  thank(friendly);
  EXPECT_EQ(refusal(), RESULT_INVITER_KNOWN);
}

TEST_F(WelfareTest, WhoeverBringsPlayersIsThankedGoalByGoal) {
  session->name = "rowan";
  const std::string inviter = std::to_string(realm::heroId(*session));
  // Waits a second for the mail, then counts the presents in the last list. Before any list has
  // come there are none; the 0 is a long so that both returns have the same type.
  const auto letters = [&] {
    live(1);
    if (!heard.contains(messageIdOf<G2C_EMAIL_LIST>)) return 0l;
    return std::ranges::count(last<G2C_EMAIL_LIST>().mails, MAIL_PRESENTS, &MailRecord::title);
  };
  hero.bought = 60;
  std::vector<long> thanks;
  for (int guest = 0; guest < 6; ++guest) {
    thanks.push_back(letters());
    // One session plays everybody: under another name it is a guest, and with invite_person
    // emptied it can name an inviter again. It must be rowan once more before the letters are
    // counted.
    session->name = "guest" + std::to_string(guest);
    hero.invite_person = 0;
    send(C2G_AMBASSADOR_INVITEE{inviter});
    session->name = "rowan";
  }
  // Counted before each guest arrives, so the numbers stand for 0 to 5 guests: the first guest
  // brings a letter, the fifth another.
  EXPECT_EQ(thanks, std::vector<long>({0, 1, 1, 1, 1, 2}));
  EXPECT_EQ(bag.money(DIAMONDS), 10000 + 6 * INVITED_DIAMONDS);
}

TEST_F(WelfareTest, AnInvitedFriendIsThankedForOnce) {
  for (const char* name : {"Una", "Una", "Orrin"}) send(C2G_ROLE_INVITE_FRIEND{.name = name});
  EXPECT_EQ(letters(MAIL_INVITED).size(), 1u);
}

TEST_F(WelfareTest, TellingOthersIsThankedOnceForEachPlace) {
  for (const char* place : {FAN_SCORE, FAN_SCORE, "qq", "nowhere"}) send(C2G_PLAT_DAILY_SHARE{place});
  // Two places are thanked, with 50 and 20; the repeated one and the unknown one add nothing.
  EXPECT_EQ(bag.money(DIAMONDS), 10000 + 50 + 20);
  EXPECT_EQ(last<G2C_WELFARE_OUT>().outList.size(), 1u);
}

// A client that asks for such gifts anyway gets nothing.
TEST_F(WelfareTest, GiftsThatNobodyIsOfferedAreForDevelopersAlone) {
  hero.level = 60;
  hero.bought = 60;
  // Asks for all four gifts and gives diamonds and coins in one sum, so that a gift of either kind
  // would show.
  const auto ask = [&] {
    send(C2G_LEVEL_REWARD_AWARD{60});
    send(C2G_RECHARGE_REWARD_AWARD{60});
    send(C2G_ATTENDANCE_DAY{});
    send(C2G_PAY{1002});
    return bag.money(DIAMONDS) + bag.money(COINS);
  };
  const int64_t before = bag.money(DIAMONDS) + bag.money(COINS);
  EXPECT_EQ(ask(), before);
  realm.obeys = true;
  const int64_t after = ask();
  EXPECT_GT(after, before);
  // Even for a developer, the gifts for the level and for attendance are not given a second time.
  send(C2G_LEVEL_REWARD_AWARD{60});
  send(C2G_ATTENDANCE_DAY{});
  EXPECT_EQ(bag.money(DIAMONDS) + bag.money(COINS), after);
}

}  // namespace
