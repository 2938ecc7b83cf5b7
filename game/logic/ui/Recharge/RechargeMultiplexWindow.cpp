/*
 * Shows the purchase sizes of an offer that multiplies the diamonds of a first purchase, and marks
 * those already used. askServer() requests the state by the offer's key, and the update event
 * redraws the page. onShow() writes the end and the promised multiple, while refresh() passes the
 * tiers to the list, whose rows fillRow() draws. Both the promise and the amounts in the rows
 * depend on offer().times.
 */
#include <algorithm>
#include <iterator>

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The first purchase of each size gives its diamonds several times.
struct RechargeMultiplexWindow final : AllActivityBaseWnd {
  using AllActivityBaseWnd::AllActivityBaseWnd;
  using Tier = RechargeOffer::Tier;
  std::string record() const override { return "rechargeGetDouble"; }

  // buildHeader() goes first, since the scroll looked up next is not created here.
  void onLoad() override {
    buildHeader();
    tiers.create(elem<Scroll>("scroll"), {.row = {560, 112}, .centred = true, .hasBar = false},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 560, 112}),
                     control<ItemIcon>("reward", {24, 16, 80, 80}).untouched(),
                     richText("text", {116, 16, 304, 80}).untouched(),
                     picture("mark", "weiDaCheng", {428, 21, 122, 70}).untouched(),
                 },
                 {&RechargeMultiplexWindow::fillRow, this});
    refreshOn(ALL_ACTIVITY_UPDATE_EVENT);
  }
  void askServer() override { Send<C2G_PLAYER_RECHARGE_DOUBLE_PRICE>({offer().actkey}); }

  void onShow() override {
    static constexpr const char* WORDS[] = {"YI_BEI",  "LIANG_BEI", "SAN_BEI", "SI_BEI",  "WU_BEI",
                                            "LIU_BEI", "QI_BEI",    "BA_BEI",  "JIU_BEI", "SHI_BEI"};
    // The text key is passed only when there is no end time; otherwise it is null.
    showEnd(offer().etime, offer().etime ? nullptr : "ACTIVITY_IS_OUT");
    // This test also keeps the index times - 1 from going below 0. Up to ten the multiple is a
    // word, so 2 takes WORDS[1]; 12 is beyond the table and becomes "12 x".
    if (const int times = offer().times; times > 0)  // without a number it promises nothing
      AddRdContent(
          elem<RichDisplayer>("info"),
          Localize_cns("RECHARGE_RETURN_DOUBLE_TIPS",
                       size_t(times) <= std::size(WORDS) ? Localize_cns(WORDS[times - 1]) : format("%d x", times)),
          {.defalut_font = "ht_24_cc", .default_color = "cyan"});
  }
  void refresh() override { tiers.show(offer().tiers); }

  void fillRow(ElemList& elems, const Tier& tier) {
    elems.get<ItemIcon>("reward").clear("item_40015");
    auto& text = elems.get<RichDisplayer>("text");
    text.setCentred(true, true);
    text.setRowDistance(10);
    // The need is widened to 64 bits before multiplying, so a large product does not overflow an
    // int. A missing multiple counts as 1: 500 at times 0 stays 500, at 3 it becomes 1500.
    AddRdContent(text,
                 Localize_cns("ALL_ACTIVITY_CONTENT12", tier.need, int64_t(tier.need) * std::max(offer().times, 1)),
                 {.defalut_font = "ht_24_cc", .default_color = "ublack"});
    // Only the value 1 marks a size as used; other values show the unfinished picture.
    elems.get("mark").setImage(tier.given == 1 ? "yiFaFang" : "weiDaCheng");
  }

  RecordList<Tier> tiers;
};

const RegisterPage<RechargeMultiplexWindow> PAGE({.name = "rechargeReturnDouble",
                                                  .image = "hdxt_bt7",
                                                  .panel = "rechargeMultiplexWnd"});

}  // namespace
