#pragma once

#include <string>

#include "game/net/Welfare.h"

std::string hornImage(int horn);  // by its product
std::string hornName(int horn);
bool canBuyHorn(const WarHornPackage& horn);  // a hero of his level, who holds no better one

void showWarHornBuyFrame(const WarHornPackage& horn);  // what it gives, and its price
