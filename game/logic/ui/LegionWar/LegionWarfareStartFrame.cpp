#include "game/logic/club/ClubSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"

namespace {

// Where the members of a legion wait for their battle: the two that meet, and when.
struct LegionWarfareStartFrame final : WarWnd<> {
  void init() override {
    if (isGlobal()) RegisterEvent(HERO_ENTER_GAME, &LegionWarfareStartFrame::onArrival, this);
  }

  void onLoad() override {
    buildScreen(isGlobal() ? "GLOBAL_JUNTUAN_TITLE" : "LEGION_WARFARE_CONTENT1", Layer::Top);
    CreateElem({
        control<UIChatViewer>("chat", {60, 66, 520, 44}),
        panel("state", "zhiTiao", {70, 118, 500, 84}),
        label("status", "ht_22_cc_stroke", {0, 6, 500, 36}).in("state").colour("gold"),
        control<TimeLeft>("time", {0, 42, 500, 36}).in("state").inFont("ht_20_cc_stroke"),
        panel("card", "tips", {20, 214, 270, 300}).repeated(2, 2, {330, 0}),
        picture("emblem", "", {75, 16, 120, 120}).in("card"),
        label("name", "ht_24_cc_stroke", {5, 144, 260, 40}).in("card"),
        label("members", "ht_20_cc", {5, 190, 260, 34}).in("card"),
        label("score", "ht_22_cc_stroke", {5, 232, 260, 40}).in("card"),
        picture("won", "facwar_win", {150, 70, 110, 90}).in("card").untouched(),
        label("versus", "ht_32_cc_stroke", {270, 320, 100, 60}).text("VS").colour("gold"),
        label("nobody", "ht_20_cc", {20, 520, 600, 34}).says("LEGION_WARFARE_CONTENT48").colour("lime"),
        panel("rules_bg", "tips", {20, 560, 600, 270}),
        richText("rules", {40, 574, 560, 242}).untouched(),
        button("enter", "anNiu2_default", {200, 850, 240, 82}, &LegionWarfareStartFrame::onClickEnterMap)
            .says("LEGION_WARFARE_CONTENT9"),
    });
    std::string rules;
    for (int i = 1; i <= 5; ++i) rules += Localize_cns("LEGION_WARFARE_TIPS" + std::to_string(i)) + "#br";
    AddRdContent(elem<RichDisplayer>("rules"), rules, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
    refreshOn(LEGION_WARFARE_READY_INFO);
  }

  void onShow() override {
    SlideWnd::onShow();
    war().ask(WAR_READY);
  }

  void refresh() override {
    elem("enter").setEnabled(war().ready.has_value());
    if (!war().ready) return;
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    constexpr const char* ROUNDS[] = {"LEGION_WARFARE_CONTENT57", "LEGION_WARFARE_CONTENT56",
                                      "LEGION_WARFARE_CONTENT55", "LEGION_WARFARE_CONTENT54", "LEGION_WAR_CONTENT2"};
    const int round = roundOf(ready.state.status);
    elem("status").setTitle(round ? Localize_cns(ROUNDS[round - WAR_FINAL]) : "");
    elem<TimeLeft>("time").show(
        isWarRound(ready.state.status) ? "LEGION_WARFARE_CONTENT22" : "LEGION_WARFARE_CONTENT23", ready.state.next);
    fill(0, ready.myLegionInfo);
    fill(1, ready.otherLegionInfo);
    elem("nobody").setVisible(!ready.otherLegionInfo.icon);
    if (ready.inside) hideWnd();  // the map is under it
  }

  void fill(int card, const WarLegion& legion) {
    const bool own = legion.id && legion.id == GetHeroProperty(HERO_LEGION);
    const Colour colour = colourNamed(own ? "lime" : "navajowhite");
    const auto write = [&](const char* name, const std::string& text) {
      mElemList.get(name, card).setTitle(text);
      mElemList.get(name, card).setTitleColour(colour);
    };
    mElemList.get("emblem", card).setImage(legion.icon ? ClubSystem::getClubIconImageByType(legion.icon) : "lunKong");
    write("name", legion.icon ? legion.name : Localize_cns("LEGION_WARFARE_CONTENT49"));
    write("members", Localize_cns("LEGION_WARFARE_CONTENT16", legion.memberCount));
    write("score", Localize_cns("LEGION_WARFARE_CONTENT17", legion.score));
    mElemList.get("won", card).setVisible(legion.winType == 1);
  }

  void onClickEnterMap() {
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    if (ready.myLegionInfo.winType == 1 || ready.otherLegionInfo.winType == 1) return tip("LEGION_WARFARE_CONTENT58");
    if (!isGlobal()) return war().ask(WAR_ENTER);
    showEmbattleFrame(BattleQueueType::Campaign,
                      {.confirmCallback = {[this](BattleQueueType, const Lineup&, bool stays) {
                                             if (!stays) war().ask(WAR_ENTER);
                                           },
                                           this}});
  }

  void closeWnd() override {
    if (!IsInGlobalActvity(GLOBAL_LEGION)) return slideOut();
    ConfirmFinishCrossServer(Localize_cns("GLOBAL_TIPS"));
  }
  void onArrival() {
    if (IsInGlobalActvity(GLOBAL_LEGION)) return showWnd();
    if (isVisible()) hideWnd();  // he is home again
  }
};

REGISTER_WND(LegionWarfareStartFrame);
REGISTER_WND_AS(LegionWarfareStartFrame, "GlobalLegionWarStartFrame", {.init = true});

}  // namespace
