#pragma once

#include <functional>
#include <string>
#include <vector>

#include "realm/Realm.h"
#include "rules/Prize.h"

namespace realm {

// What a player has earned somewhere, for as long as he can claim it there.
struct Earned {
  std::string with;                              // as the letter names it
  int64_t until = 0;                             // then the rest comes by mail
  std::function<std::vector<Prize>()> takeRest;  // what he has not claimed: it counts as claimed from now on
};

// Registers all that a player can have earned in a feature. Nothing of it is lost: also whoever is away as it ends, and
// comes back a year later, finds the letter.
class RegisterUnclaimed {
 public:
  using Tell = std::function<std::vector<Earned>(Session&)>;
  explicit RegisterUnclaimed(Tell tell) { all().push_back(std::move(tell)); }
  static std::vector<Tell>& all();
};

// Sends what is due. This happens by itself, but whoever begins his own records anew calls it first.
void settleUnclaimed(Session& session);

}  // namespace realm
