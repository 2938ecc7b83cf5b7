// Who has come highest in the sky tower, among players of each strength.

#include <algorithm>

#include "game/logic/activity/SkyTower.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"

namespace {

struct RankedPlayer {
  int place = 1;
  TowerPlayer player;
};

struct SkyTowerRankFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("TONGGUANPAIMING", Layer::Top);
    CreateElem({
        panel("page_bg", "zhiTiao", {120, 78, 400, 46}),
        label("page_title", "ht_20_cc_stroke", {120, 78, 400, 46}).colour("gold"),
        button("up_btn", "YaoQingJianTou_left", {60, 74, 46, 52}, &SkyTowerRankFrame::onChangePage),
        button("next_btn", "YaoQingJianTou_right", {534, 74, 46, 52}, &SkyTowerRankFrame::onChangePage),
        scroll("list", {40, 140, 572, 704}),
    });
    players.create(elem<Scroll>("list"), {.row = {560, 110}, .gap = 10},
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
    whileShown(SKYTOWER_TOP_RANK, &SkyTowerRankFrame::onTopRankEvent);
  }

  void onShow() override {
    curClassIndex = 0;
    SlideWnd::onShow();
    Send<C2G_GET_DAILY_RANK>();
  }

  void onTopRankEvent(const G2C_SKYTOWER_TOP_RANK& rank) {
    topRankList = rank.enemyList;
    refresh();
  }
  void onChangePage(const GuiArgs& args) {
    curClassIndex += args.window->name() == "up_btn" ? -1 : 1;
    elem<Scroll>("list").setOffset(0);
    refresh();
  }

  void refresh() override {
    const auto& ranges = tableRows<SkyTowerForceRangeConfig>("Activity/ForceRange.csv");
    const int last = int(std::min(ranges.size(), topRankList.size())) - 1;
    curClassIndex = std::clamp(curClassIndex, 0, std::max(last, 0));
    elem("up_btn").setEnabled(curClassIndex > 0);
    elem("next_btn").setEnabled(curClassIndex < last);
    for (const char* part : {"page_bg", "page_title"}) elem(part).setVisible(last >= 0);
    std::vector<RankedPlayer> rows;
    if (last >= 0) {
      const SkyTowerForceRangeConfig& range = ranges[size_t(curClassIndex)];
      const bool isTop = size_t(curClassIndex) + 1 == ranges.size();
      elem("page_title")
          .setTitle(Localize_cns("TOWER_RANK_PAGE_TITLE",
                                 isTop ? std::to_string(range.minForce) + Localize_cns("TOWER_RANK_PAGE_TITLE1")
                                       : rangeText(range.minForce, range.maxForce)));
      for (const TowerPlayer& player : topRankList[size_t(curClassIndex)].players)
        rows.push_back({int(rows.size()) + 1, player});
    }
    players.show(std::move(rows));
  }

  void fillRow(ElemList& row, const RankedPlayer& ranked) {
    const auto& [place, player] = ranked;
    row.get<RankMark>("rank").show(place);
    row.get<UIPetIconBox>("head").setPetIcon(player.body);
    row.get("name").setTitle(player.name);
    row.get("force").setTitle(Localize_cns("FIGHT_CAMPAIGN_ZHANLI", player.force));
    row.get("layer").setTitle(Localize_cns("SKYTOWER_FLOOR_TEST", player.layer));
    row.get("time").setTitle(clockText(player.time));
  }

  std::vector<TowerClass> topRankList;
  int curClassIndex = 0;
  RecordList<RankedPlayer> players;
};

REGISTER_WND(SkyTowerRankFrame);

}  // namespace
