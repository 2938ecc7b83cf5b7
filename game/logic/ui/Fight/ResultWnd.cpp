#include "game/logic/ui/Fight/ResultWnd.h"

#include "game/logic/activity/BrokenHistory.h"
#include "game/logic/activity/RuinZone.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Fight/FightRecordFrame.h"

Ending endingOf(opFightType type, bool won) {
  switch (type) {
    case FIGHT_TYPE_NONE:
    case FIGHT_TYPE_WORLDBOSS: return Ending::AtOnce;
    case FIGHT_TYPE_DEADFIELD: return won ? Ending::Prizes : Ending::AtOnce;
    case FIGHT_TYPE_LEAGUE: return Ending::League;
    case FIGHT_TYPE_PK: return Ending::FieldPk;
    case FIGHT_TYPE_WUDOU:
    case FIGHT_TYPE_WUDOUTEAM:
    case FIGHT_TYPE_RELIC:
    case FIGHT_TYPE_MINIRELICMINE: return Ending::Elsewhere;
    default: return won ? Ending::Prizes : Ending::Defeat;
  }
}

void ResultWnd::init() {
  if (ending_ != Ending::Defeat) RegisterEvent(COMBAT_FIGHT_WIN, &ResultWnd::onWin, this);
  if (ending_ != Ending::Prizes) RegisterEvent(COMBAT_FIGHT_LOST, &ResultWnd::onLost, this);
  RegisterEvent(STATE_DEACTIVE, &ResultWnd::onStateDeactive, this);
}

void ResultWnd::destory() {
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
  if (ending == Ending::AtOnce && ending_ == (isWon ? Ending::Prizes : Ending::Defeat)) callBack_();
}

void ResultWnd::onHide() {
  BaseWnd::onHide();
  closing.stop();
  callBack_ = {};
}

void ResultWnd::leave() {
  callBack_();
  hideWnd();
}

void ResultWnd::onStateDeactive(const StateEvent& state) {
  if (state.stateType == COMBAT_BASE_STATE) hideWnd();
}

void ResultWnd::showRecord() { showFightRecordFrame(); }

bool ResultWnd::isTeamActivity() {
  return TeamSystem::getInstance().isHaveTeam() &&
         (GetActivity<BrokenHistory>().GetIsBrokenActivity() || GetActivity<RuinZone>().isStart());
}
