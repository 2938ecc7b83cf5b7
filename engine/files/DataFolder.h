#pragma once

#include <string>

namespace engine {

// Where the data that ships with the app lies on this machine; ends with a separator. Empty when there is none.
const std::string& dataFolder();

}  // namespace engine
