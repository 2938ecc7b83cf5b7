#include "art/Palette.h"

namespace art {
namespace {

// A portrait and a figure with the same number show the same person.
Sketch samePerson(Sketch s) {
  const size_t number = s.name.find_first_of("0123456789");
  if ((s.name.starts_with("touxiang_") || s.name.starts_with("figure_")) && number != s.name.npos)
    s.seed = seedOf(std::string_view(s.name).substr(number));
  return s;
}

// Somebody's looks follow from the name, so that people can be told apart.
struct Looks {
  Colour cloth, skin, hair, eyes;
  float top;  // what the head bears: a hat, or ears of three kinds
};

Looks looksOf(const Sketch& s) {
  return {
      hue(s.random(0), 0.7f, 0.85f),
      s.random(3) > 0.6f ? hue(s.random(5), 0.35f, 0.92f) : mix({255, 222, 184, 255}, {176, 122, 86, 255}, s.random(5)),
      hue(s.random(9), 0.75f, 0.75f), darker(hue(s.random(20), 0.8f, 0.9f), 0.45f), s.random(13)};
}

void face(const Sketch& s, const Looks& who) {
  for (float side : {-1.f, 1.f}) {
    if (who.top > 0.5f && who.top < 0.75f)
      s.paint.fill(s.shape({{0.2f * side, -0.5f}, {0.62f * side, -0.95f}, {0.66f * side, -0.2f}}), who.hair);
    else if (who.top > 0.25f && who.top <= 0.5f)
      s.paint.fill(circle(s.at(0.5f * side, -0.55f), s.unit * 0.22f), who.hair);
    else if (who.top <= 0.25f)
      s.paint.fill(s.shape({{0.4f * side, -0.1f}, {0.95f * side, -0.3f}, {0.45f * side, 0.25f}}), who.skin);
  }
  s.paint.fill(circle(s.at(0, -0.12f), s.unit * 0.66f), {lighter(who.hair, 0.2f), darker(who.hair, 0.3f)});
  s.paint.fill(circle(s.at(0, 0.12f), s.unit * 0.52f), {lighter(who.skin, 0.15f), darker(who.skin, 0.12f)});
  s.paint.fill(both(circle(s.at(0, 0.1f), s.unit * 0.54f), s.shape({{-0.7f, -0.6f},
                                                                    {0.7f, -0.6f},
                                                                    {0.7f, -0.2f + 0.2f * s.random(17)},
                                                                    {0, -0.12f},
                                                                    {-0.7f, -0.2f + 0.2f * s.random(18)}})),
               who.hair);
  if (who.top >= 0.75f)
    s.paint.fill(s.shape({{-0.78f, -0.24f}, {0, -1}, {0.78f, -0.24f}}), {lighter(who.cloth, 0.3f), who.cloth});
  for (float side : {-1.f, 1.f}) {
    s.paint.fill(circle(s.at(0.2f * side, 0.16f), s.unit * 0.11f), Colour{255, 255, 255, 255});
    s.paint.fill(circle(s.at(0.2f * side, 0.17f), s.unit * 0.07f), who.eyes);
  }
  s.paint.fill(stroke(s.at(-0.1f, 0.44f), s.at(0.1f, 0.44f), s.unit * 0.05f), darker(who.skin, 0.5f));
}

void portrait(const Sketch& asked) {
  const Sketch s = samePerson(asked);
  const Looks who = looksOf(s);
  const Colour back = hue(s.random(7), 0.5f, 0.55f);
  const auto limits = box(s.inset(0.5f), s.unit * 0.2f);
  s.paint.fill(limits, {lighter(back, 0.2f), darker(back, 0.5f)});
  s.paint.fill(both(limits, box({s.at(-0.62f, 0.62f).x, s.at(0, 0.62f).y, s.unit * 1.24f, s.unit}, s.unit * 0.4f)),
               {who.cloth, darker(who.cloth, 0.4f)});
  face(s, who);
  s.paint.fill(outline(limits, std::max(1.5f, s.unit * 0.06f)), {GOLD, DEEP_GOLD});
}

// A little warrior, seen from the front.
void figure(const Sketch& asked) {
  const Sketch s = samePerson(asked);
  const Looks who = looksOf(s);
  const Colour coat = who.cloth;
  const auto p = [&](float x, float y) { return Point{s.centre.x + x * s.w / 2, s.h * (0.5f + y / 2)}; };
  const float unit = s.w / 2;
  s.paint.fill([&](Point at) { return std::hypot((at.x - p(0, 0).x) / 2.6f, at.y - p(0, 0.92f).y) - unit * 0.14f; },
               Colour{0, 0, 0, 90});
  for (float side : {-1.f, 1.f})
    s.paint.fill(stroke(p(0.2f * side, 0.5f), p(0.22f * side, 0.86f), unit * 0.26f), {darker(coat, 0.5f), INK});
  if (s.random(11) > 0.4f)
    s.paint.fill(polygon({p(-0.5f, 0.02f), p(0.5f, 0.02f), p(0.68f, 0.8f), p(-0.68f, 0.8f)}),
                 {darker(coat, 0.3f), darker(coat, 0.6f)});
  s.paint.fill(polygon({p(-0.36f, -0.04f), p(0.36f, -0.04f), p(0.48f, 0.62f), p(-0.48f, 0.62f)}),
               {lighter(coat, 0.2f), darker(coat, 0.25f)});
  s.paint.fill(stroke(p(-0.42f, 0.36f), p(0.42f, 0.36f), unit * 0.1f), {GOLD, DEEP_GOLD});
  for (float side : {-1.f, 1.f})
    s.paint.fill(stroke(p(0.42f * side, 0.06f), p(0.6f * side, 0.4f), unit * 0.2f), {lighter(coat, 0.1f), who.skin});
  s.paint.fill(stroke(p(0.62f, 0.5f), p(0.82f, -0.5f), unit * 0.1f),
               {Colour{240, 246, 255, 255}, Colour{130, 140, 160, 255}});
  Sketch head = s;
  head.centre = p(0, -0.42f);
  head.unit = unit * 0.74f;
  face(head, who);
}

const RegisterMotifs PEOPLE({
    {"<figure_", figure},
    {"touxiang", portrait},
    {"head", portrait},
    {"pet_", portrait},
});

}  // namespace
}  // namespace art
