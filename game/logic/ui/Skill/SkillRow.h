#pragma once

#include "launch/ui/ui_util.h"

struct SkillTip {
  std::string name, image, text;
};

// Skills side by side in their slots: the first is an active one, the others work by themselves. A tap tells about one.
class SkillRow : public Control {
 public:
  explicit SkillRow(std::string name);
  void show(std::vector<SkillTip> skills, size_t slots);  // those beyond the slots are not shown

  bool restIsCast = false;  // the others wait for the player, too

 private:
  static constexpr int MOST = 6;
  void explain(const GuiArgs& args);
  ElemList elems_;
  std::vector<SkillTip> skills_;
};
