#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/LegionWarfare/WarWnd.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/NearbyPlayers.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SidesBoard.h"

namespace {

// The battle of two legions, over its map: how it stands, and how long it lasts.
struct LegionWarfareMainFrame final : WarWnd<HudWnd> {
  void init() override { RegisterEvent(LEGION_WARFARE_READY_INFO, &LegionWarfareMainFrame::onWar, this); }
  bool hasSubject() const override { return war().ready && war().ready->inside; }

  void onWar() {
    if (hasSubject() == isVisible()) return;
    isVisible() ? hideWnd() : WngMrg::getInstance().hideOtherWndExceptKeyWnd(classname());
  }

  void onLoad() override {
    buildHud({
        panel("tips_wnd", "heiDi", {70, 175, 480, 46}),
        label("tips_text", "ht_20_cc_stroke", {70, 175, 480, 46}).colour("gold").untouched(),
        button("leave_btn", "anNiuFanHui_default", {552, 175, 80, 80}, &LegionWarfareMainFrame::onClickReturn),
        button("embattle", "anNiu7_default", {10, 770, 140, 58}, &LegionWarfareMainFrame::onClickEmbattle)
            .says("BUTTON_TITIL_ZHENXING", "ht_20_cc_stroke"),
        button("score", "anNiu7_default", {160, 770, 140, 58}, &LegionWarfareMainFrame::onClickScore)
            .says("LEGION_WARFARE_CONTENT13", "ht_20_cc_stroke"),
        button("fast_awake", "anNiu2_default", {400, 770, 230, 58}, &LegionWarfareMainFrame::onClickFastAwake)
            .inFont("ht_20_cc_stroke"),
        control<SidesBoard>("board", {0, 836, 640, 124}),
    });
    moveWithNotice({"tips_wnd", "tips_text", "leave_btn"});
    nearby = make<NearbyPlayers>(*mRootFrame);
    refreshOn(LEGION_WARFARE_READY_INFO);
  }
  void onUnLoad() override { nearby.reset(); }

  void onShow() override {
    HudWnd::onShow();
    nearby->showWnd();
    clock.start(1000, &LegionWarfareMainFrame::timeTick, this, true);
  }
  void onHide() override {
    clock.stop();
    nearby->hideWnd();
    HudWnd::onHide();
  }

  void refresh() override {
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    const auto side = [](const WarLegion& legion) { return SidesBoard::Side{legion.icon, legion.name, legion.score}; };
    elem<SidesBoard>("board").show(side(ready.myLegionInfo), side(ready.otherLegionInfo));
    timeTick();
  }

  void timeTick() {
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    const int64_t left = std::max<int64_t>(ready.state.next - GetServerTime(), 0), down = war().getPlayerOpStatus();
    elem<SidesBoard>("board").showTime(clockText(left));
    const int64_t senior = ready.seniorTime - GetServerTime();
    elem("tips_text")
        .setTitle(senior > 0        ? Localize_cns("LEGION_WARFARE_CONTENT62", clockText(senior))
                  : left >= 20 * 60 ? Localize_cns("LEGION_WARFARE_CONTENT50")
                  : left >= 3 * 60  ? Localize_cns("LEGION_WARFARE_CONTENT63", clockText(left))
                                    : Localize_cns("LEGION_WARFARE_CONTENT51", clockText(left)));
    elem("fast_awake").setVisible(down > 0);
    elem("fast_awake").setTitle(Localize_cns("LEGION_WARFARE_CONTENT33", clockText(down)));
  }

  void onClickFastAwake() {
    ask(Localize_cns("LEGION_WARFARE_REVIVE", opLegionWar::revive), {[this] {
                                                                       if (canPay({{DIAMONDS, opLegionWar::revive}}))
                                                                         war().ask(WAR_REVIVE);
                                                                     },
                                                                     this});
  }
  void onClickReturn() { war().ask(WAR_LEAVE); }
  void onClickEmbattle() { showEmbattleFrame(); }
  void onClickScore() { open(isGlobal() ? "GlobalLegionWarScoreFrame" : "OutModel_LegionScroeFrame"); }

  TimerOwner clock;
  Own<NearbyPlayers> nearby;
};

REGISTER_WND(LegionWarfareMainFrame, {.init = true});
REGISTER_WND_AS(LegionWarfareMainFrame, "GlobalLegionWarMainFrame", {.init = true});

}  // namespace
