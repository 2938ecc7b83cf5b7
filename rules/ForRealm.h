#pragma once

// While a ForRealm lives, its thread works for a realm. That reads the tables that ship, even where a client of the
// same process has fetched others.
struct ForRealm {
  ForRealm() { ++depth; }
  ~ForRealm() { --depth; }
  ForRealm(const ForRealm&) = delete;
  static inline thread_local int depth = 0;
};
