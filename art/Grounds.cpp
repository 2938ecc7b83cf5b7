#include <sstream>

#include "art/lands/Props.h"

namespace art {
namespace {

// The ground under a figure; one that may be chosen shines.
void pedestal(const Sketch& s) {
  const bool lit = s.says("ketuodong");
  const auto ellipse = [&](float part, float lower) {
    const Point middle{s.centre.x, s.centre.y + lower};
    const float rx = s.w / 2 * part, ry = s.h / 2 * part * 0.86f;
    return [=](Point p) { return (std::hypot((p.x - middle.x) / rx, (p.y - middle.y) / ry) - 1) * std::min(rx, ry); };
  };
  s.paint.fill(ellipse(0.94f, 5), Colour{0, 0, 0, 90});
  s.paint.fill(ellipse(0.94f, 0), lit ? Fill(Colour{190, 240, 130, 255}, Colour{84, 150, 60, 255})
                                      : Fill(Colour{120, 112, 104, 255}, Colour{66, 60, 58, 255}));
  s.paint.fill(outline(ellipse(0.94f, 0), 2.5f), {GOLD, DEEP_GOLD});
  s.paint.fill(outline(ellipse(0.66f, 0), 1.5f), Colour{255, 236, 190, 110});
}

// A field with the places of a formation. The motif tells them row by row: "zhenfa .oo o.o .oo".
void formation(const Sketch& s) {
  s.paint.fill(box(s.inset(0.5f), 14), {Colour{112, 148, 84, 255}, Colour{58, 88, 54, 255}});
  s.paint.fill(outline(box(s.inset(0.5f), 14), 2.5f), {GOLD, DEEP_GOLD});
  std::istringstream rows(s.words.substr(std::min(s.words.size(), s.words.find(' '))));
  std::string row;
  for (float y = -1; rows >> row; ++y)
    for (size_t i = 0; i < row.size(); ++i) {
      if (row[i] != 'o') continue;
      const float x = float(i) - float(row.size() - 1) / 2;
      Sketch ground = s;
      ground.w *= 0.2f;
      ground.h *= 0.14f;
      ground.centre = {s.centre.x + x * s.w * 0.24f, s.centre.y + y * s.h * 0.23f};
      pedestal(ground);
    }
}

// Hills before a sunset, with a castle. A high one is over dark land, where buttons stand.
void scenery(const Sketch& s) {
  const float h = s.says("high") ? s.h * 0.45f : s.h;
  const Colour sky = hue(0.58f + s.random(0) * 0.12f, 0.55f, 0.62f);
  const Rect all{0, 0, s.w, s.h};
  s.paint.fill(box(all), {darker(sky, 0.45f), Colour{250, 176, 110, 255}}, {0, 0, s.w, h * 0.62f});
  const Point sun{s.w * 0.68f, h * 0.44f};
  const float round = std::min(s.w * 0.13f, h * 0.24f);
  s.paint.fill(circle(sun, round), {Colour{255, 244, 200, 255}, Colour{255, 196, 110, 255}},
               {sun.x - round - 1, sun.y - round - 1, 2 * round + 2, 2 * round + 2});
  for (int hill = 0; hill < 4; ++hill) {
    const float base = h * (0.52f + 0.11f * float(hill)), high = h * 0.06f,
                phase = s.random(unsigned(hill) * 4) * 6.28f;
    const Colour near = mix({126, 96, 120, 255}, {24, 50, 44, 255}, float(hill) / 3);
    const auto ridge = [=, width = s.w](Point p) {
      return base + high * (std::sin(p.x / width * 7 + phase) + 0.4f * std::sin(p.x / width * 17 + phase * 2)) - p.y;
    };
    s.paint.fill(ridge, {lighter(near, 0.15f), darker(near, 0.35f)},
                 {0, base - high * 1.5f, s.w, s.h - base + high * 1.5f});
    if (hill != 0) continue;  // its foot vanishes behind the next hill
    const Colour stone{58, 46, 72, 255};
    const float foot = h * 0.2f;
    s.paint.fill(box({s.w * 0.18f, base - h * 0.05f, s.w * 0.26f, foot}), darker(stone, 0.2f),
                 {s.w * 0.17f, base - h * 0.06f, s.w * 0.28f, foot});
    for (int tower = 0; tower < 4; ++tower) {
      const float x = s.w * (0.18f + 0.07f * float(tower)),
                  high2 = h * (tower == 1 ? 0.19f : 0.11f + 0.02f * float(tower)), wide = s.w * 0.05f;
      s.paint.fill(box({x, base - high2, wide, high2 + foot}), stone, {x - 1, base - high2, wide + 2, high2 + foot});
      s.paint.fill(polygon({{x - wide * 0.2f, base - high2},
                            {x + wide / 2, base - high2 - wide * 1.5f},
                            {x + wide * 1.2f, base - high2}}),
                   Colour{150, 60, 54, 255}, {x - wide, base - high2 - wide * 2, wide * 3, wide * 2.2f});
      s.paint.fill(box({x + wide * 0.4f, base - high2 * 0.7f, wide * 0.2f, wide * 0.4f}), Colour{255, 214, 120, 255},
                   {x, base - high2, wide, high2});
    }
  }
}

const RegisterMotifs GROUNDS({
    {"zhanwei", pedestal},
    {"ketuodong", pedestal},
    {"zhenfa", formation},
    {"scenery", scenery},
});

}  // namespace
}  // namespace art
