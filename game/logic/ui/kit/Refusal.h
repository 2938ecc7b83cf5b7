/*
 * Covers a disabled control with a clear one that takes the press in its place. setRefusal()
 * switches the control and finds or adds its cover, a sibling whose name ends in "_refusal", so
 * repeated calls reuse one cover.
 */
#pragma once

#include "engine/gui/Controls.h"
#include "game/logic/ui/kit/WhyNot.h"

using namespace engine;

// A disabled control lets touches through; this clear area over it tells why. If its own handler can, use setGrey.
class Refusal final : public Control {
 public:
  Refusal(std::string name, Control& control) : Control(std::move(name)), control_(&control) {}
  void show(bool refused, Handler<> tell) {
    tell_ = std::move(tell);
    // Place and size are copied now; if the control moves later, setRefusal() has to run again.
    setPos(control_->x(), control_->y());
    setSize(control_->w(), control_->h());
    setVisible(refused);
  }

 protected:
  // A control that is hidden or gone must not leave a cover that still takes touches.
  unsigned ownTouches() const override { return control_ && control_->isVisible() ? TOUCH_PRESS : TOUCH_NONE; }
  void clicked() override { tell_(); }

 private:
  Ref<Control> control_;
  Handler<> tell_;
};

inline void setRefusal(Control& control, bool refused, Handler<> tell) {
  control.setEnabled(!refused);
  const std::string name = control.name() + "_refusal";
  Control& parent = *control.parent();
  Control* cover = parent.child(name);
  if (!cover) cover = &parent.add<Refusal>(name, control);
  static_cast<Refusal*>(cover)->show(refused, std::move(tell));
}
inline void setRefusal(Control& control, const WhyNot& why) {
  setRefusal(control, why, {[why] { why.tell(); }});
}
