/*
 * Shows the gifts for reaching levels as a scrolled list, one row for each tier, in the order of
 * their numbers. The page asks the server in askServer(), and refresh() hands the list a sorted
 * copy of the tiers that Welfare holds, which fillRow() then turns into rows. Claiming only sends
 * the tier's number; the row itself changes when UPDATE_WELFARE leads back to refresh().
 */
#include <algorithm>

#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/Pet/DisplayPetInfoFrame.h"
#include "game/logic/ui/Welfare/Later/LaterPage.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/NamedIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Both the layout and fillRow() go by this number, so a tier with five prizes shows its first
// four. Cells start at 30, stand 105 apart and are 90 wide: the fourth ends at 30 + 315 + 90 =
// 435, short of the button at 452.
constexpr size_t CELLS = 4;

bool isPet(const Prize& prize) { return PetSystem::getInstance().config(prize.entry); }

// A gift at every tenth level.
struct RankWindow final : LaterPage {
  using LaterPage::LaterPage;

  void onLoad() override {
    CreateElem({
        scroll("scroll", {0, 0, 640, 660}),
        picture("hint_icon", "tanHao", {20, 668, 26, 30}).untouched(),
        label("hint", "ht_18_lc", {54, 664, 460, 40}).says("WELFARE_HINI1").colour("navajowhite"),
    });
    rows.create(elem<Scroll>("scroll"), {.row = {610, 185}, .gap = 0},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 610, 180}),
                    label("level", "ht_24_cc_stroke", {10, 6, 590, 40}).onPanel("shouChongHengTiao").colour("gold"),
                    picture("cell", "kuang_1", {30, 50, 90, 90}).repeated(CELLS, CELLS, {105, 0}),
                    control<ItemIcon>("prize", {5, 5, 80, 80}).in("cell").untouched(),
                    label("name", "ht_16_cc", {-7, 92, 104, 26}).in("cell").untouched(),
                    button("get_btn", "anNiu13_default", {452, 68, 144, 74}),
                },
                {&RankWindow::fillRow, this});
    rows.on("get_btn", {[](const GiftTier& row) { Send<C2G_LEVEL_REWARD_AWARD>({row.number}); }, this});
    rows.on("cell", {&RankWindow::onOpenTips, this});
    refreshOn(UPDATE_WELFARE);
  }
  // True means that the rows already there will do until the answer comes. They are filled again
  // all the same, because the hero's level decides a part of them.
  bool showWaiting() override {
    rows.refresh();
    return true;
  }
  void askServer() override { Send<C2G_LEVEL_REWARD_INFO>(); }
  void refresh() override {
    auto levels = GetActivity<Welfare>().GetRankList();
    std::ranges::sort(levels, {}, &GiftTier::number);
    rows.showAnew(std::move(levels));
  }

  void fillRow(ElemList& elems, const GiftTier& row) {
    // A tier that does not wait is either claimed or still out of reach, and the level tells
    // which. At level 35, tier 30 then reads YILINGQU, while tier 40 reads LINGQU on a disabled
    // button.
    const bool isClaimed = !row.waits && row.number <= GetHeroProperty(HERO_LEVEL);
    elems.get("level").setTitle(Localize_cns("DENGJIJIANGLIHINI2", row.number));
    for (size_t i = 0; i < CELLS; ++i) {
      const bool holds = i < row.prizes.size();
      elems.get("cell", i).setVisible(holds);
      if (!holds) continue;
      const Prize& prize = row.prizes[i];
      elems.get<ItemIcon>("prize", i).isFramed = false;
      elems.get<ItemIcon>("prize", i).show(prize.entry, prize.quality);
      elems.get<ItemIcon>("prize", i).setCount(isPet(prize) ? "" : std::to_string(prize.count));
      showMaterialName(elems.get("name", i), prize.entry);
    }
    elems.get("get_btn").setEnabled(row.waits);
    elems.get("get_btn").setTitle(Localize_cns(isClaimed ? "YILINGQU" : "LINGQU"));
  }

  void onOpenTips(const GiftTier& row) {
    // The touched cell has the same index that fillRow() gave it, so it leads to the prize it
    // shows.
    const Prize& prize = row.prizes.at(rows.touchedCell());
    isPet(prize) ? showKindOfPet(prize.entry) : showItemHint(prize.entry, rows.touchedAt(), prize.quality);
  }

  RecordList<GiftTier> rows;
};

const RegisterPage<RankWindow> PAGE({.name = "RankWindow", .titleKey = "DEGNJIJIANGLI", .order = 1});

}  // namespace
