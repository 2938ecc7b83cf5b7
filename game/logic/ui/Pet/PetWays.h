#pragma once

#include <string>
#include <vector>

// A way to win a pet.
struct PetWay {
  std::string title, des;
  const char* buttonKey;  // empty: nothing leads there
  void (*go)(int pet);
  const char* window = "";  // that it leads to, when all others have to make room
  bool isPaved = false;     // one tap brings the pet
};
std::vector<PetWay> waysToPet(int entry);  // the surest first
