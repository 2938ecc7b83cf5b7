#pragma once

#include <cstdint>
#include <optional>

#include "rules/Secret.h"

// The battle's own chance: the same seed throws the same numbers on every machine. A realm that has a secret throws
// others, the same ones again for the same seed, and nobody else can.
class Dice {
 public:
  explicit Dice(uint32_t seed) : secret_(secretRowOf(seed)), state_(seed * 2 + 1) { below(1); }

  int below(int count) {  // from 0
    state_ = state_ * 6364136223846793005u + 1442695040888963407u;
    return int((secret_ ? (*secret_)() : state_ >> 32) * uint64_t(count) >> 32);
  }
  bool chance(int percent) { return happens(percent * 100); }
  bool happens(int chance) { return chance > 0 && below(10'000) < chance; }  // one of 100 for each per cent

 private:
  std::optional<SecretRow> secret_;
  uint64_t state_;
};
