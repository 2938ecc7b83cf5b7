/*
 * Loads the four tables of magic stones once per object and indexes them for lookup.
 */
#include "rules/MagicStone.h"

// Effects and rooms are keyed by two fields, so finding a row there takes its level too.
MagicStoneTables::MagicStoneTables()
    : kinds(rowsBy(&MagicStoneInstructConfig::type,
                   tableRows<MagicStoneInstructConfig>("MagicStone/MagicStoneInstructConfig.csv"))),
      effects(rowsBy(&GemConfigEffects::entry, &GemConfigEffects::level,
                     tableRows<GemConfigEffects>("MagicStone/GemConfigEffects.csv"))),
      rooms(rowsBy(&GemExpConfig::type, &GemExpConfig::level, tableRows<GemExpConfig>("MagicStone/GemExpConfig.csv"))),
      smelts(rowsBy(&MagicStoneSmeltConfig::entryId,
                    tableRows<MagicStoneSmeltConfig>("MagicStone/MagicStoneSmeltConfig.csv"))) {}
