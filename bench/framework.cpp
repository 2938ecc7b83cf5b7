/*
 * Times three things the client's framework does in bulk: reading a large table from text,
 * registering resources, and firing an event to many hearers. Each benchmark builds its own engine
 * over the same scratch folder and hands it to Run before it calls anything else.
 */
#include <benchmark/benchmark.h>

#include "bench/Scratch.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "engine/net/Downloads.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/csv.h"

namespace {

const std::string DATA = engine::dataFolder();

void readsATableOf10000Rows(benchmark::State& state) {
  Engine engine({.bundle = DATA, .writable = SCRATCH.path});
  Run::replace(engine);
  std::string text = "items\nId_kn,Name_s,Cost_n,Prize_t,Bound_b\n";
  // By the rules of CSV the quoted cell is a single value, "item",40342,5 with its quotes and
  // commas, so each row has five cells and the reader meets quoting in all of them.
  for (int i = 0; i < 10000; ++i) text += std::to_string(i) + ",Sword of the morning,1500,\"\"\"item\"\",40342,5\",1\n";
  for (auto _ : state) benchmark::DoNotOptimize(readCSVText(text, 2, true));
}
BENCHMARK(readsATableOf10000Rows)->Unit(benchmark::kMillisecond);

void registers20000Resources(benchmark::State& state) {
  Engine engine({.bundle = DATA, .writable = SCRATCH.path});
  Run::replace(engine);
  engine.files.addSearchPath(SCRATCH.path);
  for (auto _ : state)
    for (int i = 0; i < 20000; ++i) {
      const std::string path = "data/pictures/picture" + std::to_string(i) + ".png";
      engine.downloads.define(path, uint32_t(i), 1000);
      engine.files.assign("pictures.pkg", path);
    }
}
BENCHMARK(registers20000Resources)->Unit(benchmark::kMillisecond);

struct Hearer : Object {
  void hear(const int& value) { sum += value; }
  int sum = 0;
};
constexpr Event<int> SOMETHING{"SOMETHING"};

void firesAnEventTo20(benchmark::State& state) {
  Engine engine({.bundle = DATA, .writable = SCRATCH.path});
  Run::replace(engine);
  std::vector<Own<Hearer>> hearers;
  // The event is given a bare pointer, while the vector owns the hearer and has to outlive the
  // firing below.
  for (int i = 0; i < 20; ++i) RegisterEvent(SOMETHING, &Hearer::hear, hearers.emplace_back(make<Hearer>()).get());
  for (auto _ : state) FireEvent(SOMETHING, 1);
}
BENCHMARK(firesAnEventTo20)->Unit(benchmark::kMicrosecond);

}  // namespace
