#pragma once

#include <utility>
#include <vector>

struct Secret;

// While a ForRealm lives, its thread works for a realm. That reads the tables that ship, even where a client of the
// same process has fetched others, and its luck hangs on its own secrets: the latest last, or nothing where it is
// fixed.
struct ForRealm {
  explicit ForRealm(const std::vector<Secret>* own) : before_(std::exchange(secrets, own)) { ++depth; }
  ~ForRealm() {
    --depth;
    secrets = before_;
  }
  ForRealm(const ForRealm&) = delete;
  static inline thread_local int depth = 0;
  static inline thread_local const std::vector<Secret>* secrets = nullptr;

 private:
  const std::vector<Secret>* const before_;
};
