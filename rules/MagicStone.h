#pragma once

#include <algorithm>
#include <vector>

#include "engine/core/Value.h"
#include "launch/framework/Fields.h"
#include "rules/ItemConfig.h"
#include "rules/PetConfig.h"
#include "rules/Prize.h"
#include "rules/Tables.h"

// The rooms in which the hero's magic stones ripen: green, blue, purple and gold. Rooms, stones and the slots of pets
// go by the same numbers, from FIRST_MAGIC_STONE on.
struct opMagicStoneConfig {
  static constexpr int rooms = 4, MaxLevel = 20;
};

// Stones, and what feeds them. The stones lie beside the bag, in a store of their own; their level is the one that gear
// has from its enhancing.
inline constexpr int ITEM_TYPE_MAGIC_STONE = 28, ITEM_TYPE_ACTIVE_ITEM = 29;
inline constexpr itemRefStore Gem{};

struct MagicStoneInstructConfig {
  int type = 0;
  std::vector<int> magicStone;
  FIELDS(type, magicStone)
};

// What a stone does from a level on.
struct GemConfigEffects {
  int entry = 0, level = 0, autoEffect = 1, unlockItem = 0, attribute = 0, value = 0;
  FIELDS(entry, level, autoEffect, unlockItem, attribute, value)

  int valueAt(int stoneLevel) const {
    constexpr int HEAD_START = 5;  // levels: a young stone has to be worth its price, too
    return std::max(1, value * (HEAD_START + stoneLevel) / (HEAD_START + opMagicStoneConfig::MaxLevel));
  }
};

// The way of a room to a level.
struct GemExpConfig {
  int type = 0, level = 0, funds = 0;
  std::vector<Prize> material;
  int rate = 0, activityIncrease = 0;  // percent
  FIELDS(type, level, funds, material, rate, activityIncrease)

  int successRate(bool doubled, bool running) const {
    return (doubled ? 2 * rate : rate) + (running ? activityIncrease : 0);
  }
};

// The energy that gives back the material of a try that failed. It never costs more than that material.
constexpr int energyOfATry(int room) {
  constexpr int BY_ROOM[opMagicStoneConfig::rooms] = {2, 9, 30, 30};
  return BY_ROOM[room - FIRST_MAGIC_STONE];
}

// How the item that wakes a god stone is smelted.
struct MagicStoneSmeltConfig {
  int entryId = 0, order = 0;
  std::vector<Prize> material;
  std::vector<int> stoneList;  // awake before
  FIELDS(entryId, order, material, stoneList)
};

inline constexpr auto AWAKE_STONES = "magicStoneEffectList";  // the hero's record of them

struct MagicStoneTables {
  std::map<int, MagicStoneInstructConfig> kinds;
  std::map<int, std::map<int, GemConfigEffects>> effects;
  std::map<int, std::map<int, GemExpConfig>> rooms;
  std::map<int, MagicStoneSmeltConfig> smelts;

  MagicStoneTables();

  int kindOf(int stone) const {  // 0 for anything else
    for (const auto& [type, kind] : kinds)
      if (contains(kind.magicStone, stone)) return type;
    return 0;
  }
  const GemConfigEffects* effectOf(int stone, int level) const {
    const auto* levels = valueAt(effects, stone);
    if (!levels) return nullptr;
    const auto above = levels->upper_bound(level);
    return above == levels->begin() ? nullptr : &std::prev(above)->second;
  }
  // A stone without an effect that sleeps is awake.
  bool isAwake(int stone, int level, const engine::Value& awake) const {
    const GemConfigEffects* effect = effectOf(stone, level);
    return !effect || effect->autoEffect || awake[std::to_string(stone)].whole() == 1;
  }
};
