/*
 * Shows a sliding window with five tabs of the player's pets and items, and hands the picked one
 * to a caller as a chat link. choose() stores the caller's handler and shows the window, which
 * opens the first tab. openWnd() builds the page of a tab the first time it is needed and keeps it
 * until the window unloads. A pick in a page comes back through onClickIcon(), which closes the
 * window and then calls the handler. The index of the page in view is shared by the tab switch,
 * the choice of an equipment piece and the hiding.
 */
#include "game/logic/ui/Chat/ItemSelectFrame.h"

#include <array>

#include "game/logic/text/Localize.h"
#include "game/logic/ui/Chat/ItemSelectPages.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/TabStrip.h"

namespace {

// This is a position in PAGES. If the order there changes, it must change too, or the row of
// pieces appears over the wrong page.
constexpr size_t EQUIPMENT = 1;
constexpr float TAB = 115;

// The tabs with their pages and titles, and then those within the page of the equipment.
constexpr SelectPageKind (*PAGES[])() = {petFrame, itemEquipFrame, itemYingHunFrame, itemMaterialFrame, itemDaoJuFrame};
// These run parallel to PAGES: the title at i names the page at i.
constexpr const char* TITLES[] = {"BUXIA", "ZHUANGBEI", "YINGHUN", "SUCAI", "DAOJU"};
constexpr int TABS = int(std::size(PAGES));
struct Piece {
  const char *name, *titleKey;
  float x;
  opItemType type;
};
// The places step by 70 but jump from 210 to 310, which sets the four fairy pieces apart from the
// four plain ones.
constexpr Piece PIECES[] = {{"sceond1", "WuQi", 0, ITEM_TYPE_WEAPON},
                            {"sceond2", "KAIJIA", 70, ITEM_TYPE_CLOTH},
                            {"sceond3", "TOUKUI", 140, ITEM_TYPE_CAP},
                            {"sceond4", "XIEZI", 210, ITEM_TYPE_SHOE},
                            {"sceond5", "ITEM_SPIRIT_EQUIP_TYPE1", 310, ITEM_TYPE_FAIRY_WEAPON},
                            {"sceond6", "ITEM_SPIRIT_EQUIP_TYPE2", 380, ITEM_TYPE_FAIRY_CLOTH},
                            {"sceond7", "ITEM_SPIRIT_EQUIP_TYPE3", 450, ITEM_TYPE_FAIRY_CAP},
                            {"sceond8", "ITEM_SPIRIT_EQUIP_TYPE4", 520, ITEM_TYPE_FAIRY_SHOE}};

// The player picks what others shall see in a line that he writes.
struct ItemSelectFrame final : SlideWnd {
  void choose(Handler<const ChatLink&> picked) {
    selectCallBack = std::move(picked);
    showWnd();
  }

  void onLoad() override {
    beginsAnew = true;
    buildScreen("SHOW", {.layer = Layer::Top, .size = {625, 913}});
    CreateElem({
        tab("tabBox"),
        scroll("menu_wnd", {70, 80, 480, 75}),
        checkBox("menu", "beibaotab", {0, 0, 113, 75})
            .in("menu_wnd")
            .of("tabBox")
            .repeated(TABS, TABS, {TAB, 0})
            .on(MOUSE_UP, &ItemSelectFrame::onClickCheckBox),
        tab("tab2"),
        panel("second_menu", "2jiXuanXiangDi", {14, 150, 596, 65}),
    });
    addArrows(*mRootFrame, elem<Scroll>("menu_wnd"), TAB);
    // Five tabs of 115 make 575, more than the 480 that menu_wnd shows, so the strip scrolls.
    elem<Scroll>("menu_wnd").setContentSize(Size{TABS * TAB, 75});
    mRootFrame->find("up_btn")->setPos(10, 70);
    mRootFrame->find("next_btn")->setPos(550, 70);
    for (int i = 0; i < TABS; ++i) elem("menu", i).setTitle(Localize_cns(TITLES[i]));
    for (int i = 0; i < int(std::size(PIECES)); ++i) {
      const Piece& piece = PIECES[i];
      CreateElem(
          {checkBox(piece.name, "xuanzetab", {piece.x, 2, 69, 61}).in("second_menu").of("tab2").says(piece.titleKey)});
      // The handler copies i, as the loop variable is gone by the time of a click.
      elem(piece.name).on(MOUSE_UP, {[this, i] { choosePiece(i); }, this});
    }
  }

  void onUnLoad() override {
    for (auto& page : pages) page.reset();
  }

  void onShow() override {
    SlideWnd::onShow();
    openWnd(0);
  }

  void onHide() override {
    // A page exists here because onShow() has opened one.
    pages[index]->hideWnd();
    SlideWnd::onHide();
  }
  void forget() override { elem<Scroll>("menu_wnd").setOffset(0); }

  void openWnd(size_t tab) {
    // Before the first opening this page is still null. When the tab in view is clicked again, it
    // is the same page that gets turned over.
    if (pages[index]) pages[index]->turnOver();
    index = tab;
    auto& page = pages[tab];
    if (!page)
      page = make<ItemSelectPage>(*mRootFrame, PAGES[tab](),
                                  Handler<const ChatLink&>(&ItemSelectFrame::onClickIcon, this));
    elem<Tab>("tabBox").select(int(tab));
    for (int i = 0; i < TABS; ++i)
      elem("menu", i).setFont(size_t(i) == tab ? "ht_24_cc_stroke_saddlebrown_Y10" : "ht_24_cc_stroke_ublack_Y10");
    elem("second_menu").setVisible(tab == EQUIPMENT);
    // This runs for every tab, though just the equipment page lists by type. It needs index and
    // the page to be set already, and it comes before showWnd() so that the page has its type when
    // it appears.
    choosePiece(0);
    page->showWnd();
  }

  void choosePiece(int chosen) {
    elem<Tab>("tab2").select(chosen);
    for (int i = 0; i < int(std::size(PIECES)); ++i) {
      Control& box = elem(PIECES[i].name);
      box.setFont(i == chosen ? "ht_20_cc_stroke_saddlebrown" : "ht_20_cc_stroke_ublack");
      box.setTitleColour(colourNamed(i == chosen ? "white" : "darksalmon"));
    }
    pages[index]->onsetzhuangbeitype(PIECES[chosen].type);
  }

  void onClickCheckBox(const GuiArgs& args) { openWnd(size_t(args.index)); }  // also the one in view, anew

  void onClickIcon(const ChatLink& thing) {
    if (!selectCallBack) return;
    // Hiding comes first, so a handler that opens this window again does not have it closed behind
    // its back.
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
