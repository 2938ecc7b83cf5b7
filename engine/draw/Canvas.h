#pragma once

#include <initializer_list>
#include <vector>

#include "engine/draw/Renderer.h"

namespace engine {

// The picture of a display without a graphics card. It is kept from frame to frame, and only the tiles that look
// different are drawn anew. What lies beneath something solid neither counts nor costs.
class Canvas {
 public:
  struct Layer {
    const DrawList& list;
    float scale = 1;  // device pixels per design unit
    Point origin;
  };
  // Gives what has changed since the last call, in rows from the top.
  const std::vector<Area>& draw(std::initializer_list<Layer> layers, const Pictures& pictures, int w, int h);
  const Bitmap& bitmap() const { return bitmap_; }

 private:
  struct Quad {
    Vertex corner[4];
    uint16_t page;
    Area clip, tiles;
    bool solid;
  };
  struct Tile {
    uint64_t look = 0;   // the sum of all that can be seen in it
    uint32_t first = 0;  // of those: the quad at the bottom
    bool changed = false;
  };
  void place(const DrawList::Batch& batch, const Vertex* corner, const Layer& layer, const Pictures& pictures);
  int findChanged();  // gives how many tiles look different
  void drawRows(const Pictures& pictures, int from, int to);

  Bitmap bitmap_;
  unsigned generation_ = 0;
  int across_ = 0, down_ = 0;
  std::vector<Quad> quads_;
  std::vector<Tile> tiles_;
  std::vector<uint64_t> before_;  // their looks
  std::vector<Area> changed_;
};

}  // namespace engine
