// The way into the ruins, alone or with a team.

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Instances/InstanceWnd.h"
#include "game/logic/ui/Team/TeamFrame.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct RuinZoneFrame final : InstanceWnd {
  void onLoad() override {
    build({.instance = Instance::RuinZone,
           .titleKey = "RUIN_ZONE_TIPS1",
           .ground = "ruinsGate_4",
           .rules = "ruinZone",
           .preview = {40314},
           .prizes = "RuinZonePrizeFrame",
           .exciteType = "singleDeadPersonal",
           .tiers = &RuinZoneExcite});
    CreateElem({
        button("team", "anNiu2_default", {84, 720, 220, 78}, &RuinZoneFrame::onClickTeam),
        button("enter", "anNiu2_default", {336, 720, 220, 78}, &RuinZoneFrame::onClickEnter),
    });
    elem("team").setTitle(" " + Localize_cns("RUIN_ZONE_TIPS21"));
    elem("enter").setTitle(" " + Localize_cns("BUTTON_ENTER"));
    whileShown(TEAM_ADD, &RuinZoneFrame::onTeam);
  }

  void onShow() override {
    GuideSystem::getInstance().leaveWaiting("dead_field");  // its red dot has led the player here
    InstanceWnd::onShow();
  }
  void askServer() override {
    InstanceWnd::askServer();
    Send<C2G_EXCITE_DATA>({"singleDeadPersonal"});
  }

  void refresh() override {
    InstanceWnd::refresh();
    elem("enter").setGrey(loneRefusal());
    // A team cannot take him along either once he has cleared them: the server tells him.
    elem("team").setGrey(teamRefusal() || (TeamSystem::getInstance().isHaveTeam() && instance().isCleared()));
  }

  WhyNot loneRefusal() const {  // nothing while he may go there alone
    if (const WhyNot why = whyTooYoung()) return why;
    if (TeamSystem::getInstance().isHaveTeam()) return "RUIN_ZONE_TIPS26";
    return instance().isCleared() ? "RUIN_ZONE_TIPS19" : nullptr;
  }
  void onClickEnter() {
    if (const WhyNot why = loneRefusal()) return why.tell();
    instance().orders.enter();
  }

  // Whoever joins the captain now is called when he begins.
  void onTeam() {
    if (!TeamSystem::getInstance().isCaptain()) return;
    TeamStep step{ConfigTeamStatus::ACTIVITY_3};
    if (!instance().isCleared()) step.start = {&enterAsTeam};
    TeamSystem::getInstance().offer(step);
    showTeamMemberFrame();
  }
  // The captain takes his team there, and a member follows.
  static void enterAsTeam() {
    constexpr ConfigTeamStatus there = ConfigTeamStatus::ACTIVITY_3;
    const TeamSystem& team = TeamSystem::getInstance();
    if (team.isCaptain()) {
      Send<C2G_TEAM_SET_STATUS>({there});
      Send<C2G_DAILY_ENTER_NOTICE>({there});
      Send<C2G_TEAM_MEMBER_NOTICE>({there, TEAM_NOTICE_ENTER});
    }
    if (team.isCaptain() || team.getTeamState() == there) GetActivity<RuinZone>().orders.enter();
  }
  WhyNot teamRefusal() const {  // nothing while he may go there with his team, or look for one
    const TeamSystem& team = TeamSystem::getInstance();
    if (const WhyNot why = whyTooYoung()) return why;
    if (!team.isHaveTeam()) return {};
    if (team.getTeamState() != ConfigTeamStatus::ACTIVITY_3)  // then its floor is one of something else
      return team.isCaptain() ? nullptr : "TEAM_TEXT_ONLY_CAPTAIN_ENTER2";
    return team.skytowerFloor() > opDeadFieldPersonalConfig.maxlayer ? "RUIN_ZONE_TIPS22" : nullptr;
  }
  void onClickTeam() {
    if (const WhyNot why = teamRefusal()) return why.tell();
    TeamSystem::getInstance().isHaveTeam() ? enterAsTeam() : showTeamFrame(ConfigTeamStatus::ACTIVITY_3);
  }
};

REGISTER_WND(RuinZoneFrame);
const RegisterMenuButton RUINS({.menu = "SecondMenuFrame",
                                .name = "ruinZone",
                                .titleKey = "MENU_RUINS",
                                .image = "menu_ruins",
                                .order = 15,
                                .window = "RuinZoneFrame",
                                .function = GuideFuncDefine::FIELD_FUNC_RUINZONE,
                                .tips = "dead_field"});

}  // namespace
