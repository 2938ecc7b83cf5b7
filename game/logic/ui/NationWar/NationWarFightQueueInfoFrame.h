#pragma once

#include "rules/NationWar.h"

void showNationWarFightQueue(const WarOrder& order);  // what the queue that the hero forms would be worth
