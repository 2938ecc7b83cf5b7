// The palace of riddles: a hall like all others in it, and a door that tells nothing.

#include "art/lands/Props.h"

namespace art {
namespace {

constexpr Colour WALL{74, 58, 118, 255}, TILE{126, 108, 168, 255}, VEIL{120, 236, 230, 255}, CLOTH{132, 52, 104, 255};

// Arched windows above, and tiles that grow towards whoever looks.
void hall(const Sketch& s) {
  // Lengths are given for a picture 640 wide, and unit scales them; ground is where wall and floor
  // meet.
  const float ground = s.h * 0.34f, unit = s.w / 640;
  s.paint.fill(box(s.inset(-1)), {darker(WALL, 0.6f), WALL}, {0, 0, s.w, ground});
  for (int i = 0; i < 5; ++i) {
    // Half a window is added to top, so the crown of the round part stays at 0.18 of the wall
    // whatever the window's width.
    const float x = s.w * (0.1f + 0.2f * float(i)), half = 30 * unit, top = ground * 0.18f + half;
    const Shape round = circle({x, top}, half), straight = box({x - half, top, 2 * half, ground * 0.34f});
    const Shape window = [=](Point p) { return std::min(round(p), straight(p)); };
    s.paint.fill(window, {NIGHT, mix(NAVY, VEIL, 0.35f)});
    for (const auto& [aside, down] : {Point{-0.4f, 0.5f}, {0.3f, 0.1f}, {0.1f, 1.3f}, {-0.2f, 2.1f}, {0.5f, 1.8f}})
      s.paint.fill(circle({x + aside * half, top + down * half}, 1.5f * unit), Colour{220, 240, 255, 190});
    s.paint.fill(outline(window, 3 * unit), {GOLD, DEEP_GOLD});
    // Four banners for five windows, as the last has no neighbour to its right.
    if (i == 4) continue;
    const Brush cloth(s.paint, {x + s.w * 0.1f, ground * 0.18f}, 26 * unit);  // between two windows
    cloth.plate({{-0.6f, 0}, {0.6f, 0}, {0.6f, 2.7f}, {0, 3.3f}, {-0.6f, 2.7f}}, CLOTH);
    cloth.mark({0, 1.3f}, 0.34f, 0.4f, GOLD);
    // Painted in the colour of the cloth over the gold, a little aside, so that a crescent of gold
    // is left.
    cloth.mark({0.12f, 1.24f}, 0.28f, 0.34f, CLOTH);
    cloth.limb({{-0.8f, 0}, {0.8f, 0}}, 0.16f, 0.16f, GOLD);
  }
  s.paint.fill(box({0, ground, s.w, s.h - ground}), {darker(TILE, 0.5f), TILE}, {0, ground, s.w, s.h - ground});
  constexpr int ROWS = 9;
  const Point far{s.w / 2, ground - 60 * unit};
  // Squares make the rows grow towards the viewer: the first takes 1/81 of the floor and the last
  // 81 - 64 = 17/81.
  const auto depth = [&](int row) { return ground + (s.h - ground) * float(row * row) / (ROWS * ROWS); };
  for (int row = 0; row < ROWS; ++row)
    for (int column = -12; column < 12; ++column) {
      // Compared with 0, since an odd sum below zero leaves -1 and not 1.
      if ((row + column) % 2 == 0) continue;
      const auto corner = [&](int side, int down) {
        const float y = depth(down);
        // Steps sideways shrink in proportion to the height below far, so the lines between
        // columns all point there. The carpet uses the same ratio, and its edges follow them.
        return Point{far.x + float(side) * 95 * unit * (y - far.y) / (s.h - far.y), y};
      };
      s.paint.fill(
          polygon({corner(column, row), corner(column + 1, row), corner(column + 1, row + 1), corner(column, row + 1)}),
          Colour{40, 26, 78, 110});
    }
  const auto runner = [&](float wide, Colour colour) {  // a carpet, from the wall on
    const float narrow = wide * (ground - far.y) / (s.h - far.y);
    s.paint.fill(
        polygon({{far.x - narrow, ground}, {far.x + narrow, ground}, {far.x + wide, s.h}, {far.x - wide, s.h}}),
        {darker(colour, 0.35f), colour}, {far.x - wide, ground, 2 * wide, s.h - ground});
  };
  // From wide to narrow, so each leaves a border of the one before: at the front 10 units of gold,
  // then 22 of cloth.
  runner(124 * unit, GOLD);
  runner(114 * unit, CLOTH);
  runner(92 * unit, lighter(CLOTH, 0.12f));
  s.paint.fill(box({0, ground - 5 * unit, s.w, 8 * unit}), {GOLD, DEEP_GOLD});
  std::vector<Thing> torches;
  for (const float side : {0.06f, 0.94f})
    for (const auto& [down, size] : {std::pair{0.12f, 34.f}, {0.42f, 50.f}})
      torches.push_back({torch, DEEP_GOLD, {255, 190, 90, 255}, {s.w * side, ground + s.h * down}, size * unit, 0.5f});
  setOut(s.paint, std::move(torches));
}

void door(const Sketch& s) {
  const auto arch = [&](float wide) {
    const float half = s.w * wide, middle = s.w / 2;
    // The centre lies at half the width, so the height of the arch follows the width alone. The
    // box runs on past the lower edge, which keeps the sides straight down to the floor.
    const Shape round = circle({middle, s.w / 2}, half), straight = box({middle - half, s.w / 2, 2 * half, s.h});
    return Shape([=](Point p) { return std::min(round(p), straight(p)); });
  };
  s.paint.fill(arch(0.49f), {lighter(GOLD, 0.2f), DEEP_GOLD});
  s.paint.fill(arch(0.41f), {darker(WALL, 0.5f), darker(WALL, 0.75f)});
  // Holds veil and mist within the opening until the empty clip below lifts it; without that,
  // whatever is painted next would be cut too.
  s.paint.clip(arch(0.37f));
  s.paint.fill(box(s.inset(-1)), {mix(VEIL, NIGHT, 0.75f), mix(VEIL, NIGHT, 0.3f)});
  for (int i = 0; i < 4; ++i)  // a mist that turns
    s.paint.fill(
        outline(circle({s.w * 0.5f + 4 * float(i), s.h * 0.52f - 3 * float(i)}, s.w * (0.08f + 0.08f * float(i))), 3),
        Colour{VEIL.r, VEIL.g, VEIL.b, uint8_t(150 - 30 * i)});
  s.paint.clip({});
}

void shade(const Sketch& s) { s.paint.fill(box(s.inset(0)), Colour{10, 10, 24, 180}); }

const RegisterMotifs PALACE({{"palacehall", hall}, {"palacedoor", door}, {"palaceshade", shade}});

}  // namespace
}  // namespace art
