#pragma once

#include <string>

#include "realm/Links.h"

namespace story {

class Player;

// What travels between a story's player and the realm.

std::string packetOf(const std::string& message, const std::string& fields);  // in JSON; a slip in a name is a Failure
// The player's connection to his realm, which tells as little as he wants. A message that costs him something and is no
// order becomes one of his errors.
engine::Own<realm::MemoryConnection> connectionOf(Player& player);

}  // namespace story
