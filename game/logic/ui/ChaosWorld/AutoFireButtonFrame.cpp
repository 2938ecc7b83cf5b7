// The hero fights robbers by himself for a while. Then somebody has to be there, or he leaves.

#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/Refusal.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int SECOND_MS = 1000, IDLE_MS = 60'000, VIP_THAT_FIGHTS_LONGER = 3;

// Whether anybody touches the screen, battles aside.
class IdleWatch : public Object {
 public:
  void start() {
    idle_ = 0;
    if (!ticks_.isLive()) RegisterEvent(ROOTWINDOW_MOUSE_DOWN, &IdleWatch::stop, this);
    ticks_.start(SECOND_MS, &IdleWatch::tick, this);
  }
  void stop() {
    if (!ticks_.isLive()) return;
    ticks_.stop();
    UnRegisterEvent(ROOTWINDOW_MOUSE_DOWN, &IdleWatch::stop, this);
  }

 private:
  void tick(double milliseconds) {
    const FightSystem& fights = FightSystem::getInstance();
    if (!fights.isFight() || fights.isFightEnding()) idle_ += milliseconds;
    if (idle_ <= IDLE_MS) return;
    stop();
    if (!GetActivity<BrokenHistory>().GetIsBrokenActivity()) return;
    GetActivity<BrokenHistory>().SendLeave();
    // Nobody looks now: the reason waits until somebody does.
    MsgSystem::AddDialogMsgList(
        {.dialogType = CONFIRM_DIALOG_YES, .msg = Localize_cns("CHAOS_LEFT_IDLE"), .outlastsBattle = true});
  }
  double idle_ = 0;
  TimerOwner ticks_;
};

struct AutoFireButtonFrame final : ChaosHud {
  void onLoad() override {
    buildHud({
        button("Auto_btn", "ziDongZhanDou_default", {8, 70, 120, 58}, &AutoFireButtonFrame::onSetAutoFire),
        platedLabel("Time", "ht_20_cc_stroke", {8, 132, 120, 28}).colour("lime"),
        platedLabel("Label_Tips", "ht_18_lc_stroke", {8, 160, 240, 26}).says("HUNDUNZIDONGSHIJIAN").colour("lime"),
        button("Leave_btn", "anNiu7_default", {8, 134, 120, 52}, &AutoFireButtonFrame::onSetAutoLeave)
            .says("HUNDUNSHIJIE63", "ht_18_cc_stroke"),
        area("Leave_btn_copy", {8, 134, 120, 52}).on(MOUSE_UP, &AutoFireButtonFrame::onClickTips),
    });
    refreshOn(ROBBER_AUTO_FIRE, TEAM_INFO_UPDATE);
  }
  void onUnLoad() override { run.stop(); }

  void refresh() override {
    const bool on = chaos().getAutoFire();
    const bool offered = !contains(NOT_AUTOFIGHT_BROKEN, chaos().getCurRoom().area);
    elem("Auto_btn").setTitle(Localize_cns(on ? "HUNDUNSHIJIE32" : "HUNDUNSHIJIE33"));
    elem("Auto_btn").setImage(on ? "ziDongZhanDou_pressed" : "ziDongZhanDou_default");
    setRefusal(elem("Auto_btn"), !offered || chaos().isLed(),
               {[offered] { tip(offered ? "CHAOS_CAPTAIN_LEADS" : "CHAOS_NO_AUTO"); }, this});
    elem("Leave_btn").setVisible(offered && !on);
    const bool inTeam = TeamSystem::getInstance().isCaptain() || chaos().isLed();
    elem("Leave_btn").setEnabled(!inTeam);
    elem("Leave_btn_copy").setVisible(inTeam && offered);
    elem("Label_Tips").setPos(8, on ? 160 : 188);  // it outlasts the run, when the button is back
    elem("Label_Tips").setVisible(on && VipSystem::GetVipLevel() < VIP_THAT_FIGHTS_LONGER);
    elem("Time").setVisible(on);
    if (!on)
      run.stop();
    else if (!run.isLive())
      begin();
  }

  void begin() {
    vip = VipSystem::GetVipLevel();
    end = GetServerTime() + configRobber::autoSeconds + robberHook(vip);
    run.start(SECOND_MS, &AutoFireButtonFrame::tick, this, true);
  }
  // A lost connection holds the time.
  void tick(double milliseconds) {
    if (!GameNetDispatcher::getInstance().isConnect() || !chaos().isStart()) {
      end += int64_t(milliseconds / SECOND_MS);
      return;
    }
    const int64_t left = end - GetServerTime();
    elem("Time").setTitle(clockText(std::max<int64_t>(left, 0)));
    if (left >= 0) return;
    run.stop();
    chaos().setAutoFire(false);
    idle->start();
    elem("Label_Tips").setVisible(vip < VIP_THAT_FIGHTS_LONGER);
  }

  // Whom somebody leads finds the way out of the team behind these words. A captain has it beside his lineup.
  void onClickTips() {
    tip("HUNDUNSHIJIE67");
    if (chaos().isLed()) showTeamMemberFrame();
  }
  // Whoever goes away meanwhile knows how much of his visit he may lose.
  void onSetAutoFire() {
    chaos().setAutoFire(!chaos().getAutoFire());
    if (chaos().getAutoFire())
      tip("CHAOS_AUTO_BEGINS", (configRobber::autoSeconds + robberHook(VipSystem::GetVipLevel())) / 60);
  }
  void onSetAutoLeave() { openWindow("AutoLeavelFrame"); }

  int vip = 0;  // the hero's level of it as the run began
  int64_t end = 0;
  TimerOwner run;
  Own<IdleWatch> idle = make<IdleWatch>();
};

REGISTER_WND(AutoFireButtonFrame);

}  // namespace
