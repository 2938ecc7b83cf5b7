#pragma once

#include "game/logic/ui/Deal/MarketPage.h"

// What the market sells of one kind.
class BuyPage final : public MarketPage {
 public:
  BuyPage(Control& frame, DealGoods kind, Rect place) : MarketPage(frame, kind, place) {}
  void showQuality(int wanted);  // nothing else; 0: all
  void seek(int itemEntry);      // its list goes there as soon as it is known

 private:
  void onLoad() override { build("item_buy", marketRow("item_buy", "BUY")); }
  void refresh() override;
  std::vector<MarketGood> gather(const std::vector<TradeRow>& rows) override;
  void fillRow(ElemList& elems, const MarketGood& good) override;
  void touch(const MarketGood& good) override;
  const char* whyNot(const MarketGood& good) const;  // nothing while he may buy it
  int quality_ = 0, sought_ = 0;
};

void askHowManyToBuy(const TradeRow& row);  // and buys them
