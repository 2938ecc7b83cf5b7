#pragma once

#include "game/logic/ui/kit/SlideWnd.h"

// A pet stands before the hero and says something. Its windows add what the hero can do.
class PetTalkWnd : public SlideWnd {
 protected:
  void build(float height);  // the talk takes the upper 300
  void talk(int pet, const std::string& text);
};

namespace wnd {

// A pet's wish.
struct EventPlayerFrame {
  virtual void setPetEvent(int petEntry, int eventId) = 0;
  virtual void showEventPlayerFrame(int petEntry, int eventId) = 0;
};

// A pet's question.
struct BreakOutEventSelectorFrame {
  virtual void setPetEvent(int petEntry, int eventId) = 0;  // then it is shown
};

}  // namespace wnd
