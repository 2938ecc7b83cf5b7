/*
 * Draws the troops defence as six routes in a ring around their lord, with a cover and an opening
 * button over them while no defence is running. Showing the window asks the server for the state;
 * each UNION_PVE_STATE calls refresh, which sets what the state alone decides and starts a short
 * timer. onTick then handles what changes with time: the cover, the time left, the lord and his
 * wait, and when to ask the server more often. It stops its own timer once no time is left, and
 * the next state starts it again.
 */
#include "game/logic/activity/UnionPVE.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/CommonTipsFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/LegionTroops/LegionToopsPreviewFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NeedsPet.h"
#include "game/logic/ui/kit/Rules.h"
#include "rules/Legion.h"

namespace {

// Top left corners of the 110 wide route buttons, read by route number less one, so there must be
// at least as many points as opUnionPVE::routes. Route 1 stands at the top and route 4 at the
// bottom, and the middle of the ring, 320 by 345, is also the middle of the boss button.
constexpr Point RING[] = {{265, 90},  {465, 190}, {465, 390},
                          {265, 490}, {65, 390},  {65, 190}};  // from the top, clockwise
constexpr int TURN_MS = 4000, TICK_MS = 100;

// Six routes around their lord, which the legion holds for half an hour.
struct LegionTroopsFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("TROOPS_TEXT1", {.look = "Wnd/template12", .layer = Layer::Modal});
    CreateElem({
        button("route", "jtlhsw_fuBen01", {0, 0, 110, 110}, &LegionTroopsFrame::onClickTroops)
            .repeated(opUnionPVE::routes, opUnionPVE::routes, {0, 0}),
        label("route_name", "ht_18_cc_stroke", {-25, 78, 160, 28}).in("route").untouched(),
        picture("closed", "jtlhsw_fuBen02", {0, 0, 110, 110}).repeated(opUnionPVE::routes, opUnionPVE::routes, {0, 0}),
        label("closed_text", "ht_18_cc_stroke", {-25, 78, 160, 28}).in("closed").says("TROOPS_TEXT6").colour("lime"),
        button("boss", "jtpve_ztBOSS01", {235, 260, 170, 170}, &LegionTroopsFrame::onClickBoss),
        panel("boss_bar", "jtpve_loadingBg01", {225, 432, 190, 26}).untouched(),
        label("boss_count", "ht_18_cc_stroke", {225, 432, 190, 26}).untouched(),
        label("boss_state", "ht_20_cc_stroke", {190, 458, 260, 30}).onPanel("heiDi").untouched(),
        button("machine", "jtlhsw_machine", {26, 610, 110, 110}, &LegionTroopsFrame::onClickMachine),
        label("machine_text", "ht_18_cc_stroke", {6, 690, 150, 28}).says("TROOPS_TEXT36").untouched(),
        button("protector", "pet_4041", {504, 610, 110, 110}, &LegionTroopsFrame::onClickProtector),
        button("protector_tip", "", {504, 610, 110, 110}, &LegionTroopsFrame::onTapTips),
        label("protector_text", "ht_18_cc_stroke", {484, 690, 150, 28}).says("TROOPS_TEXT8").untouched(),
        panel("cover", "jtlhsw_weiKaiQiHeiDi01", {8, 66, 624, 668}),
        picture("ring", "guangQuan_02", {202, 214, 220, 220}).in("cover").untouched(),
        button("open", "jtlhsw_fuBen01", {242, 254, 140, 140}, &LegionTroopsFrame::onClickOpen).in("cover"),
        label("open_text", "ht_24_cc_stroke", {162, 392, 300, 36}).in("cover").says("PANGAEA_TXT8").colour("gold"),
        label("count", "ht_20_lc_stroke", {30, 742, 280, 34}).colour("gold"),
        panel("time_bg", "heiDi", {330, 740, 290, 38}),
        richText("time", {330, 740, 290, 38}).untouched(),
        button("rules", "anNiu7_default", {20, 786, 160, 64}, &LegionTroopsFrame::onClickRule).says("TROOPS_TEXT2"),
        button("kills", "anNiu7_default", {190, 786, 160, 64}, &LegionTroopsFrame::onClickKills).says("TROOPS_TEXT3"),
        button("unions", "anNiu7_default", {360, 786, 160, 64}, &LegionTroopsFrame::onClickUnions)
            .says("TROOPS_TEXT38"),
    });
    bar = CreateNormalImagePtr(elem("boss_bar"), "buXiaJingYantiao4");
    for (int route = 1; route <= opUnionPVE::routes; ++route) {
      const std::string number = std::to_string(route);
      // The open and the closed look of a route share one place, because refresh shows exactly one
      // of the two.
      for (const char* part : {"route", "closed"}) elem(part + number).setPos(RING[route - 1].x, RING[route - 1].y);
      elem("route_name" + number).setTitle(Localize_cns("TROOPS_TEXT7", route));
    }
    elem<RichDisplayer>("time").setCentred(true, true);
    // The cover takes touches itself, so that a tap beside its button does not reach the routes
    // lying under it.
    elem("cover").setTouches(TOUCH_ALL);
    // This button without a picture lies over the protector and is visible while he is not out, so
    // that a tap or a long press there can explain him although his own button is disabled.
    elem("protector_tip").on(LONG_PRESS, {&LegionTroopsFrame::onClickTips, this});
    elem("open_text").on(CLICK, {&LegionTroopsFrame::onClickOpen, this});
    ring = make<SpinAction>(elem("ring"), TURN_MS);
    refreshOn(UNION_PVE_STATE);
  }
  // The action was made for the ring picture of this load, and onLoad makes a new one.
  void onUnLoad() override { ring.reset(); }

  void onShow() override {
    ring->run();
    BaseWnd::onShow();
  }
  void askServer() override { UnionPVE::sendMsgToQuery(); }
  void onHide() override {
    // With -1 the first tick of the next showing counts as a new minute, so a window opened in the
    // middle of one of the protector's minutes also starts asking.
    lastMin = -1;
    asksUntil = 0;
    tick.stop();
    ring->stop();
    BaseWnd::onHide();
  }

  // The two windows named here are not modal and stand beside this one, so they would remain on
  // the screen if they were not hidden with it. The server is told only if a defence has started.
  void closeWnd() override {
    if (defence().state.starttime) UnionPVE::sendMsgToQueryUnNotice();
    for (const char* beside : {"LegionToopsPreviewFrame", "LegionStrongManFrame"})
      WngMrg::getInstance().hideWindow(beside);
    hideWnd();
  }

  static const UnionPVE& defence() { return GetActivity<UnionPVE>(); }

  void refresh() override {
    for (int route = 1; route <= opUnionPVE::routes; ++route) {
      const auto at = size_t(route - 1);
      // The list may be shorter than the number of routes, or empty before the first answer; a
      // route that it does not reach counts as open.
      const bool closed = at < defence().state.closed.size() && defence().state.closed[at];
      elem("route" + std::to_string(route)).setVisible(!closed);
      elem("closed" + std::to_string(route)).setVisible(closed);
    }
    elem("count").setTitle(Localize_cns("TROOPS_TEXT4") + format("%d/6", defence().closedRoutes()));
    setBar(*bar, defence().state.boss.curcount, defence().state.boss.maxcount);
    elem("boss_count").setTitle(format("%d/%d", defence().state.boss.curcount, defence().state.boss.maxcount));
    // The flag alone is not enough: without a start time there is no defence, and the protector
    // stays disabled under his explanation.
    const bool out = defence().state.protector.appear == 1 && defence().state.starttime;
    elem("protector").setEnabled(out);
    for (const char* part : {"open", "ring"}) elem(part).setGrey(!defence().mayCreate);
    elem("protector_tip").setVisible(!out);
    // Needed at each refresh, because onTick stops the timer when no time is left. Without it a
    // defence that has just been opened would not lift the cover.
    tick.start(TICK_MS, &LegionTroopsFrame::onTick, this, true);
  }

  void onTick() {
    // Whole minutes are cut off, not rounded: 1500 seconds give 25 and 1499 give 24, so minute 24
    // begins just after the mark of 25 minutes. The comparison with lastMin makes the step below
    // happen once per minute and not at every tick.
    const int64_t left = defence().timeLeft(), minute = left / 60;
    // The protector comes out then.
    if (becomes(lastMin, minute) && (minute == 24 || minute == 19 || minute == 14 || minute == 9))
      asksUntil = GetServerTime() + 15;
    // asksEvery is 3 until the server time has passed asksUntil, fifteen seconds after the minute
    // changed, and 0 from then on. The protector is thus noticed soon without asking through the
    // whole defence.
    asksEvery = GetServerTime() <= asksUntil ? 3 : 0;
    elem("cover").setVisible(!left);
    for (const char* part : {"count", "time_bg", "time"}) elem(part).setVisible(left);
    // The lord shows himself only when every route is closed and time is still left.
    const bool boss = left && defence().closedRoutes() == opUnionPVE::routes;
    for (const char* part : {"boss", "boss_bar", "boss_count", "boss_state"}) elem(part).setVisible(boss);
    // The timer stops after the visibility has been set, so the last tick leaves the cover up and
    // the time and the lord hidden.
    if (!left) return tick.stop();
    AddRdContent(elem<RichDisplayer>("time"), "#GANTANHAO" + Localize_cns("TROOPS_TEXT5", minutesText(left)),
                 {.defalut_font = "ht_20_lc_stroke", .default_color = "lime"});
    if (boss) showBoss();
  }

  void showBoss() {
    const G2C_UNION_PVE::Boss& lord = defence().state.boss;
    // The wait must be below zero before he can be fought: 5 shows as 05, 0 still shows as 00, and
    // the button is enabled at -1.
    const int64_t wait = lord.nextfighttime - GetServerTime();
    const bool ready = lord.open == 1 && wait < 0;
    elem("boss").setEnabled(ready);
    elem("boss_state")
        .setTitle(lord.open != 1 ? Localize_cns("TROOPS_TEXT28")
                  : ready        ? Localize_cns("TROOPS_TEXT16")
                                 : Localize_cns("TROOPS_TEXT17", format("%02d", wait)));
    // Red is kept for the wait between fights; a lord who is not open yet and one who is ready
    // both have lime.
    elem("boss_state").setTitleColour(colourNamed(lord.open == 1 && !ready ? "red" : "lime"));
  }

  void onClickTroops(const GuiArgs& args) {
    // The counts of the route are asked for before the preview opens, and it leaves them blank
    // until the matching answer comes. The index counts from 0 and routes from 1.
    UnionPVE::sendMsgToQueryMix(args.index + 1);
    showLegionToopsPreviewFrame(args.index + 1);
  }
  void onClickBoss() {
    showEmbattleFrame(BattleQueueType::Campaign,
                      {.confirmCallback = {[](BattleQueueType queue, const Lineup&, bool stays) {
                                             if (stays) return;
                                             // The lineup is checked after the frame has been
                                             // confirmed, since the hero may have changed it
                                             // there; without one he gets a tip and no fight is
                                             // asked for.
                                             if (!CampaignSystem::getInstance().isExsitArray(queue))
                                               return tip("HUNDUNSHIJIE21");
                                             UnionPVE::sendMsgToBoss();
                                           },
                                           this}});
  }
  void onClickOpen() { UnionPVE::sendMsgToCreate(); }
  void onClickMachine() { openWindow("LegionTroopsMachineFrame"); }
  void onClickProtector() { openWindow("LegionStrongManFrame"); }
  void onClickTips() {
    showCommonTipsFrame(Localize_cns("TROOPS_TEXT8"), Localize_cns("TROOPS_TEXT29"), elem("protector_tip"));
  }
  void onTapTips() {
    // A long press has opened the explanation, and the finger that leaves it then is no tap.
    if (!WngMrg::getInstance().isVisible("CommonTipsFrame")) tip("TROOPS_TEXT29");
  }
  void onClickRule() { showRules("factionUnion_PVE"); }
  void onClickKills() { openWindow("LegionKillRankFrame"); }
  void onClickUnions() { openWindow("LegionUnionRankFrame"); }

  Ref<Draw> bar;
  TimerOwner tick;
  Own<SpinAction> ring;
  // asksUntil is a server time in seconds, and 0 lies in the past, so no extra asking takes place.
  int64_t lastMin = -1, asksUntil = 0;  // lastMin: of what was left at the last tick
};

REGISTER_WND(LegionTroopsFrame);
// A static object, so the entry in the legion's menu is made when the program starts. Its window
// is opened by name, which must match the one registered above.
const RegisterMenuButton TROOPS({.menu = "LegionFrame",
                                 .name = "troops",
                                 .titleKey = "TROOPS_TEXT1",
                                 .image = "jtlhsw_fuBen01",
                                 .order = 2,
                                 .window = "LegionTroopsFrame"});
const NoticeJump FROM_A_NOTICE(LEGION_DEFENCE_DOOR, legionFunction, [] { openWindow("LegionTroopsFrame"); });

}  // namespace
