/*
 * Lists the pieces that fit one slot of a pet, and puts them on or takes them off. setSlot fixes
 * the pet and the type of item, refresh gathers the pieces from the pet and the bag, and the
 * button of each row leads to change. Whether a piece may be put on is decided in refusal alone:
 * fillRow greys the button by it, and change asks it again before sending. The list itself is not
 * altered on a press but filled again on an update.
 */
#include "game/logic/ui/Pet/ChangeEquipmentFrame.h"

#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/EquipMake/JipinMakeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EquipResonance.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/PetGear.h"

namespace {

struct ChangeEquipmentFrame final : SlideWnd {
  void setSlot(int newPet, opItemType newType) {
    pet = newPet;
    type = newType;
  }
  bool hasSubject() const override { return PetSystem::getInstance().getPetInfoEntry(pet); }

  // Closing goes back to the opener given to showWnd and does not merely hide the window.
  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("ZHUANGBEI", Layer::Modal);
    CreateElem({
        scroll("scroll", {25, 84, 600, 750}),
        button("forge_btn", "anNiu7_default", {30, 866, 200, 74}, &ChangeEquipmentFrame::onForge).says("FORGE"),
        button("resonance_btn", "anNiu7_default", {250, 866, 200, 74}, &ChangeEquipmentFrame::onResonance)
            .says("EQUIP_RESONANCE"),
    });
    items.create(elem<Scroll>("scroll"), {.row = {590, 110}, .none = "CHANGE_EQUIP_NONE"},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 590, 110}),
                     control<ItemIcon>("image", {16, 12, 86, 86}),
                     label("name", "ht_24_lc_stroke", {124, 10, 300, 34}),
                     label("tips", "ht_18_lc", {124, 44, 300, 26}),
                     label("score", "ht_18_lc", {124, 72, 300, 26}).colour("gold"),
                     button("btn", "anNiu2_default", {436, 22, 138, 66}),
                 },
                 {&ChangeEquipmentFrame::fillRow, this});
    items.on("btn", {&ChangeEquipmentFrame::change, this});
    // The levels of the hero and of the pet both count in refusal, so an update of either can
    // change which buttons are grey, even when no item has changed.
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, PET_UPDATE);
  }

  // What the pet wears, then what the bag holds, the best first.
  void refresh() override {
    elem("title").setTitle(PetSystem::getInstance().config(pet)->Name);
    elem("forge_btn").setGrey(!GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_GONGFANG));
    std::vector<Item*> pieces;
    // A slot with nothing in it is null here, and pieces for other slots are passed over by their
    // type.
    for (Item* item : wornBy(pet))
      if (item && item->ref->type == type) pieces.push_back(item);
    // The pieces are added in the order they come in, so it is bagPieces that has to put the best
    // first.
    std::ranges::copy(bagPieces(type), std::back_inserter(pieces));
    items.show({pieces.begin(), pieces.end()});
  }

  void fillRow(ElemList& elems, const Item& item) {
    elems.get<ItemIcon>("image").show(item);
    showItemName(elems.get("name"), item);
    elems.get("tips").setTitle(shortTips(item));
    elems.get("score").setTitle(scoreText(item.data.equip_score));
    // A score of 0 is hidden instead of being shown as a number.
    elems.get("score").setVisible(item.data.equip_score > 0);
    elems.get("btn").setTitle(Localize_cns(item.data.isWorn() ? "CHANGE_EQUIP_OFF" : "ITEM_HINT_WEAR"));
    elems.get("btn").setImage(item.data.isWorn() ? "anNiu7_default" : "anNiu2_default");
    // The button of a refused piece turns grey but stays in place, and a press on it has change
    // tell the reason.
    elems.get("btn").setGrey(refusal(item));
  }

  void onForge() {
    if (GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_GONGFANG, true)) showForgeFor(pet, type);
  }
  // Hands over copies of the item records. Empty slots are left out, so there can be fewer records
  // than slots.
  void onResonance() {
    std::vector<ItemRecord> worn;
    for (const Item* piece : wornBy(pet))
      if (piece) worn.push_back(piece->data);
    showPetResonance(std::move(worn));
  }
  // Gives the reason why a piece cannot be put on, or an empty one if nothing stands in the way. A
  // hero of level 30 is refused a piece with uselevel 35, and a pet of level 10 one enhanced to
  // 12; equal levels pass.
  WhyNot refusal(const Item& item) const {
    const PetRecord* wearer = PetSystem::getInstance().getPetInfoEntry(pet);
    // This comes before the checks of level, so that a worn piece can be taken off whatever the
    // levels are.
    if (item.data.isWorn()) return {};
    if (GetHeroProperty(HERO_LEVEL) < item.ref->uselevel) return {"RESULT_ITEM_LEVEL", item.ref->uselevel};
    // Without a record there is no level to compare, and the piece is not refused here; change
    // looks for the pet itself before it sends.
    if (wearer && wearer->level < item.data.enhance_level) return {"CHANGE_EQUIP_LEVEL", item.data.enhance_level};
    return {};
  }
  // Sends one request at most, with the piece named by its id. Worn pieces are dealt with first,
  // so what reaches the last line is a piece to be put on.
  void change(const Item& item) {
    if (const WhyNot why = refusal(item)) return why.tell();
    if (item.data.isWorn()) return Send<C2G_PET_EQUIP_OFF>({pet, item.data.id});
    if (!PetSystem::getInstance().getPetInfoEntry(pet)) return hideWnd();  // the pet has left meanwhile
    Send<C2G_PET_SET_EQUIP>({pet, item.data.id});
  }

  int pet = 0;
  opItemType type = ITEM_TYPE_WEAPON;
  RecordList<Ref<Item>> items;
};

REGISTER_WND(ChangeEquipmentFrame);

}  // namespace

// The slot is set before showing, since hasSubject looks for the pet that setSlot stores.
void showChangeEquipmentFrame(int pet, opItemType type, BaseWnd* opener) {
  windowOf<ChangeEquipmentFrame>().setSlot(pet, type);
  windowOf<ChangeEquipmentFrame>().showWnd(opener);
}
