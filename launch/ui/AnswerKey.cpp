/*
 * Lends the keyboard focus to a question's button: take() notes who had it and when Return may
 * count, and giveBack() restores it from that note.
 */
#include "launch/ui/AnswerKey.h"

#include <utility>

#include "engine/gui/Controls.h"
#include "engine/gui/Gui.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int REST_MS = 600;

}  // namespace

void AnswerKey::take(Control& button) {
  Gui& gui = Engine::current().gui;
  button_ = &button;
  before_ = gui.focus();
  restsAt_ = GetCurMillSec() + REST_MS;
  const auto* edit = dynamic_cast<Edit*>(gui.focus());
  if (!edit || !edit->isWriting()) gui.setFocus(&button);
}

void AnswerKey::giveBack() {
  Gui& gui = Engine::current().gui;
  const bool isStillThere = before_ && before_->isShown();
  if (isStillThere || gui.focus() == button_.get()) gui.setFocus(isStillThere ? before_.get() : nullptr);
}

// Each Return moves the end of the rest to 600 ms after itself, so a held key that repeats faster
// never gets through. Other presses neither wait nor move it.
bool AnswerKey::isHasty(const GuiArgs& press) {
  const int64_t now = GetCurMillSec();
  return press.text == "\n" && now < std::exchange(restsAt_, now + REST_MS);
}
