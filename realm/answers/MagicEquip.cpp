/*
 * Moves a piece of gear on or off a fairy by rewriting two fields of its record, store and
 * equip_owner, and then sends the client the records that changed. Putting on first releases what
 * the same fairy wears of the same type, so that the new piece takes its place.
 */
#include "game/net/MagicEquip.h"

#include "realm/Bag.h"
#include "realm/Fairies.h"
#include "realm/Hero.h"
#include "rules/MagicEquip.h"

namespace realm {
namespace {

const Answer PUT_ON(+[](Session& session, const C2G_FAIRY_ON_EQUIP& message) {
  Bag& bag = session.part<Bag>();
  ItemRecord* piece = bag.find(message.equipId);
  const ItemTemplate* ref = piece ? valueAt(itemTemplates(), piece->entry) : nullptr;
  // Nothing is written until the checks here and below have passed, so a refused request leaves
  // the old piece on.
  if (!ref || !ref->isFairy() || piece->isWorn() || !session.part<Fairies>().find(message.fairyEntryId)) return;
  if (session.part<Hero>().level < ref->uselevel)
    return session.result(RESULT_ITEM_LEVEL, {std::to_string(ref->uselevel)});
  G2C_ITEMS changed;
  for (ItemRecord& worn : bag.items) {
    if (worn.store != ItemRecord::WORN_BY_FAIRY || worn.equip_owner != message.fairyEntryId ||
        itemTemplates().at(worn.entry).type != ref->type)
      continue;
    worn.store = worn.equip_owner = 0;
    changed.changed.push_back(worn);
  }
  piece->store = ItemRecord::WORN_BY_FAIRY;
  piece->equip_owner = message.fairyEntryId;
  changed.changed.push_back(*piece);
  session.send(changed);
});

const Answer TAKE_OFF(+[](Session& session, const C2G_FAIRY_OFF_EQUIP& message) {
  ItemRecord* piece = session.part<Bag>().find(message.equipId);
  // The owner must match too: a request that names another fairy changes nothing.
  if (!piece || piece->store != ItemRecord::WORN_BY_FAIRY || piece->equip_owner != message.fairyEntryId) return;
  piece->store = piece->equip_owner = 0;
  session.send(G2C_ITEMS{{*piece}, {}, false});
});

}  // namespace
}  // namespace realm
