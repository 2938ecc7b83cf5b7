#include "rules/battle/Battle.h"

#include <benchmark/benchmark.h>

#include "bench/Frames.h"
#include "game/net/Campaign.h"
#include "game/net/GameNetDispatcher.h"
#include "realm/fight/Fight.h"
#include "rules/ForRealm.h"
#include "rules/battle/Muster.h"

namespace {

// Six against six, equally strong, from the first round to the end: 10,000 have to be over within ten seconds. A served
// realm fights them with secret luck.
void wholeBattles(benchmark::State& state) {
  const std::vector<Secret> secrets{{newSecret()}};
  const ForRealm work(state.range(0) ? &secrets : nullptr);
  uint32_t seed = 0;
  for (auto _ : state) {
    BattleRecord begun{.seed = ++seed};
    int pos = 0;
    for (const int pet : {101, 136, 122, 138, 140, 124}) {
      ++pos;
      for (const fightSide side : {FIGHT_LEFT, FIGHT_RIGHT})
        place(begun, side, pos, *fighterOf(realm::battleTables(), pet, 20, 2000));
    }
    Battle battle(realm::battleTables(), std::move(begun));
    battle.finish();
    benchmark::DoNotOptimize(battle.record().events.size());
  }
  state.SetItemsProcessed(state.iterations());
}
BENCHMARK(wholeBattles)->ArgName("served")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

// Frames of a battle that the player watches, with all that flies, floats and counts.
void showsABattle(benchmark::State& state) {
  Frames frames;
  frames.begin();
  frames.player.engine.call("bench", [] { Send<C2G_FIGHT_ENTER_CAMPAIGN>({1013}); });
  for (int i = 0; i < 120; ++i) frames.frame([] {});
  frames.longest = 0;
  for (auto _ : state) frames.frame([] {});
  state.counters["longest frame, ms"] = frames.longest;
}
BENCHMARK(showsABattle)->Iterations(900)->Unit(benchmark::kMillisecond);

}  // namespace
