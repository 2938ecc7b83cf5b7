#pragma once

#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/kit/RecordList.h"

// What the keys of the goods' red dots begin with: new ones have come, or some of them wait to be opened.
inline constexpr auto GOODS_TIPS = "beibao_dj";

// One page of the bag: a list of items with a count below it.
class BagPage : public BaseCtrlWnd {
 public:
  bool isEmpty() const { return items.records().empty(); }
  Handler<> onChange;          // the list has been made anew
  void turnTo(int itemEntry);  // what it is about; nothing happens when it is not there
  void forget() override { firstOpen = true; }

 protected:
  struct Places {
    Size list;
    Point count;
    Size row;
  };
  BagPage(Control& frame, const std::string& name, Point at);
  void build(const Places& places, ElemTable row);

  virtual std::vector<Item*> gather() const = 0;  // in the order shown
  virtual void fillRow(ElemList& elems, const Item& item) = 0;
  virtual size_t counted() const { return items.records().size(); }
  void onHide() override { items.rows().stop(); }
  void refresh() override;
  void hintOnTouch(const std::string& control);
  static void describe(ElemList& elems, const std::string& text);  // in letters that fit into its "tips"

  RecordList<Ref<Item>> items;
  bool firstOpen = true;  // the next refresh brings the rows in from the top
};

class EquipPage : public BagPage {
 public:
  using BagPage::BagPage;
  virtual void onsetzhuangbeitype(int slot) = 0;  // lists what is worn there: 1 to 9
};

Own<EquipPage> makeEquipPage(Control& frame);
Own<BagPage> makeGoodsPage(Control& frame);
Own<BagPage> makePlainPage(Control& frame, itemRefStore store);  // souls, materials, treasures
