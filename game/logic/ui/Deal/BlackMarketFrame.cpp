#include "game/logic/ui/Deal/BlackMarketFrame.h"

#include "game/logic/deal/TradeSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Deal/MarketWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The time until an hour of today; nothing when it has passed.
std::string getHaveTime(int hour, int minute) {
  const auto& clock = Engine::current().clock;
  const std::tm now = clock.local(GetServerTime());
  int64_t left = (int64_t(hour) - now.tm_hour) * 3600 + (int64_t(minute) - now.tm_min) * 60 - now.tm_sec;
  left += now.tm_gmtoff - clock.local(GetServerTime() + left).tm_gmtoff;  // summer time may begin or end until then
  return left > 0 ? clockText(left) : "";
}

// Single pieces of rare things, each until its hour.
struct BlackMarketFrame final : MarketWnd {
  void onLoad() override {
    buildMarket({"DEAL_DAOJU", "SUCAI"});
    addRecharge();
    CreateElem({scroll("Scroll", LIST), control<EmptyScene>("nobody", EMPTY)});
    offers.create(elem<Scroll>("Scroll"), {.row = {600, 115}, .gap = 0, .below = 30},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 600, 111}),
                      panel("info_bg", "wuPinXinXiTiao", {112, 38, 342, 66}),
                      control<ItemIcon>("item_image", {16, 13, 86, 86}),
                      label("item_name", "ht_24_lc_stroke", {118, 4, 300, 32}),
                      label("have_time", "ht_18_rc", {400, 2, 186, 26}).colour("gold"),
                      richText("sell_money", {122, 42, 320, 28}).untouched(),
                      label("buy_number", "ht_18_lc", {122, 72, 180, 28}).colour("navajowhite"),
                      label("solo_buy_num", "ht_18_rc", {250, 72, 196, 28}).colour("lime"),
                      button("item_buy", "anNiu13_default", {462, 32, 124, 60}).says("BUY"),
                  },
                  {&BlackMarketFrame::fillRow, this});
    offers.on("item_buy", {&BlackMarketFrame::onOpenBuy, this});
    whileShown(BLACK_MARKET_LIST_RETURN, &BlackMarketFrame::onRevGetTypeList);
    closesInto = "DealFrame/blackMarket_btn";
    beginsAnew = true;
  }

  void onHide() override {
    tick.stop();
    elem<EmptyScene>("nobody").leave();
    MarketWnd::onHide();
  }

  void closeWnd() override {
    elem<EmptyScene>("nobody").stand();
    MarketWnd::closeWnd();
  }

  void openTab(int number) override {
    curType = number == 1 ? DEAL_GOODS : DEAL_MATERIAL;
    Send<C2G_ITEM_BLACK_MARKET_LIST>({.getType = curType});
  }

  void onRevGetTypeList(const G2C_ITEM_BLACK_MARKET_LIST& list) {
    if (list.getType != curType) return;
    std::vector<BlackMarketRow> known = list.blackMarketList;  // an older client does not know every item
    std::erase_if(known, [](const BlackMarketRow& offer) {
      return !ItemSystem::getInstance().getItemTemplateInfo(offer.itemEntry);
    });
    auto& nobody = elem<EmptyScene>("nobody");
    nobody.leave();  // the mascot tells again that it is empty
    if (becomes(listed, curType)) elem<Scroll>("Scroll").setOffset(0);
    if (known.empty()) nobody.enter(Localize_cns("BLACK_MARKET_CONTENT3"));
    offers.show(std::move(known));
    if (!tick.isLive()) tick.start(1000, {[this] { offers.refresh(); }, this});
  }

  void fillRow(ElemList& elems, const BlackMarketRow& offer) {
    const Own<Item> item = ItemSystem::getInstance().preview(offer.itemEntry);
    elems.get<ItemIcon>("item_image").show(*item);
    showItemName(elems.get("item_name"), *item);
    AddRdContent(elems.get<RichDisplayer>("sell_money"), Localize_cns("PRICE_TITLE") + ": " + priceOf(offer),
                 {.defalut_font = "ht_20_lc", .default_color = "ublack"});
    elems.get("buy_number").setTitle(Localize_cns("ITEM_SELL_NUMBER") + ": " + std::to_string(offer.curCount));
    elems.get("solo_buy_num").setTitle(Localize_cns("JINTIANGOUMAI", offer.limitButCount));
    elems.get("solo_buy_num").setTitleColour(colourNamed(offer.limitButCount > 0 ? "lime" : "red"));
    const std::string time = getHaveTime(offer.timeHour, offer.timeMinute);
    elems.get("have_time").setTitle(time.empty() ? "" : Localize_cns("BLACK_MARKET_CONTENT1") + " " + time);
  }

  // What is neither coins nor diamonds only its server knows.
  static bool isMoney(const Price& price) { return price.currency == IN_COINS || price.currency == IN_DIAMONDS; }
  static std::string priceOf(const BlackMarketRow& offer) {
    return isMoney(offer.itemPrize) ? sumText(offer.itemPrize) : std::to_string(offer.itemPrize.amount);
  }

  void onOpenBuy(const BlackMarketRow& offer) {
    const int64_t price = offer.itemPrize.amount;
    const bool coins = offer.itemPrize.currency == IN_COINS, isKnown = isMoney(offer.itemPrize);
    if (offer.curCount <= 0) return tip("BLACK_MARKET_CONTENT4");
    if (offer.limitButCount <= 0) return tip("BLACK_MARKET_CONTENT5");
    if (price <= 0) return;
    if (isKnown && GetHeroProperty(coins ? HERO_COINS : HERO_DIAMONDS) < price)
      return MsgSystem::AddTagTips(Localize_cns(coins ? "DO_NOT_HAVE_ENOUGH_MONEY" : "DO_NOT_HAVE_ENOUGH_GOLD") +
                                   Localize_cns("DOUHAO") + Localize_cns("BLACK_MARKET_CONTENT6"));
    askPrice(Localize_cns(coins     ? "CASH_BUY_CONFIRM"
                          : isKnown ? "GOLD_BUY_CONFIRM"
                                    : "BLACK_MARKET_BUY",
                          price, ItemSystem::getInstance().getItemName(offer.itemEntry)),
             {[entry = offer.itemEntry] { Send<C2G_ITEM_BLACK_MARKET_SALE>({.buyItemEntry = entry}); }, this});
  }

  DealGoods curType = DEAL_GOODS, listed = DEAL_GOODS;  // the rows stay until the others have come
  RecordList<BlackMarketRow> offers;
  TimerOwner tick;
};

REGISTER_WND(BlackMarketFrame);
const WayPage WAY("BlackMarketFrame", [](int tab) { windowOf<BlackMarketFrame>().showAt(tab); });

}  // namespace

void showBlackMarketFrame() { windowOf<BlackMarketFrame>().showWnd(); }
