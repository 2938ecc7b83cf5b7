#include "game/logic/ui/Guide/GuideTipsFrame.h"

#include <algorithm>

#include "game/logic/scene/RootInput.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Guide/GuideOverlay.h"
#include "launch/LaunchHelper.h"
#include "launch/define.h"

namespace {

constexpr float OVERHANG = 10;  // below the screen

float screenSide(const char* key, float usual) { return float(readNumber(launchIni(key, "")).value_or(usual)); }

struct GuideTipsFrame final : GuideOverlay {
  void setTipsData(const GuideTipsStep& newStep, Control* control) {
    step = newStep;
    pointWindow = control;
    isAtControl = control != nullptr;
  }
  bool hasSubject() const override { return !step.content.empty(); }

  void onLoad() override {
    mRootFrame->setLayer(Layer::Effect);
    CreateElem({
        panel("bg", "zhiYinTiShiKuang", {0, 0, 100, 60}).untouched(),
        picture("bg_arrow", "zhiYinTiShiKuang02", {0, 0, 30, 30}).untouched(),
        richText("content", {15, 10, 200, 200}).untouched(),
    });
    mRootFrame->setPassesTouches(true);
    whileShown(ROOTWINDOW_MOUSE_UP, &GuideTipsFrame::onRelease);
    screen = {screenSide("designWidth", DESIGN_WIDTH), screenSide("designHeight", DESIGN_HEIGHT)};
  }
  void onShow() override {
    appear(step.guideType > 0 ? GROUP : 0);
    write();
    clock.start(20, &GuideTipsFrame::follow, this, true);
  }
  void onHide() override {
    clock.stop();
    disappear();
  }

  void onRelease(const Point& at) {
    if (step.guideType || !mRootFrame->place().contains(at)) return;
    hideWnd();
    unLoadWnd();
  }

  // The paper is as large as its words need it, and larger above a control, where an arrow hangs below it.
  void write() {
    auto& text = elem<RichDisplayer>("content");
    text.setSize(step.content_w, 200);
    AddRdContent(text, step.content, {.defalut_font = step.font, .default_color = "black", .no_change_font = true});
    const Size words = text.textSize();
    text.setSize(words.w + 5, words.h + 5);
    const bool above = step.dir == GuideSide::UP;
    const Point paperAt = above ? Point{1, -5} : Point{}, textAt = above ? Point{25, 15} : Point{15, 10};
    elem("bg").setImage(above ? "zhiYinTiShiKuang01" : step.type);
    const float paper = above ? std::max(words.h + 50, 73.f) : words.h + 20;
    const Size size = above ? Size{words.w + 50, words.h + 60} : Size{words.w + 20, words.h + 20};
    text.setPos(textAt.x, textAt.y);
    elem("bg").setSize(above ? size.w + 3 : size.w, paper);
    elem("bg").setPos(paperAt.x, paperAt.y);
    elem("bg_arrow").setVisible(above);
    elem("bg_arrow").setPos((size.w - 30) / 2, paper - 17);
    mRootFrame->setSize(size.w, size.h);
  }

  void follow(double) {
    if (isAtControl && (!pointWindow || !pointWindow->isShown())) return hideWnd();
    const Size size{mRootFrame->w(), mRootFrame->h()};
    const Point from = origin(size), by = anchorOffset(step.windox_pos, size), wanted{from.x + by.x, from.y + by.y};
    const Point at{std::min(std::max(wanted.x, 0.f), screen.w - size.w),
                   std::min(std::max(wanted.y, 0.f), screen.h - size.h + OVERHANG)};
    elem("bg_arrow").setPos((size.w - 30) / 2 + wanted.x - at.x, elem("bg_arrow").y());  // stays over its control
    mRootFrame->setPos(at.x, at.y);
  }
  Point origin(Size size) const {
    if (!pointWindow || step.dir.empty()) return step.offset;
    const float w = pointWindow->w(), h = pointWindow->h();
    return pointWindow->toScreen(step.dir == GuideSide::LEFT    ? Point{-size.w / 2, h / 2}
                                 : step.dir == GuideSide::UP    ? Point{w / 2, -(size.h - OVERHANG) / 2}
                                 : step.dir == GuideSide::RIGHT ? Point{w + size.w / 2, h / 2}
                                                                : Point{w / 2, h + (size.h - OVERHANG) / 2});
  }

  GuideTipsStep step;
  Size screen;
  Ref<Control> pointWindow;
  TimerOwner clock;
  bool isAtControl = false;
};

REGISTER_WND(GuideTipsFrame);

}  // namespace

void showGuideTips(const GuideTipsStep& step, Control* control) {
  auto& tips = windowOf<GuideTipsFrame>();
  tips.hideWnd();
  tips.setTipsData(step, control);
  tips.showWnd();
}
void hideGuideTips() { WngMrg::getInstance().hideWindow("GuideTipsFrame"); }
