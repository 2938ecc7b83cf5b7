/*
 * Reads the layers of the instances and their one-time prizes from tables, and turns each layer's
 * force from a percentage into a number on the way.
 */
#include "rules/Instances.h"

#include <map>

#include "rules/Growth.h"
#include "rules/Tables.h"

const std::vector<LayerConfig>& layersOf(Instance instance) {
  const auto& all = ofTables([] {
    std::map<Instance, std::vector<LayerConfig>> all;
    for (const auto& [instance, table] : {std::pair(Instance::DeadField, "Instances/deadField.csv"),
                                          {Instance::RuinZone, "Instances/ruinZone.csv"},
                                          {Instance::KnightCopy, "Instances/CombatTeamConfig.csv"}}) {
      all[instance] = tableRows<LayerConfig>(table);
      // At level 35 the usual force is 2955, so 120 per cent becomes 3546. The map's own copy is
      // changed, since scaling the table's rows twice would spoil them.
      for (LayerConfig& layer : all[instance]) layer.force = foeForceOf(layer.level) * layer.force / 100;
    }
    return all;
  });
  // None gets the layers of KnightCopy, just as rulesOf() gives it the rules of that instance.
  return all.at(instance == Instance::None ? Instance::KnightCopy : instance);
}
const LayerConfig* layerOf(Instance instance, int layer) {
  return findBy(layersOf(instance), &LayerConfig::layer, layer);
}

std::vector<Prize> prizesOf(const LayerTier& tier) {
  std::vector<Prize> prizes = tier.item;
  // Diamonds go before the items, and a tier without them gets no entry of 0.
  if (tier.rmbGold) prizes.insert(prizes.begin(), {DIAMONDS, tier.rmbGold});
  return prizes;
}
// Both AbsoZone functions read the tables of the dead field.
const std::vector<LayerTier>& AbsoZoneExcite() { return tableRows<LayerTier>("Instances/deadFieldFirst.csv"); }
const std::vector<LayerTier>& AbsoZoneSExcite() { return tableRows<LayerTier>("Instances/deadFieldServerFirst.csv"); }
const std::vector<LayerTier>& RuinZoneExcite() { return tableRows<LayerTier>("Instances/ruinZoneFirst.csv"); }
const std::vector<LayerTier>& RuinZoneSExcite() { return tableRows<LayerTier>("Instances/ruinZoneServerFirst.csv"); }
