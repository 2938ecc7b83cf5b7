#pragma once

// Luck that nobody knows beforehand. Whoever has changed his client knows every date and counter, and finds the seed of
// a battle by its first blows. So the luck of a realm that players share hangs on a secret, which it keeps with its
// accounts and tells nobody. Where there is none, as in tests, the number alone decides.

#include <array>
#include <cstdint>
#include <limits>
#include <memory>
#include <optional>
#include <string>

#include "launch/framework/Fields.h"

struct Secret {
  std::string key;    // from newSecret
  int64_t since = 0;  // what has begun before keeps the luck that it had
  FIELDS(key, since)
};
std::string newSecret();

inline constexpr int64_t AT_ANY_TIME = std::numeric_limits<int64_t>::max();

// The same again for the same number and time, also after a restart: for what is reckoned anew whenever somebody looks.
uint32_t luckOf(uint32_t number, int64_t begun = AT_ANY_TIME);
uint32_t newLuck(uint32_t number);  // another one each time: for what is kept once it is thrown

// A row of luck without end. Those of its numbers that somebody has seen tell him nothing of the next.
class SecretRow {
 public:
  SecretRow(const Secret& secret, uint32_t number, int64_t begun);
  uint32_t operator()();

 private:
  std::shared_ptr<void> cipher_;
  std::array<uint32_t, 64> numbers_;
  size_t next_ = numbers_.size();
};
std::optional<SecretRow> secretRowOf(uint32_t number, int64_t begun = AT_ANY_TIME);  // nothing without a secret
