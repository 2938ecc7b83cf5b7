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
  void cancel();    // the touch comes to nothing
  void update();    // once a frame: a press becomes a long one by itself
  void postpone();  // what has just come up beneath it is still to be seen

  bool isDown() const { return touch_.down; }
  Control* carried() const { return touch_.carried.get(); }
  Point way() const { return {touch_.last.x - touch_.from.x, touch_.last.y - touch_.from.y}; }  // since the press
  Control* at(Point point) const;  // what a press there would reach
  bool isTooNew(Point at);
  static bool isUsable(const Control& control);

 private:
  struct Touch {
    bool down = false, moved = false, longTaken = false;
    Ref<Control> target, holder, draggable;  // what takes a press, a long press and a drag there
    Ref<Control> follower, carried;          // what the finger scrolls or carries
    Ref<Frame> outside;                      // the modal frame that it missed
    Point from, last, inside;                // the last one as the target sees the first
    double since = 0;
  };
  // Where the player has tapped, and since when something else lies there.
  struct Tap {
    Point at{-1e6f, -1e6f};
    std::string meant, title, said;  // the name of what he tapped, its own words, and all that belongs to it
    Ref<Control> under;
    std::string says;
    double since = -1, saysSince = -1;
    std::string question;  // that he has answered so
    double when = -1;
    double rhythm = 0;          // in which he taps on there, though nothing happens
    bool laySomething = false;  // it may have been taken down since
    Ref<Frame> box;             // a dialog in which he has tapped, if inBox
    bool inBox = false;
    bool isBoxGone() const { return inBox && !(box && box->isVisible()); }
  };

  static Control* hit(Control& control, Point at, unsigned kind);
  Control* reach(Point at, unsigned kind, Frame** modal = nullptr) const;
  static void tell(const Ref<Control>& control, GuiEvent event, Point at);
  void watchTap();
  bool isNextRow(const Control* target) const;
  bool startScrolling(Point at);
  bool startCarrying(Point at);
  void endPress();
  void drop(Control& carried, Point at);
  void click(const Ref<Control>& target, Point at, bool counts);

  Engine& engine_;
  Control& root_;
  Touch touch_;
  Tap tap_;
  Ref<Control> lastClicked_;
  int lastPart_ = 0;
  double lastClick_ = -1;
};

}  // namespace engine
