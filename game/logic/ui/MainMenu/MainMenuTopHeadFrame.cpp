/*
 * Shows the hero's portrait, name and level, and opens ChangeCharacterFrame when touched. refresh
 * redraws them, with the red dot, on news of the hero or of the tips. Showing, hiding and each
 * change of map while shown go through makeRoom, which sets how far this window and the purse of
 * MainTopFrame give way to a scrolling notice.
 */
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/Common/PublicNoticeFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/PurseBar.h"
#include "launch/ui/TabRow.h"

namespace {

struct MainMenuTopHeadFrame final : BaseWnd {
  void onLoad() override {
    mRootFrame->setSize(230, 56);
    mRootFrame->setPos(6, 2);
    mRootFrame->setLayer(Layer::Bottom);
    CreateElem({
        panel("plate", "mapPlate", {28, 1, 196, 54}),
        picture("head", "touXiang_hero1", {0, 0, 56, 56}),
        label("name", "ht_20_lc_stroke", {64, 3, 154, 26}).fits(),
        label("level", "ht_18_lc", {64, 28, 154, 24}).colour("navajowhite"),
    });
    mRootFrame->on(MOUSE_UP, {[] { openWindow("ChangeCharacterFrame"); }, this});
    addRedDot(*mRootFrame);
    // btnTips is the child that addRedDot has just made, so this has to come after it.
    mRootFrame->child("btnTips")->setAnchor({0, 0}, {0, 0}, {40, 0});  // on his portrait
    refreshOn(HERO_INFO_UPDATE, BTN_TIPS_UPDATE);
    whileShown(MAP_ENTER, [this] { makeRoom(true); });
  }
  void onShow() override {
    BaseWnd::onShow();
    makeRoom(true);
  }
  void onHide() override {
    BaseWnd::onHide();
    // Gives the purse its distance of 0 as well, since it can stay on the screen without the head.
    makeRoom(false);
  }
  // In the town a notice that scrolls by pushes the hero's head and the purse down. On other maps, and in a hall
  // without him, something lies below them.
  void makeRoom(bool isHere) {
    const bool hasRoom = isHere && GameMap::getInstance().isTown();
    moveWithNotice(*mRootFrame, hasRoom ? 62 : 0);
    BaseWnd* purse = WngMrg::getInstance().getWindow("MainTopFrame");
    // Before it is loaded the purse has no frame to move; its own onLoad then starts with
    // BELOW_NOTICE.
    if (purse->isLoaded()) moveWithNotice(*purse->getRootFrame(), hasRoom ? PurseBar::BELOW_NOTICE : 0);
  }
  void refresh() override {
    mRootFrame->child("btnTips")->setVisible(MenuWnd::hasTips("ChangeCharacterFrame"));
    elem("head").setImage("touXiang_hero" + std::to_string(heroArt(GetHeroProperty(HERO_MODEL))));
    elem("name").setTitle(GetHeroProperty(HERO_NAME));
    elem("level").setTitle(levelText(GetHeroProperty(HERO_LEVEL)));
  }
};

REGISTER_WND(MainMenuTopHeadFrame, {.autoshow = true, .asksToGoHome = true});

}  // namespace
