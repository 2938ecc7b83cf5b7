#include "engine/gui/Gui.h"

#include <algorithm>
#include <cmath>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Animation.h"
#include "engine/gui/Controls.h"

namespace engine {
namespace {

constexpr float WIDTH = 640, HEIGHT = 960;
constexpr float STILL = 8;               // a finger trembles by that much
constexpr double LONG_SECONDS = 0.5, DOUBLE_SECONDS = 0.3;
constexpr float CARRIED_ALPHA = 0.8f;

bool overlaps(const Rect& a, const Rect& b) {
  return a.x < b.right() && b.x < a.right() && a.y < b.bottom() && b.y < a.bottom();
}

}  // namespace

void Frame::setLayer(Layer layer) {
  if (layer_ == layer) return;
  layer_ = layer;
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
  struct {
    bool down = false, moved = false, longTaken = false;
    Ref<Control> target, follower, carried;
    Point from, last;
    double since = 0;
  } touch;
  Ref<Control> focus, lastClicked;
  double lastClick = -1;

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
    if (!control.children_.empty()) {
      const Rect seen = list.visible();
      for (size_t i = 0; i < control.children_.size(); ++i)
        if (overlaps(control.extents_[i], seen)) walk(*control.children_[i]);
    }
    list.leave();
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
      if (draw->kind == Draw::Kind::Line) list.line(draw->from, draw->to, draw->size, draw->colour, engine.pictures.white());
  }

  void drawCarried() {
    if (!touch.carried) return;
    Control& control = *touch.carried;
    const Point at = control.parent_ ? control.parent_->toScreen({0, 0}) : Point{};
    list.enter({.origin = {at.x + touch.last.x - touch.from.x, at.y + touch.last.y - touch.from.y}, .alpha = CARRIED_ALPHA});
    walk(control);
    list.leave();
  }

  // --- touches

  static Control* hit(Control& control, Point onScreen) {
    if (!control.visible_ || control.passes_ || !control.enabled_) return nullptr;
    const bool inside = Rect{0, 0, control.w(), control.h()}.contains(control.fromScreen(onScreen));
    if (control.clips_ && !inside) return nullptr;
    for (size_t i = control.children_.size(); i-- > 0;)
      if (Control* found = hit(*control.children_[i], onScreen)) return found;
    return inside && control.touches() != TOUCH_NONE ? &control : nullptr;
  }

  // What lies below a modal frame is out of reach, but for frames of its group.
  Control* reach(Point at, Frame** modal = nullptr) const {
    Frame* blocking = nullptr;
    const auto& frames = root->children_;
    for (size_t i = frames.size(); i-- > 0;) {
      auto* frame = dynamic_cast<Frame*>(frames[i].get());
      if (blocking && !(frame && blocking->group() > 0 && frame->group() == blocking->group())) continue;
      if (Control* found = hit(*frames[i], at)) return found;
      if (!blocking && frame && frame->isModal() && frame->isVisible()) blocking = frame;
    }
    if (modal) *modal = blocking;
    return nullptr;
  }

  void endPress(Point at) {
    if (touch.target) touch.target->pressed(false, touch.target->fromScreen(at));
  }

  void startMoving(Point at) {
    touch.moved = true;
    const Point by{at.x - touch.last.x, at.y - touch.last.y};
    for (Control* control = touch.target.get(); control; control = control->parent_)
      if (control->dragged(by, control->fromScreen(at))) {
        touch.follower = control;
        if (control != touch.target.get()) endPress({-1, -1});
        touch.target = nullptr;
        return;
      }
    if (!touch.target || !(touch.target->touches() & TOUCH_DRAG)) return;
    touch.carried = touch.target;
    endPress({-1, -1});
    touch.carried->raise(GuiEvent::DragBegin, {.at = at});
  }

  // The nearest control under the finger that takes what is dropped.
  void drop(Point at) {
    const Ref<Control> carried = std::exchange(touch.carried, nullptr);
    carried->setPassesTouches(true);
    Control* under = reach(at);
    carried->setPassesTouches(false);
    while (under && !under->hears(GuiEvent::Drop)) under = under->parent_;
    if (under) under->raise(GuiEvent::Drop, {.at = at, .dragged = carried.get()});
  }

  void click(Point at) {
    const Ref<Control> target = touch.target;
    target->pressed(false, target->fromScreen(at));
    const Rect inside{0, 0, target->w(), target->h()};
    if (touch.longTaken || !inside.contains(target->fromScreen(at))) return;
    const double now = engine.clock.seconds();
    const bool twice = lastClicked == target && now - lastClick < DOUBLE_SECONDS;
    lastClicked = target;
    lastClick = twice ? -1 : now;
    target->raise(GuiEvent::MouseUp, {.at = at});
    if (target) target->raise(GuiEvent::Click, {.at = at});
    if (target && twice) target->raise(GuiEvent::DoubleClick, {.at = at});
  }
};

Gui::Gui(Engine& engine) : impl_(new Impl(engine)) {}
Gui::~Gui() = default;

Control& Gui::root() { return *impl_->root; }
Frame& Gui::makeFrame(std::string name) { return impl_->root->add<Frame>(std::move(name)); }
Frame* Gui::frame(std::string_view name) const { return dynamic_cast<Frame*>(impl_->root->child(name)); }
Control* Gui::at(Point point) const { return impl_->reach(point); }
Control* Gui::focus() const { return impl_->focus.get(); }

void Gui::setFocus(Control* edit) {
  const Ref<Control> before = std::exchange(impl_->focus, edit);
  if (before) before->changed();
  if (edit) edit->changed();
}

void Gui::setInputEnabled(bool on) {
  impl_->enabled = on;
  if (on) return;
  impl_->endPress({-1, -1});
  impl_->touch = {};
}

void Gui::press(Point at) {
  if (!impl_->enabled) return;
  auto& touch = impl_->touch;
  Control* target = impl_->reach(at);
  touch = {.down = true, .target = target, .from = at, .last = at, .since = impl_->engine.clock.seconds()};
  setFocus(dynamic_cast<Edit*>(target));
  if (target) {
    target->pressed(true, target->fromScreen(at));
    target->raise(GuiEvent::MouseDown, {.at = at});
  }
  impl_->root->raise(GuiEvent::MouseDown, {.at = at});
}

void Gui::move(Point at) {
  auto& touch = impl_->touch;
  if (!touch.down || !impl_->enabled) return;
  if (touch.target && !touch.target->isShown()) touch.target = nullptr;
  const Point by{at.x - touch.last.x, at.y - touch.last.y};
  if (touch.follower) {
    touch.follower->dragged(by, touch.follower->fromScreen(at));
  } else if (!touch.moved) {
    if (std::hypot(at.x - touch.from.x, at.y - touch.from.y) < STILL) return;
    impl_->startMoving(at);
  } else if (touch.target && !touch.carried) {
    touch.target->raise(GuiEvent::MouseMove, {.at = at});
  }
  touch.last = at;
  if (touch.carried) impl_->root->moved();
}

void Gui::release(Point at) {
  auto& touch = impl_->touch;
  if (!touch.down || !impl_->enabled) return;
  touch.down = false;
  Frame* modal = nullptr;
  const bool outside = !impl_->reach(touch.from, &modal) && modal;
  const Ref<Frame> touchedOutside = outside ? modal : nullptr;
  if (touch.target && !touch.target->isShown()) touch.target = nullptr;

  if (touch.follower)
    touch.follower->dropped();
  else if (touch.carried)
    impl_->drop(at);
  else if (touch.target)
    impl_->click(at);
  touch = {};
  if (touchedOutside) touchedOutside->raise(GuiEvent::ModalScreen, {.at = at});
  impl_->root->raise(GuiEvent::MouseUp, {.at = at});
  impl_->root->moved();
}

void Gui::type(std::string_view text) {
  if (impl_->focus && impl_->enabled) impl_->focus->typed(text);
}

void Gui::backspace() {
  if (impl_->focus && impl_->enabled) impl_->focus->erased();
}

void Gui::update(float seconds) {
  auto& touch = impl_->touch;
  if (touch.down && !touch.moved && !touch.longTaken && touch.target && touch.target->hears(GuiEvent::LongPress) &&
      impl_->engine.clock.seconds() - touch.since >= LONG_SECONDS) {
    touch.longTaken = true;
    touch.target->raise(GuiEvent::LongPress, {.at = touch.last});
  }
  const auto awake = std::exchange(impl_->awake, {});
  for (const Ref<Control>& control : awake)
    if (control && control->advance(seconds)) wake(*control);
}

void Gui::wake(Control& control) {
  if (std::find(impl_->awake.begin(), impl_->awake.end(), Ref(&control)) == impl_->awake.end()) impl_->awake.push_back(&control);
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
