#include "game/logic/ui/Item/ItemBeiBaoFrame/ChooseCallPetFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/UIScrollList.h"
#include "game/net/GameNetDispatcher.h"

namespace {

class ChooseCallPetFrame final : public SlideWnd, public wnd::ChooseCallPetFrame {
  void setInfoAndShow(int64_t item, int library, int count) override {
    saveItemID = item;
    saveItemCount = count;
    saveInfo.clear();
    for (const ChoiceItem& choice : ItemSystem::getInstance().choices())
      if (choice.lib == library && ItemSystem::getInstance().getItemTemplateInfo(choice.itemEntryId)) saveInfo.push_back(choice.itemEntryId);
    curChoose = -1;
    showWnd();
    cells.refreshScroll(int(saveInfo.size()));
    refreshMark();
  }

  void onLoad() override {
    buildScreen("CHOOSE_CALL_PET_TITLE1", Layer::Modal);
    CreateElem({
        {.index_type = LABEL, .name = "banner", .font = "ht_20_cc_stroke", .titleKey = "CHOOSE_CALL_PET_CONTENT1", .scale_image = "biaoTi_banner", .x = 20, .y = 80, .w = 600, .h = 60},
        {.index_type = SCROLL_WIDGET, .name = "scroll", .x = 34, .y = 160, .w = 590, .h = 540},
        {.index_type = LABEL, .name = "panel", .scale_image = "tips_xinXiDi04", .x = 12, .y = 730, .w = 616, .h = 105},
        {.index_type = LABEL, .name = "chosen", .font = "ht_18_lc", .color = colourNamed("navajowhite"), .titleKey = "CHOOSE_CALL_PET_CONTENT2", .x = 44, .y = 738, .w = 300, .h = 28},
        {.index_type = LABEL, .name = "call_pet_name", .font = "ht_24_cc", .scale_image = "zhiTiao", .x = 40, .y = 768, .w = 300, .h = 50},
        {.index_type = BUTTON, .name = "call_btn", .font = "ht_24_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "CHOOSE_CALL_PET_BTN1", .image = "anNiu7_default",
         .x = 430, .y = 743, .w = 150, .h = 77, .event_name = MOUSE_UP, .fun_index = &ChooseCallPetFrame::onCall},
    });
    cells.create(elem<Scroll>("scroll"), {114, 114}, 120, [this](Control& cell, ElemList& elems, int i) { buildCell(cell, elems, i); },
                 [this](ElemList& elems, int i) {
                   elems.get<ItemIcon>("pet_image").show(saveInfo[size_t(i)]);
                   elems.get("mark").setVisible(i == curChoose);
                 },
                 5);
  }

  void buildCell(Control& cell, ElemList& elems, int i) {
    ItemIcon& icon = AddElem<ItemIcon>(cell, elems, "pet_image", {8, 8, 92, 92});
    ::CreateElem({{.index_type = LABEL, .name = "mark", .image = "gouXuan_c_mark", .x = 62, .y = 60, .w = 46, .h = 46}}, cell, elems, this);
    elems.get("pet_image").on(MOUSE_UP, {[this, i] {
                                           curChoose = i;
                                           cells.refreshScroll(int(saveInfo.size()));
                                           refreshMark();
                                         },
                                         this});
  }

  const ItemTemplate* chosen() const { return curChoose < 0 ? nullptr : ItemSystem::getInstance().getItemTemplateInfo(saveInfo[size_t(curChoose)]); }
  void refreshMark() { elem("call_pet_name").setTitle(chosen() ? chosen()->name : Localize_cns("CHOOSE_CALL_PET_CONTENT4")); }

  void onCall() {
    const ItemTemplate* item = chosen();
    if (!item) return MsgSystem::AddTagTips(Localize_cns("CHOOSE_CALL_PET_CONTENT5"));
    const auto answer = [this, id = saveItemID, entry = item->entry, count = saveItemCount](bool yes) {
      if (!yes) return;
      Send<C2G_ITEM_USE_CHOICE_ITEM>({.itemUid = id, .chooseItemEntry = entry, .chooseItemCount = count});
      slideOut();
    };
    const auto retitle = [](ConfirmFrame& dialog) {
      dialog.setOkText(Localize_cns("CHOOSE_CALL_PET_BTN2"));
      dialog.setCancelText(Localize_cns("BUTTON_QUXIAOZHUNBEI"));
    };
    MsgSystem::getInstance().AddDialogMsgList({.msg = Localize_cns("CHOOSE_CALL_PET_CONTENT6", saveItemCount, item->name), .answer = {answer, this}, .onDialogShow = {retitle}});
  }

  int64_t saveItemID = 0;
  int saveItemCount = 1, curChoose = -1;
  std::vector<int> saveInfo;
  UIScrollList cells;
};

REGISTER_WND(ChooseCallPetFrame, {.path = "Item/ItemBeiBaoFrame/ChooseCallPetFrame"});

}  // namespace
