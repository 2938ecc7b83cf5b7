// What grows on a head, and what is worn there.

#include "art/figures/Person.h"

namespace art {
namespace {

// Paints hair, beards and hats from shapes placed through Doll::on(), as offsets from the middle
// of the head with y growing downwards. paintPerson() calls what a Person's head names: behind
// before the face, then beard, hair and hat over it. So a closed shape such as cap() or bob()
// belongs behind, where only its rim shows, while fringe() or hoodFront() leave the face open and
// can go before it. Within a piece the later shape covers the earlier, which hides roots and
// edges.
constexpr Colour STRAW{236, 200, 120, 255}, WHITE{250, 250, 252, 255}, STEEL{196, 206, 222, 255};

// The face is 0.38 by 0.375 about the middle of the head. This oval runs from -0.48 to 0.38 across
// and up to -0.49, so behind the face it shows 0.1 at the back, about 0.115 on top and nothing in
// front. Painted after the face it would hide the eyes.
void cap(const Doll& d) { d.b.oval(d.on(-0.05f, -0.07f), 0.43f, 0.42f, d.hairs); }

}  // namespace

void cropped(const Doll& d) { cap(d); }

// The lower edge lies at 0.3, below the eyes, so it covers them if painted after the face.
// nobody() does put it there, but keeps only the outline of what is painted.
void tousled(const Doll& d) {
  d.b.plate({d.on(-0.3f, 0.3f), d.on(-0.5f, 0.28f), d.on(-0.42f, 0.1f), d.on(-0.66f, 0), d.on(-0.46f, -0.14f),
             d.on(-0.64f, -0.38f), d.on(-0.38f, -0.36f), d.on(-0.38f, -0.62f), d.on(-0.1f, -0.48f), d.on(0.04f, -0.66f),
             d.on(0.2f, -0.46f), d.on(0.44f, -0.44f), d.on(0.44f, 0), d.on(0.2f, 0.3f)},
            d.hairs, 0.03f);
}

void bob(const Doll& d) {
  d.b.blob({d.on(-0.4f, 0.36f), d.on(-0.52f, 0), d.on(-0.4f, -0.36f), d.on(0, -0.5f), d.on(0.38f, -0.32f),
            d.on(0.47f, 0), d.on(0.4f, 0.34f), d.on(0, 0.3f)},
           d.hairs);
}

// The shoulders are 0.42 below the middle of the head, however tall the body is, so hair that
// reaches 0.94 falls well down the back and has to come before the clothes.
void mane(const Doll& d) {
  d.b.blob({d.on(-0.56f, 0.86f), d.on(-0.58f, 0.3f), d.on(-0.5f, -0.2f), d.on(-0.2f, -0.48f), d.on(0.2f, -0.46f),
            d.on(0.46f, -0.1f), d.on(0.48f, 0.36f), d.on(0.36f, 0.7f), d.on(0, 0.5f), d.on(-0.3f, 0.94f)},
           d.hairs);
}

void ponytail(const Doll& d) {
  const float up = d.b.acts() ? -0.3f : 0;  // it swings as its wearer raises an arm
  // The two ends at the head stay put and the swing grows outwards: 0.3 of it, 0.6, then all. With
  // up at -0.3 the lowest point goes from 0.44 to 0.14.
  d.b.blob({d.on(-0.2f, -0.38f), d.on(-0.46f, -0.5f + up * 0.3f), d.on(-0.74f, -0.3f + up * 0.6f),
            d.on(-0.8f, 0.1f + up), d.on(-0.68f, 0.44f + up), d.on(-0.62f, 0.06f + up), d.on(-0.48f, -0.14f)},
           d.hairs);
  cap(d);
  d.b.ball(d.on(-0.34f, -0.32f), 0.08f, d.third);
}

void braids(const Doll& d) {
  cap(d);
  // Four balls a side shrink from radius 0.115 to 0.079. Neighbours lie about 0.154 apart, less
  // than their two radii together, so the braid has no gaps.
  for (float side : {-1.f, 1.f})
    for (int i = 0; i < 4; ++i)
      d.b.ball(d.on((0.4f + 0.035f * float(i)) * side, 0.2f + 0.15f * float(i)), 0.115f - 0.012f * float(i), d.hairs);
  for (float side : {-1.f, 1.f}) d.b.ball(d.on(0.52f * side, 0.76f), 0.055f, d.third);
}

void bun(const Doll& d) {
  d.b.ball(d.on(-0.2f, -0.5f), 0.19f, d.hairs);
  cap(d);
}

void curls(const Doll& d) {
  for (const Point p : {Point{-0.42f, 0.2f},
                        {-0.48f, -0.04f},
                        {-0.4f, -0.28f},
                        {-0.2f, -0.44f},
                        {0.06f, -0.48f},
                        {0.28f, -0.38f},
                        {0.42f, -0.18f}})
    d.b.ball(d.on(p.x, p.y), 0.16f, d.hairs);
}

void fringe(const Doll& d) {
  d.b.blob({d.on(-0.4f, 0.08f), d.on(-0.4f, -0.24f), d.on(-0.14f, -0.46f), d.on(0.2f, -0.42f), d.on(0.4f, -0.16f),
            d.on(0.38f, 0.04f), d.on(0.3f, -0.12f), d.on(0.06f, -0.2f), d.on(-0.2f, -0.14f), d.on(-0.3f, 0.02f)},
           d.hairs);
}

void parted(const Doll& d) {
  d.b.blob({d.on(0.12f, -0.44f), d.on(0.34f, -0.34f), d.on(0.43f, -0.04f), d.on(0.38f, 0.12f), d.on(0.3f, -0.12f)},
           d.hairs);
  d.b.blob({d.on(0.16f, -0.44f), d.on(-0.14f, -0.47f), d.on(-0.4f, -0.24f), d.on(-0.42f, 0.14f), d.on(-0.28f, -0.06f),
            d.on(-0.04f, -0.2f)},
           d.hairs);
}

void spikes(const Doll& d) {
  d.b.plate({d.on(-0.38f, 0.06f), d.on(-0.43f, -0.12f), d.on(-0.38f, -0.28f), d.on(-0.24f, -0.41f),
             d.on(-0.06f, -0.47f), d.on(0.14f, -0.46f), d.on(0.3f, -0.38f), d.on(0.41f, -0.24f), d.on(0.45f, -0.04f),
             d.on(0.31f, -0.17f), d.on(0.26f, -0.04f), d.on(0.12f, -0.2f), d.on(0.03f, -0.06f), d.on(-0.08f, -0.2f),
             d.on(-0.22f, -0.03f), d.on(-0.26f, -0.14f)},
            d.hairs, 0.025f);
}

void tufts(const Doll& d) {
  for (float side : {-1.f, 1.f}) d.b.oval(d.on(0.38f * side - 0.02f, -0.02f), 0.09f, 0.15f, d.hairs);
}

void moustache(const Doll& d) {
  for (float side : {-1.f, 1.f})
    d.b.limb({d.on(0.1f, 0.15f), d.on(0.1f + 0.13f * side, 0.18f), d.on(0.1f + 0.25f * side, 0.1f)}, 0.1f, 0.03f,
             d.hairs);
}

void goatee(const Doll& d) {
  moustache(d);
  d.b.blob({d.on(0.0f, 0.3f), d.on(0.2f, 0.3f), d.on(0.12f, 0.54f)}, d.hairs);
}

void fullBeard(const Doll& d) {
  d.b.blob({d.on(-0.36f, 0), d.on(-0.24f, 0.14f), d.on(0.08f, 0.1f), d.on(0.32f, 0.12f), d.on(0.4f, -0.02f),
            d.on(0.38f, 0.3f), d.on(0.2f, 0.56f), d.on(0.02f, 0.62f), d.on(-0.22f, 0.5f), d.on(-0.38f, 0.26f)},
           d.hairs);
  // The beard covers the mouth that face() has painted, so it needs one of its own, which opens
  // wider in action. A smile or grin from Look is therefore lost under it.
  d.b.mark(d.on(0.1f, 0.3f), 0.1f, d.b.acts() ? 0.07f : 0.045f, {130, 46, 44, 255});
  moustache(d);
}

void wideBrim(const Doll& d) {
  d.b.blob({d.on(-0.3f, -0.24f), d.on(-0.26f, -0.56f), d.on(0.02f, -0.66f), d.on(0.3f, -0.54f), d.on(0.34f, -0.24f)},
           d.second);
  // The brim hides the lower edge of the crown and reaches up to about -0.35, so the band has to
  // follow it.
  d.b.oval(d.on(0.02f, -0.24f), 0.62f, 0.11f, d.second, -5);
  d.b.limb({d.on(-0.28f, -0.3f), d.on(0.02f, -0.35f), d.on(0.32f, -0.33f)}, 0.08f, 0.08f, d.third);
}

void feather(const Doll& d) {
  wideBrim(d);
  d.b.blob({d.on(-0.14f, -0.36f), d.on(-0.36f, -0.6f), d.on(-0.7f, -0.66f), d.on(-0.5f, -0.46f)}, d.third);
}

void pointedHat(const Doll& d) {
  d.b.blob({d.on(-0.36f, -0.2f), d.on(-0.28f, -0.54f), d.on(-0.36f, -0.78f), d.on(-0.62f, -0.88f), d.on(-0.22f, -0.92f),
            d.on(0.14f, -0.64f), d.on(0.4f, -0.2f)},
           d.cloth);
  d.b.blob({d.on(-0.8f, -0.16f), d.on(-0.4f, -0.34f), d.on(0.06f, -0.36f), d.on(0.5f, -0.36f), d.on(0.82f, -0.26f),
            d.on(0.4f, -0.1f), d.on(-0.3f, -0.06f)},
           d.cloth);
  d.b.limb({d.on(-0.34f, -0.36f), d.on(0, -0.42f), d.on(0.32f, -0.4f)}, 0.1f, 0.1f, d.third);
}

void kerchief(const Doll& d) {
  d.b.limb({d.on(-0.36f, -0.16f), d.on(-0.58f, -0.1f), d.on(-0.62f, 0.12f)}, 0.12f, 0.05f, d.third);
  d.b.blob({d.on(-0.42f, -0.04f), d.on(-0.38f, -0.32f), d.on(-0.02f, -0.5f), d.on(0.34f, -0.36f), d.on(0.42f, -0.12f),
            d.on(0.04f, -0.2f)},
           d.third);
}

void cookHat(const Doll& d) {
  // The puffs come first, so that the band below covers their lower halves and they seem to swell
  // out of it.
  for (const Point p : {Point{-0.26f, -0.62f}, {0.34f, -0.64f}, {0.04f, -0.74f}})
    d.b.ball(d.on(p.x, p.y), 0.24f, WHITE);
  d.b.blob({d.on(-0.32f, -0.14f), d.on(-0.34f, -0.54f), d.on(0.04f, -0.6f), d.on(0.4f, -0.54f), d.on(0.36f, -0.16f),
            d.on(0.02f, -0.22f)},
           WHITE);
}

void wreath(const Doll& d) {
  for (int i = 0; i < 6; ++i) {
    // The angle runs from 0 to 3.1, just short of half a turn, so the flowers rise from -0.22 to
    // about -0.41 over the brow and come down again to nearly -0.23.
    const float x = -0.36f + 0.155f * float(i), y = -0.22f - 0.2f * std::sin(float(i) * 0.62f);
    d.b.ball(d.on(x, y), 0.085f, i % 2 ? d.third : WHITE);
    d.b.mark(d.on(x, y), 0.03f, 0.03f, GOLD);
  }
}

void openHelmet(const Doll& d) {
  // A plume along the back half, from -0.5 to 0.02 across. The helmet is painted over its roots.
  for (int i = 0; i < 5; ++i)
    d.b.ball(d.on(-0.5f + 0.13f * float(i), -0.36f - 0.2f * std::sin(0.4f + float(i) * 0.5f)), 0.13f, d.third);
  d.b.blob({d.on(-0.44f, 0.24f), d.on(-0.48f, -0.12f), d.on(-0.26f, -0.44f), d.on(0.08f, -0.5f), d.on(0.36f, -0.36f),
            d.on(0.45f, -0.08f), d.on(0.1f, -0.2f), d.on(-0.26f, -0.12f), d.on(-0.3f, 0.24f)},
           STEEL);
  d.b.limb({d.on(-0.26f, -0.15f), d.on(0.1f, -0.24f), d.on(0.43f, -0.12f)}, 0.07f, 0.07f, GOLD);
}

// One half of a hood: this closed shape goes behind the head, and hoodFront() lays the open rim
// over the hair in the same colour.
void hoodBehind(const Doll& d) {
  d.b.blob({d.on(-0.44f, 0.4f), d.on(-0.54f, 0), d.on(-0.44f, -0.36f), d.on(-0.24f, -0.66f), d.on(0.1f, -0.52f),
            d.on(0.42f, -0.34f), d.on(0.5f, 0), d.on(0.42f, 0.4f)},
           d.cloth);
}

void hoodFront(const Doll& d) {
  d.b.blob({d.on(-0.42f, 0.26f), d.on(-0.5f, -0.1f), d.on(-0.34f, -0.42f), d.on(0.06f, -0.54f), d.on(0.4f, -0.36f),
            d.on(0.48f, 0), d.on(0.42f, 0.24f), d.on(0.35f, -0.08f), d.on(0.06f, -0.3f), d.on(-0.28f, -0.1f)},
           d.cloth);
}

void strawHat(const Doll& d) {
  d.b.blob({d.on(-0.28f, -0.24f), d.on(-0.2f, -0.56f), d.on(0.04f, -0.62f), d.on(0.28f, -0.54f), d.on(0.34f, -0.24f)},
           STRAW);
  d.b.oval(d.on(0.02f, -0.24f), 0.68f, 0.12f, STRAW, -4);
  d.b.limb({d.on(-0.26f, -0.31f), d.on(0.04f, -0.36f), d.on(0.32f, -0.33f)}, 0.08f, 0.08f, d.third);
}

}  // namespace art
