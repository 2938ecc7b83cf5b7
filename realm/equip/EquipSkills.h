#pragma once

#include "realm/Realm.h"
#include "rules/equip/SpecialSkill.h"

namespace realm {

// The special skills of an account's gear.
struct EquipSkills {
  static constexpr auto NAME = "equipSkills";
  std::vector<PieceSkill> skills;
  FIELDS(skills)
  PieceSkill& of(int64_t itemId);
};

void giveSkill(Session& session, int64_t itemId);  // one at random

struct SkillGift {
  int attribute = 0, value = 0;
};
SkillGift giftOfSkill(Session& session, int64_t itemId);  // what the piece's skill gives its wearer; 0 without one

}  // namespace realm
