#include "game/logic/ui/kit/WndPlace.h"

#include "engine/core/Find.h"
#include "game/logic/ui/WndsMap.h"

namespace {

constexpr auto PLANKS = "place_ground_planks", WEAVE = "place_ground_weave", BLOCKS = "place_ground_blocks";

constexpr WndPlace VILLAGE{"village", WEAVE, {42, 55, 96, 255}}, STABLE{"stable", WEAVE, {31, 59, 50, 255}},
    TRADE{"trade", PLANKS, {86, 58, 42, 255}}, FORGE{"forge", PLANKS, {86, 58, 42, 255}},
    CASTLE{"castle", WEAVE, {42, 55, 96, 255}}, CAMP{"camp", PLANKS, {86, 46, 38, 255}},
    ARENA{"arena", BLOCKS, {50, 56, 76, 255}}, TEMPLE{"temple", BLOCKS, {51, 43, 90, 255}},
    FAIR{"fair", WEAVE, {76, 38, 70, 255}}, CAVE{"cave", BLOCKS, {51, 43, 90, 255}},
    HEIGHTS{"heights", BLOCKS, {50, 56, 76, 255}}, LAIR{"lair", PLANKS, {86, 46, 38, 255}};

// The others are in the village.
const std::map<std::string_view, WndPlace> PLACES = {
    {"Campaign", STABLE},
    {"Character", STABLE},
    {"HomePage", STABLE},
    {"HorseRun", STABLE},
    {"Mounts", STABLE},
    {"Pet", STABLE},
    {"Strength", STABLE},
    {"Deal", TRADE},
    {"Item", TRADE},
    {"EquipMake", FORGE},
    {"Legion", CASTLE},
    {"LegionCamp", CASTLE},
    {"CampWar", CAMP},
    {"LegionTroops", CAMP},
    {"LegionWar", CAMP},
    {"NationMap", CAMP},
    {"NationWar", CAMP},
    {"UnionWar", CAMP},
    {"WarBase", CAMP},
    {"Warfare", CAMP},
    {"Arena", ARENA},
    {"EliteFight", ARENA},
    {"Fight", ARENA},
    {"Ladder", ARENA},
    {"WorldChampion", ARENA},
    {"CombinedSkill", TEMPLE},
    {"Fairy", TEMPLE},
    {"LightTemple", TEMPLE},
    {"Sacrifice", TEMPLE},
    {"Skill", TEMPLE},
    {"Aims", FAIR},
    {"Calendar", FAIR},
    {"Festival", FAIR},
    {"Luck", FAIR},
    {"Pay", FAIR},
    {"Recharge", FAIR},
    {"Welfare", FAIR},
    {"ChaosWorld", CAVE},
    {"Gem", CAVE},
    {"MagicStone", CAVE},
    {"Relic", CAVE},
    {"BossEvents", HEIGHTS},
    {"BraveTrials", HEIGHTS},
    {"FogForest", HEIGHTS},
    {"Instances", HEIGHTS},
    {"PuzzlePalace", HEIGHTS},
    {"SkyTower", HEIGHTS},
    {"Dragon", LAIR},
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
