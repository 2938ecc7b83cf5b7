#pragma once

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>

#include "engine/Engine.h"
#include "engine/draw/Renderer.h"
#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "story/Player.h"

// A player, and the longest frame so far. A frame may last 16 ms.
struct Frames {
  void begin() {  // on the map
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
  story::Player player{engine::dataFolder(), "/tmp/sixfold-bench/"};
  double longest = 0;
};
