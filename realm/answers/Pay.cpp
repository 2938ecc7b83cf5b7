/*
 * Credits the diamonds of an offer, and trades diamonds for store_cash or power. Both requests
 * carry a number that counts from 1 and is checked against its table before it becomes an index.
 */
#include "game/net/Pay.h"

#include <algorithm>
#include <iterator>

#include "realm/Hero.h"

namespace realm {
namespace {

// The practice realm takes every purchase for paid.
const Answer PAY(+[](Session& session, const C2G_PAY& message) {
  if (message.offer < 1 || size_t(message.offer) > std::size(PAY_OFFERS)) return;
  const int diamonds = PAY_OFFERS[message.offer - 1].diamonds;
  Hero& hero = session.part<Hero>();
  hero.gold += diamonds;
  // Level 0 rises to 1, and a higher level stays.
  hero.VIP_level = std::max(hero.VIP_level, 1);
  sendHero(session);
  session.result(RESULT_PAID, {std::to_string(diamonds)});
});

const Answer BUY(+[](Session& session, const C2G_BUY_WITH_DIAMONDS& message) {
  if (message.what < 1 || size_t(message.what) > std::size(DIAMOND_DEALS)) return;
  const DiamondDeal& deal = DIAMOND_DEALS[message.what - 1];
  // The price is taken first; when that fails, nothing is credited.
  if (!pay(session, deal.diamonds, 0)) return;
  Hero& hero = session.part<Hero>();
  if (message.what == 1)
    hero.store_cash += deal.amount;
  else
    hero.power += deal.amount;
  sendHero(session);
  session.result(RESULT_BOUGHT);
});

}  // namespace
}  // namespace realm
