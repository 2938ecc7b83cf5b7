#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseWnd.h"

namespace {

struct MainMenuTopHeadFrame final : BaseWnd {
  void onLoad() override {
    mRootFrame->setSize(230, 90);
    mRootFrame->setPos(6, 6);
    mRootFrame->setLayer(Layer::Bottom);
    CreateElem({
        panel("plate", "zhiTiao", {40, 8, 184, 64}),
        picture("head", "touXiang_hero1", {0, 0, 80, 80}),
        label("name", "ht_20_lc_stroke", {88, 12, 130, 28}),
        label("level", "ht_18_lc", {88, 40, 130, 26}).colour("navajowhite"),
    });
    refreshOn(HERO_INFO_UPDATE);
  }
  void refresh() override {
    elem("head").setImage("touXiang_hero" + std::to_string(heroArt(GetHeroProperty(HERO_MODEL))));
    elem("name").setTitle(GetHeroProperty(HERO_NAME));
    elem("level").setTitle(Localize_cns("LOGIN_LEVEL", GetHeroProperty(HERO_LEVEL)));
  }
};

REGISTER_WND(MainMenuTopHeadFrame, {.autoshow = true, .asksToGoHome = true});

}  // namespace
