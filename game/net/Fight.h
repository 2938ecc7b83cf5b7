#pragma once

// A battle that the realm runs. It sends who fights (G2C_FIGHT_BEGIN), what happens (G2C_FIGHT_EVENTS) as far as the
// client has shown it (C2G_FIGHT_SHOWN) and a little further, and in the end what it was worth (G2C_FIGHT_RESULT).
// Numbers: 5001 to 5099, the server's 5111 to 5199.

#include "game/net/FieldPk.h"
#include "launch/framework/net/NetMessage.h"
#include "rules/Prize.h"
#include "rules/battle/Record.h"

// How far the client will have shown the battle, by the battle's clock, when the next of these messages arrives.
// Without them the battle waits.
struct C2G_FIGHT_SHOWN {
  int32_t time = 0;
  FIELDS(time)
};
REGISTER_MESSAGE(C2G_FIGHT_SHOWN, 5001, OURS);

// Orders the ultimate of one of the player's fighters.
struct C2G_FIGHT_CMD {
  int32_t fightId = 0;
  FIELDS(fightId)
};
REGISTER_MESSAGE(C2G_FIGHT_CMD, 5002);

// Nobody commands any more, and the result comes at once.
EMPTY_MESSAGE(C2G_FIGHT_FAST_END, 5003);

struct C2G_FIGHT_ASSIST_SKILL {
  fightSide side = FIGHT_LEFT;
  int32_t skillId = 0;
  FIELDS(side, skillId)
};
REGISTER_MESSAGE(C2G_FIGHT_ASSIST_SKILL, 5004, ORDER);

struct C2G_FIGHT_SPIRIT_SKILL {
  ::fightSide fightSide = FIGHT_LEFT;
  int32_t skillId = 0;
  std::vector<int32_t> targetList;  // combat ids; empty for a skill without target
  FIELDS(fightSide, skillId, targetList)
};
REGISTER_MESSAGE(C2G_FIGHT_SPIRIT_SKILL, 5005, ORDER);

// The player has left the result. Only now the hero's record shows what the battle gave.
EMPTY_MESSAGE(C2G_FIGHT_LEAVE, 5006, OURS);

struct C2G_FIGHT_VIDEO {
  int32_t videoId = 0;
  int64_t roleId = 0;   // whose it is
  bool global = false;  // fought across servers, and kept there
  FIELDS(videoId, roleId, global)
};
REGISTER_MESSAGE(C2G_FIGHT_VIDEO, 5007, OURS);

// The result stands before the player. Whoever is cut off from now on does not hear it again.
EMPTY_MESSAGE(C2G_FIGHT_READ, 5008, OURS);

struct G2C_FIGHT_BEGIN {
  BattleRecord record;
  FIELDS(record)
};
REGISTER_MESSAGE(G2C_FIGHT_BEGIN, 5111);

struct G2C_FIGHT_EVENTS {
  std::vector<BattleEvent> events;
  int32_t until = 0;  // nothing more will happen before
  FIELDS(events, until)
};
REGISTER_MESSAGE(G2C_FIGHT_EVENTS, 5112);

// What a battle was worth, as its result screen shows it. Each fight type fills what it gives.
struct FightResult {
  struct PetExp {
    int32_t entry = 0, before = 0, gained = 0;
    FIELDS(entry, before, gained)
  };
  struct Player {  // of a fight between players
    int64_t roleId = 0;
    std::string name;
    int32_t head = 0, level = 0, power = 0, points = 0;
    FIELDS(roleId, name, head, level, power, points)
  };
  struct CommonList {
    int32_t star = 0, plrExp = 0, funds = 0;
    std::vector<PetExp> petExp, alteExp;  // of the lineup, and of the reserves
    std::vector<Prize> itemList;
    int32_t starItem = 0;                    // the prize for three stars
    int32_t gold = 0;                        // on the gold banner
    int32_t jjcRank = 0, jjPoint = 0;        // of the arena
    int32_t levelBefore = 0, expBefore = 0;  // the hero's; level 0: his record still says them
    FIELDS(star, plrExp, funds, petExp, alteExp, itemList, starItem, gold, jjcRank, jjPoint, levelBefore, expBefore)
  };
  struct RelicFight {  // for a mine: who fought on each side, in their order
    bool isPvP = false;
    int32_t guard = 0;  // the chief of the monsters, where there was no player
    std::vector<Player> leftTeam, rightTeam;
    FIELDS(isPvP, guard, leftTeam, rightTeam)
  };
  opFightType fightType = FIGHT_TYPE_NONE;
  CommonList commonList;
  std::vector<int32_t> baoxiang;  // the chest of a tower floor
  std::vector<Player> wudouList;  // of a league battle, the winner first
  Player target;                  // the opponent of a field PK; roleId 0 when he is no player
  FieldPk pk;
  RelicFight relicFightInfo;
  FIELDS(fightType, commonList, baoxiang, wudouList, target, pk, relicFightInfo)
};

struct G2C_FIGHT_RESULT {
  bool won = false;
  bool atOnce = false;  // the player did not want to see the end
  int32_t videoId = 0;  // his own replay
  FightResult param;
  FIELDS(won, atOnce, videoId, param)
};
REGISTER_MESSAGE(G2C_FIGHT_RESULT, 5113);

struct G2C_FIGHT_VIDEO {
  std::string packed;  // empty: there is none
  FIELDS(packed)
};
REGISTER_MESSAGE(G2C_FIGHT_VIDEO, 5114);
