#include <benchmark/benchmark.h>

#include "engine/core/Format.h"
#include "engine/core/Loop.h"

namespace engine {
namespace {

void formatText(benchmark::State& state) {
  for (auto _ : state) benchmark::DoNotOptimize(format("%s has %d of %d pieces (%.1f%%)", "Liu Bei", 12, 40, 30.0));
}
BENCHMARK(formatText);

// A tick with as many sleeping timers as a client full of windows may have.
void tickAmongTimers(benchmark::State& state) {
  Loop loop;
  for (int i = 0; i < 500; ++i) loop.schedule(1e6, {[](double) {}});
  loop.schedule(0, {[](double) {}});
  for (auto _ : state) loop.tick();
}
BENCHMARK(tickAmongTimers);

}  // namespace
}  // namespace engine
