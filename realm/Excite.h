#pragma once

#include "game/net/Excite.h"
#include "realm/Realm.h"
#include "rules/Prize.h"

namespace realm {

// A kind of prizes for something reached. The feature that knows who has reached what registers it.
struct ExciteKind {
  std::vector<ExciteState> (*states)(Session& session);
  std::vector<Prize> (*take)(Session& session, int index) = nullptr;  // one that the player can have now
};
struct RegisterExcite {
  RegisterExcite(std::string type, ExciteKind kind);
};

}  // namespace realm
