/*
 * Covers a change of maze layer with a sliding banner, or marks it with a light. An arm event
 * allows one jump; the jump hides the hero and slides the banner in, a timer holds it, and then
 * arrive() updates the scene behind it and slides it out. The light runs on its own path and uses
 * neither the flag nor the banner's actions. Both paths report their end with
 * FINISH_PLAYING_JUMP_EFFECT.
 */
#include "engine/stage/Stage.h"
#include "game/logic/activity/FogForest.h"
#include "game/logic/scene/GameMap.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/HudWnd.h"

namespace {

constexpr int SLIDE_MS = 400, HOLD_MS = 1000, LIGHT = 90025;
constexpr float WIDE = 300, SIZE = 128;  // of the light, and of its pictures

// A banner crosses the screen while the hero passes from one layer of the maze to the next. When something else than a
// door leads him to another one, there is a light.
struct SceneChangeEffectFrame final : HudWnd {
  bool hasSubject() const override { return forest().isStart(); }
  static FogForest& forest() { return GetActivity<FogForest>(); }

  void onLoad() override {
    buildHud({picture("banner", "duskGround_7", {0, 0, 640, 960}).untouched(),
              label("text", "ht_40_cc_stroke", {0, 0, 640, 960}).in("banner").colour("gold").untouched(),
              figure("turnEffect", {(640 - WIDE) / 2, 520, WIDE, WIDE}).untouched()});
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setPassesTouches(true);
    for (const char* part : {"banner", "turnEffect"}) elem(part).setVisible(false);
    in = make<MoveAction>(elem("banner"), SLIDE_MS, Way{{-640, 0}, {0, 0}}, Handler<>([this] { hold->run(); }, this));
    hold = make<TimerAction>(elem("text"), HOLD_MS, Handler<>(&SceneChangeEffectFrame::arrive, this));
    out = make<MoveAction>(elem("banner"), SLIDE_MS, Way{{0, 0}, {640, 0}},
                           Handler<>([this] { elem("banner").setVisible(false); }, this));
    whileShown(JUMP_TO_NEXT_LAYER, &SceneChangeEffectFrame::arm);
    whileShown(JUMP_TO_NEXT_LAYER_NOW, &SceneChangeEffectFrame::jump);
    whileShown(LED_TO_OTHER_LAYER, &SceneChangeEffectFrame::playSceneChangeEffect);
  }
  void onUnLoad() override {
    in.reset();
    hold.reset();
    out.reset();
  }

  // Whoever is interrupted on his way arrives all the same.
  void onHide() override {
    // arrive() starts the slide out, so it has to come before the lines that stop the actions.
    // After them the banner would go on moving in a hidden window.
    if (in->isRunning() || hold->isRunning()) arrive();
    for (ControlAction* action : {static_cast<ControlAction*>(in.get()), static_cast<ControlAction*>(out.get())})
      action->stop();
    hold->stop();
    for (const char* part : {"banner", "turnEffect"}) elem(part).setVisible(false);
    canPlay = false;
    HudWnd::onHide();
  }

  void arm() { canPlay = true; }
  void jump() {
    // Tests and clears the flag in one step, so a second jump event without a new arm() does
    // nothing.
    if (!std::exchange(canPlay, false)) return;
    elem("text").setTitle(Localize_cns("ENTER_FOG_FOREST", forest().getCurrentArea()));
    forest().hideDoorsAndBoss();
    GameMap::getInstance().showHero(false);
    elem("banner").setVisible(true);
    in->run();
  }
  void arrive() {
    // onHide() can come here before the slide or the hold is over. Both are stopped first, so that
    // neither leads here a second time.
    in->stop();
    hold->stop();
    forest().updateScene();
    GameMap::getInstance().showHero(true);  // wherever he is by now
    FireEvent(FINISH_PLAYING_JUMP_EFFECT);
    out->run();
  }

  void playSceneChangeEffect() {
    auto& viewer = elem<ActorViewer>("turnEffect");
    viewer.clear();
    viewer.setVisible(true);
    Actor& light = viewer.add(LIGHT, true);
    // The pictures are 128 wide and the viewer 300, so the light is enlarged 300 / 128, about 2.34
    // times.
    light.scale = WIDE / SIZE;
    light.onEnd = {[&viewer] {
                     viewer.setVisible(false);
                     FireEvent(FINISH_PLAYING_JUMP_EFFECT);
                   },
                   this};
    light.play("arrival", false);
  }

  bool canPlay = false;
  Own<MoveAction> in, out;
  Own<TimerAction> hold;
};

REGISTER_WND(SceneChangeEffectFrame);

}  // namespace
