#include "game/logic/ui/Fairy/FairyEquipFrame.h"

#include <algorithm>

#include "game/logic/equip/MagicEquip.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicEquip.h"

namespace {

struct FairyEquipFrame final : SlideWnd {
  void setEquipTypeAndFairyEntryId(opItemType type, int entry) {
    equipType = type;
    fairyEntryId = entry;
  }
  bool hasSubject() const override { return fairyEntryId; }

  void closeWnd() override { slideBack(); }

  void onLoad() override {
    buildScreen("ZHUANG_BEI", Layer::Modal);
    CreateElem({
        scroll("scroll", {24, 84, 600, 760}),
        label("none", "ht_24_cc", {24, 400, 592, 40}).says("CHANGE_EQUIP_NONE"),
    });
    pieces.create(elem<Scroll>("scroll"), {.row = {592, 110}},
                  {
                      panel("bg", "wuPinhengTiao", {0, 0, 592, 110}),
                      control<ItemIcon>("icon", {16, 12, 86, 86}),
                      label("name", "ht_24_lc_stroke", {124, 10, 290, 34}),
                      label("level", "ht_18_lc", {124, 44, 290, 26}).colour("navajowhite"),
                      label("tips", "ht_18_lc", {124, 72, 290, 26}).colour("lime"),
                      button("btn", "anNiu13_default", {428, 22, 148, 66}),
                  },
                  {&FairyEquipFrame::fillRow, this});
    pieces.on("btn", {&FairyEquipFrame::onClickCheckBox, this});
    refreshOn(ITEM_UPDATE);
  }

  // The bag and what the companion wears there, kind by kind.
  void refresh() override {
    std::vector<Item*> found = ItemSystem::getInstance().getStore(FairyEquip);
    for (Item* worn : wornByFairy(fairyEntryId))
      if (worn) found.push_back(worn);
    std::erase_if(found, [this](const Item* item) { return item->ref->type != equipType; });
    std::sort(found.begin(), found.end(), [](const Item* a, const Item* b) {
      return std::pair(a->data.entry, a->data.id) < std::pair(b->data.entry, b->data.id);
    });
    elem("none").setVisible(found.empty());
    pieces.show({found.begin(), found.end()});
  }

  void fillRow(ElemList& elems, const Item& item) {
    const bool worn = item.data.isWorn();
    elems.get<ItemIcon>("icon").show(item);
    showItemName(elems.get("name"), item);
    elems.get("level").setTitle(Localize_cns("Strengthen_Level") + ": " + std::to_string(item.data.enhance_level));
    elems.get("tips").setTitle(GetShortTips(item));
    elems.get("btn").setTitle(Localize_cns(worn ? "XIE_XIA" : "ITEM_HINT_WEAR"));
    elems.get("btn").setImage(worn ? "anNiu13_pressed" : "anNiu13_default");
  }

  void onClickCheckBox(const Item& item) {
    if (item.data.isWorn())
      Send<C2G_FAIRY_OFF_EQUIP>({fairyEntryId, item.data.id});
    else
      Send<C2G_FAIRY_ON_EQUIP>({fairyEntryId, item.data.id});
  }

  opItemType equipType = ITEM_TYPE_FAIRY_WEAPON;
  int fairyEntryId = 1;
  RecordList<Ref<Item>> pieces;
};

REGISTER_WND(FairyEquipFrame);

}  // namespace

void showFairyEquipFrame(opItemType type, int fairyEntryId, BaseWnd* opener) {
  windowOf<FairyEquipFrame>().setEquipTypeAndFairyEntryId(type, fairyEntryId);
  windowOf<FairyEquipFrame>().showWnd(opener);
}
