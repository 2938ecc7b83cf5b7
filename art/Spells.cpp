// What a spell does to who stands there: it heals and guards, it stuns and curses.

#include <array>

#include "art/Moment.h"

namespace art {
namespace {

// The glow and the ring on the ground go first, then the crosses rise over them. Colours given
// straight to s.paint are faded by m.life here, while calls through m take the plain colour; a new
// shape should follow the same split.
void heal(const Sketch& s) {
  const Moment m(s);
  m.light({0, 0.06f}, 0.97f, {150, 255, 150, 150});
  s.paint.fill(outline(ellipse(s.at(0, 0.8f), s.unit * 0.8f, s.unit * 0.17f), s.unit * 0.05f),
               faded({210, 255, 170, 255}, m.life));
  for (auto [x, begin, size] : {std::array{-0.56f, 0.1f, 0.15f},
                                {0.5f, 0.5f, 0.17f},
                                {-0.1f, 0.75f, 0.2f},
                                {0.2f, 0.25f, 0.13f},
                                {-0.36f, 0.6f, 0.12f}}) {
    // Moves from 0.7 below the middle towards 0.8 above it as rise goes from 0 to 1. The different
    // begins keep the crosses from climbing in step.
    const float y = 0.7f - 1.5f * m.rise(begin, 0.8f);
    // Both dark bars are laid before the light ones. With the loops the other way round, the
    // second dark bar would cut through the first light one.
    for (auto [wide, colour] : {std::pair{0.15f, Colour{40, 140, 60, 255}}, {0.09f, Colour{190, 255, 160, 255}}}) {
      m.ray({x - size, y}, {x + size, y}, wide, colour);
      m.ray({x, y - size}, {x, y + size}, wide, colour);
    }
  }
}

void shield(const Sketch& s) {
  const Moment m(s);
  // The dome starts at half its size and is full once part reaches 0.25; at 0.1 it stands at 0.7.
  const float size = std::min(1.f, 0.5f + m.part * 2);
  const auto dome = ellipse(s.at(0, 0.06f), s.unit * 0.88f * size, s.unit * 0.92f * size);
  s.paint.fill(dome, {faded({190, 230, 255, 150}, m.life), faded({70, 140, 240, 110}, m.life)});
  s.paint.fill(outline(dome, s.unit * 0.08f), {faded({255, 240, 180, 255}, m.life), faded(GOLD, m.life)});
  const float glint = -0.9f + 1.8f * m.part;
  // The slanted streak crosses from left to right as part grows, and is cut to the dome so that no
  // light falls outside it.
  s.paint.fill(both(dome, stroke(s.at(glint - 0.3f, 0.9f), s.at(glint + 0.3f, -0.9f), s.unit * 0.2f)),
               faded({255, 255, 255, 130}, m.life));
  m.shape({{-0.26f, -0.24f}, {0, -0.34f}, {0.26f, -0.24f}, {0.22f, 0.14f}, {0, 0.38f}, {-0.22f, 0.14f}}, GOLD);
}

// Sizes are multiples of size, so one skull serves poison and curse. The jaw comes first: the head
// covers its top and leaves its lower corners showing. The darker ball, a little larger, remains
// as a rim.
void skull(const Moment& m, Point at, float size, Colour colour) {
  m.shape({{at.x - size * 0.5f, at.y + size * 0.3f},
           {at.x + size * 0.5f, at.y + size * 0.3f},
           {at.x + size * 0.4f, at.y + size},
           {at.x - size * 0.4f, at.y + size}},
          colour);
  m.ball(at, size, darker(colour, 0.5f));
  m.ball(at, size * 0.92f, colour);
  for (float side : {-1.f, 1.f})
    m.ball({at.x + size * 0.38f * side, at.y + size * 0.12f}, size * 0.27f, {40, 16, 40, 255});
  m.ball({at.x, at.y + size * 0.48f}, size * 0.1f, {40, 16, 40, 255});
}

void poison(const Sketch& s) {
  const Moment m(s);
  m.light({0, 0.1f}, 0.95f, {120, 210, 40, 150});
  for (auto [x, begin, size] : {std::array{-0.6f, 0.f, 0.15f},
                                {0.56f, 0.35f, 0.18f},
                                {-0.2f, 0.6f, 0.12f},
                                {0.24f, 0.1f, 0.1f},
                                {0.f, 0.85f, 0.15f},
                                {-0.44f, 0.45f, 0.09f}}) {
    // Adding x * 8 to the angle gives each bubble its own moment in the sway, so they don't swing
    // together.
    const Point at{x + 0.07f * std::sin(m.part * 9 + x * 8), 0.8f - 1.5f * m.rise(begin, 0.7f)};
    m.ball(at, size + 0.03f, {40, 90, 20, 255});
    m.ball(at, size, {150, 220, 50, 255});
    m.ball({at.x - size * 0.3f, at.y - size * 0.3f}, size * 0.27f, {240, 255, 200, 255});
  }
  // Comes last, so that bubbles pass behind the skull.
  skull(m, {0, 0.16f}, 0.27f, {206, 240, 130, 255});
}

void star(const Moment& m, Point at, float size) {
  const auto p = [&](int i) {
    // Corners alternate between the full size and 0.45 of it. The part * 3 turns the star about
    // its own middle, by some 172 degrees while part goes from 0 to 1.
    const float turn = float(i) * PI / 5 + m.part * 3, far = i % 2 ? size * 0.45f : size;
    return Point{at.x + std::sin(turn) * far, at.y - std::cos(turn) * far};
  };
  m.shape({p(0), p(1), p(2), p(3), p(4), p(5), p(6), p(7), p(8), p(9)}, {255, 206, 60, 255});
}

// Stars around the head; those behind it are smaller.
void stun(const Sketch& s) {
  const Moment m(s);
  s.paint.fill(outline(ellipse(s.at(0, -0.5f), s.unit * 0.66f, s.unit * 0.2f), s.unit * 0.04f),
               faded({255, 240, 170, 170}, m.life));
  // Two rounds, the stars behind first and then those in front. A depth of exactly 0 counts as
  // behind, so a star is drawn once and never twice.
  for (bool front : {false, true})
    for (int i = 0; i < 5; ++i) {
      // The sine serves as depth: at 1 a star is lowest on the ring and 0.23 large, at -1 highest
      // and 0.13.
      const float turn = 2 * PI * (float(i) / 5 + m.part * 0.6f), depth = std::sin(turn);
      if ((depth > 0) == front) star(m, {0.66f * std::cos(turn), -0.5f + 0.2f * depth}, 0.18f + 0.05f * depth);
    }
}

void rage(const Sketch& s) {
  const Moment m(s);
  m.light({0, 0.06f}, 0.97f, {255, 50, 20, 170});
  // Fire in a ring around the feet, what is behind first. The middle stays free for who rages there.
  for (int i = 0; i < 11; ++i) {
    // Starts at the back, at 1.5 PI, and steps to either side in turn: (i + 1) / 2 is a
    // whole-number division that gives 0, 1, 1, 2, 2 up to 5, 5. That yields eleven evenly spaced
    // places, already sorted from back to front. Height grows with the distance from the middle,
    // from 0.3 to about 0.97, before the flicker takes up to half of it.
    const float turn = PI * (1.5f + (i % 2 ? 1.f : -1.f) * float((i + 1) / 2) / 5.5f), x = 0.74f * std::cos(turn),
                tall = (0.3f + 0.9f * std::abs(x)) * (0.75f + 0.25f * std::sin(m.part * 16 + float(i) * 2)),
                lick = 0.2f * std::sin(m.part * 20 + float(i));
    for (auto [size, colour] : {std::pair{1.f, Colour{226, 40, 24, 235}}, {0.55f, Colour{255, 130, 40, 235}}})
      m.tongue({x, 0.78f + 0.14f * std::sin(turn)}, 0.15f * size, tall * size, lick, colour);
  }
  const float beat = 1 + 0.25f * std::abs(std::sin(m.part * 9));  // the sign of a vein that throbs
  for (float sx : {-1.f, 1.f})
    for (float sy : {-1.f, 1.f}) {
      // Mirrors one bent line into four quarters around (0.4, -0.52). With both signs 1 and a beat
      // of 1 it runs from (0.47, -0.22) by (0.49, -0.43) to (0.7, -0.45); a larger beat pushes all
      // four outwards.
      const auto p = [&](float x, float y) { return Point{0.4f + x * sx * beat, -0.52f + y * sy * beat}; };
      m.ray(p(0.07f, 0.3f), p(0.09f, 0.09f), 0.1f, {170, 10, 20, 255});
      m.ray(p(0.09f, 0.09f), p(0.3f, 0.07f), 0.1f, {170, 10, 20, 255});
    }
}

// A ring of signs on the ground, and a light that rises from it.
void summon(const Sketch& s) {
  const Moment m(s);
  // The ring is full at a part of 0.31, the light at about 0.58, so the ring opens before the
  // light has finished rising. The 0.28 flattens the circle as if it lay on the ground.
  const float wide = std::min(0.92f, 0.3f + m.part * 2), high = wide * 0.28f, tall = std::min(1.5f, m.part * 2.6f);
  const Point ground = s.at(0, 0.68f);
  // The light always ends on the ground line at 0.68, because its top is 0.68 - tall. The same
  // rectangle is given again as the fill's area, so the fade stretches with it, and the two must
  // stay equal.
  s.paint.fill(box({s.at(-wide * 0.62f, 0).x, s.at(0, 0.68f - tall).y, wide * 1.24f * s.unit, tall * s.unit}),
               {faded({190, 130, 255, 0}, m.life), faded({200, 160, 255, 190}, m.life)},
               {s.at(-wide * 0.62f, 0).x, s.at(0, 0.68f - tall).y, wide * 1.24f * s.unit, tall * s.unit});
  s.paint.fill(ellipse(ground, wide * s.unit, high * s.unit), faded({110, 50, 190, 130}, m.life));
  for (float part : {1.f, 0.7f})
    s.paint.fill(outline(ellipse(ground, wide * part * s.unit, high * part * s.unit), s.unit * 0.05f),
                 faded({236, 200, 255, 255}, m.life));
  for (int i = 0; i < 6; ++i) {
    const float turn = 2 * PI * (float(i) / 6 + m.part * 0.3f);
    m.ball({wide * 0.85f * std::cos(turn), 0.68f + high * 0.85f * std::sin(turn)}, 0.07f, GOLD);
    // The sine of i * 7 merely scatters the sparks across, between -0.5 and 0.5, with places that
    // stay the same from one picture to the next.
    m.ball({0.5f * std::sin(float(i) * 7), 0.6f - 1.4f * m.rise(float(i) / 6)}, 0.045f, WHITE);
  }
}

void curse(const Sketch& s) {
  const Moment m(s);
  m.light({0, 0}, 1, {90, 20, 130, 220});
  for (int i = 0; i < 6; ++i) {
    // The minus makes the swirl turn against the way that stun and summon do, while it draws in
    // from 0.9 to 0.7.
    const float turn = 2 * PI * (float(i) / 6 - m.part * 0.4f), far = 0.9f - 0.2f * m.part;
    // Since the angle falls over time, larger angles lie behind: the four balls form a tail,
    // shrinking from 0.1 to about 0.03. A step above 0.7 would make the size negative.
    for (float step : {0.f, 0.16f, 0.32f, 0.48f})
      m.ball({far * std::cos(turn + step), far * std::sin(turn + step)}, 0.1f - step * 0.14f, {150, 60, 200, 255});
  }
  skull(m, {0, -0.14f}, 0.36f + 0.1f * std::sin(m.part * PI), {206, 170, 236, 255});
}

// They rise and sway.
void hearts(const Sketch& s) {
  const Moment m(s);
  m.light({0, 0}, 0.9f, {255, 150, 190, 110});
  for (int i = 0; i < 7; ++i) {
    // The starts go up to 2.22, so rise has to cope with values beyond 1. Sizes repeat in threes:
    // 0.13, 0.18, 0.23.
    const float late = 0.37f * float(i), high = m.rise(late), size = 0.13f + 0.05f * float(i % 3);
    const Point at{-0.75f + 0.25f * float(i) + 0.1f * std::sin(9 * high + float(i)), 0.8f - 1.5f * high};
    const Colour colour = i % 2 ? Colour{255, 90, 130, 255} : Colour{255, 160, 190, 255};
    // The pointed lower part of the heart; the two balls below make its lobes and overlap in the
    // middle, since each is 0.56 wide from a centre at 0.48. This part is faded by hand because it
    // goes straight to s.paint.
    s.paint.fill(s.shape({{at.x - size, at.y + size * 0.1f},
                          {at.x, at.y - size * 0.3f},
                          {at.x + size, at.y + size * 0.1f},
                          {at.x, at.y + size * 1.25f}}),
                 faded(colour, m.life));
    for (const float side : {-1.f, 1.f}) m.ball({at.x + side * size * 0.48f, at.y - size * 0.1f}, size * 0.56f, colour);
  }
}

const RegisterMotifs SPELLS({{"heal", heal},
                             {"shield", shield},
                             {"poison", poison},
                             {"stun", stun},
                             {"rage", rage},
                             {"summon", summon},
                             {"curse", curse},
                             {"hearts", hearts}},
                            "effect");

}  // namespace
}  // namespace art
