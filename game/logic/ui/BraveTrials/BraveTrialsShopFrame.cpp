#include <algorithm>

#include "Results.h"
#include "game/logic/braveTrials/BraveTrialsSystemSystem.h"
#include "game/logic/deal/NpcShop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Deal/NpcItemDealFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct Good {
  Ref<Item> item;
  SellItemConfig row;
};

// Takes the points of the trials for goods that are hard to find elsewhere.
struct BraveTrialsShopFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("BRAVETRIALS_TXT25", Layer::Modal);
    CreateElem({
        panel("point_bg", "zhiTiao", {200, 72, 240, 44}),
        picture("point_icon", "yzsl_jiFenIcon01", {214, 76, 36, 36}),
        label("point", "ht_24_cc_stroke", {254, 72, 170, 44}).colour("gold"),
        scroll("scroll", {40, 126, 572, 724}),
    });
    goods.create(elem<Scroll>("scroll"), {.row = {560, 115}, .gap = 8},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 560, 115}),
                     control<ItemIcon>("icon", {18, 12, 72, 72}).untouched(),
                     label("kind", "ht_18_cc", {4, 88, 100, 24}),
                     label("name", "ht_20_lc_stroke", {112, 8, 270, 28}),
                     label("tips", "ht_16_lc", {112, 36, 270, 26}).colour("navajowhite"),
                     label("limit", "ht_18_lc", {112, 62, 270, 24}),
                     label("score", "ht_18_lc", {112, 86, 270, 24}).colour("lime"),
                     button("buy_btn", "anNiu4_default", {394, 24, 152, 66}),
                     picture("price_icon", "yzsl_jiFenIcon02", {412, 42, 30, 30}).untouched(),
                 },
                 {&BraveTrialsShopFrame::fillRow, this});
    goods.on("", {&BraveTrialsShopFrame::onClickWindow, this});
    goods.on("buy_btn", {&BraveTrialsShopFrame::onClickExchange, this});
    whileShown(ITEM_SELL_LIST, &BraveTrialsShopFrame::onItemSellListEvent);
    whileShown(ITEM_GAIN, &BraveTrialsShopFrame::onItemGainEvent);
    whileShown(BRAVE_SHOP_INFO, &BraveTrialsShopFrame::updateNationPoint);
    whileShown(NET_RESULT, &BraveTrialsShopFrame::onResult);
  }

  void onShow() override {
    Send<C2G_DRAGON_QUEST_POINT>();
    Send<C2G_ITEM_SELL_LIST>({.seller = C2G_ITEM_SELL_LIST::NPC_TYPE, .entryId = BRAVE_SHOP});
    SlideWnd::onShow();
  }
  void onHide() override {
    buyInfo.reset();
    SlideWnd::onHide();
  }

  void onItemSellListEvent(const G2C_ITEM_SELL_LIST& list) {
    if (list.sellId == BRAVE_SHOP) refresh();
  }

  // The cheapest first, and last what has no price.
  void refresh() override {
    buyInfo.reset();
    std::vector<Good> all;
    for (Item* item : NpcShop::getInstance().getItemListBatch(BRAVE_SHOP))
      if (const SellItemConfig* row = NpcShop::rowOf(BRAVE_SHOP, item->data.entry)) all.push_back({item, *row});
    std::ranges::sort(
        all, {}, [](const Good& good) { return std::tuple(good.row.price < 0, good.row.price, good.row.itemEntry); });
    goods.show(std::move(all));
  }

  static int points() {
    const auto& known = BraveTrialsSystemSystem::getInstance().getPoint();
    return known ? known->count : 0;
  }
  void updateNationPoint() {
    elem("point").setTitle(std::to_string(points()));
    goods.refresh();
  }

  void fillRow(ElemList& elems, const Good& good) {
    if (!good.item) return;
    const Item& item = *good.item;
    const auto& [sellId, id, entry, price, limit] = good.row;
    elems.get<ItemIcon>("icon").show(item);
    showItemName(elems.get("name"), item);
    elems.get("kind").setTitle(item.ref->store() == Material ? item.getName() : "");
    elems.get("tips").setTitle(item.ref->tips);
    elems.get("score").setVisible(item.data.equip_score > 0);
    elems.get("score").setTitle(Localize_cns("CHAMPION_TEXT_ZHANLI") + ":" + std::to_string(item.data.equip_score));
    const int left = limit - NpcShop::boughtToday(good.row);
    elems.get("limit").setTitle(Localize_cns("WARFARE_MEIRIZONGSHU") + ":" + (limit ? std::to_string(left) : "N"));
    elems.get("buy_btn").setTitle(price < 0 ? "N" : std::to_string(price));
    const bool soldOut = limit && left <= 0, poor = price < 0 || price > points();
    setRefusal(elems.get("buy_btn"), soldOut || poor,
               {[soldOut] { MsgSystem::AddTagTips(Localize_cns(soldOut ? "CHAOGOUMAISHULIANG" : "JIFENBUZU")); }});
  }

  void onClickExchange(const Good& good) {
    if (!good.item) return;
    showNpcItemDealFrame(good.row, *good.item, points(), {[this, row = good.row](int) { buyInfo = row; }, this});
  }

  void onClickWindow(const Good& good) {
    if (good.item) showItemHint(*good.item, goods.touchedAt());
  }

  void onResult(const NetResult& result) {
    if (result.code == RESULT_SHOP_POOR || result.code == RESULT_SHOP_LIMIT) buyInfo.reset();
  }

  void onItemGainEvent(const ItemGain& gain) {
    const auto awaited = std::exchange(buyInfo, std::nullopt);
    if (awaited && awaited->itemEntry == gain.itemEntryId)
      MsgSystem::LocalizeTipsHandler("CHAMPION_BUY_ITEM_TIPS", awaited->price * gain.count, gain.itemEntryId);
  }

  RecordList<Good> goods;
  std::optional<SellItemConfig> buyInfo;  // paid for, and on its way
};

REGISTER_WND(BraveTrialsShopFrame);

}  // namespace
