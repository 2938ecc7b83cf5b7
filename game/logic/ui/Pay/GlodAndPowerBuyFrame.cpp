/*
 * A single window that sells either coins or stamina for diamonds. Whoever opens it first sets
 * what is sold; refresh then picks title, icon, text and price by it, and onBuy sends the same
 * choice to the server. The two ways in are showGlodAndPowerBuyFrame and the WayPage.
 */
#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct GlodAndPowerBuyFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("BUY_COINS", {480, 420}, {"BUY", &GlodAndPowerBuyFrame::onBuy});
    CreateElem({
        picture("icon", "", {190, 84, 100, 100}),
        richText("text", {40, 186, 400, 40}),
        label("potions", "ht_18_cc", {40, 226, 400, 30}).colour("navajowhite"),
    });
    elem<RichDisplayer>("text").setCentred(true, true);
  }

  void refresh() override {
    const bool coins = what == BUY_COINS;
    elem("title").setTitle(Localize_cns(coins ? "BUY_COINS" : "BUY_POWER"));
    elem("icon").setImage(coins ? "jinBi" : "xinXin");
    AddRdContent(elem<RichDisplayer>("text"),
                 Localize_cns(coins ? "BUY_COINS_TEXT" : "BUY_POWER_TEXT", deal().amount, deal().diamonds));
    // Potions are mentioned only with stamina, and only if there are some.
    const int potions = ItemSystem::getInstance().ItemCount(STAMINA_POTION);  // whoever has some need not pay
    elem("potions").setVisible(!coins && potions);
    elem("potions").setTitle(Localize_cns("BUY_POWER_POTIONS", potions));
  }

  // The result is dereferenced unchecked, so each value that `what` can take needs a row in
  // DIAMOND_DEALS.
  const DiamondDeal& deal() const { return *findBy(DIAMOND_DEALS, &DiamondDeal::what, what); }
  void onBuy() {
    if (canPay({{DIAMONDS, deal().diamonds}})) Send<C2G_BUY_WITH_DIAMONDS>({.what = what});
  }

  BoughtWithDiamonds what = BUY_COINS;
};

REGISTER_WND(GlodAndPowerBuyFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});
// The number comes from outside. Everything but BUY_STAMINA becomes BUY_COINS, so deal() is not
// asked for an unknown kind.
const WayPage WAY("GlodAndPowerBuyFrame", [](int what) {
  windowOf<GlodAndPowerBuyFrame>().what = what == BUY_STAMINA ? BUY_STAMINA : BUY_COINS;
});

}  // namespace

void showGlodAndPowerBuyFrame(BoughtWithDiamonds what) {
  // Set before showing, because refresh reads it.
  windowOf<GlodAndPowerBuyFrame>().what = what;
  windowOf<GlodAndPowerBuyFrame>().showAnew();
}
