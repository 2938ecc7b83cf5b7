#pragma once

#include "game/net/Map.h"
#include "realm/Realm.h"
#include "rules/MapConfig.h"

namespace realm {

// Registers who stands on a map, and what comes of it when the hero walks up to one who waits for him. Several features
// may fill one map.
class MapLife {
 public:
  using People = void (*)(Session&, std::vector<MapPerson>&);
  using Meet = void (*)(Session&, int64_t id);
  MapLife(int map, People people, Meet meet = nullptr) { all().push_back({map, people, meet}); }

  struct Entry {
    int map;
    People people;
    Meet meet;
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

int mapOf(Session& session);                          // where the hero is; after a login in the town
std::vector<Session*> playersHere(Session& session);  // the others who are there
// One of them as they see him, at a place of his own below `top`.
MapPerson standing(Session& player, int32_t top = 0, int32_t height = 1);
void enterMap(Session& session, int map);  // he stands at its entrance, and sees who is there
void leaveMap(Session& session);           // for the town
void sendPeople(Session& session);         // who stand on the hero's map, and what they do
void renewPeople(Session& session);        // the same, when that has changed

}  // namespace realm
