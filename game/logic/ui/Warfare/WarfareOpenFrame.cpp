#include "game/logic/ui/Warfare/WarfareWnd.h"
#include "game/logic/ui/kit/Actions.h"

namespace {

constexpr int PAUSE_MS = 400, LIGHT_MS = 800;

// The door of the arena opens: a faint light, then a bright one that grows.
struct WarfareOpenFrame final : BaseWnd {
  void onLoad() override {
    SetFrameSize(*mRootFrame, 640, 960, 0, 0, "wuDouHui_03");
    CreateElem({
        picture("little_light_frame", "wuDouHui50_04", {0, 0, 640, 960}),
        picture("door_frame", "wuDouHui_02", {0, 0, 640, 960}),
        picture("light_frame", "wuDouHui50_05", {0, 0, 640, 960}),
    });
  }

  void onShow() override {
    BaseWnd::onShow();
    for (const char* light : {"little_light_frame", "light_frame"}) elem(light).setAlpha(0);
    elem("light_frame").setScale(1);
    faint = make<AlphaAction>(elem("little_light_frame"), LIGHT_MS, 255.f);
    pause = make<TimerAction>(elem("light_frame"), PAUSE_MS, Handler<>(&WarfareOpenFrame::shine, this));
    faint->run();
    pause->run();
  }
  void shine() {
    bright = make<AlphaAction>(elem("light_frame"), LIGHT_MS, 255.f, Handler<>(&WarfareOpenFrame::grow, this));
    bright->run();
  }
  void grow() {
    growth = make<ZoomAction>(elem("light_frame"), LIGHT_MS, 2.1f, Handler<>(&WarfareOpenFrame::hideWnd, this));
    growth->run();
  }

  void onHide() override {
    BaseWnd::onHide();
    faint.reset();
    pause.reset();
    bright.reset();
    growth.reset();
    FireEvent(STAY_UPDATE);  // the waiting room has waited for the end
  }

  Own<AlphaAction> faint, bright;
  Own<TimerAction> pause;
  Own<ZoomAction> growth;
};

// `common`: else a battle would set it aside, and it would play once more afterwards.
REGISTER_WND(WarfareOpenFrame, {.mode = LOAD_RECYCLE, .common = true});

}  // namespace
