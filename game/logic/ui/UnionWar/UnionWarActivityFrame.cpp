/*
 * Runs the lobby of the war between alliances, at home and across servers, with one class
 * registered under two names. refresh() picks by stage between the view before and during the
 * battle, built here, and the ChampionsPage, which this window owns. War data comes with UNION_WAR
 * and redraws the view, while a tick each second updates whether the way into the battle is open.
 * Entering goes through refusal(), then the line-up window, and only then a request to the server.
 */
#include "game/logic/club/ClubSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/UnionWar/ChampionsPage.h"
#include "game/logic/ui/UnionWar/UnionWnd.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/logic/ui/kit/WhyNot.h"

namespace {

// The length of the battle, from the start of stage one to that of the stage after it.
// clockAtHome() adds it to the start to find the end.
const int64_t BATTLE = UnionWarPlan::of(false).until(opUnionConfig::STAGE_TWO_PREPARE) -
                       UnionWarPlan::of(false).until(opUnionConfig::STAGE_ONE);  // at home

// Where the alliances wait for their battle; once that is over, the champions have the room.
struct UnionWarActivityFrame final : UnionWnd<> {
  // The lobby at home has nothing to listen for before it is opened. The one across servers has to
  // ask for its lobby as soon as the hero arrives.
  void init() override {
    if (isGlobal()) RegisterEvent(HERO_ENTER_GAME, &UnionWarActivityFrame::onArrival, this);
  }
  void onArrival() {
    if (IsInGlobalActvity(GLOBAL_UNION)) war().ask(UnionWarAsk::Lobby);
  }

  void onLoad() override {
    buildScreen("UNION_WAR_TITLE1", {.look = "Wnd/template12"});
    CreateElem({
        area("normal", {0, 70, 640, 780}),
        panel("box", "tips", {20, 10, 600, 500}).in("normal"),
        label("title", "ht_26_cc_stroke", {120, 22, 400, 40}).in("normal").says("UNION_WAR_TITLE2").colour("gold"),
        button("rules", "TKZTshuoMing", {556, 20, 50, 50}, &UnionWarActivityFrame::onClickRule).in("normal"),
        area("our_glow", {36, 76, 568, 170}).in("normal").filled({40, 150, 60, 90}).untouched(),
        area("their_glow", {36, 266, 568, 170}).in("normal").filled({190, 40, 40, 90}).untouched(),
        picture("our", "", {82, 86, 112, 112}).in("normal").repeated(op::places, op::places, {182, 0}),
        label("our_name", "ht_18_cc_stroke", {48, 202, 180, 34})
            .fits()
            .in("normal")
            .repeated(op::places, op::places, {182, 0}),
        picture("their", "", {82, 276, 112, 112}).in("normal").repeated(op::places, op::places, {182, 0}),
        label("their_name", "ht_18_cc_stroke", {48, 392, 180, 34})
            .fits()
            .in("normal")
            .repeated(op::places, op::places, {182, 0}),
        label("our_line", "ht_20_lc_stroke", {40, 444, 280, 30}).in("normal").colour("lime"),
        label("their_line", "ht_20_rc_stroke", {320, 444, 280, 30}).in("normal").colour("red"),
        label("hero_line", "ht_20_cc_stroke", {40, 474, 560, 30}).in("normal").colour("gold"),
        button("enter", "anNiu2_default", {60, 534, 520, 100}, &UnionWarActivityFrame::onClickEnter).in("normal"),
        control<TimeLeft>("time", {20, 30, 270, 40}).in("enter").inFont("ht_20_cc_stroke").untouched(),
        label("enter_text", "ht_26_cc_stroke", {290, 26, 210, 48}).in("enter").says("UNION_WAR_BUTTON2").untouched(),
        rowOf(ANIM_BOX, "enter_anim", {60, 534, 520, 100}).in("normal").untouched(),
        panel("next", "zhiTiao", {60, 670, 520, 84}).in("normal"),
        picture("next_lock", "suo02", {16, 20, 44, 44}).in("next"),
        label("next_title", "ht_22_lc_stroke", {76, 8, 430, 36}).in("next").says("UNION_WAR_TITLE3"),
        label("next_text", "ht_18_lc_stroke", {76, 44, 430, 30}).in("next").says("UNION_WAR_CONTENT1").colour("red"),
        button("own_scores", "anNiu7_default", {312, 864, 200, 70}, &UnionWarActivityFrame::onClickOwnScores)
            .says("UNION_WAR_BUTTON1"),
        button("scores", "anNiu7_default", {96, 864, 200, 70}, &UnionWarActivityFrame::onClickScores)
            .says("UNION_WAR_BUTTON10"),
    });
    elem<AnimBox>("enter_anim").play("guideFang");
    // The page takes this window as its lobby and keeps the reference, so it is dropped again in
    // onUnLoad().
    champions = make<ChampionsPage>(*mRootFrame, *this, isGlobal());
    refreshOn(UNION_WAR);
    // The hero's rest runs out by time alone, with no message to trigger a refresh, so the button
    // has to be checked every second.
    whileShown(NEXT_SECOND, &UnionWarActivityFrame::showWay);
  }
  void onUnLoad() override { champions.reset(); }

  void askServer() override {
    if (!isGlobal()) war().ask(UnionWarAsk::Status);  // abroad the server tells all by itself
  }
  // The next showing must judge anew whether the hero has waited for the battle, or the clock
  // would treat a late arrival like one who was there.
  void onHide() override {
    champions->hideWnd();
    hasWaited = false;
    SlideWnd::onHide();
  }

  void refresh() override {
    const op::Stage stage = war().getStatus();
    // These two stages belong to the battle of the alliances; in all others the champions' page
    // takes the room.
    const bool normal = stage == op::STAGE_APPLY_END || stage == op::STAGE_ONE;
    elem("scores").setVisible(stage == op::STAGE_TWO_END);
    elem("normal").setVisible(normal);
    normal ? champions->hideWnd() : champions->refreshWnd();
    if (normal && war().war) refreshNormalWnd(*war().war);
  }

  void refreshNormalWnd(const G2C_UNION_WAR& now) {
    for (const auto& [side, union_] : {std::pair{"our", &now.myUnion}, {"their", &now.enemyUnion}})
      for (size_t i = 0; i < size_t(op::places); ++i) {
        // An alliance may have fewer legions than there are places. The empty banner then
        // overwrites what an earlier refresh left there.
        const UnionBanner legion = i < union_->size() ? (*union_)[i] : UnionBanner{};
        elem(side, i).setImage(ClubSystem::getClubIconImageByType(legion.logo));
        elem(std::string(side) + "_name", i).setTitle(legion.name);
      }
    elem("our_line").setTitle(Localize_cns("UNION_WAR_CONTENT11", now.myUnion.size(), now.myUnionScore));
    elem("their_line").setTitle(Localize_cns("UNION_WAR_CONTENT12", now.enemyUnion.size(), now.enemyUnionScore));
    elem("hero_line").setTitle(Localize_cns("UNION_WAR_CONTENT13", now.myScore));
    const bool runs = now.state.stage == op::STAGE_ONE;
    showWay();
    // Set by any refresh before the battle runs, and kept when it begins. Whoever opens the window
    // in the middle of a battle has it false.
    hasWaited |= !runs;
    if (becomes(isOn, runs)) onSince = GetServerTime();
    // While the battle runs, a hero who has not waited for it reads a fixed text instead of the
    // clock, and so does one who has, in the very second that it turned on.
    const auto clock = [this, runs, next = war().nextStage()](int64_t left) {
      if (runs && (!hasWaited || GetServerTime() == onSince)) return Localize_cns("UNION_WAR_CONTENT14");
      // During the battle nextStage() is its end, so BATTLE is taken off to get the start; before
      // it, nextStage() is the start itself. Across servers the time left is used directly: 3725
      // seconds read 00:62:05.
      if (!isGlobal()) return clockAtHome(runs ? next - BATTLE : next);
      // The minutes go on counting beyond the hour.
      return next ? Localize_cns("GLOBAL_UNION_WAR_CONTENT7", format("00:%02d:%02d", left / 60, left % 60))
                  : Localize_cns("GLOBAL_UNION_WAR_CONTENT6");
    };
    elem<TimeLeft>("time").show(clock, war().nextStage());
  }
  // What the clock says at home, by the time of day alone: the server may open the battle a moment late.
  static std::string clockAtHome(int64_t begins) {
    // Suppose a start at 20:00 and a battle of 1800 seconds. At 19:50 it counts 600 down to the
    // start, at 20:10 it counts 1200 down to the end, and from 20:30 on it gives the text for a
    // battle that is past. A start on another day is sorted out first and shows no time.
    const int64_t now = GetServerTime(), ends = begins + BATTLE;
    if (!isSameServerDay(begins, now)) return Localize_cns("UNION_WAR_CONTENT15");
    if (now < begins) return Localize_cns("UNION_WAR_CONTENT18", clockText(begins - now));
    return now < ends ? Localize_cns("UNION_WAR_CONTENT2", clockText(ends - now)) : Localize_cns("UNION_WAR_CONTENT16");
  }

  // Why the hero cannot go into the battle; nothing while the way is open. Whoever has left it rests before he returns.
  WhyNot refusal() const {
    // The stage comes first, as a rest means nothing while there is no battle. The saved record
    // holds the time at which the rest ends: 45 seconds ahead of now refuses with 45, and a time
    // that has come leaves the way open.
    if (war().getStatus() != op::STAGE_ONE) return "UNION_WAR_CONTENT33";
    const int64_t left = getSaveRecord(op::enterTime).whole() - GetServerTime();
    return left > 0 ? WhyNot("UNION_WAR_CONTENT39", left) : WhyNot();
  }
  // The button and its animation follow the same answer that onClickEnter() asks for, so what is
  // shown and what a click does agree.
  void showWay() {
    const bool isOpen = !refusal();
    elem("enter").setGrey(!isOpen);
    elem("enter_anim").setVisible(isOpen);
  }
  void onClickEnter() {
    // A grey button still gives its reason. The check is made afresh, because up to a second may
    // have passed since showWay() last ran.
    if (const WhyNot why = refusal()) return why.tell();
    showEmbattleFrame(BattleQueueType::Champion,
                      {.confirmCallback = {[this](BattleQueueType, const Lineup&, bool stays) {
                                             // The request goes out only if the line-up window
                                             // reports that the hero does not stay.
                                             if (!stays) war().ask(UnionWarAsk::EnterMap);
                                           },
                                           this}});
  }
  void onClickOwnScores() { open("UnionWarMyUnionScoreFrame"); }
  void onClickScores() { open("UnionWarScoreFrame"); }
  void onClickRule() { showRules("union_war_normal"); }

  void closeWnd() override {
    // Across servers, closing means leaving the activity, so the player confirms that instead, and
    // no Stop is sent from here.
    if (IsInGlobalActvity(GLOBAL_UNION)) return ConfirmFinishCrossServer(Localize_cns("GLOBAL_TUICHU"));
    // Stop and the hiding are handed over as one handler, so neither happens until leave() runs
    // it.
    leave({[this] {
             war().ask(UnionWarAsk::Stop);
             hideWnd();
           },
           this});
  }

  Own<ChampionsPage> champions;
  bool hasWaited = false;  // for the battle, in this showing: the clock goes on until its end
  bool isOn = false;
  // The server time at which the battle was last seen to turn on, compared by the clock in
  // refreshNormalWnd().
  int64_t onSince = 0;
};

REGISTER_WND(UnionWarActivityFrame);
// This name needs init, because HERO_ENTER_GAME can come before the window has been opened for the
// first time.
REGISTER_WND_AS(UnionWarActivityFrame, "GlobalUnionWarActivityFrame", {.init = true});
const RegisterRoomAbroad ROOM(GLOBAL_UNION, "GlobalUnionWarActivityFrame");

}  // namespace
