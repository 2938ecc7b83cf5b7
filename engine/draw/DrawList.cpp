#include "engine/draw/DrawList.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

Rect overlap(const Rect& a, const Rect& b) {
  const float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
  return {x, y, std::max(0.f, std::min(a.right(), b.right()) - x), std::max(0.f, std::min(a.bottom(), b.bottom()) - y)};
}

Rect around(const Point (&corners)[4]) {
  const auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
  const auto [top, bottom] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
  return {left, top, right - left, bottom - top};
}

Colour faded(Colour colour, float alpha) {
  colour.a = static_cast<uint8_t>(std::lround(colour.a * alpha));
  return colour;
}

}  // namespace

void DrawList::clear(Rect screen) {
  screen_ = screen;
  batches_.clear();
  vertices_.clear();
  states_.assign(1, {});
  states_[0].clip = screen;
}

void DrawList::enter(const Scope& scope) {
  const State& outer = states_.back();
  State inner = outer;
  const Point anchor = scope.anchor;
  if (scope.scale != 1 || scope.degrees != 0) {
    const float turn = scope.degrees * float(M_PI) / 180;
    const float cos = std::cos(turn) * scope.scale, sin = std::sin(turn) * scope.scale;
    inner.a = outer.a * cos + outer.c * sin;
    inner.b = outer.b * cos + outer.d * sin;
    inner.c = -outer.a * sin + outer.c * cos;
    inner.d = -outer.b * sin + outer.d * cos;
    inner.straight = outer.straight && scope.degrees == 0;
  }
  const Point still = outer.toScreen({scope.origin.x + anchor.x, scope.origin.y + anchor.y});
  inner.x = still.x - inner.a * anchor.x - inner.c * anchor.y;
  inner.y = still.y - inner.b * anchor.x - inner.d * anchor.y;
  inner.alpha *= scope.alpha;
  inner.grey |= scope.grey;
  if (scope.clip) inner.clip = overlap(inner.clip, boundsOnScreen(inner, *scope.clip));
  states_.push_back(inner);
}

void DrawList::leave() { states_.pop_back(); }

Rect DrawList::boundsOnScreen(const State& state, Rect r) const {
  if (state.straight) return {state.a * r.x + state.x, state.d * r.y + state.y, state.a * r.w, state.d * r.h};
  return around({state.toScreen({r.x, r.y}), state.toScreen({r.right(), r.y}), state.toScreen({r.right(), r.bottom()}),
                 state.toScreen({r.x, r.bottom()})});
}

Rect DrawList::visible() const {
  const State& s = states_.back();
  const float area = s.a * s.d - s.b * s.c;
  if (std::abs(area) < 1e-9f || s.clip.w <= 0 || s.clip.h <= 0) return {};
  const auto back = [&](float x, float y) {
    x -= s.x;
    y -= s.y;
    return Point{(s.d * x - s.c * y) / area, (s.a * y - s.b * x) / area};
  };
  return around({back(s.clip.x, s.clip.y), back(s.clip.right(), s.clip.y), back(s.clip.right(), s.clip.bottom()),
                 back(s.clip.x, s.clip.bottom())});
}

void DrawList::batchFor(uint16_t page, const Rect& clip) {
  if (!batches_.empty() && batches_.back().page == page && batches_.back().clip == clip) return;
  batches_.push_back({page, clip, static_cast<uint32_t>(vertices_.size() / 4), 0});
}

void DrawList::add(std::span<const Sprite> sprites) {
  const State& state = states_.back();
  if (state.alpha <= 0 || state.clip.w <= 0 || state.clip.h <= 0) return;
  vertices_.reserve(std::max(vertices_.capacity(), vertices_.size() + sprites.size() * 4));
  for (const Sprite& sprite : sprites) {
    const Colour colour = state.alpha == 1 ? sprite.colour : faded(sprite.colour, state.alpha);
    if (colour.a == 0) continue;
    if (state.grey && greyOf) {
      Sprite grey = sprite;
      grey.from = greyOf(sprite.from);
      const auto light = static_cast<uint8_t>((colour.r * 77 + colour.g * 150 + colour.b * 29) >> 8);
      const Colour dull{light, light, light, colour.a};
      state.straight ? addStraight(grey, state, dull) : addTurned(grey, state, dull);
    } else {
      state.straight ? addStraight(sprite, state, colour) : addTurned(sprite, state, colour);
    }
  }
}

// Cut to the clip beforehand, so that a whole window is one batch.
void DrawList::addStraight(const Sprite& sprite, const State& state, Colour colour) {
  float left = state.a * sprite.place.x + state.x, top = state.d * sprite.place.y + state.y;
  float right = left + state.a * sprite.place.w, bottom = top + state.d * sprite.place.h;
  const Rect& clip = state.clip;
  if (right <= clip.x || bottom <= clip.y || left >= clip.right() || top >= clip.bottom()) return;

  float u0 = sprite.from.x, v0 = sprite.from.y, u1 = u0 + sprite.from.w, v1 = v0 + sprite.from.h;
  if (sprite.mirrored) std::swap(u0, u1);
  if (sprite.flipped) std::swap(v0, v1);
  const float perX = (u1 - u0) / (right - left), perY = (v1 - v0) / (bottom - top);
  if (left < clip.x) u0 += (clip.x - left) * perX, left = clip.x;
  if (top < clip.y) v0 += (clip.y - top) * perY, top = clip.y;
  if (right > clip.right()) u1 -= (right - clip.right()) * perX, right = clip.right();
  if (bottom > clip.bottom()) v1 -= (bottom - clip.bottom()) * perY, bottom = clip.bottom();

  batchFor(sprite.from.page, screen_);
  const size_t first = vertices_.size();
  vertices_.resize(first + 4);
  Vertex* corner = &vertices_[first];
  corner[0] = {left, top, u0, v0, colour};
  corner[1] = {right, top, u1, v0, colour};
  corner[2] = {right, bottom, u1, v1, colour};
  corner[3] = {left, bottom, u0, v1, colour};
  ++batches_.back().count;
}

void DrawList::addTurned(const Sprite& sprite, const State& state, Colour colour) {
  float u0 = sprite.from.x, v0 = sprite.from.y, u1 = u0 + sprite.from.w, v1 = v0 + sprite.from.h;
  if (sprite.mirrored) std::swap(u0, u1);
  if (sprite.flipped) std::swap(v0, v1);
  const Rect& r = sprite.place;
  const Point corners[] = {state.toScreen({r.x, r.y}), state.toScreen({r.right(), r.y}),
                           state.toScreen({r.right(), r.bottom()}), state.toScreen({r.x, r.bottom()})};
  batchFor(sprite.from.page, state.clip);
  vertices_.push_back({corners[0].x, corners[0].y, u0, v0, colour});
  vertices_.push_back({corners[1].x, corners[1].y, u1, v0, colour});
  vertices_.push_back({corners[2].x, corners[2].y, u1, v1, colour});
  vertices_.push_back({corners[3].x, corners[3].y, u0, v1, colour});
  ++batches_.back().count;
}

void DrawList::line(Point from, Point to, float width, Colour colour, Region white) {
  const float length = std::hypot(to.x - from.x, to.y - from.y);
  if (length <= 0) return;
  const float degrees = std::atan2(to.y - from.y, to.x - from.x) * 180 / float(M_PI);
  enter({.origin = from, .degrees = degrees});
  const Sprite stroke{{0, -width / 2, length, width}, white, colour};
  add({&stroke, 1});
  leave();
}

}  // namespace engine
