#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Item/FunTipsFrame.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"

namespace {

constexpr int COINS = 1;

class GlodAndPowerBuyFrame final : public BaseWnd, public wnd::GlodAndPowerBuyFrame {
  void SetType(int newType) override {
    type = newType;
    if (isVisible()) refresh();
  }

  void onLoad() override {
    buildDialog("BUY_COINS", {480, 420});
    Control& close = elem("close_btn");
    close.setPos(350, close.y());
    CreateElem({
        {.index_type = LABEL, .name = "icon", .x = 190, .y = 84, .w = 100, .h = 100},
        {.index_type = RICH_DISPLAYER, .name = "text", .x = 40, .y = 200, .w = 400, .h = 70},
        {.index_type = BUTTON, .name = "buy", .font = "ht_24_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "BUY", .image = "anNiu2_default",
         .x = 130, .y = close.y(), .w = 200, .h = 84, .event_name = MOUSE_UP, .fun_index = &GlodAndPowerBuyFrame::onBuy},
    });
    elem("icon").addDraw(Draw::Kind::WidgetImage);
    elem<RichDisplayer>("text").setCentred(true, true);
  }

  void onShow() override {
    refresh();
    BaseWnd::onShow();
  }

  void refresh() {
    const DiamondDeal& deal = DIAMOND_DEALS[type == COINS ? 0 : 1];
    elem("title").setTitle(Localize_cns(type == COINS ? "BUY_COINS" : "BUY_POWER"));
    elem("icon").setImage(type == COINS ? "jinBi" : "xinXin");
    AddRdContent(elem<RichDisplayer>("text"), Localize_cns(type == COINS ? "BUY_COINS_TEXT" : "BUY_POWER_TEXT", deal.amount, deal.diamonds));
  }

  void onBuy() { Send<C2G_BUY_WITH_DIAMONDS>({.what = type}); }

  int type = COINS;
};

REGISTER_WND(GlodAndPowerBuyFrame, {.path = "Pay/GlodAndPowerBuyFrame", .mode = LOAD_RECYCLE});
const WayPage WAY("GlodAndPowerBuyFrame", [](int type) { getWindow<wnd::GlodAndPowerBuyFrame>()->SetType(type); });

}  // namespace
