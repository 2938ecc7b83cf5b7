/*
 * Keeps the head of the screen during a battle: a countdown, the switch for automatic ultimates
 * and a button to give up. The window opens when the battle state becomes active and closes when
 * that state ends. One timer redraws the countdown, and a second one holds the way out back for a
 * while. The player's automatic choice is kept in CampaignSystem; applyAuto carries it from there
 * to FightSystem, so it has to run after each change.
 */
#include <algorithm>

#include "game/logic/activity/BossEvents.h"
#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/activity/SkyTower.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/MovieSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"

namespace {

constexpr float TOP = -3;
constexpr int TICK_MS = 500, FAST_END_MS = 5000, CHAPTER_OF_AUTO = 2;
constexpr int UNKNOWN_LIMIT = 230'000;  // of a kind of battle that only a newer server knows
// The kinds of battle in which the player's own automatic choice counts. FIGHT_TYPE_DAILY is
// absent because applyAuto takes its setting from SkyTower instead.
constexpr opFightType WITH_AUTO[] = {FIGHT_TYPE_COMMON, FIGHT_TYPE_PK,         FIGHT_TYPE_RELIC,  FIGHT_TYPE_CHAMPION,
                                     FIGHT_TYPE_WUDOU,  FIGHT_TYPE_WUDOUTEAM,  FIGHT_TYPE_LEAGUE, FIGHT_TYPE_DEADFIELD,
                                     FIGHT_TYPE_TASK,   FIGHT_TYPE_DRAGONQUEST};
constexpr opFightType WITH_QUIT[] = {
    FIGHT_TYPE_COMMON, FIGHT_TYPE_PK,       FIGHT_TYPE_TASK,   FIGHT_TYPE_FOREST,    FIGHT_TYPE_MINIRELICMINE,
    FIGHT_TYPE_DAILY,  FIGHT_TYPE_CHAMPION, FIGHT_TYPE_LEAGUE, FIGHT_TYPE_DEADFIELD, FIGHT_TYPE_DRAGONQUEST};

// The time that is left along the head of the screen, who casts the ultimates, and the way out.
struct FightTimeFrame final : BaseWnd {
  void init() override { RegisterEvent(STATE_ACTIVE, &FightTimeFrame::onStateActive, this); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 90, 0, TOP);
    mRootFrame->setTouches(TOUCH_NONE);
    CreateElem({
        panel("clock_bg", "heiDi", {236, 14, 168, 54}).untouched(),
        picture("clock", "hourglass1", {250, 24, 34, 34}),
        label("time", "ht_28_cc_stroke", {286, 22, 112, 38}).text(minutesText(0)),
        button("auto_btn", "ziDong", {420, 14, 104, 54}, &FightTimeFrame::onAutoFight),
        area("auto_tips", {420, 14, 104, 54}).on(MOUSE_UP, &FightTimeFrame::onClickAutoTips),
        button("quit_btn", "tuiChu", {530, 14, 104, 54}, &FightTimeFrame::onAutoFightEnd).says("FIGHT_TOUCHENG"),
    });
    whileShown(STATE_DEACTIVE, &FightTimeFrame::onStateDeactive);
    whileShown(COMBAT_SHOW_END, &FightTimeFrame::onFightShowEnd);
    moveWithNotice(*mRootFrame, 58);
  }

  void onShow() override {
    BaseWnd::onShow();
    clock.start(TICK_MS, &FightTimeFrame::tick, this);
    refreshFastEnd();
  }
  void refresh() override {
    applyAuto();
    const bool open = isAutoOpen();
    // There is something to decide only in a live battle whose left side has commands. The
    // champion fight is let in as well, although onAutoFight refuses to switch it.
    const bool decides = !fights().isFightVideo() && (fights().record().left.commands || type() == FIGHT_TYPE_CHAMPION);
    // Until the chapter is passed the button is offered, disabled, in whatever kind of battle has
    // something to decide; once it is passed, only the kinds in WITH_AUTO keep it.
    const bool offers = decides && (!open || contains(WITH_AUTO, type()));
    elem("auto_btn").setVisible(offers);
    elem("auto_btn").setEnabled(open);
    // This area covers the same rectangle as the disabled button, so that a tap there still gets
    // an explanation.
    elem("auto_tips").setVisible(offers && !open);
    showAuto();
  }
  void onHide() override {
    // Both timers end with the window. A wait left running would bring up the quit button late,
    // and refreshFastEnd would not begin a new one for the next battle.
    clock.stop();
    fastEnd.stop();
    elem("time").setTitle(minutesText(0));
    BaseWnd::onHide();
  }

  void tick() {
    const int limit = type() > FIGHT_TYPE_GLOBAL_LEGION ? UNKNOWN_LIMIT : opFightLimitTime(type());
    // Milliseconds become whole seconds, rounded down: a limit of 230000 with 1500 gone gives 228.
    // Past the limit the display stays at zero.
    const int left = std::max(0, limit - fights().getCurFightTime()) / 1000;
    elem("time").setTitle(minutesText(left));
  }

  // --- who casts the ultimates
  void showAuto() {
    const bool on = type() == FIGHT_TYPE_CHAMPION || CampaignSystem::getInstance().isAutoFight();
    elem("auto_btn").setImage(on ? "ziDong" : "shouDong");
  }
  static void applyAuto() {
    const bool isHisChoice = contains(WITH_AUTO, type());  // elsewhere the player could not take it back
    // One source is enough to turn it on. In a FIGHT_TYPE_DAILY battle the campaign choice is
    // ignored, while SkyTower's own setting counts.
    fights().setAutoShowSkill((isHisChoice && CampaignSystem::getInstance().isAutoFight()) ||
                              GetActivity<BrokenHistory>().getAutoFire() || doBossFightsCastThemselves() ||
                              (type() == FIGHT_TYPE_DAILY && GetActivity<SkyTower>().getAutoFight()));
  }
  void onAutoFight() {
    if (fights().isFightEnding()) return;
    if (type() == FIGHT_TYPE_CHAMPION) return tip("FIGHT_NOTZIDONGFAZHAO");
    const bool on = !CampaignSystem::getInstance().isAutoFight();
    // The choice is stored first, because applyAuto and showAuto both read it back from
    // CampaignSystem.
    CampaignSystem::getInstance().setAutoFight(on);
    applyAuto();
    tip(on ? "FIGHT_ZIDONGFAZHAO" : "FIGHT_QUXIAOZIDONG");
    showAuto();
  }
  void onClickAutoTips() { tip("ZIDONGZHANDOUTISHI"); }

  // --- the way out
  void refreshFastEnd() {
    elem("quit_btn").setVisible(false);
    const TeamSystem& team = TeamSystem::getInstance();
    // In a team only the captain may end the battle early; a player without a team decides for
    // himself.
    if (!isAutoOpen() || (team.isHaveTeam() && !team.isCaptain())) return;
    if (fights().isFightVideo() || !contains(WITH_QUIT, type()) || fastEnd.isLive()) return;
    // The timer repeats until it is stopped, so the handler stops it at its first call, five
    // seconds in, and then shows the button.
    fastEnd.start(FAST_END_MS, {[this](double) {
                                  fastEnd.stop();
                                  elem("quit_btn").setVisible(true);
                                },
                                this});
  }
  void onAutoFightEnd() {
    if (fights().isFightEnding()) return;
    ask(Localize_cns("FIGHT_TUICHUZHANDOU"), {&FightTimeFrame::giveUp, this});
  }
  static void giveUp() {
    // Asked again here because the battle may have come to its end while the question stood open.
    if (!fights().isFightEnding()) fights().fastEnd();
  }

  void onStateActive(const StateEvent& args) {
    if (args.stateType == COMBAT_BASE_STATE && !MovieSystem::getInstance().isPlayingMovie()) showWnd();
  }
  void onStateDeactive(const StateEvent& args) {
    if (args.stateType == COMBAT_BASE_STATE) hideWnd();
  }
  // The countdown freezes at its last value while the window stays; onHide sets it back to zero.
  void onFightShowEnd() { clock.stop(); }

  static FightSystem& fights() { return FightSystem::getInstance(); }
  static opFightType type() { return fights().getCurFightType().type; }
  static bool isAutoOpen() { return CampaignSystem::getInstance().isChapterPass(CHAPTER_OF_AUTO).open; }

  TimerOwner clock, fastEnd;
};

REGISTER_WND(FightTimeFrame, {.init = true});

}  // namespace
