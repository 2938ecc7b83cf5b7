#pragma once

#include <map>

#include "game/logic/role/Account.h"
#include "launch/framework/EventManager.h"
#include "rules/equip/SpecialSkill.h"

inline constexpr Event<NoArgs> EQUIP_SKILLS_UPDATE{"EQUIP_SKILLS_UPDATE"};

// The special skills of the hero's gear.
class EquipSkills : public OfAccount<EquipSkills> {
 public:
  EquipSkills();
  PieceSkill of(int64_t itemId) const;                                  // empty for a piece without any
  int gradeOf(const SpecialSkill& skill) const;                         // 0 for none
  std::string getEquipSkillEffectDes(const SpecialSkill& skill) const;  // in the colour of its grade
  std::string wordsOf(const SpecialSkill& skill) const;                 // without it
  std::string possible(const char* before = "") const;                  // every skill that a piece may get, a line each
  void receive(const std::vector<PieceSkill>& skills);

 private:
  std::map<int, SkillKind> kinds_;
  std::map<int64_t, PieceSkill> skills_;
};
