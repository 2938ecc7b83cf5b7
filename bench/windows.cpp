#include <chrono>
#include <thread>

#include "bench/Frames.h"
#include "engine/core/Format.h"
#include "engine/draw/Painters.h"
#include "game/logic/ui/WngMrg.h"
#include "story/Story.h"

namespace {

// A device that has painted nothing yet, and a player who opens one window after the other. Names the windows whose
// first frames hold the loop longest.
void opensEveryWindow(benchmark::State& state) {
  constexpr auto FRAME = std::chrono::milliseconds(16);
  constexpr size_t NAMED = 5;
  const std::string stories = engine::dataFolder() + "../tests/stories/";
  for (auto _ : state) {
    story::Player player(engine::dataFolder(), SCRATCH.path);
    engine::Engine& engine = player.engine;
    const engine::Painters painters(engine.pictures);
    std::vector<std::pair<double, std::string>> windows;  // with the longest frame of each
    engine.schedule(0, {[&] {
                      const double begin = Frames::worked();
                      const bool isReady = engine.pictures.isReady({&engine.gui.draw()});
                      if (!windows.empty() && player.isShown(windows.back().second))
                        windows.back().first = std::max(windows.back().first, Frames::worked() - begin);
                      if (!isReady) std::this_thread::sleep_for(FRAME);  // as the game does
                    }});
    for (const auto& [name, wndClass] : WndsMap::all()) {
      if (name.starts_with("Test")) continue;
      windows.emplace_back(0, name);
      player.account() = {};
      player.errors.clear();
      story::openWindow(player, name, stories);
    }
    std::ranges::sort(windows, std::greater());
    std::string longest;
    for (size_t i = 0; i < NAMED; ++i) longest += engine::format("%s %.1f ms  ", windows[i].second, windows[i].first);
    state.SetLabel(longest);
  }
}
BENCHMARK(opensEveryWindow)->Iterations(1)->Unit(benchmark::kSecond);

}  // namespace
