#pragma once

#include <string>
#include <vector>

#include "launch/framework/Fields.h"

enum class opPetType { strength = 1, intellect, agility };

// What windows tell of a kind of pets beside its template.
struct PetKind {
  int entry = 0;
  opPetType Type{};
  int special = 0;               // 1: its name stands on a plate of its own kind
  std::vector<int> extraSkills;  // that it can learn beside those of the template
  std::string path;              // how to get it, where the ways of the game do not lead to it
  FIELDS(entry, Type, special, extraSkills, path)
};
const PetKind& petKind(int entry);
std::string pathToPet(int entry);     // empty: by the ways of the game
int petCalledBy(int soul);            // 0: it is no soul
std::string petNamePlate(int entry);  // of its quality
