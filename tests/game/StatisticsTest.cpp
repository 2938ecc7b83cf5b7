/*
 * Checks the battle statistics: how a rate of victory is written, how the counts grow while the
 * realm's own players fight, and what one battle of the hero adds. The fixture holds the clock
 * still, so counts change only when a test moves it or fights.
 */
#include <gtest/gtest.h>

#include "game/logic/strength/DataSystem.h"
#include "game/net/Arena.h"
#include "game/net/Fight.h"
#include "realm/lineup/Lineups.h"
#include "tests/game/RealmPlayer.h"

namespace {

TEST(Statistics, ARateIsCutOffBehindItsSecondDecimal) {
  // The rest is cut and not rounded: 1 win in 32 battles is 3.125% and reads 3.12%, and 99999 in
  // 100000 must not become 100%. No battles at all give 0% instead of a division by zero.
  constexpr struct {
    int wins, losses;
    const char* text;
  } CASES[] = {{0, 0, "0%"},     {1, 1, "50%"},      {1, 7, "12.5%"},     {2, 1, "66.66%"},
               {1, 31, "3.12%"}, {10, 89, "10.10%"}, {99999, 1, "99.99%"}};
  for (const auto& [wins, losses, text] : CASES)
    EXPECT_EQ(winRateText({.winCount = wins, .lostCount = losses}), text) << wins << " of " << wins + losses;
}

struct StatisticsTest : testing::Test, Player {
  StatisticsTest() {
    realm.now = [this] { return now; };
  }
  std::vector<UsageRecord> ask(StatisticKind kind, opStatisticType type = champion) {
    send(C2G_STATISTICS{type, kind});
    return last<G2C_STATISTICS>().records;
  }
  int battlesOf(int pet) {
    const auto pets = ask(PET_USAGE);
    const UsageRecord* record = findBy(pets, &UsageRecord::id, pet);
    // A pet without a record has fought no battles, so it counts as 0.
    return record ? record->battles() : 0;
  }
  int64_t now = 100 * 86400;
};

TEST_F(StatisticsTest, ThePlayersOfTheRealmFightOn) {
  const auto count = [this] {
    int battles = 0;
    for (const UsageRecord& pet : ask(PET_USAGE)) battles += pet.battles();
    return battles;
  };
  const int before = count();
  EXPECT_GT(before, 0);
  EXPECT_EQ(count(), before) << "nothing happens between two questions at once";
  realm.beat();
  now += 3600;
  realm.beat();
  EXPECT_GT(count(), before);
  for (const StatisticKind kind : {SPIRIT_SKILL_USAGE, WING_SKILL_USAGE, PET_SKILL_USAGE})
    EXPECT_FALSE(ask(kind).empty());
  EXPECT_TRUE(ask(PET_USAGE, wudou).empty());
}

TEST_F(StatisticsTest, TheHerosBattlesCount) {
  send(C2G_FIGHT_CHAMPION_INFO{});
  const int pet = session->part<realm::Lineups>().of(BattleQueueType::Champion).pets.front();
  const int before = battlesOf(pet);
  const ArenaPlayer enemy = last<G2C_FIGHT_CHAMPION_INFO>().enemyList.front();
  // If the enemy has the same pet in his queue, the battle counts for both sides, and the number
  // rises by 2 instead of 1.
  const bool isMirrored = contains(enemy.queue, pet);
  send(C2G_FIGHT_CHAMPION_BATTLE{enemy.rank, enemy.name, enemy.id});
  send(C2G_FIGHT_FAST_END{});
  send(C2G_FIGHT_LEAVE{});
  EXPECT_EQ(battlesOf(pet), before + 1 + isMirrored);

  // Whoever stands beside it is a partner, and never the pet itself.
  send(C2G_STATISTICS_PET{champion, pet});
  const auto detail = last<G2C_STATISTICS_PET>();
  EXPECT_FALSE(detail.partner.empty());
  EXPECT_FALSE(findBy(detail.partner, &PetMeeting::entry, pet));
}

}  // namespace
