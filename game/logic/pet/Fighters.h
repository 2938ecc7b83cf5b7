#pragma once

#include <utility>

// Where a pet stands in lists, the highest first: whoever fights in the campaign comes before all others, however much
// power those have. The lowest is for nobody.
std::pair<bool, int> importanceOf(int pet);
