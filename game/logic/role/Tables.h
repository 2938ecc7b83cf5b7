#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/files/Files.h"
#include "launch/framework/csv.h"
#include "rules/Tables.h"

// The rows of a table in data/config, as structs. Each is read once; services of the next account find it again.
template <class Row>
struct ConfigTables : Singleton<ConfigTables<Row>> {
  std::map<std::string, std::vector<Row>> read;
};
// A name that ends with "/" is a folder: the rows of all its files.
template <class Row>
const std::vector<Row>& configRows(const std::string& file) {
  auto& tables = ConfigTables<Row>::getInstance().read;
  const auto [at, fresh] = tables.try_emplace(file);
  if (!fresh) return at->second;
  const std::string name = "config/" + file;
  const bool folder = name.ends_with('/');
  for (const std::string& part : folder ? Engine::current().files.list(name, ".csv") : std::vector{name})
    if (const auto table = readCSV(part))
      for (Row& row : rowsOf<Row>(*table, part)) at->second.push_back(std::move(row));
  return at->second;
}
