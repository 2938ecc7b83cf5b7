#pragma once

#include "game/logic/ui/kit/IconRow.h"

// What something takes in items, side by side in the middle, and smaller where there are many. A tap tells of one, or
// where to get it when it is short.
class MaterialRow : public IconRow<CostTile> {
 public:
  explicit MaterialRow(std::string name);
  void show(const std::vector<Prize>& materials);
  WhyNot refusal() const;  // while one of them is short
  CostTile::Tells tells = CostTile::Tells::Held;
  CostTile::Leads leads = CostTile::Leads::Short;
  std::optional<std::vector<std::string>> back;  // as each of them has it
  const char *countFont = "ht_18_cc_stroke", *enough = "lime";
  const char* slot = "";                                     // in which each lies
  bool isFramed = true;                                      // by its quality
  float step = 126;                                          // from one to the next
  bool isNamed = false;                                      // materials stand there by their names, on plates
  enum class Hint { None, Above, Below } hint = Hint::None;  // that a tap leads to more of what is short

 protected:
  Control& makeCell(std::string name) override;
};
