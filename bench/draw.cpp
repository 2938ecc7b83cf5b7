/*
 * Times three steps of drawing apart from each other: collecting sprites into a draw list,
 * rendering such a list into a bitmap, and writing a bitmap as a PNG file. All three take their
 * pictures from the same small set of art. Whatever can be prepared is made before the timed loop,
 * so only the step itself is counted.
 */
#include <benchmark/benchmark.h>

#include "bench/Scratch.h"
#include "engine/draw/Renderer.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"

using namespace engine;

namespace {

// The order of the members matters: they are initialised from top to bottom, the pictures need the
// files, and the regions need the pictures. The glyph is made by hand, 12 by 20, hence its 240
// pixels.
struct Art {
  Files files{engine::dataFolder(), SCRATCH.path};
  Pictures pictures{files};
  Region background = pictures.region("background", {Wanted::Use::Plain, 640, 960});
  Region panel = pictures.region("panel", {Wanted::Use::Panel, 96, 96});
  Region icon = pictures.region("icon", {Wanted::Use::Icon, 64, 64});
  Region glyph = pictures.add({12, 20, std::vector<uint32_t>(240, 0x80FFFFFF)});
};

// 300 controls of 20 sprites each, all in view.
void drawListOf300Controls(benchmark::State& state) {
  Art art;
  std::vector<Sprite> sprites;
  for (int i = 0; i < 20; ++i) sprites.push_back({{float(i) * 8, 2, 12, 20}, art.glyph, Colour{}});
  DrawList list;
  for (auto _ : state) {
    list.clear({0, 0, 640, 960});
    for (int i = 0; i < 300; ++i) {
      const Rect inside{0, 0, 200, 30};
      // Three columns, with rows only 9 apart though the clip is 30 high, so the controls overlap.
      // The last one, number 299, stands at 420, 891 and still ends inside the 960.
      list.enter({.origin = {float(i % 3) * 210, float(i / 3) * 9}, .clip = &inside});
      list.add(sprites);
      list.leave();
    }
    benchmark::DoNotOptimize(list.vertices().data());
  }
  state.counters["draw calls"] = double(list.batches().size());
}
BENCHMARK(drawListOf300Controls)->Unit(benchmark::kMicrosecond);

// A window as players meet it: a picture behind, stretched panels, rows of icons and texts.
void renderWindow(benchmark::State& state) {
  Art art;
  DrawList list;
  list.clear({0, 0, 640, 960});
  std::vector<Sprite> sprites{{{0, 0, 640, 960}, art.background, Colour{}}, {{10, 10, 620, 940}, art.panel, Colour{}}};
  // Ten rows, from 40 to 814, of 42 sprites each; with the two behind them the list holds 422.
  for (float y = 40; y < 900; y += 86) {
    sprites.push_back({{20, y, 600, 80}, art.panel, Colour{}});
    sprites.push_back({{28, y + 8, 64, 64}, art.icon, Colour{}});
    for (int i = 0; i < 40; ++i)
      sprites.push_back({{110 + float(i) * 11, y + 20, 12, 20}, art.glyph, Colour{255, 222, 173, 255}});
  }
  list.add(sprites);
  Bitmap target{640, 960, std::vector<uint32_t>(640 * 960, 0xFF000000)};
  // The arguments 100 and 75 become a scale of 1 and of 0.75.
  for (auto _ : state) render(list, art.pictures, target, float(state.range(0)) / 100);
}
BENCHMARK(renderWindow)->Arg(100)->Arg(75)->UseRealTime()->Unit(benchmark::kMillisecond);

void savePicture(benchmark::State& state) {
  Art art;
  Bitmap picture{640, 960, {}};
  for (int y = 0; y < 960; ++y)
    for (int x = 0; x < 640; ++x) picture.pixels.push_back(art.pictures.page(0).at(x + 1, y + 1) | 0xFF000000);
  const std::string file = art.files.writable() + "sixfold-bench.png";
  for (auto _ : state) writePng(file, picture);
  std::filesystem::remove(file);
}
BENCHMARK(savePicture)->Unit(benchmark::kMillisecond);

}  // namespace
