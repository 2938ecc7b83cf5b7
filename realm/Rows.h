#pragma once

#include <string>

#include "engine/core/Value.h"

namespace realm {

// The accounts as their file has them: each part in a row of its own, so that a host finds in it what he looks for.
std::string inRows(const engine::Value& accounts);

}  // namespace realm
