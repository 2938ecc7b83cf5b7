#pragma once

#include "rules/PetConfig.h"
#include "rules/Prize.h"

struct PetCare {
  int entry = 0;
  int treat = 0;            // what the pet likes to eat: its bond with the hero lives on that
  int soul = 0, souls = 0;  // the item that calls it, and how many; 0: none does
  FIELDS(entry, treat, soul, souls)
};
const PetCare& careOf(int pet);

// The way of a pet's bond or of its awakening to the next level.
struct PetGrowthStep {
  std::vector<Prize> price;
  int force = 0;  // what the pet gains, in percent

  int gainOf(int combateForce) const { return combateForce * force / 100; }
};
std::optional<PetGrowthStep> nextGrowth(PetGrowth what, int pet, int level);  // nothing above the highest
