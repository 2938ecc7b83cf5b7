// Groups of players who talk among themselves.

#include "realm/chat/ChatGroups.h"

#include <algorithm>

#include "game/net/ChatGroup.h"
#include "realm/chat/Chat.h"
#include "realm/friend/Friends.h"
#include "realm/people/Heroes.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"

namespace realm {
namespace {

constexpr size_t KEPT = 50;

struct Groups {
  static constexpr auto NAME = "chatGroups";
  struct Group {
    int32_t id = 0;
    std::string name;
    std::vector<int64_t> others;  // the hero is in it besides
    bool own = false;             // he made it
    std::vector<ChatLine> lines;
    int32_t unread = 0;
    bool muted = false;
    FIELDS(id, name, others, own, lines, unread, muted)
  };
  std::vector<Group> groups, invitations;
  int32_t lastId = 0;
  FIELDS(groups, invitations, lastId)

  Group* find(int id) { return findBy(groups, &Group::id, id); }
};

ChatGroup recordOf(Session& session, const Groups::Group& group, bool withHero) {
  ChatGroup record{
      .id = group.id, .name = group.name, .lines = group.lines, .unread = group.unread, .muted = group.muted};
  for (const int64_t id : group.others)
    if (const Person* person = valueAt(people(), id)) record.members.push_back(*person);
  if (withHero) record.members.insert(group.own ? record.members.begin() : record.members.end(), heroRecord(session));
  return record;
}

void sendGroups(Session& session) {
  G2C_CHAT_GROUP_LIST list;
  for (const auto& group : session.part<Groups>().groups) list.groups.push_back(recordOf(session, group, true));
  for (const auto& group : session.part<Groups>().invitations)
    list.invitations.push_back(recordOf(session, group, false));
  session.send(list);
}
const Welcome GREET(&sendGroups);
const Gated<C2G_CHAT_GROUP_CREATE> GATE(GuideFuncDefine::FIELD_FUNC_CHATGROUP);

const Asked<C2G_CHAT_GROUP_LIST> LIST(&sendGroups);

const Answer CREATE(+[](Session& session, const C2G_CHAT_GROUP_CREATE&) {
  const Hero& hero = session.part<Hero>();
  Groups& groups = session.part<Groups>();
  groups.groups.push_back({.id = ++groups.lastId, .name = hero.name + "'s group", .own = true});
  sendGroups(session);
  session.send(G2C_CHAT_GROUP_CREATE{groups.lastId});
});

// Friends who are there come after a moment.
const Answer INVITE(+[](Session& session, const C2G_CHAT_GROUP_INVITE_JOIN& message) {
  for (const int64_t id : message.inviteList) {
    const Person* person = valueAt(people(), id);
    if (!person) {
      if (const auto hero = personOf(session.realm, id)) session.result(RESULT_TEAM_REFUSED, {hero->roleName});
      continue;
    }
    if (!person->isOnline || !isFriend(session, id)) continue;
    later(session, [&session, group = message.groupId, id] {
      Groups::Group* joined = session.part<Groups>().find(group);
      if (!joined || contains(joined->others, id) || joined->others.size() + 1 >= GROUP_MEMBERS) return;
      joined->others.push_back(id);
      sendGroups(session);
    });
  }
});

const Answer JOIN(+[](Session& session, const C2G_CHAT_GROUP_AGREE_JOIN& message) {
  Groups& groups = session.part<Groups>();
  const auto invitation = std::ranges::find(groups.invitations, message.groupId, &Groups::Group::id);
  if (invitation == groups.invitations.end()) return;
  if (message.agree) groups.groups.push_back(*invitation);
  groups.invitations.erase(invitation);
  sendGroups(session);
});

const Answer QUIT(+[](Session& session, const C2G_CHAT_GROUP_QUIT& message) {
  std::erase_if(session.part<Groups>().groups, [&](const Groups::Group& group) { return group.id == message.groupId; });
  sendGroups(session);
});

// Only whoever made it puts others out.
const Answer EXPEL(+[](Session& session, const C2G_CHAT_GROUP_EXPELEE& message) {
  Groups::Group* group = session.part<Groups>().find(message.groupid);
  if (group && group->own && std::erase(group->others, message.expeleeid)) sendGroups(session);
});

const Answer MUTE(+[](Session& session, const C2G_NO_TROUBLE_SETTING& message) {
  if (Groups::Group* group = session.part<Groups>().find(message.GroupId)) group->muted = message.mode == 1;
  sendGroups(session);
});

const Answer READ(+[](Session& session, const C2G_CHAT_GROUP_READ& message) {
  if (Groups::Group* group = session.part<Groups>().find(message.groupId)) group->unread = 0;
});

void hear(Session& session, Groups::Group& group, const ChatLine& line) {
  group.unread += line.roleId != heroId(session);
  group.lines.push_back(line);
  if (group.lines.size() > KEPT) group.lines.erase(group.lines.begin());
  session.send(G2C_CHAT_GROUP_CHAT{group.id, line});
}

const Sample SAMPLE(+[](Groups& groups) {
  const auto group = [&](const char* name, std::vector<int64_t> others, const char* said) {
    const Person& speaker = people().at(others.front());
    return Groups::Group{
        .id = ++groups.lastId, .name = name, .others = others, .lines = {lineOf(speaker, GROUP, said)}, .unread = 1};
  };
  groups.groups = {group("Early risers", {900006, 900011, 900021}, "Who comes to the pass at dawn?")};
  groups.invitations = {group("Golem hunters", {900015, 900026}, "One more and we can begin.")};
});

}  // namespace

// One of the others who are there answers.
void sayInGroup(Session& session, int id, const ChatLine& line) {
  Groups::Group* group = session.part<Groups>().find(id);
  if (!group) return;
  hear(session, *group, line);
  later(session, [&session, id, words = line.data] {
    Groups::Group* there = session.part<Groups>().find(id);
    if (!there) return;
    for (const int64_t other : there->others)
      if (const Person& person = people().at(other); person.isOnline && !isBlocked(session, other))
        return hear(session, *there, lineOf(person, GROUP, answerTo(session, words)));
  });
}

}  // namespace realm
