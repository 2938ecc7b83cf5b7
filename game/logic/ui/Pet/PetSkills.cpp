#include "game/logic/ui/Pet/PetSkills.h"

#include "game/logic/skill/SkillSystem.h"
#include "game/logic/ui/Skill/AwakeSkillHintFrame.h"

PetSkills::PetSkills(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          panel("frame", "kuang_1", {0, 0, 64, 64}).repeated(2, 2, {222, 0}),
          button("icon", "skill_", {6, 6, 52, 52}).repeated(2, 2, {222, 0}),
          label("name", "ht_18_lc_stroke", {72, 0, 146, 64}).repeated(2, 2, {222, 0}).colour("oldlace"),
      },
      *this, elems_, this);
  for (int i = 0; i < 2; ++i)
    elems_.get("icon" + std::to_string(i + 1)).on(MOUSE_UP, {[this, i] { explain(skills_[i]); }, this});
}

void PetSkills::show(const PetTemplate& pet) {
  skills_[0] = pet.skill;
  skills_[1] = pet.ultimate;
  for (int i = 0; i < 2; ++i) {
    const std::string number = std::to_string(i + 1);
    for (const char* part : {"frame", "icon", "name"}) elems_.get(part + number).setVisible(skills_[i]);
    elems_.get("icon" + number).setImage(SkillSystem::getInstance().getSkillIcon(skills_[i]));
    elems_.get("name" + number).setTitle(SkillSystem::getInstance().getSkillName(skills_[i]));
  }
}

void PetSkills::explain(int skill) const {
  const SkillSystem& skills = SkillSystem::getInstance();
  showAwakeSkillHintFrame(skills.getSkillName(skill), skills.getSkillIcon(skill), skills.getSkillDes(skill),
                          skills.ismanualSkill(skill));
}
