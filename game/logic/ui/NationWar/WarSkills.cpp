/*
 * Shows a row of skill icons, one for each pet that has an ultimate skill. The constructor builds
 * the labels and the list, setTitles supplies the two captions, and show turns pet IDs into skill
 * IDs for the list. The list keeps nothing but those IDs; icon, name and description are looked up
 * in SkillSystem when a row is filled or tapped.
 */
#include "game/logic/ui/NationWar/WarSkills.h"

#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Skill/AwakeSkillHintFrame.h"

WarSkills::WarSkills(std::string name) : Control(std::move(name)) {
  CreateElem(
      {
          label("title", "ht_22_lc_stroke", {0, 0, 560, 34}).colour("gold"),
          scroll("skills", {0, 40, 500, 100}),
          label("none", "ht_20_lc", {0, 40, 560, 60}).colour("navajowhite"),
      },
      *this, elems_, this);
  const SkillSystem& skills = SkillSystem::getInstance();
  skills_.create(
      elems_.get<Scroll>("skills"), {.row = {100, 100}, .gap = 10, .below = -10, .across = true},
      {panel("frame", "kuang03", {0, 0, 100, 100}), picture("icon", "", {10, 10, 80, 80})},
      {[&skills](ElemList& row, int32_t skill) { row.get("icon").setImage(skills.getSkillIcon(skill)); }, this});
  skills_.on("", {[&skills](int32_t skill) {
               showAwakeSkillHintFrame(skills.getSkillName(skill), skills.getSkillIcon(skill),
                                       skills.getSkillDes(skill), false);  // in a queue none waits for the hero
             }});
}

void WarSkills::setTitles(const char* titleKey, const char* noneKey) {
  elems_.get("title").setTitle(Localize_cns(titleKey));
  elems_.get("none").setTitle(Localize_cns(noneKey));
}

void WarSkills::show(const std::vector<int32_t>& pets) {
  std::vector<int32_t> all;
  // IDs of zero or less are passed over before the lookup, and so are pets without a template or
  // an ultimate. Two pets with the same skill give two icons.
  for (const int32_t pet : pets)
    if (const PetTemplate* kind = pet > 0 ? PetSystem::getInstance().config(pet) : nullptr; kind && kind->ultimate())
      all.push_back(kind->ultimate());
  // This must come before the list is moved away in the next call.
  elems_.get("none").setVisible(all.empty());
  skills_.show(std::move(all));
}
