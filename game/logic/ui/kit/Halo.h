#pragma once

#include "game/logic/ui/kit/Actions.h"

// Light that turns slowly behind what shall be seen first.
class Halo : public Control {
 public:
  explicit Halo(std::string name) : Control(std::move(name)) {
    addDraw(Draw::Kind::WidgetImage);
    setImage("guangquan");
    setTouches(TOUCH_NONE);
    spin_->run();
  }

 private:
  static constexpr int TURN_MS = 35000;
  Own<SpinAction> spin_ = make<SpinAction>(*this, TURN_MS);
};
