#include "game/logic/ui/HomePage/PutItemFrame.h"

#include <algorithm>

#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/HomePage.h"

namespace {

struct PutItemFrame final : BaseWnd {
  void setItemAndShow(int entry, int highest) {
    item = entry;
    most = std::clamp(held(), 1, std::max(highest, 1));
    count = 1;
    isVisible() ? refresh() : showWnd();
  }
  bool hasSubject() const override { return item; }

  void onLoad() override {
    buildDialog("HOMEPAGE_LAVEL16", {520, 480});
    Control& close = elem("close_btn");
    close.setPos(370, close.y());
    CreateElem({
        control<ItemIcon>("icon", {36, 84, 96, 96}),
        label("name", "ht_24_lc_stroke", {152, 84, 340, 36}),
        label("held", "ht_20_lc", {152, 126, 340, 30}).colour("navajowhite"),
        richText("description", {36, 190, 450, 60}),
        button("minus", "jianHao_minus", {36, 262, 60, 60}, &PutItemFrame::onMinus),
        slider("slider", {108, 270, 304, 44}, &PutItemFrame::onSliderChange),
        button("plus", "jiaHao_plus", {424, 262, 60, 60}, &PutItemFrame::onPlus),
        label("chosen", "ht_24_cc", {36, 326, 448, 34}).colour("lime"),
        button("put", "anNiu2_default", {110, close.y(), 230, 84}, &PutItemFrame::onFangru).says("HOMEPAGE_PUT"),
    });
    refreshOn(ITEM_UPDATE);
  }

  void refresh() override {
    const ItemTemplate* kind = ItemSystem::getInstance().getItemTemplateInfo(item);
    elem<ItemIcon>("icon").show(item);
    elem("name").setTitle(kind->name);
    AddRdContent(elem<RichDisplayer>("description"), kind->tips, {.defalut_font = "ht_20_lc"});
    elem("held").setTitle(Localize_cns("HOMEPAGE_LAVEL17", held()));
    elem("chosen").setTitle(std::to_string(count) + "/" + std::to_string(most));
    elem<Slider>("slider").setRange(1, most);
    elem<Slider>("slider").setValue(count);
  }

  void setCount(int next) {
    count = std::clamp(next, 1, most);
    refresh();
  }
  void onMinus() { setCount(count - 1); }
  void onPlus() { setCount(count + 1); }
  void onSliderChange() { setCount(elem<Slider>("slider").value()); }

  void onFangru() {
    if (held() < count) {
      showHowToGet(item, {"HomePage"});
      return MsgSystem::AddTagTips(Localize_cns("HOMEPAGE_LAVEL18"));
    }
    Send<C2G_SPACE_PUT_ITEM>({item, count});
    hideWnd();
  }

  int held() const { return ItemSystem::getInstance().ItemCount(item); }

  int item = 0, most = 1, count = 1;
};

REGISTER_WND(PutItemFrame);

}  // namespace

void showPutItemFrame(int item, int most) { windowOf<PutItemFrame>().setItemAndShow(item, most); }
