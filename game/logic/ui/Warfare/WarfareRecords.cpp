// What is left of tournaments: who came how far, and their fights, to be watched again.

#include <algorithm>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "launch/ui/TabRow.h"

namespace {

// Those at home have one window, with a tab for teams.
struct RecordsWnd : WarfareWnd<> {
 protected:
  void buildRecords(const char* titleKey) {
    buildScreen(titleKey, Layer::Modal);
    const bool isGlobal = kind() == WARFARE_GLOBAL;
    if (!isGlobal)
      CreateElem({tabs("checkBox", {20, 72, 600, 58}, {"WARFARE_DANREN_EX", "WARFARE_ZUDUI_EX"}, &RecordsWnd::onTab)});
    CreateElem({
        scroll("scroll", {24, isGlobal ? 76.f : 138.f, 600, isGlobal ? 770.f : 708.f}),
        label("none", "ht_24_cc", {60, 400, 520, 40}).says("WARFARE_NO_RECORDS").colour("oldlace"),
    });
  }
  Tournament& shown() const {
    if (kind() == WARFARE_GLOBAL) return own();
    return tournament(elem<TabRow>("checkBox").chosen() == 1 ? WARFARE_TEAM : WARFARE_SOLO);
  }
  void onTab() {
    askServer();
    refresh();
  }
};

struct Ranked {
  int place = 1;
  WarfareSide side;
};

struct WarfarePreRankFrame final : RecordsWnd {
  void onLoad() override {
    buildRecords("WARFARE_SHANGJIEPAIHANG");
    ranks.create(elem<Scroll>("scroll"), {.row = {580, 118}, .gap = 6},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 580, 118}),
                     control<RankMark>("medal", {20, 8, 66, 66}).untouched(),
                     label("title", "ht_20_cc_stroke", {0, 76, 106, 30}).untouched(),
                     label("best", "ht_26_cc_stroke", {0, 38, 106, 42}).colour("gold").untouched(),
                     control<WarfareSideBox>("side", {120, 8, 440, 104}),
                 },
                 {&WarfarePreRankFrame::fillRow, this});
    refreshOn(WARFARE_APPLYLIST_REC);
  }
  void onShow() override {
    if (kind() != WARFARE_GLOBAL) elem<TabRow>("checkBox").choose(WARFARE_SOLO);
    RecordsWnd::onShow();
  }
  void askServer() override { shown().askForRanks(); }

  void refresh() override {
    const auto& known = shown().ranks;  // nothing until the answer has come
    std::vector<Ranked> rows;
    if (known)
      for (const WarfareSide& side : known->sides) rows.push_back({int(rows.size()) + 1, side});
    elem("none").setVisible(known && rows.empty());
    ranks.show(std::move(rows));
  }

  // Behind the best three they were as good as all who lost in the same round.
  void fillRow(ElemList& row, const Ranked& each) {
    constexpr struct {
      const char *titleKey, *colour;
    } BEST[] = {{"WARFARE_GUANJUN", "orange"}, {"WARFARE_YAJUN", "cyan"}, {"WARFARE_JIJUN", "darksalmon"}};
    const bool hasMedal = size_t(each.place) <= std::size(BEST);
    int best = 4;
    while (best < each.place) best *= 2;
    row.get("medal").setVisible(hasMedal);
    row.get("title").setVisible(hasMedal);
    row.get("best").setVisible(!hasMedal);
    row.get("best").setTitle(Localize_cns("WARFARE_QIANG", best));
    if (hasMedal) {
      const auto& [titleKey, colour] = BEST[each.place - 1];
      row.get<RankMark>("medal").show(each.place);
      row.get("title").setTitle(Localize_cns(titleKey));
      row.get("title").setTitleColour(colourNamed(colour));
    }
    row.get<WarfareSideBox>("side").show(each.side);
  }

  RecordList<Ranked> ranks;
};
REGISTER_WND(WarfarePreRankFrame);
REGISTER_WND_AS(WarfarePreRankFrame, "GlobalWarfareRankFrame");

struct WarfarePreVideoFrame final : RecordsWnd {
  void onLoad() override {
    buildRecords("WARFARE_SHANGJIELUXIANG");
    CreateElem({button("refresh", "anNiu7_default", {24, 852, 190, 76}, &WarfarePreVideoFrame::askServer)
                    .says("FIGHT_REFRESH_TITLE")});
    videos.create(elem<Scroll>("scroll"), {.row = {580, 250}, .gap = 6},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 580, 250}),
                      label("round", "ht_20_lc_stroke", {20, 4, 400, 30}).colour("gold").untouched(),
                      picture("mark", "", {16, 48, 60, 60}).repeated(2, 1, {0, 108}).untouched(),
                      control<WarfareSideBox>("side", {88, 36, 350, 100}).repeated(2, 1, {0, 108}),
                      button("watch", "anNiu4_default", {440, 100, 128, 66}).says("BUTTON_REPLAY", "ht_20_cc_stroke"),
                  },
                  {&WarfarePreVideoFrame::fillRow, this});
    videos.on("watch", {[](const WarfareFight& fight) { GetFightVideo(fight.videoId, EVERYBODY); }, this});
    refreshOn(WARFARE_FIGHTS, WARFARE_STAGE_UPDATE);
  }
  void onShow() override {
    for (const WarfareKind each : {WARFARE_SOLO, WARFARE_TEAM})  // what runs comes first
      if (kind() != WARFARE_GLOBAL && tournament(each).stage() == BISAI) elem<TabRow>("checkBox").choose(each);
    RecordsWnd::onShow();
  }
  void askServer() override { shown().askForFights(); }

  void refresh() override {
    const bool runs = shown().stage() == BISAI;
    elem("title").setTitle(Localize_cns(runs ? "WARFARE_BISAIZHANKUANG" : "WARFARE_SHANGJIELUXIANG"));
    elem("refresh").setVisible(runs);
    std::vector<WarfareFight> fights = shown().fights.value_or(std::vector<WarfareFight>());
    if (!runs) std::ranges::reverse(fights);
    elem("none").setVisible(shown().fights && fights.empty());
    elem("none").setTitle(Localize_cns(runs ? "WARFARE_NO_FIGHTS" : "WARFARE_NO_RECORDS"));
    videos.show(std::move(fights));
  }

  void fillRow(ElemList& row, const WarfareFight& fight) {
    row.get("round").setTitle(roundName(fight.round) + (fight.vs ? " (" + std::to_string(fight.vs) + ")" : ""));
    row.get("mark", 0).setImage(fight.leftWon ? "sheng" : "bai");
    row.get("mark", 1).setImage(fight.leftWon ? "bai" : "sheng");
    row.get<WarfareSideBox>("side", 0).show(fight.left);
    row.get<WarfareSideBox>("side", 1).show(fight.right);
  }

  static constexpr int64_t EVERYBODY = 0;  // owns what all may watch
  RecordList<WarfareFight> videos;
};
REGISTER_WND(WarfarePreVideoFrame);
REGISTER_WND_AS(WarfarePreVideoFrame, "GlobalWarfareVideoFrame");

}  // namespace
