#pragma once

#include <atomic>
#include <ctime>

// What the machine says in all tests: Tuesday, 21 November 2023, 12:00 UTC. It is always the same moment, so that no
// test passes on some days alone. A test of another day sets the clock of its realm or its engine; who can set neither
// lets this one go on, for as long as it has one.
struct MachineClock {
  static constexpr time_t TUESDAY_NOON = 1'700'568'000;
  static inline std::atomic<time_t> now = TUESDAY_NOON;
  ~MachineClock() { now = TUESDAY_NOON; }
};
