#pragma once

#include <string>

void showRelicTips(const std::string& title, const std::string& content);  // explains a bonus; the text has mark-up
