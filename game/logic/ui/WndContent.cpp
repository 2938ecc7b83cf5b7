#include "game/logic/ui/WndContent.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/net/GameNetDispatcher.h"

WndContent::WndContent() = default;
WndContent::~WndContent() = default;

void WndContent::ask(const std::string& question, Handler<> yes) { ask(question, {}, std::move(yes)); }
void WndContent::ask(const std::string& question, ConfirmFrom from, Handler<> yes) {
  ::ask(question, from, {[yes = std::move(yes)] { yes(); }, this});
}

void WndContent::CreateElem(const ElemTable& elems, Control* parent) {
  ::CreateElem(elems, content(), mElemList, this, parent);
}

void WndContent::askAnew() {
  constexpr double LONGEST = 10;  // seconds
  onTold();
  const auto giveUp = [this] {  // what says that nothing is there may do so now
    onTold();
    refresh();
  };
  untold_ = Loop::current()->schedule(LONGEST, {giveUp, this});
  isHeard_ = !asks();
  if (isHeard_) onTold();
}

// Whoever was refused, or not heard, does not ask again; nor does a slow line get more than it can answer.
void WndContent::askAgain() {
  if (followsOthers && std::exchange(isHeard_, false)) isHeard_ = !asks();
}

// Whether there was something to ask.
bool WndContent::asks() {
  const auto& server = GameNetDispatcher::getInstance();
  const int before = server.questions();
  askServer();
  return server.questions() != before;
}

void WndContent::onTold() {
  if (untold_) Loop::current()->unschedule(std::exchange(untold_, 0));
}

void WndContent::whileShown(AnyEvent event, Hearer hears) {
  Hearer hearer(
      [this, hears = std::move(hears)](AnyArgs args) {
        isHeard_ = true;
        onTold();
        hears(args);
      },
      this);
  if (subscribed_) RegisterEvent(event, hearer);
  whileShown_.emplace_back(event, std::move(hearer));
}

void WndContent::subscribe(bool on) {
  if (subscribed_ == on) return;
  onTold();
  subscribed_ = on;
  const auto hear = [&](const auto& event, auto method) {
    on ? RegisterEvent(event, method, this) : UnRegisterEvent(event, method, this);
  };
  hear(NEW_HOUR, &WndContent::askServer);
  hear(SOME_SECONDS, &WndContent::askAgain);
  for (const auto& [event, hearer] : whileShown_) on ? RegisterEvent(event, hearer) : UnRegisterEvent(event, hearer);
}

void WndContent::forgetEvents() {
  subscribe(false);
  whileShown_.clear();
}
