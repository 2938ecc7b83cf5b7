#include "game/logic/ui/kit/MenuButton.h"

namespace {

// The further features, above the bar. A touch beside it closes it.
struct SecondMenuFrame final : MenuWnd {
  void onLoad() override {
    mRootFrame->setModal(true, MAIN_BTN);
    SetDoModelAutoClose(true);
    const float height = build("SecondMenuFrame", {36, 24, 78, 78}, 5, 112, 128);
    SetFrameSize(*mRootFrame, 592, height, 24, 842 - height, "tips");
  }
};

REGISTER_WND(SecondMenuFrame, {.stopsHero = true});

}  // namespace
