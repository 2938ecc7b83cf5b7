// What another player asks the hero as his captain: to join him, and to come along.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onInvited(const G2C_TEAM_INVITED& team) {
  MsgSystem::ConfirmDialog(Localize_cns("TEAM_INVITED", team.name), {[captain = team.captain](bool yes) {
                             Send<C2G_TEAM_ANSWER>({captain, yes});
                           }});
}
ON_SERVER_MESSAGE(G2C_TEAM_INVITED, onInvited);

void onCall(const G2C_TEAM_CALL& call) {
  if (call.activity < ConfigTeamStatus::ACTIVITY_1 || call.activity > ConfigTeamStatus::ACTIVITY_4) return;
  const TeamStep step{.activity = call.activity, .queue = call.queue};
  if (WngMrg::getInstance().isVisible("TeamMemberFrame")) return showTeamMemberFrame(step);
  ask(Localize_cns("TEAM_CALL" + std::to_string(int(call.activity))), {[step] { showTeamMemberFrame(step); }});
}
ON_SERVER_MESSAGE(G2C_TEAM_CALL, onCall);

}  // namespace
