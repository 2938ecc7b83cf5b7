#pragma once

#include "game/logic/deal/TradeSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"

// A row of the trade market: the item with its name, its price and how much there is of it, and a button. 600 x 115.
ElemTable marketRow(const char* button, const char* buttonKey);
void showItem(const ElemList& row, const Item& item);
void showPrice(const ElemList& row, const char* titleKey, int currency, int64_t amount);

// How fine an item is among those of its kind: what their table tells them apart by, or else its quality.
inline int finenessOf(const Item& item) { return item.ref->subtype ? item.ref->subtype : item.quality(); }

inline constexpr Size MARKET_PAGE{625, 625};

struct MarketGood {
  Ref<Item> item;  // one of the hero's, or a preview
  TradeRow row;
};

// A page of the trade market: its goods of one kind. It asks for their list at every show, and when it opens it is
// empty until that comes.
class MarketPage : public BaseCtrlWnd {
 public:
  const DealGoods kind;
  void forget() override;

 protected:
  MarketPage(Control& frame, DealGoods kind, Rect place);
  void build(const char* button, ElemTable row);                                  // which of the row's controls deals
  virtual std::vector<MarketGood> gather(const std::vector<TradeRow>& rows) = 0;  // in the order shown
  virtual void fillRow(ElemList& elems, const MarketGood& good) = 0;
  virtual void touch(const MarketGood& good) = 0;
  // Whether the whole row is as good as its button. Where it is not, a second tap on a dialog that has just gone does
  // nothing.
  virtual bool takesRows() const { return kind == DEAL_COLOURS; }
  void askServer() override;
  virtual void showLimits() { goods.refresh(); }  // what is left of the day's numbers
  void onHide() override { goods.rows().stop(); }
  void refresh() override;
  Item* preview(int entry);  // it lasts until the next list; nothing for an unknown item

  RecordList<MarketGood> goods;

 private:
  std::vector<Own<Item>> previews_;
};
