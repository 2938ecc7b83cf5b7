/*
 * Gives tests an engine with a folder to write to, and collects its log and its faults. A test
 * that provokes a fault sets faultsExpected first; the fault is then only recorded.
 */
#pragma once

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/Engine.h"
#include "engine/core/Log.h"
#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "tests/TestFolder.h"

// An engine without a display, whose clock stands still until pass() moves it. A programming error fails the test.
struct TestEngine {
  TestEngine() {
    engine.clock.stop(1'700'000'000);
    engine.onFault = [this](const std::string& what) {
      if (!faultsExpected) ADD_FAILURE() << "programming error: " << what;
      faults.push_back(what);
    };
  }
  // While what lies at that point is too new to be touched, time passes in steps of 0.1, so a tap
  // may move the clock.
  void tap(engine::Point at) {
    while (engine.gui.isTooNew(at)) engine.pass(0.1);
    engine.gui.press(at);
    engine.gui.release(at);
  }
  bool logged(std::string_view text) const {
    for (const std::string& line : log)
      if (line.find(text) != line.npos) return true;
    return false;
  }

  // The order of the members matters: the engine is given the folder's path, and the listener
  // writes to the log, so folder and log must be built before them and destroyed after them.
  TestFolder folder;
  std::vector<std::string> log, faults;
  bool faultsExpected = false;
  engine::LogListener listener{[this](engine::LogLevel, std::string_view text) { log.emplace_back(text); }};
  engine::Engine engine{{.bundle = engine::dataFolder(), .writable = folder.path}};
};
