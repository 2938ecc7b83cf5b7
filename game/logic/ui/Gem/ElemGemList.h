#pragma once

#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

// A list of the hero's element stones, one element at a time.
class ElemGemList : public SlideWnd {
 protected:
  void closeWnd() override { slideBack(); }
  void build(const char* title, ElemTable special);  // what its rows have besides the stone
  void forget() override;
  void refresh() override;
  virtual std::vector<ElemGem> listed(int type) const { return ElemGemSystem::getInstance().ofElement(type); }
  virtual void fillSpecial(ElemList& row, const ElemGem& stone) = 0;
  virtual void onShowType(const GuiArgs& args);  // also of the one in view

  RecordList<ElemGem> list;
  int num = Earth;  // the element in view

 private:
  void fillRow(ElemList& row, const ElemGem& stone);
};
