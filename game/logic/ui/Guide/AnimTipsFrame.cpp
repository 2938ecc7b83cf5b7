#include "game/logic/ui/Guide/AnimTipsFrame.h"

#include "engine/gui/Gui.h"
#include "game/logic/ui/Guide/GuideOverlay.h"
#include "game/logic/ui/kit/Actions.h"

namespace {

constexpr Size OWN{100, 80};

struct AnimTipsFrame final : GuideOverlay {
  void setTipsData(const AnimTipsStep& newStep, Control* control) {
    step = newStep;
    window = control;
    isAtControl = control != nullptr;
    delay = step.delayTime;
  }

  void onLoad() override {
    mRootFrame->setLayer(Layer::Effect);
    mRootFrame->setPassesTouches(true);
    CreateElem({control<AnimBox>("animbox", {0, 0, OWN.w, OWN.h}).untouched()});
    makeWayForBattles();
  }

  void comeOut() override { clock.start(50, &AnimTipsFrame::turn, this, true); }
  void makeWay() override {
    clock.stop();
    out.reset();
    back.reset();
    delay = 0;  // after a battle it comes at once
    disappear();
  }

  void turn(double milliseconds) {
    if (isAtControl && (!window || !window->isShown())) return hideWnd();
    delay -= int(milliseconds);
    if (delay > 0) return;
    if (!mRootFrame->isVisible()) {
      appear(step.guideType > 0 ? GROUP : 0);
      elem<AnimBox>("animbox").play(step.animbox, step.loop, float(step.animSpeed) / 1000);
      place();
      if (step.moveInfo) prepare(*step.moveInfo);
    }
    if (!step.moveInfo) return place();  // the control may move
    if (isMoving) return;
    waited += int(milliseconds);
    if (waited <= step.moveInfo->startTime) return;
    isMoving = true;
    out->run();
  }

  void place() {
    const bool frames = window && step.dir.empty();
    const Size size = frames ? Size{window->w() + step.size.w, window->h() + step.size.h} : OWN;
    elem("animbox").setSize(size.w, size.h);
    mRootFrame->setSize(size.w, size.h);
    const Point middle = anchorOffset(step.windox_pos, size);
    Point at = step.offset;
    if (window) {
      const float w = window->w(), h = window->h();
      const Point side = step.dir == GuideSide::LEFT    ? Point{w, h / 2}
                         : step.dir == GuideSide::UP    ? Point{w / 2, h}
                         : step.dir == GuideSide::RIGHT ? Point{0, h / 2}
                         : step.dir == GuideSide::DOWN  ? Point{w / 2, 0}
                                                        : Point{w / 2, h / 2};
      const Point on = window->toScreen(side);
      at = {on.x + at.x, on.y + at.y};
    }
    mRootFrame->setPos(at.x + middle.x, at.y + middle.y);
    mRootFrame->setRotation(step.dir == GuideSide::UP      ? 90
                            : step.dir == GuideSide::DOWN  ? 270
                            : step.dir == GuideSide::RIGHT ? 180
                                                           : 0);
  }

  void prepare(const AnimTipsStep::Move& move) {
    const Point from{mRootFrame->x(), mRootFrame->y()};
    const Control* target = move.target.empty() ? nullptr : Engine::current().gui.root().find(move.target);
    const Point to = target           ? target->toScreen({0, 0})
                     : move.targetPos ? *move.targetPos
                                      : Point{from.x + move.shakePos.x, from.y + move.shakePos.y};
    out = make<MoveAction>(*mRootFrame, move.moveTime, Way{from, to}, Handler<>(&AnimTipsFrame::onOut, this));
    back = make<MoveAction>(*mRootFrame, move.moveTime, Way{to, from}, Handler<>(&AnimTipsFrame::onBack, this));
    isMoving = false;
    waited = 0;
  }
  void onOut() { step.moveInfo->backPlay ? back->run() : onBack(); }
  void onBack() {
    if (!step.moveInfo->animLoop) return;
    place();
    isMoving = false;
    waited = 0;
  }

  AnimTipsStep step;
  Ref<Control> window;
  Own<MoveAction> out, back;
  TimerOwner clock;
  int delay = 0, waited = 0;
  bool isAtControl = false, isMoving = false;
};

REGISTER_WND(AnimTipsFrame, {.common = true});

}  // namespace

void showAnimTips(const AnimTipsStep& step, Control* control) {
  auto& tips = windowOf<AnimTipsFrame>();
  tips.hideWnd();
  tips.setTipsData(step, control);
  tips.showWnd();
}
void hideAnimTips() { WngMrg::getInstance().hideWindow("AnimTipsFrame"); }
