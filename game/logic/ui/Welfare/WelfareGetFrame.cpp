#include "game/logic/ui/Welfare/WelfareGetFrame.h"

#include <algorithm>

#include "game/logic/activity/Welfare.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "launch/define.h"

namespace {

constexpr float TAB_STEP = 115;
constexpr auto CHOSEN_FONT = "ht_20_cc_stroke_saddlebrown_Y10", OTHER_FONT = "ht_20_cc_stroke_ublack_Y10";

struct WelfareGetFrame final : UnfoldWnd, WelfareHub {
  void PushOpenFrame(const std::string& page) {
    if (!isVisible()) showOutOf("SecondMenuFrame/welfar");
    const auto at =
        std::find_if(offered.begin(), offered.end(), [&](const Offer& each) { return page == each.entry.name; });
    if (at != offered.end()) openPage(size_t(at - offered.begin()));
  }

  void onLoad() override {
    buildScreen("FULI", Layer::Modal);
    CreateElem({
        tab("tab"),
        scroll("strip", {58, 68, 524, 78}),
        button("left", "YaoQingJianTou_left", {8, 80, 46, 52}, &WelfareGetFrame::onChangeBtn),
        button("right", "YaoQingJianTou_right", {586, 80, 46, 52}, &WelfareGetFrame::onChangeBtn),
        rowOf(ANIM_BOX, "left_glow", {2, 74, 58, 64}).untouched(),
        rowOf(ANIM_BOX, "right_glow", {580, 74, 58, 64}).untouched(),
    });
    auto& strip = elem<Scroll>("strip");
    strip.setAcross(true);
    strip.setBar("");
    strip.on(GuiEvent::ScrollChange, {&WelfareGetFrame::updateLeftRightBtnTips, this});
    for (size_t i = 0; i < WelfarePage::all().size(); ++i) {
      CreateElem({checkBox(tabName(i), "beibaomenu_tab_v", {float(i) * TAB_STEP, 4, 113, 70})}, &strip);
      elem<Tab>("tab").addItem(elem<CheckBox>(tabName(i)));
      addRedDot(elem(tabName(i)));
      elem(tabName(i)).on(MOUSE_UP, {[this, i] { openPage(i); }, this});
    }
    refreshOn(BTN_TIPS_UPDATE);
  }
  void onUnLoad() override { offered.clear(); }

  void onShow() override {
    UnfoldWnd::onShow();
    updatePages();
    elem<Scroll>("strip").setOffset(0);
    if (!offered.empty()) openPage(0);
  }

  void onHide() override {
    for (const Offer& each : offered) each.page->hideWnd();
    UnfoldWnd::onHide();
    onImeHide();
  }

  void refresh() override {
    for (size_t i = 0; i < WelfarePage::all().size(); ++i) {
      Control& button = elem(tabName(i));
      button.setVisible(i < offered.size());
      if (!button.isVisible()) continue;
      button.setTitle(Localize_cns(offered[i].entry.titleKey));
      button.setFont(i == curShowMenuIndex ? CHOSEN_FONT : OTHER_FONT);
      button.child("redDot")->setVisible(GuideSystem::getInstance().isBtnTips(offered[i].entry.tips));
    }
    updateLeftRightBtnTips();
  }

  // What is still offered keeps its order; what has come since stands behind it.
  void updatePages() {
    const auto isOffered = [](const WelfarePage::Entry& page) {
      return !contains(GetActivity<Welfare>().GetOutList(), page.outId) && (page.inReview || !launcher().GAME_FRESH);
    };
    std::erase_if(offered, [&](const Offer& each) { return !isOffered(each.entry); });
    for (const auto& [order, page] : WelfarePage::all()) {
      const bool known =
          std::any_of(offered.begin(), offered.end(), [&](const Offer& each) { return each.entry.name == page.name; });
      if (!known && isOffered(page))
        offered.push_back({page, page.make(*mRootFrame, page.name, {20, 152, 600, 700}, *this)});
    }
    elem<Scroll>("strip").setContentSize(Size{float(offered.size()) * TAB_STEP, 78});
  }

  void openPage(size_t number) {
    curShowMenuIndex = number;
    elem<Tab>("tab").select(int(number));
    for (const Offer& each : offered) each.page->hideWnd();
    offered[number].page->showWnd();
    refresh();
  }

  void onChangeBtn(const GuiArgs& args) {
    auto& strip = elem<Scroll>("strip");
    const float by = args.window->name() == "left" ? -TAB_STEP : TAB_STEP;
    strip.setOffset(std::clamp(strip.offset() + by, 0.f, strip.longest()), true);
  }

  // They glow while the only tabs with a red dot lie beyond the edges.
  void updateLeftRightBtnTips() {
    const auto& strip = elem<Scroll>("strip");
    bool left = false, right = false, inView = false;
    for (size_t i = 0; i < offered.size(); ++i) {
      const Control& button = elem(tabName(i));
      if (!button.child("redDot")->isVisible()) continue;
      const float begin = button.x() - strip.offset(), end = begin + button.w();
      left |= begin < 0;
      right |= end > strip.w();
      inView |= begin >= 0 && end <= strip.w();
    }
    const auto glow = [&](const char* name, bool on) {
      auto& box = elem<AnimBox>(name);
      box.setVisible(on);
      on ? box.play("guideFang") : box.stop();
    };
    glow("left_glow", left && !inView);
    glow("right_glow", right && !inView);
  }

  void onImeShow(float top) override { adjustImePos(top); }
  void onImeHide() override { mRootFrame->centre(); }

  static std::string tabName(size_t number) { return "menu" + std::to_string(number + 1); }

  struct Offer {
    WelfarePage::Entry entry;
    Own<WelfareWnd> page;
  };
  std::vector<Offer> offered;  // in the order of the tabs
  size_t curShowMenuIndex = 0;
};

REGISTER_WND(WelfareGetFrame, {.stopsHero = true, .homeOnly = true});
const RegisterMenuButton WELFARE({.menu = "SecondMenuFrame",
                                  .name = "welfar",
                                  .titleKey = "MENU_WELFARE",
                                  .image = "xinXin",
                                  .order = 6,
                                  .window = "WelfareGetFrame",
                                  .tips = "welfare",
                                  .open = [] { showWelfareGetFrame(); }});

}  // namespace

void showWelfareGetFrame(const std::string& page) { windowOf<WelfareGetFrame>().PushOpenFrame(page); }
