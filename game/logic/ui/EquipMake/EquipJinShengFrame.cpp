#include "game/logic/ui/EquipMake/EquipJinShengFrame.h"

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Makes a piece the next legend of its line.
struct EquipJinShengFrame final : WorkshopWnd {
  bool hasSubject() const override { return WorkshopWnd::hasSubject() && isThere(); }

  void onLoad() override {
    buildScreen("SHENG_ZHUANG_JIN_SHENG", Layer::Modal);
    CreateElem({
        control<PieceCard>("now", {40, 80, 560, 120}),
        picture("arrow", "yjzh_bg1", {290, 204, 60, 60}),
        control<PieceCard>("next", {40, 268, 560, 120}),
        panel("effect_bg", "tips_xinXiDi", {40, 396, 560, 176}),
        richText("effect", {16, 12, 528, 152}).in("effect_bg"),
        panel("cost", "tips_xinXiDi02", {10, 588, 620, 210}),
        label("cost_title", "ht_24_lc_stroke", {24, 8, 300, 36}).in("cost").says("JIN_SHENG_XIAO_HAO"),
        control<MaterialRow>("materials", {20, 52, 150, 120}).in("cost"),
        richText("powder", {176, 78, 190, 40}).in("cost"),
        control<HolyWater>("feather", {372, 50, 230, 130}).in("cost"),
        label("offer", "ht_18_lc", {320, 12, 290, 28}).in("cost").says("SHENG_ZHUANG_ACTIVITYTIPS").colour("gold"),
        label("rules", "ht_18_cc", {20, 804, 600, 30}).says("GEMS_TIPS_NEW").colour("navajowhite"),
        button("advance_btn", "anNiu2_default", {206, 846, 228, 78}, &EquipJinShengFrame::onClickSendMsgJinSheng)
            .says("JIN_SHENG"),
    });
    elem("now").child("icon")->setTouches(TOUCH_PRESS);
    elem<HolyWater>("feather").icon().mayLeave = true;
    elem<RichDisplayer>("powder").setCentred(false, true);
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, PUSH_ACTIVITY_REFRESH);
    whileShown(JIN_SHENG_SUCCESS, &EquipJinShengFrame::onRecvResult);
  }

  void refresh() override {
    WorkshopWnd::refresh();
    const AdvanceStep* step = nextStep();
    elem("advance_btn").setEnabled(step && isThere());
    for (const char* part : {"now", "arrow", "effect_bg"}) elem(part).setVisible(isThere());
    elem<PieceCard>("now").show(piece());
    if (!step) return;
    showNext(step->destItemEntry);
    elem<MaterialRow>("materials").show(prizesOf(step->item), showAgain());
    AddRdContent(elem<RichDisplayer>("powder"), needText(powder()));
    elem<HolyWater>("feather").show(ADVANCE_FEATHER, showAgain());
    elem("offer").setVisible(Workshop::isWeek("SZJS"));
  }

  // As enhanced as the piece is now; its words are rolled when it comes.
  void showNext(int entry) {
    const Own<Item> next = copyOf(piece());
    next->data.entry = entry;
    next->data.equip_build = {.baseFactorValue = piece().data.equip_build.baseFactorValue};
    next->ref = ItemSystem::getInstance().getItemTemplateInfo(entry);
    elem<PieceCard>("next").show(*next);
    const LegendGear& legend = *equipRules().legend(entry);
    std::string effect = XmlConverter::coloured("cyan", Localize_cns("ADVANCE_WORDS", equipRules().wordCount(entry)));
    if (!legend.info.empty()) effect += "#br" + Localize_cns("SHENG_QI_XIAO_GUO") + legend.info;
    AddRdContent(elem<RichDisplayer>("effect"), effect, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    fitBox(elem("effect_bg"), elem<RichDisplayer>("effect"));
  }

  void onClickSendMsgJinSheng() {
    if (canPay(prizesOf(nextStep()->item)) && canPay({powder()}, showAgain()))
      ask(Localize_cns("JIN_SHENG_CFM"), {&EquipJinShengFrame::advance, this});
  }
  void advance() { Send<C2G_EQUIP_ADVANCE>({piece().data.id, elem<HolyWater>("feather").chosen()}); }

  void onRecvResult(const AdvanceDone& done) {
    hideWnd();
    if (const Item* item = ItemSystem::getInstance().find(done.newItem)) showItemHint(*item, {320, 480});
  }

  const AdvanceStep* nextStep() const { return equipRules().advanceStep(piece().data.entry); }
  Prize powder() const { return {POWDER, EquipRules::advancePowder(*nextStep(), Workshop::isWeek("SZJX"))}; }
};

REGISTER_WND(EquipJinShengFrame);

}  // namespace

void showEquipJinShengFrame(const Item& piece) { windowOf<EquipJinShengFrame>().onSetItemAndShow(piece); }
