#pragma once

#include "engine/gui/Control.h"

// The key Return presses the button of a question, but not while the player writes: then it ends his line. When the
// question goes, he writes on.
class AnswerKey {
 public:
  void take(engine::Control& button);  // at each question
  void giveBack();
  bool isHasty(const engine::GuiArgs& press);  // by the key, before he can have read it, or again and again

 private:
  engine::Ref<engine::Control> button_, before_;
  int64_t restsAt_ = 0;
};
