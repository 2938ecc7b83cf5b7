#pragma once

#include <string>
#include <vector>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

// The instances that are fought layer by layer, alone or with a team: three waves hold each layer.
enum class Instance { None, DeadField, RuinZone, KnightCopy };
inline constexpr int WAVES = 3;

namespace GuideFuncDefine {
inline constexpr auto FIELD_FUNC_RUINZONE = "FIELD_FUNC_RUINZONE", FIELD_FUNC_KNIGHTS = "FIELD_FUNC_KNIGHTS";
}

// From which level on a hero may enter, and the last layer.
struct InstanceRules {
  int limitLevel, maxlayer;
};
inline constexpr InstanceRules opDeadFieldConfig{60, 10}, opDeadFieldPersonalConfig{35, 10},
    opCombatTeamPVEConfig{40, 10};
constexpr const InstanceRules& rulesOf(Instance instance) {
  return instance == Instance::DeadField  ? opDeadFieldConfig
         : instance == Instance::RuinZone ? opDeadFieldPersonalConfig
                                          : opCombatTeamPVEConfig;
}

struct LayerConfig {
  int layer = 1, level = 1;
  int force = 0;                             // of each who stands there; the tables tell it in per cent of the usual
  std::vector<int> monsters, guards;         // who leads each wave, and who stands around him
  std::string content1, content2, content3;  // what the leaders say
  std::vector<Prize> item;                   // for whoever clears the layer
  int point = 0;                             // of the knights, for a team; who comes alone gets half
  FIELDS(layer, level, force, monsters, guards, content1, content2, content3, item, point)

  const std::string& content(int wave) const { return wave == 0 ? content1 : wave == 1 ? content2 : content3; }
};
const std::vector<LayerConfig>& layersOf(Instance instance);
const LayerConfig* layerOf(Instance instance, int layer);

// What is given once for a layer: to whoever clears it, or to the first of the server.
struct LayerTier {
  int index = 0, layer = 0;
  int rmbGold = 0;  // diamonds
  std::vector<Prize> item;
  FIELDS(index, layer, rmbGold, item)
};
std::vector<Prize> prizesOf(const LayerTier& tier);
const std::vector<LayerTier>& AbsoZoneExcite();
const std::vector<LayerTier>& AbsoZoneSExcite();
const std::vector<LayerTier>& RuinZoneExcite();
const std::vector<LayerTier>& RuinZoneSExcite();

// What the hero can do there beside fighting. The uses last for a layer, in the dead field for the whole week.
enum InstanceSkill : int { SKILL_RIFT = 1, SKILL_LIGHT, SKILL_MORALE, SKILL_CURSE, SKILL_CALM };
