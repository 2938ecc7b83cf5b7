// The two questions of the holy dragon: whether to hatch it, and whether to open its next skill slot.

#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/OrderWait.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct HolyDragonStartHatchFrame final : BaseWnd {
  void onLoad() override {
    buildPlate({570, 350}, Layer::Top);
    CreateElem({
        richText("question", {40, 40, 490, 180}),
        button("sure_btn", "anNiu7_default", {50, 240, 220, 78}, &HolyDragonStartHatchFrame::onSure)
            .says("TASK_EDIT_NODE_OPTION_CONFIRM"),
        button("cancel_btn", "anNiu7_default", {300, 240, 220, 78}, &HolyDragonStartHatchFrame::hideWnd).says("CANCEL"),
    });
    elem<RichDisplayer>("question").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("question"), Localize_cns("HOLY_DRAGON_TEXT4"), {.defalut_font = "ht_22_cc"});
  }
  void onSure() {
    Send<C2G_DRAGON_START_HATCH>();
    hideWnd();
  }
};
REGISTER_WND(HolyDragonStartHatchFrame);

struct HolySkillAddSlotFrame final : SlideWnd {
  void onLoad() override {
    buildDialog("WING_SKILL_ADD_SLOT", {520, 360}, {"WING_SKILL_ADD_SLOT", &HolySkillAddSlotFrame::onOpen});
    CreateElem({
        control<CostTile>("cost", {215, 78, 90, 90}),
        richLabel("tips", "ht_20_cc_stroke_2_ublack", {40, 202, 440, 40})
            .says("YOU_WILL_SUCCESS")
            .colour("navajowhite"),
    });
    refreshOn(DRAGON_HATCH_INFO, ITEM_UPDATE, MSG_WAIT_END);
    whileShown(DRAGON_HOLE_FLAG, &HolySkillAddSlotFrame::onAnswer);
  }
  void onShow() override {
    opening.end();
    SlideWnd::onShow();
  }
  void askServer() override { Send<C2G_DRAGON_INFO>(); }

  void refresh() override {
    const DragonRecord* dragon = DragonSystem::getInstance().getDragonInfo();
    const auto* price = valueAt(DragonTables::get().skillSlots, (dragon ? dragon->skillSlot : 0) + 1);
    if (!price) return hideWnd();  // all are open
    if (price->itemList.empty()) return;
    elem<CostTile>("cost").setCost(price->itemList[0].entry, price->itemList[0].count);
    elem("sure_btn").setEnabled(elem<CostTile>("cost").isEnough() && !opening.isOn());
  }
  void onOpen() {
    Send<C2G_DRAGON_PUNCH_SKILL_HOLE>();
    opening.begin();
    refresh();
  }
  void onAnswer() {
    opening.end();
    DragonSystem::getInstance().getDragonHoleFlag() == 1 ? hideWnd() : refresh();
  }

  OrderWait opening;  // a second tap would pay for the slot after this one
};
REGISTER_WND(HolySkillAddSlotFrame);

}  // namespace
