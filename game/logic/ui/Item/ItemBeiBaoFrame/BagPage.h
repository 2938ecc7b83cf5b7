#pragma once

#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/UIScrollList.h"

// One page of the bag: a list of items with a count below it. It lives in the bag's frame.
class BagPage : public Object {
 public:
  BagPage(Control& frame, const std::string& name, float top, Size row, float pitch);
  void onShow();
  void onHide();
  bool isEmpty() const { return list.empty(); }
  Handler<> onChange;  // the list has been made anew

 protected:
  virtual std::vector<Item*> gather() const = 0;  // in the order shown
  virtual void buildRow(Control& row, ElemList& elems, int i) = 0;
  virtual void fillRow(ElemList& elems, const Item& item) = 0;
  virtual size_t counted() const { return list.size(); }
  virtual bool revealsAlways() const { return false; }  // not only when the page is opened
  void refresh();
  void create();  // by the page itself, once it is complete
  Item* itemOf(int row) const { return size_t(row) < list.size() ? list[size_t(row)].get() : nullptr; }
  void showHintOnTouch(Control& control, int row);

  Control& wnd_;
  ElemList mElemList;

 private:
  std::vector<Ref<Item>> list;
  UIScrollList rows_;
  Size row_;
  float pitch_;
  bool firstOpen = true;
};

Own<BagPage> makeEquipPage(Control& frame, int slot);  // slot: 1 to 9
Own<BagPage> makeGoodsPage(Control& frame);
Own<BagPage> makePlainPage(Control& frame, itemRefStore store);  // souls, materials, treasures
