#include "game/logic/ui/Guide/GuideMaskFrame.h"

#include <algorithm>

#include "game/logic/scene/InputLock.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/ui/Campaign/CopyCardFrame.h"
#include "game/logic/ui/Guide/GuideOverlay.h"
#include "game/logic/ui/WayBack.h"

namespace {

constexpr float ADD_SIDE = 1800;  // the hole is wider by that at first
constexpr int CLOSES_IN = 300, LOCKED = 500, TICK = 10;

// The hole is the window itself, and touches go through it.
struct GuideMaskFrame final : GuideOverlay {
  void setTipsData(const GuideMaskStep& newStep, Control* control) {
    step = newStep;
    window = control;
    isGuided = control != nullptr;
    hole = control ? Size{control->w() + step.size.w, control->h() + step.size.h}
                   : Size{step.size.w > 0 ? step.size.w : 100, step.size.h > 0 ? step.size.h : 100};
    if (control && topFrameOf(*control) == "CopyCardFrame") setCopyCardTouchMove(setTouchEnable = false);
    strays = 0;
    restsAt = GetCurMillSec() + HASTE_MS;
  }
  static std::string topFrameOf(const Control& control) {
    const Control* at = &control;
    while (at->parent() && at->parent()->parent()) at = at->parent();
    return at->name();
  }

  void onLoad() override {
    constexpr float FAR = 3000;
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setSize(164, 116);
    CreateElem({panel("bg", "zhiYinFangDi", {0, 0, 164, 116}).untouched()});
    shaded = {};
    for (Draw*& part : shade) {
      part = &mRootFrame->addDraw(Draw::Kind::Rectangle);
      part->whole = false;
      part->area = {-FAR, -FAR, 2 * FAR, FAR};
      part->colour = {0, 0, 0, 150};
    }
    mRootFrame->on(GuiEvent::Back, {&GuideMaskFrame::onBack, this});
    whileShown(ROOTWINDOW_MOUSE_DOWN, &GuideMaskFrame::onClickDown);
  }
  void onUnLoad() override {
    if (!std::exchange(setTouchEnable, true) && WngMrg::getInstance().isVisible("CopyCardFrame"))
      setCopyCardTouchMove(true);
  }

  void onShow() override {
    appear(GROUP);
    closeIn();
    if (isVisible()) lockInput();  // closeIn() hides it when its control has gone already
    needSecondShow = true;
  }
  void onHide() override {
    clock.stop();
    lock.stop();
    SetGlobalInputStatus(true, classname());
    disappear();
  }

  void closeIn() {
    curTime = 0;
    clock.start(TICK, &GuideMaskFrame::onShowTimer, this, true);
  }
  void lockInput() {
    SetGlobalInputStatus(false, classname());
    lock.start(LOCKED, &GuideMaskFrame::unlock, this);
  }
  void unlock(double) {
    lock.stop();
    SetGlobalInputStatus(true, classname());
  }

  void onShowTimer(double milliseconds) {
    curTime += milliseconds;
    if (isGuided && (!window || !window->isShown())) return hideWnd();  // nobody is held before a hole over nothing
    if (!isAsked()) place(float(curTime / CLOSES_IN));
  }

  void place(float t) {
    const Size screen{640, 960};
    const Point middle =
        window ? window->toScreen({window->w() / 2, window->h() / 2}) : Point{screen.w / 2, screen.h / 2};
    if (t > 1) needSecondShow = true;
    const float side = ADD_SIDE * (1 - std::min(t, 1.f)) - 2;
    const Size size{hole.w + side, hole.h + side};
    mRootFrame->toFront();
    mRootFrame->setPassesTouches(!step.noHandle);
    mRootFrame->setSize(size.w, size.h);
    mRootFrame->setPos(middle.x + step.offset.x + 1 - size.w / 2, middle.y + step.offset.y + 1 - size.h / 2);
    elem("bg").setImage(step.isRound ? "zhiYinYuanQuan" : "zhiYinFangDi");
    elem("bg").draws()[0]->kind = step.isRound ? Draw::Kind::WidgetImage : Draw::Kind::WidgetScaled;  // a ring is whole
    elem("bg").setSize(size.w, size.h);
    darken(size);
  }
  void darken(Size size) {
    if (shaded.w == size.w && shaded.h == size.h) return;
    shaded = size;
    constexpr float FAR = 3000;
    const Rect around[] = {
        {-FAR, -FAR, 2 * FAR, FAR}, {-FAR, size.h, 2 * FAR, FAR}, {-FAR, 0, FAR, size.h}, {size.w, 0, FAR, size.h}};
    for (size_t i = 0; i < std::size(around); ++i) {
      shade[i]->area = around[i];
      shade[i]->changed();
    }
  }

  // Whoever presses beside the hole is shown it again, and in the end asked what he wants.
  void onClickDown(const Point& at) {
    constexpr int PATIENCE = 3;
    if (!mRootFrame->isVisible() || mRootFrame->place().contains(at) || isAsked()) return;
    const int64_t now = GetCurMillSec();
    const bool isHasty = now < std::exchange(restsAt, now + HASTE_MS);  // he taps on what has been there before
    if (!isHasty && ++strays == PATIENCE) return ask();
    if (!std::exchange(needSecondShow, false)) return;
    closeIn();
    lockInput();
  }
  void onBack() {  // the key goes where the guide leads, if that is back
    if (!window || !goBackBy(*window)) ask();
  }
  void ask() {
    strays = 0;
    step.onStray();
  }

  GuideMaskStep step;
  Ref<Control> window;
  Size hole, shaded;
  Draw* shade[4] = {};
  double curTime = 0;
  static constexpr int HASTE_MS = 500;
  int64_t restsAt = 0;  // by when his finger has rested
  int strays = 0;
  bool isGuided = false, needSecondShow = false, setTouchEnable = true;
  TimerOwner clock, lock;
};

REGISTER_WND(GuideMaskFrame, {.mode = LOAD_RECYCLE, .common = true});

}  // namespace

void showGuideMask(const GuideMaskStep& step, Control* control) {
  auto& mask = windowOf<GuideMaskFrame>();
  mask.hideWnd();
  mask.setTipsData(step, control);
  mask.showWnd();
}
void hideGuideMask() { WngMrg::getInstance().hideWindow("GuideMaskFrame"); }
