/*
 * Lets the player pick skill holes and pay to have those skills locked or, in its other mode, ask
 * for all locks to be lifted. setChangeLockedSkills sets the mode, and refresh checks it against
 * the server's lock list and drops picks that have gone stale. A touch on a hole runs
 * onSkillIconTips, which edits skillToLock and lets refreshControlData redraw marks, price and
 * button. The button runs onLockSkills, which asks first and then sends a request. The window
 * never writes to the lock list; it redraws when an update arrives.
 */
#include "game/logic/ui/Fairy/FairyLockSkillFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/HoleStrip.h"
#include "game/logic/ui/Fairy/PlainCost.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr ConfirmFrom LOCK_SKILL{"LOCK_SKILL"};

// Locks chosen skills in their holes, for a price. While some are locked it only frees all of them.
struct FairyLockSkillFrame final : SlideWnd {
  void setChangeLockedSkills(bool unlocks) {
    changeLockedSkills = unlocks;
    showWnd();
  }

  void onLoad() override {
    buildScreen("SELECT_LOCK_SKILLS", Layer::Top);
    CreateElem({
        panel("rules_bg", "tips_xinXiDiTiao", {30, 84, 580, 116}),
        richText("rules", {50, 100, 540, 84}),
        label("tips", "ht_20_cc", {30, 214, 580, 40}).fits().says("LOCK_SKILLS_TIPS").colour("gold"),
        panel("holes_bg", "tips", {20, 262, 600, 144}),
        control<HoleStrip>("holes", {37, 284, 566, 102}),
        panel("cost_bg", "tips_xinXiDiTiao", {180, 430, 280, 198}),
        label("cost_title", "ht_24_cc_stroke", {180, 440, 280, 40}).fits().says("LOCK_SKILL_COST"),
        control<PlainCost>("cost", {272, 490, 96, 96}),
        button("lock_btn", "anNiu2_default", {210, 640, 220, 78}, &FairyLockSkillFrame::onLockSkills),
        button("why_btn", "jl_nengLi", {446, 652, 54, 54}, &FairyLockSkillFrame::onWhy),
    });
    elem<HoleStrip>("holes").tapped = [this](int hole) { onSkillIconTips(hole); };
    elem<CostTile>("cost").back = {"FairyListFrame", "FariyPromoteSkillListFrame", classname()};
    AddRdContent(elem<RichDisplayer>("rules"),
                 Localize_cns("FAIRY_PROSKILL_TITLE4") + "#br" + Localize_cns("FAIRY_PROSKILL_TITLE5"),
                 {.defalut_font = "ht_18_lc"});
    refreshOn(FAIRY_PROMOTE_UPDATE, ITEM_UPDATE);
  }

  void askServer() override { Send<C2G_FAIRY_SKILL_LEVEL_UP_DATA>(); }

  static const FairySkills* record() { return FairySystem::getInstance().getSkillProList(); }

  void refresh() override {
    // The record can be null, and then nothing is drawn.
    const FairySkills* skills = record();
    if (!skills) return;
    // This must come before the next test. Once no lock is left, an unlocking window turns into a
    // picking one and stays open, while a picking window that finds locks closes itself.
    if (skills->lockSkillList.empty()) changeLockedSkills = false;
    if (!changeLockedSkills && !skills->lockSkillList.empty()) return slideOut();  // the skills are locked now
    // If hole 2 was picked with skill 501 and now holds 502, or nothing, the pick is dropped, so
    // that the player never pays for a skill he did not choose.
    if (!changeLockedSkills)
      std::erase_if(skillToLock, [&](const FairyHole& picked) {  // what the hole holds now is another skill
        return FairySkills::skillIn(skills->fairySkillList, picked.hole) != picked.skillId;
      });
    elem("lock_btn").setTitle(Localize_cns(changeLockedSkills ? "ONE_KEY_CANCEL" : "LOCK_SKILLS"));
    elem<HoleStrip>("holes").show(withEachLock(*skills));
    refreshControlData();
  }

  // A locked skill is so in each hole that holds it, as a touch there says.
  static FairySkills withEachLock(FairySkills skills) {
    // Begins with all learned skills and keeps those whose id is in the lock list, whatever hole
    // the entry names: a lock on skill 7 also marks a second hole with skill 7. The record is
    // passed by value, so the shared one stays as it was.
    std::vector<FairyHole> locked = skills.fairySkillList;
    std::erase_if(locked, [&skills](const FairyHole& hole) {
      return !findBy(skills.lockSkillList, &FairyHole::skillId, hole.skillId);
    });
    skills.lockSkillList = std::move(locked);
    return skills;
  }

  bool isPicked(int hole) const { return FairySkills::skillIn(skillToLock, hole); }
  bool hasPicked() const { return !skillToLock.empty() && price(); }

  // The table row is the number of picks, at least 1: no pick and one pick both read row 1, three
  // picks read row 3. The result can be null, so callers test it, directly or through hasPicked().
  const FairyLockConfig* price() const {
    return valueAt(FairySystem::getInstance().tables().locks, std::max(1, int(skillToLock.size())));
  }

  void refreshControlData() {
    for (int hole = 1; hole <= FAIRY_HOLES; ++hole)
      elem<HoleStrip>("holes").mark(hole, !changeLockedSkills && isPicked(hole));
    // With nothing to pay for, the tile still shows the item, but with a count of 0.
    const bool isFree = changeLockedSkills || skillToLock.empty();
    if (price()) elem<CostTile>("cost").setCost(price()->cost.entry, isFree ? 0 : price()->cost.count);
    // hasPicked() has to stand first: it proves that price() is not null before the cost is read.
    elem("lock_btn").setGrey(!changeLockedSkills && (!hasPicked() || whyShort({price()->cost})));
  }

  void onSkillIconTips(int hole) {
    const FairySkills* skills = record();
    if (!skills) return;
    const int skill = FairySkills::skillIn(skills->fairySkillList, hole);
    if (hole > skills->holeCount) return tip("SKILL_LOCK_TIPS");
    if (!skill) return tip("SKILL_SLOT_TIPS");
    // A second touch takes the pick back. This is tested before the limits below, so a pick can be
    // undone even when no further one is allowed.
    if (!changeLockedSkills && isPicked(hole)) {
      std::erase_if(skillToLock, [hole](const FairyHole& picked) { return picked.hole == hole; });
      return refreshControlData();
    }
    if (findBy(skills->lockSkillList, &FairyHole::skillId, skill)) return tip("THE_SKILL_IS_LOCKED");
    if (changeLockedSkills) return tip("UNLOCK_SKILLS_TIPS");
    // One learned skill has to stay unpicked. With 4 skills and 2 picks, 4 <= 3 is false and a
    // third is taken; with 3 picks, 4 <= 4 refuses the fourth.
    if (skills->fairySkillList.size() <= skillToLock.size() + 1) return tip("LOCK_TOO_MUCH");
    skillToLock.push_back({hole, skill});
    refreshControlData();
  }

  void onLockSkills() {
    // Unlocking sends no list, as it frees every lock at once, and it never looks at the price.
    if (changeLockedSkills) return ask(Localize_cns("CONFIRM_UNLOCK_SKILLS"), [] { Send<C2G_FAIRY_SKILL_UNLOCK>(); });
    if (!hasPicked()) return tip(record() && record()->fairySkillList.empty() ? "FAIRY_LOCK_EMPTY" : "FAIRY_LOCK_NONE");
    if (const char* why = whyShort({price()->cost})) return tip(why);
    // Only what the spirit learns moves its skills.
    askUnlessVain(Localize_cns("CONFIRM_LOCK_SKILLS", price()->cost.count,
                               ItemSystem::getInstance().getItemName(price()->cost.entry), int(skillToLock.size())),
                  LOCK_SKILL.at(price()->cost.count),
                  FairySystem::getInstance().hasLearnedAll() ? "FAIRY_LEARNED_ALL" : nullptr,
                  {[picked = skillToLock] { Send<C2G_FAIRY_SKILL_LOCK>({picked}); }, this});
  }

  void onWhy() { tip("LOCK_SKILL_TIPS"); }

  bool changeLockedSkills = false;
  // Holds the skill along with the hole, so that refresh can tell when a hole's content has
  // changed.
  std::vector<FairyHole> skillToLock;
};

REGISTER_WND(FairyLockSkillFrame);

}  // namespace

void showFairyLockSkillFrame(bool unlocks) { windowOf<FairyLockSkillFrame>().setChangeLockedSkills(unlocks); }
