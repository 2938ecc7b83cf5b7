/*
 * Shows a guiding animation that frames a control, points at it from one side, or stands at a
 * fixed place and may move. showAnimTips() stores the step, and a 50 ms timer drives the rest:
 * turn() waits out the delay, makes the animation appear, places it and hides it when its control
 * is gone. A step with a move gets a second timer, which starts the way out after a pause; onOut()
 * and onBack() then close the circle.
 */
#include "game/logic/ui/Guide/AnimTipsFrame.h"

#include "engine/draw/Pictures.h"
#include "engine/gui/Gui.h"
#include "game/logic/ui/Guide/GuideOverlay.h"
#include "game/logic/ui/kit/Actions.h"
#include "launch/define.h"

namespace {

constexpr auto USUAL = "guideFang";
// A delay of -1 means no wait. 0 still counts as a wait, which matters for the pace of the second
// timer.
constexpr int AT_ONCE = -1;

// Pictures of an animation are numbered from 1, so the first one tells whether it exists and how
// large it is.
const ImageArea* firstPicture(const std::string& animation) { return Engine::current().pictures.area(animation + "1"); }

// An animation that may look the other way.
struct PointingBox final : AnimBox {
  using AnimBox::AnimBox;
  void paint(std::vector<Sprite>& to) override {
    // The list may already hold sprites of other controls; just those added by this box are turned
    // round.
    const size_t first = to.size();
    AnimBox::paint(to);
    for (size_t i = first; i < to.size(); ++i) to[i].mirrored = isMirrored;
  }
  bool isMirrored = false;
};

struct AnimTipsFrame final : GuideOverlay {
  void setTipsData(const AnimTipsStep& newStep, Control* control) {
    step = newStep;
    window = control;
    // Kept apart from window, so that turn() can tell a control that has gone from a step that
    // never had one.
    isAtControl = control != nullptr;
    delay = step.delayTime;
    if (isAtControl && !launcher().GAME_DEBUG) step.guideType = 0;
    // An unknown animation falls back to the usual one, so that something is still shown.
    if (!firstPicture(step.animbox)) step.animbox = USUAL;
  }

  void onLoad() override {
    mRootFrame->setLayer(Layer::Effect);
    mRootFrame->setPassesTouches(true);
    CreateElem({control<PointingBox>("animbox", {0, 0, 0, 0}).untouched()});
  }

  void onShow() override { clock.start(50, &AnimTipsFrame::turn, this, true); }
  void onHide() override {
    clock.stop();
    moves.stop();
    out.reset();
    back.reset();
    delay = AT_ONCE;  // after a battle
    disappear();
  }

  void turn(double milliseconds) {
    if (isAtControl && (!window || !window->isShown())) return hideWnd();
    // Once visible, a frame follows its control at each tick. A step with a move is left alone, as
    // placing it again would fight the movement.
    if (mRootFrame->isVisible()) return frames() && !step.moveInfo ? place() : void();  // the control may move
    const bool hasWaited = delay > AT_ONCE;
    delay -= int(milliseconds);
    // With a delay of 120 the ticks leave 70, 20 and -30, so the animation appears at the third.
    if (delay > AT_ONCE) return;
    appear(step.guideType > 0 ? GROUP : 0);
    elem<AnimBox>("animbox").play(step.animbox, step.loop, float(step.animSpeed) / 1000);
    place();
    if (!step.moveInfo) return;
    prepare(*step.moveInfo);
    moves.start(hasWaited ? 1000 : 500, &AnimTipsFrame::moveOn, this);
  }
  void moveOn(double milliseconds) {
    if (isMoving) return;
    waited += int(milliseconds);
    // Time passes in steps of the timer: with a start time of 1000 and steps of 500, the move
    // begins at 1500, not at 1000.
    if (waited <= step.moveInfo->startTime) return;
    isMoving = true;
    out->run();
  }

  bool frames() const { return window && step.dir.empty(); }
  // The step's size has two meanings: around a control it is a margin added to the control's size,
  // otherwise it replaces the picture's size wherever it is above 0.
  Size sizeNow() const {
    if (frames()) return {window->w() + step.size.w, window->h() + step.size.h};
    const ImageArea* own = firstPicture(step.animbox);
    if (!own) return step.size;
    return {step.size.w > 0 ? step.size.w : float(own->w), step.size.h > 0 ? step.size.h : float(own->h)};
  }

  void place() {
    const Size size = sizeNow();
    elem("animbox").setSize(size.w, size.h);
    mRootFrame->setSize(size.w, size.h);
    const Point middle = anchorOffset(step.windox_pos, size);
    Point at = step.offset;
    float turned = 0;
    if (frames()) {
      const Point on = window->toScreen({window->w() / 2, window->h() / 2});
      at = {on.x + at.x, on.y + at.y};
    } else if (window) {
      const float w = window->w(), h = window->h();
      // The side is the direction of pointing, so LEFT stands at the control's right edge and UP
      // at its lower edge. UP and DOWN turn the picture, RIGHT mirrors it.
      at = window->toScreen(step.dir == GuideSide::LEFT    ? Point{w, h / 2}
                            : step.dir == GuideSide::RIGHT ? Point{0, h / 2}
                            : step.dir == GuideSide::UP    ? Point{w / 2, h}
                                                           : Point{w / 2, 0});
      const bool isLevel = step.dir == GuideSide::LEFT || step.dir == GuideSide::RIGHT;
      turned = isLevel ? 0 : step.dir == GuideSide::UP ? 90 : 270;
    }
    mRootFrame->setPos(at.x + middle.x, at.y + middle.y);
    mRootFrame->setRotation(turned);
    elem<PointingBox>("animbox").isMirrored = step.dir == GuideSide::RIGHT;
  }

  void prepare(const AnimTipsStep::Move& move) {
    // The way starts where the window stands now, so place() has to run before this.
    const Point from{mRootFrame->x(), mRootFrame->y()};
    Point to;
    if (!move.target.empty()) {
      if (const Control* target = Engine::current().gui.root().find(move.target)) to = target->toScreen({});
    } else if (move.targetPos) {
      to = *move.targetPos;
    } else if (move.shakePos) {
      to = {from.x + move.shakePos->x, from.y + move.shakePos->y};
    }
    out = make<MoveAction>(*mRootFrame, move.moveTime, Way{from, to}, Handler<>(&AnimTipsFrame::onOut, this));
    back = make<MoveAction>(*mRootFrame, move.moveTime, Way{to, from}, Handler<>(&AnimTipsFrame::onBack, this));
    isMoving = false;
    waited = 0;
  }
  // With backPlay the way back ends in onBack(); without it, onBack() is called at once, so both
  // cases finish alike.
  void onOut() { step.moveInfo->backPlay ? back->run() : onBack(); }
  void onBack() {
    // isMoving stays true here, which keeps moveOn() from starting a second round.
    if (!step.moveInfo->animLoop) return;
    place();
    isMoving = false;
    waited = 0;
  }

  AnimTipsStep step;
  Ref<Control> window;
  Own<MoveAction> out, back;
  TimerOwner clock, moves;
  int delay = 0, waited = 0;
  bool isAtControl = false, isMoving = false;
};

REGISTER_WND(AnimTipsFrame);

}  // namespace

void showAnimTips(const AnimTipsStep& step, Control* control) {
  auto& tips = windowOf<AnimTipsFrame>();
  // Hiding comes first: onHide() stops the timers and moves of the last tip and resets the delay,
  // which would wipe out the new one if setTipsData() ran before it.
  tips.hideWnd();
  tips.setTipsData(step, control);
  tips.showWnd();
}
void hideAnimTips() { WngMrg::getInstance().hideWindow("AnimTipsFrame"); }
