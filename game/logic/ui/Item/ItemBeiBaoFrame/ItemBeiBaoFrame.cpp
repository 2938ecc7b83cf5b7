/*
 * Shows the hero's bag as a window with a row of page tabs and, for equipment, a second row of
 * slot tabs. A touch on a tab, or a way from elsewhere, ends in showPage or showSlot, which set
 * index and slot, bring up the page and let showTabs redraw both rows with their red dots. The
 * equipment page is made at load and the others when first chosen; pages owns them, while shown
 * and equipment only refer to them. A page reports through onChange, and checkEmpty then sends the
 * mascot in or away.
 */
#include "game/logic/ui/Item/ItemBeiBaoFrame/ItemBeiBaoFrame.h"

#include <algorithm>
#include <array>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int EQUIPMENT = 1, GOODS = 2, PAGE_COUNT = 5, SLOTS = 9, MASCOT_SURPRISE = 5001;

struct PageTab {
  const char *tab, *titleKey;
  int index;
};
// In the order of the tabs on the screen, which is not that of the page indices: the fourth tab
// leads to page 2. So a tab's position must be translated through this table, as onPage does, and
// back again, as showTabs does.
constexpr PageTab PAGES[] = {{"menu1", "ZHUANGBEI", EQUIPMENT},
                             {"menu3", "YINGHUN", 3},
                             {"menu4", "SUCAI", 4},
                             {"menu2", "DAOJU", GOODS},
                             {"menu5", "JIPIN", 5}};
constexpr const char* SLOT_TIPS[SLOTS] = {"beibaoWQ", "beibaoHJ", "beibaoTK", "beibaoXZ", "beibaoXL",
                                          "beibaoMJ", "",         "",         ""};
// Read by slot from 0 to 8, like SLOT_TIPS above. The order is that of the equipment types in
// EquipFrame.cpp.
constexpr const char* SLOT_KEYS[SLOTS] = {"WuQi",
                                          "HUJIA1",
                                          "TOUKUI",
                                          "XIEZI",
                                          "ITEM_SPIRIT_EQUIP_TYPE1",
                                          "ITEM_SPIRIT_EQUIP_TYPE2",
                                          "ITEM_SPIRIT_EQUIP_TYPE3",
                                          "ITEM_SPIRIT_EQUIP_TYPE4",
                                          "MANJU"};

// The hero's bag: five pages, and a mascot that runs in when the page in view is empty.
struct ItemBeiBaoFrame final : UnfoldWnd {
  void showFor(int opener) {
    // Any opener but 2 counts as the main menu.
    opensFrom = opener == 2 ? "BrokenHistroyMenuFrame/Beibao_btn" : "MainMenuFrame/beibao_btn";
    showOutOf(opensFrom);
  }

  void onLoad() override {
    buildScreen(
        "BEIBAO",
        {.look = "Wnd/template12", .layer = Layer::Top, .size = {640, 910}, .overMenu = true, .back = "BUTTON_CLOSE"});
    mRootFrame->setPos(0, 50);  // below what the hero owns
    CreateElem({
        tab("tab", &ItemBeiBaoFrame::onPage),
        area("menu_wnd", {32, 62, 576, 74}),
        tab("tab2", &ItemBeiBaoFrame::onSlot),
        area("second_menu", {0, 140, 640, 65}),
        checkBox("sceond", "beibaoBiaoQian", {5, 5, 69, 54}).in("second_menu").of("tab2").repeated(9, 9, {70, 0}),
        label("empty_title", "ht_24_cc", {20, 145, 600, 56}).onPanel("tips_xinXiDiTiao").says("BEIBAO_HIMI5"),
        control<EmptyScene>("nobody", {0, 193, 640, 524}),
        button("btn_jiaoyisuo", "anNiu2_default", {16, 830, 150, 70}, &ItemBeiBaoFrame::onTrade)
            .says("DEALHINI5", "ht_20_cc_stroke_saddlebrown"),
    });
    float x = 0;
    for (const PageTab& page : PAGES) {
      CreateElem(
          {checkBox(page.tab, "beibaoGuaBiaoQian", {x, 0, 114, 74}).in("menu_wnd").of("tab").says(page.titleKey)});
      addRedDot(elem(page.tab));
      elem(page.tab).child("btnTips")->setAnchor({1, 0.3f}, {0.8f, 0.2f});  // of the board, below its ropes
      // Tabs are 114 wide and stand 115 apart, so the fifth ends at 574, just within the 576 of
      // menu_wnd.
      x += 115;
    }
    for (int i = 0; i < SLOTS; ++i) {
      elem("sceond", i).setTitle(Localize_cns(SLOT_KEYS[i]));
      addRedDot(elem("sceond", i));
    }
    elem<EmptyScene>("nobody").onMascot({&ItemBeiBaoFrame::onMascot, this});
    Own<EquipPage> gear = makeEquipPage(*mRootFrame);
    // Taken before the move below, which leaves gear empty. It keeps the type that can choose a
    // slot, which pages does not.
    equipment = gear.get();
    pages[EQUIPMENT] = std::move(gear);
    whileShown(BTN_TIPS_UPDATE, &ItemBeiBaoFrame::showTabs);
    beginsAnew = true;
  }

  // The chosen page and slot stand out. A red dot tells where something new lies, but for what the player looks at.
  void showTabs() {
    GuideSystem& guide = GuideSystem::getInstance();
    if (index == GOODS) guide.leaveWaiting(GOODS_TIPS);
    // The dot of the slot in view is cleared before the loop reads the tips, so it goes out in
    // this same pass and does not count as new gear.
    if (index == EQUIPMENT) guide.clearBtnTips(SLOT_TIPS[slot]);
    bool newGear = false;
    for (int i = 0; i < SLOTS; ++i) {
      const bool isNew = guide.isBtnTips(SLOT_TIPS[i]);
      newGear |= isNew;
      Control& place = elem("sceond", i);
      place.setFont(i == slot ? "ht_20_cc_stroke_saddlebrown" : "ht_20_cc_stroke_ublack");
      place.setTitleColour(colourNamed(i == slot ? "white" : "darksalmon"));
      place.child("btnTips")->setVisible(isNew);
    }
    for (const PageTab& page : PAGES) {
      Control& kind = elem(page.tab);
      kind.setFont(page.index == index ? "ht_24_cc_stroke_saddlebrown_Y10" : "ht_24_cc_stroke_ublack_Y10");
      // The equipment tab gets its dot only while another page is in view; on the equipment page
      // the slots show their own.
      kind.child("btnTips")->setVisible(page.index == GOODS ? guide.isBtnTips(GOODS_TIPS)
                                                            : page.index == EQUIPMENT && index != EQUIPMENT && newGear);
    }
    // Finds the tab's position by its page index: page 2 is at position 3.
    elem<Tab>("tab").select(int(std::ranges::find(PAGES, index, &PageTab::index) - PAGES));
    elem<Tab>("tab2").select(slot);
    elem("second_menu").setVisible(index == EQUIPMENT);
  }

  void onUnLoad() override {
    for (auto& page : pages) page.reset();
  }

  void onShow() override {
    UnfoldWnd::onShow();
    // The page noted by turnTo counts for one opening only; the next one starts with the equipment
    // again.
    showPage(std::exchange(first, EQUIPMENT));
  }

  void closeWnd() override {
    elem<EmptyScene>("nobody").stand();
    UnfoldWnd::closeWnd();
  }
  void onHide() override {
    if (shown) shown->hideWnd();
    // Cleared before checkEmpty, which takes a missing page as not empty and so sends the mascot
    // away.
    shown = nullptr;
    checkEmpty();
    UnfoldWnd::onHide();
  }
  void forget() override {
    for (auto& page : pages)
      if (page) page->forget();
  }

  void onPage(const GuiArgs& args) { showPage(PAGES[args.index].index); }
  void onSlot(const GuiArgs& args) { showSlot(args.index); }

  // A way leads to a page, or to one of the goods by its entry.
  void turnTo(int page) {
    // A number above 5 is the entry of an item: 12001 becomes wanted, and page turns into 2, the
    // goods. Numbers below 1 end on the equipment.
    if (page > PAGE_COUNT) wanted = std::exchange(page, GOODS);
    page = std::max(page, EQUIPMENT);  // a host's table may lead anywhere
    if (isVisible())
      showPage(page);
    else
      first = page;
  }
  // Needs onLoad to have run, since equipment is used at once, whichever page is asked for. Each
  // change of page goes back to the first slot.
  void showPage(int page) {
    index = page;
    slot = 0;
    equipment->onsetzhuangbeitype(slot + 1);
    auto& made = pages[size_t(page)];
    // The equipment page never gets here, as onLoad has made it. What is left after 2, 3 and 4 is
    // page 5.
    if (!made)
      made = page == GOODS ? makeGoodsPage(*mRootFrame)
                           : makePlainPage(*mRootFrame, page == 3   ? YingHun
                                                        : page == 4 ? Material
                                                                    : JinPin);
    if (shown) shown->turnOver();
    shown = made.get();
    // Set before the page is shown, so that a change it reports while it fills already reaches
    // checkEmpty.
    shown->onChange = {&ItemBeiBaoFrame::checkEmpty, this};
    shown->showWnd();
    // Followed once the page is shown, and reset to 0 so that a later visit does not jump to the
    // same item again.
    if (const int entry = std::exchange(wanted, 0)) shown->turnTo(entry);
    showTabs();
  }

  void showSlot(int number) {
    // Tabs count slots from 0 and the equipment page from 1, hence the + 1 below.
    slot = number;
    equipment->onsetzhuangbeitype(slot + 1);
    showTabs();
  }

  void checkEmpty() {
    const bool empty = shown && shown->isEmpty();
    // Only the goods and page 3 have this line of text as well; on the other pages an empty list
    // brings just the mascot.
    elem("empty_title").setVisible(empty && (index == 2 || index == 3));
    auto& nobody = elem<EmptyScene>("nobody");
    if (!empty) return nobody.leave();
    nobody.toFront();  // the page was made later
    nobody.leave();    // he comes in anew with each news, and on each empty page
    // The mascot's words go by the page: page 4 takes BEIBAO_HIMI4.
    nobody.enter(Localize_cns("BEIBAO_HIMI" + std::to_string(index)));
  }

  void onMascot() { Send<C2G_GET_SURPRIZE>({.id = MASCOT_SURPRISE}); }

  void onTrade() {
    // The bag gives way only if the trade window has really opened.
    if (openWindow("GoodSellFrame")) hideWnd();
  }

  // One place more than there are pages, so that indices 1 to 5 fit without a shift.
  std::array<Own<BagPage>, PAGE_COUNT + 1> pages;  // by page index
  Ref<EquipPage> equipment;
  Ref<BagPage> shown;
  int index = EQUIPMENT, slot = 0;
  int first = EQUIPMENT;  // on which it opens next
  int wanted = 0;         // the entry of what he looks for, until its page shows
};

REGISTER_WND(ItemBeiBaoFrame);
// These objects register themselves when the program starts; the window is looked up only when the
// way is taken or the button pressed.
const WayPage WAY("ItemBeiBaoFrame", [](int page) { windowOf<ItemBeiBaoFrame>().turnTo(page); });
const RegisterMenuButton BAG({.menu = "MainMenuFrame",
                              .name = "beibao_btn",
                              .titleKey = "SECOND_MENU_PACKET",
                              .image = "beiBao",
                              .order = 1,
                              .window = "ItemBeiBaoFrame",
                              .tips = "beibao",
                              .open = [] { showItemBeiBaoFrame(); }});

}  // namespace

void showItemBeiBaoFrame(int opener) { windowOf<ItemBeiBaoFrame>().showFor(opener); }
