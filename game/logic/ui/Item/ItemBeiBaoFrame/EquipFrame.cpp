#include <algorithm>
#include <tuple>

#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/kit/ItemCard.h"

namespace {

constexpr int MARKS = 3;
constexpr opItemType SLOTS[] = {ITEM_TYPE_WEAPON,    ITEM_TYPE_CLOTH,        ITEM_TYPE_CAP,
                                ITEM_TYPE_SHOE,      ITEM_TYPE_FAIRY_WEAPON, ITEM_TYPE_FAIRY_CLOTH,
                                ITEM_TYPE_FAIRY_CAP, ITEM_TYPE_FAIRY_SHOE,   ITEM_TYPE_MASK};

// The equipment of one slot: what is worn first, then what lies in the bag.
struct EquipFrame final : BagPage {
 public:
  EquipFrame(Control& frame, int slot)
      : BagPage(frame, "Equip_wnd" + std::to_string(slot), 215), type_list(SLOTS[slot - 1]) {}

 private:
  void onLoad() override {
    build({600, 110}, {
                          button("bg_label", "wuPinhengTiao", {0, 0, 600, 110}),
                          control<BagIcon>("image", {15, 11, 88, 88}).untouched(),
                          label("name", "ht_24_lc_stroke", {125, 8, 260, 32}),
                          label("rank", "ht_18_lc", {125, 42, 240, 26}).colour("navajowhite"),
                          richText("tips", {125, 70, 260, 26}).untouched(),
                          label("owner", "ht_18_rc", {350, 40, 235, 28}).colour("lime"),
                          label("score", "ht_20_rc", {380, 72, 205, 30}).colour("gold"),
                          control<GemStrip>("gems", {360, 7, 110, 32}),
                          picture("mark", "shuXing_attack", {480, 8, 30, 30}).repeated(MARKS, MARKS, {36, 0}),
                      });
    hintOnTouch("bg_label");
  }

  std::vector<Item*> gather() const override {
    const ItemSystem& items = ItemSystem::getInstance();
    std::vector<Item*> worn, bag;
    const auto add = [this](std::vector<Item*>& to, const std::vector<Item*>& from) {
      std::copy_if(from.begin(), from.end(), std::back_inserter(to),
                   [this](const Item* item) { return item->ref->type == type_list; });
    };
    add(worn, items.GetPetEquip());
    add(worn, items.getStore(FairyEquip));
    add(worn, items.getFairyEquipList());
    add(bag, items.getStore(Equip));
    const auto better = [](const Item* a, const Item* b) {
      const auto rank = [](const Item* i) {
        return std::tuple(-i->data.equip_quality, -i->ref->equipStar, i->data.enhance_level, i->data.id);
      };
      return rank(a) < rank(b);
    };
    std::sort(worn.begin(), worn.end(), better);
    std::sort(bag.begin(), bag.end(), better);
    worn.insert(worn.end(), bag.begin(), bag.end());
    return worn;
  }

  size_t counted() const override { return ItemSystem::getInstance().getStore(Equip).size(); }
  bool revealsAlways() const override { return true; }

  void fillRow(ElemList& elems, const Item& item) override {
    elems.get<ItemIcon>("image").show(item);
    showItemName(elems.get("name"), item);
    elems.get("owner").setTitle(item.data.isWorn() ? wearerOf(item.data) + " " + Localize_cns("ZHUANGBEIING") : "");
    elems.get("rank").setTitle(Localize_cns("QIANGHUADENGJI") + ": " + std::to_string(item.data.enhance_level));
    AddRdContent(elems.get<RichDisplayer>("tips"),
                 item.data.take_effect ? Localize_cns("WEIJIANDING") : shortTips(item), {.defalut_font = "ht_18_lc"});
    const bool scored = !item.data.take_effect && !item.ref->isFairy();
    elems.get("score").setTitle(scored ? Localize_cns("EQUIP_SCORE_RAW") + ": " + std::to_string(item.data.equip_score)
                                       : "");
    const auto marks = GetAttributeImage(item);
    for (size_t i = 0; i < MARKS; ++i) {
      elems.get("mark", i).setVisible(i < marks.size());
      if (i < marks.size()) elems.get("mark", i).setImage(marks[i]);
    }
    elems.get<GemStrip>("gems").show(item);
  }

  opItemType type_list;
};

}  // namespace

Own<BagPage> makeEquipPage(Control& frame, int slot) { return make<EquipFrame>(frame, slot); }
