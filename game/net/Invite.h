/*
 * Lets the client ask who was invited through one channel and report a further friend, and the
 * server answer with names.
 */
#pragma once

// Friends invited from outside: 10091 to 10094, and 10191 to 10194 from the server.

#include "launch/framework/net/NetMessage.h"

// Starts at 1, so 0 names no channel; the messages below take it as their default.
enum opInviteType : int { faceBook = 1 };

struct C2G_ROLE_INVITE_FRIEND_LIST {
  int32_t inviteType = faceBook;
  FIELDS(inviteType)
};
REGISTER_MESSAGE(C2G_ROLE_INVITE_FRIEND_LIST, 10091);

struct C2G_ROLE_INVITE_FRIEND {
  int32_t inviteType = faceBook;
  std::string name, id;
  FIELDS(inviteType, name, id)
};
REGISTER_MESSAGE(C2G_ROLE_INVITE_FRIEND, 10092);

struct G2C_ROLE_INVITE_FRIEND_LIST {
  int32_t inviteType = faceBook;
  std::vector<std::string> inviteList;  // their names
  FIELDS(inviteType, inviteList)
};
REGISTER_MESSAGE(G2C_ROLE_INVITE_FRIEND_LIST, 10191);
