#include "game/logic/ui/kit/EquipResonance.h"

#include "game/logic/equip/Resonance.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/WornGear.h"

namespace {

struct EquipResonanceFrame final : SlideWnd {
  void showWith(MagicSlots newSlots, std::vector<EquipResonateType> newKinds, std::vector<ItemRecord> newGear) {
    slots = newSlots;
    kinds = std::move(newKinds);
    gear = std::move(newGear);
    showAnew();
  }
  bool hasSubject() const override { return !kinds.empty(); }
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("EQUIP_RESONANCE", Layer::Top);
    CreateElem({
        panel("slots_bg", "tips", {20, 80, 600, 130}),
        control<WornGear>("slots", {40, 101, 560, 88}),
        panel("effect_bg", "tips", {20, 224, 600, 630}),
        richText("effect", {20, 20, 560, 590}).in("effect_bg"),
    });
    elem<WornGear>("slots").centred = true;
    elem<WornGear>("slots").gap = 40;
    elem<RichDisplayer>("effect").setRowDistance(8);
  }

  void refresh() override {
    elem<WornGear>("slots").show(slots, gear);
    std::string text;
    for (const EquipResonateType kind : kinds)
      text += (text.empty() ? "" : "#br#br") + resonanceText(kind, piecesIn(slots, gear));
    AddRdContent(elem<RichDisplayer>("effect"), text, {.defalut_font = "ht_20_lc", .default_color = "navajowhite"});
  }

  MagicSlots slots{};
  std::vector<EquipResonateType> kinds;
  std::vector<ItemRecord> gear;
};

REGISTER_WND_AS(EquipResonanceFrame, "PetInfo_EquipResonanceFrame");
REGISTER_WND_AS(EquipResonanceFrame, "FairyInfo_EquipResonanceFrame");
REGISTER_WND_AS(EquipResonanceFrame, "RideInfo_EquipResonanceFrame");

EquipResonanceFrame& frame(const char* name) {
  return dynamic_cast<EquipResonanceFrame&>(*WngMrg::getInstance().getWindow(name));
}

}  // namespace

void showPetResonance(std::vector<ItemRecord> gear) {
  frame("PetInfo_EquipResonanceFrame")
      .showWith(PET_MAIN_SLOTS, {resonateEnhanceLevel, resonateEquipStar, resonatePromote}, std::move(gear));
}
void showFairyResonance(std::vector<ItemRecord> gear) {
  frame("FairyInfo_EquipResonanceFrame")
      .showWith(slotsOf(MagicKind::Fairy), {resonateFairyEnhanceLevel}, std::move(gear));
}
void showRideResonance(std::vector<ItemRecord> gear) {
  frame("RideInfo_EquipResonanceFrame")
      .showWith(slotsOf(MagicKind::Ride), {resonateRideEnhanceLevel, resonateRideEquipStar}, std::move(gear));
}
