/*
 * Sells one gain potion for diamonds and uses it at once. The caller names the potion, and the buy
 * button either sends the purchase or offers the way to the pay window. Success is seen by the
 * bag: the next ITEM_UPDATE that finds the potion there sends the request to use it and slides the
 * window out. The flag isUsed keeps later updates from using another one until a potion is set
 * anew.
 */
#include "game/logic/ui/ChaosWorld/BHDoubleBuyFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/Deal.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"
#include "rules/ChaosWorld.h"
#include "rules/Tables.h"

namespace {

constexpr int USUAL_PRICE = 30;  // of a potion that the market does not list

struct BHDoubleBuyFrame final : SlideWnd {
  // Clearing isUsed arms onSuccessBuy again; without it a second purchase through this window
  // would lie in the bag unused.
  void setType(int newPotion) {
    potion = newPotion;
    isUsed = false;
    showAnew();
  }
  bool hasSubject() const override { return potion; }

  void onLoad() override {
    buildDialog("", {510, 400}, {"BUY", &BHDoubleBuyFrame::onBuyItem});
    elem("sure_btn").setImage("anNiu7_default");
    CreateElem({
        panel("bg", "tips_xinXiDi03", {30, 36, 450, 240}),
        richText("price", {50, 50, 410, 40}).untouched(),
        richText("effect", {50, 92, 410, 130}).untouched(),
        picture("diamond", "zhuanShi_xiao", {50, 230, 30, 30}).untouched(),
        label("gold", "ht_24_lc", {88, 229, 200, 32}).untouched(),
    });
    whileShown(ITEM_UPDATE, &BHDoubleBuyFrame::onSuccessBuy);
    bAutoReshow = false;  // after a battle that came between
  }

  // The caller says what a missing market row means: the text shows USUAL_PRICE, while the check
  // before buying passes 0, so that the purchase goes to the server.
  int price(int unlisted) const {
    const TradeConfig* row = findBy(tableRows<TradeConfig>("Deal/itemTrade.csv"), &TradeConfig::item, potion);
    return row ? row->salePrice.amount : unlisted;
  }

  void refresh() override {
    // An id other than the first counts as kind 1. The multiple shown is kind + 2, so the first
    // potion gives 2 and the other 3.
    const int kind = potion == GAIN_POTIONS[0] ? 0 : 1;
    const std::string name = Localize_cns(GAIN_POTION_NAMES[kind]);
    const FontRecord look{.defalut_font = "ht_28_lc", .default_color = "white"};
    AddRdContent(elem<RichDisplayer>("price"), Localize_cns("SHOUYIFANBEILABEL2", name, price(USUAL_PRICE)), look);
    AddRdContent(elem<RichDisplayer>("effect"), Localize_cns("SHOUYIFANBEILABEL3", name, kind + 2), look);
    elem("gold").setTitle(std::to_string(GetHeroProperty(HERO_DIAMONDS)));
  }

  void onBuyItem() {
    if (GetHeroProperty(HERO_DIAMONDS) < price(0)) return askForDiamonds();  // an unlisted price only the server knows
    Send<C2G_ITEM_TRADE_SALE>({potion, 1});
  }

  void askForDiamonds() {
    MsgSystem::ConfirmDialog_RECHARGE(Localize_cns("LABEL_EQUIP_LOTTO_9"), {[this](bool yes) {
                                                                              if (!yes) return;
                                                                              showPayFrame();
                                                                              slideOut();
                                                                            },
                                                                            this});
  }

  // A potion is used as soon as it is there, wherever it comes from, and no second one that lies there too.
  void onSuccessBuy() {
    const Item* held = ItemSystem::getInstance().getItemLogicInfoByEntry(potion);
    // Updates about other items come here too. As || stops at the first true side, isUsed is set
    // only when the potion is really there, so an early update does not use up the one chance.
    if (!held || std::exchange(isUsed, true)) return;
    Send<C2G_ITEM_USE>({held->data.id, 1});
    slideOut();
  }

  int potion = 0;
  bool isUsed = false;
};

REGISTER_WND(BHDoubleBuyFrame);

}  // namespace

void showBHDoubleBuyFrame(int potion) { windowOf<BHDoubleBuyFrame>().setType(potion); }
