#pragma once

#include "game/logic/chat/ChatLinks.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/kit/RecordList.h"
#include "rules/ItemConfig.h"

// How the cells slide in.
struct Entrance {
  int everyMs = 100, slideMs = 100;
  bool oneByOne = false;  // from the last cell of each line to its first; else line by line
};

// What a page of the show-item picker lists, and how. A thing stands there as the link that a line would show it by.
struct SelectPageKind {
  std::string name;
  Rect place, scroll;  // the list in it
  ListShape shape;
  Entrance entrance;
  ElemTable cell;
  Rect touched;  // the part of a cell that picks its thing
  void (*fill)(ElemList& elems, const ChatLink& thing);
  std::vector<ChatLink> (*gather)(int type);
  bool followsItems = true;
  float (*length)(int things) = nullptr;  // that the list has at least
  GuiEvent picks = CLICK;
};
SelectPageKind petFrame();
SelectPageKind itemEquipFrame();
SelectPageKind itemYingHunFrame();
SelectPageKind itemMaterialFrame();
SelectPageKind itemDaoJuFrame();
SelectPageKind itemSuCaiFrame();

// One kind of what the player owns, to pick one of.
class ItemSelectPage : public BaseCtrlWnd {
 public:
  ItemSelectPage(Control& frame, SelectPageKind kind, Handler<const ChatLink&> picked);
  void onsetzhuangbeitype(int type);  // of the equipment

 protected:
  void onLoad() override;
  void onHide() override { reveal_.stop(); }
  void refresh() override;

 private:
  int turnOf(int number) const;  // when that cell comes
  int inView() const;            // how many cells the page shows before it is scrolled
  void hideComing();
  void revealNext();
  SelectPageKind kind_;
  Handler<const ChatLink&> picked_;
  RecordList<ChatLink> things_;
  int type_ = ITEM_TYPE_WEAPON, turn_ = 0;
  TimerOwner reveal_;
};
