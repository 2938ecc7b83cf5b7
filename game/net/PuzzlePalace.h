#pragma once

// The palace of riddles. Numbers: 12021 to 12029, the server's 12121 to 12129.

#include "game/net/Map.h"

EMPTY_MESSAGE(C2G_PUZZLE_PALACE_RECORD, 12021, OURS);

// Who has come highest, the last time that the palace was open.
struct G2C_PUZZLE_PALACE_RECORD {
  std::string name;
  int32_t body = 0, floor = 0;
  FIELDS(name, body, floor)
};
REGISTER_MESSAGE(G2C_PUZZLE_PALACE_RECORD, 12121);

struct C2G_PUZZLE_PALACE_ENTER {
  bool enter = true;  // or leave
  FIELDS(enter)
  bool isDoor() const { return enter; }
};
REGISTER_MESSAGE(C2G_PUZZLE_PALACE_ENTER, 12022, OURS);

struct G2C_PUZZLE_PALACE {
  bool inside = false;
  int32_t activityStage = 0;    // PalaceStage
  int64_t activityEndTime = 0;  // for whoever is outside: until then he may come back
  int32_t curFloor = 0;
  int32_t bestFloor = 0;  // of this evening
  int32_t havePrize = 0;
  int64_t mySkill = 0;  // when it can be used again
  std::vector<int32_t> getSkill;
  int64_t restEnd = 0;  // until then the hero does not walk
  FIELDS(inside, activityStage, activityEndTime, curFloor, bestFloor, havePrize, mySkill, getSkill, restEnd)
};
REGISTER_MESSAGE(G2C_PUZZLE_PALACE, 12122);

struct G2C_PUZZLE_PALACE_PEOPLE {
  std::vector<MapPerson> people;  // on the hero's floor
  FIELDS(people)
};
REGISTER_MESSAGE(G2C_PUZZLE_PALACE_PEOPLE, 12123);

struct PalaceBuff {
  std::string key;
  int64_t end = 0;
  FIELDS(key, end)
};
struct G2C_PUZZLE_PALACE_BUFFS {
  std::vector<PalaceBuff> buffs;  // the newest first
  FIELDS(buffs)
};
REGISTER_MESSAGE(G2C_PUZZLE_PALACE_BUFFS, 12124);

struct C2G_PUZZLE_PALACE_DOOR {
  int32_t door = 0;   // from 0
  int32_t floor = 0;  // where it stands
  FIELDS(door, floor)
};
REGISTER_MESSAGE(C2G_PUZZLE_PALACE_DOOR, 12023, ORDER | OURS);

EMPTY_MESSAGE(C2G_PUZZLE_PALACE_CLEAR, 12024, ORDER | OURS);  // pays for not having to rest
EMPTY_MESSAGE(C2G_PUZZLE_PALACE_PRIZE, 12025, ORDER | OURS);

struct C2G_PUZZLE_PALACE_SKILL {
  int32_t index = 0;  // 0: the hero's own, 1 and 2: what he has found
  int32_t found = 0;  // which one that is
  FIELDS(index, found)
};
REGISTER_MESSAGE(C2G_PUZZLE_PALACE_SKILL, 12026, ORDER | OURS);
