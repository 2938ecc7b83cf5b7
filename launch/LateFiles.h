#pragma once

#include <memory>

#include "engine/net/Downloads.h"
#include "launch/framework/Timer.h"

// What a small update leaves for later comes while the game runs: it is shown and heard then, and asked for again when
// it failed.
class LateFiles : public Singleton<LateFiles> {
 public:
  void watch(std::shared_ptr<Downloads::Downloader> downloader);

 private:
  void look();
  std::shared_ptr<Downloads::Downloader> downloader_;
  TimerOwner timer_;
  int looks_ = 0, seen_ = 0, shown_ = 0;
};
