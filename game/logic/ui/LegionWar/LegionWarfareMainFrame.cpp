/*
 * Lies over the map during a battle of two legions and shows the score, the time left and how long
 * the hero is down. The ready data fills the board of both sides, while a timer and changes to the
 * hero redraw everything that depends on time. While he is down he can pay to stand up at once,
 * after a question. One class serves the war at home and the global one, with small differences in
 * layout. The list of nearby players and the menu are shown and hidden together with it.
 */
#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/club/ClubSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/LegionWar/WarMenu.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/kit/HudWnd.h"
#include "game/logic/ui/kit/NearbyPlayers.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SidesBoard.h"
#include "game/logic/ui/kit/WhyNot.h"

namespace {

// The battle of two legions, over its map: how it stands, and how long it lasts.
struct LegionWarfareMainFrame final : WarWnd<HudWnd> {
  bool hasSubject() const override { return war().isInside(); }

  void onLoad() override {
    buildHud({
        area("tips_wnd", {0, 175, 640, 90}),
        button("tips", "heiDi", {0, 17, 640, 46}, &LegionWarfareMainFrame::onClickFastAwake).in("tips_wnd"),
        label("tips_text", "ht_20_cc_stroke", {0, 17, 640, 46}).in("tips_wnd").colour("gold").untouched(),
        button("leave_btn", "anNiuFanHui_default", {560, 175, 80, 80}, &LegionWarfareMainFrame::onClickReturn),
        label("fast_awake_content", "ht_16_cc_stroke", {0, isGlobal() ? 820.f : 760.f, 200, 30})
            .onPanel("heiDi")
            .colour("tomato"),
        control<SidesBoard>("bottom_wnd", {0, 860, 640, 100}),
    });
    elem("tips_wnd").setTouches(TOUCH_NONE);  // the map is played beside its strip
    // Only the war at home has this button, so timeTick() looks for it under the same condition.
    // In both wars the strip at the top leads to the same question.
    if (!isGlobal())
      CreateElem({button("fast_awake", "anNiu2_default", {0, 790, 150, 58}, &LegionWarfareMainFrame::onClickFastAwake)
                      .says("JINGSHIFUHUO")});
    whileShown(NOTICE_FRAME_SHOW, &LegionWarfareMainFrame::makeRoom);
    whileShown(NOTICE_FRAME_HIDE, &LegionWarfareMainFrame::makeRoom);
    nearby = make<NearbyPlayers>(*mRootFrame, NearbyPlayers::onMap, NearbyPlayers::Places{{395, 310}, {566, 673}});
    menu = make<WarMenu>(*this, isGlobal());
    refreshOn(LEGION_WARFARE_READY_INFO);
    whileShown(HERO_INFO_UPDATE, &LegionWarfareMainFrame::timeTick);
  }
  void onUnLoad() override {
    nearby.reset();
    menu.reset();
  }

  // makeRoom() is called here as well because a notice may have appeared or gone while the window
  // was hidden and did not hear of it. onHide() takes the steps back in reverse order.
  void onShow() override {
    HudWnd::onShow();
    makeRoom();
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

  void makeRoom() {  // for a notice, at once
    const float y = ChannelMrg::getInstance().IsPublicNoticeOn() ? 225 : 175;
    for (const char* part : {"tips_wnd", "leave_btn"}) elem(part).setPos(elem(part).x(), y);
  }

  // Reads the ready data without a test, as timeTick() does, so it has to be there before either
  // runs.
  void refresh() override {
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    const auto side = [](const WarLegion& legion) {
      // The id is tested for zero first; otherwise a hero without a legion would match an empty
      // side.
      const bool own = legion.id && legion.id == GetHeroProperty(HERO_LEGION);
      return SidesBoard::Side{legion.icon, legion.name, legion.score, own};
    };
    elem<SidesBoard>("bottom_wnd").show(side(ready.myLegionInfo), side(ready.otherLegionInfo));
    timeTick();
  }

  void timeTick() {
    const G2C_FACTIONWAR_READY& ready = *war().ready;
    const int64_t now = GetServerTime(), senior = ready.seniorTime - now;
    // No next time gives 0 and not a negative number, so the strip stays visible and shows the
    // last of the texts below.
    const int64_t left = ready.state.next ? ready.state.next - now : 0;  // without a time nothing passes
    const int64_t down = war().getPlayerOpStatus();
    elem("fast_awake_content").setVisible(down > 0);
    elem("fast_awake_content").setTitle(minutesText(down) + Localize_cns("LEGION_WARFARE_CONTENT33"));
    if (!isGlobal()) elem("fast_awake").setGrey(refusal());
    elem("tips_wnd").setVisible(left >= 0);
    // Once the time has passed, the strip is hidden and the board keeps the time it showed last
    // until new data comes.
    if (left < 0) return;
    elem<SidesBoard>("bottom_wnd")
        .showTime("#JUNTUAN_WAR_TIME" + Localize_cns("LEGION_WARFARE_CONTENT64") + minutesText(left));
    // The first condition that holds decides. A senior time still ahead goes before everything
    // else; after it, 25 minutes left give the first text, 10 the second and 2 the last.
    elem("tips_text")
        .setTitle(senior > 0        ? Localize_cns("LEGION_WARFARE_CONTENT62", minutesOf(senior))
                  : left >= 20 * 60 ? Localize_cns("LEGION_WARFARE_CONTENT50")
                  : left >= 3 * 60  ? Localize_cns("LEGION_WARFARE_CONTENT63", minutesOf(left))
                                    : Localize_cns("LEGION_WARFARE_CONTENT51", minutesOf(left)));
  }

  // A null answer means that nothing stands in the way: the hero is down. If he is up, the reason
  // is returned, which also greys the button.
  WhyNot refusal() const { return war().getPlayerOpStatus() ? nullptr : "LEGION_WARFARE_CONTENT32"; }
  void onClickFastAwake() {
    if (const WhyNot why = refusal()) return why.tell();
    ask(Localize_cns("LEGION_WARFARE_REVIVE", opLegionWar::revive), {&LegionWarfareMainFrame::awake, this});
  }
  // Runs when the question is answered, and by then he may be up again, so the test is repeated
  // before any diamonds are considered. The request goes out only if he can pay.
  void awake() {
    if (const WhyNot why = refusal()) return why.tell();  // he has thought about it for long
    if (canPay({{DIAMONDS, opLegionWar::revive}})) war().sendMsgToAwake();
  }
  void onClickReturn() { war().FindLeaveNpc(); }

  TimerOwner tickTimer;
  Own<NearbyPlayers> nearby;
  Own<WarMenu> menu;
};

REGISTER_WND(LegionWarfareMainFrame);
// The second name opens the same class for the global war; isGlobal() tells the two apart in the
// code above.
REGISTER_WND_AS(LegionWarfareMainFrame, "GlobalLegionWarMainFrame");

}  // namespace
