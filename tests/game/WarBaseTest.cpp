// The war base: what it makes, what it takes, and that nothing is lost on the way.

#include <gtest/gtest.h>

#include <random>

#include "Results.h"
#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "game/logic/ui/WarBase/NationWarAllocSoldierFrame.h"
#include "game/net/WarBase.h"
#include "realm/warBase/WarBases.h"
#include "story/Player.h"
#include "tests/TestFolder.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t START = 1'795'521'600, DAY = 86400;

TEST(WarBaseTest, StoresFillSlowlyAtFirst) {
  // It is full after eight hours. Each two hours make more than the two before, 180, 216, 264 and
  // 300, together 960. Time before the start makes nothing, and time beyond the eight hours adds
  // nothing.
  const GuoZhanBuildConfig farm{.FullTime = 28800, .Effect = {.speed = 10}};
  const std::pair<int64_t, int64_t> CASES[] = {{-5, 0},      {0, 0},       {3600, 90},   {7200, 180},
                                               {14400, 396}, {21600, 660}, {28800, 960}, {99999, 960}};
  for (const auto& [seconds, made] : CASES) EXPECT_EQ(farm.producedIn(seconds), made) << seconds;
}

TEST(WarBaseTest, MaterialIsCountedInWholes) {
  // For 100 pieces the sums are 1.5, 2.005 and 29, and the nearest whole is wanted: rounding up
  // would ask 3 Mineral, and cutting off would ask 28 Money, as 0.29 * 100 falls just short of 29
  // in floating point.
  const GuoZhanWeaponConfig weapon{.Time = 0.5, .Material = {.Food = 0.015, .Mineral = 0.02005, .Money = 0.29}};
  const WarCost cost = weaponCost(weapon, 100);
  EXPECT_EQ(cost.Food, 2);
  EXPECT_EQ(cost.Mineral, 2);
  EXPECT_EQ(cost.Money, 29);
  EXPECT_EQ(cost.time, 50);
}

// Everything that a table asks for can be had, and nothing that leads there waits for itself.
TEST(WarBaseTest, ANewBaseGetsEverywhere) {
  WarBase base;
  base.gain({.Food = 1, .Mineral = 1});
  int64_t now = START;
  int num = 0;
  for (const int type : {WAR_FARM, WAR_MINE, WAR_BARRACKS, WAR_WORKSHOP, WAR_RUNE_HALL, WAR_TRAINING}) {
    // The places are numbered in the order of this list, and the orders further down rely on it: 4
    // is the workshop, 5 the rune hall, 6 the training.
    ++num;
    // obey() answers 0 when it has done what was asked, so this asks again each hour, with what
    // farm and mine have made by then, until the building is begun or 100 hours are over.
    for (int hours = 0; base.obey({WarAsk::StartBuild, num, type}, now) && hours < 100; ++hours) {
      now += 3600;
      for (const int store : {1, 2}) base.obey({WarAsk::Collect, store}, now);
    }
    ASSERT_TRUE(base.building(num)) << type;
    now += DAY;
  }
  // From here on the stocks are plentiful, so a refusal points to a condition in the tables and
  // not to poverty.
  base.gain({.Food = 10'000'000, .Mineral = 10'000'000, .Money = 1'000'000, .Point = 100});
  for (int level = 2; level <= GuoZhanBuildConfig::maxLevel; ++level)
    for (const int place : {1, 2, 3, 4, 5, 6}) {
      const int type = base.building(place)->btype;  // no rune or weapon wants the highest level
      const bool gives = level < GuoZhanBuildConfig::maxLevel || (type != WAR_RUNE_HALL && type != WAR_WORKSHOP);
      EXPECT_EQ(base.obey({WarAsk::LevelUp, place}, now) == 0, gives) << type << " " << level;
      now += DAY;
    }
  // Each round asks for every training once, so none runs more than one step ahead of the others.
  for (int round = 0; round < 3; ++round)
    for (int index = 1; warTraining(index, 1); ++index, now += DAY)
      EXPECT_EQ(base.obey({WarAsk::TrainUp, 6, 0, index}, now), 0) << index;
  for (int type = 1; type <= CROPS_TYPES; ++type) {
    for (int level = 1; warUpgrade(type, level); ++level) EXPECT_EQ(base.obey({WarAsk::SoldierUp, 0, type}, now), 0);
    for (int rune = 1; warRune(type, rune); ++rune, now += DAY) {
      // The names mislead: makeNeed is the price of studying a rune, and useNeed that of making
      // one. The sums below also show that a day's harvest stays out of foodNum until somebody
      // collects it.
      const int64_t food = base.foodNum, study = warRune(type, rune)->makeNeed.Food,
                    use = warRune(type, rune)->useNeed.Food;
      EXPECT_EQ(base.obey({WarAsk::StudyRune, 5, type, rune}, now), 0);
      EXPECT_EQ(base.foodNum, food - study);
      EXPECT_EQ(base.obey({WarAsk::MakeRune, 5, type, rune}, now += DAY), 0);
      EXPECT_EQ(base.foodNum, food - study - use);
    }
  }
  base.gemNum = 100'000;
  for (const GuoZhanBuyResourceConfig& pack : warPacks())
    EXPECT_EQ(base.obey({WarAsk::ExchangeRes, 0, 0, pack.Index}, now), 0);
  for (const GuoZhanWeaponConfig& weapon : warWeapons()) {
    for (const auto& [part, count] : weapon.HalfFinish)
      EXPECT_TRUE(warProduct(GuoZhanWeaponConfig::PARTS, part) && count) << weapon.name;
    EXPECT_EQ(base.obey({WarAsk::MakeWeapon, 4, weapon.EType, weapon.Index, 100}, now += DAY), 0) << weapon.name;
  }
}

// What thousands of orders leave is what they have made, less what has gone.
TEST(WarBaseTest, NothingIsLostOrMadeOnTheWay) {
  // The seed is fixed, so each run gives the same orders and a failure can be repeated.
  std::mt19937 random{11};
  // Both ends are included. The remainder is widened to a signed type before from is added, so
  // that a negative from, as in any(-10, 50000), counts as negative.
  const auto any = [&](int from, int to) { return int(from + int64_t(random() % unsigned(to - from + 1))); };
  WarBase base;
  base.gain({.Food = 400'000, .Mineral = 400'000, .Money = 20'000, .Point = 500});  // they run short now and then
  base.gemNum = 40'000;
  // They get the numbers 1 to 9 in this order, and the usual orders below name them: soldiers are
  // called at 1 and 2, runes made at 3 and 4, weapons at 8 and 9.
  for (const int type : {1, 1, 2, 2, 3, 4, 6, 7, 7})
    base.builds.push_back({int(base.builds.size()) + 1, WarBuildType(type), WAR_FINISHED, 3});
  int64_t now = START, called = 0, fallen = 0, weapons = 0, runes = 0, gems = base.gemNum;
  int done = 0;
  struct Queue {
    int soldiers, weapon, count;
  };
  std::vector<Queue> out;

  for (int step = 0; step < 4000; ++step) {
    now += any(0, 400);
    base.settle(now);
    if (any(0, 9) == 0) {  // a queue sets out, or comes home from a fight
      const Queue wanted{any(0, 3000), any(1, 12), any(0, 300)};
      if (base.takeArms(wanted.soldiers, wanted.weapon, wanted.count)) out.push_back(wanted);
      if (out.size() > 5) {
        const Queue back = out.front();
        out.erase(out.begin());
        // Of 1000 who set out, 300 may be lost and 200 of those only hurt: then 700 come back at
        // once, 200 go to the wounded, and 100 count as fallen. The weapons return in full.
        const int lost = any(0, back.soldiers), hurt = any(0, lost);
        base.giveBack(back.soldiers - lost, back.weapon, back.count);
        base.wound(hurt, now);
        fallen += lost - hurt;
      }
    } else {
      const WarBaseOrder usual[] = {{WarAsk::CallSoldiers, any(1, 2), any(0, 1), 0, any(1, 3000)},
                                    {WarAsk::StudyRune, 3, any(1, 4), any(1, 4)},
                                    {WarAsk::MakeRune, 4, any(1, 4), any(1, 4)},
                                    {WarAsk::AllocRune, any(1, 20), any(1, 4), any(1, 4)},
                                    {WarAsk::MakeWeapon, any(8, 9), 2, any(1, 12), any(1, 20) * 100},
                                    {WarAsk::AddBuildList, 0, 0, 0, any(0, 1) ? 500 : 1500}};
      const WarBaseOrder odd{WarAsk(any(0, int(WarAsk::ExchangeRes))), any(-1, 17), any(-1, 8), any(-1, 15),
                             any(-10, 50000)};
      const WarBaseOrder order = any(0, 1) ? usual[any(0, 5)] : odd;
      // The buildings 1 to 9 have to stay, or the usual orders would find nobody to obey them.
      if (order.ask == WarAsk::Destroy && order.num < 10) continue;
      const engine::Value before = toValue(base);
      if (const int refused = base.obey(order, now)) {
        // A refusal must leave the whole base as it was. settle() has already brought it up to
        // this moment, so a difference could come only from the order.
        EXPECT_EQ(toValue(base), before) << refused;
        continue;
      }
      ++done;
      if (order.ask == WarAsk::CallSoldiers) called += order.count;
      if (order.ask == WarAsk::MakeWeapon && order.kind == GuoZhanWeaponConfig::WEAPONS) weapons += order.count;
      if (order.ask == WarAsk::MakeRune) ++runes;
      if (order.ask == WarAsk::AddBuildList) gems -= order.count;
      if (order.ask == WarAsk::ExchangeRes)
        gems -= findBy(warPacks(), &GuoZhanBuyResourceConfig::Index, order.index)->Diamond;
    }
    for (const WarResource& each : WAR_RESOURCES) ASSERT_GE(base.*each.stock, 0);
  }

  // Soldiers still in training or among the wounded are in none of the sums below, so the clock
  // first runs on until they are back in the stock.
  base.settle(now + 30 * DAY);
  int64_t soldiers = base.soldier + fallen, stock = 0, ownRunes = int64_t(base.petRunes.size());
  for (const Queue& queue : out) {
    soldiers += queue.soldiers;
    stock += queue.count;
  }
  for (const WarStock& each : base.weapons)
    if (each.kind == GuoZhanWeaponConfig::WEAPONS) stock += each.count;
  for (const WarStock& each : base.runes) ownRunes += each.count;
  EXPECT_EQ(soldiers, called);
  EXPECT_EQ(stock, weapons);
  EXPECT_EQ(ownRunes, runes);
  EXPECT_EQ(base.gemNum, gems);
  // Without these the sums above would also match if nearly everything had been refused.
  EXPECT_GT(done, 300);
  EXPECT_GT(called, 0);
  EXPECT_GT(weapons, 0);
  EXPECT_GT(runes, 0);
}

struct WarBaseOfPlayer : testing::Test, Player {
  WarBaseOfPlayer() {
    realm.now = [this] { return now; };
    openAllFeatures(*session);
  }
  // The reference leads to seen, which the next order overwrites, so a number needed later has to
  // be copied, as with before in the first test.
  const WarBase& order(const WarBaseOrder& wanted) {
    send(C2G_WAR_BASE{wanted});
    return seen = last<G2C_WAR_BASE>().base;
  }
  int64_t now = START;
  WarBase seen;
};

TEST_F(WarBaseOfPlayer, DiamondsBecomeWarGemsWhenTheyAreThere) {
  setMoney(session->part<realm::Bag>(), DIAMONDS, 100);
  const int64_t before = order({}).gemNum;
  EXPECT_EQ(order({WarAsk::ChangeGem, 0, 0, 0, 60}).gemNum, before + 60);
  // Only 40 diamonds are left, and the order is refused as a whole instead of being filled in
  // part.
  EXPECT_EQ(order({WarAsk::ChangeGem, 0, 0, 0, 60}).gemNum, before + 60);
  EXPECT_EQ(order({WarAsk::ChangeGem, 0, 0, 0, -60}).gemNum, before + 60);
  EXPECT_EQ(session->part<realm::Bag>().money(DIAMONDS), 40);
}

// No window asks for it, but a forged client may.
TEST_F(WarBaseOfPlayer, NobodyBuildsFasterThanHeCanPayFor) {
  constexpr int NUM = 16;
  WarBase& base = realm::warBaseOf(*session);
  base.gain({.Food = 5000, .Mineral = 5000});
  base.shell = 0;
  // In the first round there is no shell, so the building stays in progress. In the second the
  // place is already taken, StartBuild changes nothing, and the one shell finishes what was begun.
  for (const WarBuildStage stage : {WAR_IN_PROGRESS, WAR_FINISHED}) {
    EXPECT_EQ(order({WarAsk::StartBuild, NUM, WAR_FARM}).building(NUM)->stage, WAR_IN_PROGRESS);
    EXPECT_EQ(order({WarAsk::FastFinish, NUM}).building(NUM)->stage, stage);
    base.shell = 1;
  }
  // The last answer is asked, not the base, whose shell the loop has set to 1 again after its
  // second round.
  EXPECT_EQ(seen.shell, 0);
}

// Whatever else the order says, the next level is never paid for at the price of this one.
TEST_F(WarBaseOfPlayer, NobodyLearnsTheSameTwiceAtOnce) {
  WarBase& base = realm::warBaseOf(*session);
  base.gain({.Food = 5000, .Mineral = 5000});
  for (const int num : {11, 12}) base.builds.push_back({num, WAR_TRAINING, WAR_FINISHED, 3});
  EXPECT_EQ(order({WarAsk::TrainUp, 11, 0, 3}).jobs.size(), 1u);
  EXPECT_EQ(order({WarAsk::TrainUp, 12, 0, 3}).jobs.size(), 1u);
  // The 7 is a kind that training does not use; it must not make the order look like a different
  // one. Building 12 is free, as the next order shows.
  EXPECT_EQ(order({WarAsk::TrainUp, 12, 7, 3}).jobs.size(), 1u);
  EXPECT_EQ(order({WarAsk::TrainUp, 12, 0, 4}).jobs.size(), 2u);
}

TEST_F(WarBaseOfPlayer, ItIsShutForBeginners) {
  session->part<realm::Hero>().level = 34;
  // Answers heard while the player was set up would otherwise be found below.
  heard.clear();
  send(C2G_WAR_BASE_INFO{});
  EXPECT_FALSE(heard.contains(messageIdOf<G2C_WAR_BASE>));
}

TEST(AllocSoldiersTest, OnlyAMarchTakesMovesAndRoomForThem) {
  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};
  player.startGame();
  std::vector<int> chosen;
  const auto choose = [&](AllocSoldiers type) {
    player.engine.call("test", [&] {
      showNationWarAllocSoldierFrame(type, 300, {[&](int count) { chosen.push_back(count); }}, WarPoint{CITY_POINT, 1});
    });
    player.wait(1);
    EXPECT_EQ(player.shownText("NationWarAllocSoldierFrame/cost").empty(), type == AllocSoldiers::Plainly);
    // Measured before the buttons are pressed, while the window is surely still there.
    const float height = player.engine.gui.frame("NationWarAllocSoldierFrame")->h();
    player.press("NationWarAllocSoldierFrame/full");
    player.press("NationWarAllocSoldierFrame/sure");
    player.wait(1);
    return height;
  };
  EXPECT_EQ(choose(AllocSoldiers::ForMarch), 465);
  EXPECT_EQ(chosen, std::vector<int>()) << "nobody has told yet how many moves he has";
  EXPECT_TRUE(player.tip("Not enough moves. You get one every four hours."));
  EXPECT_EQ(choose(AllocSoldiers::Plainly), 400);
  EXPECT_EQ(chosen, std::vector{300});
}

}  // namespace
