#pragma once

#include "game/logic/ui/kit/ItemIcon.h"
#include "rules/equip/ForgeConfig.h"

// Forges a piece, and puts it on that pet. When it is done, the one asked for before it comes next.
void showEquipmakehintFrame(const ForgeRecipe& recipe, int pet = 0);

// Shows a piece that can be forged, in the colours of the workshop: there the best is purple.
void showForged(ItemIcon& icon, Control& name, const Item& piece);
