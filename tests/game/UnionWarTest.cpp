#include <gtest/gtest.h>

#include "game/net/UnionWar.h"
#include "realm/legion/LegionHall.h"
#include "realm/unionWar/UnionWar.h"
#include "tests/game/RealmPlayer.h"

TEST(TmpForces, Print) {
  Player player;
  realm::Realm& realm = player.realm;
  int64_t now = realm.now();
  realm.now = [&] { return now; };
  auto& wars = realm.common().part<realm::UnionWars>();
  for (int day = 0; day < 21; ++day) {
    auto t = std::chrono::steady_clock::now();
    now += 86400;
    wars.home.live(realm);
    wars.abroad.live(realm);
    printf("%d %d %d %d ms\n", day, wars.home.champion, wars.abroad.champion,
           int(std::chrono::duration_cast<std::chrono::milliseconds>(std::chrono::steady_clock::now() - t).count()));
  }
}
