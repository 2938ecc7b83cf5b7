/*
 * Plays a short scene of a gate with two lines of title and then calls the caller's handler.
 * setTitle stores the texts and the handler and shows the window, and onShow starts all the
 * animations at once, each with its own delay. The last of them fades the whole frame and hides
 * the window when it ends. The handler is called from onHide, so it does not depend on the scene
 * being played to its end.
 */
#include "game/logic/ui/Campaign/ArchedDoorFrame.h"

#include "game/logic/ui/WngMrg.h"

namespace {

// Builds a sequence that waits and then plays the given steps in order. The steps are owned and
// have to be moved, so they are pushed one by one.
template <class... More>
Own<Animation> after(float seconds, More... then) {
  std::vector<Own<Animation>> steps;
  steps.push_back(waitFor(seconds));
  (steps.push_back(std::move(then)), ...);
  return sequence(std::move(steps));
}

struct ArchedDoorFrame final : BaseWnd {
  void setTitle(std::string first, std::string second, Handler<> then) {
    // While a gate is showing, a further call changes nothing, and its handler is not kept.
    if (isVisible()) return;
    // The labels take their text in onLoad, so the titles must be stored before showWnd.
    title1 = std::move(first);
    title2 = std::move(second);
    end = std::move(then);
    showWnd();
  }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Effect);  // an award waits behind it
    mRootFrame->setModal(true);
    CreateElem({
        picture("rotateBgFrame", "gongMen_guangQuan", {-69, 48, 798, 925}),
        picture("bgFrame", "gongMen", {-10, -10, 660, 980}),
        picture("bgFrame2", "gongMen_taiJie", {-10, 657, 660, 303}),
        area("titleFrame", {150, 150, 340, 150}),
        area("titleFrame1", {0, 0, 340, 70}).in("titleFrame"),
        label("title1", "ht_40_cc_stroke_2_white", {0, 0, 340, 70}).in("titleFrame1").text(title1).colour("sienna"),
        area("titleFrame2", {0, 80, 340, 60}).in("titleFrame"),
        label("title2", "ht_33_cc_stroke_2_white", {0, 0, 340, 60}).in("titleFrame2").text(title2).colour("sienna"),
    });
  }

  // The titles come, then the player goes through the gate.
  void onShow() override {
    // Keeps apart the animations that run on one element at the same time, such as the fade and
    // the move of titleFrame2.
    enum { FADE, GROW, MOVE, TURN };
    // Seconds until the player starts through the gate. The titles are complete by then, the
    // second one at 0.3 + 1 = 1.3. The final fade begins at 1.8 + 0.8 = 2.6 and ends at 3.1,
    // before the turning light stops at 4.
    constexpr float GO = 1.8f;
    BaseWnd::onShow();
    for (const char* title : {"titleFrame1", "titleFrame2"}) elem(title).setAlpha(0);
    elem("titleFrame1").run(after(0.1f, fadeTo(255, 0.3f)), FADE);
    elem("titleFrame2").run(after(0.3f, fadeTo(255, 1)), FADE);
    elem("titleFrame2").run(after(0.3f, moveTo(Point{0, 180}, {0, 80}, 0.5f)), MOVE);
    elem("rotateBgFrame").run(turnBy(480, 4), TURN);
    elem("titleFrame").run(after(GO, scaleTo(8, 0.5f)), GROW);
    elem("titleFrame").run(after(GO, fadeTo(0, 0.5f)), FADE);
    elem("rotateBgFrame").run(after(GO, scaleTo(2, 1)), GROW);
    elem("bgFrame").run(after(GO, scaleTo(2, 1)), GROW);
    elem("bgFrame2").run(after(GO, scaleTo(3.3f, 1)), GROW);
    auto leave = after(GO + 0.8f, fadeTo(0, 0.5f));
    leave->onEnd = {&ArchedDoorFrame::hideWnd, this};
    mRootFrame->run(std::move(leave), FADE);
  }

  void onHide() override {
    BaseWnd::onHide();
    // The handler is taken out before it is called, so it runs once, and a new one stored during
    // the call is not lost.
    std::exchange(end, {})();
  }

  std::string title1, title2;
  Handler<> end;
};

REGISTER_WND(ArchedDoorFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showArchedDoorFrame(std::string title1, std::string title2, Handler<> end) {
  windowOf<ArchedDoorFrame>().setTitle(std::move(title1), std::move(title2), std::move(end));
}
