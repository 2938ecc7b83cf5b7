#pragma once

// A player who has never been here. He does what the screen suggests: follows red dots, claims what waits, fights where
// the campaign has come to, takes advice after a defeat, and goes where his goals send him. What leads nowhere he
// remembers.

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/files/DataFolder.h"
#include "story/Player.h"
#include "tests/TestFolder.h"

// As MonthsTest.cpp leaves one after each evening.
struct SavedRealm {
  std::string file;
};

class Newcomer {
 public:
  explicit Newcomer(const std::string& name, int64_t begins = story::Player::START);
  explicit Newcomer(const SavedRealm& saved);  // plays on the day after

  void followRedDots();
  void fight(int most);                 // until he is tired
  void followGoals();                   // those of the first week
  void followDailyGoals();              // those that come after it
  void followQuests();                  // those of the people on the map
  void takeMine();                      // from its guards, if he can
  void useUp(const std::string& item);  // all of it that lies in his bag
  void openChests();                    // of choice, for stamina potions
  void invest();                        // in his pets and their gear
  void judgeGoals();                    // on the last evening of that week: he can have reached them all
  void judgeQuests();                   // and done whatever he was asked for some days ago
  void judgeDots();                     // after he has followed them all: a new start shows none of them again
  void judgeCounts();                   // each evening: what he has done in full has given him something
  void sleep();                         // until the next day
  int minutesPlayed() const;
  int today() const;  // 1: the first

  std::string stuck;        // when, where and why, a line for each place
  int won = 0, lost = 0;    // battles
  int lostInARow = 0;       // at most
  bool usesAuto = true;     // once the button is there
  bool plansAhead = false;  // what he has goes to the best kinds of pets

  TestFolder folder;
  story::Player player{engine::dataFolder(), folder.path};

  using Target = story::Player::Target;
  enum class Outcome { WON, LOST, TIRED };

  // What he sees and touches. Controls are named by the end of their names.
  std::vector<Target> inReach(const std::string& name) const;
  std::optional<Target> find(const std::string& name) const;  // the first
  std::optional<Target> button(const std::string& words) const;
  static bool bearsRedDot(const engine::Control& control);
  bool isTold(const std::string& tip) const { return tips_.contains(tip); }  // by the last touch
  bool press(const std::string& name);                                       // false: there is none
  void press(const Target& target);
  void look();  // what the touch has brought
  void scroll();
  void home();
  void pause(double seconds);  // he does something else

  void act();                                                // what he is used to do in this window: Habit.h
  Outcome watch();                                           // a battle, to its end
  void sweepMany();                                          // stages that he has won
  std::optional<Target> findInBag(const std::string& item);  // the button that uses it
  bool getMore();                                            // of what the window says he lacks
  bool buyWhatIsNamed();                                     // in "How to get"
  void choose(float part);                                   // of all that he could have; 1: all

  void complain(const std::string& what);
  void note(const std::string& what) const;

 private:
  std::optional<Target> glowing() const;
  std::optional<Target> chest() const;  // that waits for him
  std::optional<Target> redDot(const std::set<std::string>& seen) const;
  std::optional<Target> redDotBehind(const std::set<std::string>& seen);
  void tapAt(const char* frame);  // in its middle
  void claim(int pages = 0);      // all that waits in the window, and so far below

  void followGuide();
  void takeWhatWaits(int pages);
  void openGoals(bool ofTheDay, const char* kind);
  bool followNext(std::set<std::string>& followed);
  static std::string titleOf(const Target& goal);

  void talk(const std::string& quest);
  void reinforce();
  void train();
  bool openCard(size_t number);

  // His battles.
  bool openStage(size_t back);
  Outcome fightAt(size_t back);
  bool sweep();
  void answer();
  void turnAutoOn();
  void takeAdvice();

  std::string now() const;

  std::set<std::string> tips_, advised_;
  std::map<std::string, int> asked_;  // on which day he heard of a quest
  std::string path_;                  // what he has pressed since he left the map
  std::string question_;              // that he was asked last
  int64_t begun_ = 0;                 // when he first came
  int losing_ = 0;                    // battles in a row
  int defeats_ = 0;                   // of the day, in the campaign
  int level_ = 0;                     // at which he fought last
  double paused_ = 0;                 // seconds
};
