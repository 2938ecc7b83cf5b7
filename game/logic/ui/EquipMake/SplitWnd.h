#pragma once

#include <set>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/Prize.h"

// Where the player ticks the gear that he takes apart.
class SplitListWnd : public SlideWnd {
 protected:
  virtual std::vector<Item*> listed() const = 0;
  virtual void confirm(std::vector<int64_t> pieces) = 0;  // asks before they go
  // The list reaches from `top` down to the way back. `none` is said where nothing can be ticked.
  void buildList(const std::string& note, const char* noteFont, const char* noteColour, float top, const char* none);
  void onShow() override;
  void onHide() override;
  void chooseAnew();  // nothing is ticked any more
  void refresh() override;
  virtual void fillRow(ElemList& elems, const Item& piece);

 private:
  void onTick(const Item& piece);
  void onSplit();
  void onSplitAll();
  void refuseNone();

  std::vector<int64_t> sendlist;  // the ticked pieces, as they were ticked
  std::set<int64_t> kept;         // of those in the list
  RecordList<Ref<Item>> pieces;
};

// What comes back of them, and the last question.
class SplitConfirmWnd : public BaseWnd {
 public:
  void setSendList(std::vector<int64_t> ids);

 protected:
  bool hasSubject() const override { return !sendList.empty(); }
  void onLoad() override;
  void refresh() override;

 private:
  void onSplit();
  void send();
  int price() const;

  std::vector<int64_t> sendList;
  RecordList<Prize> refund;
};
