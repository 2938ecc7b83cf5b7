#include "realm/item/Bag.h"

#include <benchmark/benchmark.h>

#include "bench/Frames.h"
#include "engine/gui/Gui.h"
#include "game/logic/ui/kit/FunTipsFrame.h"

namespace {

constexpr int SWORD = 1003, ITEMS = 500, GEAR = 1;

struct Collector : Frames {
  Collector() {
    player.account().part<realm::Bag>().put(SWORD, ITEMS);
    begin();
  }
};

// The bag opens for the first time, and its rows slide in.
void opensAFullBag(benchmark::State& state) {
  for (auto _ : state) {
    Collector collector;
    collector.frame([] { openPage("ItemBeiBaoFrame", GEAR); });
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
    openPage("ItemBeiBaoFrame", GEAR);
    for (int i = 0; i < 60; ++i) collector.frame([] {});
    collector.longest = 0;
    auto& scroll = static_cast<engine::Scroll&>(collector.player.control("ItemBeiBaoFrame/Equip_wnd/Scroll"));
    for (float offset = 0; offset < scroll.longest(); offset += 60) collector.frame([&] { scroll.setOffset(offset); });
    state.counters["longest frame, ms"] = collector.longest;
  }
}
BENCHMARK(scrollsAFullBag)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
