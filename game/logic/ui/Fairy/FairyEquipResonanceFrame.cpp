#include "game/logic/ui/Fairy/FairyEquipResonanceFrame.h"

#include "game/logic/equip/MagicEquip.h"
#include "game/logic/fairy/FairySystem.h"
#include "game/logic/role/Tables.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyEquipFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr const char* EMPTY_SLOTS[] = {"jingLing_faZhan", "jingLing_shengYi", "jingLing_shuJi", "jingLing_jingQiu"};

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
        panel("effect_bg", "tips", {20, 274, 600, 570}),
        richText("effect", {40, 300, 560, 520}),
    });
    elem<RichDisplayer>("effect").setRowDistance(12);
    for (size_t i = 0; i < slotsOf(MagicKind::Fairy).size(); ++i) {
      const std::string name = "slot" + std::to_string(i + 1);
      const float x = 56 + 140 * float(i);
      CreateElem({
          control<ItemIcon>(name, {x, 102, 108, 108}),
          label(name + "_hint", "ht_18_cc", {x - 14, 216, 136, 30}),
      });
      elem(name).on(MOUSE_UP, {[this, i] { onEquipClick(slotsOf(MagicKind::Fairy)[i]); }, this});
    }
    refreshOn(FAIRY_UPDATE, ITEM_UPDATE);
  }

  void refresh() override {
    if (!hasSubject()) return hideWnd();
    const MagicWorn worn = wornByFairy(*FairySystem::getInstance().getFairyInfo(fairyId));
    for (size_t i = 0; i < worn.size(); ++i) {
      const std::string name = "slot" + std::to_string(i + 1);
      auto& slot = elem<ItemIcon>(name);
      worn[i] ? slot.show(*worn[i]) : slot.clear(EMPTY_SLOTS[i]);
      slot.setCount(worn[i] ? "+" + std::to_string(worn[i]->data.enhance_level) : "");
      elem(name + "_hint").setTitle(worn[i] ? "" : Localize_cns("PET_EQUIPMENT_TIPS1"));
    }
    showEffects(worn);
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
  }

  void onEquipClick(opItemType slot) { showFairyEquipFrame(slot, fairyId, this); }

  const std::map<int, MagicResonance> levels =
      rowsBy(&MagicResonance::resonateIndex, configRows<MagicResonance>("MagicEquip/resonance.csv"));
  int64_t fairyId = 0;
};

REGISTER_WND(FairyEquipResonanceFrame);

}  // namespace

void showFairyEquipResonanceFrame(int64_t fairyId) { windowOf<FairyEquipResonanceFrame>().showWithFairyId(fairyId); }
