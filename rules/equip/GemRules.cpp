/*
 * Loads the gem tables and answers what a set of gems amounts to. The constructor fills the const
 * maps once, and the queries after it only read them. Gem ids without a row in the gem table are
 * skipped, so they neither add a kind nor count towards a resonance.
 */
#include "rules/equip/GemRules.h"

#include <algorithm>

static std::map<int, std::map<int, GemResonance>> allResonances() {
  std::map<int, std::map<int, GemResonance>> all;
  // The offset keeps the three files apart in one map: kind 2 of the second file is stored as 12,
  // which is resonateFairyEnhanceLevel.
  const auto add = [&all](const char* file, int above) {  // each counts its kinds from 1
    for (const GemResonance& row : tableRows<GemResonance>(file)) all[row.kind + above][row.resonateIndex] = row;
  };
  add("Equip/EquipResonateEffectConfig.csv", 0);
  add("MagicEquip/FairyEquipResonateConfig.csv", 10);
  add("MagicEquip/RideEquipResonateConfig.csv", 20);
  // Indexing creates an empty entry for a kind that no row has, so that resonances.at(kind) in
  // reached() cannot throw.
  for (int kind = resonateEquipStar; kind <= resonateRideEnhanceLevel; ++kind) all[kind];  // without steps, if need be
  return all;
}

int StoneCompounds::tries(int64_t coins, const std::function<int64_t(int entry)>& held) const {
  // A merge without a price is not limited by coins. With 1000 coins, a price of 300 and 7 gems
  // held where 2 are needed, both limits give 3.
  int64_t most = funds ? coins / funds : INT32_MAX;
  for (const Prize& gem : material)
    if (gem.count) most = std::min(most, held(gem.entry) / gem.count);
  return int(std::min<int64_t>(most, INT32_MAX));
}

GemRules::GemRules()
    : gems(rowsBy(&GemConfig::entry, tableRows<GemConfig>("Gem/gems.csv"))),
      compounds(rowsBy(&StoneCompounds::source, tableRows<StoneCompounds>("Gem/StoneCompoundsConfig.csv"))),
      sockets(rowsBy(&GemSocket::socket, tableRows<GemSocket>("Gem/EquipStoneHoleConditionConfig.csv"))),
      resonances(allResonances()) {}

std::vector<const GemConfig*> GemRules::ofKind(int kind) const {
  std::vector<const GemConfig*> found;
  for (const auto& [entry, gem] : gems)
    if (gem.kind == kind) found.push_back(&gem);
  std::ranges::sort(found, {}, &GemConfig::level);
  return found;
}

std::set<int> GemRules::kindsIn(const std::vector<int32_t>& set) const {
  std::set<int> kinds;
  for (const int entry : set)
    if (const GemConfig* known = gem(entry)) kinds.insert(known->kind);
  return kinds;
}

std::vector<const GemResonance*> GemRules::reached(const std::vector<int32_t>& set) const {
  constexpr size_t FEW = 3, MANY = 6;
  std::vector<int> levels;
  for (const int entry : set)
    if (const GemConfig* known = gem(entry)) levels.push_back(known->level);
  // Highest first, so the third level is one that three gems reach and the sixth one that six
  // reach. Levels 5, 4, 3, 3, 2, 1 give 3 for the three and 1 for the six.
  std::ranges::sort(levels, std::greater());
  std::vector<const GemResonance*> found;
  if (levels.size() < FEW) return found;
  const auto steps = [this](EquipResonateType kind, int common) {
    std::vector<const GemResonance*> steps;
    for (const auto& [level, row] : resonances.at(kind))
      if (level <= common) steps.push_back(&row);
    return steps;
  };
  const auto worth = [](const std::vector<const GemResonance*>& steps) {
    double all = 0;
    for (const GemResonance* step : steps)
      for (const Bonus& effect : step->effect) all += effect.value;
    return all;
  };
  found = steps(resonateStone, levels[FEW - 1]);
  if (levels.size() < MANY) return found;
  const auto ofSix = steps(resonateStoneEx, levels[MANY - 1]);
  // Only one of the two sets counts, never both. Values are summed whatever their attribute, and a
  // tie keeps the steps for three.
  return worth(ofSix) > worth(found) ? ofSix : found;
}
