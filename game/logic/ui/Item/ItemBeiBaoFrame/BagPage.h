#pragma once

#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"

// An item of the bag: its tip offers what can be done with it.
class BagIcon : public ItemIcon {
 public:
  using ItemIcon::ItemIcon;

 protected:
  void tapped(Point at) override;
};

// One page of the bag: a list of items with a count below it.
class BagPage : public BaseCtrlWnd {
 public:
  bool isEmpty() const { return items.records().empty(); }
  Handler<> onChange;  // the list has been made anew

 protected:
  BagPage(Control& frame, const std::string& name, float top);
  void build(Size row, ElemTable table);

  virtual std::vector<Item*> gather() const = 0;  // in the order shown
  virtual void fillRow(ElemList& elems, const Item& item) = 0;
  virtual size_t counted() const { return items.records().size(); }
  virtual bool revealsAlways() const { return false; }  // not only when the page is opened
  void onShow() override { opened = true; }
  void onHide() override { items.rows().stop(); }
  void refresh() override;
  void hintOnTouch(const std::string& control);

  RecordList<Ref<Item>> items;

 private:
  bool opened = false;
};

Own<BagPage> makeEquipPage(Control& frame, int slot);  // slot: 1 to 9
Own<BagPage> makeGoodsPage(Control& frame);
Own<BagPage> makePlainPage(Control& frame, itemRefStore store);  // souls, materials, treasures
