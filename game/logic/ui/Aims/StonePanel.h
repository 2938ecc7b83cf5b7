#pragma once

#include "game/logic/ui/kit/Actions.h"
#include "launch/ui/ui_util.h"

// The shards that one kind of aims gives: how many there are for a stone, and the stone itself once the hero has one.
class StonePanel : public Control {
 public:
  explicit StonePanel(std::string name);
  static bool isReady(int type);  // he has such a stone, or enough shards for one
  void updateSupperStoneInfo(int type);
  std::string lacking;  // what the player is told who has too few

 private:
  void onClickStoneBtn();

  int type_ = 1;
  ElemList elems_;
  Own<SpinAction> turn_;
};
