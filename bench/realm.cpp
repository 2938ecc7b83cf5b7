#include <benchmark/benchmark.h>

#include <algorithm>
#include <memory>

#include "game/net/Friend.h"
#include "game/net/Legion.h"
#include "realm/Links.h"
#include "tests/TestFolder.h"
#include "tests/net/Guest.h"

namespace {

using Clock = std::chrono::steady_clock;
double millisecondsSince(Clock::time_point begun) {
  return std::chrono::duration<double, std::milli>(Clock::now() - begun).count();
}

// A friend comes, asks small things and leaves, while guests at as many addresses never stop asking dear ones.
void answersAFriend(benchmark::State& state) {
  constexpr int OPEN = 50, QUESTIONS = 300;
  constexpr std::chrono::milliseconds PAUSE(10);
  const auto guests = size_t(state.range(0)), homes = size_t(state.range(1));
  const TestFolder folder;
  auto server = std::make_unique<realm::Server>(folder.path + "realm.json");
  std::vector<std::unique_ptr<RestlessGuest>> crowd;
  for (size_t i = 0; i < guests; ++i)
    crowd.push_back(std::make_unique<RestlessGuest>(server->port(), "127.0.1." + std::to_string(i % homes + 1),
                                                    "Guest" + std::to_string(i)));
  for (const auto& guest : crowd) guest->begin(C2G_FACTION_LIST{}, OPEN);
  std::this_thread::sleep_for(std::chrono::seconds(1));
  std::vector<double> waits;
  for (auto _ : state) {
    const auto comes = Clock::now();
    Guest dora(server->port());
    dora.play("Dora");
    state.counters["comes_ms"] = millisecondsSince(comes);
    for (int i = 0; i < QUESTIONS; ++i) {
      const auto asks = Clock::now();
      dora.ask(C2G_FRIEND_INFO_REQUEST{});
      waits.push_back(millisecondsSince(asks));
      std::this_thread::sleep_for(PAUSE);
    }
  }
  std::ranges::sort(waits);
  state.counters["median_ms"] = waits[waits.size() / 2];
  state.counters["longest_ms"] = waits.back();
  const auto ends = Clock::now();
  server.reset();
  state.counters["ends_ms"] = millisecondsSince(ends);
}
BENCHMARK(answersAFriend)
    ->ArgNames({"guests", "homes"})
    ->Args({0, 1})
    ->Args({100, 1})
    ->Args({100, 100})
    ->Iterations(1)
    ->UseRealTime()
    ->Unit(benchmark::kMillisecond);

}  // namespace
