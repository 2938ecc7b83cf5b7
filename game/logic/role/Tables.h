#pragma once

#include <string>
#include <vector>

#include "launch/framework/csv.h"
#include "rules/Tables.h"

// The rows of a table in data/config, as structs. A service reads its tables when it is made.
template <class Row>
std::vector<Row> configRows(const std::string& file) {
  const auto table = readCSV("config/" + file);
  return table ? rowsOf<Row>(*table) : std::vector<Row>();
}
