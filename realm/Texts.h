#pragma once

#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "rules/Bracket.h"

namespace realm {

// What the realm calls somebody or something, and what it says beside its results, letters and sayings: the row of
// Text/realm.csv with that name, filled with the values. Without such a row players read the name itself.
std::string realmText(const std::string& name, const std::vector<engine::Value>& values = {});
std::string roundName(const Bracket& bracket);  // of the one that is open, within a sentence

}  // namespace realm
