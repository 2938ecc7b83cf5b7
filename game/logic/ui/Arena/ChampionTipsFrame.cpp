#include "game/logic/ui/Arena/ChampionTipsFrame.h"

#include "game/logic/activity/Arena.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Common/ConfirmFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"
#include "launch/framework/Timer.h"

namespace {

struct ChampionTipsFrame final : BaseWnd {
  void setTypeAndShow(Handler<> then) {
    goOn = std::move(then);
    showWnd();
  }

  void onLoad() override {
    buildDialog("CHAMPION_PAUSE", {500, 330}, {"BTN_YES", &ChampionTipsFrame::onClickYes});
    CreateElem({
        label("time", "ht_24_cc_stroke", {20, 90, 460, 40}),
        label("cost", "ht_20_cc", {20, 136, 460, 40}).text(Localize_cns("CHAMPION_TIP_TEST_2", ARENA_CLEAR_COST)),
    });
    whileShown(CHAMPION_REFRESH_EX, &ChampionTipsFrame::onCleared);
  }

  void onShow() override {
    BaseWnd::onShow();
    tick.start(1000, {&ChampionTipsFrame::refresh, this});
  }
  void onHide() override {
    tick.stop();
    BaseWnd::onHide();
  }

  void refresh() override {
    const int64_t left = GetActivity<Champion>().pause();
    if (!left) return hideWnd();
    elem("time").setTitle(Localize_cns("CHAMPION_TIP_TEST_1", clockText(left)));
  }

  void onClickYes() {
    if (GetHeroProperty(HERO_DIAMONDS) >= ARENA_CLEAR_COST) return Send<C2G_FIGHT_CHAMPION_CLEAR>();
    askToRecharge(Localize_cns("CHAMPION_TIPS_GO_BUG_DIAMOND"));
    hideWnd();
  }

  void onCleared() {
    if (GetActivity<Champion>().pause()) return;
    hideWnd();
    goOn();
  }

  Handler<> goOn;
  TimerOwner tick;
};

REGISTER_WND(ChampionTipsFrame);

}  // namespace

void showChampionTipsFrame(Handler<> goOn) { windowOf<ChampionTipsFrame>().setTypeAndShow(std::move(goOn)); }
