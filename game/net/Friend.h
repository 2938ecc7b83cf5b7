#pragma once

// Friends, and what players write to one another alone: 10031 to 10049, and 10131 to 10149 from the server. What the
// hero writes goes out as C2G_CHANNEL_SEND and C2G_CHANNEL_VOICE in the channel CHAT.

#include "game/net/Chat.h"
#include "game/net/People.h"

struct FriendTalk {
  PersonRecord partner;
  int32_t unread = 0;
  std::vector<ChatLine> lines;  // the oldest first
  FIELDS(partner, unread, lines)
};

struct G2C_FRIEND_TALKS {
  std::vector<FriendTalk> talks;  // the latest first
  FIELDS(talks)
};
REGISTER_MESSAGE(G2C_FRIEND_TALKS, 10131);

struct G2C_FRIEND_MESSAGE {
  PersonRecord partner;
  ChatLine line;
  FIELDS(partner, line)
};
REGISTER_MESSAGE(G2C_FRIEND_MESSAGE, 10132);

struct C2G_FRIEND_MESSAGE_READ {
  int64_t friendId = 0;
  FIELDS(friendId)
};
REGISTER_MESSAGE(C2G_FRIEND_MESSAGE_READ, 10031, OURS);

struct C2G_FRIEND_MESSAGE_DELETE {  // the whole talk
  int64_t friendId = 0;
  FIELDS(friendId)
};
REGISTER_MESSAGE(C2G_FRIEND_MESSAGE_DELETE, 10032, OURS);

// Who asks to be the hero's friend.
struct G2C_FRIEND_APPLY_LIST {
  std::vector<PersonRecord> strangers;
  FIELDS(strangers)
};
REGISTER_MESSAGE(G2C_FRIEND_APPLY_LIST, 10133);

struct C2G_APPLY_FRIEND_ADD_AGREE {
  int64_t friendId = 0;
  int32_t isAgree = 0;
  FIELDS(friendId, isAgree)
};
REGISTER_MESSAGE(C2G_APPLY_FRIEND_ADD_AGREE, 10033, ORDER);

struct C2G_FRIEND_ADD {
  int64_t friendId = 0;
  FIELDS(friendId)
};
REGISTER_MESSAGE(C2G_FRIEND_ADD, 10034, OURS);

struct C2G_FRIEND_DELETE {
  int64_t friendId = 0;
  FIELDS(friendId)
};
REGISTER_MESSAGE(C2G_FRIEND_DELETE, 10035, ORDER | OURS);

// Looks for a player by name or number. Whoever is found is told back.
struct C2G_FRIEND_SEARCH {
  std::string name;
  FIELDS(name)
};
REGISTER_MESSAGE(C2G_FRIEND_SEARCH, 10036, OURS);

struct G2C_FRIEND_SEARCH {
  PersonRecord player;
  FIELDS(player)
};
REGISTER_MESSAGE(G2C_FRIEND_SEARCH, 10134);

EMPTY_MESSAGE(C2G_FRIEND_RECOMMEND_FRIENDS, 10037);

struct G2C_FRIEND_RECOMMEND_FRIENDS {
  std::vector<PersonRecord> players;
  FIELDS(players)
};
REGISTER_MESSAGE(G2C_FRIEND_RECOMMEND_FRIENDS, 10135);

// Asks how the friends are just now. G2C_FRIENDS tells it.
EMPTY_MESSAGE(C2G_FRIEND_INFO_REQUEST, 10039);

struct C2G_DELETE_RECOMMEND_FRIEND {
  int64_t deleteID = 0;
  FIELDS(deleteID)
};
REGISTER_MESSAGE(C2G_DELETE_RECOMMEND_FRIEND, 10038);
