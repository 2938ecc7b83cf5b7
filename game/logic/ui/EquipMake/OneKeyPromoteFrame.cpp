/*
 * Lets the player choose a target grade and a way to pay, then starts a run of promotions. The
 * piece is not held here but asked for through pieceToPromote whenever it is needed, so one that
 * has gone is noticed. A change of target, payment, items or hero data leads to refresh, which
 * redraws the price and greys the button by the same refusal that the click checks.
 */
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/EquipMake/EquipPromoteFrame.h"
#include "game/logic/ui/EquipMake/PromotePrice.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Promotes the piece of the window behind until its word is as good as the player asks.
struct OneKeyPromoteFrame final : BaseWnd {
  bool hasSubject() const override { return pieceToPromote(); }

  void onLoad() override {
    buildScreen("ONE_KEY_PROMOTE", {.layer = Layer::Top, .size = {640, 610}});
    setHideRelateWnd(false);  // the window behind stays
    CreateElem({
        richText("tips", {32, 66, 576, 46}),
        tab("target", &OneKeyPromoteFrame::refresh),
        checkBox("orange", "anNiu_tab", {32, 112, 576, 83}).says("ONE_KEY_ORANGE_TIPS").of("target"),
        checkBox("red", "anNiu_tab", {32, 196, 576, 83}).says("ONE_KEY_RED_TIPS").of("target"),
        area("cost", {0, 280, 640, 250}),
        panel("cost_card", "tips_xinXiDi02", {10, 0, 620, 250}).in("cost").untouched(),
        label("cost_title", "ht_20_lc", {24, 10, 200, 34})
            .in("cost")
            .says("ONE_KEY_PROMOTE_TIPS2")
            .colour("navajowhite"),
        control<PromotePrice>("price", {60, 30, 430, 210}).in("cost").on(CHECK_CHANGE, &OneKeyPromoteFrame::refresh),
        button("turn", "anNiu2_default", {212, 530, 216, 78}, &OneKeyPromoteFrame::onTurnBtnClick)
            .says("ONE_KEY_PROMOTE_TIPS3"),
    });
    elem<PromotePrice>("price").back = {"EquipPromoteFrame", "OneKeyPromoteFrame"};
    elem("return").setPos(490, 526);
    AddRdContent(elem<RichDisplayer>("tips"), "#GANTANHAO" + Localize_cns("ONE_KEY_PROMOTE_TIPS"),
                 {.defalut_font = "ht_18_lc", .default_color = "oldlace"});
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE);
    beginsAnew = true;
    // Selects orange and powder, so that the first refresh has a target and a payment to read.
    forget();
  }
  void forget() override {
    elem<Tab>("target").select(0);
    elem<PromotePrice>("price").reset();
  }

  void refresh() override {
    elem<PromotePrice>("price").refresh();
    elem("turn").setGrey(refusal());
  }

  PromoteTarget target() const { return elem<Tab>("target").selected() == 0 ? TARGET_ORANGE : TARGET_RED; }

  // Nobody gets powder for a word that is good already.
  const char* refusal() const {
    const auto& price = elem<PromotePrice>("price");
    // With the price at hand nothing is refused; the grade of the word matters for the reason
    // given when the price is short.
    if (price.isEnough()) return nullptr;
    const Item* piece = pieceToPromote();
    if (!piece) return price.refusal();
    const EquipBuild& build = piece->data.equip_build;
    // Orange is one grade below red: a word at RED_PROMOTION - 1 meets the orange target but not
    // the red one.
    const int wanted = target() == TARGET_RED ? RED_PROMOTION : RED_PROMOTION - 1;
    if (equipRules().isPerfect(build.finalPromote)) return "RESULT_WORK_GOOD_ENOUGH";
    if (equipRules().promoteGrade(build.tempPromote) >= wanted) return "RESULT_WORK_WAITS";
    // Null for powder, so the button stays lit and a click goes on to canBePaid, which leads to
    // more powder.
    return price.refusal();
  }
  void onTurnBtnClick() {
    // The piece may have gone since the last refresh.
    if (!pieceToPromote()) return hideWnd();
    if (const char* why = refusal()) return tip(why);
    if (!elem<PromotePrice>("price").canBePaid()) return;
    promoteUntil(elem<PromotePrice>("price").payment(), target());
    popShowWnd();
  }
};

REGISTER_WND(OneKeyPromoteFrame);

}  // namespace
