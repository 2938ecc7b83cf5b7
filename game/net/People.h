#pragma once

// Other players: the hero's friends and legion.
// Numbers: 10001 to 10009, the server's 10101 to 10109.

#include "launch/framework/net/NetMessage.h"

struct PersonRecord {
  int64_t roleId = 0;
  std::string roleName;
  int32_t body = 0;  // the pet whose head stands for the player
  int32_t level = 1, VipLevel = 0;
  std::string factionName;
  int32_t friendShip = 0;
  bool isOnline = false;
  bool leads = false;  // a team, or is in one: whoever has none asks him for a place in it
  FIELDS(roleId, roleName, body, level, VipLevel, factionName, friendShip, isOnline, leads)
};

struct G2C_FRIENDS {
  std::vector<PersonRecord> friends;
  FIELDS(friends)
};
REGISTER_MESSAGE(G2C_FRIENDS, 10101);

// Blocks a player whom the hero does not want to hear, or hears him again.
struct C2G_FRIEND_BLACK {
  int64_t roleId = 0;
  bool black = false;
  FIELDS(roleId, black)
};
REGISTER_MESSAGE(C2G_FRIEND_BLACK, 10002, OURS);

struct BlackRecord {
  int64_t roleId = 0;
  std::string roleName;
  FIELDS(roleId, roleName)
};
struct G2C_BLACK_LIST {
  std::vector<BlackRecord> players;
  FIELDS(players)
};
REGISTER_MESSAGE(G2C_BLACK_LIST, 10105);

EMPTY_MESSAGE(C2G_FACTION_MEMBER_REFRESH, 10001);

struct G2C_FACTION_MEMBERS {
  std::vector<PersonRecord> members;
  FIELDS(members)
};
REGISTER_MESSAGE(G2C_FACTION_MEMBERS, 10102);

// What the legion's buildings give in battles.
struct ClubEffect {
  int32_t attribute = 0, percent = 0;
  FIELDS(attribute, percent)
};
struct G2C_FACTION_EFFECTS {
  std::vector<ClubEffect> effects;
  FIELDS(effects)
};
REGISTER_MESSAGE(G2C_FACTION_EFFECTS, 10103);

// The legions of the hero's union, the hero's own among them; none without a union.
struct UnionLegion {
  int32_t id = 0;
  std::string name;
  FIELDS(id, name)
};
struct G2C_FACTION_UNION {
  std::vector<UnionLegion> legions;
  FIELDS(legions)
};
REGISTER_MESSAGE(G2C_FACTION_UNION, 10106);
