#pragma once

#include <cstdint>
#include <functional>
#include <span>
#include <vector>

#include "engine/draw/Geometry.h"

namespace engine {

// A part of an atlas page, in its pixels.
struct Region {
  uint16_t page = 0, x = 0, y = 0, w = 0, h = 0;
};

// One picture, glyph or plain rectangle, placed in the space of its control.
struct Sprite {
  Rect place;
  Region from;
  Colour colour;
  bool mirrored = false, flipped = false;  // left to right, upside down
  float degrees = 0;                       // turned around the middle of its lower edge, as a figure on its feet
};

// A corner as a graphics card takes it: place in design units, place on the atlas page in pixels.
struct Vertex {
  float x, y, u, v;
  Colour colour;
};

// All that one frame shows, from the back to the front, in as few batches as the pages and the clipping allow.
// Controls write into it; a Renderer turns it into pixels.
class DrawList {
 public:
  struct Batch {
    uint16_t page;
    Rect clip;              // only turned sprites need it: straight ones are cut to it beforehand
    uint32_t first, count;  // quads: four vertices each
  };

  std::function<Region(Region)> greyOf;  // the grey copy of a picture

  void clear(Rect screen);

  // A scope for a subtree: moves its origin, and may fade, scale, turn, grey and clip it.
  struct Scope {
    Point origin;  // in the outer scope's space
    float alpha = 1, scale = 1, degrees = 0;
    Point anchor;  // of scale and turn, in the scope's own space
    bool grey = false;
    const Rect* clip = nullptr;  // in the scope's own space
  };
  void enter(const Scope& scope);
  void leave();

  void add(std::span<const Sprite> sprites);  // in the current scope's space
  void line(Point from, Point to, float width, Colour colour, Region white);

  // The part of the current scope's space that can be seen; who lies outside need not draw.
  Rect visible() const;

  std::span<const Batch> batches() const { return batches_; }
  std::span<const Vertex> vertices() const { return {vertices_.data(), quads_ * 4}; }

 private:
  struct State {
    float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;  // from the scope's space to the screen's
    Rect clip;                                       // on the screen
    float alpha = 1;
    bool straight = true, grey = false;
    Point toScreen(Point p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
    Rect boundsOnScreen(Rect local) const;
    void enter(const Scope& scope);
  };
  Vertex* quad(uint16_t page, const Rect& clip);  // a new one, in the batch for that page and clip
  void addStraight(const Sprite& sprite, const State& state);
  void addTurned(const Sprite& sprite, const State& state);

  Rect screen_;
  std::vector<Batch> batches_;
  std::vector<Vertex> vertices_;  // keeps its size from frame to frame, so that nothing is cleared twice
  size_t quads_ = 0;
  std::vector<State> states_;
};

}  // namespace engine
