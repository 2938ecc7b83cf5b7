#include <algorithm>

#include "game/logic/role/RoleHonorConfig.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Honour.h"

namespace {

inline constexpr Event<G2C_HONOUR_LIST> HONOUR_LIST_UPDATE{"HONOUR_LIST_UPDATE"};
void onHonourList(const G2C_HONOUR_LIST& list) { FireEvent(HONOUR_LIST_UPDATE, list); }
ON_SERVER_MESSAGE(G2C_HONOUR_LIST, onHonourList);

struct Bearer {
  int rank = 0;
  HonourBearer player;
};

// Who bears a title of one grade.
struct DesignationWnd final : BaseCtrlWnd {
  DesignationWnd(Control& frame, const char* name, HonourGrade titles)
      : BaseCtrlWnd(frame, name, {5, 200, 640, 610}), grade(titles) {}

  void onLoad() override {
    CreateElem({scroll("Scroll", {20, 0, 610, 610}),
                label("nobody", "ht_24_cc", {60, 240, 520, 40}).says("DESIGNATION_NOBODY").colour("oldlace")});
    list.create(elem<Scroll>("Scroll"), {.row = {600, 117}, .gap = 8},
                {
                    panel("bg_label", "paiMingTiao", {0, 0, 600, 117}),
                    picture("rank_bg", "xingXing_rank", {14, 14, 88, 88}),
                    label("rank", "ht_28_cc_stroke", {14, 16, 88, 88}),
                    panel("head_bg", "kuang_1", {118, 13, 90, 90}),
                    control<UIPetIconBox>("head", {123, 18, 80, 80}).untouched(),
                    label("name", "ht_24_lc_stroke", {228, 12, 350, 34}),
                    label("level", "ht_20_lc", {228, 46, 350, 28}).colour("oldlace"),
                    label("honour", "ht_20_lc_stroke", {228, 76, 350, 28}).colour("gold"),
                },
                {&DesignationWnd::fillRow, this});
    whileShown(HONOUR_LIST_UPDATE, &DesignationWnd::setList);
  }

  void onShow() override {
    elem("nobody").setVisible(false);
    Send<C2G_HONOUR_LIST>();
  }

  void setList(const G2C_HONOUR_LIST& update) {
    std::vector<Bearer> bearers;
    for (const HonourBearer& player : update.bearers) {
      const Honour* honour = honourOf(player);
      if (honour && honour->grade() == grade) bearers.push_back({int(bearers.size()) + 1, player});
    }
    elem("nobody").setVisible(bearers.empty());
    list.show(std::move(bearers));
  }

  static const Honour* honourOf(const HonourBearer& player) {
    return valueAt(RoleHonorConfig::getInstance().honours, player.honour);
  }

  void fillRow(ElemList& elems, const Bearer& bearer) {
    elems.get("rank").setTitle(std::to_string(bearer.rank));
    elems.get<UIPetIconBox>("head").setPetIcon(bearer.player.body);
    elems.get("name").setTitle(bearer.player.roleName);
    elems.get("level").setTitle(Localize_cns("LOGIN_LEVEL", bearer.player.level));
    elems.get("honour").setTitle(honourOf(bearer.player)->name);
  }

  const HonourGrade grade;
  RecordList<Bearer> list;
};

struct DesignationTab {
  const char *name, *page, *titleKey;
  HonourGrade grade;
};
constexpr DesignationTab TABS[]{
    {"menu1", "CommonDesignation_wnd", "DESIGNATION_COMMON", HonourGrade::Common},
    {"menu2", "UnusualDesignation_wnd", "DESIGNATION_UNUSUAL", HonourGrade::Unusual},
    {"menu3", "SuperUnusualDesignationWnd_wnd", "DESIGNATION_SUPER", HonourGrade::SuperUnusual}};
constexpr float TAB_STEP = 115;

// The titles of honour and their bearers, a page for each grade.
struct MainDesignationFrame final : BaseWnd {
  void onLoad() override {
    SetLookAndFeelWindow("Wnd/template12", Rect{-5, 20, 650, 920});
    mRootFrame->setLayer(Layer::Top);
    elem("title").setTitle(Localize_cns("DESIGNATION_TITLE"));
    elem("return").on(MOUSE_UP, {&MainDesignationFrame::OnClickClose, this});
    CreateElem({
        panel("menu_bg", "tips_xinXiDiTiao", {15, 90, 620, 96}),
        button("up_btn", "YaoQingJianTou_left", {20, 112, 46, 52}, &MainDesignationFrame::onChangeBtn),
        button("next_btn", "YaoQingJianTou_right", {584, 112, 46, 52}, &MainDesignationFrame::onChangeBtn),
        scroll("menu", {68, 96, 515, 85}),
        tab("tab", &MainDesignationFrame::onClickMainMenu),
    });
    auto& strip = elem<Scroll>("menu");
    strip.setAcross(true);
    strip.setBar("");
    strip.setContentSize(Size{920, 85});
    float x = 0;
    for (const DesignationTab& each : TABS) {
      CreateElem({checkBox(each.name, "beibaomenu_tab_v", {x, 5, 113, 74}).says(each.titleKey, "ht_18_cc_stroke")},
                 &strip);
      elem<Tab>("tab").addItem(elem<CheckBox>(each.name));
      pages.push_back(make<DesignationWnd>(*mRootFrame, each.page, each.grade));
      x += TAB_STEP;
    }
  }

  void onUnLoad() override {
    pages.clear();
    frameAction.reset();
  }

  void onShow() override {
    mRootFrame->setModal(true);
    BaseWnd::onShow();
    elem<Scroll>("menu").setOffset(0);
    elem<Tab>("tab").select(0);
    showPage(0);
    const Control* source = Engine::current().gui.root().find("SecondMenuFrame/ranklist");
    if (!frameAction && source)  // an NPC may open the screen before the menu was ever built
      frameAction = make<FrameExplodeAction>(*mRootFrame, *source, Handler<>(&MainDesignationFrame::hideWnd, this));
    if (frameAction) frameAction->showAction();
  }

  void onHide() override {
    for (const auto& page : pages) page->hideWnd();
    mRootFrame->setModal(false);
    BaseWnd::onHide();
  }

  void OnClickClose() { frameAction ? frameAction->hideAction() : hideWnd(); }
  void onClickMainMenu(const GuiArgs& args) { showPage(size_t(args.index)); }

  void showPage(size_t shown) {
    for (size_t i = 0; i < pages.size(); ++i) i == shown ? pages[i]->showWnd() : pages[i]->hideWnd();
  }

  void onChangeBtn(const GuiArgs& args) {
    auto& strip = elem<Scroll>("menu");
    const float by = args.window == &elem("up_btn") ? -TAB_STEP : TAB_STEP;
    strip.setOffset(std::clamp(strip.offset() + by, 0.f, strip.longest()), true);
  }

  std::vector<Own<DesignationWnd>> pages;
  Own<FrameExplodeAction> frameAction;
};

REGISTER_WND(MainDesignationFrame);
const RegisterMenuButton BUTTON_OF_THE_TITLES({.menu = "SecondMenuFrame",
                                               .name = "ranklist",
                                               .titleKey = "MENU_RANKS",
                                               .image = "xing_rank",
                                               .order = 9,
                                               .window = "MainDesignationFrame"});

}  // namespace
