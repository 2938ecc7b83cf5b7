#include "engine/gui/Gui.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Animation.h"
#include "engine/gui/Controls.h"

namespace engine {
namespace {

constexpr float WIDTH = 640, HEIGHT = 960;
constexpr float STILL = 8;  // a finger trembles by that much
constexpr double LONG_SECONDS = 0.5, DOUBLE_SECONDS = 0.3;
constexpr float SAME_PLACE = 30;  // a finger that taps again hits within that
constexpr float CARRIED_ALPHA = 0.8f;
constexpr Point NOWHERE{-1e6f, -1e6f};
constexpr unsigned DROPS = 8;  // beside the kinds of touch: takes what is dropped, or keeps it from below

bool overlaps(const Rect& a, const Rect& b) {
  return a.x < b.right() && b.x < a.right() && a.y < b.bottom() && b.y < a.bottom();
}

}  // namespace

void Frame::setLayer(Layer layer) {
  if (layer_ == layer) return;
  layer_ = layer;
  toFront();
}

void Frame::liftTo(Layer layer) {
  lift_ = layer;
  toFront();
}

void Frame::setModal(bool on, int group) {
  modal_ = on;
  group_ = group;
}

struct Gui::Impl {
  Engine& engine;
  Own<Control> root = make<Control>("root");
  DrawList list;
  std::vector<Ref<Control>> awake;
  bool enabled = true;
  unsigned drawnWith = 0;

  // The touch under way.
  struct Touch {
    bool down = false, moved = false, longTaken = false;
    Ref<Control> target, holder, draggable;  // what takes a press, a long press and a drag there
    Ref<Control> follower, carried;          // what the finger scrolls or carries
    Ref<Frame> outside;                      // the modal frame that it missed
    Point from, last;
    double since = 0;
  } touch;
  Ref<Control> focus, lastClicked;
  int lastPart = 0;
  double lastClick = -1;

  // Where the player has tapped, and since when something else lies there.
  struct Tap {
    Point at = NOWHERE;
    std::string meant, said;  // the name of what he tapped, and what it said
    Ref<Control> under;
    std::string says;
    double since = -1, saysSince = -1;
  } tap;

  // Its title without figures: a count or a price goes on to mean the same.
  static std::string wordsOf(const Control* control) {
    std::string words = control ? control->title() : "";
    std::erase_if(words, [](char sign) { return sign >= '0' && sign <= '9'; });
    return words;
  }

  explicit Impl(Engine& e) : engine(e) {
    root->setSize(WIDTH, HEIGHT);
    root->checksNames = true;
    list.greyOf = [this](Region region) { return engine.pictures.greyOf(region); };
  }

  // --- drawing

  void walk(Control& control) {
    if (!control.visible_ || control.alpha_ <= 0) return;
    const Rect inside{0, 0, control.place_.w, control.place_.h};
    list.enter({.origin = {control.place_.x, control.place_.y},
                .alpha = control.alpha_ / 255,
                .scale = control.scale_,
                .degrees = control.degrees_,
                .anchor = {inside.w * control.scaleAnchor_.x, inside.h * control.scaleAnchor_.y},
                .grey = control.grey_ || !control.enabled_,
                .clip = control.clips_ ? &inside : nullptr});
    paint(control);
    if (!control.children_.empty()) walkInside(control);
    list.leave();
  }

  void walkInside(Control& control) {
    control.inside();  // the bounds below are up to date
    const Rect seen = list.visible();
    auto* scroll = control.parent_ && control.parent_->clips_ ? dynamic_cast<Scroll*>(control.parent_) : nullptr;
    const Rect view = scroll ? viewOf(*scroll) : Rect{};
    for (size_t i = 0; i < control.children_.size(); ++i) {
      if (i % Control::BLOCK == 0 && !overlaps(control.blocks_[i / Control::BLOCK], seen)) {
        i += Control::BLOCK - 1;
        continue;
      }
      Control& child = *control.children_[i];
      if (overlaps(control.extents_[i], seen)) view.w > 0 && isCut(child, view) ? walkCut(child, view) : walk(child);
    }
  }

  // The part of a list's content that is in view. Of a map, which scrolls both ways, nothing: it has no rows.
  static Rect viewOf(Scroll& scroll) {
    constexpr float OVERHANG = 30;  // of glows and red dots
    const Rect rows = scroll.content().contentExtent();
    if (rows.w > scroll.w() + OVERHANG && rows.h > scroll.h() + OVERHANG) return {};
    return {scroll.corner().x, scroll.corner().y, scroll.w(), scroll.h()};
  }
  static bool isCut(const Control& row, const Rect& view) {
    const Rect& at = row.place_;
    return at.y < view.y - 1 || at.bottom() > view.bottom() + 1 || at.x < view.x - 1 || at.right() > view.right() + 1;
  }

  // A row that the edge of its list cuts in two fades there, so that no line of text ends in its middle.
  void walkCut(Control& row, const Rect& view) {
    constexpr float STRIP = 4, MARGIN = 28;
    const Rect& at = row.place_;
    const bool above = at.y<view.y - 1, below = at.bottom()> view.bottom() + 1, across = !above && !below;
    const bool before = across ? at.x < view.x - 1 : above, after = across ? at.right() > view.right() + 1 : below;
    const float begin = across ? view.x : view.y, end = across ? view.right() : view.bottom();
    const auto part = [&](float from, float length, float alpha) {
      const Rect clip = across ? Rect{from, view.y, length, view.h} : Rect{view.x, from, view.w, length};
      if (!overlaps(row.extent_, clip)) return;
      list.enter({.alpha = alpha, .clip = &clip});
      walk(row);
      list.leave();
    };
    const float first = begin + (before ? MARGIN : 0);
    part(first, std::max(0.f, end - (after ? MARGIN : 0) - first), 1);
    for (float depth = 0; depth < MARGIN; depth += STRIP) {
      const float alpha = (depth + STRIP / 2) / MARGIN;
      if (before) part(begin + depth, STRIP, alpha);
      if (after) part(end - depth - STRIP, STRIP, alpha);
    }
  }

  void paint(Control& control) {
    const unsigned generation = engine.pictures.generation();
    if (!control.painted_ || control.paintedWith_ != generation) {
      control.painted_ = true;
      control.paintedWith_ = generation;
      control.sprites_.clear();
      control.paint(control.sprites_);
    }
    list.add(control.sprites_);
    for (const auto& draw : control.draws_)
      if (draw->kind == Draw::Kind::Line)
        list.line(draw->from, draw->to, draw->size, draw->colour, engine.pictures.white());
  }

  void drawCarried() {
    if (!touch.carried) return;
    Control& control = *touch.carried;
    const Point at = control.parent_ ? control.parent_->toScreen({0, 0}) : Point{};
    list.enter(
        {.origin = {at.x + touch.last.x - touch.from.x, at.y + touch.last.y - touch.from.y}, .alpha = CARRIED_ALPHA});
    walk(control);
    list.leave();
  }

  // --- touches

  static bool takes(const Control& control, unsigned kind) {
    if (kind != DROPS) return control.touches() & kind;
    return control.hears(GuiEvent::Drop) || control.touches() == TOUCH_ALL;
  }

  static Control* hit(Control& control, Point at, unsigned kind) {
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
  Control* reach(Point at, unsigned kind, Frame** modal = nullptr) const {
    Frame* blocking = nullptr;
    const auto& frames = root->children_;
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

  // Hidden and disabled controls lose the touch that they hold.
  static bool isUsable(const Control& control) {
    for (const Control* at = &control; at; at = at->parent_)
      if (!at->visible_ || !at->enabled_) return false;
    return true;
  }

  static void tell(const Ref<Control>& control, GuiEvent event, Point at) {
    if (control) control->raise(event, {.at = at, .index = control->partAt(control->fromScreen(at))});
  }

  void watchTap() {
    Control* under = reach(tap.at, TOUCH_PRESS);
    const double now = engine.clock.seconds();
    if (under != tap.under.get()) tap.since = now;
    tap.under = under;
    std::string says = wordsOf(under);
    if (says != tap.says) tap.saysSince = now;
    tap.says = std::move(says);
  }

  // What has just come up where the player tapped is not what his second tap is meant for, unless it is the same button
  // of another window: whoever goes back twice knows what he does. A button that says something else by now is another
  // one. Nor does the second tap close what has come up beside it.
  bool isTooNew(Point at) {
    if (std::hypot(at.x - tap.at.x, at.y - tap.at.y) > SAME_PLACE) return false;
    watchTap();
    const Control* target = reach(at, TOUCH_PRESS);
    const auto isNew = [this](double since) { return engine.clock.seconds() - since < DOUBLE_SECONDS; };
    if ((target ? target->name() : "") != tap.meant) return isNew(tap.since);
    const std::string says = wordsOf(target);
    return !tap.said.empty() && !says.empty() && says != tap.said && isNew(tap.saysSince);
  }

  void press(Point at) {
    cancel();  // of a touch whose release was lost
    if (isTooNew(at)) return;
    Frame* missed = nullptr;
    Control* target = reach(at, TOUCH_PRESS, &missed);
    const std::string says = wordsOf(target);
    tap = {at, target ? target->name() : "", says, target, says};
    touch = {
        .down = true, .target = target, .outside = missed, .from = at, .last = at, .since = engine.clock.seconds()};
    if (Control* holder = reach(at, TOUCH_LONG); holder && holder->hears(GuiEvent::LongPress)) touch.holder = holder;
    if (Control* draggable = reach(at, TOUCH_DRAG); draggable && draggable->hears(GuiEvent::DragBegin))
      touch.draggable = draggable;
    engine.gui.setFocus(dynamic_cast<Edit*>(target));
    if (target) target->pressed(true, target->fromScreen(at));
    tell(touch.target, GuiEvent::MouseDown, at);
    root->raise(GuiEvent::MouseDown, {.at = at});
  }

  void move(Point at) {
    const Ref<Control> held = touch.follower ? touch.follower : touch.carried ? touch.carried : touch.target;
    if (held && !isUsable(*held)) {
      cancel();
      touch.down = true;
    }
    if (touch.follower) {
      touch.follower->dragged({at.x - touch.last.x, at.y - touch.last.y}, touch.follower->fromScreen(at));
    } else if (!touch.carried) {
      if (!touch.moved && std::hypot(at.x - touch.from.x, at.y - touch.from.y) < STILL) return;
      touch.moved = true;
      if (!startScrolling(at) && !startCarrying(at)) {
        tell(touch.target, GuiEvent::MouseMove, at);
        return;
      }
    }
    touch.last = at;
    if (touch.carried) root->moved();
  }

  // The whole way since the press counts, so that the content stays beneath the finger.
  bool startScrolling(Point at) {
    const Point by{at.x - touch.last.x, at.y - touch.last.y};
    for (Ref<Control> control = touch.target; control; control = control->parent_) {
      if (!control->dragged(by, control->fromScreen(at))) continue;
      if (control != touch.target) endPress();
      touch.follower = control;
      touch.target = nullptr;
      return true;
    }
    return false;
  }

  bool startCarrying(Point at) {
    if (!touch.draggable) return false;
    endPress();
    touch.target = nullptr;
    touch.carried = touch.draggable;
    touch.carried->raise(GuiEvent::DragBegin, {.at = at});
    return true;
  }

  void endPress() {
    if (touch.target) touch.target->pressed(false, NOWHERE);
  }

  void cancel() {
    endPress();
    const Touch ended = std::exchange(touch, {});
    if (ended.follower) ended.follower->dropped();
    if (ended.carried) root->moved();
  }

  void release(Point at) {
    const Touch ended = std::exchange(touch, {});  // a listener may end or start a touch
    Frame* missed = nullptr;
    Control* under = reach(at, TOUCH_PRESS, &missed);  // what has opened since the press keeps the release from it
    if (ended.follower)
      ended.follower->dropped();
    else if (ended.carried)
      drop(*ended.carried, at);
    else if (ended.target)
      click(ended.target, at, !ended.longTaken && under == ended.target.get());
    if (missed && ended.outside == missed) tell(missed, GuiEvent::ModalScreen, at);
    root->raise(GuiEvent::MouseUp, {.at = at});
  }

  void drop(Control& carried, Point at) {
    root->moved();  // its picture leaves the finger
    carried.setPassesTouches(true);
    Control* under = reach(at, DROPS);
    carried.setPassesTouches(false);
    if (under) under->raise(GuiEvent::Drop, {.at = at, .dragged = &carried});
  }

  void click(const Ref<Control>& target, Point at, bool counts) {
    const Point inside = target->fromScreen(at);
    target->pressed(false, counts ? inside : NOWHERE);
    if (!counts || !target) return;
    const double now = engine.clock.seconds();
    const int part = target->partAt(inside);
    const bool twice = lastClicked == target && lastPart == part && now - lastClick < DOUBLE_SECONDS;
    lastClicked = target;
    lastPart = part;
    lastClick = twice ? -1 : now;
    target->clicked();
    tell(target, GuiEvent::MouseUp, at);
    tell(target, GuiEvent::Click, at);
    if (twice) tell(target, GuiEvent::DoubleClick, at);
  }
};

Gui::Gui(Engine& engine) : impl_(new Impl(engine)) {}
Gui::~Gui() = default;

Control& Gui::root() { return *impl_->root; }
Frame& Gui::makeFrame(std::string name) { return impl_->root->add<Frame>(std::move(name)); }
Frame* Gui::frame(std::string_view name) const { return dynamic_cast<Frame*>(impl_->root->child(name)); }
Control* Gui::at(Point point) const { return impl_->reach(point, TOUCH_PRESS); }
bool Gui::isTooNew(Point point) const { return impl_->isTooNew(point); }
Control* Gui::focus() const { return impl_->focus.get(); }

void Gui::setFocus(Control* edit) {
  const Ref<Control> before = std::exchange(impl_->focus, edit);
  if (before) before->changed();
  if (edit) edit->changed();
}

void Gui::setInputEnabled(bool on) {
  impl_->enabled = on;
  if (!on) impl_->cancel();
}

void Gui::press(Point at) {
  if (impl_->enabled) impl_->engine.call("press", [&] { impl_->press(at); });
}

void Gui::move(Point at) {
  if (impl_->enabled && impl_->touch.down) impl_->engine.call("move", [&] { impl_->move(at); });
}

void Gui::release(Point at) {
  if (impl_->enabled && impl_->touch.down) impl_->engine.call("release", [&] { impl_->release(at); });
}

void Gui::type(std::string_view text) {
  const Ref<Control> edit = impl_->focus;
  if (edit && impl_->enabled && Impl::isUsable(*edit)) impl_->engine.call("type", [&] { edit->typed(text); });
}

// Return would send what a window writes: a text of many lines is one to it.
void Gui::paste(std::string text) {
  std::ranges::replace(text, '\n', ' ');
  type(text);
}

void Gui::backspace(bool ahead) {
  const Ref<Control> edit = impl_->focus;
  if (edit && impl_->enabled && Impl::isUsable(*edit)) impl_->engine.call("type", [&] { edit->erased(ahead); });
}

void Gui::moveCursor(int by) {
  const Ref<Control> edit = impl_->focus;
  if (edit && impl_->enabled && Impl::isUsable(*edit)) edit->cursorMoved(by);
}

void Gui::update(float seconds) {
  auto& touch = impl_->touch;
  if (touch.down && !touch.moved && !touch.longTaken && touch.holder &&
      impl_->engine.clock.seconds() - touch.since >= LONG_SECONDS &&
      impl_->reach(touch.last, TOUCH_LONG) == touch.holder.get()) {
    touch.longTaken = true;
    Impl::tell(touch.holder, GuiEvent::LongPress, touch.last);
  }
  impl_->watchTap();
  for (const Ref<Control>& control : std::exchange(impl_->awake, {})) {
    if (!control) continue;
    control->awake_ = false;
    if (control->advance(seconds)) wake(*control);
  }
}

void Gui::wake(Control& control) {
  if (std::exchange(control.awake_, true)) return;
  impl_->awake.push_back(&control);
}

bool Gui::isMoving() const { return !impl_->awake.empty() || impl_->touch.down; }

bool Gui::isChanged() const {
  return impl_->root->treeChanged_ || impl_->drawnWith != impl_->engine.pictures.generation();
}

const DrawList& Gui::draw() {
  // Painting may fill the last page of pictures; then all are made anew, and so is the list.
  for (int tries = 0; tries < 3; ++tries) {
    const unsigned generation = impl_->drawnWith = impl_->engine.pictures.generation();
    impl_->root->treeChanged_ = false;
    impl_->root->extent();
    impl_->list.clear({0, 0, WIDTH, HEIGHT});
    impl_->walk(*impl_->root);
    impl_->drawCarried();
    if (impl_->engine.pictures.generation() == generation) break;
  }
  return impl_->list;
}

}  // namespace engine
