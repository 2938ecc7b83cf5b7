#pragma once

#include <optional>

#include "engine/device/Watchdog.h"
#include "launch/framework/Timer.h"

// What a host delivers is used from the first moment on, and could keep the game from ever starting again. So each game
// is on trial where there is a host: a mark lies in his folder until it ends in order. Whoever finds that of an earlier
// one begins in an empty folder, where nothing of the host's can disguise a question: whether the player wants to go
// there again. If there was not even a title, he is then asked whether to use the host's files. A game that is stuck
// begins anew by itself, also after the title: a host can do harm at any time.
class StartTrial : public Singleton<StartTrial> {
 public:
  std::string begin();  // gives the folder for this start, before any of those files is used
  void leave();         // the client ends in order, perhaps before the title

  enum Outcome { GOOD, BROKE_OFF, NO_TITLE };
  Outcome lastTime() const { return lastTime_; }  // unless that was good, the player is asked first
  void goAgain();
  // The version without whose files he plays; UNASKED before he has been asked. Empty: he uses them.
  std::string refused() const;
  void refuse(const std::string& version);
  static constexpr auto UNASKED = "?";
  void useFiles();

 private:
  static constexpr int LOOKS_AT_TITLE = 5;
  bool hasTitleShown() const { return looksAtTitle_ >= LOOKS_AT_TITLE; }
  void watch();
  void look();
  std::string noted(const char* what) const;
  bool note(const char* what, const std::string& text);
  bool noteBeginning();
  TimerOwner timer_;
  std::optional<engine::Watchdog> watchdog_;
  std::string folder_;  // of the host; empty: nobody is on trial
  Outcome lastTime_ = GOOD;
  int looksAtTitle_ = 0;
};
