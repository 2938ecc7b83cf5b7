#pragma once

#include <string>

#include "game/logic/activity/RechargeOffers.h"
#include "game/logic/ui/Recharge/RechargeMissionFrame.h"
#include "game/logic/ui/kit/Pages.h"

// A page of the offers around diamonds: when it ends, what it is about, and a list. It registers itself by the key of
// its offer. 640 x 644.
class AllActivityBaseWnd : public PageOf<AllActivityBaseWnd> {
 public:
  AllActivityBaseWnd(Control& frame, const std::string& key, Rect place, BaseWnd& window)
      : PageOf(frame, PageEntry<AllActivityBaseWnd>::find(key)->panel, place, window), key_(key) {}
  virtual bool isOver() const;                       // its prizes can still be taken for a day
  virtual bool leadsToShop() const { return true; }  // whoever buys diamonds gets on with it
  virtual RechargeMissions getShowMissonList() const { return {}; }
  virtual std::string GetShowStr() const { return {}; }  // for the line below the page, with mark-up

 protected:
  static constexpr float HEADER = 190, WIDTH = 620;
  virtual std::string record() const { return key_; }  // the name of its data
  const RechargeOffer& offer() const;                  // an empty one while it is off
  bool isOff() const { return offer().key.empty(); }   // it has gone while its page is in view
  void buildHeader();  // "tips", "tips_time", "tips_statue" and "info"; and "scroll" below them
  // Tells on which day the offer ends, or the `moment` when one is given. Once it is over, the text `over` stands there
  // instead, if there is one. Without an end all stays as it was.
  void showEnd(int64_t moment = 0, const char* over = "YIJIESHU");
  void putBeside(const char* words, const char* control);  // behind them, in one line
  void tell(const std::string& text);                      // what the offer is about
  void tellToday(const std::string& text);
  template <class Icon>
  static void showCounted(Icon& icon, const Prize& prize) {  // a single one too
    icon.show(prize);
    icon.setCount(std::to_string(prize.count));
  }

 private:
  std::string key_;
};
