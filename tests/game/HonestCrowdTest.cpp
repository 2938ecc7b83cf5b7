// A hundred and twenty honest players, a quarter of them in one school. No rule that holds back ill guests hurts them.

#include <set>

#include "game/net/BossEvents.h"
#include "game/net/Chat.h"
#include "realm/bossEvents/BossCourse.h"
#include "rules/Calendar.h"
#include "tests/game/Neighbours.h"

namespace {

constexpr int PLAYERS = 120;

struct HonestCrowd : TeamOfNeighbours {
  HonestCrowd() {
    for (int i = 0; i < PLAYERS; ++i) {
      const std::string name = {'Q', char('a' + i / 26), char('a' + i % 26)};
      Neighbour& one = *players.emplace_back(std::make_unique<Neighbour>(realm, name, name));
      one.session->from = i % 4 ? "198.51.100." + std::to_string(i) : "192.0.2.1";
      openAllFeatures(*one.session, 30);
    }
  }
  // A busy machine leaves out a second now and then.
  void passOne() {
    now += now % 7 ? 1 : 2;
    realm.beat();
  }
  std::vector<std::unique_ptr<Neighbour>> players;
};

TEST_F(HonestCrowd, AllMayGreetAndSeeTheMonsterThatHasCome) {
  now += calendarRow(BOSS_EVENT_RULES[MONSTER_SIEGE].calendar).until(realm.localTime()) + 1;
  const int64_t comes = now + ConfigMonsterSiege::pause;
  for (int i = 0; i < PLAYERS; ++i) {
    Neighbour& one = *players[size_t(i)];
    one.send(C2G_BOSS_EVENT{MONSTER_SIEGE, BOSS_ENTER});
    EXPECT_TRUE(one.last<G2C_BOSS_EVENT>().inside);
    one.refusal();
    one.send(C2G_CHANNEL_SEND{.channel = WORLD, .data = "Hello, all!"});
    EXPECT_EQ(one.refusal(), 0) << i;
    if (i % 24 == 0) passOne();
  }
  while (now < comes) passOne();
  std::set<const Neighbour*> seeing;
  for (const int64_t until = now + 10; now < until; passOne())
    for (const auto& one : players)
      if (std::ranges::any_of(one->last<G2C_MAP_PEOPLE>().people, &MapPerson::waits)) seeing.insert(one.get());
  EXPECT_EQ(seeing.size(), players.size());
}

}  // namespace
