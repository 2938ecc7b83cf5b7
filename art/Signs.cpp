/*
 * Paints small signs such as a coin, a star, a lock and an "i", each by a function that lays fills
 * over one another from back to front. The tables at the end tie names to these functions, and
 * several names may lead to one. Places are mostly given in units from the middle of the sketch,
 * so a sign shrinks or moves when it gets a changed copy: crest does this for its gems, and hub
 * for the whole crest. star and lock also ask the sketch's words which of two states to show.
 */
#include "art/Palette.h"

namespace art {
namespace {

void redDot(const Sketch& s) {
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.9f), {Colour{255, 110, 90, 255}, RED});
  s.paint.fill(outline(circle(s.at(0, 0), s.unit * 0.9f), s.unit * 0.2f), CREAM);
}

void coin(const Sketch& s) {
  // The darker disc, set a little right and down, stays visible past the face as the coin's
  // thickness.
  s.paint.fill(circle(s.at(0.05f, 0.08f), s.unit * 0.86f), DEEP_GOLD);
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.86f), {Colour{255, 224, 120, 255}, Colour{222, 150, 40, 255}});
  s.paint.fill(outline(circle(s.at(0, 0), s.unit * 0.66f), s.unit * 0.1f),
               {Colour{190, 120, 30, 255}, Colour{255, 232, 150, 255}});
  s.paint.fill(s.shape({{0, -0.4f}, {0.3f, 0}, {0, 0.4f}, {-0.3f, 0}}), Colour{176, 106, 24, 255});
}

void diamond(const Sketch& s) { gem(s, {64, 176, 240, 255}); }

void star(const Sketch& s) {
  std::vector<Point> corners;
  for (int i = 0; i < 10; ++i) {
    // Corners alternate between 0.92 and 0.42, 36 degrees apart, starting at the top: corner 0 is
    // (0, -0.92), corner 1 about (0.25, -0.34).
    const float turn = float(i) * PI / 5, far = i % 2 ? 0.42f : 0.92f;
    corners.push_back(s.at(std::sin(turn) * far, -std::cos(turn) * far));
  }
  const bool empty = s.says("hui") || s.says("empty");
  const auto shape = polygon(corners);
  s.paint.fill(shape, empty ? Fill(Colour{90, 92, 104, 255}, Colour{58, 60, 70, 255})
                            : Fill(Colour{255, 236, 120, 255}, Colour{244, 148, 32, 255}));
  // This width is in pixels, not units, so the line stays equally thin at any size.
  s.paint.fill(outline(shape, 1.5f), empty ? Colour{40, 42, 50, 255} : Colour{150, 80, 10, 255});
}

void heart(const Sketch& s) {
  const auto left = circle(s.at(-0.4f, -0.25f), s.unit * 0.46f), right = circle(s.at(0.4f, -0.25f), s.unit * 0.46f);
  // The outer corners lie on the lobes: from (-0.4, -0.25) to (-0.77, 0.02) is about 0.458, just
  // within the radius of 0.46. That lets the straight sides leave the curves without a step, so
  // the radius and these corners must change together.
  const auto tip = s.shape({{-0.77f, 0.02f}, {-0.4f, -0.25f}, {0.4f, -0.25f}, {0.77f, 0.02f}, {0, 0.85f}});
  // The smallest distance joins the three shapes into one, so a single fill shades the heart as a
  // whole and no seams show.
  s.paint.fill([&](Point p) { return std::min({left(p), right(p), tip(p)}); },
               {Colour{255, 120, 130, 255}, Colour{180, 30, 50, 255}});
}

void lock(const Sketch& s) {
  // Closed, the ring reaches down to about 0.21, and the body, drawn later from -0.2 on, hides its
  // lower part. Open, it is moved right and up, so one side hangs free of the body.
  const Point shackle = s.says("open") ? s.at(0.5f, -0.4f) : s.at(0, -0.25f);
  s.paint.fill(outline(circle(shackle, s.unit * 0.46f), s.unit * 0.16f), {CREAM, DEEP_GOLD});
  s.paint.fill(box({s.at(-0.6f, -0.2f).x, s.at(0, -0.2f).y, s.unit * 1.2f, s.unit}, s.unit * 0.15f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.at(0, 0.2f), s.unit * 0.14f), INK);
  s.paint.fill(stroke(s.at(0, 0.2f), s.at(0, 0.5f), s.unit * 0.12f), INK);
}

void spinner(const Sketch& s) {
  for (int i = 0; i < 10; ++i) {
    const float turn = float(i) * PI / 5;
    // Alpha climbs from 40 to 229 along the ring while the dots grow from 0.06 to 0.15. An index
    // of 11 would give 271, which wraps to 15 in eight bits, so more dots need a smaller step.
    const Colour colour{GOLD.r, GOLD.g, GOLD.b, uint8_t(40 + i * 21)};
    s.paint.fill(circle(s.at(std::sin(turn) * 0.78f, -std::cos(turn) * 0.78f), s.unit * (0.06f + float(i) * 0.01f)),
                 colour);
  }
}

// Six gems in a ring.
void crest(const Sketch& s) {
  disc(s, {52, 62, 104, 255});
  for (int i = 0; i < 6; ++i) {
    const float turn = float(i) * PI / 3;
    // Each gem gets a copy with its own middle and unit, while places are still reckoned from the
    // untouched s. The ring reaches out to 0.5 + 0.22 = 0.72 units.
    Sketch each = s;
    each.centre = s.at(std::sin(turn) * 0.5f, -std::cos(turn) * 0.5f);
    each.unit = s.unit * 0.22f;
    gem(each, hue(float(i) / 6, 0.65f, 1));
  }
}

// An "i": there is more to read.
void info(const Sketch& s) {
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.92f), {CREAM, GOLD});
  s.paint.fill(circle(s.at(0, 0), s.unit * 0.76f), {lighter(NAVY, 0.3f), NAVY});
  s.paint.fill(circle(s.at(0, -0.4f), s.unit * 0.14f), CREAM);
  s.paint.fill(stroke(s.at(0, -0.06f), s.at(0, 0.44f), s.unit * 0.24f), CREAM);
}

// The sign of a replay that is being fetched: it turns around a number, which needs a dark ground.
void reel(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.62f), Colour{16, 18, 34, 230});
  for (int i = 0; i < 8; ++i) {
    const float turn = float(i) * PI / 4;
    // The plus before the cosine starts this ring at the bottom and runs it anticlockwise on the
    // screen, against spinner's direction. Dots reach out to 0.58 and so stay on the dark disc of
    // 0.62; alpha goes from 90 to 230.
    s.paint.fill(circle(s.at(std::sin(turn) * 0.52f, std::cos(turn) * 0.52f), s.unit * 0.06f),
                 Colour{255, 226, 140, uint8_t(90 + 20 * i)});
  }
}

// The middle of the turning wait mark.
void hub(const Sketch& s) {
  Sketch small = s;
  // The middle stays where it was; crest reckons its ring from the unit, so the gems now reach
  // 0.43 of the full unit.
  small.unit *= 0.6f;
  crest(small);
}

const RegisterMotifs SIGNS({
    {"hongdian", redDot}, {"chakan", info},      {"zhuandong", spinner}, {"<di>", hub},        {"dengdailuxiang", reel},
    {"logo", crest},      {"zhuanshi", diamond}, {"zuanshi", diamond},   {"diamond", diamond}, {"jinbi", coin},
    {"coin", coin},       {"gold", coin},        {"xingxing", star},     {"xing_", star},      {"star", star},
    {"xinxin", heart},    {"heart", heart},      {"suo", lock},          {"lock", lock},
});
// Offers two of the same painters in the group "skill" too, the one in which the skill tile of
// art/Skills.cpp looks for its sign.
const RegisterMotifs SIGNS_OF_SKILLS({{"star", star}, {"heart", heart}}, "skill");

}  // namespace
}  // namespace art
