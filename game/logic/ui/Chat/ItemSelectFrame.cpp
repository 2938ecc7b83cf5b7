#include "game/logic/ui/Chat/ItemSelectFrame.h"

#include <algorithm>
#include <array>

#include "game/logic/ui/Chat/ItemSelectPages.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

constexpr size_t EQUIPMENT = 1;
constexpr float TAB_STEP = 115;

struct SelectTab {
  const char* titleKey;
  SelectPageKind (*page)();
};
constexpr SelectTab TABS[] = {{"BUXIA", petFrame},
                              {"ZHUANGBEI", itemEquipFrame},
                              {"YINGHUN", itemYingHunFrame},
                              {"SUCAI", itemMaterialFrame},
                              {"DAOJU", itemDaoJuFrame}};

struct EquipmentTab {
  const char* titleKey;
  float x;
  opItemType type;
};
constexpr EquipmentTab EQUIPMENT_TABS[] = {{"WuQi", 0, ITEM_TYPE_WEAPON},
                                           {"HUJIA1", 70, ITEM_TYPE_CLOTH},
                                           {"TOUKUI", 140, ITEM_TYPE_CAP},
                                           {"XIEZI", 210, ITEM_TYPE_SHOE},
                                           {"ITEM_SPIRIT_EQUIP_TYPE1", 310, ITEM_TYPE_FAIRY_WEAPON},
                                           {"ITEM_SPIRIT_EQUIP_TYPE2", 380, ITEM_TYPE_FAIRY_CLOTH},
                                           {"ITEM_SPIRIT_EQUIP_TYPE3", 450, ITEM_TYPE_FAIRY_CAP},
                                           {"ITEM_SPIRIT_EQUIP_TYPE4", 520, ITEM_TYPE_FAIRY_SHOE}};

// The player picks what others shall see in a line that he writes.
struct ItemSelectFrame final : SlideWnd {
  void choose(Handler<const ChatLink&> picked) {
    selectCallBack = std::move(picked);
    showWnd();
  }

  void onLoad() override {
    buildScreen("ITEM_SELECT_TITLE", Layer::Top);
    CreateElem({
        scroll("menu_wnd", {80, 76, 480, 66}),
        tab("tabBox", &ItemSelectFrame::onClickCheckBox),
        button("up_btn", "YaoQingJianTou_left", {18, 78, 56, 62}, &ItemSelectFrame::onChangeBtn),
        button("next_btn", "YaoQingJianTou_right", {566, 78, 56, 62}, &ItemSelectFrame::onChangeBtn),
        panel("second_menu", "2jiXuanXiangDi", {22, 148, 596, 65}),
        tab("secondtab", &ItemSelectFrame::onSecondWnd),
    });
    auto& strip = elem<Scroll>("menu_wnd");
    strip.setAcross(true);
    strip.setBar("");
    for (int i = 0; i < int(std::size(TABS)); ++i)
      addTab("tabBox", strip,
             checkBox("menu" + std::to_string(i + 1), "beibaotab", {TAB_STEP * float(i), 2, 111, 62})
                 .says(TABS[i].titleKey));
    for (int i = 0; i < int(std::size(EQUIPMENT_TABS)); ++i)
      addTab("secondtab", elem("second_menu"),
             checkBox("sceond" + std::to_string(i + 1), "anNiu_tab", {EQUIPMENT_TABS[i].x + 4, 6, 67, 53})
                 .says(EQUIPMENT_TABS[i].titleKey, "ht_18_cc_stroke"));
  }

  void addTab(const char* group, Control& parent, Elem box) {
    const std::string name = box.name;
    CreateElem({std::move(box)}, &parent);
    elem<Tab>(group).addItem(elem<CheckBox>(name));
  }

  void onUnLoad() override {
    for (auto& page : pages) page.reset();
  }

  void onShow() override {
    SlideWnd::onShow();
    elem<Scroll>("menu_wnd").setOffset(0);
    elem<Tab>("tabBox").select(0);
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
      page = make<ItemSelectPage>(*mRootFrame, TABS[tab].page(),
                                  Handler<const ChatLink&>(&ItemSelectFrame::onClickIcon, this));
    elem("second_menu").setVisible(tab == EQUIPMENT);
    elem<Tab>("secondtab").select(0);
    page->onsetzhuangbeitype(EQUIPMENT_TABS[0].type);
    page->showWnd();
  }

  void onClickCheckBox(const GuiArgs& args) { openWnd(size_t(args.index)); }
  void onSecondWnd(const GuiArgs& args) { pages[EQUIPMENT]->onsetzhuangbeitype(EQUIPMENT_TABS[args.index].type); }

  void onChangeBtn(const GuiArgs& args) {
    auto& strip = elem<Scroll>("menu_wnd");
    const float by = args.window == &elem("up_btn") ? -TAB_STEP : TAB_STEP;
    strip.setOffset(std::clamp(strip.offset() + by, 0.f, strip.longest()), true);
  }

  void onClickIcon(const ChatLink& thing) {
    hideWnd();
    selectCallBack(thing);
  }

  Handler<const ChatLink&> selectCallBack;
  std::array<Own<ItemSelectPage>, std::size(TABS)> pages;
  size_t index = 0;  // of the page in view
};

REGISTER_WND(ItemSelectFrame);

}  // namespace

void showItemSelectFrame(Handler<const ChatLink&> picked) { windowOf<ItemSelectFrame>().choose(std::move(picked)); }
