#include "engine/stage/Stage.h"
#include "game/logic/role/Hero.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/ChooseMemberFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The hero's team: a place for each member. Its captain fills the free ones with friends.
class TeamMemberFrame final : public BaseWnd {
  void onLoad() override {
    buildScreen("MENU_TEAM");
    for (size_t i = 0; i < TEAM_SIZE; ++i) {
      const std::string place = placeOf(i);
      CreateElem({{.index_type = LABEL, .name = place, .scale_image = "wuPinhengTiao", .x = 20, .y = 76 + 246 * float(i), .w = 600, .h = 236},
                  {.index_type = LABEL, .name = place + "_ground", .parent = place, .image = "zhanWei_0", .x = 30, .y = 140, .w = 180, .h = 80},
                  {.index_type = ACTOR_VIEWER, .name = place + "_figure", .parent = place, .x = 30, .y = 10, .w = 180, .h = 180},
                  {.index_type = LABEL, .name = place + "_name", .parent = place, .font = "ht_28_lc_stroke", .x = 250, .y = 76, .w = 240, .h = 42},
                  {.index_type = LABEL, .name = place + "_lv", .parent = place, .font = "ht_24_lc", .color = colourNamed("navajowhite"), .x = 250, .y = 120, .w = 240, .h = 36},
                  {.index_type = BUTTON, .name = place + "_invite", .parent = place, .font = "ht_24_cc_stroke", .titleKey = "TEAM_INVITE", .image = "anNiu2_default", .x = 250, .y = 80, .w = 220, .h = 78, .event_name = MOUSE_UP, .fun_index = &TeamMemberFrame::onInvite}});
    }
    CreateElem({{.index_type = LABEL, .name = "captain", .parent = placeOf(0), .image = "TB_duiZhang", .x = 500, .y = 84, .w = 64, .h = 64},
                {.index_type = BUTTON, .name = "leave_btn", .font = "ht_24_cc_stroke", .titleKey = "TEAM_LEAVE", .image = "anNiu7_default", .x = 210, .y = 848, .w = 220, .h = 78, .event_name = MOUSE_UP, .fun_index = &TeamMemberFrame::onLeave}});
    whileShown(TEAM_INFO_UPDATE, &TeamMemberFrame::refresh);
  }

  void onShow() override {
    BaseWnd::onShow();
    refresh();
  }

  void refresh() {
    const TeamSystem& team = TeamSystem::getInstance();
    const TeamMember hero{GetHeroProperty("id").whole(), GetHeroProperty("name").text(), int32_t(GetHeroProperty("level").whole()), int32_t(GetHeroProperty("model").whole())};
    const std::vector<TeamMember> members = team.isHaveTeam() ? team.getTeamInfo() : std::vector{hero};
    for (size_t i = 0; i < TEAM_SIZE; ++i) {
      const std::string place = placeOf(i);
      const TeamMember* member = i < members.size() ? &members[i] : nullptr;
      auto& figure = elem<ActorViewer>(place + "_figure");
      figure.clear();
      if (member) figure.add(member->id == hero.id ? heroArt(hero.body) : member->body).scale = 1.4f;
      elem(place + "_name").setTitle(member ? member->name : "");
      elem(place + "_lv").setTitle(member ? "Lv." + std::to_string(member->level) : "");
      elem(place + "_invite").setVisible(!member && (team.isCaptain() || !team.isHaveTeam()));
    }
    elem("captain").setVisible(team.isHaveTeam());
    elem("leave_btn").setVisible(team.isHaveTeam());
  }

  void onInvite() {
    getWindow<wnd::ChooseMemberFrame>()->setShowTypeAndCallBack(CHOOSE_FRIEND, {[](int64_t player) { Send<C2G_TEAM_INVITE>({player}); }});
  }
  void onLeave() { Send<C2G_TEAM_LEAVE>(); }

  static std::string placeOf(size_t i) { return "place" + std::to_string(i + 1); }
};

REGISTER_WND(TeamMemberFrame, {.path = "Team/TeamMemberFrame"});
const RegisterMenuButton TEAM({"SecondMenuFrame", "team", "MENU_TEAM", "touXiang_team", 12, "TeamMemberFrame"});

}  // namespace
