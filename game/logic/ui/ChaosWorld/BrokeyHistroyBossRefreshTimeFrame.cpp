/*
 * Shows how long the boss and the hard robbers of the hero's room stay away, on two lines that
 * count down each second. A refresh starts the timer, and SetTime draws both lines and stops it
 * once neither visible one has anything left to count. New times arrive with an event that
 * refreshes again. While the menu is open the window has no subject, because the menu covers it.
 */
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/kit/OnPlate.h"

namespace {

constexpr int SECOND_MS = 1000;

// When those who lead the robbers are back.
struct BrokeyHistroyBossRefreshTimeFrame final : ChaosHud {
  bool hasSubject() const override { return ChaosHud::hasSubject() && !isChaosMenuOpen(); }

  void onLoad() override {
    buildHud({
        control<OnPlate<Label>>("bossRefreshTime", {12, 549, 320, 28}).inFont("ht_18_lc_stroke_2").untouched(),
        control<OnPlate<Label>>("hardRefreshTime", {12, 579, 320, 28}).inFont("ht_18_lc_stroke_2").untouched(),
    });
    mRootFrame->setPassesTouches(true);
    refreshOn(BROKENHISTROY_UPDATE_BOSS_REFRESH_TIME);
  }
  // Whom a captain has led here does not hear what that one has asked.
  void askServer() override {
    const TeamSystem& team = TeamSystem::getInstance();
    if (team.isHaveTeam() && !team.isCaptain()) chaos().sendMessageForTime();
  }
  void onHide() override {
    ticks.stop();
    ChaosHud::onHide();
  }

  void refresh() override { ticks.start(SECOND_MS, &BrokeyHistroyBossRefreshTimeFrame::SetTime, this, true); }

  void SetTime() {
    const auto& times = chaos().getBossRefreshTime();
    // Known means that neither time is negative, or that at least one is positive: 0 and 0 will
    // do, so will -1 and a real time, but -1 and 0 will not.
    const bool isKnown = times && (std::min(times->boss, times->hard) >= 0 || std::max(times->boss, times->hard) > 0);
    // The timer runs on, so the question is repeated every second until the times are known.
    if (!isKnown) return chaos().sendMessageForTime();
    const auto [place, kind, number] = chaos().getCurRoom();
    const RobberConfig* area = valueAt(robberAreas(), place);
    if (!area) return hideWnd();  // he is on his way out
    const bool hasBoss = !area->room(kind).Boss.empty(), hasHard = place != KILL_BOSS_BROKEN_AREA;
    say("bossRefreshTime", "BOSSNPC", times->boss);
    say("hardRefreshTime", "HARDNPC", times->hard);
    elem("bossRefreshTime").setVisible(hasBoss);
    elem("hardRefreshTime").setVisible(hasHard);
    // A hidden line counts as 0, so it cannot keep the timer going.
    if (std::max(hasBoss ? times->boss : 0, hasHard ? times->hard : 0) <= GetServerTime()) ticks.stop();
  }

  void say(const char* line, const char* who, int64_t back) {
    const int64_t left = back - GetServerTime();
    elem(line).setTitle(Localize_cns(who) + (left > 0 ? Localize_cns("REFRESHTIMEREMAIN") + clockText(left)
                                                      : ":" + Localize_cns("WAITTINGTOKILL")));
  }

  TimerOwner ticks;
};

REGISTER_WND(BrokeyHistroyBossRefreshTimeFrame);

}  // namespace
