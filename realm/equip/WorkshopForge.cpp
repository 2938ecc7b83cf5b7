// Makes gear: forges it from its materials, or gives it for legend powder.

#include "game/net/Forge.h"
#include "realm/aims/Deeds.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "rules/equip/ForgeConfig.h"

namespace realm {
namespace {

const Gated<C2G_ITEM_EQUIP_MAKE, C2G_ITEM_EXCHANGE> GATE(GuideFuncDefine::FIELD_FUNC_GONGFANG);

const Answer MAKE(+[](Session& session, const C2G_ITEM_EQUIP_MAKE& message) {
  // Keyed by entry and quality together, so one piece can have a recipe for each quality.
  static const auto recipes = rowsBy(&ForgeRecipe::Id, &ForgeRecipe::quality, tableRows<ForgeRecipe>(FORGE_RECIPES));
  const ForgeRecipe* recipe = valueAt(recipes, message.entryId, message.quality);
  if (!recipe) return;
  if (session.part<Hero>().level < recipe->level)
    return session.result(RESULT_ITEM_LEVEL, {std::to_string(recipe->level)});
  // The level is checked before this, and the piece is made only after it: a refused payment
  // leaves no gear behind.
  if (!pay(session, {.materials = recipe->material()})) return;
  ItemRecord& piece = session.part<Bag>().put(recipe->Id, 1);
  // `put` is given no quality, so the recipe's is set here, before the piece is sent. The message
  // that names its id follows after that.
  piece.equip_quality = recipe->quality;
  sendItems(session, {piece.id});
  session.send(G2C_ITEM_EQUIP_MAKE{piece.id});
  tell(session, Deed::Forging);
});

const Answer EXCHANGE(+[](Session& session, const C2G_ITEM_EXCHANGE& message) {
  const LegendGear* piece = equipRules().legend(message.destId);
  // Gear with a powder price of 0 cannot be had this way. The conditions run from left to right,
  // so `gain` is reached only when the powder is paid.
  if (piece && piece->powder && pay(session, {.powder = piece->powder})) gain(session, piece->ItemEntry, 1);
});

}  // namespace
}  // namespace realm
