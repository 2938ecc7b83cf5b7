#pragma once

#include <vector>

#include "game/logic/role/Account.h"
#include "game/logic/scene/MapActor.h"
#include "game/logic/scene/MapCompanion.h"
#include "game/logic/scene/MapMount.h"
#include "game/logic/scene/Walls.h"
#include "game/net/Map.h"
#include "launch/framework/EventManager.h"
#include "launch/framework/Timer.h"
#include "rules/MapConfig.h"

inline constexpr Event<NoArgs> MAP_ENTER{"MAP_ENTER"};               // the hero stands on another map
inline constexpr Event<NoArgs> MAP_PEOPLE{"MAP_PEOPLE"};             // who stands there is shown anew
inline constexpr Event<MapPerson> PLAYER_PRESSED{"PLAYER_PRESSED"};  // another player

// The map that the hero is on: he walks where the player taps, among those whom the server names.
class GameMap : public OfAccount<GameMap> {
 public:
  int getMapId() const { return config().Id; }
  bool isTown() const { return getMapId() == MapConfig::TOWN; }
  const MapConfig& config() const { return mapConfig(mapId_); }
  void receive(const G2C_MAP_ENTER& place);
  void receive(const G2C_MAP_PEOPLE& message);
  void open();
  void close();
  Point heroAt() const { return hero_ ? hero_->at() : Point{}; }
  MapActor* hero() const { return hero_.get(); }
  MapActor* actor(int64_t id) const;  // nothing for somebody who is not here
  const std::vector<MapPerson>& people() const { return people_; }
  std::vector<MapPerson> players() const;  // those among them whom somebody plays
  void goTo(Point at);                     // as if the player had tapped there
  bool isWalking() const { return step_; }
  bool isMeeting() const { return meets_; }  // he walks up to somebody
  void showHero(bool on);                    // and who is with him
  void meet(int64_t id);                     // walks up to somebody, who talks if he has something to say
  void seek(int64_t id);                     // the same by himself: nothing begins while the player is busy

 private:
  void showEffects() const;
  void showPeople();
  void showTalks();
  void onPress(Point at);
  void turnTo(Point at);
  void onHeroInfo();
  void placeHero();
  void approach(int64_t id);
  bool isTaken(Point place) const;
  void greet(int64_t id);
  void walk(double seconds);
  void stop();

  struct Person {
    MapPerson data;
    Own<MapActor> actor;
    std::vector<Point> way = {};  // the corners that this person still has to pass, and its end
  };
  void showPlate(Person& person);
  void showStatus(CharacterUpperFrame& plate, const MapPerson& person) const;
  void showBonds();
  void walkTo(Person& person, Point goal);
  void walkOn(Person& person);
  void moveOthers(double seconds);
  std::vector<MapPerson> people_;
  std::vector<Person> there_;
  Own<MapActor> hero_;
  Own<MapCompanion> companion_;
  Own<MapMount> mount_;
  int mapId_ = MapConfig::TOWN;
  Walls walls_;
  Point stands_{float(config().x), float(config().y)};  // where the hero was when the map closed
  std::vector<Point> way_;                              // his own
  int64_t meets_ = 0;                                   // whom he walks up to
  bool seeks_ = false;
  int step_ = 0;
  TimerOwner others_;
};
