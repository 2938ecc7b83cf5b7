#include "game/logic/ui/WndContent.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/HeroRise.h"
#include "game/logic/ui/FilledAnew.h"
#include "game/net/Fight.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What brings the lists and the long texts in it back to where the player has scrolled them.
void notePlaces(const Control& control, std::vector<Handler<>>& back) {
  for (const auto& child : control.children()) {
    if (auto* list = dynamic_cast<Scroll*>(child.get()))
      back.push_back({[list, at = list->corner()] { list->setCorner(at); }, list});
    if (auto* text = dynamic_cast<RichDisplayer*>(child.get()))
      back.push_back({[text, at = text->scrolled()] { text->scrollTo(at); }, text});
    notePlaces(*child, back);
  }
}

// A window that fills itself anew fills its pages, and may bring up others. The mark goes also when one ends with a
// fault.
struct Filling {
  explicit Filling(bool anew) : before(std::exchange(FilledAnew::getInstance().now, anew)) {}
  ~Filling() { FilledAnew::getInstance().now = before; }
  const bool before;
};

}  // namespace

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
  asked_ = latest_ = asks();
  isHeard_ = !asked_;
}

void WndContent::askAndFill() {
  isEarly_ = isUnderWay<C2G_FIGHT_LEAVE>();
  const Filling filling(false);
  if (isShown()) askAnew();
  if (isShown() && (isTold() || !showWaiting())) refresh();
}

// The player stays where he has scrolled to. An answer that is on its way fills it anyway, and what it is about may
// have ended by the clock meanwhile: then it has nothing to fill itself with.
void WndContent::fill() {
  if (!subscribed_ || !isTold() || !hasSubject()) return;
  std::vector<Handler<>> back;
  notePlaces(content(), back);
  {
    const Filling filling(true);
    refresh();
  }
  for (const Handler<>& place : back) place();
}

void WndContent::askAfter(int64_t time) {
  if (time > GetServerTime() && (!end_ || time < end_)) end_ = time;
}

// Whoever was refused, or not heard, does not ask every few seconds; nor does a slow line get more than it can answer.
void WndContent::onSecond() {
  ++seconds_;
  const bool hasEnded = end_ && GetServerTime() > end_, isDue = asksEvery && seconds_ >= asksEvery && isHeard_;
  if ((!hasEnded && !isDue) || !GameNetDispatcher::getInstance().isAnswered(latest_)) return;
  if (hasEnded) end_ = 0;
  latest_ = asks();
  isHeard_ = !latest_;
  if (hasEnded && !latest_) fill();  // a window that asks no server knows what has followed
}

// Asks the server, and gives the number of the window's last question; 0: there was nothing to ask.
int WndContent::asks() {
  const auto& server = GameNetDispatcher::getInstance();
  const int before = server.questions();
  seconds_ = 0;
  askServer();
  return server.questions() == before ? 0 : server.questions();
}

bool WndContent::isTold() const { return GameNetDispatcher::getInstance().isAnswered(asked_); }

// When its question is answered and no news has come that the window hears, there is nothing to show: it may say so
// now. What a battle has opened is open by then, too.
void WndContent::onAnswered() {
  const bool isAnswered = asked_ && isTold(), isCaughtUp = isEarly_ && !isUnderWay<C2G_FIGHT_LEAVE>();
  if (isAnswered) asked_ = 0;
  if (isCaughtUp) isEarly_ = false;
  if (subscribed_ && (isAnswered || isCaughtUp) && isTold()) refresh();
}

// Who hears of something first may hide this one: then there is nothing left to fill it with.
void WndContent::whileShown(AnyEvent event, Hearer hears) {
  const bool isNews = std::string_view(event.name) != SERVER_ANSWERED.name;
  const bool fills = hears == Hearer(&WndContent::refresh, this);
  Hearer hearer(
      [this, isNews, fills, hears = std::move(hears)](AnyArgs args) {
        if (fills && !subscribed_) return;
        isHeard_ |= isNews;
        hears(args);
      },
      this);
  if (subscribed_) RegisterEvent(event, hearer);
  whileShown_.emplace_back(event, std::move(hearer));
}

void WndContent::subscribe(bool on) {
  if (subscribed_ == on) return;
  asked_ = 0;
  end_ = 0;
  subscribed_ = on;
  shows_ += on;
  const auto hear = [&](const auto& event, auto method) {
    on ? RegisterEvent(event, method, this) : UnRegisterEvent(event, method, this);
  };
  hear(NEW_HOUR, &WndContent::askServer);
  hear(NEXT_SECOND, &WndContent::onSecond);
  hear(SERVER_ANSWERED, &WndContent::onAnswered);
  hear(HERO_RISE, &WndContent::fill);
  for (const auto& [event, hearer] : whileShown_) on ? RegisterEvent(event, hearer) : UnRegisterEvent(event, hearer);
}

void WndContent::forgetEvents() {
  subscribe(false);
  whileShown_.clear();
}
