#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/logic/activity/RechargeOffers.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/Recharge/RechargeMissionFrame.h"

// A page of the offers around diamonds: when it ends, what it is about, and a list. 640 x 644.
class AllActivityBaseWnd : public BaseCtrlWnd {
 public:
  AllActivityBaseWnd(Control& frame, const std::string& key, Rect place) : BaseCtrlWnd(frame, key, place), key_(key) {}
  virtual RechargeMissions getShowMissonList() const { return {}; }
  virtual std::string GetShowStr() const { return {}; }  // for the line below the page, with mark-up

 protected:
  static constexpr float HEADER = 156, WIDTH = 620;
  const RechargeOffer& offer() const;  // an empty one while it is off
  void buildHeader();                  // "tips", "tips_time", "tips_statue" and "info"; and "scroll" below them
  void showEnd(bool withClock = false);
  void tell(const std::string& text);  // what the offer is about

 private:
  std::string key_;
};

// A page registers itself by the key of its offer:
//   const AllActivityPage PACKS("mallGift", {"hdxt_bt11", true, &AllActivityPage::make<MallGiftWindow>});
struct AllActivityPage {
  struct Entry {
    const char* imageName = "";
    bool showRechargeBtn = false;
    Own<AllActivityBaseWnd> (*make)(Control& frame, const std::string& key, Rect place) = nullptr;
  };
  AllActivityPage(const std::string& key, Entry entry) { all()[key] = entry; }

  template <class Page>
  static Own<AllActivityBaseWnd> make(Control& frame, const std::string& key, Rect place) {
    return engine::make<Page>(frame, key, place);
  }
  static std::map<std::string, Entry>& all();
};
