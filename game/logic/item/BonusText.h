/*
 * Declares how an attribute's value, or a whole set of bonuses, becomes text.
 */
#pragma once

#include <string>

#include "rules/Bonus.h"

std::string amountText(int attribute, double value);  // "12", "5%"
std::string bonusText(int attribute, double value);   // "Attack+12", "Speed+5%"
std::string bonusText(const Bonuses& bonuses);        // "Attack+12, Health+30"
