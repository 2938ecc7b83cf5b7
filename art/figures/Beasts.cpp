// Animals on four legs.

#include "art/figures/Creature.h"

namespace art {
namespace {

// Y grows downward with the feet near 0, so -1.3 lies high above the ground, and later strokes
// cover earlier ones. Moving HEAD carries the shared ears and face along, but trunks, tails and
// some absolute points, such as the hare's ears at y -2, stay where they are.
constexpr Point HEAD{0.24f, -1.3f};
constexpr Colour PINK{240, 156, 150, 255}, IVORY{255, 246, 222, 255}, SMOKE{74, 70, 78, 255};

// The far legs first. Who is stout has short ones.
void trunk(const Brush& b, Colour coat, float stout = 1) {
  // The far legs keep their width whatever `stout` is, and stand about 0.2 to the left of the near
  // ones so that four legs can be told apart. Their tops at -0.5 vanish under the belly painted
  // next.
  for (float x : {-0.52f, 0.14f}) b.limb({{x, -0.5f}, {x, -0.1f}}, 0.2f, 0.2f, darker(coat, 0.35f));
  // The back rises with `stout` while the belly line hardly moves: at 1 the oval spans from -1.06
  // to -0.3, at 1.2 from -1.2 to about -0.29.
  b.oval({-0.2f, -0.36f - 0.32f * stout}, 0.56f, 0.38f * stout, coat);
  for (float x : {-0.32f, 0.32f}) b.limb({{x, -0.5f}, {x + 0.03f, -0.12f}}, 0.24f * stout, 0.25f * stout, coat);
}

// Call it before the head is painted, because the roots at HEAD.y - 0.3 lie inside the head and
// have to be covered by it. The tips lean outward by 0.1. The lining reaches 60% of the height:
// with `tall` 0.5 the root is at -1.6, the tip at -2.1 and the lining ends at -1.9.
void pointedEars(const Brush& b, float apart, float tall, Colour coat, Colour inside) {
  for (float side : {-1.f, 1.f}) {
    const Point root{HEAD.x + apart * side, HEAD.y - 0.3f}, tip{root.x + 0.1f * side, root.y - tall};
    b.plate({{root.x - 0.17f, root.y}, {root.x + 0.17f, root.y}, tip}, coat);
    b.plate({{root.x - 0.07f, root.y}, {root.x + 0.07f, root.y}, {tip.x - 0.02f * side, tip.y + tall * 0.4f}}, inside,
            0);
  }
}

// These too go before the head, which hides their lower half. `apart` is the distance from the
// middle of the head to one ear, so the ears stand twice that far from each other.
void roundEars(const Brush& b, float apart, float size, Colour coat, Colour inside) {
  for (float side : {-1.f, 1.f}) {
    b.ball({HEAD.x + apart * side, HEAD.y - 0.4f}, size, coat);
    b.mark({HEAD.x + apart * side, HEAD.y - 0.38f}, size * 0.5f, size * 0.5f, inside);
  }
}

// The head of most beasts: eyes above a snout of a lighter colour.
void face(const Brush& b, Colour coat, Colour snout, float wide = 0.5f, Colour iris = INK) {
  // `wide` changes the head alone; eyes, nose and mouth keep their places. They sit 0.04 to 0.07
  // right of the middle, which turns the look slightly to the right. Beasts with markings between
  // the head and its features paint those steps themselves instead of calling this.
  b.oval(HEAD, wide, 0.45f, coat);
  b.mark({HEAD.x + 0.06f, HEAD.y + 0.22f}, 0.25f, 0.18f, snout);
  b.mark({HEAD.x + 0.07f, HEAD.y + 0.12f}, 0.085f, 0.06f, INK);
  b.mouth({HEAD.x + 0.07f, HEAD.y + 0.27f}, 0.1f);
  b.eyes({HEAD.x + 0.04f, HEAD.y - 0.06f}, 0.22f, 0.095f, iris);
}

void fox(const Brush& b, const Coat& c) {
  // The tail swells from 0.2 at the root to 0.46, and the ball after it sets the tip in the second
  // colour. Both precede the trunk, so that the root disappears behind the body.
  b.limb({{-0.55f, -0.6f}, {-0.82f, -0.95f}, {-0.72f, -1.4f}}, 0.2f, 0.46f, c.main);
  b.ball({-0.7f, -1.5f}, 0.18f, c.second);
  trunk(b, c.main, 0.85f);
  for (float x : {-0.3f, 0.35f}) b.mark({x, -0.14f}, 0.13f, 0.12f, SMOKE);
  pointedEars(b, 0.3f, 0.62f, c.main, SMOKE);
  b.oval(HEAD, 0.52f, 0.42f, c.main);
  // The cheeks lie over the head but under snout and eyes. Their outer corners at 0.58 pass the
  // head's half width of 0.52 and stick out as tufts.
  for (float side : {-1.f, 1.f})
    b.plate({{HEAD.x + 0.1f * side, HEAD.y + 0.32f},
             {HEAD.x + 0.12f * side, HEAD.y + 0.08f},
             {HEAD.x + 0.58f * side, HEAD.y + 0.14f}},
            c.second, 0.03f);
  b.mark({HEAD.x + 0.04f, HEAD.y + 0.2f}, 0.15f, 0.17f, c.second);
  b.mark({HEAD.x + 0.05f, HEAD.y + 0.14f}, 0.08f, 0.06f, INK);
  b.mouth({HEAD.x + 0.05f, HEAD.y + 0.27f}, 0.08f);
  b.eyes({HEAD.x + 0.04f, HEAD.y - 0.06f}, 0.21f, 0.09f, c.third);
}

void wolf(const Brush& b, const Coat& c) {
  b.limb({{-0.6f, -0.75f}, {-0.86f, -0.7f}, {-0.9f, -0.3f}}, 0.24f, 0.12f, c.main);
  // Painted before the trunk, so that the body overlaps their feet and the peaks at -1.32 stand
  // above its back, which tops out at -1.06. The peaks lean toward the tail.
  for (float x : {-0.62f, -0.38f, -0.14f})  // what bristles on its back
    b.plate({{x - 0.12f, -0.9f}, {x + 0.16f, -0.95f}, {x - 0.14f, -1.32f}}, c.third, 0.02f);
  trunk(b, c.main);
  pointedEars(b, 0.3f, 0.5f, c.main, darker(c.main, 0.5f));
  // Unlike the fox's cheeks, these come before the head and share its colour, so what shows is
  // mainly the part beyond the head's half width of 0.46.
  for (float side : {-1.f, 1.f})
    b.plate({{HEAD.x + 0.3f * side, HEAD.y - 0.1f},
             {HEAD.x + 0.2f * side, HEAD.y + 0.4f},
             {HEAD.x + 0.64f * side, HEAD.y + 0.26f}},
            c.main, 0.02f);
  b.oval(HEAD, 0.46f, 0.42f, c.main);
  b.oval({HEAD.x + 0.1f, HEAD.y + 0.24f}, 0.24f, 0.19f, c.second);
  b.mark({HEAD.x + 0.14f, HEAD.y + 0.12f}, 0.1f, 0.07f, INK);
  b.mouth({HEAD.x + 0.12f, HEAD.y + 0.28f}, 0.13f, true);
  // The iris is fixed, since the third colour went to the bristles. Wolves of different coats
  // therefore have the same amber eyes.
  b.eyes({HEAD.x + 0.05f, HEAD.y - 0.1f}, 0.2f, 0.085f, {230, 160, 20, 255});
}

// It stands upright, so it has legs and a belly of its own instead of trunk(). The third colour of
// its coat is not read, and its entry in the table gives two.
void bear(const Brush& b, const Coat& c) {
  for (float x : {-0.36f, 0.3f}) b.limb({{x, -0.4f}, {x, -0.14f}}, 0.38f, 0.38f, darker(c.main, 0.2f));
  b.oval({-0.02f, -0.72f}, 0.66f, 0.6f, c.main);
  b.mark({0.06f, -0.62f}, 0.4f, 0.4f, c.second);
  b.limb({{-0.5f, -1}, {-0.74f, -0.66f}}, 0.3f, 0.32f, c.main);
  // The right arm is the one that moves: its end goes from y -0.66 up to -1.3 when b.acts() holds,
  // while the shoulder stays put.
  b.limb({{0.5f, -1}, b.acts() ? Point{0.78f, -1.3f} : Point{0.74f, -0.66f}}, 0.3f, 0.32f, c.main);
  roundEars(b, 0.4f, 0.19f, c.main, c.second);
  face(b, c.main, c.second, 0.56f);
}

void cat(const Brush& b, const Coat& c) {
  b.limb({{-0.6f, -0.7f}, {-0.84f, -1.1f}, {-0.68f, -1.5f}, {-0.84f, -1.8f}}, 0.15f, 0.13f, c.main);
  trunk(b, c.main, 0.75f);
  pointedEars(b, 0.32f, 0.42f, c.main, PINK);
  // The second colour is the iris here, not the snout, which is derived from the main one.
  face(b, c.main, lighter(c.main, 0.2f), 0.5f, c.second);
  // The whiskers fan out because the outer end scales y by 1.4: one that starts at 0.14 ends at
  // 0.116, slightly higher, and one at 0.24 ends at 0.256, slightly lower.
  for (float side : {-1.f, 1.f})
    for (float y : {0.14f, 0.24f})
      b.line({{HEAD.x + 0.3f * side, HEAD.y + y}, {HEAD.x + 0.64f * side, HEAD.y + y * 1.4f - 0.08f}}, 0.025f, IVORY);
}

void lynx(const Brush& b, const Coat& c) {
  b.limb({{-0.66f, -0.8f}, {-0.84f, -1.02f}}, 0.22f, 0.2f, SMOKE);
  trunk(b, c.main, 0.9f);
  for (Point p : {Point{-0.5f, -0.74f}, {-0.3f, -0.86f}, {-0.32f, -0.6f}, {-0.08f, -0.78f}})
    b.mark(p, 0.06f, 0.05f, c.third);
  for (float side : {-1.f, 1.f}) {
    b.plate({{HEAD.x + 0.28f * side, HEAD.y - 0.05f},
             {HEAD.x + 0.2f * side, HEAD.y + 0.42f},
             {HEAD.x + 0.66f * side, HEAD.y + 0.42f}},
            c.second, 0.03f);
    // The brush on the ear starts 0.08 below the tip and ends 0.2 above it, and the ear painted
    // next covers its foot. The numbers fit an ear of `apart` 0.3 and `tall` 0.48, whose tip lies
    // at 0.4 and -0.78 from HEAD; change them together.
    b.line({{HEAD.x + 0.39f * side, HEAD.y - 0.7f}, {HEAD.x + 0.45f * side, HEAD.y - 0.98f}}, 0.07f, INK);
  }
  pointedEars(b, 0.3f, 0.48f, c.main, c.third);
  face(b, c.main, c.second, 0.48f, {60, 130, 70, 255});
}

void lion(const Brush& b, const Coat& c) {
  b.limb({{-0.6f, -0.7f}, {-0.86f, -0.9f}, {-0.84f, -1.3f}}, 0.12f, 0.1f, c.main);
  b.ball({-0.83f, -1.36f}, 0.14f, c.second);
  trunk(b, c.main);
  // Twelve tufts stand 30 degrees apart on a circle of 0.5, beginning below the chin, as cos(0) =
  // 1 points down. Neighbours are about 0.26 apart and have a radius of 0.2, so they overlap into
  // a closed ring. The disc after the loop fills its inside, and the ears must follow or the mane
  // would bury them.
  for (int i = 0; i < 12; ++i) {
    const float turn = float(i) * PI / 6;
    b.ball({HEAD.x - 0.02f + 0.5f * std::sin(turn), HEAD.y + 0.5f * std::cos(turn)}, 0.2f, c.second);
  }
  b.mark(HEAD, 0.52f, 0.52f, c.second);
  roundEars(b, 0.34f, 0.13f, c.main, PINK);
  face(b, c.main, IVORY, 0.44f, c.third);
}

void boar(const Brush& b, const Coat& c) {
  b.limb({{-0.7f, -0.8f}, {-0.86f, -0.9f}, {-0.8f, -1.05f}}, 0.07f, 0.05f, c.main);
  // The same trick as the wolf's bristles, but higher: a trunk of 1.2 has its back at -1.2, so the
  // peaks have to reach -1.38 to be seen.
  for (float x : {-0.6f, -0.42f, -0.24f, -0.06f, 0.1f})
    b.plate({{x - 0.1f, -1}, {x + 0.12f, -1}, {x - 0.08f, -1.38f}}, c.third, 0.02f);
  trunk(b, c.main, 1.2f);
  pointedEars(b, 0.34f, 0.26f, c.main, PINK);
  b.oval(HEAD, 0.48f, 0.42f, c.main);
  b.oval({HEAD.x + 0.12f, HEAD.y + 0.24f}, 0.26f, 0.19f, c.second);
  for (float side : {-1.f, 1.f}) {
    b.mark({HEAD.x + 0.12f + 0.09f * side, HEAD.y + 0.22f}, 0.045f, 0.07f, INK);
    // The tusks bend outward and then up, from 0.4 below the middle of the head to 0.04. They
    // mirror around the snout at HEAD.x + 0.12, not around HEAD, so the right tip lies at +0.48
    // and the left at -0.24.
    b.limb({{HEAD.x + 0.12f + 0.2f * side, HEAD.y + 0.4f},
            {HEAD.x + 0.12f + 0.38f * side, HEAD.y + 0.3f},
            {HEAD.x + 0.12f + 0.36f * side, HEAD.y + 0.04f}},
           0.12f, 0.03f, IVORY);
  }
  b.eyes({HEAD.x + 0.06f, HEAD.y - 0.1f}, 0.2f, 0.08f, {170, 40, 30, 255});
}

// The whole head, antlers included, is placed from `head`, and the neck stretches from a fixed
// shoulder to reach it. Keep HEAD out of this body, or the elk's lowered head would come apart.
void deer(const Brush& b, const Coat& c, Point head) {
  trunk(b, c.main, 0.85f);
  b.limb({{0.06f, -0.75f}, {head.x - 0.04f, head.y + 0.15f}}, 0.34f, 0.3f, c.main);
  for (float side : {-1.f, 1.f}) {
    // Mirrors a point to the other side and moves it to the head, so one set of numbers makes both
    // antlers. The two short branches start close to bends of the long one, (0.3, -0.65) and
    // (0.56, -0.84), and must follow if those move.
    const auto at = [&](float x, float y) { return Point{head.x + x * side, head.y + y}; };
    b.limb({at(0.14f, -0.3f), at(0.3f, -0.65f), at(0.56f, -0.84f), at(0.5f, -1.12f)}, 0.11f, 0.06f, c.third);
    b.limb({at(0.26f, -0.6f), at(0.18f, -1)}, 0.09f, 0.05f, c.third);
    b.limb({at(0.5f, -0.8f), at(0.7f, -0.9f)}, 0.09f, 0.04f, c.third);
    b.oval(at(0.46f, -0.2f), 0.2f, 0.1f, c.main, 20 * side);
  }
  b.oval({head.x, head.y - 0.02f}, 0.36f, 0.42f, c.main);
  b.mark({head.x + 0.04f, head.y + 0.24f}, 0.19f, 0.16f, c.second);
  b.mark({head.x + 0.05f, head.y + 0.18f}, 0.09f, 0.06f, INK);
  b.mouth({head.x + 0.05f, head.y + 0.31f}, 0.07f);
  b.eyes({head.x + 0.03f, head.y - 0.1f}, 0.19f, 0.085f);
}
// deer() takes a third argument and so does not fit Creature::paint; these two wrappers do.
void stag(const Brush& b, const Coat& c) { deer(b, c, HEAD); }
void elk(const Brush& b, const Coat& c) { deer(b, c, {0.3f, -0.85f}); }  // its rider looks over its horns

void ram(const Brush& b, const Coat& c) {
  for (float x : {-0.52f, -0.3f, 0.12f, 0.34f}) b.limb({{x, -0.5f}, {x, -0.1f}}, 0.16f, 0.17f, c.second);
  // Overlapping balls make the lumpy outline of the fleece, and the paler patch after them smooths
  // its middle. Legs come first, so the wool hangs over their tops.
  for (Point p : {Point{-0.62f, -0.72f},
                  {-0.5f, -0.98f},
                  {-0.2f, -1.08f},
                  {0.1f, -0.98f},
                  {0.2f, -0.66f},
                  {-0.1f, -0.5f},
                  {-0.42f, -0.52f}})
    b.ball(p, 0.26f, c.main);
  b.mark({-0.2f, -0.78f}, 0.46f, 0.34f, lighter(c.main, 0.1f));
  b.oval(HEAD, 0.34f, 0.42f, c.second);
  b.ball({HEAD.x, HEAD.y - 0.38f}, 0.22f, c.main);
  for (float side : {-1.f, 1.f}) {  // a horn winds around the ear
    const float x = HEAD.x + 0.44f * side, y = HEAD.y - 0.06f;
    // The horn winds around (x, y): it rises from the brow to 0.36 above, passes 0.24 outside and
    // 0.24 below, then turns in to end about 0.06 from the centre, thinning from 0.23 to 0.07.
    b.limb({{HEAD.x + 0.18f * side, y - 0.3f},
            {x, y - 0.36f},
            {x + 0.24f * side, y},
            {x, y + 0.24f},
            {x - 0.1f * side, y + 0.02f},
            {x + 0.05f * side, y - 0.04f}},
           0.23f, 0.07f, c.third);
  }
  b.mark({HEAD.x + 0.03f, HEAD.y + 0.2f}, 0.08f, 0.05f, INK);
  b.mouth({HEAD.x + 0.03f, HEAD.y + 0.29f}, 0.07f);
  b.eyes({HEAD.x + 0.02f, HEAD.y - 0.02f}, 0.15f, 0.085f);
}

void colt(const Brush& b, const Coat& c) {
  b.limb({{-0.62f, -0.85f}, {-0.86f, -0.95f}, {-0.84f, -0.5f}, {-0.94f, -0.3f}}, 0.2f, 0.08f, c.second);
  trunk(b, c.main, 0.85f);
  // The strands begin inside the neck, which is painted afterwards and hides their roots, and blow
  // back to x -0.4.
  for (float y : {-0.85f, -1.15f, -1.45f, -1.72f})  // the wind is always in its mane
    b.limb({{0.16f, y}, {-0.14f, y - 0.1f}, {-0.4f, y + 0.04f}}, 0.24f, 0.06f, c.second);
  b.limb({{0, -0.75f}, {0.16f, -1.2f}, {0.2f, -1.5f}}, 0.42f, 0.4f, c.main);
  // The ears still hang on HEAD, though neck, head and eyes have numbers of their own. They go
  // between neck and head so that the head covers their roots; if HEAD moves, the colt's other
  // points need the same shift.
  pointedEars(b, 0.13f, 0.36f, c.main, PINK);
  b.limb({{0.2f, -1.48f}, {0.58f, -1.16f}}, 0.52f, 0.36f, c.main);
  b.mark({0.62f, -1.12f}, 0.15f, 0.13f, lighter(c.main, 0.5f));
  b.mark({0.68f, -1.18f}, 0.035f, 0.03f, INK);
  b.mouth({0.6f, -1.04f}, 0.07f);
  // The forelock comes after the head to fall over it, and before the eyes so that it can't cover
  // them.
  b.limb({{0.16f, -1.76f}, {0.3f, -1.62f}, {0.32f, -1.44f}}, 0.16f, 0.05f, c.second);
  b.eyes({0.27f, -1.44f}, 0.13f, 0.085f, c.third);
}

void hare(const Brush& b, const Coat& c) {
  b.ball({-0.68f, -0.5f}, 0.17f, c.second);
  b.oval({-0.2f, -0.52f}, 0.5f, 0.4f, c.main);
  b.oval({-0.24f, -0.2f}, 0.34f, 0.13f, c.main);
  b.limb({{0.24f, -0.6f}, {0.28f, -0.14f}}, 0.2f, 0.2f, c.main);
  for (float side : {-1.f, 1.f}) {
    // An ear spans from about -2.5 to -1.5 and the head reaches up to -1.75, so face() has to come
    // later to hide the lower ends. Lining and ear share the tilt of 9, mirrored by `side`.
    b.oval({HEAD.x + 0.2f * side, -2}, 0.14f, 0.5f, c.main, 9 * side);
    b.mark({HEAD.x + 0.2f * side, -1.96f}, 0.06f, 0.36f, c.third, 9 * side);
  }
  face(b, c.main, c.second, 0.46f, {60, 90, 190, 255});
  // The teeth hang just below the mouth that face() has drawn at HEAD.y + 0.27.
  b.plate({{HEAD.x + 0.02f, HEAD.y + 0.3f},
           {HEAD.x + 0.13f, HEAD.y + 0.3f},
           {HEAD.x + 0.12f, HEAD.y + 0.42f},
           {HEAD.x + 0.03f, HEAD.y + 0.42f}},
          IVORY, 0.01f);
}

void hedgehog(const Brush& b, const Coat& c) {
  for (float row : {0.f, 1.f})
    for (int i = 0; i < 11; ++i) {
      // Spines stand 19 degrees apart, with 0 pointing straight up. The second row is turned by 9,
      // about half a step, to fill the gaps: the first runs from -100 to 90, the second from -91
      // to 99. The second is also shorter, 0.8 against 1.02, and paler, and lies in front.
      const float turn = (float(i) * 19 - 100 + 9 * row) * PI / 180, far = 1.02f - 0.22f * row;
      // These names hide the functions for the rest of the loop, so calls here need std:: in
      // front.
      const float sin = std::sin(turn), cos = std::cos(turn);
      // The base lies 0.5 from the centre (-0.12, -0.72) and spreads 0.13 to both sides across the
      // spine's direction; the tip goes out to `far`, narrowed to 84% sideways. For i = 5 in the
      // first row the turn is -5 degrees and the tip lands near (-0.19, -1.74).
      b.plate({{-0.12f + sin * 0.5f - cos * 0.13f, -0.72f - cos * 0.5f - sin * 0.13f},
               {-0.12f + sin * 0.5f + cos * 0.13f, -0.72f - cos * 0.5f + sin * 0.13f},
               {-0.12f + sin * far * 0.84f, -0.72f - cos * far}},
              row > 0 ? lighter(c.main, 0.25f) : c.main, 0.01f);
    }
  b.oval({-0.1f, -0.66f}, 0.62f, 0.5f, c.main);
  for (float x : {-0.3f, 0.3f}) b.oval({x, -0.12f}, 0.17f, 0.1f, c.second);
  b.oval({0.3f, -0.66f}, 0.42f, 0.4f, c.second);
  b.limb({{0.46f, -0.6f}, {0.78f, -0.54f}}, 0.3f, 0.12f, c.second);
  b.mark({0.84f, -0.56f}, 0.08f, 0.08f, INK);
  b.mouth({0.56f, -0.4f}, 0.08f);
  b.eyes({0.36f, -0.76f}, 0.16f, 0.09f);
}

void otter(const Brush& b, const Coat& c) {
  b.limb({{-0.2f, -0.3f}, {-0.7f, -0.14f}, {-0.86f, -0.5f}}, 0.3f, 0.12f, c.main);
  for (float x : {-0.22f, 0.26f}) b.oval({x, -0.1f}, 0.22f, 0.1f, darker(c.main, 0.2f));
  b.limb({{0, -0.36f}, {0.02f, -1.05f}}, 0.78f, 0.62f, c.main);
  b.mark({0.08f, -0.64f}, 0.25f, 0.42f, c.second);
  for (float side : {-1.f, 1.f}) b.ball({HEAD.x + 0.53f * side, HEAD.y - 0.12f}, 0.1f, c.main);
  b.oval(HEAD, 0.6f, 0.38f, c.main);  // flat, and pale from the eyes down
  b.mark({HEAD.x + 0.03f, HEAD.y + 0.16f}, 0.5f, 0.2f, c.second);
  // The outer ends spread more than the roots: 0.08, 0.17 and 0.26 become about 0.04, 0.19 and
  // 0.34, so the top whisker rises and the lowest droops.
  for (float side : {-1.f, 1.f})
    for (float y : {0.08f, 0.17f, 0.26f})
      b.line({{HEAD.x + 0.05f + 0.2f * side, HEAD.y + y}, {HEAD.x + 0.04f + 0.72f * side, HEAD.y + y * 1.7f - 0.1f}},
             0.028f, darker(c.main, 0.5f));
  b.mark({HEAD.x + 0.05f, HEAD.y + 0.06f}, 0.12f, 0.075f, INK);
  b.mouth({HEAD.x + 0.05f, HEAD.y + 0.2f}, 0.12f);
  b.eyes({HEAD.x + 0.04f, HEAD.y - 0.1f}, 0.27f, 0.08f);
  b.ball({0.16f, -0.66f}, 0.2f, c.third);  // a shell, to knock with
  // `x` is where a paw ends, and its sign picks the shoulder: -0.05 starts at -0.28, 0.4 at 0.36.
  // The ends meet the edges of the shell, which spans -0.04 to 0.36, and come after it so that the
  // paws hold it from the front.
  for (float x : {-0.05f, 0.4f}) b.limb({{x > 0 ? 0.36f : -0.28f, -0.88f}, {x, -0.64f}}, 0.17f, 0.17f, c.main);
}

void mole(const Brush& b, const Coat& c) {
  b.oval({0, -0.66f}, 0.66f, 0.64f, c.main);
  b.mark({0.1f, -0.42f}, 0.4f, 0.34f, lighter(c.main, 0.2f));
  b.oval({0.1f, -1.12f}, 0.5f, 0.44f, c.main);
  b.limb({{0.2f, -1}, {0.58f, -0.96f}}, 0.34f, 0.17f, c.second);
  b.ball({0.68f, -0.97f}, 0.11f, c.third);
  b.eyes({0.14f, -1.24f}, 0.2f, 0.06f);
  b.mouth({0.4f, -0.8f}, 0.08f);
  for (float side : {-1.f, 1.f}) {  // the digging hands
    // The right hand lifts from -0.44 to -0.9 when b.acts() holds; the left stays down. Claws and
    // palm are both placed from `hand`, so they move as one.
    const Point hand{0.04f + 0.66f * side, b.acts() && side > 0 ? -0.9f : -0.44f};
    // Claws spread toward their tips, from 0.14 to about 0.18 off the middle one, and lean
    // outward. The palm covers their roots.
    for (float claw : {-0.14f, 0.f, 0.14f})
      b.limb({{hand.x + claw, hand.y}, {hand.x + claw * 1.3f + 0.06f * side, hand.y + 0.36f}}, 0.1f, 0.03f, IVORY);
    b.ball(hand, 0.22f, c.second);
  }
}

void badger(const Brush& b, const Coat& c) {
  b.limb({{-0.64f, -0.7f}, {-0.88f, -0.84f}}, 0.26f, 0.16f, c.second);
  trunk(b, c.main, 0.95f);
  b.mark({-0.22f, -0.93f}, 0.48f, 0.13f, c.second);
  roundEars(b, 0.38f, 0.13f, c.main, c.second);
  b.oval(HEAD, 0.5f, 0.42f, c.main);
  // The stripe ends exactly at the top of the head: 0.06 + 0.36 is the head's half height of 0.42.
  // Snout and eyes go over it.
  b.oval({HEAD.x + 0.03f, HEAD.y - 0.06f}, 0.13f, 0.36f, c.second);
  b.mark({HEAD.x + 0.05f, HEAD.y + 0.24f}, 0.24f, 0.15f, c.second);
  b.mark({HEAD.x + 0.06f, HEAD.y + 0.16f}, 0.1f, 0.07f, INK);
  b.mouth({HEAD.x + 0.06f, HEAD.y + 0.29f}, 0.1f);
  b.eyes({HEAD.x + 0.04f, HEAD.y - 0.04f}, 0.26f, 0.085f, c.third);
}

void elephant(const Brush& b, const Coat& c) {
  for (float x : {-0.5f, -0.1f, 0.3f})
    b.limb({{x, -0.5f}, {x, -0.16f}}, 0.32f, 0.34f, darker(c.main, x < 0 ? 0.12f : 0.2f));
  b.oval({-0.16f, -0.82f}, 0.68f, 0.52f, c.main);
  for (float side : {-1.f, 1.f}) {
    b.oval({HEAD.x - 0.06f + 0.5f * side, HEAD.y - 0.06f}, 0.3f, 0.42f, c.main, 10 * side);
    b.mark({HEAD.x - 0.06f + 0.5f * side, HEAD.y - 0.04f}, 0.19f, 0.3f, c.second, 10 * side);
  }
  b.oval({HEAD.x - 0.04f, HEAD.y - 0.04f}, 0.42f, 0.46f, c.main);
  // Tusks go over the head but under the trunk, whose root at the middle of the face would
  // otherwise be cut by them.
  for (float side : {-1.f, 1.f})
    b.limb({{HEAD.x + 0.22f * side, HEAD.y + 0.22f},
            {HEAD.x + 0.3f * side, HEAD.y + 0.58f},
            {HEAD.x + 0.5f * side, HEAD.y + 0.66f}},
           0.15f, 0.04f, IVORY);
  // Both poses share root and thickness, so the trunk stays joined to the face: raised it ends at
  // y -1.66, at rest it curls at -0.4.
  b.acts() ? b.limb({{HEAD.x, HEAD.y + 0.14f}, {0.52f, -0.86f}, {0.8f, -1.2f}, {0.78f, -1.66f}}, 0.3f, 0.15f, c.main)
           : b.limb({{HEAD.x, HEAD.y + 0.14f}, {0.26f, -0.78f}, {0.34f, -0.44f}, {0.54f, -0.4f}}, 0.3f, 0.15f, c.main);
  b.eyes({HEAD.x, HEAD.y - 0.1f}, 0.2f, 0.075f);
}

// Building this object is what puts the beasts into the table that findCreature() reads. An entry
// gives number, painter and coat, then optionally size and the middle of the portrait; colours
// left out become CREAM and GOLD. Portraits are given where the face or the ears lie away from the
// usual place, as with the hedgehog at y -0.82.
const RegisterCreatures BEASTS({
    {101, fox, {{232, 128, 60, 255}, {255, 240, 220, 255}, {120, 80, 20, 255}}},
    {102, bear, {{128, 84, 52, 255}, {214, 174, 124, 255}}},
    {104, lynx, {{214, 186, 176, 255}, {255, 246, 236, 255}, {120, 76, 84, 255}}, 1, {0.22f, -1.5f}},
    {109, boar, {{104, 112, 128, 255}, {214, 160, 150, 255}, {58, 60, 74, 255}}},
    {114, cat, {{62, 54, 92, 255}, {240, 200, 40, 255}}},
    {115, stag, {{170, 112, 66, 255}, {250, 232, 200, 255}, {112, 150, 66, 255}}},
    {117, hedgehog, {{110, 80, 66, 255}, {244, 210, 166, 255}}, 1, {0.24f, -0.82f}},
    {118, otter, {{92, 112, 124, 255}, {240, 226, 200, 255}, {250, 190, 160, 255}}},
    {119, ram, {{214, 224, 246, 255}, {78, 82, 112, 255}, {236, 190, 84, 255}}},
    {120, wolf, {{104, 146, 84, 255}, {224, 232, 196, 255}, {56, 104, 50, 255}}},
    {121, mole, {{98, 76, 84, 255}, {244, 176, 164, 255}, {236, 90, 110, 255}}, 1, {0.2f, -1.1f}},
    {125, colt, {{166, 212, 244, 255}, {250, 252, 255, 255}, {50, 80, 170, 255}}},
    {131, hare, {{198, 226, 250, 255}, {255, 255, 255, 255}, {250, 180, 200, 255}}, 1, {0.22f, -1.5f}},
    {133, badger, {{56, 56, 66, 255}, {250, 246, 236, 255}, {190, 120, 20, 255}}},
    {134, elephant, {{230, 220, 196, 255}, {246, 186, 176, 255}}},
    {138, lion, {{236, 232, 226, 255}, {156, 150, 168, 255}, {50, 110, 200, 255}}},
});
// The painters are shared with the beasts above, elk() excepted, so a change to colt, lion, ram or
// wolf shows in both tables.
const RegisterCreatures MOUNTS({
    {9501, colt, {{196, 142, 92, 255}, {255, 240, 214, 255}, {70, 50, 40, 255}}},
    {9502, elk, {{116, 150, 160, 255}, {236, 246, 240, 255}, {90, 190, 200, 255}}},
    {9503, lion, {{250, 206, 120, 255}, {110, 110, 190, 255}, {70, 70, 150, 255}}},
    {9504, ram, {{238, 244, 255, 255}, {96, 130, 190, 255}, {130, 220, 250, 255}}},
    {9505, wolf, {{92, 104, 142, 255}, {226, 234, 250, 255}, {56, 66, 110, 255}}},
});
// Four coats take 3020 to 3023, and the boss is 3029 in the last, dark coat.
const RegisterMonster WOLVES(3020, wolf,
                             {{{118, 122, 136, 255}, {222, 222, 230, 255}, {70, 72, 86, 255}},
                              {{150, 98, 66, 255}, {240, 214, 170, 255}, {96, 54, 36, 255}},
                              {{226, 234, 246, 255}, {255, 255, 255, 255}, {130, 170, 220, 255}},
                              {{64, 54, 70, 255}, {170, 120, 130, 255}, {200, 40, 50, 255}}});

}  // namespace
}  // namespace art
