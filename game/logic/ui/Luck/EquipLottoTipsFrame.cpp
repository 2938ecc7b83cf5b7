/*
 * Lists the kinds of gear that a chest may hold for one tier, and sorts a prize into such a tier
 * by the colour of its quality. showEquipLottoTipsFrame passes tier and kinds to setTable, which
 * stores both before it shows the window. refresh then writes the title and gives the kinds to the
 * record list, which fills its rows through fillRow. Title and row colour both follow the stored
 * tier.
 */
#include "game/logic/ui/Luck/EquipLottoTipsFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/ZoomWnd.h"
#include "rules/ItemQuality.h"

namespace {

constexpr int FIRST_KIND = 3;
constexpr const char* KINDS[] = {"MAOZI", "WuQi", "YIFU", "MIANJU", "XIEZI", "XIANGLIANG"};
constexpr struct {
  const char *titleKey, *colour;
} TIERS[] = {{"FUNTIPS_HIMI15", "lime"}, {"FUNTIPS_HIMI16", "cyan"}, {"FUNTIPS_HIMI17", "orange"}};

struct EquipLottoTipsFrame final : ZoomWnd {
  void setTable(GearTier newTier, std::vector<int> newKinds) {
    tier = newTier;
    // fillRow reads KINDS at kind - FIRST_KIND with no check of its own, so only 3 to 8 may stay.
    std::erase_if(newKinds, [](int kind) { return kind < FIRST_KIND || kind >= FIRST_KIND + int(std::size(KINDS)); });
    kinds = std::move(newKinds);
    showWnd();
  }

  void onLoad() override {
    buildDialog("LABEL_EQUIP_LOTTO_11", {505, 600}, Layer::Top);
    CreateElem({scroll("list", {2, 80, 500, 400})});
    rows.create(elem<Scroll>("list"), {.row = {500, 60}, .gap = 0}, {label("kind", "ht_28_cc_stroke", {0, 0, 500, 60})},
                {&EquipLottoTipsFrame::fillRow, this});
  }

  void refresh() override {
    elem("title").setTitle(Localize_cns("LABEL_EQUIP_LOTTO_11", Localize_cns(look().titleKey)));
    rows.show(kinds);
  }
  void fillRow(ElemList& row, int kind) {
    // The number is the place in the list, not the kind: with kinds 5 and 8, kind 8 is shown as 2.
    const auto number = std::ranges::find(kinds, kind) - kinds.begin() + 1;
    row.get("kind").setTitle(std::to_string(number) + "." + Localize_cns(KINDS[kind - FIRST_KIND]));
    row.get("kind").setTitleColour(colourNamed(look().colour));
  }
  // Tiers count from 101, so Blue, 102, reads entry 1, the cyan one. TIERS must keep the order of
  // GearTier.
  decltype(TIERS[0]) look() const { return TIERS[int(tier) - int(GearTier::Green)]; }

  GearTier tier = GearTier::Blue;
  std::vector<int> kinds{3, 4, 5, 6, 7, 8};
  RecordList<int> rows;
};

REGISTER_WND(EquipLottoTipsFrame);

}  // namespace

std::optional<GearTier> tierOf(const Prize& gear) {
  const ItemTemplate* known = ItemSystem::getInstance().getItemTemplateInfo(gear.entry);
  // The prize's own quality goes first; zero falls back to the item's template, and to 0 when
  // there is none.
  const int colour = colourOf(gear.quality ? gear.quality : known ? known->quality : 0);
  if (colour < 2 || colour > 5) return {};
  // Colours 3 and 4 are both Blue.
  return colour == 5 ? GearTier::Gold : colour >= 3 ? GearTier::Blue : GearTier::Green;
}

void showEquipLottoTipsFrame(GearTier tier, std::vector<int> kinds) {
  windowOf<EquipLottoTipsFrame>().setTable(tier, std::move(kinds));
}
