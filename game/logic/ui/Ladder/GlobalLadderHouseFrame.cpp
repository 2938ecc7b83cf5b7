/*
 * Carries the hero through one match of the ladder league, from the waiting hall to the start of
 * the fight, led by the room state that the server sends. LADDER_ROOM leads to onRoom and from
 * there to enterState, which sets words and dimming and starts what the state needs: wait while
 * matching, countDown and then begin once matched. Room and remaining challenges live in
 * GlobalLadder and are read anew at each use. One timer serves the longest wait, the countdown and
 * the wait for the server's answer in turn, so it must be stopped before the next phase begins.
 */
#include "Results.h"
#include "game/logic/activity/GlobalLadder.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/global/CrossServer.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Campaign/EndLineup.h"
#include "game/logic/ui/Ladder/LadderPurchase.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NumberBox.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/chat/UIChatViewer.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"
#include "rules/Ladder.h"

namespace {

constexpr int SIDES = 2, DOTS = 3;
constexpr int LONGEST_WAIT = 40000, TICK = 1000, ANSWER = 5000, DOT = 500;  // milliseconds

// Ties the league to its window by name, so the string has to stay equal to the name of the struct
// registered below.
const RegisterRoomAbroad ROOM(GLOBAL_LEAGUE, "GlobalLadderHouseFrame");

// Where the hero waits on the league's server until somebody is found, and faces him then.
struct GlobalLadderHouseFrame final : BaseWnd {
  void init() override { RegisterEvent(LADDER_ROOM, &GlobalLadderHouseFrame::onRoom, this); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0, "ladderHall");
    mRootFrame->setLayer(Layer::Top);
    CreateElem({
        button("match", "anNiu15_default", {150, 640, 340, 130}, &GlobalLadderHouseFrame::onClickMatch),
        picture("match_text", "ladderMatch", {40, 14, 260, 60}).in("match").untouched(),
        area("wait_text", {0, 14, 340, 60}).in("match").untouched(),
        picture("wait_caption1", "ladderWait1", {22, 0, 144, 60}).in("wait_text").untouched(),
        picture("wait_caption2", "ladderWait2", {166, 0, 98, 60}).in("wait_text").untouched(),
        label("wait_spot", "ht_40_cc_stroke", {264, 4, 18, 60})
            .in("wait_text")
            .repeated(DOTS, DOTS, {18, 0})
            .text(".")
            .colour("gold")
            .untouched(),
        richLabel("count", "ht_22_cc_stroke", {0, 80, 340, 36}).in("match").colour("gold"),
        button("embattle", "anNiu7_default", {30, 856, 200, 78}, &GlobalLadderHouseFrame::onClickEmbattle)
            .says("BUTTON_TITIL_ZHENXING"),
        button("return", "anNiuFanHui_named_default", {528, 864, 100, 84}, &GlobalLadderHouseFrame::closeWnd)
            .says("RETURN_TITLE", "ht_18_cc_stroke_Y31"),
        area("dim", {0, 0, 640, 960}).filled({0, 0, 0, 128}),
        panel("ready", "tips", {100, 632, 440, 146}).in("dim"),
        label("soon", "ht_28_cc_stroke", {110, 660, 300, 90}).in("dim").says("GLOBAL_LADDER_TIPS2").colour("gold"),
        area("digits", {430, 660, 80, 90}).in("dim"),
        label("hint", "ht_22_cc", {0, 786, 640, 40}).in("dim").says("GLOBAL_LADDER_TIPS27"),
        control<UIChatViewer>("chat", {60, 20, 520, 44}),
        area("side", {10, 90, 290, 520}).repeated(SIDES, SIDES, {330, 0}).untouched(),
        picture("bust", "", {5, 0, 280, 300}).in("side").untouched(),
        panel("flag", "tips", {35, 290, 220, 140}).in("side").untouched(),
        richLabel("score", "ht_20_cc", {6, 6, 208, 128}).in("flag").colour("oldlace"),
        panel("plate", "zhiTiao", {10, 434, 270, 64}).in("side").untouched(),
        label("name", "ht_22_cc_stroke", {0, 4, 270, 32}).fits().in("plate").untouched(),
        label("level", "ht_18_cc", {0, 32, 270, 26}).in("plate").colour("navajowhite").untouched(),
        picture("versus", "VS", {256, 220, 128, 76}).untouched(),
    });
    elem("wait_text").setVisible(false);
    elem("dim").setTouches(TOUCH_ALL);
    // What lies in the repeated side exists once for each side: place 0 is the hero and place 1
    // his opponent, here as in fill.
    for (int i = 0; i < SIDES; ++i) elem<RichDisplayer>("score", i).setRowDistance(3);
    whileShown(LADDER_COUNT, &GlobalLadderHouseFrame::updateCount);
    whileShown(NET_RESULT, &GlobalLadderHouseFrame::onResult);
  }

  void askServer() override { Send<C2G_LEAGUE_UPDATE_COUNT>(); }
  // Both timers call back into this window, and the shared one could still send a start or a
  // withdrawal for a hall that the player no longer sees.
  void onHide() override {
    timer.stop();
    dots.stop();
    BaseWnd::onHide();
  }

  // --- it comes with the hero, and goes with him

  void closeWnd() override {
    if (room() && room()->state == LADDER_MATCHED) return;  // whoever has seen his opponent faces him
    // Sent whatever the state is, and before the question about leaving, so a running search is
    // called off even if the player then stays.
    Send<C2G_LEAGUE_UNSET_READY>();
    ConfirmFinishCrossServer(Localize_cns("GLOBAL_TUICHU"));
  }
  void onRoom() {
    // A message that comes when the hero is no longer in the league is dropped.
    if (!IsInGlobalActvity(GLOBAL_LEAGUE)) return;
    // Whether the hall is visible is asked when the handler runs, not when the message comes. A
    // visible hall just changes its state; a hidden one is shown and gets there through refresh.
    FightSystem::getInstance().addEndFightHandler({[this] { isVisible() ? enterState() : showWnd(); }, this});
  }

  // --- what it shows

  static const std::optional<G2C_LEAGUE_ROOM>& room() { return GetActivity<GlobalLadder>().room; }

  // No room counts as idle, so whoever gets LADDER_MATCHED from here may read the room without
  // another check.
  static LadderState stateNow() { return room() ? room()->state : LADDER_IDLE; }

  // enteredAt keeps the show for which this last entered the state: the first refresh of a show
  // begins it, later ones redraw the fighters.
  void refresh() override {
    // Filled anew while it is shown, it must not begin its countdown once more.
    becomes(enteredAt, shows()) ? enterState() : showFighters();
    showWhetherSpent();
  }
  static const std::optional<int>& left() { return GetActivity<GlobalLadder>().chalCount; }
  // An unknown count is an empty optional and does not equal 0, so the button stays bright until
  // the number has come. With 0 left it stays bright for those who may buy, as their tap can lead
  // to the purchase window through onResult.
  void showWhetherSpent() { elem("match").setGrey(left() == 0 && !mayBuyLadderChallenges()); }
  void updateCount() {
    showWhetherSpent();
    elem("count").setTitle(left() ? Localize_cns("GLOBAL_LADDER_TIPS25") + std::to_string(*left()) : "");
  }

  // Both timers stop first, whatever the new state is, or a search or countdown of the state
  // before would run on. Entering the matched state again starts the countdown from the top.
  void enterState() {
    timer.stop();
    dots.stop();
    const LadderState state = stateNow();
    elem("dim").setVisible(state == LADDER_MATCHED);
    if (state == LADDER_IDLE || state == LADDER_MATCHING) {  // in all other states the words of before stay
      elem("match_text").setVisible(state == LADDER_IDLE);
      elem("wait_text").setVisible(state == LADDER_MATCHING);
    }
    showFighters();
    if (state == LADDER_MATCHING) wait();
    if (state != LADDER_MATCHED) return;
    MsgSystem::endQuestions();  // whatever was asked or chosen, the fight comes first
    endLineup();
    countDown(int(opLadder::countdown));
  }

  void showFighters() {
    // A copy, so that the hero's present name and level do not get into the room kept by the
    // activity.
    LadderPlayer self = room() ? room()->self : LadderPlayer{};
    if (room()) {  // as the hero is by now
      self.id = GetHeroProperty(HERO_ID);
      self.name = GetHeroProperty(HERO_NAME);
      self.level = int32_t(GetHeroProperty(HERO_LEVEL));
    }
    fill(0, self);
    // The opponent stays hidden until the state is matched, whatever target the room holds before.
    fill(1, stateNow() == LADDER_MATCHED ? room()->target : LadderPlayer{});
  }
  // An id of 0 stands for an empty place: it gets nobody's picture, unmirrored, and since flag and
  // plate are hidden, the texts set inside them are not seen.
  void fill(int place, const LadderPlayer& player) {
    elem("bust", place).setImage(player.id ? bustOf(player.id, player.body) : "bust_nobody");
    elem("bust", place).draws().front()->mirrored = place == 1 && player.id;  // the two look at each other
    for (const char* part : {"flag", "plate"}) elem(part, place).setVisible(player.id);
    elem("name", place).setTitle(player.name);
    elem("level", place).setTitle(levelText(player.level));
    elem("score", place)
        .setTitle(Localize_cns("GLOBAL_LADDER_TIPS3", GlobalLadder::getRankCNS(player.point), player.point,
                               player.rongyao, player.winCount));
  }

  // --- until somebody is found

  void wait() {
    tip("GLOBAL_LADDER_TIPS28");
    showDots(0);
    // The step lives on in the closure from tick to tick. With three dots the number lit goes 1,
    // 2, 3, 0 and 1 again, changing every half second.
    dots.start(DOT, {[this, step = 0](double) mutable { showDots(++step % (DOTS + 1)); }, this});
    // After 40 seconds the hero withdraws. Words and dots are left as they are; they change when
    // the new room state reaches enterState.
    timer.start(LONGEST_WAIT, {[this](double) {
                                 timer.stop();
                                 Send<C2G_LEAGUE_UNSET_READY>();
                               },
                               this});
  }

  void showDots(int count) {
    for (int i = 0; i < DOTS; ++i) elem("wait_spot", i).setVisible(i < count);
  }

  // Each second starts the timer anew. From 3 it draws 3, 2 and 1, one tick apart, and on the
  // third tick begin draws 0 and asks for the battle.
  void countDown(int seconds) {
    DrawImageBoxNumberString(elem("digits"), "num6_", seconds);
    timer.start(TICK, {[this, seconds](double) {
                         timer.stop();
                         seconds > 1 ? countDown(seconds - 1) : begin();
                       },
                       this});
  }
  void begin() {
    DrawImageBoxNumberString(elem("digits"), "num6_", 0);
    Send<C2G_LEAGUE_START_BATTLE>();
    timer.start(ANSWER, {[](double) {
                           tip("GLOBAL_LADDER_TIPS17");
                           Send<C2G_LEAGUE_UNSET_READY>();
                         },
                         this});
  }

  // One button starts the search and calls it off, depending on the room's state. A missing
  // line-up is caught here, while spent challenges are left to the server, whose refusal comes to
  // onResult.
  void onClickMatch() {
    if (!guard.pass()) return;
    if (room() && room()->state == LADDER_MATCHING) return Send<C2G_LEAGUE_UNSET_READY>();
    if (!CampaignSystem::getInstance().isExsitArray(BattleQueueType::Champion))
      return MsgSystem::ConfirmDialog_YES(Localize_cns("GLOBAL_LADDER_TIPS18"));
    Send<C2G_LEAGUE_SET_READY>();
  }
  void onResult(const NetResult& result) {
    if (result.code == RESULT_LADDER_NONE_LEFT && mayBuyLadderChallenges()) openWindow("GlobalLadderCountFrame");
  }
  void onClickEmbattle() { showEmbattleFrame(BattleQueueType::Champion); }

  ClickGuard guard{*this, 500};  // a second tap would take the first one back
  TimerOwner timer, dots;
  int enteredAt = 0;  // which of its shows
};

// init has to run before the window is first opened, because onRoom, which it registers, may be
// what opens it.
REGISTER_WND(GlobalLadderHouseFrame, {.init = true});

}  // namespace
