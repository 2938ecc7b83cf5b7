/*
 * Lets a short text pop up over an actor on the map, rise and fade away. A call stores text,
 * colour and owner and then shows the window, which hasSubject() permits only with an owner and
 * some text. onShow() starts two animation sequences side by side, and the end of the longer one
 * hides the window, which makes room for the next text.
 */
#include "game/logic/ui/Fight/FightAwardFrame.h"

#include "game/logic/scene/MapActor.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr float WIDTH = 350, HEIGHT = 60, SMALL = 0.1f;

struct FightAwardFrame final : BaseWnd {
  void showAwardInfo(const std::string& text, const std::string& colour, const MapActor* awarded) {
    // The stored values belong to the text on show, so they are left untouched until it has gone.
    if (isVisible()) return;
    content = text;
    fontColor = colour;
    owner = awarded;
    showWnd();
  }

  bool hasSubject() const override { return owner && !content.empty(); }

  void onLoad() override {
    mRootFrame->setSize(WIDTH, HEIGHT);
    mRootFrame->setPassesTouches(true);
    CreateElem({richText("content", {0, 0, WIDTH, HEIGHT})});
    elem<RichDisplayer>("content").setCentred(true, false);
  }

  void onShow() override {
    BaseWnd::onShow();
    AddRdContent(elem<RichDisplayer>("content"), content,
                 {.defalut_font = "HT_20_cc_stroke", .default_color = fontColor});
    const Point over = Engine::current().stage.toScreen(owner->at());
    // Centred over the actor: a point at 400, 300 gives a start of 225, 260. It is worked out
    // once, so the text doesn't follow an actor who walks on.
    const Point start{over.x - WIDTH / 2, over.y - 40};
    mRootFrame->setPos(start.x, start.y);
    mRootFrame->setAlpha(255);
    mRootFrame->setScale(SMALL);
    Control* frame = mRootFrame.get();
    GuiControllerSequence(frame, CreateControllerScale(frame, 1, 200, true, false),
                          CreateGuiControllerTime(frame, 500, false), CreateControllerAlpha(frame, 0, 400, false));
    const Point risen{start.x, start.y - 30}, gone{start.x, start.y - 70};
    // This way takes 200 + 500 + 500 = 1200 ms, while growing, waiting and fading take 1100, so
    // the text is invisible before the window hides.
    GuiControllerSequence(frame, CreateControllerPosition(frame, Motion::Inertional, 200, start, risen, false),
                          CreateGuiControllerTime(frame, 500, false),
                          CreateControllerPosition(frame, Motion::Inertional, 500, risen, gone, false))
        .animation->onEnd = {&FightAwardFrame::hideWnd, this};
  }

  std::string content, fontColor;
  Ref<const MapActor> owner;
};

REGISTER_WND(FightAwardFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showAwardInfo(const std::string& content, const std::string& colour, const MapActor* owner) {
  windowOf<FightAwardFrame>().showAwardInfo(content, colour, owner);
}
