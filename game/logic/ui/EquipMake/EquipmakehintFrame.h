#pragma once

#include "rules/equip/ForgeConfig.h"

// Forges a piece, and puts it on that pet. When it is done, the one asked for before it comes next.
void showEquipmakehintFrame(const ForgeRecipe& recipe, int pet = 0);
