#include "game/logic/ui/Deal/GoodBuyFrame.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Deal/BuyPage.h"
#include "game/logic/ui/Deal/MarketWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Awaited.h"
#include "game/logic/ui/kit/FunTipsFrame.h"

namespace {

constexpr DealGoods KINDS[] = {DEAL_SOULS, DEAL_MATERIAL, DEAL_GOODS, DEAL_COLOURS};  // by tab
constexpr float STRIP = 52;                                                           // of the colours

// What the trade market sells.
struct GoodBuyFrame final : PagedMarketWnd<BuyPage> {
  void init() override { RegisterEvent(ITEM_LINGSHI_SHOP_LIST, &GoodBuyFrame::offerWanted, this); }

  void onLoad() override {
    beginsAnew = true;
    buildMarket({"DEAL_YINGHUN", "SUCAI", "DEAL_DAOJU", "BUXIASUCAI"});
    addRecharge();
    CreateElem({tabs("sceond", {LIST.x, LIST.y, 600, 46},
                     {"BUTTON_TITLE_GONG_GONG", "BUTTON_TITLE_LV", "BUTTON_TITLE_LAN", "BUTTON_TITLE_ZI"},
                     &GoodBuyFrame::onColour)});
    elem<TabRow>("sceond").setLook(
        {"anNiu_tab", "ht_20_cc_stroke_saddlebrown", "ht_20_cc_stroke_ublack", "darksalmon"});
    whileShown(WAY_TAKEN, &GoodBuyFrame::seek);
  }

  Own<BuyPage> makePage(int tab) override {
    const DealGoods kind = KINDS[tab - 1];
    const float strip = kind == DEAL_COLOURS ? STRIP : 0;
    return make<BuyPage>(*mRootFrame, kind, Rect{LIST.x, LIST.y + strip, MARKET_PAGE.w, MARKET_PAGE.h - strip});
  }

  void onShow() override {
    wanted = 0;  // whoever opens it again wants to look around
    PagedMarketWnd::onShow();
  }
  void openTab(int tab) override {
    PagedMarketWnd::openTab(tab);
    const bool coloured = page().kind == DEAL_COLOURS;
    elem("sceond").setVisible(coloured);
    if (coloured) showColour(1);
  }
  void showColour(int number) {
    elem<TabRow>("sceond").choose(number - 1);
    page().showQuality(number);
  }
  void seek(const int& itemEntry) { page().seek(itemEntry); }
  void onColour(const GuiArgs& args) { page().showQuality(args.index + 1); }

  // A page's number is that of a tab, or of a tab and a colour in it: 43 is the third colour of the fourth tab.
  void showPage(int number) {
    showAt(number < 10 ? number : number / 10);
    if (number >= 10) showColour(number % 10);
  }

  // --- one item, whichever screen asks for it

  // The market opens at its tab and goes again with the next list.
  void shortcut(int itemEntry) {
    const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(itemEntry);
    const auto* tab = item ? std::ranges::find(KINDS, dealGoodsOf(*item)) : std::end(KINDS);
    if (tab == std::end(KINDS)) return hideWnd();
    offer.askToOpen();
    showWnd();
    chooseTab(int(tab - KINDS) + 1);
    wanted = itemEntry;
  }

  void offerWanted() {
    const TradeSystem& trade = TradeSystem::getInstance();
    const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(wanted);
    if (!item) return;
    const bool isThere = trade.hasList(dealGoodsOf(*item)), opens = isThere && offer.take();
    hideWnd();
    if (!isThere) return;
    wanted = 0;
    const TradeRow* row = findBy(trade.rowsOf(dealGoodsOf(*item)), &TradeRow::entryId, item->entry);
    if (!opens || !row) return;
    askHowManyToBuy(*row);
    if (const char* why = trade.whySoldOut(*row)) tip(why);
  }

  int wanted = 0;  // an item's entry, until its list comes
  Awaited offer;
};

REGISTER_WND(GoodBuyFrame);
const WayPage WAY("GoodBuyFrame", [](int page) { windowOf<GoodBuyFrame>().showPage(page); });

}  // namespace

void showGoodBuyFrame() { windowOf<GoodBuyFrame>().showOutOf("DealFrame/buy_btn"); }
void buyAtMarket(int itemEntry) {
  if (GuideSystem::getInstance().isWindowOpen("GoodBuyFrame", true)) windowOf<GoodBuyFrame>().shortcut(itemEntry);
}
