#include "game/logic/ui/kit/MenuButton.h"

namespace {

// The further features, above the bar. A touch beside it closes it.
struct SecondMenuFrame final : MenuWnd {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 592, 690, 24, 150, "tips");
    mRootFrame->setModal(true, MAIN_BTN);
    SetDoModelAutoClose(true);
    build("SecondMenuFrame", {36, 24, 78, 78}, 5, 112, 132);
  }
};

REGISTER_WND(SecondMenuFrame, {.stopsHero = true});

}  // namespace
