/*
 * Lists the hero's equipment for one slot at a time, as a page of the bag. The bag window picks
 * the slot through onsetzhuangbeitype, which sets type_list; gather then reads the items afresh
 * from ItemSystem, keeps those of that type and puts them in order, and fillRow writes one item
 * into one row. The page owns no items, it only handles pointers to those of ItemSystem. The class
 * is local to this file, so other files get the page from makeEquipPage.
 */
#include <algorithm>
#include <tuple>

#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/kit/ItemCard.h"

namespace {

constexpr int MARKS = 3;
// Read by slot - 1, in the same order as the nine slot tabs in ItemBeiBaoFrame.cpp, so the two
// must change together.
constexpr opItemType SLOTS[] = {ITEM_TYPE_WEAPON,    ITEM_TYPE_CLOTH,        ITEM_TYPE_CAP,
                                ITEM_TYPE_SHOE,      ITEM_TYPE_FAIRY_WEAPON, ITEM_TYPE_FAIRY_CLOTH,
                                ITEM_TYPE_FAIRY_CAP, ITEM_TYPE_FAIRY_SHOE,   ITEM_TYPE_MASK};

// The equipment of one slot: what is worn first, then what lies in the bag.
struct EquipFrame final : EquipPage {
 public:
  explicit EquipFrame(Control& frame) : EquipPage(frame, "Equip_wnd", {10, 215}) {}

  // Slots count from 1 here: 1 gives the weapons and 9 the masks, and a number outside 1 to 9
  // would read past the table. A hidden page only notes the type.
  void onsetzhuangbeitype(int slot) override {
    type_list = SLOTS[slot - 1];
    if (isVisible()) refresh();
  }
  void refresh() override {
    firstOpen = true;
    EquipPage::refresh();
  }

 private:
  void onLoad() override {
    build({.list = {625, 605}, .count = {260, 615}, .row = {600, 110}},
          {
              button("bg_label", "wuPinhengTiao", {0, 0, 600, 110}),
              picture("image_quality", "kuang_1", {10, 6, 98, 98}),
              button("image", "", {15, 11, 88, 88}),
              picture("itemStarPic", "icon_jx_star", {74, 2, 34, 34}),
              label("itemStar", "ht_18_cc_stroke", {74, 2, 34, 34}),
              label("name", "ht_24_lc_stroke", {125, 8, 220, 32}),
              label("rank", "ht_18_lc", {125, 42, 240, 26}).colour("navajowhite"),
              richText("tips", {125, 70, 260, 28}).untouched(),
              label("owner", "ht_18_rc", {350, 46, 235, 28}).colour("lime"),
              label("score", "ht_20_rc", {380, 74, 205, 30}).colour("gold"),
              control<GemStrip>("currentEquipGems", {348, 2, 152, 44}),
              picture("1_image", "", {500, 5, 30, 30}),  // beside the gems
              picture("2_image", "", {535, 5, 30, 30}),
              picture("3_image", "", {570, 5, 30, 30}),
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
        // Tuples compare from left to right. Quality and stars are negated so that the highest
        // come first, and the id at the end settles what is otherwise equal.
        return std::tuple(-i->data.equip_quality, -i->ref->equipStar, i->data.enhance_level, i->data.id);
      };
      return rank(a) < rank(b);
    };
    // The two lists are sorted apart and joined afterwards, so even the best piece of the second
    // comes after the last of the first.
    std::sort(worn.begin(), worn.end(), better);
    std::sort(bag.begin(), bag.end(), better);
    worn.insert(worn.end(), bag.begin(), bag.end());
    return worn;
  }

  // Counts the whole equipment store, not just the slot in view, so the number may differ from
  // that of the rows.
  size_t counted() const override { return ItemSystem::getInstance().getStore(Equip).size(); }

  void fillRow(ElemList& elems, const Item& item) override {
    const bool isFairy = item.ref->isFairy();
    elems.get("image_quality").setImage(GetItemQualityImageNameByEntryId(item.data.entry));
    elems.get("image").setImage(GetItemImageNameByEntryId(item.data.entry));
    for (const char* star : {"itemStarPic", "itemStar"}) elems.get(star).setVisible(item.data.equip_star && !isFairy);
    elems.get("itemStar").setTitle(std::to_string(item.data.equip_star));
    showItemName(elems.get("name"), item);
    elems.get("owner").setTitle(wearerOf(item.data));
    elems.get("rank").setTitle(Localize_cns("QIANGHUADENGJI") + ":" + std::to_string(item.data.enhance_level));
    describe(elems, item.data.take_effect ? Localize_cns("WEIJIANDING") : shortTips(item));
    // A piece with take_effect set shows a fixed text instead of its tips, and no score. A fairy
    // piece keeps its tips but has no score either.
    elems.get("score").setTitle(item.data.take_effect || isFairy ? "" : scoreText(item.data.equip_score));
    const auto marks = GetAttributeImage(item);
    // Each of the three pictures is set every time: with two marks the third gets an empty name,
    // and a fourth mark would be left out.
    for (size_t i = 0; i < MARKS; ++i)
      elems.get(std::to_string(i + 1) + "_image").setImage(i < marks.size() ? marks[i] : "");
    elems.get<GemStrip>("currentEquipGems").show(item);
  }

  opItemType type_list = ITEM_TYPE_WEAPON;
};

}  // namespace

Own<EquipPage> makeEquipPage(Control& frame) { return make<EquipFrame>(frame); }
