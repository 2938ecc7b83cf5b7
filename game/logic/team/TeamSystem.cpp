/*
 * Keeps the hero's team as the server last told it, and beside it the step that he has prepared
 * himself. A step is stored by prepare or offer; begin calls the members and passes the start on
 * to goOn, which runs it at once or first asks the captain about those who are still silent. Each
 * G2C_TEAM replaces the team and decides whether the prepared step outlives the change. The first
 * member of the list is taken for the captain throughout.
 */
#include "game/logic/team/TeamSystem.h"

#include <algorithm>
#include <map>

#include "engine/core/Find.h"
#include "game/logic/message/AskOfTeam.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// The map lives in a function so that it exists at its first use, even if a RegisterTeamCall in
// another source file is constructed before the statics of this one.
std::map<ConfigTeamStatus, RegisterTeamCall::Text>& calls() {
  static std::map<ConfigTeamStatus, RegisterTeamCall::Text> all;
  return all;
}

}  // namespace

RegisterTeamCall::RegisterTeamCall(ConfigTeamStatus activity, Text text) { calls()[activity] = text; }

std::string teamCallText(const G2C_TEAM_CALL& call) {
  const std::string key = "TEAM_CALL" + std::to_string(int(call.activity));
  // A call without a place takes its text by the activity's number, so 3 looks for "TEAM_CALL3".
  // One with a place needs a registered writer. If either is missing, the result is empty.
  if (!call.place.id) return Localize_info_cns(key) ? Localize_cns(key) : "";
  const RegisterTeamCall::Text* text = valueAt(calls(), call.activity);
  return text ? (*text)(call.place) : "";
}

ON_SERVER_MESSAGE(G2C_TEAM, passTo<TeamSystem>);
ON_SERVER_MESSAGE(G2C_TEAM_COMBAT_QUEUE, passTo<TeamSystem>);
ON_SERVER_MESSAGE(G2C_TEAM_ACTIVITY_LIST, announce<TEAM_ACTIVITY_LIST>);

bool TeamSystem::isCaptain() const { return isHaveTeam() && team_.members.front().id == GetHeroProperty(HERO_ID); }

bool TeamSystem::follows(ConfigTeamStatus activity) const {
  return isHaveTeam() && !isCaptain() && team_.teamState == activity;
}

// The captain who has called may have gone elsewhere since, or given it up, and the hero may be the captain by now.
bool TeamSystem::isCalled(ConfigTeamStatus activity) const {
  return follows(activity) && (team_.members.front().isReady() || team_.members.front().word == TeamWord::GONE);
}

// An own READY still counts as awaited: he has agreed, but only THERE says that he has come.
bool TeamSystem::isAwaited(ConfigTeamStatus activity) const {
  const TeamWord own = ownWord();
  return follows(activity) && team_.members.front().isReady() && (own == TeamWord::None || own == TeamWord::READY);
}

// None is also the answer when the hero is not in the list, so it does not prove that he is in a
// team.
TeamWord TeamSystem::ownWord() const {
  const TeamMember* hero = findBy(team_.members, &TeamMember::id, GetHeroProperty(HERO_ID));
  return hero ? hero->word : TeamWord::None;
}

bool TeamSystem::getPlayerIsReady(int64_t id) const {
  const TeamMember* member = findBy(team_.members, &TeamMember::id, id);
  return member && member->isReady();
}

std::vector<TeamMember> TeamSystem::silent() const {
  std::vector<TeamMember> members = team_.members;
  // The captain's id is copied before erase_if starts, since members move forward while it works
  // and front() may become somebody else. Any word but None is an answer, a refusal too, so
  // "everybody ready" means that nobody is silent.
  std::erase_if(members, [captain = isHaveTeam() ? members.front().id : 0](const TeamMember& member) {
    return member.id == captain || member.word != TeamWord::None;
  });
  return members;
}
bool TeamSystem::isEverybodyReady() const { return isHaveTeam() && silent().empty(); }

// --- what they do next

void TeamSystem::prepare(std::optional<TeamStep> step) {
  // The step must be stored first, because callMembers reads prepared_. An empty step clears the
  // plan and calls nobody.
  offer(std::move(step));
  callMembers();
}
void TeamSystem::offer(std::optional<TeamStep> step) {
  prepared_ = std::move(step);
  FireEvent(TEAM_INFO_UPDATE);
}

std::optional<TeamStep> TeamSystem::getStep() const {
  if (!isHaveTeam() || isCaptain() || team_.teamState == ConfigTeamStatus::None) return prepared_;
  return TeamStep{team_.teamState, team_.queue};
}

bool TeamSystem::begin(Handler<> first, Handler<> calledOff) {
  if (!prepared_ || !prepared_->start || (isHaveTeam() && !isCaptain())) return false;
  refuseHaste();
  callMembers();  // somebody may not have heard, or joins only when he has begun
  // The start is copied into the handler: the captain may answer much later, and a team message
  // can have reset prepared_ by then.
  return goOn({[first, start = prepared_->start] {
                 first();
                 FireEvent(TEAM_BEGINS);  // before the step, which brings up windows of its own
                 start();
               },
               this},
              calledOff);
}

// True means that `then` has already run, which is also the case for a hero without a team. False
// means that the question is open and one of the handlers may follow.
bool TeamSystem::goOn(Handler<> then, Handler<> calledOff) {
  if (!isCaptain() || silent().empty()) return then(), true;
  const auto answer = [this, then, calledOff](bool goes) {
    if (!goes) return calledOff();
    C2G_TEAM_GO_ON without;
    // The silent ones are gathered anew at the answer, so whoever spoke up while the question was
    // open is not left behind.
    for (const TeamMember& member : silent()) without.members.push_back(member.id);
    Send(without);
    then();
  };
  askOfTeam({.answer = {answer, this}, .isSettled = [this] { return !isCaptain() || silent().empty(); }},
            [this] { return goOnQuestion(); });
  return false;
}
std::string TeamSystem::goOnQuestion() const {
  std::string names;
  for (const TeamMember& member : silent()) names += (names.empty() ? "" : ", ") + XmlConverter::escape(member.name);
  return Localize_cns("TEAM_GO_ON", names);
}

// The status is sent only if it differs, but the notice goes out each time, so calling again also
// reaches those who joined later.
void TeamSystem::callMembers() const {
  if (!prepared_ || !prepared_->start || !isCaptain()) return;
  if (team_.teamState != prepared_->activity) Send<C2G_TEAM_SET_STATUS>({prepared_->activity});
  Send<C2G_DAILY_ENTER_NOTICE>({prepared_->activity});
}

// The hero has called the others to it, or goes there behind their captain.
bool TeamSystem::isUnderWay(ConfigTeamStatus activity) const {
  const TeamMember* hero = findBy(team_.members, &TeamMember::id, GetHeroProperty(HERO_ID));
  // Captain and follower are measured differently: he must be ready himself, while a follower who
  // has said nothing yet still goes along.
  return hero && team_.teamState == activity && (isCaptain() ? hero->isReady() : hero->word != TeamWord::STAYS);
}

void TeamSystem::receive(const G2C_TEAM& team) {
  // These four look at the old team and must be taken before team_ is replaced.
  const bool had = isHaveTeam(), led = isCaptain();
  const bool wasPlanned = prepared_ && team_.teamState == prepared_->activity;
  const bool wasUnderWay = prepared_ && isUnderWay(prepared_->activity);
  team_ = team;
  // A plan ends only if it was in force before. If the server still tells of another activity,
  // both before and after, the new plan is merely unconfirmed and stays. A change of captain is
  // left out here, as isUnderWay then measures by another rule.
  const bool isCalledOff = isCaptain() == led && ((wasUnderWay && !isUnderWay(prepared_->activity)) ||
                                                  (wasPlanned && team_.teamState != prepared_->activity));
  const bool inherits = isCaptain() && !led;  // the captain's plan, if he has followed it, and no older one of his own
  // A hero who founds a team had none before, so he keeps his plan, and the next line calls the
  // members to it.
  if (isCalledOff || (had && !isHaveTeam()) || (inherits && had && !wasUnderWay)) prepared_.reset();
  if (inherits) callMembers();
  if (isHaveTeam() != had) FireEvent(had ? TEAM_DISBAND : TEAM_ADD);
  FireEvent(TEAM_INFO_UPDATE);
}

void TeamSystem::receive(const G2C_TEAM_COMBAT_QUEUE& lineup) {
  defence_ = lineup.defence;
  FireEvent(TEAM_INFO_UPDATE);
}
