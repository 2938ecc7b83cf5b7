#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <random>
#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "engine/files/DataFolder.h"
#include "launch/framework/net/MessageFactory.h"
#include "story/Player.h"
#include "story/Story.h"
#include "tests/TestFolder.h"

// A game that is played by chance. What was done is a story that anybody may play again; it is told when that breaks
// something, be it the program.
class PlayedByChance {
 public:
  explicit PlayedByChance(unsigned seed) : random_(seed) {
    played = {"# GAMES_FROM=" + std::to_string(seed)};
    std::signal(SIGABRT, [](int) { tell(); });  // so ends what a sanitizer finds
    std::signal(SIGSEGV, [](int) {
      tell();
      std::signal(SIGSEGV, SIG_DFL);
    });
    std::signal(SIGALRM, [](int) { std::abort(); });
    player_.engine.onFault = [this](const std::string& what) { fault_ = what; };
  }
  ~PlayedByChance() {
    alarm(0);
    if (!std::uncaught_exceptions()) played.clear();  // who catches one may still tell
  }

  static void tell() {
    for (const std::string& line : played) std::fprintf(stderr, "%s\n", line.c_str());
  }

 protected:
  void act(const std::string& line) {
    constexpr int LONGEST_STEP = 60;  // seconds
    played.push_back(line);
    alarm(LONGEST_STEP);
    try {
      story::playLine(player_, line);
    } catch (const story::Failure& failure) {
      const bool isUntold = std::string_view(failure.what()).find("no self.curCanActiva") != std::string_view::npos;
      if (!fault_.empty() || !(isServerNewer_ || isUntold)) throw;  // the latter: of a circle, before he is logged in
      player_.errors.clear();  // the log may tell of what this client does not know
    }
  }
  void expectStrangeThings() { isServerNewer_ = true; }
  // The server says this message, with a number that no table of this client knows.
  void hearStrange(const std::string& message, const engine::Value& fields) {
    expectStrangeThings();
    act("server " + message + " " + writeJson(fields));
  }

  int upTo(int most) { return int(random_() % unsigned(most + 1)); }
  template <class List>
  const auto& oneOf(const List& list) {
    return list[size_t(upTo(int(std::size(list)) - 1))];
  }

  // All whole numbers in what a message says. The first entry stands for its list.
  static std::vector<engine::Value*> numbersIn(engine::Value& fields) {
    if (fields.isWhole()) return {&fields};
    std::vector<engine::Value*> numbers;
    if (!fields.isTable()) return numbers;
    const auto add = [&](engine::Value& inner) {
      for (engine::Value* number : numbersIn(inner)) numbers.push_back(number);
    };
    if (!fields.items().empty()) add(fields.items().front());
    for (auto& [name, value] : fields.names()) add(value);
    return numbers;
  }
  // All lists in it that hold something, in the same way.
  static std::vector<engine::Value*> listsIn(engine::Value& fields) {
    std::vector<engine::Value*> lists;
    if (!fields.isTable()) return lists;
    const auto add = [&](engine::Value& inner) {
      for (engine::Value* list : listsIn(inner)) lists.push_back(list);
    };
    if (!fields.items().empty()) {
      lists.push_back(&fields);
      add(fields.items().front());
    }
    for (auto& [name, value] : fields.names()) add(value);
    return lists;
  }
  // No table knows them, and whoever divides by a number, or counts up to it, meets the worst.
  static constexpr int64_t STRANGE[] = {99999999, -99999999, 0, 2147483647};

  static inline std::vector<std::string> played;
  TestFolder folder_;
  story::Player player_{engine::dataFolder(), folder_.path};
  std::mt19937 random_;

 private:
  std::string fault_;
  bool isServerNewer_ = false;
};

// Plays the same games each time, so that a change is judged by what it changes. GAMES_FROM=SEED begins elsewhere, and
// HUNT=SECONDS plays as long as that.
template <class Game>
void playGames(unsigned count, const Game& game) {
  using std::chrono::steady_clock;
  const char *from = std::getenv("GAMES_FROM"), *hunt = std::getenv("HUNT");
  const unsigned first = from ? unsigned(std::atoi(from)) : 1;
  const auto end = steady_clock::now() + std::chrono::seconds(hunt ? std::atoi(hunt) : 0);
  for (unsigned seed = first; hunt ? steady_clock::now() < end : seed < first + count; ++seed) {
    try {
      game(seed);
    } catch (const std::exception& failure) {
      PlayedByChance::tell();
      FAIL() << failure.what();
    }
  }
}
