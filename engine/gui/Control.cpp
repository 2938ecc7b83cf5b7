/*
 * Keeps the tree of controls together with each one's state, title, listeners and animations.
 * Calls on children go to whatever holder() gives, so a caller need not know whether they lie in
 * an inner control. Setters call changed() when the control's own look differs, and moved() when
 * those around it must know as well. run() files an animation under an id, advance() moves it on,
 * and finish() takes it off the list before its end step runs. Listeners and end steps run inside
 * Engine::call and may release the control or alter its lists, so the loops here walk copies.
 */
#include "engine/gui/Control.h"

#include <algorithm>

#include "engine/Engine.h"
#include "engine/core/Fault.h"
#include "engine/gui/Animation.h"
#include "engine/gui/Gui.h"
#include "engine/text/RichText.h"

namespace engine {
namespace {

// Buttons side by side bear letters of one size, which follows from the words of all.
void redrawWordsBeside(const Control& control) {
  if (!control.parent() || !(control.touches() & TOUCH_PRESS)) return;
  // The row is every sibling with the same y and height, the test that sizeOfLetters() makes for
  // buttons; the two must agree, or a button would keep letters of an outdated size.
  for (const auto& each : control.parent()->children())
    if (each->y() == control.y() && each->h() == control.h() && !each->title().empty()) each->changed();
}

}  // namespace

Control::Control(std::string name) : name_(std::move(name)) {}
// Defined here because the members hold Animation and RichRun, which the header only declares.
Control::~Control() = default;

void Control::destory() {
  // Hidden first, while parent_ is still set, so that moved() can reach those around it.
  setVisible(false);
  listeners_.clear();
  animations_.clear();
  if (parent_) {
    // Its place in the parent goes at once, so that a new control may take the name.
    auto& siblings = parent_->children_;
    const auto self = std::find_if(siblings.begin(), siblings.end(), [this](const auto& c) { return c.get() == this; });
    if (self != siblings.end()) {
      (void)self->release();
      siblings.erase(self);
      parent_->movedInside();
    }
    parent_ = nullptr;
  }
  // The children lose their parent before the list is cleared: one that is destroyed in turn then
  // skips the search among its siblings and leaves this list alone.
  for (const auto& child : children_) child->parent_ = nullptr;
  children_.clear();
  draws_.clear();
  Object::destory();
}

// --- children

Control* Control::child(std::string_view name) const {
  const Control& inner = const_cast<Control*>(this)->holder();
  for (const auto& child : inner.children_)
    if (child->name_ == name) return child.get();
  return nullptr;
}

Control* Control::find(std::string_view path) const {
  const Control* at = this;
  while (at && !path.empty()) {
    const std::string_view name = path.substr(0, path.find('/'));
    // Takes the slash along with the name, but no more than is left: of "a/bc" it removes 2
    // characters, then min(3, 2) = 2, which ends the loop. An empty path gives this control
    // itself.
    path.remove_prefix(std::min(name.size() + 1, path.size()));
    at = at->child(name);
  }
  return const_cast<Control*>(at);
}

void Control::attach(Own<Control> child) {
  if (Control& inner = holder(); &inner != this) return inner.attach(std::move(child));
  if (checksNames && this->child(child->name_)) throw Fault(name_ + " already has a child " + child->name_);
  child->parent_ = this;
  const int depth = child->depth();
  // Looks from the front for the last sibling that is no deeper and goes right after it: with
  // depths 0, 0, 5 a new 0 becomes the third. Among equals the newest is in front, and when all
  // are higher it goes first.
  const auto behind =
      std::find_if(children_.rbegin(), children_.rend(), [&](const auto& c) { return c->depth() <= depth; });
  Control& added = **children_.insert(behind.base(), std::move(child));
  added.replace();
  movedInside();
}

// Enters children_ directly, because attach() would follow holder(), which may lead to the very
// control being made. It checks no name and keeps no order of depth.
Control& Control::addHolder(std::string name) {
  Control& added = *children_.emplace_back(make<Control>(std::move(name)));
  added.parent_ = this;
  return added;
}

Own<Control> Control::detach(Control& child) {
  if (Control& inner = holder(); &inner != this) return inner.detach(child);
  const auto found = std::find_if(children_.begin(), children_.end(), [&](const auto& c) { return c.get() == &child; });
  // A control that is not a child here gives null and changes nothing. Otherwise the caller owns
  // the result, and dropping it, as remove() does, releases the child.
  if (found == children_.end()) return nullptr;
  Own<Control> taken = std::move(*found);
  children_.erase(found);
  taken->parent_ = nullptr;
  movedInside();
  return taken;
}

void Control::remove() {
  if (parent_) parent_->detach(*this);
}

void Control::removeChildren() {
  Control& inner = holder();
  // The list is emptied before anything else, and the old children live in gone until the method
  // returns, so movedInside() already sees the control without them.
  const auto gone = std::exchange(inner.children_, {});
  for (const auto& child : gone) child->parent_ = nullptr;
  inner.movedInside();
}

void Control::toFront() {
  if (!parent_) return;
  Control& parent = *parent_;
  const auto& all = parent.children_;
  // Already in front when it is last and the one before it is no deeper. Otherwise attach() puts
  // it in front of its equals, yet still behind siblings of greater depth.
  if (all.back().get() == this && (all.size() == 1 || all[all.size() - 2]->depth() <= depth())) return;
  parent.attach(parent.detach(*this));
}

// --- state

void Control::setVisible(bool on) {
  if (visible_ == on) return;
  visible_ = true;  // those around it see a difference either way
  moved();
  visible_ = on;
}

bool Control::isShown() const {
  for (const Control* at = this; at; at = at->parent_)
    if (!at->visible_) return false;
  return true;
}

void Control::setEnabled(bool on) {
  if (enabled_ == on) return;
  enabled_ = on;
  changed();
}

void Control::setGrey(bool on) {
  if (grey_ == on) return;
  grey_ = on;
  changed();
}

void Control::setAlpha(float alpha) {
  // Limited before the comparison, so that setting 300 twice counts as 255 both times and the
  // second call does nothing.
  alpha = std::clamp(alpha, 0.f, 255.f);
  if (alpha_ == alpha) return;
  alpha_ = alpha;
  moved();
}

void Control::setScale(float scale, Point anchor) {
  if (scale_ == scale && scaleAnchor_ == anchor) return;
  scale_ = scale;
  scaleAnchor_ = anchor;
  moved();
}

void Control::setRotation(float degrees, Point anchor) {
  if (degrees_ == degrees && scaleAnchor_ == anchor) return;
  degrees_ = degrees;
  // Scale and rotation share this one anchor: a rotation about another point also moves the point
  // about which the control is scaled.
  scaleAnchor_ = anchor;
  moved();
}

void Control::setClipsChildren(bool on) {
  clips_ = on;
  moved();
}

void Control::setTitle(std::string title) {
  // Compared with the title as it was given: title_ has lost its mark-up, so a marked title would
  // otherwise seem new each time.
  if ((titleRuns_.empty() ? title_ : markedTitle_) == title) return;
  title_ = std::move(title);
  markedTitle_.clear();
  titleRuns_.clear();
  readTitle(title_);
  changed();
  redrawWordsBeside(*this);
}

void Control::readTitle(const std::string& title) {
  const auto& read = Engine::current().gui.readTitle;
  std::vector<RichRun> runs = read ? read(title, font_, titleColour()) : std::vector<RichRun>();
  if (runs.empty()) return;
  RichText text;
  text.add(runs);
  titleRuns_ = std::move(runs);
  // Must come before title_ is replaced, for setTitle() passes title_ itself as the argument.
  // Without runs the method has returned by now, and a plain title stays as it is.
  markedTitle_ = title;
  title_ = text.plainText();
}

void Control::setFont(std::string font) {
  if (font_ == font) return;
  font_ = std::move(font);
  // The runs were read with the old font, so the marked title has to be read again;
  // setTitleColour() does the same for the colour.
  if (!titleRuns_.empty()) readTitle(std::string(markedTitle_));
  changed();
}

void Control::setTitleColour(Colour colour) {
  if (titleColour_ == colour) return;
  titleColour_ = colour;
  if (!titleRuns_.empty()) readTitle(std::string(markedTitle_));
  changed();
}

Colour Control::titleColour() const {
  return titleColour_ ? *titleColour_ : Engine::current().fonts.named(font_).colour;
}

void Control::setImage(std::string image) {
  if (image_ == image) return;
  image_ = std::move(image);
  changed();
}

void Control::setHint(std::string hint) {
  if (hint_ == hint) return;
  hint_ = std::move(hint);
  changed();
}

// --- events

void Control::on(GuiEvent event, Listener listener) {
  // Drops every listener of the event, those added with also() included.
  off(event);
  also(event, std::move(listener));
}

void Control::also(GuiEvent event, Listener listener) { listeners_.emplace_back(event, std::move(listener)); }

void Control::off(GuiEvent event) {
  std::erase_if(listeners_, [event](const auto& entry) { return entry.first == event; });
}

bool Control::hears(GuiEvent event) const {
  return std::any_of(listeners_.begin(), listeners_.end(), [event](const auto& entry) { return entry.first == event; });
}

unsigned Control::touches() const {
  // Kinds named by setTouches() count alone, even TOUCH_NONE. Otherwise the listeners add to what
  // the control's kind needs: one for LongPress gives 1 | 2 = 3.
  if (touches_) return *touches_;
  unsigned kinds = ownTouches();
  for (const auto& [event, listener] : listeners_) {
    if (event == GuiEvent::MouseDown || event == GuiEvent::MouseUp || event == GuiEvent::Click ||
        event == GuiEvent::DoubleClick || event == GuiEvent::MouseMove)
      kinds |= TOUCH_PRESS;
    if (event == GuiEvent::LongPress) kinds |= TOUCH_PRESS | TOUCH_LONG;
    if (event == GuiEvent::DragBegin) kinds |= TOUCH_PRESS | TOUCH_DRAG;
  }
  return kinds;
}

void Control::raise(GuiEvent event, GuiArgs args) {
  if (!args.window) args.window = this;
  std::vector<Listener> heard;  // a listener may change the list, or release this control
  for (const auto& [kind, listener] : listeners_)
    if (kind == event) heard.push_back(listener);
  if (heard.empty()) return;
  Engine& engine = Engine::current();
  engine.call("gui event", [&] {  // around them all, so that a released control lives on until the last has returned
    for (const Listener& listener : heard)
      if (isAlive()) engine.call("gui event", [&] { listener(args); });
  });
}

// --- animations

void Control::run(Own<Animation> animation, int id) {
  // One animation an id: the former one goes without its end step, before begin() reads where the
  // new one starts from.
  stop(id);
  animation->begin(*this);
  animations_.push_back({id, std::move(animation)});
  Engine::current().gui.wake(*this);
}

void Control::stop(int id) {
  std::erase_if(animations_, [id](const Running& running) { return running.id == id; });
}

Animation* Control::animation(int id) const {
  for (const Running& running : animations_)
    if (running.id == id) return running.animation.get();
  return nullptr;
}

void Control::finish(int id) {
  const auto found =
      std::find_if(animations_.begin(), animations_.end(), [id](const Running& r) { return r.id == id; });
  if (found == animations_.end()) return;
  // Taken out of the list but kept alive here, so that the end step can run another animation
  // under the same id without run() stopping this one.
  const Own<Animation> done = std::move(found->animation);
  animations_.erase(found);
  Engine::current().call("end of an animation", [&] {
    done->toEnd(*this);
    done->onEnd();
  });
}

bool Control::advance(float seconds) {
  Engine& engine = Engine::current();
  std::vector<int> ids;  // an end step may run, stop and replace animations
  for (const Running& running : animations_) ids.push_back(running.id);
  // An id whose animation an earlier end step has stopped is passed over. One started under a new
  // id waits for the next call, while one put under an id still to come is advanced in this pass.
  for (int id : ids) {
    const Ref<Animation> running = animation(id);
    if (!running) continue;
    bool ended = false, sound = false;
    engine.call("animation", [&] {
      ended = running->advance(*this, seconds).has_value();
      sound = true;
    });
    if (!running) continue;  // it stopped itself
    // sound stays false when advance() did not return normally; such an animation is dropped
    // without its end step rather than tried again each frame.
    if (!sound)
      stop(id);
    else if (ended)
      finish(id);
  }
  if (moves_ && isAlive()) engine.call("update", [&] { update(seconds); });
  return isAlive() && (moves_ || !animations_.empty());
}

void Control::animate(bool on) {
  moves_ = on;
  if (on) Engine::current().gui.wake(*this);
}

}  // namespace engine
