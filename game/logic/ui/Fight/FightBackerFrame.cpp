/*
 * Shows a bar of combined skills in battle, with the uses left of each, and casts the one that is
 * tapped. The list in CombinedSkillSystem decides whether there is a bar at all: the events try to
 * show it, and hasSubject() refuses while the list is empty. Updates either make the skills rest
 * or shift their rests, and the list is cleared when the combat ends.
 */
#include <algorithm>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/skill/SkillSystem.h"
#include "game/logic/ui/Fight/SkillBarWnd.h"

namespace {

constexpr int COMMON_REST_MS = 500, ANSWER_MS = 1000;
// The skills begin at 82, so the short bar ends at 488, just left of the first waiting pet at 485
// + 14 = 499.
constexpr float WHOLE = 550, BESIDE_THE_RESERVES = 406;

// The combined skills that the lineup brought into the battle.
struct FightBackerFrame final : SkillBarWnd {
  void init() override {
    RegisterEvent(COMBAT_FIGHT_ADD_ALIEN, &FightBackerFrame::tryShow, this);
    RegisterEvent(COMBAT_FIGHT_ASSIST_SKILL, &FightBackerFrame::onAssistSkillUpdate, this);
    RegisterEvent(COMBAT_END, &FightBackerFrame::onCombatEnd, this);
  }

  bool hasSubject() const override {
    return SkillBarWnd::hasSubject() && !CombinedSkillSystem::getInstance().getFightAssSkillList().empty();
  }
  void tryShow() { showWnd(); }
  void onCombatEnd() { CombinedSkillSystem::getInstance().clearAssSkillList(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 100, 0, 580);
    mRootFrame->setLayer(Layer::Bottom);
    CreateElem({
        panel("bg", "fight_assistTiao", {0, 0, 640, 100}),
        picture("emblem", "skill_heart_assist", {12, 18, 64, 64}),
    });
    buildSkills({82, 3, WHOLE, 94}, {
                                        picture("frame", "kuangKong_1", {-4, -4, 80, 80}).in("skill_").untouched(),
                                        picture("uses_bg", "hongDian", {48, 46, 28, 28}).in("skill_").untouched(),
                                        label("uses", "ht_18_cc_stroke", {0, 0, 28, 28}).in("uses_bg"),
                                    });
    refreshOn(COMBAT_FIGHTER_ADD_EX);
  }

  void refresh() override {
    const auto reserves = FightSystem::getInstance().getAltemateList();
    // The list may hold zeros for empty places, so its length alone doesn't tell whether a pet
    // waits.
    const bool areThere = std::ranges::any_of(reserves, [](int pet) { return pet != 0; });
    // The width is set first, so that the refresh of the base class meets the new one.
    elem("skills").setSize(areThere ? BESIDE_THE_RESERVES : WHOLE, elem("skills").h());
    SkillBarWnd::refresh();
  }

  std::vector<BarSkill> skills() const override {
    std::vector<BarSkill> all;
    for (const auto& [skill, uses] : CombinedSkillSystem::getInstance().getFightAssSkillList())
      all.push_back({.id = skill,
                     .icon = SkillSystem::getInstance().getSkillIcon(skill),
                     .note = std::to_string(uses),
                     .spent = uses <= 0});
    return all;
  }

  void onAssistSkillUpdate(const AssistUpdate& update) {
    if (!isVisible()) return tryShow();
    if (!hasSubject()) return hideWnd();
    // This asks whether a time was sent at all. Without one every skill rests for the common 500
    // ms; with one each rest is moved by it, so an end at 10000 and a time of 2000 give 12000.
    if (!update.cdTime) return restAll(COMMON_REST_MS);
    for (const BarSkill& skill : skills()) restUntil(skill.id, restEnd(skill.id) + *update.cdTime);
    refresh();
  }

  void use(const BarSkill& skill) override {
    restAll(ANSWER_MS);  // a second tap is not meant to use up another one
    FightSystem::getInstance().castAssist(skill.id);
  }
  void tellWhyNot(const BarSkill&) override {
    // Only the common rest has a message; a tap on a spent skill outside it tells nothing.
    if (commonRest()) tip("GONGGONGCD");
  }
};

REGISTER_WND(FightBackerFrame, {.init = true});

}  // namespace
