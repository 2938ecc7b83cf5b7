#pragma once

#include "art/Brush.h"

// People: one body, which everybody's row of parts and colours makes somebody else.
namespace art {

class Doll;
using Piece = void (*)(const Doll&);  // of what somebody wears, grows or holds

// A face while nothing happens.
struct Look {
  float smile;         // how far the corners of the mouth are up
  float brows = 0;     // how far their inner ends are down
  bool grins = false;  // with teeth
  bool beams = false;  // with eyes that are nearly shut
};
constexpr Look BOLD{0.7f, 0.4f, true}, CHEERFUL{1}, MERRY{1, -0.3f, true, true}, KIND{0.8f, -0.5f, false, true},
    SLY{0.7f, 0.5f}, STERN{-0.5f, 0.8f}, DREAMY{0.6f, -0.5f};

constexpr Colour PALE{255, 226, 200, 255}, FAIR{252, 212, 174, 255}, TAN{228, 174, 128, 255}, OLIVE{206, 154, 108, 255},
    BROWN{164, 110, 74, 255}, DARK{122, 80, 56, 255};

struct Person {
  int art;
  struct {
    bool isWoman;
    float tall, broad;
    Colour skin;
  } body;
  struct {
    Look look;
    Colour eyes, hairs;
    Piece behind, hair, hat = nullptr, beard = nullptr;
  } head;
  struct {
    Piece worn;
    Colour cloth, second, third;  // from its largest part to the smallest
    Colour sleeves;
  } dress;
  struct {
    Piece tool, other = nullptr;  // in the hand that acts, and in that which else rests on the hip
    Piece behind = nullptr, over = nullptr;
  } has = {};
};

const Person* findPerson(int art);
Person stranger(unsigned seed);   // anybody
Point faceOf(const Person& who);  // the middle of a portrait
void paintPerson(const Brush& b, const Person& who);

// Somebody as his parts see him.
class Doll {
 public:
  Doll(const Brush& brush, const Person& person);

  const Brush& b;
  const bool isWoman, holdsTwo;
  const float broad;
  const Colour skin, hairs, cloth, second, third;
  const float hip, waist, shoulder;
  const Point head;
  Point hand, other;

  Point on(float x, float y) const { return {head.x + x, head.y + y}; }  // the head, whose radius is 0.38
  Point held(float along, float aside = 0) const;                        // from the hand that acts
  void limb(Point from, Point to, float bend, float thick, Colour colour) const;

 private:
  Point way_;
};

// Hair, beards and hats.
void cropped(const Doll& d);
void tousled(const Doll& d);
void bob(const Doll& d);
void mane(const Doll& d);
void ponytail(const Doll& d);
void braids(const Doll& d);
void bun(const Doll& d);
void curls(const Doll& d);
void fringe(const Doll& d);
void parted(const Doll& d);
void spikes(const Doll& d);
void tufts(const Doll& d);  // all that is left above the ears
void moustache(const Doll& d);
void goatee(const Doll& d);
void fullBeard(const Doll& d);
void wideBrim(const Doll& d);
void pointedHat(const Doll& d);
void feather(const Doll& d);
void kerchief(const Doll& d);
void cookHat(const Doll& d);
void wreath(const Doll& d);
void openHelmet(const Doll& d);
void hoodBehind(const Doll& d);
void hoodFront(const Doll& d);
void strawHat(const Doll& d);

// What is worn.
void tunic(const Doll& d);
void jerkin(const Doll& d);
void gown(const Doll& d);
void robe(const Doll& d);
void coat(const Doll& d);
void apron(const Doll& d);
void harness(const Doll& d);
void cape(const Doll& d);
void scarf(const Doll& d);
void shawl(const Doll& d);
void quiver(const Doll& d);
void strap(const Doll& d);
void pack(const Doll& d);

// What is held, the last ones in the other hand.
void longSword(const Doll& d);
void bow(const Doll& d);
void starStaff(const Doll& d);
void crook(const Doll& d);
void hammer(const Doll& d);
void halberd(const Doll& d);
void ladle(const Doll& d);
void purse(const Doll& d);
void flute(const Doll& d);
void banner(const Doll& d);
void sapling(const Doll& d);
void lantern(const Doll& d);
void book(const Doll& d);
void basket(const Doll& d);
void shield(const Doll& d);

}  // namespace art
