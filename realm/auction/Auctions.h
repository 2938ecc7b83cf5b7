#pragma once

#include <map>

#include "game/net/Auction.h"
#include "realm/Realm.h"
#include "rules/Auction.h"

namespace realm {

// Who sells or bids: a player, or a resident.
struct Trader {
  int64_t id = 0;       // 0: nobody
  std::string account;  // empty for a resident
  std::string name;
  FIELDS(id, account, name)

  bool isPlayer() const { return !account.empty(); }
};

struct Auction {
  AuctionRecord shown;  // what everybody may know
  Trader seller, leader;
  int32_t percent = 0;  // of the price that the house keeps
  int32_t held = 0;     // what the leader has paid in
  bool raises = false;  // the house bids for the leader up to that
  FIELDS(shown, seller, leader, percent, held, raises)
};

// The auction house, which all players share. What is put up and what is bid lies here, and leaves by mail.
struct AuctionHouse {
  static constexpr auto NAME = "auctions";
  struct Balance {
    int32_t entry = 0;
    int64_t count = 0;
    FIELDS(entry, count)
  };
  std::vector<Auction> auctions;
  int64_t lastId = 0;
  int64_t moves = 0, nextMove = 0;  // of the residents: how many there were, and when the next one is due
  std::vector<Balance> others;      // what each resident has gained from the players, the house's share with it
  FIELDS(auctions, lastId, moves, nextMove, others)

  void book(int entry, int64_t gained);
  void list(const Trader& seller, int entry, int price, const AuctionTime& time, int64_t now);
};

AuctionHouse& auctionHouse(Realm& realm);  // as it was when somebody looked last: letOthersTrade, endAuctions
const std::map<int, AuctionHouseItemConfig>& auctionItems();
// How an auction stands after a bid: the highest offer leads.
Auction afterBid(Auction auction, const Trader& bidder, int offer, bool raises, int64_t now);
// The last leader gets his diamonds back. False when the house bids as much for the leader; then nothing is to be paid.
bool bid(Realm& realm, Auction& auction, const Trader& bidder, int offer, bool raises, int64_t now);
int offerOf(const Auction& auction, int steps);  // never above the price that buys the item at once
void endAuctions(Realm& realm, int64_t now);     // those that are over
void sendAuctions(Realm& realm);                 // to all players

}  // namespace realm
