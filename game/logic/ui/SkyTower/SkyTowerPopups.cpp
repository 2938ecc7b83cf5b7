/*
 * Shows three pop-ups of the sky tower: an item received, a floor whose reward is waiting, and the
 * rules. The first two take their content through a setter that fills the fields and then calls
 * showWnd; hasSubject checks those fields and refresh copies them into the controls. The item
 * closes itself by a timer, while the reward waits for a tap and then calls its handler. The rules
 * need no data from a caller, as their text is put together when the window loads.
 */
#include "game/logic/ui/SkyTower/SkyTowerPopups.h"

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "launch/framework/Timer.h"

namespace {

struct SkyTowerGetEnterKeyFrame final : BaseWnd {
  void setShowInfo(std::string newTitle, std::string image, std::string name) {
    showStr = std::move(newTitle);
    imageName = std::move(image);
    itemName = std::move(name);
    showWnd();
  }
  // Without an item name there is nothing to show.
  bool hasSubject() const override { return !itemName.empty(); }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 600, 250, 20, 355);
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    SetDoModelAutoClose(true);
    CreateElem({
        panel("bg", "jieSuanJiangLiDiKuang", {0, 0, 600, 250}),
        label("title", "ht_24_cc_stroke", {20, 20, 560, 40}).colour("gold"),
        panel("icon_bg", "kuang02", {120, 84, 124, 124}),
        panel("frame", "kuang_1", {130, 94, 104, 104}),
        picture("icon", "", {138, 102, 88, 88}),
        label("content", "ht_28_lc_stroke", {260, 120, 310, 50}),
    });
  }
  void onShow() override {
    BaseWnd::onShow();
    constexpr Point MIDDLE{0.5f, 0.5f};
    // The window starts at nothing and grows from its centre, so the scale has to be 0 before the
    // zoom to 1 runs.
    mRootFrame->setScale(0, MIDDLE);
    frameZoomAction = make<ZoomAction>(*mRootFrame, 500, 1.f);
    frameZoomAction->run();
    // The time counts from the start of the zoom: 500 of the 3000 go into growing, which leaves
    // 2500 at full size.
    hideTimer.start(3000, &SkyTowerGetEnterKeyFrame::hideWnd, this);
  }
  void onHide() override {
    // If the window is closed early, a timer left running could hide the next item too soon.
    hideTimer.stop();
    frameZoomAction = {};
    BaseWnd::onHide();
  }
  void refresh() override {
    elem("title").setTitle(showStr);
    elem("icon").setImage(imageName);
    elem("content").setTitle(itemName);
  }

  std::string showStr, imageName, itemName;
  Own<ZoomAction> frameZoomAction;
  TimerOwner hideTimer;
};

struct SkyTowerGetPrizeFrame final : BaseWnd {
  // A second call before the window is closed replaces both the floor and the handler, and the
  // earlier handler is then not called.
  void setBoxInfo(int newFloor, Handler<> seen) {
    getFloor = newFloor;
    callBack = std::move(seen);
    showWnd();
  }
  // Floors count from 1; the initial 0 means that no reward has been set.
  bool hasSubject() const override { return getFloor > 0; }

  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0);
    mRootFrame->setLayer(Layer::Modal);
    mRootFrame->setModal(true);
    SetDoModelAutoClose(true);  // for the key back
    // The dark area fills the whole window and the pictures and texts over it are untouched, so a
    // tap anywhere closes it.
    CreateElem({
        area("dark", {0, 0, 640, 960}).filled({8, 10, 24, 200}).on(MOUSE_UP, &SkyTowerGetPrizeFrame::closeWnd),
        picture("light", "guangXiao", {130, 130, 380, 380}).untouched(),
        label("title", "ht_40_cc_stroke", {20, 60, 600, 60}).says("SKYTOWER_TEXT_GONGXI").colour("gold").untouched(),
        richText("words", {10, 134, 620, 76}).untouched(),
        picture("box", "baoXiang", {230, 230, 180, 180}).untouched(),
    });
    elem<RichDisplayer>("words").setCentred(true, true);
  }
  void refresh() override {
    AddRdContent(elem<RichDisplayer>("words"),
                 Localize_cns("SKYTOWER_TEXT_FRONT") + XmlConverter::coloured("gold", std::to_string(getFloor)) +
                     Localize_cns("SKYTOWER_TEXT_MID") +
                     XmlConverter::coloured("gold", Localize_cns("SKYTOWER_BOX_NAME1")) + ".",
                 {.defalut_font = "ht_28_cc", .no_change_font = true});
  }

  // A won battle ends here.
  void closeWnd() override {
    // The handler is taken out of the field before the window hides, so that forget cannot drop it
    // on the way. It runs last, when it may already open this window again with a new handler.
    const Handler<> seen = std::exchange(callBack, {});
    hideWnd();
    seen();
  }
  // Forgetting drops the handler without calling it.
  void forget() override { callBack = {}; }

  int getFloor = 0;
  Handler<> callBack;
};

struct SkyTowerDescribeFrame final : BaseWnd {
  void onLoad() override {
    constexpr int LINES = 8;
    buildDialog("BTN_GUIZESHUOMING", {615, 700});
    // The width is taken from the background, which buildDialog has to create first; 24 stay free
    // on either side.
    CreateElem({richText("lines", {24, 58, elem("bg").w() - 48, 526})});
    std::string text;
    for (int i = 1; i <= LINES; ++i) {
      const size_t indent = i == 1 ? 2 : i == 2 ? 14 : 0;  // its heading, in two lines
      // The strings are numbered from 1 to LINES, with a break before each but the first, so eight
      // lines get seven breaks. A ninth string would appear only after LINES is raised.
      text += (i > 1 ? "#br" : "") + std::string(indent, ' ') + Localize_cns("SKYTOWER_TEXT" + std::to_string(i));
    }
    auto& lines = elem<RichDisplayer>("lines");
    lines.setRowDistance(5);
    AddRdContent(lines, text, {.defalut_font = "ht_24_cc", .default_color = "linen", .no_change_font = true});
  }
};

REGISTER_WND(SkyTowerGetEnterKeyFrame);
REGISTER_WND(SkyTowerGetPrizeFrame);
REGISTER_WND(SkyTowerDescribeFrame);

}  // namespace

void showSkyTowerGetEnterKeyFrame(std::string title, std::string image, std::string itemName) {
  windowOf<SkyTowerGetEnterKeyFrame>().setShowInfo(std::move(title), std::move(image), std::move(itemName));
}
void showSkyTowerGetPrizeFrame(int floor, Handler<> seen) {
  windowOf<SkyTowerGetPrizeFrame>().setBoxInfo(floor, std::move(seen));
}
