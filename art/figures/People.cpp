#include <algorithm>
#include <array>

#include "art/figures/Creature.h"

namespace art {
namespace {

// The number that a portrait shares with the figure of the same one, and with all that it does.
std::string_view numberOf(const Sketch& s) {
  const std::string_view name = s.name;
  const size_t from = name.find_first_of("0123456789");
  const bool isPerson =
      std::ranges::any_of(std::array{"pet_", "touxiang_", "zhandou_", "figure_", "bust_", "ultimate_"},
                          [name](const char* kind) { return name.starts_with(kind); });
  if (from == name.npos || !isPerson) return {};
  return name.substr(from, name.find('_', from) - from);
}

Sketch samePerson(Sketch s) {
  if (const std::string_view number = numberOf(s); !number.empty()) s.seed = seedOf(number);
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

void face(const Sketch& s, const Looks& who, Mood mood = Mood::Calm) {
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
  if (mood == Mood::Hurt || mood == Mood::Glad) {
    Brush(s.paint, s.centre, s.unit, mood).eyes({0, 0.17f}, 0.21f, 0.1f);
  } else {
    for (float side : {-1.f, 1.f}) {
      s.paint.fill(circle(s.at(0.2f * side, 0.16f), s.unit * 0.11f), Colour{255, 255, 255, 255});
      s.paint.fill(circle(s.at(0.2f * side, 0.17f), s.unit * 0.07f), who.eyes);
    }
  }
  s.paint.fill(stroke(s.at(-0.1f, 0.44f), s.at(0.1f, 0.44f), s.unit * 0.05f), darker(who.skin, 0.5f));
}

const Creature* creatureOf(const Sketch& s) { return findCreature(std::atoi(std::string(numberOf(s)).c_str())); }

Mood moodOf(const Sketch& s) {
  if (s.name.starts_with("ultimate_")) return Mood::Fierce;
  return s.name.ends_with("_act")    ? Mood::Fierce
         : s.name.ends_with("_glad") ? Mood::Glad
         : s.name.ends_with("_hurt") ? Mood::Hurt
                                     : Mood::Calm;
}

// Bosses wear gold, and a light that nobody else has.
void crown(const Brush& b, Point top) {
  b.plate({{top.x - 0.26f, top.y},
           {top.x + 0.26f, top.y},
           {top.x + 0.34f, top.y - 0.3f},
           {top.x + 0.13f, top.y - 0.14f},
           {top.x, top.y - 0.38f},
           {top.x - 0.13f, top.y - 0.14f},
           {top.x - 0.34f, top.y - 0.3f}},
          GOLD, 0.02f);
  b.ball({top.x, top.y - 0.1f}, 0.06f, RED);
}

void creature(const Sketch& s, const Creature& who) {
  const Point feet{s.w / 2, s.h * 0.96f};
  const float unit = s.w / 2 * 0.95f * (who.boss ? 0.88f : 1) * who.size;
  const Brush brush(s.paint, feet, unit, moodOf(s));
  if (brush.mood != Mood::Hurt) brush.mark({0, 0}, 0.7f, 0.12f, {0, 0, 0, 90});  // who falls leaves the ground
  who.paint(brush, who.coat);
  if (!who.boss) return;
  const float middle = feet.x + who.face.x * unit;
  const Brush head(s.paint, {middle, s.paint.topAt(middle) + unit * 0.1f}, unit);
  s.paint.glow(s.w * 0.05f, {255, 196, 60, 200});
  crown(head, {0, 0});
}

// The creature itself, seen from near.
void portraitOf(const Sketch& s, const Creature& who) {
  const auto limits = box(s.inset(0.5f), s.unit * 0.2f);
  const Colour back = mix(who.coat.main, hue(0.6f, 0.5f, 0.5f), 0.6f);
  s.paint.clip(limits);
  s.paint.fill(limits, {lighter(back, 0.3f), darker(back, 0.5f)});
  const float near = s.unit * 1.3f;
  who.paint(Brush(s.paint, {s.centre.x - who.face.x * near, s.centre.y - who.face.y * near}, near), who.coat);
  if (who.boss) crown(Brush(s.paint, {s.unit * 0.5f, s.unit * 0.6f}, s.unit), {0, 0});
  s.paint.clip({});
  s.paint.fill(outline(limits, std::max(1.5f, s.unit * 0.06f)), {GOLD, DEEP_GOLD});
}

void portrait(const Sketch& asked) {
  if (const Creature* who = creatureOf(asked)) return portraitOf(asked, *who);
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
  if (const Creature* who = creatureOf(asked)) return creature(asked, *who);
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
  const Mood mood = moodOf(s);
  const bool acts = mood == Mood::Fierce || mood == Mood::Glad;  // raises the sword
  const Point fist = acts ? p(0.7f, -0.16f) : p(0.6f, 0.4f);
  s.paint.fill(stroke(p(-0.42f, 0.06f), p(-0.6f, 0.4f), unit * 0.2f), {lighter(coat, 0.1f), who.skin});
  s.paint.fill(stroke(p(0.42f, 0.06f), fist, unit * 0.2f), {lighter(coat, 0.1f), who.skin});
  s.paint.fill(stroke(acts ? p(0.66f, -0.04f) : p(0.62f, 0.5f), acts ? p(0.9f, -0.92f) : p(0.82f, -0.5f), unit * 0.1f),
               {Colour{240, 246, 255, 255}, Colour{130, 140, 160, 255}});
  Sketch head = s;
  head.centre = p(0, -0.42f);
  head.unit = unit * 0.74f;
  face(head, who, mood);
}

// Somebody from the waist up, as he stands behind what he says.
void bust(const Sketch& asked) {
  if (const Creature* who = creatureOf(asked)) {
    const float near = std::min(asked.w * 0.44f, asked.h * 0.42f);
    const Point feet{asked.w * 0.5f - who->face.x * near * 0.5f, asked.h * 0.42f - who->face.y * near};
    return who->paint(Brush(asked.paint, feet, near), who->coat);
  }
  Sketch s = samePerson(asked);
  if (s.says("nobody")) {
    constexpr Colour SHADOW{24, 28, 48, 200};
    s.paint.fill(circle({s.w * 0.5f, s.h * 0.4f}, s.h * 0.2f), SHADOW);
    return s.paint.fill(box({s.w * 0.16f, s.h * 0.64f, s.w * 0.68f, s.h}, s.h * 0.2f), SHADOW);
  }
  const Looks who = looksOf(s);
  s.centre = {s.w * 0.42f, s.h * 0.46f};
  s.unit = s.h * 0.4f;
  const float belt = s.h * 1.2f;
  s.paint.fill(both(box({s.centre.x - s.unit * 1.1f, s.centre.y + s.unit * 0.62f, s.unit * 2.2f, belt}, s.unit * 0.6f),
                    box({0, 0, s.w, s.h}, 0)),
               {lighter(who.cloth, 0.1f), darker(who.cloth, 0.45f)});
  s.paint.fill(circle(s.at(0, 0.74f), s.unit * 0.16f), {GOLD, DEEP_GOLD});
  face(s, who, Mood::Glad);
}

const RegisterMotifs PEOPLE({
    {"<figure_", figure},
    {"<ultimate_", figure},
    {"bust", bust},
    {"touxiang", portrait},
    {"<zhandou_", portrait},
    {"head", portrait},
    {"pet_", portrait},
});

}  // namespace
}  // namespace art
