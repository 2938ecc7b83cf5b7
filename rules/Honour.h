#pragma once

#include "rules/Tables.h"

enum class HonourGrade { Common = 1, Unusual, SuperUnusual };

// A title that a player may bear, and what earns it.
struct Honour {
  int Id = 0;
  int hType = 1;  // its grade
  std::string name, icon;
  std::string deed;  // which the realm counts
  int amount = 0;
  std::string des;
  FIELDS(Id, hType, name, icon, deed, amount, des)
  HonourGrade grade() const { return HonourGrade(hType); }
};

inline const std::vector<Honour>& honours() { return tableRows<Honour>("Role/RoleHonorConfig.csv"); }
