#pragma once

#include <map>
#include <string>
#include <utility>
#include <vector>

#include "launch/framework/csv.h"

// The rows of a table in data/config, as structs. A service reads its tables when it is made.
template <class Row>
std::vector<Row> configRows(const std::string& file) {
  const auto table = readCSV("config/" + file);
  return table ? rowsOf<Row>(*table) : std::vector<Row>();
}

// What lies there; nothing when there is none.
template <class Key, class Row>
const Row* valueAt(const std::map<Key, Row>& rows, const std::type_identity_t<Key>& key) {
  const auto found = rows.find(key);
  return found == rows.end() ? nullptr : &found->second;
}

// The same rows, to be found by one of their columns.
template <class Row, class Key>
std::map<Key, Row> rowsBy(Key Row::*key, std::vector<Row> rows) {
  std::map<Key, Row> found;
  for (Row& row : rows) {
    const Key at = row.*key;
    found[at] = std::move(row);
  }
  return found;
}
