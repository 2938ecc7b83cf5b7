/*
 * Shows the two skills of a pet as an icon with a name, and explains one when its icon is tapped.
 * show keeps the ids in skills_, and explain finds the tapped one there by the index of its cell.
 */
#include "game/logic/ui/Pet/PetSkills.h"

#include "game/logic/skill/SkillSystem.h"
#include "game/logic/ui/Skill/AwakeSkillHintFrame.h"

PetSkills::PetSkills(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          area("skill", {0, 0, 236, 64}).repeated(2, 2, {204, 0}),
          panel("frame", "kuang_1", {0, 0, 64, 64}).in("skill"),
          button("icon", "skill_", {6, 6, 52, 52}, &PetSkills::explain).in("skill"),
          label("name", "ht_18_lc_stroke", {72, 0, 164, 64}).in("skill").colour("oldlace"),
      },
      *this, elems_, this);
}

void PetSkills::show(const PetTemplate& pet) {
  skills_ = {pet.skill(), pet.ultimate()};
  const SkillSystem& skills = SkillSystem::getInstance();
  for (size_t i = 0; i < skills_.size(); ++i) {
    // An id of 0 means that the pet has no such skill, and its cell is hidden.
    elems_.get("skill", i).setVisible(skills_[i]);
    elems_.get("icon", i).setImage(skills.getSkillIcon(skills_[i]));
    elems_.get("name", i).setTitle(skills.getSkillName(skills_[i]));
  }
}

void PetSkills::explain(const GuiArgs& args) {
  const SkillSystem& skills = SkillSystem::getInstance();
  // The cells and skills_ share their order: 0 is the skill, 1 the ultimate.
  const int skill = skills_.at(size_t(args.index));
  showAwakeSkillHintFrame(skills.getSkillName(skill), skills.getSkillIcon(skill), skills.getSkillDes(skill),
                          skills.ismanualSkill(skill));
}
