// What a host can do who means ill: most of his tables are right alone, and they are wrong together; and what his
// server has once said comes again at any moment. The client may show nonsense, but it goes on.

#include <filesystem>
#include <fstream>
#include <regex>

#include "engine/files/Files.h"
#include "game/logic/ui/WndsMap.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "tests/game/PlayedByChance.h"

namespace {

namespace fs = std::filesystem;
using engine::Value;

constexpr unsigned GAMES = 12;
constexpr int TOUCHES = 12;

class IllHost : PlayedByChance {
 public:
  explicit IllHost(unsigned seed) : PlayedByChance(seed) {
    expectStrangeThings();
    player_.engine.onFault = {};  // one ends what was tapped, and not the game
    player_.hasOwnTables = false;
    std::vector<fs::path> tables;
    const fs::path from = fs::canonical(engine::dataFolder());
    for (const auto& file : fs::recursive_directory_iterator(from / "config"))
      if (file.path().extension() == ".csv" && file.path().filename() != "updates.csv") tables.push_back(file.path());
    std::ranges::sort(tables);  // no two disks list them alike
    for (const fs::path& table : tables)
      if (upTo(2)) jumble(table, folder_.path + "delivered/" + fs::relative(table, from).string());
    player_.engine.files.addSearchPath(folder_.path + "delivered/");
  }

  void play() {
    act("game");
    for (int touch = 0; touch < TOUCHES; ++touch) {
      const auto targets = player_.inReach();
      if (targets.empty() || !player_.isConnected()) return;
      const engine::Point at = oneOf(targets).at;
      act("tap " + std::to_string(int(at.x)) + " " + std::to_string(int(at.y)));
      act("wait 0.7");
      if (player_.isConnected()) sayAgain();
    }
  }

 private:
  void sayAgain() {
    for (const auto& [id, kind] : MessageKinds::all())
      if (kind.name.starts_with("G2C_"))
        if (Value fields = GetMessage(id)->fields(); fields != kind.make(id)->fields())
          said_.emplace_back(kind.name, std::move(fields));
    if (said_.empty()) return;
    const auto& [message, fields] = oneOf(said_);
    hearStrange(message, fields);
  }

  // What stands in a column changes its row, some rows are gone, and some numbers are beyond all bounds.
  void jumble(const fs::path& from, const fs::path& to) {
    std::ifstream file(from);
    std::vector<std::vector<std::string>> rows(1, {""});
    bool isQuoted = false;
    for (char c; file.get(c);) {
      if (c == '"') isQuoted = !isQuoted;
      if (!isQuoted && c == ',')
        rows.back().emplace_back();
      else if (!isQuoted && c == '\n')
        rows.push_back({""});
      else
        rows.back().back() += c;
    }
    constexpr size_t HEADS = 2;
    rows.pop_back();
    for (size_t column = 0; column < rows.at(1).size(); ++column)
      for (size_t row = upTo(2) ? rows.size() : HEADS; row-- > HEADS;) {
        auto& other = rows[HEADS + size_t(upTo(int(row - HEADS)))];
        if (column < std::min(rows[row].size(), other.size())) std::swap(rows[row][column], other[column]);
      }
    fs::create_directories(to.parent_path());
    std::ofstream out(to);
    for (size_t row = 0; row < rows.size(); ++row) {
      if (row >= HEADS && !upTo(9)) continue;
      for (size_t i = 0; i < rows[row].size(); ++i) {
        const std::string& cell = rows[row][i];
        const bool isNumber = !cell.empty() && cell.find_first_not_of("0123456789") == cell.npos;
        out << (i ? "," : "") << (row >= HEADS && isNumber && !upTo(29) ? std::to_string(oneOf(STRANGE)) : cell);
      }
      out << '\n';
    }
  }

  std::vector<std::pair<std::string, Value>> said_;
};

// The host's calendar names days that no week has, and no hours.
class WithoutHours : PlayedByChance {
 public:
  WithoutHours() : PlayedByChance(0) {
    expectStrangeThings();
    player_.hasOwnTables = false;
    const std::string table = "config/Activity/calendar.csv", delivered = folder_.path + "delivered/";
    const std::string usual = player_.engine.files.readShipped(table).value();
    static const std::regex WHEN(R"(,("?[0-6][0-6, ]*"?)?,"""[0-9].*?""",)");
    const std::string strange = std::regex_replace(usual, WHEN, ",99999999,,");
    EXPECT_NE(strange, usual);
    fs::create_directories(fs::path(delivered + table).parent_path());
    engine::writeFile(delivered + table, strange);
    player_.engine.files.addSearchPath(delivered);
  }
  void visit() {
    for (const char* line : {"game", "open AbsoZoneFrame", "wait 2", "back", "open OrdinaryActivityFrame", "wait 1",
                             "press OrdinaryActivityFrame/checkBox2", "wait 1"})
      act(line);
  }
};

TEST(IllHost, NamesNoHourThatComes) { WithoutHours().visit(); }

// The host's tables name a page for each way to a window.
class ToNoPage : PlayedByChance {
 public:
  ToNoPage() : PlayedByChance(0) {
    expectStrangeThings();
    player_.engine.onFault = {};
    act("game");
  }
  void visit() {
    for (const auto& [window, kind] : WndsMap::all()) {
      if (kind.row.table == LOGIN_WNDS) continue;
      for (const int64_t page : STRANGE) {
        played = {"the way to " + window + ", page " + std::to_string(page)};
        player_.engine.call("way", [&] { openPage(window, int(page)); });
        act("wait 0.1");
      }
    }
  }
};

TEST(IllHost, LeadsToPagesThatNoWindowHas) { ToNoPage().visit(); }

TEST(IllHost, EndsNothing) {
  playGames(GAMES, [](unsigned seed) { IllHost(seed).play(); });
}

}  // namespace
