#include "engine/core/Format.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"

namespace {

// What the hero owns: stamina, coins, diamonds.
struct MainTopFrame final : BaseWnd {
  void onLoad() override {
    mRootFrame->setSize(400, 44);
    mRootFrame->setPos(236, 8);
    mRootFrame->setLayer(Layer::Bottom);
    float x = 0;
    for (const auto& [name, image] : PURSES) {
      const std::string purse = name;
      CreateElem({
          area(purse + "_bg", {x + 14, 6, 112, 30}).onPanel("zhiTiao"),
          picture(purse + "_icon", image, {x, 4, 34, 34}),
          label(purse, "ht_18_cc", {x + 34, 6, 88, 30}),
      });
      elem(purse + "_bg").on(MOUSE_UP, {[purse] { more(purse); }});
      x += 132;
    }
    refreshOn(HERO_INFO_UPDATE);
  }
  // Where more of it can be had.
  static void more(const std::string& purse) {
    if (purse == "gold") return showPayFrame();
    showGlodAndPowerBuyFrame(purse == "store_cash" ? BUY_COINS : BUY_STAMINA);
  }

  void refresh() override {
    for (const auto& [name, image] : PURSES) elem(name).setTitle(format("%d", GetHeroProperty(name)));
  }

  static constexpr std::pair<const char*, const char*> PURSES[] = {
      {"power", "xinXin"}, {"store_cash", "jinBi"}, {"gold", "zhuanShi"}};
};

REGISTER_WND(MainTopFrame, {.autoshow = true, .asksToGoHome = true});

}  // namespace
