#pragma once

#include "game/logic/activity/PuzzlePalace.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/RecordList.h"

// The players on the hero's floor, in a list that slides in from the right.
class PalaceNeighbours : public BaseCtrlWnd {
 public:
  using BaseCtrlWnd::BaseCtrlWnd;

 protected:
  void onLoad() override;
  void onUnLoad() override;
  void onShow() override;
  void onHide() override;

 private:
  bool fill();  // false, and the player is told, when nobody is there
  void fillRow(ElemList& elems, const MapPerson& person);
  void onButton();
  void onRefresh();
  void onPerson(const MapPerson& person);
  void onTouch(const Point& at);
  void slideOut();
  void hidePanel();

  RecordList<MapPerson> players_;
  Own<MoveAction> in_, out_;
};
