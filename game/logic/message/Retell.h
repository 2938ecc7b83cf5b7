#pragma once

#include <string>

// What a question tells has changed while it stands there, or waits for its turn.
void retellQuestion(const std::string& before, const std::string& now);
