/*
 * A dialog that asks how many of one item to lay on the home page and sends the choice.
 * setItemAndShow must set the item and the limit before it loads the window, since refresh reads
 * both; the button then checks the stock again before sending.
 */
#include "game/logic/ui/HomePage/PutItemFrame.h"

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/CountPicker.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/HomePage.h"

namespace {

struct PutItemFrame final : BaseWnd {
  void setItemAndShow(int entry, int highest) {
    item = entry;
    // The picker offers no more than the hero holds or the page takes: 7 held with a limit of 5
    // gives 5, none held still gives 1. The inner max keeps the upper bound from falling below 1,
    // which std::clamp does not allow.
    most = std::clamp(held(), 1, std::max(highest, 1));
    loadWnd();
    elem<CountPicker>("count").choose(1);
    showAnew();
  }
  bool hasSubject() const override { return item; }

  void onLoad() override {
    buildDialog("HOMEPAGE_LAVEL16", {520, 480}, {"EQUIP_FUSE_SUREBTN", &PutItemFrame::onFangru});
    CreateElem({
        control<ItemIcon>("icon", {36, 84, 96, 96}),
        label("name", "ht_24_lc_stroke", {152, 84, 340, 36}),
        label("held", "ht_20_lc", {152, 126, 340, 30}).colour("navajowhite"),
        richText("description", {36, 190, 450, 60}),
        control<CountPicker>("count", {36, 254, 448, 110}),
    });
    refreshOn(ITEM_UPDATE);
    followKeyboard();
  }

  void refresh() override {
    const ItemTemplate* kind = ItemSystem::getInstance().getItemTemplateInfo(item);
    elem<ItemIcon>("icon").show(item);
    elem("name").setTitle(kind->name);
    AddRdContent(elem<RichDisplayer>("description"), kind->description, {.defalut_font = "ht_20_lc"});
    elem("held").setTitle(Localize_cns("HOMEPAGE_LAVEL17", held()));
    elem<CountPicker>("count").setRange(1, most);
  }

  void onFangru() {
    const int count = elem<CountPicker>("count").count();
    // The limit dates from the opening and the stock may have shrunk since, or been none at all.
    // The dialog then stays open and nothing is sent.
    if (held() < count) {
      showHowToGet(item);
      return tip("HOMEPAGE_LAVEL18");
    }
    Send<C2G_SPACE_PUT_ITEM>({item, count});
    hideWnd();
  }

  int held() const { return ItemSystem::getInstance().ItemCount(item); }

  int item = 0, most = 1;
};

REGISTER_WND(PutItemFrame);

}  // namespace

void showPutItemFrame(int item, int most) { windowOf<PutItemFrame>().setItemAndShow(item, most); }
