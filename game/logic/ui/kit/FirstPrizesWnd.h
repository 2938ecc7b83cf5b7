#pragma once

#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

// The prizes for something reached once: the hero's own, which he claims here, and those for the first of the server.
class FirstPrizesWnd : public SlideWnd {
 protected:
  struct Page {
    const char *tabKey, *exciteType;
    std::vector<FirstPrize> (*rows)();
  };
  // The second key names what a row is for, by its goal.
  FirstPrizesWnd(const char* titleKey, const char* rowKey, Page own, Page server)
      : titleKey_(titleKey), rowKey_(rowKey), pages_{own, server} {}
  void onLoad() override;
  void onShow() override;
  void askServer() override;
  void refresh() override { prizes_.refresh(); }

 private:
  void onTab(const GuiArgs& args);
  void open(int page);
  void fillPrize(ElemList& row, const FirstPrize& prize);
  const char *titleKey_, *rowKey_;
  const Page pages_[2];
  int page_ = 0;  // 1: the server's
  RecordList<FirstPrize> prizes_;
};
