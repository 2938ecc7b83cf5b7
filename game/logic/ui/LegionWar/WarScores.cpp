// Who has won how many points for his legion: in the battle, and in the whole war.

#include <algorithm>

#include "game/logic/club/ClubSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/LegionWar/LegionRank.h"
#include "game/logic/ui/LegionWar/WarWnd.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/AnswerWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/ScoreList.h"
#include "game/logic/ui/kit/SidesBoard.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "launch/ui/TabRow.h"

namespace {

// The test for zero comes first: a hero without a legion has 0 there, and would otherwise own
// every empty place.
bool isOwn(const WarLegion& legion) { return legion.id && legion.id == GetHeroProperty(HERO_LEGION); }

// Both legions of a battle side by side, the hero's at the left.
struct OutModel_LegionScroeFrame final : WarWnd<> {
  void onLoad() override {
    buildScreen("LEGION_WARFARE_CONTENT8", Layer::Modal);
    CreateElem({
        panel("side", "tips", {16, 76, 300, 770}).repeated(2, 2, {308, 0}),
        picture("emblem", "", {110, 12, 80, 80}).in("side"),
        label("name", "ht_22_cc_stroke", {5, 94, 290, 34}).fits().in("side"),
        label("score", "ht_20_cc_stroke", {5, 128, 290, 32}).in("side"),
        scroll("list", {10, 168, 282, 590}).in("side"),
    });
    // Index 0 is the hero's side in lime and 1 the enemy's in red. refresh fills the lists and the
    // heads by the same indices.
    for (int i = 0; i < 2; ++i) {
      for (const char* text : {"name", "score"}) mElemList.get(text, i).setTitleColour(colourNamed(i ? "red" : "lime"));
      members[i].create(mElemList.get<Scroll>("list", i), {.row = {270, 44}, .gap = 4, .none = "DATA_NOBODY"},
                        {panel("bg", "black_bg1", {0, 0, 270, 44}), richText("score", {4, 0, 262, 44}).untouched()},
                        {[colour = i ? "#red" : "#lime"](ElemList& row, const WarScore& each) {
                           // The points are coloured and the name is not: 12 points on the left
                           // give "#lime[12]#nor" and then the name. The name is escaped because
                           // the line is read as markup, and signs in it would otherwise be taken
                           // for commands.
                           auto& line = row.get<RichDisplayer>("score");
                           line.setCentred(true, true);
                           AddRdContent(line,
                                        format("%s[%d]#nor", colour, each.score) + XmlConverter::escape(each.name),
                                        {.defalut_font = "ht_18_lc"});
                         },
                         this});
    }
    // The lists and the heads of the legions come from different answers, so either one must
    // redraw the window.
    refreshOn(LEGION_WARFARE_SCORES_LIST, LEGION_WARFARE_READY_INFO);
  }
  void askServer() override { war().sendMsgToGetScoresInfo(); }
  void refresh() override {
    members[0].show(war().scores.myLegionScoresList);
    members[1].show(war().scores.otherLegionScoresList);
    // The lists can be shown without the ready info; only the emblems, names and totals have to
    // wait for it.
    if (!war().ready) return;
    const WarLegion *own = &war().ready->myLegionInfo, *enemy = &war().ready->otherLegionInfo;
    // The server may name the hero's legion as the other one; then the pointers change places and
    // the data stays as it is. If neither is his, the order sent is kept.
    if (isOwn(*enemy)) std::swap(own, enemy);
    int i = 0;
    for (const WarLegion* legion : {own, enemy}) {
      mElemList.get("emblem", i).setImage(ClubSystem::getClubIconImageByType(legion->icon));
      mElemList.get("name", i).setTitle(legion->name);
      // The index moves on in the last call of the round, after the emblem and name of the same
      // card were set.
      mElemList.get("score", i++).setTitle(Localize_cns("LEGION_WARFARE_CONTENT17", legion->score));
    }
  }
  RecordList<WarScore> members[2];
};
REGISTER_WND(OutModel_LegionScroeFrame);

// The same across servers: one legion at a time, and a bar that compares them.
struct GlobalLegionWarScoreFrame final : WarWnd<AnswerWnd> {
  // The event that opens the window is the one that answers query below, so the two belong
  // together.
  void init() override { opensWith(LEGION_WARFARE_SCORES_LIST); }
  void query() override { war().sendMsgToGetScoresInfo(); }
  void onLoad() override {
    beginsAnew = true;
    buildScreen("LEGION_WARFARE_CONTENT8", Layer::Modal);
    CreateElem({
        tabs("menu", {30, 72, 580, 56}, {"LEGION_WAR_TITLE1", "LEGION_WAR_TITLE2"},
             &GlobalLegionWarScoreFrame::onClickTab),
        scroll("list", {30, 136, 590, 560}),
        panel("total_bg", "tips", {20, 704, 600, 150}),
        label("total1", "ht_22_lc_stroke", {40, 716, 270, 36}),
        label("total2", "ht_22_rc_stroke", {330, 716, 270, 36}),
        control<SidesBar>("bar", {40, 764, 560, 24}),
        richText("note", {30, 804, 580, 34}).untouched(),
    });
    elem<SidesBar>("bar").show(0, 0, true, false);  // until the server has told of both
    elem<RichDisplayer>("note").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("note"), "#GANTANHAO" + Localize_cns("LEGION_WAR_CONTENT1"),
                 {.defalut_font = "ht_18_lc", .default_color = "darksalmon"});
    members.create(elem<Scroll>("list"), {.row = {570, 104}, .gap = 6, .none = "WAR_NO_POINTS"},
                   {
                       panel("bg", "heFuTiao", {0, 0, 570, 104}),
                       control<UIPetIconBox>("head", {16, 10, 84, 84}).untouched(),
                       label("name", "ht_22_lc_stroke", {116, 14, 260, 36}).fits(),
                       label("level", "ht_20_lc", {116, 54, 260, 30}).colour("navajowhite"),
                       label("points", "ht_22_rc_stroke", {380, 32, 170, 40}).colour("gold"),
                   },
                   {[](ElemList& row, const WarScore& score) {
                      row.get<UIPetIconBox>("head").setPersonIcon(score.id, score.body);
                      row.get("name").setTitle(score.name);
                      row.get("level").setTitle("Lv " + std::to_string(score.level));
                      row.get("points").setTitle(Localize_cns("LEGION_WAR_TITLE3") + std::to_string(score.score));
                    },
                    this});
    refreshOn(LEGION_WARFARE_SCORES_LIST, LEGION_WARFARE_READY_INFO);
  }
  void forget() override { elem<TabRow>("menu").choose(0); }
  // No new request is needed: both lists are already in war().scores, and refresh picks the one of
  // the chosen tab.
  void onClickTab(const GuiArgs&) { refresh(); }

  void refresh() override {
    const G2C_FACTIONWAR_SCORES& scores = war().scores;
    // The first tab has index 0 and shows the server's first list; the second shows the other.
    members.show(elem<TabRow>("menu").chosen() ? scores.otherLegionScoresList : scores.myLegionScoresList);
    if (!war().ready) return;
    // Unlike the window at home, the sides keep the server's order here. Only the words and the
    // colour follow whose legion it is, so the hero's can stand at the right in lime.
    const WarLegion &left = war().ready->myLegionInfo, &right = war().ready->otherLegionInfo;
    int i = 0;
    for (const WarLegion* legion : {&left, &right}) {
      // Index 0 is total1 and index 1 is total2. The second call below moves the index on, so it
      // must come after this one.
      elem("total", i)
          .setTitle(Localize_cns(isOwn(*legion) ? "LEGION_WAR_TITLE1" : "LEGION_WAR_TITLE2") +
                    Localize_cns("LEGION_WAR_TITLE3") + std::to_string(legion->score));
      elem("total", i++).setTitleColour(colourNamed(isOwn(*legion) ? "lime" : "red"));
    }
    // With 20 against 30 the bar gets both numbers. With 0 against 30 it gets 0 and 0, while the
    // labels above still tell the true points.
    const int against = left.score ? right.score : 0;  // without points the left side still has its half
    elem<SidesBar>("bar").show(left.score, against, isOwn(left), isOwn(right));
  }
  RecordList<WarScore> members;
};
REGISTER_WND(GlobalLegionWarScoreFrame);

// The members of the hero's legion by all their points.
struct LegionWarfareScoreFrame final : WarWnd<UnfoldWnd> {
  void onLoad() override {
    opensFrom = "LegionWarehouseWindow/legionScore_btn";
    buildScreen("LEGION_WARFARE_CONTENT36", Layer::Top);
    mRootFrame->setModal(false);
    CreateElem({
        scroll("scroll", {30, 80, 590, 710}),
        panel("own_bg", "zhiTiao", {30, 800, 440, 50}),
        label("own", "ht_22_cc_stroke", {30, 800, 440, 50}),
    });
    scores.create(elem<Scroll>("scroll"), {.row = {570, 104}, .gap = 6, .none = "WAR_NO_POINTS"}, this,
                  {.pointsKey = "LEGION_WARFARE_CONTENT17", .level = "lv", .hasBadges = true});
    refreshOn(LEGION_WARFARE_LEGION_SCORE_LIST);
    beginsAnew = true;
  }
  void askServer() override { war().sendMsgToGetLegionScoreList(); }
  void refresh() override {
    // Fills the list and gives back the hero's own row, or null if he is not in it.
    const RankedScore* own = scores.showScores(war().legionScores);
    // Without a row and without an answer nothing is known yet, so the line stays as it is. Once
    // the server has told, a missing row means 0 points and the text for having no place.
    if (!own && !isTold()) return;
    elem("own").setTitle(Localize_cns("LEGION_WARFARE_CONTENT37", own ? own->score.score : 0) +
                         (own ? Localize_cns("UNION_WAR_CONTENT29", std::to_string(own->place))
                              : Localize_cns("LEGION_WARFARE_CONTENT39")));
  }
  ScoreList scores;
};
REGISTER_WND(LegionWarfareScoreFrame);
// The button's name is also the end of opensFrom above, so the two must change together.
const RegisterMenuButton SCORES({.menu = "LegionFrame",
                                 .name = "legionScore_btn",
                                 .titleKey = "LEGION_WARFARE_SCORES",
                                 .image = "xing_rank",
                                 .order = 7,
                                 .window = "LegionWarfareScoreFrame"});

// The best players of the war across servers.
struct GlobalPointListFrame final : WarWnd<> {
  void onLoad() override {
    buildScreen("LEGION_WARFARE_CONTENT65", Layer::Modal);
    CreateElem({
        panel("list_bg", "tips_xinXiDi02", {16, 72, 608, 714}),
        scroll("scroll", {30, 80, 590, 698}),
        panel("own_bg", "zhiTiao", {20, 800, 500, 50}),
        label("own_rank", "ht_22_lc_stroke", {36, 800, 240, 50}).colour("gold"),
        label("own_points", "ht_22_rc_stroke", {264, 800, 240, 50}).colour("gold"),
    });
    players.create(elem<Scroll>("scroll"), {.row = {570, 125}, .gap = 6, .none = "WAR_NO_POINTS"},
                   {
                       panel("bg", "heFuTiao", {0, 0, 570, 125}),
                       control<RankMark>("rank", {16, 29, 66, 66}),
                       control<UIPetIconBox>("head", {100, 14, 96, 96}),
                       label("name", "ht_22_lc_stroke", {216, 24, 330, 36}).fits(),
                       label("points", "ht_20_lc_stroke", {216, 66, 330, 34}).colour("gold"),
                   },
                   {[](ElemList& row, const RankedScore& each) {
                      row.get<RankMark>("rank").show(each.place);
                      row.get<UIPetIconBox>("head").setPersonIcon(each.score.id, each.score.body,
                                                                  levelText(each.score.level));
                      row.get("name").setTitle(each.score.name);
                      row.get("points").setTitle(Localize_cns("GLOBAL_JUNTUAN_JIFEN") + Localize_cns("MAOHAO") +
                                                 std::to_string(each.score.score));
                    },
                    this});
    players.on("head", {[](const RankedScore& each) { UI_OpenPlayerInfoFrameByInfo(each.score.id); }, this});
    refreshOn(LEGION_WARFARE_LEGION_SCORE_LIST);
  }
  // Sends the same request and waits for the same event as the list of the legion's members, and
  // reads the same field, legionScores.
  void askServer() override { war().sendMsgToGetLegionScoreList(); }
  void refresh() override {
    constexpr size_t SHOWN = 100;
    // A copy, because it is sorted, cut and then emptied by the moves below, while the shared list
    // must stay whole for the next refresh.
    std::vector<WarScore> scores = war().legionScores;
    // Highest first; players with equal points keep the order in which the server sent them.
    std::ranges::stable_sort(scores, std::greater(), &WarScore::score);
    // The smaller of both sizes, since resize alone would pad a short list with empty players. The
    // cut comes before the search for the hero, so at place 101 he counts as having no rank.
    scores.resize(std::min(scores.size(), SHOWN));
    // Set for a hero outside the list, and overwritten in the loop if he is found. Until the
    // server has told, it stays blank instead of claiming that he has no rank.
    elem("own_rank").setTitle(isTold() ? Localize_cns("SKYTOWER_NO_RANK1") : "");
    elem("own_points").setTitle("");
    std::vector<RankedScore> rows;
    for (WarScore& score : scores) {
      // Taken before the row is added, so the first gets 0 + 1 = 1. Equal points do not share a
      // place: 50, 50 and 30 become 1, 2 and 3.
      const int place = int(rows.size()) + 1;
      if (score.id == GetHeroProperty(HERO_ID)) {
        elem("own_rank").setTitle(Localize_cns("MONAGGRESS_WODEPAIMING") + std::to_string(place));
        elem("own_points").setTitle(Localize_cns("LEGION_WARFARE_CONTENT37", score.score));
      }
      // The move comes last in the round, after the id and the points have been read.
      rows.push_back({place, std::move(score)});
    }
    players.show(std::move(rows));
  }
  RecordList<RankedScore> players;
};
REGISTER_WND(GlobalPointListFrame);

struct RankedLegion {
  int place = 1;
  WarApplicant legion;
};

// The legions that take part in the war at home.
struct OutModel_LegionRankFrame final : WarWnd<> {
  // The type is stored before the window is shown, so that the drawing which follows already knows
  // it. It also holds for later refreshes, until another caller sets a new one.
  void showType(ShowWindowType type) {
    shown = type;
    showWnd();
  }
  void onLoad() override {
    buildScreen("LEGION_WARFARE_CONTENT6", {.look = "Wnd/template12"});
    CreateElem({scroll("scroll", {30, 80, 590, 760})});
    legions.create(elem<Scroll>("scroll"), {.row = {570, 104}, .gap = 6, .none = "WAR_NO_LEGIONS"},
                   {
                       panel("bg", "heFuTiao", {0, 0, 570, 104}),
                       control<RankMark>("rank", {16, 19, 66, 66}),
                       panel("emblem_frame", "kuang_3", {96, 8, 90, 88}),
                       picture("emblem", "", {100, 11, 82, 82}),
                       label("name", "ht_22_lc_stroke", {200, 14, 350, 36}).fits().colour("gold"),
                       label("force", "ht_20_lc", {200, 54, 350, 30}),
                   },
                   {[](ElemList& row, const RankedLegion& each) {
                      row.get<RankMark>("rank").show(each.place);
                      row.get("emblem").setImage(ClubSystem::getClubIconImageByType(each.legion.icon));
                      row.get("name").setTitle(each.legion.name);
                      row.get("force").setTitle(Localize_cns("WARFARE_ZONGZHANLI", shortText(each.legion.force)));
                    },
                    this});
    refreshOn(LEGION_WARFARE_APPLY_LIST);
    beginsAnew = true;
  }
  void askServer() override { war().sendMsgToGetApplyList(); }
  void refresh() override {
    constexpr size_t SIXTEEN = 16;
    // Sorted as a copy, so that the order of the shared list does not change.
    std::vector<WarApplicant> sorted = war().legions;
    // The strongest legion first; with equal force the order sent by the server stays.
    std::ranges::stable_sort(sorted, std::greater(), &WarApplicant::force);
    std::vector<RankedLegion> rows;
    // Places are counted over all legions before the cut. Of 20 legions the sixteen best keep 1 to
    // 16 and the rest drop off the end.
    for (const WarApplicant& legion : sorted) rows.push_back({int(rows.size()) + 1, legion});
    // Only this list is cut, and never lengthened: with 10 legions there are 10 rows. The list of
    // all that applied is shown whole.
    if (shown == sixteen) rows.resize(std::min(rows.size(), SIXTEEN));
    elem("title").setTitle(Localize_cns(shown == sixteen ? "LEGION_WARFARE_CONTENT6" : "LEGION_WARFARE_CONTENT15"));
    legions.show(std::move(rows));
  }
  ShowWindowType shown = allApply;
  RecordList<RankedLegion> legions;
};
REGISTER_WND(OutModel_LegionRankFrame);

}  // namespace

// The frame's type is local to this file, so other code comes here to open it with a chosen list.
// Opened by its name alone it would keep the type set last.
void SetShowTypeAndShow(ShowWindowType showType) { windowOf<OutModel_LegionRankFrame>().showType(showType); }
