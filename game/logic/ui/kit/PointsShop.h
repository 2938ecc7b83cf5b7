#pragma once

#include <functional>
#include <optional>

#include "game/logic/deal/NpcShop.h"
#include "game/logic/ui/kit/RecordList.h"

// What is sold for points of some kind, a row for each good with its price. At least 572 wide; it asks the server for
// the goods whenever its window shows it anew, and tells what was bought as soon as it has come.
class PointsShop : public Scroll {
 public:
  struct Rules {
    int sellId = 0;
    const char* pointIcon = "";
    std::function<int()> points;  // that the hero has
    bool asksHowMany = true;      // else, in the arena alone, a touch buys one
    bool isAskedFor = false;      // whoever opens its window has asked the server for the goods
    bool dearestFirst = false;    // else the cheapest
    size_t most = SIZE_MAX;       // goods, of which the first come
    bool plainFrames = false;     // for all but gear
    bool namesBelow = false;      // those of materials below their icon, else on it
    const char *poorKey = "JIFENBUZU", *boughtKey = "CHAMPION_BUY_ITEM_TIPS";
    std::string (*leftText)(const std::string& count) = nullptr;  // in place of the usual words
    bool brief = false;      // rows with fewer words, and without the score of gear
    bool asksAgain = false;  // for the points, after a purchase
    std::function<void()> askForPoints;
  };
  explicit PointsShop(std::string name) : Scroll(std::move(name)) {}
  void create(Rules rules);
  void open();                                 // shows the goods anew
  void refresh();                              // the points have changed
  void forgetPurchase() { buyInfo_.reset(); }  // its item may come without a word

 private:
  struct Good {
    Ref<Item> item;
    SellItemConfig row;
  };
  void askForGoods();
  void onNewHour();
  void showGoods();
  void refreshGoods();
  void onItemSellListEvent(const G2C_ITEM_SELL_LIST& list);
  void onItemGainEvent(const ItemGain& gain);
  void tellBought();
  void onResult(const struct NetResult& result);
  void fillRow(ElemList& elems, const Good& good);
  void fillName(ElemList& elems, const Item& item) const;
  void fillTips(ElemList& elems, const Item& item) const;
  void fillPrice(ElemList& elems, const SellItemConfig& row);
  void buy(const Good& good);
  void buyOne(const SellItemConfig& row, int64_t id);

  Rules rules_;
  RecordList<Good> goods_;
  bool isTold_ = false;                    // what is for sale
  std::optional<SellItemConfig> buyInfo_;  // what is on its way
  // Where a touch buys one:
  int pointsBefore_ = 0;
  bool itemCame_ = false;
};
