#pragma once

// How far the guide has led a new hero, and which features he has been told of: 38101, and 38151 from the server.

#include <string>
#include <vector>

#include "launch/framework/net/NetMessage.h"

struct C2G_ROLE_NEWBIE_SETTING_RECORD {
  int32_t errantry = 0;  // the last lesson that is over
  std::string function;  // and a feature that he knows now, or that is forgotten again
  bool close = false;
  FIELDS(errantry, function, close)
};
REGISTER_MESSAGE(C2G_ROLE_NEWBIE_SETTING_RECORD, 38101);

struct G2C_ROLE_NEWBIE_SETTING {
  int32_t errantry = 0;
  std::vector<std::string> functions;
  FIELDS(errantry, functions)
};
REGISTER_MESSAGE(G2C_ROLE_NEWBIE_SETTING, 38151);
