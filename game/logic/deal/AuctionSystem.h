#pragma once

#include "game/logic/role/Account.h"
#include "game/net/Auction.h"
#include "launch/framework/EventManager.h"
#include "rules/Auction.h"

inline constexpr Event<NoArgs> AH_ITEM_UPDATE{"AH_ITEM_UPDATE"}, AH_MY_BUY_LIST_UPDATE{"AH_MY_BUY_LIST_UPDATE"},
    AH_MY_RECORD_UPDATE{"AH_MY_RECORD_UPDATE"};

// The auction house as the server told of it last.
class AuctionSystem : public OfAccount<AuctionSystem> {
 public:
  const std::vector<AuctionRecord>& getAHItemList() const { return items_; }
  const std::vector<MyBidRecord>& getAHMyBuyList() const { return bids_; }
  const std::vector<AuctionNote>& getAHMyRecordList() const { return sales_; }         // of the hero's sales
  const std::vector<AuctionNote>& getAHPrizeRecordList() const { return otherBids_; }  // of bids that concern him

  // What may be auctioned; nothing for other items.
  static const std::vector<AuctionHouseItemConfig>& goods();
  static AuctionHouseItemConfig good(int entry);
  static int getAHItemBasePrize(int entry) { return good(entry).minPrize; }
  static int getAHItemMaxPrize(int entry) { return good(entry).maxPrize; }

  void receive(const G2C_AUCTION_ITEM_LIST& message);
  void receive(const G2C_AUCTION_QUERY_MY_BUY_LIST& message);
  void receive(const G2C_AUCTION_RECORD_LIST& message);
  void receive(const G2C_AUCTION_ADD_PRIZE_RECORD& message);

 private:
  std::vector<AuctionRecord> items_;
  std::vector<MyBidRecord> bids_;
  std::vector<AuctionNote> sales_, otherBids_;
};
