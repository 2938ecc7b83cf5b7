#pragma once

// Talk in the channels: 7001 and on from the client, 7101 and on from the server.

#include "game/net/ItemRecord.h"
#include "game/net/Pet.h"

enum channelType : int {
  NO_CHANNEL,
  WORLD,
  SYSTEM,
  FACTION,  // the legion
  TEAM,
  SCHOOL,
  SWORN,
  AUCTION,
  RUMOR,
  UNION,   // the legions that are allies
  SERVER,  // all servers
  CHAT,    // with one player
  NEARBY,
  GROUP,  // of players who know each other
};

inline constexpr size_t LONGEST_LINE = 90;  // bytes, links included

struct ChatLine {
  int32_t channel = NO_CHANNEL;
  std::string data;    // what was said; of a voice message its number
  int64_t roleId = 0;  // who speaks; 0 for nobody
  std::string name;    // empty: a notice
  int32_t body = 0;    // the pet whose head stands for the speaker
  int32_t sex = 0, VipLevel = 0;
  int32_t MsgType = 0;                            // the seconds of a voice message; 0 for a written one
  bool legionPK = false, legionPKResult = false;  // a challenge to a duel, or how one ended
  int32_t factionID = 0;                          // the speaker's legion, among allies
  int32_t serverID = 0;                           // and server, among all servers
  FIELDS(channel, data, roleId, name, body, sex, VipLevel, MsgType, legionPK, legionPKResult, factionID, serverID)
};

struct C2G_CHANNEL_SEND {
  int32_t channel = NO_CHANNEL;
  std::string data;
  int64_t name = 0;     // in CHAT: the one player who reads it
  int32_t groupId = 0;  // in GROUP
  FIELDS(channel, data, name, groupId)
};
REGISTER_MESSAGE(C2G_CHANNEL_SEND, 7001);

// A line of the hero's that was refused: nobody has read it.
struct G2C_CHANNEL_UNSAID {
  int64_t to = 0;  // a player or a group; 0: before a duel
  ChatLine line;   // as the hero has sent it
  FIELDS(to, line)
};
REGISTER_MESSAGE(G2C_CHANNEL_UNSAID, 7106, OURS);

struct G2C_CHANNEL_MSG {
  ChatLine packet;
  FIELDS(packet)
};
REGISTER_MESSAGE(G2C_CHANNEL_MSG, 7101);

struct C2G_CHANNEL_RECARD_SEND {
  int32_t channelId = NO_CHANNEL;
  FIELDS(channelId)
};
REGISTER_MESSAGE(C2G_CHANNEL_RECARD_SEND, 7002);

// What was said in a channel lately, the oldest first.
struct G2C_CHANNEL_RECARD {
  int32_t channelId = NO_CHANNEL;
  std::vector<ChatLine> lines;
  FIELDS(channelId, lines)
};
REGISTER_MESSAGE(G2C_CHANNEL_RECARD, 7105);

inline constexpr int CHAT_HORN = 40245;  // the item that calls to the whole server

// What somebody has shown in a line: a pet or an item of his.
enum ShownInChat : int { SHOWN_PET = 1, SHOWN_ITEM };
struct C2G_CHANNEL_PET_ITEM {
  int64_t playerId = 0;
  ShownInChat rage = SHOWN_PET;
  int64_t uId = 0;
  FIELDS(playerId, rage, uId)
};
REGISTER_MESSAGE(C2G_CHANNEL_PET_ITEM, 7003);

struct G2C_CHANNEL_ITEM {
  ItemRecord item;
  FIELDS(item)
};
REGISTER_MESSAGE(G2C_CHANNEL_ITEM, 7102);

struct G2C_CHANNEL_PET {
  PetRecord pet;
  std::vector<int32_t> stoneLevels;  // of its magic stones, by room; none where a server does not tell
  FIELDS(pet, stoneLevels)
};
REGISTER_MESSAGE(G2C_CHANNEL_PET, 7103);

// How a duel went.
struct C2G_FIGHT_CHAMPION_VIEDO {
  std::string viedoID, roleId;  // the digits of the link; the second: whose duel it was
  FIELDS(viedoID, roleId)
};
REGISTER_MESSAGE(C2G_FIGHT_CHAMPION_VIEDO, 7004);

struct G2C_ONLINE_QUESTION {
  int32_t questionIndex = 0;
  FIELDS(questionIndex)
};
REGISTER_MESSAGE(G2C_ONLINE_QUESTION, 7104);

// The hero asks his legion for a duel.
EMPTY_MESSAGE(C2G_CHANNEL_FIGHT, 7005);

struct C2G_CHANNEL_FIGHT_LINK_YES {
  int64_t playerId = 0;  // whose challenge he takes up
  FIELDS(playerId)
};
REGISTER_MESSAGE(C2G_CHANNEL_FIGHT_LINK_YES, 7006, DOOR);
