#pragma once

#include "engine/device/Device.h"
#include "engine/gui/Gui.h"
#include "launch/ui/Elem.h"

// On a PC, what is typed next goes there. On a phone the keyboard would come up.
inline void writeIn(engine::Control& field) {
  engine::Engine& engine = engine::Engine::current();
  if (engine.device.platform == engine::Platform::Windows) engine.gui.setFocus(&field);
}

// Return in a field presses the button that belongs to it.
inline void pressOnReturn(engine::Control& field, engine::Control& button) {
  field.on(CHAR_INPUT, {[&button](const GuiArgs& args) {
                          if (args.text == "\n" && button.isShown() && button.isEnabled())
                            button.raise(engine::GuiEvent::MouseUp);
                        },
                        &button});
}
