/*
 * Shows an element stone beside its next level with the price of the rise, and asks the server for
 * that rise. Only the uId is kept; stone and ref() are looked up at each use, so every refresh
 * sees the current data or finds the stone gone. A stone that still lacks experience is handed to
 * the foster window instead. Nothing is changed locally after sending: the window redraws on
 * ITEM_UPDATE or ELEM_GEM_INFO_LIST.
 */
#include "game/logic/ui/Gem/ElemGemUpgradeFrame.h"

#include "game/logic/equip/ElemGemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Gem/CoinLine.h"
#include "game/logic/ui/Gem/ElemGemFosterFrame.h"
#include "game/logic/ui/kit/MaterialRow.h"
#include "game/logic/ui/kit/Price.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct ElemGemUpgradeFrame final : SlideWnd {
  void showUpgradeFrame(const std::string& uId) {
    if (isVisible()) return;
    // The id is set before showWnd(), because hasSubject() looks the stone up by it.
    elemGem = uId;
    showWnd();
  }
  bool hasSubject() const override { return stone() && ref(); }

  void onLoad() override {
    buildScreen("ELEM_GEM_TXT11", Layer::Modal);
    CreateElem(coinBar());
    CreateElem({
        area("Update_wnd", {40, 116, 560, 330}),
        panel("bg_label", "wuPinhengTiao", {0, 0, 560, 120})
            .in("Update_wnd")
            .repeated(2, 1, {0, 200}),  // the next level, and its own
        picture("image", "", {20, 16, 88, 88}).in("bg_label"),
        label("name", "ht_24_lc_stroke", {124, 22, 406, 36}).in("bg_label"),  // in line with its level
        label("level", "ht_20_lc", {130, 62, 400, 32}).in("bg_label").colour("navajowhite"),
        picture("arrow", "moDaoShenJiaJT", {250, 130, 60, 60}).in("Update_wnd"),
        label("level_max", "ht_24_cc", {0, 24, 560, 40})
            .in("Update_wnd")
            .says("EQUIP_INTENSIFY_TIPS5")
            .colour("orange"),
        panel("Item_wnd", "tips_xinXiDi02", {20, 470, 600, 270}),
        label("cost_title", "ht_24_cc_stroke", {0, 10, 600, 36}).in("Item_wnd").says("ELEM_GEM_TXT12"),
        control<MaterialRow>("material", {0, 62, 600, 130}).in("Item_wnd"),
        richText("need_gold", {0, 212, 600, 40}).in("Item_wnd"),
        button("start_btn", "anNiu2_default", {200, 770, 240, 78}, &ElemGemUpgradeFrame::onClickIntensify)
            .says("ELEM_GEM_TXT39"),
    });
    elem<MaterialRow>("material").slot = "kuang04";
    elem<MaterialRow>("material").hint = MaterialRow::Hint::Below;
    elem<RichDisplayer>("need_gold").setCentred(true, true);
    refreshOn(ITEM_UPDATE, ELEM_GEM_INFO_LIST);
    // A change in the hero's coins redraws only the price and the button, not the two cards.
    whileShown(HERO_INFO_UPDATE, &ElemGemUpgradeFrame::updateNeedGold);
  }

  const ElemGem* stone() const { return ElemGemSystem::getInstance().getElemGemInfo(elemGem); }
  // Null when the stone is gone or its level is unknown, so one test of ref() covers both.
  const ElemGemRef* ref() const { return stone() ? ElemGemSystem::getInstance().getElemGemRef(*stone()) : nullptr; }
  // Dereferences stone(), so callers test ref() first.
  bool isFull() const { return ElemGemSystem::getInstance().isFull(*stone()); }

  void refresh() override {
    // Updates can still arrive while the window slides out, and must not open the foster window
    // then.
    if (!ref() || isLeaving()) return;
    const bool full = isFull();
    // With a limit of 100, a stone at 80 goes to the foster window and one at 100 stays. After a
    // rise this sends the stone back to be fed if its experience falls short of the new limit.
    if (!full && stone()->exp < ref()->valueLimit) {
      hideWnd();
      return showFosterFrame(elemGem);
    }
    for (const char* part : {"arrow", "bg_label1"}) elem(part).setVisible(!full);
    elem("level_max").setVisible(full);
    // At the highest level the stone's own card is the only one left, and it moves up to just
    // below the level_max line, which ends at 64.
    elem("bg_label2").setPos(0, full ? 74 : 200);
    for (const int card : {0, 1}) {
      elem("image", card).setImage(getElemGemIcon(*stone()));
      elem("name", card).setTitle(getElemGemName(*stone()));
      // Card 0 is the next level and card 1 the present one: at level 4 they read 4 + 1 - 0 = 5
      // and 4 + 1 - 1 = 4.
      elem("level", card).setTitle(levelText(stone()->level + 1 - card));
    }
    updateNeedGold();
  }

  // At the highest level nothing more is to be paid.
  void updateNeedGold() {
    // This also runs on its own when the hero changes, so it cannot lean on the test in refresh().
    if (!ref()) return;
    const bool full = isFull();
    elem("have_cout").setTitle(std::to_string(GetHeroProperty(HERO_COINS)));
    const std::vector<Prize> material = full ? std::vector<Prize>() : ref()->material();
    AddRdContent(elem<RichDisplayer>("need_gold"), coinPrice(full ? 0 : ref()->coins()));
    showMaterials(elem<MaterialRow>("material"), material, classname());
    // The button is grey whenever there is a reason, and a press tells that same reason.
    elem("start_btn").setGrey(refusal());
  }

  const char* refusal() const {  // whoever has too few coins is led to more first
    if (isFull()) return "ELEM_GEM_TXT37";
    if (stone()->exp < ref()->valueLimit) return "ELEM_GEM_TXT40";
    // Missing materials are named only if the coins suffice. With too few coins there is no
    // refusal, so the press goes on to hasCoins(), which is also told what else is short.
    return isCovered({{COINS, ref()->coins()}}) ? whyShort(ref()->material()) : nullptr;
  }
  void onClickIntensify() {
    if (!ref()) return;
    if (const char* why = refusal()) return tip(why);
    if (hasCoins(ref()->coins(), alsoShort(ref()->material()), {classname()}))
      Send<C2G_ITEM_ELEMENT_STONE_LEVEL_UP>({elemGem});
  }

  std::string elemGem;
};

REGISTER_WND(ElemGemUpgradeFrame);

}  // namespace

void showUpgradeFrame(const std::string& uId) { windowOf<ElemGemUpgradeFrame>().showUpgradeFrame(uId); }
