#pragma once

#include "rules/Tables.h"

enum class HonourGrade { Common = 1, Unusual, SuperUnusual };

// A title that a player may bear.
struct Honour {
  int Id = 0;
  int hType = 1;  // its grade
  std::string name, icon;
  FIELDS(Id, hType, name, icon)
  HonourGrade grade() const { return HonourGrade(hType); }
};

struct RoleHonorConfig : Singleton<RoleHonorConfig> {
  const std::map<int, Honour> honours = rowsBy(&Honour::Id, tableRows<Honour>("Role/RoleHonorConfig.csv"));
};
