#pragma once

#include <fstream>
#include <iterator>

#include "engine/files/DataFolder.h"
#include "launch/framework/csv.h"
#include "rules/Tables.h"

namespace realm {

// The rows of a table that ships with the client; the realm reads them without one.
template <class Row>
std::vector<Row> shippedRows(const std::string& file) {
  std::ifstream stream(engine::dataFolder() + "config/" + file, std::ios::binary);
  return rowsOf<Row>(parseCsv(std::string(std::istreambuf_iterator<char>(stream), {}), 2, true, true));
}

}  // namespace realm
