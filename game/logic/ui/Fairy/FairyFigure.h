#pragma once

#include "engine/stage/Stage.h"
#include "game/logic/fairy/FairySystem.h"

// A companion as its level makes it look, with the light of its pearls around it.
class FairyFigure : public ActorViewer {
 public:
  explicit FairyFigure(std::string name) : ActorViewer(std::move(name)) {}
  void show(const FairyRecord& fairy, bool withPearls = false);
  void leave();  // until the next show

 private:
  int model_ = 0;
  std::vector<std::string> effects_;  // that play already
};
