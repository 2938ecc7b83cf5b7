// What a blow, an arrow or a spell looks like, moment by moment: "effect_flame_0" to "effect_flame_9". The feet of who
// is hit stand at the middle of the lower edge.

#include <array>

#include "art/Palette.h"

namespace art {
namespace {

constexpr float PI = float(M_PI);
constexpr Colour WHITE{255, 255, 255, 255};

Colour faded(Colour colour, float part) {
  colour.a = uint8_t(float(colour.a) * std::clamp(part, 0.f, 1.f));
  return colour;
}

// An edge that is blurred over so many pixels.
Shape soft(Shape shape, float width) {
  return [shape = std::move(shape), width](Point p) { return shape(p) / width; };
}

Shape ellipse(Point c, float rx, float ry) {
  return [=](Point p) { return (std::hypot((p.x - c.x) / rx, (p.y - c.y) / ry) - 1) * std::min(rx, ry); };
}

// A moment of an effect: `part` runs from 0 to 1, `life` rises at the begin and sinks at the end.
struct Moment {
  explicit Moment(const Sketch& sketch) : s(sketch) {
    const size_t last = s.name.rfind('_');
    if (last != s.name.npos) part = float(std::atoi(s.name.c_str() + last + 1)) / 9;
    life = std::min({1.f, (part + 0.1f) * 4, (1.1f - part) * 2.5f});
  }
  const Sketch& s;
  float part = 0.4f, life = 1;

  void light(Point at, float radius, Colour colour) const {
    const Point c = s.at(at.x, at.y);
    const float r = radius * s.unit;
    s.paint.fill(soft(circle(c, r * 0.5f), r), faded(colour, life), {c.x - r, c.y - r, 2 * r, 2 * r});
  }
  void ball(Point at, float radius, Colour colour) const {
    const Point c = s.at(at.x, at.y);
    const float r = radius * s.unit;
    s.paint.fill(circle(c, r), {faded(lighter(colour, 0.4f), life), faded(colour, life)},
                 {c.x - r - 1, c.y - r - 1, 2 * r + 2, 2 * r + 2});
  }
  void ray(Point from, Point to, float width, Colour colour) const {
    s.paint.fill(stroke(s.at(from.x, from.y), s.at(to.x, to.y), width * s.unit), faded(colour, life));
  }
  void shape(std::initializer_list<Point> corners, Colour colour) const {
    const Shape area = s.shape(corners);
    s.paint.fill([&](Point p) { return area(p) - s.unit * 0.03f; }, faded(darker(colour, 0.5f), life));
    s.paint.fill(area, {faded(lighter(colour, 0.45f), life), faded(colour, life)});
  }
  // Flies apart from a middle.
  void sparks(Point from, int count, float far, Colour colour) const {
    for (int i = 0; i < count; ++i) {
      const float turn = 2 * PI * (float(i) + 0.3f) / float(count), reach = far * (0.6f + 0.4f * float(i % 3) / 2);
      const Point way{std::sin(turn) * reach, std::cos(turn) * reach};
      ray({from.x + way.x * 0.6f, from.y + way.y * 0.6f}, {from.x + way.x, from.y + way.y}, 0.06f, colour);
    }
  }
  // From the ground up and back again.
  float rise(float from, float speed = 1) const { return std::fmod(from + part * speed, 1.f); }
};

void burst(const Sketch& asked) {
  Sketch s = asked;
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
  const float end = s.at(0, -1 + m.part * 4.5f).y, begin = s.at(0, -2.6f + m.part * 4).y;
  for (auto [thin, colour] :
       {std::pair{0.f, Colour{110, 180, 255, 190}}, {0.07f, Colour{200, 232, 255, 255}}, {0.14f, WHITE}}) {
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
  const float x = std::min(-0.8f + m.part * 3.2f, 0.2f),
              shake = x < 0.2f ? 0 : 0.07f * std::sin(m.part * 40) * (1 - m.part);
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

// A tongue of fire over its foot; its tip sways by `lick`.
Shape tongue(const Sketch& s, Point foot, float wide, float tall, float lick) {
  const auto p = [&](float x, float y) { return Point{foot.x + x * wide, foot.y - y * tall}; };
  return s.shape({p(-0.3f, -0.05f), p(-0.75f, 0.04f), p(-1, 0.24f), p(-0.8f, 0.5f), p(-0.5f + lick, 0.62f),
                  p(lick * 3, 1), p(0.4f + lick, 0.6f), p(0.9f, 0.46f), p(1, 0.2f), p(0.7f, 0.04f), p(0.3f, -0.05f)});
}

void flame(const Sketch& s) {
  const Moment m(s);
  const float high = std::min(1.f, 0.4f + m.part * 2);
  m.light({0, 0.1f}, 0.95f, {255, 120, 30, 150});
  for (auto [size, colour] : {std::pair{1.f, Colour{232, 64, 30, 255}},
                              {0.7f, Colour{255, 150, 40, 255}},
                              {0.4f, Colour{255, 236, 130, 255}}})
    for (float x : {-0.5f, 0.46f, 0.f}) {
      const float lick = std::sin(m.part * 14 + x * 9) * 0.12f, tall = (x == 0 ? 1.7f : 1.05f) * high * size,
                  wide = (x == 0 ? 0.36f : 0.27f) * size;
      s.paint.fill(tongue(s, {x, 0.84f}, wide, tall, lick),
                   {faded(lighter(colour, 0.15f), m.life), faded(colour, m.life)});
    }
  for (float i : {0.1f, 0.45f, 0.8f})
    m.ball({std::sin(i * 9) * 0.6f, 0.6f - 1.4f * m.rise(i)}, 0.05f, {255, 210, 90, 255});
}

void snowflake(const Moment& m, Point at, float size) {
  for (int i = 0; i < 3; ++i) {
    const float turn = float(i) * PI / 3 + m.part, x = std::cos(turn) * size, y = std::sin(turn) * size;
    m.ray({at.x - x, at.y - y}, {at.x + x, at.y + y}, 0.045f, WHITE);
  }
}

void frost(const Sketch& s) {
  const Moment m(s);
  m.light({0, 0.1f}, 0.95f, {140, 210, 255, 130});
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
    const float y = 0.7f - 1.5f * m.rise(begin, 0.8f);
    for (auto [wide, colour] : {std::pair{0.15f, Colour{40, 140, 60, 255}}, {0.09f, Colour{190, 255, 160, 255}}}) {
      m.ray({x - size, y}, {x + size, y}, wide, colour);
      m.ray({x, y - size}, {x, y + size}, wide, colour);
    }
  }
}

void shield(const Sketch& s) {
  const Moment m(s);
  const float size = std::min(1.f, 0.5f + m.part * 2);
  const auto dome = ellipse(s.at(0, 0.06f), s.unit * 0.88f * size, s.unit * 0.92f * size);
  s.paint.fill(dome, {faded({190, 230, 255, 150}, m.life), faded({70, 140, 240, 110}, m.life)});
  s.paint.fill(outline(dome, s.unit * 0.08f), {faded({255, 240, 180, 255}, m.life), faded(GOLD, m.life)});
  const float glint = -0.9f + 1.8f * m.part;
  s.paint.fill(both(dome, stroke(s.at(glint - 0.3f, 0.9f), s.at(glint + 0.3f, -0.9f), s.unit * 0.2f)),
               faded({255, 255, 255, 130}, m.life));
  m.shape({{-0.26f, -0.24f}, {0, -0.34f}, {0.26f, -0.24f}, {0.22f, 0.14f}, {0, 0.38f}, {-0.22f, 0.14f}}, GOLD);
}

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
    const Point at{x + 0.07f * std::sin(m.part * 9 + x * 8), 0.8f - 1.5f * m.rise(begin, 0.7f)};
    m.ball(at, size + 0.03f, {40, 90, 20, 255});
    m.ball(at, size, {150, 220, 50, 255});
    m.ball({at.x - size * 0.3f, at.y - size * 0.3f}, size * 0.27f, {240, 255, 200, 255});
  }
  skull(m, {0, 0.16f}, 0.27f, {206, 240, 130, 255});
}

void star(const Moment& m, Point at, float size) {
  const auto p = [&](int i) {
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
  for (bool front : {false, true})
    for (int i = 0; i < 5; ++i) {
      const float turn = 2 * PI * (float(i) / 5 + m.part * 0.6f), depth = std::sin(turn);
      if ((depth > 0) == front) star(m, {0.66f * std::cos(turn), -0.5f + 0.2f * depth}, 0.18f + 0.05f * depth);
    }
}

void rage(const Sketch& s) {
  const Moment m(s);
  m.light({0, 0.06f}, 0.97f, {255, 50, 20, 170});
  // Fire in a ring around the feet, what is behind first. The middle stays free for who rages there.
  for (int i = 0; i < 11; ++i) {
    const float turn = PI * (1.5f + (i % 2 ? 1.f : -1.f) * float((i + 1) / 2) / 5.5f), x = 0.74f * std::cos(turn),
                tall = (0.3f + 0.9f * std::abs(x)) * (0.75f + 0.25f * std::sin(m.part * 16 + float(i) * 2)),
                lick = 0.2f * std::sin(m.part * 20 + float(i));
    for (auto [size, colour] : {std::pair{1.f, Colour{226, 40, 24, 235}}, {0.55f, Colour{255, 130, 40, 235}}})
      s.paint.fill(tongue(s, {x, 0.78f + 0.14f * std::sin(turn)}, 0.15f * size, tall * size, lick),
                   {faded(lighter(colour, 0.15f), m.life), faded(colour, m.life)});
  }
  const float beat = 1 + 0.25f * std::abs(std::sin(m.part * 9));  // the sign of a vein that throbs
  for (float sx : {-1.f, 1.f})
    for (float sy : {-1.f, 1.f}) {
      const auto p = [&](float x, float y) { return Point{0.4f + x * sx * beat, -0.52f + y * sy * beat}; };
      m.ray(p(0.07f, 0.3f), p(0.09f, 0.09f), 0.1f, {170, 10, 20, 255});
      m.ray(p(0.09f, 0.09f), p(0.3f, 0.07f), 0.1f, {170, 10, 20, 255});
    }
}

// A ring of signs on the ground, and a light that rises from it.
void summon(const Sketch& s) {
  const Moment m(s);
  const float wide = std::min(0.92f, 0.3f + m.part * 2), high = wide * 0.28f, tall = std::min(1.5f, m.part * 2.6f);
  const Point ground = s.at(0, 0.68f);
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
    m.ball({0.5f * std::sin(float(i) * 7), 0.6f - 1.4f * m.rise(float(i) / 6)}, 0.045f, WHITE);
  }
}

void wind(const Sketch& s) {
  const Moment m(s);
  for (int i = 0; i < 7; ++i) {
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
    const float ground = 0.9f - size, fallen = std::clamp((m.part - late) * 2.8f, 0.f, 1.f),
                y = -1.3f + (ground + 1.3f) * fallen * fallen;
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

void curse(const Sketch& s) {
  const Moment m(s);
  m.light({0, 0}, 1, {90, 20, 130, 220});
  for (int i = 0; i < 6; ++i) {
    const float turn = 2 * PI * (float(i) / 6 - m.part * 0.4f), far = 0.9f - 0.2f * m.part;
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
    const float late = 0.37f * float(i), high = m.rise(late), size = 0.13f + 0.05f * float(i % 3);
    const Point at{-0.75f + 0.25f * float(i) + 0.1f * std::sin(9 * high + float(i)), 0.8f - 1.5f * high};
    const Colour colour = i % 2 ? Colour{255, 90, 130, 255} : Colour{255, 160, 190, 255};
    s.paint.fill(s.shape({{at.x - size, at.y + size * 0.1f},
                          {at.x, at.y - size * 0.3f},
                          {at.x + size, at.y + size * 0.1f},
                          {at.x, at.y + size * 1.25f}}),
                 faded(colour, m.life));
    for (const float side : {-1.f, 1.f}) m.ball({at.x + side * size * 0.48f, at.y - size * 0.1f}, size * 0.56f, colour);
  }
}

// Two blades cross, and the word flies out of them.
void clash(const Sketch& s) {
  const Moment m(s);
  for (const float side : {-1.f, 1.f}) {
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
  s.name = "_" + std::to_string(std::atoi(s.name.c_str() + digits) - 1);
  s.show("flame", "effect");
}

// Nothing ends abruptly at an edge; only the ground is sharp.
void effect(const Sketch& s) {
  s.paint.clip(soft(box({s.w * 0.05f, s.h * 0.05f, s.w * 0.9f, s.h * 1.2f}), s.unit * 0.2f));
  s.show(s.words, "effect");
}

const RegisterMotifs EFFECT({{"<effect_", effect}, {"burning", burning}});
const RegisterMotifs EFFECTS({{"", burst},
                              {"blade", blade},
                              {"arrow", arrow},
                              {"flame", flame},
                              {"frost", frost},
                              {"lightning", lightning},
                              {"heal", heal},
                              {"shield", shield},
                              {"poison", poison},
                              {"stun", stun},
                              {"rage", rage},
                              {"summon", summon},
                              {"wind", wind},
                              {"stone", stone},
                              {"water", water},
                              {"curse", curse},
                              {"hearts", hearts},
                              {"fightstart", clash}},
                             "effect");

}  // namespace
}  // namespace art
