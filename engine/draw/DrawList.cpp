/*
 * Turns sprites into quads in screen space and gathers them in batches of one page and one clip.
 * clear has to come first, as it lays down the bottom state that all others are copied from. Each
 * enter pushes a changed copy of the current state and needs its leave. add reads the top state,
 * fades and greys the sprites, and sends them to addStraight or addTurned, which both write their
 * corners through quad.
 */
#include "engine/draw/DrawList.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <tuple>

namespace engine {
namespace {

// Rectangles that lie apart give a width or height of 0, not a negative one: 0 to 10 and 20 to 30
// give x = 20 and w = 0.
Rect overlap(const Rect& a, const Rect& b) {
  const float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
  return {x, y, std::max(0.f, std::min(a.right(), b.right()) - x), std::max(0.f, std::min(a.bottom(), b.bottom()) - y)};
}

Rect around(const Point (&corners)[4]) {
  const auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
  const auto [top, bottom] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
  return {left, top, right - left, bottom - top};
}

struct Edges {
  float left, top, right, bottom;  // on the atlas page
};

// A mirrored sprite has its left edge greater than its right one. Whoever computes with the edges
// must bear a negative width.
Edges edges(const Sprite& sprite) {
  const Region& from = sprite.from;
  Edges e{float(from.x), float(from.y), float(from.x + from.w), float(from.y + from.h)};
  if (sprite.mirrored) std::swap(e.left, e.right);
  if (sprite.flipped) std::swap(e.top, e.bottom);
  return e;
}

// By their bits, which is soon done: thousands of quads ask it in a frame.
bool isSame(const Rect& a, const Rect& b) { return !std::memcmp(&a, &b, sizeof(Rect)); }

}  // namespace

// The vertices stay where they are and are written over, for only quads_ says how many of them
// count.
void DrawList::clear(Rect screen) {
  screen_ = screen;
  batches_.clear();
  quads_ = 0;
  states_.assign(1, {});
  states_[0].clip = screen;
}

// In a straight state b and c are 0 while a and d are above 0, so the rectangle stays upright and
// needs no corners.
inline Rect DrawList::State::boundsOnScreen(Rect r) const {
  if (straight) return {a * r.x + x, d * r.y + y, a * r.w, d * r.h};
  return around({toScreen({r.x, r.y}), toScreen({r.right(), r.y}), toScreen({r.right(), r.bottom()}),
                 toScreen({r.x, r.bottom()})});
}

// The anchor's place on the screen is taken before the matrix changes, and x and y are then chosen
// so that it stays there. With scale 2, origin (10, 0) and anchor (5, 5) in a fresh state, it
// stands at (15, 5), so x = 5 and y = -5.
inline void DrawList::State::enter(const Scope& scope) {
  const Point anchor = scope.anchor, still = toScreen({scope.origin.x + anchor.x, scope.origin.y + anchor.y});
  if (scope.scale != 1 || scope.degrees != 0) {
    const float turn = scope.degrees * float(M_PI) / 180;
    const float cos = std::cos(turn) * scope.scale, sin = std::sin(turn) * scope.scale;
    // The tuple holds all four results before any is assigned, as each needs the old values.
    std::tie(a, b, c, d) = std::tuple(a * cos + c * sin, b * cos + d * sin, -a * sin + c * cos, -b * sin + d * cos);
    straight &= scope.degrees == 0 && scope.scale > 0;  // springy animations pass below 0
  }
  x = still.x - a * anchor.x - c * anchor.y;
  y = still.y - b * anchor.x - d * anchor.y;
  alpha *= std::clamp(scope.alpha, 0.f, 1.f);
  grey |= scope.grey;
  // The clip is given in the new space, so it must wait for the new matrix. In a turned scope the
  // upright box around it is what clips.
  if (scope.clip) clip = overlap(clip, boundsOnScreen(*scope.clip));
}

void DrawList::enter(const Scope& scope) {
  states_.push_back(states_.back());
  states_.back().enter(scope);
}

void DrawList::leave() { states_.pop_back(); }

// Takes the corners of the clip back through the inverse matrix. At a scale of 0 there is no
// inverse, and nothing can be seen. With a = d = 2 and x = 10, a clip from 0 to 100 across becomes
// -5 to 45.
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

inline Vertex* DrawList::quad(uint16_t page, const Rect& clip) {
  // Only the last batch may grow. To join an earlier one would put the quad beneath what was added
  // in between.
  if (batches_.empty() || batches_.back().page != page || !isSame(batches_.back().clip, clip))
    batches_.push_back({page, clip, static_cast<uint32_t>(quads_), 0});
  ++batches_.back().count;
  // There is no check for room here: add must have made it before.
  return &vertices_[quads_++ * 4];
}

// Sprites are cut to the clip beforehand, so that a whole window is one batch. A frame spends most of its time here,
// and a twentieth less where no call is made for each sprite.
[[gnu::always_inline]] inline void DrawList::addStraight(const Sprite& sprite, const State& state) {
  const Rect& clip = state.clip;
  const Edges whole = {state.a * sprite.place.x + state.x, state.d * sprite.place.y + state.y,
                       state.a * sprite.place.right() + state.x, state.d * sprite.place.bottom() + state.y};
  const Edges seen = {std::max(whole.left, clip.x), std::max(whole.top, clip.y), std::min(whole.right, clip.right()),
                      std::min(whole.bottom, clip.bottom())};
  if (seen.right <= seen.left || seen.bottom <= seen.top) return;

  Edges e = edges(sprite);
  if (seen.left > whole.left || seen.right < whole.right) {
    // Pixels of the page for each unit on the screen. A sprite from 0 to 100 showing 0 to 50 of
    // its page has a step of 0.5, so a clip at 20 moves the left edge to 10. Mirrored, the step is
    // -0.5 and the edge goes from 50 to 40. What is seen has a width, so the divisor is not 0.
    const float step = (e.right - e.left) / (whole.right - whole.left);
    e.left += (seen.left - whole.left) * step;
    e.right -= (whole.right - seen.right) * step;
  }
  if (seen.top > whole.top || seen.bottom < whole.bottom) {
    const float step = (e.bottom - e.top) / (whole.bottom - whole.top);
    e.top += (seen.top - whole.top) * step;
    e.bottom -= (whole.bottom - seen.bottom) * step;
  }
  Vertex* corner = quad(sprite.from.page, screen_);
  corner[0] = {seen.left, seen.top, e.left, e.top, sprite.colour};
  corner[1] = {seen.right, seen.top, e.right, e.top, sprite.colour};
  corner[2] = {seen.right, seen.bottom, e.right, e.bottom, sprite.colour};
  corner[3] = {seen.left, seen.bottom, e.left, e.bottom, sprite.colour};
}

void DrawList::add(std::span<const Sprite> sprites) {
  const State& state = states_.back();
  if (state.alpha <= 0 || state.clip.w <= 0 || state.clip.h <= 0) return;
  // Room for the whole span is made at once, and twice as much as needed, so that the vector
  // seldom grows.
  const size_t most = (quads_ + sprites.size()) * 4;
  if (vertices_.size() < most) vertices_.resize(most * 2);
  const bool isPlain = state.alpha == 1 && !state.grey;
  for (Sprite sprite : sprites) {
    if (!isPlain) {
      Colour& c = sprite.colour;
      // The half rounds to the nearest: 255 at an alpha of 0.5 gives 128.
      c.a = static_cast<uint8_t>(c.a * state.alpha + 0.5f);
      if (state.grey && greyOf) {
        sprite.from = greyOf(sprite.from);
        c.r = c.g = c.b = greyLevel(c.r, c.g, c.b);
      }
    }
    if (!sprite.colour.a || !sprite.from.w) continue;  // the latter had no room on the pages
    if (sprite.degrees != 0) {
      State turned = state;
      // The origin stays at 0, so this only turns the sprite around the middle of its lower edge,
      // within the space it is already in.
      turned.enter({.degrees = sprite.degrees, .anchor = {sprite.place.x + sprite.place.w / 2, sprite.place.bottom()}});
      addTurned(sprite, turned);
    } else {
      state.straight ? addStraight(sprite, state) : addTurned(sprite, state);
    }
  }
}

void DrawList::addTurned(const Sprite& sprite, const State& state) {
  const Rect& r = sprite.place;
  const Point corners[] = {state.toScreen({r.x, r.y}), state.toScreen({r.right(), r.y}),
                           state.toScreen({r.right(), r.bottom()}), state.toScreen({r.x, r.bottom()})};
  const Rect bounds = around(corners), &clip = state.clip;
  const Rect seen = overlap(bounds, clip);
  if (seen.w <= 0 || seen.h <= 0) return;
  // A sprite that needs no cutting takes the screen as its clip and so can share a batch with
  // straight ones.
  const bool whole =
      bounds.x >= clip.x && bounds.y >= clip.y && bounds.right() <= clip.right() && bounds.bottom() <= clip.bottom();
  const Edges e = edges(sprite);
  Vertex* corner = quad(sprite.from.page, whole ? screen_ : clip);
  corner[0] = {corners[0].x, corners[0].y, e.left, e.top, sprite.colour};
  corner[1] = {corners[1].x, corners[1].y, e.right, e.top, sprite.colour};
  corner[2] = {corners[2].x, corners[2].y, e.right, e.bottom, sprite.colour};
  corner[3] = {corners[3].x, corners[3].y, e.left, e.bottom, sprite.colour};
}

void DrawList::line(Point from, Point to, float width, Colour colour, Region white) {
  const float length = std::hypot(to.x - from.x, to.y - from.y);
  if (length <= 0) return;
  const float degrees = std::atan2(to.y - from.y, to.x - from.x) * 180 / float(M_PI);
  // Within this scope the line runs along the x axis from 0, so a flat rectangle with half its
  // width on either side will do. From (0, 0) to (3, 4) it is 5 long and turned by about 53
  // degrees.
  enter({.origin = from, .degrees = degrees});
  const Sprite stroke{{0, -width / 2, length, width}, white, colour};
  add({&stroke, 1});
  leave();
}

}  // namespace engine
