// How long the hero's legion has held mines this week, what that is worth, and whose doing it is.

#include "game/logic/text/Figures.h"
#include "game/logic/ui/Relic/RelicParts.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/PrizeSlot.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/logic/ui/kit/UnfoldWnd.h"

namespace {

// Shows the legion's members in the order the activity gives them, with the hero's own rank and
// time repeated in the bar below. Nothing is sorted here: the position in the list is the rank, so
// the list has to arrive in the right order.
struct RelicLegionTimeRankFrame final : UnfoldWnd {
  void onLoad() override {
    asksEvery = 60;
    beginsAnew = true;
    opensFrom = "RelicLegionPrizeFrame/rank_btn";
    buildScreen("RELIC_ACTIVETY_TITLE2", Layer::Top);
    CreateElem({
        scroll("scroll", {24, 76, 600, 700}),
        panel("bar", "tips", {16, 784, 608, 60}),
        label("own_rank", "ht_22_lc_stroke", {24, 12, 270, 36}).fits().in("bar").colour("gold"),
        label("own_time", "ht_22_rc_stroke", {300, 12, 284, 36}).fits().in("bar"),
    });
    holders.create(
        elem<Scroll>("scroll"), {.row = {580, 120}, .gap = 5, .below = -5, .none = "RELIC_NO_RANKS"},
        {
            panel("bg", "wuPinhengTiao", {0, 0, 580, 120}),
            control<RankMark>("rank", {18, 27, 66, 66}),
            control<UIPetIconBox>("head", {104, 17, 86, 86}).untouched(),
            label("name", "ht_24_lc_stroke", {210, 22, 220, 36}).fits(),
            label("level", "ht_20_lc", {210, 62, 220, 30}).colour("navajowhite"),
            label("time_title", "ht_18_cc", {420, 26, 150, 30}).fits().says("MY_RELIC_TEXT30").colour("gold"),
            label("time", "ht_20_cc_stroke", {420, 60, 150, 32}),
        },
        {&RelicLegionTimeRankFrame::fillRow, this});
    refreshOn(RELIC_LEGION_LIST);
  }
  void askServer() override { Send<C2G_RELIC_MINE_FACT_TIME_INFO>(); }

  void refresh() override {
    std::vector<Row> rows;
    const Row* own = nullptr;
    // The size before the insertion plus one gives the rank: the first holder gets 0 + 1 = 1, the
    // next 1 + 1 = 2.
    for (const RelicHolder& holder : GetActivity<Relic>().getLegionRelicTimeList())
      rows.push_back({int(rows.size()) + 1, holder});
    // The hero is looked for in a second pass because a pointer taken while the vector still grows
    // could dangle after a reallocation.
    for (const Row& row : rows)
      if (row.holder.id == GetHeroProperty(HERO_ID)) own = &row;
    // A hero missing from the list is shown with a substitute for the rank and a time of 0, but
    // not before isTold() holds. Until then the bar is left alone, so that a list still to come
    // does not look like having no rank.
    if (own || isTold()) {
      elem("own_rank")
          .setTitle(Localize_cns("UNION_WAR_CONTENT29",
                                 own ? std::to_string(own->rank) : Localize_cns("LEGION_WARFARE_CONTENT39")));
      elem("own_time").setTitle(Localize_cns("MY_RELIC_TEXT30") + ":" + clockText(own ? own->holder.relicTime : 0));
    }
    // Giving the rows away has to come last, since own points into them.
    holders.show(std::move(rows));
  }

  // The rank travels with the holder because fillRow() is handed the record and not its position.
  struct Row {
    int rank = 0;
    RelicHolder holder;
  };
  void fillRow(ElemList& row, const Row& each) {
    row.get<RankMark>("rank").show(each.rank);
    row.get<UIPetIconBox>("head").setPersonIcon(each.holder.id, each.holder.body);
    row.get("name").setTitle(each.holder.name);
    row.get("level").setTitle("lv" + std::to_string(each.holder.level));
    row.get("time").setTitle(clockText(each.holder.relicTime));
  }
  RecordList<Row> holders;
};
REGISTER_WND(RelicLegionTimeRankFrame);

// Sets the time the legion has held mines against the first prize tier: how much is needed, how
// much is missing, and what there is to win. Later tiers and further prizes of the first tier are
// not shown.
struct RelicLegionPrizeFrame final : UnfoldWnd {
  void onLoad() override {
    asksEvery = 60;
    opensFrom = "RelicFrame/legion_time_btn";
    buildScreen("RELIC_ACTIVETY_TITLE1", {.layer = Layer::Modal, .size = {640, 820}});
    CreateElem({
        label("banner", "ht_28_cc_stroke", {20, 68, 600, 44}).fits().says("RELIC_ACTIVETY_TITLE1").colour("cyan"),
        panel("band", "tips", {20, 116, 600, 60}),
        label("need", "ht_20_lc_stroke", {18, 13, 430, 34}).fits().in("band"),
        label("state", "ht_20_rc_stroke", {452, 13, 130, 34}).fits().in("band"),
        panel("box", "tips", {20, 190, 600, 380}),
        label("box_title", "ht_22_cc_stroke", {0, 14, 600, 36}).in("box").says("MY_RELIC_TEXT29").colour("gold"),
        control<PrizeSlot>("prize", {246, 136, 108, 108}).in("box"),
        richLabel("tips", "ht_18_cc", {20, 584, 600, 60}).says("MY_RELIC_TEXT28").colour("navajowhite").untouched(),
        button("rank_btn", "anNiu2_default", {20, 720, 230, 78}, &RelicLegionPrizeFrame::onClickRank),
        richLabel("rank_title", "ht_24_cc_stroke", {0, 0, 230, 78}).in("rank_btn").says("RELIC_ACTIVETY_BUTTON1"),
    });
    elem<PrizeSlot>("prize").isPromised = true;
    refreshOn(RELIC_LEGION_TIME);
  }
  void askServer() override { Send<C2G_RELIC_MINE_FACT_TIME>(); }

  void refresh() override {
    const auto& tiers = factionMinePrizes();
    auto& slot = elem<PrizeSlot>("prize");
    // Emptied before the early returns below, so that a refresh without tiers or prizes does not
    // leave an earlier prize standing.
    slot.empty();
    if (tiers.empty()) return;
    // A time of 0 may mean that no answer has come yet, so it is shown as a real 0 only once
    // isTold() holds.
    if (const int64_t held = GetActivity<Relic>().getLegionRelicTime(); held || isTold()) {
      // Times are in seconds and the lack never falls below 0. With 36000 needed and 30000 held,
      // 6000 are missing and the need reads 10 hours; with 40000 held the result is 0 instead of
      // -4000, which switches the state's text and turns it lime. The division drops any part of
      // an hour.
      const int64_t missing = std::max<int64_t>(0, tiers.front().needTime - held);
      elem("need").setTitle(Localize_cns("MY_RELIC_TEXT33", tiers.front().needTime / 3600, clockText(missing)));
      elem("state").setTitle(Localize_cns(missing ? "MY_RELIC_TEXT32" : "MY_RELIC_TEXT34"));
      elem("state").setTitleColour(colourNamed(missing ? "orange" : "lime"));
    }
    const std::vector<Prize> prizes = tiers.front().prize;
    if (prizes.empty()) return;
    slot.hold(prizes.front().entry, prizes.front().count);
    // The count is appended to the title as it stands, so the slot must be filled first. A count
    // of 3 turns a title X into X*3.
    Control& name = *slot.child("name");
    name.setTitle(format("%s*%d", name.title(), prizes.front().count));
  }
  // The same path stands in opensFrom of the rank window and contains the button's name, so a
  // renamed button means changing both.
  void onClickRank() { windowOf<RelicLegionTimeRankFrame>().showOutOf("RelicLegionPrizeFrame/rank_btn"); }
};
REGISTER_WND(RelicLegionPrizeFrame);

}  // namespace
