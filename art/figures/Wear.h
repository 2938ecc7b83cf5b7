#pragma once

#include "art/figures/Creature.h"

// What all have in common that walk on two legs, wear something and hold something.
namespace art {

constexpr Colour SKIN{255, 218, 180, 255}, STEEL{206, 216, 230, 255}, LEATHER{128, 80, 48, 255},
    BONE{244, 240, 220, 255}, IVORY{255, 246, 222, 255};
constexpr Point HEAD{0.04f, -1.5f};

struct Wear {
  Colour cloth, skin = SKIN;
  bool robe = false;
  float broad = 1;
};

// All but the head and the hand that acts.
void body(const Brush& b, const Wear& wear);
// Where the hand is that acts.
Point hand(const Brush& b);
void arm(const Brush& b, const Wear& wear);
// From the hand up; who acts swings it forward. `along` is measured from the hand.
Point held(const Brush& b, float along, float aside = 0);
void sword(const Brush& b, Colour blade = STEEL, float longer = 0.95f);
void staff(const Brush& b, Colour wood, float up);
void face(const Brush& b, Colour skin, Colour iris, float size = 0.42f);
void features(const Brush& b, Point eyes, Colour skin, Colour iris);  // of a face, where its head is a ball already
// A cap of hair above the face, with a fringe.
void hair(const Brush& b, Colour colour);
void horns(const Brush& b, Colour colour, float wide, float tall);

}  // namespace art
