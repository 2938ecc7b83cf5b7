#include "game/logic/ui/Fairy/GearSlots.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

constexpr struct {
  opItemType type;
  const char* empty;  // the picture of an empty slot
} SLOTS[] = {{ITEM_TYPE_FAIRY_WEAPON, "jingLing_faZhan"},
             {ITEM_TYPE_FAIRY_CLOTH, "jingLing_shengYi"},
             {ITEM_TYPE_FAIRY_CAP, "jingLing_shuJi"},
             {ITEM_TYPE_FAIRY_SHOE, "jingLing_jingQiu"}};

}  // namespace

GearSlots::GearSlots(std::string ownName) : Control(std::move(ownName)) {
  constexpr int COUNT = std::size(SLOTS);
  CreateElem(
      {
          control<ItemIcon>("gear", {30, 4, 88, 88}).repeated(COUNT, COUNT, {150, 0}).on(MOUSE_UP, &GearSlots::onTap),
          rowOf(ANIM_BOX, "gear_sign", {88, 0, 40, 40}).untouched().repeated(COUNT, COUNT, {150, 0}),
          label("gear_hint", "ht_18_cc", {6, 96, 136, 24}).repeated(COUNT, COUNT, {150, 0}),
      },
      *this, elems_, this);
}

void GearSlots::onTap(const GuiArgs& args) { tapped(SLOTS[args.index].type); }

void GearSlots::show(const FairyRecord& fairy, bool tellsWhatFits) {
  const FairySystem& system = FairySystem::getInstance();
  for (size_t i = 0; i < std::size(SLOTS); ++i) {
    const auto& slot = SLOTS[i];
    const Item* piece = system.getWornEquip(fairy, slot.type);
    const bool fits = tellsWhatFits && !piece && !system.notHaveEquip(slot.type);
    auto& icon = elems_.get<ItemIcon>("gear", i);
    piece ? icon.show(*piece) : icon.clear(slot.empty);
    icon.setGrey(!piece);
    icon.setCount(piece ? "+" + std::to_string(piece->data.enhance_level) : "");
    auto& sign = elems_.get<AnimBox>("gear_sign", i);
    fits ? sign.play("keChuanDai") : sign.stop();
    Control& hint = elems_.get("gear_hint", i);
    hint.setTitle(piece ? "" : Localize_cns(fits ? "PET_EQUIPMENT_TIPS2" : "PET_EQUIPMENT_TIPS1"));
    hint.setTitleColour(colourNamed(fits ? "lime" : "white"));
  }
}
