// The way into a relic mine, between the crystals that grow there. The larger a mine, the more there are.

#include <algorithm>

#include "art/lands/Props.h"

namespace art {
namespace {

// x is the foot, and heights are negative as y grows downwards. lean shifts the shoulders once and
// the tip 1.4 times, so the crystal bends further towards its top.
void crystal(const Brush& b, float x, float tall, float lean, Colour colour) {
  const float wide = tall * 0.26f;
  b.plate({{x - wide, 0.04f},
           {x - wide + lean, -tall * 0.7f},
           {x + lean * 1.4f, -tall},
           {x + wide + lean, -tall * 0.66f},
           {x + wide, 0.04f}},
          colour, 0.01f);
  b.line({{x, 0}, {x + lean * 1.2f, -tall * 0.82f}}, 0.02f, {255, 255, 255, 130});
}

void relicMine(const Sketch& s) {
  constexpr Colour STONES[] = {{112, 104, 128, 255}, {104, 92, 142, 255}, {134, 98, 92, 255}};
  constexpr Colour GLOWS[] = {{130, 220, 255, 255}, {208, 150, 255, 255}, {255, 206, 96, 255}};
  // '1' to '3' give 0 to 2; no words count as '1', and the clamp keeps any other character within
  // both colour tables.
  const int size = std::clamp((s.words.empty() ? '1' : s.words.back()) - '1', 0, 2);
  // The largest mine takes the full unit, the others 0.78 and 0.89 of it.
  const float unit = std::min(s.w / 2.9f, s.h / 1.75f) * (0.78f + 0.11f * float(size));
  const Brush brush(s.paint, {s.w / 2, s.h * 0.96f}, unit);
  brush.mark({0, 0.02f}, 1.3f, 0.12f, {30, 20, 40, 120});
  // Painted before the grotto, so these stand behind it, while the ones after the beams stand in
  // front. Size 2 gives three here, 1.1, 0.98 and 0.86 tall, and four on the right.
  for (int i = 0; i <= size; ++i)
    crystal(brush, -0.86f + 0.3f * float(i), 1.1f - 0.12f * float(i), -0.16f, GLOWS[size]);
  grotto(brush, STONES[size], GLOWS[size]);
  for (float x : {-0.42f, 0.42f}) brush.limb({{x, 0.02f}, {x * 0.94f, -0.62f}}, 0.1f, 0.09f, WOOD);
  brush.limb({{-0.52f, -0.62f}, {0.52f, -0.62f}}, 0.11f, 0.11f, WOOD);
  for (int i = 0; i <= size + 1; ++i)
    crystal(brush, 0.66f + 0.2f * float(i), 0.5f - 0.08f * float(i), 0.08f, GLOWS[size]);
}

// The cavern in which an area lies: rock above and below, and a light from its depth. Around a single mine the light is
// that of its holder: the hero, another player or guards.
void cavern(const Sketch& s) {
  constexpr Colour LIGHTS[] = {{112, 130, 214, 22}, {255, 206, 96, 30}, {255, 104, 104, 30}, {96, 226, 150, 26}};
  const Colour light = LIGHTS[s.words.empty() ? 0 : std::clamp(s.words.back() - '0', 0, 3)];
  constexpr Colour ROCK{34, 28, 58, 255}, NEAR{22, 18, 40, 255};
  const Rect all{0, 0, s.w, s.h};
  s.paint.fill(box(all, 0), {Colour{58, 48, 96, 255}, Colour{30, 26, 54, 255}}, all);
  // The circles lie over one another, so the thin light adds up: the middle gets it five times,
  // the outermost ring once.
  for (int ring = 5; ring > 0; --ring) s.paint.fill(circle({s.w / 2, s.h * 0.46f}, s.w * 0.11f * float(ring)), light);
  const Brush brush(s.paint, {0, 0}, s.w / 16);
  for (int i = 0; i < 17; ++i) {
    // Each use of random starts at a number of its own (0, 40, 80, 120), far enough apart that
    // spikes and sparks do not ask for the same one.
    const float x = float(i), down = 0.8f + 1.9f * s.random(unsigned(i)), up = 0.5f + 1.2f * s.random(unsigned(i + 40));
    // The height in units of the brush, which are a sixteenth of the width.
    const float floor = s.h / (s.w / 16);
    brush.plate({{x - 0.9f, -0.5f}, {x + 0.9f, -0.5f}, {x + 0.1f, down}}, i % 3 ? ROCK : NEAR, 0.02f);
    brush.plate({{x - 1, floor + 0.5f}, {x + 1, floor + 0.5f}, {x - 0.1f, floor - up}}, i % 3 ? ROCK : NEAR, 0.02f);
  }
  for (int i = 0; i < 14; ++i)
    s.paint.fill(circle({s.w * s.random(unsigned(i + 80)), s.h * s.random(unsigned(i + 120))}, 2),
                 Colour{170, 210, 255, 150});
}

void swap(const Sketch& s) {
  const Brush brush(s.paint, s.centre, s.unit);
  // Changing the sign of both x and y turns the arrow half around: one points up at the right, the
  // other down at the left.
  for (const float way : {-1.f, 1.f})
    brush.plate({{0.12f * way, 0.62f * way},
                 {0.12f * way, -0.2f * way},
                 {-0.12f * way, -0.2f * way},
                 {0.42f * way, -0.84f * way},
                 {0.94f * way, -0.2f * way},
                 {0.7f * way, -0.2f * way},
                 {0.7f * way, 0.62f * way}},
                GOLD, 0.02f);
}

const RegisterMotifs MINES({{"relicmine", relicMine}, {"relicswap", swap}, {"reliccavern", cavern}});

}  // namespace
}  // namespace art
