#pragma once

// The mystery stele: nine stones a layer. Under one of them lies the layer's key prize, which leads on to the next; at
// the end of the last lies one of the final prizes, which is known from the beginning.

#include <vector>

#include "rules/Luck.h"

inline constexpr auto MYSTERY_STELE = "mystriousStone";
inline constexpr int STELE_STONES = 9, STELE_LAYERS = 3;
inline constexpr int STELE_FREE_REFRESHES = 2, STELE_REFRESH_PRICE = 30;  // a day; diamonds
constexpr int steleStonePrice(int layer) { return 20 * layer; }           // diamonds

struct StelePrize {
  int32_t layer = 0, entry = 0, count = 1, weight = 1;  // layer 0: the final prizes
  bool key = false;
  FIELDS(layer, entry, count, weight, key)
};
std::vector<StelePrize> steleLayer(int layer, int final = 0);  // the last ends with that final prize, from 1
inline std::vector<StelePrize> steleFinals() { return steleLayer(0); }
