// What other players ask the hero: to be in a team with them, and to come along.

#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void answer(const char* question, int64_t id, const std::string& name) {
  MsgSystem::AddDialogMsgList({.msg = Localize_cns(question, XmlConverter::escape(name)),
                               .answer = {[id](bool yes) {
                                 Send<C2G_TEAM_ANSWER>({id, yes});
                               }},
                               .outlastsBattle = true});
}
void onInvited(const G2C_TEAM_INVITED& player) { answer("TEAM_INVITED", player.id, player.name); }
ON_SERVER_MESSAGE(G2C_TEAM_INVITED, onInvited);
void onApplied(const G2C_TEAM_APPLIED& player) { answer("TEAM_APPLIED", player.id, player.name); }
ON_SERVER_MESSAGE(G2C_TEAM_APPLIED, onApplied);

// After a floor of the tower a member comes there by himself, perhaps a moment later.
bool isWithTeam() { return WngMrg::getInstance().isVisible("TeamMemberFrame"); }
void onCall(const G2C_TEAM_CALL& call) {
  if (call.activity < ConfigTeamStatus::ACTIVITY_1 || call.activity > ConfigTeamStatus::ACTIVITY_4) return;
  FightSystem::getInstance().addEndFightHandler({[activity = call.activity] {
    if (isWithTeam()) return showTeamMemberFrame();
    MsgSystem::AddDialogMsgList({.msg = Localize_cns("TEAM_CALL" + std::to_string(int(activity))),
                                 .answer = {[](bool yes) {
                                   if (yes) showTeamMemberFrame();
                                 }},
                                 .outlastsBattle = true,
                                 .isSettled = &isWithTeam});
  }});
}
ON_SERVER_MESSAGE(G2C_TEAM_CALL, onCall);

}  // namespace
