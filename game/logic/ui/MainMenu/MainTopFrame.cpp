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
    for (const Purse& purse : PURSES) {
      const std::string name = purse.what.name;
      CreateElem({
          area(name + "_bg", {x + 14, 6, 112, 30}).onPanel("zhiTiao"),
          picture(name + "_icon", purse.image, {x, 4, 34, 34}),
          label(name, "ht_18_cc", {x + 34, 6, 88, 30}),
      });
      elem(name + "_bg").on(MOUSE_UP, {purse.more});
      x += 132;
    }
    refreshOn(HERO_INFO_UPDATE);
  }

  void refresh() override {
    for (const Purse& purse : PURSES) elem(purse.what.name).setTitle(std::to_string(GetHeroProperty(purse.what)));
  }

  struct Purse {
    HeroProperty<int64_t> what;
    const char* image;
    void (*more)();  // where it can be had
  };
  static constexpr Purse PURSES[] = {
      {HERO_POWER, "xinXin", [] { showGlodAndPowerBuyFrame(BUY_STAMINA); }},
      {HERO_COINS, "jinBi", [] { showGlodAndPowerBuyFrame(BUY_COINS); }},
      {HERO_DIAMONDS, "zhuanShi", [] { showPayFrame(); }},
  };
};

REGISTER_WND(MainTopFrame, {.autoshow = true, .asksToGoHome = true});

}  // namespace
