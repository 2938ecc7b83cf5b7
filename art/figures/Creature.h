#pragma once

#include "art/Brush.h"

namespace art {

// The colours of one creature, from the largest part to the smallest.
struct Coat {
  Colour main, second = CREAM, third = GOLD;
};

// Who is painted for which number, as a figure and as a portrait. Kinds register the numbers that they stand for.
struct Creature {
  int art;
  void (*paint)(const Brush&, const Coat&);
  Coat coat;
  float size = 1;
  Point face = {0.2f, -1.35f};  // the middle of a portrait
  bool boss = false;
};
// Registers creatures by their art numbers.
class RegisterCreatures {
 public:
  explicit RegisterCreatures(std::initializer_list<Creature> creatures);
};
const Creature* findCreature(int art);

// Registers a monster in several colours, with the art numbers from `first` on, and as a boss with the number
// `first` + 9.
class RegisterMonster {
 public:
  RegisterMonster(int first, void (*paint)(const Brush&, const Coat&), std::initializer_list<Coat> coats,
                  float size = 1, Point face = {0.2f, -1.35f});
};

}  // namespace art
