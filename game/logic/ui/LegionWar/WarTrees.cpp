// The way into the war across servers, and who has met whom there.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/MsgWait.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/LegionWar/ChampionFlag.h"
#include "game/logic/ui/LegionWar/WarTree.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int BEST_FOUR = 3, FIRST_ROUND = 6;  // levels of the tree

struct GlobalLegionFrame final : WarWnd<> {
  void onLoad() override {
    buildScreen("GLOBAL_JUNTUAN_TITLE", {.look = "Wnd/template05"});
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        picture("finals_picture", "kuaFuJunTuan_juesai", {20, 120, 600, 250}),
        panel("rd1", "zhiTiao", {90, 280, 460, 76}),
        control<TimeLeft>("finals_time", {0, 6, 460, 34}).in("rd1").inFont("ht_20_cc_stroke").colour("lime"),
        label("finals_state", "ht_20_cc_stroke", {0, 38, 460, 32}).in("rd1").colour("cyan"),
        button("btn_guanjun", "anNiu2_default", {190, 378, 260, 80}, &GlobalLegionFrame::onFinals)
            .says("LEGION_WARFARE_CONTENT4", "ht_24_cc_stroke"),
        picture("rounds_picture", "kuaFuJunTuan_taotai", {20, 478, 600, 220}),
        panel("rd2", "zhiTiao", {90, 610, 460, 76}),
        control<TimeLeft>("rounds_time", {0, 6, 460, 34}).in("rd2").inFont("ht_20_cc_stroke").colour("lime"),
        label("rounds_state", "ht_20_cc_stroke", {0, 38, 460, 32}).in("rd2").colour("cyan"),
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
    flagShown = false;
    SlideWnd::onShow();
  }
  void askServer() override { Send<C2G_FACTIONWARSERVER_QUERY_STAGEEX>(); }

  void refresh() override {
    const auto& ready = war().ready;
    showStage("rd1", "finals", ready && isChampionStage(ready->state.status), 86400);
    showStage("rd2", "rounds", ready && !isChampionStage(ready->state.status), 0);
    if (ready && ready->flag && !std::exchange(flagShown, true)) showChampionFlag(true);
  }

  // A stage runs, or its field opens soon, or it lies ahead. One that is over says nothing.
  void showStage(const char* strip, const std::string& name, bool isOn, int64_t after) {
    const auto& ready = war().ready;
    const bool here = isOn && roundOf(ready->state.status), runs = here && isWarRound(ready->state.status);
    const int64_t begins = !ready ? 0 : here ? ready->state.next : ready->start + after + opLegionWar::wait;
    const bool ahead = !runs && begins > GetServerTime();
    elem(strip).setVisible(runs || ahead);
    elem<TimeLeft>(name + "_time")
        .show(
            [runs](int64_t left) {
              return runs ? Localize_cns("WARFARE_BISAIJINXINGZHONG")
                          : Localize_cns("GLOBAL_KAISHIDAOJISHI") + " " + clockText(left);
            },
            runs || ahead ? std::optional(begins) : std::nullopt);
    const bool mayEnter = here && !runs;
    elem(name + "_time").setPos(0, mayEnter ? 6 : 21);
    elem(name + "_state").setTitle(mayEnter ? Localize_cns("KE_JIN_CHANG") : "");
  }

  void onFinals() { enter(true, "GLOBAL_JUNTUAN_FEIJUESAI"); }
  void onRounds() { enter(false, "GLOBAL_JUNTUAN_FEITAOTAI"); }
  void enter(bool finals, const char* refusal) {
    const int status = war().ready ? war().ready->state.status : 0;
    if (!roundOf(status) || isChampionStage(status) != finals) return tip(refusal);
    hideWnd();
    Send<C2G_FACTIONWARSERVER_SERVERINFO>();
    waitForAnswer();
  }
  void onClickProBtn() { open("GlobalLegionProFrame"); }
  void onPoints() { open("GlobalPointListFrame"); }

  bool flagShown = false;  // the champion is asked once each time that he comes here
};
REGISTER_WND(GlobalLegionFrame);

// All legions across servers: four groups, and their winners.
struct GlobalLegionProFrame final : WarWnd<BaseWnd> {
  void onLoad() override {
    buildScreen("GLOBAL_JUNTUAN_JINCHENG", {.look = "Wnd/template12"});
    CreateElem({
        control<TabRow>("checkBox", {16, 72, 610, 56}).on(CHECK_CHANGE, &GlobalLegionProFrame::onClickMainMenu),
        control<WarTree>("scroll1", {24, 142, 600, 640}),
        control<WarTree>("scroll2", {24, 142, 600, 640}),
        label("hint", "ht_20_cc", {20, 796, 600, 36}).colour("navajowhite"),
    });
    std::vector<TabRow::Item> tabs;
    for (const char* group : {"A", "B", "C", "D"}) tabs.push_back({Localize_cns("GLOBAL_JUNTUAN_ZUBIE", group)});
    tabs.push_back({Localize_cns("GLOBAL_JUNTUAN_QIANGJI", 4)});
    elem<TabRow>("checkBox").show(std::move(tabs), 0);
    refreshOn(LEGION_WARFARE_CHAMPION_INFO);
  }
  void askServer() override { Send<C2G_FACTIONWARSERVER_MATCHTREE>(); }
  void refresh() override {
    constexpr int GROUPS[] = {0, 2, 1, 3};  // A, B, C and D as they lie in the tree
    const int chosen = elem<TabRow>("checkBox").chosen();
    const bool finals = chosen == 4;
    elem("scroll1").setVisible(!finals);
    elem("scroll2").setVisible(finals);
    elem("hint").setTitle(Localize_cns(finals ? "GLOBAL_JUNTUAN_TAOTAITISHI1" : "GLOBAL_JUNTUAN_TAOTAITISHI"));
    if (finals) return elem<WarTree>("scroll2").show(war().tree, BEST_FOUR, 1);
    elem<WarTree>("scroll1").show(war().tree, FIRST_ROUND, BEST_FOUR, GROUPS[chosen]);
  }
  void onClickMainMenu(const GuiArgs& args) {
    elem<TabRow>("checkBox").choose(args.index);
    refresh();
  }
};
REGISTER_WND(GlobalLegionProFrame);

}  // namespace
