#include "engine/gui/Finger.h"

#include <algorithm>
#include <cctype>
#include <cmath>

#include "engine/Engine.h"
#include "engine/gui/Controls.h"

namespace engine {
namespace {

constexpr float STILL = 8;  // a finger trembles by that much
constexpr double LONG_SECONDS = 0.5, DOUBLE_SECONDS = 0.3;
constexpr double BOX_SECONDS = 0.5;   // so long a box that has gone, or asks anew, still takes what is tapped there
constexpr double RHYTHM_SECONDS = 1;  // whoever rests longer than that looks before he taps on
constexpr float SAME_PLACE = 30;      // a finger that taps again hits within that
constexpr Point NOWHERE{-1e6f, -1e6f};
constexpr unsigned DROPS = 8;  // beside the kinds of touch: takes what is dropped, or keeps it from below

// A question is asked in front of all else.
bool isInFront(const Control& at) {
  const auto* frame = dynamic_cast<const Frame*>(&at);
  return frame && frame->layer() == Layer::Effect;
}

// Tells what a control is about: the row of a list in which it lies, or the question; or the control itself.
const Control& matterAround(const Control& control) {
  for (const Control* at = &control; at->parent(); at = at->parent())
    if (isInFront(*at) || dynamic_cast<const Scroll*>(at->parent()->parent())) return *at;
  return control;
}

// Without figures, for a count or a price goes on to mean the same; those at the end of a name belong to it.
void read(const Control& control, std::string& words, bool figures = false) {
  if (!control.isVisible()) return;
  const auto* rich = dynamic_cast<const RichDisplayer*>(&control);
  const auto isOfName = [](char sign) { return std::isalnum(static_cast<unsigned char>(sign)); };
  for (const char sign : '\n' + (rich ? rich->plainText() : control.title()))
    if (figures || sign < '0' || sign > '9' || (isOfName(words.back()) && isOfName(words.end()[-2]))) words += sign;
  for (const auto& inner : control.children()) read(*inner, words, figures);
}

// What the player reads there. "Accept" means somebody else as soon as another player's row has moved up, or the next
// question has come.
std::string wordsOf(const Control* control) {
  std::string words;
  if (control) read(matterAround(*control), words);
  return words;
}

// The dialog in which it lies, if any.
Frame* boxAround(Control* control) {
  Frame* box = nullptr;
  for (; control; control = control->parent())
    if (auto* frame = dynamic_cast<Frame*>(control); frame && frame->layer() >= Layer::Modal) box = frame;
  return box;
}

// With its figures: a yes holds for one price.
std::string questionAround(const Control* control) {
  std::string words;
  if (control && isInFront(matterAround(*control))) read(matterAround(*control), words, true);
  return words;
}

bool takes(const Control& control, unsigned kind) {
  if (kind != DROPS) return control.touches() & kind;
  return control.hears(GuiEvent::Drop) || control.touches() == TOUCH_ALL;
}

}  // namespace

Control* Finger::hit(Control& control, Point at, unsigned kind) {
  if (!control.visible_ || control.passes_ || !control.enabled_) return nullptr;
  at = control.inward(at);
  const bool inside = Rect{0, 0, control.w(), control.h()}.contains(at);
  if (control.clips_ && !inside) return nullptr;
  control.inside();
  for (size_t block = control.blocks_.size(); block-- > 0;) {
    if (!control.blocks_[block].contains(at)) continue;
    const size_t first = block * Control::BLOCK;
    for (size_t i = std::min(first + Control::BLOCK, control.children_.size()); i-- > first;)
      if (control.extents_[i].contains(at))
        if (Control* found = hit(*control.children_[i], at, kind)) return found;
  }
  return inside && takes(control, kind) ? &control : nullptr;
}

// What lies below a modal frame is out of reach, but for frames of its group.
Control* Finger::reach(Point at, unsigned kind, Frame** modal) const {
  Frame* blocking = nullptr;
  const auto& frames = root_.children_;
  for (size_t i = frames.size(); i-- > 0;) {
    auto* frame = dynamic_cast<Frame*>(frames[i].get());
    if (blocking && !(frame && blocking->group() > 0 && frame->group() == blocking->group())) continue;
    if (Control* found = hit(*frames[i], at, kind)) return found;
    const bool isHole = frame && frame->passesTouches() && frame->place().contains(at);
    if (!blocking && frame && frame->isModal() && frame->isVisible() && !isHole) blocking = frame;
  }
  if (modal) *modal = blocking;
  return nullptr;
}

Control* Finger::at(Point point) const { return reach(point, TOUCH_PRESS); }

// Hidden and disabled controls lose the touch that they hold.
bool Finger::isUsable(const Control& control) {
  for (const Control* at = &control; at; at = at->parent_)
    if (!at->visible_ || !at->enabled_) return false;
  return true;
}

void Finger::tell(const Ref<Control>& control, GuiEvent event, Point at) {
  if (control) control->raise(event, {.at = at, .index = control->partAt(control->fromScreen(at))});
}

void Finger::watchTap() {
  Control* under = reach(tap_.at, TOUCH_PRESS);
  const double now = engine_.clock.seconds();
  const bool isGone = tap_.laySomething && !tap_.under;  // taken down, and perhaps nothing has come in its place
  if (isGone || under != tap_.under.get()) tap_.since = now;
  tap_.under = under;
  tap_.laySomething = under;
  std::string says = wordsOf(under);
  if (says != tap_.says) tap_.saysSince = now;
  tap_.says = std::move(says);
}

// He takes one reward after the other at the same place, say: there a moment is enough to see which one is next.
bool Finger::isNextRow(const Control* target) const {
  return target && target->name() == tap_.meant && target->title() == tap_.title && !isInFront(matterAround(*target)) &&
         &matterAround(*target) != target;
}

// What has just come up where the player tapped is not what his second tap is meant for, unless it is the same button
// of another window: whoever goes back twice knows what he does. A button that says something else by now is another
// one. Nor does the second tap close what has come up beside it.
bool Finger::isTooNew(Point at) {
  if (std::hypot(at.x - tap_.at.x, at.y - tap_.at.y) > SAME_PLACE) return false;
  watchTap();
  const Control* target = reach(at, TOUCH_PRESS);
  const double pause = isNextRow(target)
                           ? DOUBLE_SECONDS
                           : std::max(tap_.isBoxGone() ? BOX_SECONDS : DOUBLE_SECONDS, 1.25 * tap_.rhythm);
  const auto isNew = [&](double since) { return engine_.clock.seconds() - since < pause; };
  if ((target ? target->name() : "") != tap_.meant) return isNew(tap_.since);
  const std::string question = questionAround(target);
  const bool asksAnew = !tap_.question.empty() && !question.empty() && question != tap_.question;
  if (asksAnew && engine_.clock.seconds() - tap_.when < std::max(pause, BOX_SECONDS)) return true;
  const std::string says = wordsOf(target);
  return !tap_.said.empty() && !says.empty() && says != tap_.said && isNew(tap_.saysSince);
}

void Finger::postpone() {
  const double now = engine_.clock.seconds();
  for (double* since : {&tap_.since, &tap_.saysSince})
    if (now - *since < DOUBLE_SECONDS) *since = now;
}

void Finger::press(Point at) {
  cancel();  // of a touch whose release was lost
  if (isTooNew(at)) {
    // Beneath a box's yes may lie the very button that has asked, and beneath what was slow to answer the one that pays
    // for the next try: whoever taps on there must rest first.
    if ((tap_.isBoxGone() || tap_.rhythm) && !isNextRow(reach(at, TOUCH_PRESS)))
      tap_.since = tap_.saysSince = engine_.clock.seconds();
    if (!tap_.question.empty()) tap_.when = engine_.clock.seconds();  // nor is his third tap for the next question
    return;
  }
  Frame* missed = nullptr;
  Control* target = reach(at, TOUCH_PRESS, &missed);
  const std::string says = wordsOf(target);
  const double pause = engine_.clock.seconds() - tap_.when;
  // Also where nothing takes it: a guide or a dialog may ask there what he wants.
  const bool tapsOn = target == tap_.under.get() && says == tap_.said && pause < RHYTHM_SECONDS;
  tap_ = {at, target ? target->name() : "", target ? target->title() : "", says, target, says};
  tap_.rhythm = tapsOn ? pause : 0;
  tap_.laySomething = target;
  tap_.box = boxAround(target);
  tap_.inBox = tap_.box != nullptr;
  tap_.question = questionAround(target);
  tap_.when = engine_.clock.seconds();
  touch_ = {
      .down = true, .target = target, .outside = missed, .from = at, .last = at, .since = engine_.clock.seconds()};
  if (target) touch_.inside = target->fromScreen(at);
  if (Control* holder = reach(at, TOUCH_LONG); holder && holder->hears(GuiEvent::LongPress)) touch_.holder = holder;
  if (Control* draggable = reach(at, TOUCH_DRAG); draggable && draggable->hears(GuiEvent::DragBegin))
    touch_.draggable = draggable;
  auto* edit = dynamic_cast<Edit*>(target);
  if (edit || dynamic_cast<Edit*>(engine_.gui.focus()))
    engine_.gui.setFocus(edit);  // Return goes on pressing its button
  if (target) target->pressed(true, target->fromScreen(at));
  tell(touch_.target, GuiEvent::MouseDown, at);
  root_.raise(GuiEvent::MouseDown, {.at = at});
}

void Finger::move(Point at) {
  const Ref<Control> held = touch_.follower ? touch_.follower : touch_.carried ? touch_.carried : touch_.target;
  if (held && !isUsable(*held)) {
    cancel();
    touch_.down = true;
  }
  if (touch_.follower) {
    touch_.follower->dragged({at.x - touch_.last.x, at.y - touch_.last.y}, touch_.follower->fromScreen(at));
  } else if (!touch_.carried) {
    if (!touch_.moved && std::hypot(at.x - touch_.from.x, at.y - touch_.from.y) < STILL) return;
    touch_.moved = true;
    if (!startScrolling(at) && !startCarrying(at)) {
      tell(touch_.target, GuiEvent::MouseMove, at);
      return;
    }
  }
  touch_.last = at;
  if (touch_.carried) root_.moved();
}

// The whole way since the press counts, so that the content stays beneath the finger.
bool Finger::startScrolling(Point at) {
  const Point by{at.x - touch_.last.x, at.y - touch_.last.y};
  for (Ref<Control> control = touch_.target; control; control = control->parent_) {
    if (!control->dragged(by, control->fromScreen(at))) continue;
    if (control != touch_.target) endPress();
    touch_.follower = control;
    touch_.target = nullptr;
    tap_ = {};  // the next one may follow while the list still glides
    return true;
  }
  return false;
}

bool Finger::startCarrying(Point at) {
  if (!touch_.draggable) return false;
  endPress();
  touch_.target = nullptr;
  touch_.carried = touch_.draggable;
  touch_.carried->raise(GuiEvent::DragBegin, {.at = at});
  return true;
}

void Finger::endPress() {
  if (touch_.target) touch_.target->pressed(false, NOWHERE);
}

void Finger::cancel() {
  endPress();
  const Touch ended = std::exchange(touch_, {});
  if (ended.follower) ended.follower->dropped();
  if (ended.carried) root_.moved();
}

void Finger::release(Point at) {
  const Touch ended = std::exchange(touch_, {});  // a listener may end or start a touch
  // Under a finger that rests, what stands on a map moves on while the hero walks.
  const bool rested = !ended.moved && std::hypot(at.x - ended.from.x, at.y - ended.from.y) < STILL;
  const Point meant = rested && ended.target ? ended.target->toScreen(ended.inside) : at;
  Frame* missed = nullptr;
  Control* under = reach(meant, TOUCH_PRESS, &missed);  // what has opened since the press keeps the release from it
  if (ended.follower)
    ended.follower->dropped();
  else if (ended.carried)
    drop(*ended.carried, at);
  else if (ended.target)
    click(ended.target, meant, !ended.longTaken && under == ended.target.get() && wordsOf(under) == tap_.said);
  if (missed && ended.outside == missed) tell(missed, GuiEvent::ModalScreen, at);
  root_.raise(GuiEvent::MouseUp, {.at = at});
}

void Finger::drop(Control& carried, Point at) {
  root_.moved();  // its picture leaves the finger
  carried.setPassesTouches(true);
  Control* under = reach(at, DROPS);
  carried.setPassesTouches(false);
  if (under) under->raise(GuiEvent::Drop, {.at = at, .dragged = &carried});
}

void Finger::click(const Ref<Control>& target, Point at, bool counts) {
  const Point inside = target->fromScreen(at);
  target->pressed(false, counts ? inside : NOWHERE);
  if (!counts || !target) return;
  const double now = engine_.clock.seconds();
  const int part = target->partAt(inside);
  const bool twice = lastClicked_ == target && lastPart_ == part && now - lastClick_ < DOUBLE_SECONDS;
  lastClicked_ = target;
  lastPart_ = part;
  lastClick_ = twice ? -1 : now;
  target->clicked();
  tell(target, GuiEvent::MouseUp, at);
  tell(target, GuiEvent::Click, at);
  if (twice) tell(target, GuiEvent::DoubleClick, at);
}

void Finger::update() {
  if (touch_.down && !touch_.moved && !touch_.longTaken && touch_.holder &&
      engine_.clock.seconds() - touch_.since >= LONG_SECONDS && reach(touch_.last, TOUCH_LONG) == touch_.holder.get()) {
    touch_.longTaken = true;
    tell(touch_.holder, GuiEvent::LongPress, touch_.last);
  }
  watchTap();
}

}  // namespace engine
