/*
 * Declares the requests that work on magic stones and the answers that report how they went. The
 * answers are not numbered in the order of the requests: forging is 23101 and 23152, while energy
 * is 23104 and 23151.
 */
#pragma once

// Magic stones: 23101 to 23129, and 23151 to 23179 from the server.

#include "launch/framework/net/NetMessage.h"

struct C2G_MAGIC_STONE_FORGE {
  int32_t roomToUpdate = 0;
  FIELDS(roomToUpdate)
};
REGISTER_MESSAGE(C2G_MAGIC_STONE_FORGE, 23101, ORDER);

// The default 0 means that the room has not risen, so success has to be set explicitly.
struct G2C_MAGIC_STONE_FORGE {
  int32_t falg = 0;  // 1: the room has risen
  FIELDS(falg)
};
REGISTER_MESSAGE(G2C_MAGIC_STONE_FORGE, 23152);

struct C2G_MAGIC_STONE_ACTIVE {
  int64_t ItemId = 0;
  int32_t PetId = 0;
  FIELDS(ItemId, PetId)
};
REGISTER_MESSAGE(C2G_MAGIC_STONE_ACTIVE, 23102);

struct C2G_MAGIC_STONE_SMELT {
  int32_t godGemEntry = 0;
  FIELDS(godGemEntry)
};
REGISTER_MESSAGE(C2G_MAGIC_STONE_SMELT, 23103, ORDER);

struct G2C_MAGIC_STONE_SMELT {
  int32_t falg = 0;  // 1: it has succeeded
  FIELDS(falg)
};
REGISTER_MESSAGE(G2C_MAGIC_STONE_SMELT, 23153);

EMPTY_MESSAGE(C2G_MAGIC_STONE_ENERGY, 23104);

struct G2C_MAGIC_STONE_ENERGY {
  int32_t energy = 0;
  FIELDS(energy)
};
REGISTER_MESSAGE(G2C_MAGIC_STONE_ENERGY, 23151);

struct C2G_MAGIC_STONE_ADD_ENERGY {
  std::vector<int64_t> ItemList;
  FIELDS(ItemList)
};
REGISTER_MESSAGE(C2G_MAGIC_STONE_ADD_ENERGY, 23105, ORDER);

// Tells only whether everything was fed: if two items of three were, the flag is not 1, and
// nothing here says which.
struct G2C_MAGIC_STONE_ADD_ENERGY {
  int32_t falg = 0;  // 1: all of it was fed
  FIELDS(falg)
};
REGISTER_MESSAGE(G2C_MAGIC_STONE_ADD_ENERGY, 23154);
