// Faces for chats: "emote_7_2" is the second of the four pictures that make the seventh one move.

#include <algorithm>

#include "art/Palette.h"

namespace art {
namespace {

// Paints a chat face from a row of a table and the number of a picture. The name of the sketch
// selects both; the row gives eyes, mouth, an extra, a way of moving and a skin colour. Face turns
// the movement into a shift or a size once, when it is built, and its drawing helpers pass every
// point and length through these, so the features stay together. Some eyes, mouths and extras also
// change with the picture by themselves. Painting goes from the head outwards to the extra, since
// later fills cover earlier ones.
enum class Eyes {
  Dots,
  Glad,
  Shut,
  Wide,
  Loving,
  Starry,
  Crossed,
  Pinched,
  Wink,
  Bored,
  Shades,
  Up,
  Angry,
  Sad,
  Dizzy,
  Rich,
  Glasses,
  Begging
};
enum class Mouth { Smile, Laugh, Grin, Flat, Frown, Oh, Wave, Kiss, Tongue, Clenched, Smirk, Mask, Zip, Drool, Wail };
// What is added to the face, at most one for each emote. All are painted last by extra, except
// Blush, which paint puts under the eyes and mouth.
enum class With {
  Nothing,
  Tear,
  Floods,
  Laughter,
  Sweat,
  Blush,
  Hearts,
  Sleep,
  Steam,
  Halo,
  Horns,
  Question,
  Alarm,
  Notes,
  Crown,
  Plaster,
  Hat,
  Thumb,
  BrokenHeart
};
// How the whole face moves from picture to picture. A face with Not can still have a moving part,
// such as a falling tear.
enum class Moves { Not, Nods, Trembles, Beats };

constexpr Colour SKIN{255, 208, 64, 255}, ORANGE{250, 150, 50, 255}, FURY{232, 72, 48, 255}, PALE{206, 224, 244, 255},
    ICE{120, 186, 246, 255}, SICK{150, 204, 84, 255}, IMP{176, 112, 226, 255}, GREY{188, 188, 196, 255},
    WATER{64, 150, 240, 255}, ROSE{240, 84, 104, 255}, WHITE{255, 255, 255, 255}, LINE{84, 42, 14, 255};

// The last three fields have defaults, so a row can stop early, but a row that sets the skin must
// spell out the two before it.
struct Emote {
  Eyes eyes;
  Mouth mouth;
  With with = With::Nothing;
  Moves moves = Moves::Not;
  Colour skin = SKIN;
};
// The place in the table is the number in the name, counted from 1. A row put in the middle
// renumbers all that follow, so new ones belong at the end. Adding rows also changes where numbers
// past the end wrap to.
constexpr Emote EMOTES[] = {
    {Eyes::Dots, Mouth::Smile, With::Nothing, Moves::Nods},
    {Eyes::Glad, Mouth::Laugh, With::Nothing, Moves::Nods},
    {Eyes::Dots, Mouth::Grin, With::Nothing, Moves::Trembles},
    {Eyes::Glad, Mouth::Laugh, With::Laughter, Moves::Trembles},
    {Eyes::Wink, Mouth::Smile},
    {Eyes::Loving, Mouth::Smile, With::Nothing, Moves::Beats},
    {Eyes::Wink, Mouth::Kiss, With::Hearts},
    {Eyes::Shut, Mouth::Smile, With::Blush, Moves::Nods},
    {Eyes::Shades, Mouth::Smirk, With::Nothing, Moves::Nods},
    {Eyes::Pinched, Mouth::Tongue, With::Nothing, Moves::Nods},
    {Eyes::Starry, Mouth::Laugh, With::Nothing, Moves::Beats},
    {Eyes::Glad, Mouth::Grin, With::Hat, Moves::Nods},
    {Eyes::Shut, Mouth::Oh, With::Notes, Moves::Nods},
    {Eyes::Up, Mouth::Flat, With::Question},
    {Eyes::Wide, Mouth::Oh, With::Nothing, Moves::Beats},
    {Eyes::Wide, Mouth::Clenched, With::Alarm, Moves::Trembles, PALE},
    {Eyes::Bored, Mouth::Flat},
    {Eyes::Shut, Mouth::Flat, With::Sleep, Moves::Nods, PALE},
    {Eyes::Glad, Mouth::Clenched, With::Sweat},
    {Eyes::Sad, Mouth::Frown, With::Nothing, Moves::Nods},
    {Eyes::Sad, Mouth::Wave, With::Tear},
    {Eyes::Shut, Mouth::Wail, With::Floods, Moves::Trembles},
    {Eyes::Angry, Mouth::Frown, With::Nothing, Moves::Trembles, ORANGE},
    {Eyes::Angry, Mouth::Clenched, With::Steam, Moves::Trembles, FURY},
    {Eyes::Angry, Mouth::Grin, With::Horns, Moves::Nods, IMP},
    {Eyes::Shut, Mouth::Smile, With::Halo, Moves::Nods},
    {Eyes::Pinched, Mouth::Wave, With::Nothing, Moves::Trembles, SICK},
    {Eyes::Dizzy, Mouth::Wave, With::Nothing, Moves::Nods},
    {Eyes::Crossed, Mouth::Tongue, With::Nothing, Moves::Not, GREY},
    {Eyes::Pinched, Mouth::Clenched, With::Nothing, Moves::Trembles, ICE},
    {Eyes::Bored, Mouth::Tongue, With::Sweat, Moves::Beats, FURY},
    {Eyes::Dots, Mouth::Mask, With::Nothing, Moves::Nods},
    {Eyes::Wide, Mouth::Zip, With::Nothing, Moves::Trembles},
    {Eyes::Rich, Mouth::Grin, With::Nothing, Moves::Beats},
    {Eyes::Sad, Mouth::Clenched, With::Plaster, Moves::Trembles},
    {Eyes::Bored, Mouth::Smirk, With::Nothing, Moves::Nods, IMP},
    {Eyes::Up, Mouth::Drool},
    {Eyes::Shut, Mouth::Smirk, With::Crown, Moves::Nods},
    {Eyes::Wide, Mouth::Wail, With::Nothing, Moves::Trembles, ICE},
    {Eyes::Angry, Mouth::Oh, With::Blush, Moves::Beats},
    {Eyes::Glasses, Mouth::Grin, With::Nothing, Moves::Nods},
    {Eyes::Wink, Mouth::Laugh, With::Thumb},
    {Eyes::Begging, Mouth::Frown, With::Blush, Moves::Beats},
    {Eyes::Sad, Mouth::Frown, With::BrokenHeart, Moves::Nods, PALE},
    {Eyes::Crossed, Mouth::Wave, With::Alarm, Moves::Trembles, SICK},
};

class Face {
 public:
  // Only odd or even matters for the movement, so the face swings between two poses. Nodding puts
  // it 0.05 lower in odd pictures and 0.03 higher in even ones; beating shrinks it to 0.9 in odd
  // ones.
  Face(const Sketch& sketch, const Emote& emote, int picture) : s_(sketch), emote_(emote), picture_(picture) {
    if (emote.moves == Moves::Nods) shift_.y = picture % 2 ? 0.05f : -0.03f;
    if (emote.moves == Moves::Trembles) shift_.x = picture % 2 ? 0.06f : -0.06f;
    if (emote.moves == Moves::Beats && picture % 2) size_ = 0.9f;
  }

  void paint() const {
    // The dark ball is 0.09 larger than the one painted over it, which leaves a rim.
    fill(ball(0, 0.06f, 0.9f), darker(emote_.skin, 0.45f));
    fill(ball(0, 0.06f, 0.81f), {lighter(emote_.skin, 0.35f), emote_.skin});
    // The cheeks are half clear and must come before the eyes and mouth, or they would tint them.
    if (emote_.with == With::Blush)
      for (float side : {-1.f, 1.f}) fill(ball(side * 0.56f, 0.22f, 0.17f), Colour{ROSE.r, ROSE.g, ROSE.b, 170});
    for (float side : {-1.f, 1.f}) eye(side);
    mouth();
    extra();
  }

 private:
  // Scales about the middle of the sketch first and shifts afterwards, so the shift itself doesn't
  // shrink. With size 0.9 and no shift, x = 0.5 lands at 0.45.
  Point at(float x, float y) const { return s_.at(x * size_ + shift_.x, y * size_ + shift_.y); }
  // For lengths and radii, which must follow the size but not the shift.
  float unit(float length) const { return length * size_ * s_.unit; }
  Shape ball(float x, float y, float radius) const { return circle(at(x, y), unit(radius)); }
  void fill(const Shape& shape, Fill colours) const { s_.paint.fill(shape, colours); }
  // Paints one stroke for each pair of neighbouring points; a path of a single point paints
  // nothing. Points and width are in face units and are converted here, so callers must not pass
  // them through at or unit first.
  void line(std::initializer_list<Point> path, Colour colour = LINE, float width = 0.13f) const {
    for (auto to = path.begin() + 1; to < path.end(); ++to)
      fill(stroke(at((to - 1)->x, (to - 1)->y), at(to->x, to->y), unit(width)), colour);
  }
  // Corners are in face units and must follow each other round the edge, as polygon joins them in
  // the given order.
  void area(std::initializer_list<Point> corners, Colour colour) const {
    std::vector<Point> placed;
    for (Point p : corners) placed.push_back(at(p.x, p.y));
    fill(polygon(std::move(placed)), colour);
  }
  // A bow that hangs down by `deep`, or stands up for a negative one.
  void bow(float x, float y, float wide, float deep, Colour colour = LINE, float width = 0.13f) const {
    // Here `wide` is half the width. Three quarters of the depth at the halfway points follows a
    // parabola: the smile, with 0.34 and 0.22 from height 0.3, passes 0.465 and reaches 0.52 in
    // the middle.
    line({{x - wide, y},
          {x - wide / 2, y + deep * 0.75f},
          {x, y + deep},
          {x + wide / 2, y + deep * 0.75f},
          {x + wide, y}},
         colour, width);
  }
  // Two balls make the lobes, and a four-cornered area below them runs down to a tip at 1.1 times
  // the size.
  void heart(float x, float y, float size) const {
    for (float side : {-1.f, 1.f}) fill(ball(x + side * size * 0.48f, y - size * 0.2f, size * 0.55f), ROSE);
    area({{x - size, y}, {x, y - size * 0.3f}, {x + size, y}, {x, y + size * 1.1f}}, ROSE);
  }
  // The given point is the middle of the round part; the tip stands 1.8 sizes above it, so a
  // caller must leave room there.
  void drop(float x, float y, float size) const {
    area({{x - size * 0.85f, y}, {x, y - size * 1.8f}, {x + size * 0.85f, y}}, WATER);
    fill(ball(x, y, size), WATER);
  }

  // Runs once for each side, with -1 for the left and 1 for the right. Offsets multiplied by side
  // are mirrored, so that a positive one points away from the nose; plain offsets go the same way
  // in both eyes.
  void eye(float side) const {
    const float x = side * 0.34f, y = -0.12f;
    switch (emote_.eyes) {
      case Eyes::Dots: return fill(ball(x, y, 0.13f), LINE);
      case Eyes::Glad: return bow(x, y + 0.06f, 0.18f, -0.2f);
      case Eyes::Shut: return bow(x, y - 0.02f, 0.18f, 0.13f);
      case Eyes::Wide: fill(ball(x, y - 0.04f, 0.25f), WHITE); return fill(ball(x, y - 0.04f, 0.1f), LINE);
      case Eyes::Loving: return heart(x, y - 0.04f, 0.26f);
      case Eyes::Starry:
        // Eight corners, far and near by turns, make a star with four points.
        area({{x, y - 0.34f},
              {x + 0.09f, y - 0.09f},
              {x + 0.3f, y},
              {x + 0.09f, y + 0.09f},
              {x, y + 0.3f},
              {x - 0.09f, y + 0.09f},
              {x - 0.3f, y},
              {x - 0.09f, y - 0.09f}},
             FURY);
        return;
      case Eyes::Crossed:
        line({{x - 0.15f, y - 0.15f}, {x + 0.15f, y + 0.15f}});
        return line({{x - 0.15f, y + 0.15f}, {x + 0.15f, y - 0.15f}});
      case Eyes::Pinched:
        // The middle point lies nearer the nose than the two ends, so the pair reads as > and <.
        return line({{x + side * 0.16f, y - 0.16f}, {x - side * 0.14f, y}, {x + side * 0.16f, y + 0.14f}});
      case Eyes::Wink:
        // Only the right eye winks; the left stays a dot.
        return side > 0 ? line({{x + 0.18f, y - 0.14f}, {x - 0.14f, y}, {x + 0.18f, y + 0.1f}})
                        : fill(ball(x, y, 0.14f), LINE);
      case Eyes::Bored:
        fill(ball(x, y, 0.2f), WHITE);
        // The lid is a patch of skin colour over the upper part of the white, so it must come
        // after the white and before its edge line. The pupil reaches up to y - 0.01, just under
        // the lid's edge at y - 0.02.
        area({{x - 0.24f, y - 0.26f}, {x + 0.24f, y - 0.26f}, {x + 0.24f, y - 0.02f}, {x - 0.24f, y - 0.02f}},
             emote_.skin);
        line({{x - 0.22f, y - 0.02f}, {x + 0.22f, y - 0.02f}});
        return fill(ball(x + 0.06f, y + 0.08f, 0.09f), LINE);
      case Eyes::Shades:
        area({{x - 0.3f, y - 0.16f}, {x + 0.3f, y - 0.16f}, {x + 0.2f, y + 0.18f}, {x - 0.2f, y + 0.18f}}, NIGHT);
        // This bar spans both lenses and doesn't depend on side, so each of the two calls paints
        // it in the same place.
        return line({{-0.8f, y - 0.14f}, {0.8f, y - 0.14f}}, NIGHT, 0.09f);
      case Eyes::Up: fill(ball(x, y, 0.22f), WHITE); return fill(ball(x + 0.07f, y - 0.11f, 0.1f), LINE);
      case Eyes::Angry:
        // The brow's inner end is the lower one, at y - 0.1 against y - 0.32 outside. Sad eyes
        // have it the other way round, and that slope alone tells the two apart.
        line({{x - side * 0.2f, y - 0.1f}, {x + side * 0.22f, y - 0.32f}}, LINE, 0.14f);
        return fill(ball(x, y + 0.07f, 0.12f), LINE);
      case Eyes::Sad:
        line({{x - side * 0.14f, y - 0.34f}, {x + side * 0.24f, y - 0.18f}}, LINE, 0.1f);
        return fill(ball(x, y + 0.06f, 0.12f), LINE);
      case Eyes::Dizzy:
        fill(outline(ball(x, y, 0.26f), unit(0.08f)), LINE);
        // The pupil jumps from side to side inside its ring with odd and even pictures.
        return fill(ball(x + (picture_ % 2 ? 0.06f : -0.06f), y, 0.1f), LINE);
      case Eyes::Rich:
        fill(ball(x, y, 0.27f), DEEP_GOLD);
        fill(ball(x, y, 0.2f), Colour{255, 240, 130, 255});
        return line({{x, y - 0.12f}, {x, y + 0.12f}}, DEEP_GOLD, 0.09f);
      case Eyes::Glasses:
        fill(ball(x, y, 0.3f), LINE);
        fill(ball(x, y, 0.21f), WHITE);
        return fill(ball(x, y, 0.09f), LINE);
      case Eyes::Begging:
        fill(ball(x, y, 0.27f), LINE);
        fill(ball(x - 0.08f, y - 0.1f, 0.1f), WHITE);
        return fill(ball(x + 0.09f, y + 0.1f, 0.06f), WHITE);
    }
  }

  void mouth() const {
    switch (emote_.mouth) {
      case Mouth::Smile: return bow(0, 0.3f, 0.34f, 0.22f);
      case Mouth::Laugh:
        area({{-0.44f, 0.2f}, {0.44f, 0.2f}, {0.3f, 0.56f}, {0, 0.68f}, {-0.3f, 0.56f}}, LINE);
        return area({{-0.2f, 0.54f}, {0, 0.46f}, {0.2f, 0.54f}, {0, 0.63f}}, ROSE);
      case Mouth::Grin:
        area({{-0.46f, 0.2f}, {0.46f, 0.2f}, {0.26f, 0.56f}, {-0.26f, 0.56f}}, LINE);
        return area({{-0.34f, 0.26f}, {0.34f, 0.26f}, {0.22f, 0.44f}, {-0.22f, 0.44f}}, WHITE);
      case Mouth::Flat: return line({{-0.26f, 0.42f}, {0.26f, 0.42f}});
      // The negative depth bends the bow upwards: the ends are at 0.54 and the middle at 0.36.
      case Mouth::Frown: return bow(0, 0.54f, 0.3f, -0.18f);
      // The mouth opens and closes, smaller in odd pictures.
      case Mouth::Oh: return fill(ball(0, 0.44f, picture_ % 2 ? 0.15f : 0.2f), LINE);
      case Mouth::Wave: return line({{-0.36f, 0.46f}, {-0.18f, 0.36f}, {0, 0.48f}, {0.18f, 0.36f}, {0.36f, 0.46f}});
      case Mouth::Kiss:
        return line({{-0.06f, 0.26f}, {0.1f, 0.34f}, {-0.02f, 0.42f}, {0.1f, 0.5f}, {-0.06f, 0.58f}}, ROSE);
      case Mouth::Tongue:
        bow(0, 0.28f, 0.36f, 0.12f);
        fill(ball(0.06f, 0.5f, 0.2f), LINE);
        return fill(ball(0.06f, 0.5f, 0.13f), ROSE);
      case Mouth::Clenched:
        area({{-0.42f, 0.28f}, {0.42f, 0.28f}, {0.42f, 0.58f}, {-0.42f, 0.58f}}, LINE);
        // Each tooth is 0.18 wide and they stand 0.26 apart, so 0.08 of the dark area shows
        // between them.
        for (float x : {-0.26f, 0.f, 0.26f})
          area({{x - 0.09f, 0.34f}, {x + 0.09f, 0.34f}, {x + 0.09f, 0.52f}, {x - 0.09f, 0.52f}}, WHITE);
        return;
      case Mouth::Smirk: return line({{-0.2f, 0.44f}, {0.1f, 0.44f}, {0.36f, 0.26f}});
      case Mouth::Mask:
        area({{-0.62f, 0.16f}, {0.62f, 0.16f}, {0.5f, 0.72f}, {-0.5f, 0.72f}}, WHITE);
        for (float y : {0.32f, 0.5f}) line({{-0.5f, y}, {0.5f, y}}, ICE, 0.07f);
        return;
      case Mouth::Zip:
        line({{-0.46f, 0.42f}, {0.46f, 0.42f}}, {110, 110, 124, 255}, 0.2f);
        for (float x : {-0.36f, -0.12f, 0.12f, 0.36f}) line({{x, 0.34f}, {x, 0.5f}}, WHITE, 0.07f);
        return;
      // The drop sinks by 0.06 with each picture: at picture 2 it is at 0.68.
      case Mouth::Drool: bow(0, 0.26f, 0.36f, 0.2f); return drop(0.26f, 0.56f + 0.06f * float(picture_), 0.13f);
      case Mouth::Wail: return area({{-0.3f, 0.66f}, {-0.22f, 0.34f}, {0, 0.24f}, {0.22f, 0.34f}, {0.3f, 0.66f}}, LINE);
    }
  }

  void extra() const {
    // Picture 2 gives 0.5, so a tear that starts at 0.2 and falls by 0.6 is then at 0.5.
    const float step = float(picture_) / 4;  // of what rises or falls
    switch (emote_.with) {
      case With::Nothing:
      case With::Blush: return;
      case With::Tear: return drop(-0.4f, 0.2f + step * 0.6f, 0.15f);
      case With::Floods:
        // The streams spread outwards as they fall, and swapping two blues makes them seem to
        // flow.
        for (float x : {-0.4f, 0.4f}) line({{x, 0.02f}, {x * 1.2f, 0.84f}}, picture_ % 2 ? WATER : ICE, 0.24f);
        return;
      case With::Laughter:
        for (float side : {-1.f, 1.f}) drop(side * (0.66f + 0.1f * step), 0.1f + 0.2f * step, 0.15f);
        return;
      case With::Sweat: return drop(0.62f, -0.4f + step * 0.4f, 0.17f);
      case With::Hearts: return heart(0.62f, 0.42f - step * 0.9f, 0.2f);
      case With::Sleep:
        // One more letter appears with each picture, up to three: picture 0 shows one, picture 1
        // two, and later ones three. Each stands higher, further right and a little larger than
        // the one before.
        for (int i = 0; i <= picture_ && i < 3; ++i) {
          const float x = 0.3f + 0.24f * float(i), y = -0.4f - 0.2f * float(i), size = 0.12f + 0.03f * float(i);
          line({{x - size, y - size}, {x + size, y - size}, {x - size, y + size}, {x + size, y + size}}, NAVY, 0.09f);
        }
        return;
      case With::Steam:
        for (float side : {-1.f, 1.f}) fill(ball(side * (0.66f + 0.16f * step), -0.5f - 0.24f * step, 0.2f), WHITE);
        return;
      case With::Halo:
        // The comma puts two calls in one return: the lower half of the ring, then the upper half,
        // both between the same ends.
        return bow(0, -0.82f, 0.46f, 0.1f, {255, 246, 150, 255}, 0.14f), bow(0, -0.82f, 0.46f, -0.1f, GOLD, 0.14f);
      case With::Horns:
        for (float side : {-1.f, 1.f})
          area({{side * 0.26f, -0.66f}, {side * 0.72f, -0.98f}, {side * 0.66f, -0.4f}}, darker(IMP, 0.5f));
        return;
      case With::Question:
        line({{0.46f, -0.72f}, {0.6f, -0.88f}, {0.78f, -0.72f}, {0.6f, -0.52f}, {0.6f, -0.42f}}, FURY, 0.13f);
        return fill(ball(0.6f, -0.2f, picture_ % 2 ? 0.06f : 0.1f), FURY);
      case With::Alarm:
        line({{0.72f, -0.9f}, {0.68f, -0.48f}}, FURY, 0.17f);
        return fill(ball(0.66f, -0.22f, 0.1f), FURY);
      case With::Notes: {
        const float x = 0.62f, y = -0.3f - 0.4f * step;
        fill(ball(x - 0.1f, y + 0.2f, 0.13f), NAVY);
        return line({{x, y + 0.2f}, {x, y - 0.16f}, {x + 0.18f, y - 0.06f}}, NAVY, 0.09f);
      }
      case With::Crown:
        return area({{-0.5f, -0.5f},
                     {-0.58f, -0.96f},
                     {-0.26f, -0.72f},
                     {0, -1},
                     {0.26f, -0.72f},
                     {0.58f, -0.96f},
                     {0.5f, -0.5f}},
                    {236, 120, 24, 255});
      case With::Plaster:
        line({{-0.6f, -0.36f}, {0, -0.74f}}, {250, 226, 196, 255}, 0.26f);
        return line({{-0.36f, -0.6f}, {-0.24f, -0.48f}}, FURY, 0.08f);
      case With::Hat:
        area({{-0.44f, -0.5f}, {0.1f, -1.02f}, {0.4f, -0.56f}}, ROSE);
        return fill(ball(0.1f, -0.94f, 0.12f), picture_ % 2 ? WHITE : ICE);
      case With::Thumb:
        // The dark stroke and ball are painted first and the narrower cream ones over them, which
        // leaves an outline. Both strokes must use the same moving end, or the outline would slip
        // off the thumb.
        line({{0.6f, 0.6f}, {0.64f, 0.16f + 0.08f * float(picture_ % 2)}}, LINE, 0.3f);
        fill(ball(0.58f, 0.62f, 0.32f), LINE);
        line({{0.6f, 0.6f}, {0.64f, 0.16f + 0.08f * float(picture_ % 2)}}, CREAM, 0.17f);
        return fill(ball(0.58f, 0.62f, 0.25f), CREAM);
      case With::BrokenHeart:
        heart(0.56f, 0.5f, 0.32f);
        return line({{0.56f, 0.28f}, {0.64f, 0.46f}, {0.5f, 0.6f}, {0.58f, 0.86f}}, WHITE, 0.09f);
    }
  }

  // Sketch and emote are held by reference, so a Face must not outlive them. It is meant to be
  // built, painted and dropped within one call.
  const Sketch& s_;
  const Emote& emote_;
  const int picture_;
  Point shift_;
  float size_ = 1;
};

void emote(const Sketch& s) {
  // Reading starts after the first underscore and stops at the next: "emote_7_2" gives 7. Text
  // without a number gives 0, which is raised to 1 so that the index below can't fall under zero.
  const int number = std::max(std::atoi(s.name.c_str() + s.name.find('_') + 1), 1);
  // Numbers past the table start again: with 45 rows, 46 shows the first. The picture is the last
  // character alone, so the name must end in a single digit for it.
  Face(s, EMOTES[size_t(number - 1) % std::size(EMOTES)], s.name.back() - '0').paint();
}

const RegisterMotifs FACES({{"<emote_", emote}});

}  // namespace
}  // namespace art
