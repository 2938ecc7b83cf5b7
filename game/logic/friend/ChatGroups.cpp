/*
 * Takes the server's chat group messages into the lists of groups and invitations, and keeps red
 * dots and listeners in step. A list message replaces both lists, while a chat line joins the one
 * group it names. The first list to arrive may light dots but brings no tip.
 */
#include "game/logic/friend/ChatGroups.h"

#include <algorithm>

#include "game/logic/friend/FriendSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/net/GameNetDispatcher.h"

namespace {

void onGroups(const G2C_CHAT_GROUP_LIST& message) {
  ChatGroups::getInstance().receive(message.groups, message.invitations);
}
ON_SERVER_MESSAGE(G2C_CHAT_GROUP_LIST, onGroups);

void onLine(const G2C_CHAT_GROUP_CHAT& message) {
  ChatGroups::getInstance().receive(message.groupId, message.messageInfo);
}
ON_SERVER_MESSAGE(G2C_CHAT_GROUP_CHAT, onLine);

void onCreated(const G2C_CHAT_GROUP_CREATE& message) { FireEvent(CHAT_GROUP_CREATE, {message.groupId}); }
ON_SERVER_MESSAGE(G2C_CHAT_GROUP_CREATE, onCreated);

bool isNews(const ChatGroup& group) { return group.unread && !group.muted; }

}  // namespace

void ChatGroups::setRead(int id) {
  for (ChatGroup& group : groups_)
    if (group.id == id && std::exchange(group.unread, 0)) {
      Send<C2G_CHAT_GROUP_READ>({id});
      if (std::ranges::none_of(groups_, isNews)) GuideSystem::getInstance().clearBtnTips(FRIEND_GROUP_TIPS);
      // Returns right after firing, so the loop does not go on over groups_ if a listener has
      // changed it.
      return FireEvent(CHAT_GROUP_LIST);
    }
}

void ChatGroups::setInvitationsSeen() {
  // For an invitation, muted is the mark that it has been seen, so each one is reported to the
  // server once.
  for (ChatGroup& group : invitations_)
    if (!std::exchange(group.muted, true)) Send<C2G_CHAT_GROUP_READ>({group.id});
}

void ChatGroups::receive(std::vector<ChatGroup> groups, std::vector<ChatGroup> invitations) {
  const auto isNew = [this](const ChatGroup& group) {
    return !group.muted && !findBy(invitations_, &ChatGroup::id, group.id);
  };
  // Has to run before invitations_ is replaced, because isNew compares with the old list.
  if (std::ranges::any_of(invitations, isNew)) GuideSystem::getInstance().showBtnTips(FRIEND_APPLY_TIPS);
  groups_ = std::move(groups);
  const bool areNews = std::exchange(isTold_, true);  // of what came while he was away only the dots tell
  if (!areNews && std::ranges::any_of(groups_, isNews)) GuideSystem::getInstance().showBtnTips(FRIEND_GROUP_TIPS);
  const auto known = std::exchange(invitations_, std::move(invitations));
  // An invitation without members gives no tip, as front() needs one to name.
  for (const ChatGroup& group : invitations_)
    if (areNews && !group.members.empty() && !findBy(known, &ChatGroup::id, group.id)) {
      MsgSystem::AddTagTips(Localize_cns("CHATGROUP_INVITED", XmlConverter::escape(group.members.front().roleName)),
                            true);
      FireEvent(FRIEND_ASKED);
    }
  FireEvent(CHAT_GROUP_LIST);
}

void ChatGroups::receive(int id, const ChatLine& line) {
  const auto group = std::ranges::find(groups_, id, &ChatGroup::id);
  if (group == groups_.end()) return;
  group->lines.push_back(line);
  group->unread += line.roleId != GetHeroProperty(HERO_ID);
  FireEvent(CHAT_GROUP_CHAT, {id, line});
  // Looks the group up again, because a listener may have replaced groups_ and left the iterator
  // dangling.
  if (const ChatGroup* unseen = find(id); unseen && isNews(*unseen))  // he may have read it at once
    GuideSystem::getInstance().showBtnTips(FRIEND_GROUP_TIPS);
}
