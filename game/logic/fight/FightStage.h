#pragma once

#include <map>
#include <vector>

#include "game/logic/fight/FightEvents.h"
#include "game/logic/fight/FightShow.h"
#include "game/logic/fight/Rehearsal.h"
#include "game/logic/role/Account.h"
#include "game/logic/scene/MapActor.h"
#include "launch/framework/Timer.h"

// Shows a battle. Its ground takes the place of the map, the fighters stand there, and do what the battle says.
class FightStage : public OfAccount<FightStage> {
 public:
  void listen();  // from the begin of the game on

 protected:
  void destory() override;

 private:
  struct Fighter {
    int id = 0;
    Own<MapActor> actor;
    Point home;
    fightSide side = FIGHT_LEFT;
    std::string attack = "attack";
    double busyUntil = 0;  // he does not flinch before
    bool fallen = false;

    bool looksRight() const { return side == FIGHT_LEFT; }
    float beforeHisRow() const;
    Point placeToStrikeHim() const;
    Point placeToActFrom() const;
    void act(const std::string& action, bool loops = false) const { actor->figure().play(action, loops); }
    void run(Point to, float seconds) const;
  };

  void open();
  void close();
  void onShowEnd();
  void play(const FightMoment& moment);
  void enter(const FightActor& actor);
  void cast(const FightMoment& moment);
  void stepUp(const Fighter& who, Point place, float way, double all);
  void throwAt(const Fighter& who, Point foe, const std::string& effect);
  void land(const FightMoment& moment);
  void fall(int combatId);
  void showCoin(int combatId);
  void showBuffs(const FightActor& actor);
  Fighter* find(int combatId);
  Fighter* targetOf(const BattleEvent& cast);

  // Follows so many milliseconds later on the battle's own clock.
  void after(double milliseconds, std::function<void()> step);
  void afterSeen(double milliseconds, std::function<void()> step);  // so much later for the player, at any pace
  // The same for somebody who acts, unless he has fallen or begun something else by then.
  void later(const Fighter& who, double milliseconds, std::function<void(const Fighter&)> act);
  float seconds(double milliseconds) const;  // as the present pace makes of them
  void tick(double milliseconds);

  struct Step {
    double due;
    std::function<void()> act;
  };
  std::map<int, Fighter> fighters_;
  Rehearsal rehearsal_;
  std::vector<Step> steps_;
  double time_ = 0;
  bool open_ = false;
  TimerOwner frames_;
};
