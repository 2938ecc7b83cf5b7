#pragma once

#include "game/logic/fight/FightEvents.h"
#include "game/logic/scene/StateManager.h"
#include "game/logic/ui/BaseWnd.h"
#include "launch/framework/Timer.h"

// How a battle ends before the player's eyes.
enum class Ending {
  AtOnce,  // without a screen
  Prizes,
  Defeat,
  League,
  Warfare,  // of a tournament
  TeamWarfare,
  FieldPk,
  GlobalLegion,
};
Ending endingOf(opFightType type, bool won);

// A screen with the result of a battle. It is made before the first battle and hears every result; when the player
// leaves it, the battle goes on to its end.
class ResultWnd : public BaseWnd {
 protected:
  explicit ResultWnd(Ending ending) : ending_(ending) {}
  void init() override;
  void destory() override;
  void onShow() override;
  void onHide() override;
  void leave();  // back to who began the battle
  bool leadsBack() const { return bool(callBack_); }
  void showRecord();
  static bool isTeamActivity();  // the hero goes on without waiting for anybody
  void goOnSoon(Handler<> go);   // in TEAM_WAITS, or when the player has read what he has opened here

  bool won = false;
  FightResult param;
  TimerOwner closing;  // leaves the screen by itself
  static constexpr int TEAM_WAITS = 3000;

 private:
  void onWin(const CombatResult& result) { receive(result, true); }
  void onLost(const CombatResult& result) { receive(result, false); }
  void receive(const CombatResult& result, bool isWon);
  void onStateDeactive(const StateEvent& state);
  void calmDown();

  const Ending ending_;
  Handler<> callBack_;
  TimerOwner calm_;
};
