#include "game/logic/ui/Deal/BlackMarketFrame.h"

#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Deal/MarketPage.h"
#include "game/logic/ui/Deal/MarketWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/FunTipsFrame.h"

namespace {

// The time until an hour of today; nothing when it has passed.
std::string getHaveTime(int hour, int minute) {
  const std::tm now = Engine::current().clock.local(GetServerTime());
  const int64_t left = (int64_t(hour) - now.tm_hour) * 3600 + (int64_t(minute) - now.tm_min) * 60 - now.tm_sec;
  return left > 0 ? clockText(left) : "";
}

// Single pieces of rare things, each until its hour.
struct BlackMarketFrame final : MarketWnd {
  void onLoad() override {
    buildMarket("BLACK_MARKET", {"DEAL_DAOJU", "SUCAI"});
    addRecharge();
    CreateElem({scroll("Scroll", LIST), control<EmptyScene>("nobody", {0, 260, 640, 480})});
    ElemTable row = marketRow("BUY");
    row.push_back(label("have_time", "ht_18_rc", {400, 4, 186, 26}).colour("gold"));
    offers.create(elem<Scroll>("Scroll"), {.row = {600, 115}, .gap = 4}, std::move(row),
                  {&BlackMarketFrame::fillRow, this});
    offers.on("deal_btn", {&BlackMarketFrame::onOpenBuy, this});
    whileShown(BLACK_MARKET_LIST_RETURN, &BlackMarketFrame::onRevGetTypeList);
    whileShown(NEW_HOUR, &BlackMarketFrame::askForOffers);
  }

  void onHide() override {
    tick.stop();
    elem<EmptyScene>("nobody").leave();
    MarketWnd::onHide();
  }

  void openTab(int number) override {
    curType = number == 1 ? DEAL_GOODS : DEAL_MATERIAL;
    elem<Scroll>("Scroll").setOffset(0);
    askForOffers();
  }
  void askForOffers() { Send<C2G_ITEM_BLACK_MARKET_LIST>({.getType = curType}); }

  void onRevGetTypeList(const G2C_ITEM_BLACK_MARKET_LIST& list) {
    if (list.getType != curType) return;
    std::vector<BlackMarketRow> known = list.blackMarketList;  // an older client does not know every item
    std::erase_if(known, [](const BlackMarketRow& offer) {
      return !ItemSystem::getInstance().getItemTemplateInfo(offer.itemEntry);
    });
    auto& nobody = elem<EmptyScene>("nobody");
    known.empty() ? nobody.enter(Localize_cns("BLACK_MARKET_CONTENT3")) : nobody.leave();
    offers.show(std::move(known));
    tick.start(1000, {[this] { offers.refresh(); }, this});
  }

  void fillRow(ElemList& elems, const BlackMarketRow& offer) {
    showItem(elems, *ItemSystem::getInstance().preview(offer.itemEntry));
    AddRdContent(elems.get<RichDisplayer>("price"), Localize_cns("PRICE_TITLE") + ": " + sumText(offer.itemPrize),
                 {.defalut_font = "ht_20_lc", .default_color = "ublack"});
    elems.get("stock").setTitle(Localize_cns("ITEM_SELL_NUMBER") + ": " + std::to_string(offer.curCount));
    elems.get("today").setTitle(Localize_cns("JINTIANGOUMAI", offer.limitButCount));
    elems.get("today").setTitleColour(colourNamed(offer.limitButCount > 0 ? "lime" : "red"));
    const std::string time = getHaveTime(offer.timeHour, offer.timeMinute);
    elems.get("have_time").setTitle(time.empty() ? "" : Localize_cns("BLACK_MARKET_CONTENT1") + " " + time);
  }

  void onOpenBuy(const BlackMarketRow& offer) {
    const int64_t price = offer.itemPrize.amount;
    const bool coins = offer.itemPrize.item() == COINS;
    if (offer.curCount <= 0) return tip("BLACK_MARKET_CONTENT4");
    if (offer.limitButCount <= 0) return tip("BLACK_MARKET_CONTENT5");
    if (price <= 0) return;
    if (GetHeroProperty(coins ? HERO_COINS : HERO_DIAMONDS) < price)
      return MsgSystem::AddTagTips(Localize_cns(coins ? "DO_NOT_HAVE_ENOUGH_MONEY" : "DO_NOT_HAVE_ENOUGH_GOLD") +
                                   Localize_cns("DOUHAO") + Localize_cns("BLACK_MARKET_CONTENT6"));
    ask(Localize_cns(coins ? "CASH_BUY_CONFIRM" : "GOLD_BUY_CONFIRM", price,
                     ItemSystem::getInstance().getItemName(offer.itemEntry)),
        [entry = offer.itemEntry] { Send<C2G_ITEM_BLACK_MARKET_SALE>({.buyItemEntry = entry}); });
  }

  DealGoods curType = DEAL_GOODS;
  RecordList<BlackMarketRow> offers;
  TimerOwner tick;
};

REGISTER_WND(BlackMarketFrame);
const WayPage WAY("BlackMarketFrame", [](int tab) { windowOf<BlackMarketFrame>().showAt(tab); });

}  // namespace

void showBlackMarketFrame() { windowOf<BlackMarketFrame>().showOutOf("DealFrame/blackMarket_btn"); }
