#pragma once

#include <functional>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/Find.h"
#include "launch/framework/Fields.h"

using engine::becomes;
using engine::contains;
using engine::entryOr;
using engine::findBy;
using engine::valueAt;

// The rows of a table in data/config as structs, each column in the field of its name: "Equip/EquipAddStarConfig.csv".
// A name that ends with "/" is a folder: the rows of all its files. A client finds its tables through its search paths
// and packages and keeps them for its run; a realm on its own has those that ship with the client.
//
// Tables that somebody else has made load, too. What they lack has the default of its field. Their keys fill the first
// fields, whatever they are called, and a struct with PLACES takes its columns by their number alone.
const void* tableRows(const std::string& file, const FieldType& type, std::span<const int> places,
                      std::shared_ptr<void> (*make)());
template <class Row>
const std::vector<Row>& tableRows(const std::string& file) {
  using Rows = std::vector<Row>;
  const auto make = [] { return std::shared_ptr<void>(new Rows); };
  std::span<const int> places;
  if constexpr (requires { Row::PLACES; }) places = Row::PLACES;
  return *static_cast<const Rows*>(tableRows(file, fieldType<Rows>, places, make));
}

// What is worked out of tables: once for each run of a client, which may have fetched others since, and once for all
// realms.
const void* ofTables(const void* key, const std::function<std::shared_ptr<void>()>& make);
template <class Make>
const auto& ofTables(Make make) {
  using Made = std::invoke_result_t<Make>;
  static const char KEY = 0;  // each call has its own
  return *static_cast<const Made*>(ofTables(&KEY, [&] { return std::make_shared<Made>(make()); }));
}

// The rows of a table, to be found by one of their columns.
template <class Row, class Key>
std::map<Key, Row> rowsBy(Key Row::* key, const std::vector<Row>& rows) {
  std::map<Key, Row> found;
  for (const Row& row : rows) found[row.*key] = row;
  return found;
}

// By two of their columns, such as a kind and its level.
template <class Row, class First, class Second>
std::map<First, std::map<Second, Row>> rowsBy(First Row::* first, Second Row::* second, const std::vector<Row>& rows) {
  std::map<First, std::map<Second, Row>> found;
  for (const Row& row : rows) found[row.*first][row.*second] = row;
  return found;
}
template <class First, class Second, class Row>
const Row* valueAt(const std::map<First, std::map<Second, Row>>& rows, const std::type_identity_t<First>& first,
                   const std::type_identity_t<Second>& second) {
  const auto* inner = valueAt(rows, first);
  return inner ? valueAt(*inner, second) : nullptr;
}
