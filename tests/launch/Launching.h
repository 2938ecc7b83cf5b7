/*
 * Gives launcher tests a client engine and a version service on this machine, with helpers that
 * read the launch dialog, press its buttons and look into the host's update folder. SetUp() points
 * the engine at the service before the test body starts the client. From then on a test alternates
 * between until(), which runs frames until something has happened, and checks on the dialog or the
 * fetched files.
 */
#pragma once

#include <gtest/gtest.h>

#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "engine/gui/Controls.h"
#include "launch/Cache.h"
#include "launch/Host.h"
#include "launch/define.h"
#include "launch/framework/PrecedureManager.h"
#include "realm/VersionService.h"
#include "tests/TestClient.h"
#include "tests/Until.h"

// A launcher against a version service on this machine.
struct LaunchTest : testing::Test, TestEngine {
  VersionService service{VersionService::Published{}};

  void SetUp() override {
    engine.device.setSdk("UpdateUrl", service.address());
    engine.files.setIni("version.ini", "version", "resVer", "1.0.0");  // whatever the game ships
  }

  std::string shown(const std::string& path) const {
    const Control* control = engine.gui.root().find(path);
    return control && control->isShown() ? control->title() : "";
  }
  // Goes by the prefix of the frame's name among the root's direct children. Null means that no
  // dialog is open, which question() turns into an empty string.
  Control* dialog() const {
    for (const auto& frame : engine.gui.root().children())
      if (frame->name().starts_with("LaunchSceneUI_")) return frame.get();
    return nullptr;
  }
  std::string question() const {
    return dialog() ? static_cast<RichDisplayer*>(dialog()->child("text"))->plainText() : "";
  }
  // Needs an open dialog, so wait for one with until() first.
  void answer(const char* button) {
    Control* control = dialog()->child(button);
    tap(control->toScreen({control->w() / 2, control->h() / 2}));
  }
  // Lets real transfers arrive while the client's own clock moves a little.
  void until(const std::function<bool()>& done) {
    EXPECT_TRUE(::until(done, [this] { engine.pass(0.02); })) << "it never came";
  }
  // As after an earlier start, which has fetched this file.
  void fetchedBefore(const std::string& path, const std::string& bytes) {
    engine.files.write(hostFolder() + "update/" + path, bytes);
    for (const char* key : {"appVer", "resVer"}) cache("version", key, shipped(key), hostFolder());
  }
  std::string shipped(const char* key) { return engine.files.iniText("version.ini", "version", key, ""); }
  // Having reached the login is not enough: a dialog may still be waiting for its answer.
  bool inGame() const {
    return PrecedureManager::getInstance().getCurrentPrecedureId() == PRECEDURE_LOGIN && !dialog();
  }
  static std::string read(const std::string& fullPath) { return readFile(fullPath).value_or(""); }
  std::string fetched(const std::string& path) const { return read(hostFolder() + "update/" + path); }
};
