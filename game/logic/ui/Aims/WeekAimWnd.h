#pragma once

#include "game/logic/activity/Aims.h"
#include "game/logic/ui/Aims/AimList.h"
#include "game/logic/ui/kit/Countdown.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

// Aims of a player's first week: a tab for each of their two kinds with the shards that it gives, the aims, and what
// they give together. It is there as long as the week lasts.
class WeekAimWnd : public UnfoldWnd {
 protected:
  bool hasSubject() const override;
  void buildAims(float top, Rect list);
  void onShow() override;
  void onHide() override;
  void forget() override;
  void refresh() override;
  void askServer() override { WeekAims::request(day()); }
  bool showWaiting() override;  // the aims that stand there stay until the answer, out of reach

  virtual int day() const = 0;                          // whose aims these are; 0: the whole week's
  virtual void showPrize() = 0;                         // of the shown kind
  virtual void tellTime(int64_t left) = 0;              // until the week is over
  virtual std::string tooFewShards() const = 0;         // for a stone
  virtual size_t mostAims() const { return SIZE_MAX; }  // that are shown at once
  virtual void claim(const ShownAim& aim) = 0;

  static WeekAims& aims() { return GetActivity<WeekAims>(); }
  int finishedAims() const;
  int allAims() const;

  int curShowAimType = 1;

 private:
  void onOpenWindow(const GuiArgs& args);
  void onEnd();
  void showStones();

  AimList list_;
  Countdown countdown_;
};
