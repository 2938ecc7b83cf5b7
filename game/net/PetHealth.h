#pragma once

#include "launch/framework/Fields.h"

// Where wounds last: what a pet has left. With nothing left it has fallen.
struct PetHealth {
  int32_t entry = 0, hp = 0;
  int32_t most = 0;  // that it can have; 0: not told
  FIELDS(entry, hp, most)
};
