#pragma once

#include "rules/ItemConfig.h"

// What can be forged for one slot of a pet. It puts on what is made.
void showForgeFor(int pet, opItemType slot);
