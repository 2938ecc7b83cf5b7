#include "rules/Instances.h"

#include "rules/Tables.h"

const std::vector<LayerConfig>& layersOf(Instance instance) {
  return tableRows<LayerConfig>(instance == Instance::DeadField  ? "Instances/deadField.csv"
                                : instance == Instance::RuinZone ? "Instances/ruinZone.csv"
                                                                 : "Instances/CombatTeamConfig.csv");
}
const LayerConfig* layerOf(Instance instance, int layer) {
  return findBy(layersOf(instance), &LayerConfig::layer, layer);
}

std::vector<Prize> prizesOf(const LayerTier& tier) {
  std::vector<Prize> prizes = tier.item;
  if (tier.rmbGold) prizes.insert(prizes.begin(), {DIAMONDS, tier.rmbGold});
  return prizes;
}
const std::vector<LayerTier>& AbsoZoneExcite() { return tableRows<LayerTier>("Instances/deadFieldFirst.csv"); }
const std::vector<LayerTier>& AbsoZoneSExcite() { return tableRows<LayerTier>("Instances/deadFieldServerFirst.csv"); }
const std::vector<LayerTier>& RuinZoneExcite() { return tableRows<LayerTier>("Instances/ruinZoneFirst.csv"); }
const std::vector<LayerTier>& RuinZoneSExcite() { return tableRows<LayerTier>("Instances/ruinZoneServerFirst.csv"); }
