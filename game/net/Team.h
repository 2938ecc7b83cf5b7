#pragma once

// Numbers: 20001 to 20099, the server's 20101 to 20199.

#include "launch/framework/net/NetMessage.h"
#include "rules/BattleQueueType.h"

inline constexpr size_t TEAM_SIZE = 3;

// What a team is about to do together.
enum class ConfigTeamStatus {
  None,
  ACTIVITY_1,  // the sky tower
  ACTIVITY_2,  // the robber dungeon
  ACTIVITY_3,  // the ruin zone
  ACTIVITY_4,  // the knight copy
  ACTIVITY_5,  // a wedding
  ACTIVITY_TEAMWARFARE,
  ACTIVITY_TRIALS,  // the brave trials, where each goes his own way
};

// Asks a player into the hero's team; one who leads a team takes the hero into it instead.
struct C2G_TEAM_INVITE {
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_TEAM_INVITE, 20001, ORDER);

EMPTY_MESSAGE(C2G_TEAM_LEAVE, 20002, ORDER | OURS);

// The captain puts a player out of his team.
struct C2G_TEAM_REMOVE {
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_TEAM_REMOVE, 20010, ORDER | OURS);

// The captain begins without these, who have not answered. They stay in his team, and may follow.
struct C2G_TEAM_GO_ON {
  std::vector<int64_t> members;
  FIELDS(members)
};
REGISTER_MESSAGE(C2G_TEAM_GO_ON, 20012, ORDER | OURS);

struct C2G_TEAM_SET_STATUS {
  ConfigTeamStatus teamState = ConfigTeamStatus::None;
  FIELDS(teamState)
};
REGISTER_MESSAGE(C2G_TEAM_SET_STATUS, 20003);

// Calls the members to what the captain is about to do; they say so when they are ready.
struct C2G_DAILY_ENTER_NOTICE {
  ConfigTeamStatus index = ConfigTeamStatus::None;
  FIELDS(index)
};
REGISTER_MESSAGE(C2G_DAILY_ENTER_NOTICE, 20004);

enum TeamNotice : int { TEAM_NOTICE_LINEUP = 1, TEAM_NOTICE_WEDDING = 1, TEAM_NOTICE_READY = 2, TEAM_NOTICE_ENTER = 7 };
struct C2G_TEAM_MEMBER_NOTICE {
  ConfigTeamStatus key = ConfigTeamStatus::None;
  int32_t value = 0;  // a TeamNotice
  FIELDS(key, value)
};
REGISTER_MESSAGE(C2G_TEAM_MEMBER_NOTICE, 20005);

// What a member says to his captain's plan. Whoever stays behind has said no, and may be ready later.
enum class ConfigTeamQueue { UNREADY, READY, STAYS };
struct C2G_TEAM_QUEUE {
  ConfigTeamQueue op = ConfigTeamQueue::UNREADY;
  FIELDS(op)
};
REGISTER_MESSAGE(C2G_TEAM_QUEUE, 20006);

// Another player would like the hero in his team, or would like to join the hero's; and the answer to either.
struct G2C_TEAM_INVITED {
  int64_t id = 0;
  std::string name;
  FIELDS(id, name)
};
REGISTER_MESSAGE(G2C_TEAM_INVITED, 20103);
struct G2C_TEAM_APPLIED {
  int64_t id = 0;
  std::string name;
  FIELDS(id, name)
};
REGISTER_MESSAGE(G2C_TEAM_APPLIED, 20105);
struct C2G_TEAM_ANSWER {
  int64_t id = 0;
  int32_t result = 0;  // 1: yes
  FIELDS(id, result)
};
REGISTER_MESSAGE(C2G_TEAM_ANSWER, 20009, OURS);

// Where a captain is, when each of the others has to agree to that: a door, or an area with its kind of prize and its
// room.
struct TeamPlace {
  int32_t id = 0, kind = 0, room = 0;  // id 0: nobody has to
  FIELDS(id, kind, room)
  bool operator==(const TeamPlace&) const = default;
};

// The captain calls the hero. Without a place he gets ready with the others; to one he comes by C2G_TEAM_COME.
struct G2C_TEAM_CALL {
  ConfigTeamStatus activity = ConfigTeamStatus::None;
  TeamPlace place;
  FIELDS(activity, place)
};
REGISTER_MESSAGE(G2C_TEAM_CALL, 20104);

// The hero comes to that place, and to no other: the captain may have gone on since.
struct C2G_TEAM_COME {
  ConfigTeamStatus activity = ConfigTeamStatus::None;
  TeamPlace place;
  FIELDS(activity, place)
};
REGISTER_MESSAGE(C2G_TEAM_COME, 20011, ORDER | DOOR | OURS);

// --- teams that look for somebody

struct C2G_TEAM_ACTIVITY_QUERY {
  ConfigTeamStatus activity = ConfigTeamStatus::None;
  FIELDS(activity)
};
REGISTER_MESSAGE(C2G_TEAM_ACTIVITY_QUERY, 20007);

struct C2G_TEAM_JOIN {
  ConfigTeamStatus activity = ConfigTeamStatus::None;
  int64_t captain = 0;  // 0: the hero, of a team of his own
  FIELDS(activity, captain)
};
REGISTER_MESSAGE(C2G_TEAM_JOIN, 20008, OURS);

struct TeamOffer {
  int64_t captain = 0;
  std::string name;
  int32_t body = 0, level = 1, combateForce = 0, count = 1;
  FIELDS(captain, name, body, level, combateForce, count)
};
struct G2C_TEAM_ACTIVITY_LIST {
  ConfigTeamStatus activity = ConfigTeamStatus::None;
  std::vector<TeamOffer> teams;
  FIELDS(activity, teams)
};
REGISTER_MESSAGE(G2C_TEAM_ACTIVITY_LIST, 20102);

// --- the hero's own

// How a member stands to what the team is about to do. The others wait only for who has said nothing yet.
enum class TeamWord : int32_t { None, READY, THERE, STAYS, GONE };

struct TeamMember {
  int64_t id = 0;
  std::string name;
  int32_t level = 1, body = 0;     // the hero's model, or the pet whose head stands for another
  TeamWord word = TeamWord::None;  // a captain is ready as soon as he has called the others
  FIELDS(id, name, level, body, word)
  bool isReady() const { return word == TeamWord::READY || word == TeamWord::THERE; }
};
// A pet that a member brings to the battles of the team.
struct TeamPet {
  int64_t member = 0;  // 0: the place is empty
  int32_t entry = 0, level = 1, combateForce = 0;
  FIELDS(member, entry, level, combateForce)
  bool operator==(const TeamPet&) const = default;
};
struct G2C_TEAM {
  std::vector<TeamMember> members;  // the captain first; none when the hero is in no team
  ConfigTeamStatus teamState = ConfigTeamStatus::None;
  BattleQueueType queue = BattleQueueType::Campaign;  // from which the hero's pets come for what they do now
  int32_t skytowerFloor = 0;                          // the floor or layer that waits for them; 0: none
  FIELDS(members, teamState, queue, skytowerFloor)
};
REGISTER_MESSAGE(G2C_TEAM, 20101);

// The pets with which the team fights there, by place.
struct G2C_TEAM_COMBAT_QUEUE {
  std::vector<TeamPet> defence;
  FIELDS(defence)
};
REGISTER_MESSAGE(G2C_TEAM_COMBAT_QUEUE, 20106);
