#include "rules/Tables.h"

#include <mutex>

#include "engine/core/Log.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "launch/framework/class.h"
#include "launch/framework/csv.h"

namespace {

// What has been read, by its name and the struct of its rows.
using ReadTables = std::map<std::pair<std::string, const FieldType*>, std::shared_ptr<void>>;
struct ClientTables : Singleton<ClientTables> {
  ReadTables read;
};

std::optional<CsvTable> shippedTable(engine::Files& files, const std::string& name) {
  const auto text = files.readShipped(name);
  if (!text) log(LogLevel::Error, name + " does not ship with the client");
  return text ? std::optional(parseCsv(*text, 2, true, true)) : std::nullopt;
}

void fill(void* rows, const FieldType& type, const std::vector<CsvTable>& tables, const std::string& name) {
  size_t count = 0;
  for (const CsvTable& table : tables) count += table.rows().size();
  char* row = static_cast<char*>(type.refill(rows, count));
  for (const CsvTable& table : tables) {
    for (const FieldPlace& field : type.item->fields()) {
      const size_t column = table.position(field.name);
      if (!column) log(LogLevel::Error, name + " has no column " + std::string(field.name));
      for (size_t i = 0; i < table.rows().size(); ++i)
        fromValue(table.rows()[i][column], row + i * type.item->size + field.place, *field.type);
    }
    row += table.rows().size() * type.item->size;
  }
}

}  // namespace

const void* tableRows(const std::string& file, const FieldType& type, std::shared_ptr<void> (*make)()) {
  static std::mutex oneRealm;
  static ReadTables shipped;
  static engine::Files shippedFiles(engine::dataFolder(), "");
  const bool inClient = engine::Loop::current() && Engine::current().client;
  std::unique_lock lock(oneRealm, std::defer_lock);
  if (!inClient) lock.lock();

  std::shared_ptr<void>& known = (inClient ? ClientTables::getInstance().read : shipped)[{file, &type}];
  if (known) return known.get();
  const std::string name = "config/" + file;
  std::vector<std::string> parts{name};
  if (name.ends_with('/')) parts = (inClient ? Engine::current().files : shippedFiles).list(name, ".csv");
  std::vector<CsvTable> tables;
  for (const std::string& part : parts)
    if (auto table = inClient ? findCSV(part) : shippedTable(shippedFiles, part)) tables.push_back(std::move(*table));
  std::shared_ptr<void> rows = make();
  fill(rows.get(), type, tables, name);
  known = std::move(rows);
  return known.get();
}
