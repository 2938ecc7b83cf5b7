// Who has come highest in the sky tower, among players of each strength.

#include <algorithm>
#include <deque>

#include "game/logic/activity/SkyTower.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

constexpr auto HEADING = "ht_20_cc_stroke";
// Twenty dots of 21 with gaps of 10 take 20 * 31 - 10 = 610, which fits the row of 640; one more
// would take 641.
constexpr int MOST_DOTS = 20;  // side by side

struct RankedPlayer {
  int place = 1;
  TowerPlayer player;
};

// A page for each class, turned by a swipe or by the buttons.
struct SkyTowerRankFrame final : SlideWnd {
  static const std::vector<SkyTowerForceRangeConfig>& ranges() {
    return tableRows<SkyTowerForceRangeConfig>("Activity/ForceRange.csv");
  }

  void onLoad() override {
    constexpr float DOT = 21, STEP = DOT + 10;
    buildScreen("TONGGUANPAIMING", Layer::Top);
    const int count = int(ranges().size());
    CreateElem({
        panel("heading_bg", "zhiTiao", {34, 74, 572, 40}),
        label("rank_heading", HEADING, {34, 74, 96, 40}).says("CHAMPION_RANK"),
        label("player_heading", HEADING, {130, 74, 260, 40}).says("WANJIAXINXI"),
        label("layer_heading", HEADING, {390, 74, 100, 40}).says("TOWER_PASS_LAYER"),
        label("time_heading", HEADING, {490, 74, 110, 40}).says("TOWER_PASS_TIME"),
        pages("pages", {40, 124, 572, 610}).on(PAGE_CHANGE, &SkyTowerRankFrame::showPage),
        panel("page_bg", "zhiTiao", {140, 744, 360, 46}),
        label("page_title", "ht_20_cc_stroke", {140, 744, 360, 46}).colour("gold"),
        area("dots", {0, 804, 640, DOT}),
        picture("dot", "", {0, 0, DOT, DOT}).in("dots").repeated(MOST_DOTS, MOST_DOTS, {STEP, 0}),
        button("up_btn", "anNiu2_default", {30, 850, 220, 78}, &SkyTowerRankFrame::onChangePage),
        picture("up_arrow", "YaoQingJianTou", {14, 18, 36, 40}).in("up_btn").untouched(),
        label("up_text", HEADING, {50, 0, 160, 76}).in("up_btn").says("BUTTON_UP_NEXT").untouched(),
        button("next_btn", "anNiu2_default", {270, 850, 220, 78}, &SkyTowerRankFrame::onChangePage),
        picture("next_arrow", "YaoQingJianTou", {170, 18, 36, 40}).in("next_btn").untouched(),
        label("next_text", HEADING, {10, 0, 160, 76}).in("next_btn").says("BUTTON_DOWN_NEXT").untouched(),
    });
    // Both buttons use the same arrow picture, so the one for going back is mirrored.
    elem("up_arrow").draws().front()->mirrored = true;
    // The lists belong to the pages built here. Old ones must go first, or index i would no longer
    // mean page i.
    classes.clear();
    for (int i = 0; i < count; ++i) addPage("list" + std::to_string(i));
    whileShown(SKYTOWER_TOP_RANK, &SkyTowerRankFrame::onTopRankEvent);
    beginsAnew = true;
  }

  void addPage(const std::string& name) {
    // The list is created inside a new page of its own, and its numbered name lets the next step
    // find it again.
    CreateElem({scroll(name, {0, 0, 572, 610})}, &view().addPage());
    auto& players = classes.emplace_back();
    players.create(elem<Scroll>(name), {.row = {560, 110}, .gap = 10, .below = 10, .none = "SKYTOWER_NO_RANK"},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 560, 110}),
                       control<RankMark>("rank", {12, 22, 66, 66}),
                       control<UIPetIconBox>("head", {92, 12, 86, 86}).untouched(),
                       label("name", "ht_22_lc_stroke", {192, 18, 170, 34}).fits().untouched(),
                       label("force", "ht_18_lc", {192, 56, 170, 30}).colour("navajowhite").untouched(),
                       label("layer", "ht_24_cc_stroke", {350, 0, 100, 110}).colour("gold").untouched(),
                       label("time", "ht_20_cc", {450, 0, 104, 110}).untouched(),
                   },
                   {&SkyTowerRankFrame::fillRow, this});
    players.on("", {[](const RankedPlayer& row) { UI_OpenPlayerInfoFrameByInfo(row.player.id); }, this});
  }

  // The ranking opens on its first page again, with title, buttons and dots brought in line.
  void forget() override {
    view().show(0);
    showPage();
  }
  void askServer() override { Send<C2G_GET_DAILY_RANK>(); }

  void onTopRankEvent(const G2C_SKYTOWER_TOP_RANK& rank) {
    topRankList = rank.enemyList;
    // The count replaces the assumed number of classes and must be set before showPage, which
    // reads it for the dots and for the next button.
    rankTotalClass = int(topRankList.size());
    refresh();
    showPage();
  }
  void onChangePage(const GuiArgs& args) {
    // Both buttons share this handler and the name of the clicked one gives the direction: from
    // page 2, up_btn leads to 1 and next_btn to 3.
    const int to = view().current() + (args.window->name() == "up_btn" ? -1 : 1);
    // A step before the first page or past the last one is ignored.
    if (to < 0 || to >= view().pages()) return;
    view().show(to, true);
    showPage();
  }

  void refresh() override {
    for (size_t i = 0; i < classes.size(); ++i) {
      std::vector<RankedPlayer> rows;
      // Places follow the order in which the server lists the players, starting at 1. A page
      // beyond the server's classes gets an empty list, which also clears rows from an earlier
      // answer.
      if (i < topRankList.size())
        for (const TowerPlayer& player : topRankList[i].players) rows.push_back({int(rows.size()) + 1, player});
      classes[i].show(std::move(rows));
    }
  }

  // As many classes as the server has told of have a dot, and can be turned to.
  void showPage() {
    constexpr float DOT = 21, GAP = 10;
    const int page = view().current(), last = int(ranges().size()) - 1;
    // The table needs a row for the page in view; at() throws if there is none.
    const auto& [from, to] = ranges().at(size_t(page));
    elem("up_btn").setEnabled(page > 0);
    // With three classes, pages 0 and 1 can go on and page 2 cannot. With no class at all the
    // button stays off.
    elem("next_btn").setEnabled(rankTotalClass && page + 1 != rankTotalClass);
    for (const char* part : {"page_bg", "page_title"}) elem(part).setVisible(rankTotalClass);
    // The last range is open at the top, so it shows its lower bound with a suffix; the others
    // read like 100~200.
    elem("page_title")
        .setTitle(Localize_cns(
            "TOWER_RANK_PAGE_TITLE",
            page == last ? std::to_string(from) + Localize_cns("TOWER_RANK_PAGE_TITLE1") : format("%d~%d", from, to)));
    // Centres the visible dots. There is one gap fewer than dots, so one GAP is added back: three
    // dots take 3 * 31 - 10 = 83 and start at (640 - 83) / 2 = 278.5. DOT and GAP must match the
    // spacing used in onLoad.
    elem("dots").setPos((elem("dots").w() - float(rankTotalClass) * (DOT + GAP) + GAP) / 2, elem("dots").y());
    for (int i = 0; i < MOST_DOTS; ++i) {
      elem("dot", i).setVisible(i < rankTotalClass);
      elem("dot", i).setImage(i == page ? "dian_XuanZhong" : "dian_weiXuanZhong");
    }
  }

  void fillRow(ElemList& row, const RankedPlayer& ranked) {
    const auto& [place, player] = ranked;
    row.get<RankMark>("rank").show(place);
    row.get<UIPetIconBox>("head").setPersonIcon(player.id, player.body);
    row.get("name").setTitle(player.name);
    row.get("force").setTitle(Localize_cns("FIGHT_CAMPAIGN_ZHANLI", player.force));
    row.get("layer").setTitle(std::to_string(player.layer));
    // The time is split by 60 only once: 754 gives 12:34, and 3700 gives 61:40.
    row.get("time").setTitle(format("%d:%d", player.time / 60, player.time % 60));
  }

  Page& view() const { return elem<Page>("pages"); }

  std::vector<TowerClass> topRankList;
  int rankTotalClass = 3;                        // until the server has told
  // A deque leaves its lists where they are when another is added at the end, whereas a growing
  // vector would move them.
  std::deque<RecordList<RankedPlayer>> classes;  // a list on each page
};

REGISTER_WND(SkyTowerRankFrame);

}  // namespace
