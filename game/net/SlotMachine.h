#pragma once

// The slot machine: 37201 to 37209, and 37251 to 37259 from the server.

#include <vector>

#include "launch/framework/net/NetMessage.h"

EMPTY_MESSAGE(C2G_SOLT_MACHINE_GET_DATA, 37201, ORDER);  // one spin
struct G2C_SOLT_MACHINE_DATA {
  int32_t prize = 0;  // its number; 0 is a blank, too
  FIELDS(prize)
};
REGISTER_MESSAGE(G2C_SOLT_MACHINE_DATA, 37251);

EMPTY_MESSAGE(C2G_SOLT_MACHINE_GET_TENS, 37202, ORDER);
struct SlotSpin {
  int32_t prize = 0, cost = 0;
  FIELDS(prize, cost)
};
struct G2C_SOLT_MACHINE_TENS {
  std::vector<SlotSpin> spins;  // none: he has been told why
  FIELDS(spins)
};
REGISTER_MESSAGE(G2C_SOLT_MACHINE_TENS, 37252);
