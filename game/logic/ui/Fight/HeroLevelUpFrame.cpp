#include "game/logic/ui/Fight/HeroLevelUpFrame.h"

#include <algorithm>

#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr int POP_MS = 250, HOLD_MS = 2000;
constexpr float SMALL = 0.1f, TURN = 120;

struct HeroLevelUpFrame final : BaseWnd {
  void setCallBackAndShow(int level, Handler<const std::string&> notice) {
    reached = level;
    callBack = std::move(notice);
    showWnd();
  }

  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    CreateElem({
        area("shade", {0, 0, 640, 960}).filled({0, 0, 0, 150}).on(MOUSE_UP, &HeroLevelUpFrame::hideWnd),
        area("card", {70, 250, 500, 450}).untouched(),
        picture("halo", "guangQuan_levelUp", {50, 0, 400, 400}).in("card"),
        control<UIPetIconBox>("hero", {200, 86, 100, 100}).in("card").untouched(),
        label("title", "ht_40_cc_stroke", {0, 194, 500, 50}).in("card").says("HERO_LEVEL_UP").colour("gold"),
        label("level", "ht_32_cc_stroke", {0, 244, 500, 44}).in("card").colour("lime"),
        label("pets", "ht_20_cc_stroke", {40, 406, 420, 46}).in("card").onPanel("zhiTiao"),
    });
  }

  void onShow() override {
    BaseWnd::onShow();
    GameSound::playEffect("effect_levelUp");
    elem("card").setScale(SMALL);
    pop = make<ZoomAction>(elem("card"), POP_MS, 1.f);
    turn = make<RotateAction>(elem("halo"), HOLD_MS, TURN);
    stay = make<TimerAction>(*mRootFrame, HOLD_MS, Handler<>{&HeroLevelUpFrame::hideWnd, this});
    pop->run();
    turn->run();
    stay->run();
  }

  void refresh() override {
    elem<UIPetIconBox>("hero").setPetIcon(heroArt(GetHeroProperty(HERO_MODEL)), PetIconType::PLAYER);
    const int level = std::max(reached, int(GetHeroProperty(HERO_LEVEL)));
    elem("level").setTitle(levelText(level));
    elem("pets").setTitle(Localize_cns("HERO_LEVEL_UP_PETS", level));
  }

  void onHide() override {
    BaseWnd::onHide();
    stay = nullptr;
    std::exchange(callBack, {})("end");
  }

  int reached = 0;  // the server may tell the new level only later
  Handler<const std::string&> callBack;
  Own<ZoomAction> pop;
  Own<RotateAction> turn;
  Own<TimerAction> stay;
};

REGISTER_WND(HeroLevelUpFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showHeroLevelUpFrame(int level, Handler<const std::string&> notice) {
  windowOf<HeroLevelUpFrame>().setCallBackAndShow(level, std::move(notice));
}
