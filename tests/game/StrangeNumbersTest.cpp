#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>

#include "game/logic/ui/WndsMap.h"
#include "tests/game/PlayedByChance.h"

namespace {

using engine::Value;

constexpr unsigned GAMES = 100;
const std::string STORIES = engine::dataFolder() + "../tests/stories/";

using Lines = std::vector<std::string>;

Lines linesOf(const std::filesystem::path& story) {
  Lines lines;
  std::ifstream file(story);
  for (std::string line; std::getline(file, line);) lines.push_back(line);
  return lines;
}

// A server that is newer than this client: each number that it has sent may come again as one that no table knows.
class NewerServer : PlayedByChance {
 public:
  explicit NewerServer(unsigned seed) : PlayedByChance(seed) {
    for (const auto& [name, wndClass] : WndsMap::all())
      if (wndClass.row.table != LOGIN_WNDS && !story::hasOpening(name, STORIES)) windows_.push_back(name);
    for (const auto& file : std::filesystem::recursive_directory_iterator(STORIES))
      if (file.path().extension() == ".story") stories_.push_back(file.path());
    std::ranges::sort(stories_);  // no two disks list them alike
  }

  // Opens a window, or plays a story to some line in it.
  void visit() {
    Lines way{"game", "open " + oneOf(windows_)};
    if (upTo(1)) {
      way = linesOf(oneOf(stories_));
      way.resize(size_t(1 + upTo(int(way.size()) - 1)));
    }
    std::map<std::string, Value> before;
    try {
      for (size_t i = 0; i < way.size(); ++i) {
        if (i + 1 == way.size() && hears()) before = heard();
        act(way[i]);
      }
    } catch (const story::Failure&) {
      return;  // a story has a test of its own
    }
    if (!hears()) return;
    const size_t there = played.size();
    for (const auto& [message, fields] : heard()) {
      Value strange = fields;
      std::vector<Value*> numbers = numbersIn(strange);
      if (numbers.empty()) continue;
      if (before[message] == fields) numbers = {oneOf(numbers)};  // what came earlier may matter here, too
      const auto say = [&](const Value& said) {
        played.resize(there);
        if (hears()) hearStrange(message, said);
      };
      for (Value* number : numbers) {
        const Value usual = *number;
        for (int time = 0; time < 2; ++time) {  // they take turns
          *number = STRANGE[next_++ % std::size(STRANGE)];
          say(strange);
        }
        *number = usual;
      }
      // Another server may have nothing to put into a list.
      const size_t lists = listsIn(strange).size();
      for (size_t i = 0; i < lists; ++i) {
        Value terse = fields;
        listsIn(terse)[i]->items().clear();
        say(terse);
      }
      say(fields);
    }
  }

 private:
  bool hears() const { return player_.actor().isConnected(); }  // whoever the story has come to

  // What the server has said last, by the kind of message.
  static std::map<std::string, Value> heard() {
    std::map<std::string, Value> all;
    for (const auto& [id, kind] : MessageKinds::all())
      if (kind.name.starts_with("G2C_"))
        if (Value fields = GetMessage(id)->fields(); fields != kind.make(id)->fields()) all[kind.name] = fields;
    return all;
  }

  std::vector<std::string> windows_;
  std::vector<std::filesystem::path> stories_;
  size_t next_ = 0;  // of the strange numbers
};

TEST(StrangeNumbers, EndNothing) {
  playGames(GAMES, [](unsigned seed) { NewerServer(seed).visit(); });
}

}  // namespace
