#include "game/logic/ui/Chat/ItemSelectFrame.h"

#include <array>

#include "game/logic/ui/Chat/ItemSelectPages.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr size_t EQUIPMENT = 1;

// What each tab shows, and each of those of the equipment.
constexpr SelectPageKind (*PAGES[])() = {petFrame, itemEquipFrame, itemYingHunFrame, itemMaterialFrame, itemDaoJuFrame};
constexpr opItemType PIECES[] = {ITEM_TYPE_WEAPON,    ITEM_TYPE_CLOTH,        ITEM_TYPE_CAP,
                                 ITEM_TYPE_SHOE,      ITEM_TYPE_FAIRY_WEAPON, ITEM_TYPE_FAIRY_CLOTH,
                                 ITEM_TYPE_FAIRY_CAP, ITEM_TYPE_FAIRY_SHOE};

// The player picks what others shall see in a line that he writes.
struct ItemSelectFrame final : SlideWnd {
  void choose(Handler<const ChatLink&> picked) {
    selectCallBack = std::move(picked);
    showWnd();
  }

  void onLoad() override {
    buildScreen("ITEM_SELECT_TITLE", Layer::Top);
    CreateElem({
        tabs("menu", {20, 80, 600, 58}, {"BUXIA", "ZHUANGBEI", "YINGHUN", "SUCAI", "DAOJU"}, &ItemSelectFrame::onTab),
        tabs("sceond", {20, 154, 600, 54},
             {"WuQi", "HUJIA1", "TOUKUI", "XIEZI", "ITEM_SPIRIT_EQUIP_TYPE1", "ITEM_SPIRIT_EQUIP_TYPE2",
              "ITEM_SPIRIT_EQUIP_TYPE3", "ITEM_SPIRIT_EQUIP_TYPE4"},
             &ItemSelectFrame::onPieces),
    });
  }

  void onUnLoad() override {
    for (auto& page : pages) page.reset();
  }

  void onShow() override {
    SlideWnd::onShow();
    elem<TabRow>("menu").choose(0);
    openWnd(0);
  }

  void onHide() override {
    pages[index]->hideWnd();
    SlideWnd::onHide();
  }

  void openWnd(size_t tab) {
    if (pages[index]) pages[index]->hideWnd();
    index = tab;
    auto& page = pages[tab];
    if (!page)
      page = make<ItemSelectPage>(*mRootFrame, PAGES[tab](),
                                  Handler<const ChatLink&>(&ItemSelectFrame::onClickIcon, this));
    elem("sceond").setVisible(tab == EQUIPMENT);
    elem<TabRow>("sceond").choose(0);
    page->onsetzhuangbeitype(PIECES[0]);
    page->showWnd();
  }

  void onTab(const GuiArgs& args) { openWnd(size_t(args.index)); }
  void onPieces(const GuiArgs& args) { pages[EQUIPMENT]->onsetzhuangbeitype(PIECES[args.index]); }

  void onClickIcon(const ChatLink& thing) {
    hideWnd();
    selectCallBack(thing);
  }

  Handler<const ChatLink&> selectCallBack;
  std::array<Own<ItemSelectPage>, std::size(PAGES)> pages;
  size_t index = 0;  // of the page in view
};

REGISTER_WND(ItemSelectFrame);

}  // namespace

void showItemSelectFrame(Handler<const ChatLink&> picked) { windowOf<ItemSelectFrame>().choose(std::move(picked)); }
