#include "rules/equip/GemRules.h"

#include <algorithm>

GemRules::GemRules()
    : gems(rowsBy(&GemConfig::entry, tableRows<GemConfig>("Gem/gems.csv"))),
      compounds(rowsBy(&StoneCompounds::source, tableRows<StoneCompounds>("Gem/compose.csv"))),
      sockets(rowsBy(&GemSocket::socket, tableRows<GemSocket>("Gem/sockets.csv"))),
      resonances(
          rowsBy(&GemResonance::kind, &GemResonance::resonateIndex, tableRows<GemResonance>("Equip/resonance.csv"))) {}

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
  std::ranges::sort(levels, std::greater());
  std::vector<const GemResonance*> found;
  if (levels.size() < FEW) return found;
  const int common = levels[(levels.size() < MANY ? FEW : MANY) - 1];
  for (const EquipResonateType kind : {resonateStoneEx, resonateStone}) {
    if (!found.empty() || (kind == resonateStoneEx && levels.size() < MANY)) continue;
    for (const auto& [level, row] : resonances.at(kind))
      if (level <= common) found.push_back(&row);
  }
  return found;
}
