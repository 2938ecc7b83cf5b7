/*
 * Looks up the name, icon and description of a skill by its home and id, for other callers as well
 * as for the window here. The window keeps the result of its last lookup, and refresh draws from
 * that copy alone.
 */
#include "game/logic/ui/Skill/SkillInfoFrame.h"

#include "game/logic/fairy/FairySystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

// What a skill is called and does.
struct SkillInfoFrame final : SlideWnd {
  // The lookup has to come before showAnew, as hasSubject and refresh read the stored skill.
  void showTips(SkillHome home, int skillId) {
    skill = skillInfo(home, skillId);
    showAnew();
  }
  bool hasSubject() const override { return !skill.name.empty(); }

  void onLoad() override {
    buildDialog("SKILL_INFO_TITLE", {520, 400});
    CreateElem({
        panel("frame", "kuang_1", {40, 84, 106, 106}),
        picture("icon", "", {49, 93, 88, 88}),
        label("name", "ht_24_lc_stroke", {170, 84, 310, 40}).colour("gold"),
        richText("des", {170, 130, 310, 150}),
    });
  }
  void refresh() override {
    elem("icon").setImage(skill.icon);
    elem("name").setTitle(skill.name);
    AddRdContent(elem<RichDisplayer>("des"), skill.des, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    // Comes after the new text is in, since its length differs from skill to skill.
    fitBox(*mRootFrame, elem<RichDisplayer>("des"), 70);
  }

  SkillInfo skill;
};

REGISTER_WND(SkillInfoFrame);

}  // namespace

// Only Spirit is told apart; Wing and Pet both read from SkillSystem. The same number may mean
// another skill in the other system, so home must fit the id.
SkillInfo skillInfo(SkillHome home, int skillId) {
  if (home == SkillHome::Spirit) {
    const FairySystem& fairies = FairySystem::getInstance();
    const FairySkillConfig& skill = fairies.skill(skillId);
    // Filled by position as name, icon, des: all three are strings, so a swap would still compile.
    return {skill.name, fairies.getSkillIcon(skillId), skill.info};
  }
  const SkillSystem& skills = SkillSystem::getInstance();
  return {skills.getSkillName(skillId), skills.getSkillIcon(skillId), skills.getSkillDes(skillId)};
}

void showSkillInfoFrame(SkillHome home, int skillId) { windowOf<SkillInfoFrame>().showTips(home, skillId); }
