#pragma once

#include <algorithm>

namespace realm {

// Whoever leads a group is the first of its members. The first one who `mayLead` takes that place, and the others keep
// their order. False: nobody may, and all stays as it was.
template <class Members, class Test>
bool handOnLead(Members& members, Test mayLead) {
  const auto next = std::ranges::find_if(members, mayLead);
  if (next == members.end()) return false;
  std::rotate(members.begin(), next, next + 1);
  return true;
}

}  // namespace realm
