#pragma once

// Legions: who is in them, and how they grow.
// Numbers: 10021 to 10029, the server's 10121 to 10129.

#include "game/net/People.h"

struct LegionRecord {
  int32_t id = 0, icon = 0, level = 1, members = 0, force = 0;
  std::string name;
  std::vector<ClubEffect> effects;  // what it gives in battles
  FIELDS(id, icon, level, members, force, name, effects)
};

struct opFactionOfficeOptions {
  static constexpr int LEADER = 1, OFFICER = 2, MEMBER = 3;
};

struct LegionMember : PersonRecord {
  int32_t force = 0, job = opFactionOfficeOptions::MEMBER, donated = 0;
  bool mayLead = false;  // the leader can hand the legion over to him
  FIELDS(roleId, roleName, body, level, VipLevel, factionName, friendShip, isOnline, force, job, donated, mayLead)
};

EMPTY_MESSAGE(C2G_FACTION_LIST, 10021, OURS);

struct C2G_FACTION_JOIN {
  int32_t id = 0;  // 0: leave the one that the hero is in
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_FACTION_JOIN, 10022, ORDER | OURS);

EMPTY_MESSAGE(C2G_FACTION_INFO, 10023, OURS);
EMPTY_MESSAGE(C2G_FACTION_DONATE, 10024, ORDER | OURS);

struct C2G_FACTION_HAND_OVER {  // from its leader, to the one who shall lead it
  int64_t roleId = 0;
  FIELDS(roleId)
};
REGISTER_MESSAGE(C2G_FACTION_HAND_OVER, 10025, ORDER | OURS);

struct G2C_FACTION_LIST {
  std::vector<LegionRecord> legions;
  FIELDS(legions)
};
REGISTER_MESSAGE(G2C_FACTION_LIST, 10121);

// The hero's own legion; its id is 0 when he is in none.
struct G2C_FACTION_INFO {
  LegionRecord legion;
  int32_t funds = 0, needed = 0;  // towards the next level; needed is 0 at the highest
  int32_t donations = 0;          // that the hero may still make today
  std::vector<LegionMember> members;
  FIELDS(legion, funds, needed, donations, members)
};
REGISTER_MESSAGE(G2C_FACTION_INFO, 10122);
