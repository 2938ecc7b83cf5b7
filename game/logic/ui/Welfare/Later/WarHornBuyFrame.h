#pragma once

#include <string>

#include "game/net/Welfare.h"

std::string hornImage(int horn);  // by its product
std::string hornName(int horn);

void showWarHornBuyFrame(const WarHornPackage& horn);  // what it gives, and its price
