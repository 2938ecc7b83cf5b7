/*
 * Works out how far a piece can be enhanced, and which pieces deserve a red dot. Both questions go
 * through planWith, which gathers the limits and hands them to the rules; they differ only in the
 * coins that they offer, all of them for a plan and half for a hint.
 */
#include "game/logic/equip/Enhancing.h"

#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"

namespace {

// No piece is enhanced above the hero or the pet that wears it.
int highestLevel(const Item& piece) {
  // A hero of level 60 and a wearer of level 45 give 45. Without a wearer MOST_ENHANCED stands in,
  // so that the lower of it and the hero's level decides.
  const PetRecord* wearer = PetSystem::getInstance().getPetInfoEntry(piece.data.equip_owner);
  return std::min(int(GetHeroProperty(HERO_LEVEL)), wearer ? wearer->level : MOST_ENHANCED);
}

EnhancePlan planWith(int64_t coins, const Item& piece) {
  return equipRules().planEnhancing(
      piece.data.entry, piece.data.enhance_level, highestLevel(piece), coins,
      [](int item) { return ItemSystem::getInstance().ItemCount(item); }, Workshop::isWeek("QHZB"));
}

// Half of the coins are for all else that he needs.
bool canRise(const Item& piece) {
  constexpr int SOME = 10;
  // A piece at level 30 is worth a hint only if the plan brings it to 40 or more.
  return planWith(GetHeroProperty(HERO_COINS) / 2, piece).level >= piece.data.enhance_level + SOME;
}

const Waits PIECE(ENHANCE_TIPS, [] {
  return GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_ENHANCE) && !piecesWorthEnhancing().empty();
});

}  // namespace

EnhancePlan planEnhancing(const Item& piece) { return planWith(GetHeroProperty(HERO_COINS), piece); }

std::set<int64_t> piecesWorthEnhancing() {
  std::set<int64_t> worth = lastingGear();
  // The result of find is used unchecked, so lastingGear may only name pieces that ItemSystem
  // holds.
  std::erase_if(worth, [](int64_t piece) { return !canRise(*ItemSystem::getInstance().find(piece)); });
  return worth;
}
