#include "game/logic/ui/Item/ItemBeiBaoFrame/ChangeNameFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// Gives the hero a new name, at the price of a rename item.
class ChangeNameFrame final : public BaseWnd, public wnd::ChangeNameFrame {
  void onLoad() override {
    buildDialog("CHANGE_NAME_TITLE", {530, 400}, Layer::Top);
    Control& close = elem("close_btn");
    close.setPos(400, close.y());
    CreateElem({
        {.index_type = RICH_DISPLAYER, .name = "tips", .x = 0, .y = 84, .w = 530, .h = 50},
        {.index_type = LABEL, .name = "new_name_bg", .scale_image = "QQshuRuDi_kuang", .x = 30, .y = 150, .w = 470, .h = 50},
        {.index_type = EDIT, .name = "new_name", .font = "ht_28_cc", .hintKey = "CHANGE_NAME_TIPS1", .x = 35, .y = 155, .w = 460, .h = 40},
        {.index_type = BUTTON, .name = "sure_btn", .font = "ht_24_cc_stroke", .color = Colour{}, .titleKey = "CONFIRM_INFO", .image = "anNiu15_default",
         .x = 152, .y = close.y(), .w = 225, .h = 91, .event_name = MOUSE_UP, .fun_index = &ChangeNameFrame::onConfirm},
    });
    elem<Edit>("new_name").setLimit(NAME_LENGTH_LIMIT);
    elem<RichDisplayer>("tips").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("CHANGE_NAME_TIPS"), {.defalut_font = "ht_28_lc", .default_color = "navajowhite", .no_change_font = true});
    whileShown(ROLE_CHANGE_NAME, &ChangeNameFrame::hideWnd);
    followKeyboard();
  }

  void setInfoAndShow(int64_t renameItem) override {
    saveItemID = renameItem;
    showWnd();
  }

  void onHide() override {
    BaseWnd::onHide();
    saveItemID = 0;
  }

  void onConfirm() {
    const std::string name = elem<Edit>("new_name").text();
    if (const char* fault = WordFilter::getInstance().nameFault(name)) return MsgSystem::ConfirmDialog_YES(Localize_cns(fault, NAME_LENGTH_LIMIT));
    if (saveItemID) Send<C2G_ROLE_CHANGE_NAME>({.itemID = saveItemID, .newName = name});
  }

  int64_t saveItemID = 0;
};

REGISTER_WND(ChangeNameFrame, {.path = "Item/ItemBeiBaoFrame/ChangeNameFrame", .mode = LOAD_RECYCLE});

}  // namespace
