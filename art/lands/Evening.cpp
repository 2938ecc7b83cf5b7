// Hills in the last light, with a castle on one of them: what the game opens with, and what many windows look out on.

#include "art/figures/Creature.h"
#include "art/figures/Person.h"
#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour HIGH{38, 40, 92, 255}, RED_SKY{226, 120, 120, 255}, LAST_LIGHT{255, 206, 130, 255},
    NEAREST{26, 26, 58, 255};

struct Hill {
  float y, high, phase;  // around which height it waves, how far, and where its wave begins
  Colour colour;

  float at(float x) const { return y + high * (0.8f * std::sin(5 * x + phase) + 0.2f * std::sin(13 * x + 2 * phase)); }
};

void rise(const Sketch& s, const Hill& hill) {
  const float top = hill.y - hill.high;
  s.paint.fill([&](Point p) { return (hill.at(p.x / s.w) - p.y) * 0.8f; }, {hill.colour, darker(hill.colour, 0.4f)},
               {0, top, s.w, s.h - top});
}

void disc(const Sketch& s, Point middle, float radius, Colour colour) {
  s.paint.fill(circle(middle, radius), colour, {middle.x - radius, middle.y - radius, 2 * radius, 2 * radius});
}

void sun(const Sketch& s, Point middle, float radius) {
  for (const auto [size, cover] : {std::pair{2.43f, 26}, {1.93f, 36}, {1.43f, 60}, {1.f, 255}})
    disc(s, middle, radius * size, {255, 236, 176, uint8_t(cover)});
}

void sky(const Sketch& s, Dice& dice) {
  s.paint.fill(box(s.inset(-1)), {HIGH, RED_SKY}, {0, 0, s.w, 412});
  s.paint.fill(box(s.inset(-1)), {RED_SKY, LAST_LIGHT}, {0, 412, s.w, 196});
  for (int i = 0; i < 50; ++i) {
    const float y = dice.roll(0, 294);
    disc(s, {dice.roll(0, s.w), y}, 1.5f, {255, 250, 224, uint8_t(230 - 0.6f * y)});
  }
  sun(s, {436, 461}, 92);
  const Brush brush(s.paint, {0, 0}, 1);
  for (const auto [x, y, wide] : {std::array{132.f, 392.f, 264.f}, {224, 416, 184}, {594, 382, 212}, {66, 294, 158}})
    brush.mark({x, y}, wide / 2, 8, {255, 214, 190, 120});
}

// A pet with the light behind it, which leaves a bright edge. Its outline is taken from a picture of the pet alone.
void petAtDusk(const Sketch& s, int art, Point feet, float unit) {
  const Creature* pet = findCreature(art);
  if (!pet) return;
  const float size = unit * pet->size;
  const Point corner{std::floor(feet.x - 1.5f * size), std::floor(feet.y - 3 * size)};
  Painter alone(int(3 * size), int(3.3f * size));
  pet->paint(Brush(alone, {feet.x - corner.x, feet.y - corner.y}, size), pet->coat);
  const Rect place{corner.x, corner.y, alone.w(), alone.h()};
  const Bitmap figure = alone.take();
  const auto silhouette = [&](Point moved, Colour colour) {
    const Rect there{place.x + moved.x, place.y + moved.y, place.w, place.h};
    s.paint.fill([&](Point p) { return 0.5f - float(figure.at(int(p.x - there.x), int(p.y - there.y)) >> 24) / 255; },
                 colour, there);
  };
  silhouette({3, -2}, LAST_LIGHT);
  pet->paint(Brush(s.paint, feet, size), pet->coat);
  silhouette({0, 0}, {NEAREST.r, NEAREST.g, NEAREST.b, 70});
}

void wood(const Sketch& s, Dice& dice, const Hill& hill, int trees, float small, float tall, Colour needles) {
  std::vector<Thing> things;
  for (int i = 0; i < trees; ++i) {
    const float x = (float(i) + dice.roll(0, 1)) / float(trees), unit = dice.roll(small, tall);
    things.push_back(
        {pine, needles, lighter(needles, 0.12f), {x * s.w, hill.at(x) + dice.roll(0.2f, 1.4f) * unit}, unit, 0.7f});
  }
  setOut(s.paint, std::move(things));
}

// Behind the title, and the same behind the update before it. Names and controls stand in the middle, so all that
// matters is beside them.
void title(const Sketch& sketch) {
  Sketch s = sketch;
  s.w = 660, s.h = 980;  // also where less of it shows
  Dice dice{seedOf("denglu_01") | 1};
  sky(s, dice);
  rise(s, {559, 38, 4.4f, {186, 108, 140, 255}});
  rise(s, {588, 50, 1.5f, {132, 82, 132, 255}});
  castle(Brush(s.paint, {462, 588}, 112), {104, 84, 128, 255}, {176, 70, 76, 255});
  Brush(s.paint, {462, 666}, 1).mark({0, 0}, 277, 93, {112, 74, 128, 255});  // its own hill covers its foot
  const Hill farther{652, 40, 1.2f, {88, 64, 116, 255}}, nearer{725, 36, 4, {56, 46, 88, 255}};
  rise(s, farther);
  wood(s, dice, farther, 16, 16, 26, {58, 48, 92, 255});
  rise(s, nearer);
  wood(s, dice, nearer, 12, 28, 40, {42, 38, 74, 255});
  rise(s, {897, 14, 1, NEAREST});
  petAtDusk(s, 101, {73, 916}, 54);
  petAtDusk(s, 110, {152, 954}, 40);
  petAtDusk(s, 105, {568, 931}, 56);
}

// For a window or a strip of one. A "high" one is over dark land, where buttons stand; of a "low" one the upper part
// may be covered.
void scenery(const Sketch& s) {
  const float top = s.says("low") ? s.h * 0.3f : 0, h = (s.says("high") ? s.h * 0.45f : s.h) - top;
  const Colour above = hue(0.58f + s.random(0) * 0.12f, 0.55f, 0.62f);
  s.paint.fill(box(s.inset(-1)), {darker(above, 0.45f), Colour{250, 176, 110, 255}}, {0, 0, s.w, top + h * 0.62f});
  sun(s, {s.w * 0.68f, top + h * 0.42f}, std::min(s.w * 0.11f, h * 0.2f));
  const auto hill = [&](int i, float phase) {
    const Colour colour = mix({146, 116, 140, 255}, {62, 85, 80, 255}, float(i) / 3);
    return Hill{top + h * (0.52f + 0.11f * float(i)), std::min(h * 0.06f, s.w * 0.036f), phase, colour};
  };
  const Hill farthest = hill(0, -3.1f);  // highest where the castle stands, and covers its foot
  const bool isStrip = s.w > 5 * h;      // there it fills the sky
  const float unit = isStrip ? h * 0.2f : std::min(h * 0.15f, s.w * 0.13f), middle = 0.3f, reach = 1.2f * unit / s.w;
  const float foot = std::max(farthest.at(middle - reach), farthest.at(middle + reach));
  castle(Brush(s.paint, {middle * s.w, foot}, unit), {84, 68, 106, 255}, {160, 66, 62, 255});
  rise(s, farthest);
  for (int i = 1; i < 4; ++i) rise(s, hill(i, s.random(unsigned(i) * 4) * 6.28f));
}

// A trader between his stalls, above the buttons of a market.
void market(const Sketch& s) {
  constexpr Colour GREEN{84, 150, 90, 255}, IRON{70, 74, 90, 255}, LIGHT{255, 222, 132, 255};
  constexpr float GROUND = 250;
  scenery(s);
  setOut(s.paint, {{stall, RED, WOOD, {352, GROUND}, 52},
                   {stall, GREEN, WOOD, {572, GROUND}, 52},
                   {lantern, IRON, LIGHT, {44, GROUND}, 44, 0.4f}});
  if (const Person* trader = findPerson(911)) paintPerson(Brush(s.paint, {462, GROUND + 2}, 46), *trader);
}

// A wheel of fortune between the tents of a fair, as the lanterns are lit.
void fairground(const Sketch& s) {
  constexpr Colour DUSK{58, 40, 104, 255}, GLOW{255, 150, 130, 255}, PINK{216, 84, 140, 255}, BLUE{72, 112, 190, 255},
      GREEN{84, 150, 90, 255}, IRON{70, 74, 90, 255}, LIGHT{255, 222, 132, 255};
  const float ground = s.h * 0.9f, unit = s.h * 0.36f, middle = s.w / 2;
  s.paint.fill(box(s.inset(-1)), {DUSK, GLOW}, {0, 0, s.w, s.h * 0.8f});
  rise(s, {s.h * 0.66f, s.h * 0.07f, 1, {128, 72, 118, 255}});
  rise(s, {s.h * 0.8f, s.h * 0.04f, 4, {92, 70, 100, 255}});
  for (const float side : {-1.f, 1.f}) bunting(s, {middle + side * s.w * 0.4f, s.h * 0.2f}, {middle, s.h * 0.06f});
  std::vector<Thing> things;
  for (const float side : {-1.f, 1.f}) {
    const auto at = [&](float aside) { return Point{middle + side * s.w * aside, ground}; };
    things.push_back({tent, side < 0 ? PINK : BLUE, GOLD, at(0.41f), unit});
    things.push_back({lantern, IRON, LIGHT, at(0.3f), unit * 0.8f, 0.4f});
    things.push_back({stall, side < 0 ? GREEN : RED, WOOD, at(0.2f), unit * 0.8f});
  }
  setOut(s.paint, std::move(things));
  Sketch wheel = s;
  wheel.centre = {middle, s.h * 0.46f};
  wheel.unit = s.h * 0.4f;
  const Brush stand(s.paint, {middle, s.h * 0.96f}, s.h);
  for (const float side : {-1.f, 1.f}) stand.limb({{side * 0.2f, 0}, {0, -0.46f}}, 0.05f, 0.04f, WOOD);
  wheel.show("fortunewheel");
}

// A valley between the camps of two armies. In a "late" one their fires burn already.
void valley(const Sketch& s) {
  constexpr Colour BLUE{72, 112, 190, 255}, TIMBER{146, 100, 60, 255}, IRON{110, 112, 124, 255},
      FIRE{255, 160, 50, 255};
  const bool isLate = s.says("late");
  const float unit = std::min(s.h * 0.16f, s.w * 0.075f);
  s.paint.fill(box(s.inset(-1)),
               isLate ? Fill{HIGH, RED_SKY} : Fill{Colour{120, 164, 206, 255}, Colour{255, 222, 160, 255}},
               {0, 0, s.w, s.h * 0.5f});
  sun(s, {s.w / 2, s.h * 0.36f}, unit * 0.8f);
  rise(s, {s.h * 0.4f, s.h * 0.06f, 1, {176, 150, 150, 255}});
  rise(s, {s.h * 0.48f, s.h * 0.05f, 4, {142, 150, 112, 255}});
  rise(s, {s.h * 0.56f, s.h * 0.02f, 2, {150, 166, 92, 255}});
  const Brush ground(s.paint, {s.w / 2, s.h * 0.8f}, s.h * 0.5f);
  for (const float size : {0.64f, 0.52f, 0.4f})  // where they will meet
    ground.mark({0, 0}, size, size * 0.4f, {226, 204, 156, 70});
  std::vector<Thing> things, fires;
  for (const float side : {-1.f, 1.f}) {
    const auto at = [&](float aside, float down) { return Point{s.w * (0.5f + side * aside), s.h * down}; };
    const Thing home{tent, side < 0 ? BLUE : RED, GOLD, {}, unit};
    for (const auto [aside, down, size] :
         {std::array{0.24f, 0.62f, 0.7f}, {0.36f, 0.66f, 0.85f}, {0.46f, 0.8f, 1.15f}, {0.31f, 0.84f, 1.1f}})
      things.push_back(home.at(at(aside, down), size));
    things.push_back({stakes, WOOD, WOOD, at(0.18f, 0.75f), unit * 0.5f});
    things.push_back({stakes, WOOD, WOOD, at(0.19f, 0.93f), unit * 0.6f});
    things.push_back({catapult, TIMBER, IRON, at(0.41f, 0.97f), unit * 0.8f});
    fires.push_back({torch, IRON, FIRE, at(0.25f, 0.9f), unit * 0.7f, 0.4f});
    fires.push_back({torch, IRON, FIRE, at(0.3f, 0.65f), unit * 0.5f, 0.4f});
  }
  setOut(s.paint, std::move(things));
  if (!isLate) return;
  const Rect land{0, s.h * 0.36f, s.w, s.h * 0.64f};
  s.paint.fill(box(s.inset(-1)), {Colour{70, 24, 84, 0}, Colour{26, 22, 74, 190}}, land);
  setOut(s.paint, std::move(fires));
}

const RegisterMotifs EVENINGS({{"denglu_01", title},
                               {"loding01", title},
                               {"scenery", scenery},
                               {"market", market},
                               {"fairground", fairground},
                               {"legionfield", valley}});

}  // namespace
}  // namespace art
