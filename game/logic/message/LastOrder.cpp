#include "game/logic/message/LastOrder.h"

#include <cmath>

#include "game/logic/message/MsgSystem.h"
#include "launch/framework/Timer.h"

LastOrder::LastOrder() { Engine::current().gui.root().also(GuiEvent::MouseDown, {&LastOrder::onTap, this}); }

void LastOrder::onTap(const GuiArgs& args) {
  constexpr float SAME_PLACE = 40;
  tapped_ = args.at;
  tappedAt_ = GetCurMillSec();
  tappedControl_ = Engine::current().gui.at(tapped_);
  const bool isSameControl = control_ && control_.get() == tappedControl_.get();
  isTappedOn_ &= isSameControl || std::hypot(tapped_.x - place_.x, tapped_.y - place_.y) <= SAME_PLACE;
}

// The finger has come down there again before he can have seen the answer, and it still counts. What the client does by
// itself is no haste.
bool LastOrder::isHasty() const {
  constexpr int64_t UNSEEN_MS = 700;  // what the server has answered
  return isTappedOn_ && tappedAt_ > orderedAt_ && tappedAt_ - answeredAt_ < UNSEEN_MS &&
         GetCurMillSec() - tappedAt_ < UNSEEN_MS;
}

void LastOrder::note(int question) {
  question_ = question;
  place_ = tapped_;
  control_ = tappedControl_;
  orderedAt_ = GetCurMillSec();
  isTappedOn_ = true;
}

void LastOrder::onAnswered(int question) {
  if (question == question_) answeredAt_ = GetCurMillSec();
}

void LastOrder::refuseNext() const {
  if (isHasty()) endHastyTap();
}

void LastOrder::refuseEcho() const {
  if (isHasty() && tappedAt_ > answeredAt_) endHastyTap();  // else it is the answer itself that leads there
}

void endHastyTap() {
  MsgSystem::AddTagTips(Localize_cns("TAPPED_IN_HASTE"), true);
  throw engine::Enough();
}
