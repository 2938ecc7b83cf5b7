/*
 * Puts one kind of item up for auction, for a time the player ticks and at a starting price he
 * types. setInfoAndShow() stores the good's rules in saveSellItemInfo; refresh() displays them and
 * onClickSure() holds the price against them. The price itself is kept nowhere but in the edit
 * field: typed() reads it there, and updateCurPrize() repeats it in the line above. A wrong price
 * leaves the window open with a tip, while a sent order or a lack of diamonds closes it.
 */
#include "game/logic/ui/Deal/AuctionHouseSellFrame.h"

#include "game/logic/deal/AuctionSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct AuctionHouseSellFrame final : SlideWnd {
  // The least price is written after showWnd() because loading ends in forget(), which would clear
  // the field again. The price line then has to be renewed as well, since onShow() drew it from
  // the older text.
  void setInfoAndShow(int entry) {
    hideWnd();
    saveSellItemInfo = AuctionSystem::good(entry);
    showWnd();
    elem<Edit>("edit").setText(std::to_string(saveSellItemInfo.minPrize));
    updateCurPrize();
  }
  // An entry of 0 means that no good has been chosen yet.
  bool hasSubject() const override { return saveSellItemInfo.entryId; }

  void onLoad() override {
    buildScreen("AH_TITLE3", {.layer = Layer::Top, .size = {640, 600}});
    CreateElem({
        panel("item_bg", "wuPinhengTiao", {24, 80, 592, 140}),
        control<ItemIcon>("icon", {44, 106, 90, 90}).untouched(),
        label("name", "ht_24_lc_stroke", {154, 90, 440, 34}),
        richText("info", {154, 130, 446, 80}),
        label("time_title", "ht_24_lc", {40, 236, 240, 34}).says("AH_CONTENT5"),
        richText("price", {300, 236, 300, 34}),
        tab("times"),
        tickBox("time", {60, 272, 480, 48}).of("times").repeated(std::size(AUCTION_TIMES), 1, {0, 56}),
        richText("choice", {50, 0, 200, 48}).in("time").untouched(),
        richText("limit", {300, 290, 300, 110}).untouched(),
        label("base_title", "ht_24_lc", {40, 444, 200, 44}).says("AH_CONTENT27"),
        panel("edit_bg", "shuRuTiao", {240, 440, 360, 52}),
        edit("edit", "ht_24_lc", {256, 444, 330, 44}).hints("AH_CONTENT16"),
        button("sure_btn", "anNiu2_default", {212, 508, 214, 79}, &AuctionHouseSellFrame::onClickSure)
            .says("CONFIRM_INFO"),
    });
    // The tick boxes follow the order of AUCTION_TIMES, and onClickSure() uses the number of the
    // ticked one as an index into the same table.
    for (size_t i = 0; i < std::size(AUCTION_TIMES); ++i) {
      elem<RichDisplayer>("choice", i).setCentred(false, true);
      AddRdContent(elem<RichDisplayer>("choice", i),
                   "#space" + Localize_cns(AUCTION_TIMES[i].text) + "#br" +
                       Localize_cns("AH_CONTENT29", std::to_string(AUCTION_TIMES[i].percent) + "%"),
                   {.defalut_font = "ht_20_lc"});
    }
    AddRdContent(elem<RichDisplayer>("limit"), Localize_cns("AUCTION_OTHERS_PAY", OTHERS_PAY_A_DAY, PLAYERS_PAY_A_DAY),
                 {.defalut_font = "ht_20_lc"});
    elem<Edit>("edit").setDigitsOnly(true);
    // The length allowed is the number of digits in MOST_ASKED: were that 50000, the field would
    // take five.
    elem<Edit>("edit").setLimit(int(std::to_string(MOST_ASKED).size()));
    writeAnew(elem<Edit>("edit"));
    elem("edit").also(GuiEvent::InputEnd, {&AuctionHouseSellFrame::onImeHide, this});
    pressOnReturn(elem("edit"), elem("sure_btn"));
    followKeyboard();
    whileShown(SYSTEM_IME_HIDE, &AuctionHouseSellFrame::onImeHide);  // the field may still wait for more
    forget();
  }

  void onShow() override {
    BaseWnd::onShow();  // in its place at once
    updateCurPrize();
  }
  void forget() override {
    elem<Edit>("edit").clear();
    elem<Tab>("times").select(0);
  }

  void refresh() override {
    const AuctionHouseItemConfig& good = saveSellItemInfo;
    elem<ItemIcon>("icon").show(good.entryId);
    elem("name").setTitle(ItemSystem::getInstance().getItemName(good.entryId));
    std::string info = Localize_cns("AH_CONTENT14", good.minPrize, good.step()) + "#br";
    // A maxPrize of 0 stands for no upper bound, here and in onClickSure().
    if (good.maxPrize) info += Localize_cns("AH_CONTENT28", good.maxPrize) + "#space";
    AddRdContent(elem<RichDisplayer>("info"), info + Localize_cns("AH_CONTENT36", good.charge),
                 {.defalut_font = "ht_20_lc", .default_color = "ublack"});
  }

  // An emptied field leaves the last price standing instead of turning it to 0.
  void onImeHide() {
    if (!elem<Edit>("edit").text().empty()) updateCurPrize();
  }
  // Text that gives no whole number, such as an empty field, counts as 0, which onClickSure()
  // refuses.
  int typed() const { return readWhole<int>(elem<Edit>("edit").text()).value_or(0); }
  void updateCurPrize() {
    auto& price = elem<RichDisplayer>("price");
    AddRdContent(price, Localize_cns("AH_CONTENT15", typed()));
    // Keeps the right edge of the text at 600: a price 120 wide starts at 480. The width is known
    // only after the new text is in, so this comes last.
    price.setPos(600 - price.textSize().w, price.y());
  }

  void onClickSure() {
    updateCurPrize();
    const AuctionHouseItemConfig& good = saveSellItemInfo;
    const int price = typed();
    const Item* item = ItemSystem::getInstance().getItemLogicInfoByEntry(good.entryId);
    // The first fault found is the one told. With a least price of 100 and a highest of 500, 0 and
    // 99 fail for different reasons, 499 passes and 500 fails, because the highest price itself is
    // already too much.
    const char* fault = price == 0                                ? "AH_CONTENT37"
                        : price < good.minPrize                   ? "AH_CONTENT30"
                        : good.maxPrize && price >= good.maxPrize ? "AH_CONTENT31"
                                                                  : nullptr;
    if (fault) return tip(fault);
    // The charge is paid in diamonds. Without enough of them nothing is sent, and the pay window
    // takes this one's place.
    if (GetHeroProperty(HERO_DIAMONDS) < good.charge_n) {
      showPayFrame();
      slideOut();
      return tip("TROOPS_TEXT46");
    }
    // The item was looked up at this click, not when the window opened; he may have parted with it
    // in between.
    if (!item) return tip("AH_CONTENT37");
    // The server is told the very item by its id, while the window was opened for a kind.
    Send<C2G_AUCTION_ON_SHELF>(
        {.itemUid = item->data.id, .basePrize = price, .sellTime = AUCTION_TIMES[elem<Tab>("times").selected()].hours});
    slideOut();
  }

  AuctionHouseItemConfig saveSellItemInfo;
};

REGISTER_WND(AuctionHouseSellFrame);

}  // namespace

void showAuctionHouseSellFrame(int entry) { windowOf<AuctionHouseSellFrame>().setInfoAndShow(entry); }
