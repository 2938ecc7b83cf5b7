#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/gui/Control.h"

namespace engine {

enum class Motion { Linear, Inertional, Slowed, Jump };  // a jump leaps past its end and falls back to it

// Something that happens to a control over time. When it ends it raises its end step, from which it may be run again or
// replaced; stop() ends it without that step, finish() with it and at the end state.
class Animation : public Object {
 public:
  Handler<> onEnd;
  float seconds = 0;

  virtual void begin(Control&) {}             // reads where it starts from
  virtual void show(Control&, float part) {}  // part: 0 to 1

  // Advances it; gives the time left over when it has ended.
  virtual std::optional<float> advance(Control& control, float by);
  virtual void toEnd(Control& control);

 private:
  float time_ = 0;
};

Own<Animation> moveTo(std::optional<Point> from, Point to, float seconds,
                      Motion motion = Motion::Inertional);  // of the control's offset()
Own<Animation> moveAlong(std::function<Point(float part)> curve, float seconds);
Own<Animation> fadeTo(float alpha, float seconds);
Own<Animation> turnBy(float degrees, float seconds);
Own<Animation> scaleTo(float scale, float seconds);
Own<Animation> sizeTo(Size size, float seconds);
Own<Animation> waitFor(float seconds);
Own<Animation> sequence(std::vector<Own<Animation>> steps);

}  // namespace engine
