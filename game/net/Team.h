#pragma once

// Numbers: 20001 to 20099, the server's 20101 to 20199.

#include "launch/framework/net/NetMessage.h"

inline constexpr size_t TEAM_SIZE = 3;

// What a team is about to do together.
enum class ConfigTeamStatus {
  None,
  ACTIVITY_1,  // the sky tower
  ACTIVITY_2,  // the robber dungeon
  ACTIVITY_3,  // the ruin zone
  ACTIVITY_4,  // the knight copy
};

// Asks a player into the hero's team; one who leads a team takes the hero into it instead.
struct C2G_TEAM_INVITE {
  int64_t id = 0;
  FIELDS(id)
};
REGISTER_MESSAGE(C2G_TEAM_INVITE, 20001);

struct C2G_TEAM_LEAVE {
  FIELDS()
};
REGISTER_MESSAGE(C2G_TEAM_LEAVE, 20002);

struct C2G_TEAM_SET_STATUS {
  ConfigTeamStatus teamState = ConfigTeamStatus::None;
  FIELDS(teamState)
};
REGISTER_MESSAGE(C2G_TEAM_SET_STATUS, 20003);

struct TeamMember {
  int64_t id = 0;
  std::string name;
  int32_t level = 1, body = 0;  // the hero's model, or the pet whose head stands for another
  FIELDS(id, name, level, body)
};
struct G2C_TEAM {
  std::vector<TeamMember> members;  // the captain first; none when the hero is in no team
  ConfigTeamStatus teamState = ConfigTeamStatus::None;
  FIELDS(members, teamState)
};
REGISTER_MESSAGE(G2C_TEAM, 20101);
