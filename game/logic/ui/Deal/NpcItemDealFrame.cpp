#include "game/logic/ui/Deal/NpcItemDealFrame.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemCard.h"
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
    count = 1;
    showWnd();
  }
  bool hasSubject() const override { return subject != nullptr; }

  int most() const {
    const int stock = row.limit ? row.limit - NpcShop::boughtToday(row) : MOST_AT_ONCE;
    return std::clamp(row.price > 0 ? std::min(stock, balance / row.price) : stock, 1, MOST_AT_ONCE);
  }

  void onLoad() override {
    buildDialog("NPC_SHOP_BUY", {600, 640});
    const float foot = elem("close_btn").y();
    CreateElem({
        control<ItemCard>("card", {20, 72, 560, 0}),
        button("less_btn", "jianHao_minus", {40, foot - 200, 64, 64}, &NpcItemDealFrame::onLess),
        slider("count_slider", {122, foot - 190, 356, 44}, &NpcItemDealFrame::onSlide),
        button("more_btn", "jiaHao_plus", {496, foot - 200, 64, 64}, &NpcItemDealFrame::onMore),
        label("count", "ht_28_cc_stroke", {240, foot - 134, 120, 36}),
        richText("cost", {40, foot - 94, 520, 30}),
        button("sure_btn", "anNiu2_default", {66, foot - 2, 214, 79}, &NpcItemDealFrame::onSure).says("NPC_SHOP_BUY"),
    });
    elem("close_btn").setPos(390, foot);
    elem<RichDisplayer>("cost").setCentred(true, true);
  }

  void refresh() override {
    elem<ItemCard>("card").show(*subject, 300);
    elem<Slider>("count_slider").setRange(1, most());
    for (const char* name : {"less_btn", "more_btn", "count_slider"}) elem(name).setEnabled(most() > 1);
    choose(count);
  }

  void choose(int number) {
    count = std::clamp(number, 1, most());
    elem<Slider>("count_slider").setValue(count);
    elem("count").setTitle(std::to_string(count));
    AddRdContent(elem<RichDisplayer>("cost"), Localize_cns("NPC_SHOP_COST", row.price * count, balance),
                 {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
  }
  void onLess() { choose(count - 1); }
  void onMore() { choose(count + 1); }
  void onSlide(const GuiArgs& args) { choose(args.index); }

  void onSure() {
    callback(count);  // before the item can come
    Send<C2G_NPC_ITEM_BUY>({.sellId = row.sellId, .Id = row.Id, .count = count});
    slideOut();
  }

  SellItemConfig row;
  Own<Item> subject;  // a copy: the shop's may go
  int balance = 0, count = 1;
  Handler<int> callback;
};

REGISTER_WND(NpcItemDealFrame);

}  // namespace

void showNpcItemDealFrame(const SellItemConfig& row, const Item& item, int balance, Handler<int> callback) {
  windowOf<NpcItemDealFrame>().showFrameWithCurrency(row, item, balance, std::move(callback));
}
