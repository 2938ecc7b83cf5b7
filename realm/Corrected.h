#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <vector>

#include "realm/Account.h"

namespace realm {

// Registers how a part is put right after the realm's clock was ahead for a while: nothing takes longer than if it
// began now, and nothing began later than now. It runs at each start, too, so what is right must stay as it is.
class Corrected {
 public:
  using Correct = std::function<void(Account&, int64_t now)>;
  template <class Part>
  explicit Corrected(void (*correct)(Part&, int64_t now)) {
    all().push_back([correct](Account& account, int64_t now) {
      if (account.has(Part::NAME)) correct(account.part<Part>(), now);
    });
  }
  static std::vector<Correct>& all();
};

inline void noLater(int64_t& moment, int64_t latest) { moment = std::min(moment, latest); }
inline void noLaterDay(int64_t& day, int64_t today) {  // tomorrow stays: a clock a little ahead has begun it
  if (day > today + 1) day = today;
}
inline void noLater(engine::Value& records, const std::string& name, int64_t latest) {
  if (records[name].whole() > latest) records.names()[name] = latest;
}

// The new end of an effect that the player uses once more: if it still works, the time is added to what is left of it.
inline int64_t prolonged(int64_t end, int64_t now, int64_t seconds) { return std::max(end, now) + seconds; }

}  // namespace realm
