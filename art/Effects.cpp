// What a blow, an arrow or the elements do.

#include <array>

#include "art/Moment.h"

namespace art {
namespace {

// Paints single pictures of moving effects: a Moment made from the sketch tells how far the
// movement has come (part) and how much of it is still to be seen (life), and places and sizes are
// computed from these. No state passes from one picture to the next, so a movement is smooth only
// because its formulas are. Outer names lead to effect() or burning(), which pass on to the motifs
// in the group "effect". Layers go from broad and dark to narrow and bright.
void burst(const Sketch& asked) {
  Sketch s = asked;
  // The seed leaves out the picture's number, so that "x_3" and "x_4" get the same hue. It has to
  // be set before a random value is asked for.
  s.seed = seedOf(std::string_view(s.name).substr(0, s.name.rfind('_')));
  const Moment m(s);
  const Colour colour = hue(s.random(0), 0.8f, 1);
  m.light({0, 0}, 0.5f + 0.5f * m.part, colour);
  m.sparks({0, 0}, 12, 0.3f + 0.62f * m.part, colour);
  m.ball({0, 0}, 0.3f * (1 - m.part) + 0.08f, lighter(colour, 0.5f));
}

// The trace of a sword: it grows downwards, and its begin fades first.
void blade(const Sketch& s) {
  const Moment m(s);
  // The lower end runs ahead: at a part of 0 it is at -1, at 0.25 already at 0.125. The upper end
  // reaches -1 only at 0.4 and then eats up the trace from above.
  const float end = s.at(0, -1 + m.part * 4.5f).y, begin = s.at(0, -2.6f + m.part * 4).y;
  for (auto [thin, colour] :
       {std::pair{0.f, Colour{110, 180, 255, 190}}, {0.07f, Colour{200, 232, 255, 255}}, {0.14f, WHITE}}) {
    // A crescent, what one circle leaves of another. As thin grows, the outer circle shrinks and
    // the inner one grows and moves closer, so each layer is narrower than the last.
    const Shape trace = without(circle(s.at(-0.28f, 0.04f), s.unit * (0.98f - thin / 2)),
                                circle(s.at(-0.56f + thin, -0.08f), s.unit * (0.92f + thin / 3)));
    const Shape seen = [&](Point p) { return std::max({trace(p), p.y - end, begin - p.y}); };
    s.paint.fill(thin > 0 ? seen : soft(seen, 4), faded(colour, m.life));
  }
  if (m.part > 0.25f) m.sparks({0.2f, 0.1f}, 9, 0.2f + 0.6f * m.part, {255, 240, 170, 255});
}

// Flies in from the left, and quivers where it sticks.
void arrow(const Sketch& s) {
  const Moment m(s);
  // The tip sticks at 0.2 once part reaches 1 / 3.2, about 0.31. Only from then on does the shaft
  // shake, and less and less until part is 1.
  const float x = std::min(-0.8f + m.part * 3.2f, 0.2f),
              shake = x < 0.2f ? 0 : 0.07f * std::sin(m.part * 40) * (1 - m.part);
  // Turns places along and across the arrow into places in the picture; a negative back lies ahead
  // of the tip. The shake grows with the distance from the tip, so the tip itself stays still.
  const auto p = [&](float back, float aside) {
    return Point{x - 0.94f * back + 0.34f * aside, 0.16f - 0.34f * back - 0.94f * aside + shake * back};
  };
  if (x < 0.2f) m.ray(p(1.5f, 0), p(0.3f, 0), 0.12f, {255, 255, 255, 130});
  m.ray(p(0.95f, 0), p(0, 0), 0.13f, darker(WOOD, 0.4f));
  m.ray(p(0.95f, 0), p(0, 0), 0.07f, lighter(WOOD, 0.3f));
  for (float side : {-1.f, 1.f})
    m.shape({p(0.72f, 0), p(0.86f, 0.18f * side), p(1.12f, 0.18f * side), p(0.96f, 0)}, RED);
  m.shape({p(0.06f, 0.17f), p(-0.3f, 0), p(0.06f, -0.17f)}, {200, 214, 232, 255});
  if (x >= 0.2f) m.sparks(p(-0.2f, 0), 9, 0.2f + 0.5f * m.part, {255, 236, 150, 255});
}

void blaze(const Moment& m, float high, float sway) {
  m.light({0, 0.1f}, 0.95f, {255, 120, 30, 150});
  for (auto [size, colour] : {std::pair{1.f, Colour{232, 64, 30, 255}},
                              {0.7f, Colour{255, 150, 40, 255}},
                              {0.4f, Colour{255, 236, 130, 255}}})
    for (float x : {-0.5f, 0.46f, 0.f}) {
      const float lick = std::sin(sway + x * 9) * 0.12f, tall = (x == 0 ? 1.7f : 1.05f) * high * size,
                  wide = (x == 0 ? 0.36f : 0.27f) * size;
      m.tongue({x, 0.84f}, wide, tall, lick, colour);
    }
  for (float i : {0.1f, 0.45f, 0.8f})
    m.ball({std::sin(i * 9) * 0.6f, 0.6f - 1.4f * m.rise(i)}, 0.05f, {255, 210, 90, 255});
}
void flame(const Sketch& s) {
  const Moment m(s);
  blaze(m, std::min(1.f, 0.4f + m.part * 2), m.part * 14);
}
// Burns on: the last picture leads to the first.
void fire(const Sketch& s) {
  Moment m(s);
  // The sway makes two full turns at a part of 1, which would look like 0 again. Stopping at 0.9
  // leaves that last step to the return to the first picture, and a life of 1 keeps the fire from
  // fading.
  m.part *= 0.9f;
  m.life = 1;
  blaze(m, 1, m.part * 4 * PI);
}

void snowflake(const Moment& m, Point at, float size) {
  // Three lines through the middle make six arms, 60 degrees apart.
  for (int i = 0; i < 3; ++i) {
    const float turn = float(i) * PI / 3 + m.part, x = std::cos(turn) * size, y = std::sin(turn) * size;
    m.ray({at.x - x, at.y - y}, {at.x + x, at.y + y}, 0.045f, WHITE);
  }
}

void frost(const Sketch& s) {
  const Moment m(s);
  m.light({0, 0.1f}, 0.95f, {140, 210, 255, 130});
  // The crystals start at 0.15 of their height and are full-grown at a part of about 0.28.
  const float high = std::min(1.f, m.part * 3 + 0.15f);
  for (auto [x, lean, tall] : {std::array{-0.6f, -0.24f, 0.9f},
                               {0.6f, 0.24f, 0.96f},
                               {-0.28f, -0.1f, 1.4f},
                               {0.3f, 0.12f, 1.28f},
                               {0.f, 0.f, 1.05f}})
    m.shape({{x - 0.17f, 0.94f},
             {x + lean * 0.6f - 0.15f, 0.94f - tall * high * 0.7f},
             {x + lean, 0.94f - tall * high},
             {x + lean * 0.6f + 0.13f, 0.94f - tall * high * 0.62f},
             {x + 0.17f, 0.94f}},
            {110, 190, 250, 235});
  for (float i : {0.f, 0.4f, 0.7f}) snowflake(m, {std::sin(i * 11 + 2) * 0.7f, -0.8f + 0.8f * m.rise(i)}, 0.13f);
}

void lightning(const Sketch& s) {
  const Moment m(s);
  // Only the last point of the way has no side, so the bolt changes its course but strikes the
  // same spot.
  const float side = int(m.part * 9) % 2 ? -1.f : 1.f;  // it strikes anew at each moment
  m.light({0, 0.1f}, 1, {255, 240, 130, 120});
  const Point way[] = {{0.2f * side, -1},    {-0.16f * side, -0.5f}, {0.16f * side, -0.36f},
                       {-0.2f * side, 0.2f}, {0.12f * side, 0.3f},   {0, 0.9f}};
  for (auto [wide, colour] :
       {std::pair{0.26f, Colour{250, 190, 40, 200}}, {0.15f, Colour{255, 236, 110, 255}}, {0.06f, WHITE}}) {
    for (size_t i = 1; i < std::size(way); ++i) m.ray(way[i - 1], way[i], wide, colour);
    m.ray(way[2], {0.6f * side, 0}, wide * 0.6f, colour);
    m.ray(way[3], {-0.6f * side, 0.5f}, wide * 0.6f, colour);
  }
  m.sparks({0, 0.8f}, 9, 0.36f + 0.2f * m.part, {255, 230, 120, 255});
}

void wind(const Sketch& s) {
  const Moment m(s);
  for (int i = 0; i < 7; ++i) {
    // Seven rings from the ground up, half as wide as 0.24 at the foot and 0.84 at the top. Adding
    // i to the angle lets each ring lag behind its neighbour, so the whole column winds.
    const float y = 0.84f - 0.27f * float(i), wide = 0.24f + 0.1f * float(i),
                sway = 0.12f * std::sin(m.part * 12 + float(i));
    const auto loop = ellipse(s.at(sway, y), wide * s.unit, wide * 0.3f * s.unit);
    s.paint.fill(loop, faded({190, 240, 230, 70}, m.life));
    s.paint.fill(outline(loop, s.unit * 0.07f),
                 {faded({150, 210, 210, 150}, m.life), faded({240, 255, 252, 255}, m.life)},
                 {0, s.at(0, y - wide * 0.3f).y, s.w, wide * 0.6f * s.unit});
  }
  for (float i : {0.1f, 0.4f, 0.75f}) {
    const float turn = 2 * PI * (i + m.part);
    const Point at{0.7f * std::cos(turn), 0.6f - 1.3f * i + 0.1f * std::sin(turn)};
    m.shape({{at.x - 0.1f, at.y}, {at.x, at.y - 0.07f}, {at.x + 0.12f, at.y}, {at.x, at.y + 0.07f}},
            {110, 180, 70, 255});
  }
}

void stone(const Sketch& s) {
  const Moment m(s);
  for (auto [x, late, size] : {std::array{-0.4f, 0.f, 0.3f}, {0.44f, 0.12f, 0.27f}, {0.02f, 0.24f, 0.4f}}) {
    // The blocks start at 0, 0.12 and 0.24 and fall for about 0.36 of the time, landing near 0.36,
    // 0.48 and 0.6. Squaring makes the fall speed up; ground lets the lower edge rest at 0.9
    // whatever the size.
    const float ground = 0.9f - size, fallen = std::clamp((m.part - late) * 2.8f, 0.f, 1.f),
                y = -1.3f + (ground + 1.3f) * fallen * fallen;
    // The clamp makes fallen exactly 1 on landing. Dust is painted before the block and so stays
    // behind it.
    if (fallen >= 1)
      for (float side : {-1.f, 1.f})
        m.light({x + side * size * (0.8f + m.part * 0.5f), 0.76f}, 0.24f, {220, 196, 160, 220});
    m.shape({{x - size, y + size * 0.3f},
             {x - size * 0.7f, y - size * 0.6f},
             {x, y - size},
             {x + size * 0.8f, y - size * 0.5f},
             {x + size, y + size * 0.4f},
             {x + size * 0.3f, y + size},
             {x - size * 0.5f, y + size * 0.9f}},
            {146, 124, 100, 255});
    m.ray({x - size * 0.3f, y - size * 0.4f}, {x + size * 0.1f, y + size * 0.1f}, 0.035f, {80, 64, 52, 255});
  }
}

void water(const Sketch& s) {
  const Moment m(s);
  // The water starts at about 0.43 of its height, is highest near a part of 0.33 and has sunk to
  // nothing from about 0.78 on.
  const float high = std::sin(std::min(1.f, m.part * 1.1f + 0.14f) * PI);
  for (auto [size, colour] : {std::pair{1.f, Colour{40, 110, 220, 240}},
                              {0.72f, Colour{90, 180, 250, 240}},
                              {0.4f, Colour{214, 244, 255, 240}}})
    for (float x : {-0.6f, 0.6f, -0.3f, 0.3f, 0.f}) {
      const float tall = (1.5f - std::abs(x)) * high * size, wide = 0.24f * size, lean = x * 0.4f;
      s.paint.fill(s.shape({{x - wide, 0.94f},
                            {x - wide * 0.7f + lean * 0.5f, 0.94f - tall * 0.6f},
                            {x + lean - wide * 0.5f, 0.94f - tall},
                            {x + lean + wide * 0.5f, 0.94f - tall},
                            {x + wide * 0.7f + lean * 0.5f, 0.94f - tall * 0.6f},
                            {x + wide, 0.94f}}),
                   faded(colour, m.life));
      m.ball({x + lean, 0.94f - tall}, wide * 0.62f, colour);
    }
  for (int i = 0; i < 7; ++i) {
    const float way = -0.9f + 0.3f * float(i);
    m.ball({way * (0.5f + m.part * 0.5f), 0.2f - 1.05f * high + std::abs(way) * 0.6f}, 0.06f, {150, 214, 255, 255});
  }
}

// Two blades cross, and the word flies out of them.
void clash(const Sketch& s) {
  const Moment m(s);
  for (const float side : {-1.f, 1.f}) {
    // The blades meet in the middle at a part of 0.2 and are at full length from 0.4 on.
    const float far = -1.1f + 2.2f * std::min(1.f, m.part * 2.5f);
    m.ray({-1.1f * side, -0.7f}, {far * side, far * 0.64f}, 0.12f, {110, 180, 255, 190});
    m.ray({-1.1f * side, -0.7f}, {far * side, far * 0.64f}, 0.05f, WHITE);
  }
  m.sparks({0, 0}, 14, 0.3f + 0.9f * m.part, {255, 240, 170, 255});
}

// The fire behind the damage of one attack; its pictures are counted from 1.
void burning(const Sketch& asked) {
  Sketch s = asked;
  const size_t digits = s.name.find_last_not_of("0123456789") + 1;
  // Numbers from 1 become numbers from 0 in the form that a Moment reads: a name that ends in 7
  // turns into "_6". Only the copy is renamed.
  s.name = "_" + std::to_string(std::atoi(s.name.c_str() + digits) - 1);
  s.show("flame", "effect");
}

// Nothing ends abruptly at an edge; only the ground is sharp.
void effect(const Sketch& s) {
  // The box ends at 1.25 of the height, so its soft lower edge lies outside the picture and the
  // ground stays sharp. The clip has to be set before the motif paints.
  s.paint.clip(soft(box({s.w * 0.05f, s.h * 0.05f, s.w * 0.9f, s.h * 1.2f}), s.unit * 0.2f));
  s.show(s.words, "effect");
}

const RegisterMotifs EFFECT({{"<effect_", effect}, {"burning", burning}});
// These are found only by those who ask for the group "effect", as effect() and burning() do.
const RegisterMotifs EFFECTS({{"", burst},
                              {"blade", blade},
                              {"arrow", arrow},
                              {"flame", flame},
                              {"fire", fire},
                              {"frost", frost},
                              {"lightning", lightning},
                              {"wind", wind},
                              {"stone", stone},
                              {"water", water},
                              {"fightstart", clash}},
                             "effect");

}  // namespace
}  // namespace art
