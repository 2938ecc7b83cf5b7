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
