// Whoever reads a table leaves out what nobody knows. So a slip of the pen in one would take a reward away without a
// word.

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <sstream>

#include "engine/core/Format.h"
#include "engine/files/DataFolder.h"
#include "engine/files/Files.h"
#include "launch/framework/csv.h"
#include "realm/fight/Muster.h"
#include "realm/item/Bag.h"
#include "realm/pet/Company.h"

namespace {

namespace fs = std::filesystem;

struct TableFile {
  std::string name;  // below config/
  std::vector<std::string> columns, keys;
  CsvTable table;  // with all of its rows, also those that a later one replaces
};

std::vector<TableFile> allTables() {
  const fs::path config = engine::dataFolder() + "config";
  std::vector<TableFile> all;
  for (const auto& entry : fs::recursive_directory_iterator(config)) {
    if (entry.path().extension() != ".csv") continue;
    TableFile file{.name = fs::relative(entry, config).string()};
    std::ifstream in(entry.path());
    std::string remark, header;
    std::getline(in, remark);
    std::getline(in, header);
    static const std::regex COLUMN("([^,]+)_(k?)([a-z]+[0-9]?)(,|$)");
    for (std::sregex_iterator column(header.begin(), header.end(), COLUMN), end; column != end; ++column) {
      file.columns.push_back((*column)[1]);
      if ((*column)[2].length()) file.keys.push_back((*column)[1]);
    }
    std::stringstream rows;
    rows << remark << "\n" << std::regex_replace(header, COLUMN, "$1_$3$4") << "\n" << in.rdbuf();
    file.table = parseCsv(rows.str(), 2, true, true);
    all.push_back(std::move(file));
  }
  return all;
}

using Numbers = std::vector<int64_t>;

void takeAll(const engine::Value& value, Numbers& found) {
  if (value.isNumber() && value.whole()) found.push_back(value.whole());
  for (const engine::Value& part : value.items()) takeAll(part, found);
}

// Of what is given or paid: {60001, 3}, {"item", 60001, 3}, {"rmb", 50}.
void takeThings(const engine::Value& value, Numbers& found) {
  const std::string& kind = value[0].text();
  const engine::Value& thing = value[size_t(kind == "item" || kind == "pet")];
  if (thing.isNumber()) found.push_back(thing.whole());
  for (const engine::Value& part : value.items()) takeThings(part, found);
}

bool isKnown(int64_t entry) {
  return realm::itemTemplates().contains(int(entry)) || realm::battleTables().kinds.contains(int(entry));
}

// Where nearly all numbers of a column are items, pets or monsters, all have to be.
TEST(Tables, NameWhatIsThere) {
  size_t guarded = 0;
  for (const TableFile& file : allTables())
    for (const std::string& column : file.columns)
      for (const auto take : {&takeAll, &takeThings}) {
        Numbers numbers, unknown;
        for (const CsvRow& row : file.table.rows()) take(row[column], numbers);
        std::ranges::copy_if(numbers, std::back_inserter(unknown), std::not_fn(&isKnown));
        if (numbers.size() < 3 || unknown.size() * 5 > numbers.size()) continue;
        guarded += numbers.size();
        EXPECT_EQ(testing::PrintToString(unknown), "{}") << file.name << " " << column;
        break;
      }
  EXPECT_GT(guarded, 5000u);
}

// Of two rows with one key only the later would ever be seen.
TEST(Tables, HaveEachKeyOnce) {
  const std::set<std::string> inManyFiles{"Item/items", "Guide/functions", "Map/maps"};
  std::map<std::string, std::string> seen;
  for (const TableFile& file : allTables()) {
    const std::string folder = fs::path(file.name).parent_path().string();
    for (const CsvRow& row : file.table.rows()) {
      std::string key = inManyFiles.contains(folder) ? folder : file.name;
      for (const std::string& column : file.keys) key += engine::format(" %s", row[column]);
      if (!file.keys.empty())
        EXPECT_TRUE(seen.emplace(key, file.name).second) << key << " in " << file.name << " and " << seen[key];
    }
  }
}

// A text with a comma wants quotes: without them all that follows in its row ends up in wrong columns.
TEST(Tables, HaveNumbersWhereNumbersBelong) {
  static const std::regex NUMBERS("_(k?)(n1?|b)(?=,|$)");
  size_t checked = 0;
  for (const auto& entry : fs::recursive_directory_iterator(engine::dataFolder())) {
    if (entry.path().extension() != ".csv") continue;
    std::ifstream in(entry.path());
    std::string remark, header;
    std::getline(in, remark);
    std::getline(in, header);
    std::stringstream asTexts;
    asTexts << remark << "\n" << std::regex_replace(header, NUMBERS, "_$1s") << "\n" << in.rdbuf();
    const CsvTable table = parseCsv(asTexts.str(), 2, true, false);
    for (std::sregex_iterator column(header.begin(), header.end(), NUMBERS), end; column != end; ++column) {
      const std::string before = column->prefix().str(), name = before.substr(before.rfind(',') + 1);
      for (const CsvRow& row : table.rows()) {
        const std::string& cell = row[name].text();
        EXPECT_TRUE(cell.empty() || engine::readNumber(cell)) << entry.path() << ": the " << name << " " << cell;
        ++checked;
      }
    }
  }
  EXPECT_GT(checked, 10'000u);
}

// The player would read another text than the realm means.
TEST(Tables, GiveEachResultItsOwnNumber) {
  std::map<int64_t, std::string> seen;
  for (const auto& entry : fs::directory_iterator(engine::dataFolder() + "results")) {
    const CsvTable table = parseCsv(engine::readFile(entry.path()).value(), 2, true, true);
    for (const CsvRow& row : table.rows()) {
      const auto [first, isNew] = seen.emplace(row["code"].whole(), row["Id"].text());
      EXPECT_TRUE(isNew) << first->second << " and " << row["Id"].text() << " are both " << first->first;
    }
  }
  EXPECT_GT(seen.size(), 100u);
}

}  // namespace
