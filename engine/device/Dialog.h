#pragma once

#include <string>

namespace engine {

// Tells the player something when there is no window of the game: in one of the system's own, and on the error output.
void tellOutside(const std::string& text);

}  // namespace engine
