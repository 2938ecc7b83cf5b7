#pragma once

#include "engine/gui/Controls.h"

using namespace engine;

// Sends a line to all servers, and tells how many horns the hero has for that: each line takes one.
class HornButton : public Button {
 public:
  explicit HornButton(std::string name);
  void count();
  static bool hasHorn();
  void offerHorn();              // at the market, to whoever has none
  static const char* refusal();  // to whoever has one

 private:
  void placed() override;
  RichDisplayer& text_;
};
