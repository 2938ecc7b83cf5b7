// What a pet wears, and how it breaks through.

#include <algorithm>

#include "game/net/Item.h"
#include "game/net/PetGear.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/PetSlots.h"
#include "rules/PetStars.h"

namespace realm {
namespace {

const Answer BREAK_THROUGH(+[](Session& session, const C2G_PET_BREAK_THROUGH& message) {
  PetRecord* pet = session.part<Company>().find(message.entry);
  const PetTemplate* config = valueAt(petTemplates(), message.entry);
  // The limit is checked before any charm is taken. The price is that of the star to come: a pet
  // with 2 stars pays charmsForStar(3).
  if (!pet || !config || pet->star >= mostStars(pet->entry)) return;
  if (!takeOf(session, config->charm, charmsForStar(pet->star + 1))) return;
  ++pet->star;
  // The new force is worked out from the present one, so the order of growth matters: whatever the
  // pet gained earlier enters into the gain of this star.
  pet->combateForce = forceWithNextStar(pet->combateForce);
  sendPets(session);
  session.result(RESULT_PET_STAR, {config->Name, std::to_string(pet->star)});
});

// Both fields are cleared together, since the searches for worn gear below compare the store as
// well as the owner.
void takeOff(ItemRecord& item) { item.store = item.equip_owner = 0; }

bool gemsFit(const ItemRecord& piece, const std::vector<const ItemRecord*>& others) {
  const GemRules& gems = equipRules().gems;
  // Counts pieces and not gems: another piece with two gems of one kind counts once. The new piece
  // is refused as soon as one of its kinds is already on the allowed number of other pieces.
  return std::ranges::none_of(gems.kindsIn(piece.gems), [&](int kind) {
    const auto carries = [&](const ItemRecord* other) { return gems.kindsIn(other->gems).contains(kind); };
    return std::ranges::count_if(others, carries) >= MAX_USE_GEMTYPE_COUNT;
  });
}

void putOn(Session& session, int64_t wearer, const std::vector<int64_t>& pieces) {
  const PetRecord* pet = session.part<Company>().find(int(wearer));
  Bag& bag = session.part<Bag>();
  if (!pet) return;
  std::vector<int64_t> changed;
  for (int64_t id : pieces) {
    ItemRecord* piece = bag.find(id);
    const ItemTemplate* ref = piece ? valueAt(itemTemplates(), piece->entry) : nullptr;
    // A piece that does not qualify is passed over, and the rest of the list is still tried.
    if (!ref || !contains(PET_SLOTS, ref->type) || piece->isWorn() || piece->take_effect) continue;
    if (pet->level < piece->enhance_level || session.part<Hero>().level < ref->uselevel) continue;
    ItemRecord* replaced = nullptr;
    std::vector<const ItemRecord*> others;
    // The bag is searched anew for each piece, so those put on earlier in the same request count
    // too. The piece of the same type stays out of the others, because its gems leave with it.
    for (ItemRecord& worn : bag.all()) {
      if (worn.store != ItemRecord::WORN_BY_PET || worn.equip_owner != pet->entry) continue;
      if (itemTemplates().at(worn.entry).type == ref->type)
        replaced = &worn;
      else
        others.push_back(&worn);
    }
    // Tested before anything is taken off, so a refused piece leaves the old one in its place.
    if (!gemsFit(*piece, others)) {
      session.result(RESULT_PET_GEMS, {std::to_string(MAX_USE_GEMTYPE_COUNT)});
      continue;
    }
    if (replaced) {
      takeOff(*replaced);
      changed.push_back(replaced->id);
    }
    piece->store = ItemRecord::WORN_BY_PET;
    piece->equip_owner = pet->entry;
    changed.push_back(id);
  }
  sendItems(session, changed);
}
const Answer PUT_ON(+[](Session& session, const C2G_EQUIP_ALL_EQUIPS_ON& message) {
  putOn(session, message.petUID, message.equipList);
});
const Answer PUT_ON_ONE(+[](Session& session, const C2G_PET_SET_EQUIP& message) {
  putOn(session, message.petId, {message.itemId});
});

void takeOff(Session& session, int64_t wearer, const std::vector<int64_t>& pieces) {  // all when none is named
  // An empty list means everything the pet wears. The request for one piece passes a list with one
  // id, so an unknown id takes off nothing.
  const auto named = [&](int64_t id) { return pieces.empty() || contains(pieces, id); };
  std::vector<int64_t> changed;
  for (ItemRecord& item : session.part<Bag>().all()) {
    if (item.store != ItemRecord::WORN_BY_PET || item.equip_owner != wearer || !named(item.id)) continue;
    takeOff(item);
    changed.push_back(item.id);
  }
  sendItems(session, changed);
}
const Answer TAKE_OFF(+[](Session& session, const C2G_EQUIP_ALL_EQUIPS_OFF& message) {
  takeOff(session, message.petUID, {});
});
const Answer TAKE_OFF_ONE(+[](Session& session, const C2G_PET_EQUIP_OFF& message) {
  takeOff(session, message.petId, {message.itemId});
});

}  // namespace
}  // namespace realm
