/*
 * Lets the player pick the piece of equipment whose element stones are to be handled. The pieces
 * come from the Equip store and from the pet's equipment, cut down to those that can hold such a
 * stone. A choice hands the piece's id to chooseElemGemWeapon() and slides the window out. The
 * window may also be left without a choice, which calls nothing but closeWnd().
 */
#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/equip/Workshop.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Gem/ElemGemBesetFrame.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

// The weapons that can hold an element stone.
struct ElemGemSelectHallowFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("EQUIP_SELECT_TITLE", Layer::Top);
    elem("return").setVisible(false);
    // With the return button hidden, the Back event is tied to the same closing as the button
    // below.
    mRootFrame->on(GuiEvent::Back, {&ElemGemSelectHallowFrame::closeWnd, this});
    CreateElem({
        scroll("scroll", {20, 76, 612, 760}),
        button("sure_btn", "anNiu2_default", {205, 850, 230, 80}, &ElemGemSelectHallowFrame::closeWnd)
            .says("EQUIP_FUSE_SUREBTN"),
    });
    list.create(elem<Scroll>("scroll"), {.row = {600, 110}, .gap = 5, .none = "ELEM_GEM_NO_WEAPON"},
                {
                    panel("bg", "wuPinhengTiao", {0, 0, 600, 110}),
                    control<ItemIcon>("icon", {15, 12, 86, 86}),
                    label("name", "ht_24_lc_stroke", {118, 8, 230, 32}),
                    control<GemStrip>("gems", {350, 8, 106, 28}),
                    picture("refined", "yiXiLian_xiaoTB", {462, 6, 32, 32}),
                    label("rank", "ht_18_lc", {118, 42, 230, 26}).colour("navajowhite"),
                    label("score", "ht_18_rc", {350, 42, 144, 26}).colour("gold"),
                    label("value", "ht_18_lc", {118, 72, 180, 26}).colour("lime"),
                    label("owner", "ht_18_rc", {290, 72, 204, 26}).colour("navajowhite"),
                    button("choose", "anNiu13_default", {502, 10, 90, 90}).says("EQUIP_SELECT_BTN", "ht_18_cc_stroke"),
                },
                {&ElemGemSelectHallowFrame::fillRow, this});
    list.on("choose", {&ElemGemSelectHallowFrame::onSelectCheck, this});
  }

  // Whoever changes his mind while it slides out may still choose another.
  void closeWnd() override {
    SlideWnd::closeWnd();
    // The cover is looked up after the base class has begun to close, and it may be missing. With
    // its touches off, presses reach the rows beneath.
    if (Control* cover = mRootFrame->child("slideCover")) cover->setTouches(TOUCH_NONE);
  }

  void refresh() override {
    // This is a local vector of pointers, so adding the pet's pieces and erasing others leaves the
    // store itself as it was.
    std::vector<Item*> weapons = ItemSystem::getInstance().getStore(Equip);
    std::ranges::copy(ItemSystem::getInstance().GetPetEquip(), std::back_inserter(weapons));
    std::erase_if(weapons, [](const Item* piece) { return !holdsElemGem(*piece); });
    list.show({weapons.begin(), weapons.end()});
  }

  void fillRow(ElemList& row, const Item& piece) {
    row.get<ItemIcon>("icon").show(piece);
    showItemName(row.get("name"), piece);
    row.get<GemStrip>("gems").show(piece);
    // Any rebuild_index other than zero shows the mark.
    row.get("refined").setVisible(piece.data.equip_build.rebuild_index);
    row.get("rank").setTitle(Localize_cns("QIANGHUADENGJI") + ":" + std::to_string(piece.data.enhance_level));
    row.get("score").setTitle(scoreText(piece.data.equip_score));
    row.get("value").setTitle(baseValueText(piece));
    row.get("owner").setTitle(wearerOf(piece.data));
  }

  void onSelectCheck(const Item& piece) {
    // This can run more than once while the window slides out; each press passes on its own id, so
    // the latest choice is the last one handed over.
    chooseElemGemWeapon(piece.data.id);
    closeWnd();
  }

  RecordList<Ref<Item>> list;
};

REGISTER_WND(ElemGemSelectHallowFrame);

}  // namespace
