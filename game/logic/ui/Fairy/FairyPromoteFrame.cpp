/*
 * Shows the price of raising one skill and sends the request for it. The entry function stores the
 * skill id before it shows the window, and each refresh looks the price up by that id to set the
 * tile and the button's refusal. A press sends the request and marks `promoted` as waiting. The
 * window closes itself once FAIRY_SKILL_PROMOTE arrives for such a request and the stored result
 * is good.
 */
#include "game/logic/ui/Fairy/FairyPromoteFrame.h"

#include "game/logic/fairy/FairySystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/PlainCost.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct FairyPromoteFrame final : SlideWnd {
  void showMessageFrame(int skill) {
    skillId = skill;
    showWnd();
  }

  bool hasSubject() const override { return skillId; }

  void onLoad() override {
    buildDialog("FAIRY_PROSKILL_TITLE1", {520, 370}, {"FAIRY_PROSKILL_TITLE1", &FairyPromoteFrame::onpromoteSkill});
    CreateElem({
        control<PlainCost>("cost", {215, 78, 90, 90}),
        richText("tips", {40, 196, 440, 56}),
    });
    elem("cost").on(MOUSE_UP, {&FairyPromoteFrame::onpromoteSkillItemClick, this});
    elem<RichDisplayer>("tips").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("FAIRY_PROSKILL_TITLE2"), {.defalut_font = "ht_18_lc"});
    elem<CostTile>("cost").tells = CostTile::Tells::Nothing;
    refreshOn(ITEM_UPDATE);
    whileShown(FAIRY_SKILL_PROMOTE, &FairyPromoteFrame::promoteSkillResult);
  }

  // The tile gets its cost before it is asked for a refusal, since that answer depends on the
  // cost. Without a price for this id the tile hides and the button refuses with COMBINED_TIPS26.
  void refresh() override {
    const FairySystem& system = FairySystem::getInstance();
    const FairySkillLvUpConfig* price = valueAt(system.tables().skillLevels, skillId);
    auto& cost = elem<CostTile>("cost");
    cost.setVisible(price);
    if (price) cost.setCost(price->cost.entry, price->cost.count);
    setRefusal(elem("sure_btn"), price ? cost.refusal() : WhyNot("COMBINED_TIPS26"));
  }

  void onpromoteSkill() {
    Send<C2G_FAIRY_SKILL_LEVEL_UP>({.skillId = skillId});
    promoted.ask(*this);
  }

  // With enough of the item a tap only explains it. Otherwise the windows behind and this one are
  // hidden first, and then the ways to get the item are shown.
  void onpromoteSkillItemClick(const GuiArgs& args) {
    const auto& cost = elem<CostTile>("cost");
    const int entry = cost.entry();
    if (cost.isEnough()) return showItemHint(entry, args.at);
    for (const char* behind : {"FariyPromoteSkillListFrame", "FairyListFrame"})
      WngMrg::getInstance().hideWindow(behind);
    hideWnd();
    showHowToGet(entry, 0, {});
  }

  // take() runs first, so the result is not even read unless this window was waiting for one.
  void promoteSkillResult() {
    if (promoted.take() && FairySystem::getInstance().getSkillPromoResult()) hideWnd();
  }

  int skillId = 0;
  Awaited promoted;
};

REGISTER_WND(FairyPromoteFrame);

}  // namespace

void showFairyPromoteFrame(int skillId) { windowOf<FairyPromoteFrame>().showMessageFrame(skillId); }
