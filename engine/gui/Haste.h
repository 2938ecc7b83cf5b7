#pragma once

#include <string>
#include <vector>

#include "engine/gui/Gui.h"

namespace engine {

class Finger;

// Whether the player can have looked at what he taps on. A finger that taps on and on also hits what has just come up
// beneath it. That takes nothing yet; then it reacts, but until he has rested there he is hasty.
class Haste {
 public:
  Haste(Engine& engine, const Control& root, const Finger& finger) : engine_(engine), root_(root), finger_(finger) {}

  enum class Tap {
    Ignored,
    Scrolls,  // but presses nothing
    Counts
  };
  Tap judge(Point at);                                                  // a press
  bool isTooNew(Point at);                                              // what has just come up there takes nothing yet
  bool isHasty() const { return tap_.isHasty; }                         // his last tap was
  bool isStillMeant(Point at) const { return look(at) == tap_.meant; }  // what lies there, by his last tap
  void watch();                                                         // once a frame
  void forget() { tap_ = {}; }                                          // that he has tapped
  void showed(bool all);  // the display shows all that there is, or still what was there before

  // For whoever asks a server because of a tap: where that was, and that the server has replied.
  int place() const { return place_.number; }
  void answered(int place);

 private:
  // What the player sees where he taps: a button of a window, and what he reads there.
  struct Sight {
    std::string window, name, says;
    bool operator==(const Sight&) const = default;
  };
  // His last tap, what it was meant for, and what lies there now.
  struct LastTap {
    Point at{-1e6f, -1e6f};
    Sight meant, lies;
    double when = -1, cameUp = -1;  // -1: nothing has come up there since
    bool isHasty = false;
  };
  // Where he taps on and on: another place gets another number. It outlasts the single taps, for the server may answer
  // the first of them after the third.
  struct Place {
    int number = 0;
    Point at{-1e6f, -1e6f};
    Ref<Control> button;
    double answered = -1;  // when he could first see what his taps there have done; -1: they asked nobody
  };

  Sight look(Point at) const;
  bool isDisplayLate() const;                             // it still shows other windows
  bool isNear(Point at) const;                            // his last tap
  bool isBeforeRest(Point at, const Sight& sight) const;  // too soon to order or answer anything
  void goTo(Point at);                                    // his taps' place is there now
  bool isAnswerUnseen() const;                            // to what his taps at that place have asked for
  std::vector<Ref<Control>> windows() const;

  Engine& engine_;
  const Control& root_;
  const Finger& finger_;
  LastTap tap_;
  Place place_;
  std::vector<Ref<Control>> shown_;  // the windows that the display shows; none where there is no display
};

}  // namespace engine
