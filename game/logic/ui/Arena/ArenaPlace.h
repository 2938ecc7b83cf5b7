#pragma once

#include "game/net/Arena.h"
#include "launch/ui/ui_util.h"

class UIPetIconBox;

// How a player of the arena stands on the stage, and where the parts of his place are.
struct ArenaStand {
  Rect place, strip, view, number;
  Point feet;  // in the view
  float depth = 1;
  int direction = 0;
};

// A player of the arena on its stage: above him a strip with his name and power, below him a number.
class ArenaPlace : public Control {
 public:
  explicit ArenaPlace(std::string name);
  void stand(const ArenaStand& stand);
  void show(const ArenaPlayer& player, int number);
  void clear();  // of its figure

 private:
  ElemList elems_;
  ArenaStand stand_;
};

void showArenaHead(UIPetIconBox& head, const ArenaPlayer& player);
// Shows a player's card, or tells that he is away; with the pets that defend him as well, where one may fight him.
void showArenaPlayer(const ArenaPlayer& player, bool withLineup = true);

// A place of a lineup with its pet's head, or its number while nobody stands there. A touch of the head tells what the
// hero's own pet of that kind can do.
void showLineupPlace(UIPetIconBox& head, int pet, int place);
void showOwnPet(const UIPetIconBox& head);
