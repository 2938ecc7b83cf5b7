#pragma once

// Titles of honour, and who bears them.
// Numbers: 10011 to 10019, the server's 10111 to 10119.

#include "launch/framework/net/NetMessage.h"

EMPTY_MESSAGE(C2G_HONOUR_LIST, 10011, OURS);

struct HonourBearer {
  int64_t roleId = 0;
  std::string roleName;
  int32_t body = 0, level = 1;
  int32_t honour = 0;
  FIELDS(roleId, roleName, body, level, honour)
};
struct HonourDeed {
  int32_t honour = 0, amount = 0;
  FIELDS(honour, amount)
};
struct G2C_HONOUR_LIST {
  std::vector<HonourBearer> bearers;  // the first of a title first
  std::vector<HonourDeed> deeds;      // how far the hero has come on his way to each
  FIELDS(bearers, deeds)
};
REGISTER_MESSAGE(G2C_HONOUR_LIST, 10111);
