#pragma once

#include <string>
#include <vector>

#include "game/net/Aims.h"

// What something holds before it can be had: up to six prizes below a line of text.
void showPrizePreviewFrame(const std::string& title, const std::string& content, const std::vector<Prize>& prizes);
