#include "rules/MapConfig.h"

#include "rules/Tables.h"

const MapConfig& mapConfig(int id) {
  const auto& maps = ofTables([] { return rowsBy(&MapConfig::Id, tableRows<MapConfig>("Map/maps/")); });
  const MapConfig* known = valueAt(maps, id);
  return known ? *known : maps.at(MapConfig::TOWN);
}
