#include "realm/item/Prizes.h"

#include "realm/item/Bag.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

bool isMoney(int entry) {
  const ItemTemplate* item = valueAt(itemTemplates(), entry);
  return item && item->type == ITEM_TYPE_CURRENCY;
}

}  // namespace

void keep(Session& session, const std::vector<Prize>& prizes, const Why& why) {
  for (const auto& [entry, count, quality] : prizes)
    isMoney(entry) ? session.part<Bag>().earn(entry, count, why) : void(session.part<Bag>().put(entry, count, 0, why));
}

void award(Session& session, const std::vector<Prize>& prizes, const Why& why) {
  for (const auto& [entry, count, quality] : prizes) {
    if (const PetTemplate* pet = valueAt(petTemplates(), entry)) {
      join(session, *pet);
      continue;
    }
    if (!isMoney(entry)) {
      gain(session, entry, count, why);  // the client tells of it by itself
      continue;
    }
    session.part<Bag>().earn(entry, count, why);
    session.result(RESULT_PRIZE, {std::to_string(entry), std::to_string(count)});
  }
  sendHero(session);
}

}  // namespace realm
