/*
 * Lets the player pick how many of one item to buy for a currency whose balance the caller
 * supplies, then sends the order. showNpcItemDealFrame hands its arguments to the window, which
 * copies them, loads itself, sets the count to 1 and shows. The picker's range comes from most(),
 * and each move of it rewrites the cost line from price times count. Confirming sends the order,
 * passes the count to the callback and slides the window out.
 */
#include "game/logic/ui/Deal/NpcItemDealFrame.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int MOST_AT_ONCE = 99;

struct NpcItemDealFrame final : SlideWnd {
  void showFrameWithCurrency(const SellItemConfig& sold, const Item& item, int money, Handler<int> func) {
    hideWnd();
    row = sold;
    subject = make<Item>();
    subject->data = item.data;
    subject->ref = item.ref;
    balance = money;
    callback = std::move(func);
    // The picker must exist before a count can be chosen in it, so loading comes first.
    loadWnd();
    elem<CountPicker>("count").choose(1);
    showWnd();
  }
  bool hasSubject() const override { return subject != nullptr; }

  // A row without a limit of its own counts as 99. With 10 left, a price of 40 and a balance of
  // 250, the result is min(10, 250 / 40) = 6. A price of 0 skips the division, and the lower bound
  // of 1 keeps the picker's range from being empty even when the balance buys nothing.
  int most() const {
    const int stock = row.most() ? NpcShop::left(row) : MOST_AT_ONCE;
    return std::clamp(row.price > 0 ? std::min(stock, balance / row.price) : stock, 1, MOST_AT_ONCE);
  }

  void onLoad() override {
    buildDialog("NPC_SHOP_BUY", {600, 640}, {"NPC_SHOP_BUY", &NpcItemDealFrame::onSure});
    const float foot = elem("close_btn").y();
    CreateElem({
        control<ItemCard>("card", {20, 72, 560, 0}),
        control<CountPicker>("count", {40, foot - 206, 520, 110}).on(SLIDER_MOVE, &NpcItemDealFrame::showCost),
        richText("cost", {40, foot - 94, 520, 30}),
    });
    elem<RichDisplayer>("cost").setCentred(true, true);
    pressOnReturn(elem("count"), elem("close_btn"));
    followKeyboard();
  }

  void refresh() override {
    elem<ItemCard>("card").show(*subject, 300);
    elem<CountPicker>("count").setRange(1, most());
    showCost();
  }

  int count() const { return elem<CountPicker>("count").count(); }
  void showCost() {
    AddRdContent(elem<RichDisplayer>("cost"), Localize_cns("NPC_SHOP_COST", row.price * count(), balance),
                 {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
  }

  void onSure() {
    Send<C2G_NPC_ITEM_BUY>({.sellId = row.sellId, .Id = row.Id, .count = count()});
    callback(count());  // before the item can come
    slideOut();
  }

  SellItemConfig row;
  Own<Item> subject;  // a copy: the shop's may go
  int balance = 0;
  Handler<int> callback;
};

REGISTER_WND(NpcItemDealFrame);

}  // namespace

void showNpcItemDealFrame(const SellItemConfig& row, const Item& item, int balance, Handler<int> callback) {
  windowOf<NpcItemDealFrame>().showFrameWithCurrency(row, item, balance, std::move(callback));
}
