#pragma once

namespace wnd {

// Where diamonds are bought.
struct PayFrame {
  virtual void showPayFrame(int page = 1) = 0;
};

// Coins (1) or stamina (2) for diamonds.
struct GlodAndPowerBuyFrame {
  virtual void SetType(int type) = 0;  // then it is shown
};

}  // namespace wnd
