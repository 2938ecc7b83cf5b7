#pragma once

#include "game/net/Excite.h"
#include "realm/Realm.h"
#include "rules/Prize.h"

namespace realm {

// A kind of prizes for something reached.
struct ExciteKind {
  std::vector<ExciteState> (*states)(Session& session);
  // Hands out a prize that waits for the player. Nothing for whoever is the server's first: he gets his at once.
  std::vector<Prize> (*take)(Session& session, int index) = nullptr;
};
// Who was the first of the server to reach something. His number counts: whoever takes his name later is another one.
struct ServerFirst {
  std::string name;  // as he was called then; empty: nobody
  int64_t id = 0;
};
std::string nameOf(Realm& realm, const ServerFirst& first);  // as he is called now
inline ExciteState firstState(int index, const ServerFirst& first) { return {index, IS_GET, first.name, first.id}; }
// The state of the prize `index` for a player who has claimed the prizes in `claimed`.
inline ExciteState ownState(const std::vector<int32_t>& claimed, int index, bool isReached) {
  return {index, contains(claimed, index) ? IS_GET : isReached ? CAN_GET : CANNOT_GET};
}
// Registers prizes for something reached, where it is known who has reached what.
struct RegisterExcite {
  RegisterExcite(std::string type, ExciteKind kind);
};
void tellWhatWaits(Session& session);  // the client needs it for a red dot: sent when other prizes wait than before
void tellAll(Realm& realm, const std::string& type);  // for prizes of which everybody sees who was the first

}  // namespace realm
