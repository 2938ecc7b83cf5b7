#include "game/logic/ui/kit/WndPlace.h"

#include "engine/core/Find.h"
#include "game/logic/ui/WndsMap.h"

namespace {

constexpr auto PLANKS = "place_ground_planks", WEAVE = "place_ground_weave", BLOCKS = "place_ground_blocks";

// A dye is no lighter than these: texts are white, gold and lime. Two places may share a view, but not their wall.
constexpr WndPlace VILLAGE{"village", WEAVE, {42, 55, 96, 255}}, BOARD{"village", PLANKS, {80, 60, 40, 255}},
    HALL{"castle", WEAVE, {26, 58, 76, 255}}, STABLE{"stable", WEAVE, {31, 59, 50, 255}},
    TRADE{"trade", PLANKS, {86, 58, 42, 255}}, TREASURY{"trade", WEAVE, {62, 42, 88, 255}},
    FORGE{"forge", BLOCKS, {84, 50, 40, 255}}, CASTLE{"castle", BLOCKS, {62, 54, 70, 255}},
    CAMP{"camp", PLANKS, {86, 46, 38, 255}}, FORT{"castle", PLANKS, {62, 60, 38, 255}},
    ARENA{"arena", BLOCKS, {72, 58, 40, 255}}, TOURNAMENT{"arena", WEAVE, {88, 40, 60, 255}},
    TEMPLE{"temple", BLOCKS, {51, 43, 90, 255}}, FAIR{"fair", WEAVE, {76, 38, 70, 255}},
    GAMES{"fair", WEAVE, {40, 46, 96, 255}}, CAVE{"cave", BLOCKS, {30, 58, 68, 255}},
    CHAOS{"cave", WEAVE, {51, 43, 90, 255}}, HEIGHTS{"heights", BLOCKS, {48, 58, 84, 255}},
    LAIR{"lair", WEAVE, {84, 42, 40, 255}};

// The others are in the village.
const std::map<std::string_view, WndPlace> PLACES = {
    {"News", BOARD},           {"Task", BOARD},
    {"Bonds", HALL},           {"Team", HALL},
    {"Campaign", STABLE},      {"Character", STABLE},
    {"HomePage", STABLE},      {"HorseRun", STABLE},
    {"Mounts", STABLE},        {"Pet", STABLE},
    {"Strength", STABLE},      {"Deal", TRADE},
    {"Item", TRADE},           {"ItemBeiBaoFrame", TRADE},
    {"Pay", TREASURY},         {"Recharge", TREASURY},
    {"EquipMake", FORGE},      {"Legion", CASTLE},
    {"LegionCamp", CASTLE},    {"CampWar", CAMP},
    {"LegionTroops", CAMP},    {"LegionWar", CAMP},
    {"UnionWar", CAMP},        {"NationMap", FORT},
    {"NationWar", FORT},       {"WarBase", FORT},
    {"Arena", ARENA},          {"EliteFight", ARENA},
    {"Fight", ARENA},          {"Ladder", ARENA},
    {"Warfare", TOURNAMENT},   {"WorldChampion", TOURNAMENT},
    {"CombinedSkill", TEMPLE}, {"Fairy", TEMPLE},
    {"LightTemple", TEMPLE},   {"Sacrifice", TEMPLE},
    {"Skill", TEMPLE},         {"Aims", FAIR},
    {"Calendar", FAIR},        {"Festival", FAIR},
    {"Later", FAIR},           {"Welfare", FAIR},
    {"Luck", GAMES},           {"Gem", CAVE},
    {"MagicStone", CAVE},      {"Relic", CAVE},
    {"ChaosWorld", CHAOS},     {"BossEvents", HEIGHTS},
    {"BraveTrials", HEIGHTS},  {"FogForest", HEIGHTS},
    {"Instances", HEIGHTS},    {"PuzzlePalace", HEIGHTS},
    {"SkyTower", HEIGHTS},     {"Dragon", LAIR},
};

}  // namespace

const WndPlace& placeOf(std::string_view window) {
  const WndClass* known = WndsMap::find(window);
  if (!known) return VILLAGE;
  for (const std::string_view sells : {"Shop", "Store"})  // wherever its points are earned
    if (window.find(sells) != window.npos) return TRADE;
  const WndPlace* place = engine::valueAt(PLACES, known->folder);
  return place ? *place : VILLAGE;
}
