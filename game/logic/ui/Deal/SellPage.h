#pragma once

#include <set>

#include "game/logic/ui/Deal/MarketPage.h"

// What the market takes of the hero's items of one kind, and what it would take if he had any. Items are sold one stack
// at a time, or many at once after a choice among them. Gear has an EquipSellWnd.
class SellPage : public MarketPage {
 public:
  SellPage(Control& frame, DealGoods kind, Rect place) : MarketPage(frame, kind, place) {}
  void setHeight(float height);
  bool isBare() const;      // the hero has nothing that the market would ever take
  void askFor(int64_t id);  // how many of that item, as soon as the list is there
  void forget() override;

  // --- many at once
  struct Lot {
    int64_t id;
    int count;    // as many as the market takes, which may be none
    Price worth;  // of them all
  };
  using Which = std::function<bool(const Item&)>;
  void setBatch(bool on);  // from none chosen
  bool isBatch() const { return batch_; }
  void choose(const Which& wanted);        // these and no others
  void chooseAll();                        // all that he has, or none, when all are chosen
  bool hasChosen() const;                  // something that the market takes
  bool isChosen(const Which& ones) const;  // there are such, and all of them are chosen
  std::vector<Lot> chosen() const;
  const std::set<int64_t>& needed() const { return needed_; }  // some pet would be better with these
  Handler<> onChoice;                                          // it may have changed, or what there is to choose from
  Handler<> onTick;                                            // the player has chosen a thing by hand, or no longer

 protected:
  virtual void addTo(ElemTable&) {}  // what else a row tells
  virtual std::vector<Item*> owned() const;
  virtual std::set<int64_t> neededPieces() const { return {}; }
  void fillRow(ElemList& elems, const MarketGood& good) override;

 private:
  void onLoad() override;
  void onHide() override;
  void refresh() override;
  std::vector<MarketGood> gather(const std::vector<TradeRow>& rows) override;
  void touch(const MarketGood& good) override;
  const char* whyNot(const MarketGood& good) const;  // nothing while the market takes it
  bool takesRows() const override { return kind == DEAL_GOODS || kind == DEAL_COLOURS; }
  void showLimits() override {
    if (isRationed()) changed();
  }
  void tick(const MarketGood& good);
  void sell(const MarketGood& good);
  bool isRationed() const { return kind == DEAL_MATERIAL || kind == DEAL_SOULS; }  // the market takes so many a day
  bool mayChoose(const MarketGood& good) const;
  void changed();
  void lengthen();
  std::set<int64_t> chosen_, needed_;
  bool batch_ = false;
  int64_t wanted_ = 0;
};
