#pragma once

#include <string>

#include "game/net/Pay.h"

std::string hornImage(const WarHorn& horn);
std::string hornName(const WarHorn& horn);

void showWarHornBuyFrame(const WarHorn& horn);  // what it gives, and its price
