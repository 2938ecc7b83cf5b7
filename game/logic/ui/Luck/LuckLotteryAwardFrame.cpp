/*
 * Shows what each tier of the lucky numbers pays, one row a tier with icons for its prizes.
 * refresh folds the flat prize list of the game's terms into TierRow records, and the record list
 * hands them to fillRow. The folding looks at the last row only, so the prizes must come sorted by
 * cell, which is the number of the tier.
 */
#include "game/logic/ui/Luck/LuckLotteryAwardFrame.h"

#include "game/logic/activity/LuckGames.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/LuckyNumbers.h"

namespace {

struct TierRow {
  int number;
  std::vector<Prize> prizes;
};

struct LuckLotteryAwardFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("LUCK_LOTTERY_TITLE5", {.layer = Layer::Top, .size = {640, 800}});  // a touch beside it closes it
    mRootFrame->setModal(true, SKILL_TIPS);
    CreateElem({scroll("tiers", {27, 76, 586, 616})});
    tiers.create(elem<Scroll>("tiers"), {.row = {586, 140}, .hasBar = false},
                 {
                     panel("bg", "tips_xinXiDi", {0, 0, 586, 140}),
                     label("name", "ht_20_lc_stroke", {18, 8, 550, 32}).colour("gold"),
                     control<IconRow<ItemIcon>>("items", {13, 48, 560, 80}),
                 },
                 {&LuckLotteryAwardFrame::fillRow, this});
  }
  void refresh() override {
    std::vector<TierRow> rows;
    for (const LuckPrize& prize : LuckGames::getInstance().terms(LUCKY_NUMBERS).prizes) {
      // Cells 1, 1, 2, 4 give row 1 with two prizes and row 2 with one. The loop ends at 4,
      // because 4 is more than 2 + 1.
      if (prize.cell > int(rows.size()) + 1) break;  // a tier is missing
      // A new cell number opens a row; the same number adds to the row just opened.
      if (rows.empty() || rows.back().number != prize.cell) rows.push_back({prize.cell, {}});
      rows.back().prizes.push_back({prize.entry, prize.count});
    }
    tiers.show(std::move(rows));
  }
  void fillRow(ElemList& row, const TierRow& tier) {
    constexpr const char* TITLES[] = {"LUCK_LOTTERY_TITLE7",  "LUCK_LOTTERY_TITLE8",  "LUCK_LOTTERY_TITLE9",
                                      "LUCK_LOTTERY_TITLE10", "LUCK_LOTTERY_TITLE11", "LUCK_LOTTERY_TITLE12",
                                      "LUCK_LOTTERY_TITLE13"};
    // Tiers count from 1 and TITLES from 0. entryOr keeps a tier past the seventh from reading
    // beyond the array.
    row.get("name").setTitle(Localize_cns(entryOr(TITLES, tier.number - 1, "")));
    row.get<IconRow<ItemIcon>>("items").show(tier.prizes, [](ItemIcon& cell, const Prize& prize) {
      cell.clear(GetItemImageNameByEntryId(prize.entry));  // all in the same frame
      cell.setCount(countText(prize.count));
      // The handler takes a copy of the entry, so a later touch does not depend on the prize
      // record.
      cell.onTap({[entry = prize.entry](Point at) { showItemHint(entry, at); }});
    });
  }
  RecordList<TierRow> tiers;
};

REGISTER_WND(LuckLotteryAwardFrame);

}  // namespace

void showLuckLotteryAwardFrame() { windowOf<LuckLotteryAwardFrame>().showWnd(); }
