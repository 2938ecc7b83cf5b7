/*
 * Shows a batch of prizes as numbered rows that roll past by themselves, for two windows with the
 * same behaviour. setRecruitPrize builds the rows and shows the window; onShow fills the list and,
 * if it is longer than its frame, starts a timer. scrollOn moves the list on with each tick until
 * the end is reached. Until then the closing picture and button stay hidden, and closeWnd does
 * nothing.
 */
#include "game/logic/ui/Luck/TenPrizes.h"

#include <algorithm>
#include <cmath>
#include <ranges>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Luck.h"

namespace {

constexpr int TICK_MS = 10, TICKS = 60;
constexpr float ROW = 182, GAP = 2, MARGIN = 10;

struct TenPrizesWnd : BaseWnd {
  void setRecruitPrize(const std::vector<Prize>& prizes, size_t most) {
    // An open window is hidden first, so that onHide stops a roll still under way and the new
    // prizes start from the top through onShow.
    if (isVisible()) hideWnd();
    sweepPrize.clear();
    for (size_t i = 0; i < std::min(prizes.size(), most); ++i) {
      // Counts how many later prizes have the same entry, so that wonPiece can tell equal pieces
      // apart. With entries A, B, A the first A gets 1, and B and the last A get 0. The count also
      // runs over prizes beyond the limit.
      const auto followed = std::ranges::count(prizes | std::views::drop(i + 1), prizes[i].entry, &Prize::entry);
      sweepPrize.push_back({int(i) + 1, prizes[i], wonPiece(prizes[i], size_t(followed))});
    }
    showWnd();
  }
  bool hasSubject() const override { return !sweepPrize.empty(); }

  void onLoad() override {
    buildDialog("", {650, 960});
    CreateElem({
        scroll("rows", {43, 70, 564, 668}),
        picture("result", "chouJiangJieShu", {125, 760, 400, 56}),
    });
    rows.create(elem<Scroll>("rows"), {.row = {560, ROW}, .gap = GAP, .below = MARGIN - GAP},
                {
                    area("draw", {0, MARGIN, 560, ROW}),  // the first one stands below the edge
                    label("number", "ht_22_lc_stroke", {16, 10, 520, 34}).in("draw").colour("gold"),
                    picture("line", "tips_hengTiao", {10, 48, 540, 4}).in("draw"),
                    panel("strip", "saoDangWuPinDi", {0, 58, 560, 118}).in("draw"),
                    picture("slot", "kuang02", {227, 64, 106, 106}).in("draw"),
                    control<ItemIcon>("icon", {240, 77, 80, 80}).in("draw"),
                    label("name", "ht_22_lc_stroke", {342, 98, 214, 38}).in("draw"),
                },
                {&TenPrizesWnd::fillRow, this});
  }
  void onShow() override {
    BaseWnd::onShow();
    Send<C2G_LUCK_READ>();
    // The rows must be in the list before longest() is asked, as it decides whether there is
    // anything to roll.
    rows.show(sweepPrize);
    Scroll& list = elem<Scroll>("rows");
    list.setOffset(0);
    way = 0;
    showEnd(list.longest() <= 0);
    if (list.longest() > 0) run.start(TICK_MS, &TenPrizesWnd::scrollOn, this);
  }
  void onHide() override {
    run.stop();
    BaseWnd::onHide();
  }
  void closeWnd() override {
    if (!run.isLive()) popShowWnd();
  }

  struct Row {
    int number;
    Prize prize;
    int64_t piece;  // its number, when it is gear
  };
  void fillRow(ElemList& row, const Row& drawn) {
    row.get("number").setTitle(Localize_cns("LABEL_EQUIP_LOTTO_7", numeralText(drawn.number)));
    // A piece that is found is shown as it really is; otherwise the icon falls back to the plain
    // prize.
    const Item* piece = ItemSystem::getInstance().find(drawn.piece);
    piece ? row.get<ItemIcon>("icon").show(*piece) : row.get<ItemIcon>("icon").show(drawn.prize);
    if (const PetTemplate* pet = PetSystem::getInstance().config(drawn.prize.entry)) {
      row.get("name").setTitle(pet->Name);
      row.get("name").setTitleColour(PetSystem::getInstance().colour(pet->entry));
    } else if (const Own<Item> item = ItemSystem::getInstance().preview(drawn.prize.entry, drawn.prize.quality)) {
      showItemName(row.get("name"), *item);
    }
  }

  // The list rolls on in even steps. The last prizes stand for a while before the end is told.
  void scrollOn() {
    // Ten rows make 10 * 184 - 2 + 10 = 1848, so a tick adds floor(30.8) = 30 and the 62nd one
    // ends the roll. The offset stops at longest() while way runs on to the full height, which
    // gives the last rows their pause.
    const float height = float(sweepPrize.size()) * (ROW + GAP) - GAP + MARGIN;
    Scroll& list = elem<Scroll>("rows");
    list.setOffset(std::min(list.longest(), way));
    way += std::floor(height / TICKS);
    if (way < height) return;
    list.setOffset(list.longest());
    run.stop();
    showEnd(true);
  }
  void showEnd(bool on) {
    for (const char* part : {"result", "close_btn"}) elem(part).setVisible(on);
  }

  std::vector<Row> sweepPrize;
  RecordList<Row> rows;
  TimerOwner run;
  float way = 0;
};

// Two types, so that each is registered as a window of its own.
struct ActivityLottoTenFrame final : TenPrizesWnd {};
struct LottoTenTimesPriceFrame final : TenPrizesWnd {};
REGISTER_WND(ActivityLottoTenFrame);
REGISTER_WND(LottoTenTimesPriceFrame);

}  // namespace

void showActivityLottoTenFrame(const std::vector<Prize>& prizes) {
  windowOf<ActivityLottoTenFrame>().setRecruitPrize(prizes, prizes.size());
}
void showLottoTenTimesPriceFrame(const std::vector<Prize>& prizes) {
  constexpr size_t DRAWS = 10;  // whatever else another server tells beside them
  windowOf<LottoTenTimesPriceFrame>().setRecruitPrize(prizes, DRAWS);
}
