// Who has won how many points: in the hero's own alliance, and on both sides.

#include "game/logic/ui/UnionWar/UnionWnd.h"
#include "game/logic/ui/kit/ScoreList.h"
#include "game/logic/ui/kit/SidesBoard.h"
#include "launch/ui/TabRow.h"

namespace {

// What both score windows share. A window calls build() from its onLoad and supplies askServer()
// and refresh(), which both go by tab. That counts from 1, while the row of tabs counts from 0.
struct ScoreWnd : UnionWnd<> {
 protected:
  static constexpr const char* TITLE = "LEGION_WARFARE_CONTENT36";

  void build(std::vector<std::string> tabNames, float height) {
    buildScreen(TITLE, Layer::Top);
    CreateElem({tabs("menu", {30, 72, 580, 56}, std::move(tabNames), &ScoreWnd::onOpenWindow),
                scroll("scroll", {20, 136, 600, height})});
    elem<TabRow>("menu").setLook({"anNiu_tab", "ht_24_cc_stroke_saddlebrown", "ht_24_cc_stroke_ublack", "darksalmon"});
    scores.create(elem<Scroll>("scroll"), {.row = {580, 120}, .gap = 10, .below = -10, .none = "WAR_NO_POINTS"}, this);
    refreshOn(UNION_WAR_SCORES);
    beginsAnew = true;
  }
  // The chosen tab and the number must be reset together, or the rows would belong to another tab
  // than the one lit.
  void forget() override {
    elem<TabRow>("menu").choose(0);
    tab = 1;
  }

  // The rows stay until the answer comes.
  void onOpenWindow(const GuiArgs& args) {
    // A tap on the tab already open asks for nothing. Otherwise index 1 becomes tab 2, which the
    // new request then carries.
    if (!becomes(tab, args.index + 1)) return;
    askAnew();
    scores.refresh();
  }

  // What the champions have won is theirs alone, and comes on top: the state of the war tells of them.
  static std::vector<WarScore> merged(std::vector<WarScore> list, const std::vector<UnionChampion>& champions) {
    // The list comes by value, so the stored scores never take in the champions' points and
    // repeated refreshes do not add them twice. With 30 points for id 7 in the list, champions 7
    // with 20 and 9 with 15 give 50 for id 7 and a new row for id 9. The row is looked up anew for
    // each champion, since emplace_back may move the rows.
    for (const UnionChampion& champion : champions) {
      WarScore* known = findBy(list, &WarScore::id, champion.id);
      if (!known)
        known = &list.emplace_back(
            WarScore{.id = champion.id, .name = champion.name, .body = champion.body, .level = champion.level});
      known->score += champion.score;
    }
    return list;
  }
  ScoreList scores;
  int tab = 1;
};

struct UnionWarMyUnionScoreFrame final : ScoreWnd {
  void onLoad() override {
    build({"LEGION", "UNION_LEGION_TITLE"}, 650);
    CreateElem({
        panel("own_bg", "zhiTiao", {30, 800, 490, 50}),
        label("own_rank", "ht_22_lc_stroke", {50, 800, 290, 50}).fits().colour("gold"),
        label("own_score", "ht_22_rc_stroke", {340, 800, 160, 50}).fits().colour("gold"),
    });
  }
  void askServer() override { war().ask(UnionWarAsk::OwnScores, tab); }

  void refresh() override {
    std::vector<WarScore> list;
    if (const auto* known = valueAt(war().ownScores, tab)) {
      const op::Stage stage = war().getStatus();
      // The champions' points count here from the start of the second stage, whereas
      // UnionWarScoreFrame adds them only at its end.
      const bool super = stage == op::STAGE_TWO || stage == op::STAGE_TWO_END;
      list = super && war().war ? merged(*known, war().war->champions) : *known;
    }
    // The hero's own row is taken from the merged list, so his place and points include what he
    // won as a champion.
    const RankedScore* own = scores.showScores(std::move(list));
    // Without an answer a missing row proves nothing, so the labels are left as they are. After
    // the answer it means that he has no place, and he is shown with 0 points.
    if (!own && !isTold()) return;
    elem("own_rank")
        .setTitle(Localize_cns("UNION_WAR_CONTENT29",
                               own ? std::to_string(own->place) : Localize_cns("LEGION_WARFARE_CONTENT39")));
    elem("own_score").setTitle(Localize_cns("UNION_WAR_CONTENT23", own ? own->score.score : 0));
  }
};
REGISTER_WND(UnionWarMyUnionScoreFrame);
REGISTER_WND_AS(UnionWarMyUnionScoreFrame, "GlobalUnionWarMyUnionScoreFrame");

struct UnionWarScoreFrame final : ScoreWnd {
  void onLoad() override {
    build({"UNION_WAR_CONTENT27", "UNION_WAR_CONTENT28"}, 560);
    CreateElem({
        panel("total_bg", "tips", {40, 704, 560, 150}),
        label("own_total", "ht_22_lc_stroke", {56, 716, 270, 36}).fits().colour("green"),
        label("enemy_total", "ht_22_rc_stroke", {330, 716, 254, 36}).fits().colour("red"),
        control<SidesBar>("bar", {40, 764, 560, 24}),
        label("note", "ht_18_cc", {30, 804, 580, 34}).fits().says("UNION_WAR_CONTENT26").colour("darksalmon"),
    });
  }
  void askServer() override { war().ask(UnionWarAsk::Scores, tab); }

  void refresh() override {
    const G2C_UNION_WAR_SCORES* known = valueAt(war().scores, tab);
    // Without scores for this tab the rows get an empty list, and the totals and the bar keep what
    // they showed last.
    if (!known) return void(scores.showScores({}));
    std::vector<WarScore> list = known->list;
    // The second tab is the enemy side, so its list takes the enemy champions. Only the rows
    // change: the totals below are the server's own figures.
    if (war().getStatus() == op::STAGE_TWO_END && war().war)
      list = merged(std::move(list), tab == 1 ? war().war->champions : war().war->enemies);
    scores.showScores(std::move(list));
    elem("own_total").setTitle(Localize_cns("UNION_WAR_CONTENT24", known->myTotalScore));
    elem("enemy_total").setTitle(Localize_cns("UNION_WAR_CONTENT25", known->enemyTotalScore));
    elem<SidesBar>("bar").show(known->myTotalScore, known->enemyTotalScore);
  }
};
REGISTER_WND(UnionWarScoreFrame);
REGISTER_WND_AS(UnionWarScoreFrame, "GlobalUnionWarScoreFrame");

}  // namespace
