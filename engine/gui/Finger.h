#pragma once

#include "engine/gui/Gui.h"
#include "engine/gui/Haste.h"

namespace engine {

// The player's first finger: what it presses, holds, scrolls and carries, and what the controls hear of that.
class Finger {
 public:
  Finger(Engine& engine, Control& root) : engine_(engine), root_(root), haste_(engine, root, *this) {}

  void press(Point at);
  void move(Point at);
  void release(Point at);
  void cancel();  // the touch comes to nothing
  void update();  // once a frame: a press becomes a long one by itself

  bool isDown() const { return touch_.down; }
  Control* carried() const { return touch_.carried.get(); }
  Point way() const { return {touch_.last.x - touch_.from.x, touch_.last.y - touch_.from.y}; }  // since the press
  Control* at(Point point) const;  // what a press there would reach
  Haste& haste() { return haste_; }
  static bool isUsable(const Control& control);

 private:
  struct Touch {
    bool down = false, moved = false, longTaken = false;
    bool onlyScrolls = false;                // it presses nothing
    Ref<Control> target, holder, draggable;  // what takes a press, a long press and a drag there
    Ref<Control> follower, carried;          // what the finger scrolls or carries
    Ref<Frame> outside;                      // the modal frame that it missed
    Point from, last, inside;                // the last one as the target sees the first
    double since = 0;
  };
  static Control* hit(Control& control, Point at, unsigned kind);
  Control* reach(Point at, unsigned kind, Frame** modal = nullptr) const;
  static void tell(const Ref<Control>& control, GuiEvent event, Point at);
  bool startScrolling(Point at);
  bool startCarrying(Point at);
  void endPress();
  void drop(Control& carried, Point at);
  void click(const Ref<Control>& target, Point at, bool counts);

  Engine& engine_;
  Control& root_;
  Touch touch_;
  Haste haste_;
  Ref<Control> lastClicked_;
  int lastPart_ = 0;
  double lastClick_ = -1;
};

}  // namespace engine
