/*
 * Tells players which prizes for something reached wait for them, and hands these out. Each kind
 * is registered under a type name, with a function that works out the states and, where something
 * can be claimed, one that takes the prize. A request or `tellAll` sends the states of one type
 * outright, while `tellWhatWaits` compares what waits with what it noted in `Told` and sends just
 * the types that differ.
 */
#include "realm/aims/Excite.h"

#include "realm/item/Prizes.h"
#include "realm/people/Heroes.h"

namespace realm {
namespace {

std::map<std::string, ExciteKind>& kinds() {
  // Lives inside the function so that it exists as soon as the first `RegisterExcite` needs it,
  // even one built before `main`, when the order between source files is not fixed.
  static std::map<std::string, ExciteKind> all;
  return all;
}

void tell(Session& session, const std::string& type) {
  const ExciteKind* kind = valueAt(kinds(), type);
  if (!kind) return;
  G2C_EXCITE_DATA message{type, kind->states(session)};
  for (ExciteState& state : message.exciteData) {
    // The number 0 means that there is nobody to look up. Then, or when no person is found, the
    // name stays as `states` gave it.
    const auto first = state.id ? personOf(session.realm, state.id) : std::nullopt;
    if (!first) continue;
    state.name = first->roleName;
    state.body = first->body;
  }
  session.send(message);
}

// The prizes that wait, by type, as the client knows them, and the minute of the last look.
struct Told {
  explicit Told(Session&) {}
  int64_t minute = 0;
  std::map<std::string, std::vector<int32_t>> ready;
};
const Welcome GREET(&tellWhatWaits);
const Beat WAITS(+[](Session& session) {
  // The seconds from 120 to 179 all give minute 2, so the states, which are costly to work out for
  // all kinds, are not gone through at every beat.
  if (becomes(session.kept<Told>().minute, session.realm.now() / 60)) tellWhatWaits(session);
});

const Answer STATES(+[](Session& session, const C2G_EXCITE_DATA& message) { tell(session, message.exciteType); });

const Answer TAKE(+[](Session& session, const C2G_EXCITE_GET_PRIZE& message) {
  const ExciteKind* kind = valueAt(kinds(), message.exciteType);
  if (!kind || !kind->take) return;
  // Worked out anew, so that what the client believes does not count. Nothing here notes the
  // claim: `take` must do so, or the state would still be `CAN_GET` at the next request.
  const auto states = kind->states(session);
  const ExciteState* state = findBy(states, &ExciteState::index, message.getIndex);
  if (state && state->status == CAN_GET) award(session, kind->take(session, message.getIndex));
  tell(session, message.exciteType);
});

}  // namespace

std::string nameOf(Realm& realm, const ServerFirst& first) {
  const auto now = first.id ? personOf(realm, first.id) : std::nullopt;
  return now ? now->roleName : first.name;
}

void tellWhatWaits(Session& session) {
  for (const auto& [type, kind] : kinds()) {
    if (!kind.take) continue;
    std::vector<int32_t> ready;
    for (const ExciteState& state : kind.states(session))
      if (state.status == CAN_GET) ready.push_back(state.index);
    if (becomes(session.kept<Told>().ready[type], ready)) tell(session, type);
  }
}

void tellAll(Realm& realm, const std::string& type) {
  for (Session* player : realm.players) tell(*player, type);
}

// `emplace` keeps the first kind registered under a type; a later one of the same name changes
// nothing.
RegisterExcite::RegisterExcite(std::string type, ExciteKind kind) { kinds().emplace(std::move(type), kind); }

}  // namespace realm
