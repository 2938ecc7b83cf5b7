#pragma once

#include "game/logic/role/Account.h"
#include "game/net/ChatGroup.h"
#include "launch/framework/EventManager.h"

struct GroupChanged {
  int groupId = 0;
};
struct GroupLine {
  int groupId = 0;
  ChatLine messageInfo;
};
inline constexpr Event<NoArgs> CHAT_GROUP_LIST{"CHAT_GROUP_LIST"};
inline constexpr Event<GroupChanged> CHAT_GROUP_CREATE{"CHAT_GROUP_CREATE"};  // the hero has made one
inline constexpr Event<GroupLine> CHAT_GROUP_CHAT{"CHAT_GROUP_CHAT"};         // also the hero's own

// The groups that the hero talks in, and those that would have him.
class ChatGroups : public OfAccount<ChatGroups> {
 public:
  const std::vector<ChatGroup>& all() const { return groups_; }
  const ChatGroup* find(int id) const { return findBy(groups_, &ChatGroup::id, id); }  // nothing when he is not in it
  const std::vector<ChatGroup>& GetInviteList() const { return invitations_; }
  void setRead(int id);
  void setInvitationsSeen();  // they raise no red dot any more, also when he comes back

  void receive(std::vector<ChatGroup> groups, std::vector<ChatGroup> invitations);
  void receive(int id, const ChatLine& line);

 private:
  std::vector<ChatGroup> groups_, invitations_;
  bool isTold_ = false;  // which groups there are
};
