/*
 * Keeps the last wish and the last question that the server sent, and looks up in two tables what
 * their ids mean. Each is stored before PET_EVENT_UPDATE is fired, so listeners already read the
 * new one. The hoop message is handed to announce and leaves nothing here.
 */
#include "game/logic/pet/PetEvents.h"

#include <algorithm>

#include "game/logic/item/ItemSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

void onPushEvent(const G2C_PET_PUSH_EVENT& message) {
  PetEvents::getInstance().pushEvent = message;
  FireEvent(PET_EVENT_UPDATE);
}
ON_SERVER_MESSAGE(G2C_PET_PUSH_EVENT, onPushEvent);

// A question that this client does not know leaves the last one to be answered.
void onBreakOutEvent(const G2C_PET_BREAK_OUT_EVENT& message) {
  // An id of 0 passes without a lookup and so replaces the last question.
  if (message.eventId && !PetEvents::getInstance().question(message.eventId)) return;
  PetEvents::getInstance().breakOutEvent = message;
  FireEvent(PET_EVENT_UPDATE);
}
ON_SERVER_MESSAGE(G2C_PET_BREAK_OUT_EVENT, onBreakOutEvent);

ON_SERVER_MESSAGE(G2C_PET_ENTER_HOOP, announce<PET_ENTER_HOOP>);

}  // namespace

PetEvents::PetEvents()
    : wishes_(rowsBy(&PetPushEventConfig::Id, tableRows<PetPushEventConfig>("Pet/PetPushEventConfig.csv"))),
      questions_(rowsBy(&PetInteractEventLibConfig::Id,
                        tableRows<PetInteractEventLibConfig>("Pet/PetInteractEventLibConfig.csv"))) {}

const PetPushEventConfig* PetEvents::wish(int id) const { return valueAt(wishes_, id); }
const PetInteractEventLibConfig* PetEvents::question(int id) const { return valueAt(questions_, id); }

// One item in full number is enough: of 5 of one or 2 of another, 2 of the second will do, 4 of
// the first will not. An empty condition is not fulfilled.
bool PetEvents::canFulfil(int id) const {
  const PetPushEventConfig* wanted = wish(id);
  if (!wanted) return false;
  const auto items = wanted->condition;
  return std::any_of(items.begin(), items.end(),
                     [](const Prize& item) { return ItemSystem::getInstance().ItemCount(item.entry) >= item.count; });
}
