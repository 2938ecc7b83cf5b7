// The mines that have yielded most so far, by what they yield.

#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Relic/MyRelicFrame.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "launch/ui/TabRow.h"

namespace {

// The chosen tab decides both which list is asked for and which is read back from the activity, so
// request and display share one number. A row's button opens nothing by itself: it sends a
// request, and onFound() opens the other window when the news arrives.
struct RelicGetMaxRankFrame final : UnfoldWnd {
  void onLoad() override {
    opensFrom = "RelicFrame/max_rank_btn";
    buildScreen("MY_RELIC_TEXT24", {.layer = Layer::Modal, .size = {640, 800}});
    CreateElem({
        tabs("menu", {20, 72, 600, 58}, {"JINBI", "HUWEIYINGHUN", "WANGZHEYINGHUN"}, &RelicGetMaxRankFrame::onTab),
        scroll("scroll", {24, 140, 600, 550}),
        button("refresh_btn", "anNiu7_default", {20, 704, 200, 78}, &RelicGetMaxRankFrame::askServer)
            .says("LOGIN_REFRESH"),
    });
    elem<TabRow>("menu").show({{.title = Localize_cns("JINBI"), .icon = "jinBi"},
                               {.title = Localize_cns("HUWEIYINGHUN"), .icon = "BXYHxiao_lv"},
                               {.title = Localize_cns("WANGZHEYINGHUN"), .icon = "ZJYHxiao_lv"}},
                              0);
    ranks.create(elem<Scroll>("scroll"), {.row = {580, 140}, .gap = 5, .below = -5, .none = "RELIC_NO_RICH_MINES"},
                 {
                     panel("info_wnd", "wuPinhengTiao", {0, 0, 580, 140}),
                     control<UIPetIconBox>("head", {56, 10, 88, 88}).untouched(),
                     label("name", "ht_24_lc_stroke", {200, 18, 230, 36}).fits(),
                     label("level", "ht_20_lc", {200, 56, 230, 28}),
                     label("legion", "ht_18_lc", {200, 88, 230, 26}).fits().colour("darksalmon"),
                     richText("produce", {4, 102, 192, 32}).untouched(),
                     button("go", "anNiu4_default", {436, 38, 130, 64}).says("TASK_PANEL_QIANWANG"),
                 },
                 {&RelicGetMaxRankFrame::fillRow, this});
    ranks.on("go", {[](const RelicRank& rank) { Relic::sendMsgToGetPlayerRelicInfo(rank.plrId); }, this});
    whileShown(RELIC_PLAYER_FOUND, &RelicGetMaxRankFrame::onFound);  // news of another would lie over the one he wants
    refreshOn(RELIC_MAX_RANK_LIST);
  }
  // Tabs are counted from 0 but the lists from 1, so the second tab, with chosen() at 1, stands
  // for list 2. Asking and reading must both go through here, or they would drift apart.
  int tab() const { return elem<TabRow>("menu").chosen() + 1; }
  void askServer() override { Relic::sendMsgToGetRankList(tab()); }
  void onTab() { askAnew(); }
  void onFound(const RelicPlace& place) { showMyRelicFrame(place); }

  // Reads the list of the tab chosen now, whichever list the news was about. If the answer for
  // list 1 comes after the player has moved to the second tab, list 2 is drawn as it stands.
  void refresh() override { ranks.show(GetActivity<Relic>().getReilcGetRankList(tab())); }
  void fillRow(ElemList& row, const RelicRank& rank) {
    // The hero's own row stands out in cyan. White is set explicitly too, so that a row filled
    // again for somebody else does not keep the hero's colour.
    const char* colour = rank.plrId == GetHeroProperty(HERO_ID) ? "cyan" : "white";
    row.get<UIPetIconBox>("head").setPersonIcon(rank.plrId, rank.body);
    row.get("name").setTitle(rank.name);
    row.get("name").setTitleColour(colourNamed(colour));
    row.get("level").setTitle("Lv " + std::to_string(rank.level));
    row.get("level").setTitleColour(colourNamed(colour));
    row.get("legion").setTitle(Localize_cns("JUNTUAN") + ":" + rank.factName);
    row.get<RichDisplayer>("produce").setCentred(true, true);
    // The text brings its own colour for an item's name; the white given here is for what carries
    // none, such as the amount.
    AddRdContent(row.get<RichDisplayer>("produce"), relicAmountText(rank.produce),
                 {.defalut_font = "ht_18_cc", .default_color = "white"});
  }

  RecordList<RelicRank> ranks;
};
REGISTER_WND(RelicGetMaxRankFrame);

}  // namespace
