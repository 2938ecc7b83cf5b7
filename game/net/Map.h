#pragma once

// Numbers: the server's 5101 to 5109.

#include "launch/framework/net/NetMessage.h"

// What players do, as bits.
enum opStatusType {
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
  std::string says;  // what an NPC answers to a touch
  FIELDS(id, name, factionName, art, level, status, honour, x, y, says)
};

struct G2C_MAP_PEOPLE {
  std::vector<MapPerson> people;
  FIELDS(people)
};
REGISTER_MESSAGE(G2C_MAP_PEOPLE, 5101);
