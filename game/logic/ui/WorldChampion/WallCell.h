#pragma once

#include "launch/ui/ui_util.h"
#include "rules/WorldChampion.h"

// A segment of the castle's walls: what is left of it, whose it is, who stands there, and whether they fight. 80 x 80.
class WallCell : public Button {
 public:
  explicit WallCell(std::string name);
  void show(const SiegeWall& wall, bool own);

 private:
  ElemList elems_;
};
