// What the player should know of the relic mines.

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

// Shows the rules as one running text, put together in onLoad() because it depends on nothing that
// changes while the game runs.
struct RelicDescribeFrame final : BaseWnd {
  void onLoad() override {
    // The number of numbered rule texts: a twelfth would stay unseen until this is raised.
    constexpr int TEXTS = 11;
    buildDialog("BTN_GUIZESHUOMING", {615, 760});
    mRootFrame->off(GuiEvent::ModalScreen);
    CreateElem({richText("content", {30, 76, 555, 580})});
    elem<RichDisplayer>("content").setRowDistance(5);
    std::string rules = "#space#space";
    // The break goes before each text but the first, so the indent stands directly before text 1
    // and no empty line trails after text 11.
    for (int i = 1; i <= TEXTS; ++i)
      rules += (i > 1 ? "#br" : "") + Localize_cns("RELIC_HELP_TEXT" + std::to_string(i));
    AddRdContent(elem<RichDisplayer>("content"), rules, {.defalut_font = "ht_18_lc"});
  }
};
REGISTER_WND(RelicDescribeFrame);

// The hero has come into a mine, or out of one.
struct RelicTipsFrame final : BaseWnd {
  enum WndTypeConfig : int { OUT = 1, IN };
  // One window serves both messages. The type must be set before showing, as refresh() chooses the
  // text and the button's title by it.
  void setWndTypeAndShow(WndTypeConfig type) {
    curWndType = type;
    showAnew();
  }
  void onLoad() override {
    buildScreen("", {.look = "Wnd/template06", .layer = Layer::Modal, .size = {450, 400}});
    // Puts the return button to the right of the sure button, which reaches from 40 to 270.
    elem("return").setPos(300, 286);
    CreateElem({richText("content", {30, 50, 390, 200}).untouched(),
                button("sure_btn", "anNiu2_default", {40, 288, 230, 84}, &RelicTipsFrame::hideWnd)
                    .inFont("ht_24_cc_stroke_saddlebrown")});
    elem<RichDisplayer>("content").setCentred(true, true);
  }
  void refresh() override {
    AddRdContent(elem<RichDisplayer>("content"), Localize_cns(curWndType == IN ? "RELIC_TIPS2" : "RELIC_TIPS1"),
                 {.defalut_font = "ht_22_cc"});
    elem("sure_btn").setTitle(Localize_cns(curWndType == IN ? "RELIC_BTN_CHELI" : "SURE"));
  }
  WndTypeConfig curWndType = OUT;
};
REGISTER_WND(RelicTipsFrame);

// Whoever comes to the mines for the first time sees what others have made of them.
struct RelicOpenWelfareFrame final : BaseWnd {
  // Both the number of panels built and the limit of the loop that fills them. Starting at 308 and
  // 120 apart, the three panels end at 654, just above the tips at 672; a fourth would run into
  // them.
  static constexpr int PLAYERS = 3;
  void onLoad() override {
    buildScreen("MY_RELIC_TEXT26", {.layer = Layer::Modal, .size = {640, 820}});
    CreateElem({
        panel("banner_bg", "heiDi", {14, 70, 612, 192}),
        picture("banner", "relic_banner", {20, 76, 600, 180}),
        label("title", "ht_24_cc_stroke", {20, 262, 600, 40}).says("LEGIONHINT24").colour("gold"),
        panel("player", "wuPinhengTiao", {30, 308, 580, 106}).repeated(PLAYERS, 1, {0, 120}),
        control<UIPetIconBox>("head", {16, 10, 86, 86}).in("player").untouched(),
        label("name", "ht_24_lc_stroke", {124, 16, 240, 36}).fits().in("player").untouched(),
        label("level", "ht_20_lc", {124, 56, 240, 30}).in("player").colour("navajowhite").untouched(),
        picture("attention", "tanHao", {30, 678, 28, 30}).untouched(),
        label("tips_title", "ht_20_lc_stroke", {64, 676, 70, 34}).says("REILC_TEAM_CONTENT1").colour("gold"),
        richText("tips", {134, 672, 380, 60}).untouched(),
    });
    elem<RichDisplayer>("tips").setCentred(false, true);
    elem<RichDisplayer>("tips").setRowDistance(5);
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("REILC_TEAM_CONTENT2"), {.defalut_font = "ht_20_lc"});
    refreshOn(RELIC_MAX_RANK_LIST);
  }
  // List 1 is the one behind the first tab of the rank window. The request here and the reading in
  // refresh() must name the same list.
  void askServer() override { Relic::sendMsgToGetRankList(1); }
  void refresh() override {
    const auto& best = GetActivity<Relic>().getReilcGetRankList(1);
    // The list may be shorter than the panels, so the size is checked before an entry is touched.
    // With two entries the third panel is hidden, and it comes back when a later list fills it.
    for (size_t i = 0; i < PLAYERS; ++i) {
      elem("player", i).setVisible(i < best.size());
      if (i < best.size()) updateOnePlayerWnd(i, best[i]);
    }
  }
  void updateOnePlayerWnd(size_t row, const RelicRank& info) {
    elem<UIPetIconBox>("head", row).setPersonIcon(info.plrId, info.body);
    elem("name", row).setTitle(info.name);
    elem("level", row).setTitle("Lv " + std::to_string(info.level));
  }
};
REGISTER_WND(RelicOpenWelfareFrame);

}  // namespace

// The window's enum is private to this source file, so callers pass a plain bool: true for a mine
// taken, false for none any more.
void showRelicTipsFrame(bool hasTaken) {
  windowOf<RelicTipsFrame>().setWndTypeAndShow(hasTaken ? RelicTipsFrame::IN : RelicTipsFrame::OUT);
}
