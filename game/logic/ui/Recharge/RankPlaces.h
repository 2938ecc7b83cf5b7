#pragma once

#include "game/logic/ui/kit/RecordList.h"
#include "game/net/Recharge.h"

// The headings of the columns below. `at` is their upper left corner; they are 24 high.
ElemTable rankHeads(Point at, const char* amountKey);

// The places of a contest between servers: who holds each, and what it brings. A list 600 wide.
class RankPlaces {
 public:
  void create(Scroll& scroll, const char* nobodyKey);  // a text for places that nobody holds yet
  void show(const RechargeOffer& contest) { places_.show(contest.places); }
  // A window of its own has room for three larger prizes, which say "x1", too, for a grey head at a free place, and for
  // a scroll bar.
  bool hasWindow = false;

 private:
  RecordList<RechargeOffer::Place> places_;
};

int ownRank(const RechargeOffer& contest);  // the hero's place; 0: none
