#include "game/logic/ui/Fairy/GearSlots.h"

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

constexpr struct {
  const char* name;
  opItemType type;
  const char* empty;  // the picture of an empty slot
} SLOTS[] = {{"equip_wuQi", ITEM_TYPE_FAIRY_WEAPON, "jingLing_faZhan"},
             {"equip_yiFu", ITEM_TYPE_FAIRY_CLOTH, "jingLing_shengYi"},
             {"equip_touKui", ITEM_TYPE_FAIRY_CAP, "jingLing_shuJi"},
             {"equip_xieZi", ITEM_TYPE_FAIRY_SHOE, "jingLing_jingQiu"}};

}  // namespace

GearSlots::GearSlots(std::string ownName) : Control(std::move(ownName)) {
  float x = 30;
  for (const auto& slot : SLOTS) {
    const std::string name = slot.name;
    CreateElem({control<ItemIcon>(name + "_icon", {x, 4, 88, 88}),
                rowOf(ANIM_BOX, name + "_tips", {x + 58, 0, 40, 40}).untouched(),
                label(name + "_tips_test", "ht_18_cc", {x - 24, 96, 136, 24})},
               *this, elems_, this);
    elems_.get<ItemIcon>(name + "_icon").onTap({[this, type = slot.type] { tapped(type); }, this});
    x += 150;
  }
}

void GearSlots::show(const FairyRecord& fairy, bool tellsWhatFits) {
  const FairySystem& system = FairySystem::getInstance();
  for (const auto& slot : SLOTS) {
    const std::string name = slot.name;
    const Item* piece = system.getWornEquip(fairy, slot.type);
    const bool fits = tellsWhatFits && !piece && !system.notHaveEquip(slot.type);
    auto& icon = elems_.get<ItemIcon>(name + "_icon");
    piece ? icon.show(*piece) : icon.clear(slot.empty);
    icon.setGrey(!piece);
    icon.setCount(piece ? "+" + std::to_string(piece->data.enhance_level) : "");
    auto& sign = elems_.get<AnimBox>(name + "_tips");
    fits ? sign.play("keChuanDai") : sign.stop();
    Control& hint = elems_.get(name + "_tips_test");
    hint.setTitle(piece ? "" : Localize_cns(fits ? "PET_EQUIPMENT_TIPS2" : "PET_EQUIPMENT_TIPS1"));
    hint.setTitleColour(colourNamed(fits ? "lime" : "white"));
  }
}
