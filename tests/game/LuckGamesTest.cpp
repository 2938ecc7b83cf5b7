// The slot machine, the fortune cat, the lucky numbers and the mystery stele.

#include <gtest/gtest.h>

#include <set>

#include "Results.h"
#include "game/logic/ui/Luck/SlotReel.h"
#include "game/net/FortuneCat.h"
#include "game/net/Login.h"
#include "game/net/LuckyNumbers.h"
#include "game/net/Mail.h"
#include "game/net/MysteryStele.h"
#include "game/net/SlotMachine.h"
#include "realm/luck/Luck.h"
#include "rules/FortuneCat.h"
#include "rules/LuckyNumbers.h"
#include "rules/MysteryStele.h"
#include "rules/SlotMachine.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int HOUR = 3600, DAY = 24 * HOUR;

// The reel comes to rest on whole symbols, however long the last frame took.
TEST(SlotReel, StopsWithItsSymbolInTheMiddle) {
  // Early on the reel moves one cell in 65 units of time, so at 1000 it stands between symbols,
  // after about 15.4 cells. At 3000 it has come to exactly 20 and stays there; it counts as ended
  // one unit later.
  const ReelRun run(8, 3, 1000, 3000);
  EXPECT_FLOAT_EQ(run.offset(1000), 1000 * ReelRun::CELL / 65);
  EXPECT_FLOAT_EQ(run.offset(3000), 20 * ReelRun::CELL);
  EXPECT_FLOAT_EQ(run.offset(9000), 20 * ReelRun::CELL);
  EXPECT_FALSE(run.hasEnded(3000));
  EXPECT_TRUE(run.hasEnded(3001));
}

struct LuckGamesTest : testing::Test, Player {
  LuckGamesTest() {
    // The references and the clock are members with initialisers, so they are ready here. The beat
    // comes last, when the hero's age, features and money are in place.
    realm.now = [this] { return now; };
    openAllFeatures(*session);
    hero.createTime = now - 3 * DAY;
    hero.VIP_level = 0;
    setMoney(bag, DIAMONDS, 100'000);
    realm.beat();
  }
  // Moves the clock and lets the realm notice it at once. Tests that set now directly look at the
  // time before that beat.
  void at(int64_t time) {
    now = time;
    realm.beat();
  }
  int64_t diamonds() { return bag.money(DIAMONDS); }
  static constexpr int64_t MIDNIGHT = 19'000 * int64_t(DAY);
  int64_t now = MIDNIGHT + 12 * HOUR;
  realm::Hero& hero = session->part<realm::Hero>();
  realm::Bag& bag = session->part<realm::Bag>();
};

TEST_F(LuckGamesTest, SpinsAreFreeThenPaidThenOver) {
  const LuckGame& game = luckGame(SLOT_MACHINE);
  setMoney(bag, DIAMONDS, 0);
  const auto ten = [&] {
    send(C2G_SOLT_MACHINE_GET_TENS{});
    return last<G2C_SOLT_MACHINE_TENS>().spins;
  };
  // Ten spins cannot be paid for with nothing and are refused as a whole, while the single spin
  // below is still free.
  EXPECT_TRUE(ten().empty());
  EXPECT_EQ(refusal(), RESULT_NO_DIAMONDS);
  send(C2G_SOLT_MACHINE_GET_DATA{});
  EXPECT_TRUE(heard.contains(messageIdOf<G2C_SOLT_MACHINE_DATA>));
  setMoney(bag, DIAMONDS, 100'000);
  int won = 0, cost = 0;
  for (const SlotSpin& spin : ten()) {
    cost += spin.cost;
    if (const SlotPrize* prize = slotPrize(spin.prize); prize && prize->entry == DIAMONDS) won += prize->count;
  }
  // One free spin went on the single try, so game.free - 1 of the ten cost nothing: with 3 free, 8
  // would be paid.
  EXPECT_EQ(cost, game.price * (10 - game.free + 1));
  EXPECT_EQ(diamonds(), 100'000 - cost + won);
  size_t spins = 1 + 10;
  // An empty answer ends the loop once the day's spins are used up; the assertion stops it if they
  // do not run out.
  while (const size_t more = ten().size()) {
    spins += more;
    ASSERT_LE(spins, size_t(SLOT_SPINS_A_DAY));
  }
  EXPECT_EQ(spins, size_t(SLOT_SPINS_A_DAY));
  EXPECT_EQ(refusal(), RESULT_SLOTS_OVER);
  at(now + DAY);
  EXPECT_EQ(ten().size(), 10u);
}

TEST_F(LuckGamesTest, TheCatGivesBackLessThanItTakes) {
  double part = 0, weights = 0;
  for (const CatShare& share : catShares()) {
    // Shares are percentages of a tier's most, so their middle is (least + most) / 200: 50 to 100
    // gives 0.75. Weighted over all shares this is the average part paid out, which must stay
    // below the cost of every tier.
    part += (share.least + share.most) / 200. * share.weight;
    weights += share.weight;
  }
  for (const CatTier& tier : catTiers()) EXPECT_LT(tier.most * part / weights, tier.cost) << tier.from;

  const auto draw = [&] { send(C2G_FORTUNE_CAT_GET_DATA{}); };
  // These are the draws before the last tier, which needs a VIP level. The counter of the loop is
  // the number of the draw, so catTier(i) gives its price.
  for (int i = 1; i < catTiers().back().from; ++i) {
    const int64_t before = diamonds();
    draw();
    EXPECT_EQ(diamonds() - before, last<G2C_FORTUNE_CAT_DATA>().diamonds - catTier(i)->cost);
  }
  EXPECT_NE(refusal(), RESULT_CAT_VIP);
  draw();
  EXPECT_EQ(refusal(), RESULT_CAT_VIP);
  hero.VIP_level = catTiers().back().vip;
  setMoney(bag, DIAMONDS, catTiers().back().cost - 1);
  draw();
  EXPECT_EQ(refusal(), RESULT_NO_DIAMONDS);
  setMoney(bag, DIAMONDS, 100'000);
  // Starts at the same draw that was refused twice above, for a refusal uses none up.
  for (int i = catTiers().back().from; i <= catDraws(); ++i) draw();
  EXPECT_EQ(refusal(), 0);
  draw();
  EXPECT_EQ(refusal(), RESULT_CAT_OVER);
}

TEST(LuckyNumbers, RightOnesCountWhereverTheyStand) {
  // The first six count in whatever order, the seventh on its own. Five right without the special
  // one make tier 3, four with it tier 4, and one with it wins nothing.
  const LotteryNumbers drawn{1, 2, 3, 4, 5, 6, 7};
  EXPECT_EQ(lotteryTier({6, 5, 4, 3, 2, 1, 7}, drawn), 1);
  EXPECT_EQ(lotteryTier({6, 5, 4, 3, 2, 1, 8}, drawn), 2);
  EXPECT_EQ(lotteryTier({6, 5, 4, 3, 2, 7, 1}, drawn), 3);  // the special one alone does not match
  EXPECT_EQ(lotteryTier({1, 2, 3, 4, 10, 11, 7}, drawn), 4);
  EXPECT_EQ(lotteryTier({1, 20, 30, 14, 10, 11, 7}, drawn), 0);
  EXPECT_FALSE(isLotterySet({1, 2, 3, 4, 5, 6, 6}));
  EXPECT_FALSE(isLotterySet({0, 2, 3, 4, 5, 6, 7}));
  EXPECT_FALSE(isLotterySet({}));
}

TEST_F(LuckGamesTest, NumbersAreDrawnEachEveningForAll) {
  const auto choose = [&](int first) {
    send(C2G_LUCKY_LOTTERY_SELECT{first, 2, 3, 4, 5, 6, 7});
    return last<G2C_LUCKY_LOTTERY>();
  };
  const auto letters = [&] {
    return heard.contains(messageIdOf<G2C_EMAIL_LIST>) ? last<G2C_EMAIL_LIST>().mails.size() : 0;
  };
  // 2 would stand there twice, so nothing is accepted.
  EXPECT_TRUE(choose(2).myLottery.empty());
  EXPECT_EQ(choose(1).myLottery.size(), 7u);
  EXPECT_EQ(choose(9).myLottery.front(), 1) << "once chosen, they stay";
  const LotteryNumbers yesterday = last<G2C_LUCKY_LOTTERY>().lastLottery;
  at(MIDNIGHT + LOTTERY_HOUR * HOUR - 1);
  EXPECT_EQ(last<G2C_LUCKY_LOTTERY>().myLottery.size(), 7u);
  at(now + 1);
  const G2C_LUCKY_LOTTERY drawn = last<G2C_LUCKY_LOTTERY>();
  EXPECT_TRUE(drawn.myLottery.empty());
  EXPECT_TRUE(isLotterySet(drawn.lastLottery));
  EXPECT_NE(drawn.lastLottery, yesterday);
  at(now + 1);
  // The draw is not fixed by the test, so both outcomes are allowed: a letter if the numbers won,
  // a refusal code if they lost.
  const bool hasWon = lotteryTier({1, 2, 3, 4, 5, 6, 7}, drawn.lastLottery);
  EXPECT_EQ(letters(), hasWon) << "nobody wants a letter each evening that says nothing";
  EXPECT_EQ(refusal(), hasWon ? 0 : RESULT_LOTTERY_LOST);

  // a draw that nobody saw is settled at the next login, with the same numbers for everybody
  choose(1);
  Visitor other(realm);
  other.playSample("wren");
  openAllFeatures(*other.session);
  other.session->part<realm::Hero>().createTime = hero.createTime;
  // No beat yet: one player settles the draw by asking, the other by the beat.
  now += DAY;
  other.send(C2G_LUCKY_LOTTERY_QUERY{});
  realm.beat();
  EXPECT_EQ(last<G2C_LUCKY_LOTTERY>().lastLottery, other.last<G2C_LUCKY_LOTTERY>().lastLottery);

  // after the last draw there is nothing to choose for
  now = realm::luckRun(*session, LUCKY_NUMBERS)->etime - 1;
  realm.beat();
  // Reads away an older result, so that the next one belongs to the choice below.
  refusal();
  EXPECT_TRUE(choose(1).myLottery.empty());
  EXPECT_EQ(refusal(), RESULT_LOTTERY_LAST);
}

// Who plays in the very second of a draw, or of midnight, is before the beat that tells of it.
TEST_F(LuckGamesTest, ADrawCountsBeforeItsBeat) {
  send(C2G_LUCKY_LOTTERY_SELECT{1, 2, 3, 4, 5, 6, 7});
  now = MIDNIGHT + LOTTERY_HOUR * HOUR;
  send(C2G_LUCKY_LOTTERY_QUERY{});
  EXPECT_TRUE(last<G2C_LUCKY_LOTTERY>().myLottery.empty());
  send(C2G_LUCKY_LOTTERY_SELECT{1, 2, 3, 4, 5, 6, 7});
  now += DAY;
  // A choice stays until its draw, so 8 can be in front here because the message itself settles
  // the draw first.
  send(C2G_LUCKY_LOTTERY_SELECT{8, 2, 3, 4, 5, 6, 7});
  EXPECT_EQ(last<G2C_LUCKY_LOTTERY>().myLottery.front(), 8);
}

TEST_F(LuckGamesTest, TheClientHearsOfANewDayFromWhateverBeginsIt) {
  send(C2G_SOLT_MACHINE_GET_DATA{});
  now = MIDNIGHT + DAY;
  // Forgotten here, so that finding it again proves a new message.
  heard.erase(messageIdOf<G2C_HERO_INFO>);
  send(C2G_MYSTERTIOUS_STELE_DATA{});
  EXPECT_TRUE(heard.contains(messageIdOf<G2C_HERO_INFO>));
}

TEST_F(LuckGamesTest, TheSteleLeadsFromKeyToKey) {
  send(C2G_MYSTERTIOUS_STELE_DATA{});
  const auto stele = [&] { return last<G2C_MYSTERTIOUS_STELE>(); };
  EXPECT_EQ(last<G2C_MYSTERTIOUS_ACTION>().action, STELE_SPIN);
  // Kept now, because finishing the last layer begins a new stele. It counts from 1, hence the - 1
  // below.
  const int waits = stele().thirdPrize;
  for (int layer = 1; layer <= STELE_LAYERS; ++layer) {
    EXPECT_EQ(stele().curLayer, layer);
    heard.erase(messageIdOf<G2C_MYSTERTIOUS_STELE_KEY>);
    std::set<int> found;
    for (int stone = 1; !heard.contains(messageIdOf<G2C_MYSTERTIOUS_STELE_KEY>); ++stone) {
      ASSERT_LE(stone, STELE_STONES);
      const int64_t before = diamonds();
      // The second request for the same stone must neither add a prize nor be charged.
      for (int twice = 0; twice < 2; ++twice) send(C2G_MYSTERTIOUS_STELE_GET_DATA{stone});
      ASSERT_EQ(stele().layerPrize.size(), size_t(stone));
      found.insert(stele().layerPrize.back().prize);
      if (!heard.contains(messageIdOf<G2C_MYSTERTIOUS_STELE_KEY>))
        EXPECT_EQ(diamonds(), before - steleStonePrice(layer)) << "a stone is paid once";
    }
    EXPECT_EQ(found.size(), stele().layerPrize.size());
    send(C2G_MYSTERTIOUS_STELE_DATA{});  // who leaves before he has seen it goes on all the same
  }
  EXPECT_EQ(last<G2C_MYSTERTIOUS_STELE_KEY>().prize.entry, steleFinals()[size_t(waits - 1)].entry);
  EXPECT_EQ(stele().curLayer, 1);

  // Enough for one paid refresh after the free ones, so the loop ends with nothing left and the
  // next is refused.
  setMoney(bag, DIAMONDS, STELE_REFRESH_PRICE);
  for (int i = 0; i < STELE_FREE_REFRESHES + 1; ++i) {
    const int before = stele().thirdPrize;
    send(C2G_MYSTERTIOUS_STELE_REFRESH_PRIZE{});
    EXPECT_NE(stele().thirdPrize, before) << "the last prize is all that a refresh can change";
  }
  EXPECT_EQ(diamonds(), 0);
  send(C2G_MYSTERTIOUS_STELE_REFRESH_PRIZE{});
  EXPECT_EQ(refusal(), RESULT_NO_DIAMONDS);
  for (const int wrong : {-1, 0, 10}) send(C2G_MYSTERTIOUS_STELE_GET_DATA{wrong});
  EXPECT_TRUE(stele().layerPrize.empty());
}

}  // namespace
