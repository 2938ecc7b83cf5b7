#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/LegionWar/WarMenu.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/NearbyPlayers.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SidesBoard.h"

namespace {

// The battle of two legions, over its map: how it stands, and how long it lasts.
struct LegionWarfareMainFrame final : WarWnd<HudWnd> {
  bool hasSubject() const override { return war().isInside(); }

  void onLoad() override {
    buildHud({
        button("tips_wnd", "heiDi", {70, 175, 480, 46}, &LegionWarfareMainFrame::onClickFastAwake),
        label("tips_text", "ht_20_cc_stroke", {0, 0, 480, 46}).in("tips_wnd").colour("gold").untouched(),
        button("leave_btn", "anNiuFanHui_default", {552, 175, 80, 80}, &LegionWarfareMainFrame::onClickReturn),
        label("fast_awake_content", "ht_20_cc_stroke", {8, isGlobal() ? 712.f : 650.f, 250, 38})
            .onPanel("heiDi")
            .colour("tomato"),
        control<SidesBoard>("bottom_wnd", {0, 836, 640, 124}),
        label("time_title", "ht_16_cc", {260, 842, 120, 22}).says("LEGION_WARFARE_CONTENT64").colour("navajowhite"),
    });
    if (!isGlobal())
      CreateElem({button("fast_awake", "anNiu2_default", {8, 692, 150, 58}, &LegionWarfareMainFrame::onClickFastAwake)
                      .says("JINGSHIFUHUO", "ht_20_cc_stroke")});
    moveWithNotice({"tips_wnd", "leave_btn"});
    nearby = make<NearbyPlayers>(*mRootFrame);
    menu = make<WarMenu>(*this, isGlobal());
    refreshOn(LEGION_WARFARE_READY_INFO);
  }
  void onUnLoad() override {
    nearby.reset();
    menu.reset();
  }

  void onShow() override {
    HudWnd::onShow();
    nearby->showWnd();
    menu->showWnd();
    tickTimer.start(1000, &LegionWarfareMainFrame::timeTick, this, true);
  }
  void onHide() override {
    tickTimer.stop();
    menu->hideWnd();
    nearby->hideWnd();
    HudWnd::onHide();
  }

  void refresh() override {
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    const auto side = [](const WarLegion& legion) { return SidesBoard::Side{legion.icon, legion.name, legion.score}; };
    elem<SidesBoard>("bottom_wnd").show(side(ready.myLegionInfo), side(ready.otherLegionInfo));
    timeTick();
  }

  void timeTick() {
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    const int64_t now = GetServerTime(), left = ready.state.next - now, senior = ready.seniorTime - now;
    const int64_t down = war().getPlayerOpStatus();
    elem("fast_awake_content").setVisible(down > 0);
    elem("fast_awake_content").setTitle(minutesText(down) + Localize_cns("LEGION_WARFARE_CONTENT33"));
    if (!isGlobal()) elem("fast_awake").setGrey(down <= 0);
    elem("tips_wnd").setVisible(left >= 0);
    if (left < 0) return;
    elem<SidesBoard>("bottom_wnd").showTime(minutesText(left));
    elem("tips_text")
        .setTitle(senior > 0        ? Localize_cns("LEGION_WARFARE_CONTENT62", minutesOf(senior))
                  : left >= 20 * 60 ? Localize_cns("LEGION_WARFARE_CONTENT50")
                  : left >= 3 * 60  ? Localize_cns("LEGION_WARFARE_CONTENT63", minutesOf(left))
                                    : Localize_cns("LEGION_WARFARE_CONTENT51", minutesOf(left)));
  }

  void onClickFastAwake() {
    if (!war().getPlayerOpStatus()) return tip("LEGION_WARFARE_CONTENT32");
    ask(Localize_cns("LEGION_WARFARE_REVIVE", opLegionWar::revive), {&LegionWarfareMainFrame::awake, this});
  }
  void awake() {
    if (canPay({{DIAMONDS, opLegionWar::revive}})) war().sendMsgToAwake();
  }
  void onClickReturn() { war().FindLeaveNpc(); }

  TimerOwner tickTimer;
  Own<NearbyPlayers> nearby;
  Own<WarMenu> menu;
};

REGISTER_WND(LegionWarfareMainFrame);
REGISTER_WND_AS(LegionWarfareMainFrame, "GlobalLegionWarMainFrame");

}  // namespace
