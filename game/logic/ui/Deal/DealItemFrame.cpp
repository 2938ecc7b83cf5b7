/*
 * Asks how many of an item to sell, buy, use or compose, and gives the number to the caller's
 * callback; the deal itself is the caller's work. setItemAndShow() keeps a copy of the item and
 * the deal, and onLoad() lays the window out by them. most() is the bound from which the picker's
 * range, the button and the refusal follow, and refresh() works it out again when money or limits
 * change. A press on the button passes onCliclBtn(), onClickSure() and conclude(), with questions
 * on the way where a sale needs a second thought.
 */
#include "game/logic/ui/Deal/DealItemFrame.h"

#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Bounds one sale or purchase; using and composing are bounded by what he owns.
constexpr int MOST_TRADED = 100;
constexpr float CARD_TOP = 72, BANNER = 60, CARD = 470, SUIT_CARD = 640, PANEL = 210;

// How many of the item make one result.
int unitOf(const Item& item, const Deal& deal) {
  // Composing reads the number from the item's effects. Other deals keep the changeInfo they came
  // with.
  if (deal.type == DEAL_COMPOSE_PAIR) return int(item.ref->effects[1][1].whole());
  if (deal.type == DEAL_COMPOSE_STONE) return int(item.ref->effects[1].whole());
  return deal.changeInfo;
}

struct DealItemFrame final : SlideWnd {
  // Subject and deal must be complete before showWnd(), since onLoad() chooses layout and words by
  // them. unitOf() reads the deal, so that is copied first. Dropping chosen lets the new deal
  // begin with its own number.
  void setItemAndShow(const Item& item, const Deal& wanted, Handler<int> func) {
    hideWnd();
    subject = make<Item>();
    subject->data = item.data;
    subject->ref = item.ref;
    deal = wanted;
    deal.changeInfo = unitOf(item, deal);
    callback = std::move(func);
    chosen.reset();
    showWnd();
  }

  bool hasSubject() const override { return subject != nullptr; }
  bool isTrade() const { return deal.type == DEAL_SELL || deal.type == DEAL_BUY; }
  // Equipment is sold without the panel of numbers, and its card gets that room.
  bool sellsEquipment() const { return deal.type == DEAL_SELL && subject->ref->isEquip(); }

  void onLoad() override {
    const SuitTemplate* suit = ItemSystem::getInstance().suit(subject->data.entry);
    // The banner of a suit pushes everything down: top 132, card 640, button at 796 in a window of
    // 915. Without a suit it is 72, 470 and 566 in 685.
    const float top = CARD_TOP + (suit ? BANNER : 0), height = suit ? SUIT_CARD : CARD, sure = top + height + 24;
    const char* verb = deal.type == DEAL_SELL  ? "SELL_TITLE"
                       : deal.type == DEAL_BUY ? "BUY"
                       : deal.type == DEAL_USE ? "USE"
                                               : "COMPOSE";
    buildScreen(verb, {.layer = Layer::Modal, .size = {635, suit ? 915.f : 685.f}});
    CreateElem({
        panel("card_bg", "tips_xinXiDi", {22, top, 590, height}),
        control<ItemCard>("card", {22, top, 590, 0}),
        area("moneyFrame", {0, top + height - PANEL, 635, PANEL}),
        label("choose_title", "ht_24_cc", {50, 0, 534, 40})
            .in("moneyFrame")
            .text(Localize_cns(verb) + Localize_cns("DEAL_SHULIANG")),
        control<CountPicker>("count", {50, 44, 534, 110}).in("moneyFrame").on(SLIDER_MOVE, &DealItemFrame::onChoose),
        label("choose_title1", "ht_24_rc", {50, 160, 220, 40}).in("moneyFrame"),
        picture("choose_Image", "jinBi_xiao", {280, 166, 28, 28}).in("moneyFrame"),
        label("choose_money", "ht_24_lc", {0, 160, 260, 40}).in("moneyFrame").colour("navajowhite"),
        button("sure_btn", "anNiu2_default", {212, sure, 210, 84}, &DealItemFrame::onCliclBtn)
            .says(verb, "ht_28_cc_stroke_saddlebrown"),
    });
    auto& card = elem<ItemCard>("card");
    card.isOfDeal = true;
    card.setImage("");
    // Where numbers are asked, the card leaves the lowest 210 to their panel: 260 of 470 remain.
    card.show(*subject, height - (sellsEquipment() ? 0 : PANEL));
    if (suit)
      CreateElem({
          panel("suit_bg", "tips_xinXiDiTiao", {22, CARD_TOP - 2, 590, BANNER - 4}),
          picture("suit", "CQtaoZhuang", {250, 2, 40, 40}).in("suit_bg"),
          picture("suit_name", suit->image, {300, 2, 40, 40}).in("suit_bg"),
      });
    elem<CountPicker>("count").keepClear();
    elem<CountPicker>("count").slideFromNone();
    elem("count").child("choose_num")->setTitleColour(colourNamed("lime"));
    limit();
    // Brings back the player's number after a reload. The range has to be set before, by limit().
    if (chosen) elem<CountPicker>("count").choose(*chosen);
    unfold = make<FrameExplodeAction>(elem("moneyFrame"), elem("sure_btn"), Handler<>{});
    refreshOn(HERO_INFO_UPDATE, ITEM_LIMIT_UPDATE);
    pressOnReturn(elem("count"), elem("sure_btn"));
    followKeyboard();
  }

  void askServer() override {
    // The daily limits are fetched for a purchase, and not again once they are known.
    if (deal.type == DEAL_BUY && !TradeSystem::getInstance().isLimitKnown()) Send<C2G_ITEM_TRADE_LIMIT>();
  }

  // --- the bounds

  int64_t money() const { return GetHeroProperty(price().item() == DIAMONDS ? HERO_DIAMONDS : HERO_COINS); }
  Price price() const {
    Price unit = deal.type == DEAL_BUY ? deal.pirce.buy_price : deal.pirce.sell_price;
    // What a sale brings depends on the item's quality too, while a purchase costs what the row
    // says.
    if (deal.type == DEAL_SELL) unit.amount = marketWorth(unit.amount, *subject->ref, subject->quality());
    return unit;
  }

  int owned() const {  // it may be gone meanwhile
    const Item* item = ItemSystem::getInstance().find(subject->data.id);
    return item ? item->data.count : 0;
  }

  // The difference in allowed() can fall below 0 when more was sold than the limit now permits;
  // that counts as none.
  int most() const { return std::max(0, allowed()); }
  int allowed() const {
    const TradeRow& row = deal.pirce;
    const TradeSystem& trade = TradeSystem::getInstance();
    const int entry = subject->data.entry;
    switch (deal.type) {
      case DEAL_SELL:
        // The tightest bound wins. With 10 owned, a limit of 50 of which 48 are sold, and no daily
        // limit, the bounds are 10, 100, 2 and 100, so he may sell 2.
        return std::min({owned(), MOST_TRADED, row.sell_max == -1 ? MOST_TRADED : row.sell_max - row.sell_count,
                         trade.leftToSell(entry).value_or(MOST_TRADED)});
      case DEAL_BUY: {
        const int stock = std::min({MOST_TRADED, row.buy_max == -1 ? MOST_TRADED : row.buy_count,
                                    trade.leftToBuy(entry).value_or(MOST_TRADED)});
        // Must stand before the division below, which a price of 0 would break.
        if (price().amount < 1) return 0;  // it is not for sale
        // With 100 coins at a price of 30 and a stock of 20 he may take 3. With 20 coins the stock
        // itself is returned, not 0: the button stays enabled, and onClickSure() can send him to
        // where money is had.
        return isTooPoor() ? stock : int(std::min<int64_t>(stock, money() / price().amount));
      }
      // Ten items at three for one result make 3. A unit of 0 allows none instead of dividing by
      // it.
      default: return deal.changeInfo > 0 ? owned() / deal.changeInfo : 0;
    }
  }

  // Gives a reason only when not a single piece can be traded. refresh() asks it for sales and
  // purchases alone.
  const char* refusal() const {
    if (most() > 0) return nullptr;
    const TradeSystem& trade = TradeSystem::getInstance();
    return deal.type == DEAL_BUY ? trade.whySoldOut(deal.pirce) : trade.whyUnsold(deal.pirce, owned());
  }

  // He cannot pay for a single piece. Then "OK" leads him to where money can be had.
  bool isTooPoor() const { return deal.type == DEAL_BUY && money() < price().amount; }

  void limit() {
    // The range starts at 1 as long as one can be had, and is 0 to 0 otherwise.
    elem<CountPicker>("count").setRange(std::min(1, most()), most());
    elem("count").setEnabled(!isTooPoor() && (isTrade() || most() > 0));
    for (const char* part : {"choose_slider", "choose_num"}) elem("count").child(part)->setEnabled(true);
  }
  int count() const { return elem<CountPicker>("count").count(); }

  // The order matters: limit() sets the range before begin() picks a number within it, and
  // showMoney() reckons with that number. begin() is left out once the player has chosen, so news
  // does not overwrite him.
  void refresh() override {
    elem("moneyFrame").setVisible(!sellsEquipment());
    if (isTrade()) setRefusal(elem("sure_btn"), refusal());
    elem("sure_btn").setEnabled(most() > 0);
    elem("sure_btn").setGrey(sellsEquipment() && subject->data.isWorn());  // its pet needs it
    limit();
    if (!chosen) begin();
    showMoney();
  }
  // Buying and using begin with one, selling and composing with all that is possible: 12 stones to
  // sell start at 12.
  void begin() {
    const bool isOne = deal.type == DEAL_BUY || deal.type == DEAL_USE;
    const int first = isOne ? std::min(1, most()) : most();
    if (count() != first) elem<CountPicker>("count").choose(first);  // else he may be about to type
    if (isOne) static_cast<Slider*>(elem("count").child("choose_slider"))->setValue(0);
  }

  void onChoose() {
    chosen = count();
    showMoney();
  }
  void showMoney() {
    // In a trade the unit is the price, so 3 pieces at 40 make 120. Otherwise it is the number of
    // items for one result, so 3 results of 5 need 15.
    const int64_t unit = isTrade() ? price().amount : deal.changeInfo;
    const std::string sum = std::to_string(unit * count());
    elem("choose_title1").setTitle(Localize_cns(deal.type == DEAL_SELL ? "GAIN_TITLE" : "NEED_TITLE") + " :");
    elem("choose_Image").setVisible(isTrade());
    elem("choose_Image").setImage(price().item() == DIAMONDS ? "zhuanShi_xiao" : "jinBi_xiao");
    elem("choose_money").setPos(isTrade() ? 314 : 276, 160);
    elem("choose_money")
        .setTitle(isTrade() ? "+" + sum : Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", int(unit) * count()));
  }

  // --- the deal

  void onCliclBtn() {
    Control& numbers = elem("moneyFrame");
    // The panel is also hidden while equipment is sold, which is no folding; hence the second
    // condition. After a "no" the first press only unfolds the numbers, and the next one deals.
    if (!numbers.isVisible() && !sellsEquipment()) {  // folded by a second thought
      numbers.setVisible(true);
      return unfold->showAction();
    }
    // Asks first when the piece came from the market and the market's price for it is below what
    // this sale brings: bought at 80 and sold at 100 asks, 100 against 100 does not.
    const bool resells = deal.type == DEAL_SELL && subject->data.source == ItemRecord::FROM_MARKET &&
                         deal.pirce.buy_price.amount < price().amount;
    if (!resells) return onClickSure();
    MsgSystem::ConfirmDialog(Localize_cns("DEALHINI3"), {[this](bool yes) {
                                                           // The answer may come after the window has been
                                                           // hidden; then it is dropped. A "no" folds the
                                                           // numbers away, which onCliclBtn() recognises at the
                                                           // next press.
                                                           if (!isVisible()) return;
                                                           yes ? onClickSure() : elem("moneyFrame").setVisible(false);
                                                         },
                                                         this});
  }

  void onClickSure() {
    const int number = count();
    if (number < 1) return;
    // Checks the whole sum, not one piece, against the money he has at this moment.
    if (deal.type == DEAL_BUY && money() < price().amount * number) return sendToBank();
    if (!sellsDear()) return conclude(number);
    // The number is copied into the handler, so what the player agreed to is what is sold, even if
    // the picker moves while the question stands.
    ask(Localize_cns(isMadeStronger(*subject) ? "SELL_RISEN_ONE" : "SELL_NEEDED_ONE"),
        {[this, number] { conclude(number); }, this});
  }
  // The market pays no more for a piece that was worked on.
  bool sellsDear() const {
    return sellsEquipment() && !subject->data.isWorn() && !worthKeeping({subject.get()}).empty();
  }
  // The callback is taken out before the call. If it is filled again afterwards, setItemAndShow()
  // has run in between, and both window and subject belong to the next deal: hiding or clearing
  // them would end it. Otherwise the cleared subject makes hasSubject() false.
  void conclude(int number) {
    refuseHaste();
    const Handler<int> concluded = std::exchange(callback, {});
    concluded(number);
    if (!callback) {  // unless that has begun the next deal in this window
      hideWnd();
      subject.reset();  // no way back leads to a deal that is done
    }
    GameSound::playEffect("effect_jiaoyi");
  }

  // A lack of diamonds and a lack of coins lead to different places; the tip about money goes with
  // the coins.
  void sendToBank() {
    if (price().item() == DIAMONDS) return leadToMore({DIAMONDS});
    showGlodAndPowerBuyFrame(BUY_COINS);
    tip("DO_NOT_HAVE_ENOUGH_MONEY");
  }

  Own<Item> subject;  // a copy: the caller's may go
  // Its changeInfo has been replaced by unitOf(), so it holds the items for one result.
  Deal deal;
  // The number outlasts a battle, and news: they must not put it back to all that he has, just before he sells.
  std::optional<int> chosen;
  // Empty once the deal is concluded, which is how conclude() notices a new one.
  Handler<int> callback;
  Own<FrameExplodeAction> unfold;
};

REGISTER_WND(DealItemFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showDealItemFrame(const Item& item, const Deal& deal, Handler<int> callback) {
  windowOf<DealItemFrame>().setItemAndShow(item, deal, std::move(callback));
}
