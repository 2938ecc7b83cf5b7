#pragma once

#include "game/logic/ui/kit/Actions.h"
#include "launch/ui/ui_util.h"

// The tower before the sky, with clouds that drift by, and who was the first on its next floor. The hero goes into it,
// comes out, and climbs: 640 x 895.
class TowerScene : public Control {
 public:
  explicit TowerScene(std::string name);
  void begin();  // the clouds come in anew
  void updatePlayerWnd();
  void onEnterTower(Handler<> inside);  // closer, until the screen is black
  void checkAndFinishEnter();           // there at once, if he is on his way
  void onOutTower(Handler<> outside);   // and back
  void climb(int floors, Handler<> up);
  void stop();

  static int climbTime(int floors) { return floors > 1 ? 4800 : 2800; }  // milliseconds

 protected:
  void destory() override;

 private:
  void drift(Own<MoveAction>& action, const char* cloud, int milliseconds, Way way);
  void zoom(float scale, Handler<> end);
  void showPlayerWnd(bool on);
  void shine(float way);
  void onClickPlayerWnd();

  ElemList elems_;
  Own<MoveAction> backCloudMoveAction1_, backCloudMoveAction2_;
  Own<ControlAction> wait_, towerZoom_, frontZoom_, towerMoveAction_, frontMoveAction_;
  Own<AlphaAction> sunshineShowAction_, sunshineHideAction_, playerWndAction_;
  bool enters_ = false;
  float way_ = 0;  // of the floor that goes by
};
