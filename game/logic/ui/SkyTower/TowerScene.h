#pragma once

#include "engine/gui/Controls.h"
#include "game/logic/ui/kit/Actions.h"

// The tower before the sky, with clouds that drift by. The hero goes into it, comes out, and climbs: 640 x 895.
class TowerScene : public Control {
 public:
  explicit TowerScene(std::string name);
  void onEnterTower(Handler<> inside);  // closer, until the screen is black
  void onOutTower(Handler<> outside);   // and back
  void climb(int floors, Handler<> up);
  void stop();

  static int climbTime(int floors) { return floors > 1 ? 4800 : 2800; }  // milliseconds

 protected:
  void destory() override;

 private:
  void drift(Control& cloud, int milliseconds, float y);
  void update(float seconds) override;
  Control &tower_, &storeys_, &front_, &sunshine_;
  std::vector<Own<MoveAction>> clouds_;
  Own<ControlAction> zoom_, climb_, pass_;
};
