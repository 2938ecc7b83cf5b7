#include "game/logic/ui/ChaosWorld/BHDoubleBuyFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/message/OrderWait.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ClickGuard.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/ChaosWorld.h"
#include "rules/Tables.h"

namespace {

struct BHDoubleBuyFrame final : SlideWnd {
  void setType(int newPotion) {
    potion = newPotion;
    buying.end();
    purchases.reset();
    showAnew();
  }
  bool hasSubject() const override { return potion; }

  void onLoad() override {
    buildDialog("BUY", {510, 400}, {"BUY", &BHDoubleBuyFrame::onBuyItem});
    CreateElem({
        panel("bg", "tips_xinXiDi", {30, 84, 450, 180}),
        control<ItemIcon>("icon", {50, 110, 90, 90}),
        richText("words", {160, 104, 310, 150}).untouched(),
    });
    refreshOn(HERO_INFO_UPDATE);
    whileShown(ITEM_UPDATE, &BHDoubleBuyFrame::onSuccessBuy);
    bAutoReshow = false;  // after a battle that came between
  }

  std::vector<Prize> price() const {
    const TradeConfig* row = findBy(tableRows<TradeConfig>("Deal/itemTrade.csv"), &TradeConfig::item, potion);
    return {{row->salePrice.currency == IN_DIAMONDS ? DIAMONDS : COINS, row->salePrice.amount}};
  }

  void refresh() override {
    const int times = potion == GAIN_POTIONS[0] ? 2 : 3;
    elem<ItemIcon>("icon").show(potion);
    AddRdContent(elem<RichDisplayer>("words"),
                 Localize_cns("SHOUYIFANBEILABEL2", ItemSystem::getInstance().getItemName(potion), priceText(price())) +
                     "#br" + Localize_cns("SHOUYIFANBEILABEL3", times),
                 {.defalut_font = "ht_22_lc", .default_color = "oldlace"});
  }

  void onBuyItem() {
    if (!canPay(price())) return;
    if (!purchases.pass()) return tip("OPERATION_TOO_BUSY_TRY_LATER");
    Send<C2G_ITEM_TRADE_SALE>({potion, 1});
    buying.begin();
  }

  // It is used as soon as it is there, and no second one that lies there too.
  void onSuccessBuy() {
    const Item* held = ItemSystem::getInstance().getItemLogicInfoByEntry(potion);
    if (!held || !buying.isOn()) return;
    buying.end();
    Send<C2G_ITEM_USE>({held->data.id, 1});
    slideOut();
  }

  int potion = 0;
  OrderWait buying;
  ClickGuard purchases{3000};
};

REGISTER_WND(BHDoubleBuyFrame);

}  // namespace

void showBHDoubleBuyFrame(int potion) { windowOf<BHDoubleBuyFrame>().setType(potion); }
