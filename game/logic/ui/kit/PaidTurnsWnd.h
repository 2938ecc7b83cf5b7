#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/RecordList.h"
#include "rules/Prize.h"

// What one of several turns has cost and brought.
struct PaidTurn {
  int cost = 0;
  Prize prize;  // no entry: nothing
  int number = 0;
};

// What several turns of a game bring, one row each. It opens empty and fills when the answer comes; then the list runs
// down to its end by itself, and tells the cost of all. A player who could not wait for the answer sees it all the
// same.
class PaidTurnsWnd : public BaseWnd {
 protected:
  void buildTurns();
  void showTurns(std::vector<PaidTurn> turns);  // none: it closes, as the player has been told why
  virtual std::string costText(int cost) const = 0;
  virtual std::string totalText(int cost) const = 0;
  void onShow() override;
  void onHide() override;
  void closeWnd() override;

 private:
  void fillTurn(ElemList& row, const PaidTurn& turn);
  void runDown();
  void scrollOn(double milliseconds);
  void showTotal(bool known);

  double elapsed_ = 0;
  TimerOwner run_;
  RecordList<PaidTurn> turns_;
};
