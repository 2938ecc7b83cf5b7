#pragma once

#include <cstdint>

// The battle's own chance: the same seed throws the same numbers on every machine.
class Dice {
 public:
  explicit Dice(uint32_t seed) : state_(seed * 2 + 1) { below(1); }

  int below(int count) {  // from 0
    state_ = state_ * 6364136223846793005u + 1442695040888963407u;
    return int((state_ >> 32) * uint64_t(count) >> 32);
  }
  bool chance(int percent) { return happens(percent * 100); }
  bool happens(int chance) { return chance > 0 && below(10'000) < chance; }  // one of 100 for each per cent

 private:
  uint64_t state_;
};
