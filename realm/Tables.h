#pragma once

#include <filesystem>
#include <fstream>
#include <iterator>
#include <set>

#include "engine/files/DataFolder.h"
#include "launch/framework/csv.h"
#include "rules/Tables.h"

namespace realm {

// The rows of a table that ships with the client, or of all tables in a folder; the realm reads them without one.
template <class Row>
std::vector<Row> shippedRows(const std::string& file) {
  const std::string name = engine::dataFolder() + "config/" + file;
  std::set<std::string> files{name};
  if (name.ends_with('/')) {
    files.clear();
    for (const auto& entry : std::filesystem::directory_iterator(name)) files.insert(entry.path().string());
  }
  std::vector<Row> rows;
  for (const std::string& part : files) {
    std::ifstream stream(part, std::ios::binary);
    const CsvTable table = parseCsv(std::string(std::istreambuf_iterator<char>(stream), {}), 2, true, true);
    for (Row& row : rowsOf<Row>(table, part)) rows.push_back(std::move(row));
  }
  return rows;
}

}  // namespace realm
