// Whatever a player buys, makes, opens or takes apart, no way through the tables may end richer than it began.

#include <gtest/gtest.h>

#include <set>

#include "game/net/Deal.h"
#include "game/net/Pay.h"
#include "realm/Days.h"
#include "realm/auction/Auctions.h"
#include "realm/campaign/Campaign.h"
#include "realm/deal/NpcShop.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "rules/Arena.h"
#include "rules/Auction.h"
#include "rules/ChaosWorld.h"
#include "rules/Festival.h"
#include "rules/HomePage.h"
#include "rules/Ladder.h"
#include "rules/Luck.h"
#include "rules/MagicEquip.h"
#include "rules/MagicStone.h"
#include "rules/Market.h"
#include "rules/MysteryStele.h"
#include "rules/SellItemConfig.h"
#include "rules/SlotMachine.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"
#include "rules/equip/ForgeConfig.h"
#include "tests/game/RealmPlayer.h"

namespace {

using Goods = std::map<int, double>;  // how many of each; of what comes by chance, on average

// One way to turn goods into others. What is given is gone, and a thing that comes by chance has
// its average as a count, which may be a fraction.
struct Exchange {
  std::string what;
  Goods given, got;
};

struct Offer {
  int itemEntry = 0, currency = 1, price = 0, limit = 0;
  FIELDS(itemEntry, currency, price, limit)
};
struct Tier {
  std::string key;
  int need = 0;
  std::vector<Prize> prizes;
  FIELDS(key, need, prizes)
};
struct Pack {
  std::string name;
  int usualPrice = 0, price = 0;
  std::vector<Prize> items;
  FIELDS(name, usualPrice, price, items)
};
struct Card {
  int entry = 0, count = 1, weight = 1;
  FIELDS(entry, count, weight)
};

// battles() finds the auction sales again by this text, so both places have to use the same
// constant.
constexpr auto AUCTION = "sell at an auction";

// Gathers the exchanges from the tables as soon as it is built. Then reckon() works out what
// things cost and are worth, and until that is done costOf() and worthOf() have no prices to go
// by. Whoever wants other exchanges, as battles() does, has to change the list before reckon().
struct Economy {
  Economy() {
    add("the bank", {{DIAMONDS, DIAMOND_DEALS[0].diamonds}}, {{COINS, DIAMOND_DEALS[0].amount}});
    shops();
    festivals();
    items();
    workshop();
    auctions();
  }

  void add(std::string what, Goods given, Goods got) {
    exchanges.push_back({std::move(what), std::move(given), std::move(got)});
  }
  static int currency(int kind) { return kind == IN_DIAMONDS ? DIAMONDS : COINS; }
  static Goods goods(const std::vector<Prize>& prizes) {
    Goods all;
    for (const Prize& prize : prizes) all[prize.entry] += prize.count;
    return all;
  }

  void shops() {
    for (const TradeConfig& row : tableRows<TradeConfig>("Deal/itemTrade.csv")) {
      const ItemTemplate& item = realm::itemTemplates().at(row.item);
      const int money = currency(row.salePrice.currency);
      // A price of 0 means that the market does not sell the thing or, below, does not take it
      // back.
      if (row.salePrice.amount) add("buy at the market", {{money, row.salePrice.amount}}, {{row.item, 1}});
      if (row.buyPrice)
        add("sell at the market", {{row.item, 1}}, {{money, marketWorth(row.buyPrice, item, item.quality)}});
    }
    for (const Offer& row : tableRows<Offer>("Deal/blackMarket.csv"))
      add("the black market", {{currency(row.currency), row.price}}, {{row.itemEntry, 1}});
    for (const Pack& row : tableRows<Pack>("Recharge/packs.csv"))
      add("a pack", {{DIAMONDS, row.price}}, goods(row.items));
    Goods drawn;
    double all = 0;
    for (const CardPrize& card : tableRows<CardPrize>("Welfare/ChoujiangConfig.csv")) all += card.weight;
    // The sum of the weights has to be known first, so the table is gone through twice. Two pieces
    // on a card of weight 5 out of 50 count as 0.2.
    for (const CardPrize& card : tableRows<CardPrize>("Welfare/ChoujiangConfig.csv"))
      drawn[card.prize().entry] += card.prize().count * card.weight / all;
    add("the day's cards", {{DIAMONDS, CARD_DRAW_PRICE}}, drawn);
    for (const LuckGame& game : luckGames()) {
      Goods won;
      double weights = 0;
      for (const LuckPrize& prize : luckBoard(game.key)) weights += prize.weight;
      for (const LuckPrize& prize : luckBoard(game.key)) won[prize.entry] += prize.count * prize.weight / weights;
      // The price is a tenth of that for ten draws at once: 90 for ten makes 9 a draw. Games
      // without such a price are left out.
      if (game.tenPrice) add("a draw of " + game.title, {{DIAMONDS, game.tenPrice / 10.}}, won);
    }
    // A box is opened until it holds what it stands for; what comes before is little.
    for (const LuckyBox& box : luckyBoxes()) {
      // The average number of openings if each succeeds with this chance and the last allowed one
      // ends it in any case. With 50 percent and 2 times it is (1 - 0.25) / 0.5 = 1.5. The chance
      // must not be 0, as it is the divisor.
      const double chance = box.chance / 100., openings = (1 - std::pow(1 - chance, box.times)) / chance;
      add("a lucky box", {{DIAMONDS, box.price * openings}}, {{box.entry, 1}});
    }
    Goods spun;
    double spins = 0;
    for (const SlotPrize& prize : slotPrizes()) spins += prize.weight;
    for (const SlotPrize& prize : slotPrizes()) spun[prize.entry] += prize.count * prize.weight / spins;
    add("the slot machine", {{DIAMONDS, luckGame(SLOT_MACHINE).price}}, spun);
    for (const SpaceItem& gift : tableRows<SpaceItem>("Friend/SpaceItem.csv"))
      if (gift.ofOthers) add("a flower for a home page", {{HOME_FLOWERS, 1}}, {{gift.item, 1}});
  }

  void festivals() {
    for (const char* festival : {"christmas", "spring", "halloween"})
      for (const FestivalRecipe& recipe : festivalRecipes(festival))
        add("make at a festival", goods(recipe.need), goods({recipe.get}));
    Goods found;
    double all = 0;
    for (const Card& content : tableRows<Card>("Activity/hauntedPumpkin.csv")) all += content.weight;
    for (const Card& content : tableRows<Card>("Activity/hauntedPumpkin.csv"))
      found[content.entry] += content.count * content.weight / all;
    add("a haunted pumpkin", {{DIAMONDS, opHalloween::pumpkinPrice}}, found);
  }

  void items() {
    static const std::map<std::string, int> MONEY{{"store_cash", COINS}, {"gold", DIAMONDS}, {"legend_powder", POWDER}};
    for (const auto& [entry, item] : realm::itemTemplates()) {
      const auto effect = [&item = item](size_t at) { return item.effects[at]; };
      const int* money = item.action == "gain" ? valueAt(MONEY, effect(0).text()) : nullptr;
      if (money) add("use", {{entry, 1}}, {{*money, effect(1).number()}});
      // So many pieces of this item, by the second effect, make one of the item whose number is in
      // the first.
      if (item.action == "exchangeItem") add("exchange", {{entry, effect(1).number()}}, {{int(effect(0).whole()), 1}});
      if (const auto* super = superItem(entry); super && super->count)
        add("compose", {{entry, super->count}}, {{entry + 1, 1}});
      // The player gets one thing out of the library, so each choice is an exchange of its own
      // rather than all of them together.
      for (const ChoiceItem& choice : tableRows<ChoiceItem>("Item/ChoiceItemConfig.csv"))
        if (item.action == "choiceItem" && choice.lib == effect(0).whole())
          add("choose", {{entry, 1}}, {{choice.itemEntryId, 1}});
    }
  }

  void workshop() {
    const EquipRules& rules = realm::equipRules();
    for (const ForgeRecipe& row : tableRows<ForgeRecipe>(FORGE_RECIPES))
      add("forge", goods(row.material()), {{row.Id, 1}});
    for (const auto& [entry, gear] : rules.legends())
      if (gear.powder) add("gear for powder", {{POWDER, gear.powder}}, {{entry, 1}});
    for (const auto& [source, row] : rules.gems.compounds) {
      Goods given = goods(row.material);
      // The failures to expect before the first success: a rate of 25 percent gives 100 / 25 - 1 =
      // 3, and one of 100 gives none. A failure costs one source gem and the funds, while the
      // other material is counted once.
      const double failures = 100. / row.rate - 1;
      given[source] += failures;
      given[COINS] += row.funds * (1 + failures);
      add("join gems", given, {{row.entryId, 1}});
    }
    for (const MagicKind kind : {MagicKind::Fairy, MagicKind::Ride}) {
      Goods drawn;
      double all = 0;
      for (const MagicDraw& draw : magicDraws(kind)) all += draw.weight;
      for (const MagicDraw& draw : magicDraws(kind)) drawn[draw.entryId] += draw.weight / all;
      add("draw gear", {{DIAMONDS, drawPrice(kind, true).diamonds}}, drawn);
      add("draw gear", {{POWDER, drawPrice(kind, true).powder}}, drawn);
    }
    // Gear is enhanced in the week in which that costs least, and taken apart later.
    for (const auto& [entry, item] : realm::itemTemplates())
      if (rules.legend(entry))
        for (const int level : {1, 20, MOST_ENHANCED}) {
          Goods given{{entry, 1}, {DIAMONDS, SPLIT_DIAMONDS}};
          // Reaching a level takes one step fewer than its number: level 1 costs nothing more, and
          // level 20 takes 19 steps.
          for (int step = 1; step < level; ++step)
            if (const EnhanceStep* next = rules.enhanceStep(entry, step)) {
              given[COINS] += EquipRules::enhanceFunds(*next, true);
              if (next->materialList.entry) given[next->materialList.entry] += next->materialList.count;
            }
          const SplitRefund back = splitRefund(rules, {{.entry = entry, .level = level}});
          Goods got{{COINS, double(back.coins)}, {POWDER, back.powder}};
          for (const auto& [material, count] : back.materials) got[material] += count;
          add("take apart", given, got);
        }
  }

  void auctions() {  // to those who live here
    // The seller gets the price less the house's percentage and the charge: of 100 with 5 percent
    // and a charge of 2, 93 are left.
    for (const AuctionHouseItemConfig& row : tableRows<AuctionHouseItemConfig>("Deal/AuctionHouseItemConfig.csv"))
      add(AUCTION, {{row.entryId, 1}},
          {{DIAMONDS, row.othersPay - row.othersPay * AUCTION_TIMES[0].percent / 100 - row.charge}});
  }

  // What battles bring comes without end, as the stamina for them does. So nobody may pay for it without end: auctions
  // are left out, for those who live here pay a player only so much a day. A test below sees to that.
  void battles() {
    std::erase_if(exchanges, [](const Exchange& way) { return way.what == AUCTION; });
    // The deals must hold one for stamina. It gives stamina a price, and without that the fights
    // would have no cost and would not be compared at all.
    const DiamondDeal& deal = *findBy(DIAMOND_DEALS, &DiamondDeal::what, BUY_STAMINA);
    add("buy stamina", {{DIAMONDS, deal.diamonds}}, {{STAMINA, deal.amount}});
    const auto fight = [this](const char* what, double stamina, const std::vector<int>& items, double chance) {
      Goods won;
      for (const int item : items) won[item] += chance;
      add(what, {{STAMINA, stamina}}, won);
    };
    constexpr int SWEEPS = 50;
    for (const auto& [id, stage] : realm::campaignStages())
      fight("a sweep", sweepStamina(stage.consume, SWEEPS, true) / double(SWEEPS), stage.loot(),
            CampaignStage::LOOT_CHANCE / 100.);
    for (const auto& [id, area] : robberAreas())
      for (int kind = 1; kind <= area.kinds(); ++kind) {
        const std::vector<int> finds = area.room(kind).itemList;
        fight("a robber in chaos", configRobber::power, finds, configRobber::findChance / 100. / double(finds.size()));
      }
    add("a fight in the arena", {{DIAMONDS, arenaFightPrice(0)}}, {{ARENA_POINTS, ARENA_VICTORY}});
    add("a challenge in the league", {{DIAMONDS, opLadder::price}}, {{LADDER_POINTS, opLadder::honourWon}});
    for (const SellItemConfig& row : tableRows<SellItemConfig>("Deal/SellItemConfig.csv"))
      if (const realm::Purse* purse = realm::purseOf(row.sellId); purse && row.isSold())
        add("a shop for points", {{purse->currency, row.price}}, {{row.itemEntry, 1}});
  }

  // What everything costs at least, in coins, and the most that can be made of it. Diamonds are worth what the bank
  // gives. More rounds than there are steps in any chain change nothing, unless a round trip earns something.
  void reckon(double coin = 1) {
    constexpr int ROUNDS = 30;
    const double diamond = double(DIAMOND_DEALS[0].amount) / DIAMOND_DEALS[0].diamonds;
    // Money alone has a value at first. Prices spread from it: what has got a cost can be material
    // for whatever is reckoned after it.
    cost = worth = {{COINS, coin}, {DIAMONDS, diamond}};
    const auto isMoney = [](int entry) { return entry == COINS || entry == DIAMONDS; };
    for (int round = 0; round < ROUNDS; ++round)
      for (const Exchange& way : exchanges) {
        // Looking at the first thing is enough, because a cost is set just where a single kind is
        // got; the price of a mixture could not be divided among its parts. An exchange has to
        // bring something, or there is no first thing.
        const auto [made, count] = *way.got.begin();
        // The cheapest way wins: 100 coins for 4 pieces make 25 each, unless the thing was cheaper
        // before. Money keeps the value it started with.
        if (const auto price = costOf(way.given); price && way.got.size() == 1 && !isMoney(made))
          cost[made] = std::min(cost.contains(made) ? cost[made] : *price / count, *price / count);
        // a single thing that is given, beside money, is worth what comes of it
        double gain = worthOf(way.got);
        // Giving 2 pieces and 10 coins, at 1 a coin, for goods worth 50 makes a piece worth (50 -
        // 10) / 2 = 20.
        std::vector<std::pair<int, double>> things;
        for (const auto& [entry, each] : way.given)
          isMoney(entry) ? void(gain -= each * worth[entry]) : things.push_back({entry, each});
        // With several things given nobody can say which of them earned the gain, so none is
        // valued. The look-up creates a missing worth as 0, so a loss never pulls it below that.
        if (things.size() == 1) worth[things[0].first] = std::max(worth[things[0].first], gain / things[0].second);
      }
  }
  // Gives nothing as soon as one thing has no known way to be had; a sum without it would look too
  // cheap.
  std::optional<double> costOf(const Goods& goods) const {
    double sum = 0;
    for (const auto& [entry, count] : goods) {
      const double* each = valueAt(cost, entry);
      if (!each) return {};
      sum += *each * count;
    }
    return sum;
  }
  // A thing without a known worth adds nothing here, while costOf() gives up on one without a
  // cost.
  double worthOf(const Goods& goods) const {
    double sum = 0;
    for (const auto& [entry, count] : goods)
      if (const double* each = valueAt(worth, entry)) sum += *each * count;
    return sum;
  }

  std::vector<Exchange> exchanges;
  std::map<int, double> cost, worth;
};

// What the stele earns somebody who always knows when to stop, in coins.
struct SteleGain {
  // The economy is merely referred to: it has to be reckoned before, and to live as long as this.
  const Economy& economy;
  int final;
  // Results by layer and set of prizes gone, so that a state reached by drawing the same prizes in
  // another order is worked out once.
  std::map<std::pair<int, unsigned>, double> known = {};

  // The average gain from here on if the player opens another stone or stops, whichever is better.
  // A bit in gone stands for a prize of this layer already drawn, by its place in the list.
  double best(int layer, unsigned gone = 0) {
    if (layer > STELE_LAYERS) return 0;
    if (const double* value = valueAt(known, std::pair(layer, gone))) return *value;
    const std::vector<StelePrize> prizes = steleLayer(layer, final);
    double sum = 0, weights = 0;
    for (size_t i = 0; i < prizes.size(); ++i) {
      if (gone >> i & 1) continue;
      const double* each = valueAt(economy.worth, int(prizes[i].entry));
      // The key leads to the next layer, where nothing is gone yet; another prize leaves the
      // player on this one with its bit set. A key is thus never in gone, and can be drawn as long
      // as the player stays on the layer.
      const double next = prizes[i].key ? best(layer + 1) : best(layer, gone | 1u << i);
      sum += prizes[i].weight * (next + (each ? *each * prizes[i].count : 0));
      weights += prizes[i].weight;
    }
    // Stopping is worth 0, so an average of 80 for a stone that costs 100 gives 0, and one of 120
    // gives 20.
    return known[{layer, gone}] = std::max(0., sum / weights - steleStonePrice(layer) * economy.cost.at(DIAMONDS));
  }
};

std::string list(const Goods& goods) {
  std::string text;
  for (const auto& [entry, count] : goods) {
    const ItemTemplate* item = valueAt(realm::itemTemplates(), entry);
    text += " " + std::to_string(count) + " " + (item ? item->name : std::to_string(entry));
  }
  return text;
}

void expectNoGain(const Economy& economy) {
  // If the tables held next to nothing, hardly any exchange would be compared, and the test would
  // pass without this.
  EXPECT_GT(economy.cost.size(), 50u);
  // Ways whose goods cannot be had are skipped. The factor just above 1 allows for rounding in the
  // sums.
  for (const Exchange& way : economy.exchanges)
    if (const auto price = economy.costOf(way.given))
      EXPECT_LE(economy.worthOf(way.got), *price * 1.000001)
          << way.what << ":" << list(way.given) << " for" << list(way.got);
}

TEST(Economy, NoRoundTripEarnsAnything) {
  Economy economy;
  economy.reckon();
  expectNoGain(economy);
}

TEST(Economy, BattlesDoNotPayForMoreOfThem) {
  Economy economy;
  economy.battles();
  economy.reckon(0);  // coins come by themselves
  expectNoGain(economy);
}

// Whatever a player has swept together, and however much: it brings less than the play money of a day buys.
TEST(Economy, ThoseWhoLiveHereBuyOnlySoMuchFromAPlayerInADay) {
  constexpr int OF_EACH = 10, HOURS = 8;
  constexpr int PLAY_MONEY = 180;  // diamonds
  int64_t now = 0;
  Player player;
  now = realm::midnightOf(player.realm.today()) + 3600 * HOURS;
  player.realm.now = [&] { return now; };
  openAllFeatures(*player.session);
  realm::Bag& bag = player.session->part<realm::Bag>();
  setMoney(bag, DIAMONDS, 10'000);
  for (const auto& [entry, item] : realm::auctionItems())
    for (int i = 0; i < OF_EACH; ++i) player.send(C2G_AUCTION_ON_SHELF{bag.put(entry, 1).id, item.minPrize, HOURS});
  // The time on the shelf is over now, at 16 o'clock, still on the same day.
  now += 3600 * HOURS;
  player.send(C2G_AUCTION_ITEM_LIST{});
  player.send(C2G_AUCTION_RECORD_LIST{});
  int paid = 0;
  for (const AuctionNote& sale : player.last<G2C_AUCTION_RECORD_LIST>().notes) paid += sale.buyPrize;
  EXPECT_GT(paid, 0);
  EXPECT_LE(paid, PLAY_MONEY);
}

// The offers for diamonds spent pay for the whole price, though most of it comes back when the goods are sold again.
// The places of contests are left out: others want them, too.
TEST(Economy, NobodyLivesOnBuyingAndSellingAgain) {
  Economy economy;
  economy.reckon(0);  // nobody gives diamonds for coins
  const auto worth = [&](const Goods& goods) { return economy.worthOf(goods) / economy.worth.at(DIAMONDS); };
  struct Good {
    int price;
    double lost;
  };
  std::vector<Good> goods;  // that a player may buy in a day, those first that bring back most
  // Each piece up to the day's limit is an entry of its own, since the player may stop buying
  // after any of them.
  const auto add = [&](int entry, int price, int limit) {
    goods.insert(goods.end(), size_t(limit), {price, price - worth({{entry, 1}})});
  };
  for (const TradeConfig& row : tableRows<TradeConfig>("Deal/itemTrade.csv"))
    if (row.salePrice.currency == IN_DIAMONDS) add(row.item, row.salePrice.amount, row.limitSell);
  for (const Offer& row : tableRows<Offer>("Deal/blackMarket.csv"))
    if (row.currency == IN_DIAMONDS) add(row.itemEntry, row.price, row.limit);
  // Sorted by the share of the price that is lost: 10 lost of 100 comes before 10 lost of 20.
  std::ranges::sort(goods, {}, [](const Good& good) { return good.lost / good.price; });

  int spent = 0;
  double lost = 0;
  // The day's basket grows by one good at a time, and each size is tried over one to fourteen
  // days, because an offer may pay best just when its need is reached.
  for (const Good& good : goods) {
    spent += good.price;
    lost += good.lost;
    for (int days = 1; days <= 14; ++days) {
      double won = 0;
      for (const Tier& tier : tableRows<Tier>("Recharge/tiers.csv")) {
        // The daily offer pays again each day, the other one once, as soon as the spending of all
        // days reaches its need: 100 a day reach 1000 on the tenth day.
        if (tier.key == "dailyAccConsume" && spent >= tier.need) won += days * worth(Economy::goods(tier.prizes));
        if (tier.key == "limitConsumeActivity" && spent * days >= tier.need) won += worth(Economy::goods(tier.prizes));
      }
      ASSERT_LE(won, days * lost) << spent << " diamonds a day for " << days << " days";
    }
  }
}

TEST(Economy, APackCostsLessThanItsGoodsOneByOne) {
  Economy economy;
  const std::set<std::string> shops{"the bank", "buy at the market", "the black market"};
  // With the packs themselves left in, they could lower the very prices they are measured against.
  std::erase_if(economy.exchanges, [&](const Exchange& way) { return !shops.contains(way.what); });
  economy.reckon();
  for (const Pack& pack : tableRows<Pack>("Recharge/packs.csv")) {
    const Goods goods = Economy::goods(pack.items);
    const auto alone = economy.costOf(goods);
    ASSERT_TRUE(alone) << "nobody sells all of " << pack.name;
    // Half a diamond is allowed for rounding: a usual price of 100 passes if the goods cost 99.5
    // one by one.
    EXPECT_LE(pack.usualPrice, *alone / economy.cost.at(DIAMONDS) + 0.5) << pack.name;
    EXPECT_LT(pack.price, pack.usualPrice) << pack.name;
    for (const AuctionHouseItemConfig& item : tableRows<AuctionHouseItemConfig>("Deal/AuctionHouseItemConfig.csv"))
      EXPECT_FALSE(goods.contains(item.entryId)) << pack.name << " could be sold again at a profit";
  }
}

TEST(Economy, TheEnergyOfStonesCostsNoMoreThanItSaves) {
  Economy economy;
  economy.reckon();
  double energy = std::numeric_limits<double>::max();  // what one costs at the least
  for (const auto& [entry, item] : realm::itemTemplates())
    if (const double* price = valueAt(economy.cost, entry); price && item.type == ITEM_TYPE_ACTIVE_ITEM)
      energy = std::min(energy, *price / item.effects[0].number());
  // A material that cannot be had makes costOf() empty, and this comparison with an empty optional
  // is false, so such a step fails the test.
  for (const auto& [room, levels] : MagicStoneTables().rooms)
    for (const auto& [level, step] : levels)
      EXPECT_LE(energyOfATry(room) * energy, economy.costOf(Economy::goods(step.material))) << room << ", " << level;
}

TEST(Economy, NobodyGrowsRichByOpeningStones) {
  Economy economy;
  economy.reckon();
  // A gain of 0 means that no way of playing beats leaving the stones alone. The second pair of
  // parentheses keeps the commas inside the braces from splitting the macro's arguments.
  for (size_t final = 1; final <= steleFinals().size(); ++final)
    EXPECT_EQ((SteleGain{economy, int(final)}.best(1)), 0) << "with final prize " << final;
}

TEST(Economy, TheAuctionHousePaysLessThanAShopAsks) {
  Economy economy;
  for (const AuctionHouseItemConfig& item : tableRows<AuctionHouseItemConfig>("Deal/AuctionHouseItemConfig.csv"))
    for (const Exchange& way : economy.exchanges)
      if (way.got == Goods{{item.entryId, 1}} && way.given.contains(DIAMONDS))
        EXPECT_GT(way.given.at(DIAMONDS), item.othersPay) << item.entryId << ", " << way.what;
}

TEST(Economy, TheLedgerNamesWhatGaveAndTookAndStaysShort) {
  Player player;
  realm::Bag& bag = player.session->part<realm::Bag>();
  constexpr int IRON = 60001;
  for (int i = 0; i < 200; ++i) player.send(C2G_ITEM_TRADE_SALE{IRON, 1});
  const auto& latest = bag.ledger().latest();
  EXPECT_LE(latest.size(), 200u);
  EXPECT_EQ(std::tuple(latest.back().entry, latest.back().gained, latest.back().why), std::tuple(IRON, 1, "Deals"));
  // The sums have to agree with what the bag holds, even if older notes are no longer among the
  // latest.
  EXPECT_EQ(bag.ledger().sums(), bag.wealth());
}

}  // namespace
