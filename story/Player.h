#pragma once

// Plays the real client off-screen against a practice realm in the same process. Clock, time zone, language and random
// numbers are fixed. Stories, tests and the picture tool all play through it.

#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "engine/Engine.h"
#include "engine/core/Log.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Controls.h"
#include "realm/Links.h"

namespace story {

// What went wrong in a story: what was expected and what was there.
struct Failure : std::runtime_error {
  using std::runtime_error::runtime_error;
};

class Player {
 public:
  explicit Player(std::string data, std::string writable);
  ~Player();

  void startLauncher();
  void startLogin();                           // past the launcher, at the title screen
  void startGame(bool withSampleHero = true);  // past the launcher and the login, on the map

  // A control is named by its frame and its own name, whatever lies between. Two hits are an error.
  engine::Control& control(const std::string& name) const;
  bool isShown(const std::string& name) const;

  // Each goes through the hit test at the control's centre and fails when something covers it.
  void tap(engine::Point at);  // whatever lies there
  void press(const std::string& name);
  void hold(const std::string& name);
  void drag(const std::string& name, const std::string& to);
  void type(const std::string& name, const std::string& text);
  void wait(double seconds) { engine.pass(seconds); }

  std::string shownText(const std::string& name) const;
  void deliver(const std::string& message, const std::string& fields);  // from the server
  void breakConnection();
  realm::Account& account() { return realm.account(ACCOUNT); }

  struct Sent {
    std::string name;
    engine::Value fields;
  };
  std::vector<Sent> sent;                // since the last action
  std::vector<std::string> errors, log;  // since the last action, but for errors

  static constexpr auto ACCOUNT = "sample";
  static constexpr int64_t START = 1'700'000'000;
  engine::Engine engine;
  realm::Realm realm;

 private:
  void begin();  // of an action: what was sent before does not count any more
  engine::Point centre(const std::string& name) const;
  void touch(engine::Point at, double seconds);
  void noteSent(const std::string& body);
  engine::Ref<realm::MemoryConnection> connection_;
  engine::LogListener listener_;
};

}  // namespace story
