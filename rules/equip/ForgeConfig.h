#pragma once

#include <array>

#include "launch/framework/Fields.h"
#include "rules/Prize.h"

enum opItemSubType : int {
  ITEM_SUBTYPE_WEAPON_HALF_DAGGER = 1,
  ITEM_SUBTYPE_WEAPON_SWORD_SHIELD,
  ITEM_SUBTYPE_WEAPON_DAGGER,
  ITEM_SUBTYPE_WEAPON_BLUNDERBUSS,
  ITEM_SUBTYPE_WEAPON_EVIL_WAND,
  ITEM_SUBTYPE_WEAPON_HOLY_WAND,
};

// A piece that can be forged, how good it comes, from which level of the hero on, and what that takes.
struct ForgeRecipe {
  int Id = 0, quality = 0;
  int subType = 0;  // of a weapon: an opItemSubType
  int level = 0;
  std::vector<Prize> material1, material2, material3, material4, material5, other;
  FIELDS(Id, quality, subType, level, material1, material2, material3, material4, material5, other)

  static constexpr size_t SLOTS = 6;
  std::array<std::vector<Prize>, SLOTS> slots() const {  // empty where nothing is needed
    return {material1, material2, material3, material4, material5, other};
  }
  std::vector<Prize> material() const {
    std::vector<Prize> all;
    for (const std::vector<Prize>& each : slots()) all.insert(all.end(), each.begin(), each.end());
    return all;
  }
};
inline constexpr const char* FORGE_RECIPES = "Equip/EquipmakeConfig.csv";
