#pragma once

#include "realm/Realm.h"
#include "rules/Functions.h"

namespace realm {

bool isFuncOpen(Session& session, std::string_view function);  // true for one without a rule
bool mayUse(Session& session, std::string_view function);      // the same, and the player is told why not

std::map<uint16_t, const char*>& gates();  // the features, by their messages
// Registers messages that a player may send only when their feature is open for him.
template <class... Messages>
struct Gated {
  explicit Gated(const char* function) { (gates().emplace(messageIdOf<Messages>, function), ...); }
};

}  // namespace realm
