#pragma once

#include "launch/ui/Elem.h"

// Return in a field presses the button that belongs to it.
inline void pressOnReturn(engine::Control& field, engine::Control& button) {
  field.on(CHAR_INPUT, {[&button](const GuiArgs& args) {
                          if (args.text == "\n" && button.isShown() && button.isEnabled())
                            button.raise(engine::GuiEvent::MouseUp);
                        },
                        &button});
}
