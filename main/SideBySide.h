#pragma once

#include <string>
#include <vector>

// Puts pictures of one size side by side, at half that size, in a JPEG file. Gives what went wrong.
std::string putSideBySide(const std::vector<std::string>& pictures, const std::string& file);
