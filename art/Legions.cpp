// The emblems of the legions: a shield in its colours, and what it bears.

#include "art/figures/Creature.h"

namespace art {
namespace {

void emblem(const Sketch& s) {
  constexpr struct {
    Colour field;
    const char* charge;
  } ARMS[] = {{{196, 60, 52, 255}, "flame"}, {{44, 92, 170, 255}, "star"},   {{52, 128, 74, 255}, "leaf"},
              {{120, 70, 160, 255}, "moon"}, {{210, 150, 40, 255}, "claws"}, {{40, 130, 140, 255}, "wave"},
              {{90, 90, 104, 255}, "eye"},   {{150, 84, 48, 255}, "bolt"}};
  // The last digit from 1 to 8 in the name picks the arms: a name ending in 3 gives index 2, the
  // leaf. Without one it is the first. The digits searched for must match the number of arms, or
  // the index would leave the array.
  const auto digit = s.name.find_last_of("12345678");
  const auto& [field, charge] = ARMS[digit == s.name.npos ? 0 : s.name[digit] - '1'];
  // The same outline at any size, scaled about the centre: the full one in gold, then the field at
  // 0.86, which leaves the rim.
  const auto shield = [&](float size) {
    return s.shape({{-0.78f * size, -0.85f * size},
                    {0.78f * size, -0.85f * size},
                    {0.74f * size, 0.2f * size},
                    {0, 0.95f * size},
                    {-0.74f * size, 0.2f * size}});
  };
  s.paint.fill(shield(1), {GOLD, DEEP_GOLD});
  s.paint.fill(shield(0.86f), {lighter(field, 0.2f), darker(field, 0.4f)});
  Sketch small = s;
  // Raised a little, because the shield narrows towards its foot.
  small.centre = s.at(0, -0.14f);
  small.unit *= 0.5f;
  small.show(charge, "skill");
}

// A tent of the enemy, with a banner; larger ones have towers.
void camp(const Sketch& s) {
  // The last character alone decides, so a name ending in 12 is large too.
  const bool large = s.name.ends_with('2');
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {Colour{120, 96, 70, 255}, Colour{54, 42, 34, 255}});
  // The factor mirrors the tower to the other side. Both come before the tent, which overlaps
  // their feet.
  for (const float side : {-1.f, 1.f})
    if (large)
      s.paint.fill(s.shape({{0.5f * side, -0.5f}, {0.78f * side, -0.5f}, {0.78f * side, 0.5f}, {0.5f * side, 0.5f}}),
                   Colour{120, 112, 120, 255});
  s.paint.fill(s.shape({{0, -0.62f}, {0.66f, 0.52f}, {-0.66f, 0.52f}}),
               {Colour{210, 80, 60, 255}, Colour{130, 40, 40, 255}});
  s.paint.fill(s.shape({{0, -0.1f}, {0.2f, 0.52f}, {-0.2f, 0.52f}}), Colour{30, 20, 24, 255});
  s.paint.fill(s.shape({{0, -0.95f}, {0.4f, -0.8f}, {0, -0.66f}}), GOLD);
}

void portrait(const Sketch& s, int number, Colour above, Colour below) {
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {above, below});
  // A creature that is not found leaves the bare disc. The brush stands near the lower edge, as
  // figures are drawn upwards from their feet, and the creature brings its own coat.
  if (const Creature* who = findCreature(number)) who->paint(Brush(s.paint, s.at(0, 0.82f), s.unit * 0.74f), who->coat);
}
void lord(const Sketch& s) { portrait(s, 3099, {110, 50, 90, 255}, {30, 16, 40, 255}); }
void protector(const Sketch& s) { portrait(s, 129, {120, 170, 220, 255}, {40, 70, 120, 255}); }

// A way to the hall, with one of those who come along it, or behind its gate.
void route(const Sketch& s) {
  constexpr Colour WALL{176, 172, 186, 255};
  // The same ending as for camp, but here it shuts the gate and turns the rim from gold to stone.
  const bool isShut = s.name.ends_with('2');
  s.paint.fill(circle(s.centre, s.unit * 0.98f), isShut ? Fill{WALL, darker(WALL, 0.5f)} : Fill{GOLD, DEEP_GOLD});
  const Shape view = circle(s.centre, s.unit * 0.86f);
  // Meadow and road reach out to 1 and would paint over the rim, which begins at 0.86. The clip
  // holds them back and must be lifted after the last figure.
  s.paint.clip(view);
  s.paint.fill(view, {Colour{186, 226, 250, 255}, Colour{112, 170, 84, 255}});
  s.paint.fill(s.shape({{-1, -0.1f}, {1, -0.1f}, {1, 1}, {-1, 1}}),
               {Colour{170, 212, 116, 255}, Colour{96, 150, 76, 255}});
  // Narrow at the horizon, 0.32, and 1.4 wide in front: this gives the depth.
  s.paint.fill(s.shape({{-0.16f, -0.12f}, {0.16f, -0.12f}, {0.7f, 1}, {-0.7f, 1}}), Colour{240, 214, 160, 255});
  for (const float side : {-1.f, 1.f}) {
    // The brush stands at the tower's foot, so heights are counted from there: -0.62 lies at -0.42
    // of the sketch.
    const Brush tower(s.paint, s.at(side * 0.56f, 0.2f), s.unit);
    tower.plate({{-0.17f, 0}, {-0.17f, -0.62f}, {0.17f, -0.62f}, {0.17f, 0}}, WALL, 0.01f);
    tower.plate({{-0.25f, -0.6f}, {0, -0.98f}, {0.25f, -0.6f}}, RED, 0.01f);
  }
  const Brush way(s.paint, s.at(0, 0.2f), s.unit);
  if (isShut) {
    // The gate reaches 0.4 to each side and the towers begin at 0.39, so no gap is left between
    // them.
    way.plate({{-0.4f, 0}, {-0.4f, -0.42f}, {0, -0.6f}, {0.4f, -0.42f}, {0.4f, 0}}, WOOD, 0.02f);
    for (const float x : {-0.2f, 0.f, 0.2f}) way.line({{x, -0.46f}, {x, -0.02f}}, 0.03f, darker(WOOD, 0.5f));
  } else if (const Creature* comes = findCreature(3020)) {
    // Stands at 0.7, well in front of the towers at 0.2. If the creature is not found, the road
    // stays empty.
    comes->paint(Brush(s.paint, s.at(-0.05f, 0.7f), s.unit * 0.42f, Mood::Fierce), comes->coat);
  }
  s.paint.clip({});
}

void flag(const Sketch& s) {
  s.paint.fill(s.shape({{-0.6f, -0.95f}, {-0.5f, -0.95f}, {-0.5f, 0.95f}, {-0.6f, 0.95f}}), WOOD);
  // The corner at 0.55 lies further in than its neighbours at 0.85 and cuts the notch into the end
  // of the cloth.
  s.paint.fill(s.shape({{-0.5f, -0.85f}, {0.85f, -0.7f}, {0.55f, -0.25f}, {0.85f, 0.2f}, {-0.5f, 0.1f}}),
               {GOLD, DEEP_GOLD});
  Sketch star = s;
  star.centre = s.at(0, -0.36f);
  star.unit *= 0.28f;
  star.show("star");
}

// A cloth on a pole, with room for an emblem.
void banner(const Sketch& s) {
  // The pole is a twentieth of the height but at least 3 pixels: 10 at a height of 200, 3 at 40.
  // The cloth is measured by width and height, so it fits sketches of any proportion.
  const float pole = std::max(3.f, s.h * 0.05f), left = s.w * 0.1f, right = s.w * 0.9f;
  const Shape cloth =
      polygon({{left, pole}, {right, pole}, {right, s.h * 0.86f}, {s.w / 2, s.h - 2}, {left, s.h * 0.86f}});
  s.paint.fill(cloth, {Colour{150, 44, 44, 255}, Colour{84, 18, 34, 255}});
  s.paint.fill(outline(cloth, 2), {GOLD, DEEP_GOLD});
  // Comes last, since the cloth begins at the middle line of the pole and its upper edge has to
  // vanish behind it.
  s.paint.fill(stroke({pole, pole}, {s.w - pole, pole}, pole), {GOLD, WOOD});
}

// A catapult, with its stone in the spoon.
void machine(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {Colour{150, 190, 200, 255}, Colour{50, 84, 100, 255}});
  s.paint.fill(stroke(s.at(-0.62f, 0.34f), s.at(0.62f, 0.34f), s.unit * 0.16f), WOOD);
  s.paint.fill(stroke(s.at(0.1f, 0.3f), s.at(0.22f, -0.24f), s.unit * 0.14f), WOOD);
  s.paint.fill(stroke(s.at(0.52f, 0.2f), s.at(-0.46f, -0.42f), s.unit * 0.12f), lighter(WOOD, 0.3f));
  // Lies just above the end of the arm at (-0.46, -0.42); whoever turns the arm must move the
  // stone along.
  s.paint.fill(circle(s.at(-0.5f, -0.56f), s.unit * 0.2f), {Colour{170, 170, 180, 255}, Colour{90, 90, 104, 255}});
  for (const float side : {-0.42f, 0.42f}) {
    s.paint.fill(circle(s.at(side, 0.5f), s.unit * 0.22f), darker(WOOD, 0.5f));
    s.paint.fill(circle(s.at(side, 0.5f), s.unit * 0.08f), GOLD);
  }
}

// The back of a card: who stands there is not known yet.
void question(const Sketch& s) {
  // The hook as a chain of seven points, joined by six strokes; the dot below is painted by
  // itself.
  constexpr Point BOW[] = {{-0.27f, -0.3f}, {-0.14f, -0.5f}, {0.1f, -0.54f}, {0.27f, -0.36f},
                           {0.2f, -0.12f},  {0, 0.06f},      {0, 0.24f}};
  const Shape back = box(s.inset(1), s.unit * 0.24f);
  s.paint.fill(back, {Colour{112, 66, 142, 255}, Colour{62, 34, 92, 255}});
  const float mesh = s.unit * 0.42f;  // of the lines that cross on it
  // The distance to the nearest multiple of the mesh: with a mesh of 10, both 13 and 17 are 3
  // away.
  const auto line = [mesh](float way) { return std::abs(way - mesh * std::round(way / mesh)); };
  s.paint.fill(both(back, [=](Point p) { return std::min(line(p.x + p.y), line(p.x - p.y)) * 0.7f - 0.7f; }),
               Colour{236, 200, 255, 46});
  // On small cards the rim would become too thin to see, so it keeps at least 2 pixels.
  s.paint.fill(outline(back, std::max(2.f, s.unit * 0.12f)), {GOLD, DEEP_GOLD});
  for (size_t i = 1; i < std::size(BOW); ++i)
    s.paint.fill(stroke(s.at(BOW[i - 1].x, BOW[i - 1].y), s.at(BOW[i].x, BOW[i].y), s.unit * 0.15f), CREAM);
  s.paint.fill(circle(s.at(0, 0.5f), s.unit * 0.1f), CREAM);
}

// The names stand here without the digits that emblem, camp and route read from the sketch's name.
const RegisterMotifs LEGIONS({{"jtlhsw_fuben", route},
                              {"wenhao", question},
                              {"legionflag", flag},
                              {"legionprotector", protector},
                              {"jtlhsw_machine", machine},
                              {"legionbanner", banner},
                              {"juntuantb", emblem},
                              {"jtpve_fubenicon", camp},
                              {"jtpve_ztboss", lord}});

}  // namespace
}  // namespace art
