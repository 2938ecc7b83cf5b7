/*
 * Lays out and fills one row of a skill list. The picture, name, level and text come from the
 * level the skill has reached, while the age limit comes from its first level.
 */
#include "game/logic/ui/Fairy/FairySkillRow.h"

#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"

ElemTable fairySkillRow() {
  // "act" and "needs" take up the same place at the right, so at most one of them may be visible.
  return {
      panel("bg", "wuPinhengTiao", {0, 0, SKILL_ROW.w, SKILL_ROW.h}),
      picture("icon", "", {16, 17, 90, 90}),
      label("name", "ht_24_lc_stroke", {122, 8, 250, 34}),
      label("level", "ht_20_lc", {380, 8, 70, 34}).colour("gold"),
      richText("info", {122, 44, 306, 74}),
      button("act", "anNiu2_default", {442, 32, 136, 62}).inFont("ht_20_cc_stroke"),
      richText("needs", {442, 30, 138, 70}),
  };
}

void fillFairySkillRow(ElemList& elems, const FairySkillConfig& first, const FairyRecord* fairy) {
  const FairySystem& system = FairySystem::getInstance();
  const FairySkillConfig& skill = system.grownSkill(first.skillId);
  elems.get("icon").setImage(system.getSkillIcon(skill.skillId));
  elems.get("name").setTitle(skill.name);
  elems.get("level").setTitle(levelText(skill.level));
  elems.get("level").setVisible(skill.level != 1);
  AddRdContent(elems.get<RichDisplayer>("info"), skill.info, {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
  // With a limit of 30 a companion of level 30 gets the button, and one of level 29 the note in
  // red. Without a companion neither shows.
  const bool old = fairy && fairy->level >= first.limit;
  elems.get("act").setVisible(old);
  elems.get("needs").setVisible(fairy && !old);
  AddRdContent(elems.get<RichDisplayer>("needs"), std::to_string(first.limit) + Localize_cns("SKILL_UNLOCK_INFO"),
               {.defalut_font = "ht_18_cc", .default_color = "red"});
}
