#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseWnd.h"

namespace {

class MainMenuTopHeadFrame final : public BaseWnd {
  void onLoad() override {
    mRootFrame->setSize(230, 90);
    mRootFrame->setPos(6, 6);
    mRootFrame->setLayer(Layer::Bottom);
    CreateElem({
        {.index_type = LABEL, .name = "plate", .scale_image = "zhiTiao", .x = 40, .y = 8, .w = 184, .h = 64},
        {.index_type = LABEL, .name = "head", .image = "touXiang_hero1", .x = 0, .y = 0, .w = 80, .h = 80},
        {.index_type = LABEL, .name = "name", .font = "ht_20_lc_stroke", .x = 88, .y = 12, .w = 130, .h = 28},
        {.index_type = LABEL, .name = "level", .font = "ht_18_lc", .color = colourNamed("navajowhite"), .x = 88, .y = 40, .w = 130, .h = 26},
    });
    whileShown(HERO_INFO_UPDATE, &MainMenuTopHeadFrame::refresh);
  }
  void onShow() override {
    refresh();
    BaseWnd::onShow();
  }
  void refresh() {
    elem("head").setImage("touXiang_hero" + std::to_string(heroArt(GetHeroProperty("model").whole())));
    elem("name").setTitle(GetHeroProperty("name").text());
    elem("level").setTitle(Localize_cns("LOGIN_LEVEL", GetHeroProperty("level")));
  }
};

REGISTER_WND(MainMenuTopHeadFrame, {.path = "MainMenu/MainMenuTopHeadFrame", .autoshow = true});

}  // namespace
