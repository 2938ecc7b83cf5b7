// A player who touches whatever there is, to find what nobody has thought of: roam TOUCHES SEED. The same seed roams
// the same way.

#include <random>

#include "engine/core/Format.h"
#include "engine/device/Device.h"
#include "engine/gui/Gui.h"
#include "story/Word.h"

namespace {

using namespace engine;
using story::Line;
using story::Player;

// All choices are drawn from the one generator, so the order of the draws is part of what a seed
// means: a draw added or moved changes every touch after it.
class Roamer {
 public:
  Roamer(Player& player, uint32_t seed) : player_(player), dice_(seed) {}

  void touchSomething() {
    const auto goals = player_.inReach();
    // With nothing in reach, a random place is touched instead. This also keeps dice() from
    // dividing by zero.
    const Player::Target goal = goals.empty() ? Player::Target{"nothing", nullptr, place()} : goals[dice(goals.size())];
    // Of 100 throws, 0 to 3 go back, 4 to 9 swipe, 10 to 13 type, and the other 86 tap.
    const unsigned how = dice(100);
    // Noted before the touch, so that the path in a failure includes the touch that caused it.
    path_.push_back(goal.name);
    if (how < 4)
      player_.ask(player_.engine.device.onBack);
    else if (how < 10)
      player_.swipe(goal.at, place());
    else if (how < 14)
      player_.engine.gui.type("#12 long words, and a <br> with %s");
    else
      player_.tap(goal.at);
    if (how > 90) player_.tap(goal.at);  // twice
    player_.wait(dice(4) ? 0.1 : 1.5);
  }

  void check() const {
    if (player_.errors.empty()) return;
    std::string way;
    // Tells the last eight touches: after 20 it starts at index 12. The comparison keeps the
    // unsigned subtraction from wrapping when there are fewer.
    for (size_t i = path_.size() > 8 ? path_.size() - 8 : 0; i < path_.size(); ++i) way += "\n      " + path_[i];
    throw story::Failure(format("after %d touches: ", path_.size()) + player_.errors.front() + way);
  }

 private:
  unsigned dice(size_t sides) { return unsigned(dice_() % sides); }
  Point place() { return {float(dice(640)), float(dice(960))}; }
  Player& player_;
  std::mt19937 dice_;
  std::vector<std::string> path_;
};

const story::Word ROAM("roam", [](Player& p, Line& l) {
  p.roams = true;
  const int touches = l.whole();
  Roamer roamer(p, uint32_t(l.number()));
  for (int i = 0; i < touches && !p.engine.isLeaving(); ++i) {
    roamer.touchSomething();
    roamer.check();
  }
});

}  // namespace
