/*
 * Draws batches of textured quads through an SDL renderer, with one texture for each page of the
 * pictures. Every draw first brings the textures up to date, then gives a batch its own clip and
 * one geometry call. Corners and clips are both multiplied by the scale and then moved by the
 * origin.
 */
#include "engine/device/Card.h"

#include <cmath>

namespace engine {

SDL_Rect deviceRect(const Rect& r, float scale, Point origin) {
  // Halves round away from zero: an x of 3 at scale 1.5 and origin 10 gives 14.5, so 15.
  return {int(std::lround(r.x * scale + origin.x)), int(std::lround(r.y * scale + origin.y)),
          int(std::lround(r.w * scale)), int(std::lround(r.h * scale))};
}

void Card::takePages() {
  // Textures of an earlier generation are dropped, and the loop below makes new ones.
  if (pagesOf_ != pictures_.generation()) pages_.clear();
  pagesOf_ = pictures_.generation();
  while (pages_.size() < pictures_.pages()) {
    const Size size = pictures_.pageSize(pages_.size());
    pages_.emplace_back(
        SDL_CreateTexture(&renderer_, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, int(size.w), int(size.h)));
    SDL_SetTextureBlendMode(pages_.back().get(), SDL_BLENDMODE_BLEND);
  }
  for (size_t i = 0; i < pages_.size(); ++i)
    for (const Region& changed : pictures_.takeChanges(i)) {
      const Bitmap& page = pictures_.page(i);
      const SDL_Rect part{changed.x, changed.y, changed.w, changed.h};
      // Rows are as far apart as in the whole page: with a width of 100, a region at (3, 2) starts
      // at pixel 203.
      SDL_UpdateTexture(pages_[i].get(), &part, &page.pixels[size_t(part.y) * page.w + part.x], page.w * 4);
    }
}

void Card::draw(const DrawList& list, float scale, Point origin) {
  takePages();
  std::vector<SDL_Vertex> corners;
  std::vector<int> order;
  for (const DrawList::Batch& batch : list.batches()) {
    if (batch.page >= pages_.size()) continue;  // the pages were emptied since
    const Size page = pictures_.pageSize(batch.page);
    corners.clear();
    order.clear();
    for (uint32_t quad = 0; quad < batch.count; ++quad) {
      // Two triangles share corners 0 and 2: quad 1 gives 4, 5, 6, 4, 6, 7.
      for (int corner : {0, 1, 2, 0, 2, 3}) order.push_back(int(quad) * 4 + corner);
      for (size_t corner = 0; corner < 4; ++corner) {
        const Vertex& v = list.vertices()[size_t(batch.first + quad) * 4 + corner];
        corners.push_back({{v.x * scale + origin.x, v.y * scale + origin.y},
                           {v.colour.r, v.colour.g, v.colour.b, v.colour.a},
                           {v.u / page.w, v.v / page.h}});
      }
    }
    const SDL_Rect clip = deviceRect(batch.clip, scale, origin);
    SDL_RenderSetClipRect(&renderer_, &clip);
    SDL_RenderGeometry(&renderer_, pages_[batch.page].get(), corners.data(), int(corners.size()), order.data(),
                       int(order.size()));
  }
  SDL_RenderSetClipRect(&renderer_, nullptr);
}

}  // namespace engine
