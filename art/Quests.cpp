/*
 * Paints the signs of quests: a question mark or an exclamation mark, and a dotted arrow. The
 * words of the sketch choose the form and the colour of the mark. Its body comes from one of two
 * helpers, which take a growth so that the same form can be painted twice, first larger in INK and
 * then in its own size on top, which leaves a dark edge.
 */
#include "art/Palette.h"

namespace art {
namespace {

constexpr Colour ASLEEP{150, 154, 166, 255};

void hook(const Sketch& s, float grown, Fill fill) {
  const float width = s.unit * (0.3f + grown);
  const Point turns[] = {{-0.38f, -0.46f}, {-0.3f, -0.72f}, {0, -0.84f}, {0.3f, -0.7f},
                         {0.36f, -0.42f},  {0.2f, -0.16f},  {0, 0.04f},  {0, 0.26f}};
  for (size_t i = 1; i < std::size(turns); ++i)
    s.paint.fill(stroke(s.at(turns[i - 1].x, turns[i - 1].y), s.at(turns[i].x, turns[i].y), width), fill);
}

void beam(const Sketch& s, float grown, Fill fill) {
  const float g = grown / 2;
  s.paint.fill(
      s.shape({{-0.24f - g, -0.9f - g}, {0.24f + g, -0.9f - g}, {0.14f + g, 0.3f + g}, {-0.14f - g, 0.3f + g}}), fill);
}

// Over somebody's head: he has a quest, or waits for its end. Grey ones have to wait themselves.
void mark(const Sketch& s) {
  // Four cases come out of this: done is a bright question mark, underway a grey one, offered a
  // bright exclamation mark, and anything else a grey one.
  const bool asks = s.says("done") || s.says("underway"), awake = s.says("done") || s.says("offered");
  const Fill fill =
      awake ? Fill(Colour{255, 236, 120, 255}, Colour{244, 156, 32, 255}) : Fill(ASLEEP, darker(ASLEEP, 0.3f));
  const auto paint = [&](float grown, Fill with) {
    asks ? hook(s, grown, with) : beam(s, grown, with);
    s.paint.fill(circle(s.at(0, 0.7f), s.unit * (0.19f + grown / 2)), with);
  };
  paint(0.2f, INK);
  paint(0, fill);
}

// A dotted line that leads on.
void way(const Sketch& s) {
  // Places along the way are multiplied by this, so that dots and tip spread over the width
  // however long the picture is.
  const float far = s.w / s.h;
  for (int i = 0; i < 4; ++i)
    s.paint.fill(circle(s.at(far * (-0.8f + 0.36f * float(i)), 0), s.unit * 0.3f), {CREAM, GOLD});
  s.paint.fill(s.shape({{far * 0.6f, -0.8f}, {far * 0.95f, 0}, {far * 0.6f, 0.8f}}), {CREAM, GOLD});
}

const RegisterMotifs QUESTS({{"renwu", mark}, {"xunlu", way}});

}  // namespace
}  // namespace art
