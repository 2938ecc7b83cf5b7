#pragma once

#include "game/net/Arena.h"
#include "launch/ui/ui_util.h"

class UIPetIconBox;

// How a figure stands there.
struct ArenaStand {
  Point at;
  float scale = 1;
  bool looksLeft = false;
};

// A player of the arena as he stands there: his name and power, his figure, and below it a number. 210 x 290.
class ArenaPlace : public Control {
 public:
  explicit ArenaPlace(std::string name);
  void show(const ArenaPlayer& player, int number, const ArenaStand& stand);

 private:
  ElemList elems_;
};

void showArenaHead(UIPetIconBox& head, const ArenaPlayer& player);
void showArenaPlayer(const ArenaPlayer& player);  // his card, unless he is not here

// A place of a lineup with its pet's head, or its number while nobody stands there. A touch of the head tells what the
// hero's own pet of that kind can do.
void showLineupPlace(UIPetIconBox& head, int pet, int place);
void showOwnPet(const UIPetIconBox& head);
