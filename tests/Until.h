#pragma once

#include <chrono>
#include <functional>
#include <thread>

// Waits for what other threads bring about, and does `meanwhile` again and again. On a busy machine everything takes
// long: only what has not happened within a minute never will.
inline bool until(const std::function<bool()>& happened, const std::function<void()>& meanwhile = [] {}) {
  for (const auto end = std::chrono::steady_clock::now() + std::chrono::minutes(1); !happened();) {
    if (std::chrono::steady_clock::now() > end) return false;
    meanwhile();
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  return true;
}
