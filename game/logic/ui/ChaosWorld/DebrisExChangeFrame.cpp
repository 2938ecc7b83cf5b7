/*
 * Shows what six boxes cost in the debris of the area where the hero stands, and how much of each
 * kind he owns. The current map decides everything: area looks it up, hasSubject depends on it,
 * and refresh closes the window when the hero is no longer in such an area. A change of items
 * refreshes prices and stock together. Nothing is bought here, as the buttons only open another
 * window. Using debris from the bag also leads here.
 */
#include "game/logic/item/ItemSystem.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/ChaosWorld/Debris.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/kit/MenuButton.h"

namespace {

constexpr int BOXES = 6, KINDS = int(std::size(DEBRIS));

// What the debris of the area where the hero stands is good for.
struct DebrisExChangeFrame final : BaseWnd {
  // Null when the current map is not one of the robber areas, so callers test it before they
  // dereference it.
  static const RobberConfig* area() { return valueAt(robberAreas(), GameMap::getInstance().getMapId()); }
  bool hasSubject() const override { return area(); }

  void onLoad() override {
    buildScreen("DEBRIS_EXCHANGE_TITLE", Layer::Top);
    CreateElem({
        label("levels", "ht_22_cc_stroke", {120, 76, 400, 46}).onPanel("zhiTiao").colour("gold"),
        scroll("boxes", {12, 136, 616, 504}),
        panel("box", "tips", {8, 4, 192, 240}).in("boxes").repeated(BOXES, 3, {204, 252}),
        label("title", "ht_20_cc_stroke", {0, 8, 192, 32}).in("box").says("EQUIP_TYPE_TITLE#").colour("gold"),
        picture("chest", "baoXiang_xiao", {56, 44, 80, 80}).in("box").untouched(),
        picture("price_icon", "", {50, 130, 34, 34}).in("box"),
        label("price", "ht_22_lc_stroke", {90, 130, 80, 34}).in("box"),
        button("turn", "anNiu2_default", {26, 170, 140, 60}, &DebrisExChangeFrame::onOpenLotto)
            .in("box")
            .says("DEBRIS_TIPS1"),
        picture("hint_icon", "tanHao", {40, 660, 26, 30}).repeatedDown(2, 2, {0, 34}),
        label("robbers", "ht_18_lc", {76, 660, 524, 30}).says("DEBRIS_TIPS3").colour("navajowhite"),
        label("wheel", "ht_18_lc", {76, 694, 524, 30}).says("DEBRIS_TIPS4").colour("navajowhite"),
        panel("owned_bar", "diTiao_mianBan", {20, 742, 600, 58}).untouched(),
        label("owned_title", "ht_22_lc_stroke", {40, 752, 150, 40}),
        picture("debris", "", {190, 750, 42, 42}).repeated(KINDS, KINDS, {146, 0}),
        label("owned", "ht_20_lc_stroke", {46, 4, 98, 34}).fits().in("debris"),
    });
    elem("owned_title").setTitle(Localize_cns("DEBRIS_TIPS5") + ":");
    refreshOn(ITEM_UPDATE);
    bAutoReshow = false;  // after a battle that came between
  }

  void refresh() override {
    if (!area()) return hideWnd();  // his hour is over
    const RobberConfig& here = *area();
    elem("levels").setTitle(Localize_cns("DEBRIS_TIPS2", here.FallHide, here.FallUp));
    for (int i = 0; i < BOXES; ++i) {
      // A box without an entry of its own in pieceCount costs the area's usual debris and price.
      const Prize price = entryOr(here.pieceCount, i, Prize{here.debris(), here.price()});
      elem("price_icon", i).setImage(debrisImage(price.entry));
      elem("price", i).setTitle(std::to_string(price.count));
    }
    // DEBRIS_LOOKS and DEBRIS are read with the same index, so their order must stay the same, or
    // a picture would stand beside another kind's count.
    for (int i = 0; i < KINDS; ++i) {
      elem("debris", i).setImage(DEBRIS_LOOKS[i].image);
      elem("owned", i).setTitle(ownedDebris(DEBRIS[i]));
    }
  }

  // The same window opens for every box; which one was tapped is not passed on.
  void onOpenLotto() { openWindow("TimeBoxEquipLottoFrame"); }
};

REGISTER_WND(DebrisExChangeFrame);

// Debris in the bag leads to what it is good for.
const ItemUse DEBRIS_OF_THE_BAG("chaosDebris", [](const Item&, int) {
  // The place is checked when the item is used. Elsewhere the exchange would have no subject, so
  // the other window opens directly.
  openWindow(DebrisExChangeFrame::area() ? "DebrisExChangeFrame" : "TimeBoxEquipLottoFrame");
});

}  // namespace
