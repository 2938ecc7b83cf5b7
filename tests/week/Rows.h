#pragma once

#include <set>
#include <string>

#include "story/Player.h"

// What several rows of a list in the window in front show alike. Where a player picks one of them, they have to be the
// same: else he cannot tell which is the right one.
std::set<std::string> alikeRows(const story::Player& player);
