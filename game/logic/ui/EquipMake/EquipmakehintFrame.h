#pragma once

#include "rules/equip/ForgeConfig.h"

// Forges a piece. When it is done, the one asked for before it comes next.
void showEquipmakehintFrame(const ForgeRecipe& recipe);
