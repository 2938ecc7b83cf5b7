#pragma once

// The players' home pages: 10051 to 10059, and 10151 to 10159 from the server.

#include "launch/framework/net/NetMessage.h"

struct SpaceShown {
  int32_t entry = 0, count = 0;
  FIELDS(entry, count)
};

struct SpaceRecord {
  int64_t roleid = 0;
  std::string rolename;
  std::vector<SpaceShown> items;      // what its owner gives away: one to each who brings a flower
  int32_t xhCount = 0, jdCount = 0;   // flowers and eggs that it ever got
  int32_t dayflower = 0, dayegg = 0;  // and today
  int32_t freegetCount = 0;           // how many of its items visitors can still have today
  int32_t isget = 0;                  // whether the hero has had one of them today
  int32_t itemCount = 0;              // how many lie there
  FIELDS(roleid, rolename, items, xhCount, jdCount, dayflower, dayegg, freegetCount, isget, itemCount)
};

enum HomeMessageKind : int { HOME_FLOWER = 1, HOME_EGG, HOME_ITEM, HOME_WORDS };

struct HomeMessage {
  std::string str;  // what was written; of an item its entry
  int32_t type = HOME_WORDS;
  std::string name;
  int64_t id = 0;
  int32_t body = 0, index = 0;
  FIELDS(str, type, name, id, body, index)
};

struct C2G_SPACE_QUERY_MY_SPACE {
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_SPACE_QUERY_MY_SPACE, 10051);

struct G2C_SPACE {
  SpaceRecord space;
  std::vector<HomeMessage> messages;  // the oldest first
  bool asked = false;                 // the player wants to see it; else it has changed
  FIELDS(space, messages, asked)
};
REGISTER_MESSAGE(G2C_SPACE, 10151);

// How many gifts the hero can still have today, on whatever pages. Comes before the page that it matters for.
struct G2C_SPACE_GIFTS {
  int32_t left = 0;
  FIELDS(left)
};
REGISTER_MESSAGE(G2C_SPACE_GIFTS, 10152, OURS);

struct C2G_SPACE_SEND_FLOWER {
  int64_t roleid = 0;
  FIELDS(roleid)
};
REGISTER_MESSAGE(C2G_SPACE_SEND_FLOWER, 10052, STEP);

struct C2G_SPACE_SEND_EGG {
  int64_t roleid = 0;
  FIELDS(roleid)
};
REGISTER_MESSAGE(C2G_SPACE_SEND_EGG, 10053, STEP);

struct C2G_SPACE_PUT_ITEM {
  int32_t id = 0, count = 0;
  FIELDS(id, count)
};
REGISTER_MESSAGE(C2G_SPACE_PUT_ITEM, 10054, ORDER);

struct C2G_SPACE_LEAVE_MESSAGE {
  int64_t roleid = 0;
  std::string data;
  FIELDS(roleid, data)
};
REGISTER_MESSAGE(C2G_SPACE_LEAVE_MESSAGE, 10055, ORDER);

struct C2G_SPACE_DELETE_LEAVE_MESSAGE {
  int32_t index = 0;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_SPACE_DELETE_LEAVE_MESSAGE, 10056, ORDER);
