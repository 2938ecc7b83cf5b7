#pragma once

#include "engine/gui/Controls.h"
#include "launch/framework/class.h"

// A box to tick with its words beside it. A touch of the words counts, too.
class TickBox : public CheckBox {
 public:
  explicit TickBox(std::string name);
  void paint(std::vector<Sprite>& to) override;
};
