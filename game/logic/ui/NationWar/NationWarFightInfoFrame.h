/*
 * Declares the call that opens the report of one battle.
 */
#pragma once

#include "game/net/NationWar.h"

void showNationWarReport(const WarBattle& battle);
