#pragma once

// The fog forest: a maze of layers, each with a boss, a riddle and three doors.

#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "launch/framework/Fields.h"
#include "rules/Tables.h"

struct opFogForestConfig {
  static constexpr int maxLayer = 30, doors = 3, map = 50301, shop = 5;
};
enum opFogForestSkillIndex : int { guideDoor = 1, godBless };

struct ForestConfig {
  int layer = 0, level = 0, force = 0, needPower = 0;  // needPower: stamina
  std::vector<int> monster, suggestPet;                // monster: by place
  engine::Value externalPrize;                         // {"point", 20}
  FIELDS(layer, level, force, needPower, monster, suggestPet, externalPrize)

  int points() const {
    const engine::Value& first = externalPrize[0];
    return first[0].text() == "point" ? int(first[1].whole()) : 0;
  }
};
struct ForestTaskConfig {
  int Id = 0, layer = 0, point = 0;
  std::string read;
  FIELDS(Id, layer, point, read)
};
struct ForestQuestionLibConfig {
  int Id = 0, door = 0;
  std::string content;
  FIELDS(Id, door, content)
};

inline const std::vector<ForestConfig>& forestLayers() {  // from the first on
  return tableRows<ForestConfig>("FogForest/ForestConfig.csv");
}
// A layer by its number. Where the table lacks one, the last layer before it takes its place.
inline const ForestConfig& forestLayer(int number) {
  static const ForestConfig NONE;
  const ForestConfig* nearest = &NONE;
  for (const ForestConfig& row : forestLayers())
    if (row.layer <= number && row.layer >= nearest->layer) nearest = &row;
  return *nearest;
}
inline const std::vector<ForestTaskConfig>& forestTasks() {
  return tableRows<ForestTaskConfig>("FogForest/ForestTaskConfig.csv");
}
inline const std::vector<ForestQuestionLibConfig>& forestQuestions() {
  return tableRows<ForestQuestionLibConfig>("FogForest/ForestQuestionLibConfig.csv");
}
