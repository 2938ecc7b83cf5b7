// The flags that alliances fight for.

#include "art/figures/Creature.h"

namespace art {
namespace {

// Draws the flags of alliances, as creatures for a scene and as flat pictures, with the lines and
// backdrop of a tournament's tree. The painter flag is the shared core: guardedFlag paints over
// it, and oneFlag and flags call it through a Brush of their own. The two tables enter the
// painters under numbers and names as they are initialised, for the painters themselves are local
// to this file.
constexpr Colour CLOTH{60, 110, 200, 255}, GUARDED{190, 56, 50, 255};

// A flag in a heap of stones; shields lean on it while somebody guards it.
void flag(const Brush& b, const Coat& c) {
  b.limb({{-0.3f, 0}, {-0.3f, -2.3f}}, 0.12f, 0.09f, WOOD);
  b.plate({{-0.26f, -2.25f}, {0.84f, -2.05f}, {0.5f, -1.7f}, {0.8f, -1.32f}, {-0.26f, -1.3f}}, c.main);
  b.ball({-0.3f, -2.38f}, 0.11f, GOLD);
  // Painted last, so that the stones hide the foot of the pole. Each Point serves as a place and a
  // size here.
  for (const auto& [x, size] : {Point{-0.62f, 0.24f}, {-0.1f, 0.28f}, {0.3f, 0.2f}})
    b.oval({x, -0.14f}, size, size * 0.7f, {130, 126, 134, 255});
}
void guardedFlag(const Brush& b, const Coat& c) {
  flag(b, c);
  for (const float x : {-0.66f, 0.3f}) {
    b.ball({x, -0.42f}, 0.36f, GOLD);
    b.ball({x, -0.42f}, 0.25f, c.main);
  }
}
const RegisterCreatures FLAGS({{941, flag, {CLOTH}, 0.8f, {0.1f, -1.5f}},
                               {942, guardedFlag, {GUARDED}, 0.8f, {0.1f, -1.5f}}});

void oneFlag(const Sketch& s) {
  // Only the last character counts: allianceflag2 and a name ending in 12 both give the guarded
  // flag, any other ending the plain one.
  const bool guarded = s.name.ends_with('2');
  (guarded ? guardedFlag : flag)(Brush(s.paint, s.at(0, 0.94f), s.unit * 0.72f), {guarded ? GUARDED : CLOTH});
}

// Three legions under one sky.
void flags(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {GOLD, DEEP_GOLD});
  s.paint.fill(circle(s.centre, s.unit * 0.88f), {Colour{120, 170, 210, 255}, Colour{50, 80, 120, 255}});
  // The middle flag is larger, stands lower and comes last, so it lies in front of the other two.
  for (const auto& [x, cloth] :
       {std::pair{-0.44f, Colour{52, 128, 74, 255}}, {0.44f, Colour{210, 150, 40, 255}}, {0.f, GUARDED}})
    flag(Brush(s.paint, s.at(x, x == 0 ? 0.72f : 0.5f), s.unit * (x == 0 ? 0.5f : 0.4f)), {cloth});
}

void freePlace(const Sketch& s) {
  s.paint.fill(circle(s.centre, s.unit * 0.9f), {Colour{70, 80, 110, 255}, Colour{34, 40, 60, 255}});
  for (const bool across : {false, true})
    s.paint.fill(
        stroke(across ? s.at(-0.5f, 0) : s.at(0, -0.5f), across ? s.at(0.5f, 0) : s.at(0, 0.5f), s.unit * 0.2f),
        Colour{120, 220, 120, 255});
}

// The lines of a tournament's tree, from two boxes to the one between them.
constexpr Colour BRANCH{190, 160, 90, 255};
void join(const Sketch& s) {
  constexpr float LINE = 4;
  const float middle = s.w / 2;
  s.paint.fill(box({0, 0, middle, LINE}), BRANCH);
  s.paint.fill(box({0, s.h - LINE, middle, LINE}), BRANCH);
  // The upright ends at the middle, where the way out begins: in a width of 40 it spans 16 to 20.
  s.paint.fill(box({middle - LINE, 0, LINE, s.h}), BRANCH);
  s.paint.fill(box({middle, (s.h - LINE) / 2, s.w - middle, LINE}), BRANCH);
}
void branch(const Sketch& s) { s.paint.fill(box({0, 0, s.w, s.h}), BRANCH); }

// Lies behind such a tree, which is wider than the screen.
void ground(const Sketch& s) {
  s.paint.fill(box({0, 0, s.w, s.h}), {Colour{44, 52, 92, 255}, Colour{28, 32, 58, 255}}, {0, 0, s.w, s.h});
  // The stripes lean right by the full height, so the first has to start that far left to reach
  // the upper left corner.
  for (float x = -s.h; x < s.w; x += 90)
    s.paint.fill(polygon({{x, s.h}, {x + 40, s.h}, {x + 40 + s.h, 0}, {x + s.h, 0}}), Colour{255, 255, 255, 7});
}

const RegisterMotifs MOTIFS({{"alliancejoin", join},
                             {"alliancebranch", branch},
                             {"allianceground", ground},
                             {"allflags", flags},
                             {"allianceflag", oneFlag},
                             {"alliancefree", freePlace}});

}  // namespace
}  // namespace art
