#pragma once

#include <string>

void showFosterFrame(const std::string& uId);  // feeds an element stone until it can rise
