#pragma once

// The troops defence: 30011, and 30061 to 30069 from the server.

#include "launch/framework/net/NetMessage.h"

enum UnionPVEAsk : int {
  UNION_QUERY = 1,  // and hear what changes, until UNION_QUERY_UN_NOTICE
  UNION_CREATE,     // start the defence
  UNION_BOSS,       // fight him
  UNION_MIX,        // of a route
  UNION_ENTER,
  UNION_LEAVE,
  UNION_TEACHER,  // call the protector
  UNION_MACHINE,
  UNION_PROMOTE,  // a step of the machine, whose level he has seen as `route`: the next one costs more
  UNION_RANK,
  UNION_UNION_RANK,
  UNION_QUERY_UN_NOTICE,
};
struct C2G_UNION_PVE {
  UnionPVEAsk ask = UNION_QUERY;
  int32_t route = 0;
  FIELDS(ask, route)
  bool isDoor() const { return ask == UNION_CREATE || ask == UNION_BOSS || ask == UNION_ENTER || ask == UNION_PROMOTE; }
};
REGISTER_MESSAGE(C2G_UNION_PVE, 30011, OURS);

struct G2C_UNION_PVE {
  std::vector<int32_t> closed;  // by route: 1 once it is
  int64_t starttime = 0;        // 0: it has not started
  struct Boss {
    int32_t curcount = 0, maxcount = 0, open = 0;
    int64_t nextfighttime = 0;
    FIELDS(curcount, maxcount, open, nextfighttime)
  } boss;
  struct Protector {
    int32_t appear = 0, curHp = 0, maxHp = 0;
    FIELDS(appear, curHp, maxHp)
  } protector;
  FIELDS(closed, starttime, boss, protector)
};
REGISTER_MESSAGE(G2C_UNION_PVE, 30061);

struct G2C_UNION_PVE_CREATE {  // how the request to start has ended
  int32_t code = 0;
  FIELDS(code)
};
REGISTER_MESSAGE(G2C_UNION_PVE_CREATE, 30062);

struct G2C_UNION_PVE_MAY_CREATE {  // whether the hero could begin one while none runs
  bool may = true;
  FIELDS(may)
};
REGISTER_MESSAGE(G2C_UNION_PVE_MAY_CREATE, 30067, OURS);

struct G2C_UNION_PVE_MIX {
  int32_t route = 0, mykillcount = 0, allkillcount = 0, playercount = 0;
  bool inside = false;  // the hero is on that route
  FIELDS(route, mykillcount, allkillcount, playercount, inside)
};
REGISTER_MESSAGE(G2C_UNION_PVE_MIX, 30063);

struct G2C_UNION_PVE_MACHINE {
  int32_t level = 1, curgold = 0;
  int32_t code = -1;  // how a step has ended; -1: none was asked for
  FIELDS(level, curgold, code)
};
REGISTER_MESSAGE(G2C_UNION_PVE_MACHINE, 30064);

struct UnionPVERank {
  int64_t id = 0;
  int32_t body = 0;
  std::string rolename;
  int64_t attackhp = 0;
  FIELDS(id, body, rolename, attackhp)
};
struct G2C_UNION_PVE_RANK {
  std::vector<UnionPVERank> list;
  FIELDS(list)
};
REGISTER_MESSAGE(G2C_UNION_PVE_RANK, 30065);

struct UnionPVEUnion {
  struct Legion {
    std::string factionname;
    int32_t factionicon = 0;
    FIELDS(factionname, factionicon)
  };
  std::vector<Legion> fationList;
  int64_t attackhp = 0;
  std::string hightattackname;
  FIELDS(fationList, attackhp, hightattackname)
};
struct G2C_UNION_PVE_UNION_RANK {
  std::vector<UnionPVEUnion> list;
  FIELDS(list)
};
REGISTER_MESSAGE(G2C_UNION_PVE_UNION_RANK, 30066);
