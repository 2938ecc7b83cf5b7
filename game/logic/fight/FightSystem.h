#pragma once

#include <vector>

#include "game/logic/role/Account.h"

// Whether a battle runs, and what waits for its end.
class FightSystem : public OfAccount<FightSystem> {
 public:
  bool isFight() const { return fightType_ != 0; }
  int getCurFightType() const { return fightType_; }
  void beginFight(int fightType) { fightType_ = fightType; }
  void endFight();
  void addEndFightHandler(Handler<> action);  // at once when no battle runs

 private:
  int fightType_ = 0;
  std::vector<Handler<>> waiting_;
};
