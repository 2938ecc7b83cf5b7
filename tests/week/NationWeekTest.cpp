#include <gtest/gtest.h>

#include "game/net/NationMap.h"
#include "realm/nationMap/NationWorld.h"
#include "realm/people/Heroes.h"
#include "realm/pet/Company.h"
#include "realm/warBase/WarBases.h"
#include "tests/game/RealmPlayer.h"

namespace {

constexpr int64_t HOUR = 3600, DAY = 24 * HOUR;

// A hero on his own who has just come to the nation war, with nine pets as newcomers have them by then. He looks in
// three times a day, takes what his land has made, spends it on whatever he can, and sends each of his queues out.
struct Settler : Player {
  Settler() {
    realm.now = [this] { return now; };
    session->name = "wren";
    session->account = &realm.account(session->name);
    realm.players = {session.get()};
    openAllFeatures(*session, NationMapRules::level);
    session->part<realm::Hero>().name = "Wren";
    auto& company = session->part<realm::Company>().pets;
    company.clear();
    for (const int pet : {101, 113, 124, 106, 104, 112, 103, 102, 111}) {
      PetRecord& one = company.emplace_back();
      one.entry = pet;
      one.level = 32 - int(company.size());
      one.combateForce = 3400 - 200 * int(company.size());
    }
  }
  WarBase& base() { return realm::warBaseOf(*session); }
  realm::NationWorld& world() { return realm::nationWorld(realm); }
  int64_t hero() const { return realm::heroId(*session); }
  bool orders(const WarBaseOrder& order) { return base().obey(order, now) == 0; }

  int64_t collect() {
    const int64_t before = base().shell;
    const auto holds = world().all();
    for (const auto& hold : holds)
      if (hold.id == hero()) send(C2G_GUOZHAN_ASK{NationAsk::Collect, hold.point});
    return base().shell - before;
  }

  int spend() {  // how many things he could begin
    int begun = 0;
    for (int num = 1; num <= WarBase::slots; ++num) {
      orders({WarAsk::Collect, num});
      constexpr int PLAN[] = {WAR_FARM, WAR_MINE, WAR_BARRACKS, WAR_FARM, WAR_MINE, WAR_TRAINING, WAR_WORKSHOP};
      if (num <= int(std::size(PLAN))) begun += orders({WarAsk::StartBuild, num, PLAN[num - 1]});
      begun += orders({WarAsk::LevelUp, num});
      for (int index = 1; index <= 12; ++index) begun += orders({WarAsk::TrainUp, num, 0, index});
      begun += orders({WarAsk::CallSoldiers, num, 0, 0, int(std::min(base().room(), base().foodNum))});
    }
    return begun;
  }

  // Sends each queue out: to a higher level after a victory, to a lower one after a defeat. Queues that have won stay
  // where they are until the next one sets out.
  int march() {
    int won = 0;
    for (size_t queue = 0; queue < aims.size(); ++queue) {
      const auto holds = world().all();
      for (const auto& hold : holds) send(C2G_GUOZHAN_ASK{NationAsk::Recall, hold.point});
      now += HOUR / 3;
      const auto isAim = [&](const WarPoint& point) {
        return gridAt(point)->level == aims[queue] && pageOf(point) == 1 && !world().isAtPeace(realm, point) &&
               world().holderOf(realm, point).id != hero();
      };
      const auto aim = std::ranges::find_if(allPoints(WORLD_POINT), isAim);
      if (aim == allPoints(WORLD_POINT).end()) continue;
      WarOrder order{.soldierCount = int(base().soldier / 2)};
      for (size_t i = 0; i < WAR_PETS; ++i)
        order.fightQueue.push_back(session->part<realm::Company>().pets[queue * WAR_PETS + i].entry);
      send(C2G_GUOZHAN_FIGHT{.aim = *aim, .order = order});
      now += HOUR / 3;
      const bool isHis = world().holderOf(realm, *aim).id == hero();
      aims[queue] = std::max(1, aims[queue] + (isHis ? 1 : -1));
      won += isHis;
    }
    return won;
  }

  int64_t now = 1'700'000'000 / DAY * DAY;
  std::array<int, 3> aims{1, 1, 1};  // levels
};

TEST(NationWeek, AHeroOnHisOwnAlwaysFindsSomethingThatIsWorthIt) {
  Settler wren;
  int64_t shells = 0;
  for (int day = 1; day <= 7; ++day) {
    int begun = 0, won = 0;
    for (const int hour : {8, 13, 21}) {
      wren.now = (1'700'000'000 / DAY + day) * DAY + hour * HOUR;
      shells += wren.collect();
      begun += wren.spend();
      won += wren.march();
      begun += wren.spend();
    }
    EXPECT_GE(begun, 3) << "day " << day;
    EXPECT_GE(won, 1) << "day " << day;
  }
  EXPECT_GT(shells, 2 * NationMapRules::strongPrice);
  EXPECT_LT(wren.base().foodNum, 30000) << "nothing piles up that has no use";
}

}  // namespace
