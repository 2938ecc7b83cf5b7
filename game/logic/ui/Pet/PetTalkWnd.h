#pragma once

#include "game/logic/ui/kit/SlideWnd.h"

// A pet stands before the hero and says something. Its windows add what the hero can do.
class PetTalkWnd : public SlideWnd {
 protected:
  void buildTalk();  // in the upper 300
  void talk(int pet, const std::string& text);
};
