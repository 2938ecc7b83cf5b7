/*
 * Joins masks into FUSED_MASK at a price in clay. A touch on a place opens the list of masks, and
 * the chosen id lands in uidList; refresh then draws the places, the preview of the result and the
 * price from those ids. The button sends them, and G2C_ITEM_MASK_FUSE comes back as
 * MASK_HC_SUCCESS, where refreshSuccess puts the new mask into a place. spIndex links the steps:
 * both the chosen and the new mask go where it points.
 */
#include <algorithm>

#include "game/logic/item/Quality.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/EquipHSelect.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/kit/FitBox.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/net/Forge.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/equip/MaskConfig.h"

namespace {

constexpr Event<G2C_ITEM_MASK_FUSE> MASK_HC_SUCCESS{"MASK_HC_SUCCESS"};
ON_SERVER_MESSAGE(G2C_ITEM_MASK_FUSE, announce<MASK_HC_SUCCESS>);

// Has to match the length of MaskSlots, since refresh runs over uidList by it and the panels are
// repeated by it.
constexpr int SLOTS = 2;

// Joins two masks into the last one. A mask above their stage needs no second one.
struct EquipHecheng final : SlideWnd {
  void onLoad() override {
    buildScreen("MASK_HECHENG1", Layer::Modal);
    CreateElem({
        control<PieceCard>("target", {40, 80, 560, 120}),
        panel("effect_bg", "tips_xinXiDi", {40, 208, 560, 190}),
        richText("effect", {16, 12, 528, 166}).in("effect_bg"),
        panel("slot", "wuPinhengTiao", {40, 414, 270, 170})
            .repeated(SLOTS, SLOTS, {290, 0})
            .on(MOUSE_UP, &EquipHecheng::onClickDaoJu),
        control<ItemIcon>("icon", {90, 16, 90, 90}).in("slot").untouched(),
        label("name", "ht_20_cc_stroke", {0, 108, 270, 28}).in("slot").untouched(),
        label("level", "ht_18_cc", {0, 136, 270, 26}).in("slot").untouched().colour("navajowhite"),
        picture("plus", "jiaHao", {111, 40, 48, 48}).in("slot").untouched(),
        richLabel("empty", "ht_20_cc_stroke_ublack", {0, 100, 270, 40}).in("slot").untouched().says("MASK_HECHENG6"),
        panel("cost", "tips_xinXiDi02", {40, 600, 560, 154}),
        control<MaterialRow>("clay", {20, 8, 150, 130}).in("cost"),
        richText("rules", {155, 13, 386, 128}).in("cost"),
        button("fuse_btn", "anNiu2_default", {206, 800, 228, 78}, &EquipHecheng::onClickHcheng).says("MASK_HECHENG2"),
    });
    elem<PieceCard>("target").marksSlot = false;
    elem("target").child("value")->setVisible(false);
    elem<MaterialRow>("clay").countFont = "ht_24_rc";
    elem<MaterialRow>("clay").back.emplace();  // nothing comes back from the way to more
    std::string rules;
    for (const char* line : {"MASK_HECHENG3", "MASK_HECHENG4", "MASK_HECHENG5", "MASK_HECHENG55"})
      rules += (rules.empty() ? "" : "#br") + Localize_cns(line);
    AddRdContent(elem<RichDisplayer>("rules"), rules, {.defalut_font = "ht_20_cc", .default_color = "white"});
    elem<RichDisplayer>("rules").setCentred(true, true);
    // An item update renews the clay only; masks that have gone are cleared from uidList at the
    // next refresh.
    whileShown(ITEM_UPDATE, &EquipHecheng::refreshcailiao);
    whileShown(MASK_HC_SUCCESS, &EquipHecheng::refreshSuccess);
    beginsAnew = true;
  }

  void forget() override { uidList = {}; }

  // A mask that has gone meanwhile leaves its place.
  void refresh() override {
    std::vector<EquipPiece> masks;
    for (size_t place = 0; place < SLOTS; ++place) {
      const Item* mask = ItemSystem::getInstance().find(uidList[place]);
      // Cleared before the price is drawn: filled counts each id that is not 0, so a vanished mask
      // would still count towards it.
      if (!mask) uidList[place] = 0;
      showSlot(place, mask);
      if (mask) masks.push_back(mask->data.piece());
    }
    for (size_t place = 0; place < SLOTS; ++place) elem("plus", place).setGrey(stage() > MASK_FUSE_STAGE);
    showTarget(masks);
    refreshcailiao();
    elem("fuse_btn").setEnabled(!isDone());  // it would cost clay for nothing
  }
  void refreshcailiao() { elem<MaterialRow>("clay").show({{MASK_CLAY, price()}}); }

  // Goes by the entry of the chosen masks, as the window can stay open with the new mask in a
  // place after a fusion.
  bool isDone() const {
    return std::ranges::any_of(uidList, [](int64_t id) {
      const Item* mask = ItemSystem::getInstance().find(id);
      return mask && mask->data.entry == FUSED_MASK;
    });
  }

  void showSlot(size_t slot, const Item* mask) {
    for (const char* part : {"icon", "name", "level"}) elem(part, slot).setVisible(mask);
    for (const char* part : {"plus", "empty"}) elem(part, slot).setVisible(!mask);
    if (!mask) return;
    elem<ItemIcon>("icon", slot).show(*mask);
    elem<ItemIcon>("icon", slot).hideStars();  // the words below tell
    showItemName(elem("name", slot), *mask);
    elem("level", slot)
        .setTitle(Localize_cns("MASK_HECHENG9") + std::to_string(mask->data.enhance_level) + "  " +
                  Localize_cns("MASK_HECHENG10") + std::to_string(mask->data.equip_star));
  }

  // Works on a preview item, so no real mask changes. One chosen mask is enough to show level,
  // star and build as mergeMasks yields them; with none, the bare FUSED_MASK stands there without
  // level and effect.
  void showTarget(const std::vector<EquipPiece>& masks) {
    const Own<Item> target = ItemSystem::getInstance().preview(FUSED_MASK);
    std::string effect;
    if (!masks.empty()) {
      const EquipPiece merged = equipRules().mergeMasks(masks).piece;
      target->data.enhance_level = merged.level;
      target->data.equip_star = merged.star;
      target->data.equip_build = merged.build;
      const std::vector<RolledWord>& words = target->data.equip_build.wordTable;
      effect = "#cyan_20_stroke_ublack" + Localize_cns("ADD_PROPERTY_PREVIEW", equipRules().wordCount(FUSED_MASK)) +
               "#rf#br";
      for (const RolledWord& word : words) effect += wordText(*target, word) + "#br";
      effect += Localize_cns("SHENG_QI_XIAO_GUO") + equipRules().legend(FUSED_MASK)->info;
    }
    elem<PieceCard>("target").show(*target);
    elem("target").child("name")->setTitleColour(qualityColour(LEGEND_QUALITY));
    elem<PieceCard>("target").hideStars();
    elem("target").child("level")->setTitle(Localize_cns("MASK_HECHENG9") + std::to_string(target->data.enhance_level));
    elem("target").child("level")->setVisible(!masks.empty());
    AddRdContent(elem<RichDisplayer>("effect"), effect,
                 {.defalut_font = "ht_20_lc_stroke_2_ublack", .default_color = "oldlace"});
    elem("effect_bg").setVisible(!masks.empty());
    // Comes after the text is set, as the box is fitted to it.
    fitBox(elem("effect_bg"), elem<RichDisplayer>("effect"));
  }

  size_t filled() const {
    return size_t(std::ranges::count_if(uidList, [](int64_t id) { return id != 0; }));
  }
  // The highest stage among the chosen masks: it tells whether they need a second one.
  int stage() const {
    int highest = 0;
    for (int64_t id : uidList)
      if (const Item* mask = ItemSystem::getInstance().find(id))
        highest = std::max(highest, equipRules().legend(mask->data.entry)->stage);
    return highest;
  }
  int price() const { return maskFusePrice(filled(), stage()); }

  void onClickDaoJu(const GuiArgs& args) {
    // Noted before the refusal, so spIndex also follows a touch that opens no list.
    spIndex = size_t(args.index);
    // A mask above the stage blocks the empty place only; its own place can still be touched to
    // swap it.
    if (stage() > MASK_FUSE_STAGE && !uidList[spIndex]) return tip("MASK_HECHENG8");
    showEquipHSelect(uidList, spIndex,
                     {[this](const Item& mask) {
                        uidList[spIndex] = mask.data.id;
                        refresh();
                      },
                      this});
  }

  void onClickHcheng() {
    // The clay is tested first, so a lack of it leads to more clay even while masks are missing.
    if (elem<MaterialRow>("clay").refusal()) {
      elem<MaterialRow>("clay").cell(0).lead();
      return tip("MASK_HECHENG11");
    }
    // If MASK_FUSE_STAGE were 5, one mask of stage 5 would be too few, one of stage 6 would do,
    // and two would pass here at any stage.
    if (filled() == 0 || (filled() == 1 && stage() <= MASK_FUSE_STAGE)) return tip("MASK_HECHENG12");
    std::vector<int64_t> masks(uidList.begin(), uidList.end());
    // Empty places are not sent: {0, 33} goes out as {33}.
    std::erase(masks, 0);
    Send<C2G_ITEM_MASK_FUSE>({masks});
  }

  // The new piece stands where the player has touched last. The window stays when that was the place of the only one.
  void refreshSuccess(const G2C_ITEM_MASK_FUSE& message) {
    uidList[spIndex] = message.newItem;
    // Counted before refresh, which clears masks that are used up. From {11, 22} with spIndex 1
    // and a new mask 33 the list is {11, 33}, so two are filled; after refresh it is {0, 33} and
    // would look like a lone mask.
    const bool isFull = filled() > 1;
    refresh();
    if (isFull) slideOut();
  }

  MaskSlots uidList{};
  size_t spIndex = 0;  // the place that he has touched last
};

REGISTER_WND(EquipHecheng);

}  // namespace
