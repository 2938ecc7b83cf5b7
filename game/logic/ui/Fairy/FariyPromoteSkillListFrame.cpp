/*
 * Shows how far each skill has come, leads to the window that raises it, and shows the holes that
 * protect skills under a lock button. Levels and holes are asked of the server when the window
 * needs them, and until the list is known showWaiting() keeps the holes hidden. Each refresh then
 * takes one copy of the list and sets the strip, the invitation to the next hole and the lock
 * button from it. The companion matters only for the rows, where its level decides about the
 * button.
 */
#include "game/logic/ui/Fairy/FariyPromoteSkillListFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyAddSlotFrame.h"
#include "game/logic/ui/Fairy/FairyLockSkillFrame.h"
#include "game/logic/ui/Fairy/FairyPromoteFrame.h"
#include "game/logic/ui/Fairy/FairySkillRow.h"
#include "game/logic/ui/Fairy/HoleStrip.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// A row whose skill has exactly this level loses its button.
constexpr int TOP_SKILL_LEVEL = 3;

struct FariyPromoteSkillListFrame final : SlideWnd {
  void showFor(int64_t fairy, BaseWnd* opener) {
    fairyId = fairy;
    showWnd(opener);
  }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("", Layer::Top);
    CreateElem({
        panel("holes_bg", "tips", {20, 76, 600, 220}),
        control<HoleStrip>("holes", {37, 98, 566, 102}),
        button("lock_btn", "anNiu2_default", {220, 218, 200, 66}, &FariyPromoteSkillListFrame::onLockSkill)
            .inFont("ht_20_cc_stroke"),
        scroll("scroll", {24, 308, 606, 456}),
        richText("tips", {30, 790, 480, 80}),
    });
    elem<HoleStrip>("holes").tapped = [this](int hole) { onHole(hole); };
    skills.create(elem<Scroll>("scroll"), {.row = SKILL_ROW}, fairySkillRow(),
                  {&FariyPromoteSkillListFrame::fillRow, this});
    skills.on("act", {&FariyPromoteSkillListFrame::onPromoteSkill, this});
    AddRdContent(elem<RichDisplayer>("tips"),
                 Localize_cns("FAIRY_PROSKILL_TITLE8") + Localize_cns("FAIRY_PROSKILL_TITLE9"),
                 {.defalut_font = "ht_18_lc"});
    refreshOn(FAIRY_UPDATE, FAIRY_PROMOTE_UPDATE);
  }

  void askServer() override { Send<C2G_FAIRY_SKILL_LEVEL_UP_DATA>(); }

  // Takes the light off the invited hole before the window goes; refresh() sets it again.
  void onHide() override {
    elem<HoleStrip>("holes").invite(0);
    SlideWnd::onHide();
  }

  // Returns a copy, and an empty record while the list is unknown, so callers need no test for
  // null.
  static FairySkills record() {
    const FairySkills* skills = FairySystem::getInstance().getSkillProList();
    return skills ? *skills : FairySkills();
  }

  // Another server may tell only now how many holes are open.
  bool showWaiting() override {
    // True means that the window still waits. The rows are drawn again meanwhile, without the
    // holes.
    const bool isKnown = FairySystem::getInstance().getSkillProList();
    for (const char* name : {"holes", "lock_btn"}) elem(name).setVisible(isKnown);
    if (!isKnown) skills.refresh();
    return !isKnown;
  }

  void refresh() override {
    const FairySkills own = record();
    for (const char* name : {"holes", "lock_btn"}) elem(name).setVisible(true);
    skills.show(FairySystem::getInstance().firstSkills());
    auto& holes = elem<HoleStrip>("holes");
    holes.show(own);
    // With 3 holes open the fourth is invited; once all are open, 0 takes the light away. This
    // must follow show(), which puts the padlock back on every closed hole, the invited one too.
    holes.invite(own.holeCount < FAIRY_HOLES ? own.holeCount + 1 : 0);
    elem("lock_btn")
        .setTitle(Localize_cns(own.lockSkillList.empty() ? "FAIRY_PROSKILL_TITLE3" : "FAIRY_PROSKILL_TITLE10"));
  }

  void fillRow(ElemList& elems, const FairySkillConfig& first) {
    const FairySystem& system = FairySystem::getInstance();
    fillFairySkillRow(elems, first, system.getFairyInfo(fairyId));
    elems.get("act").setTitle(Localize_cns("FAIRY_PROSKILL_TITLE1"));
    // Has to come after fillFairySkillRow(), which sets the button's visibility by the companion's
    // level.
    if (system.grownSkill(first.skillId).level == TOP_SKILL_LEVEL) elems.get("act").setVisible(false);
  }

  // With 3 holes open, a tap on the fourth leads to opening it and a tap on the fifth only tells
  // that it is locked. On an open hole the tip depends on whether a skill sits in it.
  void onHole(int hole) {
    const int open = record().holeCount;
    if (hole == open + 1) return showFairyAddSlotFrame();
    tip(hole > open                                           ? "CLICK_LOCK_INFO"
        : FairySkills::skillIn(record().fairySkillList, hole) ? "LONG_DOWN_INFO"
                                                              : "FAIRY_PROSKILL_TITLE6");
  }

  // Passes the id of the first level, by which the price is looked up, not that of the present
  // one.
  void onPromoteSkill(const FairySkillConfig& first) { showFairyPromoteFrame(first.skillId); }
  void onLockSkill() { showFairyLockSkillFrame(!record().lockSkillList.empty()); }

  int64_t fairyId = 0;
  RecordList<FairySkillConfig> skills;
};

REGISTER_WND(FariyPromoteSkillListFrame);

}  // namespace

void showFariyPromoteSkillListFrame(int64_t fairyId, BaseWnd* opener) {
  windowOf<FariyPromoteSkillListFrame>().showFor(fairyId, opener);
}
