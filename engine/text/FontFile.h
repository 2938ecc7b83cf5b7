#pragma once

#include <string>

namespace engine {

// Whether a font's letters take neither long nor much room. To look at all of them may take a second, so that is not
// for `Fonts::open`: whoever opens a font that came from elsewhere has asked before.
bool isModestFont(const std::string& file);

}  // namespace engine
