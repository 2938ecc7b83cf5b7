#pragma once

// The hero's base in the nation war: 28101 to 28109, and 28151 to 28159 from the server. Every order is answered with
// the whole base, so that nothing of it can ever be out of step.

#include "launch/framework/net/NetMessage.h"
#include "rules/WarBase.h"

struct C2G_WAR_BASE {
  WarBaseOrder order;
  FIELDS(order)
};
REGISTER_MESSAGE(C2G_WAR_BASE, 28101, ORDER | OURS);
EMPTY_MESSAGE(C2G_WAR_BASE_INFO, 28102, OURS);  // how it stands now

struct G2C_WAR_BASE {
  WarBase base;
  FIELDS(base)
};
REGISTER_MESSAGE(G2C_WAR_BASE, 28151);
