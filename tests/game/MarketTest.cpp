/*
 * Trades with the market and the black market by messages and checks what the hero's bag holds
 * afterwards. The fixture is itself the Player, so a test calls send() and then reads `bag` or the
 * last answer. The realm's clock follows `day`, which a test raises to reach the next day, unless
 * it puts in a clock of its own. Prices are checked against `dealtIn`, read from the same kind of
 * table rows the rules use.
 */
#include <gtest/gtest.h>

#include "game/net/Deal.h"
#include "game/net/Item.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "rules/Luck.h"
#include "rules/Tables.h"
#include "rules/battle/Dice.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int PURSE = 40004, SUN_SWORD = 1005, NECTAR = 40126;

struct MarketTest : testing::Test, Player {
  MarketTest() {
    // The clock reads `day` at each call, so ++day is enough to move the realm on by exactly 24
    // hours. The added 43200 seconds make it the middle of the day.
    realm.now = [this] { return day * 86400 + 43200; };
    openAllFeatures(*session);
  }

  realm::Bag& bag = session->part<realm::Bag>();
  int64_t day = 20000;
  const std::map<int, TradeConfig> dealtIn = rowsBy(&TradeConfig::item, tableRows<TradeConfig>("Deal/itemTrade.csv"));
};

// All that the hero has, the gems in his equipment too.
struct Wealth {
  std::map<int, int64_t> money;
  std::map<int, int> items;
  explicit Wealth(const realm::Bag& bag) : money{{IN_COINS, bag.money(COINS)}, {IN_DIAMONDS, bag.money(DIAMONDS)}} {
    for (const ItemRecord& item : bag.all()) {
      items[item.entry] += item.count;
      for (int gem : item.gems) ++items[gem];
    }
    // A zero among the gems is no item, yet the loop has counted it under entry 0.
    items.erase(0);
  }
};

TEST_F(MarketTest, NoCoinAndNoItemIsLostOrMadeInManyTrades) {
  Dice dice(11);
  std::vector<int> entries;
  for (const auto& [entry, row] : dealtIn) entries.push_back(entry);
  int trades = 0;
  for (int round = 0; round < 5000; ++round) {
    if (dice.chance(1)) ++day;
    if (dice.chance(2)) bag.earn(COINS, 5000);
    const Wealth before(bag);
    if (dice.chance(50)) {
      // The count runs from -2 to 9 or from -2 to 197, so requests for nothing, for less than
      // nothing and for too much come up as well.
      send(C2G_ITEM_TRADE_SALE{entries[size_t(dice.below(int(entries.size())))],
                               dice.below(dice.chance(80) ? 12 : 200) - 2});
    } else {
      // One to four lots, so front() below has something to give. With an empty bag the id is 7
      // and the bag is not indexed.
      C2G_ITEM_TRADE_BUY sale{{}, DEAL_GOODS};
      for (int lots = dice.below(4); lots >= 0; --lots)
        sale.sellList.push_back(
            {dice.chance(5) || bag.all().empty() ? 7 : bag.all()[size_t(dice.below(int(bag.all().size())))].id,
             dice.below(40) - 3});
      // The same lot named twice must not be paid for twice.
      if (dice.chance(20)) sale.sellList.push_back(sale.sellList.front());
      send(sale);
    }
    const Wealth after(bag);
    auto money = before.money;
    auto entriesNow = before.items;
    // insert() keeps the entries already there, so this only joins the keys: items sold out and
    // items newly bought are both visited.
    entriesNow.insert(after.items.begin(), after.items.end());
    for (const auto& [entry, ignored] : entriesNow) {
      const int more = (after.items.contains(entry) ? after.items.at(entry) : 0) -
                       (before.items.contains(entry) ? before.items.at(entry) : 0);
      if (!more || entry == GoldenEggs::HAMMER) continue;  // whoever spends diamonds gets those
      ++trades;
      // at() throws if an item has changed that the market does not deal in, which fails the test.
      const TradeConfig& row = dealtIn.at(entry);
      const ItemTemplate& item = realm::itemTemplates().at(entry);
      // Three more at a sale price of 50 take 150 from the expected money; two fewer at a worth of
      // 20 add 40.
      money[row.salePrice.currency] -=
          more * (more > 0 ? row.salePrice.amount : marketWorth(row.buyPrice, item, item.quality));
    }
    ASSERT_EQ(after.money, money) << "in round " << round;
    ASSERT_GE(after.money.at(IN_COINS), 0);
    ASSERT_GE(after.money.at(IN_DIAMONDS), 0);
  }
  // If nearly every request were refused, the balance would hold without proving anything.
  EXPECT_GT(trades, 500);
}

// No way through the market may end richer than it began.
TEST_F(MarketTest, AsksMoreThanItPays) {
  for (const auto& [entry, row] : dealtIn) {
    ASSERT_TRUE(realm::itemTemplates().contains(entry)) << entry;
    const ItemTemplate& item = realm::itemTemplates().at(entry);
    EXPECT_NE(dealGoodsOf(item), NOT_DEALT_IN) << entry;
    if (row.salePrice.amount) EXPECT_GT(row.salePrice.amount, marketWorth(row.buyPrice, item, item.quality)) << entry;
  }
}

TEST_F(MarketTest, HasItsStockAndItsLimitForADay) {
  setMoney(bag, COINS, 10'000'000);
  const auto buyPurses = [&](int count) {
    const int before = bag.count(PURSE);
    send(C2G_ITEM_TRADE_SALE{PURSE, count});
    return bag.count(PURSE) - before;
  };
  // A request over the limit is refused whole, not cut down to ten.
  EXPECT_EQ(buyPurses(11), 0) << "ten a day";
  EXPECT_EQ(buyPurses(10), 10);
  EXPECT_EQ(buyPurses(1), 0);
  send(C2G_ITEM_TRADE_LIST{DEAL_GOODS});
  const auto list = last<G2C_ITEM_TRADE_LIST>();
  EXPECT_EQ(findBy(list.rows, &TradeRow::entryId, PURSE)->buy_count, 190);
  ++day;
  EXPECT_EQ(buyPurses(1), 1);
}

TEST_F(MarketTest, WhatIsWornStaysAndGemsComeBack) {
  ItemRecord& sword = firstOf(bag, SUN_SWORD);
  // The trade may remove the record that `sword` refers to, so from here on it is looked up by its
  // id.
  const int64_t id = sword.id;
  const int gem = sword.gems.at(0), gems = bag.count(gem);
  sword.store = ItemRecord::WORN_BY_PET;
  send(C2G_ITEM_TRADE_BUY{{{id, 1}}, DEAL_EQUIP});
  ASSERT_TRUE(bag.find(id));
  bag.find(id)->store = 0;
  send(C2G_ITEM_TRADE_BUY{{{id, 1}}, DEAL_EQUIP});
  EXPECT_FALSE(bag.find(id));
  EXPECT_EQ(bag.count(gem), gems + 1);
  EXPECT_EQ(last<G2C_ITEM_GAIN>().itemEntryId, gem) << "he is told";
}

TEST_F(MarketTest, TheBlackMarketKeepsItsHoursAndItsNumbers) {
  setMoney(bag, COINS, 1'000'000);
  int bought = 0;
  for (int i = 0; i < 8; ++i) {
    const int before = bag.count(NECTAR);
    const int64_t money = bag.money(COINS);
    send(C2G_ITEM_BLACK_MARKET_SALE{NECTAR, 1});
    bought += bag.count(NECTAR) - before;
    // A refused purchase adds nothing to the bag, so it must cost 6000 * 0 as well.
    EXPECT_EQ(money - bag.money(COINS), 6000 * (bag.count(NECTAR) - before));
  }
  EXPECT_EQ(bought, 5);
  const auto offersAt = [&](int hour) {
    // mktime() takes these as local hours. It runs once, as the lambda is made, so the clock then
    // stands still.
    std::tm time{.tm_hour = hour, .tm_mday = 1, .tm_mon = 5, .tm_year = 130};
    realm.now = [at = std::mktime(&time)] { return int64_t(at); };
    send(C2G_ITEM_BLACK_MARKET_LIST{DEAL_MATERIAL});
    return last<G2C_ITEM_BLACK_MARKET_LIST>().blackMarketList.size();
  };
  EXPECT_EQ(offersAt(11), 0u);
  EXPECT_EQ(offersAt(12), 5u);
  EXPECT_EQ(offersAt(23), 4u);
}

}  // namespace
