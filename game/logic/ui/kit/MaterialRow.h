#pragma once

#include "game/logic/ui/kit/IconRow.h"

// What something takes in items, side by side in the middle. A tap tells of one, or where to get it when it is short.
class MaterialRow : public IconRow<CostTile> {
 public:
  explicit MaterialRow(std::string name);
  void show(const std::vector<Prize>& materials);
  bool isEnough() const;  // of all of them
  CostTile::Tells tells = CostTile::Tells::Held;

 protected:
  Control& makeCell(std::string name) override;
};
