#include "game/logic/message/LastOrder.h"

#include <cmath>
#include <set>

#include "game/logic/message/MsgSystem.h"
#include "launch/framework/Timer.h"

namespace {

constexpr int64_t UNSEEN_MS = 700;  // what the server has answered

std::set<uint16_t>& steps() {
  static std::set<uint16_t> messages;
  return messages;
}

}  // namespace

LastOrder::LastOrder() { Engine::current().gui.root().also(GuiEvent::MouseDown, {&LastOrder::onTap, this}); }

void LastOrder::onTap(const GuiArgs& args) {
  constexpr float SAME_PLACE = 40;
  tapped_ = args.at;
  tappedAt_ = GetCurMillSec();
  isTappedOn_ &= std::hypot(tapped_.x - place_.x, tapped_.y - place_.y) <= SAME_PLACE;
}

void LastOrder::note(int question, uint16_t message, std::string fields) {
  question_ = question;
  message_ = message;
  fields_ = std::move(fields);
  place_ = tapped_;
  orderedAt_ = GetCurMillSec();
  isTappedOn_ = true;
}

void LastOrder::onAnswered(int question) {
  if (question == question_) answeredAt_ = GetCurMillSec();
}

void LastOrder::refuseAgain(uint16_t message, const std::string& fields) const {
  const bool isTapped = isTappedOn_ && tappedAt_ > orderedAt_;  // what the client does by itself is no haste
  const bool isSame = isTapped && message == message_ && fields == fields_ && !steps().contains(message);
  if (isSame && GetCurMillSec() - answeredAt_ < UNSEEN_MS) endHastyTap();
}

void LastOrder::refuseEcho() const {
  const int64_t since = tappedAt_ - answeredAt_;  // below 0: it is the answer itself that leads there
  if (isTappedOn_ && since > 0 && since < UNSEEN_MS) endHastyTap();
}

void endHastyTap() {
  MsgSystem::AddTagTips(Localize_cns("TAPPED_IN_HASTE"), true);
  throw engine::Enough();
}

SmallStep::SmallStep(uint16_t message) { steps().insert(message); }
