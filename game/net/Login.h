#pragma once

// The way into the game, and the answers that every feature shares.
// Numbers: 1001 to 1099, the server's 1101 to 1199.

#include "launch/framework/net/NetMessage.h"

struct C2G_LOGIN {
  std::string account;
  std::string secret;  // of this account, known to nobody but the player's device and, by its hash, to this server
  FIELDS(account, secret)
};
REGISTER_MESSAGE(C2G_LOGIN, 1001);

struct C2G_CREATE_ROLE {
  std::string name;
  int32_t model = 0;
  FIELDS(name, model)
};
REGISTER_MESSAGE(C2G_CREATE_ROLE, 1002, ORDER);

EMPTY_MESSAGE(C2G_ENTER_GAME, 1003);

struct G2C_ROLE_LIST {
  struct Role {
    std::string name;
    int32_t level = 0, model = 0;
    FIELDS(name, level, model)
  };
  std::vector<Role> roles;
  FIELDS(roles)
};
REGISTER_MESSAGE(G2C_ROLE_LIST, 1101);

// The server is full. Who waits is told his place, and enters when it is his turn.
struct G2C_LOGIN_QUEUE {
  int32_t pos = 0;
  FIELDS(pos)
};
REGISTER_MESSAGE(G2C_LOGIN_QUEUE, 1105);

// What has changed of the hero's record, each value as JSON.
struct G2C_HERO_INFO {
  struct Property {
    std::string name, value;
    FIELDS(name, value)
  };
  std::vector<Property> changed;
  FIELDS(changed)
};
REGISTER_MESSAGE(G2C_HERO_INFO, 1102);

struct G2C_ENTER_GAME {
  int64_t serverTime = 0;
  FIELDS(serverTime)
};
REGISTER_MESSAGE(G2C_ENTER_GAME, 1103);

// Somebody plays with the hero's account from now on, and this player does not any more.
EMPTY_MESSAGE(G2C_LOGIN_ELSEWHERE, 1106);

struct G2C_RESULT {
  int32_t code = 0;
  std::vector<std::string> arguments;
  FIELDS(code, arguments)
};
REGISTER_MESSAGE(G2C_RESULT, 1104);

// A message has been answered: all that it leads to at once has been said before. Every server says so of each message,
// also of those that it does not know.
struct G2C_ANSWERED {
  int32_t message = 0;  // its number
  FIELDS(message)
};
REGISTER_MESSAGE(G2C_ANSWERED, 1107);
