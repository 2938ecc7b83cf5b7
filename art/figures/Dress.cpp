// What people wear below the neck.

#include "art/figures/Person.h"

namespace art {
namespace {

// Paints garments on a doll as shapes laid over one another from back to front. They take heights,
// build and colours from the Doll, draw through its brush and keep nothing between calls. Many
// start with torso() for the main cloth and then add trim, belt and buckle, since a later shape
// hides an earlier one. Heights count downwards with the ground near 0, so adding to d.hip lowers
// a point, and a hem of -0.14 ends just above the ground.
constexpr Colour LEATHER{120, 76, 46, 255}, STEEL{196, 206, 222, 255}, LINEN{248, 240, 224, 255},
    SCARLET{204, 52, 48, 255};

// From the shoulders down to a hem, which lies so far above the ground and is so wide.
void torso(const Doll& d, Colour colour, float hem, float wide) {
  // The waist half-width must match the one in belt(), or the belt would stick out or fall short.
  // With broad at 1 a man gets a chest of 0.29 and a waist of 0.26, a woman 0.24 and 0.18.
  const float broad = d.broad, chest = (d.isWoman ? 0.24f : 0.29f) * broad,
              middle = (d.isWoman ? 0.18f : 0.26f) * broad;
  // Half the hem is wide, used as given: callers that want it to follow the build multiply by
  // broad themselves, while gown() and robe() pass fixed widths.
  d.b.blob({{-0.12f, d.shoulder - 0.02f},
            {0.14f, d.shoulder - 0.02f},
            {chest, d.shoulder + 0.1f},
            {middle, d.waist},
            {wide, hem},
            {0, hem + 0.05f},
            {-wide, hem},
            {-middle, d.waist},
            {-chest, d.shoulder + 0.1f}},
           colour);
}

void belt(const Doll& d, Colour colour) {
  const float wide = (d.isWoman ? 0.18f : 0.26f) * d.broad;
  d.b.limb({{-wide, d.waist}, {0, d.waist + 0.04f}, {wide, d.waist}}, 0.09f, 0.09f, colour);
}

// The belt sags by 0.04 at its middle and the buckle sits at that same height, so draw it after
// belt().
void buckle(const Doll& d) { d.b.ball({0.04f, d.waist + 0.04f}, 0.06f, GOLD); }

void fold(const Doll& d, float x, float from, float to, Colour colour) {
  // A fold starts at half its x and so spreads towards the hem: one that ends at 0.36 begins at
  // 0.18.
  d.b.line({{x * 0.5f, from}, {x, to}}, 0.03f, darker(colour, 0.25f));
}

}  // namespace

void tunic(const Doll& d) {
  torso(d, d.cloth, d.hip + 0.14f, 0.34f * d.broad);
  d.b.plate({{-0.05f, d.shoulder}, {0.13f, d.shoulder}, {0.05f, d.shoulder + 0.15f}}, d.third, 0.01f);
  belt(d, LEATHER);
  buckle(d);
}

void jerkin(const Doll& d) {
  torso(d, d.cloth, d.hip + 0.16f, 0.36f * d.broad);
  // The same outline again, but ending 0.2 higher than the cloth, which therefore shows below it.
  torso(d, d.second, d.hip - 0.04f, 0.2f * d.broad);
  for (float y : {0.12f, 0.2f}) d.b.line({{0, d.shoulder + y}, {0.1f, d.shoulder + y}}, 0.025f, d.third);
  belt(d, darker(d.second, 0.35f));
  buckle(d);
}

void gown(const Doll& d) {
  torso(d, d.cloth, -0.14f, 0.46f);
  d.b.blob({{-0.12f, d.waist}, {0.14f, d.waist}, {0.24f, -0.16f}, {0.02f, -0.12f}, {-0.2f, -0.16f}}, d.second);
  for (float x : {-0.34f, 0.36f}) fold(d, x, d.waist + 0.14f, -0.2f, d.cloth);
  belt(d, d.third);
}

void robe(const Doll& d) {
  torso(d, d.cloth, -0.12f, 0.5f);
  d.b.line({{0.02f, d.shoulder + 0.04f}, {0.04f, -0.14f}}, 0.07f, d.third);
  for (float x : {-0.34f, 0.36f}) fold(d, x, d.waist + 0.14f, -0.2f, d.cloth);
  belt(d, d.second);
}

void coat(const Doll& d) {
  torso(d, d.second, d.hip + 0.06f, 0.3f * d.broad);
  for (float y : {0.14f, 0.26f, 0.38f}) d.b.ball({0.05f, d.shoulder + y}, 0.03f, GOLD);
  // Both halves come from one outline, mirrored by side. Their inner edges run from 0.08 at the
  // shoulder to 0.18 at the waist, so with broad at 1 a gap of 0.36 shows the garment beneath.
  for (float side : {-1.f, 1.f}) {
    const float x = side * d.broad;
    d.b.blob({{0.08f * x, d.shoulder - 0.02f},
              {0.3f * x, d.shoulder + 0.08f},
              {0.32f * x, d.waist},
              {0.42f * x, -0.28f},
              {0.22f * x, -0.24f},
              {0.18f * x, d.waist}},
             d.cloth);
    d.b.line({{0.1f * x, d.shoulder + 0.02f}, {0.17f * x, d.waist}, {0.22f * x, -0.28f}}, 0.04f, d.third);
  }
}

void apron(const Doll& d) {
  torso(d, d.cloth, d.hip + 0.08f, 0.33f * d.broad);
  const float wide = 0.2f * d.broad;
  // The straps come before the bib, which then covers their lower ends at its top corners.
  for (float side : {-1.f, 1.f})
    d.b.line({{wide * side, d.shoulder + 0.2f}, {0.12f * side, d.shoulder}}, 0.05f, d.second);
  d.b.blob({{-wide, d.shoulder + 0.2f},
            {wide, d.shoulder + 0.2f},
            {wide * 1.3f, d.waist},
            {wide * 1.5f, -0.26f},
            {0, -0.2f},
            {-wide * 1.5f, -0.26f},
            {-wide * 1.3f, d.waist}},
           d.second);
  d.b.line({{-wide * 1.3f, d.waist}, {0, d.waist + 0.04f}, {wide * 1.3f, d.waist}}, 0.045f, d.third);
}

void harness(const Doll& d) {
  torso(d, d.cloth, d.hip + 0.18f, 0.36f * d.broad);
  torso(d, STEEL, d.waist + 0.06f, 0.24f * d.broad);
  d.b.line({{0.04f, d.shoulder + 0.04f}, {0.05f, d.waist}}, 0.03f, darker(STEEL, 0.35f));
  belt(d, d.third);
  for (float side : {-1.f, 1.f}) d.b.oval({0.32f * side * d.broad, d.shoulder + 0.09f}, 0.17f, 0.13f, STEEL, 20 * side);
}

void cape(const Doll& d) {
  // In action just the two rear corners of the hem move, back and up: (-0.82, -0.26) becomes
  // (-0.98, -0.42).
  const float blown = d.b.acts() ? -0.16f : 0;
  d.b.blob({{-0.2f, d.shoulder},
            {0.24f, d.shoulder},
            {0.34f, -0.5f},
            {0.3f, -0.2f},
            {-0.1f, -0.26f},
            {-0.5f + blown, -0.12f + blown},
            {-0.82f + blown, -0.26f + blown},
            {-0.5f, d.waist}},
           d.third);
}

void scarf(const Doll& d) {
  d.b.limb({{-0.2f, d.shoulder + 0.02f}, {0.04f, d.shoulder + 0.1f}, {0.26f, d.shoulder + 0.01f}}, 0.16f, 0.15f,
           d.third);
}

void shawl(const Doll& d) {
  d.b.blob({{-0.16f, d.shoulder - 0.06f},
            {0.2f, d.shoulder - 0.06f},
            {0.4f, d.shoulder + 0.2f},
            {0.2f, d.shoulder + 0.26f},
            {0.04f, d.waist + 0.1f},
            {-0.16f, d.shoulder + 0.28f},
            {-0.4f, d.shoulder + 0.2f}},
           d.third);
}

void quiver(const Doll& d) {
  d.b.limb({{-0.2f, d.hip}, {-0.46f, d.shoulder}}, 0.22f, 0.25f, LEATHER);
  // The arrows are spaced evenly about the quiver's mouth at -0.46. Their scarlet ends reach 0.01
  // past the shafts and so cover the tips.
  for (float x : {-0.56f, -0.46f, -0.36f}) {
    d.b.limb({{x, d.shoulder}, {x - 0.08f, d.shoulder - 0.22f}}, 0.03f, 0.03f, LINEN);
    d.b.limb({{x - 0.05f, d.shoulder - 0.14f}, {x - 0.08f, d.shoulder - 0.23f}}, 0.05f, 0.07f, SCARLET);
  }
}

void strap(const Doll& d) {
  d.b.line({{-0.2f, d.shoulder + 0.04f}, {0.04f, d.shoulder + 0.16f}, {0.22f, d.waist}}, 0.06f, LEATHER);
}

void pack(const Doll& d) {
  d.b.blob({{-0.2f, d.shoulder}, {-0.6f, d.shoulder + 0.02f}, {-0.66f, d.hip}, {-0.2f, d.hip + 0.06f}}, LEATHER);
  d.b.limb({{-0.66f, d.shoulder - 0.06f}, {-0.14f, d.shoulder - 0.1f}}, 0.2f, 0.2f, d.third);
}

}  // namespace art
