#pragma once

#include <string>

void showRelicBuff(const std::string& title, const std::string& content);  // explains a bonus; the text has mark-up
