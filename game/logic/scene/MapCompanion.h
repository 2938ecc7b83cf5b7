#pragma once

#include "engine/stage/Stage.h"

using namespace engine;

// The companion spirit at the hero's shoulder on the map, while the player wants it there.
class MapCompanion : public Object {
 public:
  explicit MapCompanion(const Actor& hero);
  void follow();                                   // the hero has moved
  Actor* figure() const { return figure_.get(); }  // nothing: he is without one

 private:
  void destory() override;
  void refresh();
  Point place() const;
  Ref<const Actor> hero_;
  Ref<Actor> figure_;
};
