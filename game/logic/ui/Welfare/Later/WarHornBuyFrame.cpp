/*
 * Shows a single war horn with its price and sells it, and holds the helpers for image, name and
 * right to buy that the page with all the horns uses too. showWarHornBuyFrame() hands the package
 * to the window, which keeps its own copy and fills itself from that. Buying passes the package's
 * index to PaySystem as the product.
 */
#include "game/logic/ui/Welfare/Later/WarHornBuyFrame.h"

#include "game/logic/activity/Welfare.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/vip/PaySystem.h"
#include "game/net/Pay.h"

namespace {

struct WarHornBuyFrame final : BaseWnd {
  void SetList(const WarHornPackage& sold) {
    horn = sold;
    showAnew();
  }

  void onLoad() override {
    buildScreen("", {.look = "Wnd/template06", .layer = Layer::Modal, .size = {615, 850}});
    CreateElem({
        panel("frame", "kuang05", {222, 110, 170, 170}),
        picture("image", "", {232, 120, 150, 150}),
        label("name", "ht_28_cc_stroke", {20, 310, 575, 44}).colour("gold"),
        label("level", "ht_22_cc", {20, 376, 575, 36}),
        label("gold", "ht_22_cc", {20, 426, 575, 36}).colour("lime"),
        label("price", "ht_24_cc_stroke", {20, 484, 575, 40}),
        button("buy", "anNiu2_default", {187, 580, 240, 84}, &WarHornBuyFrame::onClickBuy).says("BUY"),
    });
    // A change in the horn that the hero holds may change whether this one can be bought.
    refreshOn(UPDATE_WELFARE);
  }

  void refresh() override {
    elem("image").setImage(hornImage(horn.index));
    elem("name").setTitle(hornName(horn.index));
    elem("level").setTitle(Localize_cns("WAEHORN5", horn.level));
    elem("gold").setTitle(Localize_cns("WAEHORN11", horn.gold));
    elem("price").setTitle(Localize_cns("PRICE_TITLE2", horn.rmb));
    elem("buy").setEnabled(canBuyHorn(horn));
  }

  void onClickBuy() { PaySystem::payFromId(horn.index); }

  // The first horn stands in until SetList() brings another, so refresh() and onClickBuy() have a
  // whole package from the start.
  WarHornPackage horn{MONTH_CARD, WAR_HORNS[0].level, WAR_HORNS[0].price, WAR_HORNS[0].aDay};
};

REGISTER_WND(WarHornBuyFrame);

}  // namespace

// Products count up from MONTH_CARD: that one gives heiTie, the next baiYin, the one after
// huangJin. Any other number falls back to the last argument. A further horn needs an entry here
// and in hornName().
std::string hornImage(int horn) {
  constexpr const char* IMAGES[] = {"heiTie", "baiYin", "huangJin"};
  return entryOr(IMAGES, horn - MONTH_CARD, "");
}
std::string hornName(int horn) {
  constexpr const char* KEYS[] = {"WAEHORN8", "WAEHORN9", "WAEHORN10"};
  return Localize_cns(entryOr(KEYS, horn - MONTH_CARD, ""));
}

// Relies on better horns having higher product numbers. Who holds MONTH_CARD + 1 may buy that one
// again or MONTH_CARD + 2, but not MONTH_CARD, and needs the horn's level in each case.
bool canBuyHorn(const WarHornPackage& horn) {
  return horn.index >= GetActivity<Welfare>().GetWarHorn().index && GetHeroProperty(HERO_LEVEL) >= horn.level;
}

void showWarHornBuyFrame(const WarHornPackage& horn) { windowOf<WarHornBuyFrame>().SetList(horn); }
