// Who has met whom: the last four at home, and all legions across servers. And the flag of the champion.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Activity/FinalBoss/BossExplainFrame.h"
#include "game/logic/ui/LegionWar/WarTree.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int BEST_FOUR = 3, FIRST_ROUND = 6;  // levels of the tree

struct ChampionModel_ResultFrame final : WarWnd<> {
  void onLoad() override {
    buildScreen("LEGION_WARFARE_CONTENT10", Layer::Top);
    CreateElem({
        panel("banner", "zhiTiao", {120, 76, 400, 48}),
        label("banner_text", "ht_24_cc_stroke", {120, 76, 400, 48}).says("LEGION_WARFARE_CONTENT11").colour("gold"),
        button("rules", "TKZTshuoMing", {570, 74, 50, 50}, &ChampionModel_ResultFrame::onClickRule),
        control<WarTree>("tree", {24, 150, 600, 640}),
        button("enter", "anNiu2_default", {200, 850, 240, 82}, &ChampionModel_ResultFrame::onClickEnter)
            .says("LEGION_WARFARE_CONTENT12"),
    });
    refreshOn(LEGION_WARFARE_CHAMPION_INFO, LEGION_WARFARE_READY_INFO);
  }
  void onShow() override {
    war().ask(WAR_TREE);
    SlideWnd::onShow();
  }
  void refresh() override {
    elem<WarTree>("tree").show(war().tree, BEST_FOUR, 1);
    elem("enter").setEnabled(war().ready && war().ready->joins && isChampionStage(war().ready->state.status));
  }
  void onClickEnter() { open("LegionWarfareStartFrame"); }
  void onClickRule() { showBossExplainFrame("LegionWarfare_champion"); }
};
REGISTER_WND(ChampionModel_ResultFrame);

struct LegionWarfareChampionFrame final : WarWnd<BaseWnd> {
  void onLoad() override {
    buildDialog("LEGION_WARFARE_CHAMPION", {560, 420},
                {"LEGION_WARFARE_CONTENT43", &LegionWarfareChampionFrame::onFlag});
    CreateElem(
        {picture("flag", "facwar_flag", {215, 76, 130, 130}), richText("words", {40, 216, 480, 80}).untouched()});
    elem<RichDisplayer>("words").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns("LEGION_WARFARE_FLAG"),
                 {.defalut_font = "ht_20_cc", .default_color = "oldlace"});
  }
  void onFlag() {
    for (const bool global : {false, true})
      if (legionWar(global).ready && legionWar(global).ready->flag) legionWar(global).ask(WAR_FLAG);
    hideWnd();
  }
};
REGISTER_WND(LegionWarfareChampionFrame);

// The way into the war across servers.
struct GlobalLegionFrame final : WarWnd<> {
  void onLoad() override {
    buildScreen("GLOBAL_JUNTUAN_TITLE", Layer::Top);
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        picture("finals_picture", "kuaFuJunTuan_juesai", {20, 120, 600, 250}),
        panel("rd1", "zhiTiao", {90, 300, 460, 50}),
        control<TimeLeft>("finals_time", {90, 300, 460, 50}).inFont("ht_20_cc_stroke").colour("lime"),
        button("btn_guanjun", "anNiu2_default", {190, 378, 260, 80}, &GlobalLegionFrame::onFinals)
            .says("LEGION_WARFARE_CONTENT4", "ht_24_cc_stroke"),
        picture("rounds_picture", "kuaFuJunTuan_taotai", {20, 478, 600, 220}),
        panel("rd2", "zhiTiao", {90, 630, 460, 50}),
        control<TimeLeft>("rounds_time", {90, 630, 460, 50}).inFont("ht_20_cc_stroke").colour("lime"),
        button("btn_taotai", "anNiu2_default", {190, 706, 260, 80}, &GlobalLegionFrame::onRounds)
            .says("LEGION_WARFARE_CONTENT5", "ht_24_cc_stroke"),
        button("btn_jincheng", "anNiu7_default", {30, 850, 220, 72}, &GlobalLegionFrame::onClickProBtn)
            .says("GLOBAL_JUNTUAN_JINCHENG", "ht_20_cc_stroke"),
        button("points", "anNiu7_default", {270, 850, 220, 72}, &GlobalLegionFrame::onPoints)
            .says("LEGION_WARFARE_CONTENT65", "ht_20_cc_stroke"),
    });
    refreshOn(LEGION_WARFARE_READY_INFO);
  }
  void onShow() override {
    war().ask(WAR_READY);
    SlideWnd::onShow();
  }

  void refresh() override {
    const auto& ready = war().ready;
    const int status = ready ? ready->state.status : 0;
    const bool finals = isChampionStage(status);
    for (const bool last : {false, true}) {
      const int64_t begins = ready ? ready->start + (last ? 86400 : 0) + opLegionWar::wait : 0;
      const bool here = roundOf(status) && finals == last, over = finals && !last;
      elem<TimeLeft>(last ? "finals_time" : "rounds_time")
          .show(here && isWarRound(status) ? "LEGION_WARFARE_CONTENT22" : "LEGION_WARFARE_CONTENT23",
                !ready || over ? std::nullopt : std::optional(here ? ready->state.next : begins));
    }
  }

  void onFinals() { enter(true, "GLOBAL_JUNTUAN_FEIJUESAI"); }
  void onRounds() { enter(false, "GLOBAL_JUNTUAN_FEITAOTAI"); }
  void enter(bool finals, const char* refusal) {
    const int status = war().ready ? war().ready->state.status : 0;
    if (!roundOf(status) || isChampionStage(status) != finals) return tip(refusal);
    hideWnd();
    war().ask(WAR_SERVER);
  }
  void onClickProBtn() { open("GlobalLegionProFrame"); }
  void onPoints() { open("GlobalPointListFrame"); }
};
REGISTER_WND(GlobalLegionFrame);

// All legions across servers: four groups, and their winners.
struct GlobalLegionProFrame final : WarWnd<BaseWnd> {
  void onLoad() override {
    buildScreen("GLOBAL_JUNTUAN_JINCHENG", Layer::Top);
    CreateElem({
        control<TabRow>("tabs", {16, 72, 610, 56}).on(CHECK_CHANGE, &GlobalLegionProFrame::onClickMainMenu),
        control<WarTree>("scroll1", {24, 142, 600, 640}),
        control<WarTree>("scroll2", {24, 142, 600, 640}),
        label("hint", "ht_20_cc", {20, 796, 600, 36}).colour("navajowhite"),
    });
    std::vector<TabRow::Item> tabs;
    for (const char* group : {"A", "B", "C", "D"}) tabs.push_back({group, Localize_cns("GLOBAL_JUNTUAN_ZUBIE", group)});
    tabs.push_back({"finals", Localize_cns("GLOBAL_JUNTUAN_QIANGJI", 4)});
    elem<TabRow>("tabs").show(std::move(tabs), 0);
    refreshOn(LEGION_WARFARE_CHAMPION_INFO);
  }
  void onShow() override {
    war().ask(WAR_TREE);
    BaseWnd::onShow();
  }
  void refresh() override {
    constexpr int GROUPS[] = {0, 2, 1, 3};  // A, B, C and D as they lie in the tree
    const int chosen = elem<TabRow>("tabs").chosen();
    const bool finals = chosen == 4;
    elem("scroll1").setVisible(!finals);
    elem("scroll2").setVisible(finals);
    elem("hint").setTitle(Localize_cns(finals ? "GLOBAL_JUNTUAN_TAOTAITISHI1" : "GLOBAL_JUNTUAN_TAOTAITISHI"));
    if (finals) return elem<WarTree>("scroll2").show(war().tree, BEST_FOUR, 1);
    elem<WarTree>("scroll1").show(war().tree, FIRST_ROUND, BEST_FOUR, GROUPS[chosen]);
  }
  void onClickMainMenu(const GuiArgs& args) {
    elem<TabRow>("tabs").choose(args.index);
    refresh();
  }
};
REGISTER_WND(GlobalLegionProFrame);

}  // namespace
