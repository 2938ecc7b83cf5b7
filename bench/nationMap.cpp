#include "bench/Frames.h"
#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/role/Config.h"
#include "game/logic/ui/WngMrg.h"

namespace {

// The whole map with every way that can lead across it, while the player drags it about and turns its pages.
void movesAMapFullOfMarches(benchmark::State& state) {
  for (auto _ : state) {
    Frames frames;
    frames.begin();
    WngMrg::getInstance().showWindow("NationWarMainFrame");
    for (int i = 0; i < 60; ++i) frames.frame([] {});
    G2C_GUOZHAN_QUEUES& queues = nationWar().queues;
    for (int i = 0; i < int(state.range(0)); ++i)
      queues.marches.push_back({.uid = i + 1,
                                .endTime = GetServerTime() + 600,
                                .startPoint = worldPointAt(1, {1 + i % PAGE_CELLS, 1}),
                                .aimPoint = worldPointAt(1, {1 + i / PAGE_CELLS, PAGE_CELLS})});
    FireEvent(NATION_QUEUES);
    auto& page = dynamic_cast<engine::Scroll&>(frames.player.control("NationWarMainFrame/page1"));
    for (int pass = 0; pass < 4; ++pass) {  // pictures are painted when they are first seen
      frames.longest = 0;
      for (float corner = 0; corner < 480; corner += 8) frames.frame([&] { page.setCorner({corner, 480 - corner}); });
    }
    state.counters["longest frame of a drag, ms"] = frames.longest;
    frames.longest = 0;
    frames.player.press("NationWarMainFrame/right_btn");
    for (int i = 0; i < 60; ++i) frames.frame([] {});
    state.counters["longest frame of a turn, ms"] = frames.longest;
  }
}
BENCHMARK(movesAMapFullOfMarches)->Arg(0)->Arg(100)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
