#pragma once

#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Luck/PrizeSpin.h"
#include "game/logic/ui/kit/FrameZoomAction.h"
#include "rules/Luck.h"
#include "rules/Prize.h"

class ItemIcon;

// Where a board lies on its screen.
struct BoardPlace {
  Rect at{0, 200, 640, 647};
  Point first{35, 17};      // its first cell there
  const char* ground = "";  // its own; else one picture lies under all of the screen
};

// A window with a ring of prizes around its middle. The server draws; a light runs around the ring and stops where the
// prize lies, the cell glows, and onFinishRound shows what it was.
class PrizeBoardWnd : public BaseWnd {
 protected:
  static constexpr int CELLS = 18;
  // What becomes of a run when the player leaves: its prize is his in any case.
  enum class Unseen {
    Abandons,  // a word tells of it
    EndsGlow,  // so, but a light that stands already still shows its prize
    GoesOn,    // to its end
  };
  struct Board {
    SpinPace pace;
    int glow = 500;           // milliseconds
    bool staysLit = false;    // the light stands on while the cell glows
    bool locksReturn = true;  // nobody leaves while the light runs
    Unseen unseen = Unseen::Abandons;
  };
  explicit PrizeBoardWnd(Board board) : board_(board) {}

  void buildBoard(const char* titleKey,
                  const BoardPlace& place = {});  // with the panel "middle", which the ring goes around
  void lockWhileSpinning();                       // comes last
  void onUnLoad() override { zoom_.reset(); }
  void onShow() override;
  void onHide() override;
  void closeWnd() override;

  ItemIcon& cell(int number) const;  // from 1
  void showPrizes(const std::vector<LuckPrize>& prizes);
  int cellOfWon(const std::vector<LuckPrize>& prizes) const;  // one of several; 0: it lies in none
  void spinTo(int cell);  // 0: there is nothing to run to, and the prize shows at once
  bool isSpinning() const { return spin_.isLive(); }
  int stopNum() const { return stopNum_; }
  void rest();
  void darken();              // the prize of a light that stands still shows
  virtual void onLanded() {}  // before the glow
  virtual void onFinishRound() = 0;
  virtual void tellUnseen();  // in place of onFinishRound, when the player has left before
  FrameZoomAction& zoom() const { return *zoom_; }

  Prize won;  // that the light runs to

 private:
  void light(int cell);  // 0: none
  void glow(int cell);
  void land();
  void finish();
  void wait() {}  // until the light stands

  Board board_;
  int stopNum_ = 0;
  PrizeSpin spin_;
  TimerOwner glow_;
  Own<FrameZoomAction> zoom_;
};
