#pragma once

#include <optional>

#include "engine/device/Watchdog.h"
#include "launch/framework/Timer.h"

// What a host delivers is used from the first moment on, and could keep the game from ever starting again. So each
// start is on trial where there is a host: a mark lies there until the title has shown. Whoever finds that of an
// earlier start lays the host's files aside, and the player is asked whether to use them.
class StartTrial : public Singleton<StartTrial> {
 public:
  void begin();  // before any of those files is used
  static void end();
  void watchNoMore();  // whoever wants files that have failed ends a stuck game himself, or it would never end

  static bool areFilesAside();
  static void takeFilesBack();
  static void forgetFiles();
  // The version that the player goes without; empty: he has not been asked yet.
  static std::string refused();
  static void refuse(const std::string& version);

 private:
  void look();
  TimerOwner timer_;
  std::optional<engine::Watchdog> watchdog_;
  int looksAtTitle_ = 0;
};
