#pragma once

#include <map>
#include <utility>
#include <vector>

#include "engine/core/Find.h"

using engine::contains;
using engine::findBy;
using engine::valueAt;

// The rows of a table, to be found by one of their columns.
template <class Row, class Key>
std::map<Key, Row> rowsBy(Key Row::*key, std::vector<Row> rows) {
  std::map<Key, Row> found;
  for (Row& row : rows) {
    const Key at = row.*key;
    found[at] = std::move(row);
  }
  return found;
}

// By two of their columns, such as a kind and its level.
template <class Row, class First, class Second>
std::map<First, std::map<Second, Row>> rowsBy(First Row::*first, Second Row::*second, std::vector<Row> rows) {
  std::map<First, std::map<Second, Row>> found;
  for (Row& row : rows) {
    const First at = row.*first;
    const Second below = row.*second;
    found[at][below] = std::move(row);
  }
  return found;
}
template <class First, class Second, class Row>
const Row* valueAt(const std::map<First, std::map<Second, Row>>& rows, const std::type_identity_t<First>& first,
                   const std::type_identity_t<Second>& second) {
  const auto* inner = valueAt(rows, first);
  return inner ? valueAt(*inner, second) : nullptr;
}
