/*
 * Paints the things one can own, from swords to ingots, by laying filled shapes over one another
 * from back to front. The part that varies takes its colour from ownColour, while steel, wood and
 * gold trim are fixed. The table at the end ties names to painters, and several names may share
 * one. The painter called any hands over to one of nine others, chosen by the seed. No painter
 * keeps anything between calls, so what is drawn depends on the sketch alone.
 */
#include "art/Palette.h"
#include "engine/core/Log.h"

namespace art {
namespace {

void sword(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(stroke(s.at(-0.25f, 0.25f), s.at(0.7f, -0.7f), s.unit * 0.24f),
               {Colour{244, 248, 255, 255}, Colour{130, 150, 180, 255}});
  // The guard crosses the diagonal of the blade at (-0.3, 0.3), just where the grip begins; move
  // one and the others must follow.
  s.paint.fill(stroke(s.at(-0.55f, 0.05f), s.at(-0.05f, 0.55f), s.unit * 0.18f), colour);
  s.paint.fill(stroke(s.at(-0.3f, 0.3f), s.at(-0.7f, 0.7f), s.unit * 0.18f), WOOD);
}

void sabre(const Sketch& s) {
  // A crescent is left when the second circle is taken from the first. Their centres are about
  // 0.21 apart, so it is 1.2 + 0.21 - 1.14 = 0.27 wide at the lower right and vanishes on the
  // opposite side.
  const Shape bow = without(circle(s.at(-0.5f, -0.75f), s.unit * 1.2f), circle(s.at(-0.62f, -0.92f), s.unit * 1.14f));
  // The polygon keeps just that stretch of the crescent which serves as a blade.
  s.paint.fill(both(bow, s.shape({{-0.45f, 0.5f}, {-0.2f, 0.1f}, {0.5f, -1}, {1, -1}, {1, 0.6f}})),
               {Colour{244, 248, 255, 255}, Colour{130, 150, 180, 255}});
  s.paint.fill(stroke(s.at(-0.5f, 0.1f), s.at(-0.1f, 0.66f), s.unit * 0.18f), ownColour(s));
  s.paint.fill(stroke(s.at(-0.32f, 0.42f), s.at(-0.74f, 0.62f), s.unit * 0.18f), WOOD);
}

void potion(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(circle(s.at(0, 0.22f), s.unit * 0.62f), Colour{220, 236, 250, 150});
  // Cutting the circle with a box that starts at 0.05 gives the liquid a level surface. The box is
  // far larger than needed, as its top edge is what counts. The smaller radius leaves 0.08 of
  // glass around it.
  s.paint.fill(both(circle(s.at(0, 0.22f), s.unit * 0.54f), box({0, s.at(0, 0.05f).y, s.w, s.h})),
               {lighter(colour, 0.3f), darker(colour, 0.25f)});
  // A box is given in pixels, so each side is converted by itself through at(), and lengths by the
  // unit. The other boxes here are built likewise.
  s.paint.fill(box({s.at(-0.18f, 0).x, s.at(0, -0.75f).y, s.unit * 0.36f, s.unit * 0.5f}, 2),
               Colour{220, 236, 250, 190});
  s.paint.fill(box({s.at(-0.24f, 0).x, s.at(0, -0.88f).y, s.unit * 0.48f, s.unit * 0.2f}, 3), WOOD);
  s.paint.fill(circle(s.at(-0.2f, 0.05f), s.unit * 0.1f), Colour{255, 255, 255, 200});
}

void scroll(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(box({s.at(-0.5f, 0).x, s.at(0, -0.65f).y, s.unit, s.unit * 1.3f}), {CREAM, Colour{222, 190, 138, 255}});
  // The rollers come after the sheet, so that they hide its upper and lower ends at 0.65.
  for (float y : {-0.7f, 0.7f})
    s.paint.fill(stroke(s.at(-0.6f, y), s.at(0.6f, y), s.unit * 0.24f), {Colour{232, 200, 150, 255}, WOOD});
  for (float y : {-0.3f, -0.05f, 0.2f}) s.paint.fill(stroke(s.at(-0.3f, y), s.at(0.3f, y), s.unit * 0.06f), WOOD);
  s.paint.fill(circle(s.at(0.24f, 0.42f), s.unit * 0.17f), colour);
}

void shield(const Sketch& s) {
  const Colour colour = ownColour(s);
  // Kept in a variable because the field and the golden rim must follow the same outline.
  const auto shape = s.shape({{-0.7f, -0.7f}, {0, -0.88f}, {0.7f, -0.7f}, {0.62f, 0.2f}, {0, 0.9f}, {-0.62f, 0.2f}});
  s.paint.fill(shape, {lighter(colour, 0.25f), darker(colour, 0.4f)});
  s.paint.fill(outline(shape, s.unit * 0.14f), {GOLD, DEEP_GOLD});
  s.paint.fill(s.shape({{0, -0.4f}, {0.26f, 0}, {0, 0.42f}, {-0.26f, 0}}), GOLD);
}

void ring(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(outline(circle(s.at(0, 0.2f), s.unit * 0.62f), s.unit * 0.18f), {Colour{255, 232, 150, 255}, DEEP_GOLD});
  // The band reaches up to -0.42 and the stone down to -0.18, so the stone sits over the band and
  // hides its top.
  s.paint.fill(s.shape({{0, -0.92f}, {0.34f, -0.55f}, {0, -0.18f}, {-0.34f, -0.55f}}),
               {lighter(colour, 0.45f), colour});
}

void necklace(const Sketch& s) {
  constexpr int BEADS = 13;
  const Colour colour = ownColour(s);
  for (int i = 0; i < BEADS; ++i) {
    // With y pointing down, angles from 0 to pi pass through the bottom; half a radian more at
    // either end lifts the chain to the shoulders. Dividing by BEADS - 1 puts the last bead
    // exactly at the end, 3.64, and the seventh at 1.57, right above the pendant.
    const float way = -0.5f + 4.14f * float(i) / (BEADS - 1);  // from shoulder to shoulder
    s.paint.fill(circle(s.at(0.66f * std::cos(way), -0.3f + 0.66f * std::sin(way)), s.unit * 0.11f), {GOLD, DEEP_GOLD});
  }
  s.paint.fill(s.shape({{0, 0.3f}, {0.3f, 0.6f}, {0, 0.94f}, {-0.3f, 0.6f}}), {lighter(colour, 0.45f), colour});
}

void chest(const Sketch& s) {
  const Colour colour = ownColour(s);
  // All three limits must be passed: {210, 150, 40} counts as golden and gets red bands, while a
  // red of 190 does not.
  const bool isGolden = colour.r > 190 && colour.g > 140 && colour.b < 130;  // gold on gold cannot be seen
  const Colour band = isGolden ? Colour{150, 50, 30, 255} : GOLD,
               deepBand = isGolden ? Colour{90, 24, 20, 255} : DEEP_GOLD;
  if (s.says("ready"))  // light comes out of it
    for (int ray = 0; ray < 12; ++ray) {
      // Twelve rays, 30 degrees apart. They start in the middle and are painted before the chest,
      // which covers their inner ends.
      const float way = float(ray) * PI / 6;
      s.paint.fill(stroke(s.at(0, 0), s.at(std::cos(way), std::sin(way)), s.unit * 0.12f), Colour{255, 240, 150, 255});
    }
  s.paint.fill(box({s.at(-0.8f, 0).x, s.at(0, -0.6f).y, s.unit * 1.6f, s.unit * 1.3f}, s.unit * 0.25f),
               {lighter(colour, 0.1f), darker(colour, 0.45f)});
  s.paint.fill(box({s.at(-0.8f, 0).x, s.at(0, -0.08f).y, s.unit * 1.6f, s.unit * 0.14f}), {band, deepBand});
  for (float x : {-0.62f, 0.5f})
    s.paint.fill(box({s.at(x, 0).x, s.at(0, -0.58f).y, s.unit * 0.14f, s.unit * 1.26f}), {band, deepBand});
  // The lock comes last, over the band across the chest.
  s.paint.fill(circle(s.at(0, 0.02f), s.unit * 0.17f), band);
}

void helmet(const Sketch& s) {
  const Colour colour = ownColour(s);
  // The dome is a circle cut off at 0.45. The box starts at the top of the sketch, so the position
  // of the cut is also its height.
  s.paint.fill(both(circle(s.at(0, 0.05f), s.unit * 0.74f), box({0, 0, s.w, s.at(0, 0.45f).y})),
               {lighter(colour, 0.35f), darker(colour, 0.35f)});
  s.paint.fill(box({s.at(-0.46f, 0).x, s.at(0, 0.02f).y, s.unit * 0.92f, s.unit * 0.2f}, s.unit * 0.08f), INK);
  // This bar runs over the dark slit and parts it into two eyes, so it must follow it. The band
  // below then hides the cut edge of the dome.
  s.paint.fill(stroke(s.at(0, -0.66f), s.at(0, 0.6f), s.unit * 0.14f), {GOLD, DEEP_GOLD});
  s.paint.fill(stroke(s.at(-0.66f, 0.46f), s.at(0.66f, 0.46f), s.unit * 0.16f), {GOLD, DEEP_GOLD});
}

void boots(const Sketch& s) {
  const Colour colour = ownColour(s);
  // Here x is not the middle: the leg runs from x - 0.2 to x + 0.22 and the foot on to x + 0.46,
  // so both toes point right. The second boot is painted over the tip of the first.
  for (float x : {-0.42f, 0.22f}) {
    s.paint.fill(box({s.at(x - 0.2f, 0).x, s.at(0, -0.7f).y, s.unit * 0.42f, s.unit * 1.2f}, s.unit * 0.1f),
                 {lighter(colour, 0.25f), darker(colour, 0.3f)});
    s.paint.fill(box({s.at(x - 0.2f, 0).x, s.at(0, 0.26f).y, s.unit * 0.66f, s.unit * 0.4f}, s.unit * 0.18f),
                 {colour, darker(colour, 0.45f)});
    s.paint.fill(stroke(s.at(x - 0.14f, -0.62f), s.at(x + 0.16f, -0.62f), s.unit * 0.14f), {GOLD, DEEP_GOLD});
  }
}

void bag(const Sketch& s) {
  const Colour colour = ownColour(s);
  s.paint.fill(circle(s.at(0, 0.24f), s.unit * 0.64f), {lighter(colour, 0.2f), darker(colour, 0.4f)});
  s.paint.fill(s.shape({{-0.4f, -0.75f}, {0.4f, -0.75f}, {0.2f, -0.3f}, {-0.2f, -0.3f}}),
               {lighter(colour, 0.3f), colour});
  // The cord covers the place where neck and belly meet.
  s.paint.fill(stroke(s.at(-0.28f, -0.32f), s.at(0.28f, -0.32f), s.unit * 0.14f), GOLD);
}

void ingot(const Sketch& s) {
  const Colour colour = ownColour(s);
  const Colour metal = mix(colour, {200, 204, 214, 255}, 0.7f);
  // Front and top share the corners at (-0.6, -0.1) and (0.6, -0.1), which keeps the edge between
  // them closed.
  s.paint.fill(s.shape({{-0.9f, 0.5f}, {-0.6f, -0.1f}, {0.6f, -0.1f}, {0.9f, 0.5f}}), {metal, darker(metal, 0.4f)});
  s.paint.fill(s.shape({{-0.6f, -0.1f}, {-0.36f, -0.44f}, {0.36f, -0.44f}, {0.6f, -0.1f}}), lighter(metal, 0.4f));
}

void stone(const Sketch& s) { gem(s, ownColour(s)); }

// Some thing that one could own; which one, follows from the name. Whoever has named a motif did not want just any.
void any(const Sketch& s) {
  // A motif that does not begin with the thing's own name was asked for on purpose, so it is
  // reported; a picture is painted all the same.
  if (!s.words.starts_with(s.name)) log(LogLevel::Error, s.name + " wants an unknown motif: " + s.words);
  // The order counts: seed 20 gives 20 % 9 = 2, the scroll. Adding or moving an entry changes the
  // picture of things that are drawn this way.
  constexpr void (*ANY[])(const Sketch&) = {sword, potion, scroll, shield, ring, chest, bag, stone, helmet};
  ANY[s.seed % std::size(ANY)](s);
}

// Names that share a painter differ at most in colour and seed. Similar names need not mean the
// same: "bao" is a bag, "baoshi" a stone.
const RegisterMotifs THINGS(
    {
        {"", any},          {"jian", sword},        {"sabre", sabre},    {"sword", sword},
        {"wuqi", sword},    {"yao", potion},        {"yaoshui", potion}, {"potion", potion},
        {"shu", scroll},    {"scroll", scroll},     {"dun", shield},     {"shield", shield},
        {"ring", ring},     {"jie", ring},          {"xiang", chest},    {"chest", chest},
        {"baoshi", stone},  {"bao", bag},           {"bag", bag},        {"helm", helmet},
        {"toukui", helmet}, {"boots", boots},       {"gem", stone},      {"ingot", ingot},
        {"shi", stone},     {"necklace", necklace},
    },
    "thing");

}  // namespace
}  // namespace art
