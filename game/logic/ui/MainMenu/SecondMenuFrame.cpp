#include "game/logic/ui/kit/MenuButton.h"

namespace {

// The further features, above the bar. A touch beside it closes it.
struct SecondMenuFrame final : MenuWnd {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 460, 572, 170, 268, "tips");
    mRootFrame->setModal(true, MAIN_BTN);
    SetDoModelAutoClose(true);
    build("SecondMenuFrame", {30, 24, 78, 78}, 4, 108, 132);
  }
};

REGISTER_WND(SecondMenuFrame, {.stopsHero = true});

}  // namespace
