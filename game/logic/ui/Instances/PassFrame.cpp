// Congratulates the player on a layer whose enemies he has all beaten, and shows what that has given.

#include "game/logic/activity/Instances.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/FrameZoomAction.h"
#include "game/logic/ui/kit/IconRow.h"

namespace {

struct PassFrame : BaseWnd {
  explicit PassFrame(std::vector<Instance> theirs) : instances(std::move(theirs)) {}
  // Listens from init() and not from onLoad(), since the event itself is what brings the window
  // up.
  void init() override { RegisterEvent(INSTANCE_PASS, &PassFrame::onPass, this); }
  // There is something to show once a passed layer has been stored; forget() empties it again.
  bool hasSubject() const override { return pass.layer > 0; }

  void onPass(const G2C_INSTANCE_PASS& passed) {
    if (!contains(instances, passed.instance)) return;
    // A closing animation may still run for the previous layer. Hiding at once lets onHide() drop
    // that animation and reset the flag, so its end cannot hide the new prizes.
    if (runFrameHideAction) hideWnd();  // the layer before
    pass = passed;
    showAnew();
  }

  void onLoad() override {
    buildDialog("ABSOZONE_HUODEDAOJU", {500, 520});
    elem("title").setTitle(Localize_cns("ABSOZONE_GONGXITONGGUAN", WAVES));
    mRootFrame->setAnchor({0.5f, 0.5f}, {0.5f, 0.5f}, {0, -60});
    CreateElem({
        picture("light", "guangQuan_prize", {100, 104, 300, 300}).untouched(),
        label("gained", "ht_24_cc_stroke", {20, 70, 460, 36}).says("ABSOZONE_HUODEDAOJU").colour("oldlace"),
        control<IconRow<ItemIcon>>("item", {60, 206, 380, 96}),
    });
    elem<IconRow<ItemIcon>>("item").centred = true;
  }
  void onUnLoad() override { frameAction = {}; }

  void onShow() override {
    BaseWnd::onShow();
    // Made anew for each showing, with hideWnd() as the handler that really hides the window after
    // the closing animation.
    frameAction = make<FrameZoomAction>(*mRootFrame, Handler<>(&PassFrame::hideWnd, this));
    frameAction->runShowAction();
  }
  void onHide() override {
    frameAction = {};
    runFrameHideAction = false;
    BaseWnd::onHide();
  }
  void forget() override { pass = {}; }
  // Starts the closing animation and leaves the hiding to its handler. The exchange sets the flag
  // and returns its old value, so a second call during the animation does nothing. frameAction
  // exists from onShow() to onHide(), and this must be called in between.
  void closeWnd() override {
    if (!std::exchange(runFrameHideAction, true)) frameAction->runHideAction();
  }

  void refresh() override { elem<IconRow<ItemIcon>>("item").show(pass.prizes); }

  const std::vector<Instance> instances;
  G2C_INSTANCE_PASS pass;
  bool runFrameHideAction = false;
  Own<FrameZoomAction> frameAction;
};

struct AbsoZonePassFrame final : PassFrame {
  AbsoZonePassFrame() : PassFrame({Instance::DeadField}) {}
};
// Serves two instances with one window; onPass() drops the news of any instance not listed here.
struct RuinZonePassFrame final : PassFrame {
  RuinZonePassFrame() : PassFrame({Instance::RuinZone, Instance::KnightCopy}) {}
};

REGISTER_WND(AbsoZonePassFrame, {.init = true});
REGISTER_WND(RuinZonePassFrame, {.init = true});

}  // namespace
