/*
 * Shows a single bubble with a title and a text beside the control it was asked for.
 * showCommonTips stores the words and the anchor and shows the window; refresh then measures the
 * text, fits the panel to it and has place find the position. The bubble goes on back, on the
 * release of a later tap, or when a window hides and the anchor is no longer shown.
 */
#include "game/logic/ui/Common/CommonTipsFrame.h"

#include <algorithm>
#include <optional>

#include "game/logic/fight/FightSystem.h"
#include "game/logic/scene/RootInput.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr float WIDTH = 280, TEXT_WIDTH = 235, GAP = 20;

struct CommonTipsFrame final : BaseWnd {
  void showCommonTips(std::string newTitle, std::string newContent, Control& anchor) {
    title = std::move(newTitle);
    content = std::move(newContent);
    window = &anchor;
    // Taken only when the bubble opens, and before showWnd, so that onMouseUp can tell the opening
    // tap by its time.
    if (!isVisible()) askedAt = Engine::current().clock.seconds();
    showWnd();
  }

  void onLoad() override {
    CreateElem({
        panel("bg", "tongYong_tipsbg", {0, 0, WIDTH, 80}),
        richText("rd", {GAP, GAP, TEXT_WIDTH, 30}).in("bg"),
    });
    mRootFrame->on(GuiEvent::Back, {&BaseWnd::hideWnd, this});
    bAutoReshow = false;
    whileShown(UI_HIDE, &CommonTipsFrame::onAnyHidden);
    whileShown(ROOTWINDOW_MOUSE_DOWN, &CommonTipsFrame::onMouseDown);
    whileShown(ROOTWINDOW_MOUSE_UP, &CommonTipsFrame::onMouseUp);
  }

  void onShow() override {
    mRootFrame->setLayer(FightSystem::getInstance().isFight() ? Layer::Top : Layer::Effect);
    BaseWnd::onShow();
  }

  void onAnyHidden() {
    if (!window || !window->isShown()) hideWnd();
  }

  // The release of the tap that has asked for it does not take it away again.
  void onMouseDown() { askedAt.reset(); }
  // Opened at 10.00, a release at 10.03 leaves the bubble and one at 10.20 hides it. Once a new
  // touch has cleared askedAt, its release hides the bubble however quick it is.
  void onMouseUp() {
    constexpr double SAME_TOUCH = 0.05;
    if (!askedAt || Engine::current().clock.seconds() - *askedAt > SAME_TOUCH) hideWnd();
  }

  void refresh() override {
    auto& rd = elem<RichDisplayer>("rd");
    // Set anew at each refresh, because the last one has narrowed the displayer to its text and
    // the new lines would break too early.
    rd.setSize(TEXT_WIDTH, 30);  // where its lines end
    AddRdContent(rd, XmlConverter::coloured("saddlebrown_20", title) + "#br" + content,
                 {.defalut_font = "ht_18_cc", .default_color = "black", .no_change_font = true});
    if (rd.textSize().w <= 0 || !window) return hideWnd();

    // At least 40 for the text, so the box is never lower than 40 + 2 * 20 = 80.
    const float textHeight = std::max(rd.textSize().h, 40.f), height = textHeight + 2 * GAP;
    mRootFrame->setSize(WIDTH, height);
    elem("bg").setSize(WIDTH, height);
    rd.setSize(rd.textSize().w + 5, textHeight + 10);
    place(height);
  }

  void place(float height) {
    const Point at = window->toScreen({0, 0});
    const float lowest = 960 - height;
    // With a height of 100 and an anchor 40 high at y 50, the place above would be -70 and is
    // clamped to 0. The box would then end at 100, past 30, so it goes below, to 50 + 40 + 20 =
    // 110.
    float y = std::clamp(at.y - GAP - height, 0.f, lowest);
    if (y + height > at.y - GAP) y = std::clamp(at.y + window->h() + GAP, 0.f, lowest);
    mRootFrame->setPos(std::clamp(at.x + window->w() / 2 - WIDTH / 2, 0.f, 640 - WIDTH), y);
  }

  std::string title, content;
  Ref<Control> window;
  std::optional<double> askedAt;  // unless a new touch has begun
};

REGISTER_WND(CommonTipsFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showCommonTipsFrame(std::string title, std::string content, Control& anchor) {
  windowOf<CommonTipsFrame>().showCommonTips(std::move(title), std::move(content), anchor);
}
