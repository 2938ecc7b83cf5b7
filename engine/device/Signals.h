#pragma once

#include <signal.h>

#include <vector>

namespace engine {

// What tells the program to end: Ctrl+C, a computer that shuts down, and a terminal that closes. Whoever starts it with
// nohup wants it to outlive that.
inline std::vector<int> endingSignals() {
  std::vector<int> all{SIGINT, SIGTERM};
  struct sigaction before;
  if (sigaction(SIGHUP, nullptr, &before) != 0 || before.sa_handler != SIG_IGN) all.push_back(SIGHUP);
  return all;
}

}  // namespace engine
