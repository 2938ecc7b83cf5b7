// Where controls lie: in their parent, on the screen, and with all that is in them.

#include <algorithm>
#include <cmath>

#include "engine/gui/Control.h"

namespace engine {
namespace {

// Works out where controls lie from anchors, offsets and sizes, and converts points between a
// control and the screen. Extents are cached: a move marks them stale from the control up to the
// root, and extent() and inside() compute them again when next asked, calling each other down the
// tree. A negative width stands for an empty area, unlike a width of 0, which still counts as a
// point.
constexpr Rect NOTHING{0, 0, -1, -1};

Rect joined(const Rect& a, const Rect& b) {
  if (a.w < 0) return b;
  if (b.w < 0) return a;
  const float x = std::min(a.x, b.x), y = std::min(a.y, b.y);
  return {x, y, std::max(a.right(), b.right()) - x, std::max(a.bottom(), b.bottom()) - y};
}

Point turned(Point p, float degrees, float scale) {
  const float turn = degrees * float(M_PI) / 180, cos = std::cos(turn) * scale, sin = std::sin(turn) * scale;
  return {p.x * cos - p.y * sin, p.x * sin + p.y * cos};
}

}  // namespace

void Control::setPos(float x, float y) {
  anchorOfParent_ = anchorOfSelf_ = {};
  setOffset({x, y});
}

// The own corner and the children's may both hang on this size through their anchors, so both are
// placed again. moved() is called as well because replace() stays silent when the corner is
// unchanged.
void Control::setSize(float w, float h) {
  if (place_.w == w && place_.h == h) return;
  place_.w = w;
  place_.h = h;
  replace();
  moved();
  for (const auto& child : children_) child->replace();
  changed();
  placed();
}

void Control::setAnchor(Point ofParent, Point ofSelf, Point offset) {
  anchorOfParent_ = ofParent;
  anchorOfSelf_ = ofSelf;
  setOffset(offset);
}

void Control::setOffset(Point offset) {
  offset_ = offset;
  replace();
}

void Control::replace() {
  const Rect around = parent_ ? parent_->place_ : Rect{};
  // With both anchors {1, 1} and an offset of -10, a control 50 wide in a parent 200 wide gets x =
  // 200 - 50 - 10 = 140.
  const float x = anchorOfParent_.x * around.w - anchorOfSelf_.x * place_.w + offset_.x;
  const float y = anchorOfParent_.y * around.h - anchorOfSelf_.y * place_.h + offset_.y;
  if (x == place_.x && y == place_.y) return;
  place_.x = x;
  place_.y = y;
  moved();
}

void Control::moved() {
  extentFresh_ = false;
  if (!visible_) return;  // nobody sees it
  if (parent_)
    parent_->movedInside();
  else
    treeChanged_ = true;
}

void Control::movedInside() {
  insideFresh_ = false;
  moved();
}

// Tells the root only if all controls on the way up to it are visible.
void Control::changed() {
  painted_ = false;
  Control* at = this;
  while (at->visible_ && at->parent_) at = at->parent_;
  if (at->visible_) at->treeChanged_ = true;
}

const Rect& Control::extent() {
  if (extentFresh_) return extent_;
  extentFresh_ = true;
  if (!visible_) return extent_ = NOTHING;
  Rect all{0, 0, place_.w, place_.h};
  if (!clips_) all = joined(all, inside());
  if (scale_ != 1 || degrees_ != 0) {
    const Point still{place_.w * scaleAnchor_.x, place_.h * scaleAnchor_.y};
    Rect around = NOTHING;
    // The box around the four turned corners: 100 by 50 at (10, 20), turned by 90 degrees about
    // its middle, gives 50 by 100 at (35, -5).
    for (const Point corner :
         {Point{all.x, all.y}, {all.right(), all.y}, {all.right(), all.bottom()}, {all.x, all.bottom()}}) {
      const Point out = turned({corner.x - still.x, corner.y - still.y}, degrees_, scale_);
      around = joined(around, {still.x + out.x, still.y + out.y, 0, 0});
    }
    all = around;
  }
  return extent_ = {all.x + place_.x, all.y + place_.y, all.w, all.h};
}

const Rect& Control::inside() {
  if (insideFresh_) return inside_;
  insideFresh_ = true;
  inside_ = NOTHING;
  extents_.resize(children_.size());
  blocks_.assign((children_.size() + BLOCK - 1) / BLOCK, NOTHING);
  for (size_t i = 0; i < children_.size(); ++i) {
    Rect& block = blocks_[i / BLOCK];
    block = joined(block, extents_[i] = children_[i]->extent());
  }
  for (const Rect& block : blocks_) inside_ = joined(inside_, block);
  return inside_;
}

// Joining with an empty rectangle at the origin turns NOTHING into size 0 and keeps right() and
// bottom() from being negative.
Rect Control::contentExtent() { return joined(inside(), {}); }

Point Control::toScreen(Point p) const {
  for (const Control* at = this; at; at = at->parent_) {
    if (at->scale_ != 1 || at->degrees_ != 0) {
      const Point still{at->place_.w * at->scaleAnchor_.x, at->place_.h * at->scaleAnchor_.y};
      const Point out = turned({p.x - still.x, p.y - still.y}, at->degrees_, at->scale_);
      p = {still.x + out.x, still.y + out.y};
    }
    p = {p.x + at->place_.x, p.y + at->place_.y};
  }
  return p;
}

Point Control::fromScreen(Point p) const { return inward(parent_ ? parent_->fromScreen(p) : p); }

// Undoes toScreen() for one control in reverse order: first the shift, then the turn. A scale of 0
// leads to the anchor point instead of a division by 0.
Point Control::inward(Point p) const {
  p = {p.x - place_.x, p.y - place_.y};
  if (scale_ == 1 && degrees_ == 0) return p;
  const Point still{place_.w * scaleAnchor_.x, place_.h * scaleAnchor_.y};
  const Point in = turned({p.x - still.x, p.y - still.y}, -degrees_, scale_ ? 1 / scale_ : 0);
  return {still.x + in.x, still.y + in.y};
}

}  // namespace engine
