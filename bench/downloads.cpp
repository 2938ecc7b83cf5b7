/*
 * Times how long Downloads takes to define 20,000 resources whose files already lie in the update
 * folder, once without and once with checking.
 */
#include "engine/net/Downloads.h"

#include <benchmark/benchmark.h>

#include "bench/Scratch.h"
#include "engine/core/Loop.h"
#include "engine/files/Files.h"
#include "engine/net/Network.h"
#include "tests/TestFolder.h"

namespace engine {
namespace {

constexpr int RESOURCES = 20'000;

// A whole update's list; the files hold 8 KB each. With `checking` every one of them is read.
void registerResources(benchmark::State& state) {
  TestFolder folder;
  Loop loop;
  Files files(folder.path + "bundle/", folder.path + "writable/");
  const std::string bytes(8192, 'x'), update = files.writable() + "update/";
  // Spreads the files over a hundred folders: number 12345 becomes art/45/12345.png.
  const auto path = [](int i) { return "art/" + std::to_string(i % 100) + "/" + std::to_string(i) + ".png"; };
  for (int i = 0; i < RESOURCES; ++i) writeQuickly(update + path(i), bytes);
  files.addSearchPath(update);
  Network network(loop);
  Downloads downloads(files, network);
  downloads.setChecking(state.range(0));
  // All files hold the same bytes, so one sum serves for all and is worked out before the clock
  // runs.
  const uint32_t sum = crc32(bytes);
  for (auto _ : state) {
    // Each pass starts from a cleared cache, so that it does not live on what the last one found.
    files.clearCache();
    for (int i = 0; i < RESOURCES; ++i)
      if (!downloads.define(path(i), sum, bytes.size())) state.SkipWithError("a file differs");
  }
}
BENCHMARK(registerResources)->ArgName("checking")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace engine
