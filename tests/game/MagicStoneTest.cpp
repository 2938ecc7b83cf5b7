/*
 * Tests magic stones from the realm's records to the window that shows them. The realm tests set
 * up the bag, the rooms or the hero's record by hand, send a request and compare what was used up
 * with what was gained. Several of the works succeed by chance, so their tests repeat them up to a
 * limit and check each try by the answer's falg. The window test starts a whole game instead, and
 * the last test checks a success rate by plain numbers.
 */
#include <gtest/gtest.h>

#include "Results.h"
#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "game/logic/ui/MagicStone/GemListFrame.h"
#include "game/net/Item.h"
#include "game/net/MagicStone.h"
#include "game/net/Sacrifice.h"
#include "realm/fight/Fight.h"
#include "realm/fight/Gifts.h"
#include "realm/item/Bag.h"
#include "realm/magicStone/MagicStones.h"
#include "realm/people/People.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "realm/statistics/Statistics.h"
#include "rules/Sacrifice.h"
#include "story/Player.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int GREEN = FIRST_MAGIC_STONE, MOSS = 64001, ROOT = 64003, GROVE = 64004, ROOT_SONG = 64103, LION = 138,
              STAG = 115;

// The references come from the session of the Player base, which is built before them. Coins are
// given at the start, so that a refusal has some other reason.
struct MagicStoneTest : testing::Test, Player {
  realm::Bag& bag = session->part<realm::Bag>();
  realm::Hero& hero = session->part<realm::Hero>();
  MagicStoneTest() {
    openAllFeatures(*session);
    setMoney(bag, COINS, 10'000'000);
  }

  // Gives the first record of that entry, so it must be in the bag already.
  int64_t idOf(int entry) { return firstOf(bag, entry).id; }
  // The pet must be one that the hero has. The reference leads to the pet's own slots, so it also
  // shows later changes.
  const std::vector<int32_t>& slotsOf(int pet) {
    return session->part<realm::Company>().find(pet)->magicStoneActiveList;
  }
  int count(int entry) { return bag.count(entry); }
};

TEST_F(MagicStoneTest, ARoomRisesForItsPriceAndItsStonesWithIt) {
  int32_t& level = session->part<realm::MagicRooms>().levels[0];
  constexpr int IRON = 60001;
  bag.put(IRON, 1000);
  // A try may fail, so the count of tries is limited, too. Whether it succeeds or not, it must
  // take iron and coins, as no energy has been put into the rooms here to save the material.
  for (int tries = 0; level < opMagicStoneConfig::MaxLevel && tries < 200; ++tries) {
    const int before = level, iron = count(IRON);
    const int64_t coins = bag.money(COINS);
    send(C2G_MAGIC_STONE_FORGE{GREEN});
    EXPECT_EQ(level - before, last<G2C_MAGIC_STONE_FORGE>().falg);
    EXPECT_LT(count(IRON), iron);
    EXPECT_LT(bag.money(COINS), coins);
    // The level of a stone in the bag follows the level of its room at once.
    EXPECT_EQ(bag.find(idOf(MOSS))->enhance_level, level);
  }
  EXPECT_EQ(level, opMagicStoneConfig::MaxLevel);
  const int iron = count(IRON);
  // The three are the room already at its highest level, the number before the first room and the
  // one after the last.
  for (const int room : {GREEN, GREEN - 1, GREEN + opMagicStoneConfig::rooms}) send(C2G_MAGIC_STONE_FORGE{room});
  EXPECT_EQ(count(IRON), iron) << "nothing is above the highest level, nor in other rooms";
}

// Each level costs coins, the first one too.
TEST_F(MagicStoneTest, EachLevelOfARoomMakesItsStonesBetter) {
  const int first = realm::MagicRooms().levels[0];
  for (const auto& [stone, effects] : realm::stoneTables().effects)
    for (int level = first + 1; level <= opMagicStoneConfig::MaxLevel; ++level) {
      // There is no row to ask for below level 1, so for level 0 the row of level 1 is taken and
      // its value worked out at 0. This is how the first level can be compared with having none.
      const auto worth = [&](int at) { return realm::stoneTables().effectOf(stone, std::max(at, 1))->valueAt(at); };
      EXPECT_GT(worth(level), worth(level - 1)) << stone << " at " << level;
    }
}

TEST_F(MagicStoneTest, AStoneServesInAnOpenSlotOnceItIsAwake) {
  const GearValues before = realm::gearOf(*session, LION);
  send(C2G_MAGIC_STONE_ACTIVE{idOf(ROOT), LION});
  EXPECT_EQ(slotsOf(LION)[0], MOSS) << "it sleeps";
  bag.put(ROOT_SONG, 2);
  // Asks for two songs at once and then twice for one. Together they may use up one song, and the
  // last must be told that the stone is awake.
  for (const int songs : {2, 1, 1}) send(C2G_ITEM_USE{idOf(ROOT_SONG), songs});
  EXPECT_EQ(count(ROOT_SONG), 1) << "a second song is kept";
  EXPECT_EQ(last<G2C_RESULT>().code, RESULT_STONE_AWAKE);
  send(C2G_MAGIC_STONE_ACTIVE{idOf(ROOT), LION});
  EXPECT_EQ(slotsOf(LION)[0], ROOT);
  const GearValues after = realm::gearOf(*session, LION);
  // The new stone has taken the place of the old one, so the health of the one goes and the
  // defence of the other comes.
  EXPECT_LT(after.with(HEALTH, 0), before.with(HEALTH, 0));
  EXPECT_GT(after.with(DEFENCE, 0), before.with(DEFENCE, 0));

  // Shuts the slot by hand. A stone sent to it must leave it shut.
  session->part<realm::Company>().find(STAG)->magicStoneActiveList[0] = UnActive;
  send(C2G_MAGIC_STONE_ACTIVE{idOf(MOSS), STAG});
  EXPECT_EQ(slotsOf(STAG)[0], UnActive);
}

TEST_F(MagicStoneTest, ContestsTellHowStonesFare) {
  BattleRecord record;
  record.left.roleId = realm::heroId(*session);
  // The fighter is made from the tables and nothing is said of stones. The stone expected below is
  // the one that the hero's own pet bears, and roleId says whose pet it is.
  place(record, FIGHT_LEFT, 1, *fighterOf(realm::battleTables(), LION, 30, 3000));
  realm::countContest(session->realm, wudou, record);  // where nobody else fights
  send(C2G_STATISTICS_PET{wudou, LION});
  const auto stones = last<G2C_STATISTICS_PET>().magic;
  ASSERT_EQ(stones.size(), 1u);
  EXPECT_EQ(stones[0].id, MOSS);
  EXPECT_EQ(stones[0].battles(), 1);
  EXPECT_EQ(stones[0].colour, 1);
}

TEST_F(MagicStoneTest, TheStoveAsksForAllThatItNeeds) {
  constexpr int SAND = 60007, IRON = 60001, SONG = 64104;
  bag.put(SAND, 1000);
  bag.put(IRON, 1000);
  const int sand = count(SAND);
  send(C2G_MAGIC_STONE_SMELT{GROVE});
  EXPECT_EQ(count(SAND), sand) << "the Root stone still sleeps";
  // Wakes the stone by writing the hero's record, where stones are named by their number as text.
  // This spares the test a song for it.
  hero.saveRecord.names()[AWAKE_STONES].names()[std::to_string(ROOT)] = 1;
  // Smelting can fail, so it goes on until the song is there. The check for 1 then also shows that
  // a success brings no second one.
  for (int tries = 0; tries < 50 && !count(SONG); ++tries) send(C2G_MAGIC_STONE_SMELT{GROVE});
  EXPECT_EQ(count(SONG), 1);
  EXPECT_LT(count(SAND), sand);
  hero.saveRecord.names()[AWAKE_STONES].names()[std::to_string(GROVE)] = 1;
  const int left = count(SAND);
  send(C2G_MAGIC_STONE_SMELT{GROVE});
  EXPECT_EQ(count(SAND), left) << "it is awake already";
}

TEST_F(MagicStoneTest, FoodIsEatenOnceAndNothingElse) {
  constexpr int GLOW_MOSS = 64201;
  bag.put(GLOW_MOSS, 3);
  const int64_t food = idOf(GLOW_MOSS);
  // One item in the list that is not food spoils the whole request, and the food stays as well.
  send(C2G_MAGIC_STONE_ADD_ENERGY{{food, idOf(MOSS)}});
  EXPECT_EQ(last<G2C_MAGIC_STONE_ADD_ENERGY>().falg, 0);
  EXPECT_EQ(count(GLOW_MOSS), 3);
  // The three pieces lie under one id. Named twice, they are eaten once: 30 energy for three, not
  // 60.
  send(C2G_MAGIC_STONE_ADD_ENERGY{{food, food}});
  EXPECT_EQ(last<G2C_MAGIC_STONE_ENERGY>().energy, 30);
  EXPECT_EQ(count(GLOW_MOSS), 0);
}

TEST_F(MagicStoneTest, EnergySavesTheMaterialOfTriesThatFail) {
  constexpr int IRON = 60001, TRIES = 12, NEEDED = energyOfATry(FIRST_MAGIC_STONE);
  bag.put(IRON, 1000);
  setMoney(bag, COINS, 10'000'000);
  auto& rooms = session->part<realm::MagicRooms>();
  // Enough for three failures. Later ones cost material again.
  rooms.energy = 3 * NEEDED;
  int used = 0;
  for (int tries = 0; tries < TRIES; ++tries) {
    const int iron = count(IRON), energy = rooms.energy;
    send(C2G_MAGIC_STONE_FORGE{FIRST_MAGIC_STONE});
    // Energy is taken only if the try failed and there was enough before it. A success costs iron
    // and leaves the energy alone, so iron stays the same exactly when energy was used.
    const bool saved = !last<G2C_MAGIC_STONE_FORGE>().falg && energy >= NEEDED;
    EXPECT_EQ(rooms.energy, energy - (saved ? NEEDED : 0));
    EXPECT_EQ(count(IRON) == iron, saved);
    used += saved;
  }
  EXPECT_GT(used, 0);
}

TEST_F(MagicStoneTest, TheCircleRisesWhenAllItsNodesHave) {
  for (const int item : {60005, 60007, 60008}) bag.put(item, 10'000);
  const int level = hero.sacrifice;
  send(C2G_LEARN_EQUIP_ENCHANT{FIRST_NODE + 1});
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_SACRIFICE>)) << "another node comes first";
  int risen = 0;
  for (int tries = 0; risen < 6 && tries < 100; ++tries) {
    // The circle must not rise before the sixth node has. The answer's next node goes from
    // FIRST_NODE upwards, and after the sixth, 6 % 6 leads back to the first.
    EXPECT_EQ(hero.sacrifice, level);
    send(C2G_LEARN_EQUIP_ENCHANT{FIRST_NODE + risen});
    risen += last<G2C_LEARN_EQUIP_ENCHANT>().falg;
    EXPECT_EQ(last<G2C_SACRIFICE>().next, FIRST_NODE + risen % 6);
  }
  EXPECT_EQ(hero.sacrifice, level + 1);
}

// Another player's pet: its stones are as high as his rooms, whatever the hero has.
TEST(GemListFrameTest, ShowsWhatThePetBears) {
  TestFolder folder;
  story::Player player(engine::dataFolder(), folder.path);
  player.startGame();
  // The slots hold a stone, an open place, a shut place and a stone of a room beyond the three
  // levels told below.
  const PetRecord pet{.entry = LION, .magicStoneActiveList = {MOSS, Active, UnActive, 64031}};
  // The window is opened from within the engine's own run, and the wait gives it time to appear
  // before its titles are read.
  player.engine.call("test", [&] { showMagicStone(pet, {17, 3, 3}); });
  player.wait(0.5);
  const auto level = [&](const std::string& slot) {
    return player.engine.gui.root().find("GemListFrame/slots/item" + slot + "/itemLevel" + slot)->title();
  };
  EXPECT_EQ(level("1"), "Lv 17");
  EXPECT_EQ(level("2"), "");
  EXPECT_EQ(level("3"), "");
  EXPECT_EQ(level("4"), "Lv 1") << "nobody has told the level of that room";
  EXPECT_EQ(player.errors, std::vector<std::string>());
}

TEST(GemExpConfigTest, ItsWeekDoublesTheRateAndTheActivityAddsToIt) {
  const GemExpConfig step{.rate = 60, .activityIncrease = 10};
  EXPECT_EQ(step.successRate(false, false), 60);
  EXPECT_EQ(step.successRate(false, true), 70);
  // The week doubles the rate before the activity adds its part: 60 * 2 + 10 is 130, where
  // doubling the sum would give 140.
  EXPECT_EQ(step.successRate(true, true), 130);
}

}  // namespace
