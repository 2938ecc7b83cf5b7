#pragma once

#include "launch/framework/net/NetMessage.h"

struct C2G_WAR_FORMATION_INFO {
  FIELDS()
};
REGISTER_MESSAGE(C2G_WAR_FORMATION_INFO, 4021);
