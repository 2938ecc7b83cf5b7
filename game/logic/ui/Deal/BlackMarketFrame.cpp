/*
 * Sells the black market's offers in two tabs, goods and materials. openTab() notes the wanted
 * type in curType and asks the server; onRevGetTypeList() accepts the answer if it is still
 * wanted, drops items without a template and hands the rest to the rows. refusal() alone judges
 * whether an offer can be bought: fillRow() greys the button by it, and onOpenBuy() tells its
 * text. A purchase is sent after the player has agreed to the price, and news of his money redraws
 * the rows.
 */
#include "game/logic/ui/Deal/BlackMarketFrame.h"

#include "game/logic/activity/ActivityState.h"
#include "game/logic/deal/TradeSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Deal/MarketWnd.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/NamePlate.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr float LINE = 120;  // of the list's length, for each row

// The time until an hour of today; nothing when it has passed.
std::string getHaveTime(int hour, int minute) {
  // Both times are counted in seconds of the server's day. At 13:00 passed is 46800; an offer
  // until 14:30 lies at 52200, so 5400 seconds are left.
  const int64_t now = GetServerTime(), passed = secondOf(Engine::current().clock.local(now));
  const int64_t left = byTheClock(now, int64_t(hour) * 3600 + int64_t(minute) * 60 - passed) - now;
  // At the hour itself nothing is left either, and the empty text makes fillRow() drop the words
  // in front of it too.
  return left > 0 ? clockText(left) : "";
}

// Single pieces of rare things, each until its hour.
struct BlackMarketFrame final : MarketWnd {
  void onLoad() override {
    buildMarket({"DEAL_DAOJU", "SUCAI"});
    addRecharge();
    CreateElem({scroll("Scroll", LIST), control<EmptyScene>("nobody", EMPTY)});
    offers.create(elem<Scroll>("Scroll"), {.row = {600, 115}, .gap = 0},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 600, 111}),
                      panel("info_bg", "wuPinXinXiTiao", {112, 38, 342, 66}),
                      picture("item_image_bg", "kuang_1", {11, 8, 96, 96}).untouched(),
                      panel("item_plate", "suCaiDi_hui", {11, 8, 96, 96}).untouched(),
                      control<ItemIcon>("item_image", {16, 13, 86, 86}),
                      richText("item_image_name", {15, 12, 88, 66}).untouched(),
                      label("item_name", "ht_24_lc_stroke", {118, 4, 300, 32}),
                      control<TimeLeft>("have_time", {400, 2, 186, 26}).inFont("ht_18_rc").colour("gold"),
                      richText("sell_money", {122, 42, 320, 28}).untouched(),
                      label("buy_number", "ht_18_lc", {122, 72, 180, 28}).colour("navajowhite"),
                      label("solo_buy_num", "ht_18_rc", {250, 72, 196, 28}).colour("lime"),
                      button("item_buy", "anNiu13_default", {462, 32, 124, 60}).says("BUY"),
                  },
                  {&BlackMarketFrame::fillRow, this});
    offers.on("item_buy", {&BlackMarketFrame::onOpenBuy, this});
    whileShown(BLACK_MARKET_LIST_RETURN, &BlackMarketFrame::onRevGetTypeList);
    whileShown(HERO_INFO_UPDATE, &BlackMarketFrame::onMoney);
    closesInto = "DealFrame/blackMarket_btn";
    beginsAnew = true;
  }

  void onHide() override {
    elem<EmptyScene>("nobody").leave();
    MarketWnd::onHide();
  }

  void closeWnd() override {
    elem<EmptyScene>("nobody").stand();
    MarketWnd::closeWnd();
  }

  // Asks anew each time, even for the tab already shown, since stock and daily limits change on
  // the server.
  void openTab(int number) override {
    curType = number == 1 ? DEAL_GOODS : DEAL_MATERIAL;
    Send<C2G_ITEM_BLACK_MARKET_LIST>({.getType = curType});
  }

  void onRevGetTypeList(const G2C_ITEM_BLACK_MARKET_LIST& list) {
    // The player may have changed tabs while the answer was on its way; a list for the tab he left
    // must not appear under the other.
    if (list.getType != curType) return;
    std::vector<BlackMarketRow> known = list.blackMarketList;  // an older client does not know every item
    // fillRow() uses the previewed item without asking whether there is one, so an offer without a
    // template must not get that far.
    std::erase_if(known, [](const BlackMarketRow& offer) {
      return !ItemSystem::getInstance().getItemTemplateInfo(offer.itemEntry);
    });
    auto& nobody = elem<EmptyScene>("nobody");
    nobody.leave();  // the mascot tells again that it is empty
    // The list goes to its top when its type changes. A fresh list of the same type, as after a
    // purchase, leaves the player where he was.
    if (becomes(listed, curType)) elem<Scroll>("Scroll").setOffset(0);
    if (known.empty()) nobody.enter(Localize_cns("BLACK_MARKET_CONTENT3"));
    // Measured before the rows are moved away. Three offers make 360; a list shorter than the view
    // is stretched to the view's height below.
    const float length = LINE * float(known.size());
    offers.show(std::move(known));
    elem<Scroll>("Scroll").setContentSize(Size{LIST.w, std::max(length, LIST.h)});
  }

  void onMoney() { offers.refresh(); }  // more can be bought, or less

  void fillRow(ElemList& elems, const BlackMarketRow& offer) {
    const Own<Item> item = ItemSystem::getInstance().preview(offer.itemEntry);
    const bool isMaterial = item->ref->type == ITEM_TYPE_MATERIAL;  // its name stands on a plate
    auto& icon = elems.get<ItemIcon>("item_image");
    // The icon draws no frame of its own: its frame goes to the picture behind it, which can then
    // be hidden for materials. This has to be set before the icon is shown.
    icon.isFramed = false;
    icon.show(*item);
    elems.get("item_image_bg").setImage(icon.frame());
    elems.get("item_image_bg").setVisible(!isMaterial);
    showPlate(icon, elems.get("item_plate"), elems.get<RichDisplayer>("item_image_name"),
              isMaterial ? item->getName() : "");
    showItemName(elems.get("item_name"), *item);
    AddRdContent(elems.get<RichDisplayer>("sell_money"), Localize_cns("PRICE_TITLE") + ":" + priceOf(offer),
                 {.defalut_font = "ht_20_lc", .default_color = "ublack", .no_change_font = true});
    elems.get("buy_number").setTitle(Localize_cns("ITEM_SELL_NUMBER") + ":" + std::to_string(offer.curCount));
    elems.get("solo_buy_num").setTitle(Localize_cns("JINTIANGOUMAI", offer.limitButCount));
    elems.get("solo_buy_num").setTitleColour(colourNamed(offer.limitButCount > 0 ? "lime" : "red"));
    // Copies hour and minute instead of holding on to the offer, because it is called later, when
    // the list may have been replaced. It ignores the time handed to it and asks the server's
    // clock again.
    const auto tellTime = [hour = offer.timeHour, minute = offer.timeMinute](int64_t) {
      const std::string time = getHaveTime(hour, minute);
      return time.empty() ? "" : Localize_cns("BLACK_MARKET_CONTENT1") + time;
    };
    elems.get<TimeLeft>("have_time").show(tellTime, GetServerTime());
    // The button follows the same judgement that onOpenBuy() makes, so the two cannot disagree
    // about an offer.
    elems.get("item_buy").setGrey(!refusal(offer).empty());
  }

  // What is neither coins nor diamonds only its server knows: no question may call it by either name.
  static bool isMoney(const Price& price) { return price.currency == IN_COINS || price.currency == IN_DIAMONDS; }
  // With 300 coins, a price of 500 coins comes out red. A price of 500 in some other currency is
  // the bare number and is not marked, as nobody here knows what the hero has of it.
  static std::string priceOf(const BlackMarketRow& offer) {
    const Price& price = offer.itemPrize;
    if (!isMoney(price)) return std::to_string(price.amount);
    return isTooDear(price) ? "#red" + sumText(price) + "#rf" : sumText(price);
  }
  // An unknown currency is not too dear, which leaves that decision to the server.
  static bool isTooDear(const Price& price) {
    return isMoney(price) && GetHeroProperty(price.currency == IN_COINS ? HERO_COINS : HERO_DIAMONDS) < price.amount;
  }

  // Why the hero cannot buy it now; empty when he can.
  static std::string refusal(const BlackMarketRow& offer) {
    // Stock is asked first, then the hero's daily limit, then his money, and the first that fails
    // gives the reason. The last line is reached with coins or diamonds alone, since isTooDear()
    // holds for no other currency; "not coins" therefore means diamonds there.
    const bool coins = offer.itemPrize.currency == IN_COINS;
    if (offer.curCount <= 0) return Localize_cns("BLACK_MARKET_CONTENT4");
    if (offer.limitButCount <= 0) return Localize_cns("BLACK_MARKET_CONTENT5");
    if (!isTooDear(offer.itemPrize)) return "";
    return Localize_cns(coins ? "DO_NOT_HAVE_ENOUGH_MONEY" : "DO_NOT_HAVE_ENOUGH_GOLD") + "，" +
           Localize_cns("BLACK_MARKET_CONTENT6");
  }

  void onOpenBuy(const BlackMarketRow& offer) {
    const int64_t price = offer.itemPrize.amount;
    const bool coins = offer.itemPrize.currency == IN_COINS, isKnown = isMoney(offer.itemPrize);
    // Judged again at the touch: what the row showed may be older than the hero's purse.
    if (const std::string why = refusal(offer); !why.empty()) return MsgSystem::AddTagTips(why);
    // An offer without a positive price raises no question and sends nothing.
    if (price <= 0) return;
    // The question names coins or diamonds where it can and no currency otherwise. Its handler
    // keeps just the entry number, because a new list may replace the offer while the question
    // stands.
    askPrice(Localize_cns(coins     ? "CASH_BUY_CONFIRM"
                          : isKnown ? "GOLD_BUY_CONFIRM"
                                    : "BLACK_MARKET_BUY",
                          price, ItemSystem::getInstance().getItemName(offer.itemEntry)) +
                 "#br" + purposeText(offer.itemEntry),
             {[entry = offer.itemEntry] { Send<C2G_ITEM_BLACK_MARKET_SALE>({.buyItemEntry = entry}); }, this});
  }

  // curType is what was asked for last, listed is what the rows show. They differ between the
  // touch on a tab and the server's answer.
  DealGoods curType = DEAL_GOODS, listed = DEAL_GOODS;  // the rows stay until the others have come
  RecordList<BlackMarketRow> offers;
};

REGISTER_WND(BlackMarketFrame);
// The number that a way brings is the tab to open, 1 for goods.
const WayPage WAY("BlackMarketFrame", [](int tab) { windowOf<BlackMarketFrame>().showAt(tab); });

}  // namespace

void showBlackMarketFrame() { windowOf<BlackMarketFrame>().showWnd(); }
