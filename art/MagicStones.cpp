// Magic stones: smooth pebbles, each with a rune of its own that glows. And the cave in which they lie.

#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour GREEN{86, 190, 96, 255}, BLUE{74, 150, 232, 255}, PURPLE{170, 96, 220, 255}, AMBER{240, 172, 62, 255};

void rune(const Sketch& s, Colour colour) {
  const auto line = [&](Point from, Point to) {
    s.paint.fill(stroke(s.at(from.x, from.y), s.at(to.x, to.y), s.unit * 0.11f), colour);
  };
  line({0, -0.42f}, {0, 0.42f});
  switch (number(s).value_or(int(s.seed % 4) + 1)) {
    case 1: line({0, -0.42f}, {0.3f, -0.12f}), line({0.3f, -0.12f}, {0, 0.1f}); break;
    case 2: line({-0.3f, -0.2f}, {0, 0.05f}), line({0.3f, -0.2f}, {0, 0.05f}); break;
    case 3: line({-0.3f, 0.2f}, {0.3f, -0.2f}); break;
    default: line({0, -0.42f}, {-0.3f, -0.1f}), line({0, 0.42f}, {0.3f, 0.1f}); break;
  }
}

void pebble(const Sketch& s, Colour colour) {
  const auto shape = s.shape(
      {{-0.45f, -0.74f}, {0.35f, -0.8f}, {0.82f, -0.25f}, {0.74f, 0.45f}, {0.2f, 0.8f}, {-0.55f, 0.7f}, {-0.84f, 0}});
  s.paint.fill(shape, {lighter(colour, 0.2f), darker(colour, 0.5f)});
  s.paint.fill(outline(shape, s.unit * 0.08f), darker(colour, 0.65f));
  s.paint.fill(circle(s.at(-0.32f, -0.45f), s.unit * 0.14f), lighter(colour, 0.7f));
  rune(s, lighter(colour, 0.85f));
}

template <const Colour& colour>
void stone(const Sketch& s) {
  pebble(s, colour);
}

// The crystals behind a whole window stand in the dark, and are low where buttons lie before them. A panel is
// stretched, and shows none.
void cave(const Sketch& s) {
  const Shape room = box({0, 0, s.w, s.h}, 12);
  s.paint.fill(room, {NAVY, NIGHT});
  if (s.use == Wanted::Use::Panel) return;
  s.paint.clip(room);
  const Colour lights[] = {GREEN, BLUE, PURPLE, AMBER};
  const bool isWindow = s.h > s.w * 0.6f;
  const float high = std::min(s.h, s.w * 0.6f);
  for (int i = 0; i < 12; ++i) {
    const float across = 0.04f + 0.084f * float(i), aside = std::abs(across - 0.5f) * 2;
    const Point foot{s.w * across, s.h - (i % 3 ? 0 : high * 0.06f)};
    const float size = high * (0.24f + 0.05f * float(i * 7 % 4)) * (isWindow ? 0.5f + 0.5f * aside : 1);
    const Colour glass = mix(lights[i % 4], NIGHT, isWindow ? 0.62f : 0);
    const Colour shine = isWindow ? darker(glass, 0.3f) : lighter(glass, 0.7f);
    crystal(Brush(s.paint, foot, size), glass, shine);
  }
  s.paint.clip({});
}

// Two triangles in a ring: their corners are the nodes of the circle of sacrifice.
void hexagram(const Sketch& s) {
  constexpr float FAR = 0.92f, ACROSS = 0.8f, HALF = 0.46f;
  const Colour glow{214, 92, 70, 255};
  s.paint.fill(circle(s.centre, s.unit * FAR), {Colour{74, 40, 52, 255}, NIGHT});
  s.paint.fill(outline(circle(s.centre, s.unit * FAR), s.unit * 0.04f), {GOLD, DEEP_GOLD});
  for (const float up : {-1.f, 1.f}) {
    const Point corners[] = {{0, up * FAR}, {ACROSS, -up * HALF}, {-ACROSS, -up * HALF}};
    for (int i = 0; i < 3; ++i) {
      const Point from = corners[i], to = corners[(i + 1) % 3];
      s.paint.fill(stroke(s.at(from.x, from.y), s.at(to.x, to.y), s.unit * 0.03f), glow);
    }
  }
  const Shape middle = circle(s.centre, s.unit * 0.56f);  // room for words
  s.paint.fill(middle, {Colour{30, 22, 44, 255}, Colour{12, 12, 26, 255}});
  s.paint.fill(outline(middle, s.unit * 0.02f), DEEP_GOLD);
}

const RegisterMotifs STONES({{"hexagram", hexagram},
                             {"stonegreen", stone<GREEN>},
                             {"stoneblue", stone<BLUE>},
                             {"stonepurple", stone<PURPLE>},
                             {"stonegold", stone<AMBER>},
                             {"stonecave", cave}});

}  // namespace
}  // namespace art
