/*
 * Gathers a layer's prizes; the last layer also gets the chosen final one.
 */
#include "rules/MysteryStele.h"

std::vector<StelePrize> steleLayer(int layer, int final) {
  std::vector<StelePrize> prizes;
  std::ranges::copy_if(tableRows<StelePrize>("Luck/stele.csv"), std::back_inserter(prizes),
                       [&](const StelePrize& prize) { return prize.layer == layer; });
  if (layer != STELE_LAYERS || !final) return prizes;
  // final counts from 1; front() needs at least one final prize.
  StelePrize last = entryOr(steleFinals(), final - 1, steleFinals().front());
  last.weight = 1;
  last.key = true;
  prizes.push_back(last);
  return prizes;
}
