#pragma once

// Configuration tables: comma-separated files. The first line says what is in them, the second gives every column a
// name and behind its last underscore a type ("Id_kn,Name_s,Cost_n"):
//   n   a number; 0 when the cell is empty       n1  the same, but nothing when it is empty
//   s   a text                                   b   yes or no: 1 or 0
//   t   a list without its outer braces: 1,2,{3,4}; an empty cell is an empty list
//   t1  the same, but nothing when it is empty   t2  one value with its own braces or quotes; nothing when it is empty
//   f1  a formula, as evaluateFormula reads it
//   kn, ks  a number or a text that is a key: a later row with the same keys takes the place of the earlier one

#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/core/Value.h"
#include "launch/framework/class.h"

class CsvTable;

class CsvRow {
 public:
  const Value& operator[](size_t position) const;          // from 1, as the header counts
  const Value& operator[](std::string_view column) const;  // nothing for a column that is not there
  const Value& operator[](const char* column) const { return (*this)[std::string_view(column)]; }
  // The value of a formula column for its parameters a, b and c.
  double evaluate(std::string_view column, double a = 0, double b = 0, double c = 0) const;
  size_t size() const { return cells_.size(); }

 private:
  friend class CsvTable;
  friend class CsvReader;
  const CsvTable* table_ = nullptr;
  std::vector<Value> cells_;
};

class CsvTable {
 public:
  CsvTable() = default;
  CsvTable(CsvTable&& other) noexcept { *this = std::move(other); }
  CsvTable& operator=(CsvTable&& other) noexcept;

  const std::vector<CsvRow>& rows() const { return rows_; }  // in the file's order; of equal keys the last one alone
  size_t position(std::string_view column) const;            // from 1; 0 for one that is not there
  const std::vector<size_t>& keys() const { return keys_; }  // their positions
  const CsvRow* find(const Value& key, const Value& second = {}) const;
  std::vector<const CsvRow*> all(const Value& key) const;  // the rows of one first key

 private:
  friend class CsvReader;
  friend class CsvRow;
  std::unordered_map<std::string, size_t> columns_;
  std::vector<size_t> keys_;
  std::vector<CsvRow> rows_;
  std::unordered_map<std::string, size_t> index_;
  std::unordered_map<std::string, std::vector<size_t>> byFirst_;
};

// The folders in which tables are looked for, the last one first, and the names that have been read.
struct CsvPaths : Singleton<CsvPaths> {
  std::vector<std::string> g_ConfigSearchPath{""};
  std::set<std::string> CsvPathCache;
};

// Nothing when the file is in no folder, or only in one that was delivered and does not parse. A name is read once: a
// second time is a programming error, unless it is written with backslashes, as windows do that read their tables each
// time they are made.
std::optional<CsvTable> readCSV(const std::string& file);
std::optional<CsvTable> findCSV(const std::string& name);  // read as often as somebody asks
std::optional<CsvTable> readCSVEx(const std::string& file, int startLine, bool hasHeader);
CsvTable parseCsv(std::string_view text, int startLine, bool hasHeader, bool translated);  // without a client
CsvTable readCSVText(std::string_view text, int startLine, bool hasHeader);
void resetCsvPathCache();

// A formula of numbers, + - * / % ^, comparisons, brackets, the parameters a, b, c, and min, max, abs, floor, ceil,
// sqrt.
double evaluateFormula(std::string_view text, double a, double b, double c);
// The inside of a braced list: numbers, texts in quotes, true, false, nested lists, and name = value.
Value readList(std::string_view text);
Value readLiteral(std::string_view text);  // one value with its own delimiters
Value numberValue(double number);          // whole, where it has no fraction
