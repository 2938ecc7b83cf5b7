// What people have about their houses.

#include "art/lands/Props.h"

namespace art {

void picket(const Brush& b, Colour pales, Colour posts) {
  for (const float y : {-0.62f, -0.28f}) b.limb({{-2, y}, {2, y}}, 0.09f, 0.09f, posts);
  // Eleven pales stand from -1.85 to 1.85. The next would be at 2.22, so the limit of 2 leaves
  // room for rounding errors in x.
  for (float x = -1.85f; x < 2; x += 0.37f)
    b.plate({{x - 0.09f, 0}, {x - 0.09f, -0.74f}, {x, -0.9f}, {x + 0.09f, -0.74f}, {x + 0.09f, 0}}, pales, 0.01f);
}

void roses(const Brush& b, Colour leaves, Colour petals) {
  const Point clumps[] = {{0, -0.1f},       {-0.05f, -0.3f}, {0.06f, -0.48f},
                          {-0.03f, -0.66f}, {0.08f, -0.8f},  {0.2f, -0.86f}};
  // Three rounds over the same clumps, not one: all the dark rims must be down before the first
  // leaves, or the rim of one clump would cut into its neighbour. What stays visible is an edge of
  // about 0.025 around the whole bush. The petals come last for the same reason.
  for (const Point p : clumps) b.mark(p, 0.15f, 0.14f, darker(leaves, 0.5f));
  for (const Point p : clumps) b.mark(p, 0.125f, 0.115f, leaves);
  for (const Point p : clumps) {
    b.mark({p.x - 0.04f, p.y - 0.03f}, 0.05f, 0.045f, petals);
    b.mark({p.x + 0.06f, p.y + 0.04f}, 0.04f, 0.035f, lighter(petals, 0.3f));
  }
}

void bench(const Brush& b, Colour wood, Colour iron) {
  for (const float x : {-0.8f, 0.8f}) b.limb({{x, 0}, {x, -0.8f}}, 0.12f, 0.1f, iron);
  // Two boards for the back and one for the seat, over the iron, and 0.2 longer than the legs on
  // either side.
  for (const float y : {-0.86f, -0.64f, -0.36f}) b.limb({{-1, y}, {1, y}}, 0.16f, 0.16f, wood);
}

void barrels(const Brush& b, Colour wood, Colour iron) {
  for (const auto [x, y] : {std::pair{-0.5f, -0.1f}, {0.45f, 0.f}}) {
    b.plate({{x - 0.36f, y},
             {x - 0.46f, y - 0.5f},
             {x - 0.36f, y - 1},
             {x + 0.36f, y - 1},
             {x + 0.46f, y - 0.5f},
             {x + 0.36f, y}},
            wood, 0.04f);
    // The side bulges from 0.36 to 0.46 halfway up. At a height of 0.24 it is 0.36 + 0.1 * 0.48 =
    // 0.408 from the middle, so hoops of 0.4 just reach it. Change the bulge and the hoops must
    // follow.
    for (const float hoop : {-0.24f, -0.76f}) b.line({{x - 0.4f, y + hoop}, {x + 0.4f, y + hoop}}, 0.08f, iron);
    b.oval({x, y - 1}, 0.36f, 0.13f, lighter(wood, 0.14f));
  }
}

void beehives(const Brush& b, Colour straw, Colour wood) {
  for (const float x : {-0.6f, 0.6f}) {
    b.limb({{x - 0.45f, -0.2f}, {x + 0.45f, -0.2f}}, 0.14f, 0.14f, wood);
    // From the bottom up, with less distance between the rings than their height of 0.34, so that
    // each covers the top of the one below and no gap shows.
    for (const auto [y, half] : {std::pair{-0.4f, 0.42f}, {-0.66f, 0.38f}, {-0.9f, 0.28f}, {-1.08f, 0.14f}})
      b.oval({x, y}, half, 0.17f, straw);
    b.mark({x, -0.42f}, 0.1f, 0.09f, INK);
  }
}

void washing(const Brush& b, Colour first, Colour second) {
  for (const float x : {-1.5f, 1.5f}) b.limb({{x, 0}, {x, -1.3f}}, 0.13f, 0.1f, WOOD);
  b.line({{-1.5f, -1.2f}, {0, -1.08f}, {1.5f, -1.2f}}, 0.05f, INK);
  // The middle, half the width, the lower edge and the colour of each piece. Lower corners are
  // moved right by 0.04 or 0.05, and the gaps between pieces allow for that.
  for (const auto& [x, half, low, colour] : {std::tuple{-0.95f, 0.3f, -0.46f, first},
                                             {-0.2f, 0.34f, -0.36f, CREAM},
                                             {0.42f, 0.18f, -0.6f, second},
                                             {0.98f, 0.28f, -0.42f, second}})
    b.plate({{x - half, -1.1f}, {x + half, -1.1f}, {x + half + 0.05f, low}, {x - half + 0.04f, low + 0.05f}}, colour,
            0.02f);
}

void ducks(const Brush& b, Colour white, Colour yellow) {
  // All measures are multiples of size, so the small ones keep the shape of the large one. From
  // tail to bill a duck takes (0.8 + 1.22) * size, which is 0.48 for a size of 0.24; the small
  // ones are 0.5 apart and do not touch.
  const auto duck = [&](float x, float y, float size, Colour colour) {
    b.mark({x, y + size * 0.32f}, size * 1.1f, size * 0.22f, {255, 255, 255, 110});
    b.oval({x, y}, size * 0.8f, size * 0.42f, colour);
    b.ball({x + size * 0.62f, y - size * 0.56f}, size * 0.34f, colour);
    b.mark({x + size * 1.04f, y - size * 0.5f}, size * 0.18f, size * 0.09f, {246, 150, 50, 255});
    b.mark({x + size * 0.7f, y - size * 0.62f}, size * 0.07f, size * 0.07f, INK);
  };
  duck(0.5f, 0, 0.5f, white);
  for (const float x : {-0.4f, -0.9f, -1.4f}) duck(x, 0.06f, 0.24f, yellow);
}

void sheep(const Brush& b, Colour wool, Colour face) {
  for (const float x : {-0.5f, -0.24f, 0.3f, 0.54f}) b.limb({{x, -0.4f}, {x, 0}}, 0.15f, 0.13f, face);
  constexpr Clump FLEECE[] = {{{-0.56f, -0.76f}, 0.38f},
                              {{0.5f, -0.76f}, 0.38f},
                              {{0, -0.62f}, 0.42f},
                              {{-0.24f, -1}, 0.4f},
                              {{0.26f, -1}, 0.4f}};
  // Over the tops of the legs, but before the head, which stands in front of the fleece.
  crown(b, FLEECE, wool);
  b.oval({0.92f, -0.92f}, 0.27f, 0.34f, face, -16);
  b.oval({0.64f, -1.04f}, 0.2f, 0.1f, face, -24);
  b.ball({0.86f, -1.24f}, 0.2f, wool);
  b.mark({0.98f, -0.98f}, 0.06f, 0.07f, CREAM);
}

void sheaves(const Brush& b, Colour straw, Colour band) {
  // The one in the middle stands nearest and so comes last, over the other two.
  for (const auto& [x, y] : {Point{-0.5f, -0.16f}, {0.5f, -0.12f}, {0, 0.04f}}) {
    for (const float lean : {-0.34f, -0.17f, 0.f, 0.17f, 0.34f}) {
      // The foot leans the opposite way from the top, so all five stalks cross at (x, y - 0.56).
      // With a lean of 0.34 the foot is at x - 0.272 and the top at x + 0.34. The band, painted
      // after them, covers the crossing and must move with it.
      b.limb({{x - lean * 0.8f, y}, {x, y - 0.56f}, {x + lean, y - 1.1f}}, 0.13f, 0.1f, straw);
      b.limb({{x + lean, y - 1.04f}, {x + lean * 1.3f, y - 1.3f}}, 0.16f, 0.1f, lighter(straw, 0.25f));
    }
    b.limb({{x - 0.13f, y - 0.54f}, {x + 0.13f, y - 0.54f}}, 0.12f, 0.12f, band);
  }
}

void blooms(const Brush& b, Colour petals, Colour leaves) {
  b.mark({0, 0}, 1, 0.42f, darker(leaves, 0.2f));
  b.mark({-0.04f, -0.08f}, 0.84f, 0.34f, leaves);
  for (const auto& [x, y, light] : {std::tuple{-0.5f, -0.3f, 0.f},
                                    {0.06f, -0.44f, 0.2f},
                                    {0.56f, -0.24f, 0.1f},
                                    {-0.16f, -0.02f, 0.1f},
                                    {0.3f, 0.08f, 0.f}})
    flower(b.smaller({x, y}, 0.24f), lighter(petals, light));
}

void cabbage(const Brush& b, Colour leaves, Colour heart) {
  b.mark({0, 0}, 0.62f, 0.48f, darker(leaves, 0.4f));
  b.mark({0, -0.08f}, 0.54f, 0.4f, leaves);
  b.mark({-0.04f, -0.14f}, 0.3f, 0.22f, heart);
}

void pumpkin(const Brush& b, Colour skin, Colour leaves) {
  b.mark({-0.4f, 0.06f}, 0.4f, 0.24f, leaves);
  b.oval({0.1f, -0.14f}, 0.46f, 0.34f, skin);
  b.mark({0.1f, -0.14f}, 0.14f, 0.3f, lighter(skin, 0.22f));
  b.mark({0.12f, -0.48f}, 0.07f, 0.09f, leaves);
}

void lavender(const Brush& b, Colour leaves, Colour blossoms) {
  b.mark({0, 0}, 0.6f, 0.3f, leaves);
  // Outer stalks are shorter, which rounds the bush: a lean of -0.42 ends at -0.8 + 0.21 = -0.59,
  // one of 0.12 at -0.74.
  for (const float lean : {-0.42f, -0.16f, 0.12f, 0.4f})
    b.line({{lean * 0.7f, -0.1f}, {lean, -0.8f + std::abs(lean) * 0.5f}}, 0.17f, blossoms);
}

void wheat(const Brush& b, Colour straw, Colour ears) {
  for (const float lean : {-0.4f, -0.1f, 0.2f, 0.5f}) {
    b.line({{lean * 0.8f, 0.1f}, {lean, -0.7f}}, 0.09f, straw);
    // The ear starts 0.1 below the end of its stalk, so the two overlap.
    b.line({{lean, -0.6f}, {lean + 0.08f, -1.1f}}, 0.2f, ears);
  }
}

void bunting(const Sketch& s, Point from, Point to) {
  constexpr Colour FLAGS[] = {{236, 112, 104, 255}, {252, 214, 100, 255}, {116, 158, 206, 255}, CREAM};
  // With a unit of 1 at the origin, the brush takes points of the sketch as they are. The sag of
  // 16 and the size of the flags therefore stay the same however large the sketch is.
  const Brush brush(s.paint, {0, 0}, 1);
  const std::vector<Point> string{from, {(from.x + to.x) / 2, (from.y + to.y) / 2 + 16}, to};
  brush.line(string, 2, {96, 70, 60, 255});
  int i = 0;
  for (const auto& [at, ahead] : stepsAlong(string, 15))
    brush.plate({{at.x - 5, at.y + 1}, {at.x + 5, at.y + 1 + 5 * ahead.y}, {at.x, at.y + 14}}, FLAGS[i++ % 4], 1);
}

void bed(const Sketch& s, Dice& dice, Rect place, const Thing& plant) {
  constexpr Colour EARTH{128, 92, 62, 255};
  // Painted from the widest to the narrowest, so that a rim of each stays visible: 5 of green,
  // then 2 of dark earth. The corners grow by the same amount as the sides, which keeps the rims
  // even all round.
  const auto layer = [&](float wider, Colour colour) {
    const Rect all{place.x - wider, place.y - wider, place.w + 2 * wider, place.h + 2 * wider};
    s.paint.fill(box(all, 8 + wider), colour, all);
  };
  layer(7, {96, 142, 70, 255});
  layer(2, darker(EARTH, 0.3f));
  layer(0, EARTH);
  // Has to be above zero, or the loops below would not advance. A unit of 10 gives 13.5 between
  // plants and 10.8 between rows, with the first plant 8.1 in from the left and top edges.
  const float apart = plant.unit * 1.35f;
  // Rows go from top to bottom, so nearer plants cover those behind. Each plant takes two rolls,
  // so a bed of another size changes what the caller's dice give afterwards.
  for (float y = place.y + apart * 0.6f; y < place.bottom() - apart * 0.2f; y += apart * 0.8f)
    for (float x = place.x + apart * 0.6f; x < place.right() - apart * 0.4f; x += apart)
      plant.paint(Brush(s.paint, {x + dice.roll(-1.5f, 1.5f), y + dice.roll(-1, 1)}, plant.unit), plant.first,
                  plant.second);
}

}  // namespace art
