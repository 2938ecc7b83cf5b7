// Where items come from, and what they are good for, by the tables that say so.

#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

#include "engine/files/DataFolder.h"
#include "game/logic/ui/Item/UseItem.h"
#include "launch/framework/csv.h"
#include "realm/campaign/Campaign.h"
#include "realm/item/Bag.h"
#include "realm/magicStone/MagicStones.h"
#include "rules/Arena.h"
#include "rules/Bonds.h"
#include "rules/Dragon.h"
#include "rules/Festival.h"
#include "rules/FogForest.h"
#include "rules/Functions.h"
#include "rules/HomePage.h"
#include "rules/Luck.h"
#include "rules/Market.h"
#include "rules/SellItemConfig.h"
#include "rules/SpecialItems.h"
#include "rules/Tables.h"
#include "rules/equip/EquipRules.h"
#include "rules/equip/FuseConfig.h"
#include "rules/equip/MaskConfig.h"
#include "rules/fairy/FairyConfig.h"
#include "tests/game/TestGame.h"

namespace {

// Names one column of a table by the table's path below config/ and the column's heading. The
// lists of columns below are what itemsIn reads, so a new table that gives or takes items counts
// in these tests once it has a row there.
struct Column {
  const char *table, *name;
};

// What players get.
constexpr Column GIVES[] = {{"Luck/boards/equipWheel.csv", "entry"},
                            {"Luck/boards/meirichoujiang.csv", "entry"},
                            {"Luck/boards/welfareWheel.csv", "entry"},
                            {"Luck/boards/xinDongChou.csv", "entry"},
                            {"Luck/boxes.csv", "entry"},
                            {"Luck/lotteryTiers.csv", "prizes"},
                            {"Luck/slotPrizes.csv", "entry"},
                            {"Luck/stele.csv", "entry"},
                            {"Activity/DayAimPrizes.csv", "prize"},
                            {"Activity/DayAims.csv", "prize"},
                            {"Activity/SevenDayDetailPrize.csv", "prize"},
                            {"Activity/cardGames.csv", "prize"},
                            {"Activity/festivalFinds.csv", "item"},
                            {"Activity/festivalRecipes.csv", "get"},
                            {"Activity/hauntedPumpkin.csv", "entry"},
                            {"Activity/singlesDayRewards.csv", "prizes"},
                            {"Activity/SevenDayPrize.csv", "prize"},
                            {"Activity/StartOperatePrizeConfig.csv", "prize"},
                            {"Activity/StartOperationConfig.csv", "prize"},
                            {"Campaign/campaignExciteConfig.csv", "item"},
                            {"Deal/blackMarket.csv", "itemEntry"},
                            {"Deal/SellItemConfig.csv", "itemEntry"},
                            {"Equip/EquipAdvanceConfig.csv", "destItemEntry"},
                            {"Equip/EquipFuseConfig.csv", "fuseEntryId"},
                            {"Equip/MaskAdvanceConfig.csv", "targetID"},
                            {"Equip/Legendequip.csv", "ItemEntry"},
                            {"Equip/EquipmakeConfig.csv", "Id"},
                            {"ExcitingPoint/ExciteJJCRank.csv", "item"},
                            {"Gem/StoneCompoundsConfig.csv", "entryId"},
                            {"Item/ChoiceItemConfig.csv", "itemEntryId"},
                            {"MagicEquip/FairyEquipExchangeConfig.csv", "entryId"},
                            {"MagicEquip/RideEquipExchangeConfig.csv", "entryId"},
                            {"Pet/PetInteractEventLibConfig.csv", "prizes"},
                            {"Pet/PetPushEventConfig.csv", "prizes"},
                            {"PuzzlePalace/floors.csv", "prize"},
                            {"SkyTower/SkyTowerFirstPassConfig.csv", "item"},
                            {"Task/tasks.csv", "prize"},
                            {"Welfare/PrizeConfig.csv", "prize"}};
// What players need.
constexpr Column TAKES[] = {{"Activity/festivalRecipes.csv", "need"},
                            {"Dragon/DragonConfig.csv", "item"},
                            {"Dragon/DragonSkillHoleConfig.csv", "itemList"},
                            {"Equip/EquipAdvanceConfig.csv", "item"},
                            {"Equip/EquipEnhance.csv", "materialList"},
                            {"Equip/MaskAdvanceConfig.csv", "itemList"},
                            {"Equip/ReplaceAttributeConfig.csv", "material"},
                            {"Equip/EquipPromoteConfig.csv", "value"},
                            {"Equip/EquipmakeConfig.csv", "material1"},
                            {"Equip/EquipmakeConfig.csv", "material2"},
                            {"Equip/EquipmakeConfig.csv", "material3"},
                            {"Equip/EquipmakeConfig.csv", "material4"},
                            {"Equip/EquipmakeConfig.csv", "other"},
                            {"Equip/EquipAddStarConfig.csv", "material"},
                            {"Fairy/FairySkillHoleConfig.csv", "itemList"},
                            {"Fairy/opFairySkillLevelUpLockItem.csv", "itemList"},
                            {"Fairy/FairyPearlConfig.csv", "itemList"},
                            {"Fairy/FairyPearlConfig.csv", "recastItemList"},
                            {"Fairy/FairySkillLvUpConfig.csv", "itemList"},
                            {"Fairy/slots.csv", "item"},
                            {"Formation/WarFormationConfig.csv", "item"},
                            {"Gem/elementLevels.csv", "addValue"},
                            {"Gem/elementLevels.csv", "inlayItem"},
                            {"Gem/elementLevels.csv", "itemList"},
                            {"Gem/gems.csv", "entry"},
                            {"MagicEquip/FairyEquipEnhanceConfig.csv", "materialList"},
                            {"MagicEquip/RideEquipEnhanceConfig.csv", "materialList"},
                            {"MagicStone/GemConfigEffects.csv", "entry"},
                            {"MagicStone/GemConfigEffects.csv", "unlockItem"},
                            {"MagicStone/GemExpConfig.csv", "material"},
                            {"MagicStone/MagicStoneSmeltConfig.csv", "material"},
                            {"Pet/PetAwakeAdvanceConfig.csv", "equip"},
                            {"Pet/care.csv", "soul"},
                            {"Pet/care.csv", "treat"},
                            {"Pet/PetConfig.csv", "charm"},
                            {"Pet/PetPushEventConfig.csv", "condition"},
                            {"Sacrifice/SacrificeConfig.csv", "item"},
                            {"Skill/CombinedSkillUpgradeConfig.csv", "itemList"}};

// What rules name by themselves.
constexpr int HERO_LEVEL = 50005, HORN = 40245, DEWS[] = {40774, 40775, 40776, 40777}, DEBRIS[] = {40002, 40019, 40020};
// These count as useful whether or not a column in TAKES names them. DEWS and DEBRIS stand apart
// and are added in the same way, and the level of the dews is checked as well.
constexpr int NAMED[] = {CAST_WATER,
                         SHENGSHUI,
                         GAIZAOSHENGSHUI,
                         WORD_LOCK,
                         ADVANCE_FEATHER,
                         MASK_WATER,
                         MASK_CLAY,
                         FUSE_TWIN,
                         SAODANG,
                         LINGZHUSHENGSHUI,
                         FAIRY_FOOD,
                         FAIRY_TOP_FOOD,
                         REFORM_ITEM,
                         FREE_LOCK_ITEM,
                         HORN,
                         PEARL_ONE_KEY_ITEM,
                         HOME_FLOWERS,
                         HOME_EGGS,
                         GoldenEggs::HAMMER,
                         opDragonConfig::hatchItemId,
                         opFestiveConfig::singlesDayFlower,
                         opSpringFestival::moneyTree,
                         opMarryCondition::normalNeedItem.entry,
                         opMarryCondition::luxuryNeedItem.entry};

// A row of the tables that tell where things can be got.
struct ItemWay {
  // A way can name single entries or whole types, and either is enough for leadsTo. A type
  // therefore promises each item of that type, also one that is added to the tables later.
  std::vector<int> items, types;
  std::string window;
  FIELDS(items, types, window)
  bool leadsTo(const ItemTemplate& item) const { return contains(items, item.entry) || contains(types, item.type); }
};

// Every number in a value that is an item.
void collect(const engine::Value& value, std::set<int>& found) {
  // Goes down through nested lists until it reaches single values. A list is then also looked at
  // as a value itself, and stays out unless that gives an item's entry.
  for (const engine::Value& part : value.items()) collect(part, found);
  // Of named parts only the name is collected. In a part with the name 40001 and the value 3, the
  // item is 40001, and the 3 is a number that must not be taken for one.
  for (const auto& [name, part] : value.names()) collect(name, found);
  // Some tables write money as a word, so these words are turned into the entries of coins and
  // diamonds before anything is read as a number.
  static const std::map<std::string, int> MONEY{{"funds", COINS}, {"gold", DIAMONDS}, {"rmb", DIAMONDS}};
  const int* money = valueAt(MONEY, value.text());
  // The text "40001" becomes 40001, while atoi makes 0 of a text that does not begin with a
  // number. What is not text is read as a whole number.
  const int entry = money ? *money : value.isText() ? std::atoi(value.text().c_str()) : int(value.whole());
  // This is the only filter: counts, chances and the like drop out because no item has such an
  // entry. A number that happens to equal an entry does get in.
  if (realm::itemTemplates().contains(entry)) found.insert(entry);
}

// A file that cannot be opened reaches parseCsv as an empty text, without an error from here.
CsvTable read(const std::string& table) {
  std::ifstream file(engine::dataFolder() + "config/" + table);
  std::stringstream text;
  text << file.rdbuf();
  return parseCsv(text.str(), 2, true, true);
}

// A template, so that it takes the fixed arrays GIVES and TAKES as well as a vector made on the
// spot for a single table.
template <class Columns>
std::set<int> itemsIn(const Columns& columns) {
  std::set<int> found;
  for (const auto& [table, name] : columns) {
    const CsvTable rows = read(table);
    // A heading that was renamed is reported with its table, and the loop goes on to the others.
    // It has to be an EXPECT, since the ASSERT macros work only in functions that return nothing.
    EXPECT_TRUE(rows.position(name)) << table << " " << name;
    for (const CsvRow& row : rows.rows()) collect(row[name], found);
  }
  return found;
}

std::set<int> soldAtMarket() {
  std::set<int> found;
  // A row counts only if it has both a price and a number for sale. A zero in either means that
  // nobody can buy the item there.
  for (const TradeConfig& row : tableRows<TradeConfig>("Deal/itemTrade.csv"))
    if (row.salePrice.amount && row.saleCount) found.insert(row.item);
  return found;
}

std::set<int> wonInCampaign() {
  std::set<int> found;
  for (const auto& [id, stage] : realm::campaignStages()) {
    // The prizes of a stage are loose values that may be nested, so they go through collect. The
    // prizes for stars and for the first pass already have an entry to take.
    for (const engine::Value& prize : stage.prize) collect(prize, found);
    for (const Prize& prize : stage.starItem) found.insert(prize.entry);
    for (const Prize& prize : stage.firstPrize) found.insert(prize.entry);
  }
  return found;
}

// One table holds the goods of several shops, told apart by sellId. GIVES reads its column whole,
// while a way to one shop must be held against that shop's own list.
std::set<int> soldFor(int list) {
  std::set<int> found;
  for (const SellItemConfig& row : tableRows<SellItemConfig>("Deal/SellItemConfig.csv"))
    if (row.sellId == list) found.insert(row.itemEntry);
  return found;
}

// These items, and what can be chosen out of the chests among them.
std::set<int> withContents(std::set<int> items) {
  const auto& choices = tableRows<ChoiceItem>("Item/ChoiceItemConfig.csv");
  // The loop runs over a copy, because chests add to the set meanwhile. A chest that comes out of
  // another chest is therefore not opened in its turn.
  for (const int chest : std::set(items)) {
    const ItemTemplate& item = realm::itemTemplates().at(chest);
    // The action is compared before the first effect is read, so an item that is no such chest may
    // have no effects at all. A chest whose first effect is 7 adds each choice with lib 7.
    for (const ChoiceItem& choice : choices)
      if (item.action == "choiceItem" && choice.lib == item.effects[0].whole()) items.insert(choice.itemEntryId);
  }
  return items;
}

// Joins all the sources: the columns in GIVES, the market, the campaign, smelting and, last, what
// the items found so far contain. The order matters, since only items already in the set are
// opened.
std::set<int> obtainable() {
  std::set<int> found = itemsIn(GIVES);
  found.merge(soldAtMarket());
  found.merge(wonInCampaign());
  // Each stone that can be smelted must have an effect at level 1, because the result is used
  // without a check.
  for (const auto& [stone, recipe] : realm::stoneTables().smelts)
    found.insert(realm::stoneTables().effectOf(stone, 1)->unlockItem);
  // There is one pass in the order of the templates. What an item contains is opened too if it
  // comes later in that order, but not if its turn has passed.
  for (const auto& [entry, item] : realm::itemTemplates())
    if (found.contains(entry)) collect(item.effects, found);
  return found;
}

// Makes one line for each item, such as "40060 Broken lamp", so that a failed comparison tells at
// once which items are meant. An empty set gives an empty text, which is what most checks expect.
std::string namesOf(const std::set<int>& items) {
  std::string names;
  for (const int entry : items) names += std::to_string(entry) + " " + realm::itemTemplates().at(entry).name + "\n";
  return names;
}

// Gives what is in the first set and not in the second: {1, 2, 3} without {2} is {1, 3}.
// set_difference needs both in order, which std::set guarantees.
std::set<int> without(const std::set<int>& items, const std::set<int>& others) {
  std::set<int> left;
  std::ranges::set_difference(items, others, std::inserter(left, left.end()));
  return left;
}

// Two things are asked of each item that a window takes: that some source gives it, and that some
// way tells the player where. The second can fail alone, when an item is sold but no row in the
// ways leads to it.
TEST(Items, WhatAWindowNeedsCanBeHad) {
  const std::set<int> needed = itemsIn(TAKES);
  EXPECT_EQ(namesOf(without(needed, obtainable())), "");
  std::set<int> withWay;
  for (const ItemWay& way : tableRows<ItemWay>("Item/ways/"))
    for (const int entry : needed)
      if (way.leadsTo(realm::itemTemplates().at(entry))) withWay.insert(entry);
  EXPECT_EQ(namesOf(without(needed, withWay)), "") << "nobody tells how to get them";
}

TEST(Items, AWayLeadsToWhatItPromises) {
  // For the windows listed here, the items that can really be had there. Where chests are sold,
  // what can be chosen out of them counts too, so a way may promise the content and lead to the
  // chest.
  const std::map<std::string, std::set<int>> places{
      {"AuctionHouseFrame", itemsIn(std::vector<Column>{{"Deal/AuctionHouseItemConfig.csv", "entryId"}})},
      {"BraveTrialsShopFrame", withContents(soldFor(BRAVE_SHOP))},
      {"BlackMarketFrame", itemsIn(std::vector<Column>{{"Deal/blackMarket.csv", "itemEntry"}})},
      {"ChampionStoreFrame", soldFor(ARENA_SHOP)},
      {"CopyCardFrame", wonInCampaign()},
      {"DustToLegendFrame", itemsIn(std::vector<Column>{{"Equip/Legendequip.csv", "ItemEntry"}})},
      {"FogForestExchangeFrame", soldFor(opFogForestConfig::shop)},
      {"GemComposeFrame", itemsIn(std::vector<Column>{{"Gem/StoneCompoundsConfig.csv", "entryId"}})},
      {"GoodBuyFrame", withContents(soldAtMarket())},
      {"KnightShopFrame", soldFor(KNIGHT_SHOP)},
      {"WelfareGetFrame", itemsIn(std::vector<Column>{{"Welfare/PrizeConfig.csv", "prize"}})},
  };
  for (const ItemWay& way : tableRows<ItemWay>("Item/ways/")) {
    // A window that is not among the places gives null, and its ways are passed over.
    const std::set<int>* there = valueAt(places, way.window);
    std::set<int> promised;
    // All templates are gone through because a way may name types, and only the templates tell
    // which items belong to one.
    for (const auto& [entry, item] : realm::itemTemplates())
      if (way.leadsTo(item)) promised.insert(entry);
    // HERO_LEVEL is taken out of each promise, so a way that matches it does not fail because its
    // window lacks it.
    promised.erase(HERO_LEVEL);
    if (there) EXPECT_EQ(namesOf(without(promised, *there)), "") << way.window;
  }
}

// Shops sell such items long before their feature opens.
TEST(Items, AskForTheLevelThatOpensTheirFeature) {
  using namespace GuideFuncDefine;
  // Each feature stands with the items that serve it. The level comes from functionOf, so moving a
  // feature to another level fails here until its items are moved along.
  const std::map<std::string, std::vector<int>> items{
      {FIELD_FUNC_DRAGON, {40770, 40771, 40772, 40773}},
      {FIELD_FUNC_HUNDUN, {40008, 40031, 40032, 90042, 90043, 90044, 90045, 90046}},
      {FIELD_FUNC_MODAOSHI, {64100, 64103, 64104, 64113, 64114, 64123, 64124, 64133, 64134, 64201, 64202}},
      {FIELD_FUNC_PEARLS, {40134, 40135, 40136, 40397}},
      {FIELD_FUNC_PROMOTE, {GAIZAOSHENGSHUI, 60009}},
      {FIELD_FUNC_ADVANCE, {ADVANCE_FEATHER}},
      {FIELD_FUNC_MASKFORGE, {MASK_WATER}},
      {FIELD_FUNC_MASKFUSE, {MASK_CLAY}},
      {FIELD_FUNC_FUSE, {FUSE_TWIN}},
      {FIELD_FUNC_JINGJICHANG, {ARENA_TICKET}},
      {FIELD_FUNC_HORN, {HORN}},
  };
  for (const auto& [feature, entries] : items)
    for (const int entry : entries)
      EXPECT_EQ(realm::itemTemplates().at(entry).uselevel, functionOf(feature).level) << entry;
  // The dews are held against the limit in the dragon's own tables, not against a feature's level.
  for (const int dew : DEWS) EXPECT_EQ(realm::itemTemplates().at(dew).uselevel, DragonTables::levelLimit) << dew;
}

TEST(Items, EachActionIsKnownToAWindowOrTheRealm) {
  TestGame game;
  game.engine.call("test", [] {
    for (const auto& [entry, item] : realm::itemTemplates()) {
      // The piece is put together by hand from an entry and its template. It only points to the
      // template, which belongs to the realm's tables.
      const Own<Item> piece = make<Item>();
      piece->data.entry = entry;
      piece->ref = &item;
      // An item without an action passes, and so does one whose action the realm carries out.
      // ItemUse::find is asked only about the rest, and must then have an answer.
      const bool isKnown = item.action.empty() || realm::ItemAction::all().contains(item.action);
      EXPECT_TRUE(isKnown || ItemUse::find(*piece)) << item.name << ": " << item.action;
    }
  });
}

TEST(Items, WhatIsSoldOrWonIsGoodForSomething) {
  std::set<int> useful = itemsIn(TAKES);
  // Having an action is enough here, because the test before this one makes sure that each action
  // is known somewhere.
  for (const auto& [entry, item] : realm::itemTemplates())
    if (item.isEquip() || !item.action.empty() || item.type == ITEM_TYPE_CURRENCY || item.type == ITEM_TYPE_ACTIVE_ITEM)
      useful.insert(entry);
  useful.insert(std::begin(NAMED), std::end(NAMED));
  useful.insert(std::begin(DEWS), std::end(DEWS));
  useful.insert(std::begin(DEBRIS), std::end(DEBRIS));
  // The comparison is exact in both directions. A new item without a use adds a line, and the
  // lamp's own line would be missed as soon as it became useful or could no longer be had.
  EXPECT_EQ(namesOf(without(obtainable(), useful)), "40060 Broken lamp\n") << "which is of no use, as it says";
}

}  // namespace
