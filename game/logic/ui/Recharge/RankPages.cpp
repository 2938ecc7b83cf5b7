// Contests between servers: who buys, and who spends the most diamonds.

#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Recharge/AllActivityBaseWnd.h"
#include "game/logic/ui/Recharge/RankPlaces.h"
#include "game/logic/ui/kit/FitText.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Draws the page that both contests share. A derived struct supplies the record name, the text
// keys through face() and the server request through query(); layout, end text and places are
// handled here.
class RankPage : public AllActivityBaseWnd {
 public:
  using AllActivityBaseWnd::AllActivityBaseWnd;
  bool leadsToShop() const override { return false; }  // the hero's own place stands there
  // Joins three lines: the hero's place or the text for having none, the amount reached, and the
  // end. The end comes from `time`, which onShow() fills, so before the first onShow() that line
  // is empty.
  std::string GetShowStr() const override {
    const int rank = ownRank(offer());
    return (rank ? Localize_cns("ALL_ACTIVITY_CONTENT14", rank) : "#ublack" + Localize_cns("FINALBOSSLABEL")) + "#br" +
           Localize_cns(face().amount, offer().reached) + "#br#ublack" + time;
  }

 protected:
  struct Face {
    const char *amount, *nobody, *extra, *column;
  };
  virtual Face face() const = 0;
  virtual void query() = 0;

  void onLoad() override {
    // The headings are 24 high and end at 188, so the list starting at 190 keeps a gap of 2. Its
    // height of 644 - 190 = 454 keeps the lower edge at 644 if HEADS changes.
    constexpr float HEADS = 164, TOP = HEADS + 26;
    CreateElem({
        panel("header", "hdxt_bg8", {10, 0, WIDTH, HEADS - 4}),
        richText("servers", {30, 2, 580, 42}),
        panel("extra_band", "zhiTiao", {30, 44, 580, 36}),
        richText("extra", {40, 47, 560, 30}).untouched(),
        control<IconRow<ItemIcon>>("extra_items", {110, 91, 420, 60}),
        scroll("scroll", {10, TOP, WIDTH, 644 - TOP}),
    });
    for (const char* line : {"servers", "extra"}) elem<RichDisplayer>(line).setCentred(true, true);
    elem<IconRow<ItemIcon>>("extra_items").centred = true;
    elem<IconRow<ItemIcon>>("extra_items").gap = 10;
    CreateElem(rankHeads({10, HEADS}, face().column));
    // The scroll has to exist by now, so this follows the CreateElem() that makes it.
    places.create(elem<Scroll>("scroll"), face().nobody);
  }
  void askServer() override {
    // Once hasAward is set no request goes out, and the page draws what the offer already holds.
    if (!offer().hasAward) query();
  }

  void onShow() override {  // the places and the word of its end stay as they are then
    time = endText();
    const FontRecord font{.defalut_font = "ht_20_cc", .default_color = "white"};
    fitText(elem<RichDisplayer>("servers"), Localize_cns("PAI_HANG_SERVERS") + offer().servers,
            {"ht_20_cc", "ht_16_cc"}, font);
    // Without extra gold an empty text is set, which replaces the line of an earlier showing.
    AddRdContent(elem<RichDisplayer>("extra"), offer().extragold ? Localize_cns(face().extra, offer().extragold) : "",
                 font);
    elem<IconRow<ItemIcon>>("extra_items").show(offer().extraitem, &showCounted<ItemIcon>);
    places.show(offer());
  }

  // The order of the tests matters: an etime of 0 also lies before the present, so it must be
  // caught first. The comparison is strict: with etime 1000, the end is still announced at 1000
  // and the finished text comes at 1001.
  std::string endText() const {
    if (!offer().etime || offer().hasAward) return Localize_cns("ACTIVITY_IS_OUT");
    if (offer().etime < GetServerTime()) return Localize_cns("RANK_IN_SERVERS_FINISHED");
    return Localize_cns("ALL_ACTIVITY_CONTENT2") + Localize_cns("ALL_ACTIVITY_CONTENT6", momentOf(offer().etime));
  }

  RankPlaces places;
  std::string time;
};

struct RechargeRankWindow final : RankPage {
  using RankPage::RankPage;
  std::string record() const override { return "rechargeRankInServers"; }
  Face face() const override {
    return {"ALL_ACTIVITY_CONTENT13", "PAI_HANG_TIPS2", "RECHARGE_GEM_EXTRA_PRIZE", "PAI_HANG_CHONG_ZHI_JINGSHI_SHU"};
  }
  void query() override { Send<C2G_RECHARGE_SERVERS_PRICE>(); }
};

struct ConsumeRankWindow final : RankPage {
  using RankPage::RankPage;
  std::string record() const override { return "consumeRankInServers"; }
  Face face() const override {
    return {"ALL_ACTIVITY_CONTENT19", "PAI_HANG_TIPS3", "CONSUME_GEM_EXTRA_PRIZE", "RANK_CONSUME_GEM_COUNT"};
  }
  void query() override { Send<C2G_CONSUME_SERVER_RANK>(); }
};

// Nothing reads this constant; constructing it during static initialisation registers the page.
// Its name differs from the page's record(), so the two strings must not be merged.
const RegisterPage<RechargeRankWindow> RECHARGE({.name = "rechargeRankInAllServer",
                                                 .image = "hdxt_bt1",
                                                 .panel = "RechargeRankWindow"});
const RegisterPage<ConsumeRankWindow> CONSUME({.name = "consumeRank",
                                               .image = "hdxt_bt13",
                                               .panel = "ConsumeRankWindow"});

}  // namespace
