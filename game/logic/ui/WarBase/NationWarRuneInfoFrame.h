#pragma once

#include "rules/WarBase.h"

// What it takes to study a rune or to make one, in the rune hall at that place.
enum class RuneWork { Study = 1, Make };
void showNationWarRuneInfoFrame(RuneWork work, int num, const GuoZhanRuneConfig& rune);
