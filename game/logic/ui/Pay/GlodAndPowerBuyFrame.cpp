#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"

namespace {

struct GlodAndPowerBuyFrame final : BaseWnd {
  void SetType(int newType) {
    type = newType;
    if (isVisible()) refresh();
  }

  void onLoad() override {
    buildDialog("BUY_COINS", {480, 420}, {"BUY", &GlodAndPowerBuyFrame::onBuy});
    CreateElem({
        picture("icon", "", {190, 84, 100, 100}),
        richText("text", {40, 200, 400, 70}),
    });
    elem<RichDisplayer>("text").setCentred(true, true);
  }

  void refresh() override {
    const DiamondDeal& deal = DIAMOND_DEALS[type == BUY_COINS ? 0 : 1];
    elem("title").setTitle(Localize_cns(type == BUY_COINS ? "BUY_COINS" : "BUY_POWER"));
    elem("icon").setImage(type == BUY_COINS ? "jinBi" : "xinXin");
    AddRdContent(elem<RichDisplayer>("text"),
                 Localize_cns(type == BUY_COINS ? "BUY_COINS_TEXT" : "BUY_POWER_TEXT", deal.amount, deal.diamonds));
  }

  void onBuy() { Send<C2G_BUY_WITH_DIAMONDS>({.what = type}); }

  int type = BUY_COINS;
};

REGISTER_WND(GlodAndPowerBuyFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});
const WayPage WAY("GlodAndPowerBuyFrame", [](int type) { windowOf<GlodAndPowerBuyFrame>().SetType(type); });

}  // namespace

void showGlodAndPowerBuyFrame(int type) {
  windowOf<GlodAndPowerBuyFrame>().SetType(type);
  windowOf<GlodAndPowerBuyFrame>().showWnd();
}
