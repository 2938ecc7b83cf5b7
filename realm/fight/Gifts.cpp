/*
 * Fills one set of gear values for a pet by handing it in turn to each registered function.
 */
#include "realm/fight/Gifts.h"

namespace realm {

std::vector<void (*)(Session&, int pet, GearValues& gear)>& Gift::all() {
  // Made on the first call, so a Gift that is a global elsewhere can register before main runs.
  static std::vector<void (*)(Session&, int pet, GearValues& gear)> gifts;
  return gifts;
}

GearValues gearOf(Session& session, int pet) {
  GearValues gear;
  for (const auto give : Gift::all()) give(session, pet, gear);
  return gear;
}

}  // namespace realm
