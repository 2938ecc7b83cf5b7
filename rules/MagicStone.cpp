#include "rules/MagicStone.h"

MagicStoneTables::MagicStoneTables()
    : kinds(rowsBy(&MagicStoneInstructConfig::type, tableRows<MagicStoneInstructConfig>("MagicStone/instruct.csv"))),
      effects(rowsBy(&GemConfigEffects::entry, &GemConfigEffects::level,
                     tableRows<GemConfigEffects>("MagicStone/effects.csv"))),
      rooms(rowsBy(&GemExpConfig::type, &GemExpConfig::level, tableRows<GemExpConfig>("MagicStone/rooms.csv"))),
      smelts(rowsBy(&MagicStoneSmeltConfig::entryId, tableRows<MagicStoneSmeltConfig>("MagicStone/smelt.csv"))) {}
