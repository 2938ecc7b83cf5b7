/*
 * Turns pictures, digit strings and plain rectangles into sprites, which are appended to the
 * caller's list for later drawing. Every function works out two things for a sprite: its place in
 * the area, and the region of the texture page it shows. part() cuts that region out of a picture.
 * digits() first asks digitsSize() for the natural size, as both must measure signs in the same
 * way for the row to sit in the middle.
 */
#include "engine/gui/Slices.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr const char* DIGIT_FONT = "ht_40_lc_stroke";  // of digits without pictures

// The offsets count from the corner of the whole, which must contain the part. The casts drop
// fractions, so a caller that wants rounding rounds first.
Region part(Region whole, float x, float y, float w, float h) {
  return {whole.page, uint16_t(whole.x + x), uint16_t(whole.y + y), uint16_t(w), uint16_t(h)};
}

}  // namespace

void nineSlice(std::vector<Sprite>& to, Region picture, Rect area, Colour colour, bool mirrored, bool flipped) {
  const float w = picture.w, h = picture.h;
  // Under three pixels there is no middle third to stretch, and at its own size nothing needs
  // cutting: one sprite does.
  if (w < 3 || h < 3 || (w == area.w && h == area.h)) return to.push_back({area, picture, colour, mirrored, flipped});
  // A corner is a third of the picture but at most half of the area, so opposite corners never
  // overlap. A picture 30 wide on an area of 100 keeps corners of 10 and stretches its middle 10
  // over 80; on an area of 12 the corners shrink to 6 and the middle column is empty.
  const float x = std::floor(std::min(w / 3, area.w / 2)), y = std::floor(std::min(h / 3, area.h / 2));
  const float fromX[] = {0, x, w - x, w}, fromY[] = {0, y, h - y, h};
  const float toX[] = {0, x, area.w - x, area.w}, toY[] = {0, y, area.h - y, area.h};
  for (int row = 0; row < 3; ++row)
    for (int column = 0; column < 3; ++column) {
      // Mirroring swaps the places of the slices, and the flag on each sprite turns what is inside
      // it. With corners of 10 on an area of 100, column 0 lands at 90.
      const float x1 = mirrored ? area.w - toX[column + 1] : toX[column],
                  y1 = flipped ? area.h - toY[row + 1] : toY[row];
      const Rect place{area.x + x1, area.y + y1, toX[column + 1] - toX[column], toY[row + 1] - toY[row]};
      if (place.w <= 0 || place.h <= 0) continue;
      to.push_back(
          {place,
           part(picture, fromX[column], fromY[row], fromX[column + 1] - fromX[column], fromY[row + 1] - fromY[row]),
           colour, mirrored, flipped});
    }
}

void tile(std::vector<Sprite>& to, Region picture, Rect area, Rect seen, Colour colour) {
  constexpr int THIN = 8;  // a thinner picture is stretched: it would have to be laid very many times
  if (!picture.w || !picture.h) return;
  const float w = picture.w < THIN ? area.w : picture.w, h = picture.h < THIN ? area.h : picture.h;
  // The start is rounded down to a whole tile, so the pattern stays fixed to the area while the
  // seen part moves. With tiles of 32 and 70 hidden on the left, laying begins at 64.
  const float left = std::max(0.f, std::floor((seen.x - area.x) / w) * w),
              top = std::max(0.f, std::floor((seen.y - area.y) / h) * h),
              right = std::min(area.w, seen.right() - area.x), bottom = std::min(area.h, seen.bottom() - area.y);
  for (int row = 0; top + float(row) * h < bottom; ++row)
    for (int column = 0; left + float(column) * w < right; ++column) {
      const float x = left + float(column) * w, y = top + float(row) * h;
      // The last tile is cut at the area's edge, and its picture in proportion: tiles of 32 over
      // 100 leave 4 for the fourth. For a stretched picture the ratio takes the whole picture
      // instead.
      const float width = std::min(w, area.w - x), height = std::min(h, area.h - y);
      to.push_back({{area.x + x, area.y + y, width, height},
                    part(picture, 0, 0, width * (float(picture.w) / w), height * (float(picture.h) / h)),
                    colour});
    }
}

void plainImage(std::vector<Sprite>& to, Region picture, const Draw& draw, Rect area) {
  if (!draw.adapt) {  // at its own size, from the area's corner
    area.w = picture.w;
    area.h = picture.h;
  }
  const float across = std::clamp(draw.shownAcross, 0.f, 1.f), upwards = std::clamp(draw.shownUpwards, 0.f, 1.f);
  // Rows are hidden from the top, as the picture grows upwards from its lower edge: 40 rows at
  // 0.25 hide 30, and the place begins three quarters down.
  const float hidden = std::round(float(picture.h) * (1 - upwards));
  const Region shown = part(picture, 0, hidden, std::round(float(picture.w) * across), float(picture.h) - hidden);
  const Rect place{area.x, area.y + area.h * (1 - upwards), area.w * across, area.h * upwards};
  if (shown.w && shown.h) to.push_back({place, shown, draw.colour, draw.mirrored, draw.flipped});
}

Size digitsSize(const Pictures& pictures, Fonts& fonts, const Draw& draw) {
  const Font& font = fonts.named(DIGIT_FONT);
  Size size;
  for (char sign : draw.digits) {
    const ImageArea* picture = pictures.area(draw.image + sign);
    size.w += picture ? float(picture->w) : fonts.width(font, {&sign, 1});
    size.h = std::max(size.h, picture ? float(picture->h) : fonts.lineHeight(font));
  }
  return size;
}

void digits(std::vector<Sprite>& to, Pictures& pictures, Fonts& fonts, const Draw& draw, Rect area) {
  const Font& font = fonts.named(DIGIT_FONT);
  const Size own = digitsSize(pictures, fonts, draw);
  // Only the height decides the scale. Digits of 80 by 40 in an area of 50 by 20 are halved to 40
  // wide and begin 5 from the left; a wider row sticks out equally on both sides.
  const float scale = draw.adapt && own.h > 0 ? area.h / own.h : 1;
  float x = area.x + (draw.adapt ? (area.w - own.w * scale) / 2 : 0);
  for (char sign : draw.digits) {
    const size_t first = to.size();
    float width = 0;
    if (const std::string name = draw.image + sign; const ImageArea* picture = pictures.area(name)) {
      width = float(picture->w);
      to.push_back({{0, 0, width, float(picture->h)}, pictures.region(name), draw.colour});
    } else {
      width = fonts.width(font, {&sign, 1});
      fonts.line(to, font, {&sign, 1}, {0, 0}, draw.colour);
    }
    // Each sign is laid at the origin in natural size, then scaled and moved here. The loop starts
    // at an index because a sign from the font may add any number of sprites, and the growing
    // vector may move its contents.
    for (size_t i = first; i < to.size(); ++i) {
      const Rect place = to[i].place;
      to[i].place = {x + place.x * scale, area.y + place.y * scale, place.w * scale, place.h * scale};
    }
    x += width * scale;
  }
}

void rectangle(std::vector<Sprite>& to, Pictures& pictures, const Draw& draw, Rect r) {
  const Region white = pictures.white();
  if (!draw.hollow) return to.push_back({r, white, draw.colour});
  const float size = draw.size;
  // The sides fit between the upper and lower edge, so a translucent colour is not laid twice in
  // the corners.
  for (const Rect& edge :
       {Rect{r.x, r.y, r.w, size}, Rect{r.x, r.bottom() - size, r.w, size}, Rect{r.x, r.y + size, size, r.h - 2 * size},
        Rect{r.right() - size, r.y + size, size, r.h - 2 * size}})
    to.push_back({edge, white, draw.colour});
}

}  // namespace engine
