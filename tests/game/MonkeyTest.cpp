#include <gtest/gtest.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <random>

#include "engine/core/Format.h"
#include "engine/files/DataFolder.h"
#include "engine/gui/Gui.h"
#include "game/logic/ui/WngMrg.h"
#include "launch/framework/net/MessageFactory.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

namespace {

using engine::format, engine::Point;

constexpr auto SEED = "MONKEY_SEED";
constexpr int STEPS = 150, LONGEST_STEP = 60;  // the second in seconds
constexpr std::chrono::seconds PLAYTIME{8};
constexpr const char* TEXTS[] = {
    "Robin", "7", "99999999999999999999", "#redRed#rf", "//1;3;x//", "%s%n", "\u0e44\u0e17\u0e22 \u65c5\u9014", "<a"};

// What the monkey at play has done, as a story that anybody may play again.
std::vector<std::string> played;

void tellWhatWasPlayed() {
  for (const std::string& line : played) std::fprintf(stderr, "%s\n", line.c_str());
}

// Plays without sense.
class Monkey {
 public:
  explicit Monkey(unsigned seed) : random_(seed) {
    for (const auto& [name, wndClass] : WndsMap::all())
      if (wndClass.row.table != LOGIN_WNDS && !name.starts_with("Test")) windows_.push_back(name);
    for (const auto& [id, kind] : MessageKinds::all())
      if (kind.name.starts_with("G2C_")) messages_.push_back(kind.name);
    played = {format("# %s=%d", SEED, int(seed))};
    for (const char* line : {"hero level 70", "hero gold 50000", "game"}) act(line);
  }

  void step() { act(think()); }

 private:
  void act(const std::string& line) {
    played.push_back(line);
    alarm(LONGEST_STEP);
    story::playLine(player_, line);
  }

  int upTo(int most) { return int(random_() % unsigned(most + 1)); }
  template <class List>
  const auto& oneOf(const List& list) {
    return list[size_t(upTo(int(std::size(list)) - 1))];
  }

  std::string think() {
    const int mood = upTo(99);
    const Point at = aim();
    if (mood < 4) return "open " + oneOf(windows_);
    if (mood < 8 && player_.isConnected()) return repeated(oneOf(messages_));
    if (mood < 9 && player_.isConnected()) return "server gone";
    if (mood < 10) return format("time %d", upTo(100'000));
    if (mood < 11) return "game";  // from the start
    if (mood < 12) return "back";
    if (mood < 15) return format("write \"%s\"", oneOf(TEXTS));
    if (mood < 25) return format("swipe %d %d %d %d", at.x, at.y, upTo(640), upTo(960));
    if (mood < 35) return format("wait %d", upTo(5));
    return format("tap %d %d", at.x, at.y);
  }

  // What the server has said last of that kind.
  static std::string repeated(const std::string& message) {
    return "server " + message + " " + writeJson(MessageFactory::getInstance().getMessage(message)->fields());
  }

  // Mostly at something that takes a touch.
  Point aim() {
    const auto targets = upTo(9) ? player_.inReach() : std::vector<story::Player::Target>();
    return targets.empty() ? Point{float(upTo(639)), float(upTo(959))} : oneOf(targets).at;
  }

  TestFolder folder_;
  story::Player player_{engine::dataFolder(), folder_.path};
  std::mt19937 random_;
  std::vector<std::string> windows_, messages_;
};

// MONKEY_SEED=... plays one game again.
TEST(Monkey, BreaksNothing) {
  std::signal(SIGABRT, [](int) { tellWhatWasPlayed(); });  // so ends what a sanitizer finds
  std::signal(SIGSEGV, [](int) {
    tellWhatWasPlayed();
    std::signal(SIGSEGV, SIG_DFL);
  });
  std::signal(SIGALRM, [](int) { std::abort(); });
  const char* given = std::getenv(SEED);
  unsigned seed = given ? unsigned(std::atoi(given)) : std::random_device()() % 1'000'000;
  const auto end = std::chrono::steady_clock::now() + PLAYTIME;
  std::string fault;
  do {
    try {
      Monkey monkey(seed++);
      for (int i = 0; i < STEPS; ++i) monkey.step();
    } catch (const std::exception& failure) {
      fault = failure.what();
    }
  } while (fault.empty() && !given && std::chrono::steady_clock::now() < end);
  alarm(0);
  if (!fault.empty()) tellWhatWasPlayed();
  EXPECT_EQ(fault, "");
  played.clear();
}

}  // namespace
