#pragma once

#include <string>
#include <vector>

#include "engine/core/Value.h"

// What fills a text of the server. A number is one only as the server writes it. All else may be a name that a player
// has thought up, and never acts as mark-up.
std::vector<engine::Value> argumentsOf(const std::vector<std::string>& words);
