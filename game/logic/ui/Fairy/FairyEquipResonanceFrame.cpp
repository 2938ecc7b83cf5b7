#include "game/logic/ui/Fairy/FairyEquipResonanceFrame.h"

#include "game/logic/equip/MagicEquip.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyEquipFrame.h"
#include "game/logic/ui/Fairy/GearSlots.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "rules/Tables.h"

namespace {

struct FairyEquipResonanceFrame final : SlideWnd {
  void showWithFairyId(int64_t fairy) {
    fairyId = fairy;
    isVisible() ? refresh() : showWnd();
  }
  bool hasSubject() const override { return FairySystem::getInstance().getFairyInfo(fairyId); }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("EQUIP_RESONANCE", Layer::Top);
    CreateElem({
        panel("slots_bg", "tips", {20, 80, 600, 180}),
        control<GearSlots>("slots", {20, 110, 600, 122}),
        panel("effect_bg", "tips", {20, 274, 600, 570}),
        richText("effect", {20, 26, 560, 520}).in("effect_bg"),
    });
    elem<RichDisplayer>("effect").setRowDistance(12);
    elem<GearSlots>("slots").tapped = [this](opItemType slot) { showFairyEquipFrame(slot, fairyId, this); };
    refreshOn(FAIRY_UPDATE, ITEM_UPDATE);
  }

  void refresh() override {
    if (!hasSubject()) return hideWnd();
    const FairyRecord& fairy = *FairySystem::getInstance().getFairyInfo(fairyId);
    elem<GearSlots>("slots").show(fairy, false);
    showEffects(wornByFairy(fairy));
  }

  // Each level with what it adds to those below.
  void showEffects(const MagicWorn& worn) {
    std::string text = XmlConverter::coloured("yellow24", Localize_cns("EQUIP_STRENGTHEN_RESONANCE"));
    std::map<int64_t, int64_t> before;
    for (const auto& [level, row] : levels) {
      std::string bonuses;
      for (const Value& effect : row.effect.items()) {
        const int64_t key = effect[0].whole(), whole = effect[1].whole();
        bonuses += (bonuses.empty() ? "" : Localize_cns("DOUHAO")) +
                   format("%s +%d", ItemSystem::getInstance().attribute(int(key)).name, whole - before[key]);
        before[key] = whole;
      }
      const bool reached = isResonating(worn, level);
      text += "#br" +
              XmlConverter::coloured(reached ? "lime" : "navajowhite", Localize_cns("RESONANCE_ITEM", level) + bonuses);
      if (reached) text += " #MU_BIAO_WAN_CHENG";
    }
    AddRdContent(elem<RichDisplayer>("effect"), text, {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
    fitBox(elem("effect_bg"), elem<RichDisplayer>("effect"));
  }

  const std::map<int, MagicResonance> levels =
      rowsBy(&MagicResonance::resonateIndex, tableRows<MagicResonance>("MagicEquip/resonance.csv"));
  int64_t fairyId = 0;
};

REGISTER_WND(FairyEquipResonanceFrame);

}  // namespace

void showFairyEquipResonanceFrame(int64_t fairyId) { windowOf<FairyEquipResonanceFrame>().showWithFairyId(fairyId); }
