#pragma once

#include <map>
#include <string>

#include "launch/framework/Fields.h"

// The pet templates. The practice realm reads the same table.
struct PetTemplate {
  int entry = 0;
  std::string Name;
  int Quality = 1, model = 0;
  std::string scope, des;  // whom it hits, and how that reads
  FIELDS(entry, Name, Quality, model, scope, des)
};
std::map<int, PetTemplate> readPets(const std::string& csv, bool translated);
