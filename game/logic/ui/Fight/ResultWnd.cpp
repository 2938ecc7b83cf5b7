/*
 * The common base of the windows that tell how a battle ended. endingOf turns the kind of battle
 * and its outcome into an ending, and a window shows itself only for the ending it was made for.
 * The handler that came with the result is kept until the player leaves, or until goOnSoon runs
 * whatever way on it was given. Leaving also locks input for a moment.
 */
#include "game/logic/ui/Fight/ResultWnd.h"

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/activity/Instances.h"
#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/scene/InputLock.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Fight/FightRecordFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Busy.h"

namespace {

constexpr const char* LEAVING = "ResultWnd";
constexpr int CALM_MS = 300;

bool reads() {
  WngMrg& windows = WngMrg::getInstance();
  return (windows.isVisible("FightRecordFrame") || windows.isVisible("PlayerAllInfoFrame")) && isPlayerBusy();
}

}  // namespace

// The outcome matters only for some kinds: a won FIGHT_TYPE_DEADFIELD shows prizes and a lost one
// ends at once, while FIGHT_TYPE_PK has the same ending either way.
Ending endingOf(opFightType type, bool won) {
  switch (type) {
    case FIGHT_TYPE_NONE:
    case FIGHT_TYPE_WORLDBOSS:
    case FIGHT_TYPE_MINIRELICMINE: return Ending::AtOnce;
    case FIGHT_TYPE_DEADFIELD: return won ? Ending::Prizes : Ending::AtOnce;
    case FIGHT_TYPE_LEAGUE: return Ending::League;
    case FIGHT_TYPE_WUDOU: return Ending::Warfare;
    case FIGHT_TYPE_RELIC:
    case FIGHT_TYPE_WUDOUTEAM: return Ending::TeamWarfare;
    case FIGHT_TYPE_PK: return Ending::FieldPk;
    case FIGHT_TYPE_GLOBAL_LEGION: return Ending::GlobalLegion;
    default: return won ? Ending::Prizes : Ending::Defeat;
  }
}

void ResultWnd::init() {
  // The prize window hears only of victories and the defeat window only of losses; the others hear
  // of both. destory has to repeat the same conditions.
  if (ending_ != Ending::Defeat) RegisterEvent(COMBAT_FIGHT_WIN, &ResultWnd::onWin, this);
  if (ending_ != Ending::Prizes) RegisterEvent(COMBAT_FIGHT_LOST, &ResultWnd::onLost, this);
  RegisterEvent(STATE_DEACTIVE, &ResultWnd::onStateDeactive, this);
}

void ResultWnd::destory() {
  // Frees the input first, in case the window goes while the lock of leave is still on.
  calmDown();
  if (ending_ != Ending::Defeat) UnRegisterEvent(COMBAT_FIGHT_WIN, &ResultWnd::onWin, this);
  if (ending_ != Ending::Prizes) UnRegisterEvent(COMBAT_FIGHT_LOST, &ResultWnd::onLost, this);
  UnRegisterEvent(STATE_DEACTIVE, &ResultWnd::onStateDeactive, this);
  BaseWnd::destory();
}

// A result that comes while the screen shows another is kept for the way out and does not change the picture.
void ResultWnd::receive(const CombatResult& result, bool isWon) {
  won = isWon;
  param = result.param;
  callBack_ = result.callBack;
  const Ending ending = endingOf(param.fightType, isWon);
  if (ending == ending_) return showWnd();
  // An ending at once has no window of its own, so the prize window answers for a victory and the
  // defeat window for a loss. The others return, which keeps the handler from running more than
  // once.
  if (ending != Ending::AtOnce || ending_ != (isWon ? Ending::Prizes : Ending::Defeat)) return;
  if (param.fightType == FIGHT_TYPE_MINIRELICMINE) tip("REILC_TEAM_CONTENT10");
  callBack_();
}

// Where the whole screen is covered, the battle's clock and cards have had their time.
void ResultWnd::onShow() {
  BaseWnd::onShow();
  if (Control* record = mRootFrame->find("record")) record->setGrey(!isFightRecordOpen());
  if (ending_ == Ending::Prizes || ending_ == Ending::Defeat)
    for (const char* hud : {"FightFrame", "FightTimeFrame", "SkyTowerTimerFrame"})
      WngMrg::getInstance().hideWindow(hud);
}

void ResultWnd::onHide() {
  BaseWnd::onHide();
  GameSound::resetEffect();
  closing.stop();
  callBack_ = {};
}

// A second tap on the way out must not reach what comes to light.
void ResultWnd::leave() {
  // The handler runs before the window is hidden, because onHide empties it.
  callBack_();
  hideWnd();
  SetGlobalInputStatus(false, LEAVING);
  calm_.start(CALM_MS, {[this](double) { calmDown(); }, this});
}

void ResultWnd::calmDown() {
  calm_.stop();
  SetGlobalInputStatus(true, LEAVING);
}

void ResultWnd::onStateDeactive(const StateEvent& state) {
  // If the battle state ends first, the window closes without calling the handler.
  if (state.stateType == COMBAT_BASE_STATE) hideWnd();
}

void ResultWnd::showRecord() { showFightRecordFrame(); }

void ResultWnd::goOnSoon(Handler<> go) {
  // A wait that is already running keeps its own way on; the new one is ignored.
  if (closing.isLive()) return;
  // The timer repeats, so a player without a team who is still reading is asked again after each
  // TEAM_WAITS, until he has finished.
  closing.start(TEAM_WAITS, {[this, go] {
                               // He may read on: no team waits for him.
                               if (!TeamSystem::getInstance().isHaveTeam() && reads()) return;
                               closing.stop();
                               go();
                             },
                             this});
}

bool ResultWnd::isTeamActivity() {
  // An activity that goes on by itself counts even without a team; the others need one.
  if (GetActivity<BrokenHistory>().goesOnByHimself()) return true;
  return TeamSystem::getInstance().isHaveTeam() &&
         (GetActivity<BrokenHistory>().GetIsBrokenActivity() || GetActivity<RuinZone>().isStart());
}
