#pragma once

#include "engine/stage/Stage.h"
#include "launch/framework/class.h"

// The town map: the hero walks where the player taps, between other figures.
class GameMap : public Singleton<GameMap> {
 public:
  void open();
  void close();
  Point heroAt() const { return hero_ ? hero_->at : Point{}; }
  Actor* hero() const { return hero_.get(); }

 private:
  void onPress(Point at);
  void walk(double seconds);
  void stop();

  Ref<Actor> hero_;
  Point goal_;
  int step_ = 0;
};
