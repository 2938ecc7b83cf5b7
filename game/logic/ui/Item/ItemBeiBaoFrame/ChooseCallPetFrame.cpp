/*
 * Has the player pick one item from the library of a choice item and asks the server for it. Using
 * such an item stores its id, count and library, then shows the window; refresh() lists the
 * library, a touch on a cell sets `curChoose`, and the call button asks for confirmation before
 * anything is sent. `curChoose` drives the marked cell, the name, the description and the state of
 * the button, so each change of it goes through refresh().
 */
#include "game/logic/ui/Item/ItemBeiBaoFrame/ChooseCallPetFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemCard.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"
#include "rules/MagicStone.h"

namespace {

struct ChooseCallPetFrame final : SlideWnd {
  void setInfoAndShow(int64_t item, int fromLibrary, int count) {
    // Stored before showing, as hasSubject() goes by the id.
    saveItemID = item;
    saveItemCount = count;
    library = fromLibrary;
    curChoose = 0;
    showAnew();
  }
  bool hasSubject() const override { return saveItemID; }

  void onLoad() override {
    buildScreen("CHOOSE_CALL_PET_TITLE1", Layer::Modal);
    CreateElem({
        panel("banner_bg", "chongZhiJLBiaoTi", {-50, 70, 740, 81}),
        richLabel("banner", "HT_20_cc_stroke_ublack", {0, 0, 740, 81}).in("banner_bg").says("CHOOSE_CALL_PET_CONTENT1"),
        scroll("scroll", {20, 160, 600, 570}),
        panel("panel", "tips_xinXiDi04", {12, 730, 616, 105}),
        label("chosen", "ht_18_lc", {44, 738, 300, 28}).says("CHOOSE_CALL_PET_CONTENT2").colour("navajowhite"),
        panel("name_bg", "biaoTiDengJiDi", {44, 768, 280, 50}),
        label("call_pet_name", "ht_24_cc", {64, 768, 240, 50}).fits(),
        button("call_btn", "anNiu7_default", {430, 743, 150, 77}, &ChooseCallPetFrame::onCall)
            .says("CHOOSE_CALL_PET_BTN1", "ht_24_cc_stroke_saddlebrown"),
        richLabel("about", "ht_18_lc", {30, 838, 480, 92}).untouched().colour("navajowhite"),
    });
    // Five cells of 110 make 550, which fits the scroll's width of 600.
    choices.create(elem<Scroll>("scroll"), {.row = {110, 100}, .gap = 0, .inLine = 5},
                   {
                       control<ItemIcon>("pet_image", {10, 5, 100, 90}),
                       picture("cur_choose", "gou", {53, 43, 60, 60}).untouched(),
                       label("owned", "ht_16_cc_stroke", {10, 4, 100, 22}).untouched(),
                   },
                   {&ChooseCallPetFrame::fillCell, this});
    choices.on("pet_image", {&ChooseCallPetFrame::choose, this});
  }

  void onShow() override {
    // Each showing starts without a choice, before the base class goes on.
    curChoose = 0;
    SlideWnd::onShow();
  }
  void onHide() override {
    saveItemID = library = 0;  // the bag opens it anew
    SlideWnd::onHide();
  }

  void refresh() override {
    std::vector<int> items;
    // Entries without a template are left out; fillCell relies on this when it reads the
    // template's type unchecked.
    for (const ChoiceItem& choice : ItemSystem::getInstance().choices())
      if (choice.lib == library && ItemSystem::getInstance().getItemTemplateInfo(choice.itemEntryId))
        items.push_back(choice.itemEntryId);
    choices.show(std::move(items));
    elem("call_pet_name").setTitle(chosen() ? chosen()->name : Localize_cns("CHOOSE_CALL_PET_CONTENT4"));
    elem("about").setTitle(purposeText(curChoose));
    // Grey while nothing is chosen; onCall checks again for itself.
    elem("call_btn").setGrey(!chosen());
  }
  void fillCell(ElemList& elems, int entry) {
    elems.get<ItemIcon>("pet_image").show(entry);
    elems.get("cur_choose").setVisible(entry == curChoose);
    // One magic stone serves all pets: a second is of no use.
    const int owned = ItemSystem::getInstance().ItemCount(entry);
    // The count appears only on magic stones the player already has; for other items, or at 0, it
    // stays hidden.
    elems.get("owned").setVisible(owned &&
                                  ItemSystem::getInstance().getItemTemplateInfo(entry)->type == ITEM_TYPE_MAGIC_STONE);
    elems.get("owned").setTitle(Localize_cns("FUN_TIPS_OWNED", owned));
  }
  void choose(int entry) {
    curChoose = entry;
    // All cells are filled again, so the mark leaves the old one as it reaches the new.
    refresh();
  }

  const ItemTemplate* chosen() const { return ItemSystem::getInstance().getItemTemplateInfo(curChoose); }

  void onCall() {
    const ItemTemplate* item = chosen();
    if (!item) return tip("CHOOSE_CALL_PET_CONTENT5");
    // Id, entry and count are copied now, because the answer comes later: by then onHide may have
    // set saveItemID to 0 or another cell may be chosen. What is sent is thus what the dialog
    // named.
    const auto answer = [this, id = saveItemID, entry = item->entry, count = saveItemCount](bool yes) {
      // On a no the window stays open with its choice.
      if (!yes) return;
      Send<C2G_ITEM_USE_CHOICE_ITEM>({.itemUid = id, .chooseItemEntry = entry, .chooseItemCount = count});
      slideOut();
    };
    const auto retitle = [](ConfirmFrame& dialog) {
      dialog.setOkText(Localize_cns("CHOOSE_CALL_PET_BTN2"));
      dialog.setCancelText(Localize_cns("BUTTON_QUXIAOZHUNBEI"));
    };
    // The question names the count and the item, followed on a new line by what the item is for.
    MsgSystem::AddDialogMsgList(
        {.msg = Localize_cns("CHOOSE_CALL_PET_CONTENT6", saveItemCount, item->name) + "#br" + purposeText(item->entry),
         .answer = {answer, this},
         .onDialogShow = {retitle}});
  }

  int64_t saveItemID = 0;
  int saveItemCount = 1, library = 0;
  int curChoose = 0;  // an item, or none
  RecordList<int> choices;
};

REGISTER_WND(ChooseCallPetFrame);

// The number of the library is the item's first effect, so an item with this action needs at least
// one effect. The count is the number of choice items being used up together.
const ItemUse CHOICE("choiceItem", [](const Item& item, int count) {
  showChooseCallPetFrame(item.data.id, int(item.ref->effects[0].whole()), count);
});

}  // namespace

void showChooseCallPetFrame(int64_t item, int library, int count) {
  windowOf<ChooseCallPetFrame>().setInfoAndShow(item, library, count);
}
