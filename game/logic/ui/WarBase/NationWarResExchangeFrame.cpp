/*
 * Lists the packs of warPacks() with their price in gems and sends an order for one after the
 * player has agreed. refresh() fills each row again, since the stocks, the count of fittings owned
 * and the refusal for want of gems all depend on base(). A tap on "buy" hands the pack of that row
 * to onClickExchange(), which asks first and sends only the pack's Index.
 */
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/Refusal.h"

namespace {

// Packs of resources for war gems.
struct NationWarResExchangeFrame final : WarBaseDetail {
  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_BTN24", Layer::Modal);
    CreateElem({
        panel("stocks_bg", "zhiTiao", {20, 72, 600, 44}),
        richText("stocks", {24, 72, 592, 44}),
        scroll("packs", {30, 128, 605, 700}),
    });
    elem<RichDisplayer>("stocks").setCentred(true, true);
    packs.create(elem<Scroll>("packs"), {.row = {580, 115}},
                 {
                     panel("bg", "wuPinhengTiao", {10, 0, 560, 115}),
                     panel("frame", "kuang_3", {24, 13, 88, 88}),
                     picture("icon", "", {4, 4, 80, 80}).in("frame"),
                     label("name", "ht_22_lc_stroke", {128, 12, 310, 36}).colour("gold"),
                     panel("content_bg", "heiDi", {122, 50, 324, 54}),
                     richText("content", {130, 52, 310, 50}),
                     button("buy", "anNiu7_default", {452, 11, 108, 92}),
                     picture("gem", "gzxt02_grIcon05", {39, 14, 30, 30}).in("buy").untouched(),
                     label("price", "ht_22_cc_stroke", {0, 46, 108, 32}).in("buy").untouched(),
                 },
                 {&NationWarResExchangeFrame::fill, this});
    packs.on("buy", {&NationWarResExchangeFrame::onClickExchange, this});
    WarBaseWnd::onLoad();
  }

  void refresh() override {
    AddRdContent(elem<RichDisplayer>("stocks"), stocksText(), {.defalut_font = "ht_20_lc"});
    packs.show(warPacks());
  }

  void fill(ElemList& row, const GuoZhanBuyResourceConfig& pack) {
    row.get("icon").setImage(pack.icon);
    row.get("name").setTitle(pack.name);
    constexpr int STEEL = 1;  // the fittings, which the line above does not count
    const int owned = base().weaponsOf(GuoZhanWeaponConfig::PARTS, STEEL);
    // Only a pack with parts gets a second line, which tells how many fittings he owns already.
    // For the others the content stands alone, with no empty line after it.
    AddRdContent(row.get<RichDisplayer>("content"),
                 pack.content + (pack.parts ? "#br" + Localize_cns("FUN_TIPS_OWNED", owned) : ""),
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    row.get<RichDisplayer>("content").setCentred(false, true);
    row.get("price").setTitle(std::to_string(pack.Diamond));
    // onClickExchange() does not look at the gems itself, so this has to be set anew at each fill.
    // The comparison is strict: with 100 gems a pack at 100 can be bought, and with 99 it is
    // refused.
    setRefusal(row.get("buy"), pack.Diamond > base().gemNum, {&refuseForGems, this});
  }

  void onClickExchange(const GuoZhanBuyResourceConfig& pack) {
    // Keeps a copy of the Index rather than a reference to the pack, because the answer comes
    // later and the list may have been filled again by then.
    ask(Localize_cns("NATIONWAR_BUILD_CONTENT57", pack.Diamond, pack.name),
        [index = pack.Index] { myWarBase().sendMsgExchangeRes(index); });
  }

  RecordList<GuoZhanBuyResourceConfig> packs;
};

REGISTER_WND(NationWarResExchangeFrame);

}  // namespace
