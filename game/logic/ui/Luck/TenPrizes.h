#pragma once

#include <vector>

#include "rules/Prize.h"

// What ten draws at once have brought, one below the other.
void showActivityLottoTenFrame(const std::vector<Prize>& prizes);    // of the wheel of fortune
void showLottoTenTimesPriceFrame(const std::vector<Prize>& prizes);  // of the wheel of gear
