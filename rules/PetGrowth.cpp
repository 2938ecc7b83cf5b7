/*
 * Tells what the next level of a pet's bond or awakening costs and how much force it brings. Bonds
 * are reckoned from the pet's favourite treat, awakenings are looked up in a table.
 */
#include "rules/PetGrowth.h"

#include "rules/Tables.h"

namespace {

constexpr int MOST_BONDS = 4, TREATS = 3, FORCE_OF_A_BOND = 5, FORCE_OF_AN_AWAKENING = 8;

// {{1001, 3}} is one piece of that quality; all else reads like a prize.
struct AwakeningPiece : Prize {
  // In a plain prize the second number is the count; in a nested piece it is the quality, so the
  // count is set to one.
  void read(const engine::Value& list) {
    const engine::Value& piece = list[0];
    if (piece.items().empty()) return Prize::read(list);
    entry = int32_t(piece[0].whole());
    count = 1;
    quality = int32_t(piece[1].whole());
  }
};

struct PetAwakeAdvanceConfig {
  int entry = 0;  // 0: every pet that has no rows of its own
  int level = 0;
  std::vector<AwakeningPiece> equip;
  FIELDS(entry, level, equip)
};

}  // namespace

const PetCare& careOf(int pet) {
  static const PetCare NONE;
  const PetCare* care = findBy(tableRows<PetCare>("Pet/care.csv"), &PetCare::entry, pet);
  return care ? *care : NONE;
}

std::optional<PetGrowthStep> nextGrowth(PetGrowth what, int pet, int level) {
  if (what == PetGrowth::Bond) {
    if (level >= MOST_BONDS) return {};
    // The first level costs 3 treats, the fourth and last 12.
    return PetGrowthStep{{{careOf(pet).treat, TREATS * (level + 1)}}, FORCE_OF_A_BOND};
  }
  const auto& awakenings = tableRows<PetAwakeAdvanceConfig>("Pet/PetAwakeAdvanceConfig.csv");
  // A pet with any rows of its own uses only those; the common rows never fill its gaps.
  const int rowsOf = findBy(awakenings, &PetAwakeAdvanceConfig::entry, pet) ? pet : 0;
  for (const PetAwakeAdvanceConfig& row : awakenings)
    if (row.entry == rowsOf && row.level == level + 1)
      return PetGrowthStep{{row.equip.begin(), row.equip.end()}, FORCE_OF_AN_AWAKENING};
  return {};
}
