/*
 * Offers a player who has not paid yet the prizes for his first payment. The map button at the end
 * opens the window as long as its isOpen condition holds, and the window's own button leads on to
 * the pay window. The prizes come from a table and do not change, so they are drawn once, in
 * onLoad, and there is no refresh.
 */
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/MapOffer.h"
#include "game/logic/vip/VipSystem.h"
#include "launch/define.h"
#include "rules/Tables.h"

namespace {

// The table is read when the window first needs it, and then kept.
struct FirstPay : Singleton<FirstPay> {
  const std::vector<Prize> prizes = tableRows<Prize>("Pay/firstPay.csv");
};

struct FirstPayFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("FIRST_PAY_TITLE", {540, 440}, {"FIRST_PAY_GO", &FirstPayFrame::onPay}, Layer::Top);
    CreateElem({
        label("text", "ht_24_cc", {20, 84, 500, 40}).fits().says("FIRST_PAY_TEXT").colour("oldlace"),
        control<IconRow<ItemIcon>>("prizes", {97, 160, 380, 104}),
    });
    elem<IconRow<ItemIcon>>("prizes").show(FirstPay::getInstance().prizes);
  }

  void onPay() {
    hideWnd();
    showPayFrame();
  }
};

REGISTER_WND(FirstPayFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});
// The offer stands until the player has paid once.
const RegisterMapOffer OFFER({.key = "firstRecharge",
                              .button = "first_push_bg",
                              .image = "shouChongShuangBei",
                              .room = {128, 85},
                              .isOpen = [] { return !launcher().GAME_FRESH && !VipSystem::hasPaid(); },
                              .window = "FirstPayFrame"});

}  // namespace
