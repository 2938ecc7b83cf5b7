/*
 * Keeps the last list of prize states for each type, a new message replacing the whole list of its
 * type.
 */
#include "game/logic/activity/ExcitePrizes.h"

#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

ON_SERVER_MESSAGE(G2C_EXCITE_DATA, passTo<ExcitePrizes>);

// The pointer leads into the stored list, so it must not be kept beyond the next message for that
// type.
const ExciteState* ExcitePrizes::state(const std::string& type, int index) const {
  const auto* known = valueAt(states, type);
  return known ? findBy(*known, &ExciteState::index, index) : nullptr;
}

// A type not told of yet counts as having nothing ready.
bool ExcitePrizes::isAnyReady(const std::string& type) const {
  const auto* known = valueAt(states, type);
  return known && findBy(*known, &ExciteState::status, CAN_GET);
}

void ExcitePrizes::receive(const G2C_EXCITE_DATA& message) {
  states[message.exciteType] = message.exciteData;
  FireEvent(EXCITE_DATA, message);
}
