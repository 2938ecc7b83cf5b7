#include "game/logic/ui/Pet/ChangeEquipmentFrame.h"

#include <algorithm>

#include "game/logic/pet/PetEquip.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/Item/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIScrollList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

class ChangeEquipmentFrame final : public SlideWnd, public wnd::ChangeEquipmentFrame {
  void setSlot(int newPet, opItemType newType) override {
    pet = newPet;
    type = newType;
  }
  bool hasSubject() const override { return PetSystem::getInstance().getPetInfoEntry(pet); }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("ZHUANG_BEI", Layer::Modal);
    CreateElem({
        {.index_type = SCROLL_WIDGET, .name = "scroll", .x = 25, .y = 84, .w = 600, .h = 750},
        {.index_type = LABEL, .name = "none", .font = "ht_24_cc", .titleKey = "CHANGE_EQUIP_NONE", .x = 25, .y = 400, .w = 590, .h = 40},
    });
    rows.create(elem<Scroll>("scroll"), {590, 110}, 116, [this](Control& row, ElemList& elems, int i) { buildRow(row, elems, i); }, [this](ElemList& elems, int i) {
      if (items[size_t(i)]) fillRow(elems, *items[size_t(i)]);
    });
    whileShown(ITEM_UPDATE, &ChangeEquipmentFrame::refresh);
  }

  void onShow() override {
    elem("title").setTitle(PetSystem::getInstance().config(pet)->Name);
    refresh();
    SlideWnd::onShow();
  }

  // What the pet wears, then what the bag holds, the best first.
  void refresh() {
    std::vector<Item*> pieces;
    for (Item* item : wornBy(pet))
      if (item && item->ref->type == type) pieces.push_back(item);
    const auto worn = long(pieces.size());
    for (Item* item : ItemSystem::getInstance().getStore(Equip))
      if (item->ref->type == type) pieces.push_back(item);
    std::sort(pieces.begin() + worn, pieces.end(), &isBetterPiece);
    items.assign(pieces.begin(), pieces.end());
    rows.refreshScroll(int(items.size()));
    elem("none").setVisible(items.empty());
  }

  void buildRow(Control& row, ElemList& elems, int i) {
    ::CreateElem({{.index_type = LABEL, .name = "bg", .scale_image = "wuPinhengTiao", .x = 0, .y = 0, .w = 590, .h = 110},
                  {.index_type = LABEL, .name = "name", .font = "ht_24_lc_stroke", .x = 124, .y = 10, .w = 300, .h = 34},
                  {.index_type = LABEL, .name = "tips", .font = "ht_18_lc", .x = 124, .y = 44, .w = 300, .h = 26},
                  {.index_type = LABEL, .name = "score", .font = "ht_18_lc", .color = colourNamed("gold"), .x = 124, .y = 72, .w = 300, .h = 26},
                  {.index_type = BUTTON, .name = "btn", .font = "ht_24_cc_stroke", .x = 436, .y = 22, .w = 138, .h = 66}},
                 row, elems, this);
    AddElem<ItemIcon>(row, elems, "image", {16, 12, 86, 86});
    elems.get("btn").on(MOUSE_UP, {[this, i] {
                                     if (items[size_t(i)]) change(*items[size_t(i)]);
                                   },
                                   this});
  }

  void fillRow(ElemList& elems, const Item& item) {
    elems.get<ItemIcon>("image").show(item);
    showItemName(elems.get("name"), item);
    elems.get("tips").setTitle(item.ref->tips);
    elems.get("score").setTitle(Localize_cns("EQUIP_SCORE_RAW") + ": " + std::to_string(item.data.equip_score));
    elems.get("btn").setTitle(Localize_cns(item.data.isWorn() ? "CHANGE_EQUIP_OFF" : "ITEM_HINT_WEAR"));
    elems.get("btn").setImage(item.data.isWorn() ? "anNiu7_default" : "anNiu2_default");
  }

  void change(const Item& item) {
    if (item.data.isWorn()) return Send<C2G_EQUIP_ALL_EQUIPS_OFF>({.petUID = pet, .equipList = {item.data.id}});
    if (GetHeroProperty("level").whole() < item.ref->uselevel) return MsgSystem::AddTagTips(Localize_cns("RESULT_3004", item.ref->uselevel));
    const PetRecord* wearer = PetSystem::getInstance().getPetInfoEntry(pet);
    if (wearer->level < item.data.enhance_level) return MsgSystem::AddTagTips(Localize_cns("CHANGE_EQUIP_LEVEL", item.data.enhance_level));
    Send<C2G_EQUIP_ALL_EQUIPS_ON>({.petUID = pet, .equipList = {item.data.id}});
  }

  int pet = 0;
  opItemType type = ITEM_TYPE_WEAPON;
  std::vector<Ref<Item>> items;
  UIScrollList rows;
};

REGISTER_WND(ChangeEquipmentFrame, {.path = "Pet/ChangeEquipmentFrame"});

}  // namespace
