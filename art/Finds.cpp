// What the ground and the sky yield: crystals, ore, fallen stars and what is left of them.

#include "art/Palette.h"

namespace art {
namespace {

// What has broken off a gem.
void shard(const Sketch& s) {
  const Colour colour = ownColour(s);
  // The body of the splinter, shaded from light to dark; the facet below is laid over it.
  s.paint.fill(s.shape({{0.3f, -0.92f}, {0.6f, -0.1f}, {0.1f, 0.9f}, {-0.5f, 0.34f}, {-0.2f, -0.3f}}),
               {lighter(colour, 0.3f), darker(colour, 0.4f)});
  // The lit facet shares three corners with the body and adds one inside it, at (0, 0.1). Whoever
  // moves one of the shared corners must move it in both lists, or the facet sticks out.
  s.paint.fill(s.shape({{0.3f, -0.92f}, {0.1f, 0.9f}, {0, 0.1f}, {-0.2f, -0.3f}}), lighter(colour, 0.5f));
}

void crystals(const Sketch& s) {
  const Colour colour = ownColour(s);
  // Each entry gives the middle of the foot, the height of the tip and how far the upper end is
  // shifted sideways. The feet overlap: the left one ends at -0.16, while the middle one begins at
  // -0.24. The upright crystal comes last, so that it stands in front of both.
  for (const auto& [x, top, lean] : {std::tuple{-0.4f, -0.3f, -0.3f}, {0.44f, -0.16f, 0.34f}, {0.f, -0.9f, 0.f}}) {
    s.paint.fill(s.shape({{x - 0.24f, 0.8f},
                          {x - 0.24f + lean, top + 0.3f},
                          {x + lean, top},
                          {x + 0.24f + lean, top + 0.3f},
                          {x + 0.24f, 0.8f}}),
                 {lighter(colour, 0.5f), darker(colour, 0.3f)});
    // The right half once more, from the axis to the edge, in a darker tone: this makes the ridge.
    s.paint.fill(s.shape({{x, 0.8f}, {x + lean, top}, {x + 0.24f + lean, top + 0.3f}, {x + 0.24f, 0.8f}}),
                 darker(colour, 0.15f));
  }
}

// The outline that ore, ember and starStone share. It is returned and not painted, so that a
// caller can fill it as well as trace its edge; a change here alters all three.
Shape rock(const Sketch& s) {
  return s.shape(
      {{-0.5f, -0.6f}, {0.2f, -0.78f}, {0.8f, -0.3f}, {0.84f, 0.4f}, {0.3f, 0.76f}, {-0.56f, 0.7f}, {-0.9f, 0.1f}});
}

void ore(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(rock(s), {Colour{150, 142, 136, 255}, Colour{74, 70, 76, 255}});
  for (const auto& [x, y, size] : {std::tuple{-0.34f, -0.1f, 0.28f}, {0.36f, -0.24f, 0.22f}, {0.14f, 0.36f, 0.26f}})
    s.paint.fill(s.shape({{x, y - size}, {x + size, y}, {x, y + size}, {x - size, y}}),
                 {lighter(colour, 0.6f), colour});
}

// It glows in its own colour; without one it is a fire that is still burning.
void ember(const Sketch& s) {
  // This asks whether there is a number, not how large it is.
  const Colour glow = number(s) ? ownColour(s) : Colour{255, 120, 30, 255}, heart = lighter(glow, 0.5f);
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.96f), Colour{glow.r, glow.g, glow.b, 90});
  s.paint.fill(rock(s), {Colour{96, 52, 48, 255}, Colour{40, 22, 28, 255}});
  // Four points give three strokes, hence the start at 1. The side branch below begins at the
  // second point, so the two must move together.
  const Point vein[] = {{-0.6f, 0.1f}, {-0.1f, -0.16f}, {0.1f, 0.24f}, {0.6f, 0.1f}};
  for (size_t i = 1; i < std::size(vein); ++i)
    s.paint.fill(stroke(s.at(vein[i - 1].x, vein[i - 1].y), s.at(vein[i].x, vein[i].y), s.unit * 0.15f), {heart, glow});
  s.paint.fill(stroke(s.at(-0.1f, -0.16f), s.at(0.1f, -0.56f), s.unit * 0.12f), heart);
}

// A star held by a stone, a piece of one, and one that is no more than a flash.
void starStone(const Sketch& s) {
  s.paint.fill(rock(s), {Colour{96, 110, 200, 255}, Colour{40, 36, 104, 255}});
  s.paint.fill(outline(rock(s), s.unit * 0.07f), Colour{170, 190, 255, 255});
  // The sketch is const, so a copy is shrunk; its centre stays that of the stone.
  Sketch small = s;
  small.unit *= 0.58f;
  small.show("star");
}

void splinter(const Sketch& s) {
  // The jagged right edge of this clip breaks the star. It has to be lifted at the end, or it
  // would still cut what is painted later with the same paint.
  s.paint.clip(s.shape({{-1, -1}, {0.6f, -1}, {0.3f, -0.4f}, {0.66f, 0}, {0.3f, 0.4f}, {0.6f, 1}, {-1, 1}}));
  Sketch half = s;
  half.centre = s.at(0.36f, 0);
  half.unit *= 1.3f;
  half.show("star");
  s.paint.clip({});
}

void spark(const Sketch& s) {
  const Colour colour = ownColour(s);
  const auto beams = [&](float size) {
    return [=, middle = s.at(0, 0)](Point p) {
      // The angle is counted from straight up. The cosine is 1 along the four axes and 0 on the
      // diagonals, and the fifth power narrows the beams: at 22.5 degrees 0.707 becomes 0.18, so
      // the radius is about 0.37 of the full one. The result is negative inside the star. Size is
      // captured by copy because the returned shape outlives the call that made it.
      const float turn = std::atan2(p.x - middle.x, middle.y - p.y), beam = std::pow(std::abs(std::cos(2 * turn)), 5.f);
      return std::hypot(p.x - middle.x, p.y - middle.y) - s.unit * size * (0.24f + 0.76f * beam);
    };
  };
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.6f), Colour{colour.r, colour.g, colour.b, 80});
  s.paint.fill(beams(0.96f), {lighter(colour, 0.5f), colour});
  s.paint.fill(beams(0.5f), Colour{255, 255, 255, 255});
}

// The painters are local to this file, so this table is the way to them. Note that ore goes by the
// name of nuggets.
const RegisterMotifs FINDS{{"shard", shard},         {"crystals", crystals}, {"nuggets", ore}, {"ember", ember},
                           {"starstone", starStone}, {"splinter", splinter}, {"spark", spark}};

}  // namespace
}  // namespace art
