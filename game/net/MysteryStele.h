#pragma once

// The mystery stele: 37231 to 37239, and 37281 to 37289 from the server.

#include "game/net/Luck.h"

EMPTY_MESSAGE(C2G_MYSTERTIOUS_STELE_DATA, 37231);
struct SteleStone {
  int32_t stone = 0, prize = 0;  // its number, and the place of what lay there in the layer; both from 1
  FIELDS(stone, prize)
};
struct G2C_MYSTERTIOUS_STELE {
  int32_t curLayer = 0, thirdPrize = 0;  // the final prize that waits at the end
  int32_t freeCount = 0;                 // refreshes
  int32_t diamond = 0;                   // for a stone
  std::vector<Prize> allPrize;           // of the layer
  std::vector<SteleStone> layerPrize;    // what has been opened
  FIELDS(curLayer, thirdPrize, freeCount, diamond, allPrize, layerPrize)
};
REGISTER_MESSAGE(G2C_MYSTERTIOUS_STELE, 37281);

EMPTY_MESSAGE(C2G_MYSTERTIOUS_STELE_PRIZE_LIST, 37232);
struct G2C_MYSTERTIOUS_STELE_PRIZE_LIST {  // its kind is the stone
  std::vector<LuckWinner> winners;
  FIELDS(winners)
};
REGISTER_MESSAGE(G2C_MYSTERTIOUS_STELE_PRIZE_LIST, 37282);

struct C2G_MYSTERTIOUS_STELE_GET_DATA {  // opens a stone
  int32_t index = 0;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_MYSTERTIOUS_STELE_GET_DATA, 37233, ORDER | DOOR);
struct G2C_MYSTERTIOUS_STELE_KEY {  // it was the one that leads on
  Prize prize;
  FIELDS(prize)
};
REGISTER_MESSAGE(G2C_MYSTERTIOUS_STELE_KEY, 37283);

EMPTY_MESSAGE(C2G_MYSTERTIOUS_STELE_REFRESH_PRIZE, 37234, ORDER);  // a new stele
EMPTY_MESSAGE(C2G_MYSTERTIOUS_REFRESH_ACTION, 37235);              // the player has seen his key prize
enum SteleAction : int { STELE_REVEAL = 1, STELE_SPIN };           // the second finds a new final prize, too
struct G2C_MYSTERTIOUS_ACTION {
  int32_t action = STELE_REVEAL;
  FIELDS(action)
};
REGISTER_MESSAGE(G2C_MYSTERTIOUS_ACTION, 37284);
