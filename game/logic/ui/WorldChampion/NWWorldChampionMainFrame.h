#pragma once

#include "rules/WorldChampion.h"

void showWorldChampion(SiegeSide side);  // the castle as that side sees it
