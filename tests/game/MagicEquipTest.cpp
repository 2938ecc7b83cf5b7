/*
 * Tests the gear of spirits and mounts: wearing it, its values, its enhancing, splitting and
 * drawing, and the pearls that spirits carry. Tests that change something put pieces straight into
 * the bag, send the request a player would send, and then look at the same bag and hero records
 * the realm works on. Others ask the rules directly, without a message. Refusals are mostly shown
 * by what stays as it was: an owner, a level or a sum of money.
 */
#include <gtest/gtest.h>

#include "game/net/Equip.h"
#include "game/net/Fairy.h"
#include "game/net/MagicEquip.h"
#include "realm/equip/Workshop.h"
#include "realm/fairy/Fairies.h"
#include "realm/item/Bag.h"
#include "realm/magicEquip/MagicEquip.h"
#include "realm/role/Hero.h"
#include "rules/MagicEquip.h"
#include "tests/game/RealmPlayer.h"

namespace {

// SPARK and OTHER_SPARK compete for one place on a spirit, VEIL has a place of its own, and LANCE
// is not taken by a spirit at all. LUMI is the spirit the requests name.
constexpr int SPARK = 2103, OTHER_SPARK = 2102, VEIL = 2203, LANCE = 2603, THREAD = 60023, LUMI = 601;

// The references bag and hero are drawn from the player's session, so player has to stay declared
// before them.
struct MagicEquipTest : testing::Test {
  Player player;
  realm::Bag& bag = player.session->part<realm::Bag>();
  realm::Hero& hero = player.session->part<realm::Hero>();
  // Puts a new piece into the bag at the given level, without paying for it, and gives the id by
  // which requests name it.
  int64_t piece(int entry, int level = 1) {
    ItemRecord& made = bag.put(entry, 1);
    made.enhance_level = level;
    return made.id;
  }
  // Looks at the first of the piece's values alone, as a whole number, so a rise of less than one
  // may not show.
  int equipValue(int64_t id) { return realm::equipRules().valuesOf(bag.find(id)->piece()).begin()->second; }
  int owner(int64_t id) { return bag.find(id)->equip_owner; }
};

TEST_F(MagicEquipTest, ASpiritWearsOnePieceOfAKind) {
  empty(bag);
  const int64_t spark = piece(SPARK), other = piece(OTHER_SPARK), veil = piece(VEIL), lance = piece(LANCE);
  // The order matters: OTHER_SPARK comes after SPARK and must push it out. The last id belongs to
  // nothing in the bag and must change nothing.
  for (int64_t id : {spark, veil, lance, other, int64_t(999999)}) player.send(C2G_FAIRY_ON_EQUIP{LUMI, id});
  EXPECT_EQ(owner(spark), 0) << "the other one has taken its place";
  EXPECT_EQ(owner(other), LUMI);
  EXPECT_EQ(owner(veil), LUMI);
  EXPECT_EQ(owner(lance), 0);
  player.send(C2G_FAIRY_ON_EQUIP{LUMI + 1, spark});
  EXPECT_EQ(owner(spark), 0) << "there is no such spirit";
  player.send(C2G_FAIRY_OFF_EQUIP{LUMI, veil});
  EXPECT_EQ(owner(veil), 0);
}

TEST_F(MagicEquipTest, FourEnhancedPiecesResonate) {
  constexpr int CROWN = 2303, WINGS = 2403;
  // Adds up the spirit's gear from nothing at each call, so a change made directly to a worn piece
  // shows at the next one.
  const auto attack = [this] {
    GearValues gear;
    realm::addGear(*player.session, MagicKind::Fairy, LUMI, gear);
    return int(gear.with(ATTACK, 0));
  };
  empty(bag);
  hero.level = 70;
  const int64_t spark = piece(SPARK, 20);
  const int alone = equipValue(spark);
  for (int64_t id : {spark, piece(VEIL, 15), piece(CROWN, 10)}) player.send(C2G_FAIRY_ON_EQUIP{LUMI, id});
  // The veil and the crown bring no attack of their own, so the sum is still that of the spark.
  // Three pieces do not resonate, though each has reached level 10.
  EXPECT_EQ(attack(), alone);
  const int64_t wings = piece(WINGS, 9);
  player.send(C2G_FAIRY_ON_EQUIP{LUMI, wings});
  EXPECT_EQ(attack(), alone);
  // The weakest of the four decides: with levels 20, 15, 10 and 9 there is nothing, and with 10 in
  // place of 9 there are 12 more attack.
  bag.find(wings)->enhance_level = 10;
  EXPECT_EQ(attack(), alone + 12);
}

TEST_F(MagicEquipTest, TheFirstLevelsOfThePoorestGearCount) {
  constexpr int POOR_SPARK = 2101, OLD_LANCE = 2601, LEVELS = 10;
  for (int entry : {POOR_SPARK, OLD_LANCE}) {
    const int64_t poor = piece(entry);
    // The value must grow with each single level. On gear with small values, rounding could easily
    // swallow a step that the player has paid for.
    for (int level = 1; level <= LEVELS; ++level) {
      const int before = equipValue(poor);
      bag.find(poor)->enhance_level = level + 1;
      EXPECT_GT(equipValue(poor), before) << entry << " at " << level;
    }
  }
}

// Speed is read in percent, with two digits behind the point.
TEST_F(MagicEquipTest, EachLevelOfWingsAndHorseshoesCanBeRead) {
  constexpr int LEVELS = 49;
  const EquipRules& rules = realm::equipRules();
  for (const int entry : {2401, 2405, 2901, 2905}) {
    EquipPiece piece{.entry = entry};
    // Takes the lowest roll the entry can have, where a level adds least. If its steps can be
    // read, those of better rolls can too.
    piece.build.baseFactorValue = rules.baseRange(entry).low / rules.legend(entry)->value;
    for (piece.level = 1; piece.level < LEVELS;) {
      const double before = rules.speedShare(piece);
      ++piece.level;
      // A share of 0.0001 is 0.01 percent, the smallest change that two digits behind the point
      // can show.
      EXPECT_GE(rules.speedShare(piece) - before, 0.0001) << entry << " at " << piece.level;
    }
  }
}

TEST_F(MagicEquipTest, MostOfAPieceComesBack) {
  const EquipRules& rules = realm::equipRules();
  int64_t coins = 0;
  int threads = 0;
  // A piece at level 5 has paid for four steps, those from the levels 1 to 4.
  for (int level = 1; level < 5; ++level) {
    coins += rules.enhanceStep(SPARK, level)->needFunds;
    threads += rules.enhanceStep(SPARK, level)->materialList.count;
  }
  const SplitRefund plain = splitRefund(rules, {{.entry = SPARK}});
  EXPECT_EQ(plain.coins, 0);
  EXPECT_TRUE(plain.materials.empty());
  EXPECT_GT(plain.powder, 0);
  const SplitRefund risen = splitRefund(rules, {{.entry = SPARK, .level = 5}, {.entry = SPARK}});
  // Eight tenths come back, rounded down: of 7 threads it would be 56 / 10, so 5. The plain piece
  // in the list adds nothing here, but brings as much powder as the risen one.
  EXPECT_EQ(risen.coins, coins * 8 / 10);
  EXPECT_EQ(risen.materials.at(THREAD), threads * 8 / 10);
  EXPECT_EQ(risen.powder, 2 * plain.powder);

  constexpr int DAWN_SWORD = 3001, DAWN_ORE = 60011, COMET_SWORD = 3003, AURORA_SWORD = 3004;
  // The only ore that went into it is named, too, though nothing of it is left.
  EXPECT_EQ(splitRefund(rules, {{.entry = DAWN_SWORD, .level = 6}}).materials, (std::map{std::pair{DAWN_ORE, 0}}));
  // The cheapest way to level 90 is to pay the offer's price at each step. Were more than that to
  // come back, a player could earn coins by enhancing and splitting in turn.
  int64_t paid = 0;
  for (int level = 1; level < 90; ++level)
    paid += EquipRules::enhanceFunds(*rules.enhanceStep(COMET_SWORD, level), true);
  for (const int entry : {COMET_SWORD, AURORA_SWORD}) {  // what it can be made into keeps its levels
    const int64_t back = splitRefund(rules, {{.entry = entry, .level = 90}}).coins;
    EXPECT_GT(back, 0);
    EXPECT_LE(back, paid) << "in the week of the offer, for " << entry;
  }
}

// Every piece is paid for once and comes back once, whatever the list says.
TEST_F(MagicEquipTest, SplittingTrustsNoList) {
  const int64_t spark = piece(SPARK, 5), worn = piece(VEIL), sword = piece(1001);
  // Marks the veil as worn without sending a request, as the list below needs a piece that must
  // not be split.
  bag.find(worn)->store = ItemRecord::WORN_BY_FAIRY;
  bag.find(spark)->gems = {0, 61001};
  const int gems = bag.count(61001);
  setMoney(bag, DIAMONDS, 100);
  for (const int currency : {COINS, POWDER}) setMoney(bag, currency, 0);
  // Each list has something in it that spoils it, or nothing at all. One bad entry refuses the
  // whole list, so the spark and the diamonds must still be there after the four of them.
  for (const auto& list : {std::vector{spark, worn}, {spark, sword}, {spark, int64_t(999999)}, {}})
    player.send(C2G_ITEM_EQUIP_SPLIT{list});
  EXPECT_TRUE(bag.find(spark));
  EXPECT_EQ(bag.money(DIAMONDS), 100);
  // The same id twice counts as one piece: one fee, one refund and one gem back. The purses were
  // set to 0 above, so they now hold exactly the refund.
  player.send(C2G_ITEM_EQUIP_SPLIT{{spark, spark}});
  EXPECT_FALSE(bag.find(spark));
  EXPECT_EQ(bag.count(61001), gems + 1);
  EXPECT_EQ(bag.money(DIAMONDS), 100 - SPLIT_DIAMONDS);
  const SplitRefund back = splitRefund(realm::equipRules(), {{.entry = SPARK, .level = 5}});
  EXPECT_EQ(bag.money(COINS), back.coins);
  EXPECT_EQ(bag.money(POWDER), back.powder);
  const int64_t next = piece(SPARK);
  // One diamond less than the fee, and the piece must stay.
  setMoney(bag, DIAMONDS, SPLIT_DIAMONDS - 1);
  player.send(C2G_ITEM_EQUIP_SPLIT{{next}});
  EXPECT_TRUE(bag.find(next));
}

TEST_F(MagicEquipTest, ADrawIsPaidAndBringsGearOfItsKind) {
  setMoney(bag, POWDER, 450);
  setMoney(bag, DIAMONDS, 14);
  empty(bag);
  // A draw costs 200 powder, so 450 pays for two and leaves 50. The third is refused, as is the
  // ride's draw with 14 diamonds where 15 are asked.
  for (int i = 0; i < 3; ++i) player.send(C2G_FAIRY_EQUIP_EXCHANGE{Powder});
  player.send(C2G_RIDE_EQUIP_EXCHANGE{RMB});
  ASSERT_EQ(bag.all().size(), 2u);
  EXPECT_EQ(bag.money(POWDER), 50);
  setMoney(bag, DIAMONDS, 15);
  player.send(C2G_RIDE_EQUIP_EXCHANGE{RMB});
  ASSERT_EQ(bag.all().size(), 3u);
  EXPECT_EQ(bag.money(DIAMONDS), 0);
  const auto& items = realm::itemTemplates();
  // Relies on the bag listing its pieces in the order in which they came.
  EXPECT_TRUE(items.at(bag.all()[0].entry).isFairy() && items.at(bag.all()[1].entry).isFairy());
  EXPECT_TRUE(items.at(bag.all()[2].entry).isRide());
}

TEST_F(MagicEquipTest, AnOfferLowersPrices) {
  EXPECT_EQ(drawPrice(MagicKind::Fairy, true).powder, drawPrice(MagicKind::Fairy, false).powder);
  EXPECT_EQ(drawPrice(MagicKind::Fairy, true).diamonds, 12);
  EXPECT_EQ(drawPrice(MagicKind::Ride, true).powder, 160);
  // One draw a week, with the purse filled to 100 before each, shows the price of that week. In
  // four weeks the offer comes once, at 12 instead of 15.
  std::vector<int64_t> paid;  // week by week
  int64_t now = player.realm.now();
  player.realm.now = [&now] { return now; };
  for (int week = 0; week < 4; ++week, now += realm::WEEK) {
    setMoney(bag, DIAMONDS, 100);
    player.send(C2G_RIDE_EQUIP_EXCHANGE{RMB});
    paid.push_back(100 - bag.money(DIAMONDS));
  }
  player.realm.now = [now] { return now; };  // the realm outlives this
  EXPECT_EQ(std::ranges::count(paid, 12), 1);
  EXPECT_EQ(std::ranges::count(paid, 15), 3);
}

// The works of the workshop that roll words are for legend gear alone.
TEST_F(MagicEquipTest, TheWorkshopOnlyEnhancesIt) {
  const int64_t spark = piece(SPARK);
  hero.level = 38;
  // There is plenty of all that is needed, so what fails below does not fail for want of means.
  setMoney(bag, COINS, 1'000'000);
  setMoney(bag, POWDER, 10'000);
  bag.put(THREAD, 100);
  player.send(C2G_ITEM_EQUIP_STRENGTHEN{spark});
  EXPECT_EQ(bag.find(spark)->enhance_level, 2);
  player.send(C2G_EQUIP_ADD_STAR{spark});
  player.send(C2G_EQUIP_XI_LIAN{spark});
  player.send(C2G_EQUIP_PROMATE{spark, PAY_POWDER});
  player.send(C2G_EQUIP_CAST{spark});
  EXPECT_EQ(bag.find(spark)->equip_star, 0);
  EXPECT_EQ(bag.money(POWDER), 10'000);
}

TEST_F(MagicEquipTest, APearlWakesGrowsAndKeepsWhatItsPlayerWants) {
  // The pearl is held by reference, so it shows each change at once. Requests count pearls from 1:
  // index 1 is the one at place 0 here.
  FairyPearl& pearl = player.session->part<realm::Fairies>().fairies.at(0).pearlList.at(0);
  constexpr int DUST = 40134, STONE = 40135;
  hero.level = 75;
  pearl = {};
  bag.put(DUST, 1000);
  bag.put(STONE, 100);
  player.send(C2G_FAIRY_PEARL_RECAST{1});
  EXPECT_EQ(player.session->part<realm::Fairies>().recast.index, 0) << "it still sleeps";
  // The first level is what wakes the pearl and gives it its words.
  player.send(C2G_FAIRY_PEARL_LEVEL{1});
  ASSERT_EQ(pearl.level, 1);
  EXPECT_FALSE(pearl.words.empty());
  while (pearl.level < opFairyConfig::pearlMaxLevel && bag.count(DUST) > 10) player.send(C2G_FAIRY_PEARL_LEVEL{1});
  EXPECT_EQ(pearl.level, opFairyConfig::pearlMaxLevel);
  const int dust = bag.count(DUST);
  // Pearl 1 is at its highest level and the other numbers name no pearl, so none of these may take
  // dust.
  for (int index : {0, 1, 5, -1}) player.send(C2G_FAIRY_PEARL_LEVEL{index});
  EXPECT_EQ(bag.count(DUST), dust);

  const double before = pearl.value;
  // A recast only makes an offer. The pearl keeps its value until the offer is confirmed with the
  // number of the same pearl.
  player.send(C2G_FAIRY_PEARL_RECAST_ONE_KEY{1, 2});
  const auto offered = player.last<G2C_FAIRY_PEARL_RECAST>();
  EXPECT_GE(offered.value, 80) << "gold, with so many stones";
  EXPECT_EQ(pearl.value, before);
  player.send(C2G_FAIRY_PEARL_RECAST_CONFIRM{2});
  EXPECT_EQ(pearl.value, before) << "another pearl was washed";
  player.send(C2G_FAIRY_PEARL_RECAST_CONFIRM{1});
  EXPECT_EQ(pearl.value, offered.value);
  bag.put(STONE, 100);
  bag.put(PEARL_ONE_KEY_ITEM, 1);
  // The 7 is a mark: had the earlier offer stayed after its confirmation, confirming again would
  // overwrite it.
  pearl.value = 7;
  player.send(C2G_FAIRY_PEARL_RECAST_CONFIRM{1});
  EXPECT_EQ(pearl.value, 7) << "nothing waits any more";
  // Puts the gold value back, so that the next request asks for less than the pearl already has.
  // It must still be carried out and cost its item.
  pearl.value = offered.value;
  const int keys = bag.count(PEARL_ONE_KEY_ITEM);
  player.send(C2G_FAIRY_PEARL_RECAST_ONE_KEY{1, 1});
  EXPECT_EQ(bag.count(PEARL_ONE_KEY_ITEM), keys - 1) << "gold is better than purple, but he may want another bonus";
}

}  // namespace
