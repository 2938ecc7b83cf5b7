/*
 * Draws the gear slots of a companion and reports which one was tapped. The constructor builds
 * every slot's elements from one table, with names made from the slot's own prefix, and show()
 * finds them again by the same names. Each call of show() sets every part anew, so nothing stays
 * from the companion shown before.
 */
#include "game/logic/ui/Fairy/GearSlots.h"

#include <algorithm>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/kit/ItemIcon.h"

namespace {

constexpr struct {
  opItemType type;
  const char *name, *empty, *missing;  // the pictures of an empty slot: where something could be put on, and elsewhere
} SLOTS[] = {{ITEM_TYPE_FAIRY_WEAPON, "equip_wuQi", "Wu_wuQi", "jingLing_faZhan"},
             {ITEM_TYPE_FAIRY_CLOTH, "equip_yiFu", "Wu_kuiJia", "jingLing_shengYi"},
             {ITEM_TYPE_FAIRY_CAP, "equip_touKui", "Wu_touKui", "jingLing_shuJi"},
             {ITEM_TYPE_FAIRY_SHOE, "equip_xieZi", "Wu_xueZi", "jingLing_jingQiu"}};

}  // namespace

GearSlots::GearSlots(std::string ownName) : Control(std::move(ownName)) {
  // The slots start at x = 30, 180, 330 and 480.
  float x = 30;
  for (const auto& slot : SLOTS) {
    const std::string name = slot.name;
    CreateElem(
        {
            control<ItemIcon>(name + "_icon", {x, 4, 88, 88}),
            label(name + "_strengthenLevel", "ht_18_rc_stroke", {x, 66, 84, 26}).untouched(),
            rowOf(ANIM_BOX, name + "_tips_test", {x + 58, 0, 40, 40}).untouched(),
            label(name + "_tips", "ht_18_cc", {x - 24, 96, 136, 24}).untouched(),
        },
        *this, elems_, this);
    // `tapped` is read at the time of the tap, so the owner can set it after construction, but
    // must have done so before the first tap.
    elems_.get<ItemIcon>(name + "_icon").onTap({[this, type = slot.type] { tapped(type); }, this});
    x += 150;
  }
}

void GearSlots::show(const FairyRecord& fairy, bool tellsWhatFits) {
  const FairySystem& system = FairySystem::getInstance();
  const std::vector<Item*> bag = ItemSystem::getInstance().getStore(FairyEquip);  // not what another companion wears
  for (const auto& slot : SLOTS) {
    const std::string name = slot.name;
    const Item* piece = system.getWornEquip(fairy, slot.type);
    const auto isOfSlot = [&slot](const Item* item) { return item->ref->type == slot.type; };
    // A slot counts as fitting only if it is empty, the caller wants to know, and the bag holds a
    // piece of its type. Nothing but the type is compared.
    const bool fits = tellsWhatFits && !piece && std::ranges::any_of(bag, isOfSlot);
    auto& icon = elems_.get<ItemIcon>(name + "_icon");
    piece ? icon.show(*piece) : icon.clear(tellsWhatFits ? slot.empty : slot.missing, "_kuang_3");
    icon.setGrey(!piece);  // else the picture looks like a piece
    elems_.get(name + "_strengthenLevel").setTitle(piece ? std::to_string(piece->data.enhance_level) : "");
    auto& sign = elems_.get<AnimBox>(name + "_tips_test");
    // The sign has to be stopped explicitly, or it would play on after the slot has been filled.
    fits ? sign.play("keChuanDai") : sign.stop();
    Control& hint = elems_.get(name + "_tips");
    hint.setTitle(piece ? "" : Localize_cns(fits ? "PET_EQUIPMENT_TIPS2" : "PET_EQUIPMENT_TIPS1"));
    hint.setTitleColour(colourNamed(fits ? "lime" : "white"));
  }
}
