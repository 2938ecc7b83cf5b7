#pragma once

#include <vector>

#include "game/net/Fight.h"
#include "launch/ui/ui_util.h"

// What the hero and his pets learn from a battle, and the coins that it gave.
class ExpPanel : public Control {
 public:
  explicit ExpPanel(std::string name);
  void take(const FightResult& result);
  void count(double part);  // the numbers on their way from nothing to all, 0 to 1; until then there are none
  int heroLevelAfter() const { return heroLevelAfter_; }
  bool heroLevelUp() const { return heroLevelAfter_ > heroLevel_; }
  void showHeroLevelUp();
  void showPetLevelUps();

  Control& fromLeft() const { return elems_.get("exp_window_jingyan1"); }
  Control& fromRight() const { return elems_.get("exp_window_jingyan2"); }

 private:
  struct Learner {
    FightResult::PetExp exp;
    int needed = 0;  // by his level; 0 at the top
    int level = 0;   // that it comes to
    bool rises = false;
  };
  void takePet(const FightResult::PetExp& exp);

  ElemList elems_;
  FightResult::CommonList gains_;
  int heroExp_ = 0, heroLevel_ = 0, heroLevelAfter_ = 0;
  std::vector<Learner> pets_;
};
