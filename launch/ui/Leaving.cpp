/*
 * Asks whether to leave the game, and counts the presses of the exit button so that the third one
 * leaves without an answer. The count and the time of the last press live in survivors(), not in
 * the object, and answer() clears the count whichever way it goes. A guest's question marks itself
 * in that same count, which tells askAgain() that it is still open.
 */
#include "launch/ui/Leaving.h"

#include <algorithm>

#include "launch/Host.h"
#include "launch/LaunchHelper.h"
#include "launch/define.h"
#include "launch/ui/WayHome.h"

void Leaving::insist(const Handler<>& ask) {
  constexpr int ENOUGH = 3;
  constexpr int64_t FORGOTTEN_MS = 60'000;
  const int64_t now = GetCurMillSec();
  // Each press renews the time, so the minute runs from the last press, not the first: three
  // presses 50 seconds apart still add up.
  if (now - std::exchange(survivors().lastLeaving, now) > FORGOTTEN_MS) survivors().leavings = 0;
  ++survivors().leavings < ENOUGH ? ask() : answer(true);
}

void Leaving::answer(bool leaves) {
  survivors().leavings = 0;
  if (leaves) Engine::current().exit();
}

void Leaving::askGuest() {
  // At least 1, or askAgain() would take the question for answered.
  survivors().leavings = std::max(survivors().leavings, 1);
  if (!frame_) createLayout();
}

void Leaving::askAgain() {
  if (isGuest() && survivors().leavings) askGuest();
}

void Leaving::createLayout() {
  constexpr float WIDTH = 410, HEIGHT = 290, EDGE = 3;
  constexpr int OFTEN_MS = 100;
  constexpr Colour WOOD{92, 60, 36, 255}, BRASS{190, 150, 80, 255};
  Frame& frame = Engine::current().gui.makeFrame("LeaveQuestion");
  frame_ = &frame;
  frame.setSize(WIDTH, HEIGHT);
  frame.centre();
  frame.setLayer(Layer::Effect);
  frame.setModal(true);
  frame.on(GuiEvent::Back, {&Leaving::onStay, this});
  CreateElem(
      {area("edge", {0, 0, WIDTH, HEIGHT}).filled(BRASS),
       area("wood", {EDGE, EDGE, WIDTH - 2 * EDGE, HEIGHT - 2 * EDGE}).filled(WOOD),
       label("text", "ht_20_cc_stroke_system", {10, 50, 390, 100}).text(shippedText("LAUNCH_EXIT_GAME_CONFIRM"))},
      frame, elems_, this);
  for (const ElemTable& way : {wayHome("cancel", shippedText("LAUNCH_NO"), {30, 180, 165, 50}, &Leaving::onStay),
                               wayHome("ok", shippedText("LAUNCH_YES"), {215, 180, 165, 50}, &Leaving::onLeave),
                               wayHome("home", shippedText("LAUNCH_OWN_REALM"), wayHomeBelow(frame), &Leaving::onHome)})
    CreateElem(way, frame, elems_, this);
  key_.take(elems_.get("ok"));
  // stayInFront() uses frame_ unchecked, so close() stops the timer before it lets go of the
  // frame.
  timer_.start(OFTEN_MS, &Leaving::stayInFront, this);
}

void Leaving::onHome() { changeRealm(); }

void Leaving::close(bool leaves) {
  timer_.stop();
  key_.giveBack();
  if (frame_) ReleaseWindow(*frame_);
  frame_ = nullptr;
  elems_.clear();
  answer(leaves);
}

void Leaving::destory() {
  // No answer() here: the count stays, and askAgain() can bring the question back.
  if (frame_) ReleaseWindow(*frame_);
  Object::destory();
}
