#pragma once

#include <array>

#include "launch/ui/ui_util.h"
#include "rules/PetConfig.h"

// How a pet strikes, and its ultimate. A tap tells what each does. 440 x 64.
class PetSkills : public Control {
 public:
  explicit PetSkills(std::string name);
  void show(const PetTemplate& pet);

 private:
  void explain(const GuiArgs& args);
  ElemList elems_;
  std::array<int, 2> skills_{};
};
