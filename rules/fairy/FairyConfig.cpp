#include "rules/fairy/FairyConfig.h"

FairyTables::FairyTables()
    : kinds(rowsBy(&FairyConfig::entryId, tableRows<FairyConfig>("Fairy/FairyConfig.csv"))),
      levels(rowsBy(&FairyExpConfig::level, tableRows<FairyExpConfig>("Fairy/FairyExpConfig.csv"))),
      skills(rowsBy(&FairySkillConfig::skillId, tableRows<FairySkillConfig>("Fairy/FairySkillConfig.csv"))),
      skillLevels(
          rowsBy(&FairySkillLvUpConfig::skillId, tableRows<FairySkillLvUpConfig>("Fairy/FairySkillLvUpConfig.csv"))),
      holes(rowsBy(&FairySkillHoleConfig::holes, tableRows<FairySkillHoleConfig>("Fairy/FairySkillHoleConfig.csv"))),
      locks(rowsBy(&FairyLockConfig::locked, tableRows<FairyLockConfig>("Fairy/locks.csv"))),
      slots(rowsBy(&FairySlotConfig::slot, tableRows<FairySlotConfig>("Fairy/slots.csv"))),
      reforms(rowsBy(&FairyReformConfig::entryId, &FairyReformConfig::field,
                     tableRows<FairyReformConfig>("Fairy/FairyReformConfig.csv"))),
      pearls(rowsBy(&FairyPearlConfig::pearl, &FairyPearlConfig::level,
                    tableRows<FairyPearlConfig>("Fairy/FairyPearlConfig.csv"))),
      pearlWords(
          rowsBy(&FairyPearlWordConfig::index, tableRows<FairyPearlWordConfig>("Fairy/FairyPearlWordConfig.csv"))) {}
