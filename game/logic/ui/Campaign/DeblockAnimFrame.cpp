/*
 * Plays a lock breaking in two halves: a large wheel spins and shrinks onto the lock, then lock
 * and burst grow and fade together. beginAction starts the first half, whose end calls breakLock,
 * whose end calls endAction, which hides the control and calls the handler. running_ spans both
 * halves, and a start in between is dropped together with its handler.
 */
#include "game/logic/ui/Campaign/DeblockAnimFrame.h"

#include "engine/gui/Animation.h"

namespace {

enum { TURN, GROW, FADE };
constexpr float GATHER = 0.4f, BREAK = 0.3f, FAINT = 25.5f;

}  // namespace

DeblockAnimFrame::DeblockAnimFrame(std::string name)
    : Control(std::move(name)),
      wheel_(part("xuanguang", "xuanGuang", {116, 116})),
      burst_(part("guangxiao", "guangXiao", {221, 238})),
      lock_(part("suo", "suo", {42, 42})) {
  setPassesTouches(true);
  setVisible(false);
}

Control& DeblockAnimFrame::part(const char* name, const char* image, Size size) {
  auto& made = add<Label>(name);
  made.addDraw(Draw::Kind::WidgetImage);
  made.setImage(image);
  made.setSize(size.w, size.h);
  // Centres the part on this control's origin: the lock of 42 by 42 lies at -21, -21.
  made.setPos(-size.w / 2, -size.h / 2);
  return made;
}

void DeblockAnimFrame::beginAction(Handler<> callBack) {
  if (std::exchange(running_, true)) return;
  callBack_ = std::move(callBack);
  setVisible(true);
  // The last play has left the parts scaled, faded and hidden.
  for (Control* each : {&wheel_, &burst_, &lock_}) {
    each->setScale(1);
    each->setAlpha(255);
    each->setVisible(each != &burst_);
  }
  wheel_.setScale(5);
  wheel_.run(turnBy(720, GATHER), TURN);
  auto gather = scaleTo(0.5f, GATHER);
  gather->onEnd = {&DeblockAnimFrame::breakLock, this};
  wheel_.run(std::move(gather), GROW);
}

void DeblockAnimFrame::breakLock() {
  wheel_.setVisible(false);
  burst_.setVisible(true);
  for (Control* each : {&lock_, &burst_}) each->run(fadeTo(FAINT, BREAK), FADE);
  lock_.run(scaleTo(4, BREAK), GROW);
  auto grow = scaleTo(4, BREAK);
  grow->onEnd = {&DeblockAnimFrame::endAction, this};
  burst_.run(std::move(grow), GROW);
}

void DeblockAnimFrame::endAction() {
  running_ = false;
  setVisible(false);
  // Taken out before it is called, so the handler may start the next play.
  std::exchange(callBack_, {})();
}
