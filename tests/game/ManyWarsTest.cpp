// The wars of legions and alliances over half a year in which no player comes: whoever joins one finds it open.

#include <gtest/gtest.h>

#include "realm/eliteFight/EliteWar.h"
#include "realm/legionWar/LegionWar.h"
#include "realm/people/Legions.h"
#include "realm/unionWar/UnionWar.h"

namespace {

constexpr int WEEKS = 26;

struct ManyWars : testing::Test {
  ManyWars() {
    realm.now = [this] { return now; };
  }
  template <class War>
  void goTo(War& war, int64_t seconds) {  // since its beginning
    now = war.start + seconds;
    war.live(realm);
  }
  // By legion, from the first round of each war.
  struct Record {
    std::vector<int> enemies;
    int won = 0;
  };
  std::map<int, Record> records;

  // `enemyOf` is asked as the round begins, `hasWon` after its end. Both say 0 for a legion that does not take part.
  template <class War, class EnemyOf, class HasWon>
  void fight(War& war, int64_t lasts, EnemyOf enemyOf, HasWon hasWon) {
    war.live(realm);
    for (int week = 0; week < WEEKS; ++week, goTo(war, realm::WEEK - realm::DAY)) {
      realm::liveOn(realm);
      goTo(war, 1);
      for (const auto& [id, legion] : realm::legions())
        if (const int enemy = legion.server ? 0 : enemyOf(id)) records[id].enemies.push_back(enemy);
      goTo(war, lasts + 1);
      for (auto& [id, record] : records) record.won += hasWon(id);
    }
  }
  void expectOpenWars() {
    EXPECT_GT(records.size(), 10u);
    for (const auto& [id, record] : records) {
      const std::string& name = realm::legions().at(id).name;
      EXPECT_EQ(std::ranges::adjacent_find(record.enemies), record.enemies.end())
          << name << " meets one twice in a row";
      EXPECT_GT(record.won, WEEKS / 8) << name << " hardly ever wins";
      EXPECT_LT(record.won, WEEKS - WEEKS / 8) << name << " hardly ever loses";
    }
  }

  int64_t now = 1'795'521'600;  // a Tuesday
  realm::Realm realm;
};

TEST_F(ManyWars, AreFoughtAgainWhereTheClockWasAhead) {
  const auto expectAllAnew = [this](auto& war, int64_t round) {
    war.live(realm);
    const int64_t before = now;
    const auto left = [&] {
      return std::ranges::count_if(realm::legions(), [&](const auto& legion) { return war.isIn(legion.first); });
    };
    goTo(war, 1);
    const auto all = left();
    goTo(war, round + 1);
    EXPECT_LT(left(), all);
    now = before;
    war.live(realm);
    goTo(war, 1);
    EXPECT_EQ(left(), all);
    now = before;
  };
  expectAllAnew(realm.common().part<realm::LegionWars>().home, opLegionWar::round);
  using op = opFacitonEliteWar;
  expectAllAnew(realm.common().part<realm::EliteWars>().home, op::battles * op::round + op::results);
}

TEST_F(ManyWars, OfTheAlliances) {
  auto& war = realm.common().part<realm::UnionWars>().home;
  fight(
      war, UnionWarPlan::of(false).until(opUnionConfig::STAGE_TWO_END),
      [&](int legion) { return war.sideOf(legion)->opponent; },
      [&](int legion) { return war.sideOf(legion)->end == UNION_WON; });
  expectOpenWars();
}

TEST_F(ManyWars, OfTheLegions) {
  auto& war = realm.common().part<realm::LegionWars>().home;
  fight(
      war, opLegionWar::round, [&](int legion) { return war.opponentOf(legion); },
      [&](int legion) { return war.isIn(legion); });
  expectOpenWars();
}

TEST_F(ManyWars, OfTheirFiveBest) {
  using op = opFacitonEliteWar;
  auto& war = realm.common().part<realm::EliteWars>().home;
  fight(
      war, op::battles * op::round + op::results, [&](int legion) { return war.opponentOf(realm, legion)->legion; },
      [&](int legion) { return war.isIn(legion); });
  expectOpenWars();
}

}  // namespace
