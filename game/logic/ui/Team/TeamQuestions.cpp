// What other players ask the hero: to be in a team with them, to sign up with it, and to come along.

#include "game/logic/ui/Team/TeamQuestions.h"

#include "game/logic/activity/Warfare.h"
#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Team/TeamMemberFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void answer(const char* question, int64_t id, const std::string& name) {
  MsgSystem::AddDialogMsgList({.msg = Localize_cns(question, XmlConverter::escape(name)),
                               .answer = {[id](bool yes) { Send<C2G_TEAM_ANSWER>({id, yes}); }},
                               .outlastsBattle = true,
                               .asker = name});
}
void onInvited(const G2C_TEAM_INVITED& player) { answer("TEAM_INVITED", player.id, player.name); }
ON_SERVER_MESSAGE(G2C_TEAM_INVITED, onInvited);
void onApplied(const G2C_TEAM_APPLIED& player) { answer("TEAM_APPLIED", player.id, player.name); }
ON_SERVER_MESSAGE(G2C_TEAM_APPLIED, onApplied);

void onSignUp(const G2C_WUDOUTEAM_CONSENT& asked) {
  MsgSystem::AddDialogMsgList(
      {.msg = Localize_cns("WARFARE_CONSENT", XmlConverter::escape(asked.name)),
       .answer = {[captain = asked.captain](bool yes) { Send<C2G_WUDOUTEAM_CONSENT>({captain, yes}); }},
       .outlastsBattle = true,
       .asker = asked.name,
       .isSettled = [captain = asked.captain] {
         const auto& team = TeamSystem::getInstance().getTeamInfo();
         return team.empty() || team.front().id != captain;
       }});
}
ON_SERVER_MESSAGE(G2C_WUDOUTEAM_CONSENT, onSignUp);

// Whether the hero sees his team. After a floor of the tower it comes up by itself, perhaps a moment later.
bool isWithTeam() { return WngMrg::getInstance().isVisible("TeamMemberFrame"); }
// The teams of a tournament gather in their waiting room.
void follow(ConfigTeamStatus activity) {
  TeamWarfare& tournament = GetActivity<TeamWarfare>();
  if (activity == ConfigTeamStatus::ACTIVITY_TEAMWARFARE && !tournament.isInside()) return tournament.askForPrepare();
  Send<C2G_TEAM_QUEUE>({ConfigTeamQueue::READY});
  showTeamMemberFrame();
}
// Where a member has to agree to the place, yes leads him there at once. Else he is ready, and sees who is missing.
void answerCall(const G2C_TEAM_CALL& call, bool yes) {
  if (!yes) return Send<C2G_TEAM_QUEUE>({ConfigTeamQueue::STAYS});
  call.place.id ? Send<C2G_TEAM_COME>({call.activity, call.place}) : follow(call.activity);
}
// The number of his captain's latest call. All before it are settled, and so is that one as soon as the hero has said
// whether he leaves his team's room.
struct Calls : OfAccount<Calls> {
  int latest = 0;
};
bool isSettled(const G2C_TEAM_CALL& call, int number) {
  const TeamSystem& team = TeamSystem::getInstance();
  return number != Calls::getInstance().latest || !team.isCalled(call.activity) ||
         (call.place.id ? team.isThere() : isWithTeam());
}
void onCall(const G2C_TEAM_CALL& call) {
  FightSystem::getInstance().addEndFightHandler({[call, number = ++Calls::getInstance().latest] {
    const TeamSystem& team = TeamSystem::getInstance();
    if (number != Calls::getInstance().latest || !team.isCalled(call.activity)) return;
    const std::string question = teamCallText(call);
    if (question.empty()) return;
    if (isWithTeam() && !call.place.id) return MsgSystem::AddTagTips(question, true);
    MsgSystem::AddDialogMsgList({.msg = question,
                                 .answer = {[call](bool yes) { answerCall(call, yes); }},
                                 .outlastsBattle = true,
                                 .asker = team.getTeamInfo().front().name,
                                 .isSettled = [call, number] { return isSettled(call, number); }});
  }});
}
ON_SERVER_MESSAGE(G2C_TEAM_CALL, onCall);

}  // namespace

void askMember(const std::string& question, Handler<bool> answer, std::function<bool()> isSettled) {
  const bool wasReady = TeamSystem::getInstance().getPlayerIsReady(GetHeroProperty(HERO_ID));
  const auto answered = [answer, wasReady](bool goes) {
    ++Calls::getInstance().latest;
    if (wasReady && !goes) Send<C2G_TEAM_QUEUE>({ConfigTeamQueue::READY});
    answer(goes);
  };
  MsgSystem::AddDialogMsgList(
      {.msg = question, .answer = {answered, answer.object()}, .isSettled = std::move(isSettled)});
  if (wasReady) Send<C2G_TEAM_QUEUE>({ConfigTeamQueue::UNREADY});
}

void leaveTeamStep(ConfigTeamStatus activity, Handler<> leave) {
  const auto isFree = [activity] { return !TeamSystem::getInstance().isAwaited(activity); };
  if (isFree()) return leave();
  const auto answer = [leave](bool stays) {
    if (!stays) return showTeamMemberFrame();
    Send<C2G_TEAM_QUEUE>({ConfigTeamQueue::STAYS});
    leave();
  };
  askMember(Localize_cns("TEAM_STAY_BEHIND"), {answer, leave.object()}, isFree);
}
