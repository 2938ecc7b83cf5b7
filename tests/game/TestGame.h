/*
 * Brings a test client into its base state through the game's start-up script, then finds controls
 * by their path from the root.
 */
#pragma once

#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/WngMrg.h"
#include "launch/Modules.h"
#include "tests/TestClient.h"

// A client past its launcher: the game's windows may be used.
struct TestGame : TestEngine {
  TestGame() {
    Run::replace(engine);
    import_setWorkPath("script/");
    import("init");
    StateManager::getInstance().changeState(LIVE_BASE_STATE);
  }
  // Throws on an unknown path, so a wrong name ends the test with a message, whereas shows() takes
  // it as not shown.
  Control& at(const std::string& path) const {
    Control* control = engine.gui.root().find(path);
    if (!control) throw std::runtime_error("no control " + path);
    return *control;
  }
  void tapOn(const std::string& path) {
    Control& control = at(path);
    tap(control.toScreen({control.w() / 2, control.h() / 2}));
  }
  bool shows(const std::string& path) const {
    const Control* control = engine.gui.root().find(path);
    return control && control->isShown();
  }
};
