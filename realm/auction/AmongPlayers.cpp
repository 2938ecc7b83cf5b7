#include "realm/auction/AmongPlayers.h"

#include "realm/Days.h"

namespace realm {
namespace {

// What a player has had from others in a day.
struct FromPlayers {
  static constexpr auto NAME = "fromPlayers";
  int64_t day = 0;
  int32_t diamonds = 0, things = 0;
  FIELDS(day, diamonds, things)
};

FromPlayers& hadOn(Realm& realm, int64_t day, const Trader& player) {
  FromPlayers& had = realm.account(player.account).part<FromPlayers>();
  if (hasBegun(had.day, day)) had = {.day = day};
  return had;
}

}  // namespace

// What is led now counts for the day on which it ends, with the price as it stands.
Refusal refusalOf(Realm& realm, const Auction& next, const Trader& bidder) {
  if (!next.seller.isPlayer()) return {};
  const int64_t day = dayAt(next.shown.endTime);
  const bool endsToday = day == realm.today();
  int64_t diamonds = endsToday ? hadOn(realm, day, next.seller).diamonds : 0;
  int things = endsToday && bidder.isPlayer() ? hadOn(realm, day, bidder).things : 0;
  for (const Auction& each : auctionHouse(realm).auctions) {
    const bool isSellers = each.seller.id == next.seller.id, isBidders = each.leader.id == bidder.id;
    if (each.shown.uId == next.shown.uId || !(isSellers || isBidders)) continue;
    if (!each.seller.isPlayer() || !each.leader.isPlayer() || dayAt(each.shown.endTime) != day) continue;
    if (isSellers) diamonds += each.shown.curPrize;
    things += isBidders;
  }
  if (bidder.isPlayer() && things >= PLAYERS_SELL_A_DAY) return {RESULT_AUCTION_NO_MORE, PLAYERS_SELL_A_DAY};
  // The bid may also raise what another player pays who leads on.
  const bool isTooMuch = next.leader.isPlayer() && diamonds + next.shown.curPrize > PLAYERS_PAY_A_DAY;
  return isTooMuch ? Refusal{RESULT_AUCTION_SELLER_PAID, PLAYERS_PAY_A_DAY} : Refusal{};
}

// Nobody may have been there when it ended.
void noteSale(Realm& realm, const Auction& sold) {
  if (!sold.seller.isPlayer() || !sold.leader.isPlayer()) return;
  const int64_t day = dayAt(sold.shown.endTime);
  hadOn(realm, day, sold.seller).diamonds += sold.shown.curPrize;
  ++hadOn(realm, day, sold.leader).things;
}

}  // namespace realm
