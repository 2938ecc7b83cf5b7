/*
 * Mirrors the auction house: four server messages each replace one list and fire an event for the
 * windows. What may be auctioned, and within which prices, comes from a table instead and can be
 * asked before the server has sent anything.
 */
#include "game/logic/deal/AuctionSystem.h"

#include <algorithm>

#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

// Leaves more than a billion of room below the largest 32-bit int.
constexpr int MOST = 1'000'000'000;  // a server may say any price, and bids rise above it

ON_SERVER_MESSAGE(G2C_AUCTION_ITEM_LIST, passTo<AuctionSystem>);
ON_SERVER_MESSAGE(G2C_AUCTION_QUERY_MY_BUY_LIST, passTo<AuctionSystem>);
ON_SERVER_MESSAGE(G2C_AUCTION_RECORD_LIST, passTo<AuctionSystem>);
ON_SERVER_MESSAGE(G2C_AUCTION_ADD_PRIZE_RECORD, passTo<AuctionSystem>);

}  // namespace

const std::vector<AuctionHouseItemConfig>& AuctionSystem::goods() {
  return tableRows<AuctionHouseItemConfig>("Deal/AuctionHouseItemConfig.csv");
}

AuctionHouseItemConfig AuctionSystem::good(int entry) {
  const auto* row = findBy(goods(), &AuctionHouseItemConfig::entryId, entry);
  // An unknown item gets a row with only its entry set, so the price getters need no check for
  // null.
  return row ? *row : AuctionHouseItemConfig{.entryId = entry};
}

void AuctionSystem::receive(const G2C_AUCTION_ITEM_LIST& message) {
  items_ = message.items;
  // Bounded before the event, so listeners see only prices from 0 to MOST.
  for (AuctionRecord& auction : items_) auction.curPrize = std::clamp(auction.curPrize, 0, MOST);
  FireEvent(AH_ITEM_UPDATE);
}
void AuctionSystem::receive(const G2C_AUCTION_QUERY_MY_BUY_LIST& message) {
  bids_ = message.bids;
  FireEvent(AH_MY_BUY_LIST_UPDATE);
}
void AuctionSystem::receive(const G2C_AUCTION_RECORD_LIST& message) {
  sales_ = message.notes;
  FireEvent(AH_MY_RECORD_UPDATE);
}
void AuctionSystem::receive(const G2C_AUCTION_ADD_PRIZE_RECORD& message) {
  otherBids_ = message.notes;
  // The same event as for sales, so a listener cannot tell which of the two lists changed.
  FireEvent(AH_MY_RECORD_UPDATE);
}
