/*
 * Lets the player give his hero a new name at the price of an item. The window is reached by using
 * an item whose action is "rename", or through a menu button that looks for such an item first.
 * The item's id is stored before the window shows, the name is checked on confirming, and the
 * window closes when ROLE_CHANGE_NAME arrives rather than when the request is sent.
 */
#include "game/logic/ui/Item/ItemBeiBaoFrame/ChangeNameFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/ReturnKey.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"

namespace {

constexpr int LONGEST = 6;  // shorter than a first name may be

struct ChangeNameFrame final : BaseWnd {
  void onLoad() override {
    buildDialog("CHANGE_NAME_TITLE", {530, 400}, Layer::Top);
    Control& close = elem("close_btn");
    // Makes room for the confirm button on the same line, which ends at 152 + 225 = 377.
    close.setPos(400, close.y());
    CreateElem({
        richText("tips", {0, 100, 530, 40}),
        panel("new_name_bg", "QQshuRuDi", {30, 150, 470, 50}),
        edit("new_name", "ht_28_cc", {35, 160, 460, 30}),
        button("sure_btn", "anNiu15_default", {152, close.y(), 225, 91}, &ChangeNameFrame::onConfirm)
            .says("CONFIRM_INFO", "ht_24_cc_stroke_saddlebrown"),
    });
    elem<Edit>("new_name").setPlaceholder(Localize_cns("CHANGE_NAME_TIPS1", LONGEST));
    elem<Edit>("new_name").setLimit(LONGEST);
    // The return key does the same as the confirm button.
    pressOnReturn(elem("new_name"), elem("sure_btn"));
    elem<RichDisplayer>("tips").setCentred(true, true);
    AddRdContent(elem<RichDisplayer>("tips"), Localize_cns("CHANGE_NAME_TIPS"),
                 {.defalut_font = "ht_28_lc", .default_color = "navajowhite", .no_change_font = true});
    whileShown(ROLE_CHANGE_NAME, &ChangeNameFrame::hideWnd);
    followKeyboard();
  }

  void setInfoAndShow(int64_t renameItem) {
    saveItemID = renameItem;
    showWnd();
  }

  void onShow() override {
    BaseWnd::onShow();
    writeIn(elem("new_name"));
  }
  void forget() override { saveItemID = 0; }  // what he has typed stays his

  void onConfirm() {
    const std::string name = elem<Edit>("new_name").text();
    // nameFault gives the key of a text that says what is wrong, or null for a name that may be
    // sent.
    if (const char* fault = WordFilter::getInstance().nameFault(name))
      return MsgSystem::ConfirmDialog_YES(Localize_cns(fault, NAME_LENGTH_LIMIT));
    // Without an item there is nothing to pay with, so nothing is sent.
    if (saveItemID) Send<C2G_ROLE_CHANGE_NAME>({.itemID = saveItemID, .newName = name});
  }

  int64_t saveItemID = 0;
};

REGISTER_WND(ChangeNameFrame);

const ItemUse RENAME(
    "rename", [](const Item& letter, int) { showChangeNameFrame(letter.data.id); },
    [](const Item& letter) {
      const int64_t until = letter.data.deadline_time;
      // A deadline of 0 means the item does not expire. Otherwise it is refused once the server's
      // time has passed it: a deadline of 500 still holds at 500 and is over at 501.
      return until && until < GetServerTime() ? Localize_cns("CHANGE_NAME_TIPS2") : "";
    });

const RegisterMenuButton NAME({.menu = "ChangeCharacterFrame",
                               .name = "rename",
                               .titleKey = "CHANGE_NAME_TITLE",
                               .image = "item_40010",
                               .order = 3,
                               .window = "ChangeNameFrame",
                               .open = [] {
                                 const Item* letter = ItemSystem::getInstance().getItemLogicInfoByEntry(NAME_LETTER);
                                 // Without the item the player is shown where to get one.
                                 letter ? useItem(*letter) : showHowToGet(NAME_LETTER);
                               }});

}  // namespace

void showChangeNameFrame(int64_t renameItem) { windowOf<ChangeNameFrame>().setInfoAndShow(renameItem); }
