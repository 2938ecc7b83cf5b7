// What people hold.

#include "art/figures/Person.h"

namespace art {
namespace {

// Paints the tools that figures carry, from back to front. Most are laid out with held(along,
// aside), measured from the hand along the tool, so they turn with it; a negative along lies on
// the other side of the grip. Lantern, book, basket and shield hang on the other hand instead and
// use plain offsets, so they stay upright. Banner, book and shield also borrow a colour from their
// bearer. The tools have outside linkage because the tables of people name them, while colours and
// shaft stay local.
constexpr Colour STEEL{212, 222, 236, 255}, IRON{120, 126, 140, 255}, OAK{134, 86, 48, 255}, PAPER{250, 240, 214, 255},
    LIGHT{255, 240, 150, 255};

// Both lengths are given as positive numbers and down is negated here: 0.6 and 0.86 make a pole
// from -0.6 to 0.86.
void shaft(const Doll& d, float down, float up, Colour wood = OAK) {
  d.b.limb({d.held(-down), d.held(up)}, 0.08f, 0.07f, wood);
}

}  // namespace

void longSword(const Doll& d) {
  d.b.plate({d.held(0.14f, -0.08f), d.held(1, -0.07f), d.held(1.18f), d.held(1, 0.07f), d.held(0.14f, 0.08f)}, STEEL,
            0.01f);
  d.b.line({d.held(0.2f), d.held(0.95f)}, 0.03f, darker(STEEL, 0.25f));
  d.b.limb({d.held(-0.16f), d.held(0.12f)}, 0.07f, 0.07f, OAK);
  d.b.limb({d.held(0.13f, -0.2f), d.held(0.1f), d.held(0.13f, 0.2f)}, 0.08f, 0.08f, GOLD);
  d.b.ball(d.held(-0.18f), 0.06f, GOLD);
}

// It is drawn when it is used.
void bow(const Doll& d) {
  // Mood::Fierce alone draws the bow, where the hammer asks acts(). The bow is built from the bare
  // hand point, not from held(), so it stands upright however the arm is turned.
  const bool draws = d.b.mood == Mood::Fierce;
  const float x = d.hand.x + 0.06f, y = d.hand.y, back = draws ? -0.36f : 0;
  d.b.line({{x - 0.06f, y - 0.6f}, {x - 0.06f + back, y}, {x - 0.06f, y + 0.56f}}, 0.025f, PAPER);
  d.b.limb({{x - 0.08f, y - 0.62f}, {x + 0.2f, y - 0.38f}, {x, y}, {x + 0.2f, y + 0.34f}, {x - 0.08f, y + 0.58f}},
           0.09f, 0.07f, OAK);
  if (!draws) return;
  d.b.limb({{x + back, y}, {x + 0.2f, y}}, 0.04f, 0.04f, OAK);
  d.b.plate({{x + 0.18f, y - 0.07f}, {x + 0.34f, y}, {x + 0.18f, y + 0.07f}}, STEEL, 0.005f);
}

void starStaff(const Doll& d) {
  // The glow is half clear and goes first, so that staff, prongs and crystal stay crisp on top of
  // it.
  d.b.mark(d.held(1.06f), 0.27f, 0.27f, {140, 230, 255, 90});
  shaft(d, 0.6f, 0.86f);
  d.b.limb({d.held(0.82f), d.held(1, 0.2f), d.held(1.24f, 0.14f)}, 0.08f, 0.05f, OAK);
  d.b.limb({d.held(0.82f), d.held(1, -0.2f), d.held(1.24f, -0.14f)}, 0.08f, 0.05f, OAK);
  d.b.plate({d.held(0.9f), d.held(1.06f, 0.1f), d.held(1.24f), d.held(1.06f, -0.1f)}, {120, 220, 250, 255}, 0.01f);
}

void crook(const Doll& d) {
  shaft(d, 0.6f, 0.5f);
  // The hook begins at 0.5, just where the shaft ends; change one and the other must follow or the
  // staff breaks apart.
  d.b.limb({d.held(0.5f), d.held(0.72f, 0.06f), d.held(0.76f, 0.24f), d.held(0.58f, 0.28f)}, 0.08f, 0.07f, OAK);
}

// It hangs until it is used.
void hammer(const Doll& d) {
  // Way turns the tool end for end: at(0.5f) is held(0.5f) when acting and held(-0.5f) when
  // hanging. Aside is not turned, so the bright edge stays on the same side of the handle.
  const float way = d.b.acts() ? 1 : -1;
  const auto at = [&](float along, float aside = 0) { return d.held(along * way, aside); };
  d.b.limb({at(-0.16f), at(0.5f)}, 0.08f, 0.07f, OAK);
  d.b.plate({at(0.4f, -0.2f), at(0.64f, -0.2f), at(0.64f, 0.2f), at(0.4f, 0.2f)}, IRON, 0.03f);
  d.b.line({at(0.45f, 0.15f), at(0.59f, 0.15f)}, 0.04f, lighter(IRON, 0.5f));
}

void halberd(const Doll& d) {
  shaft(d, 0.6f, 1);
  d.b.plate({d.held(0.96f, -0.06f), d.held(1.28f), d.held(0.96f, 0.06f)}, STEEL, 0.01f);
  d.b.blob({d.held(0.7f, 0.04f), d.held(0.64f, 0.26f), d.held(0.82f, 0.2f), d.held(1, 0.26f), d.held(0.94f, 0.04f)},
           STEEL);
  d.b.plate({d.held(0.74f, -0.04f), d.held(0.83f, -0.18f), d.held(0.9f, -0.04f)}, STEEL, 0.01f);
}

void ladle(const Doll& d) {
  d.b.limb({d.held(-0.14f), d.held(0.62f)}, 0.055f, 0.055f, IRON);
  d.b.oval(d.held(0.7f), 0.17f, 0.13f, IRON);
  d.b.mark(d.held(0.73f), 0.12f, 0.06f, {236, 140, 60, 255});
}

void purse(const Doll& d) {
  d.b.blob(
      {d.held(0.04f, -0.08f), d.held(0.04f, 0.08f), d.held(-0.16f, 0.18f), d.held(-0.36f, 0), d.held(-0.16f, -0.18f)},
      {170, 110, 60, 255});
  d.b.ball(d.held(-0.18f), 0.07f, GOLD);
}

void flute(const Doll& d) {
  d.b.limb({d.held(-0.12f), d.held(0.66f)}, 0.09f, 0.09f, {200, 150, 90, 255});
  for (float along : {0.2f, 0.34f, 0.48f}) d.b.mark(d.held(along), 0.025f, 0.025f, INK);
}

void banner(const Doll& d) {
  shaft(d, 0.5f, 1.2f);
  d.b.blob({d.held(1.18f, -0.02f), d.held(1.14f, 0.1f), d.held(1.2f, 0.22f), d.held(0.98f, 0.17f), d.held(0.78f, 0.22f),
            d.held(0.76f, 0.12f), d.held(0.8f, -0.02f)},
           d.third);
  d.b.ball(d.held(1.22f), 0.05f, GOLD);
}

// A sapling of a money tree.
void sapling(const Doll& d) {
  d.b.limb({d.held(-0.12f), d.held(0.3f, 0.04f), d.held(0.6f)}, 0.07f, 0.05f, OAK);
  // The turn comes from aside, so leaves on opposite sides lean opposite ways: 0.18 gives 36 and
  // -0.16 gives -32. The coin sits 0.1 nearer the hand than its leaf.
  for (const auto& [along, aside] : {std::pair{0.34f, 0.18f}, {0.42f, -0.16f}, {0.7f, 0.1f}, {0.74f, -0.12f}}) {
    d.b.oval(d.held(along, aside), 0.13f, 0.09f, {90, 170, 80, 255}, aside * 200);
    d.b.ball(d.held(along - 0.1f, aside), 0.055f, GOLD);
  }
}

void lantern(const Doll& d) {
  const Point at{d.other.x, d.other.y + 0.28f};
  d.b.line({d.other, {at.x, at.y - 0.14f}}, 0.03f, INK);
  // Two faint discs of the same colour overlap, so the light is stronger within 0.25 and fades
  // towards 0.34. They lie behind the lamp itself.
  for (const float far : {0.34f, 0.25f}) d.b.mark(at, far, far, {255, 226, 130, 46});
  d.b.oval(at, 0.13f, 0.16f, LIGHT);
  for (float y : {-0.16f, 0.16f})
    d.b.limb({{at.x - 0.09f, at.y + y}, {at.x + 0.09f, at.y + y}}, 0.07f, 0.07f, DEEP_GOLD);
}

void book(const Doll& d) {
  const Point at = d.other;
  d.b.plate({{at.x - 0.16f, at.y - 0.26f},
             {at.x + 0.16f, at.y - 0.3f},
             {at.x + 0.2f, at.y + 0.08f},
             {at.x - 0.12f, at.y + 0.12f}},
            d.third, 0.02f);
  d.b.line({{at.x - 0.08f, at.y + 0.1f}, {at.x + 0.19f, at.y + 0.07f}}, 0.04f, PAPER);
  d.b.ball({at.x + 0.02f, at.y - 0.1f}, 0.05f, GOLD);
}

void basket(const Doll& d) {
  const Point at{d.other.x, d.other.y + 0.22f};
  d.b.limb({{at.x - 0.2f, at.y}, {at.x, at.y - 0.26f}, {at.x + 0.2f, at.y}}, 0.05f, 0.05f, OAK);
  // The test picks the middle fruit, at 0.02, for gold and leaves -0.12 and 0.14 red. The basket
  // is drawn afterwards and hides the lower part of them.
  for (float x : {-0.12f, 0.02f, 0.14f}) d.b.ball({at.x + x, at.y - 0.03f}, 0.09f, x > 0 && x < 0.1f ? GOLD : RED);
  d.b.blob({{at.x - 0.24f, at.y}, {at.x + 0.24f, at.y}, {at.x + 0.16f, at.y + 0.2f}, {at.x - 0.16f, at.y + 0.2f}},
           {206, 150, 86, 255});
}

void shield(const Doll& d) {
  const Point at{d.other.x, d.other.y};
  d.b.blob({{at.x - 0.26f, at.y - 0.28f},
            {at.x, at.y - 0.32f},
            {at.x + 0.26f, at.y - 0.28f},
            {at.x + 0.2f, at.y + 0.14f},
            {at.x, at.y + 0.34f},
            {at.x - 0.2f, at.y + 0.14f}},
           d.cloth);
  d.b.ball(at, 0.09f, GOLD);
}

}  // namespace art
