// Those who live here sell and bid in the auction house by themselves.

#include "realm/auction/AuctionOthers.h"

#include <algorithm>

#include "realm/Corrected.h"
#include "realm/Days.h"
#include "realm/auction/AmongPlayers.h"
#include "realm/people/People.h"
#include "rules/SpecialItems.h"

namespace realm {
namespace {

constexpr int64_t PAUSE = 60, BEFORE_THE_FIRST_PLAYER = 6 * 3600, LONGEST_ABSENCE = 2 * DAY;
constexpr int OFFERED = 12;

// What an item is worth to somebody, in percent of its lowest price.
int worth(const Trader& bidder, const Auction& auction) {
  // Only the two ids go in, neither the price nor the time, so rising bids do not change what the
  // item is worth to him.
  return 100 + int(luckOf(uint32_t(bidder.id * 31 + auction.shown.uId * 17)) % 300);
}

void sell(AuctionHouse& house, const Trader& seller, std::mt19937& random, int64_t now) {
  const auto& [entry, item] = *std::next(auctionItems().begin(), random() % auctionItems().size());
  house.book(entry, -1);
  const AuctionTime& time = AUCTION_TIMES[random() % std::size(AUCTION_TIMES)];
  // An item with a lowest price of 200 starts at 200 to 298.
  house.list(seller, entry, item.minPrize * (100 + int(random() % 50)) / 100, time, now);
}

bool isLedByOthers(const Auction& auction) { return auction.leader.id && !auction.leader.isPlayer(); }

void offer(Realm& realm, Auction& auction, const Trader& bidder, std::mt19937& random, int64_t now) {
  const auto* item = valueAt(auctionItems(), auction.shown.entryId);
  if (!item || auction.seller.id == bidder.id || auction.leader.id == bidder.id) return;
  const int amount = offerOf(auction, 1 + int(random() % 3));
  // With a lowest price of 200 and a worth of 150 percent he goes up to 300, if othersPay allows
  // it.
  if (amount > item->othersPay || amount * 100 > item->minPrize * worth(bidder, auction)) return;
  // othersStillPay has already taken off what a resident leader holds. If 100 is left and he holds
  // 80, an offer of 180 fits, since the 80 come free.
  const int back = isLedByOthers(auction) ? auction.held : 0;  // to whom he outbids
  if (auction.seller.isPlayer() && amount > othersStillPay(realm, auction.seller, now) + back) return;
  const bool raises = random() % 4 == 0;
  if (refusalOf(realm, afterBid(auction, bidder, amount, raises, now), bidder).result) return;
  if (bid(realm, auction, bidder, amount, raises, now)) auctionHouse(realm).book(DIAMONDS, -amount);
}

void trade(Realm& realm, int64_t now) {
  AuctionHouse& house = auctionHouse(realm);
  std::mt19937 random{newLuck(uint32_t(++house.moves))};
  const Person& person = anyResident(realm, random());
  const Trader trader{person.roleId, "", person.roleName};
  const auto offered = std::ranges::count_if(house.auctions, [](const Auction& a) { return !a.seller.isPlayer(); });
  // This also keeps the house from being empty, which the remainder in the next line needs.
  if (offered < OFFERED) sell(house, trader, random, now);
  offer(realm, house.auctions[random() % house.auctions.size()], trader, random, now);
}

bool concernsPlayers(const Auction& auction) { return auction.seller.isPlayer() || auction.leader.isPlayer(); }

// The last entry of AUCTION_TIMES has to be the longest, for it bounds how far ahead an auction
// may end.
const Corrected HELD(+[](AuctionHouse& house, int64_t now) {
  noLater(house.nextMove, now + PAUSE);
  for (Auction& auction : house.auctions)
    noLater(auction.shown.endTime, now + std::rbegin(AUCTION_TIMES)->hours * 3600);
});

struct PaidByOthers {
  static constexpr auto NAME = "paidByOthers";
  int64_t day = 0;
  int32_t diamonds = 0;
  FIELDS(day, diamonds)
};

}  // namespace

int32_t& paidByOthers(Realm& realm, const Trader& seller, int64_t now) {
  PaidByOthers& paid = realm.account(seller.account).part<PaidByOthers>();
  // The sum starts anew with the day of now, so whoever adds to it through the reference passes
  // the time of the payment.
  if (hasBegun(paid.day, dayAt(now))) paid.diamonds = 0;
  return paid.diamonds;
}

int othersStillPay(Realm& realm, const Trader& seller, int64_t now) {
  int left = OTHERS_PAY_A_DAY - paidByOthers(realm, seller, now);
  // Open bids count with all that is held, not with the price so far, so the limit still holds if
  // each of them rises to its top.
  for (const Auction& auction : auctionHouse(realm).auctions)
    if (auction.seller.id == seller.id && isLedByOthers(auction)) left -= auction.held;
  return left;
}

void letOthersTrade(Realm& realm) {
  AuctionHouse& house = auctionHouse(realm);
  const int64_t now = realm.now();
  // Before the first move, six hours are played through at once, a minute apart, so about 360
  // moves fill the house.
  if (!house.moves) house.nextMove = now - BEFORE_THE_FIRST_PLAYER;
  if (house.nextMove > now) return;
  for (; house.nextMove <= now; house.nextMove += PAUSE) {
    // After a long absence only what players have begun, and the last days, are made up for.
    if (std::ranges::none_of(house.auctions, &concernsPlayers))
      house.nextMove = std::max(house.nextMove, now - LONGEST_ABSENCE);
    // Auctions end by the time of this move, not by now, and before trade draws one, so no
    // resident bids on what was over by then.
    endAuctions(realm, house.nextMove);
    trade(realm, house.nextMove);
  }
  sendAuctions(realm);
}

}  // namespace realm
