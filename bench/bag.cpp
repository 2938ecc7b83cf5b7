#include "realm/Bag.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>

#include "engine/Engine.h"
#include "engine/draw/Renderer.h"
#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "game/logic/ui/WngMrg.h"
#include "story/Player.h"

namespace {

constexpr int SWORD = 1003, ITEMS = 500;

// A player on the map whose bag holds 500 swords, and the longest frame so far. A frame may last 16 ms.
struct Collector {
  Collector() : player(engine::dataFolder(), "/tmp/sixfold-bench/") {
    realm::put(player.account().part<realm::Bag>(), SWORD, ITEMS);
    player.startGame();
    frame([] {});
    longest = 0;
  }
  template <class Act>
  void frame(Act act) {
    const auto begin = std::chrono::steady_clock::now();
    act();
    player.engine.turn();
    benchmark::DoNotOptimize(player.engine.gui.draw().batches().size());
    const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - begin;
    longest = std::max(longest, time.count());
    player.engine.clock.advance(1 / 60.);
  }
  story::Player player;
  double longest = 0;
};

// The bag opens for the first time, and its rows slide in.
void opensAFullBag(benchmark::State& state) {
  for (auto _ : state) {
    Collector collector;
    collector.frame([] { WngMrg::getInstance().showWindow("ItemBeiBaoFrame"); });
    state.counters["to the first picture, ms"] = collector.longest;
    for (int i = 0; i < 60; ++i) collector.frame([] {});
    state.counters["longest frame, ms"] = collector.longest;
  }
}
BENCHMARK(opensAFullBag)->Iterations(1)->Unit(benchmark::kMillisecond);

// The whole list goes by for the first time, when every row has to be made.
void scrollsAFullBag(benchmark::State& state) {
  for (auto _ : state) {
    Collector collector;
    WngMrg::getInstance().showWindow("ItemBeiBaoFrame");
    for (int i = 0; i < 60; ++i) collector.frame([] {});
    collector.longest = 0;
    auto& scroll = static_cast<engine::Scroll&>(collector.player.control("ItemBeiBaoFrame/Equip_wnd1/Scroll"));
    for (float offset = 0; offset < scroll.longest(); offset += 60) collector.frame([&] { scroll.setOffset(offset); });
    state.counters["longest frame, ms"] = collector.longest;
  }
}
BENCHMARK(scrollsAFullBag)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
