// What marks the end of a battle: who has won, who has lost, and who has grown.

#include "art/Palette.h"

namespace art {
namespace {

void arrow(const Sketch& s, float up, const Fill& fill, Colour edge) {
  // up flips the tip and the shaft, while the corners at height 0 stay: 1 points up, -1 down.
  const auto arrow = s.shape(
      {{0, -0.9f * up}, {0.8f, 0}, {0.34f, 0}, {0.34f, 0.85f * up}, {-0.34f, 0.85f * up}, {-0.34f, 0}, {-0.8f, 0}});
  s.paint.fill(arrow, fill);
  s.paint.fill(outline(arrow, s.unit * 0.1f), edge);
}
void upwards(const Sketch& s) {
  arrow(s, 1, {Colour{190, 255, 120, 255}, Colour{50, 160, 40, 255}}, {20, 80, 20, 255});
}
void downwards(const Sketch& s) {
  arrow(s, -1, {Colour{200, 50, 40, 255}, Colour{255, 140, 110, 255}}, {90, 20, 20, 255});
}
// From what is to what comes of it.
void onwards(const Sketch& s) {
  arrow(s, -1, {Colour{50, 160, 40, 255}, Colour{190, 255, 120, 255}}, {20, 80, 20, 255});
}

// Headings of what one beats and what beats it: the sign stands before the words.
template <void (*sign)(const Sketch&)>
void heading(const Sketch& s) {
  s.show("tiao");
  Sketch before = s;
  // Place and size both come from the height, so the sign looks the same in a heading of any
  // width.
  before.centre = {s.h * 0.55f, s.h / 2};
  before.unit = s.h * 0.28f;
  sign(before);
}

// Glass that something has hit, beside its middle.
void cracks(const Sketch& s) {
  constexpr int RAYS = 13;
  const Colour edge{214, 226, 240, 150}, thin{214, 226, 240, 80};
  // Gives the same point each time for the same ray and ring, so strokes that share a knot meet.
  // ray % RAYS makes ray 13 the same as ray 0, which closes the rings.
  const auto knot = [&](int ray, int ring) {
    const float turn = 2 * PI * (float(ray % RAYS) + 0.5f * s.random(unsigned(ray % RAYS) % 5 * 5)) / RAYS;
    // Before chance moves them a little, the rings lie at 0.12, 0.34, 0.68 and 1.02.
    const float far =
        (ring == 0 ? 0.12f : 0.34f * float(ring)) * (0.8f + 0.4f * s.random(unsigned(ray % RAYS + ring) % 7 * 3));
    return s.at(0.15f + std::sin(turn) * far * 1.3f, -0.1f - std::cos(turn) * far);
  };
  for (int ray = 0; ray < RAYS; ++ray)
    for (int ring = 0; ring < 3; ++ring) {
      s.paint.fill(stroke(knot(ray, ring), knot(ray, ring + 1), 3 - float(ring)), edge);
      // Ring 0 has no cross lines, and further out each third one is left out: ray 2 at ring 1
      // adds up to 3 and is skipped.
      if (ring && (ray + ring) % 3) s.paint.fill(stroke(knot(ray, ring), knot(ray + 1, ring), 1.2f), thin);
    }
}

// Two branches that almost meet at the top, around a star.
void wreath(const Sketch& s) {
  constexpr int LEAVES = 7;
  const Fill gold{Colour{255, 232, 140, 255}, DEEP_GOLD};
  for (const float side : {-1.f, 1.f})
    for (int i = 0; i < LEAVES; ++i) {
      // turn is 0 at the bottom and grows up the branch. The last leaves are at 0.25 + 6 * 0.38 =
      // 2.53, short of the 3.14 at the top, which leaves the gap.
      const float turn = 0.25f + 0.38f * float(i), x = std::sin(turn), y = std::cos(turn);
      // out runs away from the middle and along follows the branch upwards; side mirrors both.
      const auto on = [&](float out, float along) { return s.at(side * (x * out + y * along), y * out - x * along); };
      for (const float out : {0.88f, 0.58f})
        s.paint.fill(
            polygon({on(0.73f, -0.1f), on((0.73f + out) / 2 + 0.02f, 0.02f), on(out, 0.26f), on(0.73f, 0.14f)}), gold);
    }
  Sketch middle = s;
  middle.unit *= 0.45f;
  middle.show("star");
}

// Where a prize might lie.
void emptySlot(const Sketch& s) {
  const Shape slot = box(s.inset(1), s.unit * 0.2f);
  s.paint.fill(slot, Colour{18, 22, 40, 90});
  s.paint.fill(outline(slot, s.unit * 0.06f), Colour{150, 158, 190, 110});
}

// A star lands, larger than it stays; its pictures are counted from 1.
void landingStar(const Sketch& asked) {
  constexpr float SIZES[] = {0.2f, 0.45f, 0.75f, 1.05f, 1.2f, 1.1f, 1.03f, 1};
  Sketch s = asked;
  // The last character of the name counts the pictures: '1' gives 0.2, '5' the largest with 1.2,
  // '8' the lasting size. The remainder keeps the index within the table, so '9' starts again. The
  // name must not be empty.
  s.unit *= SIZES[size_t(s.name.back() - '1') % std::size(SIZES)];
  s.show("xing_");
}

void brokenShield(const Sketch& s) {
  const auto shield = s.shape({{-0.7f, -0.75f}, {0.7f, -0.75f}, {0.66f, 0.15f}, {0, 0.9f}, {-0.66f, 0.15f}});
  // The rift reaches from -1 to 1, past the shield's -0.75 and 0.9, so it splits it from edge to
  // edge.
  const auto rift = s.shape({{-0.12f, -1},
                             {0.16f, -1},
                             {0.02f, -0.4f},
                             {0.26f, -0.2f},
                             {0.02f, 0.3f},
                             {0.1f, 1},
                             {-0.1f, 1},
                             {-0.14f, 0.25f},
                             {0.06f, -0.12f},
                             {-0.18f, -0.36f}});
  s.paint.fill(without(shield, rift), {Colour{140, 146, 162, 255}, Colour{70, 74, 92, 255}});
  // The edge is cut by the same rift, or its line would bridge the gap.
  s.paint.fill(without(outline(shield, s.unit * 0.12f), rift),
               {Colour{206, 210, 220, 255}, Colour{110, 114, 130, 255}});
}

const RegisterMotifs RESULTS({{"upwards", upwards},
                              {"downwards", downwards},
                              {"onwards", onwards},
                              {"beating", heading<upwards>},
                              {"beaten", heading<downwards>},
                              {"cracks", cracks},
                              {"wreath", wreath},
                              {"landingstar", landingStar},
                              {"emptyslot", emptySlot},
                              {"brokenshield", brokenShield}});

}  // namespace
}  // namespace art
