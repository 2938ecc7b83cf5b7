#include "rules/PetGrowth.h"

#include "rules/Tables.h"

namespace {

constexpr int MOST_BONDS = 4, TREATS = 3, FORCE_OF_A_BOND = 5, FORCE_OF_AN_AWAKENING = 8;

struct PetAwakeAdvanceConfig {
  int level = 0;
  std::vector<Prize> equip;
  FIELDS(level, equip)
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
    return PetGrowthStep{{{careOf(pet).treat, TREATS * (level + 1)}}, FORCE_OF_A_BOND};
  }
  const auto& awakenings = tableRows<PetAwakeAdvanceConfig>("Pet/PetAwakeAdvanceConfig.csv");
  const auto* next = findBy(awakenings, &PetAwakeAdvanceConfig::level, level + 1);
  if (!next) return {};
  return PetGrowthStep{next->equip, FORCE_OF_AN_AWAKENING};
}
