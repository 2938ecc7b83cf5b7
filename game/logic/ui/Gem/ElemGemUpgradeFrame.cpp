#include "game/logic/ui/Gem/ElemGemUpgradeFrame.h"

#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Gem/ElemGemFosterFrame.h"
#include "game/logic/ui/kit/MaterialRow.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct ElemGemUpgradeFrame final : SlideWnd {
  void showUpgradeFrame(const std::string& uId) {
    if (isVisible()) return;
    elemGem = uId;
    showWnd();
  }
  bool hasSubject() const override { return stone() && ref(); }

  void onLoad() override {
    buildScreen("ELEM_GEM_TXT11", Layer::Modal);
    CreateElem({
        richText("have_cout", {40, 68, 560, 34}),
        picture("arrow", "moDaoShenJiaJT", {290, 246, 60, 60}),
        label("level_max", "ht_24_cc", {40, 140, 560, 40}).says("EQUIP_INTENSIFY_TIPS5").colour("orange"),
        panel("cost", "tips_xinXiDi02", {20, 470, 600, 270}),
        label("cost_title", "ht_24_cc_stroke", {0, 10, 600, 36}).in("cost").says("ELEM_GEM_TXT12"),
        control<MaterialRow>("materials", {0, 62, 600, 130}).in("cost"),
        richText("need_gold", {0, 212, 600, 40}).in("cost"),
        button("start_btn", "anNiu2_default", {200, 770, 240, 78}, &ElemGemUpgradeFrame::onClickIntensify)
            .says("ELEM_GEM_TXT39"),
    });
    for (const auto& [row, y] : {std::pair("1", 116.f), std::pair("2", 316.f)}) {
      const std::string number = row;
      CreateElem({panel("bg_label" + number, "wuPinhengTiao", {40, y, 560, 120})});
      CreateElem({picture("image" + number, "", {20, 16, 88, 88}),
                  label("name" + number, "ht_24_lc_stroke", {130, 22, 400, 36}),
                  label("level" + number, "ht_20_lc", {130, 62, 400, 32}).colour("navajowhite")},
                 &elem("bg_label" + number));
    }
    for (const char* line : {"have_cout", "need_gold"}) elem<RichDisplayer>(line).setCentred(true, true);
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, ELEM_GEM_INFO_LIST);
  }

  const ElemGem* stone() const { return ElemGemSystem::getInstance().getElemGemInfo(elemGem); }
  const ElemGemRef* ref() const { return stone() ? ElemGemSystem::getInstance().getElemGemRef(*stone()) : nullptr; }
  bool isFull() const { return ElemGemSystem::getInstance().isFull(*stone()); }

  void refresh() override {
    if (!ref()) return;
    const bool full = isFull();
    if (!full && stone()->exp < ref()->valueLimit) {
      hideWnd();
      return showFosterFrame(elemGem);
    }
    for (const char* part : {"arrow", "bg_label1", "cost"}) elem(part).setVisible(!full);
    elem("level_max").setVisible(full);
    elem("bg_label2").setPos(40, full ? 190 : 316);
    for (const int row : {1, 2}) {
      const std::string number = std::to_string(row);
      elem("image" + number).setImage(getElemGemIcon(*stone()));
      elem("name" + number).setTitle(getElemGemName(*stone()));
      elem("level" + number).setTitle(levelText(stone()->level + (row == 1)));
    }
    AddRdContent(elem<RichDisplayer>("have_cout"), purseText(COINS));
    AddRdContent(elem<RichDisplayer>("need_gold"), priceText({{COINS, ref()->levelGold}}));
    elem<MaterialRow>("materials")
        .show(prizesOf(ref()->itemList), {"EquipMakeFrame", "ElemGemMenuFrame", "ElemGemUpgradeFrame"});
  }

  void onClickIntensify() {
    if (!ref()) return;
    if (isFull()) return tip("ELEM_GEM_TXT37");
    if (stone()->exp < ref()->valueLimit) return tip("ELEM_GEM_TXT40");
    if (canPay({{COINS, ref()->levelGold}}, {classname()}) && canPay(prizesOf(ref()->itemList)))
      Send<C2G_ITEM_ELEMENT_STONE_LEVEL_UP>({elemGem});
  }

  std::string elemGem;
};

REGISTER_WND(ElemGemUpgradeFrame);

}  // namespace

void showUpgradeFrame(const std::string& uId) { windowOf<ElemGemUpgradeFrame>().showUpgradeFrame(uId); }
