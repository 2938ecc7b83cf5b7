#pragma once

// The auction house, where players sell to each other for diamonds. Numbers 11201 to 11299.

#include <vector>

#include "launch/framework/net/NetMessage.h"

EMPTY_MESSAGE(C2G_AUCTION_ITEM_LIST, 11201);

struct C2G_AUCTION_ITEM_PRIZE {
  int64_t itemUid = 0;      // the auction
  int32_t isAutoPrize = 0;  // 1: the house bids as little as it must, up to this bid
  int32_t addPrize = 1;     // steps above the price
  int32_t curPrize = 0;     // the price that the player saw
  FIELDS(itemUid, isAutoPrize, addPrize, curPrize)
};
REGISTER_MESSAGE(C2G_AUCTION_ITEM_PRIZE, 11202, ORDER);

struct C2G_AUCTION_ON_SHELF {
  int64_t itemUid = 0;  // of the bag; one piece of it is sold
  int32_t basePrize = 0;
  int32_t sellTime = 0;  // one of AUCTION_TIMES, in hours
  FIELDS(itemUid, basePrize, sellTime)
};
REGISTER_MESSAGE(C2G_AUCTION_ON_SHELF, 11203, ORDER);

EMPTY_MESSAGE(C2G_AUCTION_QUERY_MY_BUY_LIST, 11204);
EMPTY_MESSAGE(C2G_AUCTION_RECORD_LIST, 11205);
EMPTY_MESSAGE(C2G_AUCTION_ADD_PRIZE_RECORD, 11206);

struct AuctionRecord {
  int64_t uId = 0;
  int32_t entryId = 0;
  std::string owner;
  int32_t basePrize = 0, curPrize = 0;
  int64_t curPlyaer = 0;  // who leads; 0: nobody has bid yet
  int64_t endTime = 0;
  FIELDS(uId, entryId, owner, basePrize, curPrize, curPlyaer, endTime)
};
struct G2C_AUCTION_ITEM_LIST {
  std::vector<AuctionRecord> items;
  FIELDS(items)
};
REGISTER_MESSAGE(G2C_AUCTION_ITEM_LIST, 11251);

// An auction in which the hero leads.
struct MyBidRecord {
  int32_t entryId = 0, basePrize = 0, myCurPrize = 0;
  int32_t myMaxPrize = 0, isAutoAdd = 0;  // how far the house may raise the bid, and whether it does
  int64_t endTime = 0;
  FIELDS(entryId, basePrize, myCurPrize, myMaxPrize, isAutoAdd, endTime)
};
struct G2C_AUCTION_QUERY_MY_BUY_LIST {
  std::vector<MyBidRecord> bids;
  FIELDS(bids)
};
REGISTER_MESSAGE(G2C_AUCTION_QUERY_MY_BUY_LIST, 11252);

// A sale of the hero's, or somebody's bid against him or for what he sells. The newest come first.
struct AuctionNote {
  int32_t entryId = 0;
  int64_t buyTime = 0;
  std::string buyPlayerName;
  int32_t buyPrize = 0;
  FIELDS(entryId, buyTime, buyPlayerName, buyPrize)
};
struct G2C_AUCTION_RECORD_LIST {
  std::vector<AuctionNote> notes;
  FIELDS(notes)
};
REGISTER_MESSAGE(G2C_AUCTION_RECORD_LIST, 11253);
struct G2C_AUCTION_ADD_PRIZE_RECORD {
  std::vector<AuctionNote> notes;
  FIELDS(notes)
};
REGISTER_MESSAGE(G2C_AUCTION_ADD_PRIZE_RECORD, 11254);
