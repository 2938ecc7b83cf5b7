#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/logic/role/Account.h"
#include "game/net/Team.h"
#include "launch/framework/EventManager.h"

// The hero has joined a team, or is in none any more; either is an update too.
inline constexpr Event<NoArgs> TEAM_ADD{"TEAM_ADD"}, TEAM_DISBAND{"TEAM_DISBAND"}, TEAM_INFO_UPDATE{"TEAM_INFO_UPDATE"};
inline constexpr Event<NoArgs> TEAM_BEGINS{"TEAM_BEGINS"};  // the step that the hero has prepared
inline constexpr Event<G2C_TEAM_ACTIVITY_LIST> TEAM_ACTIVITY_LIST{"TEAM_ACTIVITY_LIST"};

// What a team fights together: which lineup the hero's pets come from, and what its captain does when all are ready.
// Without that he only looks after the lineups, and calls nobody.
struct TeamStep {
  ConfigTeamStatus activity = ConfigTeamStatus::None;
  BattleQueueType queue = BattleQueueType::DailyFour;
  Handler<> start;
};

// Registers how a captain's people are asked to a place that each of them has to agree to. No text: this client cannot
// go there yet.
struct RegisterTeamCall {
  using Text = std::string (*)(const TeamPlace& place);
  RegisterTeamCall(ConfigTeamStatus activity, Text text);
};
std::string teamCallText(const G2C_TEAM_CALL& call);  // empty: the player is not asked

// The team that the hero goes about with.
class TeamSystem : public OfAccount<TeamSystem> {
 public:
  bool isHaveTeam() const { return !team_.members.empty(); }
  bool isCaptain() const;
  bool follows(ConfigTeamStatus activity) const;    // another captain leads the hero there
  bool isCalled(ConfigTeamStatus activity) const;   // by that captain, who may have lost his connection since
  bool isAwaited(ConfigTeamStatus activity) const;  // by him, and has neither come nor said no
  bool isThere() const { return ownWord() == TeamWord::THERE; }                 // the hero, where his captain leads him
  const std::vector<TeamMember>& getTeamInfo() const { return team_.members; }  // the captain first, the hero too
  ConfigTeamStatus getTeamState() const { return team_.teamState; }
  int skytowerFloor() const { return team_.skytowerFloor; }  // the floor or layer that waits for them; 0: none
  bool getPlayerIsReady(int64_t id) const;
  bool isEverybodyReady() const;  // but for the captain, who begins, and those for whom nobody waits
  const std::vector<TeamPet>& getMemberDefense() const { return defence_; }  // by place, for what they do now

  // The step that the hero is at: behind another captain what that one plans, else what he has prepared himself. A
  // captain calls his people to it, whoever comes later too; it ends with the plan.
  void prepare(std::optional<TeamStep> step);
  void offer(std::optional<TeamStep> step);  // the same, but nobody is called before he begins it
  std::optional<TeamStep> getStep() const;
  // The captain begins the prepared step, after `first`. False while somebody is not ready: then he is asked whether he
  // goes without that member, and `calledOff` hears a no.
  bool begin(Handler<> first = {}, Handler<> calledOff = {});
  // Calls `then` at once when everybody is ready. Else the captain is asked whether he goes on without the others, who
  // may follow later.
  bool goOn(Handler<> then, Handler<> calledOff = {});
  void receive(const G2C_TEAM& team);
  void receive(const G2C_TEAM_COMBAT_QUEUE& lineup);

 private:
  bool isUnderWay(ConfigTeamStatus activity) const;
  TeamWord ownWord() const;
  std::vector<TeamMember> silent() const;  // for whom the captain waits
  std::string goOnQuestion() const;        // whether he goes on without them
  void callMembers() const;
  G2C_TEAM team_;
  std::optional<TeamStep> prepared_;
  std::vector<TeamPet> defence_;
};
