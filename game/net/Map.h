#pragma once

// Numbers: 5201 to 5209, the server's 5101 to 5109.

#include "launch/framework/net/NetMessage.h"

// What players do, as bits.
enum opStatusType : int {
  STATUS_TYPE_FIGHT = 1,
  STATUS_TYPE_TICKET = 2,
  STATUS_TYPE_TEAM = 4,  // leads one
  STATUS_TYPE_TEAMMATE = 8,
  STATUS_TYPE_EREN = 16,  // three grades of guilt
  STATUS_TYPE_BAOTU = 32,
  STATUS_TYPE_MOTOU = 64,
  STATUS_TYPE_NORMAL_FLAG = 128,
  STATUS_TYPE_SENIOR_FLAG = 256,
};

// Somebody who stands on the hero's map.
struct MapPerson {
  int64_t id = 0;
  std::string name, factionName;
  int32_t art = 0, level = 0, status = 0, honour = 0;
  int32_t x = 0, y = 0;
  std::string says;       // what an NPC answers to a touch
  bool waits = false;     // for the hero to walk up to him: C2G_MAP_MEET
  int32_t percent = 100;  // his size
  int64_t until = 0;      // what a countdown over his head runs to, away from the town
  FIELDS(id, name, factionName, art, level, status, honour, x, y, says, waits, percent, until)
};

// The hero stands on another map now, at that place.
struct G2C_MAP_ENTER {
  int32_t mapId = 0, x = 0, y = 0;
  FIELDS(mapId, x, y)
};
REGISTER_MESSAGE(G2C_MAP_ENTER, 5102);

struct C2G_MAP_MEET {
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_MAP_MEET, 5201, DOOR | OURS);

// All people on the hero's map. Who was there before walks to his new place.
struct G2C_MAP_PEOPLE {
  std::vector<MapPerson> people;
  FIELDS(people)
};
REGISTER_MESSAGE(G2C_MAP_PEOPLE, 5101);
