/*
 * Derives a hero's wings from his level and turns them into the bonuses that his pets gain. A
 * record comes from counting the table rows he has reached, or already filled from another server.
 * Its look is then worked out from the level's row, the refining and any values told outright, and
 * the gifts add totems and advanced skills to that look. Nothing is kept here between calls: all
 * state is in the record and the tables.
 */
#include "rules/Wings.h"

#include <algorithm>
#include <cmath>

#include "rules/ObjectField.h"
#include "rules/battle/Muster.h"

namespace {

constexpr int MOST_TOTEM_LEVEL = 5, LEVELS_A_TOTEM = 10;

// How many of these rows, which rise with the hero's level, he has reached.
template <class Row>
int reached(const std::vector<Row>& rows, int heroLevel) {
  // The count itself serves as the level, so the tables have to number their rows from 1 without
  // gaps.
  return int(std::ranges::count_if(rows, [=](const Row& row) { return row.heroLevel <= heroLevel; }));
}

const std::vector<WingLevelConfig>& levels() { return tableRows<WingLevelConfig>("Wings/levels.csv"); }
const std::vector<WingRefiningConfig>& refinings() {
  return tableRows<WingRefiningConfig>("Wings/WingRefiningConfig.csv");
}
const std::vector<WingSuperSkill>& superSkills() { return tableRows<WingSuperSkill>("Wings/superSkills.csv"); }

}  // namespace

WingRecord wingsAt(int heroLevel) {
  WingRecord wings{.level = reached(levels(), heroLevel)};
  if (!wings.level) return wings;
  wings.refinelv = reached(refinings(), heroLevel);
  // Level 60 gives each totem level 1, level 85 gives 1 + 25 / 10 = 3, and from 100 on it stays at
  // 5. Below 60 the list is empty.
  if (heroLevel >= opWingTotemConfig::openLevel)
    wings.totems.assign(wingTotems().size(),
                        std::min(1 + (heroLevel - opWingTotemConfig::openLevel) / LEVELS_A_TOTEM, MOST_TOTEM_LEVEL));
  for (const SpiritSkill& skill : tableRows<SpiritSkill>("Battle/SpiritSkillConfig.csv"))
    wings.skillList.push_back(heroLevel >= skill.level ? skill.Id : 0);
  for (const WingSuperSkill& skill : superSkills())
    wings.advancedSkillList.push_back(heroLevel >= skill.heroLevel ? skill.Id : 0);
  return wings;
}

WingLevelConfig wingLook(const WingRecord& wings) {
  WingLevelConfig look;
  // The last row that fits wins, so the rows have to stand in rising order.
  for (const WingLevelConfig& level : levels())
    if (level.level <= wings.level) look = level;
  if (const WingRefiningConfig* refining = wingRefining(wings.refinelv)) {
    for (int* value : {&look.strength, &look.agility, &look.intellect, &look.power})
      *value = int(std::lround(*value * (1 + refining->rateOfRise)));
    // Added after the rate, so it is not raised itself: 200 at a rate of 0.1 with 50 here makes
    // 270.
    look.power += refining->powerValue;
  }
  const std::pair<objectField, int*> attributes[] = {{UNIT_FIELD_STRENGTH, &look.strength},
                                                     {UNIT_FIELD_AGILITY, &look.agility},
                                                     {UNIT_FIELD_INTELLECT, &look.intellect},
                                                     {UNIT_FIELD_POWER, &look.power}};
  // Told values replace the result, refining included, so they have to come last.
  for (const auto& [field, value] : attributes)
    if (const WingValue* told = findBy(wings.baseProperty, &WingValue::field, field)) *value = int(told->value);
  if (wings.currentModel) look.model = wings.currentModel;
  return look;
}

const WingRefiningConfig* wingRefining(int refinelv) {
  return findBy(refinings(), &WingRefiningConfig::refinelv, refinelv);
}
const WingSuperSkill* wingSuperSkill(int id) { return findBy(superSkills(), &WingSuperSkill::Id, id); }
const std::vector<WingTotem>& wingTotems() { return tableRows<WingTotem>("Wings/totems.csv"); }

std::map<int, double> giftsOfWings(const WingRecord& wings) {
  if (!wings.refinelv) return {};
  const WingLevelConfig look = wingLook(wings);
  std::map<int, double> gifts = giftsOfAttributes(look.strength, look.intellect, look.agility, look.power);
  // Totems match their rows by position; a record may bring more or fewer than the table has.
  for (size_t i = 0; i < wings.totems.size() && i < wingTotems().size(); ++i)
    gifts[wingTotems()[i].attribute] += wingTotems()[i].value * wings.totems[i];
  for (const int32_t id : wings.advancedSkillList)
    if (const WingSuperSkill* skill = wingSuperSkill(id)) gifts[skill->attribute] += skill->value;
  return gifts;
}
