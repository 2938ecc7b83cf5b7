/*
 * Finds the view, wall and dye that a window stands before, from its name and the folder it is
 * registered under. Rules are tried in order: unknown windows, then shops, then the table from top
 * to bottom, and the village for whatever is left.
 */
#include "game/logic/ui/kit/WndPlace.h"

#include <vector>

#include "engine/core/Find.h"
#include "game/logic/ui/WndsMap.h"

namespace {

constexpr auto PLANKS = "place_ground_planks", WEAVE = "place_ground_weave", BLOCKS = "place_ground_blocks";

// These two have names because placeOf also returns them without the table.
constexpr WndPlace VILLAGE{"village", WEAVE, {42, 55, 96, 255}}, TRADE{"trade", PLANKS, {86, 58, 42, 255}};

// The folders of the windows that stand there, or a window by itself; all others are in the village. Two places may
// share a view, but not their wall. A dye is no lighter than these: texts are white, gold and lime.
const std::vector<std::pair<WndPlace, std::vector<std::string_view>>> PLACES = {
    {{"heights", WEAVE, {40, 56, 92, 255}}, {"ChristmasDayFrame", "NewYearDayFrame"}},
    {{"fair", PLANKS, {88, 42, 44, 255}}, {"SpringFestivalFrame", "SprFesMoneyTreeFrame", "SprFesWishGiftFrame"}},
    {{"stable", WEAVE, {48, 62, 36, 255}}, {"ChunFenFrame", "ChunFenHouseFrame"}},
    {{"fair", WEAVE, {26, 58, 76, 255}}, {"TWChildrenDayFrame"}},
    {{"temple", WEAVE, {36, 46, 96, 255}}, {"MidAutumnFestivalFrame"}},
    {{"castle", WEAVE, {86, 46, 38, 255}}, {"NationalDayFrame"}},
    {{"village", BLOCKS, {86, 50, 26, 255}}, {"HalloweenFrame", "HalloweenRuleFrame"}},
    {{"stable", WEAVE, {88, 40, 60, 255}}, {"LonelyDayChooseFrame", "LonelyDayFrame", "LonelyDayRankFrame"}},
    {TRADE, {"Deal", "Item", "ItemBeiBaoFrame"}},
    {{"trade", WEAVE, {62, 42, 88, 255}}, {"Pay", "Recharge"}},
    {{"village", PLANKS, {80, 60, 40, 255}}, {"Aims", "News", "Task"}},
    {{"castle", WEAVE, {26, 58, 76, 255}}, {"Bonds", "Team"}},
    {{"stable", WEAVE, {31, 59, 50, 255}},
     {"Campaign", "Character", "HomePage", "HorseRun", "Mounts", "Pet", "Strength"}},
    {{"forge", BLOCKS, {84, 50, 40, 255}}, {"EquipMake"}},
    {{"castle", BLOCKS, {62, 54, 70, 255}}, {"Legion", "LegionCamp"}},
    {{"camp", PLANKS, {86, 46, 38, 255}}, {"CampWar", "LegionTroops", "LegionWar", "UnionWar"}},
    {{"castle", PLANKS, {62, 60, 38, 255}}, {"NationMap", "NationWar", "WarBase"}},
    {{"arena", BLOCKS, {72, 58, 40, 255}}, {"Arena", "EliteFight", "Fight", "Ladder"}},
    {{"arena", WEAVE, {88, 40, 60, 255}}, {"Warfare", "WorldChampion"}},
    {{"temple", BLOCKS, {51, 43, 90, 255}}, {"CombinedSkill", "Fairy", "LightTemple", "Sacrifice", "Skill"}},
    {{"fair", WEAVE, {76, 38, 70, 255}}, {"Calendar", "Festival", "Later", "Welfare"}},
    {{"fair", WEAVE, {40, 46, 96, 255}}, {"Luck"}},
    {{"cave", BLOCKS, {30, 58, 68, 255}}, {"Gem", "MagicStone", "Relic"}},
    {{"cave", WEAVE, {51, 43, 90, 255}}, {"ChaosWorld"}},
    {{"heights", BLOCKS, {48, 58, 84, 255}},
     {"BossEvents", "BraveTrials", "FogForest", "Instances", "PuzzlePalace", "SkyTower"}},
    {{"lair", WEAVE, {84, 42, 40, 255}}, {"Dragon"}},
};

}  // namespace

// The reference is to a constant of this file and stays valid while the program runs. PLACES is
// built at program start, so no static initialiser of another file may call this.
const WndPlace& placeOf(std::string_view window) {
  const WndClass* known = WndsMap::findWndMapInfo(window);
  if (!known) return VILLAGE;
  // The name alone decides, ahead of the table: a registered window with "Shop" in its name gets
  // the trade place even if its folder is "Legion", which otherwise leads to the castle.
  for (const std::string_view sells : {"Shop", "Store"})  // wherever its points are earned
    if (window.find(sells) != window.npos) return TRADE;
  // The first row that fits wins, by window or by folder. Single windows therefore stand above the
  // folders: "HalloweenFrame" gets its own wall whatever row further down names its folder. A new
  // row for one window has to go above that of its folder, or it is never reached.
  for (const auto& [place, standing] : PLACES)
    if (engine::contains(standing, window) || engine::contains(standing, known->folder)) return place;
  return VILLAGE;
}
