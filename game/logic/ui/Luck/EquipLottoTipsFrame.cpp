#include "game/logic/ui/Luck/EquipLottoTipsFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ZoomWnd.h"

namespace {

constexpr const char* KINDS[] = {"MAOZI", "LOTTO_WEAPONS", "YIFU", "MIANJU", "XIEZI", "FORCE_EVALUATE_CONTENT5"};
constexpr struct {
  const char *titleKey, *colour;
} TIERS[] = {{"FUNTIPS_HIMI15", "lime"}, {"FUNTIPS_HIMI16", "cyan"}, {"FUNTIPS_HIMI17", "orange"}};

struct EquipLottoTipsFrame final : ZoomWnd {
  void setTable(GearTier newTier) {
    tier = newTier;
    showWnd();
  }

  void onLoad() override {
    buildDialog("LABEL_EQUIP_LOTTO_11", {505, 580});
    CreateElem({label("kind", "ht_28_cc_stroke", {40, 86, 425, 56})
                    .repeatedDown(int(std::size(KINDS)), int(std::size(KINDS)), {0, 60})});
  }

  void refresh() override {
    const auto& [titleKey, colour] = TIERS[int(tier) - int(GearTier::Green)];
    elem("title").setTitle(Localize_cns("LABEL_EQUIP_LOTTO_11", Localize_cns(titleKey)));
    for (size_t i = 0; i < std::size(KINDS); ++i) {
      elem("kind", i).setTitle(std::to_string(i + 1) + ". " + Localize_cns(KINDS[i]));
      elem("kind", i).setTitleColour(colourNamed(colour));
    }
  }

  GearTier tier = GearTier::Blue;
};

REGISTER_WND(EquipLottoTipsFrame);

}  // namespace

GearTier tierOf(int item) {
  const ItemTemplate* known = ItemSystem::getInstance().getItemTemplateInfo(item);
  const int quality = known ? known->quality : 0;
  return quality >= 5 ? GearTier::Gold : quality >= 3 ? GearTier::Blue : GearTier::Green;
}

void showEquipLottoTipsFrame(GearTier tier) { windowOf<EquipLottoTipsFrame>().setTable(tier); }
