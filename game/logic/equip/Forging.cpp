/*
 * Finds gear that the hero could get at once, by forging or for powder, and that would serve one
 * of his pets. Both searches build a sample of each piece within reach, let Offers keep one for
 * each slot, and ask in the end whether somebody needs it. The two red dots are lit by the same
 * searches, so they agree with the sets that callers get.
 */
#include "game/logic/equip/Forging.h"

#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/role/Hero.h"
#include "rules/Tables.h"

namespace {

const Waits PIECE(FORGE_TIPS, [] { return !piecesWorthForging().empty(); });
const Waits FOR_POWDER(POWDER_SHOP_TIPS, [] { return !piecesWorthPowder().empty(); });

// A piece as poor as the workshop may make it.
Own<Item> newPiece(int entry, int quality = 0) {
  const LegendGear* gear = equipRules().legend(entry);
  Own<Item> piece = gear ? ItemSystem::getInstance().preview(entry, quality) : nullptr;
  if (!piece) return nullptr;
  piece->data.enhance_level = 1;
  // The factor is the share of the full value that the lowest roll reaches: a low end of 80 for a
  // value of 100 gives 0.8. Level and factor must be set before the score, which is worked out
  // from them.
  piece->data.equip_build.baseFactorValue = equipRules().baseRange(entry).low / gear->value;
  piece->data.equip_score = equipRules().score(piece->data.piece());
  return piece;
}

// The gear that the hero could have at once, and which of it would serve one of his pets.
class Offers {
 public:
  void add(Own<Item> piece) {
    // Takes the null that newPiece returns for an unknown entry, so callers can pass its result on
    // directly.
    if (!piece || piece->ref->uselevel > GetHeroProperty(HERO_LEVEL)) return;
    Own<Item>& best = finest_[piece->ref->type];
    // The piece with the higher uselevel wins the slot, and on a tie the first one stays. A new
    // slot is filled right here, so finest_ holds no null when worth reads it.
    if (!best || best->ref->uselevel < piece->ref->uselevel) best = std::move(piece);
  }
  std::set<int> worth() const {
    if (finest_.empty()) return {};
    const Outfits outfits = bestOutfits();
    std::set<int> worth;
    for (const auto& [slot, piece] : finest_)
      if (whoNeeds(*piece, outfits)) worth.insert(piece->data.entry);
    return worth;
  }

 private:
  std::map<int, Own<Item>> finest_;  // by slot
};

}  // namespace

bool hasMaterials(const ForgeRecipe& recipe) {
  return std::ranges::all_of(recipe.material(), [](const Prize& material) {
    return ItemSystem::getInstance().ItemCount(material.entry) >= material.count;
  });
}

std::set<int> piecesWorthForging() {
  Offers offers;
  // Each recipe is held against the whole bag by itself, so two pieces in the result may count on
  // the same materials.
  for (const ForgeRecipe& recipe : tableRows<ForgeRecipe>(FORGE_RECIPES))
    if (recipe.level <= GetHeroProperty(HERO_LEVEL) && hasMaterials(recipe))
      offers.add(newPiece(recipe.Id, recipe.quality));
  return offers.worth();
}

bool isSoldForPowder(const LegendGear& gear) {
  const ItemTemplate* piece = ItemSystem::getInstance().getItemTemplateInfo(gear.ItemEntry);
  // A powder price of 0 means that the piece is not for sale.
  return gear.powder && piece && piece->isForPets() && piece->type != ITEM_TYPE_MASK;
}

std::set<int> piecesWorthPowder() {
  Offers offers;
  for (const auto& [entry, gear] : equipRules().legends())
    if (isSoldForPowder(gear) && gear.powder <= GetHeroProperty(HERO_POWDER)) offers.add(newPiece(entry));
  return offers.worth();
}
