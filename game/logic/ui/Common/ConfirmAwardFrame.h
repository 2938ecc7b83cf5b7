#pragma once

#include <string>

// The award for the first ("SHOUTONG") or a limited-time ("XIANTONG") clear of a stage.
void showConfirmAwardFrame(const std::string& type, int diamonds, int stage);
