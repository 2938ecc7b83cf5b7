#pragma once

#include <map>

#include "game/logic/activity/ExcitePrizes.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

// The prizes for something reached once: the hero's own, which he claims here, and those for the first of the server.
class FirstPrizesWnd : public SlideWnd {
 protected:
  struct Page {
    const char *tabKey, *exciteType;
    std::vector<FirstPrize> (*rows)();
    const char* farKey = "CHENG_HAO_WEI_DACHENG";  // on the grey button of what is not reached yet
  };
  enum class Claimed { Told, Stamped };  // how a row shows that its prize has been claimed
  // The second key names what a row is for, by its goal.
  FirstPrizesWnd(const char* titleKey, const char* rowKey, Page own, Page server, Claimed claimed = Claimed::Told)
      : titleKey_(titleKey), rowKey_(rowKey), pages_{own, server}, isStamped_(claimed == Claimed::Stamped) {}
  void onLoad() override;
  void onShow() override;
  void forget() override {
    if (!keepsTab) page_ = 0;
    seen_ = {};
    for (float& each : offset_) each = 0;
  }
  int page_ = 0;          // 1: the server's
  bool keepsTab = false;  // opens at the one at which it was left
  void askServer() override;
  void refresh() override;

 private:
  void onTab(const GuiArgs& args);
  void onRecvExciteData(const G2C_EXCITE_DATA& answer);
  void setSelected(int page);
  Control& tab(int page) const;
  void fillPrize(ElemList& row, const FirstPrize& prize);
  void showPrizes(ElemList& row, std::vector<Prize> prizes) const;
  const char *titleKey_, *rowKey_;
  const Page pages_[2];
  const bool isStamped_;
  float offset_[2] = {};  // at which each list was left
  bool asked_[2] = {}, told_[2] = {};
  // By page and index: an answer may name only those that have changed.
  std::map<std::pair<int, int>, ExciteState> seen_;
  RecordList<FirstPrize> prizes_;
};
