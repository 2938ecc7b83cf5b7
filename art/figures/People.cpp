// People and creatures: on the map, from the waist up, and their heads.

#include <algorithm>
#include <array>
#include <functional>

#include "art/figures/Creature.h"
#include "art/figures/Person.h"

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

// Whoever is painted.
struct Model {
  std::function<void(const Brush&)> paint;
  Colour colour;
  Point face;
  float size = 1;
  bool isPerson = false, boss = false;
};

Model modelOf(const Sketch& s) {
  const std::string number(numberOf(s));
  const int art = std::atoi(number.c_str());
  if (const Creature* each = findCreature(art))
    return {[each](const Brush& b) { each->paint(b, each->coat); },
            each->coat.main,
            each->face,
            each->size,
            false,
            each->boss};
  const Person* known = findPerson(art);
  const Person who = known ? *known : stranger(number.empty() ? s.seed : seedOf(number));
  return {[who](const Brush& b) { paintPerson(b, who); }, who.dress.cloth, faceOf(who), 1, true};
}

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

void figure(const Sketch& s) {
  const Model who = modelOf(s);
  const Point feet{s.w / 2, s.h * 0.96f};
  const float unit = s.w / 2 * 0.95f * (who.boss ? 0.88f : 1) * who.size;
  const Brush brush(s.paint, feet, unit, moodOf(s));
  if (brush.mood != Mood::Hurt) brush.mark({0, 0}, 0.7f, 0.12f, {0, 0, 0, 90});  // who falls leaves the ground
  who.paint(brush);
  if (!who.boss) return;
  const float middle = feet.x + who.face.x * unit;
  const Brush head(s.paint, {middle, s.paint.topAt(middle) + unit * 0.1f}, unit);
  s.paint.glow(s.w * 0.05f, {255, 196, 60, 200});
  crown(head, {0, 0});
}

// The same one, seen from near.
void portrait(const Sketch& s) {
  const Model who = modelOf(s);
  const auto limits = box(s.inset(0.5f), s.unit * 0.2f);
  const Colour back = mix(who.colour, hue(0.6f, 0.5f, 0.5f), 0.6f);
  s.paint.clip(limits);
  s.paint.fill(limits, {lighter(back, 0.3f), darker(back, 0.5f)});
  const float near = s.unit * 1.3f;
  who.paint(Brush(s.paint, {s.centre.x - who.face.x * near, s.centre.y - who.face.y * near}, near));
  if (who.boss) crown(Brush(s.paint, {s.unit * 0.5f, s.unit * 0.6f}, s.unit), {0, 0});
  s.paint.clip({});
  s.paint.fill(outline(limits, std::max(1.5f, s.unit * 0.06f)), {GOLD, DEEP_GOLD});
}

// The outline of somebody who is still to come.
void nobody(const Sketch& s) {
  const auto oval = [&](float y, float rx, float ry) {
    return [=, w = s.w, h = s.h](Point p) {
      return (std::hypot((p.x / w - 0.5f) / rx, (p.y / h - y) / ry) - 1) * std::min(rx * w, ry * h);
    };
  };
  const auto head = oval(0.33f, 0.18f, 0.205f), shoulders = oval(0.99f, 0.44f, 0.39f);
  const Shape neck = box({s.w * 0.425f, s.h * 0.4f, s.w * 0.15f, s.h * 0.4f});
  // Where two parts meet, one bends into the other.
  const auto join = [soft = s.w * 0.07f](float a, float b) {
    const float near = std::max(soft - std::abs(a - b), 0.f);
    return std::min(a, b) - near * near / (4 * soft);
  };
  const Shape all = [&](Point p) { return join(join(head(p), neck(p)), shoulders(p)); };
  // He fades downwards, so that he does not end as if cut off.
  const Rect high{0, 0, s.w, s.h * 0.74f}, low{0, s.h * 0.74f, s.w, s.h * 0.26f};
  const auto within = [&](Rect part, Colour top, Colour bottom, const Shape& shape) {
    s.paint.fill([&](Point p) { return std::max(shape(p), std::max(part.y - p.y, p.y - part.bottom())); },
                 {top, bottom}, part);
  };
  constexpr Colour TOP{104, 112, 160, 255}, MIDDLE{64, 70, 112, 255}, EDGE{184, 194, 232, 255};
  within(high, TOP, MIDDLE, all);
  within(low, MIDDLE, {MIDDLE.r, MIDDLE.g, MIDDLE.b, 0}, all);
  const Shape edge = outline(all, 2);
  within(high, EDGE, EDGE, edge);
  within(low, EDGE, {EDGE.r, EDGE.g, EDGE.b, 0}, edge);
  write(s, "?", {s.w * 0.36f, s.h * 0.19f, s.w * 0.28f, s.h * 0.28f});
}

// Somebody from the waist up, as he stands behind what he says.
void bust(const Sketch& s) {
  const Model who = modelOf(s);
  const float near = who.isPerson ? std::min(s.w * 0.62f, s.h * 0.58f) : std::min(s.w * 0.44f, s.h * 0.42f);
  const float middle = s.w > s.h * 1.2f ? 0.36f : 0.5f;  // his words begin within a wide one, beside him
  who.paint(Brush(s.paint, {s.w * middle - who.face.x * near * 0.5f, s.h * 0.42f - who.face.y * near}, near));
}

const RegisterMotifs PEOPLE({
    {"<figure_", figure},
    {"<ultimate_", figure},
    {"bust", bust},
    {"bust_nobody", nobody},
    {"touxiang", portrait},
    {"<zhandou_", portrait},
    {"head", portrait},
    {"pet_", portrait},
});

}  // namespace
}  // namespace art
