/*
 * Celebrates a new hero level in a window that closes by itself. There are two ways in:
 * showHeroLevelUpFrame brings a level and a handler, while a hero update starts a timer that waits
 * for a fitting moment. Both pass through setCallBackAndShow, which raises the shared mark of the
 * last celebrated level, so a level shown one way is not shown again the other way.
 */
#include "game/logic/ui/Fight/HeroLevelUpFrame.h"

#include "engine/stage/Stage.h"
#include "game/logic/role/Hero.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/Busy.h"
#include "launch/define.h"
#include "launch/framework/SdkHelper.h"

namespace {

constexpr int POP_MS = 250, HOLD_MS = 2000, LOOK_MS = 100;
constexpr float SMALL = 0.1f, TURN = 120;

// Each new level is celebrated once: by the result of the battle that brought it, or as soon as the player has read
// what else came with it.
struct HeroLevelUpFrame final : BaseWnd {
  void init() override {
    RegisterEvent(HERO_ENTER_GAME, &HeroLevelUpFrame::onEnter, this);
    RegisterEvent(HERO_INFO_UPDATE, &HeroLevelUpFrame::onHero, this);
  }
  void destory() override {
    UnRegisterEvent(HERO_ENTER_GAME, &HeroLevelUpFrame::onEnter, this);
    UnRegisterEvent(HERO_INFO_UPDATE, &HeroLevelUpFrame::onHero, this);
    BaseWnd::destory();
  }

  static int level() { return int(GetHeroProperty(HERO_LEVEL)); }
  // The level a player enters with counts as celebrated already.
  void onEnter() { reached = level(); }
  void onHero(const HeroInfoUpdate& update) {
    const int64_t before = update.oldProperty[HERO_LEVEL.name].whole();  // 0: another hero comes
    if (!before || level() <= before) return;
    // The SDK hears of the rise at once, whether or not the window follows.
    SdkHelper::getInstance().callSdk(SdkFunctionDefine::OnLevelUp, SdkHelper::formatSdkArgs({{"roleLevel", level()}}));
    // A live timer is left alone, so several rises during the wait end in one window: with 10
    // celebrated and 12 reached, only 12 is shown.
    if (reached && level() > reached && !soon.isLive()) soon.start(LOOK_MS, &HeroLevelUpFrame::celebrate, this);
  }
  void celebrate() {
    // Returning without stopping the timer means looking again after LOOK_MS. If the level has
    // been celebrated meanwhile, the timer stops and nothing is shown.
    if (level() > reached && !mayCelebrate()) return;
    soon.stop();
    if (level() > reached) setCallBackAndShow(level(), {});
  }

  void setCallBackAndShow(int level, Handler<const std::string&> notice) {
    // Set before the window is shown, because refresh writes this number into the labels.
    reached = level;
    callBack = std::move(notice);
    showWnd();
  }

  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    CreateElem({
        area("shade", {0, 0, 640, 960}).filled({0, 0, 0, 215}).on(MOUSE_UP, &HeroLevelUpFrame::hideWnd),
        area("card", {70, 380, 500, 450}).untouched(),  // below the tips that tell what came with it
        picture("light", "guangXiao", {10, -90, 480, 480}).in("card"),
        picture("halo", "guangQuan_levelUp", {0, -50, 500, 500}).in("card"),
        figure("hero", {150, 20, 200, 240}).in("card").untouched(),
        label("title", "ht_40_cc_stroke", {0, 270, 500, 50}).in("card").says("HERO_LEVEL_UP").colour("gold"),
        label("level", "ht_32_cc_stroke", {0, 320, 500, 44}).in("card").colour("lime"),
        label("pets", "ht_20_cc_stroke", {40, 406, 420, 46}).in("card").onPanel("zhiTiao"),
    });
  }

  void onShow() override {
    BaseWnd::onShow();
    auto& viewer = elem<ActorViewer>("hero");
    // Clears the hero of an earlier celebration, since add would put a second one beside it.
    viewer.clear();
    Actor& hero = viewer.add(heroArt(GetHeroProperty(HERO_MODEL)));
    hero.scale = 1.9f;
    hero.play("cheer");
    GameSound::playEffect("effect_levelUp");
    // The card starts at a tenth of its size and grows to full size in 250 ms, while the halo
    // turns until the window closes at 2000 ms.
    elem("card").setScale(SMALL);
    pop = make<ZoomAction>(elem("card"), POP_MS, 1.f);
    turn = make<RotateAction>(elem("halo"), HOLD_MS, TURN);
    stay = make<TimerAction>(*mRootFrame, HOLD_MS, Handler<>{&HeroLevelUpFrame::hideWnd, this});
    pop->run();
    turn->run();
    stay->run();
  }

  void refresh() override {
    elem("level").setTitle(levelText(reached));
    elem("pets").setTitle(Localize_cns("HERO_LEVEL_UP_PETS", reached));
  }

  void onHide() override {
    BaseWnd::onHide();
    // Drops the closing timer when a tap came first, so that it cannot close a later celebration.
    stay = nullptr;
    // The handler is taken out before it is called, so it runs once, and it may open this window
    // again with a new handler.
    std::exchange(callBack, {})("end");
  }

  int reached = 0;  // what was celebrated last; 0: nobody plays
  Handler<const std::string&> callBack;
  Own<ZoomAction> pop;
  Own<RotateAction> turn;
  Own<TimerAction> stay;
  TimerOwner soon;
};

REGISTER_WND(HeroLevelUpFrame, {.mode = LOAD_RECYCLE, .init = true});

}  // namespace

void showHeroLevelUpFrame(int level, Handler<const std::string&> notice) {
  windowOf<HeroLevelUpFrame>().setCallBackAndShow(level, std::move(notice));
}
