#pragma once

#include "game/net/PlayerInfo.h"
#include "launch/ui/ui_util.h"
#include "rules/PetConfig.h"

// What the card tells of a kind of pets beside its template.
enum class opPetType { strength = 1, intellect, agility };
struct PetKind {
  int entry = 0;
  opPetType Type{};
  int special = 0;               // 1: its name stands on a plate of its own kind
  std::vector<int> extraSkills;  // that it can learn beside those of the template
  FIELDS(entry, Type, special, extraSkills)
};
const PetKind& petKind(int entry);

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
