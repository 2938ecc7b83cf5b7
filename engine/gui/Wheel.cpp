#include "engine/gui/Wheel.h"

#include "engine/gui/Controls.h"

namespace engine {

void turnWheel(Gui& gui, Point at, float notches) {
  constexpr float NOTCH = 120, LINE = 40;
  for (Control* control = gui.at(at); control; control = control->parent()) {
    if (auto* scroll = dynamic_cast<Scroll*>(control); scroll && scroll->longest() > 0)
      return scroll->setOffset(scroll->offset() + notches * NOTCH, true);
    if (auto* text = dynamic_cast<RichDisplayer*>(control); text && text->textSize().h > text->h()) {
      gui.press(at);  // it knows the finger alone
      gui.move({at.x, at.y - notches * LINE});
      return gui.release({at.x, at.y - notches * LINE});
    }
  }
}

}  // namespace engine
