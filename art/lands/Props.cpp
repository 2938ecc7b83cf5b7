/*
 * Paints the things of a land out of discs, plates, lines and tapering limbs, measured in units
 * round an origin at their feet, or at their middle if they lie flat, with negative y pointing up.
 * What is painted later covers what came before, so the order of calls within a prop is its order
 * from back to front. setOut sorts a list of Things by how far down their feet stand, gives each a
 * Brush at its feet in its own unit, lays its shadow, and calls its paint function with its two
 * colours.
 */
#include "art/lands/Props.h"

#include <algorithm>
#include <array>

namespace art {

// Both outlines are laid under the whole group before the first leaves, so the dark edge runs
// round the crown and the clumps grow together. Done clump by clump, an outline would cut across
// its neighbour. Clumps later in the span lie in front, and an empty span paints nothing.
void crown(const Brush& b, std::span<const Clump> clumps, Colour leaves) {
  // wider is added in units, not in parts of the radius, so the edge is equally thick round small
  // and large clumps: 0.035 turns 0.3 into 0.335 and 0.5 into 0.535.
  const auto all = [&](float wider, Colour colour) {
    for (const auto& [middle, radius] : clumps) b.mark(middle, radius + wider, radius + wider, colour);
  };
  all(0.035f, darker(leaves, 0.6f));
  all(0, darker(leaves, 0.22f));
  const Colour lit = lighter(leaves, 0.14f), bright = lighter(leaves, 0.34f);
  for (const auto& [middle, radius] : clumps) {
    // Places and sizes are in parts of the clump's radius. The leaves, at -0.14 with a half width
    // of 0.88, end at -1.02 on the left but at 0.74 on the right, which leaves a crescent of shade
    // on the side away from the light.
    const auto part = [&, middle = middle, size = radius](float x, float y, float rx, float ry, Colour colour) {
      b.mark({middle.x + x * size, middle.y + y * size}, rx * size, ry * size, colour);
    };
    part(-0.14f, -0.17f, 0.88f, 0.84f, leaves);
    part(-0.29f, -0.35f, 0.56f, 0.48f, lit);
    part(-0.46f, -0.52f, 0.17f, 0.12f, bright);
    part(-0.09f, -0.57f, 0.13f, 0.09f, bright);
    part(0.29f, 0.06f, 0.15f, 0.1f, lit);
    part(-0.35f, 0.29f, 0.15f, 0.1f, lit);
  }
}

void tree(const Brush& b, Colour leaves, Colour wood) {
  // The low clumps come last and so lie in front. The first one reaches down to -1.36 + 0.5 =
  // -0.86 and hides the end of the trunk at -0.9; a higher crown needs a longer trunk.
  constexpr Clump CROWN[] = {{{0.02f, -1.36f}, 0.5f},   {{0, -1.8f}, 0.3f},      {{-0.38f, -1.6f}, 0.34f},
                             {{0.4f, -1.58f}, 0.33f},   {{-0.7f, -1.2f}, 0.31f}, {{0.7f, -1.18f}, 0.3f},
                             {{-0.32f, -1.06f}, 0.35f}, {{0.3f, -1.04f}, 0.35f}};
  b.limb({{0.02f, 0}, {0, -0.5f}, {0.02f, -0.9f}}, 0.34f, 0.18f, wood);
  crown(b, CROWN, leaves);
}

void blossomTree(const Brush& b, Colour petals, Colour wood) {
  tree(b, petals, wood);
  // The seed is the same in each call, and no rolls are taken from the dice with which a land is
  // laid out.
  Dice dice{7};
  for (int i = 0; i < 60; ++i) {
    // The root spreads the blossoms evenly over the area: a roll of 0.25 gives half the way out,
    // and the inner half holds a quarter of the area. Without it they would crowd in the middle.
    const float turn = dice.roll(0, 2 * PI), far = std::sqrt(dice.roll(0, 1));
    // Blossoms stay between -1.38 - 0.62 = -2 and -0.76, within the crown of tree(), which spans
    // about -2.1 to -0.69. The two must change together.
    b.mark({far * 0.88f * std::cos(turn), -1.38f + far * 0.62f * std::sin(turn)}, 0.05f, 0.042f,
           lighter(petals, dice.roll(0.3f, 0.8f)));
  }
}

// A Prop gets just two colours, and leaves and fruit use them up, so the trunk takes the shared
// WOOD.
void fruitTree(const Brush& b, Colour leaves, Colour fruit) {
  tree(b, leaves, WOOD);
  for (const Point p : {Point{-0.62f, -1.1f},
                        {-0.3f, -1.5f},
                        {0.04f, -1.16f},
                        {0.1f, -1.76f},
                        {0.42f, -1.44f},
                        {0.68f, -1.06f},
                        {-0.2f, -0.92f}}) {
    // The dark disc is larger and set off to the lower right, so 0.035 of it shows below the fruit
    // and nothing above.
    b.mark({p.x + 0.01f, p.y + 0.02f}, 0.085f, 0.085f, darker(fruit, 0.45f));
    b.mark(p, 0.07f, 0.07f, fruit);
  }
}

void pine(const Brush& b, Colour needles, Colour tips) {
  b.limb({{0, 0}, {0, -0.5f}}, 0.22f, 0.2f, WOOD);
  // From the lowest tier to the highest, so each covers the tip of the one below: the first ends
  // at -0.3 - 0.85 = -1.15, above the next base at -0.8.
  for (float y : {-0.3f, -0.8f, -1.3f}) {
    // y is negative, so tiers narrow as they rise: 0.66 at -0.3, 0.51 at -0.8 and 0.36 at -1.3.
    const float wide = 0.75f + y * 0.3f;
    b.plate({{-wide, y}, {wide, y}, {0, y - 0.85f}}, needles, 0.05f);
    // At 0.52 above its base a tier is still 0.39 of its half width wide, so the corners at 0.35
    // stay on the needles.
    b.plate({{-wide * 0.35f, y - 0.52f}, {0, y - 0.44f}, {wide * 0.35f, y - 0.52f}, {0, y - 0.87f}}, tips, 0.02f);
  }
}

void bareTree(const Brush& b, Colour wood, Colour moss) {
  b.limb({{0.04f, 0}, {-0.06f, -0.7f}, {0.1f, -1.3f}, {-0.1f, -1.9f}}, 0.34f, 0.07f, wood);
  b.limb({{0, -0.8f}, {-0.5f, -1.2f}, {-0.62f, -1.6f}}, 0.16f, 0.05f, wood);
  b.limb({{0.06f, -1.1f}, {0.5f, -1.4f}, {0.8f, -1.36f}}, 0.14f, 0.05f, wood);
  // Moss begins on the branches and hangs down, as adding to y goes towards the ground.
  for (Point p : {Point{-0.5f, -1.2f}, {0.5f, -1.38f}, {0.76f, -1.34f}})
    b.limb({p, {p.x + 0.03f, p.y + 0.36f}}, 0.1f, 0.03f, moss);
}

void palm(const Brush& b, Colour leaves, Colour wood) {
  // The trunk, the leaves and the nuts all join here, so moving this point carries the whole head
  // along.
  const Point top{0.28f, -1.7f};
  b.limb({{0, 0}, {0.02f, -0.8f}, top}, 0.24f, 0.14f, wood);
  for (const float y : {-0.3f, -0.65f, -1.f, -1.35f})
    b.line({{-0.07f, y}, {0.16f, y + 0.03f}}, 0.04f, darker(wood, 0.3f));
  // x and y lead from the top to the tip of a leaf, and light is how much it is brightened. For
  // 0.86 and 0.04 the upper edge bends at about -1.92, above both ends, which makes the arch. The
  // first item fixes the type of the list, and its zero must be a float for the array to be
  // deduced.
  for (const auto& [x, y, light] : {std::array{-0.5f, -0.44f, 0.f},
                                    {0.56f, -0.4f, 0.f},
                                    {-0.84f, -0.02f, 0.08f},
                                    {0.86f, 0.04f, 0.f},
                                    {-0.6f, 0.5f, 0.16f},
                                    {0.56f, 0.54f, 0.08f}})
    b.plate({top,
             {top.x + x * 0.5f - 0.06f, top.y + y * 0.4f - 0.24f},
             {top.x + x, top.y + y},
             {top.x + x * 0.5f + 0.04f, top.y + y * 0.5f}},
            lighter(leaves, light), 0.03f);
  for (const float x : {-0.06f, 0.12f}) b.ball({top.x + x, top.y + 0.08f}, 0.1f, {150, 96, 52, 255});
}

void cactus(const Brush& b, Colour green, Colour flower) {
  // The arms start at 0.1 from the middle and are painted before the trunk, which covers their
  // joints.
  b.limb({{-0.1f, -0.7f}, {-0.5f, -0.7f}, {-0.52f, -1.2f}}, 0.22f, 0.2f, green);
  b.limb({{0.1f, -0.5f}, {0.48f, -0.52f}, {0.5f, -0.95f}}, 0.22f, 0.2f, green);
  b.limb({{0, 0}, {0, -1.5f}}, 0.36f, 0.34f, green);
  for (float x : {-0.07f, 0.07f}) b.line({{x, -0.1f}, {x, -1.5f}}, 0.03f, darker(green, 0.3f));
  b.ball({0.02f, -1.7f}, 0.13f, flower);
}

void reeds(const Brush& b, Colour green, Colour heads) {
  for (float x : {-0.4f, -0.16f, 0.1f, 0.34f}) {
    // The sine gives uneven but fixed heights between 0.6 and 1.2 without dice: x = 0.1 gives
    // about 1.2, and x = -0.4 about 0.75.
    const float tall = 0.9f + 0.3f * std::sin(x * 17);
    b.limb({{x * 0.6f, 0}, {x, -tall * 0.6f}, {x * 1.3f, -tall}}, 0.08f, 0.05f, green);
    b.limb({{x * 1.26f, -tall + 0.06f}, {x * 1.36f, -tall - 0.26f}}, 0.14f, 0.13f, heads);
  }
}

void tuft(const Brush& b, Colour green, Colour flower) {
  // Blades that lean farther end lower: the tip is at about -0.64 for a lean of 0.04 and at -0.44
  // for 0.54.
  for (float lean : {-0.5f, -0.24f, 0.04f, 0.3f, 0.54f})
    b.line({{lean * 0.3f, 0}, {lean * 0.7f, -0.4f}, {lean, -0.66f + std::abs(lean) * 0.4f}}, 0.1f, green);
  b.mark({0.1f, -0.72f}, 0.16f, 0.16f, flower);
  // The heart takes over the alpha of the flower, so a flower with alpha 0 leaves no heart hanging
  // above the grass.
  b.mark({0.1f, -0.72f}, 0.06f, 0.06f, {255, 240, 150, flower.a});
}

void toadstool(const Brush& b, Colour cap, Colour stem) {
  // The stem goes up to -0.5, past the rim of the cap at -0.44, so no gap opens between them.
  b.limb({{0, 0}, {0, -0.5f}}, 0.26f, 0.2f, stem);
  b.plate({{-0.44f, -0.44f}, {-0.28f, -0.76f}, {0, -0.86f}, {0.28f, -0.76f}, {0.44f, -0.44f}}, cap, 0.05f);
  for (Point p : {Point{-0.18f, -0.62f}, {0.12f, -0.72f}, {0.26f, -0.54f}}) b.mark(p, 0.07f, 0.06f, stem);
}

void rock(const Brush& b, Colour stone, Colour light) {
  b.plate({{-0.6f, 0}, {-0.68f, -0.3f}, {-0.3f, -0.66f}, {0.16f, -0.74f}, {0.56f, -0.42f}, {0.66f, 0}}, stone, 0.06f);
  b.line({{-0.4f, -0.44f}, {-0.2f, -0.58f}, {0.12f, -0.64f}}, 0.07f, light);
  b.line({{0.2f, -0.4f}, {0.1f, -0.2f}, {0.2f, -0.04f}}, 0.04f, darker(stone, 0.35f));
}

void spike(const Brush& b, Colour stone, Colour light) {
  b.plate({{-0.7f, 0}, {-0.4f, -0.9f}, {-0.2f, 0}}, darker(stone, 0.15f), 0.03f);
  b.plate({{0.1f, 0}, {0.5f, -1.1f}, {0.74f, 0}}, darker(stone, 0.1f), 0.03f);
  b.plate({{-0.42f, 0}, {-0.2f, -1}, {0, -1.9f}, {0.16f, -1}, {0.4f, 0}}, stone, 0.03f);
  b.line({{-0.16f, -0.5f}, {-0.04f, -1.4f}}, 0.06f, light);
}

void crystal(const Brush& b, Colour glass, Colour light) {
  b.mark({0, -0.4f}, 0.9f, 0.8f, {light.r, light.g, light.b, 46});
  // lean shifts only the upper points: the first crystal stands at -0.26 and ends at -0.52. The
  // upright one comes last and stands in front of both.
  for (auto [x, lean, tall] : {std::array{-0.26f, -0.26f, 0.7f}, {0.28f, 0.28f, 0.8f}, {0.f, 0.f, 1.2f}}) {
    b.plate({{x - 0.14f, 0},
             {x + lean - 0.14f, -tall * 0.75f},
             {x + lean, -tall},
             {x + lean + 0.14f, -tall * 0.75f},
             {x + 0.14f, 0}},
            glass, 0.02f);
    b.line({{x - 0.05f, -0.08f}, {x + lean - 0.05f, -tall * 0.74f}}, 0.06f, light);
  }
}

void column(const Brush& b, Colour marble, Colour ivy) {
  b.plate({{-0.3f, -0.2f}, {-0.28f, -1.6f}, {-0.08f, -1.78f}, {0.08f, -1.56f}, {0.28f, -1.7f}, {0.3f, -0.2f}}, marble,
          0.02f);
  for (float x : {-0.14f, 0.02f, 0.16f}) b.line({{x, -0.24f}, {x, -1.5f}}, 0.04f, darker(marble, 0.2f));
  b.plate({{-0.46f, 0}, {-0.4f, -0.2f}, {0.4f, -0.2f}, {0.46f, 0}}, marble, 0.03f);
  b.line({{-0.3f, -0.2f}, {0.1f, -0.6f}, {-0.2f, -1}, {0.2f, -1.3f}}, 0.06f, ivy);
  for (Point p : {Point{0.06f, -0.56f}, {-0.2f, -0.9f}, {0.06f, -1.16f}, {-0.16f, -0.36f}, {0.2f, -1.34f}})
    b.mark(p, 0.1f, 0.08f, ivy);
}

void torch(const Brush& b, Colour iron, Colour fire) {
  b.mark({0, -1.6f}, 0.8f, 0.8f, {fire.r, fire.g, fire.b, 50});
  b.limb({{0, 0}, {0, -1.2f}}, 0.13f, 0.13f, iron);
  b.plate({{-0.3f, 0}, {0.3f, 0}, {0.1f, -0.14f}, {-0.1f, -0.14f}}, iron, 0.02f);
  // The flame reaches down to -1.34, below the edge of the bowl at -1.4, and the bowl is painted
  // after it, so the fire seems to rise from inside.
  b.plate({{-0.22f, -1.7f}, {0, -2.16f}, {0.24f, -1.66f}, {0.2f, -1.34f}, {-0.2f, -1.34f}}, fire, 0.05f);
  b.mark({0.02f, -1.5f}, 0.11f, 0.2f, {255, 244, 170, 255});
  b.plate({{-0.28f, -1.4f}, {0.28f, -1.4f}, {0.16f, -1.14f}, {-0.16f, -1.14f}}, iron, 0.02f);
}

// The shade reaches down to 0.1 and the lowest white only to about 0.05, so a dark belly remains
// visible.
void cloud(const Brush& b, Colour white, Colour shade) {
  b.mark({0, -0.16f}, 1, 0.26f, shade);
  for (auto [x, y, r] : {std::array{-0.62f, -0.3f, 0.3f},
                         {0.62f, -0.3f, 0.32f},
                         {-0.24f, -0.52f, 0.42f},
                         {0.26f, -0.48f, 0.38f},
                         {0.f, -0.26f, 0.34f}})
    b.mark({x, y}, r, r * 0.9f, white);
}

void mound(const Brush& b, Colour snow, Colour shade) {
  b.mark({0, 0}, 0.9f, 0.3f, shade);
  b.mark({-0.08f, -0.06f}, 0.78f, 0.25f, snow);
}

void ember(const Brush& b, Colour stone, Colour glow) {
  b.mark({0, -0.02f}, 1, 0.3f, {glow.r, glow.g, glow.b, 80});
  b.mark({0, 0}, 0.8f, 0.2f, glow);
  b.mark({0.1f, 0.01f}, 0.5f, 0.1f, {255, 236, 130, 255});
  b.plate({{-0.9f, 0.06f}, {-0.8f, -0.3f}, {-0.5f, -0.4f}, {-0.36f, 0.06f}}, stone, 0.04f);
}

void bush(const Brush& b, Colour leaves, Colour berries) {
  constexpr Clump CLUMPS[] = {{{-0.5f, -0.34f}, 0.42f}, {{0.5f, -0.32f}, 0.42f}, {{0, -0.52f}, 0.42f}};
  crown(b, CLUMPS, leaves);
  for (const Point p : {Point{-0.1f, -0.7f}, {-0.5f, -0.5f}, {0.2f, -0.36f}, {0.6f, -0.44f}, {-0.3f, -0.2f}})
    b.mark(p, 0.08f, 0.08f, berries);
}

void fireflies(const Brush& b, Colour light, Colour heart) {
  for (const Point p :
       {Point{-0.8f, -0.5f}, {-0.36f, -0.9f}, {-0.1f, -0.3f}, {0.34f, -0.7f}, {0.7f, -0.2f}, {0.9f, -1}}) {
    b.mark(p, 0.13f, 0.13f, {light.r, light.g, light.b, 70});
    b.mark(p, 0.05f, 0.05f, heart);
  }
}

void snowman(const Brush& b, Colour snow, Colour scarf) {
  b.ball({0, -0.5f}, 0.56f, snow);
  b.ball({0, -1.25f}, 0.4f, snow);
  for (const float side : {-1.f, 1.f}) {
    b.limb({{side * 0.49f, -0.65f}, {side * 0.96f, -1}}, 0.08f, 0.05f, WOOD);
    b.mark({side * 0.13f, -1.34f}, 0.05f, 0.06f, INK);
  }
  b.plate({{0, -1.24f}, {0.34f, -1.17f}, {0, -1.13f}}, {250, 140, 50, 255}, 0.02f);
  // The scarf follows both balls because it hides the place where they meet; its loose end hangs
  // from the right side.
  b.limb({{-0.37f, -0.97f}, {0, -0.85f}, {0.37f, -0.97f}}, 0.15f, 0.15f, scarf);
  b.limb({{0.23f, -0.92f}, {0.34f, -0.49f}}, 0.15f, 0.15f, scarf);
  b.plate({{-0.36f, -1.54f}, {-0.25f, -1.6f}, {-0.25f, -1.94f}, {0.25f, -1.94f}, {0.25f, -1.6f}, {0.36f, -1.54f}}, NAVY,
          0.02f);
}

void dragonBones(const Brush& b, Colour bone, Colour shade) {
  const Point ribs[] = {{-1.33f, -0.69f}, {-0.96f, -0.86f}, {-0.56f, -0.97f}, {-0.2f, -0.97f}, {0.18f, -0.84f}};
  // The far ribs are darker and end at -0.24, while the near ones go on to 0.07, which gives the
  // chest its depth. The spine comes after both and covers their upper ends.
  for (const float x : {-1.f, -0.64f, -0.28f, 0.08f, 0.44f})
    b.limb({{x + 0.07f, -0.7f}, {x, -0.24f}}, 0.1f, 0.09f, shade);
  for (const Point rib : ribs) b.limb({rib, {rib.x - 0.14f, -0.47f}, {rib.x - 0.02f, 0.07f}}, 0.105f, 0.105f, bone);
  b.limb({{0.81f, -0.7f}, {0.68f, -1.02f}, {0.44f, -1.2f}}, 0.13f, 0.05f, shade);
  b.limb({{-1.8f, 0}, {-1.38f, -0.67f}, {-0.94f, -0.95f}, {-0.44f, -1.05f}, {0.12f, -0.92f}, {0.76f, -0.56f}}, 0.11f,
         0.15f, bone);
  b.blob({{0.72f, -0.58f},
          {0.9f, -0.73f},
          {1.14f, -0.68f},
          {1.5f, -0.44f},
          {1.8f, -0.31f},
          {1.86f, -0.12f},
          {1.72f, -0.02f},
          {1.27f, 0.04f},
          {0.88f, -0.12f},
          {0.7f, -0.38f}},
         bone);
  for (const float x : {1.35f, 1.51f, 1.67f})
    b.plate({{x - 0.05f, -0.05f}, {x + 0.05f, -0.05f}, {x, 0.1f}}, bone, 0.01f);
  b.limb({{1.04f, -0.64f}, {0.94f, -1}, {0.66f, -1.3f}}, 0.14f, 0.05f, bone);
  b.mark({1.16f, -0.4f}, 0.13f, 0.11f, INK);
  b.mark({1.68f, -0.2f}, 0.05f, 0.035f, INK);
}

void pool(const Brush& b, Colour water, Colour rim) {
  constexpr struct {
    Point middle;
    float rx, ry;
  } LOBES[] = {{{-0.32f, 0}, 0.78f, 0.39f}, {{0.39f, 0.1f}, 0.71f, 0.34f}};
  // Each layer is finished for both lobes before the next begins, so they flow into one pool.
  // Otherwise the rim of the second would run through the water of the first.
  for (const auto& [middle, rx, ry] : LOBES) b.mark(middle, rx + 0.1f, ry + 0.1f, rim);
  for (const auto& [middle, rx, ry] : LOBES) b.mark(middle, rx, ry, darker(water, 0.22f));  // the shade of the bank
  // Moved down by 0.03 and lower by as much, the water leaves 0.06 of shade at the far bank and
  // none at the near one.
  for (const auto& [middle, rx, ry] : LOBES)
    b.mark({middle.x + 0.01f, middle.y + 0.03f}, rx - 0.02f, ry - 0.03f, water);
  for (const auto& [middle, rx, ry] : LOBES) b.mark(middle, rx * 0.75f, ry * 0.5f, lighter(water, 0.15f));
  for (const Point light : {Point{-0.3f, -0.1f}, {0.42f, 0.04f}})
    b.line({{light.x - 0.2f, light.y}, {light.x + 0.2f, light.y}}, 0.04f, {255, 255, 255, 130});
}

void crater(const Brush& b, Colour earth, Colour rim) {
  b.mark({0, 0}, 1.1f, 0.5f, rim);
  b.mark({0, 0.02f}, 0.9f, 0.38f, earth);
  b.mark({0, 0.1f}, 0.7f, 0.27f, darker(earth, 0.25f));
}

void lilies(const Brush& b, Colour leaves, Colour blossoms) {
  // These places are on the water only under the same brush as pool(). size changes the leaf, not
  // its place.
  for (const auto& [x, y, size] : {std::array{-0.56f, -0.12f, 1.f}, {-0.36f, 0.02f, 0.8f}, {0.56f, 0.14f, 1.f}}) {
    b.mark({x, y + 0.015f}, 0.1f * size, 0.055f * size, darker(leaves, 0.3f));
    b.mark({x, y}, 0.09f * size, 0.05f * size, leaves);
    b.mark({x, y - 0.02f}, 0.036f * size, 0.028f * size, blossoms);
  }
}

void glow(const Brush& b, Colour light, Colour heart) {
  // Both colours are copies, and their own alpha is dropped. Thin layers add up towards the
  // middle: one layer of 16 covers about 6 percent, all seven together about 36.
  light.a = heart.a = 16;
  for (const float size : {1.f, 0.9f, 0.8f, 0.7f, 0.6f}) b.mark({0, 0}, size, size * 0.5f, light);
  for (const float size : {0.5f, 0.4f}) b.mark({0, 0}, size, size * 0.5f, heart);
}

void setOut(Painter& paint, std::vector<Thing> things) {
  // The list is a copy, so the caller's order stays as it was. Things with feet at the same height
  // keep the order in which they were given.
  std::ranges::stable_sort(things, {}, [](const Thing& thing) { return thing.feet.y; });
  for (const Thing& thing : things) {
    const Brush brush(paint, thing.feet, thing.unit);
    // The shadow is drawn with its own thing and not beforehand, so it also falls on things
    // farther away. A width of 0 leaves it out. With 0.95 it runs from about -0.71 to 1.19, more
    // to the right, away from the light.
    if (thing.shadow > 0) brush.mark({thing.shadow / 4, 0}, thing.shadow, thing.shadow / 5, {16, 34, 40, 80});
    thing.paint(brush, thing.first, thing.second);
  }
}

}  // namespace art
