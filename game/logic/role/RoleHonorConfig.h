/*
 * Holds the honour rows in a map keyed by their Id.
 */
#pragma once

#include "rules/Honour.h"

struct RoleHonorConfig : Singleton<RoleHonorConfig> {
  const std::map<int, Honour> honours = rowsBy(&Honour::Id, ::honours());
};
