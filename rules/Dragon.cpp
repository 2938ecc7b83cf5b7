/*
 * Joins the dragon's tables into one set and works out what a dragon and its souls add to each
 * attribute. get() builds the set together with the list of pearls, and the lookups search it,
 * giving null where no row fits. The rules for waking and resonance stand on these lookups, and
 * values() sums up the whole.
 */
#include "rules/Dragon.h"

#include <algorithm>

#include "engine/core/Find.h"
#include "rules/Tables.h"

using engine::findBy;

namespace {

// The souls of each type in the order of their pearls.
const struct {
  const char* type;
  const char* souls[DragonTables::SOULS];
} typeToType[] = {{"life", {"light", "root", "spring", "breath", "blood"}},
                  {"power", {"dark", "claw", "scale", "horn", "thunder"}},
                  {"fate", {"fortune", "star", "moon", "sun", "luck"}}};

}  // namespace

int DragonRecord::skillIn(int slot) const {
  const DragonSkill* there = findBy(skillList, &DragonSkill::slot, slot);
  return there ? there->skill : 0;
}

const DragonTables& DragonTables::get() {
  return ofTables([] {
    DragonTables all;
    all.steps = tableRows<DragonConfig>("Dragon/DragonConfig.csv");
    all.skills = tableRows<DragonSkillConfig>("Dragon/DragonSkillConfig.csv");
    all.skillSlots =
        rowsBy(&DragonSkillHoleConfig::Id, tableRows<DragonSkillHoleConfig>("Dragon/DragonSkillHoleConfig.csv"));
    // Has to be filled before the loop below, which asks soulLevel() for each soul's first level
    // to learn whether it is hidden.
    all.soulLevels = tableRows<DragonSoulConfig>("Dragon/DragonSoulConfig.csv");
    const auto& texts = tableRows<DragonSoulContentConfig>("Dragon/DragonSoulContentConfig.csv");
    for (const auto& [type, names] : typeToType)
      for (int i = 0; i < SOULS; ++i) {
        const auto* text = findBy(texts, &DragonSoulContentConfig::soul, names[i]);
        const DragonSoulConfig* first = all.soulLevel(names[i], 1);
        // A soul without a text still gets its pearl, with the name alone, so each type keeps its
        // five positions.
        all.souls.push_back(
            {text ? *text : DragonSoulContentConfig{.soul = names[i]}, type, i + 1, first && first->isHide});
      }
    all.resonances = tableRows<DragonSoulResonateConfig>("Dragon/DragonSoulResonateConfig.csv");
    return all;
  });
}

const DragonConfig* DragonTables::growth(int level, int star) const {
  const auto found = std::ranges::find_if(
      steps, [&](const DragonConfig& step) { return step.level == level && step.starLevel == star; });
  return found == steps.end() ? nullptr : &*found;
}

const DragonPearl* DragonTables::soul(const std::string& name) const { return findBy(souls, &DragonPearl::soul, name); }

const DragonPearl* DragonTables::soulAt(const std::string& type, int position) const {
  const auto found = std::ranges::find_if(
      souls, [&](const DragonPearl& soul) { return soul.type == type && soul.position == position; });
  return found == souls.end() ? nullptr : &*found;
}

const DragonSoulConfig* DragonTables::soulLevel(const std::string& name, int level) const {
  const auto found = std::ranges::find_if(
      soulLevels, [&](const DragonSoulConfig& step) { return step.soul == name && step.level == level; });
  return found == soulLevels.end() ? nullptr : &*found;
}

DragonSoulCost DragonTables::cost(const DragonPearl& soul, bool activate) {
  constexpr int LIFE = 40774, POWER = 40775, FATE = 40776, HIDDEN = 40777;
  // Being hidden outweighs the type: hidden souls of all three types take the same item.
  const int item = soul.isHide ? HIDDEN : soul.type == "life" ? LIFE : soul.type == "power" ? POWER : FATE;
  return {item, activate ? 10 : 1};
}

bool DragonTables::mayWake(const DragonPearl& soul, const std::vector<DragonSoul>& own) const {
  if (!soul.isHide) return true;
  // The hidden soul in position 1 asks for level 3 of the ordinary ones, one in any other position
  // for level 6.
  const int needed = soul.position == 1 ? FirstHideSoulLevelLimit : SecondHideSoulLevelLimit;
  return std::ranges::all_of(souls, [&](const DragonPearl& other) {
    // Souls of other types and hidden ones, this one included, do not hold it back.
    if (other.type != soul.type || other.isHide) return true;
    const DragonSoul* grown = findBy(own, &DragonSoul::soul, other.soul);
    // An ordinary soul that the player does not have yet counts as not grown.
    return grown && grown->level >= needed;
  });
}

const DragonSoulResonateConfig* DragonTables::resonance(const std::vector<DragonSoul>& own) const {
  // Steps are compared by their first bonus alone; one without any is worth 0.
  const auto worth = [](const DragonSoulResonateConfig& step) {
    return step.property.empty() ? 0 : step.property[0].value;
  };
  const DragonSoulResonateConfig* best = nullptr;
  for (const DragonSoulResonateConfig& step : resonances) {
    // Only hidden souls count. With hidden ones at levels 5, 5 and 2, a step of level 5 and count
    // 2 is reached, but one of level 5 and count 3 is not.
    const auto grown = std::ranges::count_if(own, [&](const DragonSoul& each) {
      const DragonPearl* known = soul(each.soul);
      return known && known->isHide && each.level >= step.level;
    });
    // On equal worth the earlier row stays.
    if (grown >= step.count && (!best || worth(step) > worth(*best))) best = &step;
  }
  return best;
}

// Only the row of the current level is added, not those below it, so each row has to hold the
// soul's full bonus at that level.
Bonuses DragonTables::soulValues(const std::vector<DragonSoul>& own) const {
  Bonuses values;
  for (const DragonSoul& each : own)
    if (const DragonSoulConfig* step = soulLevel(each.soul, each.level)) add(values, step->content);
  return values;
}

Bonuses DragonTables::values(const DragonRecord& dragon, const std::vector<DragonSoul>& own) const {
  Bonuses values = soulValues(own);
  if (const DragonSoulResonateConfig* step = resonance(own)) add(values, step->property);
  // Souls and resonance count even while the dragon is in its egg; growth and skills do not.
  if (!dragon.level) return values;
  if (const DragonConfig* step = growth(dragon.level, dragon.starLevel)) add(values, step->attributes);
  // Each filled slot adds its skill, and skills with the same attribute add up; one missing from
  // the table adds nothing.
  for (const DragonSkill& set : dragon.skillList)
    if (const DragonSkillConfig* skill = findBy(skills, &DragonSkillConfig::Id, set.skill))
      values[skill->attribute] += skill->value;
  return values;
}
