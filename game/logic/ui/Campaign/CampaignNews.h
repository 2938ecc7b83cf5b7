#pragma once

#include "game/logic/ui/kit/Countdown.h"
#include "game/net/Campaign.h"
#include "launch/ui/ui_util.h"

// What goes on in the campaign, told at the edges of the map: a goal whose time runs out, also while the map is closed,
// and the first stage that nobody on the server has passed.
class CampaignNews {
 public:
  void create(Control& frame);
  void setGoal(const G2C_EXCITE_LIMIT_CAMPAIGN& goal);
  void start();  // at every show of the map
  void stop() { clock_.stop(); }
  void hideGoal() { elems_.get("excite_tips_bg").setVisible(false); }  // until the next second
  void tellNotPassed(int stage);

 private:
  void showGoal(int64_t seconds);

  ElemList elems_;
  Countdown clock_;
  int goal_ = 0;
  int64_t end_ = 0;
};
