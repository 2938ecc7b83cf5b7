#pragma once

#include "engine/gui/Gui.h"

namespace engine {

// The player's first finger: what it presses, holds, scrolls and carries, and what the controls hear of that.
class Finger {
 public:
  Finger(Engine& engine, Control& root) : engine_(engine), root_(root) {}

  void press(Point at);
  void move(Point at);
  void release(Point at);
  void cancel();          // the touch comes to nothing
  void update();          // once a frame: a press becomes a long one by itself
  void showed(bool all);  // the display: what there is, or still what there was before

  bool isDown() const { return touch_.down; }
  Control* carried() const { return touch_.carried.get(); }
  Point way() const { return {touch_.last.x - touch_.from.x, touch_.last.y - touch_.from.y}; }  // since the press
  Control* at(Point point) const;  // what a press there would reach
  bool isTooNew(Point at);
  bool isHasty() const { return tap_.isHasty; }
  int place() const { return place_.number; }
  void answered(int place);
  static bool isUsable(const Control& control);

 private:
  struct Touch {
    bool down = false, moved = false, longTaken = false;
    bool isUnseen = false;                   // it presses nothing, but it may scroll
    Ref<Control> target, holder, draggable;  // what takes a press, a long press and a drag there
    Ref<Control> follower, carried;          // what the finger scrolls or carries
    Ref<Frame> outside;                      // the modal frame that it missed
    Point from, last, inside;                // the last one as the target sees the first
    double since = 0;
  };
  // What the player sees where he taps: a button of a window, and what he reads there.
  struct Sight {
    std::string window, name, says;
    bool operator==(const Sight&) const = default;
  };
  // His last tap, what it was meant for, and what lies there now.
  struct Tap {
    Point at{-1e6f, -1e6f};
    Sight meant, lies;
    double when = -1, cameUp = -1;  // -1: nothing has come up there since
    bool isHasty = false;
  };

  // Where he taps on: another place gets another number.
  struct Place {
    int number = 0;
    Point at{-1e6f, -1e6f};
    Ref<Control> button;
    double answered = -1;  // when he could first see what his taps there have done; -1: they asked nobody
  };

  static Control* hit(Control& control, Point at, unsigned kind);
  Control* reach(Point at, unsigned kind, Frame** modal = nullptr) const;
  static void tell(const Ref<Control>& control, GuiEvent event, Point at);
  Sight look(Point at) const;
  bool isNear(Point at) const;                         // his last tap
  bool isTooSoon(Point at, const Sight& sight) const;  // to order or answer anything
  bool isUnseen(Point at);                             // what his last tap there has done
  void watch();
  std::vector<Ref<Control>> windows() const;
  bool startScrolling(Point at);
  bool startCarrying(Point at);
  void endPress();
  void drop(Control& carried, Point at);
  void click(const Ref<Control>& target, Point at, bool counts);

  Engine& engine_;
  Control& root_;
  Touch touch_;
  Tap tap_;
  Place place_;
  std::vector<Ref<Control>> shown_;  // the windows that the display shows, if there is one
  Ref<Control> lastClicked_;
  int lastPart_ = 0;
  double lastClick_ = -1;
};

}  // namespace engine
