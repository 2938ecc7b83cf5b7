/*
 * Lists the teams that seek members for one activity and lets the player join one or found his
 * own. showTeamFrame() loads the window, sets the activity and shows it; askServer() asks for the
 * teams, and the answer fills the list. Joining and founding only send a request: the window
 * slides out when TEAM_ADD tells that the player is in a team.
 */
#include "game/logic/ui/Team/TeamFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/logic/ui/kit/Trips.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The teams that look for somebody. Whoever comes back to the town may have one by then.
struct TeamFrame final : SlideWnd, StaysOutOfTown {
  void SetType(ConfigTeamStatus newActivity) {
    activity = newActivity;
    // The teams on show belong to the former activity, so they go at once and not only with the
    // next answer.
    teams.show({});
    if (isVisible()) askAnew();
  }

  void onLoad() override {
    asksEvery = 3;
    buildScreen("TEAM_LIST", Layer::Top);
    CreateElem({
        scroll("teams", {40, 80, 572, 700}),
        label("hint", "ht_18_cc", {40, 790, 560, 30}).says("TEAM_LIST_HINT").colour("navajowhite"),
        button("create", "anNiu2_default", {210, 836, 220, 78}, &TeamFrame::onCreate).says("TEAM_CREATE"),
    });
    teams.create(elem<Scroll>("teams"), {.row = {560, 120}, .gap = 8, .none = "TEAM_LIST_NONE"},
                 {
                     panel("bg", "wuPinhengTiao", {0, 0, 560, 120}),
                     control<UIPetIconBox>("head", {14, 16, 86, 86}).untouched(),
                     label("name", "ht_22_lc_stroke", {116, 12, 260, 34}).fits(),
                     label("lv", "ht_18_lc", {116, 46, 260, 28}).colour("navajowhite"),
                     label("count", "ht_18_lc", {116, 76, 260, 28}).colour("lime"),
                     button("join", "anNiu2_default", {398, 28, 148, 64}).says("TEAM_BUTTON_APPLY"),
                 },
                 {&TeamFrame::fillTeam, this});
    teams.on("join", {[this](const TeamOffer& team) { Send<C2G_TEAM_JOIN>({activity, team.captain}); }, this});
    whileShown(TEAM_ACTIVITY_LIST, &TeamFrame::onList);
    whileShown(TEAM_ADD, &TeamFrame::onTeam);
  }
  void askServer() override { Send<C2G_TEAM_ACTIVITY_QUERY>({activity}); }

  void refresh() override { teams.refresh(); }
  void onList(const G2C_TEAM_ACTIVITY_LIST& list) {
    // An answer to a question asked before the activity changed may still arrive; it must not fill
    // the list.
    if (list.activity == activity) teams.show(list.teams);
  }

  void fillTeam(ElemList& row, const TeamOffer& team) {
    row.get<UIPetIconBox>("head").setPersonIcon(team.body);
    row.get("name").setTitle(team.name);
    row.get("lv").setTitle(Localize_cns("TEAM_CAPTAIN_LEVEL", team.level, team.combateForce));
    row.get("count").setTitle(Localize_cns("TEAM_COUNT", team.count, int(TEAM_SIZE)));
  }

  // The same request as for joining, but with no captain named.
  void onCreate() { Send<C2G_TEAM_JOIN>({activity}); }
  void onTeam() {
    if (TeamSystem::getInstance().isCaptain()) tip("TEAM_LEADS");
    slideOut();
  }

  ConfigTeamStatus activity = ConfigTeamStatus::None;
  RecordList<TeamOffer> teams;
};

REGISTER_WND(TeamFrame);

}  // namespace

void showTeamFrame(ConfigTeamStatus activity) {
  auto& window = windowOf<TeamFrame>();
  // Loaded first, because SetType() already writes to the list that onLoad() creates; shown last,
  // so that the first question to the server names the right activity.
  window.loadWnd();
  window.SetType(activity);
  window.showWnd();
}
