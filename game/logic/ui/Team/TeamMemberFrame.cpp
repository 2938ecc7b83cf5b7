#include "engine/stage/Stage.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/ChooseMemberFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The hero's team: a place for each member. Its captain fills the free ones with friends.
struct TeamMemberFrame final : BaseWnd {
  void onLoad() override {
    buildScreen("MENU_TEAM");
    CreateElem({
        panel("place", "wuPinhengTiao", {20, 76, 600, 236}).repeated(TEAM_SIZE, 1, {0, 246}),
        picture("ground", "zhanWei_0", {30, 140, 180, 80}).in("place"),
        figure("figure", {30, 10, 180, 180}).in("place"),
        label("name", "ht_28_lc_stroke", {250, 76, 240, 42}).in("place"),
        label("lv", "ht_24_lc", {250, 120, 240, 36}).in("place").colour("navajowhite"),
        button("invite", "anNiu2_default", {250, 80, 220, 78}, &TeamMemberFrame::onInvite)
            .in("place")
            .says("TEAM_INVITE"),
        picture("captain", "TB_duiZhang", {500, 84, 64, 64}).in("place1"),
        button("leave_btn", "anNiu7_default", {210, 848, 220, 78}, &TeamMemberFrame::onLeave).says("TEAM_LEAVE"),
    });
    refreshOn(TEAM_INFO_UPDATE);
  }

  void refresh() override {
    const TeamSystem& team = TeamSystem::getInstance();
    const TeamMember hero{GetHeroProperty(HERO_ID), GetHeroProperty(HERO_NAME), int32_t(GetHeroProperty(HERO_LEVEL)),
                          int32_t(GetHeroProperty(HERO_MODEL))};
    const std::vector<TeamMember> members = team.isHaveTeam() ? team.getTeamInfo() : std::vector{hero};
    for (size_t i = 0; i < TEAM_SIZE; ++i) {
      const TeamMember* member = i < members.size() ? &members[i] : nullptr;
      auto& figure = elem<ActorViewer>("figure", i);
      figure.clear();
      if (member) figure.add(member->id == hero.id ? heroArt(hero.body) : member->body).scale = 1.4f;
      elem("name", i).setTitle(member ? member->name : "");
      elem("lv", i).setTitle(member ? levelText(member->level) : "");
      elem("invite", i).setVisible(!member && (team.isCaptain() || !team.isHaveTeam()));
    }
    elem("captain").setVisible(team.isHaveTeam());
    elem("leave_btn").setVisible(team.isHaveTeam());
  }

  void onInvite() {
    showChooseMemberFrame(CHOOSE_FRIEND, {[](int64_t player) { Send<C2G_TEAM_INVITE>({player}); }});
  }
  void onLeave() { Send<C2G_TEAM_LEAVE>(); }
};

REGISTER_WND(TeamMemberFrame);
const RegisterMenuButton TEAM({"SecondMenuFrame", "team", "MENU_TEAM", "touXiang_team", 12, "TeamMemberFrame"});

}  // namespace
