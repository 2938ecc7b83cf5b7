#include "realm/aims/Excite.h"

#include "realm/item/Prizes.h"

namespace realm {
namespace {

std::map<std::string, ExciteKind>& kinds() {
  static std::map<std::string, ExciteKind> all;
  return all;
}

void tell(Session& session, const std::string& type) {
  if (const ExciteKind* kind = valueAt(kinds(), type)) session.send(G2C_EXCITE_DATA{type, kind->states(session)});
}

const Answer STATES(+[](Session& session, const C2G_EXCITE_DATA& message) { tell(session, message.exciteType); });

const Answer TAKE(+[](Session& session, const C2G_EXCITE_GET_PRIZE& message) {
  const ExciteKind* kind = valueAt(kinds(), message.exciteType);
  if (!kind || !kind->take) return;
  const auto states = kind->states(session);
  const ExciteState* state = findBy(states, &ExciteState::index, message.getIndex);
  if (state && state->status == CAN_GET) award(session, kind->take(session, message.getIndex));
  tell(session, message.exciteType);
});

}  // namespace

RegisterExcite::RegisterExcite(std::string type, ExciteKind kind) { kinds().emplace(std::move(type), kind); }

}  // namespace realm
