/*
 * Plays a short scene in which the hero runs up to a lamp or a figure, and a speech bubble appears
 * once he has arrived. The caller's values are stored first, then the window is shown, and onShow
 * sets up both figures and the hidden bubble before it starts the movements. From there the
 * actions lead on: the end of the walk shows the bubble and starts a timer, and the end of the
 * timer hides the window. Undisturbed, that takes 2000 + 1500 ms.
 */
#include "game/logic/ui/BraveTrials/BTAnimFrame.h"

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/BraveTrials/TrialFigures.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/net/BraveTrials.h"

namespace {

constexpr int WALK_MS = 2000, HOLD_MS = 1500;
constexpr float BUBBLE = 132;  // points at the hero at the end of his way

// Any kind that is not a lamp, a question or a player gets the last text, so a new kind would
// speak as a monster does.
const char* bubbleOf(const std::string& kind) {
  return kind == BraveEvent::LAMP       ? "BRAVETRIALS_TXT29"
         : kind == BraveEvent::QUESTION ? "BRAVETRIALS_TXT30"
         : kind == BraveEvent::PLAYER   ? "BRAVETRIALS_TXT31"
                                        : "BRAVETRIALS_TXT32";
}

// A short scene that nobody can skip: the walk, and a word from who waits at its end.
struct BTAnimFrame final : BaseWnd {
  void setEntry(const std::string& kind, int hero, int other) {
    // The fields are filled before showWnd, since hasSubject tests the type and onShow draws from
    // all three.
    type = kind;
    plrModel = hero;
    elemModel = other;
    showWnd();
  }
  bool hasSubject() const override { return !type.empty(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Top);
    mRootFrame->setModal(true);
    mRootFrame->setClipsChildren(true);
    mRootFrame->setTouches(TOUCH_ALL);
    CreateElem({
        picture("scenery", "slDiTu01", {0, 62, 1280, 960}),
        picture("dst_shadow", "buXiaYinYing", {1010, 604, 180, 40}).in("scenery"),
        figure("dst", {960, 420, 280, 214}).in("scenery"),
        area("walker", {20, 500, 280, 214}),
        picture("src_shadow", "buXiaYinYing", {50, 184, 180, 40}).in("walker"),
        figure("src", {0, 0, 280, 214}).in("walker"),
        panel("bubble", "NPCduiHuaKuang", {BUBBLE, 0, 210, 0}),
        richText("words", {16, 20, 180, 74}).in("bubble"),
        picture("upper", "dingTiao", {0, 0, 642, 62}),
        picture("lower", "dingTiao", {0, 898, 642, 62}),
    });
    elem("bubble").draws().front()->mirrored = true;  // it points to who speaks
    elem("lower").setRotation(180);
    elem<RichDisplayer>("words").setRowDistance(2);
    // Most of the way is made by the scenery. It slides 616 to the left, so "dst" at x 960 ends at
    // 344 on the screen, while the hero moves just 80, from 20 to 100. Both take WALK_MS and start
    // together, so they also stop together.
    scroll = make<MoveAction>(elem("scenery"), WALK_MS, Way{{0, 62}, {-616, 62}});
    walk = make<MoveAction>(elem("walker"), WALK_MS, Way{{20, 500}, {100, 500}},
                            Handler<>(&BTAnimFrame::enterHeroLRChangeToIdle, this));
    hold = make<TimerAction>(*mRootFrame, HOLD_MS, Handler<>(&BTAnimFrame::hideWnd, this));
  }

  void onShow() override {
    showFigure(elem<ActorViewer>("src"), plrModel, FACES_RIGHT).play("run");
    auto& waiting = elem<ActorViewer>("dst");
    if (type == BraveEvent::LAMP)
      showLamp(waiting);
    else
      showFigure(waiting, elemModel, FACES_LEFT);
    showWords();
    scroll->run();
    walk->run();
    BaseWnd::onShow();
  }

  // The bubble grows upwards with its text.
  void showWords() {
    constexpr float FOOT = 410, MARGIN = 84;
    auto& words = elem<RichDisplayer>("words");
    // Back to the full width before the text is set: the last show has shrunk this control to its
    // own text, and the new one would be wrapped and measured in that size.
    words.setSize(180, 74);
    AddRdContent(words, Localize_cns(bubbleOf(type)),
                 {.defalut_font = "ht_18_lc", .default_color = "ublack", .in_bubble = true});
    const Size text = words.textSize();
    words.setSize(text.w + 6, text.h + 4);
    // The lower edge stays at FOOT whatever the text. With a text height of 60 the bubble is 144
    // high and starts at y 266, and 266 + 144 is 410.
    elem("bubble").setSize(210, text.h + MARGIN);
    elem("bubble").setPos(BUBBLE, FOOT - text.h - MARGIN);
    elem("bubble").setVisible(false);
  }

  void enterHeroLRChangeToIdle() {
    showFigure(elem<ActorViewer>("src"), plrModel, FACES_RIGHT);
    elem("bubble").setVisible(true);
    hold->run();
  }

  void onHide() override {
    BaseWnd::onHide();
    // All three are stopped, wherever the scene is. A walk still running would otherwise end later
    // and start the timer for a hidden window.
    for (ControlAction* action : std::initializer_list<ControlAction*>{scroll.get(), walk.get(), hold.get()})
      action->stop();
    for (const char* viewer : {"src", "dst"}) elem<ActorViewer>(viewer).clear();
  }

  std::string type;
  int plrModel = 0, elemModel = 0;
  Own<MoveAction> scroll, walk;
  Own<TimerAction> hold;
};

REGISTER_WND(BTAnimFrame);

}  // namespace

void showBTAnimFrame(const std::string& kind, int hero, int other) {
  windowOf<BTAnimFrame>().setEntry(kind, hero, other);
}
