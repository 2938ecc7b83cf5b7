// The way into the war of the camps.

#include "game/logic/activity/ActivityState.h"
#include "game/logic/activity/CampWar.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Calendar/ActivityFrame.h"
#include "game/logic/ui/CampWar/CampWarHistoryFrame.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/net/Calendar.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/NpcShop.h"
#include "rules/Tables.h"

namespace {

// The time of one turn of the halos, and the step of the countdown.
constexpr int TURN_MS = 35000, SECOND_MS = 1000;
// The index under which the server lists this war. askServer sends it and onStateUpdate looks for
// it in the answer, so both must use the same value.
constexpr int CALENDAR_INDEX = 11;

struct CampWarWindow final : ActivityPane {
  using ActivityPane::ActivityPane;

  void onLoad() override {
    asksEvery = 5;
    CreateElem({
        picture("background", "zhenYing_di", {0, 0, 600, 350}),
        picture("leftBFrame", "icon_zy_1b", {22, 52, 256, 256}).untouched(),
        picture("rightBFrame", "icon_zy_2b", {322, 52, 256, 256}).untouched(),
        picture("nw_emblem", "icon_zy_1", {75, 105, 150, 150}),
        picture("mv_emblem", "icon_zy_2", {375, 105, 150, 150}),
        panel("chosen", "black_bg1", {65, 216, 170, 40}).untouched().repeated(2, 2, {300, 0}),
        label("chosen_text", "ht_22_cc_stroke", {0, 0, 170, 40}).in("chosen").says("CAMPWAR_YIXUANZE"),
        picture("won", "shengLi", {90, 60, 120, 60}).untouched().repeated(2, 2, {300, 0}),
        panel("state", "zhiTiao", {70, 6, 460, 44}),
        label("time", "ht_22_cc_stroke", {0, 0, 460, 44}).in("state").colour("gold"),
        button("rule_btn", "TKZTshuoMing", {544, 4, 50, 50}, &CampWarWindow::onClickRule),
        label("count", "ht_22_cc_stroke", {0, 308, 300, 36}).repeated(2, 2, {300, 0}),
        label("hint", "ht_20_cc", {0, 356, 600, 34}).says("CAMPWAR_XUANZEZHENXINGTISHI").colour("navajowhite"),
        panel("prizes", "tips", {0, 394, 600, 280}),
        label("prizes_title", "ht_22_lc_stroke", {24, 12, 400, 34}).in("prizes").says("PRIZE_EXPLAIN1").colour("gold"),
        richText("words", {24, 54, 552, 210}).in("prizes"),
        button("record_btn", "anNiu2_default", {0, 690, 180, 76}, &CampWarWindow::onClickRecord).says("CAMPWAR_LISHI"),
        button("enter_btn", "anNiu2_default", {190, 690, 220, 76}, &CampWarWindow::onEnter).says("BUTTON_ENTER"),
        rowOf(ANIM_BOX, "enter_glow", {190, 690, 220, 76}).untouched(),
        button("shop_btn", "anNiu2_default", {420, 690, 180, 76}, &CampWarWindow::onClickShop)
            .says("CAMPWAR_ZHENYINGWUZI"),
    });
    AddRdContent(elem<RichDisplayer>("words"), Localize_cns("CAMPWAR_TIPS"),
                 {.defalut_font = "ht_24_lc", .default_color = "oldlace"});
    // The label was created once as "count" and repeated twice, 300 apart: the copies are
    // addressed as count1 for the left camp and count2 for the right one. refresh reaches the
    // copies of "chosen" and "won" by an index from 0 instead.
    elem("count1").setTitleColour(colourNamed("cyan"));
    elem("count2").setTitleColour(colourNamed("red"));
    left = make<SpinAction>(elem("leftBFrame"), TURN_MS);
    // The negative angle makes the right halo turn backwards, a full circle in TURN_MS.
    right = make<SpinAction>(elem("rightBFrame"), TURN_MS, -360);
    refreshOn(CAMP_WAR_INFO, TEAM_INFO_UPDATE);
    whileShown(ACTIVITY_STATE_LIST, &CampWarWindow::onStateUpdate);
  }
  // The spins work on elements of this window, so they are given up when it unloads. onLoad makes
  // new ones for the new elements.
  void onUnLoad() override {
    left.reset();
    right.reset();
  }

  // Starts a new visit. With choseSide back at 0, the next refresh takes the camp from the
  // server's news again, and with isNew set the next askServer asks for the running activities
  // whatever the time.
  void onShow() override {
    isNew = true;
    isReported = false;
    choseSide = 0;
    left->run();
    right->run();
    countdown.start(SECOND_MS, {&CampWarWindow::showTime, this}, true);
  }
  // Asks for the camps' news on every call, but for the running activities only when needed. The
  // first call of a visit asks because of isNew. Later calls ask once the time to the start has
  // reached 0, and go on asking until onStateUpdate has set isReported.
  void askServer() override {
    Send<C2G_ZHENXING_QUERY_INFO>();
    const bool hasBegun = !isReported && !war().getTimeToStart();  // while he waited here
    // The exchange stands first, so isNew is cleared even when hasBegun alone would have been
    // reason enough to ask.
    if (std::exchange(isNew, false) || hasBegun) Send<C2G_ACTIVITY_TIME_INFO>({{CALENDAR_INDEX}});
  }
  // Undoes what onShow started, so neither the countdown nor the halos run while the page is
  // hidden.
  void onHide() override {
    countdown.stop();
    left->stop();
    right->stop();
  }

  static CampWar& war() { return GetActivity<CampWar>(); }

  // Can only open the war: a list without CALENDAR_INDEX changes nothing, and does not close a war
  // that was already marked open.
  void onStateUpdate(const G2C_ACTIVITY_TIME_INFO& args) {
    if (!contains(args.running, CALENDAR_INDEX)) return;
    war().setServerOpen(true);
    isReported = true;
    refresh();
  }

  void refresh() override {
    const G2C_ZHENXING_QUERY_INFO& info = war().getWarInfo();
    const bool open = war().getServerOpen();
    // The first camp other than 0 stays for the whole visit. If mySide is 1 at first and 2 in
    // later news, the mark and the request to enter keep 1 until onShow clears it.
    if (!choseSide) choseSide = info.mySide;
    for (const int camp : {0, 1}) {
      // Index 0 is the left half of the page and belongs to NVWANG, index 1 the right half and
      // MONV. The emblems and the counts follow the same order.
      const int side = camp ? MONV : NVWANG;
      elem("chosen", camp).setVisible(choseSide == side);
      // The last winner is shown only between wars, hence the test of the open state.
      elem("won", camp).setVisible(!open && info.lastWin == side);
    }
    elem("count1").setTitle(Localize_cns("CAMPWAR_NVWANGZHENYING", info.nwCount));
    elem("count2").setTitle(Localize_cns("CAMPWAR_MONVZHENYING", info.mvCount));
    // refusal() gives a text key or null, so any reason at all turns the button grey.
    elem("enter_btn").setGrey(refusal());
    auto& glow = elem<AnimBox>("enter_glow");
    // An open state left over from an earlier visit is not enough for the glow. The server must
    // also have named the war since the player came.
    glow.setVisible(open && isReported);
    glow.isVisible() ? glow.play("guideFang") : glow.stop();
  }

  // Runs with every step of the countdown. While time is left it shows the wait. At 0 it shows the
  // opening hours, stops the countdown so that this branch is not repeated every second, and
  // refreshes the page.
  void showTime() {
    const int left = war().getTimeToStart();
    elem("time").setTitle(left ? Localize_cns("FINAL_BOSS_TIPS9") + waitText(left)
                               : Localize_cns("CAMPWAR_KAIQISHIJIAN", hoursText(CAMP_WAR)));
    if (left) return;
    countdown.stop();
    refresh();  // no camp has won this one yet
  }

  // Gives the first reason that keeps the hero out, or null when he may enter. The order decides
  // which tip he sees: a hero below the level limit who also has a team is told about the level.
  static const char* refusal() {
    return GetHeroProperty(HERO_LEVEL) < opCampWarConfig::levelLimit ? "CAMPWAR_DENGJIXIANSHI"
           : !war().getServerOpen()                                  ? "HUODONGWEIKAIQI"
           : TeamSystem::getInstance().isHaveTeam()                  ? "CAMPWAR_BUNENGZUDUI"
                                                                     : nullptr;
  }
  void onEnter() {
    // Asks again at the press, because the level, the open state or the team may have changed
    // since the button was last drawn.
    if (const char* why = refusal()) return tip(why);
    Send<C2G_ZHENXING_ENTER>({choseSide});
  }

  void onClickShop() {
    // The goods are requested before the window opens, so the request is already on its way when
    // the shop appears.
    Send<C2G_ITEM_SELL_LIST>({.entryId = ZHENYING_SELLID});
    openWindow("CampWarExchangeFrame");
  }
  void onClickRecord() { askCampWarHistory(); }
  void onClickRule() {
    std::string barred;
    // Joins the names of the barred pets for the rule text: two pets A and B give "A, B". An entry
    // without a template is skipped and leaves no stray comma, since the separator depends on the
    // text so far and not on the row.
    for (const CampWarBarred& row : tableRows<CampWarBarred>("CampWar/barred.csv"))
      if (const PetTemplate* pet = PetSystem::getInstance().config(row.entry))
        barred += (barred.empty() ? "" : ", ") + pet->Name;
    showRuleText(Localize_cns("CAMPWAR_GUIZE", hoursText(CAMP_WAR), opCampWarConfig::levelLimit, barred));
  }

  // Both exist from onLoad to onUnLoad. onShow and onHide use them without a test, so they may run
  // only between those two.
  Own<SpinAction> left, right;  // the halos
  TimerOwner countdown;
  int choseSide = 0;        // the player's camp, as long as he stays here; 0: none
  bool isNew = false;       // to the player, who has just come: later only the camps' news count
  bool isReported = false;  // since he came the server has named the war among all that runs
};

// Registers the page under its name as this object is constructed. The jump below opens it by the
// same name, so the two strings must be changed together.
const RegisterPage<CampWarWindow> CAMPS({.name = "CampWarWindow",
                                         .titleKey = "CAMPWAR_TEMPLE_CONTENT2",
                                         .isOffered = [](BaseWnd&) { return !CampWar::isStart(); }});
const NoticeJump FROM_A_NOTICE(CAMPWAR, GuideFuncDefine::FIELD_FUNC_HUODONG,
                               [] { showActivityFrame("CampWarWindow"); });

}  // namespace
