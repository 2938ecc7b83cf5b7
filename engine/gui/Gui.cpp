/*
 * Owns the tree of controls, passes input into it and turns it into a list to draw. Touches go to
 * the Finger, keys to the focused control if it can be reached. Each update advances the controls
 * that are awake, and draw walks the tree from the root, reusing the sprites of controls that have
 * not changed. Input, updates and painting all work on the same tree, so its bounds are refreshed
 * before they are used for drawing.
 */
#include "engine/gui/Gui.h"

#include <algorithm>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Controls.h"
#include "engine/gui/Finger.h"

namespace engine {
namespace {

constexpr float WIDTH = 640, HEIGHT = 960;
constexpr float CARRIED_ALPHA = 0.8f;

// Rectangles that only share an edge do not overlap.
bool overlaps(const Rect& a, const Rect& b) {
  return a.x < b.right() && b.x < a.right() && a.y < b.bottom() && b.y < a.bottom();
}

}  // namespace

void Frame::setLayer(Layer layer) {
  // Setting the same layer again leaves the order of the frames alone, whereas liftTo brings the
  // frame to the front each time.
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
  // Each control stands here at most once, guarded by its awake_ flag; Refs allow it to go
  // meanwhile.
  std::vector<Ref<Control>> awake;
  bool enabled = true;
  unsigned drawnWith = 0;
  Finger finger{engine, *root};
  bool acts = false;  // what the finger does is being heard
  Ref<Control> focus;

  explicit Impl(Engine& e) : engine(e) {
    root->setSize(WIDTH, HEIGHT);
    root->checksNames = true;
    list.greyOf = [this](Region region) { return engine.pictures.greyOf(region); };
  }

  void hear(const char* what, void (Finger::*act)(Point), Point at) {
    // isHasty() and place() read this: outside a finger's call they answer false and 0, so what a
    // timer or a key sets off is not taken for a touch.
    acts = true;
    engine.call(what, [&] { (finger.*act)(at); });
    acts = false;
  }

  // A hidden or fully transparent control takes its children with it. enter and leave must pair
  // up, since place, alpha, scale and clip hold for everything between them. Anchors are fractions
  // of the size: 0.5 of a width of 200 turns about 100.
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
    // Only the content of a scroll gets a view with a width; for other controls it stays empty,
    // and no row is treated as cut.
    auto* scroll = control.parent_ && control.parent_->clips_ ? dynamic_cast<Scroll*>(control.parent_) : nullptr;
    const Rect view = scroll ? viewOf(*scroll) : Rect{};
    for (size_t i = 0; i < control.children_.size(); ++i) {
      if (i % Control::BLOCK == 0 && !overlaps(control.blocks_[i / Control::BLOCK], seen)) {
        // Together with the loop's own step this lands on the first child of the next block.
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
    // An empty view has no width, which switches the fading off in walkInside.
    if (rows.w > scroll.w() + OVERHANG && rows.h > scroll.h() + OVERHANG) return {};
    return {scroll.corner().x, scroll.corner().y, scroll.w(), scroll.h()};
  }
  static bool isCut(const Control& row, const Rect& view) {
    const Rect& at = row.place_;
    // One unit of tolerance keeps rows that just touch the edge from fading through rounding.
    return at.y < view.y - 1 || at.bottom() > view.bottom() + 1 || at.x < view.x - 1 || at.right() > view.right() + 1;
  }

  // A row that the edge of its list cuts in two fades there, so that no line of text ends in its middle.
  void walkCut(Control& row, const Rect& view) {
    // The margin is 28 deep in 7 strips of 4. Their alphas are taken at the middle of each strip,
    // from 2/28, about 0.07, at the edge to 26/28, about 0.93.
    constexpr float STRIP = 4, MARGIN = 28;
    const Rect& at = row.place_;
    const bool above = at.y < view.y - 1;
    const bool below = at.bottom() > view.bottom() + 1;
    // A row that is cut both above or below and at a side fades only up and down.
    const bool across = !above && !below;
    const bool before = across ? at.x < view.x - 1 : above, after = across ? at.right() > view.right() + 1 : below;
    const float begin = across ? view.x : view.y, end = across ? view.right() : view.bottom();
    // Draws the whole row again under a narrow clip, so a row cut at one end may be walked eight
    // times. Strips that the row does not reach are left out.
    const auto part = [&](float from, float length, float alpha) {
      const Rect clip = across ? Rect{from, view.y, length, view.h} : Rect{view.x, from, view.w, length};
      if (!overlaps(row.extent_, clip)) return;
      list.enter({.alpha = alpha, .clip = &clip});
      walk(row);
      list.leave();
    };
    const float first = begin + (before ? MARGIN : 0);
    // The unfaded middle: in a view from 0 to 300, a row cut above gets 28 to 300. In one only 40
    // high and cut at both ends, 40 - 28 - 28 is below zero and becomes 0.
    part(first, std::max(0.f, end - (after ? MARGIN : 0) - first), 1);
    for (float depth = 0; depth < MARGIN; depth += STRIP) {
      const float alpha = (depth + STRIP / 2) / MARGIN;
      if (before) part(begin + depth, STRIP, alpha);
      if (after) part(end - depth - STRIP, STRIP, alpha);
    }
  }

  void paint(Control& control) {
    const unsigned generation = engine.pictures.generation();
    // Sprites point into the pictures, so a new generation of these makes the kept ones useless
    // even if the control is unchanged.
    if (!control.painted_ || control.paintedWith_ != generation) {
      control.painted_ = true;
      control.paintedWith_ = generation;
      control.sprites_.clear();
      control.paint(control.sprites_);
    }
    list.add(control.sprites_);
    // Lines are not kept among the sprites; they are added at each draw, above the control's own
    // sprites and below its children.
    for (const auto& draw : control.draws_)
      if (draw->kind == Draw::Kind::Line)
        list.line(draw->from, draw->to, draw->size, draw->colour, engine.pictures.white());
  }

  void drawCarried() {
    Control* carried = finger.carried();
    if (!carried) return;
    // walk adds the control's own place, so the origin is that of its parent, moved by the
    // finger's way. Coming last, it lies above everything in the tree, where the control is still
    // drawn as well.
    const Point at = carried->parent_ ? carried->parent_->toScreen({0, 0}) : Point{}, way = finger.way();
    list.enter({.origin = {at.x + way.x, at.y + way.y}, .alpha = CARRIED_ALPHA});
    walk(*carried);
    list.leave();
  }

  // What the player types into now: nothing that another window has covered.
  Ref<Control> edit() const {
    const bool isInReach =
        enabled && focus && finger.at(focus->toScreen({focus->w() / 2, focus->h() / 2})) == focus.get();
    return isInReach ? focus : nullptr;
  }
};

Gui::Gui(Engine& engine) : impl_(new Impl(engine)) {}
Gui::~Gui() = default;

Control& Gui::root() { return *impl_->root; }
Frame& Gui::makeFrame(std::string name) { return impl_->root->add<Frame>(std::move(name)); }
// Null too if the child of that name is not a Frame.
Frame* Gui::frame(std::string_view name) const { return dynamic_cast<Frame*>(impl_->root->child(name)); }
Control* Gui::at(Point point) const { return impl_->finger.at(point); }
bool Gui::isTooNew(Point point) const { return impl_->finger.haste().isTooNew(point); }
bool Gui::isHasty() const { return impl_->acts && impl_->finger.haste().isHasty(); }
int Gui::place() const { return impl_->acts ? impl_->finger.haste().place() : 0; }
void Gui::answered(int place) { impl_->finger.haste().answered(place); }
Control* Gui::focus() const { return impl_->focus.get(); }

void Gui::setFocus(Control* edit) {
  // The focus has changed before anybody hears of it, so a listener of InputEnd already sees the
  // new one. Setting the same edit again raises nothing.
  const Ref<Control> before = std::exchange(impl_->focus, edit);
  if (before) before->changed();
  if (edit) edit->changed();
  if (before && before != edit) before->raise(GuiEvent::InputEnd);
}

void Gui::setInputEnabled(bool on) {
  impl_->enabled = on;
  if (!on) impl_->finger.cancel();
}

void Gui::press(Point at) {
  if (impl_->enabled) impl_->hear("press", &Finger::press, at);
}

void Gui::move(Point at) {
  if (impl_->enabled && impl_->finger.isDown()) impl_->hear("move", &Finger::move, at);
}

void Gui::release(Point at) {
  if (impl_->enabled && impl_->finger.isDown()) impl_->hear("release", &Finger::release, at);
}

void Gui::loseTouch() { impl_->finger.cancel(); }

void Gui::type(std::string_view text) {
  if (const Ref<Control> edit = impl_->edit()) impl_->engine.call("type", [&] { edit->typed(text); });
}

// Return would send what a window writes: a text of many lines is one to it.
void Gui::paste(std::string text) {
  std::ranges::replace(text, '\n', ' ');
  type(text);
}

void Gui::backspace(bool ahead) {
  if (const Ref<Control> edit = impl_->edit()) impl_->engine.call("type", [&] { edit->erased(ahead); });
}

void Gui::moveCursor(int by, bool selects) {
  if (const Ref<Control> edit = impl_->edit()) edit->cursorMoved(by, selects);
}

std::string Gui::selected() const {
  const auto* edit = dynamic_cast<const Edit*>(impl_->edit().get());
  return edit ? edit->selected() : "";
}

void Gui::update(float seconds) {
  impl_->finger.update();
  // The list is taken out first, as advance may wake controls, which then wait for the next
  // update. The flag is cleared before the call so that a control can wake itself.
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

bool Gui::isMoving() const { return !impl_->awake.empty() || impl_->finger.isDown(); }

bool Gui::isChanged() const {
  // The second test catches pictures that were made anew since the last draw, when no control has
  // changed.
  return impl_->root->treeChanged_ || impl_->drawnWith != impl_->engine.pictures.generation();
}

const DrawList& Gui::draw(const std::function<void()>& around) {
  // Painting may fill the last page of pictures; then all are made anew, and so is the list.
  for (int tries = 0; tries < 3; ++tries) {
    const unsigned generation = impl_->drawnWith = impl_->engine.pictures.generation();
    // Cleared before the walk, so a change made while painting is still seen by isChanged
    // afterwards.
    impl_->root->treeChanged_ = false;
    impl_->root->extent();
    impl_->list.clear({0, 0, WIDTH, HEIGHT});
    impl_->walk(*impl_->root);
    impl_->drawCarried();
    // Called in each try, because the list was emptied and what it added is gone.
    if (around) around();
    // After a third try that also changed the generation, the list is returned as it is; drawnWith
    // then differs, so isChanged asks for another draw.
    if (impl_->engine.pictures.generation() == generation) break;
  }
  impl_->engine.pictures.endFrame();
  return impl_->list;
}

void Gui::showed(bool all) { impl_->finger.haste().showed(all); }

}  // namespace engine
