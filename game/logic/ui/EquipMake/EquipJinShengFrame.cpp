/*
 * Previews the next legend in a piece's line, shows what the step costs and asks the server for
 * it. onLoad() builds the controls once, and refresh() fills them again on item, hero and activity
 * updates. Display and click both find the step through nextStep(), which looks it up by the
 * current entry and is null when the rules have none. A click passes the cost checks and a
 * question before advance() sends; the reply arrives as an event in onRecvResult().
 */
#include "game/logic/ui/EquipMake/EquipJinShengFrame.h"

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/NextLegendWnd.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Makes a piece the next legend of its line.
struct EquipJinShengFrame final : NextLegendWnd {
  void init() override { RegisterEvent(JIN_SHENG_SUCCESS, &EquipJinShengFrame::onRecvResult, this); }
  void onLoad() override {
    buildLegends("SHENG_ZHUANG_JIN_SHENG", "JIN_SHENG_XIAO_HAO");
    CreateElem({
        picture("material_slot", "kuang02", {60, 52, 100, 100}).in("cost"),
        picture("material_frame", "kuang_1", {65, 57, 90, 90}).in("cost"),  // whatever its quality
        label("offer", "ht_18_cc", {0, 190, 640, 28}).in("cost").says("SHENG_ZHUANG_ACTIVITYTIPS").colour("gold"),
        richText("rules", {20, 818, 600, 30}).untouched(),
        button("advance_btn", "anNiu2_default", {206, 851, 228, 78}, &EquipJinShengFrame::onClickSendMsgJinSheng)
            .says("JIN_SHENG"),
    });
    elem("materials").toFront();
    elem<MaterialRow>("materials").slot = "";
    elem<MaterialRow>("materials").isFramed = false;
    elem<HolyWater>("help").icon().tells = CostTile::Tells::Nothing;
    elem("help").child("bg")->setVisible(false);
    elem<RichDisplayer>("rules").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("rules"), Localize_cns("GEMS_TIPS_NEW"),
                 {.defalut_font = "ht_18_lc_stroke_2_ublack", .default_color = "navajowhite"});
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, PUSH_ACTIVITY_REFRESH);
  }

  void refresh() override {
    WorkshopWnd::refresh();
    const AdvanceStep* step = nextStep();
    // Without a step the button is disabled; a mere lack of materials only greys it, so a click
    // still reaches hasEnough().
    elem("advance_btn").setEnabled(step && isThere());
    elem("advance_btn").setGrey(step && !isCovered(step->item));
    for (const char* part : {"now", "arrow", "effect"}) elem(part).setVisible(isThere());
    elem("next").child("value")->setVisible(isThere());
    // With no further step only the present piece is filled in. Everything below needs the step,
    // powder() included.
    if (!step) return elem<PieceCard>("now").show(piece());
    showNext(step->destItemEntry);
    elem<PieceCard>("next").hideStars();  // it stands for its kind
    showCost(step->item, powder(), ADVANCE_FEATHER);
    elem("offer").setVisible(Workshop::isWeek("SZJS"));
  }

  // The words of the next piece are rolled when it comes.
  void showNext(int entry) {
    const Own<Item> next = nextOf(entry);
    // The preview takes over the rolled base factor alone. The other fields of equip_build fall
    // back to their defaults, so the rolled words of the old piece do not show up in it.
    next->data.equip_build = {.baseFactorValue = piece().data.equip_build.baseFactorValue};
    const bool isMask = next->ref->type == ITEM_TYPE_MASK;
    const std::string header =
        isMask ? Localize_cns("ADD_PROPERTY_PREVIEW", equipRules().wordCount(entry)) : Localize_cns("ADD_PROPERTY");
    showLegends(*next,
                "#cyan_20_stroke_ublack" + header + "#rf#br" + possibleWords(next->data.piece()) + legendText(entry));
  }

  void onClickSendMsgJinSheng() {
    // nextStep() can be used untested because refresh() disables the button when there is none.
    // Materials are tested first, and canPay() is not called if they fall short.
    if (hasEnough(nextStep()->item) && canPay({powder()}))
      askPrice(Localize_cns("JIN_SHENG_CFM"), {&EquipJinShengFrame::advance, this});
  }
  void advance() { Send<C2G_EQUIP_ADVANCE>({piece().data.id, help()}); }
  void onRecvResult(const AdvanceDone& done) { finish(done.newItem); }

  const AdvanceStep* nextStep() const { return equipRules().advanceStep(piece().data.entry); }
  // Must not be called without a next step. The amount depends on the week SZJX, whereas the offer
  // line follows SZJS.
  Prize powder() const { return {POWDER, EquipRules::advancePowder(*nextStep(), Workshop::isWeek("SZJX"))}; }
};

REGISTER_WND(EquipJinShengFrame);

}  // namespace

void showEquipJinShengFrame(const Item& piece) { windowOf<EquipJinShengFrame>().onSetItemAndShow(piece); }
