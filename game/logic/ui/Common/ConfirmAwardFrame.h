#pragma once

#include <string>

#include "rules/Prize.h"

// The award for the first ("SHOUTONG") or a limited-time ("XIANTONG") clear of a stage.
void showConfirmAwardFrame(const std::string& type, int diamonds, int stage, std::vector<Prize> items);
