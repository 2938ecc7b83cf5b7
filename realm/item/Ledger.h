#pragma once

#include <map>
#include <source_location>
#include <string>
#include <vector>

#include "launch/framework/Fields.h"

namespace realm {

// Why something comes or goes: the file of the feature that asks for it. Whatever gives or takes has this as its last
// parameter, so that nobody need name it.
using Why = std::source_location;

// What an account has won and lost, and why: the latest moves one by one, all before them as sums.
class Ledger {
 public:
  struct Move {
    int32_t entry = 0;
    int64_t gained = 0;  // below 0: lost
    std::string why;
    FIELDS(entry, gained, why)
  };
  void note(int entry, int64_t gained, const Why& why);
  const std::vector<Move>& latest() const { return moves; }
  std::map<int, int64_t> sums() const;  // of all that was ever noted, by entry; what has gone again is not among them

 private:
  static constexpr size_t KEPT = 200;
  struct Sum {
    int32_t entry = 0;
    int64_t gained = 0;
    FIELDS(entry, gained)
  };
  std::vector<Move> moves;
  std::vector<Sum> earlier;

 public:
  FIELDS(moves, earlier)
};

}  // namespace realm
