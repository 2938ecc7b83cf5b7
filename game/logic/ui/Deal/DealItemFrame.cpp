#include "game/logic/ui/Deal/DealItemFrame.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int MOST_TRADED = 100, FOR_THE_PLAYER = 2;
constexpr float CARD_TOP = 72, MOST_CARD = 520, PANEL = 210;

// How many of the item make one result.
int unitOf(const Item& item, const Deal& deal) {
  if (deal.type == DEAL_COMPOSE_PAIR) return int(item.ref->effects[size_t(1)][size_t(1)].whole());
  if (deal.type == DEAL_COMPOSE_STONE) return int(item.ref->effects[size_t(1)].whole());
  return deal.changeInfo;
}

struct DealItemFrame final : SlideWnd {
  void setItemAndShow(const Item& item, const Deal& wanted, Handler<int> func) {
    hideWnd();
    subject = make<Item>();
    subject->data = item.data;
    subject->ref = item.ref;
    deal = wanted;
    deal.changeInfo = unitOf(item, deal);
    callback = std::move(func);
    curNum = 0;
    showWnd();
  }

  bool hasSubject() const override { return subject != nullptr; }
  bool isTrade() const { return deal.type == DEAL_SELL || deal.type == DEAL_BUY; }
  bool sellsEquipment() const { return deal.type == DEAL_SELL && subject->ref->isEquip(); }

  void onLoad() override {
    Own<ItemCard> card = make<ItemCard>("card");
    card->setPos(22, CARD_TOP);
    card->setSize(590, 0);
    card->show(*subject, MOST_CARD);
    const float numbers = CARD_TOP + card->h() + 10, sure = numbers + (sellsEquipment() ? 10 : PANEL);
    SetLookAndFeelWindow("Wnd/template13", Rect{0, 0, 635, sure + 104});
    mRootFrame->attach(std::move(card));
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    elem("return").on(MOUSE_UP, {&DealItemFrame::slideOut, this});
    const char* verb = deal.type == DEAL_SELL  ? "SELL_TITLE"
                       : deal.type == DEAL_BUY ? "BUY"
                       : deal.type == DEAL_USE ? "USE"
                                               : "COMPOSE";
    elem("title").setTitle(Localize_cns(verb));
    CreateElem({
        area("moneyFrame", {0, numbers, 635, PANEL}),
        label("choose_title", "ht_24_lc", {60, 10, 260, 40})
            .in("moneyFrame")
            .text(Localize_cns(verb) + " " + Localize_cns("DEAL_SHULIANG")),
        richText("choose_num", {330, 10, 240, 40}).in("moneyFrame"),
        button("up_btn", "jianHao_minus", {50, 70, 64, 64}, &DealItemFrame::onMinus).in("moneyFrame"),
        slider("choose_slider", {130, 80, 374, 44}, &DealItemFrame::onSliderChange).in("moneyFrame"),
        button("next_btn", "jiaHao_plus", {520, 70, 64, 64}, &DealItemFrame::onPlus).in("moneyFrame"),
        richText("choose_money", {60, 150, 515, 40}).in("moneyFrame"),
        button("sure_btn", "anNiu2_default", {212, sure, 210, 84}, &DealItemFrame::onCliclBtn)
            .says(verb, "ht_28_cc_stroke_saddlebrown"),
    });
    for (const char* line : {"choose_num", "choose_money"}) elem<RichDisplayer>(line).setCentred(true, true);
    unfold = make<FrameExplodeAction>(elem("moneyFrame"), elem("sure_btn"), Handler<>{});
    refreshOn(HERO_INFO_UPDATE, ITEM_UPDATE, ITEM_LIMIT_UPDATE);
  }

  void onShow() override {
    if (deal.type == DEAL_BUY && !TradeSystem::getInstance().isLimitKnown()) Send<C2G_ITEM_TRADE_LIMIT>();
    SlideWnd::onShow();
  }

  // --- the bounds

  int64_t money() const { return GetHeroProperty(price().currency == DIAMONDS ? HERO_DIAMONDS : HERO_COINS); }
  Price price() const {
    Price unit = deal.type == DEAL_BUY ? deal.pirce.buy_price : deal.pirce.sell_price;
    if (deal.type == DEAL_SELL) unit.amount = marketWorth(unit.amount, *subject->ref, subject->quality());
    return unit;
  }

  int owned() const {  // it may be gone meanwhile
    const Item* item = ItemSystem::getInstance().find(subject->data.id);
    return item ? item->data.count : 0;
  }

  int most() const {
    const TradeRow& row = deal.pirce;
    const TradeSystem& trade = TradeSystem::getInstance();
    const int entry = subject->data.entry;
    switch (deal.type) {
      case DEAL_SELL:
        return std::min({owned(), MOST_TRADED, row.sell_max == -1 ? MOST_TRADED : row.sell_max - row.sell_count,
                         trade.leftToSell(entry).value_or(MOST_TRADED)});
      case DEAL_BUY: {
        const int stock = std::min({MOST_TRADED, row.buy_max == -1 ? MOST_TRADED : row.buy_count,
                                    trade.leftToBuy(entry).value_or(MOST_TRADED)});
        // Too poor for one piece, the player is sent to where money can be had.
        if (price().amount < 1) return 0;  // it is not for sale
        return std::min<int>(stock, int(std::clamp<int64_t>(money() / price().amount, 1, MOST_TRADED)));
      }
      default: return deal.changeInfo > 0 ? owned() / deal.changeInfo : 0;
    }
  }

  // What was chosen stays, within the new bounds.
  void refresh() override {
    maxNum = std::max(most(), 0);
    const bool opening = curNum == 0;
    const bool fromMost = deal.type != DEAL_BUY && deal.type != DEAL_USE;
    curNum = opening && fromMost ? maxNum : std::clamp(curNum, std::min(1, maxNum), maxNum);
    elem("moneyFrame").setVisible(!sellsEquipment());
    elem("sure_btn").setEnabled(maxNum > 0);
    for (const char* name : {"up_btn", "next_btn", "choose_slider"}) elem(name).setEnabled(maxNum > 1);
    elem<Slider>("choose_slider").setRange(std::min(1, maxNum), maxNum);
    showNumber();
  }

  void showNumber() {
    elem<Slider>("choose_slider").setValue(curNum);
    AddRdContent(elem<RichDisplayer>("choose_num"),
                 format("#lime%s/#navajowhite%s", XmlConverter::escape(std::to_string(curNum)),
                        XmlConverter::escape(std::to_string(maxNum))));
    const std::string amount = isTrade()
                                   ? Localize_cns(deal.type == DEAL_SELL ? "GAIN_TITLE" : "NEED_TITLE") + ": " +
                                         (deal.type == DEAL_SELL ? "+" : "") + std::to_string(price().amount * curNum) +
                                         (price().currency == DIAMONDS ? " #DIAMOND" : " #PRIZE_JINBI")
                                   : Localize_cns("CAMPAIGN_EXCITE_ITEM_NUM", deal.changeInfo * curNum);
    AddRdContent(elem<RichDisplayer>("choose_money"), amount, {.default_color = "navajowhite"});
  }

  void choose(int number) {
    curNum = std::clamp(number, std::min(1, maxNum), maxNum);
    showNumber();
  }
  void onMinus() { choose(curNum - 1); }
  void onPlus() { choose(curNum + 1); }
  void onSliderChange(const GuiArgs& args) { choose(args.index); }

  // --- the deal

  void onCliclBtn() {
    Control& numbers = elem("moneyFrame");
    if (!numbers.isVisible() && !sellsEquipment()) {  // folded by a second thought
      numbers.setVisible(true);
      return unfold->showAction();
    }
    const bool resells = deal.type == DEAL_SELL && subject->data.source == ItemRecord::FROM_MARKET &&
                         deal.pirce.buy_price.amount < price().amount;
    if (!resells) return onClickSure();
    MsgSystem::ConfirmDialog(Localize_cns("DEALHINI3"), {[this](bool yes) {
                                                           if (!isVisible()) return;
                                                           yes ? onClickSure() : elem("moneyFrame").setVisible(false);
                                                         },
                                                         this});
  }

  void onClickSure() {
    if (curNum < 1) return;
    if (deal.type == DEAL_BUY && money() < price().amount * curNum) return sendToBank();
    const Handler<int> chosen = callback;  // it may open the next dialog
    const int count = curNum;
    hideWnd();
    GameSound::playEffect("effect_jiaoyi");
    chosen(count);
  }

  void sendToBank() {
    const bool diamonds = price().currency == DIAMONDS;
    MsgSystem::AddTagTips(Localize_cns(diamonds ? "DO_NOT_HAVE_ENOUGH_GOLD" : "DO_NOT_HAVE_ENOUGH_MONEY"));
    diamonds ? showPayFrame(FOR_THE_PLAYER) : showGlodAndPowerBuyFrame(BUY_COINS);
  }

  Own<Item> subject;  // a copy: the caller's may go
  Deal deal;
  Handler<int> callback;
  int maxNum = 0, curNum = 0;
  Own<FrameExplodeAction> unfold;
};

REGISTER_WND(DealItemFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showDealItemFrame(const Item& item, const Deal& deal, Handler<int> callback) {
  windowOf<DealItemFrame>().setItemAndShow(item, deal, std::move(callback));
}
