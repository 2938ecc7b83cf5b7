#pragma once

#include <cstdint>
#include <string>

#include "engine/gui/Gui.h"
#include "launch/framework/class.h"

// What the player has ordered last, as long as he taps on there and nowhere else. Until he can have seen what has come
// of it, that finger is hasty: it neither gives the same order again nor does what the button would do now.
class LastOrder : public Singleton<LastOrder> {
 public:
  LastOrder();
  void note(int question, uint16_t message, std::string fields);
  void onAnswered(int question);
  void refuseAgain(uint16_t message, const std::string& fields) const;
  void refuseEcho() const;

 private:
  void onTap(const GuiArgs& args);
  bool isHasty() const;
  bool isTappedOn_ = false;
  int question_ = 0;
  uint16_t message_ = 0;
  std::string fields_;
  Point tapped_, place_;                  // of the last tap, and of the one that ordered it
  Ref<Control> tappedControl_, control_;  // likewise
  int64_t tappedAt_ = 0, orderedAt_ = 0, answeredAt_ = 0;
};

// Ends the tap when it would lead to a question, to what is lacking, or take the order back.
inline void refuseEcho() { LastOrder::getInstance().refuseEcho(); }

[[noreturn]] void endHastyTap();  // and tells him why

// Registers an order that is a small step, of which the player takes many, or whose window keeps a pause of its own.
// The next one may follow as soon as the server has answered.
//   const SmallStep ENHANCING(messageIdOf<C2G_ITEM_EQUIP_STRENGTHEN>);
struct SmallStep {
  explicit SmallStep(uint16_t message);
};
