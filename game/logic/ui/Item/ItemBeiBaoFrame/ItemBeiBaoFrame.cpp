#include "game/logic/ui/Item/ItemBeiBaoFrame/ItemBeiBaoFrame.h"

#include <array>

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int EQUIPMENT = 1, GOODS = 2, SLOTS = 9, MASCOT_SURPRISE = 5001;

struct PageTab {
  const char *name, *titleKey;
  int index;
};
constexpr PageTab PAGES[] = {{"menu1", "ZHUANGBEI", 1},
                             {"menu3", "YINGHUN", 3},
                             {"menu4", "SUCAI", 4},
                             {"menu2", "DAOJU", 2},
                             {"menu5", "JIPIN", 5}};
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
    SetLookAndFeelWindow("Wnd/template12", Rect{0, 86, 640, 764});
    elem("title").setTitle(Localize_cns("BEIBAO"));
    elem("return").on(MOUSE_UP, {&ItemBeiBaoFrame::closeWnd, this});
    CreateElem({
        tab("tab", &ItemBeiBaoFrame::onPage),
        area("second_menu", {0, 140, 640, 65}),
        tab("tab2", &ItemBeiBaoFrame::onSlot),
        label("empty_title", "ht_24_cc", {20, 145, 600, 56}).onPanel("tips_xinXiDiTiao").says("BEIBAO_HIMI5"),
        control<EmptyScene>("nobody", {0, 193, 640, 480}),
        button("btn_jiaoyisuo", "anNiu2_default", {16, 680, 150, 70}, &ItemBeiBaoFrame::onTrade)
            .says("DEALHINI5", "ht_20_cc_stroke_saddlebrown"),
    });
    elem<EmptyScene>("nobody").onMascot({&ItemBeiBaoFrame::onMascot, this});
    whileShown(BTN_TIPS_UPDATE, &ItemBeiBaoFrame::refreshDots);
    float x = 32;
    for (const PageTab& page : PAGES) {
      addTab("tab", *mRootFrame, page.name, page.titleKey, "ht_20_cc_stroke", {x, 76, 112, 54});
      x += 115;
    }
    for (int i = 0; i < SLOTS; ++i)
      addTab("tab2", elem("second_menu"), "sceond" + std::to_string(i + 1), SLOT_KEYS[i], "ht_16_cc_stroke",
             {5 + float(i) * 70, 6, 68, 54});
  }

  void addTab(const char* tab, Control& parent, const std::string& name, const char* titleKey, const char* font,
              Rect at) {
    CreateElem({checkBox(name, "anNiu_tab", at).says(titleKey, font)}, &parent);
    elem<Tab>(tab).addItem(elem<CheckBox>(name));
    addRedDot(elem(name));
  }

  // On every tab behind which something new lies, but for what the player looks at.
  void refreshDots() {
    const auto show = [this](const std::string& tab, bool on) { elem(tab).child("redDot")->setVisible(on); };
    GuideSystem& guide = GuideSystem::getInstance();
    if (index == GOODS) guide.clearBtnTips(GOODS_TIPS);
    if (index == EQUIPMENT) guide.clearBtnTips(SLOT_TIPS[elem<Tab>("tab2").selected()]);
    for (const PageTab& page : PAGES) show(page.name, page.index == GOODS && guide.isBtnTips(GOODS_TIPS));
    for (int i = 0; i < SLOTS; ++i) {
      const bool on = guide.isBtnTips(SLOT_TIPS[i]);
      show("sceond" + std::to_string(i + 1), on);
      if (on && index != EQUIPMENT) show("menu1", true);
    }
  }

  void onUnLoad() override {
    for (auto& page : pages) page.reset();
    for (auto& page : slots) page.reset();
  }

  void onShow() override {
    UnfoldWnd::onShow();
    elem<Tab>("tab").select(0);
    showPage(EQUIPMENT);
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

  void showPage(int page) {
    index = page;
    elem("second_menu").setVisible(page == EQUIPMENT);
    if (page == EQUIPMENT) {
      elem<Tab>("tab2").select(0);
      return showSlot(0);
    }
    auto& made = pages[size_t(page)];
    if (!made)
      made = page == GOODS ? makeGoodsPage(*mRootFrame)
                           : makePlainPage(*mRootFrame, page == 3   ? YingHun
                                                        : page == 4 ? Material
                                                                    : JinPin);
    change(*made);
  }

  void showSlot(int slot) {
    auto& made = slots[size_t(slot)];
    if (!made) made = makeEquipPage(*mRootFrame, slot + 1);
    change(*made);
  }

  void change(BagPage& page) {
    if (shown) shown->hideWnd();
    shown = &page;
    page.onChange = {&ItemBeiBaoFrame::checkEmpty, this};
    page.showWnd();
    refreshDots();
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
  int index = EQUIPMENT;
};

REGISTER_WND(ItemBeiBaoFrame);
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
