/*
 * Hands a turn of the wheel to the innermost control with something to scroll: a Scroll glides,
 * while a RichDisplayer is dragged by a feigned finger.
 */
#include "engine/gui/Wheel.h"

#include <algorithm>
#include <cmath>

#include "engine/Engine.h"
#include "engine/gui/Controls.h"

namespace engine {

void Wheel::turn(Gui& gui, Point at, float notches) {
  constexpr float NOTCH = 120, LINE = 40, LONGER_THAN_A_TAP = 10;
  constexpr double ONE_TURN = 0.3;
  for (Control* control = gui.at(at); control; control = control->parent()) {
    auto* scroll = dynamic_cast<Scroll*>(control);
    auto* text = dynamic_cast<RichDisplayer*>(control);
    if (scroll ? scroll->longest() == 0 : !text || text->textSize().h <= text->h()) continue;
    const double now = Engine::current().clock.seconds();
    // Quick notches add to the glide's target and not to where it has got to; a pause or another
    // control starts afresh.
    if (turned_ != control || now - when_ > ONE_TURN) to_ = scroll ? scroll->offset() : 0;
    turned_ = control;
    when_ = now;
    if (scroll) {
      to_ = std::clamp(to_ + notches * NOTCH, 0.f, scroll->longest());
      return scroll->setOffset(to_, true);
    }
    to_ += notches * LINE;
    // Small turns are saved up: at 0.1 notch each gives 4, and the third drags by 12.
    if (std::abs(to_) < LONGER_THAN_A_TAP) return;
    const Point end{at.x, at.y - std::exchange(to_, 0.f)};
    gui.press(at);  // it knows the finger alone
    gui.move(end);
    return gui.release(end);
  }
}

}  // namespace engine
