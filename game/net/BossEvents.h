#pragma once

// The events on a map with a common enemy: 33101 to 33109, and 33151 to 33159 from the server.

#include "launch/framework/net/NetMessage.h"
#include "rules/BossEvents.h"

enum BossAsk : int { BOSS_STATE = 1, BOSS_ENTER, BOSS_LEAVE, BOSS_REVIVE, BOSS_INSPIRE, BOSS_RANKS };
struct C2G_BOSS_EVENT {
  BossEvent event = WORLD_BOSS;
  BossAsk ask = BOSS_STATE;
  FIELDS(event, ask)
  bool isDoor() const { return ask == BOSS_ENTER || ask == BOSS_INSPIRE; }
};
REGISTER_MESSAGE(C2G_BOSS_EVENT, 33101, OURS);

// The siege has questions of its own, and so has the ranking of the world boss.
EMPTY_MESSAGE(C2G_MONSTER_SIEGE_INFO, 33102);
EMPTY_MESSAGE(C2G_MONSTER_SIEGE_ENTER, 33103, DOOR);
EMPTY_MESSAGE(C2G_MONSTER_SIEGE_LEAVE, 33104);
EMPTY_MESSAGE(C2G_MONSTER_SIEGE_DAMAGE_RANK, 33105);
EMPTY_MESSAGE(C2G_WORLDBOSS_DAMAGE_RANK, 33106);

struct BossRank {
  int64_t id = 0;
  std::string name;
  int32_t body = 0;
  int64_t damage = 0;
  FIELDS(id, name, body, damage)
};

struct G2C_BOSS_EVENT {
  BossEvent event = WORLD_BOSS;
  bool inside = false;                // the hero stands on its map
  int64_t openTime = 0;               // of the one that runs; 0: none
  int64_t damage = 0, allDamage = 0;  // the hero's, and everybody's
  int32_t rank = 0, fights = 0;       // rank 0: he has none
  int64_t waitUntil = 0;              // until then the hero is down
  int32_t inspire = 0;
  int64_t inspireUntil = 0;
  std::vector<BossRank> best;
  BossRank lastKill;  // who has won the last event

  // How it stands with the monster that is fought now, and with the round.
  int32_t round = 0;  // from 1 on
  int64_t next = 0;   // when its monster comes, while it waits
  int64_t roundEnd = 0;
  int64_t hp = 0, maxHp = 0;
  int32_t march = 0;                   // percent of its way that is left
  SiegeBuff buff = SIEGE_BUFF_NONE;    // the hero's, in this round
  int32_t enemies = 0, uncovered = 0;  // beaten by all in the secret land, and pieces of the answer
  FIELDS(event, inside, openTime, damage, allDamage, rank, fights, waitUntil, inspire, inspireUntil, best, lastKill,
         round, next, roundEnd, hp, maxHp, march, buff, enemies, uncovered)
};
REGISTER_MESSAGE(G2C_BOSS_EVENT, 33151);

struct G2C_BOSS_RANKS {
  BossEvent event = WORLD_BOSS;
  std::vector<BossRank> players;  // the best first
  FIELDS(event, players)
};
REGISTER_MESSAGE(G2C_BOSS_RANKS, 33152);
