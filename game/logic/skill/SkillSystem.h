#pragma once

#include <map>
#include <string>

#include "rules/battle/SkillConfig.h"

// What every skill is called, looks like and does. An unknown skill has empty texts.
class SkillSystem : public Singleton<SkillSystem> {
 public:
  SkillSystem();
  const std::string& getSkillName(int skillId) const { return skill(skillId).Name; }
  std::string getSkillIcon(int skillId) const {  // empty for an unknown one
    const std::string& icon = skill(skillId).Icon;
    return icon.empty() ? "" : "skill_" + icon;
  }
  const std::string& getSkillDes(int skillId) const { return skill(skillId).readme; }
  int getSkillGrowth(int skillId) const { return skill(skillId).growth; }          // per cent, by each of its levels
  bool isSkillShowBoard(int skillId) const { return skill(skillId).show == 1; }    // a board names it
  bool isSkillShowDrawing(int skillId) const { return skill(skillId).show == 2; }  // its user crosses the screen
  bool ismanualSkill(int skillId) const { return skill(skillId).isUltimate(); }    // the player may cast it
  bool forbidQuickShow(int skillId) const { return ismanualSkill(skillId); }       // no other may cut it short

 private:
  const SkillTemplate& skill(int skillId) const;
  std::map<int, SkillTemplate> skills_;
};
