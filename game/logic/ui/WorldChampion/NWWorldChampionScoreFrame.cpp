/*
 * Shows two score lists, one of players and one of servers, of which one is visible at a time. The
 * field curShowAimType decides which request goes out and which list is seen. Both lists are
 * refilled on every refresh from the WorldChampion activity, whichever tab is open, and the hero's
 * own score stands below them.
 */
#include "game/logic/activity/WorldChampion.h"
#include "game/logic/ui/WorldChampion/SiegeTexts.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/ScoreList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/ui/TabRow.h"

namespace {

// The row filler is given just the record, not its index, so the place has to travel with the
// score.
struct RankedServer {
  int place = 1;
  SiegeServerScore score;
};

// Who has won how many points in the siege: players, and the servers that they fight for.
struct NWWorldChampionScoreFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("LEGION_WARFARE_CONTENT8", Layer::Top);
    mRootFrame->setModal(false);
    // One shape serves both lists, which lie on the same spot and take turns being visible.
    const ListShape ROWS{.row = {580, 120}, .gap = 10, .below = -10, .none = "WAR_NO_POINTS"};
    CreateElem({
        tabs("menu", {30, 74, 580, 58}, {"NW_WORLD_CHAMPION_BUTTON6", "NW_WORLD_CHAMPION_BUTTON7"},
             &NWWorldChampionScoreFrame::onClickMenu),
        panel("list_bg", "tips_xinXiDi", {14, 140, 612, 600}),
        scroll("players", {25, 150, 600, 580}),
        scroll("servers", {25, 150, 600, 580}),
        panel("own_bg", "xianJiXinXiDiTiao", {20, 752, 600, 50}),
        label("own", "ht_22_cc_stroke", {20, 752, 600, 50}).colour("gold"),
        label("note", "ht_18_cc", {20, 804, 600, 40}).says("NW_WORLD_CHAMPION_CONTENT8").colour("red"),
    });
    players.create(elem<Scroll>("players"), ROWS, this, {.ground = "heFuTiao"});
    servers.create(elem<Scroll>("servers"), ROWS,
                   {
                       panel("bg", "heFuTiao", {0, 0, 580, 120}),
                       control<RankMark>("rank", {16, 27, 66, 66}),
                       label("name", "ht_24_lc_stroke", {110, 20, 280, 80}).fits(),
                       label("score", "ht_22_rc_stroke", {390, 20, 170, 80}).colour("gold"),
                   },
                   {[](ElemList& row, const RankedServer& server) {
                      row.get<RankMark>("rank").show(server.place);
                      // The configuration may not know the server. The empty name then makes
                      // serverText fall back on the number.
                      const auto known = LoginSystem::getInstance().getServerConfigInfoById(server.score.serverId);
                      row.get("name").setTitle(serverText(server.score.serverId, known ? known->name : ""));
                      row.get("score").setTitle(Localize_cns("UNION_WAR_CONTENT23", server.score.score));
                    },
                    this});
    refreshOn(CHAMPION_SCORES);
    asksEvery = 3;
  }

  void askServer() override {
    // Only the open tab's scores are asked for; the other list keeps what it had.
    curShowAimType == 0 ? Send<C2G_GUOZHANCST_SINGLE_SCORE>() : Send<C2G_GUOZHANCST_ALL_SCORE>();
  }

  void onClickMenu(const GuiArgs& args) {
    // A tap on the tab that is already open sends no new request.
    if (args.index == curShowAimType) return;
    curShowAimType = args.index;
    askAnew();  // until the answer the rows stay
  }

  void refresh() override {
    const WorldChampion& siege = GetActivity<WorldChampion>();
    // The tab row is set from the field, so the two agree even when the refresh was not caused by
    // a tap.
    elem<TabRow>("menu").choose(curShowAimType);
    elem("players").setVisible(curShowAimType == 0);
    elem("servers").setVisible(curShowAimType == 1);
    const RankedScore* own = players.showScores(siege.singleScore);
    // The hero's own entry gives his score. Without one, the text for having no rank waits until
    // the server has answered; before that the line stays empty.
    elem("own").setTitle(own        ? Localize_cns("LEGION_WARFARE_CONTENT37", own->score.score)
                         : isTold() ? Localize_cns("SKYTOWER_NO_RANK1")
                                    : "");
    std::vector<RankedServer> ranked;
    // The place is one more than the entries already ranked, so the first gets 1. The order of
    // allScore is taken as it comes, and equal scores get successive places.
    for (const SiegeServerScore& score : siege.allScore) ranked.push_back({int(ranked.size()) + 1, score});
    servers.show(std::move(ranked));
  }

  int curShowAimType = 0;
  ScoreList players;
  RecordList<RankedServer> servers;
};

REGISTER_WND(NWWorldChampionScoreFrame);

}  // namespace
