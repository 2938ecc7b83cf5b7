// The elite fight of the legions: how its battles ended, and what helps in them.

#include "art/Palette.h"

namespace art {
namespace {

// Draws five small motifs and registers each under a name at the end. Most start with plate, a
// two-tone disc, and paint a sign over it, so the disc has to come first. The crossed-out motif
// has no disc, and the bonus one borrows its sign from another registered motif.
constexpr Colour GREEN{70, 168, 84, 255}, LOST{200, 62, 56, 255};

void plate(const Sketch& s, Colour colour) {
  s.paint.fill(circle(s.centre, s.unit * 0.98f), {lighter(colour, 0.5f), darker(colour, 0.3f)});
  s.paint.fill(circle(s.centre, s.unit * 0.82f), {colour, darker(colour, 0.4f)});
}

void cross(const Sketch& s, Colour colour) {
  // Flipping the sign of each height turns the falling bar into the rising one.
  for (const float way : {-1.f, 1.f})
    s.paint.fill(s.shape({{-0.55f, -0.38f * way}, {-0.38f, -0.55f * way}, {0.55f, 0.38f * way}, {0.38f, 0.55f * way}}),
                 colour);
}

void won(const Sketch& s) {
  plate(s, GREEN);
  s.paint.fill(
      s.shape({{-0.52f, 0.02f}, {-0.36f, -0.14f}, {-0.12f, 0.12f}, {0.38f, -0.42f}, {0.54f, -0.26f}, {-0.12f, 0.46f}}),
      CREAM);
}
void lost(const Sketch& s) {
  plate(s, LOST);
  cross(s, CREAM);
}
void open(const Sketch& s) { plate(s, Colour{70, 76, 104, 255}); }
void out(const Sketch& s) { cross(s, Colour{220, 50, 46, 230}); }

void bonus(const Sketch& s) {
  plate(s, Colour{74, 88, 160, 255});
  Sketch small = s;
  small.unit *= 0.62f;
  // The first matching word wins; with none, the disc stays bare.
  if (s.says("eye")) return small.show("eye", "skill");
  for (const char* what : {"sword", "shield", "heart"})
    if (s.says(what)) return small.show(what);
}

const RegisterMotifs ELITE(
    {{"elitewon", won}, {"elitelost", lost}, {"eliteopen", open}, {"eliteout", out}, {"elitebonus", bonus}});

}  // namespace
}  // namespace art
