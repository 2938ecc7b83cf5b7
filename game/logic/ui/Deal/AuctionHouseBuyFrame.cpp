/*
 * Lets the player bid on one auction by choosing how many steps to go above its current price.
 * showAuctionHouseBuyFrame passes a record to setInfoAndShow, which keeps a copy and opens the
 * window; the prices shown come from that copy and the count picker. Confirming goes through
 * refusal, then the hero's diamonds, then the top price, and ends in sendMsgToAuction, which sends
 * the bid and slides the window out.
 */
#include "game/logic/ui/Deal/AuctionHouseBuyFrame.h"

#include <algorithm>

#include "game/logic/deal/AuctionSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct AuctionHouseBuyFrame final : SlideWnd {
  // The window closes before the record under it changes. Showing it then runs onShow, which puts
  // the way of bidding and the count back to their start.
  void setInfoAndShow(const AuctionRecord& auction) {
    hideWnd();
    saveSellItemInfo = auction;
    showWnd();
  }
  // An uId of 0 means that no auction has been chosen yet.
  bool hasSubject() const override { return saveSellItemInfo.uId; }

  void onLoad() override {
    buildScreen("AH_TITLE2", {.layer = Layer::Modal, .size = {640, 760}});
    CreateElem({
        panel("item_bg", "wuPinhengTiao", {24, 80, 592, 140}),
        control<ItemIcon>("icon", {44, 106, 90, 90}).untouched(),
        label("name", "ht_24_lc_stroke", {154, 90, 440, 34}),
        richText("info", {154, 130, 446, 80}),
        control<TimeLeft>("time", {60, 236, 520, 30}).inFont("ht_24_lc").colour("ublack"),
        richText("state", {60, 270, 520, 34}),
        richText("about", {60, 302, 520, 72}).untouched(),
        tab("way"),
        tickBox("single", {60, 374, 520, 50}).says("AH_CONTENT2", "ht_24_lc").of("way"),
        tickBox("raising", {60, 424, 520, 50}).says("AH_CONTENT3", "ht_24_lc").of("way"),
        richText("steps", {40, 480, 560, 36}),
        control<CountPicker>("count", {34, 540, 466, 64}).on(SLIDER_MOVE, &AuctionHouseBuyFrame::showSteps),
        button("max_btn", "anNiu7_default", {510, 541, 100, 62})
            .says("MOST")
            .on(MOUSE_DOWN, &AuctionHouseBuyFrame::onClickMax),
        button("sure_btn", "anNiu2_default", {212, 650, 214, 79}, &AuctionHouseBuyFrame::onClickSure)
            .says("CONFIRM_INFO"),
    });
    elem<RichDisplayer>("steps").setCentred(true, true);
    elem<CountPicker>("count").setSteps(1, 1, false);
    // At least one step, so that a bid cannot merely repeat the current price.
    elem<CountPicker>("count").setRange(1, MOST_BID_STEPS);
    elem<CountPicker>("count").hideNumber();
    refreshOn(PET_LIST_UPDATE);  // it may be a charm for one that he has just called
  }

  void onShow() override {
    BaseWnd::onShow();  // in its place at once
    elem<Tab>("way").select(0);
    elem<CountPicker>("count").choose(1);
  }
  int step() const { return AuctionSystem::good(saveSellItemInfo.entryId).step(); }
  // 0 stands for an auction without a top price, so callers test it before they compare with it.
  int most() const { return AuctionSystem::getAHItemMaxPrize(saveSellItemInfo.entryId); }
  bool isLeading() const { return saveSellItemInfo.curPlyaer == GetHeroProperty(HERO_ID); }

  void refresh() override {
    const AuctionRecord& auction = saveSellItemInfo;
    elem<ItemIcon>("icon").show(auction.entryId);
    elem("name").setTitle(ItemSystem::getInstance().getItemName(auction.entryId));
    std::string info = Localize_cns("AH_CONTENT17", auction.basePrize, step()) + "#br" +
                       Localize_cns("AH_CONTENT11", auction.curPrize);
    if (most()) info += "#space" + Localize_cns("AH_CONTENT28", most());
    AddRdContent(elem<RichDisplayer>("info"), info, {.defalut_font = "ht_20_lc", .default_color = "ublack"});
    elem<TimeLeft>("time").show("AH_CONTENT9", auction.endTime);
    AddRdContent(elem<RichDisplayer>("state"),
                 Localize_cns("AH_CONTENT18", isLeading() ? "#DIAMOND " + std::to_string(auction.curPrize)
                                                          : Localize_cns("AH_CONTENT19")),
                 {.default_color = "ublack"});
    AddRdContent(elem<RichDisplayer>("about"), purposeText(auction.entryId),
                 {.defalut_font = "ht_18_lc", .default_color = "ublack"});
    // The reason doubles as a flag: the button is grey whenever there is one, and onClickSure
    // tells it if the button is clicked.
    elem("sure_btn").setGrey(refusal());
    showSteps();
  }

  // --- by how many steps his bid is above the last one

  int steps() const { return elem<CountPicker>("count").count(); }
  // At a price of 1000 with a step of 50, three steps give 1150. The sum may lie above the top
  // price; onClickSure deals with that.
  int newPrice() const { return saveSellItemInfo.curPrize + step() * steps(); }
  void showSteps() {
    AddRdContent(elem<RichDisplayer>("steps"), Localize_cns("AH_CONTENT21", steps(), step() * steps(), newPrice()));
  }
  // Takes the highest count whatever the top price is, and renews the text beneath to match.
  void onClickMax() {
    elem<CountPicker>("count").choose(MOST_BID_STEPS);
    showSteps();
  }

  // --- the bid

  const char* refusal() const {
    // Without the test for a top price, an auction that has none would count as sold at a price of
    // 0. Being sold is checked before leading, so whoever leads a finished auction reads that it
    // is sold.
    const bool isSold = most() && saveSellItemInfo.curPrize == most();
    return isSold ? "AH_CONTENT33" : isLeading() ? "AH_CONTENT26" : nullptr;
  }
  void onClickSure() {
    if (const char* why = refusal()) return tip(why);
    // The hero needs no more than the top price: with a limit of 1100 and a new price of 1150,
    // 1100 diamonds are enough.
    const int limit = most(), held = limit ? std::min(newPrice(), limit) : newPrice();
    // With too few diamonds the pay window opens and nothing is sent.
    if (GetHeroProperty(HERO_DIAMONDS) < held) {
      showPayFrame();
      slideOut();
      return tip("AH_CONTENT20");
    }
    // A bid that just reaches the limit goes out at once. Only one above it asks first, naming the
    // limit.
    if (!limit || newPrice() <= limit) return sendMsgToAuction();
    ask(Localize_cns("AH_CONTENT32", limit), {&AuctionHouseBuyFrame::sendMsgToAuction, this});
  }

  void sendMsgToAuction() {
    // Also runs as the answer to the question in onClickSure, and the window may have closed while
    // that stood open.
    if (!isVisible()) return;
    // Sends the number of steps and not their sum, along with the price they were counted from: 3
    // and 1000 for a bid of 1150 at a step of 50.
    Send<C2G_AUCTION_ITEM_PRIZE>({.itemUid = saveSellItemInfo.uId,
                                  .isAutoPrize = elem<CheckBox>("raising").isChecked(),
                                  .addPrize = steps(),
                                  .curPrize = saveSellItemInfo.curPrize});
    slideOut();
  }

  AuctionRecord saveSellItemInfo;  // as it was when the player chose it
};

REGISTER_WND(AuctionHouseBuyFrame);

}  // namespace

void showAuctionHouseBuyFrame(const AuctionRecord& auction) {
  windowOf<AuctionHouseBuyFrame>().setInfoAndShow(auction);
}
