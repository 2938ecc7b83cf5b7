#pragma once

// Groups of players who talk among themselves: 10040 to 10049, and 10141 to 10149 from the server.

#include "game/net/Chat.h"
#include "game/net/People.h"

inline constexpr int GROUP_MEMBERS = 10;  // at most, the hero among them

struct ChatGroup {
  int32_t id = 0;
  std::string name;
  std::vector<PersonRecord> members;  // the first made it, or has sent this invitation
  std::vector<ChatLine> lines;        // the oldest first
  int32_t unread = 0;
  bool muted = false;  // its lines raise no red dot, nor does an invitation that the player has seen
  FIELDS(id, name, members, lines, unread, muted)
};

// Which groups there are, which of them are muted, and who is in one: the list tells all that.
EMPTY_MESSAGE(C2G_CHAT_GROUP_LIST, 10041);
EMPTY_MESSAGE(C2G_SELECT_NO_TROUBLE_SETTING, 10040);
struct C2G_CHAT_GROUP_QUERY_MEMBERS {
  int32_t groupId = 0;
  FIELDS(groupId)
};
REGISTER_MESSAGE(C2G_CHAT_GROUP_QUERY_MEMBERS, 10049);

// Answers the questions for the list, and comes whenever a group has changed.
struct G2C_CHAT_GROUP_LIST {
  std::vector<ChatGroup> groups, invitations;
  FIELDS(groups, invitations)
};
REGISTER_MESSAGE(G2C_CHAT_GROUP_LIST, 10141);

EMPTY_MESSAGE(C2G_CHAT_GROUP_CREATE, 10042, ORDER);

struct G2C_CHAT_GROUP_CREATE {
  int32_t groupId = 0;
  FIELDS(groupId)
};
REGISTER_MESSAGE(G2C_CHAT_GROUP_CREATE, 10142);

struct C2G_CHAT_GROUP_INVITE_JOIN {
  int32_t groupId = 0;
  std::vector<int64_t> inviteList;
  FIELDS(groupId, inviteList)
};
REGISTER_MESSAGE(C2G_CHAT_GROUP_INVITE_JOIN, 10043);

struct C2G_CHAT_GROUP_AGREE_JOIN {
  int32_t groupId = 0, agree = 0;
  FIELDS(groupId, agree)
};
REGISTER_MESSAGE(C2G_CHAT_GROUP_AGREE_JOIN, 10044, ORDER);

struct C2G_CHAT_GROUP_QUIT {
  int32_t groupId = 0;
  FIELDS(groupId)
};
REGISTER_MESSAGE(C2G_CHAT_GROUP_QUIT, 10045, ORDER);

struct C2G_CHAT_GROUP_EXPELEE {
  int32_t groupid = 0;
  int64_t expeleeid = 0;
  FIELDS(groupid, expeleeid)
};
REGISTER_MESSAGE(C2G_CHAT_GROUP_EXPELEE, 10048, ORDER);

struct C2G_NO_TROUBLE_SETTING {
  int32_t mode = 0, GroupId = 0;  // 1: mute
  FIELDS(mode, GroupId)
};
REGISTER_MESSAGE(C2G_NO_TROUBLE_SETTING, 10046);

struct C2G_CHAT_GROUP_READ {
  int32_t groupId = 0;
  FIELDS(groupId)
};
REGISTER_MESSAGE(C2G_CHAT_GROUP_READ, 10047, OURS);

struct G2C_CHAT_GROUP_CHAT {
  int32_t groupId = 0;
  ChatLine messageInfo;
  FIELDS(groupId, messageInfo)
};
REGISTER_MESSAGE(G2C_CHAT_GROUP_CHAT, 10143);
