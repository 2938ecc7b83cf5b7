#pragma once

#include <cmath>

#include "engine/gui/Controls.h"

using namespace engine;

// Light that turns slowly behind what shall be seen first.
class Halo : public Control {
 public:
  explicit Halo(std::string name) : Control(std::move(name)) {
    addDraw(Draw::Kind::WidgetImage);
    setImage("guangquan");
    setTouches(TOUCH_NONE);
    animate(true);
  }

 private:
  void update(float seconds) override {
    constexpr float TURN = 35;  // seconds
    if (isShown()) setRotation(std::fmod(rotation() + 360 * seconds / TURN, 360.f));
  }
};
