#pragma once

#include "game/logic/ui/Luck/PrizeBoardWnd.h"

// A prize board whose draws cost diamonds, one at a time or ten at once, after the free ones of the day.
class PaidBoardWnd : public PrizeBoardWnd {
 protected:
  PaidBoardWnd(std::string game, Board board) : PrizeBoardWnd(board), game_(std::move(game)) {}
  void buildMiddle();  // the diamonds, the prices and the buttons
  void onShow() override;
  void refresh() override;
  virtual void refreshNeedGem();  // what the draws cost
  virtual void sendDraw(int draws) = 0;
  void spinTo(int cell);
  void onLanded() override;

 private:
  void onLottoOnce() { draw(1); }
  void onLottoTen() { draw(10); }
  void OpenChangeFrame();
  void refreshRoleGold();
  void showDot();
  int price(int draws) const;
  void draw(int draws);
  void send(int draws);

  std::string game_;
};
