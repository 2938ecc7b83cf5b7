#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WarBase/WarBaseTexts.h"
#include "game/logic/ui/WarBase/WarBaseWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

// Packs of resources for war gems.
struct NationWarResExchangeFrame final : WarBaseWnd {
  void onLoad() override {
    buildScreen("NATIONWAR_BUILD_BTN24", Layer::Modal);
    CreateElem({
        panel("stocks_bg", "zhiTiao", {20, 72, 600, 44}),
        richText("stocks", {24, 72, 592, 44}),
        scroll("packs", {34, 128, 590, 700}),
        button("gems", "anNiu2_default", {60, 852, 260, 79}, &NationWarResExchangeFrame::onGems)
            .says("NATIONWAR_BUILD_TITLE13", "ht_20_cc_stroke"),
    });
    elem<RichDisplayer>("stocks").setCentred(true, true);
    packs.create(elem<Scroll>("packs"), {.row = {572, 115}},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 572, 115}),
                     panel("frame", "kuang_3", {14, 13, 88, 88}),
                     picture("icon", "", {6, 6, 76, 76}).in("frame"),
                     label("name", "ht_22_lc_stroke", {118, 16, 310, 36}).colour("gold"),
                     richText("content", {118, 54, 300, 54}),
                     button("buy", "anNiu7_default", {428, 22, 136, 70}),
                     picture("gem", "gzxt02_grIcon05", {16, 20, 30, 30}).in("buy").untouched(),
                     label("price", "ht_22_lc_stroke", {54, 12, 76, 46}).in("buy").untouched(),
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
    AddRdContent(row.get<RichDisplayer>("content"), pack.content,
                 {.defalut_font = "ht_18_lc", .default_color = "navajowhite"});
    row.get("price").setTitle(std::to_string(pack.Diamond));
    row.get("buy").setEnabled(pack.Diamond <= base().gemNum);
  }

  void onClickExchange(const GuoZhanBuyResourceConfig& pack) {
    ask(Localize_cns("NATIONWAR_BUILD_CONTENT57", pack.Diamond, pack.name),
        [index = pack.Index] { myWarBase().sendMsgExchangeRes(index); });
  }
  void onGems() { openWindow("NationWarChangeRMBFrame"); }

  RecordList<GuoZhanBuyResourceConfig> packs;
};

REGISTER_WND(NationWarResExchangeFrame);

}  // namespace
