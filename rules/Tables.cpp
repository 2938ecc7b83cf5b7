#include "rules/Tables.h"

#include <algorithm>
#include <mutex>

#include "engine/core/Log.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "launch/framework/class.h"
#include "launch/framework/csv.h"
#include "rules/ForRealm.h"

namespace {

// What has been read, by its name and the struct of its rows, and what was made of that.
struct KnownTables {
  std::map<std::pair<std::string, const FieldType*>, std::shared_ptr<void>> read;
  std::map<const void*, std::shared_ptr<void>> made;
};
struct ClientTables : Singleton<ClientTables>, KnownTables {};

bool isInClient() { return !ForRealm::depth && engine::Loop::current() && Engine::current().client; }

// The tables known to the caller: his client's own, or those of all realms while nobody else uses them.
struct InUse {
  InUse() : known(isInClient() ? static_cast<KnownTables&>(ClientTables::getInstance()) : ofRealms) {
    if (&known == &ofRealms) lock.lock();
  }
  static inline std::mutex oneRealm;
  static inline KnownTables ofRealms;
  std::unique_lock<std::mutex> lock{oneRealm, std::defer_lock};
  KnownTables& known;
};

std::optional<CsvTable> shippedTable(engine::Files& files, const std::string& name) {
  const auto text = files.readShipped(name);
  if (!text) log(LogLevel::Error, name + " does not ship with the client");
  return text ? std::optional(parseCsv(*text, 2, true, true)) : std::nullopt;
}

// Where a field stands in a table; 0: it does not.
size_t columnOf(const CsvTable& table, const std::vector<FieldPlace>& fields, size_t field,
                std::span<const int> places) {
  if (field < places.size() && places[field]) return size_t(places[field]);
  const size_t named = table.position(fields[field].name);
  return named || field >= table.keys().size() ? named : table.keys()[field];
}

// The rows in the order of their keys, however the file has them. Where a key is a text, they stay as in the file.
std::vector<const CsvRow*> sortedRows(const CsvTable& table) {
  std::vector<const CsvRow*> rows;
  for (const CsvRow& row : table.rows()) rows.push_back(&row);
  std::ranges::stable_sort(rows, [&](const CsvRow* one, const CsvRow* other) {
    for (const size_t key : table.keys()) {
      const Value &first = (*one)[key], &second = (*other)[key];
      if (first.isText() || second.isText()) return false;
      if (first.number() != second.number()) return first.number() < second.number();
    }
    return false;
  });
  return rows;
}

void fill(void* rows, const FieldType& type, std::span<const int> places, const std::vector<CsvTable>& tables,
          const std::string& name) {
  size_t count = 0;
  for (const CsvTable& table : tables) count += table.rows().size();
  char* row = static_cast<char*>(type.refill(rows, count));
  const std::vector<FieldPlace>& fields = type.item->fields();
  for (const CsvTable& table : tables) {
    const std::vector<const CsvRow*> sorted = sortedRows(table);
    for (size_t field = 0; field < fields.size(); ++field) {
      const size_t column = columnOf(table, fields, field, places);
      // Without a key a row is known by its number.
      const bool isNumber = !column && !field && table.keys().empty() && fields[0].type->kind == FieldType::WHOLE;
      if (!column && !isNumber) log(LogLevel::Warning, name + " has no column " + std::string(fields[field].name));
      for (size_t i = 0; i < sorted.size(); ++i)
        fromValue(isNumber ? Value(i + 1) : (*sorted[i])[column], row + i * type.item->size + fields[field].place,
                  *fields[field].type);
    }
    row += sorted.size() * type.item->size;
  }
}

}  // namespace

const void* tableRows(const std::string& file, const FieldType& type, std::span<const int> places,
                      std::shared_ptr<void> (*make)()) {
  static engine::Files shippedFiles(engine::dataFolder(), "");
  const bool inClient = isInClient();
  const InUse tables;
  std::shared_ptr<void>& known = tables.known.read[{file, &type}];
  if (known) return known.get();
  const std::string name = "config/" + file;
  std::vector<std::string> parts{name};
  if (name.ends_with('/')) parts = (inClient ? Engine::current().files : shippedFiles).list(name, ".csv");
  std::vector<CsvTable> found;
  for (const std::string& part : parts)
    if (auto table = inClient ? findCSV(part) : shippedTable(shippedFiles, part)) found.push_back(std::move(*table));
  std::shared_ptr<void> rows = make();
  fill(rows.get(), type, places, found, name);
  known = std::move(rows);
  return known.get();
}

const void* ofTables(const void* key, const std::function<std::shared_ptr<void>()>& make) {
  if (const auto* known = valueAt(InUse().known.made, key)) return known->get();
  const std::shared_ptr<void> made = make();  // which reads tables, too
  return InUse().known.made.emplace(key, made).first->second.get();
}
