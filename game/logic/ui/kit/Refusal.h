#pragma once

#include "engine/gui/Controls.h"

using namespace engine;

// A disabled control lets touches through. This lays a clear area over it that tells the player why; it shows while the
// control may not be used.
inline void setRefusal(Control& control, bool refused, Handler<> tell) {
  control.setEnabled(!refused);
  const std::string name = control.name() + "_refusal";
  Control& parent = *control.parent();
  Control* cover = parent.child(name);
  if (!cover) cover = &parent.add<Control>(name);
  cover->setPos(control.x(), control.y());
  cover->setSize(control.w(), control.h());
  cover->setVisible(refused);
  cover->on(GuiEvent::MouseUp, {[tell] { tell(); }});
}
