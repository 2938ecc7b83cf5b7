// Who has signed up for a tournament, and the favourites on whom people bet.

#include "game/logic/text/Figures.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"

namespace {

struct WarfareSidesWnd : WarfareWnd<> {
  bool takesBets() const { return classname().find("Bet") != std::string::npos || kind() == WARFARE_GLOBAL; }

  void onLoad() override {
    buildScreen(takesBets() ? "WARFARE_BISAIYAZHU" : of("WARFARE_BAOMINGWANJIA", "WARFARE_BAOMINGDUIWU", ""),
                Layer::Modal);
    CreateElem({
        richText("words", {40, 70, 560, 60}).untouched(),
        scroll("scroll", {24, 134, 600, 712}),
    });
    elem<RichDisplayer>("words").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("words"),
                 Localize_cns(takesBets() ? "WARFARE_YAZHUTISHI" : "WARFARE_APPLIED_WORDS", ConfigWuDou::stake),
                 {.defalut_font = "ht_18_cc", .default_color = "navajowhite"});
    sides.create(elem<Scroll>("scroll"), {.row = {580, 118}, .gap = 6},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 580, 118}),
                     control<RankMark>("place", {8, 26, 66, 66}),
                     control<WarfareSideBox>("side", {80, 8, 340, 104}),
                     label("force", "ht_18_cc_stroke", {424, 8, 150, 30}).colour("gold").untouched(),
                     button("bet", "anNiu4_default", {430, 42, 136, 62}).inFont("ht_20_cc_stroke"),
                 },
                 {&WarfareSidesWnd::fillRow, this});
    sides.on("bet", {[this](const WarfareSide& side) { own().bet(side.id); }, this});
    refreshOn(WARFARE_APPLYLIST_REC);
  }

  void askServer() override {
    switch (kind()) {
      case WARFARE_SOLO: takesBets() ? Send<C2G_WUDOU_QUERY_PLAYER>() : Send<C2G_WUDOU_QUERY_APPLYLIST>(); break;
      case WARFARE_TEAM:
        takesBets() ? Send<C2G_WUDOUTEAM_QUERY_PLAYER>() : Send<C2G_WUDOUTEAM_QUERY_APPLYLIST>();
        break;
      default: Send<C2G_WUDOUSERVER_QUERY_APPLYLIST>();
    }
  }
  void refresh() override { sides.show((takesBets() ? own().favourites : own().applied).sides); }

  void fillRow(ElemList& row, const WarfareSide& side) {
    row.get<RankMark>("place").show(side.index);
    row.get<WarfareSideBox>("side").show(side);
    row.get("force").setTitle(Localize_cns("WARFARE_ZONGZHANLI", side.force));
    const bool isOwn = own().favourites.betPlayerId == side.id;
    row.get("bet").setVisible(takesBets());
    row.get("bet").setEnabled(!isOwn);
    row.get("bet").setTitle(Localize_cns(isOwn ? "WARFARE_YIYAZHU" : "WARFARE_YAZHU"));
  }

  RecordList<WarfareSide> sides;
};

struct WarfareBetFrame final : WarfareSidesWnd {};
REGISTER_WND(WarfareBetFrame);
REGISTER_WND_AS(WarfareBetFrame, "WarfareTeamBetFrame");
REGISTER_WND_AS(WarfareBetFrame, "GlobalWarfareRegRankFrame");
REGISTER_WND_AS(WarfareBetFrame, "WarfareRegRankFrame");
REGISTER_WND_AS(WarfareBetFrame, "WarfareTeamRegRankFrame");

}  // namespace
