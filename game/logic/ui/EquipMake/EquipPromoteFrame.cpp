/*
 * Lets the player pay for a new rolled word on a piece and then decide between it and the present
 * one. The piece itself carries the state: finalPromote is the word it bears, tempPromote the one
 * that waits. refresh() shows both and tells showResult() whether a word is waiting, which is how
 * the window passes from paying to choosing. The functions at the end give other code the piece
 * shown here and let it start the repeated roll.
 */
#include "game/logic/ui/EquipMake/EquipPromoteFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/EquipMake/PromotePrice.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Rolls a word that a piece bears besides its own. It waits until the player keeps or drops it.
struct EquipPromoteFrame final : WorkshopWnd {
  using WorkshopWnd::piece;

  // The areas "cost" and "result" cover the same space, each with its own buttons at the bottom,
  // so only one of them is meant to be seen at a time.
  void onLoad() override {
    buildScreen("SHEN_ZHUANG_GAI_ZAO", Layer::Modal);
    CreateElem({
        control<PieceCard>("card", {40, 110, 560, 120}),
        label("word_title", "ht_24_cc_stroke", {40, 308, 560, 36}).says("CURRENT_SHENZHUANG_SHUXING"),
        panel("word_bg", "chongZhuTiao", {40, 360, 560, 80}),
        richText("word", {0, 0, 560, 80}).in("word_bg"),
        richText("hint", {40, 460, 560, 90}),
        label("activity", "ht_18_rc", {360, 585, 240, 26}).colour("gold"),
        area("cost", {0, 0, 640, 960}).untouched(),
        area("cost_bg", {0, 620, 640, 227}).in("cost"),
        panel("cost_bg_card", "tips_xinXiDi02", {10, 0, 620, 227}).in("cost_bg").untouched(),
        label("cost_title", "ht_24_lc_stroke", {24, 8, 120, 36}).in("cost_bg").says("GAI_ZAO_XIAO_HAO"),
        control<PromotePrice>("price", {0, 8, 430, 210}).in("cost_bg").on(CHECK_CHANGE, &EquipPromoteFrame::refresh),
        panel("divider", "tips_hengTiao", {424, 24, 4, 180}).in("cost_bg"),
        control<HolyWater>("water", {426, 56, 196, 125}).in("cost_bg"),
        button("promote_btn", "anNiu2_default", {206, 851, 228, 78}, &EquipPromoteFrame::onClickSendMsgPromote)
            .in("cost")
            .says("JING_LIAN"),
        area("result", {0, 0, 640, 960}).untouched(),
        area("result_bg", {0, 620, 640, 227}).in("result"),
        panel("result_bg_card", "tips_xinXiDi02", {10, 0, 620, 227}).in("result_bg").untouched(),
        label("result_title", "ht_24_lc_stroke", {24, 8, 300, 36}).in("result_bg").says("GAI_ZAO_JIE_GUO"),
        panel("next_bg", "tiHuanTiao", {45, 80, 550, 70}).in("result_bg"),
        richText("next", {0, 0, 550, 70}).in("next_bg"),
        button("keep_btn", "anNiu7_default", {206, 851, 228, 78}, &EquipPromoteFrame::onClickSureReset)
            .in("result")
            .says("EQUIP_INTENSIFY_TIPS18"),
        button("cancel_btn", "anNiu6_default", {460, 851, 107, 88}, &EquipPromoteFrame::onClickCancelReset)
            .in("result"),
        button("onekey_btn", "anNiu7_default", {30, 851, 166, 78}, &EquipPromoteFrame::onClickShowOneKeyPromote)
            .says("ONE_KEY_PROMOTE"),
    });
    elem("return").setPos(460, 851);
    elem("card").child("value")->setVisible(false);
    elem("water").child("bg")->setVisible(false);
    elem<PromotePrice>("price").isNamed = true;
    for (const char* line : {"word", "next"}) elem<RichDisplayer>(line).setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("hint"), "#GANTANHAO" + Localize_cns("DANG_CI_SHUO_MING"),
                 {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, CHONGZHU_WEEK);
    beginsAnew = true;
    // Puts the price and the water into the same state at the start as whenever forget() is called
    // later.
    forget();
  }
  void forget() override {
    elem<PromotePrice>("price").reset();
    elem<HolyWater>("water").untick();
  }
  // Asks for the count that refresh() reads under the same key.
  void askServer() override { Workshop::askCount("NCGZ"); }

  void refresh() override {
    // The piece may vanish while the window is open. This must come before all that follows, which
    // reads piece().
    if (isVisible() && !isThere()) return hideWnd();
    WorkshopWnd::refresh();
    elem<PieceCard>("card").show(piece());
    showWord("word", build().finalPromote);
    showWord("next", build().tempPromote);
    const std::optional<int> count = Workshop::getInstance().count("NCGZ");
    // The optional is tested, not the number in it: an unknown count leaves the line blank, but a
    // count of 0 is still shown.
    elem("activity").setTitle(count ? Localize_cns("GAIZAO_ACTIVITY", *count) : "");
    elem<PromotePrice>("price").refresh();
    elem<HolyWater>("water").show(GAIZAOSHENGSHUI);
    showResult(build().tempPromote.isThere());
    // Greyed but not disabled, so a click still gets to canBePaid().
    elem("promote_btn").setGrey(elem<PromotePrice>("price").refusal());
  }

  void showWord(const char* line, const PromoteWord& word) {
    const std::string none = Localize_cns("NONE");
    // Three cases follow: no word gives the text for none, a known word its description, and a
    // word for which promoteValue() finds nothing the text for none with the first grade in
    // brackets.
    const bool isKnown = equipRules().promoteValue(word);  // tables may have lost what it raised
    AddRdContent(elem<RichDisplayer>(line),
                 !word.isThere() ? none
                 : isKnown       ? promotionText(word, true)
                                 : none + "(" + Localize_cns("GRADE_1") + ")",
                 {.default_color = "navajowhite"});
  }

  void onClickSendMsgPromote() {
    // Payment and water are read at the click. Nothing is changed in the piece here; refresh()
    // shows the outcome from the piece's own data.
    const auto& price = elem<PromotePrice>("price");
    if (price.canBePaid())
      Send<C2G_EQUIP_PROMATE>({piece().data.id, price.payment(), elem<HolyWater>("water").chosen()});
  }

  // Payment and target come from the caller, not from the price and water controls of this window;
  // only the piece is the one shown here.
  void promoteUntil(PromotePayment payment, PromoteTarget target) {
    Send<C2G_EQUIP_PROMATE_ONE_KEY>({piece().data.id, payment, target});
  }
  void onClickShowOneKeyPromote() { pushShowWnd("OneKeyPromoteFrame", false); }

  // Whoever would lose the better word is asked first.
  void onClickSureReset() {
    // Only a strictly lower grade raises the question. If the waiting word has grade 3 and the
    // present one 4, keeping asks and dropping does not; with 3 and 3 neither asks.
    decide(gradeOf(build().tempPromote) < gradeOf(build().finalPromote), "GAI_ZAO_REPLACE_CONFIRM",
           [this] { Send<C2G_EQUIP_PROMATE_CHOOSE>({piece().data.id}); });
  }
  void onClickCancelReset() {
    decide(gradeOf(build().tempPromote) > gradeOf(build().finalPromote), "GAI_ZAO_CANCEL_CONFIRM",
           [this] { Send<C2G_EQUIP_PROMATE_CANCEL>({piece().data.id}); });
  }
  void decide(bool loses, const char* question, std::function<void()> send) {
    // While the repeated roll is under way the click is ignored, for both keeping and dropping.
    if (isBusy<C2G_EQUIP_PROMATE_ONE_KEY>()) return;
    if (!loses) return send();
    // The action runs only after consent, and it reads the id of the piece at that moment rather
    // than at the click.
    ask(Localize_cns(question), {std::move(send), this});
  }

  const EquipBuild& build() const { return piece().data.equip_build; }
  static int gradeOf(const PromoteWord& word) { return equipRules().promoteGrade(word); }
};

REGISTER_WND(EquipPromoteFrame);

}  // namespace

void showEquipPromoteFrame(const Item& piece) { windowOf<EquipPromoteFrame>().onSetItemAndShow(piece); }

// Null while the window is hidden. Otherwise it points to the piece held by the window, so ask
// again instead of storing it.
const Item* pieceToPromote() {
  const auto& window = windowOf<EquipPromoteFrame>();
  return window.isVisible() ? &window.piece() : nullptr;
}
// Meant for when pieceToPromote() gives a piece; the window's piece is used here without a test.
void promoteUntil(PromotePayment payment, PromoteTarget target) {
  windowOf<EquipPromoteFrame>().promoteUntil(payment, target);
}
