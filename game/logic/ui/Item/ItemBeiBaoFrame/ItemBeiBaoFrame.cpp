#include "game/logic/ui/Item/ItemBeiBaoFrame/ItemBeiBaoFrame.h"

#include <algorithm>
#include <array>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/ui/TabRow.h"

namespace {

constexpr int EQUIPMENT = 1, GOODS = 2, SLOTS = 9, MASCOT_SURPRISE = 5001;

struct PageTab {
  const char* titleKey;
  int index;
};
constexpr PageTab PAGES[] = {{"ZHUANGBEI", EQUIPMENT}, {"YINGHUN", 3}, {"SUCAI", 4}, {"DAOJU", GOODS}, {"JIPIN", 5}};
constexpr const char* SLOT_TIPS[SLOTS] = {"beibaoWQ", "beibaoHJ", "beibaoTK", "beibaoXZ", "beibaoXL",
                                          "beibaoMJ", "",         "",         ""};
constexpr auto GOODS_TIPS = "beibao_dj";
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
  void onLoad() override {
    buildScreen("BEIBAO", {.look = "Wnd/template12", .size = {640, 800}, .overMenu = true, .back = "BUTTON_CLOSE"});
    CreateElem({
        control<TabRow>("menu", {20, 76, 600, 54}).on(CHECK_CHANGE, &ItemBeiBaoFrame::onPage),
        control<TabRow>("sceond", {8, 146, 624, 54}).on(CHECK_CHANGE, &ItemBeiBaoFrame::onSlot),
        label("empty_title", "ht_24_cc", {20, 145, 600, 56}).onPanel("tips_xinXiDiTiao").says("BEIBAO_HIMI5"),
        control<EmptyScene>("nobody", {0, 193, 640, 480}),
        button("btn_jiaoyisuo", "anNiu2_default", {16, 716, 150, 70}, &ItemBeiBaoFrame::onTrade)
            .says("DEALHINI5", "ht_20_cc_stroke_saddlebrown"),
    });
    elem<EmptyScene>("nobody").onMascot({&ItemBeiBaoFrame::onMascot, this});
    whileShown(BTN_TIPS_UPDATE, &ItemBeiBaoFrame::showTabs);
  }

  // With a red dot where something new lies, but for what the player looks at.
  void showTabs() {
    GuideSystem& guide = GuideSystem::getInstance();
    if (index == GOODS) guide.clearBtnTips(GOODS_TIPS);
    if (index == EQUIPMENT) guide.clearBtnTips(SLOT_TIPS[slot]);
    std::vector<TabRow::Item> kinds, places;
    bool newGear = false;
    for (int i = 0; i < SLOTS; ++i) {
      const bool isNew = guide.isBtnTips(SLOT_TIPS[i]);
      newGear |= isNew;
      places.push_back({Localize_cns(SLOT_KEYS[i]), true, isNew});
    }
    for (const PageTab& page : PAGES)
      kinds.push_back(
          {Localize_cns(page.titleKey), true,
           page.index == GOODS ? guide.isBtnTips(GOODS_TIPS) : page.index == EQUIPMENT && index != EQUIPMENT && newGear,
           "menu" + std::to_string(page.index)});
    const auto* chosen = std::ranges::find(PAGES, index, &PageTab::index);
    elem<TabRow>("menu").show(std::move(kinds), int(chosen - PAGES));
    elem<TabRow>("sceond").show(std::move(places), slot);
    elem("sceond").setVisible(index == EQUIPMENT);
  }

  void onUnLoad() override {
    for (auto& page : pages) page.reset();
    for (auto& page : slots) page.reset();
  }

  void onShow() override {
    UnfoldWnd::onShow();
    showPage(index);
  }

  void onHide() override {
    if (shown) shown->hideWnd();
    shown = nullptr;
    checkEmpty();
    index = EQUIPMENT;
    UnfoldWnd::onHide();
  }

  void onPage(const GuiArgs& args) { showPage(PAGES[args.index].index); }
  void onSlot(const GuiArgs& args) { showSlot(args.index); }

  void turnTo(int page) { isVisible() ? showPage(page) : void(index = page); }
  void showPage(int page) {
    index = page;
    if (page == EQUIPMENT) return showSlot(0);
    auto& made = pages[size_t(page)];
    if (!made)
      made = page == GOODS ? makeGoodsPage(*mRootFrame)
                           : makePlainPage(*mRootFrame, page == 3   ? YingHun
                                                        : page == 4 ? Material
                                                                    : JinPin);
    change(*made);
  }

  void showSlot(int number) {
    slot = number;
    auto& made = slots[size_t(slot)];
    if (!made) made = makeEquipPage(*mRootFrame, slot + 1);
    change(*made);
  }

  void change(BagPage& page) {
    if (shown) shown->hideWnd();
    shown = &page;
    page.onChange = {&ItemBeiBaoFrame::checkEmpty, this};
    page.showWnd();
    showTabs();
  }

  void checkEmpty() {
    const bool empty = shown && shown->isEmpty();
    elem("empty_title").setVisible(empty && (index == 2 || index == 3));
    auto& nobody = elem<EmptyScene>("nobody");
    if (!empty) return nobody.leave();
    nobody.toFront();  // the page was made later
    nobody.enter(Localize_cns("BEIBAO_HIMI" + std::to_string(index)));
  }

  void onMascot() { Send<C2G_GET_SURPRIZE>({.id = MASCOT_SURPRISE}); }

  void onTrade() {
    if (openWindow("GoodSellFrame")) hideWnd();
  }

  std::array<Own<BagPage>, 6> pages;  // by page index; the equipment page has one for each slot
  std::array<Own<BagPage>, SLOTS> slots;
  Ref<BagPage> shown;
  int index = EQUIPMENT, slot = 0;
};

REGISTER_WND(ItemBeiBaoFrame);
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

void showItemBeiBaoFrame(int opener) {
  windowOf<ItemBeiBaoFrame>().showOutOf(opener == 2 ? "BrokenHistroyMenuFrame/Beibao_btn" : "MainMenuFrame/beibao_btn");
}
