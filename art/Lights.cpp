// Light that shines behind what is great, around it, or from above; and the flash with which it comes.

#include "art/Brush.h"
#include "art/Moment.h"

namespace art {
namespace {

constexpr Colour WARM{255, 240, 176, 255};

float between(float from, float to, float x) {  // 0 before, 1 after, and smooth on the way
  const float part = std::clamp((x - from) / (to - from), 0.f, 1.f);
  return part * part * (3 - 2 * part);
}

// Soft beams of uneven width: warm, or "white", for a window to colour; "faint" ones let see what lies behind.
void beams(const Sketch& s) {
  const float strength = s.says("faint") ? 0.67f : 1;
  const auto cover = [&](Point p) {  // how much of what lies behind is covered
    const float x = (p.x - s.centre.x) / s.unit, y = (p.y - s.centre.y) / s.unit, inwards = 1 - std::hypot(x, y);
    if (inwards <= 0) return 0.f;
    const float turn = std::atan2(y, x), wave = 0.5f + 0.5f * std::sin(11 * turn + 1.1f * std::sin(3 * turn + 1));
    return std::min(1.f, 1.2f * inwards * inwards + 0.5f * inwards * wave * wave) * strength;
  };
  s.paint.fill([&](Point p) { return 0.5f - cover(p); }, s.says("white") ? WHITE : WARM);
}

// A beam that leaves the middle, grows wider and fades. Places and widths are parts of the radius.
struct Beam {
  float turn, from, to, narrow, wide;
};
void beam(const Sketch& s, const Beam& b, Colour colour) {
  const float x = std::sin(b.turn), y = std::cos(b.turn), reach = b.wide * s.unit;
  const Point near = s.at(x * b.from, y * b.from), far = s.at(x * b.to, y * b.to);
  const Rect around{std::min(near.x, far.x) - reach, std::min(near.y, far.y) - reach,
                    std::abs(near.x - far.x) + 2 * reach, std::abs(near.y - far.y) + 2 * reach};
  s.paint.fill(
      [&](Point p) {
        const float px = (p.x - s.centre.x) / s.unit, py = (p.y - s.centre.y) / s.unit;
        const float part = (px * x + py * y - b.from) / (b.to - b.from);
        if (part <= 0 || part >= 1) return 0.5f;
        const float aside = std::abs(px * y - py * x) / (b.narrow + (b.wide - b.narrow) * part);
        return 0.5f - (1 - between(0.2f, 1, aside)) * between(0, 0.14f, part) * (1 - between(0.3f, 1, part));
      },
      colour, around);
}

// A ring with soft rays, each in the colour of its part of the round, from 0 to 1.
template <class RayAt>
void ringOfLight(const Sketch& s, Colour ring, RayAt rayAt) {
  constexpr int RAYS = 24;
  for (int i = 0; i < RAYS; ++i) {
    const float part = float(i) / RAYS;
    beam(s, {2 * PI * part, 0.72f, i % 2 ? 0.88f : 1, 0.03f, 0.07f}, faded(rayAt(part), 0.65f));
  }
  const float middle = 0.7f * s.unit, wide = std::max(0.8f, 0.007f * s.unit);
  s.paint.fill(
      [&](Point p) {
        const float off = std::abs(std::hypot(p.x - s.centre.x, p.y - s.centre.y) - middle) / wide;
        if (off > 3) return 0.5f + (off - 3) * wide;
        return 0.5f - 1.2f * std::exp(-0.5f * off * off);
      },
      faded(ring, 0.9f));
}

// A ring of light to turn behind a figure.
void halo(const Sketch& s) {
  const Colour light = hue(0.1f + 0.08f * s.random(0), 0.45f, 1);
  ringOfLight(s, light, [light](float) { return light; });
}

// The light behind gear that matches: purple, then golden, then of all colours.
void flashlight(const Sketch& s) {
  if (s.says("_3")) return ringOfLight(s, CREAM, [](float part) { return hue(part, 0.7f, 1); });
  const Colour light = s.says("_2") ? GOLD : hue(0.8f, 0.6f, 1);
  ringOfLight(s, light, [light](float) { return light; });
}

void wheel(const Sketch& s) {  // all beams alike, or it would look like a wait
  constexpr int BEAMS = 16;
  for (int i = 0; i < BEAMS; ++i)
    beam(s, {2 * PI * float(i) / BEAMS, 0.3f, i % 2 ? 0.86f : 1, 0.06f, 0.14f}, {255, 232, 150, 150});
}

// Small stars in a wide ring, which leaves its middle to a figure.
void sparks(const Sketch& s) {
  Dice dice{s.seed | 1};
  for (int i = 0; i < 34; ++i) {
    const float turn = dice.roll(0, 2 * PI), far = dice.roll(0.46f, 0.94f);
    const float size = (i % 8 ? dice.roll(0.024f, 0.04f) : dice.roll(0.056f, 0.08f)) * s.unit;
    const Point c = s.at(std::sin(turn) * far, std::cos(turn) * far);
    s.paint.fill(
        [=](Point p) {  // four points, with edges that bend inwards
          const float x = std::sqrt(std::abs(p.x - c.x) / size), y = std::sqrt(std::abs(p.y - c.y) / size);
          return (x + y - 1) * size * 0.5f;
        },
        WHITE, {c.x - size - 1, c.y - size - 1, 2 * size + 2, 2 * size + 2});
  }
}

// Dark, with a little light in the middle.
void night(const Sketch& s) {
  s.paint.fill(box(s.inset(-1)), Colour{9, 10, 24, 255});
  s.paint.fill(
      [&](Point p) { return between(0, 1, std::hypot((p.x / s.w - 0.5f) / 0.62f, (p.y / s.h - 0.5f) / 0.62f)) - 0.5f; },
      Colour{46, 48, 81, 255});
}

// Broad beams that fall from the middle of the upper edge.
void fromAbove(const Sketch& s) {
  s.paint.fill(
      [&](Point p) {
        const float x = (p.x - s.w / 2) / (s.w / 2), y = p.y / s.h, far = std::hypot(x, y);
        const float turn = std::atan2(x, y + 0.02f),
                    wave = 0.5f + 0.5f * std::cos(turn * 10.4f + 0.5f * std::sin(3 * turn));
        const float fades = (1 - between(0.1f, 1, far)) * (1 - between(0.8f, 1, std::abs(x)));
        return 0.5f - fades * (0.5f + 0.5f * wave * between(0, 0.4f, far)) * 0.9f;
      },
      {Colour{255, 214, 130, 220}, Colour{255, 160, 80, 200}});
}

// Something comes: a white light that is gone at once, and sparks that fly on. It has more pictures than others, as a
// large light that fades in steps would flicker.
void arrival(const Sketch& s) {
  constexpr float PICTURES = 18;
  Moment m(s);
  m.part *= 9 / (PICTURES - 1);
  m.life = std::min(1.f, 1.5f * (1 - m.part));
  const float light = std::max(0.f, 1 - 2 * m.part);
  if (light > 0)
    s.paint.fill(
        [&](Point p) {
          const float far = std::hypot(p.x - s.centre.x, p.y - s.centre.y) / s.unit;
          return between(0.4f, 0.94f, far) - 0.5f;
        },
        faded({255, 255, 242, 255}, light * light));
  Dice dice{7};
  const float flown = 1 - (1 - m.part) * (1 - m.part);
  for (int i = 0; i < 22; ++i) {
    const float turn = 2 * PI * (float(i) + dice.roll(-0.4f, 0.4f)) / 22, speed = dice.roll(0.84f, 1);
    const float from = (0.3f + 0.56f * flown) * speed, to = from + 0.14f * (1 - 0.7f * m.part);
    const float x = std::sin(turn), y = std::cos(turn);
    m.ray({x * from, y * from}, {x * to, y * to}, 0.022f, {255, 244, 196, 255});
  }
}

const RegisterMotifs LIGHTS({{"guangxiao", beams},
                             {"guangquan", halo},
                             {"flashlight", flashlight},
                             {"xuanguang", wheel},
                             {"<sparks", sparks},
                             {"<night", night},
                             {"<lightfromabove", fromAbove}});
const RegisterMotifs COMING({{"arrival", arrival}}, "effect");

}  // namespace
}  // namespace art
