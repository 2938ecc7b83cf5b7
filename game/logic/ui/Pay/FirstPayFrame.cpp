#include "game/logic/role/Tables.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PrizeRow.h"

namespace {

struct FirstPay : Singleton<FirstPay> {
  const std::vector<Prize> prizes = configRows<Prize>("Pay/firstPay.csv");
};

class FirstPayFrame final : public BaseWnd {
  void onLoad() override {
    buildDialog("FIRST_PAY_TITLE", {540, 440}, Layer::Top);
    Control& close = elem("close_btn");
    close.setPos(400, close.y());
    CreateElem({
        {.index_type = LABEL, .name = "text", .font = "ht_24_cc", .color = colourNamed("oldlace"), .titleKey = "FIRST_PAY_TEXT", .x = 20, .y = 84, .w = 500, .h = 40},
        {.index_type = BUTTON, .name = "pay_btn", .font = "ht_24_cc_stroke", .titleKey = "FIRST_PAY_GO", .image = "anNiu2_default", .x = 120, .y = close.y(), .w = 240, .h = 84, .event_name = MOUSE_UP, .fun_index = &FirstPayFrame::onPay},
    });
    AddElem<PrizeRow>(*mRootFrame, mElemList, "prizes", {97, 160, 380, 104}).show(FirstPay::getInstance().prizes);
  }

  void onPay() {
    hideWnd();
    getWindow<wnd::PayFrame>()->showPayFrame(2);
  }
};

REGISTER_WND(FirstPayFrame, {.path = "Pay/FirstPayFrame", .mode = LOAD_RECYCLE});

}  // namespace
