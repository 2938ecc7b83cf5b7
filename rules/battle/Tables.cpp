/*
 * Reads the battle tables from their files into maps by number, with pets and monsters together in
 * `kinds`.
 */
#include "rules/battle/Tables.h"

BattleTables::BattleTables()
    : skills(rowsBy(&SkillTemplate::Id, tableRows<SkillTemplate>("Skill/SkillInfoConfig.csv"))),
      buffs(rowsBy(&BuffTemplate::Id, tableRows<BuffTemplate>("Battle/buffs.csv"))),
      spirits(rowsBy(&SpiritSkill::Id, tableRows<SpiritSkill>("Battle/SpiritSkillConfig.csv"))),
      kinds(rowsBy(&PetTemplate::entry, tableRows<PetTemplate>("Pet/PetConfig.csv"))),
      builds(rowsBy(&BattleBuild::Id, tableRows<BattleBuild>("Battle/builds.csv"))),
      formations(rowsBy(&BattleFormation::type, tableRows<BattleFormation>("Battle/formations.csv"))) {
  // `merge` keeps what is there already: if both files had an entry, the pet's row would stay.
  kinds.merge(rowsBy(&PetTemplate::entry, tableRows<PetTemplate>("Battle/monsters.csv")));
}
