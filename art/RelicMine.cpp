// The way into a relic mine, between the crystals that grow there. The larger a mine, the more there are.

#include <algorithm>

#include "art/lands/Props.h"

namespace art {
namespace {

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
  const int size = std::clamp((s.words.empty() ? '1' : s.words.back()) - '1', 0, 2);
  const float unit = std::min(s.w / 2.9f, s.h / 1.75f) * (0.78f + 0.11f * float(size));
  const Brush brush(s.paint, {s.w / 2, s.h * 0.96f}, unit);
  brush.mark({0, 0.02f}, 1.3f, 0.12f, {30, 20, 40, 120});
  for (int i = 0; i <= size; ++i)
    crystal(brush, -0.86f + 0.3f * float(i), 1.1f - 0.12f * float(i), -0.16f, GLOWS[size]);
  grotto(brush, STONES[size], GLOWS[size]);
  for (float x : {-0.42f, 0.42f}) brush.limb({{x, 0.02f}, {x * 0.94f, -0.62f}}, 0.1f, 0.09f, WOOD);
  brush.limb({{-0.52f, -0.62f}, {0.52f, -0.62f}}, 0.11f, 0.11f, WOOD);
  for (int i = 0; i <= size + 1; ++i)
    crystal(brush, 0.66f + 0.2f * float(i), 0.5f - 0.08f * float(i), 0.08f, GLOWS[size]);
}

void swap(const Sketch& s) {
  const Brush brush(s.paint, s.centre, s.unit);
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

const RegisterMotifs MINES({{"relicmine", relicMine}, {"relicswap", swap}});

}  // namespace
}  // namespace art
