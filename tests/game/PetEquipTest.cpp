#include <gtest/gtest.h>

#include "engine/files/DataFolder.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "realm/equip/Workshop.h"
#include "realm/fight/Muster.h"
#include "realm/pet/Company.h"
#include "story/Player.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int FOX = 101;

// Ordinary gear, that of sets, and legends as they are rolled and worked on: its worth cannot be read from one number.
// A year of it, and some servers tell no scores.
void fill(realm::Bag& bag, const PetRecord& pet, bool tellsScores) {
  constexpr int OF_EACH = 25;
  empty(bag);
  int64_t seed = 0;
  for (const auto& [entry, item] : realm::itemTemplates()) {
    if (!contains(PET_SLOTS, item.type)) continue;
    for (int i = 0; i < OF_EACH; ++i) {
      ItemRecord& piece = bag.put(entry, 1);
      if (!tellsScores) piece.equip_score = 0;
      if (!realm::equipRules().legend(entry)) continue;
      realm::forge(piece, ++seed);
      piece.enhance_level = 1 + int(seed * 7 % pet.level);
      piece.equip_score = tellsScores ? realm::equipRules().score(piece.piece()) : 0;
    }
  }
}

struct PetEquip : testing::TestWithParam<bool> {};
INSTANTIATE_TEST_SUITE_P(All, PetEquip, testing::Bool());

TEST_P(PetEquip, LeavesNothingInTheBagThatWouldMakeThePetStronger) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  Visitor hero(player.realm);
  hero.playSample(story::Player::ACCOUNT);
  openAllFeatures(*hero.session);
  PetRecord& fox = *hero.session->part<realm::Company>().find(FOX);
  realm::Bag& bag = hero.session->part<realm::Bag>();
  fill(bag, fox, GetParam());
  player.startGame();
  const auto power = [&] { return realm::powerOf(*hero.session, fox); };
  int changes = 0;
  for (bool isBest = false; !isBest; ++changes) {
    ASSERT_LT(changes, 5) << "each time something else is the best";
    const int before = power();
    player.engine.call("test", [&] {
      const auto pieces = bestEquipment(*PetSystem::getInstance().getPetInfoEntry(FOX));
      isBest = pieces.empty();
      if (!isBest) Send<C2G_EQUIP_ALL_EQUIPS_ON>({.petUID = FOX, .equipList = pieces});
    });
    player.wait(1);
    if (!isBest) EXPECT_GT(power(), before);
  }
  const int best = power();
  const auto typeOf = [](const ItemRecord& piece) { return realm::itemTemplates().at(piece.entry).type; };
  for (const ItemRecord& free : bag.all()) {
    if (free.isWorn()) continue;
    for (const ItemRecord& worn : bag.all()) {
      if (!worn.isWorn() || worn.equip_owner != FOX || typeOf(worn) != typeOf(free)) continue;
      const auto exchange = [&] {
        std::swap(bag.find(free.id)->store, bag.find(worn.id)->store);
        std::swap(bag.find(free.id)->equip_owner, bag.find(worn.id)->equip_owner);
      };
      exchange();
      EXPECT_LE(power(), best) << free.entry << " for " << worn.entry;
      exchange();
    }
  }
}

// Four pieces may carry gems of one kind, also while they are exchanged one by one.
TEST(PetEquipGems, NoSlotStaysEmptyThatTheLimitAllowsToFill) {
  constexpr int NONE = 0, RUBY = 61001;
  struct Gear {
    int entry, gem, value;
  };
  struct Case {
    const char* name;
    std::vector<Gear> worn, bag;
    std::set<int> wornThen;
  };
  const Case cases[] = {
      {"one gem has to go before the last one comes",
       {{3101, RUBY, 1}, {3201, RUBY, 1}, {3301, RUBY, 1}},
       {{3402, RUBY, 300}, {3002, RUBY, 300}, {3302, NONE, 900}},
       {3101, 3201, 3302, 3402, 3002}},
      {"the poorest of five stays in the bag",
       {},
       {{3102, RUBY, 300}, {3202, RUBY, 300}, {3301, RUBY, 1}, {3402, RUBY, 300}, {3002, RUBY, 300}},
       {3102, 3202, 3402, 3002}},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.name);
    const TestFolder folder;
    story::Player player(engine::dataFolder(), folder.path);
    Visitor hero(player.realm);
    hero.playSample(story::Player::ACCOUNT);
    hero.session->part<realm::Hero>().level = 49;
    realm::Bag& bag = hero.session->part<realm::Bag>();
    empty(bag);
    const auto put = [&bag](const Gear& gear) -> ItemRecord& {
      ItemRecord& piece = bag.put(gear.entry, 1);
      piece.enhance_level = 1;
      piece.gems = {gear.gem};
      piece.attributes = {{.key = 1, .value = gear.value}};
      piece.equip_score = gear.value;
      return piece;
    };
    for (const Gear& gear : each.worn) {
      ItemRecord& piece = put(gear);
      piece.store = ItemRecord::WORN_BY_PET;
      piece.equip_owner = FOX;
    }
    for (const Gear& gear : each.bag) put(gear);
    player.startGame();
    player.engine.call("test", [] {
      Send<C2G_EQUIP_ALL_EQUIPS_ON>(
          {.petUID = FOX, .equipList = bestEquipment(*PetSystem::getInstance().getPetInfoEntry(FOX))});
    });
    player.wait(1);
    std::set<int> worn;
    for (const ItemRecord& piece : bag.all())
      if (piece.equip_owner == FOX) worn.insert(piece.entry);
    EXPECT_EQ(worn, each.wornThen);

    // With four of a kind it is dressed by hand: the forge makes nothing for it, not even for an empty slot.
    player.engine.call("test", [] {
      const Own<Item> boots = ItemSystem::getInstance().preview(3302);
      WornItems barefoot = wornBy(FOX);
      barefoot[size_t(std::ranges::find(PET_SLOTS, boots->ref->type) - PET_SLOTS.begin())] = nullptr;
      EXPECT_EQ(whoNeeds(*boots, {{FOX, barefoot}}), 0);
      EXPECT_EQ(whoNeeds(*boots, {{FOX, {}}}), FOX);
    });
  }
}

}  // namespace
