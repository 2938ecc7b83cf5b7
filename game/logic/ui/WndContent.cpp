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
  const auto& server = GameNetDispatcher::getInstance();
  const int before = server.questions();
  onTold();
  const auto giveUp = [this] {  // what says that nothing is there may do so now
    onTold();
    refresh();
  };
  untold_ = Loop::current()->schedule(LONGEST, {giveUp, this});
  askServer();
  if (server.questions() == before) onTold();
}

void WndContent::onTold() {
  if (untold_) Loop::current()->unschedule(std::exchange(untold_, 0));
}

void WndContent::whileShown(AnyEvent event, Hearer hears) {
  Hearer hearer(
      [this, hears = std::move(hears)](AnyArgs args) {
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
  on ? RegisterEvent(NEW_HOUR, &WndContent::askServer, this) : UnRegisterEvent(NEW_HOUR, &WndContent::askServer, this);
  for (const auto& [event, hearer] : whileShown_) on ? RegisterEvent(event, hearer) : UnRegisterEvent(event, hearer);
}

void WndContent::forgetEvents() {
  subscribe(false);
  whileShown_.clear();
}
