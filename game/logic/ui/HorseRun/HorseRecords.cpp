// How the last race ended, and what its points buy.

#include "game/logic/activity/HorseRun.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/PointsShopWnd.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// One row of the list. The row is filled from this record alone, so the place travels with the
// racer, who is copied and does not depend on the activity's list.
struct Ranked {
  int place = 1;
  HorseRacer racer;
};

// The ranking of a race. askServer requests it, HORSE_RUN_RANK sets off refresh, and that turns
// the activity's racers into numbered rows.
struct HoreRunRankFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HORSE_RUN_TEXT3", Layer::Top);
    CreateElem({
        label("place_head", "ht_18_cc", {30, 78, 106, 28}).says("BTN_LABEL_UNDERLING_RANK_1").colour("navajowhite"),
        label("player_head", "ht_18_lc", {136, 78, 200, 28}).says("MONAGGRESS_WANJIAZILIAO").colour("navajowhite"),
        panel("list_bg", "JGGheiDi50%", {20, 106, 600, 752}),
        scroll("scroll", {30, 112, 590, 740}),
    });
    ranks.create(elem<Scroll>("scroll"), {.row = {570, 118}, .gap = 2, .none = "HORSE_NO_RACE"},
                 {
                     panel("bg", "paiMingTiao", {0, 0, 570, 118}),
                     control<RankMark>("place", {20, 26, 66, 66}),
                     control<UIPetIconBox>("head", {106, 17, 84, 84}),
                     label("name", "ht_22_lc_stroke", {206, 39, 220, 40}).fits().untouched(),
                     label("level", "ht_20_rc_stroke", {430, 39, 120, 40}).colour("gold").untouched(),
                 },
                 {[](ElemList& row, const Ranked& each) {
                    row.get<RankMark>("place").show(each.place);
                    row.get<UIPetIconBox>("head").setPersonIcon(each.racer.id, each.racer.body);
                    row.get("name").setTitle(each.racer.name);
                    row.get("level").setTitle("Lv " + std::to_string(each.racer.level));
                  },
                  this});
    // A touch on the portrait opens that player's information, found by the racer's id.
    ranks.on("head", {[](const Ranked& each) { UI_OpenPlayerInfoFrameByInfo(each.racer.id); }, this});
    refreshOn(HORSE_RUN_RANK);
  }
  void askServer() override { Send<C2G_RUNRUNRUN_GET_RANK_REC>(); }
  void refresh() override {
    std::vector<Ranked> rows;
    // The place comes from the order of the list, which is not sorted here: the size is read
    // before the row is added, so the first racer gets 0 + 1 = 1 and the next 2. Racers who tie
    // still get different places.
    for (const HorseRacer& racer : GetActivity<HorseRun>().ranks) rows.push_back({int(rows.size()) + 1, racer});
    ranks.show(std::move(rows));
  }
  RecordList<Ranked> ranks;
};
REGISTER_WND(HoreRunRankFrame);

// Sells for race points. The score is read from the activity whenever the shop calls the function,
// never stored here, and the last argument is the request that fetches it from the server.
struct HorseScoreShopFrame final : PointsShopWnd {
  HorseScoreShopFrame()
      : PointsShopWnd("HORSE_RUN_TEXT8",
                      {.sellId = HORSE_SHOP,
                       .pointIcon = "tong_medal",
                       .points = [] { return GetActivity<HorseRun>().score; },
                       .namesBelow = true,
                       .brief = true,
                       .asksAgain = true},
                      [] { Send<C2G_RUNRUNRUN_GET_SCORE>(); }) {}
  void onLoad() override {
    // The base class builds the shop first; the score arrives as an event of its own, so the
    // window must be refreshed on that too or it would go on showing the old points.
    PointsShopWnd::onLoad();
    refreshOn(HORSE_RUN_SCORE);
  }
};
REGISTER_WND(HorseScoreShopFrame);

}  // namespace
