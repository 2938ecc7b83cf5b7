/*
 * Opens the windows in which a player chooses how many to buy, sell, use or compose, and checks
 * the numbers offered and the number handed back. A whole client runs behind them: a test sets up
 * money and items inside the engine, waits for the window, then presses and types as a player
 * would. Confirmed numbers gather in one list, which shows both what was chosen and that nothing
 * was chosen too early. Later tests reach the same windows from the market, from other screens and
 * from tables, and try a drop-down list as well.
 */
#include <gtest/gtest.h>

#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Deal/ComboBoxFrame.h"
#include "game/logic/ui/Deal/DealItemFrame.h"
#include "game/logic/ui/Deal/GoodBuyFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/Item.h"
#include "story/Player.h"
#include "tests/TestFolder.h"

namespace {

constexpr int PURSE = 40004, SWORD = 1003;  // ten purses may be bought in a day and twenty sold; a sword is blue

struct DealTest : testing::Test {
  DealTest() { player.startGame(); }

  // An item with an id is put among the hero's things first; one without is merely on offer. The
  // effects given replace those of the tables, so that a test decides what can be composed.
  void open(const ItemRecord& item, const Deal& deal, const Value& effects = {}) {
    player.engine.call("test", [&] {
      ItemSystem& items = ItemSystem::getInstance();
      if (item.id) items.receive({.changed = {item}});
      // A copy held by the fixture, because the item points to it and the window is still open
      // when this call has returned.
      kind = *items.getItemTemplateInfo(item.entry);
      kind.effects = effects;
      auto subject = make<Item>();
      subject->data = item;
      subject->ref = &kind;
      showDealItemFrame(*subject, deal, {[this](int count) { chosen.push_back(count); }});
    });
    player.wait(0.4);
  }
  void press(const std::string& control) {
    player.press("DealItemFrame/" + control);
    player.wait(0.4);
  }
  void setMoney(int coins, int diamonds) {
    // Mind the names: store_cash holds the coins and gold the diamonds.
    player.engine.call("test", [&] { SetHeroProperties(Value::record({{"store_cash", coins}, {"gold", diamonds}})); });
  }
  // The number chosen and the most allowed, joined to a text such as "1/10".
  std::string number() const {
    return player.shownText("DealItemFrame/choose_num") + player.shownText("DealItemFrame/choose_most");
  }
  bool mayConfirm() const { return player.control("DealItemFrame/sure_btn").isEnabled(); }

  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  ItemTemplate kind;
  std::vector<int> chosen;
};

constexpr Price COINS_10{IN_COINS, 10}, DIAMONDS_30{IN_DIAMONDS, 30};

TEST_F(DealTest, EveryKindOfDealHasItsOwnLimitsAndFirstNumber) {
  const ItemRecord some{.id = 7, .entry = 40001, .count = 250}, few{.id = 7, .entry = 40001, .count = 7};
  const Deal stocked{.type = DEAL_BUY, .pirce = {.buy_price = DIAMONDS_30, .buy_count = 50, .buy_max = 60}};
  const Deal soldOut{.type = DEAL_BUY, .pirce = {.buy_price = COINS_10, .buy_count = 0, .buy_max = 60}};
  // The same 3 in the two shapes in which the tables may give it, bare and within a further list.
  const Value stone = Value::list({0, 3}), pair = Value::list({0, Value::list({0, 3})});
  // The most allowed is the smallest of several limits. Of 7 items a market with 35 of 40 takes 5,
  // and one with 45 of 40 takes 0, not a negative number; 100 diamonds at 30 buy 3; 7 stones at
  // three for one make 2. Selling and composing begin at the most, buying and using at 1. Who is
  // too poor for one still gets a number above 0, since confirming leads him to the bank.
  struct {
    const char* what;
    ItemRecord item;
    Deal deal;
    Value effects;
    const char* number;
  } const cases[] = {
      {"sold at most a hundred at once", some, {.type = DEAL_SELL, .pirce = {.sell_price = COINS_10}}, {}, "100/100"},
      {"the market has little room", few, {.type = DEAL_SELL, .pirce = {.sell_count = 35, .sell_max = 40}}, {}, "5/5"},
      {"the market is overfull", few, {.type = DEAL_SELL, .pirce = {.sell_count = 45, .sell_max = 40}}, {}, "0/0"},
      {"bought for what the hero has", {.entry = 40001}, stocked, {}, "1/3"},
      {"without a price it is not for sale", {.entry = 1001}, {.type = DEAL_BUY}, {}, "0/0"},
      {"too poor for one", {.entry = 40001}, {.type = DEAL_BUY, .pirce = {.buy_price = {IN_DIAMONDS, 300}}}, {}, "1/5"},
      {"sold out", {.entry = 40001}, soldOut, {}, "0/0"},
      {"three make one, as a pair", few, {.type = DEAL_COMPOSE_PAIR}, pair, "2/2"},
      {"three make one, as a number", few, {.type = DEAL_COMPOSE_STONE}, stone, "2/2"},
      {"three make one, says the caller", few, {.type = DEAL_COMPOSE, .changeInfo = 3}, {}, "2/2"},
      {"too few to make one", few, {.type = DEAL_COMPOSE, .changeInfo = 8}, {}, "0/0"},
      {"nothing is made of it", few, {.type = DEAL_COMPOSE_STONE}, {}, "0/0"},
      {"used one by one", some, {.type = DEAL_USE}, {}, "1/250"},
  };
  setMoney(1000, 100);
  for (const auto& deal : cases) {
    SCOPED_TRACE(deal.what);
    open(deal.item, deal.deal, deal.effects);
    EXPECT_EQ(number(), deal.number);
    EXPECT_EQ(mayConfirm(), deal.number[0] != '0');
  }
}

TEST_F(DealTest, TheDaysLimitsHoldAndANumberOnceChosenStays) {
  setMoney(100'000, 0);
  const Deal purchase{.type = DEAL_BUY, .pirce = {.entryId = PURSE, .buy_price = COINS_10}};
  open({.entry = PURSE}, purchase);
  EXPECT_EQ(number(), "1/10");
  // Seven steps up from 1 give 8. With 90 coins at 10 the most falls to 9, so the 8 can stay.
  for (int i = 0; i < 7; ++i) press("next_btn");
  setMoney(90, 0);
  EXPECT_EQ(number(), "8/9");
  // Of ten a day 4 are bought, which leaves 6, so the open window lowers the chosen 8 to 6. Of
  // twenty to be sold 18 are gone, so just 2 of the 12 purses below can be sold.
  player.deliver("G2C_ITEM_TRADE_LIMIT",
                 R"({"bought": [{"entry": 40004, "count": 4}], "sold": [{"entry": 40004, "count": 18}]})");
  EXPECT_EQ(number(), "6/6");
  press("sure_btn");
  EXPECT_EQ(chosen, std::vector{6});
  EXPECT_FALSE(player.isShown("DealItemFrame"));

  open({.id = 7, .entry = PURSE, .count = 12}, {.type = DEAL_SELL, .pirce = {.sell_price = COINS_10}});
  EXPECT_EQ(number(), "2/2");
  player.deliver("G2C_ITEMS", R"({"gone": [7]})");
  setMoney(91, 0);
  EXPECT_EQ(number(), "0/0") << "with the next news of the hero";

  // A day later the counts of bought and sold no longer hold, and the coins alone set the limit.
  player.engine.clock.advance(86400);
  player.wait(1);  // the realm tells what the hero really has
  setMoney(90, 0);
  open({.entry = PURSE}, purchase);
  EXPECT_EQ(number(), "1/9") << "of all ten, for 90 coins";
}

TEST_F(DealTest, ANumberIsTypedOrRunsWhileAButtonIsHeld) {
  open({.id = 7, .entry = 40001, .count = 250}, {.type = DEAL_USE});
  player.type("DealItemFrame/choose_num", "37");
  EXPECT_EQ(number(), "37/250");
  // More than there are becomes the most, 250.
  player.type("DealItemFrame/choose_num", "999");
  EXPECT_EQ(number(), "250/250");
  // This button counts down. Held, it must take more than five steps from 250, where a single
  // press would take one.
  player.hold("DealItemFrame/up_btn");
  EXPECT_LT(std::stoi(number()), 245);
  player.type("DealItemFrame/choose_num", "");  // nothing typed: what was chosen holds
  // A typed 0 is raised to 1, the least that can be used, and that is what is confirmed.
  player.type("DealItemFrame/choose_num", "0");
  press("sure_btn");
  EXPECT_EQ(chosen, std::vector{1});
}

TEST_F(DealTest, WhoIsTooPoorIsSentToTheBankAndTheDealWaits) {
  // Five of either are too few for both deals. Lacking diamonds opens one window and lacking coins
  // another, and no number is handed over in either case.
  setMoney(5, 5);
  open({.entry = 40001}, {.type = DEAL_BUY, .pirce = {.buy_price = DIAMONDS_30}});
  press("sure_btn");
  EXPECT_TRUE(player.isSeen("PayFrame"));
  open({.entry = 40001}, {.type = DEAL_BUY, .pirce = {.buy_price = COINS_10}});
  press("sure_btn");
  EXPECT_TRUE(player.isShown("GlodAndPowerBuyFrame"));
  EXPECT_TRUE(player.isShown("DealItemFrame"));
  EXPECT_TRUE(chosen.empty());
}

TEST_F(DealTest, SellingWhatWasBoughtCheaperIsAskedFirst) {
  const ItemRecord bought{.id = 7, .entry = 40001, .count = 3, .source = ItemRecord::FROM_MARKET};
  // The item came from the market, where it costs 8, and would sell for 10, so the player is asked
  // before it goes.
  open(bought, {.type = DEAL_SELL, .pirce = {.buy_price = {IN_COINS, 8}, .sell_price = COINS_10}});
  press("sure_btn");
  player.press("ConfirmFrame/cancel");
  // After a refusal the window stays without its numbers; the next press brings them back, and it
  // takes one more to be asked again.
  EXPECT_FALSE(player.isShown("DealItemFrame/moneyFrame"));
  press("sure_btn");  // shows the numbers again
  EXPECT_TRUE(player.isShown("DealItemFrame/moneyFrame"));
  EXPECT_FALSE(player.isShown("ConfirmFrame"));
  press("sure_btn");
  player.press("ConfirmFrame/ok");
  EXPECT_EQ(chosen, std::vector{3});
}

TEST_F(DealTest, EquipmentIsSoldByThePieceForWhatItsQualityIsWorth) {
  // twice the 5 coins are more than the 8 that were paid
  const ItemRecord sword{.id = 7, .entry = SWORD, .source = ItemRecord::FROM_MARKET, .equip_quality = 3};
  // A single piece leaves no number to choose, so the part with the numbers is hidden and 1 is
  // handed back.
  open(sword, {.type = DEAL_SELL, .pirce = {.buy_price = {IN_COINS, 8}, .sell_price = {IN_COINS, 5}}});
  EXPECT_TRUE(player.shownText("DealItemFrame/card/details").starts_with("Attack (36 ~ 36)"));
  EXPECT_FALSE(player.isShown("DealItemFrame/moneyFrame"));
  press("sure_btn");
  player.press("ConfirmFrame/ok");
  player.press("ConfirmFrame/ok");  // the second question: a pet could use the sword
  EXPECT_EQ(chosen, std::vector{1});
}

// Other screens sell one item for the market: its price comes from there.
TEST_F(DealTest, AnyScreenCanOfferOneItemOfTheMarket) {
  constexpr int HORN = 40245, THREAD = 60021;
  // Tells whether the window came up, which is how a test learns if the market takes the item.
  const auto offer = [this](int entry) {
    player.engine.call("test", [entry] { buyAtMarket(entry); });
    player.wait(0.4);
    return player.isShown("DealItemFrame");
  };
  EXPECT_FALSE(offer(SWORD)) << "it only takes equipment";
  for (const int entry : {HORN, THREAD}) {
    EXPECT_TRUE(offer(entry));
    press("sure_btn");
    player.wait(0.2);
    // Here the purchase goes through to the realm, so the bag itself is looked at and not the list
    // of chosen numbers.
    player.engine.call("test", [&] { EXPECT_GT(ItemSystem::getInstance().ItemCount(entry), 0); });
  }
}

TEST_F(DealTest, WhatHasNoPriceInATableIsNotForFree) {
  // The row leaves price_n empty between its two commas. Read as 0 it would be a gift; instead a
  // letter stands for the price and the button is off.
  engine::writeFile(folder.path + "published/config/Deal/SellItemConfig.csv",
                    "-\nsellId_kn,Id_kn,itemEntry_n,price_n,limit_n\n30,3001,40342,,10\n");
  player.engine.call("test", [&] { player.engine.files.addSearchPath(folder.path + "published/"); });
  player.startGame();  // it reads each table once
  player.open("NationWarExchangeFrame");
  player.wait(0.5);
  EXPECT_EQ(player.shownText("NationWarExchangeFrame/row1/price"), "N");
  EXPECT_FALSE(player.control("NationWarExchangeFrame/row1/buy_btn").isEnabled());
}

TEST_F(DealTest, AMarketGoesWithTheTradingCentreThatOpenedIt) {
  player.open("DealFrame");
  player.press("DealFrame/buy_btn");
  player.wait(0.5);
  EXPECT_TRUE(player.isShown("GoodBuyFrame"));
  // Hides the trading centre alone; the market has to close along with it.
  player.engine.call("test", [] { WngMrg::getInstance().hideWindow("DealFrame"); });
  EXPECT_FALSE(player.isShown("GoodBuyFrame"));
}

TEST_F(DealTest, ADropDownListTellsTheNumberTouched) {
  // Stands in for the fixture's open() within this test. Texts are numbered from 1, as is the
  // answer, so touching "choice 3" gives 3.
  const auto open = [this](size_t texts) {
    std::vector<std::string> list;
    for (size_t i = 1; i <= texts; ++i) list.push_back("choice " + std::to_string(i));
    player.engine.call(
        "test", [&] { showComboBoxFrame({600, 300}, list, {[this](int number) { chosen.push_back(number); }}); });
  };
  open(3);
  player.press("ComboBoxFrame/choice 3/label");
  EXPECT_EQ(chosen, std::vector{3});
  EXPECT_FALSE(player.isShown("ComboBoxFrame"));
  open(25);
  EXPECT_TRUE(player.isSeen("ComboBoxFrame")) << "all of it lies on the screen";
  // A touch beside the list closes it without an answer, so the 3 from before remains the sole
  // entry.
  player.tap({20, 20});
  EXPECT_FALSE(player.isShown("ComboBoxFrame"));
  EXPECT_EQ(chosen, std::vector{3});
}

}  // namespace
