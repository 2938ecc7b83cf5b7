// Windows onto what is larger than they are: the scroll and the pages.

#include <algorithm>
#include <cmath>

#include "engine/Engine.h"
#include "engine/draw/Pictures.h"
#include "engine/gui/Animation.h"
#include "engine/gui/Controls.h"

namespace engine {
namespace {

// Moves a large content behind a smaller window, either freely or page by page. In the scroll,
// drags, glides and animated jumps all end in scrollTo(), which alone changes corner_ and keeps it
// within farthest(). A drag measures speed_, dropped() lets it run on, and update() slows it or
// closes in on target_; a new press or setCorner() cancels both. Pages sit side by side on a strip
// that is shifted by whole widths.
constexpr float SLOWING = 4, SLOWEST = 20, GLIDE = 12;  // of a scroll that was let go
constexpr float MEASURED = 0.024f;  // seconds that tell a finger's speed: steps may have waited, and come all at once
constexpr int TURN_ID = -1;         // of a page's own animation

}  // namespace

Scroll::Scroll(std::string name) : Control(std::move(name)), content_(addHolder("content")) { setClipsChildren(true); }

void Scroll::setAcross(bool on) {
  across_ = on;
  down_ = !on;
}

// The largest corner: content of 300 by 1000 in a window of 300 by 400 gives {0, 600}. A direction
// that does not scroll stays 0.
Point Scroll::farthest() const {
  const Rect inside = content_.contentExtent();
  const Size size = contentSize_.value_or(Size{inside.right(), inside.bottom()});
  return {across_ ? std::max(0.f, size.w - w()) : 0, down_ ? std::max(0.f, size.h - h()) : 0};
}

float Scroll::longest() const { return down_ ? farthest().y : farthest().x; }

float Scroll::nextOffset() const {
  const Point next = target_.value_or(corner_);
  return down_ ? next.y : next.x;
}

void Scroll::setContentSize(std::optional<Size> size) {
  contentSize_ = size;
  changed();
}

void Scroll::setBar(std::string picture, std::string track, float width) {
  bar_ = std::move(picture);
  track_ = std::move(track);
  barWidth_ = width;
  changed();
}

void Scroll::paint(std::vector<Sprite>& to) {
  constexpr float SHORTEST = 30;
  Control::paint(to);
  if (bar_.empty()) return;
  const Point more = farthest();
  const float width = barWidth_;
  const auto add = [&](Rect bar, Rect track) {
    Pictures& pictures = Engine::current().pictures;
    if (!track_.empty()) to.push_back({track, pictures.region(track_, {Wanted::Use::Bar, track.w, track.h}), Colour{}});
    to.push_back({bar, pictures.region(bar_, {Wanted::Use::Bar, width, width}), Colour{}});
  };
  // A bar's share of the whole, but never too short to be seen.
  const auto lengthOf = [&](float seen, float hidden) { return std::max(seen * seen / (seen + hidden), SHORTEST); };
  if (const float length = lengthOf(w(), more.x); more.x > 0)
    add({(w() - length) * corner_.x / more.x, h() - width, length, width}, {0, h() - width, w(), width});
  // With 400 in view and 600 hidden the bar is 160 long, and at corner 300 it lies at 120. Nothing
  // hidden means no bar and no division by 0.
  if (const float length = lengthOf(h(), more.y); more.y > 0)
    add({w() - width, (h() - length) * corner_.y / more.y, width, length}, {w() - width, 0, width, h()});
}

void Scroll::scrollTo(Point corner) {
  const Point most = farthest(), kept{std::clamp(corner.x, 0.f, most.x), std::clamp(corner.y, 0.f, most.y)};
  if (kept == corner_) return;
  corner_ = kept;
  // Only the picture is put on whole units; corner_ keeps its fraction, so that slow steps add up.
  content_.setPos(-std::round(kept.x), -std::round(kept.y));
  changed();
  raise(GuiEvent::ScrollChange);
}

void Scroll::setOffset(float offset, bool animated) {
  setCorner(down_ ? Point{corner_.x, offset} : Point{offset, corner_.y}, animated);
}

void Scroll::setCorner(Point corner, bool animated) {
  speed_ = {};
  target_.reset();
  if (!animated) return scrollTo(corner);
  const Point most = farthest();
  target_ = {std::clamp(corner.x, 0.f, most.x), std::clamp(corner.y, 0.f, most.y)};
  animate(true);
}

void Scroll::pressed(bool down, Point) {
  if (!down) return;
  speed_ = {};  // a touch holds the content
  target_.reset();
}

bool Scroll::dragged(Point by, Point) {
  if (!follows_) return false;
  const float x = std::abs(by.x), y = std::abs(by.y);
  // The direction is judged only until the scroll is held; after that the finger may stray.
  if (!held_ && across_ != down_ && (across_ ? x <= y : y <= x)) return false;  // it goes another way
  const double now = Engine::current().clock.seconds();
  const float passed = std::max(float(now - lastMove_), 1e-4f), kept = std::exp(-passed / MEASURED),
              part = (1 - kept) / passed;
  // An average that fades with time, not with the number of steps: 10 units in 0.024 seconds from
  // rest give about 263 a second, a steady finger comes closer to its true speed. The first step
  // only starts the clock, since lastMove_ belongs to an earlier drag.
  speed_ = held_ ? Point{speed_.x * kept - by.x * part, speed_.y * kept - by.y * part} : Point{};
  held_ = true;
  lastMove_ = now;
  scrollTo({corner_.x - by.x, corner_.y - by.y});
  return true;
}

void Scroll::dropped() {
  held_ = false;
  // A finger that rested before it was lifted throws nothing.
  if (Engine::current().clock.seconds() - lastMove_ > 0.1) speed_ = {};
  animate(std::hypot(speed_.x, speed_.y) > SLOWEST);
}

void Scroll::update(float seconds) {
  if (target_) {
    const Point left{target_->x - corner_.x, target_->y - corner_.y};
    const bool there = std::hypot(left.x, left.y) < 1;
    // Takes a share of what is left: at 60 frames a second 0.2, so 100 becomes 80, then 64. The
    // limit of 1 keeps a long frame from overshooting.
    const float part = std::min(1.f, seconds * GLIDE);
    scrollTo(there ? *target_ : Point{corner_.x + left.x * part, corner_.y + left.y * part});
    if (there) target_.reset();
  } else {
    const Point before = corner_;
    scrollTo({corner_.x + speed_.x * seconds, corner_.y + speed_.y * seconds});
    // An unchanged corner means that the edge is reached, which ends the glide at once.
    const float slowing = corner_ == before ? 0 : std::exp(-SLOWING * seconds);
    speed_ = {speed_.x * slowing, speed_.y * slowing};
  }
  if (!target_ && std::hypot(speed_.x, speed_.y) < SLOWEST) animate(false);
}

// --- pages

Page::Page(std::string name) : Control(std::move(name)), strip_(addHolder("strip")) { setClipsChildren(true); }

Control& Page::addPage() {
  Control& page = strip_.add<Control>("page" + std::to_string(pages()));
  page.setPos(float(pages() - 1) * w(), 0);
  page.setSize(w(), h());
  return page;
}

void Page::placed() {
  for (size_t i = 0; i < strip_.children().size(); ++i) {
    strip_.children()[i]->setPos(float(i) * w(), 0);
    strip_.children()[i]->setSize(w(), h());
  }
  show(current_);
}

// Without animation it returns before the event, so PageChange comes only from an animated turn to
// another page.
void Page::show(int page, bool animated) {
  const int before = std::exchange(current_, std::clamp(page, 0, std::max(0, pages() - 1)));
  const Point to{-float(current_) * w(), 0};
  strip_.stop(TURN_ID);
  if (!animated) return strip_.setPos(to.x, to.y);
  strip_.run(moveTo({}, to, 0.2f), TURN_ID);
  if (current_ != before) raise(GuiEvent::PageChange, {.index = current_});
}

bool Page::dragged(Point by, Point) {
  // A drag has to start sideways, but once the strip is off its page, also in the middle of a
  // turn, it follows any direction.
  if (!follows_ || (std::abs(by.x) <= std::abs(by.y) && strip_.x() == -float(current_) * w())) return false;
  strip_.stop(TURN_ID);
  strip_.setPos(std::clamp(strip_.x() + by.x, -float(std::max(0, pages() - 1)) * w(), 0.f), 0);
  return true;
}

void Page::dropped() {
  const float moved = -strip_.x() - float(current_) * w();
  // More than a fifth of the width turns one page, however far the drag went: with 500, moving 101
  // turns and 100 slides back.
  show(current_ + (moved > w() / 5 ? 1 : moved < -w() / 5 ? -1 : 0), true);
}

}  // namespace engine
