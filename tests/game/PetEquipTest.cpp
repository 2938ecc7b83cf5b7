/*
 * Checks which pieces the client picks for a pet and what the realm then makes of the choice. The
 * bag is filled in the realm before the game starts, bestEquipment chooses on the client's side,
 * and one request carries the whole list back. Worn and free pieces lie in the same bag and are
 * told apart by their owner, so the result is read there. A pause must follow each request, or the
 * bag would be judged too early.
 */
#include <gtest/gtest.h>

#include "engine/files/DataFolder.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "realm/pet/Company.h"
#include "story/Player.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int FOX = 101;

// The red dot goes by the same rule, so it has to end.
TEST(PetEquip, LeavesNothingOfAHigherStarInTheBag) {
  const TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  Visitor hero(player.realm);
  hero.playSample(story::Player::ACCOUNT);
  openAllFeatures(*hero.session);
  realm::Bag& bag = hero.session->part<realm::Bag>();
  empty(bag);
  for (const auto& [entry, item] : realm::itemTemplates())
    if (contains(PET_SLOTS, item.type)) bag.put(entry, 1);
  player.startGame();
  // Dressing is repeated until nothing better is found. A rule that kept swapping two pieces for
  // each other would never leave this loop.
  for (bool isBest = false; !isBest;) {
    player.engine.call("test", [&] {
      const auto pieces = bestEquipment(*PetSystem::getInstance().getPetInfoEntry(FOX));
      isBest = pieces.empty();
      if (!isBest) Send<C2G_EQUIP_ALL_EQUIPS_ON>({.petUID = FOX, .equipList = pieces});
    });
    player.wait(1);
  }
  const auto kindOf = [](const ItemRecord& piece) { return realm::itemTemplates().at(piece.entry); };
  // Each worn piece is held against the free ones of its own type. Those above the hero's level do
  // not count, since they could not be worn yet.
  for (const ItemRecord& worn : bag.all()) {
    if (worn.equip_owner != FOX) continue;
    for (const ItemRecord& free : bag.all())
      if (!free.isWorn() && kindOf(free).type == kindOf(worn).type &&
          kindOf(free).uselevel <= hero.session->part<realm::Hero>().level)
        EXPECT_LE(kindOf(free).equipStar, kindOf(worn).equipStar) << free.entry << " for " << worn.entry;
  }
}

// Four pieces may carry gems of one kind, and what is worn counts even where it would be replaced.
TEST(PetEquip, MakesNoPetWeakerAndKeepsToTheLimitOfGems) {
  constexpr int NONE = 0, RUBY = 61001;
  struct Gear {
    int entry, gem, value;
  };
  // The pieces worn and free at the start, the entries worn after one request, and the pet that
  // should need boots once its own are taken off, with 0 for none.
  struct Case {
    const char* name;
    std::vector<Gear> worn, bag;
    std::set<int> wornThen;
    int needsBoots;  // barefoot: nobody with four gems of a kind
  };
  // In the first case 3302 replaces 3301, which would leave two rubies and room for two more. But
  // the three worn at the start all count, so only one place is free: 3402 with 300 takes it, and
  // 3002 with 200 stays in the bag.
  const Case cases[] = {
      {"of two that would be too many the poorer one stays in the bag",
       {{3101, RUBY, 1}, {3201, RUBY, 1}, {3301, RUBY, 1}},
       {{3402, RUBY, 300}, {3002, RUBY, 200}, {3302, NONE, 900}},
       {3101, 3201, 3302, 3402},
       FOX},
      {"the poorest of five stays in the bag",
       {},
       {{3102, RUBY, 300}, {3202, RUBY, 300}, {3301, RUBY, 1}, {3402, RUBY, 300}, {3002, RUBY, 300}},
       {3102, 3202, 3402, 3002},
       0},
      {"an enhanced piece gives way to a better one, and not to a fresh one of a higher star that is worth less",
       {{3001, NONE, 784}, {3101, NONE, 100}},
       {{3002, NONE, 711}, {3102, NONE, 101}},
       {3001, 3102},
       FOX},
      {"without scores the star decides", {{3001, NONE, 0}}, {{3002, NONE, 0}}, {3002}, FOX},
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
    // The value becomes both the only attribute and the score, so the two cannot disagree. The
    // reference returned lets the caller mark the piece as worn.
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
    // Here one request has to be enough, unlike in the test above, which asks until nothing is
    // left to improve.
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
    player.engine.call("test", [&each] {
      const Own<Item> boots = ItemSystem::getInstance().preview(3302);
      WornItems barefoot = wornBy(FOX);
      // A slot's index is the position of its type in PET_SLOTS. Emptying it leaves three rubies
      // in the first case, so boots are still wanted, but four in the second, where they are not.
      barefoot[size_t(std::ranges::find(PET_SLOTS, boots->ref->type) - PET_SLOTS.begin())] = nullptr;
      EXPECT_EQ(whoNeeds(*boots, {{FOX, barefoot}}), each.needsBoots);
      // A pet that wears nothing has no gems to count, so it needs the boots in each case.
      EXPECT_EQ(whoNeeds(*boots, {{FOX, {}}}), FOX);
    });
  }
}

}  // namespace
