#pragma once

#include "launch/ui/ui_util.h"

struct SkillTip {
  std::string name, image, text;
};

// Skills side by side in their slots, of which the first is called active. A tap tells about one.
class SkillRow : public Control {
 public:
  explicit SkillRow(std::string name);
  // Those beyond the slots are not shown. The others mostly work by themselves.
  void show(std::vector<SkillTip> skills, size_t slots, bool othersWork = true);

 private:
  static constexpr int MOST = 6;
  void explain(const GuiArgs& args);
  ElemList elems_;
  std::vector<SkillTip> skills_;
  bool othersWork_ = true;
};
