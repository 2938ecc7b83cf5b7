#pragma once

#include "engine/stage/Stage.h"

using namespace engine;

// What the hero rides on the map, and the marks that his hoop leaves behind him.
class MapMount : public Object {
 public:
  explicit MapMount(Actor& hero);
  void follow();                                   // the hero has moved, or stands
  Actor* figure() const { return figure_.get(); }  // nothing: he is without one

 private:
  void destory() override;
  void refresh();
  Ref<Actor> hero_, figure_;
  Point marked_;  // where the last mark lies
};
