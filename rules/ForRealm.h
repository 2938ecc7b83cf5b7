#pragma once

// While one is there, this thread works for a realm, which has the tables that ship, though a client may run here, too.
struct ForRealm {
  ForRealm() { ++depth; }
  ~ForRealm() { --depth; }
  ForRealm(const ForRealm&) = delete;
  static inline thread_local int depth = 0;
};
