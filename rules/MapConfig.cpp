#include "rules/MapConfig.h"

#include "rules/Tables.h"

const MapConfig& mapConfig(int id) {
  const auto& maps = ofTables([] { return rowsBy(&MapConfig::Id, tableRows<MapConfig>("Map/maps/")); });
  static const MapConfig NOWHERE;  // who delivers the table may have forgotten the town
  const MapConfig *known = valueAt(maps, id), *town = valueAt(maps, MapConfig::TOWN);
  return known ? *known : town ? *town : NOWHERE;
}
