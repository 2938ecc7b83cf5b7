// Who has stopped most of the troops, and which union of legions.

#include "game/logic/activity/UnionPVE.h"
#include "game/logic/ui/kit/DamageRankWnd.h"
#include "game/logic/ui/kit/RankMark.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

// A record joined to its place in a list, counted from 1, so that one value is enough to draw a
// whole row.
template <class Record>
struct Placed {
  int place = 1;
  Record record;
};
// Numbers the records in the order they come and sorts nothing, so the list must already be
// ranked. Two records with equal scores still get different places, and an empty list gives no
// rows.
template <class Record>
std::vector<Placed<Record>> placed(const std::vector<Record>& list) {
  std::vector<Placed<Record>> rows;
  // The size is read before the row goes in, so the first record gets 0 + 1 = 1 and the third 2 +
  // 1 = 3.
  for (const Record& record : list) rows.push_back({int(rows.size()) + 1, record});
  return rows;
}

struct LegionKillRankFrame final : DamageRankWnd {
  void onLoad() override {
    buildRank("TROOPS_TEXT34", {.hasGuest = false});
    refreshOn(UNION_PVE_RANKS);
  }
  void askServer() override { UnionPVE::sendMsgToQueryRank(); }
  // Rebuilds all rows from the activity's list and keeps its order. The rows go in without a place
  // of their own.
  void refresh() override {
    std::vector<Row> rows;
    for (const UnionPVERank& who : GetActivity<UnionPVE>().rank)
      rows.push_back({who.id, who.body, who.rolename, who.attackhp});
    showRank(std::move(rows));
  }
};
REGISTER_WND(LegionKillRankFrame);

// Each row shows one union: its place, up to three legions side by side, its total and its best
// fighter. The list goes through placed() on each refresh, and fill() then draws one row from each
// result.
struct LegionUnionRankFrame final : SlideWnd {
  using Row = Placed<UnionPVEUnion>;
  // The row is laid out for exactly this many: the third legion begins at 104 + 2 * 154 = 412 and
  // ends at 562, within the row's 570.
  static constexpr int LEGIONS = 3;
  void onLoad() override {
    slidesOut = false;
    buildScreen("TROOPS_TEXT38", Layer::Top);
    CreateElem({panel("list_bg", "JGGheiDi50%", {20, 78, 600, 780}), scroll("list", {30, 84, 590, 768})});
    unions.create(elem<Scroll>("list"), {.row = {570, 170}, .gap = 8, .hasGuest = false},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 570, 170}),
                      control<RankMark>("rank", {20, 40, 66, 66}),
                      area("legion", {104, 8, 150, 112}).repeated(LEGIONS, LEGIONS, {154, 0}),
                      picture("flag", "jtlhsw_qiZhiIcon01", {0, -2, 150, 120}).in("legion"),
                      picture("emblem", "", {47, 10, 56, 56}).in("legion"),
                      label("legion_name", "ht_16_cc_stroke", {14, 66, 122, 26}).fits().in("legion"),
                      panel("strip", "zhiTiao", {10, 127, 550, 34}),
                      label("value", "ht_18_lc", {26, 128, 264, 30}).colour("gold"),
                      label("best", "ht_18_rc", {290, 128, 254, 30}).colour("navajowhite"),
                  },
                  {&LegionUnionRankFrame::fill, this});
    refreshOn(UNION_PVE_RANKS);
  }
  void askServer() override { UnionPVE::sendMsgToQueryUnionRank(); }
  void refresh() override { unions.show(placed(GetActivity<UnionPVE>().unionRank)); }
  // Sets or hides each legion's area on every call, so nothing of a record drawn earlier in the
  // same row stays visible.
  void fill(ElemList& row, const Row& ranked) {
    const UnionPVEUnion& united = ranked.record;
    row.get<RankMark>("rank").show(ranked.place);
    for (int i = 0; i < LEGIONS; ++i) {
      const std::string number = std::to_string(i + 1);
      // Must be known before the list is read below. With two legions the third area (i = 2) is
      // hidden and skipped; legions beyond the third are not drawn.
      const bool there = size_t(i) < united.fationList.size();
      row.get("legion" + number).setVisible(there);
      if (!there) continue;
      row.get("emblem" + number).setImage(format("junTuanTBxiao_0%d", united.fationList[size_t(i)].factionicon));
      row.get("legion_name" + number).setTitle(united.fationList[size_t(i)].factionname);
    }
    row.get("value").setTitle(Localize_cns("TROOPS_TEXT39") + ": " + std::to_string(united.attackhp));
    row.get("best").setTitle(Localize_cns("TROOPS_TEXT40") + " " + united.hightattackname);
  }
  RecordList<Row> unions;
};
REGISTER_WND(LegionUnionRankFrame);

}  // namespace
