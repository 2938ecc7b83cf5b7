#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"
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
        richText("text", {40, 186, 400, 40}),
        button("potion", "anNiu15_default", {90, 234, 300, 64}, &GlodAndPowerBuyFrame::onPotion),
    });
    elem<RichDisplayer>("text").setCentred(true, true);
    refreshOn(ITEM_UPDATE);
  }

  void refresh() override {
    const DiamondDeal& deal = DIAMOND_DEALS[type == BUY_COINS ? 0 : 1];
    elem("title").setTitle(Localize_cns(type == BUY_COINS ? "BUY_COINS" : "BUY_POWER"));
    elem("icon").setImage(type == BUY_COINS ? "jinBi" : "xinXin");
    AddRdContent(elem<RichDisplayer>("text"),
                 Localize_cns(type == BUY_COINS ? "BUY_COINS_TEXT" : "BUY_POWER_TEXT", deal.amount, deal.diamonds));
    const int potions = type == BUY_COINS ? 0 : ItemSystem::getInstance().ItemCount(STAMINA_POTION);
    elem("potion").setVisible(potions > 0);
    elem("potion").setTitle(Localize_cns("USE_POTION", potions));
  }

  void onBuy() { Send<C2G_BUY_WITH_DIAMONDS>({.what = type}); }

  // Whoever has some need not pay.
  void onPotion() {
    if (const Item* held = ItemSystem::getInstance().getItemLogicInfoByEntry(STAMINA_POTION))
      Send<C2G_ITEM_USE>({.id = held->data.id, .count = 1});
  }

  static constexpr int STAMINA_POTION = 40001;
  int type = BUY_COINS;
};

REGISTER_WND(GlodAndPowerBuyFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});
const WayPage WAY("GlodAndPowerBuyFrame", [](int type) { windowOf<GlodAndPowerBuyFrame>().SetType(type); });

}  // namespace

void showGlodAndPowerBuyFrame(int type) {
  windowOf<GlodAndPowerBuyFrame>().SetType(type);
  windowOf<GlodAndPowerBuyFrame>().showWnd();
}
