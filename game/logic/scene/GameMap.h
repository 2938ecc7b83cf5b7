#pragma once

#include <vector>

#include "game/logic/role/Account.h"
#include "game/logic/scene/MapActor.h"
#include "game/logic/scene/MapCompanion.h"
#include "game/net/Map.h"

// The town map: the hero walks where the player taps, among those whom the server names.
class GameMap : public OfAccount<GameMap> {
 public:
  static constexpr int TOWN = 50001;
  int getMapId() const { return TOWN; }  // the hero's
  void open();
  void close();
  Point heroAt() const { return hero_ ? hero_->at() : Point{}; }
  MapActor* hero() const { return hero_.get(); }
  MapActor* actor(int64_t id) const;  // nothing for somebody who is not here
  void receive(std::vector<MapPerson> people);
  void goTo(Point at);       // as if the player had tapped there
  void talkTo(int64_t npc);  // goes there first

 private:
  void showPeople();
  void showTalks();
  void onPress(Point at);
  void turnTo(Point at);
  void meet(int64_t npc);
  void onHeroInfo();
  void walk(double seconds);
  void stop();

  struct Person {
    MapPerson data;
    Own<MapActor> actor;
  };
  std::vector<MapPerson> people_;
  std::vector<Person> there_;
  Own<MapActor> hero_;
  Own<MapCompanion> companion_;
  Point stands_{640, 1000};  // where the hero was when the map closed; at first in the square
  Point goal_;
  int64_t partner_ = 0;  // with whom the hero will talk there
  int step_ = 0;
};
