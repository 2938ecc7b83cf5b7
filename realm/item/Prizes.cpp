#include "realm/item/Prizes.h"

#include "realm/item/Bag.h"
#include "realm/role/Hero.h"

namespace realm {

void award(Session& session, const std::vector<Prize>& prizes) {
  Hero& hero = session.part<Hero>();
  for (const auto& [entry, count, quality] : prizes) {
    if (entry == COINS)
      hero.store_cash += count;
    else if (entry == DIAMONDS)
      hero.gold += count;
    else if (entry == STAMINA)
      hero.power += count;
    else if (entry == POWDER)
      hero.legend_powder += count;
    else {
      gain(session, entry, count);  // the client tells of it by itself
      continue;
    }
    session.result(RESULT_PRIZE, {std::to_string(entry), std::to_string(count)});
  }
  sendHero(session);
}

bool takeAll(Session& session, const std::vector<Prize>& items) {
  const Bag& bag = session.part<Bag>();
  if (std::ranges::any_of(items, [&](const Prize& item) { return bag.count(item.entry) < item.count; })) {
    session.result(RESULT_ITEM_LACKING);
    return false;
  }
  for (const Prize& item : items) takeOf(session, item.entry, item.count);
  return true;
}

}  // namespace realm
