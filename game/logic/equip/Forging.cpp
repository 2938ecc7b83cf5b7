#include "game/logic/equip/Forging.h"

#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/role/Hero.h"
#include "rules/Tables.h"

namespace {

const Waits PIECE(FORGE_TIPS, [] { return !piecesWorthForging().empty(); });

// As poor as it can come.
Own<Item> newPiece(const ForgeRecipe& recipe) {
  const LegendGear* gear = equipRules().legend(recipe.Id);
  Own<Item> piece = gear ? ItemSystem::getInstance().preview(recipe.Id, recipe.quality) : nullptr;
  if (!piece) return nullptr;
  piece->data.enhance_level = 1;
  piece->data.equip_build.baseFactorValue = equipRules().baseRange(recipe.Id).low / gear->value;
  return piece;
}

}  // namespace

bool hasMaterials(const ForgeRecipe& recipe) {
  return std::ranges::all_of(recipe.material(), [](const Prize& material) {
    return ItemSystem::getInstance().ItemCount(material.entry) >= material.count;
  });
}

std::map<int, int> piecesWorthForging() {
  std::map<int, Own<Item>> finest;  // by slot
  for (const ForgeRecipe& recipe : tableRows<ForgeRecipe>(FORGE_RECIPES)) {
    if (recipe.level > GetHeroProperty(HERO_LEVEL) || !hasMaterials(recipe)) continue;
    Own<Item> piece = newPiece(recipe);
    if (!piece || piece->ref->uselevel > GetHeroProperty(HERO_LEVEL)) continue;
    Own<Item>& best = finest[piece->ref->type];
    if (!best || best->ref->uselevel < piece->ref->uselevel) best = std::move(piece);
  }
  if (finest.empty()) return {};
  const Outfits outfits = bestOutfits();
  std::map<int, int> worth;
  for (const auto& [slot, piece] : finest)
    if (const int pet = whoNeeds(*piece, outfits)) worth[piece->data.entry] = pet;
  return worth;
}
