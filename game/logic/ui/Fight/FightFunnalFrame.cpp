/*
 * Fills a skill bar with the skills of the hero's wings and casts them with the energy they have.
 * A skill without a target type is cast at once; any other opens the target window first and stays
 * marked in aiming until that window is hidden. The target window casts through castFunnalSkill(),
 * so both ways end in cast(), which starts the common rest. Events from the battle bring new
 * energy and longer rests back to the bar.
 */
#include "game/logic/ui/Fight/FightFunnalFrame.h"

#include <algorithm>

#include "game/logic/fight/WingSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Fight/FightFunnalTargetFrame.h"
#include "game/logic/ui/Fight/SkillBarWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "launch/framework/Log.h"

namespace {

constexpr int COMMON_REST_MS = 1500;

// What the hero's wings can do, and the energy that they have for it.
struct FightFunnalFrame final : SkillBarWnd {
  void init() override { RegisterEvent(COMBAT_FIGHT_ADD_ALIEN, &FightFunnalFrame::onFighterAdd, this); }
  void onFighterAdd() { showWnd(); }

  // The bar appears only if wings stand in their place on the left and belong to this hero, not to
  // someone else fighting on that side.
  bool hasSubject() const override {
    const FightActor* wings = GetFightActorByPos(FIGHT_LEFT, FUNNAL_ACTOR_POS);
    return SkillBarWnd::hasSubject() && WingSystem::canWingFight() && wings &&
           wings->roleId() == GetHeroProperty(HERO_ID);
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 91, 0, 869);
    mRootFrame->setLayer(Layer::Top);
    CreateElem({
        panel("bg", "fight_funnalTiao", {0, 0, 640, 91}),
        panel("sum_mp_bg", "fight_energyKuang", {6, 10, 127, 70}),
        picture("wings", "skill_wings_energy", {14, 20, 50, 50}),
        label("sum_mp", "ht_20_lc_stroke", {72, 30, 56, 30}),
    });
    // These parts are built for each skill: the strip hangs on the skill's control, and the icon
    // and the cost hang on the strip.
    buildSkills({140, -2, 460, 93}, {
                                        panel("need_mp_bg", "tiao", {0, 47, 72, 25}).in("skill_").untouched(),
                                        picture("need_mp_icon", "skill_wings_energy", {2, 2, 21, 21}).in("need_mp_bg"),
                                        label("need_mp", "ht_18_cc_stroke", {24, 0, 46, 25}).in("need_mp_bg"),
                                    });
    whileShown(COMBAT_FIGHT_FUNNAL_POINT, &FightFunnalFrame::onFunnalPointUpdate);
    whileShown(COMBAT_FIGHT_SPIRIT_CD, &FightFunnalFrame::onFunnalCDUpdate);
    whileShown(UI_HIDE, &FightFunnalFrame::onUIHide);
  }

  void onShow() override {
    // A choice left open when the bar was last hidden must not come back as a marked skill.
    aiming = 0;
    mRootFrame->liftTo(Layer::Bottom);
    sendToBack(*mRootFrame);  // what is open already stays before it
    SkillBarWnd::onShow();
  }

  static void hideTargets() { WngMrg::getInstance().hideWindow("FightFunnalTargetFrame"); }

  // Held between 0 and what the wings can store: with room for 100, a count of 120 shows as 100.
  // The upper bound must not be negative, as std::clamp needs its bounds in order.
  static int energy() { return std::clamp(FightSystem::getInstance().getFunnalPoint(), 0, WingSystem::getEnergy()); }

  void refresh() override {
    elem("sum_mp").setTitle(std::to_string(energy()));
    SkillBarWnd::refresh();
  }

  // Built afresh at each call, so that ready follows the energy. A cost of 30 is ready at 30 and
  // not at 29.
  std::vector<BarSkill> skills() const override {
    std::vector<BarSkill> all;
    for (const int skill : WingSystem::skills()) {
      const SpiritSkill* config = WingSystem::SpiritSkillConfig(skill);
      if (!config) {
        Log::Warning("FightFunnalFrame.updateSkillIcon skill %s's config is empty!", skill);
        // Only this skill is left out. use() relies on it, since it reads the config of a skill on
        // the bar without looking whether there is one.
        continue;
      }
      all.push_back({.id = skill,
                     .icon = WingSystem::getSkillIcon(skill),
                     .note = std::to_string(config->Point),
                     .ready = config->Point <= energy() && !FightSystem::getInstance().isFightEnding(),
                     .advanced = config->aoyi});
    }
    return all;
  }
  int markedSkill() const override { return aiming; }

  void use(const BarSkill& skill) override {
    const int targetType = WingSystem::SpiritSkillConfig(skill.id)->targetType;
    // Type 0 needs no choice, and so the list of targets is empty.
    if (!targetType) return void(cast(skill.id, {}));
    showFightFunnalTargetFrame(targetType, skill.id);
    // Set after the window is opened: should the opening hide an earlier one, onUIHide() would put
    // aiming back to 0.
    aiming = skill.id;
    refresh();
  }

  // While skills are paused nothing changes: no rest begins, and the target window stays open for
  // another try. Otherwise the common rest starts, the target window closes and the skill goes to
  // the battle.
  bool cast(int skill, std::vector<int> targetList) {
    if (FightSystem::getInstance().isPauseSkill()) {
      tip("FIGHT_DONGJIE");
      return false;
    }
    restAll(COMMON_REST_MS);
    hideTargets();
    FightSystem::getInstance().castSpirit(skill, std::move(targetList));
    return true;
  }

  // The reasons are tried in order and the first that fits is told. Lack of energy comes last, as
  // what remains when no rest runs and the battle isn't ending.
  void tellWhyNot(const BarSkill& skill) override {
    tip(commonRest()                                 ? "GONGGONGCD"
        : restEnd(skill.id)                          ? "JINENGCD"
        : FightSystem::getInstance().isFightEnding() ? "FIGHT_JIESHU"
                                                     : "FIGHT_SKILL_NO_RP");
  }

  void onFunnalPointUpdate(const FunnalPoint& update) {
    // An update for a skill that isn't among the hero's own starts no rest here, though the energy
    // is drawn again all the same.
    if (contains(WingSystem::skills(), update.skillId)) restUntil(update.skillId, update.cooldownTime);
    refresh();
  }

  void onFunnalCDUpdate(const SpiritRest& rest) {
    if (rest.side != FIGHT_LEFT) return;
    hideTargets();
    // The new time is added to the rests that already run. With 600 ms of common rest left and a
    // cdTime of 1000, the common rest becomes 1600 ms.
    prolongRests(rest.cdTime);
    restAll(commonRest() + rest.cdTime);
  }

  void onUIHide(const UIHideEvent& hidden) {
    // Other windows are hidden during a battle too, and they must not end the choice.
    if (hidden.window->classname() != "FightFunnalTargetFrame") return;
    aiming = 0;
    refresh();
  }

  int aiming = 0;  // the skill whose target the player chooses
};

REGISTER_WND(FightFunnalFrame, {.init = true});

}  // namespace

bool castFunnalSkill(int skillId, std::vector<int> targetList) {
  return windowOf<FightFunnalFrame>().cast(skillId, std::move(targetList));
}

// The target window asks this before it closes on a press outside itself, so that the player can
// go straight to another skill. A hidden bar still has a place, hence the look at isVisible().
bool isOnFunnalBar(Point at) {
  const FightFunnalFrame& bar = windowOf<FightFunnalFrame>();
  return bar.isVisible() && bar.getRootFrame()->place().contains(at);
}
