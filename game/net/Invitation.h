#pragma once

#include "launch/framework/net/NetMessage.h"

// The word with which a host has invited the player, before he names his account. Only a realm like ours has such
// words. Its number is of those in Login.h.
struct C2G_INVITATION {
  std::string word;
  FIELDS(word)
};
REGISTER_MESSAGE(C2G_INVITATION, 1004, OURS);
