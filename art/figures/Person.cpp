/*
 * Turns a Person into a picture. The Doll first works out where hips, shoulders, head and hands
 * are, from the build of the body and the mood of the brush; paintPerson() then goes from back to
 * front, mixing its own limbs and face with the pieces that the Person names. Pieces get nothing
 * but the Doll, so they follow every height, breadth and pose without knowing the Person.
 */
#include "art/figures/Person.h"

namespace art {
namespace {

constexpr Colour LEATHER{112, 70, 44, 255};

void legs(const Doll& d) {
  const float wide = 0.15f * d.broad;
  for (float side : {-1.f, 1.f}) {
    const Point foot{(wide + 0.03f) * side, -0.1f};
    d.b.limb({{wide * side, d.hip}, {foot.x, foot.y - 0.06f}}, 0.24f * d.broad, 0.18f, darker(d.second, 0.35f));
    d.b.limb({{foot.x, -0.32f}, {foot.x, foot.y}}, 0.2f, 0.19f, LEATHER);
    d.b.limb({foot, {foot.x + 0.1f, -0.08f}}, 0.17f, 0.13f, LEATHER);
  }
}

void mouth(const Doll& d, const Look& look) {
  const Point at = d.on(0.09f, 0.2f);
  // The order decides: action comes before pain, and both before the face's own look, so a grin
  // shows only when neither applies.
  if (d.b.acts()) return d.b.mouth({at.x, at.y + 0.02f}, 0.085f);
  if (d.b.mood == Mood::Hurt)
    return d.b.line({{at.x - 0.08f, at.y + 0.03f}, {at.x, at.y - 0.02f}, {at.x + 0.08f, at.y + 0.03f}}, 0.035f, INK);
  if (look.grins) {
    d.b.plate({{at.x - 0.1f, at.y - 0.03f},
               {at.x + 0.12f, at.y - 0.04f},
               {at.x + 0.07f, at.y + 0.07f},
               {at.x, at.y + 0.09f},
               {at.x - 0.06f, at.y + 0.06f}},
              {150, 50, 48, 255}, 0.005f);
    return d.b.line({{at.x - 0.07f, at.y - 0.015f}, {at.x + 0.09f, at.y - 0.02f}}, 0.035f, {255, 255, 255, 255});
  }
  // A smile of 1 lifts the corners by 0.055 and lowers the middle by about half of that. A
  // negative one, as in STERN, turns the curve over.
  const float up = 0.055f * look.smile;
  d.b.line({{at.x - 0.1f, at.y - up},
            {at.x - 0.05f, at.y + up * 0.4f},
            {at.x + 0.04f, at.y + up * 0.5f},
            {at.x + 0.1f, at.y - up}},
           0.034f, INK);
}

void eyes(const Doll& d, const Look& look, Colour iris) {
  const Point at = d.on(0.08f, 0.03f);
  constexpr float APART = 0.155f, SIZE = 0.078f;
  const bool calm = d.b.mood == Mood::Calm;
  for (float side : {-1.f, 1.f}) {
    const float x = at.x + APART * side;
    // Beaming arcs stand in for open eyes. The condition at the end of the function is the exact
    // opposite of this one, so that a face gets one kind or the other; change both together.
    if (calm && look.beams)
      d.b.line({{x - SIZE, at.y + 0.03f}, {x, at.y - 0.04f}, {x + SIZE, at.y + 0.03f}}, 0.04f, INK);
    if (d.isWoman && d.b.mood != Mood::Hurt)
      d.b.line({{x + SIZE * 0.8f * side, at.y - SIZE * 0.5f}, {x + SIZE * 1.4f * side, at.y - SIZE * 0.8f}}, 0.03f,
               INK);
    if (d.b.mood == Mood::Fierce) continue;
    // The inner end goes down by this and the outer one up by 0.6 of it. Brows of 0.8 give 0.036
    // down and about 0.022 up, a frown; negative ones give a worried slant.
    const float down = 0.045f * look.brows, y = at.y - 0.135f;
    d.b.line({{x - 0.07f * side, y + down}, {x + 0.01f * side, y - 0.015f}, {x + 0.08f * side, y - down * 0.6f}},
             0.036f, darker(d.hairs, 0.45f));
  }
  if (!calm || !look.beams) d.b.eyes(at, APART, SIZE, iris);
}

void face(const Doll& d, const Person& who) {
  d.b.ball(d.on(-0.36f, 0.06f), 0.075f, d.skin);  // an ear
  d.b.oval(d.head, 0.38f, 0.375f, d.skin);
  d.b.cheeks(d.head, d.skin);
  eyes(d, who.head.look, who.head.eyes);
  mouth(d, who.head.look);
}

}  // namespace

// Keeps a reference to the brush, which therefore has to outlive the Doll, but copies what it
// needs of the person.
Doll::Doll(const Brush& brush, const Person& person)
    : b(brush),
      isWoman(person.body.isWoman),
      holdsTwo(person.has.other),
      broad(person.body.broad),
      skin(person.body.skin),
      hairs(person.head.hairs),
      cloth(person.dress.cloth),
      second(person.dress.second),
      third(person.dress.third),
      hip(-0.6f * person.body.tall),
      waist(-0.82f * person.body.tall),
      shoulder(-1.15f * person.body.tall),
      head(faceOf(person)) {
  const float reach = 0.46f + 0.08f * broad;
  hand = b.acts() ? Point{reach + 0.02f, shoulder - 0.08f} : Point{reach, waist + 0.06f};
  way_ = b.acts() ? Point{0.19f, -0.98f} : Point{0.1f, -1};
  other = b.mood == Mood::Glad ? Point{-reach, shoulder - 0.24f}
          : holdsTwo           ? Point{0.04f - reach, waist + 0.06f}
                               : Point{-0.26f * broad, waist + 0.1f};
}

// Steps along the direction of the tool, then at right angles to it. At rest that direction is
// {0.1, -1}, so held(0.5) is 0.05 to the right of the hand and 0.5 above it, and a positive aside
// leads away from the body.
Point Doll::held(float along, float aside) const {
  return {hand.x + way_.x * along - way_.y * aside, hand.y + way_.y * along + way_.x * aside};
}

void Doll::limb(Point from, Point to, float bend, float thick, Colour colour) const {
  // The elbow leaves the middle of the arm outwards, on the side where the shoulder is, and sinks
  // by 0.3 of the bend.
  const Point elbow{(from.x + to.x) / 2 + (from.x < 0 ? -bend : bend), (from.y + to.y) / 2 + bend * 0.3f};
  b.limb({from, elbow, to}, thick, thick * 0.85f, colour);
}

Point faceOf(const Person& who) { return {0.05f, -1.15f * who.body.tall - 0.42f}; }

void paintPerson(const Brush& b, const Person& who) {
  const Doll d(b, who);
  const auto add = [&](std::initializer_list<Piece> pieces) {
    for (const Piece piece : pieces)
      if (piece) piece(d);
  };
  const float fist = 0.05f + 0.05f * d.broad, sleeve = 0.18f * d.broad;
  add({who.has.behind, who.head.behind});
  // With nothing to hold and no joy to show, the other hand rests on the hip and the elbow stands
  // out.
  const bool akimbo = !d.holdsTwo && b.mood != Mood::Glad;
  d.limb({-0.25f * d.broad, d.shoulder + 0.08f}, d.other, akimbo ? 0.2f : 0.04f, sleeve, who.dress.sleeves);
  legs(d);
  add({who.dress.worn});
  b.ball(d.other, fist, d.skin);
  add({who.has.over});
  face(d, who);
  add({who.head.beard, who.head.hair, who.head.hat, who.has.other, who.has.tool});
  // The arm that acts comes last, so that its fist closes over the handle of the tool.
  d.limb({0.26f * d.broad, d.shoulder + 0.09f}, d.hand, 0.05f, sleeve, who.dress.sleeves);
  b.ball(d.hand, fist, d.skin);
}

}  // namespace art
