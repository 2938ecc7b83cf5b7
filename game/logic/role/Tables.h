#pragma once

#include <map>
#include <string>
#include <vector>

#include "launch/framework/csv.h"
#include "rules/Tables.h"

// The rows of a table in data/config, as structs. Each is read once; services of the next account find it again.
template <class Row>
struct ConfigTables : Singleton<ConfigTables<Row>> {
  std::map<std::string, std::vector<Row>> read;
};
template <class Row>
const std::vector<Row>& configRows(const std::string& file) {
  auto& tables = ConfigTables<Row>::getInstance().read;
  const auto [at, fresh] = tables.try_emplace(file);
  if (fresh)
    if (const auto table = readCSV("config/" + file)) at->second = rowsOf<Row>(*table);
  return at->second;
}
