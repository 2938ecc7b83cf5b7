#include "engine/core/Format.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"

namespace {

// What the hero owns: stamina, coins, diamonds.
class MainTopFrame final : public BaseWnd {
  void onLoad() override {
    mRootFrame->setSize(400, 44);
    mRootFrame->setPos(236, 8);
    mRootFrame->setLayer(Layer::Bottom);
    float x = 0;
    for (const auto& [name, image] : PURSES) {
      const std::string purse = name;
      CreateElem({
          {.index_type = PLAIN_WINDOW, .name = purse + "_bg", .scale_image = "zhiTiao", .x = x + 14, .y = 6, .w = 112, .h = 30},
          {.index_type = LABEL, .name = purse + "_icon", .image = image, .x = x, .y = 4, .w = 34, .h = 34},
          {.index_type = LABEL, .name = purse, .font = "ht_18_cc", .x = x + 34, .y = 6, .w = 88, .h = 30},
      });
      elem(purse + "_bg").on(MOUSE_UP, {[purse] { more(purse); }});
      x += 132;
    }
    whileShown(HERO_INFO_UPDATE, &MainTopFrame::refresh);
  }
  void onShow() override {
    refresh();
    BaseWnd::onShow();
  }
  // Where more of it can be had.
  static void more(const std::string& purse) {
    if (purse == "gold") return getWindow<wnd::PayFrame>()->showPayFrame();
    getWindow<wnd::GlodAndPowerBuyFrame>()->SetType(purse == "store_cash" ? 1 : 2);
    WngMrg::getInstance().showWindow("GlodAndPowerBuyFrame");
  }

  void refresh() {
    for (const auto& [name, image] : PURSES) elem(name).setTitle(format("%d", GetHeroProperty(name)));
  }

  static constexpr std::pair<const char*, const char*> PURSES[] = {{"power", "xinXin"}, {"store_cash", "jinBi"}, {"gold", "zhuanShi"}};
};

REGISTER_WND(MainTopFrame, {.path = "MainMenu/MainTopFrame", .autoshow = true});

}  // namespace
