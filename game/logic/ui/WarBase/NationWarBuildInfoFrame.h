#pragma once

#include "rules/WarBase.h"

// A building of the war base, or one that is only planned: what it is, and what can be done with it.
void showNationWarBuildInfoFrame(const WarBuilding& building);
