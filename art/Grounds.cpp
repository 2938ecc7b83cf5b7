#include <sstream>

#include "art/Palette.h"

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

const RegisterMotifs GROUNDS({
    {"zhanwei", pedestal},
    {"ketuodong", pedestal},
    {"zhenfa", formation},
});

}  // namespace
}  // namespace art
