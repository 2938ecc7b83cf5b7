// The two questions of the holy dragon: whether to hatch it, and whether to open its next skill slot.

#include "game/logic/dragon/DragonSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Sends the order to hatch and closes at once, without waiting for an answer; cancelling only
// hides the window.
struct HolyDragonStartHatchFrame final : BaseWnd {
  void onLoad() override {
    buildPlate({570, 350}, Layer::Top);
    CreateElem({
        richText("question", {40, 40, 490, 180}),
        button("sure_btn", "anNiu7_default", {300, 240, 220, 78}, &HolyDragonStartHatchFrame::onSure)
            .says("TASK_EDIT_NODE_OPTION_CONFIRM"),
        button("cancel_btn", "anNiu7_default", {50, 240, 220, 78}, &HolyDragonStartHatchFrame::hideWnd).says("CANCEL"),
    });
    elem<RichDisplayer>("question").setCentred(true, true);
    elem<RichDisplayer>("question").setRowDistance(5);
    AddRdContent(elem<RichDisplayer>("question"), Localize_cns("HOLY_DRAGON_TEXT4"), {.defalut_font = "ht_20_cc"});
  }
  void onSure() {
    Send<C2G_DRAGON_START_HATCH>();
    hideWnd();
  }
};
REGISTER_WND(HolyDragonStartHatchFrame);

// Shows the price of the next skill slot and orders it. The window stays open after the order: it
// closes when the hole flag comes back as 1, or when a refresh finds no price for a further slot.
struct HolySkillAddSlotFrame final : SlideWnd {
  void onLoad() override {
    buildDialog("WING_SKILL_ADD_SLOT", {440, 490});
    CreateElem({
        panel("frame", "kuang_1", {169, 90, 102, 102}),
        control<CostTile>("cost", {6, 6, 90, 90}).in("frame"),
        label("count", "ht_20_rc_stroke_2_ublack", {6, 70, 88, 26}).in("frame").untouched(),
        button("sure_btn", "anNiu7_default", {110, 246, 220, 78}, &HolySkillAddSlotFrame::onOpen)
            .says("WING_SKILL_ADD_SLOT"),
        richText("tips", {30, 334, 380, 40}),
    });
    auto& cost = elem<CostTile>("cost");
    cost.isFramed = false;
    cost.child("item_count")->setVisible(false);  // it stands in the icon's corner
    cost.back = {"HolyDragonFrame", classname()};
    elem<RichDisplayer>("tips").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("YOU_WILL_SUCCESS"),
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "navajowhite"});
    // SERVER_ANSWERED is among these because the button is blocked while an order is under way,
    // and only another refresh can free it.
    refreshOn(DRAGON_HATCH_INFO, ITEM_UPDATE, SERVER_ANSWERED);
    whileShown(DRAGON_HOLE_FLAG, &HolySkillAddSlotFrame::onAnswer);
  }
  void askServer() override { Send<C2G_DRAGON_INFO>(); }

  void refresh() override {
    const DragonRecord* dragon = DragonSystem::getInstance().getDragonInfo();
    // The table is keyed by the slot to be opened: with 2 open the price is that of slot 3.
    // Without a dragon record none count as open, so slot 1 is priced.
    const auto* price = valueAt(DragonTables::get().skillSlots, (dragon ? dragon->skillSlot : 0) + 1);
    if (!price) return hideWnd();  // all are open
    if (price->itemList.empty()) return;
    // Only the first item of the price is shown and checked, which is why an empty list has to
    // return before this.
    const auto& [item, needed, quality] = price->itemList[0];
    elem<CostTile>("cost").setCost(item, needed);
    elem("count").setTitle(format("%d/%d", ItemSystem::getInstance().ItemCount(item), needed));
    // The refusal is set first, so that an order under way has the last word on whether the button
    // can be pressed.
    setRefusal(elem("sure_btn"), elem<CostTile>("cost").refusal());
    // A second order would pay for the slot after this one.
    if (isUnderWay<C2G_DRAGON_PUNCH_SKILL_HOLE>()) elem("sure_btn").setEnabled(false);
  }
  void onOpen() {
    Send<C2G_DRAGON_PUNCH_SKILL_HOLE>();
    // Redraws without waiting for the answer, so the order just sent blocks the button straight
    // away.
    refresh();
  }
  void onAnswer() {
    // Any other flag leaves the window open, with the price still in view.
    if (DragonSystem::getInstance().getDragonHoleFlag() == 1) hideWnd();
  }
};
REGISTER_WND(HolySkillAddSlotFrame);

}  // namespace
