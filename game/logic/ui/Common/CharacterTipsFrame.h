#pragma once

#include <string>

// A modal popup with a title and a longer text.
void showCharacterTipsFrame(std::string title, std::string content);
