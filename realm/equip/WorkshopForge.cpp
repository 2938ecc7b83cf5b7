// Makes gear: forges it from its materials, or gives it for legend powder.

#include <algorithm>

#include "game/net/Forge.h"
#include "realm/aims/Deeds.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"
#include "rules/equip/ForgeConfig.h"

namespace realm {
namespace {

const Answer MAKE(+[](Session& session, const C2G_ITEM_EQUIP_MAKE& message) {
  static const auto recipes = rowsBy(&ForgeRecipe::Id, &ForgeRecipe::quality, tableRows<ForgeRecipe>(FORGE_RECIPES));
  const ForgeRecipe* recipe = valueAt(recipes, message.entryId, message.quality);
  if (!recipe) return;
  if (session.part<Hero>().level < recipe->level)
    return session.result(RESULT_ITEM_LEVEL, {std::to_string(recipe->level)});
  Bag& bag = session.part<Bag>();
  const std::vector<Prize> materials = prizesOf(recipe->material);
  if (std::ranges::any_of(materials, [&](const Prize& item) { return bag.count(item.entry) < item.count; }))
    return session.result(RESULT_ITEM_LACKING);
  for (const Prize& item : materials) takeOf(session, item.entry, item.count);
  ItemRecord& piece = put(bag, recipe->Id, 1);
  piece.equip_quality = recipe->quality;
  session.send(G2C_ITEMS{{piece}, {}, false});
  session.send(G2C_ITEM_EQUIP_MAKE{piece.id});
  tell(session, Deed::Forging);
});

const Answer EXCHANGE(+[](Session& session, const C2G_ITEM_EXCHANGE& message) {
  static const auto goods = rowsBy(&PowderGood::entry, tableRows<PowderGood>(POWDER_GOODS));
  const PowderGood* piece = valueAt(goods, message.destId);
  if (!piece) return;
  Hero& hero = session.part<Hero>();
  if (hero.legend_powder < piece->powder) return session.result(RESULT_NO_POWDER);
  hero.legend_powder -= piece->powder;
  sendHero(session);
  gain(session, piece->entry, 1);
});

}  // namespace
}  // namespace realm
