#pragma once

// How strong a hero and a pet are: six axes for each, measured against the best that there is.

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "game/net/Pet.h"
#include "game/net/Strength.h"

inline constexpr size_t FORCE_AXES = 6;
using Forces = std::array<double, FORCE_AXES>;

// Of a hero: magic stones, sacrifice and formation, wings, mount, gear of the companion spirit, the spirit itself.
Forces calculateRoleEvaluate(const RoleStrength& role);
Forces roleMaxScore();

// Of a pet: level, breakthrough, bond, gear, its resonance, awakening. Of the gear counts what this pet wears.
Forces calculatePetEvaluate(const PetRecord& pet, const std::vector<ItemRecord>& gear);
Forces petMaxScore(int mostTiers = 37);  // of resonance, where no table tells of any

// The hero's own side. Nothing before the server has told of his magic stones.
std::optional<RoleStrength> ownStrength();
std::vector<ItemRecord> ownPetGear();

// In percent, as they are written. The best may be surpassed.
struct ForceShares {
  std::array<std::string, FORCE_AXES> each;
  std::string total;  // of the written ones
};
ForceShares sharesOf(const Forces& scores, const Forces& maximum);
int evaluationOf(const Forces& scores, const Forces& maximum);  // whole percents alone; the best have 600
