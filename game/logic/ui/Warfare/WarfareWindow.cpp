/*
 * The page among the activities that leads to the tournaments, their shops and the records of
 * earlier ones. askServer() requests the stage of each kind, and refresh() turns what is known
 * into a countdown or a line about the running round. The buttons either move on to a lobby and
 * close the surrounding window, or open a shop or a record window and leave it open. At the end
 * the page registers itself, with the condition under which it is offered, and a jump from notices
 * leads to it.
 */
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/TimeLeft.h"

namespace {

// The way into the tournaments, and what is left of the last ones.
struct WarfareWindow final : ActivityPane {
  using ActivityPane::ActivityPane;

  void onLoad() override {
    CreateElem({
        picture("background", "wuDouHui_01", {0, 0, 600, 300}),
        richText("tips_rd", {20, 262, 560, 32}).untouched(),
        button("tips", "TKZTshuoMing", {540, 10, 50, 50}, &WarfareWindow::onClickRule),
        panel("mode", "tips", {0, 316, 600, 120}).repeated(2, 1, {0, 132}),
        button("solo_mode", "anNiu15_default", {0, 0, 300, 62}, &WarfareWindow::onClickSoloBtn)
            .says("WARFARE_DANREN", "ht_26_cc_stroke"),
        button("team_mode", "anNiu15_default", {0, 0, 300, 62}, &WarfareWindow::onClickTeamBtn)
            .says("WARFARE_ZUDUI", "ht_26_cc_stroke"),
        panel("solo_rd_bg", "zhiTiao", {100, 390, 400, 38}),
        control<TimeLeft>("solo_rd", {0, 0, 400, 38}).in("solo_rd_bg").inFont("ht_20_cc_stroke").colour("gold"),
        panel("team_rd_bg", "zhiTiao", {100, 522, 400, 38}),
        control<TimeLeft>("team_rd", {0, 0, 400, 38}).in("team_rd_bg").inFont("ht_20_cc_stroke").colour("gold"),
        button("global_mode", "kuaFuDouji_anniu", {150, 588, 300, 78}, &WarfareWindow::onClickGlobalBtn),
        button("videos", "anNiu7_default", {0, 682, 145, 70}, &WarfareWindow::onClickLastVideo)
            .says("WARFARE_SHANGJIELUXIANG", "ht_18_cc_stroke"),
        button("ranks", "anNiu7_default", {152, 682, 145, 70}, &WarfareWindow::onClickLastRank)
            .says("WARFARE_SHANGJIEPAIHANG", "ht_18_cc_stroke"),
        button("shop", "anNiu7_default", {304, 682, 145, 70}, &WarfareWindow::onClickShop)
            .says("WARFARE_JIFENSHANGCHENG", "ht_18_cc_stroke"),
        button("team_shop", "anNiu7_default", {456, 682, 145, 70}, &WarfareWindow::onClickTeamShop)
            .says("WARFARE_JIFENSHANGCHENG1", "ht_18_cc_stroke"),
    });
    elem<RichDisplayer>("tips_rd").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips_rd"), "#GANTANHAO" + Localize_cns("WARFARE_TIPS_CONTEN"),
                 {.defalut_font = "ht_20_cc_stroke", .default_color = "white"});
    // refresh() switches the dot through the child "btnTips", so it has to be added here first.
    addRedDot(elem("global_mode"));
    refreshOn(WARFARE_STAGE_UPDATE, BTN_TIPS_UPDATE);
  }

  void askServer() override {
    // The global tournament is asked for as well, although it has no line of its own on this page.
    for (const WarfareKind kind : {WARFARE_SOLO, WARFARE_TEAM, WARFARE_GLOBAL}) tournament(kind).askForStage();
  }

  void refresh() override {
    for (const WarfareKind kind : {WARFARE_SOLO, WARFARE_TEAM}) showState(kind);
    elem("global_mode").setVisible(RoleSystem::chenkFunctionIsOpen("serverWudou"));
    elem("global_mode").child("btnTips")->setVisible(GuideSystem::getInstance().isBtnTips("djds_world"));
  }

  // Draws the button and the line below it for one of the two kinds at home. In any stage but the
  // two tested here the line is hidden and the button stands alone.
  void showState(WarfareKind kind) {
    const bool solo = kind == WARFARE_SOLO;
    auto& line = elem<TimeLeft>(solo ? "solo_rd" : "team_rd");
    const auto& detail = tournament(kind).detail;
    const WUDOU_STAGE stage = tournament(kind).stage();
    // Before the first answer there is no next change to wait for.
    if (detail) askAfter(detail->state.next);
    const bool comes = stage == BAOMINGJIESHU, tells = comes || stage == BISAI;
    elem(solo ? "solo_rd_bg" : "team_rd_bg").setVisible(tells);
    // The panels begin at 316 and 448 and are 120 high. Alone, the button of 62 stands in the
    // middle, with 29 above and below; with a line it moves up to 326, ends at 388 and leaves the
    // line its place at 390.
    elem(solo ? "solo_mode" : "team_mode").setPos(150, (solo ? 316.f : 448.f) + (tells ? 10.f : 29.f));
    if (stage == BISAI) {
      // Ends a countdown that may still run from the stage before, so the title set next is not
      // counted over. The round is read without a check, which relies on stage() naming this stage
      // only when the detail is known.
      line.show("", {});
      return line.setTitle(Localize_cns(solo ? "WARFARE_ZHENGZAIJUXING" : "WARFARE_ZHANGZAIJUXINGZUDUI",
                                        roundName(detail->state.round)));
    }
    line.show(solo ? "WARFARE_JIJIANGKAISHIWUDOUDAHUI" : "WARFARE_JIJIANGKAISHIZUDUIWUDOU",
              comes ? std::optional(detail->start) : std::nullopt);
  }

  static void open(const char* window) { WngMrg::getInstance().showWindow(window); }
  void onClickRule() { showRuleText(Localize_cns("WARFARE_XIANGXIGUIZE")); }
  // The lobby is opened before the hub is hidden. The shops and records go through open() or the
  // calls below instead, and the hub stays behind them.
  void enter(const char* lobby) {  // out of its button
    open(lobby);
    hub.hideWnd();
  }
  void onClickSoloBtn() { enter("WarfareFrame"); }
  void onClickTeamBtn() { enter("WarfareTeamFrame"); }
  void onClickGlobalBtn() { enter("GlobalWarfareFrame"); }
  // Asks also while matches are fought: else the log would say that none is over yet.
  void onClickLastVideo() { showWarfareVideos(); }
  // Goes through showWhenTold() and not open(), as the ranks have to be asked for first.
  void onClickLastRank() { showWhenTold("WarfarePreRankFrame"); }
  void onClickShop() { open("WarfareExchangeFrame"); }
  void onClickTeamShop() { open("WarfareTeamExchangeFrame"); }
};

// Constructing this object is what registers the page, so nothing else needs to refer to it.
const RegisterPage<WarfareWindow> TOURNAMENTS(
    {.name = "WarfareWindow", .titleKey = "WARFARE_TITLE", .isOffered = [](BaseWnd&) {
       // A player who is inside any one of the three tournaments is not offered the page.
       return std::ranges::none_of(std::initializer_list{WARFARE_SOLO, WARFARE_TEAM, WARFARE_GLOBAL},
                                   [](WarfareKind kind) { return tournament(kind).isInside(); });
     }});
const NoticeJump FROM_A_NOTICE(ACT_WARFARE, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { showActivityFrame("WarfareWindow"); });

}  // namespace
