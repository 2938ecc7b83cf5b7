#pragma once

#include <map>
#include <string>

#include "launch/framework/Fields.h"
#include "launch/framework/class.h"

struct SkillTemplate {
  int Id = 0;
  std::string Name, Icon, Des;  // the description is marked up
  FIELDS(Id, Name, Icon, Des)
};

// What every skill is called and does. An unknown skill has empty texts.
class SkillSystem : public Singleton<SkillSystem> {
 public:
  SkillSystem();
  const std::string& getSkillName(int skillId) const { return skill(skillId).Name; }
  const std::string& getSkillIcon(int skillId) const { return skill(skillId).Icon; }
  const std::string& getSkillDes(int skillId) const { return skill(skillId).Des; }

 private:
  const SkillTemplate& skill(int skillId) const;
  std::map<int, SkillTemplate> skills_;
};
