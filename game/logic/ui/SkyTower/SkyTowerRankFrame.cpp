// Who has come highest in the sky tower, among players of each strength.

#include <deque>

#include "game/logic/activity/SkyTower.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"
#include "rules/Tables.h"

namespace {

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
    constexpr float DOT = 22, STEP = 32;
    buildScreen("TONGGUANPAIMING", Layer::Top);
    const int count = int(ranges().size());
    CreateElem({
        panel("page_bg", "zhiTiao", {120, 78, 400, 46}),
        label("page_title", "ht_20_cc_stroke", {120, 78, 400, 46}).colour("gold"),
        button("up_btn", "", {60, 74, 46, 52}, &SkyTowerRankFrame::onChangePage),
        button("next_btn", "", {534, 74, 46, 52}, &SkyTowerRankFrame::onChangePage),
        pages("pages", {40, 140, 572, 690}).on(PAGE_CHANGE, &SkyTowerRankFrame::showPage),
        picture("dot", "dian", {320 - STEP * float(count) / 2, 850, DOT, DOT}).repeated(count, count, {STEP, 0}),
    });
    addArrow(elem("up_btn"), true);
    addArrow(elem("next_btn"), false);
    classes.clear();
    for (int i = 0; i < count; ++i) addPage("list" + std::to_string(i));
    whileShown(SKYTOWER_TOP_RANK, &SkyTowerRankFrame::onTopRankEvent);
  }

  void addPage(const std::string& name) {
    CreateElem({scroll(name, {0, 0, 572, 690})}, &view().addPage());
    auto& players = classes.emplace_back();
    players.create(elem<Scroll>(name), {.row = {560, 110}, .gap = 10},
                   {
                       panel("bg", "wuPinhengTiao", {0, 0, 560, 110}),
                       control<RankMark>("rank", {20, 22, 66, 66}),
                       control<UIPetIconBox>("head", {106, 12, 86, 86}).untouched(),
                       label("name", "ht_22_lc_stroke", {206, 18, 200, 34}).untouched(),
                       label("force", "ht_18_lc", {206, 56, 200, 30}).colour("navajowhite").untouched(),
                       label("layer", "ht_22_rc_stroke", {400, 18, 140, 34}).colour("gold").untouched(),
                       label("time", "ht_18_rc", {400, 56, 140, 30}).untouched(),
                   },
                   {&SkyTowerRankFrame::fillRow, this});
    players.on("", {[](const RankedPlayer& row) { UI_OpenPlayerInfoFrameByInfo(row.player.id); }, this});
  }

  void onShow() override {
    view().show(0);
    SlideWnd::onShow();
  }
  void askServer() override { Send<C2G_GET_DAILY_RANK>(); }

  void onTopRankEvent(const G2C_SKYTOWER_TOP_RANK& rank) {
    topRankList = rank.enemyList;
    refresh();
  }
  void onChangePage(const GuiArgs& args) {
    view().show(view().current() + (args.window->name() == "up_btn" ? -1 : 1), true);
    showPage();
  }

  void refresh() override {
    for (size_t i = 0; i < classes.size(); ++i) {
      std::vector<RankedPlayer> rows;
      if (i < topRankList.size())
        for (const TowerPlayer& player : topRankList[i].players) rows.push_back({int(rows.size()) + 1, player});
      classes[i].show(std::move(rows));
    }
    showPage();
  }

  void showPage() {
    const int page = view().current(), last = int(ranges().size()) - 1;
    const auto& [from, to] = ranges().at(size_t(page));
    elem("up_btn").setEnabled(page > 0);
    elem("next_btn").setEnabled(page < last);
    elem("page_title")
        .setTitle(Localize_cns(
            "TOWER_RANK_PAGE_TITLE",
            page == last ? std::to_string(from) + Localize_cns("TOWER_RANK_PAGE_TITLE1") : format("%d~%d", from, to)));
    for (int i = 0; i <= last; ++i) elem("dot", i).setGrey(i != page);
  }

  void fillRow(ElemList& row, const RankedPlayer& ranked) {
    const auto& [place, player] = ranked;
    row.get<RankMark>("rank").show(place);
    row.get<UIPetIconBox>("head").setPersonIcon(player.id, player.body);
    row.get("name").setTitle(player.name);
    row.get("force").setTitle(Localize_cns("FIGHT_CAMPAIGN_ZHANLI", player.force));
    row.get("layer").setTitle(Localize_cns("SKYTOWER_FLOOR_TEST", player.layer));
    row.get("time").setTitle(minutesText(player.time));
  }

  Page& view() const { return elem<Page>("pages"); }

  std::vector<TowerClass> topRankList;
  std::deque<RecordList<RankedPlayer>> classes;  // a list on each page
};

REGISTER_WND(SkyTowerRankFrame);

}  // namespace
