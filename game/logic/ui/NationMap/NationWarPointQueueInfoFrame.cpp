/*
 * Shows the pets of one stronghold's queue in a dialog and lets the player send that queue against
 * a chosen point. showStrongholdAttack stores the stronghold and the aim before the window
 * appears, so refresh and the button work from these copies. The button sends nothing itself: it
 * opens the start dialog with a callback, and that callback sends the order and closes the windows
 * that led here.
 */
#include "game/logic/ui/NationMap/NationWarPointQueueInfoFrame.h"

#include "game/logic/ui/NationMap/NationWarStartGoFrame.h"
#include "game/logic/ui/NationMap/QueuePets.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The queue of a stronghold marches on.
struct NationWarPointQueueInfoFrame final : SlideWnd {
  void setInfoAndShow(const NationStation& stronghold, const WarPoint& wanted) {
    saveInfo = stronghold;
    aim = wanted;
    showWnd();
  }

  void onLoad() override {
    buildDialog("GLOBAL_NATION_WAR_CONTENT17", {520, 400},
                {"GLOBAL_NATION_WAR_BTN25", &NationWarPointQueueInfoFrame::onClickFight, "fight"});
    CreateElem({
        label("words", "ht_20_cc", {30, 84, 460, 40}).says("GLOBAL_NATION_WAR_CONTENT18").colour("navajowhite"),
        panel("bg", "wuPinhengTiao", {24, 130, 472, 104}),
        control<QueuePets>("queue", {40, 146, 440, 72}),
    });
  }
  void refresh() override {
    const WarPoint& start = saveInfo.pointInfo;
    elem("title").setTitle(Localize_cns("GLOBAL_NATION_WAR_CONTENT17", start.a, start.b));
    elem<QueuePets>("queue").show(saveInfo.queueInfo);
  }

  void onClickFight() {
    // With limitPlatform the start dialog disables its first three attack buttons, and
    // fightCallback takes the place of the lineup, since the queue is already formed.
    showNationStartGo({.aim = aim,
                       .start = saveInfo.pointInfo,
                       .limitPlatform = true,
                       .fightCallback = {&NationWarPointQueueInfoFrame::fightCallback, this}});
  }
  void fightCallback() {
    // The two points are all that the order carries; no pets or troops are named.
    Send<C2G_GUOZHAN_STRONG_FIGHT>({saveInfo.pointInfo, aim});
    WngMrg::getInstance().hideWindow("NationWarPointFrame");
    for (const char* window : {"NationWarStartGoFrame", "NationWarChooseStartFrame"})
      windowOf<SlideWnd>(window).slideOut();
    slideOut();
  }

  NationStation saveInfo;
  WarPoint aim;
};

REGISTER_WND(NationWarPointQueueInfoFrame);

}  // namespace

void showStrongholdAttack(const NationStation& stronghold, const WarPoint& aim) {
  windowOf<NationWarPointQueueInfoFrame>().setInfoAndShow(stronghold, aim);
}
