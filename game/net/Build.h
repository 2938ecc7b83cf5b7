#pragma once

#include "launch/framework/net/NetMessage.h"

// What a realm like ours is made of, before the list of heroes. Other servers say nothing of it. Its number is of those
// in Login.h.
struct G2C_BUILD {
  std::string build;
  FIELDS(build)
};
REGISTER_MESSAGE(G2C_BUILD, 1109, OURS);
