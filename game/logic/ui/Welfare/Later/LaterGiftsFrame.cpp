#include "game/logic/ui/Welfare/Later/LaterPage.h"

namespace {

// Shows developers the gifts that no player is offered yet: "@showWindow LaterGiftsFrame" in the chat.
struct LaterGiftsFrame final : PagedWnd<LaterPage>, WelfareHub {
  void onLoad() override {
    buildScreen("LATER_GIFTS", Layer::Modal);
    buildPages(*this, {8, 72, 624, 70}, {0, 155, 640, 720});
  }
  void onImeShow(float top) override { adjustImePos(top); }
  void onImeHide() override { mRootFrame->centre(); }
};

REGISTER_WND(LaterGiftsFrame);

}  // namespace
