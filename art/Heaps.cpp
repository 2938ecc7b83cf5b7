// Diamonds as they are sold: from a single one to a chest that is too full to be closed.

#include "art/Brush.h"

namespace art {
namespace {

constexpr Colour SILVER{170, 178, 200, 255};

struct Place {
  float x, y;
};
// Size is a share of the sketch's unit, while the places are in the coordinates of the whole
// sketch. The list is painted in order, so later gems lie in front, and the blues repeat after
// three.
void gems(const Sketch& s, float size, std::initializer_list<Place> places) {
  constexpr Colour BLUES[] = {{64, 176, 240, 255}, {92, 196, 250, 255}, {50, 154, 226, 255}};
  Sketch each = s;
  each.unit = s.unit * size;
  size_t i = 0;
  for (const auto [x, y] : places) {
    each.centre = s.at(x, y);
    gem(each, BLUES[i++ % std::size(BLUES)]);
  }
}

// Diamonds that rise over the edge of what holds them.
void pile(const Sketch& s, float y) {
  // Here y is the height of the gem in front; the other five lie 0.08 to 0.3 above it. The lower
  // halves stay visible unless the caller paints the front of the vessel afterwards.
  gems(s, 0.36f, {{0, y - 0.3f}, {-0.44f, y - 0.08f}, {0.44f, y - 0.08f}, {-0.22f, y - 0.14f}, {0.22f, y - 0.14f}});
  gems(s, 0.33f, {{0, y}});
}

void purse(const Sketch& s) {
  constexpr Colour CLOTH{168, 86, 176, 255};
  // Takes a rectangle in units and turns it into pixels: the corner through at(), which also adds
  // the centre, the lengths by the unit alone.
  const auto plate = [&](Rect r, float round, const Fill& fill) {
    const Point corner = s.at(r.x, r.y);
    const Rect place{corner.x, corner.y, r.w * s.unit, r.h * s.unit};
    s.paint.fill(box(place, round * s.unit), fill, place);
  };
  // The diamonds come before the cloth, so that neck and belly hide their lower parts.
  pile(s, -0.36f);
  s.paint.fill(
      s.shape(
          {{-0.7f, -0.3f}, {-0.3f, -0.2f}, {0, -0.28f}, {0.3f, -0.2f}, {0.7f, -0.3f}, {0.42f, 0.06f}, {-0.42f, 0.06f}}),
      lighter(CLOTH, 0.2f));
  plate({-0.62f, -0.02f, 1.24f, 0.96f}, 0.5f, {CLOTH, darker(CLOTH, 0.42f)});
  plate({-0.48f, -0.04f, 0.96f, 0.13f}, 0.06f, GOLD);
}

void chest(const Sketch& s, Colour wood, Colour metal) {
  const auto plate = [&](Rect r, float round, const Fill& fill) {
    const Point corner = s.at(r.x, r.y);
    const Rect place{corner.x, corner.y, r.w * s.unit, r.h * s.unit};
    s.paint.fill(box(place, round * s.unit), fill, place);
  };
  const Fill shine{lighter(metal, 0.15f), darker(metal, 0.25f)};
  // From back to front: the open lid, its dark inside, the diamonds, the front wall, then the
  // fittings. The front gem reaches down to about 0.25, below the rim at 0, and would seem to
  // float if the wall came first.
  plate({-0.8f, -0.88f, 1.6f, 1}, 0.24f, shine);
  plate({-0.7f, -0.78f, 1.4f, 0.9f}, 0.18f, darker(wood, 0.45f));
  pile(s, -0.08f);
  plate({-0.84f, 0.08f, 1.68f, 0.74f}, 0.06f, {wood, darker(wood, 0.35f)});
  // These are left edges: with a width of 0.18 the straps run from -0.7 to -0.52 and from 0.52 to
  // 0.7, which is symmetrical.
  for (const float x : {-0.7f, 0.52f}) plate({x, 0.08f, 0.18f, 0.74f}, 0, shine);
  plate({-0.88f, 0, 1.76f, 0.14f}, 0.05f, shine);
  s.paint.fill(circle(s.at(0, 0.22f), s.unit * 0.15f), shine);
}

void heap(const Sketch& s) {
  // Without a number there is a single diamond. Any number outside 1 to 5, 0 as well, gets the
  // fullest chest, with three loose gems painted over its foot.
  switch (number(s).value_or(1)) {
    case 1: return gems(s, 0.6f, {{0, -0.06f}});
    case 2: return gems(s, 0.46f, {{0, -0.36f}, {-0.42f, 0.24f}, {0.42f, 0.24f}});
    case 3:
      return gems(s, 0.4f, {{0, -0.52f}, {-0.34f, -0.07f}, {0.34f, -0.07f}, {-0.56f, 0.4f}, {0, 0.42f}, {0.56f, 0.4f}});
    case 4: return purse(s);
    case 5: return chest(s, {188, 122, 66, 255}, SILVER);
    default: chest(s, RED, GOLD); gems(s, 0.22f, {{-0.78f, 0.72f}, {0.8f, 0.72f}, {-0.46f, 0.8f}});
  }
}

const RegisterMotifs HEAPS({{"heapofdiamonds", heap}});

}  // namespace
}  // namespace art
