/*
 * Finds a map by its number, falling back to the town and then to bare defaults, so there is
 * something to refer to even with an empty table.
 */
#include "rules/MapConfig.h"

#include <algorithm>

#include "rules/Tables.h"

namespace {

const MapConfig NOWHERE;  // who delivers the table may have forgotten the town

}  // namespace

const MapConfig& mapConfig(int id) {
  const auto& maps = ofTables([] {
    constexpr int32_t MOST = 100'000;
    auto rows = rowsBy(&MapConfig::Id, tableRows<MapConfig>("Map/maps/"));
    for (auto& [id, map] : rows) {
      // The defaults are the floor: a width of 100 becomes 640.
      map.width = std::clamp(map.width, NOWHERE.width, MOST);
      map.height = std::clamp(map.height, NOWHERE.height, MOST);
    }
    return rows;
  });
  const MapConfig *known = valueAt(maps, id), *town = valueAt(maps, MapConfig::TOWN);
  return known ? *known : town ? *town : NOWHERE;
}
