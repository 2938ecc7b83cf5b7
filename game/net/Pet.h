#pragma once

#include "launch/framework/net/NetMessage.h"

struct PetRecord {
  int32_t entry = 0, level = 1, star = 0, quality = 1, combateForce = 0;
  FIELDS(entry, level, star, quality, combateForce)
};

struct G2C_PETS {
  std::vector<PetRecord> pets;
  FIELDS(pets)
};
REGISTER_MESSAGE(G2C_PETS, 4101);

struct C2G_PET_BREAK_THROUGH {
  int32_t entry = 0;
  FIELDS(entry)
};
REGISTER_MESSAGE(C2G_PET_BREAK_THROUGH, 4031);

enum PetResult { RESULT_PET_STAR = 4001 };
