/*
 * Handles the gear of companion spirits and mounts: putting it on and off, splitting it, and
 * drawing new pieces. Worn pieces stay in the bag, marked by a store for the kind and by their
 * owner, and those two marks are all that tells who wears what. putOn, takeOff and addGear serve
 * both kinds, while the requests for wearing here are those of spirits. Changes to the marks are
 * followed by sendItems, so that the client sees them.
 */
#include "realm/magicEquip/MagicEquip.h"

#include <set>

#include "game/net/Item.h"
#include "game/net/MagicEquip.h"
#include "realm/equip/Workshop.h"
#include "realm/fairy/Fairies.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/role/Hero.h"
#include "rules/MagicEquip.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// A kind other than Fairy counts as a mount.
constexpr int storeOf(MagicKind kind) {
  return kind == MagicKind::Fairy ? ItemRecord::WORN_BY_FAIRY : ItemRecord::WORN_BY_RIDE;
}

const Answer PUT_ON(+[](Session& session, const C2G_FAIRY_ON_EQUIP& message) {
  if (session.part<Fairies>().find(message.fairyEntryId))
    putOn(session, MagicKind::Fairy, message.fairyEntryId, message.equipId);
});
const Answer TAKE_OFF(+[](Session& session, const C2G_FAIRY_OFF_EQUIP& message) {
  takeOff(session, MagicKind::Fairy, message.fairyEntryId, message.equipId);
});

const Answer SPLIT(+[](Session& session, const C2G_ITEM_EQUIP_SPLIT& message) {
  // A piece that is named twice is counted, paid for and removed once.
  const std::set<int64_t> named(message.list.begin(), message.list.end());
  std::vector<EquipPiece> pieces;
  std::map<int, int> gems;
  for (int64_t id : named) {
    const ItemRecord* piece = gearPiece(session, id);
    // One missing or worn piece stops the whole split. Nothing has been paid or removed by then.
    if (!piece || piece->isWorn()) return;
    pieces.push_back(piece->piece());
    // A gem of 0 is an empty place. The others are counted by entry, to be given back whole.
    for (const int gem : piece->gems)
      if (gem) ++gems[gem];
  }
  if (pieces.empty() || !pay(session, {.diamonds = int64_t(SPLIT_DIAMONDS * pieces.size())})) return;
  // From here the records are gone; the refund works on the pieces and gems gathered above.
  for (const int64_t id : named) session.part<Bag>().remove(id, 1);
  sendItems(session, {named.begin(), named.end()});
  const SplitRefund back = splitRefund(equipRules(), pieces);
  // Powder heads the list even when it is 0, while coins, materials and gems are listed only when
  // there are some.
  std::vector<Prize> prizes{{POWDER, back.powder}};
  if (back.coins) prizes.push_back({COINS, int32_t(back.coins)});
  for (const auto& items : {back.materials, gems})
    for (const auto& [entry, count] : items)
      if (count) prizes.push_back({entry, count});
  award(session, prizes);
});

// Picks by share of the whole weight: with weights 1 and 3 the second comes in three draws of
// four.
int drawn(Session& session, MagicKind kind) {
  const auto& draws = magicDraws(kind);
  std::vector<double> weights;
  for (const MagicDraw& draw : draws) weights.push_back(draw.weight);
  return draws.at(std::discrete_distribution<size_t>(weights.begin(), weights.end())(session.realm.random.row()))
      .entryId;
}

void draw(Session& session, MagicKind kind, int payment) {
  const MagicPrice price = drawPrice(kind, isWorkWeek(session, offerOf(kind)));
  // A payment other than RMB is taken as powder.
  const Cost cost = payment == RMB ? Cost{.diamonds = price.diamonds} : Cost{.powder = price.powder};
  // The piece is rolled only after the payment went through.
  if (pay(session, cost)) gain(session, drawn(session, kind), 1);
}

const Answer DRAW_FAIRY(+[](Session& session, const C2G_FAIRY_EQUIP_EXCHANGE& message) {
  draw(session, MagicKind::Fairy, message.index);
});
const Answer DRAW_RIDE(+[](Session& session, const C2G_RIDE_EQUIP_EXCHANGE& message) {
  draw(session, MagicKind::Ride, message.index);
});

}  // namespace

void putOn(Session& session, MagicKind kind, int owner, int64_t id) {
  Bag& bag = session.part<Bag>();
  ItemRecord* piece = bag.find(id);
  const ItemTemplate* ref = piece ? valueAt(itemTemplates(), piece->entry) : nullptr;
  // A worn piece is refused, so it must be taken off before another owner can have it.
  if (!ref || !contains(slotsOf(kind), ref->type) || piece->isWorn()) return;
  if (session.part<Hero>().level < ref->uselevel)
    return session.result(RESULT_ITEM_LEVEL, {std::to_string(ref->uselevel)});
  std::vector<int64_t> changed{id};
  // Clears the same slot of the same owner, so that one piece of a type is worn there. This runs
  // before the new piece is marked, or the loop would take that off again.
  for (ItemRecord& worn : bag.all()) {
    if (worn.store != storeOf(kind) || worn.equip_owner != owner || itemTemplates().at(worn.entry).type != ref->type)
      continue;
    worn.store = worn.equip_owner = 0;
    changed.push_back(worn.id);
  }
  piece->store = storeOf(kind);
  piece->equip_owner = owner;
  sendItems(session, changed);
}

void takeOff(Session& session, MagicKind kind, int owner, int64_t id) {
  ItemRecord* piece = session.part<Bag>().find(id);
  // The piece must be worn by just this owner, so a request cannot strip another one.
  if (!piece || piece->store != storeOf(kind) || piece->equip_owner != owner) return;
  piece->store = piece->equip_owner = 0;
  sendItems(session, {id});
}

void addGear(Session& session, MagicKind kind, int owner, GearValues& gear) {
  std::vector<EquipPiece> worn;
  for (const ItemRecord& item : session.part<Bag>().all())
    if (item.store == storeOf(kind) && item.equip_owner == owner) worn.push_back(item.piece());
  // Resonance depends on the worn pieces together, so they are gathered first. Each then adds its
  // own values below.
  gear.add(kind == MagicKind::Fairy
               ? equipRules().resonanceValues({resonateFairyEnhanceLevel}, worn)
               : equipRules().resonanceValues({resonateRideEquipStar, resonateRideEnhanceLevel}, worn));
  for (const EquipPiece& piece : worn) {
    gear.add(equipRules().valuesOf(piece));
    gear.raise(SPEED, equipRules().speedShare(piece));
  }
}

}  // namespace realm
