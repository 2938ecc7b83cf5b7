/*
 * Turns the presses, moves and releases of one finger into calls and events for the controls
 * beneath it. A press looks up who could take a click, a long press or a drag, and keeps them in
 * touch_. The first real movement decides between scrolling, carrying and neither; the release
 * then ends whichever it was. Controls are held by Ref and tested again after calls, since
 * listeners may remove them or begin another touch.
 */
#include "engine/gui/Finger.h"

#include <algorithm>
#include <cmath>

#include "engine/Engine.h"
#include "engine/gui/Controls.h"

namespace engine {
namespace {

constexpr float STILL = 8;  // a finger trembles by that much
constexpr double LONG_SECONDS = 0.5, DOUBLE_SECONDS = 0.3;
constexpr Point NOWHERE{-1e6f, -1e6f};
constexpr unsigned DROPS = 8;  // beside the kinds of touch: takes what is dropped, or keeps it from below

// Something that takes all kinds of touch also stops a drop, even if it does not listen for it;
// the drop then ends there and reaches nothing below.
bool takes(const Control& control, unsigned kind) {
  if (kind != DROPS) return control.touches() & kind;
  return control.hears(GuiEvent::Drop) || control.touches() == TOUCH_ALL;
}

}  // namespace

Control* Finger::hit(Control& control, Point at, unsigned kind) {
  if (!control.visible_ || control.passes_ || !control.enabled_) return nullptr;
  // From here on the point is in the control's own coordinates, in which the extents of its
  // children are kept too.
  at = control.inward(at);
  const bool inside = Rect{0, 0, control.w(), control.h()}.contains(at);
  if (control.clips_ && !inside) return nullptr;
  // Brings blocks_ and extents_ up to date before they are read.
  control.inside();
  // Blocks and children are tried from the last to the first, as the last is drawn on top. A block
  // whose bounds miss the point spares the test of all its children. A child that sticks out of
  // its parent can be hit unless the parent clips.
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
    // Group 0 joins nothing: below a modal frame of group 2 only frames of group 2 are still
    // tried, and below one of group 0 none.
    if (blocking && !(frame && blocking->group() > 0 && frame->group() == blocking->group())) continue;
    if (Control* found = hit(*frames[i], at, kind)) return found;
    const bool isHole = frame && frame->passesTouches() && frame->place().contains(at);
    if (!blocking && frame && frame->isModal() && frame->isVisible() && !isHole) blocking = frame;
  }
  // Set only when nothing was hit, so a caller learns of a modal frame just when the touch missed.
  if (modal) *modal = blocking;
  return nullptr;
}

Control* Finger::at(Point point) const { return reach(point, TOUCH_PRESS); }

// Controls lose the touch that they hold when they are hidden, disabled, or let touches through.
bool Finger::isUsable(const Control& control) {
  for (const Control* at = &control; at; at = at->parent_)
    if (!at->visible_ || !at->enabled_ || at->passes_) return false;
  return true;
}

void Finger::tell(const Ref<Control>& control, GuiEvent event, Point at) {
  if (control) control->raise(event, {.at = at, .index = control->partAt(control->fromScreen(at))});
}

void Finger::press(Point at) {
  cancel();  // of a touch whose release was lost
  const double now = engine_.clock.seconds();
  const Haste::Tap tap = haste_.judge(at);
  if (tap == Haste::Tap::Ignored) return;
  Frame* missed = nullptr;
  Control* target = reach(at, TOUCH_PRESS, &missed);
  // Such a touch keeps its target as the place from which to look for a list, but the target hears
  // neither press nor MouseDown.
  if (tap == Haste::Tap::Scrolls) {
    touch_ = {.down = true, .onlyScrolls = true, .target = target, .from = at, .last = at, .since = now};
    return;
  }
  touch_ = {.down = true, .target = target, .outside = missed, .from = at, .last = at, .since = now};
  // Kept so that a resting finger can release on the same spot of the target, even if that has
  // moved meanwhile.
  if (target) touch_.inside = target->fromScreen(at);
  if (Control* holder = reach(at, TOUCH_LONG); holder && holder->hears(GuiEvent::LongPress)) touch_.holder = holder;
  if (Control* draggable = reach(at, TOUCH_DRAG); draggable && draggable->hears(GuiEvent::DragBegin))
    touch_.draggable = draggable;
  auto* edit = dynamic_cast<Edit*>(target);
  // A press elsewhere takes the focus from an edit, because the cast gives null then; a focused
  // control of another kind keeps it.
  if (edit || dynamic_cast<Edit*>(engine_.gui.focus()))
    engine_.gui.setFocus(edit);  // Return goes on pressing its button
  if (target) target->pressed(true, target->fromScreen(at));
  // Read from touch_ again, since pressed() may have removed the target.
  tell(touch_.target, GuiEvent::MouseDown, at);
  root_.raise(GuiEvent::MouseDown, {.at = at});
}

void Finger::move(Point at) {
  const Ref<Control> held = touch_.follower ? touch_.follower : touch_.carried ? touch_.carried : touch_.target;
  if (held && !isUsable(*held)) {
    // The touch lets go of everything, but the finger is still on the screen: with down set, its
    // release still arrives and raises MouseUp.
    cancel();
    touch_.down = true;
  }
  if (touch_.follower) {
    touch_.follower->dragged({at.x - touch_.last.x, at.y - touch_.last.y}, touch_.follower->fromScreen(at));
  } else if (!touch_.carried) {
    // Way is measured from the press: 3 across and 4 down make 5 and are ignored, 6 and 6 make
    // about 8.5 and count. Once moved is set, coming back does not undo it.
    if (!touch_.moved && std::hypot(at.x - touch_.from.x, at.y - touch_.from.y) < STILL) return;
    touch_.moved = true;
    if (!startScrolling(at) && !startCarrying(at)) {
      if (!touch_.onlyScrolls) tell(touch_.target, GuiEvent::MouseMove, at);
      return;
    }
  }
  touch_.last = at;
  if (touch_.carried) root_.moved();
}

// The whole way since the press counts, so that the content stays beneath the finger.
bool Finger::startScrolling(Point at) {
  const Point by{at.x - touch_.last.x, at.y - touch_.last.y};
  // The innermost control that accepts the drag wins, so a list within a list scrolls first. If an
  // outer one takes it, the target's press is ended without a click; a target that follows the
  // finger itself is spared that.
  for (Ref<Control> control = touch_.target; control; control = control->parent_) {
    if (!control->dragged(by, control->fromScreen(at))) continue;
    if (control != touch_.target) endPress();
    touch_.follower = control;
    // Without a target the release cannot click.
    touch_.target = nullptr;
    haste_.forget();  // the next one may follow while the list still glides
    return true;
  }
  return false;
}

bool Finger::startCarrying(Point at) {
  if (!touch_.draggable) return false;
  endPress();
  touch_.target = nullptr;
  touch_.carried = touch_.draggable;
  haste_.forget();
  touch_.carried->raise(GuiEvent::DragBegin, {.at = at});
  return true;
}

void Finger::endPress() {
  // A point far outside tells the control that it was let go elsewhere.
  if (touch_.target) touch_.target->pressed(false, NOWHERE);
}

void Finger::cancel() {
  endPress();
  // touch_ is emptied before dropped() runs, so whatever that call starts is not wiped out
  // afterwards.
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
  else if (ended.onlyScrolls && !ended.moved)
    root_.raise(GuiEvent::Hasty, {.at = at});
  else if (ended.target && !ended.onlyScrolls)
    click(ended.target, meant, !ended.longTaken && under == ended.target.get() && haste_.isStillMeant(meant));
  // Press and release must both have missed the same modal frame, so a frame that opened under the
  // finger does not hear of it.
  if (missed && ended.outside == missed && !haste_.isHasty()) tell(missed, GuiEvent::ModalScreen, at);
  root_.raise(GuiEvent::MouseUp, {.at = at});
}

void Finger::drop(Control& carried, Point at) {
  root_.moved();  // the picture of what was carried leaves the finger
  // Otherwise the search would find the carried control itself, which may still lie under the
  // finger.
  carried.setPassesTouches(true);
  Control* under = reach(at, DROPS);
  carried.setPassesTouches(false);
  if (under) under->raise(GuiEvent::Drop, {.at = at, .dragged = &carried});
}

void Finger::click(const Ref<Control>& target, Point at, bool counts) {
  const Point inside = target->fromScreen(at);
  target->pressed(false, counts ? inside : NOWHERE);
  // The release has been told by now; only a click that counts goes on, and only if the target
  // outlived that call.
  if (!counts || !target) return;
  const double now = engine_.clock.seconds();
  const int part = target->partAt(inside);
  const bool twice = lastClicked_ == target && lastPart_ == part && now - lastClick_ < DOUBLE_SECONDS;
  lastClicked_ = target;
  lastPart_ = part;
  // A double click uses up both clicks: of clicks at 10.0, 10.2 and 10.4 seconds the second is
  // double and the third single, as it is measured from -1.
  lastClick_ = twice ? -1 : now;
  target->clicked();
  tell(target, GuiEvent::MouseUp, at);
  tell(target, GuiEvent::Click, at);
  if (twice) tell(target, GuiEvent::DoubleClick, at);
}

void Finger::update() {
  // What is reachable is looked up again, so a window that opened over the holder prevents the
  // long press. longTaken keeps it from repeating and keeps the release from clicking.
  if (touch_.down && !touch_.moved && !touch_.longTaken && touch_.holder &&
      engine_.clock.seconds() - touch_.since >= LONG_SECONDS && reach(touch_.last, TOUCH_LONG) == touch_.holder.get()) {
    touch_.longTaken = true;
    tell(touch_.holder, GuiEvent::LongPress, touch_.last);
  }
  haste_.watch();
}

}  // namespace engine
