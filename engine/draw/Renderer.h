#pragma once

#include <functional>

#include "engine/draw/DrawList.h"
#include "engine/draw/Pictures.h"

namespace engine {

// Draws the list with the processor alone: needs neither display nor graphics driver. `scale` is device pixels per
// design unit.
void render(const DrawList& list, const Pictures& pictures, Bitmap& target, float scale = 1, Point origin = {});

// A part of a bitmap, in its pixels.
struct Area {
  int left = 0, top = 0, right = 0, bottom = 0;
  bool isEmpty() const { return left >= right || top >= bottom; }
};

// Has the rows of a picture drawn by several threads, as many as the work is worth.
void shareRows(int rows, int threads, const std::function<void(int from, int to)>& draw);

// The steps of render(). The corners are in the target's pixels here, and what lies outside the clip stays as it is.
Area onTarget(const Rect& clip, float scale, Point origin, const Bitmap& target);
bool isStraight(const Vertex* corner);
bool isSolid(const Vertex* corner, uint16_t page, const Pictures& pictures);  // a straight quad: nothing shines through
void renderQuad(const Vertex* corner, const Bitmap& page, Bitmap& target, const Area& clip, bool solid = false);

}  // namespace engine
