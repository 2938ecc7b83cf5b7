/*
 * Sells goods that are open at certain hours and counted by day for each player. The table's rows
 * are filtered by kind and by the realm's local hour into a list, and the session keeps the list
 * sent last. A beat compares that one with a fresh one and sends it again when it differs. A sale
 * finds the row, checks hour, stock and limit, takes the money, raises the day's count and sends
 * the list anew.
 */
#include <algorithm>

#include "game/net/Deal.h"
#include "realm/aims/Deeds.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

struct Offer {
  int Id = 0, getType = 0, itemEntry = 0;
  PriceCurrency currency = IN_COINS;
  int price = 0;
  int count = 0, limit = 0;  // a day, for each player: in stock, and how many of these he may buy
  int from = 0, until = 24;  // hours
  FIELDS(Id, getType, itemEntry, currency, price, count, limit, from, until)
};

const std::vector<Offer>& offers() {
  static const auto rows = tableRows<Offer>("Deal/blackMarket.csv");
  return rows;
}

bool isOn(const Offer& offer, const Realm& realm) {
  // The end hour is excluded: from 8 until 12 is open from 8:00 to 11:59.
  const int hour = realm.localTime().tm_hour;
  return offer.from <= hour && hour < offer.until;
}

// How many of each offer the player has bought today. What others buy leaves him his.
struct BlackTrades {
  static constexpr auto NAME = "blackMarket";
  struct Gone {
    int Id = 0, count = 0;
    FIELDS(Id, count)
  };
  int64_t day = -1;
  std::vector<Gone> gone;
  FIELDS(day, gone)
};

// Gives a reference into the player's list, adding an entry of 0 if there is none. A new entry may
// move the others, so don't hold the reference over a call for another offer.
int& goneToday(Session& session, const Offer& offer) {
  auto& gone = session.todays<BlackTrades>().gone;
  if (auto* there = findBy(gone, &BlackTrades::Gone::Id, offer.Id)) return there->count;
  return gone.emplace_back(offer.Id, 0).count;
}

G2C_ITEM_BLACK_MARKET_LIST offersFor(Session& session, DealGoods kind) {
  G2C_ITEM_BLACK_MARKET_LIST list{kind, {}};
  for (const Offer& offer : offers())
    if (offer.getType == kind && isOn(offer, session.realm))
      list.blackMarketList.push_back({.itemEntry = offer.itemEntry,
                                      .itemPrize = {offer.currency, offer.price},
                                      .curCount = offer.count - goneToday(session, offer),
                                      .limitButCount = offer.limit - goneToday(session, offer),
                                      .timeHour = offer.until});
  return list;
}

// What he has looked at last: each hour may bring other offers.
struct Told {
  explicit Told(Session&) {}
  std::optional<G2C_ITEM_BLACK_MARKET_LIST> list;
};

void sendOffers(Session& session, DealGoods kind) {
  session.send(session.kept<Told>().list.emplace(offersFor(session, kind)));
}

const Beat GO_ON(+[](Session& session) {
  auto& told = session.kept<Told>().list;
  if (told && becomes(*told, offersFor(session, told->getType))) session.send(*told);
});

const Gated<C2G_ITEM_BLACK_MARKET_SALE> GATE(GuideFuncDefine::FIELD_FUNC_JIAOYI);

const Answer LIST(+[](Session& session, const C2G_ITEM_BLACK_MARKET_LIST& message) {
  sendOffers(session, message.getType);
});

const Answer SALE(+[](Session& session, const C2G_ITEM_BLACK_MARKET_SALE& message) {
  if (message.buyItemCounty != 1) return;
  const Offer* offer = nullptr;  // one item may be sold at several times of the day
  // The first row of the item is taken provisionally, and a row that is open now replaces it. With
  // rows for 8 to 12 and 18 to 22, a sale at 19 uses the second; at 15 the first stays and leads
  // to RESULT_MARKET_GONE.
  for (const Offer& each : offers())
    if (each.itemEntry == message.buyItemEntry && (!offer || isOn(each, session.realm))) offer = &each;
  if (!offer) return;
  int& gone = goneToday(session, *offer);
  if (!isOn(*offer, session.realm)) {
    session.result(RESULT_MARKET_GONE);
  } else if (gone >= std::min(offer->count, offer->limit)) {
    session.result(RESULT_MARKET_SOLD_OUT);
  } else if (pay(session,
                 offer->currency == IN_DIAMONDS ? Cost{.diamonds = offer->price} : Cost{.coins = offer->price})) {
    ++gone;
    gain(session, offer->itemEntry, 1);
    tell(session, Deed::Purchase);
  }
  // Goes out after a refusal too, so that the client sees the hours and counts that led to it.
  sendOffers(session, DealGoods(offer->getType));
});

}  // namespace
}  // namespace realm
