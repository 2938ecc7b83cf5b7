/*
 * Keeps a picture up to date by sorting quads into square tiles and painting just the tiles whose
 * sum of looks differs from the frame before. draw lets place add each quad to the tiles it
 * touches, then findChanged compares the sums and drawRows paints. That order matters: the sums
 * must be complete before they are compared, and changed_ before rows are painted. Quads are kept
 * from back to front, so an index in quads_ is also a depth.
 */
#include "engine/draw/Canvas.h"

#include <algorithm>
#include <cmath>
#include <cstring>

namespace engine {
namespace {

constexpr int TILE = 32;
constexpr int WORTH_A_THREAD = 300;  // tiles
constexpr uint64_t SPREAD = 0x9E3779B97F4A7C15;

// The order of the values counts, so two quads that swap places change the sum. A multiplication
// carries differences only upwards, hence the upper half is folded back into the lower.
void mix(uint64_t& sum, uint64_t value) {
  sum = (sum ^ value) * SPREAD;
  sum ^= sum >> 32;
}

}  // namespace

// Notes where the quad lies, and what it adds to the looks of the tiles there.
void Canvas::place(const DrawList::Batch& batch, const Vertex* from, const Layer& layer, const Pictures& pictures) {
  Quad quad{.page = batch.page, .clip = onTarget(batch.clip, layer.scale, layer.origin, bitmap_)};
  std::copy_n(from, 4, quad.corner);
  for (Vertex& c : quad.corner) c.x = c.x * layer.scale + layer.origin.x, c.y = c.y * layer.scale + layer.origin.y;
  const auto [left, right] = std::minmax({quad.corner[0].x, quad.corner[1].x, quad.corner[2].x, quad.corner[3].x});
  const auto [top, bottom] = std::minmax({quad.corner[0].y, quad.corner[1].y, quad.corner[2].y, quad.corner[3].y});
  const bool straight = isStraight(quad.corner);
  const int soft = straight ? 0 : 1;  // the edges of turned quads
  // A turned quad gets one pixel more on each side, as its soft edges may reach beyond the rounded
  // corners.
  const Area bounds{std::max(quad.clip.left, int(std::lround(left)) - soft),
                    std::max(quad.clip.top, int(std::lround(top)) - soft),
                    std::min(quad.clip.right, int(std::lround(right)) + soft),
                    std::min(quad.clip.bottom, int(std::lround(bottom)) + soft)};
  if (bounds.isEmpty()) return;
  // The right and bottom tiles are exclusive and rounded up: pixels 30 to 70 give tiles 0 to 3,
  // that is 0, 1 and 2.
  quad.tiles = {bounds.left / TILE, bounds.top / TILE, (bounds.right + TILE - 1) / TILE,
                (bounds.bottom + TILE - 1) / TILE};
  quad.solid = straight && bounds.right - bounds.left >= TILE && bounds.bottom - bounds.top >= TILE &&
               isSolid(quad.corner, quad.page, pictures);

  uint64_t look = uint64_t(pictures.edition(quad.page)) << 16 | quad.page, words[sizeof quad.corner / 8];
  std::memcpy(words, quad.corner, sizeof words);
  for (const uint64_t word : words) mix(look, word);
  if (!straight)
    for (const int edge : {quad.clip.left, quad.clip.top, quad.clip.right, quad.clip.bottom}) mix(look, uint64_t(edge));

  for (int y = quad.tiles.top; y < quad.tiles.bottom; ++y)
    for (int x = quad.tiles.left; x < quad.tiles.right; ++x) {
      Tile& tile = tiles_[size_t(y) * across_ + x];
      // Tiles at the right and bottom may be cut off by the bitmap: at a width of 100, the tile
      // from 96 is covered once the quad reaches 100. A covered tile forgets what was summed
      // before. The quad is pushed only after this loop, so quads_.size() is its own index.
      if (quad.solid && x * TILE >= bounds.left && y * TILE >= bounds.top &&
          std::min((x + 1) * TILE, bitmap_.w) <= bounds.right && std::min((y + 1) * TILE, bitmap_.h) <= bounds.bottom)
        tile = {.look = 0, .first = uint32_t(quads_.size())};
      mix(tile.look, look);
    }
  quads_.push_back(quad);
}

const std::vector<Area>& Canvas::draw(std::initializer_list<Layer> layers, const Pictures& pictures, int w, int h) {
  if (bitmap_.w != w || bitmap_.h != h || generation_ != pictures.generation()) {
    bitmap_ = {w, h, std::vector<uint32_t>(size_t(w) * h)};
    generation_ = pictures.generation();
    across_ = (w + TILE - 1) / TILE;
    down_ = (h + TILE - 1) / TILE;
    // No tile without quads has a sum of 0, since draw starts them at 1. So after a change of size
    // or generation even empty tiles are painted once.
    before_.assign(size_t(across_) * down_, 0);
  }
  quads_.clear();
  tiles_.assign(before_.size(), {.look = 1});
  for (const Layer& layer : layers)
    for (const DrawList::Batch& batch : layer.list.batches()) {
      if (batch.page >= pictures.pages()) continue;  // the pages were emptied since
      for (uint32_t i = 0; i < batch.count; ++i)
        place(batch, &layer.list.vertices()[size_t(batch.first + i) * 4], layer, pictures);
    }

  const int count = findChanged();
  // Rows here are rows of tiles, and fewer than 300 changed tiles give 0.
  shareRows(down_, count / WORTH_A_THREAD, [&](int from, int to) { drawRows(pictures, from, to); });
  return changed_;
}

int Canvas::findChanged() {
  changed_.clear();
  int count = 0;
  for (int y = 0; y < down_; ++y)
    for (int x = 0; x < across_; ++x) {
      const size_t i = size_t(y) * across_ + x;
      tiles_[i].changed = before_[i] != tiles_[i].look;
      before_[i] = tiles_[i].look;
      if (!tiles_[i].changed) continue;
      ++count;
      const Area place{x * TILE, y * TILE, std::min((x + 1) * TILE, bitmap_.w), std::min((y + 1) * TILE, bitmap_.h)};
      // Neighbours in a row become one area: 0 to 32 and 32 to 64 give 0 to 64. Rows are not
      // joined, and drawRows relies on each area being one tile high.
      if (!changed_.empty() && changed_.back().top == place.top && changed_.back().right == place.left)
        changed_.back().right = place.right;
      else
        changed_.push_back(place);
    }
  return count;
}

void Canvas::drawRows(const Pictures& pictures, int from, int to) {
  for (const Area& area : changed_)
    if (area.top >= from * TILE && area.top < to * TILE)
      for (int y = area.top; y < area.bottom; ++y)
        std::fill(&bitmap_.at(area.left, y), &bitmap_.at(area.left, y) + (area.right - area.left), 0xFF000000);

  for (uint32_t i = 0; i < quads_.size(); ++i) {
    const Quad& quad = quads_[i];
    for (int y = std::max(quad.tiles.top, from); y < std::min(quad.tiles.bottom, to); ++y) {
      const Tile* row = &tiles_[size_t(y) * across_];
      // Whatever lies beneath the topmost solid quad of a tile has a smaller index than first and
      // is left out.
      const auto isWanted = [&](int x) { return row[x].changed && row[x].first <= i; };
      for (int x = quad.tiles.left; x < quad.tiles.right; ++x) {
        if (!isWanted(x)) continue;
        // Wanted tiles side by side are drawn in one go. The loop's own step then passes over the
        // tile that ended the run, which is known to be unwanted.
        const int first = x;
        while (x < quad.tiles.right && isWanted(x)) ++x;
        const Area part{std::max(quad.clip.left, first * TILE), std::max(quad.clip.top, y * TILE),
                        std::min(quad.clip.right, x * TILE), std::min(quad.clip.bottom, (y + 1) * TILE)};
        renderQuad(quad.corner, pictures.page(quad.page), bitmap_, part, quad.solid);
      }
    }
  }
}

}  // namespace engine
