#pragma once

#include <memory>
#include <utility>

#include "engine/device/Device.h"
#include "engine/gui/Gui.h"
#include "launch/ui/Elem.h"

// On a PC, what is typed next goes there. On a phone the keyboard would come up.
inline void writeIn(engine::Control& field) {
  engine::Engine& engine = engine::Engine::current();
  if (engine.device.platform == engine::Platform::Windows) engine.gui.setFocus(&field);
}

// Who touches the field writes it anew. While he does, a mouse puts the cursor where he wants it.
inline void writeAnew(engine::Edit& field) {
  const auto isWriting = std::make_shared<bool>();
  field.also(MOUSE_DOWN, {[&field, isWriting] {
               if (!std::exchange(*isWriting, true) || !engine::Engine::current().gui.hasMouse) field.clear();
             }});
  field.also(CHAR_INPUT, {[isWriting] { *isWriting = true; }});
  field.also(engine::GuiEvent::InputEnd, {[isWriting] { *isWriting = false; }});
}

// Return in a field presses the button that belongs to it.
inline void pressOnReturn(engine::Control& field, engine::Control& button) {
  field.also(CHAR_INPUT, {[&button](const GuiArgs& args) {
                            if (args.text == "\n" && button.isShown() && button.isEnabled())
                              button.raise(engine::GuiEvent::MouseUp);
                          },
                          &button});
}
