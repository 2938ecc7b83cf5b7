/*
 * Finds configuration tables in the search folders and turns their text into typed rows that can
 * be looked up by column name and by key. A search takes the first folder that has the file,
 * weighs the text against a limit for the whole run, and hands it to a reader that works line by
 * line: header into columns, cells into values, rows into the indexes. A published text that fails
 * gives way to the shipped one. Rows point back to their table for column names, so whatever moves
 * a table must set these pointers again.
 */
#include "launch/framework/csv.h"

#include <algorithm>
#include <map>

#include "engine/core/Format.h"
#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "launch/framework/Log.h"

namespace {

const Value NOTHING;
constexpr ptrdiff_t MOST_VALUES = 1 << 20;  // a list of all files of a large game has as many
constexpr size_t LONGEST_FORMULA = 1000;    // it is worked out again and again
constexpr size_t LONGEST_TEXT = 1 << 17;    // all terms of use in one cell; its mark-up takes time wherever it shows

std::string keyText(const Value& key) { return key.isText() ? key.text() : format("%s", key); }

struct Column {
  std::string name, type;
  bool isKey() const { return type == "kn" || type == "ks"; }
};

// "Cost_n1": the type is the letters and digits behind the last underscore that has any; what stands before is the
// name.
Column columnOf(const std::string& header) {
  if (header.find('_') == header.npos) return {header, "n"};
  // Goes from right to left and passes over an underscore with nothing usable behind it:
  // "Cost_n1_" still gives "Cost" and "n1". The underscore at index 0 is not looked at, since the
  // name would be empty; "_n" ends up with the type "?", which convert refuses.
  for (size_t at = header.size(); at-- > 1;) {
    if (header[at] != '_') continue;
    const auto from = header.begin() + at + 1;
    const auto end = std::find_if_not(from, header.end(), [](unsigned char c) { return std::isalnum(c); });
    if (end != from) return {header.substr(0, at), {from, end}};
  }
  return {header, "?"};
}

// An empty cell and one that is no number both give the fallback, so a mistyped number raises no
// error here.
Value numberCell(const std::string& cell, const Value& otherwise) {
  const auto number = readNumber(cell);
  return number ? numberValue(*number) : otherwise;
}

// Translated texts write their quotes as "@@".
std::string withQuotes(std::string_view text) {
  std::string quoted;
  // Each round copies what stands before a pair and adds one quote, so "say @@hi@@" becomes say
  // "hi"; the rest without a pair is appended at the end.
  for (size_t pair; (pair = text.find("@@")) != text.npos; text.remove_prefix(pair + 2))
    quoted.append(text.substr(0, pair)) += '"';
  return quoted.append(text);
}

void putQuotes(Value& value) {
  if (value.isText()) {
    value = withQuotes(value.text());
  } else if (value.isTable()) {
    for (Value& item : value.items()) putQuotes(item);
    for (auto& [name, entry] : value.names()) putQuotes(entry);
  }
}

// How many values a table's text can hold: each but the first stands behind one of these signs. Once read, a value
// takes a hundred times the room of its sign.
ptrdiff_t valuesIn(std::string_view text) {
  // Signs inside quoted texts count as well, so the result can be too high for a text but needs no
  // parsing: "1,2;3" gives 2.
  return std::ranges::count_if(text, [](char sign) { return sign == ',' || sign == ';' || sign == '\n'; });
}

}  // namespace

class CsvReader {
 public:
  CsvReader(std::string_view text, bool translated) : rest_(text), translated_(translated) {}

  CsvTable read(int startLine, bool hasHeader) {
    if (valuesIn(rest_) > MOST_VALUES) throw Fault("a table has too many values");
    CsvTable table;
    std::string_view line;
    // Skips startLine - 1 lines: with 2, the line of descriptions goes and the header is next.
    for (int number = 1; number < startLine && nextLine(line); ++number) {
    }
    if (hasHeader && nextLine(line)) readHeader(line, table);
    // The first empty line ends the table; whatever stands behind it is not read.
    while (nextLine(line) && !line.empty()) {
      if (hasHeader && line[0] == '#') continue;
      split(line);
      addRow(table, hasHeader);
    }
    // Set only now, because rows_ may still have moved its rows while it grew. When the table
    // itself is moved afterwards, its move assignment points them to the new place.
    for (CsvRow& row : table.rows_) row.table_ = &table;
    return table;
  }

 private:
  bool nextLine(std::string_view& line) {
    if (rest_.empty()) return false;
    // A last line without a line break counts, too: npos is cut down to the length of the rest.
    const size_t end = std::min(rest_.find('\n'), rest_.size());
    line = rest_.substr(0, end);
    rest_.remove_prefix(std::min(end + 1, rest_.size()));
    if (line.ends_with('\r')) line.remove_suffix(1);
    return true;
  }

  // Fills cells_ from one line. In quotes a comma is plain text and a doubled quote stands for
  // one: "a,""b""",5 gives the cells a,"b" and 5. Lines are cut before this, so a quoted cell
  // cannot run over a line break. A comma at the end of the line adds an empty cell.
  void split(std::string_view line) {
    cells_.clear();
    for (;;) {
      std::string& cell = cells_.emplace_back();
      if (line.starts_with('"')) {
        size_t at = 1;
        for (;; ++at) {
          if (at >= line.size()) throw Fault("unmatched \"");
          if (line[at] != '"')
            cell += line[at];
          else if (at + 1 < line.size() && line[at + 1] == '"')
            cell += line[at++];
          else
            break;
        }
        line.remove_prefix(at + 1);
      } else {
        cell = line.substr(0, line.find(','));
      }
      // Behind a closing quote, anything up to the next comma is dropped.
      const size_t comma = line.find(',');
      if (comma == line.npos) return;
      line.remove_prefix(comma + 1);
    }
  }

  void readHeader(std::string_view line, CsvTable& table) {
    split(line);
    for (size_t i = 0; i < cells_.size(); ++i) {
      columns_.push_back(columnOf(cells_[i]));
      // The map holds positions from 0, while keys_ and position() count from 1, so that 0 can
      // mean "not there".
      table.columns_[columns_.back().name] = i;
      if (columns_.back().isKey()) table.keys_.push_back(i + 1);
    }
  }

  // Numbers and yes/no cells return early, as neither the length limit nor the quotes concern
  // them. A text cell is moved out, so each cell can be converted just once. A type that no branch
  // knows gives nothing, without an error.
  Value convert(const Column& column, std::string& cell) const {
    const std::string& type = column.type;
    if (type == "n" || type == "kn") return numberCell(cell, 0);
    if (type == "n1") return numberCell(cell, {});
    if (type == "b") return readNumber(cell).value_or(0) != 0;
    if (cell.size() > LONGEST_TEXT) throw Fault("a cell is too long");
    Value value;
    if (type == "s" || type == "ks")
      value = std::move(cell);
    else if (type == "t")
      value = readList(cell);
    else if (type == "t1" && !cell.empty())
      value = readList(cell);
    else if (type == "t2" && !cell.empty())
      value = readLiteral(cell);
    else if (type.size() == 2 && type >= "f0" && type <= "f3") {
      if (cell.size() > LONGEST_FORMULA) throw Fault("a formula is too long");
      evaluateFormula(cell, 1, 1, 1);  // a formula that does not parse is found now, not in a battle
      return cell;
    } else if (type == "?")
      throw Fault("a column's header has no name or no type: " + column.name);
    if (translated_) putQuotes(value);
    return value;
  }

  void addRow(CsvTable& table, bool typed) {
    CsvRow row;
    if (!typed) {
      for (std::string& cell : cells_) row.cells_.emplace_back(std::move(cell));
      table.rows_.push_back(std::move(row));
      return;
    }
    // Cells beyond the header are dropped. A short row stays short, and reading its missing
    // columns gives nothing.
    const size_t count = std::min(cells_.size(), columns_.size());
    row.cells_.reserve(count);
    for (size_t i = 0; i < count; ++i) row.cells_.push_back(convert(columns_[i], cells_[i]));
    place(table, std::move(row));
  }

  // Files a row under its keys. A row that lacks a key cell, or a table without key columns, gets
  // no index entry: such rows show up in rows() but not in find() or all().
  void place(CsvTable& table, CsvRow row) {
    const Value *first = nullptr, *second = nullptr;
    bool complete = true;
    for (size_t i = 0; i < columns_.size(); ++i) {
      if (!columns_[i].isKey()) continue;
      if (i >= row.cells_.size())
        complete = false;
      else if (!first)
        first = &row.cells_[i];
      else
        second = &row.cells_[i];
    }
    if (!first || !complete) {
      table.rows_.push_back(std::move(row));
      return;
    }
    // The separator keeps pairs apart that would otherwise run together, such as 1 and 23 against
    // 12 and 3.
    const std::string firstKey = keyText(*first), key = firstKey + '\x1F' + (second ? keyText(*second) : "");
    const auto [at, fresh] = table.index_.emplace(key, table.rows_.size());
    if (!fresh) {
      // The later row takes over the slot of the earlier one, so the positions in index_ and
      // byFirst_ stay right. Keys 5, 7, 5 leave two rows, with the last 5 in front.
      table.rows_[at->second] = std::move(row);
      return;
    }
    table.byFirst_[firstKey].push_back(table.rows_.size());
    table.rows_.push_back(std::move(row));
  }

  std::string_view rest_;
  bool translated_;
  std::vector<std::string> cells_;
  std::vector<Column> columns_;
};

const Value& CsvRow::operator[](size_t position) const {
  // Position 0, which position() gives for an unknown column, ends here as well and yields the
  // shared empty value.
  return position >= 1 && position <= cells_.size() ? cells_[position - 1] : NOTHING;
}

const Value& CsvRow::operator[](std::string_view column) const { return (*this)[table_->position(column)]; }

double CsvRow::evaluate(std::string_view column, double a, double b, double c) const {
  return evaluateFormula((*this)[column].text(), a, b, c);
}

CsvTable& CsvTable::operator=(CsvTable&& other) noexcept {
  columns_ = std::move(other.columns_);
  keys_ = std::move(other.keys_);
  rows_ = std::move(other.rows_);
  index_ = std::move(other.index_);
  byFirst_ = std::move(other.byFirst_);
  // The moved rows still point to the old table, and a lookup by column name would go there.
  for (CsvRow& row : rows_) row.table_ = this;
  return *this;
}

const CsvRow* CsvTable::find(const Value& key, const Value& second) const {
  // A missing second key becomes an empty text, just as place() files rows of tables with one key.
  // Where there are two key columns, all() finds the rows by the first alone.
  const auto found = index_.find(keyText(key) + '\x1F' + (second.isNothing() ? "" : keyText(second)));
  return found == index_.end() ? nullptr : &rows_[found->second];
}

size_t CsvTable::position(std::string_view column) const {
  const auto found = columns_.find(std::string(column));
  return found == columns_.end() ? 0 : found->second + 1;
}

std::vector<const CsvRow*> CsvTable::all(const Value& key) const {
  std::vector<const CsvRow*> found;
  if (const auto rows = byFirst_.find(keyText(key)); rows != byFirst_.end())
    for (size_t i : rows->second) found.push_back(&rows_[i]);
  return found;
}

CsvTable parseCsv(std::string_view text, int startLine, bool hasHeader, bool translated) {
  return CsvReader(text, translated).read(startLine, hasHeader);
}

CsvTable readCSVText(std::string_view text, int startLine, bool hasHeader) {
  const std::string language = Engine::current().device.sdkText("language", "zh-cn");
  return parseCsv(text, startLine, hasHeader, language != "zh-cn" && language != "zh-tw");
}

namespace {

// What a client has read of its tables, by path: some are read again and again. Packed, a hundred megabytes of blanks
// are small, so a long text counts, too, whatever is in it.
struct AllTables : Singleton<AllTables> {
  std::map<std::string, ptrdiff_t> values;
  ptrdiff_t all = 0;

  bool areTooMany() const { return all > 4 * MOST_VALUES; }
  void add(const std::string& path, std::string_view text) {
    constexpr size_t LONG_VALUE = 32;
    ptrdiff_t& known = values[path];
    // Takes the path's earlier weight out of the sum before the new one goes in, so reading a file
    // again does not count twice. A text of 3200 characters with 50 signs weighs 50 + 100 = 150.
    all -= std::exchange(known, valuesIn(text) + ptrdiff_t(text.size() / LONG_VALUE));
    all += known;
    if (areTooMany()) throw Fault("all tables together have too many values");
  }
};

// A published table that does not parse must not lock out the client that could fetch a better one.
std::optional<CsvTable> readPublished(const std::string& path, const std::string& text, int startLine, bool hasHeader) {
  try {
    AllTables::getInstance().add(path, text);
    return readCSVText(text, startLine, hasHeader);
  } catch (const Fault& fault) {
    const auto shipped = Engine::current().files.readShipped(path);
    // This second attempt stands outside the try: a fault of the total limit is passed over for a
    // shipped text, but one that does not parse reaches the caller.
    if (shipped == text) return readCSVText(text, startLine, hasHeader);
    Log::Error("%s: %s; %s", path, fault.what(), shipped ? "the shipped one takes its place" : "it is left out");
    return shipped ? std::optional(readCSVText(*shipped, startLine, hasHeader)) : std::nullopt;
  }
}

std::optional<CsvTable> search(const std::string& name, int startLine, bool hasHeader) {
  const std::vector<std::string>& folders = CsvPaths::getInstance().g_ConfigSearchPath;
  Files& files = Engine::current().files;
  for (auto folder = folders.rbegin(); folder != folders.rend(); ++folder) {
    // Plain joining: a folder has to bring its own slash at the end.
    const std::string path = *folder + name;
    // Once the limit is passed the sum stays above it, and from then on only shipped files are
    // read.
    const auto text = AllTables::getInstance().areTooMany() ? files.readShipped(path) : files.read(path);
    if (text) return readPublished(path, *text, startLine, hasHeader);
  }
  Log::Error("%s not found", name);
  return std::nullopt;
}

}  // namespace

std::optional<CsvTable> readCSVEx(const std::string& file, int startLine, bool hasHeader) {
  CsvPaths& paths = CsvPaths::getInstance();
  if (paths.CsvPathCache.contains(file)) {
    Log::Error("readCSVEx:%s already read", file);
    Log::throw_("readCSVEx " + file);
  }
  std::string name = file;
  std::replace(name.begin(), name.end(), '\\', '/');
  std::optional<CsvTable> table = search(name, startLine, hasHeader);
  // Noted only on success, so a table that was not found may be asked for again.
  if (table) paths.CsvPathCache.insert(name);
  return table;
}

std::optional<CsvTable> readCSV(const std::string& file) { return readCSVEx(file, 2, true); }
std::optional<CsvTable> findCSV(const std::string& name) { return search(name, 2, true); }

void resetCsvPathCache() { CsvPaths::getInstance().CsvPathCache.clear(); }
