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

// Whoever the picture names, seen from near.
void portraitIn(const Sketch& s, const Shape& limits) {
  const Model who = modelOf(s);
  const Colour back = mix(who.colour, hue(0.6f, 0.5f, 0.5f), 0.6f);
  s.paint.clip(limits);
  s.paint.fill(limits, {lighter(back, 0.3f), darker(back, 0.5f)});
  const float near = s.unit * 1.3f;
  who.paint(Brush(s.paint, {s.centre.x - who.face.x * near, s.centre.y - who.face.y * near}, near));
  if (who.boss) crown(Brush(s.paint, {s.unit * 0.5f, s.unit * 0.6f}, s.unit), {0, 0});
  s.paint.clip({});
  s.paint.fill(outline(limits, std::max(1.5f, s.unit * 0.06f)), {GOLD, DEEP_GOLD});
}

void portrait(const Sketch& s) { portraitIn(s, box(s.inset(0.5f), s.unit * 0.2f)); }

// Who stands for a whole feature looks out of a round window, among other things that have no frame.
void medallion(const Sketch& s) { portraitIn(s, circle(s.centre, s.unit * 0.94f)); }

// The outline of somebody who is still to come, with the light behind him. He fades downwards, so that he does not end
// as if cut off.
void nobody(const Sketch& s) {
  constexpr int HERO = 911;
  constexpr Colour TOP{108, 116, 168, 255}, FOOT{64, 58, 108, 255}, LIGHT{210, 220, 255, 255};
  Person who = findPerson(HERO) ? *findPerson(HERO) : stranger(s.seed);
  who.has = {};
  who.head.hat = who.head.beard = nullptr;
  who.head.hair = tousled;
  const float near = std::min(s.w * 0.62f, s.h * 0.58f);
  const Point face = faceOf(who);
  Painter alone(int(s.w), int(s.h));
  paintPerson(Brush(alone, {s.w / 2 - face.x * near * 0.5f, s.h * 0.42f - face.y * near}, near), who);
  const Bitmap figure = alone.take();
  const auto covers = [&](Point p) {
    return figure.at(std::clamp(int(p.x), 0, figure.w - 1), std::clamp(int(p.y), 0, figure.h - 1)) >> 24;
  };
  const float fadesFrom = s.h * 0.7f;
  const auto paint = [&](Point moved, Colour top, Colour foot) {
    const Shape outline = [&, moved](Point p) { return 0.5f - float(covers({p.x - moved.x, p.y - moved.y})) / 255; };
    const Shape above = [&](Point p) { return std::max(outline(p), p.y - fadesFrom); },
                below = [&](Point p) { return std::max(outline(p), fadesFrom - p.y); };
    s.paint.fill(above, {top, foot}, {0, 0, s.w, fadesFrom});
    s.paint.fill(below, {foot, Colour{foot.r, foot.g, foot.b, 0}}, {0, fadesFrom, s.w, s.h - fadesFrom});
  };
  for (const Point edge : {Point{-2, -1}, {2, -1}, {0, -2}}) paint(edge, LIGHT, LIGHT);
  paint({0, 0}, TOP, FOOT);
  write(s, "?", {s.w * 0.38f, s.h * 0.26f, s.w * 0.24f, s.h * 0.26f});
}

// Somebody from the waist up, as he stands behind what he says.
void bust(const Sketch& s) {
  const Model who = modelOf(s);
  const float near = who.isPerson ? std::min(s.w * 0.62f, s.h * 0.58f) : std::min(s.w * 0.44f, s.h * 0.42f);
  const float middle = s.w > s.h * 1.2f ? 0.36f : 0.5f;  // a speaker's words begin within a wide one, beside him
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
    {"medallion", medallion},
    {"pet_", portrait},
});

}  // namespace
}  // namespace art
