#pragma once

// Presses everything that can be pressed, once, and tells what leads nowhere. Rows of a list are alike: some of them
// are enough.

#include <map>
#include <set>
#include <string>
#include <vector>

#include "story/Player.h"

class Explorer {
 public:
  explicit Explorer(story::Player& player) : player_(player) {}
  void beginAt(int level, int vip, int stage);  // with the sample hero's pets and belongings
  void beginWithEverything() { beginAt(100, 12, 1096); }
  void explore(int most = 6000);  // presses; from the map, until nothing new is left
  void tryEach();                 // button of the window in front, each in a copy of the game

  bool buysDiamonds = true;       // whoever does not stays poor
  bool looksTwice = false;        // whether each window says what is still true: see Anew.h
  std::string deadEnds;           // a line for each
  std::set<std::string> windows;  // that have come up

 private:
  using Target = story::Player::Target;
  const Target* choose(const std::vector<Target>& targets);
  void press(const Target& target);
  bool goBack();    // false: the map lies free
  bool returnTo();  // to what was seen and passed by; false: to nothing
  void look(const std::string& pressed, bool wasReady);
  std::string told() const;
  bool hasChanged();
  void noteWindows();
  void finishBattle();
  std::string kindOf(const Target& target) const;

  story::Player& player_;
  std::map<std::string, int> pressed_;  // by kind, as all else
  struct Place {
    std::string window;
    std::vector<std::string> inside;  // what he has pressed there last: a tab, perhaps
  };
  std::map<std::string, Place> seen_;                    // where he has seen what
  std::vector<std::string> inside_;                      // pressed since this window came up
  engine::Value account_;                                // as the realm had it at the last look
  std::set<std::string> changes_;                        // of it, by window
  std::set<std::string> faulty_;                         // rows and windows that he has told of
  std::set<std::string> watched_;                        // windows where he has waited for what comes later
  int stays_ = 0;                                        // so often has the key back led nowhere
  std::map<std::string, std::vector<std::string>> way_;  // from the map to a window
};
