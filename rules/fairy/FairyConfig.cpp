#include "rules/fairy/FairyConfig.h"

FairyTables::FairyTables()
    : kinds(rowsBy(&FairyConfig::entryId, tableRows<FairyConfig>("Fairy/kinds.csv"))),
      levels(rowsBy(&FairyExpConfig::level, tableRows<FairyExpConfig>("Fairy/levels.csv"))),
      skills(rowsBy(&FairySkillConfig::skillId, tableRows<FairySkillConfig>("Fairy/skills.csv"))),
      skillLevels(rowsBy(&FairySkillLvUpConfig::skillId, tableRows<FairySkillLvUpConfig>("Fairy/skillLevels.csv"))),
      holes(rowsBy(&FairySkillHoleConfig::holes, tableRows<FairySkillHoleConfig>("Fairy/holes.csv"))),
      locks(rowsBy(&FairyLockConfig::locked, tableRows<FairyLockConfig>("Fairy/locks.csv"))),
      slots(rowsBy(&FairySlotConfig::slot, tableRows<FairySlotConfig>("Fairy/slots.csv"))),
      reforms(rowsBy(&FairyReformConfig::entryId, &FairyReformConfig::field,
                     tableRows<FairyReformConfig>("Fairy/reform.csv"))),
      pearls(
          rowsBy(&FairyPearlConfig::pearl, &FairyPearlConfig::level, tableRows<FairyPearlConfig>("Fairy/pearls.csv"))),
      pearlWords(rowsBy(&FairyPearlWordConfig::index, tableRows<FairyPearlWordConfig>("Fairy/pearlWords.csv"))) {}
