/*
 * Sorts each prize into one of three kinds: pets join the hero, currencies raise a balance, and
 * the rest goes into the bag as goods. The pet table is asked first, so a number found there is
 * treated as a pet whatever else it may be. keep first drops the entries that neither table knows
 * and returns the rest; award takes the list as it comes.
 */
#include "realm/item/Prizes.h"

#include "game/net/Item.h"
#include "realm/item/Bag.h"
#include "realm/pet/Company.h"
#include "realm/role/Hero.h"
#include "rules/KnownItems.h"

namespace realm {
namespace {

constexpr size_t PASSING_LINES = 5;  // a sixth takes the place of the first

bool isMoney(int entry) {
  const ItemTemplate* item = valueAt(itemTemplates(), entry);
  return item && item->type == ITEM_TYPE_CURRENCY;
}

}  // namespace

std::vector<Prize> keep(Session& session, std::vector<Prize> prizes, const Why& why) {
  std::erase_if(prizes,
                [](const Prize& prize) { return !petTemplates().contains(prize.entry) && !isItem(prize.entry); });
  // A quality is set on the one item that put returns, so such goods go in singly: a count of 3
  // makes three calls.
  for (const auto& [entry, count, quality] : prizes)
    if (const PetTemplate* pet = valueAt(petTemplates(), entry))
      takeIn(session, *pet);
    else if (isMoney(entry))
      session.part<Bag>().earn(entry, count, why);
    else if (!quality)
      session.part<Bag>().put(entry, count, 0, why);
    else
      for (int i = 0; i < count; ++i) session.part<Bag>().put(entry, 1, 0, why).equip_quality = quality;
  return prizes;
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
  // With six prizes or more the whole list goes out as well.
  if (prizes.size() > PASSING_LINES) session.send(G2C_PRIZES{prizes});
  sendHero(session);
}

}  // namespace realm
