#pragma once

#include "engine/gui/Gui.h"
#include "launch/framework/class.h"

// Where the player has given his last order, as long as he taps on there and nowhere else. Until he can have seen what
// has come of it, that finger is hasty: it gives no other order, and does not do what the button would do now.
class LastOrder : public Singleton<LastOrder> {
 public:
  LastOrder();
  void note(int question);
  void onAnswered(int question);
  void forget() { isTappedOn_ = false; }
  void refuseNext() const;
  void refuseEcho() const;

 private:
  void onTap(const GuiArgs& args);
  bool isHasty() const;
  bool isTappedOn_ = false;
  int question_ = 0;
  Point tapped_, place_;                  // of the last tap, and of the one that ordered it
  Ref<Control> tappedControl_, control_;  // likewise
  int64_t tappedAt_ = 0, orderedAt_ = 0, answeredAt_ = 0;
};

// Ends the tap where it would lead to a question or to what is lacking. What leads there calls it, no window.
inline void refuseEcho() { LastOrder::getInstance().refuseEcho(); }

[[noreturn]] void endHastyTap();  // and tells him why
