/*
 * Times the interface at work: a long scrolling list, the redrawing of an unchanged screen, and a
 * window that is shown and hidden again and again. The first builds its controls by hand in a bare
 * engine; the other two start a whole game through a player. What happens only once is done before
 * the timed loop.
 */
#include "engine/gui/Gui.h"

#include <benchmark/benchmark.h>

#include "bench/Scratch.h"
#include "engine/Engine.h"
#include "engine/draw/Renderer.h"
#include "engine/files/DataFolder.h"
#include "engine/gui/Controls.h"
#include "game/logic/ui/WngMrg.h"
#include "story/Player.h"

using namespace engine;

namespace {

const std::string DATA = engine::dataFolder();

// A view of 5,000 controls, 300 of them visible, that scrolls every frame: update, hit test and draw list.
void scrollsManyControls(benchmark::State& state) {
  Engine engine({.bundle = DATA, .writable = SCRATCH.path});
  Frame& frame = engine.gui.makeFrame("list");
  frame.setSize(640, 960);
  Scroll& scroll = frame.add<Scroll>("scroll");
  scroll.setSize(640, 960);
  // Ten cells to a row and 32 from row to row make a content 16,000 high. The view of 960 shows 30
  // rows of it, which gives the 300 visible cells.
  for (int i = 0; i < 5000; ++i) {
    Button& cell = scroll.content().add<Button>(std::to_string(i));
    cell.setPos(float(i % 10) * 64, float(i / 10) * 32);
    cell.setSize(60, 30);
    cell.setImage("anNiu7_default");
    cell.setFont("ht_18_cc");
    cell.setTitle(std::to_string(i));
  }
  scroll.setOffset(7000);
  // Draws once beforehand, so that the first drawing of the cells is not counted.
  engine.gui.draw();
  float offset = 7000;
  size_t batches = 0;
  for (auto _ : state) {
    // Moves 3 a frame from 7000 to 8002 and then jumps back, so the list stays far from both ends
    // however many passes are run.
    offset = offset > 8000 ? 7000 : offset + 3;
    scroll.setOffset(offset);
    engine.gui.update(1 / 60.f);
    benchmark::DoNotOptimize(engine.gui.at({320, 480}));
    batches = engine.gui.draw().batches().size();
  }
  state.counters["draw calls"] = double(batches);
}
BENCHMARK(scrollsManyControls)->Unit(benchmark::kMicrosecond);

void redrawsAWindowWithoutACard(benchmark::State& state) {
  story::Player player(DATA, SCRATCH.path);
  player.startGame();
  // The first picture is left out of the count; the loop measures repeated ones.
  player.engine.picture();
  for (auto _ : state) benchmark::DoNotOptimize(player.engine.picture());
}
BENCHMARK(redrawsAWindowWithoutACard)->Unit(benchmark::kMillisecond);

void showsAWindowAgain(benchmark::State& state) {
  story::Player player(DATA, SCRATCH.path);
  player.startGame();
  for (auto _ : state) {
    WngMrg::getInstance().showWindow("SecondMenuFrame");
    player.engine.gui.draw();
    WngMrg::getInstance().hideWindow("SecondMenuFrame");
  }
}
BENCHMARK(showsAWindowAgain)->Unit(benchmark::kMicrosecond);

}  // namespace
