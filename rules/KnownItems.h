#pragma once

#include "rules/Tables.h"

// Tables may name an item that nobody knows here: the log hears of it, and whoever reads them leaves it out.
bool isItem(int entry);

// The rows of a table whose item is known.
template <class Row>
std::vector<Row> rowsOfItems(const std::string& file, int Row::* item) {
  std::vector<Row> rows = tableRows<Row>(file);
  std::erase_if(rows, [item](const Row& row) { return !isItem(row.*item); });
  return rows;
}
