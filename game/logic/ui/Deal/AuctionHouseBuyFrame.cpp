#include "game/logic/ui/Deal/AuctionHouseBuyFrame.h"

#include <algorithm>

#include "game/logic/deal/AuctionSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/TimeLeft.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int FOR_THE_PLAYER = 2, REPEAT_MS = 1;
enum Options { SINGLE = 1, RAISING };

struct AuctionHouseBuyFrame final : SlideWnd {
  void setInfoAndShow(const AuctionRecord& auction) {
    hideWnd();
    saveSellItemInfo = auction;
    showWnd();
  }
  bool hasSubject() const override { return saveSellItemInfo.uId; }

  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template13", Rect{0, 0, 640, 760});
    mRootFrame->centre();
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    elem("title").setTitle(Localize_cns("AH_TITLE2"));
    elem("return").on(MOUSE_UP, {&AuctionHouseBuyFrame::slideOut, this});
    CreateElem({
        panel("item_bg", "wuPinhengTiao", {24, 80, 592, 140}),
        control<ItemIcon>("icon", {44, 106, 90, 90}),
        label("name", "ht_24_lc_stroke", {154, 90, 440, 34}),
        richText("info", {154, 130, 446, 80}),
        control<TimeLeft>("time", {60, 236, 520, 30}).inFont("ht_24_lc").colour("lime"),
        richText("state", {60, 270, 520, 34}),
        checkBox("choose1", "gouxuan_tab", {60, 322, 56, 55}),
        label("choose1_text", "ht_24_lc", {130, 332, 450, 34}).says("AH_CONTENT2"),
        checkBox("choose2", "gouxuan_tab", {60, 390, 56, 55}),
        label("choose2_text", "ht_24_lc", {130, 400, 450, 34}).says("AH_CONTENT3"),
        tab("choose"),
        richText("steps", {40, 468, 560, 36}),
        button("sub_btn", "jianHao_minus", {34, 520, 64, 64}),
        slider("slider", {112, 530, 310, 44}, &AuctionHouseBuyFrame::onSliderChanged),
        button("add_btn", "jiaHao_plus", {436, 520, 64, 64}),
        button("max_btn", "anNiu7_default", {510, 520, 100, 62})
            .text("MAX")
            .on(MOUSE_DOWN, &AuctionHouseBuyFrame::onClickMax),
        button("sure_btn", "anNiu2_default", {212, 650, 214, 79}, &AuctionHouseBuyFrame::onClickSure).says("SURE"),
    });
    for (int i = 0; i < 2; ++i) {
      const std::string option = "choose" + std::to_string(i + 1);
      elem<Tab>("choose").addItem(elem<CheckBox>(option));
      elem(option + "_text").on(MOUSE_UP, {[this, i] { elem<Tab>("choose").select(i); }, this});
    }
    elem<Slider>("slider").setRange(1, MOST_BID_STEPS);
    elem<RichDisplayer>("steps").setCentred(true, true);
    for (const auto& [name, by] : {std::pair("sub_btn", -1), {"add_btn", 1}}) {
      elem(name).on(MOUSE_DOWN, {[this, by] { choose(curAddPrize + by); }, this});
      elem(name).on(LONG_PRESS, {[this, by] { speedUp(by); }, this});
    }
    whileShown(ROOTWINDOW_MOUSE_UP, &AuctionHouseBuyFrame::clearFastTimer);
  }

  void onShow() override { BaseWnd::onShow(); }  // in its place at once
  void onHide() override {
    clearFastTimer();
    SlideWnd::onHide();
  }

  int step() const { return AuctionSystem::good(saveSellItemInfo.entryId).step(); }
  int most() const { return AuctionSystem::getAHItemMaxPrize(saveSellItemInfo.entryId); }
  int newPrice() const { return saveSellItemInfo.curPrize + step() * curAddPrize; }
  bool isLeading() const { return saveSellItemInfo.curPlyaer == GetHeroProperty(HERO_ID); }

  void refresh() override {
    const AuctionRecord& auction = saveSellItemInfo;
    elem<ItemIcon>("icon").show(auction.entryId);
    elem("name").setTitle(ItemSystem::getInstance().getItemName(auction.entryId));
    std::string info = Localize_cns("AH_CONTENT17", auction.basePrize, step()) + "#br" +
                       Localize_cns("AH_CONTENT11", auction.curPrize);
    if (most()) info += "#space#space" + Localize_cns("AH_CONTENT28", most());
    AddRdContent(elem<RichDisplayer>("info"), info, {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    elem<TimeLeft>("time").show("AH_CONTENT9", auction.endTime);
    AddRdContent(elem<RichDisplayer>("state"),
                 Localize_cns("AH_CONTENT18", isLeading() ? "#DIAMOND " + std::to_string(auction.curPrize)
                                                          : Localize_cns("AH_CONTENT19")));
    elem<Tab>("choose").select(0);
    choose(1);
  }

  // --- the steps

  void choose(int steps) {
    curAddPrize = std::clamp(steps, 1, MOST_BID_STEPS);
    elem<Slider>("slider").setValue(curAddPrize);
    AddRdContent(elem<RichDisplayer>("steps"),
                 Localize_cns("AH_CONTENT21", curAddPrize, step() * curAddPrize, newPrice()));
  }
  void onSliderChanged(const GuiArgs& args) { choose(args.index); }
  void onClickMax() { choose(MOST_BID_STEPS); }
  void speedUp(int by) {
    fastTimer.start(REPEAT_MS, {[this, by] { choose(curAddPrize + by); }, this});
  }
  void clearFastTimer() { fastTimer.stop(); }

  // --- the bid

  void onClickSure() {
    const int limit = most(), held = limit ? std::min(newPrice(), limit) : newPrice();
    if (limit && saveSellItemInfo.curPrize == limit) return MsgSystem::AddTagTips(Localize_cns("AH_CONTENT33"));
    if (isLeading()) return MsgSystem::AddTagTips(Localize_cns("AH_CONTENT26"));
    if (GetHeroProperty(HERO_DIAMONDS) < held) {
      showPayFrame(FOR_THE_PLAYER);
      slideOut();
      return MsgSystem::AddTagTips(Localize_cns("AH_CONTENT20"));
    }
    if (!limit || newPrice() <= limit) return sendMsgToAuction();
    MsgSystem::ConfirmDialog(Localize_cns("AH_CONTENT32", limit), {[this](bool yes) {
                                                                     if (yes && isVisible()) sendMsgToAuction();
                                                                   },
                                                                   this});
  }

  void sendMsgToAuction() {
    Send<C2G_AUCTION_ITEM_PRIZE>({.itemUid = saveSellItemInfo.uId,
                                  .isAutoPrize = elem<Tab>("choose").selected() + SINGLE == RAISING,
                                  .addPrize = curAddPrize,
                                  .curPrize = saveSellItemInfo.curPrize});
    slideOut();
  }

  AuctionRecord saveSellItemInfo;  // as it was when the player chose it
  int curAddPrize = 1;
  TimerOwner fastTimer;
};

REGISTER_WND(AuctionHouseBuyFrame);

}  // namespace

void showAuctionHouseBuyFrame(const AuctionRecord& auction) {
  windowOf<AuctionHouseBuyFrame>().setInfoAndShow(auction);
}
