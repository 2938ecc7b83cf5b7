#include "game/logic/ui/WayBack.h"

#include "game/logic/activity/Stay.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/InputLock.h"
#include "launch/ui/LaucnConfirmUI.h"

namespace {

constexpr const char* BUTTONS[] = {"return", "close_btn", "leave", "leave_btn", "return_btn", "btnForClose"};

bool pressWayBack(Frame& frame) {
  if (frame.hears(GuiEvent::Back)) {
    frame.raise(GuiEvent::Back);
    return true;
  }
  for (const char* name : BUTTONS) {
    const Ref<Control> button = frame.find(name);
    if (!button || !button->isVisible() || !button->isEnabled()) continue;
    for (GuiEvent event : {GuiEvent::MouseUp, GuiEvent::Click})  // a window hears one of them
      if (button) button->raise(event);
    return true;
  }
  if (!frame.hears(GuiEvent::ModalScreen)) return false;
  frame.raise(GuiEvent::ModalScreen);  // a touch beside it closes it
  return true;
}

struct Leaving : Singleton<Leaving> {
  bool isAsked = false;
};

}  // namespace

void goBack() {
  if (isInputLocked()) return;
  const auto& frames = Engine::current().gui.root().children();
  for (size_t i = frames.size(); i-- > 0;) {
    auto* frame = dynamic_cast<Frame*>(frames[i].get());
    if (!frame || !frame->isVisible()) continue;
    if (pressWayBack(*frame)) return;
    if (!frame->isModal()) continue;  // what a modal one covers is out of reach
    if (currentStay() && contains(currentStay()->windows, frame->name())) tip("STAY_HOLDS");
    return;
  }
  askToLeave();
}

void askToLeave() {
  if (LaucnConfirmUI::isOpen(LaucnConfirmUI::LEAVE)) return;  // asked while the game was loading
  bool& isAsked = Leaving::getInstance().isAsked;
  const Control* question = Engine::current().gui.frame("ConfirmFrame");
  if (isAsked && question && question->isVisible()) return;
  isAsked = true;
  MsgSystem::ConfirmDialog(Localize_cns("LEAVE_GAME"), {[](bool yes) {
                             Leaving::getInstance().isAsked = false;
                             if (yes) Engine::current().exit();
                           }});
}
