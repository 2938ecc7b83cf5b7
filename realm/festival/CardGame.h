#pragma once

#include "game/net/Festival.h"
#include "realm/Realm.h"

namespace realm {

// How far the hero has come with the card game of a festival, for what the player is told of it.
CardGames cardGames(Session& session, const std::string& festival);

}  // namespace realm
