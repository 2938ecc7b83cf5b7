#pragma once

#include <span>

#include "art/lands/Props.h"

namespace art {

// People are painted before the whole picture of the town: who has his feet on a building stands on its wall. So the
// two have to keep clear of each other.
std::span<const Thing> townBuildings();

}  // namespace art
