#pragma once

#include <set>

#include "game/net/Map.h"
#include "realm/Realm.h"
#include "rules/MapConfig.h"

namespace realm {

struct Person;

// Registers who stands on a map, and what comes of it when the hero walks up to one who waits for him. Several features
// may fill one map.
class MapLife {
 public:
  using People = void (*)(Session&, std::vector<MapPerson>&);
  using Meet = void (*)(Session&, int64_t id);
  static constexpr int ANYWHERE = 0;  // whoever fills the maps of a table looks himself where the hero is
  MapLife(int map, People people, Meet meet = nullptr) { all().push_back({map, people, meet}); }

  struct Entry {
    int map;
    People people;
    Meet meet;
    bool isOn(int place) const { return map == ANYWHERE || map == place; }
  };
  static std::vector<Entry>& all();
};

// Registers what the hero does, as bits of opStatusType: others see it over his head.
class HeroStatus {
 public:
  explicit HeroStatus(int (*bits)(Session&)) { all().push_back(bits); }
  static std::vector<int (*)(Session&)>& all();
};
int statusOf(Session& session);
void sendStatus(Session& session);

// Something that the hero takes part in: fights on a map of their own, a room in the town, the quiz. He is in one at a
// time, and in none after a login.
struct Stay {
  void (*left)(Session&) = nullptr;  // he is out, whatever has led him away: tells his client
  bool holds = false;                // nothing else begins before he has left it himself
  int alone = 0;                     // the result for whoever would bring a team; 0: teams may come
};
// Leaves what he was in. False: he is held there, or fights, and has been told.
bool enterStay(Session& session, const Stay& stay, int map = MapConfig::TOWN);
void leaveStay(Session& session, const Stay& stay);  // for the town; told also when he is not in it
bool isIn(Session& session, const Stay& stay);
const Stay* stayOf(Session& session);  // nothing: he is free

int mapOf(Session& session);                          // where the hero is
std::vector<Session*> playersHere(Session& session);  // the others who are there
std::multiset<int64_t> foughtHere(Session& session);  // whom they fight
MapPerson asMapPerson(const Person& person);          // without a place, and doing nothing
// A player as the others on his map see him, at a place of his own below `top`.
MapPerson standing(Session& player, int32_t top = 0, int32_t height = 1);
void enterMap(Session& session, int map);  // he stands at its entrance, and sees who is there
void sendPeople(Session& session);         // who stand on the hero's map, and what they do
void renewPeople(Session& session);        // the same, when that has changed
void lookAround(Session& session);         // the same with a beat, when it is his turn

// In a crowd not everybody looks each second who is around him: all others would wait meanwhile.
class Turn {
 public:
  bool comes(Session& session, int64_t least = 1);  // seconds between two of them, also where few people are

 private:
  int64_t next_ = 0;
};

}  // namespace realm
