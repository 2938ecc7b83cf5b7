/*
 * Remembers per account the one stay that the hero is in, compared by address, so a Stay must
 * outlive its use here.
 */
#include "game/logic/activity/Stay.h"

#include <utility>

#include "game/logic/role/Account.h"

namespace {

struct Current : OfAccount<Current> {
  const Stay* stay = nullptr;
};

}  // namespace

void noteStay(const Stay& stay, bool isIn) {
  const Stay*& current = Current::getInstance().stay;
  // A late exit from a stay already replaced must not end the new one.
  if (!isIn && current != &stay) return;
  const Stay* before = std::exchange(current, isIn ? &stay : nullptr);
  if (isIn && before && before != &stay && before->leave) before->leave();
  FireEvent(STAY_UPDATE);
}

bool isIn(const Stay& stay) { return currentStay() == &stay; }
const Stay* currentStay() { return Current::getInstance().stay; }

void forgetStay() {
  if (const Stay* stay = currentStay()) noteStay(*stay, false);
}
