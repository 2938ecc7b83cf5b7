#pragma once

#include "game/net/PlayerInfo.h"
#include "launch/ui/ui_util.h"
#include "rules/PetConfig.h"

// What a player's pet can do and what it may still learn, side by side. A tap tells about a skill. 570 x 150.
class PetSkillPage : public Control {
 public:
  explicit PetSkillPage(std::string name);
  void show(const PetTemplate& kind, const PetRecord& pet, const PetStanding& standing);

 private:
  void layOut();
  void showLock(size_t cell, const std::string& top, const std::string& bottom);
  void onTouchSkillInfo(const GuiArgs& args);
  ElemList elems_;
  std::vector<int> skills_;
};
