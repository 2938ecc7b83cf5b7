#pragma once

#include <string>

void showUpgradeFrame(const std::string& uId);  // raises an element stone that has been fed enough
