#pragma once

// What a player may see of another: 19001 to 19009, and 19101 to 19109 from the server.

#include "game/net/People.h"
#include "game/net/Pet.h"
#include "game/net/Strength.h"
#include "rules/BattleQueueType.h"
#include "rules/Bonds.h"

struct PlayerInfo : PersonRecord {
  int64_t force = 0;
  int32_t factionID = 0;
  std::string oldName;                             // none: he has never changed it
  int32_t formationIndex = 0, formationLevel = 0;  // the one that he fights in; 0: none
  RoleStrength strength;
  Sex sexId = SEX_NONE;
  std::string mateName, superTeamName;  // none: he is not married, and in no combat team
  FIELDS(roleId, roleName, body, level, VipLevel, factionName, isOnline, force, factionID, oldName, leads,
         formationIndex, formationLevel, strength, sexId, mateName, superTeamName)
};

struct C2G_ROLE_INFO {
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_ROLE_INFO, 19001, OURS);

struct G2C_ROLE_INFO {
  PlayerInfo player;
  FIELDS(player)
};
REGISTER_MESSAGE(G2C_ROLE_INFO, 19101);

enum opSelectPlayerInfo : int { BattleTypeInfo = 1, FairyInfo, WingInfo, RideInfo };

struct C2G_ROLE_DETAILED_INFO {
  int64_t id = 0;
  opSelectPlayerInfo checkType = BattleTypeInfo;
  BattleQueueType index{};  // of the first kind alone
  FIELDS(id, checkType, index)
};
REGISTER_MESSAGE(C2G_ROLE_DETAILED_INFO, 19002);

// What a pet is in a battle.
struct PetStanding {
  int32_t max_hp = 0, attack = 0;
  bool isAltermate = false;          // a reserve
  std::vector<int32_t> skill_table;  // that it has learnt
  int32_t lover = 0;                 // its partner; 0: none
  int32_t maxIntimateRecord = 0;     // how close to its hero it has ever been
  FIELDS(max_hp, attack, isAltermate, skill_table, lover, maxIntimateRecord)
};

// The pets of the lineup that was asked for, and what they wear.
struct G2C_ROLE_BATTLE_INFO {
  int64_t id = 0;
  std::vector<PetRecord> pets;
  std::vector<PetStanding> standings;  // in the same order
  std::vector<ItemRecord> gear;
  std::vector<int32_t> stoneLevels;  // by room
  FIELDS(id, pets, standings, gear, stoneLevels)
};
REGISTER_MESSAGE(G2C_ROLE_BATTLE_INFO, 19102);

// For a player without a companion spirit, wings or mounts the question about them has no answer.
struct G2C_ROLE_FAIRY_INFO {
  int64_t id = 0;
  FairyRecord fairy;
  std::vector<ItemRecord> gear;
  FIELDS(id, fairy, gear)
};
REGISTER_MESSAGE(G2C_ROLE_FAIRY_INFO, 19103);

struct G2C_ROLE_WING_INFO {
  int64_t id = 0;
  WingRecord wings;
  FIELDS(id, wings)
};
REGISTER_MESSAGE(G2C_ROLE_WING_INFO, 19104);

struct G2C_ROLE_RIDE_INFO {
  int64_t id = 0;
  int32_t curUse = 0;                 // 0: he walks
  std::vector<int32_t> propertyList;  // all his mounts
  std::vector<ItemRecord> equipList;
  FIELDS(id, curUse, propertyList, equipList)
};
REGISTER_MESSAGE(G2C_ROLE_RIDE_INFO, 19105);
