// The ranking of the ladder league, the hero's last fights there, and what its points buy.

#include <algorithm>

#include "game/logic/activity/GlobalLadder.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/PointsShopWnd.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Ladder.h"

namespace {

constexpr size_t LONGEST = 100;  // of the ranking

// The place is kept beside the player because it comes from his position in the list, not from his
// record.
struct Ranked {
  int place = 1;
  LadderPlayer player;
};

// The ranking, with the hero's own line beneath it. The query goes out first and the window opens
// with the answer, LADDER_LISTS; once loaded, it is refreshed by the same event.
struct GlobalLadderRankFrame final : AnswerWnd {
  void init() override { opensWith(LADDER_LISTS); }
  void query() override { Send<C2G_LEAGUE_QUERY_RANK>(); }

  void onLoad() override {
    buildScreen("GLOBAL_LADDER_TIPS9", Layer::Modal);
    CreateElem({
        scroll("scroll", {24, 76, 600, 646}),
        panel("own", "zhiTiao", {24, 732, 592, 52}),
        label("rank", "ht_22_lc_stroke", {20, 0, 230, 52}).in("own").colour("gold"),
        label("grade", "ht_20_cc", {230, 0, 160, 52}).in("own"),
        label("points", "ht_20_rc_stroke", {400, 0, 172, 52}).in("own").colour("lime"),
        picture("note_icon", "TKZTshuoMing", {40, 791, 26, 26}).repeated(2, 1, {0, 30}),
        label("note", "ht_18_lc", {74, 790, 526, 28}).repeated(2, 1, {0, 30}).colour("navajowhite"),
    });
    // Repeated elements can be reached by their name and a number from 1, so these are the two
    // lines of note.
    elem("note1").setTitle(Localize_cns("GLOBAL_LADDER_TIPS10"));
    elem("note2").setTitle(Localize_cns("GLOBAL_LADDER_TIPS11"));
    ranks.create(elem<Scroll>("scroll"), {.row = {570, 125}, .gap = 6, .none = "WAR_NO_POINTS"},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 570, 125}),
                     control<RankMark>("place", {14, 29, 66, 66}),
                     control<UIPetIconBox>("head", {98, 18, 88, 88}),
                     label("name", "ht_22_lc_stroke", {204, 24, 180, 36}).fits(),
                     label("grade", "ht_20_lc", {204, 66, 180, 30}).colour("navajowhite"),
                     label("points", "ht_22_rc_stroke", {384, 42, 170, 40}).colour("gold"),
                 },
                 {&GlobalLadderRankFrame::fillRow, this});
    ranks.on("head", {[](const Ranked& each) { UI_OpenPlayerInfoFrameByInfo(each.player.id); }, this});
    refreshOn(LADDER_LISTS);
  }

  // Cuts and numbers the list, finds the hero in it and fills his line, and only then hands the
  // rows to the scroll.
  void refresh() override {
    const G2C_LEAGUE_RANK& all = GetActivity<GlobalLadder>().ranks;
    std::vector<Ranked> rows;
    // Nothing is sorted here: the order of the answer is the ranking. The size before the push
    // gives the place, so the first player gets 0 + 1 = 1, and whoever comes after the hundredth
    // is left out.
    for (const LadderPlayer& player : all.players)
      if (rows.size() < LONGEST) rows.push_back({int(rows.size()) + 1, player});
    // Searched for in the shortened rows and not in all players, so a hero who is 101st counts as
    // unranked.
    const auto own = std::ranges::find(rows, GetHeroProperty(HERO_ID), [](const Ranked& row) { return row.player.id; });
    elem("rank").setTitle(own == rows.end() ? Localize_cns("SKYTOWER_NO_RANK1")
                                            : Localize_cns("MONAGGRESS_WODEPAIMING") + std::to_string(own->place));
    // A ranked hero shows the points of his own row, so that his line agrees with the list;
    // otherwise the answer's separate myPoint is used. The grade follows from the same number.
    const int points = own == rows.end() ? all.myPoint : own->player.point;
    elem("grade").setTitle(GlobalLadder::getRankCNS(points));
    elem("points").setTitle(std::to_string(points) + " " + Localize_cns("GLOBAL_JUNTUAN_JIFEN"));
    // Moving the rows away comes last, since own points into them.
    ranks.show(std::move(rows));
  }

  void fillRow(ElemList& row, const Ranked& each) {
    row.get<RankMark>("place").show(each.place);
    row.get<UIPetIconBox>("head").setPersonIcon(each.player.id, each.player.body, levelText(each.player.level));
    row.get("name").setTitle(each.player.name);
    row.get("grade").setTitle(GlobalLadder::getRankCNS(each.player.point));
    row.get("points").setTitle(Localize_cns("GLOBAL_JUNTUAN_JIFEN") + Localize_cns("MAOHAO") +
                               std::to_string(each.player.point));
  }

  RecordList<Ranked> ranks;
};
REGISTER_WND(GlobalLadderRankFrame);

// The hero's last fights, each with a button for its replay. It shares LADDER_LISTS with the
// ranking, so the event may come when no fights have been received, and refresh has to cope with
// that.
struct GlobalLadderVideoFrame final : AnswerWnd {
  void init() override { opensWith(LADDER_LISTS); }
  void query() override { Send<C2G_LEAGUE_QUERY_VIEDO>(); }

  void onLoad() override {
    comesFrom = 0, slidesOut = false;
    buildScreen("GLOBAL_LADDER_TIPS8");
    CreateElem({scroll("scroll", {24, 76, 600, 770})});
    fights.create(elem<Scroll>("scroll"), {.row = {570, 118}, .gap = 6, .none = "LEAGUE_NO_FIGHTS"},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 570, 118}),
                      control<UIPetIconBox>("head", {108, 16, 86, 86}).untouched(),
                      label("name", "ht_22_lc_stroke", {212, 24, 200, 36}).fits(),
                      label("level", "ht_20_lc", {212, 60, 200, 30}).colour("navajowhite"),
                      button("watch", "anNiu4_default", {420, 28, 136, 62}).says("BUTTON_REPLAY"),
                      picture("mark", "", {14, 20, 78, 78}).untouched(),
                  },
                  {[](ElemList& row, const LadderFight& fight) {
                     // A result of 1 is a victory, and any other value gets the sign of defeat.
                     row.get("mark").setImage(fight.result == 1 ? "sheng" : "bai");
                     row.get<UIPetIconBox>("head").setPersonIcon(fight.emBody);
                     row.get("name").setTitle(fight.emName);
                     row.get("level").setTitle("Lv " + std::to_string(fight.emLevel));
                   },
                   this});
    // The record brings both the fight's id and its owner, so the replay needs no look back into
    // GlobalLadder.
    fights.on("watch", {[](const LadderFight& fight) { GetGlobalFightVideo(fight.videoId, fight.videoOwner); }, this});
    refreshOn(LADDER_LISTS);
  }
  // Fights not yet received are treated like an empty list, and both end in the text for no
  // fights.
  void refresh() override { fights.show(GetActivity<GlobalLadder>().fights.value_or(std::vector<LadderFight>())); }

  RecordList<LadderFight> fights;
};
REGISTER_WND(GlobalLadderVideoFrame);

// PointsShopWnd does the work; this hands it the shop's id, the icon, a way to read the points and
// the request that asks for them. The points are passed as a function and not as a number, so each
// call reads what GlobalLadder holds at that moment.
struct GlobalLadderExchangeFrame final : PointsShopWnd {
  GlobalLadderExchangeFrame()
      : PointsShopWnd(
            "GLOBAL_LADDER_TIPS15",
            {.sellId = LADDER_SHOP, .pointIcon = "jin", .points = [] { return GetActivity<GlobalLadder>().points; }},
            [] { Send<C2G_LEAGUE_POINT>(); }) {}
  void onLoad() override {
    // Set before the base's onLoad, which has to find it when it builds the window.
    balance = "count_num";
    PointsShopWnd::onLoad();
    refreshOn(HERO_INFO_UPDATE);
  }
};
REGISTER_WND(GlobalLadderExchangeFrame);

}  // namespace
