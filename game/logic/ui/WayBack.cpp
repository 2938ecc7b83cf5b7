/*
 * Works out what a press of the back key does by going through the root's windows from the last
 * child to the first. A visible window is tried in a fixed order: its own Back handler, then a
 * way-out button in reach, then its ModalScreen handler. The walk ends as soon as one of them
 * answers, and also at a modal window or at the first window of the current stay. The question
 * about leaving the game comes when no window is left.
 */
#include "game/logic/ui/WayBack.h"

#include "game/logic/activity/Stay.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/InputLock.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "launch/Host.h"
#include "launch/ui/Leaving.h"

namespace {

constexpr const char* BUTTONS[] = {"return",     "close_btn",   "leave",           "leave_btn",
                                   "return_btn", "btnForClose", "close_btn_image", "skip_btn"};

// Whether a finger could press it: it takes touches, and nothing else of its window covers it.
bool isInReach(const Frame& frame, const Control& button) {
  if (!button.isShown() || !button.isEnabled() || button.passesTouches() || !(button.touches() & TOUCH_PRESS))
    return false;
  // Starts from whatever lies at the middle of the button and climbs through its parents, so a
  // picture drawn on the button still counts as the button.
  for (const Control* at = Engine::current().gui.at(button.toScreen({button.w() / 2, button.h() / 2})); at;
       at = at->parent()) {
    if (at == &button) return true;
    // Meeting the window first means that another part of it lies on top.
    if (at == &frame) return false;
  }
  return true;  // a notice or tip floats there
}

void press(const Ref<Control>& button) {
  for (GuiEvent event : {GuiEvent::MouseUp, GuiEvent::Click})  // a window hears one of them
    if (button) button->raise(event);
}

bool pressWayBack(Frame& frame) {
  if (frame.hears(GuiEvent::Back)) {
    frame.raise(GuiEvent::Back);
    return true;
  }
  for (const char* name : BUTTONS) {
    // With several buttons in reach, the name that stands earlier in BUTTONS wins.
    Control* button = frame.find(name);
    if (!button || !isInReach(frame, *button)) continue;
    press(button);
    return true;
  }
  if (!frame.hears(GuiEvent::ModalScreen)) return false;
  frame.raise(GuiEvent::ModalScreen);  // a touch beside it closes it
  return true;
}

}  // namespace

void goBack() {
  if (isInputLocked()) return;
  const auto& frames = Engine::current().gui.root().children();
  for (size_t i = frames.size(); i-- > 0;) {
    auto* frame = dynamic_cast<Frame*>(frames[i].get());
    if (!frame || !frame->isVisible()) continue;
    if (pressWayBack(*frame)) return;
    const bool isRoom = currentStay() && currentStay()->windows.front() == frame->name();
    if (isRoom) tip("STAY_HOLDS");
    if (isRoom || frame->isModal()) return;  // what lies beneath is out of reach
  }
  askToLeave();
}

bool goBackBy(Control& button) {
  if (!contains(BUTTONS, button.name())) return false;
  press(&button);
  return true;
}

void askToLeave() {
  if (isGuest()) return Leaving::getInstance().askGuest();
  askFirst({.msg = Localize_cns("LEAVE_GAME"), .answer = {&Leaving::answer, &Leaving::getInstance()}});
}
