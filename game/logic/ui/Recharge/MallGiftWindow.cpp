/*
 * A page that sells packs of items for diamonds. When it is shown it copies the offer into sale,
 * and the rows, the limits and the purchase go by that copy. A click has to pass refusal, the VIP
 * level, canPay and a question before the request is sent. News about the hero redraws the page
 * with his diamonds and what he has bought so far.
 */
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/ItemCard.h"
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
  std::string record() const override { return "discountInfo"; }

  void onLoad() override {
    // The list takes the lower 525 of the page's 644. With 8 left between them, the header has
    // 111.
    constexpr float LIST = 525;
    CreateElem({
        panel("header", "hdxt_bg8", {10, 0, WIDTH, 644 - LIST - 8}),
        label("mg_tips", "ht_24_lc_stroke", {30, 16, 240, 36}).colour("gold"),
        label("mg_tips_time", "ht_22_lc", {230, 16, 280, 36}).colour("lime"),
        label("cur_diamond", "ht_22_lc", {30, 60, 260, 34}).colour("cyan"),
        picture("diamond", "zhuanShi", {300, 62, 30, 30}).untouched(),
        scroll("scroll", {10, 644 - LIST, WIDTH, LIST}),
    });
    packs.create(elem<Scroll>("scroll"), {.row = {609, 174}, .hasBar = false},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 609, 174}),
                     label("name", "ht_24_lc_stroke", {22, 12, 370, 36}).colour("gold"),
                     control<IconRow<ItemIcon>>("items", {24, 72, 436, 76}),
                     panel("prices", "zhiTiao", {404, 8, 196, 62}),
                     label("usual", "ht_18_rc", {8, 2, 148, 28}).in("prices").colour("navajowhite"),
                     picture("usual_diamond", "zhuanShi", {160, 4, 24, 24}).in("prices").untouched(),
                     panel("line", "hdxt_liBao_line1", {50, 14, 136, 4}).in("prices").untouched(),
                     label("price", "ht_18_rc_stroke", {8, 31, 148, 28}).in("prices").colour("lime"),
                     picture("price_diamond", "zhuanShi", {160, 33, 24, 24}).in("prices").untouched(),
                     button("buy", "anNiu2_default", {470, 76, 130, 62}).says("BUY"),
                     label("limit", "ht_18_cc", {462, 140, 146, 28}).colour("navajowhite"),
                 },
                 {&MallGiftWindow::fillRow, this});
    packs.on("buy", {&MallGiftWindow::onClickBuyBtn, this});
    refreshOn(HERO_INFO_UPDATE);
  }
  // The copy must be there before refresh runs, because the rows and the end of the sale are read
  // from it.
  void onShow() override { sale = offer(); }

  void refresh() override {
    const bool isOver = GetServerTime() >= sale.etime;
    elem("mg_tips").setTitle(Localize_cns(isOver ? "YIJIESHU" : "ALL_ACTIVITY_CONTENT2"));
    elem("mg_tips_time").setTitle(isOver ? "" : Localize_cns("ALL_ACTIVITY_CONTENT3", dateOf(sale.etime)));
    // Placed only after both labels have their words, as the position depends on how long the
    // first one is.
    putBeside("mg_tips", "mg_tips_time");
    if (!sale.packs.empty())
      elem("cur_diamond").setTitle(Localize_cns("I_HAVE_FUND") + std::to_string(GetHeroProperty(HERO_DIAMONDS)));
    putBeside("cur_diamond", "diamond");
    packs.show(sale.packs);
    askAfter(sale.etime);
  }

  // The counts are kept under the id of the pack written as text, so pack 7 is found under "7".
  static int64_t bought(const Pack& pack) { return getSaveRecord(BOUGHT_PACKS)[std::to_string(pack.id)].whole(); }
  // Nobody buys diamonds for a pack that he cannot have.
  const char* refusal(const Pack& pack) const {
    // Only a player who still lacks the level or the diamonds is refused. Whoever has both gets
    // nullptr even when the offer is over or the limit is reached; he meets the reason from
    // whyInVain in the question instead.
    return VipSystem::GetVipLevel() >= pack.vip && isCovered({{DIAMONDS, pack.price}}) ? nullptr : whyInVain(pack);
  }
  const char* whyInVain(const Pack& pack) const {  // it is agreed that the server is asked all the same
    if (GetServerTime() >= sale.etime) return "RESULT_OFFER_OVER";
    // A negative limit means that there is none. With a limit of 3 the third purchase is the last
    // that gets no reason.
    return pack.limit >= 0 && bought(pack) >= pack.limit ? "RESULT_OFFER_LIMIT" : nullptr;
  }
  void fillRow(ElemList& elems, const Pack& pack) {
    elems.get("name").setTitle(pack.name);
    // What is left is shown, not the limit itself: 5 with 2 bought gives 3. A pack without a limit
    // shows N.
    const std::string left = pack.limit < 0 ? "N" : std::to_string(pack.limit - bought(pack));
    elems.get("limit").setTitle(Localize_cns("LIMIT_BUY_COUNT", left));
    elems.get("usual").setTitle(Localize_cns("YUANJIA") + std::to_string(pack.usualPrice));
    elems.get("price").setTitle(Localize_cns("TEJIA") + std::to_string(pack.price));
    auto& items = elems.get<IconRow<ItemIcon>>("items");
    items.gap = 14;
    items.show(pack.items, &showCounted<ItemIcon>);
    // A reason greys the button. A pack for which only diamonds are missing has none, so its
    // button still leads on.
    elems.get("buy").setGrey(refusal(pack));
  }

  // What in a pack the hero cannot use yet, and why.
  static std::string missingIn(const Pack& pack) {
    // Each part starts with a break, so the result can be put straight behind the question; a pack
    // with nothing missing adds nothing. The items are made as previews, just to ask for their
    // names and needs.
    std::string text;
    for (const Prize& part : pack.items)
      if (const Own<Item> item = ItemSystem::getInstance().preview(part.entry))
        if (const std::string missing = missingText(*item); !missing.empty())
          text += "#br" + item->getName() + "#br" + missing;
    return text;
  }
  void onClickBuyBtn(const Pack& pack) {
    // The order matters: whoever cannot have the pack hears so before he is sent to the pay frame
    // for a level or asked for diamonds.
    if (const char* why = refusal(pack)) return tip(why);
    if (VipSystem::GetVipLevel() < pack.vip)
      return ask(Localize_cns("NOT_VIP", VipSystem::getVipLevelName(pack.vip)), [] { showPayFrame(); });
    if (!canPay({{DIAMONDS, pack.price}})) return;
    // The request is made now and copied into the callback, because the answer comes later, when
    // the row and its pack may have been replaced by a refresh.
    const C2G_ITEM_TRADE_DISCOUNT_BUY purchase{sale.actkey, pack.id};
    const std::string question = Localize_cns("CONFIRM_MALLGIFT_BUY", pack.price, pack.name);
    askPrice(WhyNot(whyInVain(pack)).below(question) + missingIn(pack), {[purchase] { Send(purchase); }, this});
  }

  RechargeOffer sale;  // as it was when the page opened
  RecordList<Pack> packs;
};

const RegisterPage<MallGiftWindow> PAGE({.name = "mallGift", .image = "hdxt_bt11", .panel = "mallGiftWnd"});

}  // namespace
