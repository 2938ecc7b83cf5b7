/*
 * Loads the tables of the companion into maps by the keys that the lookups in FairyTables use;
 * pearls take two keys, the pearl and then its level.
 */
#include "rules/fairy/FairyConfig.h"

FairyTables::FairyTables()
    : kinds(rowsBy(&FairyConfig::entryId, tableRows<FairyConfig>("Fairy/FairyConfig.csv"))),
      levels(rowsBy(&FairyExpConfig::level, tableRows<FairyExpConfig>("Fairy/FairyExpConfig.csv"))),
      grows(rowsBy(&FairyGrowConfig::level, tableRows<FairyGrowConfig>("Fairy/FairyGrowConfig.csv"))),
      skills(rowsBy(&FairySkillConfig::skillId, tableRows<FairySkillConfig>("Fairy/FairySkillConfig.csv"))),
      skillLevels(
          rowsBy(&FairySkillLvUpConfig::skillId, tableRows<FairySkillLvUpConfig>("Fairy/FairySkillLvUpConfig.csv"))),
      holes(rowsBy(&FairySkillHoleConfig::holes, tableRows<FairySkillHoleConfig>("Fairy/FairySkillHoleConfig.csv"))),
      locks(rowsBy(&FairyLockConfig::locked, tableRows<FairyLockConfig>("Fairy/opFairySkillLevelUpLockItem.csv"))),
      slots(rowsBy(&FairySlotConfig::slot, tableRows<FairySlotConfig>("Fairy/slots.csv"))),
      pearls(rowsBy(&FairyPearlConfig::pearl, &FairyPearlConfig::level,
                    tableRows<FairyPearlConfig>("Fairy/FairyPearlConfig.csv"))) {
  // The list in each row becomes a map by field, so that bestRatio() finds a ratio by companion
  // and attribute.
  for (const auto& config : tableRows<FairyReformConfig>("Fairy/FairyReformConfig.csv"))
    reforms[config.entryId] = rowsBy(&FairyReform::field, config.index);
  // Keyed by the index of the name, as PearlWords::words() gives it, so pearlValue() can look up a
  // pearl's word directly.
  for (const auto& word : tableRows<FairyPearlWordConfig>("Fairy/FairyPearlWordConfig.csv"))
    pearlWords[abilityNameToIndex(word.word)] = word;
}
