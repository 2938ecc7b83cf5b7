#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Recharge.h"

namespace {

// Packs of items that cost fewer diamonds than usual.
struct MallGiftWindow final : AllActivityBaseWnd {
  using AllActivityBaseWnd::AllActivityBaseWnd;
  using Pack = RechargeOffer::Pack;

  void onLoad() override {
    buildHeader();
    constexpr float LOW = 92;  // nothing is told here but the dates and the purse
    elem("header").setSize(WIDTH, LOW - 6);
    elem("scroll").setPos(10, LOW);
    elem("scroll").setSize(WIDTH, 644 - LOW);
    packs.create(elem<Scroll>("scroll"), {.row = {609, 174}},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 609, 174}),
                     label("name", "ht_24_lc_stroke", {22, 10, 330, 32}).colour("gold"),
                     label("limit", "ht_20_rc", {360, 10, 228, 32}).colour("navajowhite"),
                     control<IconRow<ItemIcon>>("items", {24, 56, 456, 70}),
                     label("usual", "ht_20_lc", {24, 134, 180, 30}).colour("gray"),
                     panel("line", "hdxt_liBao_line1", {20, 147, 150, 4}).untouched(),
                     label("price", "ht_22_rc_stroke", {184, 134, 194, 30}).colour("lime"),
                     picture("diamond", "zhuanShi", {384, 134, 30, 30}).untouched(),
                     button("buy", "anNiu2_default", {462, 84, 130, 72}).says("BUY"),
                 },
                 {&MallGiftWindow::fillRow, this});
    packs.on("buy", {&MallGiftWindow::onClickBuyBtn, this});
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT, HERO_INFO_UPDATE);
  }

  void refresh() override {
    showEnd();
    elem("tips_statue").setTitle(Localize_cns("I_HAVE_FUND") + std::to_string(GetHeroProperty(HERO_DIAMONDS)));
    packs.show(offer().packs);
  }

  void fillRow(ElemList& elems, const Pack& pack) {
    const int64_t bought = getSaveRecord(BOUGHT_PACKS)[std::to_string(pack.id)].whole();
    elems.get("name").setTitle(pack.name);
    elems.get("limit").setTitle(Localize_cns(
        "LIMIT_BUY_COUNT", pack.limit < 0 ? "N" : std::to_string(std::max<int64_t>(pack.limit - bought, 0))));
    elems.get("usual").setTitle(Localize_cns("YUANJIA") + std::to_string(pack.usualPrice));
    elems.get("price").setTitle(Localize_cns("TEJIA") + std::to_string(pack.price));
    elems.get<IconRow<ItemIcon>>("items").show(pack.items);
    elems.get("buy").setEnabled(!isOver());
  }

  void onClickBuyBtn(const Pack& pack) {
    if (VipSystem::GetVipLevel() < pack.vip)
      return ask(Localize_cns("NOT_VIP", VipSystem::getVipLevelName(pack.vip)), [] { showPayFrame(); });
    if (!canPay({{DIAMONDS, pack.price}})) return;
    const C2G_ITEM_TRADE_DISCOUNT_BUY purchase{offer().actkey, pack.id};
    ask(Localize_cns("CONFIRM_MALLGIFT_BUY", pack.price, pack.name), {[purchase] { Send(purchase); }, this});
  }

  RecordList<Pack> packs;
};

const RegisterPage<MallGiftWindow> PAGE({.name = "mallGift", .image = "hdxt_bt11"});

}  // namespace
