#pragma once

#include <string>

#include "realm/Links.h"

namespace story {

class Player;

// What travels between a story's player and the realm.

std::string packetOf(const std::string& message, const std::string& fields);  // in JSON; a slip in a name is a Failure
// To the player's realm, as terse as he wants it. It notes as his error what costs him something and is no order.
engine::Own<realm::MemoryConnection> connectionOf(Player& player);

}  // namespace story
