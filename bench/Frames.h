#pragma once

#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>

#include "bench/Scratch.h"
#include "engine/Engine.h"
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
    const double begin = worked();
    act();
    player.engine.turn();
    benchmark::DoNotOptimize(player.engine.gui.draw().batches().size());
    longest = std::max(longest, worked() - begin);
    player.engine.clock.advance(1 / 60.);
  }
  // Milliseconds of this thread's own work: a busy machine does not count.
  static double worked() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
  }
  story::Player player{engine::dataFolder(), SCRATCH.path};
  double longest = 0;
};
